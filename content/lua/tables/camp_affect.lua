-- What a line-up gains by partners of one kind.
local rows = {}
for i, given in ipairs { { "热情", "warrior" }, { "巧思", "wisdom" }, { "优雅", "king" } } do
  rows[i] = { camp_id = i, name = given[1], icon = "camp_" .. given[2], icon_min = "camp_" .. given[2] .. "_min", condition = 50,
    affect = { { 1, 1000 }, { 2, 2000 } }, affect_desc = { "过半伙伴" .. given[1] .. "时，发挥提高10%", "全员" .. given[1] .. "时，发挥提高20%" } }
end
return rows
