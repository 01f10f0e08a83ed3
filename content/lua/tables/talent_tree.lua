-- Talents. A tree belongs to the partner whose row names its group, and begins with a talent of misc_conf's talent_begin.
-- Whoever has little insight chooses a branch: work, battle or the company of others.
local insight, gold = 900013, 900001
local names = { [1] = "揽客", [2] = "烹饪", [3] = "服务", [4] = "收银", [5] = "厨艺", [7] = "热情", [8] = "优雅", [9] = "巧思", [10] = "速度", [12] = "沉稳" }
local rows = {}

-- limit: how many levels; price: the insight of the first one, which grows by one each time; attribute, and how much of it a level brings.
local function talent(id, name, icon, limit, price, attribute, each, after, next_node)
  local row = { id = id, name = name, icon = icon, group = id // 100, next_node = next_node or {}, limit = limit, obj = 0, cost = {}, desc = {}, value = {},
    condition = after and { after } or {} }
  for level = 1, limit do
    row.cost[level] = { { insight, price + level - 1 }, { gold, 1000 * (price + level - 1) } }
    row.desc[level] = names[attribute] .. " +" .. each * level
    row.value[level] = { attribute, each * level }
  end
  rows[#rows + 1] = row
end

-- 栗子, at the stove.
talent(101, "听锅的声音", "equip_tray", 3, 3, 2, 6, nil, { 102, 103, 104 })
talent(102, "后山的腿脚", "speed_small_icon", 3, 4, 10, 3, { 101, 1 })
talent(103, "手快一步", "equip_knife", 5, 4, 2, 8, { 101, 2 }, { 105, 106 })
talent(104, "炒货的香气", "popularity_icon", 3, 4, 1, 8, { 101, 1 })
talent(105, "大火不慌", "energy_icon", 5, 8, 5, 30, { 103, 3 }, { 107 })
talent(106, "小火有耐心", "vim_icon", 5, 8, 12, 8, { 103, 3 })
talent(107, "一锅端出满街香", "exp_icon", 1, 20, 2, 40, { 105, 5 })

-- 小桃, among the tables.
talent(201, "记得你爱坐哪儿", "card_exp_icon", 3, 3, 3, 6, nil, { 202, 203, 204 })
talent(202, "零钱也数得清", "gold_icon", 3, 4, 4, 6, { 201, 1 })
talent(203, "笑着迎上去", "popularity_icon", 5, 4, 3, 8, { 201, 2 }, { 205, 206 })
talent(204, "门口喊一声", "equip_bell", 3, 4, 1, 8, { 201, 1 })
talent(205, "谁都聊得来", "energy_icon", 5, 8, 7, 10, { 203, 3 }, { 207 })
talent(206, "盘子端得稳", "equip_tray", 5, 8, 12, 8, { 203, 3 })
talent(207, "整条街的老朋友", "exp_icon", 1, 20, 3, 40, { 205, 5 })
return rows
