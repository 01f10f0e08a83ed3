-- What a restaurant can come to, in chains: each step leads to the next.
local diamond, ticket, month = 900002, 6401, 6201
local hub, furniture, partner, food, expand = 1001, 1010, 1003, 1009, 1030
local rows = {}

-- steps: {name, how much, diamonds, a second present}; unit: in what the text counts, if not in ones
local function chain(judge, go, desc, steps, unit)
  local group = (rows[#rows] or { group = 0 }).group + 1
  for i, step in ipairs(steps) do
    rows[#rows + 1] = {
      id = group * 100 + i, group = group, judge = judge, function_id = go, name = step[1], desc = desc:format(step[2] // (unit or 1)), condition = step[2],
      next_to = steps[i + 1] and group * 100 + i + 1 or 0, award = { { diamond, step[3] }, step[4] },
    }
  end
end

chain(101, 1034, "小馆升到 %d 级", { { "灯亮了", 4, 10 }, { "灯笼换大的", 5, 15 }, { "街坊都认得", 6, 20, { ticket, 1 } }, { "慢火镇名店", 8, 30, { ticket, 2 } }, { "外婆点头了", 10, 60, { ticket, 3 } } })
chain(502, hub, "招待 %d 桌客人", { { "第一锅热汤", 100, 10 }, { "椅子没凉过", 500, 15 }, { "千人一勺", 1000, 20 }, { "全镇都来过", 5000, 30, { ticket, 1 } }, { "有人来了两次，不承认", 20000, 50, { ticket, 2 } } })
chain(507, hub, "亲自请 %d 位客人进门", { { "进来坐坐", 30, 10 }, { "路过的都停下了", 200, 15 }, { "嗓门够大", 1000, 25, { ticket, 1 } } })
chain(914, hub, "收下 %d 万金币", { { "叮当响", 50000, 10 }, { "金穗数到半夜", 500000, 20 }, { "账本换新的", 5000000, 30, { ticket, 1 } }, { "数不清了，别慌", 50000000, 60, { ticket, 2 } } }, 10000)
chain(405, partner, "有 %d 位伙伴", { { "一桌坐得下", 7, 10 }, { "要拼桌了", 10, 20 }, { "再拼一张", 15, 30, { ticket, 1 } }, { "都到齐了", 20, 60, { month, 1 } } })
chain(301, food, "学会 %d 道菜", { { "菜单写满一面", 4, 10 }, { "反面也写上", 8, 15 }, { "得再买个本子", 12, 25, { ticket, 1 } } })
chain(305, food, "所有菜加起来 %d 级", { { "火候到了", 15, 10 }, { "闻着就对", 40, 20 }, { "九十九分", 100, 30, { ticket, 1 } } })
chain(204, furniture, "添置 %d 件家具", { { "多一把椅子", 5, 10 }, { "橘猫选了一张", 15, 15 }, { "橘猫全都要", 40, 25, { ticket, 1 } } })
chain(102, expand, "开 %d 家分店", { { "第二盏灯", 1, 15 }, { "第三盏灯", 2, 20, { ticket, 1 } }, { "一条街的灯", 3, 40, { ticket, 2 } } })
chain(703, 2005, "在地窖走到底 %d 次", { { "坛子又满了", 1, 10 }, { "夜宵常客", 10, 20 }, { "他每次都走错门", 30, 30, { ticket, 1 } } })
chain(801, 1005, "在擂台比 %d 场", { { "第三排有人", 5, 10 }, { "评委记住了名字", 30, 15 }, { "盘子都舔亮了", 100, 25, { ticket, 1 } } })
chain(602, 2004, "和别家合灶 %d 次", { { "两口灶，一锅汤", 1, 10 }, { "亲家坐满一桌", 5, 20 }, { "半条街都是亲戚", 20, 40, { ticket, 1 } } })

return rows
