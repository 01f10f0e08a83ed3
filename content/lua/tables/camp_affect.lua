-- What a side gains when many of its skills are of one kind (condition: percent of them). affect: an attribute, and how much
-- of the kind's points it gains, in hundredths of a percent a point; of attribute 5, each bite.
local rows = {}
for i, given in ipairs { { "热情", "warrior" }, { "巧思", "wisdom" }, { "优雅", "king" } } do
  rows[i] = { camp_id = i, name = given[1], icon = "camp_" .. given[2], icon_min = "camp_" .. given[2] .. "_min", condition = 50,
    affect = { { 5, 1 }, { 13, 1 } }, affect_desc = { "每一口的厨艺提高", "灵光机会提高" } }
end
return rows
