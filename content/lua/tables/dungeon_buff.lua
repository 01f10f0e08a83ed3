-- What is in the pocket of grandmother's old apron: helps for a run through the cellar. affect: an attribute and how much more of it
-- there is; of plain ones percent, of rates hundredths of a percent. with: what else it does, in the same way. suits: those of
-- one kind make the most of each other, and the pocket tends to hold more of a kind that was taken from it.
local dish, zeal, grace, wit, speed, calm = 5, 7, 8, 9, 10, 12
local bright, brightMore, back, backMore, recover, steal, stealMore, openLips, unsettle, noBack = 13, 14, 15, 16, 17, 18, 19, 20, 21, 22

local rows = {}
for i, given in ipairs {
  -- The bite of a lifetime comes more often, and is larger.
  { "桂花糖", "灵光多{0}%", { bright, 2000 }, 1 },
  { "铜勺", "灵光一现时，多加料{0}%", { brightMore, 6000 }, 1 },
  { "陈皮", "灵光多{0}%，手也快一些", { bright, 1200 }, 1, { { speed, 30 } } },
  { "一撮细盐", "灵光一现时，多加料{0}%", { brightMore, 4000 }, 1, { { bright, 800 } } },
  -- What comes flying is sent back.
  { "长柄漏勺", "回敬的机会多{0}%", { back, 3000 }, 2 },
  { "回礼的篮子", "回敬的分量多{0}%，机会也多些", { backMore, 4000 }, 2, { { back, 1000 } } },
  { "厚围巾", "定力提高{0}%，回敬也多些", { calm, 80 }, 2, { { back, 1500 } } },
  { "“谢谢，不用”", "对方接不住回敬，少{0}%", { noBack, 4000 }, 2, { { backMore, 1500 } } },
  -- Those who cook also eat.
  { "试味的小碟", "偷吃的机会多{0}%", { steal, 3500 }, 3 },
  { "大一号的勺", "偷吃的分量多{0}%，机会也多些", { stealMore, 2500 }, 3, { { steal, 1500 } } },
  { "话梅", "每一口后，丢掉的嘴硬回来{0}%", { recover, 400 }, 3 },
  { "藏在兜里的饼", "偷吃多{0}%，嘴也更硬", { steal, 2000 }, 3, { { recover, 250 } } },
  -- Nobody can resist.
  { "葱花香", "对方少抿嘴{0}%", { openLips, 3000 }, 4, { { dish, 10 } } },
  { "悄悄话", "对方的定力少{0}%", { unsettle, 5000 }, 4 },
  { "刚掀的锅盖", "每一口的厨艺提高{0}%", { dish, 30 }, 4 },
  { "小木铲", "手速提高{0}%，厨艺也好些", { speed, 60 }, 4, { { dish, 15 } } },
  -- One kind at a time.
  { "红辣椒", "热情提高{0}%", { zeal, 60 }, 5 },
  { "旧笔记", "巧思提高{0}%", { wit, 60 }, 5 },
  { "白手套", "优雅提高{0}%", { grace, 60 }, 5 },
  { "外婆的围裙", "每一口的厨艺提高{0}%", { dish, 20 }, 5, { { zeal, 15 }, { wit, 15 }, { grace, 15 } } },
} do
  rows[i] = { id = i, name = given[1], icon = "pocket_" .. i, desc = given[2], affect = given[3], suits = given[4], with = given[5] or {} }
end
return rows
