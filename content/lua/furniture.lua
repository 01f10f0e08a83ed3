-- The furniture that can be bought, as rows of the items' table. It comes in sets: chestnut wood, which a new house has,
-- sea and salt, garden, lanterns. A table's chairs are those of its set; fixed pieces have a picture for each level of
-- the shop. Prices and the comfort that a shop needs rise from place to place.
local plan = dofile(content .. "/lua/floorplan.lua")
local gold, diamond = 900001, 900002
local most = {} -- places of a kind
for _, room in ipairs(plan.levels) do
  local count = {}
  for _, slot in ipairs(room.slots) do
    count[slot[1]] = (count[slot[1]] or 0) + 1
    most[slot[1]] = math.max(most[slot[1]] or 0, count[slot[1]])
  end
end

local kinds = { "single", "double", "four", "decoration", "sale", "worktop", "till", "wall", "floor", "fence", "door" }
local rows, numbers = {}, {}

local function piece(kind, name, picture, desc, given)
  numbers[kind] = (numbers[kind] or 0) + 1
  local price, limit = {}, {}
  for place = 1, most[kinds[kind]] or 1 do
    local cost = { { gold, given.gold + (place - 1) * math.floor(given.gold * 0.2) } }
    if given.diamond then cost[2] = { diamond, given.diamond } end
    price[place] = cost
    limit[place] = given.comfort and given.comfort + (place - 1) * 10 or 0
  end
  local use = given.use or { 0 } -- decorations: what guests pay more, in hundredths of a percent; carts: what they sell for
  if kind == 4 then desc = ("%s客人多付%d%%。"):format(desc, use[1] // 100) elseif kind == 5 then desc = ("%s一份卖%d。"):format(desc, use[1]) end
  local row = {
    id = 20000 + kind * 100 + numbers[kind], name = name, icon = picture, desc = desc, color = given.color or 2, main_type = 2, sub_type = kind,
    price = price, beauty_limit = limit, beauty = given.beauty, value = given.beauty * 2, souce = { 1010 }, isShow = 1,
    use = use, picture = kind <= 5 and picture or "", chair_pic = {},
  }
  local chair = given.chair
  if chair then row.chair_pic = { { "chair_" .. chair .. "_back", "chair_" .. chair .. "_seat" }, { "chair_" .. chair .. "_front" } } end
  if kind <= 5 then row.chair_pos_fix = { { 0, 0 }, { 0, 0 }, { 0, 0 }, { 0, 0 } } end
  if kind > 5 then
    for level, room in ipairs(plan.levels) do row.chair_pic[level] = { picture .. "_" .. room.house } end
  end
  rows[#rows + 1] = row
end

piece(1, "栗木小圆桌", "table_single_chestnut", "一个人也要好好吃饭。", { gold = 300, beauty = 5, chair = "chestnut" })
piece(1, "海盐小圆桌", "table_single_sea", "烛光里，看书正合适。", { gold = 900, beauty = 12, comfort = 60, color = 3, chair = "sea" })
piece(1, "藤编小圆桌", "table_single_garden", "像在院子里吃早饭。", { gold = 1700, beauty = 24, comfort = 200, color = 4, chair = "garden" })
piece(1, "灯火小圆桌", "table_single_festive", "一个人，也过节。", { gold = 4800, beauty = 45, comfort = 600, color = 5, chair = "festive" })

piece(2, "格子布方桌", "table_double_chestnut", "红白格子桌布，刚洗过的。", { gold = 500, beauty = 8, chair = "chestnut" })
piece(2, "海盐方桌", "table_double_sea", "两个人，一支蜡烛。", { gold = 1500, beauty = 18, comfort = 80, color = 3, chair = "sea" })
piece(2, "藤编方桌", "table_double_garden", "叶子的影子落在盘子边。", { gold = 2700, beauty = 36, comfort = 240, color = 4, chair = "garden" })
piece(2, "灯火方桌", "table_double_festive", "筷子成双，好事成双。", { gold = 7800, beauty = 68, comfort = 700, color = 5, chair = "festive" })

piece(3, "栗木长桌", "table_four_chestnut", "一家人围着坐，夹菜不用站起来。", { gold = 1000, beauty = 14, chair = "meadow" })
piece(3, "海盐长桌", "table_four_sea", "适合庆祝点什么。", { gold = 2600, beauty = 30, comfort = 110, color = 4, chair = "sea" })
piece(3, "藤编长桌", "table_four_garden", "四个人的野餐，不怕蚂蚁。", { gold = 4500, beauty = 58, comfort = 300, color = 4, chair = "garden" })
piece(3, "灯火长桌", "table_four_festive", "团圆饭，就在这张桌上吃。", { gold = 12600, beauty = 105, comfort = 850, color = 5, chair = "festive" })

piece(4, "琴叶绿植", "decor_fern", "浇水的事交给店长。", { gold = 260, beauty = 10, use = { 200 } })
piece(4, "落地灯", "decor_lamp", "天黑以后，它最忙。", { gold = 600, beauty = 16, comfort = 50, use = { 300 } })
piece(4, "小书架", "decor_books", "等菜的时候，随便翻翻。", { gold = 1200, beauty = 24, comfort = 90, color = 3, use = { 400 } })
piece(4, "玻璃鱼缸", "decor_fish", "两条金鱼，各有各的脾气。", { gold = 1800, beauty = 32, comfort = 120, color = 3, use = { 500 } })
piece(4, "猫咪的窝", "decor_cat", "它不算员工，但它最受欢迎。", { gold = 3000, diamond = 60, beauty = 60, comfort = 150, color = 5, use = { 600 } })
piece(4, "小小喷泉", "decor_fountain", "听着水声，胃口就开了。", { gold = 5600, beauty = 75, comfort = 350, color = 4, use = { 700 } })
piece(4, "灯笼树", "decor_lanterns", "每盏灯里，都有一个愿望。", { gold = 14000, beauty = 120, comfort = 750, color = 5, use = { 900 } })
piece(4, "留声机", "decor_gramophone", "只有一张唱片，唱的是“再来一碗”。", { gold = 24000, beauty = 150, comfort = 1000, color = 5, use = { 1600 } })
piece(4, "纸船水缸", "decor_boats", "漂到河里的，是传单。漂到这里的，是到家。", { gold = 150000, beauty = 185, comfort = 1400, color = 5, use = { 3500 } })

piece(5, "糖炒栗子车", "sale_chestnuts", "路过的人总要买一包。", { gold = 800, beauty = 12, use = { 30 } })
piece(5, "甜点冷柜", "sale_sweets", "隔着玻璃，选不出来。", { gold = 2200, beauty = 26, comfort = 100, color = 4, use = { 65 } })
piece(5, "花草茶摊", "sale_garden", "今天的茶，是薄荷配柠檬。", { gold = 5400, beauty = 60, comfort = 320, color = 4, use = { 110 } })
piece(5, "糖葫芦摊", "sale_festive", "咬下去，要听见响声才算好。", { gold = 15600, beauty = 110, comfort = 800, color = 5, use = { 170 } })

piece(6, "栗木灶台", "worktop_wood", "用了很多年，越用越亮。", { gold = 1000, beauty = 10 })
piece(6, "大理石灶台", "worktop_marble", "擦一擦就像新的。", { gold = 4000, beauty = 40, comfort = 120, color = 4 })
piece(6, "藤编灶台", "worktop_rattan", "菜篮子往上一放，正好。", { gold = 7200, beauty = 80, comfort = 380, color = 4 })
piece(6, "金漆灶台", "worktop_lacquer", "上菜的气势，从这里开始。", { gold = 21600, beauty = 150, comfort = 900, color = 5 })

piece(7, "栗木收银台", "till_wood", "罐子里的糖可以随便拿。", { gold = 800, beauty = 8 })
piece(7, "大理石收银台", "till_marble", "叮的一声，特别清脆。", { gold = 3200, beauty = 34, comfort = 110, color = 4 })
piece(7, "藤编收银台", "till_rattan", "找零的时候，附赠一句早安。", { gold = 5700, beauty = 68, comfort = 340, color = 4 })
piece(7, "金漆收银台", "till_lacquer", "招财，也招人喜欢。", { gold = 16800, beauty = 125, comfort = 820, color = 5 })

piece(8, "条纹墙裙", "wall_plaster", "奶油色的墙，海水色的木板。", { gold = 1200, beauty = 12 })
piece(8, "红砖墙裙", "wall_brick", "旧砖头，新窗帘。", { gold = 4600, beauty = 46, comfort = 130, color = 4 })
piece(8, "竹叶墙裙", "wall_leaves", "风一吹，墙上的叶子像在动。", { gold = 8400, beauty = 90, comfort = 420, color = 4 })
piece(8, "金花窗墙裙", "wall_lattice", "一格一格，都是好日子。", { gold = 25200, beauty = 170, comfort = 950, color = 5 })

piece(9, "栗木地板", "floor_boards", "走上去，会轻轻地响。", { gold = 1200, beauty = 12 })
piece(9, "海盐花砖", "floor_tiles", "孩子们总要踩着格子走。", { gold = 4600, beauty = 46, comfort = 130, color = 4 })
piece(9, "竹编地席", "floor_bamboo", "光着脚踩，最舒服。", { gold = 8400, beauty = 90, comfort = 400, color = 4 })
piece(9, "金花红木地板", "floor_lacquer", "每四块木板，开一朵金花。", { gold = 25200, beauty = 170, comfort = 920, color = 5 })

piece(10, "花箱围栏", "fence_flowers", "四季都有花开。", { gold = 600, beauty = 10 })
piece(10, "白木围栏", "fence_pickets", "刚刷过漆，先别靠。", { gold = 2400, beauty = 28, comfort = 90, color = 3 })
piece(10, "青绿矮篱", "fence_hedge", "修剪它的人，脾气很好。", { gold = 4300, beauty = 55, comfort = 280, color = 4 })
piece(10, "朱漆栏杆", "fence_rail", "小孩数过，一共一百零八根。", { gold = 13200, beauty = 105, comfort = 780, color = 5 })

piece(11, "藤叶门廊", "door_arch", "推门之前，先闻到花香。", { gold = 900, beauty = 10 })
piece(11, "条纹雨棚", "door_awning", "下雨天，多了一个躲雨的地方。", { gold = 3000, beauty = 32, comfort = 100, color = 3 })
piece(11, "月亮门", "door_moon", "走进来，像走进一幅画。", { gold = 5400, beauty = 65, comfort = 310, color = 4 })
piece(11, "朱漆门楼", "door_gate", "灯笼一亮，就是开饭了。", { gold = 16200, beauty = 120, comfort = 840, color = 5 })

return rows
