-- What partners and others do in duels. skill_type: 1 zeal, 2 wit, 3 grace. group: the partner's card, three levels each;
-- those of others have none. affect: an attribute and how much more of it there is for this bite; of attribute 5, percent.
local dish, bright, recover, steal, stealMore, openLips = 5, 13, 17, 18, 19, 20

local rows = {}

-- Plain dishes, one for each kind: everybody offers what suits best.
for kind, name in ipairs { "趁热吃", "猜猜看", "慢慢尝" } do
  rows[kind] = { id = kind, name = name, skill_icon = "camp_" .. ({ "warrior", "wisdom", "king" })[kind], desc = "谁都会的一口", skill_type = kind, group = 0, level = 1, trigger_rate = 0, affect = {}, affect_order = 0, update_cost = {}, next_to = 0 }
end

-- Strength in percent at first and what each level adds; what else it does, in words and as attributes.
local partners = {
  { 4101, "爆香", "flame", 1, 30, "对方更难抿住嘴", { openLips, 2500 } },
  { 4102, "静置", "clock", 2, 20, "丢掉的嘴硬回来一成", { recover, 1000 } },
  { 4103, "慢炖", "pan", 3, 90, "别的不管" },
  { 4104, "开心一笑", "smile", 1, 10, "丢掉的嘴硬回来一成半", { recover, 1500 } },
  { 4105, "稳稳端上", "tray", 2, 40, "对方没法抿嘴", { openLips, 10000 } },
  { 4106, "薄荷清香", "herbs", 2, 10, "丢掉的嘴硬回来两成", { recover, 2000 } },
  { 4107, "精打细算", "coins", 2, 20, "自己也偷吃一口", { steal, 10000 }, { stealMore, 1500 } },
  { 4108, "点睛", "tea", 3, 30, "多半灵光一现", { bright, 7500 } },
  { 4109, "高声吆喝", "bell", 1, 40, "有时灵光一现", { bright, 3000 } },
  { 4110, "快刀花活", "knife", 3, 40, "有时灵光一现", { bright, 3000 } },
  { 4111, "呛锅", "chilli", 1, 50, "对方忘了抿嘴", { openLips, 5000 } },
  { 4112, "冰镇", "ice", 3, 30, "丢掉的嘴硬回来一成", { recover, 1000 } },
  { 4113, "再添一勺", "bowl", 1, 30, "自己也偷吃一口", { steal, 10000 }, { stealMore, 1000 } },
  { 4114, "隆重登场", "crown", 3, 80, "别的不管" },
  { 4115, "先记着", "ledger", 1, 20, "丢掉的嘴硬回来一成半", { recover, 1500 } },
  { 4116, "顺手", "spoon", 2, 30, "有时灵光一现", { bright, 3000 } },
  { 4117, "留白", "feather", 2, 30, "多半灵光一现", { bright, 6000 } },
  { 4118, "顺流", "boat", 2, 40, "对方更难抿住嘴", { openLips, 2500 } },
  { 4119, "走错门", "signpost", 1, 20, "有时灵光一现", { bright, 3000 } },
  { 4120, "返场", "mask", 3, 50, "丢掉的嘴硬回来两成", { recover, 2000 } },
}
-- Whom the page recommends to serve first, from the best on.
local order, places = { 4120, 4108, 4117, 4103, 4106, 4114, 4111, 4105, 4118, 4113, 4115, 4104, 4101, 4107, 4112, 4102, 4109, 4110, 4116, 4119 }, {}
for place, card in ipairs(order) do places[card] = #order + 1 - place end

for _, s in ipairs(partners) do
  for level = 1, 3 do
    local strength = s[5] + (level - 1) * 20
    local affect = { { dish, strength } }
    for i = 7, #s do affect[#affect + 1] = s[i] end
    rows[#rows + 1] = {
      id = s[1] * 10 + level, name = s[2], skill_icon = "skill_" .. s[3], skill_type = s[4], group = s[1], level = level,
      desc = ("这一口厨艺提高%d%%，%s"):format(strength, s[6]), trigger_rate = 20 + level * 5, affect = affect, affect_order = places[s[1]],
      update_cost = level < 3 and { 900004, level * 400 } or {}, next_to = level < 3 and s[1] * 10 + level + 1 or 0,
    }
  end
end

-- What the others serve. Their own dish is on the page that grandmother gave them.
for i, s in ipairs {
  { "葱油拌面", 1, 30 }, { "鲜虾馄饨", 2, 30 }, { "香菇菜包", 1, 40 }, { "番茄鱼片锅", 2, 40 }, { "焙香奶茶", 3, 50, { recover, 1000 } }, { "香菇滑鸡饭", 3, 50 },
  { "番茄炒蛋饭", 1, 60, { openLips, 3000 } }, { "栗子焖鸡", 2, 60 }, { "奶油南瓜汤", 3, 60, { recover, 1500 } }, { "桂花蜜糕", 3, 70 }, { "桂花酒酿圆子", 2, 70, { bright, 5000 } },
  { "外婆的空白页", 3, 90, { bright, 5000 }, { recover, 1000 } },
  { "只尝一口", 2, 20 }, { "差不多炒饭", 1, 30 }, { "别催，在煮了", 3, 60 },
  { "口袋里的饼", 1, 20 }, { "没动过的那碗", 2, 20 }, { "站着吃的面", 3, 20 }, { "走错门的酒酿", 2, 40 },
} do
  local affect = { { dish, s[3] } }
  for k = 4, #s do affect[#affect + 1] = s[k] end
  rows[#rows + 1] = { id = 9000 + i, name = s[1], skill_icon = "camp_" .. ({ "warrior", "wisdom", "king" })[s[2]], desc = ("这一口厨艺提高%d%%"):format(s[3]), skill_type = s[2], group = 0, level = 1, trigger_rate = 35, affect = affect, affect_order = 1, update_cost = {}, next_to = 0 }
end
return rows
