-- Talents. A tree belongs to the partner whose row names its group, and begins with a talent of misc_conf's talent_begin: the
-- hundreds of a talent are the last two figures of the partner's id.
-- Whoever has little insight chooses a branch: work, battle or the company of others.
local insight, gold = 900013, 900001
local names = {}
for _, attribute in ipairs(dofile(content .. "/lua/tables/attribution.lua")) do names[attribute.id] = attribute.name end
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
talent(401, "记得你爱坐哪儿", "card_exp_icon", 3, 3, 3, 6, nil, { 402, 403, 404 })
talent(402, "零钱也数得清", "gold_icon", 3, 4, 4, 6, { 401, 1 })
talent(403, "笑着迎上去", "popularity_icon", 5, 4, 3, 8, { 401, 2 }, { 405, 406 })
talent(404, "门口喊一声", "equip_bell", 3, 4, 1, 8, { 401, 1 })
talent(405, "谁都聊得来", "energy_icon", 5, 8, 7, 10, { 403, 3 }, { 407 })
talent(406, "盘子端得稳", "equip_tray", 5, 8, 12, 8, { 403, 3 })
talent(407, "整条街的老朋友", "exp_icon", 1, 20, 3, 40, { 405, 5 })

-- All others are drawn by one of these: which talents follow each of the six, and after which level.
local shapes = {
  fork = { { { 2, 1 }, { 3, 2 } }, {}, { { 4, 3 }, { 5, 3 } }, {}, { { 6, 5 } } },
  fan = { { { 2, 1 }, { 3, 1 }, { 4, 2 } }, {}, {}, { { 5, 3 } }, { { 6, 5 } } },
  stair = { { { 2, 2 } }, { { 3, 1 }, { 4, 2 }, { 5, 1 } }, {}, { { 6, 5 } }, {} },
}
-- What a level of each attribute brings, and the picture that stands for it.
local gains = {
  [1] = { 8, "equip_horn" }, [2] = { 8, "equip_knife" }, [3] = { 8, "equip_tray" }, [4] = { 20, "equip_abacus" }, [5] = { 30, "energy_icon" }, [7] = { 10, "camp_warrior" },
  [8] = { 10, "camp_king" }, [9] = { 10, "camp_wisdom" }, [10] = { 3, "equip_shoes" }, [12] = { 8, "equip_umbrella" },
}
local limits, prices = { 3, 3, 5, 5, 5, 1 }, { 3, 4, 4, 6, 8, 20 }

-- Six talents, each a name and an attribute. The last is learnt once, and worth five levels.
local function tree(group, shape, talents)
  local first, after = group * 100, {}
  for i = 1, 6 do
    local next_node = {}
    for k, following in ipairs(shapes[shape][i] or {}) do
      next_node[k] = first + following[1]
      after[following[1]] = { first + i, math.min(following[2], limits[i]) }
    end
    local name, attribute = talents[2 * i - 1], talents[2 * i]
    local gain = gains[attribute]
    talent(first + i, name, i == 6 and "exp_icon" or gain[2], limits[i], prices[i], attribute, gain[1] * (i == 6 and 5 or 1), after[i], next_node)
  end
end

tree(2, "fork", { "面团的呼吸", 2, "踮着脚走路", 10, "一次揉两团", 2, "困也睁一只眼", 12, "馅里藏个惊喜", 9, "天亮前的第一炉", 2 }) -- 阿焙
tree(3, "stair", { "勺子认得路", 2, "三口锅一起等", 2, "闭眼知咸淡", 12, "胡子里的第十页", 5, "汤比客人先到", 8, "外婆教过的火", 2 }) -- 沈勺
tree(5, "fan", { "六个盘子", 3, "转身不碰椅子", 10, "少说一句", 12, "记得谁不吃葱", 3, "冷不丁的笑话", 9, "第七个盘子", 3 }) -- 林晚
tree(6, "stair", { "替薄荷传话", 3, "茶温刚刚好", 3, "窗台种满了", 1, "等得起第九泡", 5, "一片叶子一句话", 9, "罗勒开口了", 9 }) -- 艾草
tree(7, "fork", { "噼里啪啦", 4, "一眼数清豆子", 9, "零头也排队", 4, "成本三块七", 2, "算得出你会回来", 1, "一分不差的一天", 4 }) -- 金穗
tree(8, "fan", { "尝得出水的路", 4, "不动声色", 12, "说中想吃的", 3, "一杯等人的茶", 8, "水开前的一声", 5, "家乡的水", 8 }) -- 白砚
tree(9, "fork", { "开嗓", 1, "跑得比声音快", 10, "回声也来帮忙", 1, "嗓门暖场", 7, "塞满嘴也能喊", 5, "整条河都听见", 1 }) -- 铃铛
tree(10, "fan", { "帽子里有菜单", 1, "盘子转三圈", 3, "落地不出声", 10, "鞠躬要慢", 8, "失手也是节目", 12, "他自己也没想到", 1 }) -- 阿橘
tree(11, "stair", { "火再大一点", 2, "颠锅不看锅", 2, "眼泪先流", 12, "辣得客人跳舞", 7, "白粥压压惊", 5, "一整根辣椒", 7 }) -- 椒椒
tree(12, "fork", { "手凉好拌馅", 2, "冰块不乱跑", 12, "暖炉边掌勺", 2, "冬天备下的花", 5, "慢慢化开", 8, "不化的夏天", 8 }) -- 霜降
tree(13, "fan", { "碗底有光就添", 3, "饭勺伸得远", 10, "香气自己跟来", 1, "再来一口", 7, "撑住整排碗", 12, "有人说够了", 3 }) -- 满仓
tree(14, "stair", { "面条也有头衔", 3, "银盖一揭", 8, "脚步有节拍", 10, "门也跟着鞠躬", 1, "站一晚腰不弯", 12, "有人喊他小柏", 3 }) -- 柏叔
tree(15, "fork", { "先记着", 4, "账本会打瞌睡", 12, "笑着收回来", 4, "多送一块烧饼", 7, "欠账的都回来了", 1, "划掉最后一笔", 4 }) -- 芝麻
tree(16, "fan", { "替您捡起来", 4, "手比眼快", 10, "多找两块", 3, "口袋里的把戏", 9, "脚下没声音", 12, "最后一把勺子", 4 }) -- 阿顺
tree(17, "stair", { "小票的背面", 4, "半句诗", 9, "停顿也算字", 12, "押上了韵", 5, "念给排队的人", 1, "一碗面换一本诗", 9 }) -- 闻笺
tree(18, "fork", { "四十艘传单", 1, "看水往哪儿走", 10, "顺风捎句话", 1, "纸船不沉", 12, "折出一个菜名", 9, "逆流回来的那艘", 1 }) -- 小舟
tree(19, "fan", { "跟我走", 1, "腿脚不认输", 10, "再问一次路", 12, "绕路的风景", 7, "迷路的都带来", 1, "真的有瀑布", 1 }) -- 路远
tree(20, "stair", { "不是我", 1, "灯光跟上", 8, "镜片后眨眼", 9, "背对着也有掌声", 1, "台词一次过", 5, "被一眼认出", 8 }) -- 谢幕
return rows
