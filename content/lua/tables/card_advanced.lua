-- The stars of partners; each takes more of the letters that call them.
local rows = {}
for i, name in ipairs { "学徒", "熟手", "能手", "行家", "大师", "招牌" } do
  local level = i - 1
  rows[i] = {
    level = i, name = name, lvlup_cost = { 6101, level * 2 },
    attribution = { { 1, level * 10 }, { 2, level * 10 }, { 3, level * 10 }, { 4, level * 60 }, { 5, level * 90 }, { 7, level * 12 }, { 8, level * 12 }, { 9, level * 12 }, { 10, level * 3 } },
    power = level * 90, warrior = level * 12, king = level * 12, wisdom = level * 12,
  }
end
return rows
