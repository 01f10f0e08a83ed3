-- The skills of partners, three levels each. skill_type: 1 zeal, 2 wit, 3 grace; group is the partner's card.
local skills = {
  { 4101, "爆香", "flame", 1, 6 }, { 4102, "静置", "clock", 2, 5 }, { 4103, "慢炖", "pan", 3, 9 }, { 4104, "开心一笑", "smile", 1, 5 }, { 4105, "稳稳端上", "tray", 2, 7 },
  { 4106, "薄荷清香", "herbs", 2, 7 }, { 4107, "精打细算", "coins", 2, 5 }, { 4108, "点睛", "tea", 3, 9 }, { 4109, "高声吆喝", "bell", 1, 5 }, { 4110, "快刀花活", "knife", 3, 7 },
}
local rows = {}
for _, s in ipairs(skills) do
  for level = 1, 3 do
    local power = s[5] * 10 + (level - 1) * 20
    rows[#rows + 1] = {
      id = s[1] * 10 + level, name = s[2], skill_icon = "skill_" .. s[3], skill_type = s[4], group = s[1], level = level,
      desc = ("评委好感提高%d%%"):format(power), trigger_rate = 20 + level * 5, affect = { { 5, power } }, affect_order = 1,
      update_cost = level < 3 and { 900004, level * 400 } or {}, next_to = level < 3 and s[1] * 10 + level + 1 or 0,
    }
  end
end
return rows
