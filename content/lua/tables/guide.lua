-- The steps of the tutorial. actions: a code of GuideActionType, then what it needs. path: a node of the form; "Row[Dot]" is the first row that shows its dot.
-- startCondition: 0 at once, 1 a coin lies there, 2 guests want to order, 7 the path's node is there.
-- condition, the end: 0 at once, 1 any tap, 2 a tap on the path's node, 3 a guest was asked in, 4 a coin was picked up,
-- 5 an order was taken, 8 a tap on the focus.
local rows = {}
local hub = "MainCity_Info"
local point, bring_guests, time, at_guest, at_coin, at_order, scroll, follow = 1, 2, 3, 4, 5, 6, 7, 8
local call_visitor, tap_path = 11, 14

-- The hostess speaks, unless a step has no words.
local function step(id, words, given)
  local row = {
    id = id, icon = words and "story_card4104" or "", name = words and "小桃" or "", position = 1, flip = 1, dialog = words or "",
    form = hub, path = "", scrollPath = "", startCondition = 0, condition = words and 1 or 0, actions = {}, waitTime = 0, finish = 0,
  }
  for key, value in pairs(given or {}) do row[key] = value end
  rows[#rows + 1] = row
end

-- The first guest.
step(101, "您来啦！灯笼一亮，整条街都在等小馆开门。")
step(102, "我是小桃，负责记住每位客人爱坐哪里。\n咦，有人朝这边走来了！")
step(103, nil, { actions = { { bring_guests, 1 }, { follow, 1 } } })
step(104, "点一下这位客人，请进来坐坐。", { waitTime = 2.5, actions = { { time, 0 }, { at_guest } }, condition = 3 })
step(105, nil, { actions = { { time, 1 }, { follow, 1 } } })
step(106, "客人坐好了。点一下圆圈，记下想吃什么。", { startCondition = 2, waitTime = 0.6, actions = { { time, 0 }, { at_order } }, condition = 5 })
step(107, "单子记好啦，厨房这就开火！", { actions = { { time, 1 }, { follow, 1 } } })
step(112, "刚出锅的，才最香！\n小馆的菜，都是现做的。", { waitTime = 2.5 })
step(113, "等客人吃饱付了账，\n收银台边就会落下金币。", { waitTime = 2.5 })
step(108, "吃得真香！收银台边的金币，点一下就收好啦。", { startCondition = 1, waitTime = 1, actions = { { follow, 0 }, { time, 0 }, { at_coin } }, condition = 4 })
step(109, nil, { actions = { { time, 1 } } })
step(110, "进门、点菜、上菜、结账——\n小馆的一天，就是这样转起来的。", { finish = 1 })
step(111, "接下来做什么，看这张纸条就知道。\n我把今天的事都写在上面了。", { path = "MainTask", actions = { { point } } })

-- A reward.
step(201, "第一件事做完了！快看看有什么奖励。", { startCondition = 7, path = "MainTask|ReceiveBtn", actions = { { point } }, condition = 2 })
step(202, "是林晚！她一次能端六个盘子，\n正好来帮我们的忙。", { form = "ItemGainUIForm", startCondition = 7, path = "Partner|Lit", waitTime = 1.4, actions = { { point } } })
step(203, nil, { form = "ItemGainUIForm", startCondition = 7, path = "ConfirmBtn", actions = { { point } }, condition = 2 })

-- Whoever works here.
step(301, "林晚还没有岗位呢。\n我带您去排一排班。", { startCondition = 7, path = "MainTask|GotoBtn", waitTime = 0.3, actions = { { point } }, condition = 2 })
step(302, "点这里，每个人都会去最拿手的岗位。", { form = "ManageUIForm", startCondition = 7, path = "OneKeySetStaffBtn", waitTime = 0.4, actions = { { point } }, condition = 2 })
step(303, "人齐了！回店里看看。", { form = "ManageUIForm", path = "ExitBtn", waitTime = 1, actions = { { point } }, condition = 2 })

-- The stoves.
step(401, "客人点的菜，得先有人做。\n我们去灶台看看。", { startCondition = 7, path = "MainTask|GotoBtn", waitTime = 0.3, actions = { { point } }, condition = 2 })
local make = "Empty_DetailContents_Sell|row:1|Btn_Make" -- the first child is what the rows are copied from
step(402, "点一下，厨师就开始做一份。", { form = "PopWorktopUIForm", startCondition = 7, path = make, waitTime = 0.4, actions = { { point } }, condition = 2 })
step(403, "再来一份，客人总是成双成对。", { form = "PopWorktopUIForm", path = make, actions = { { point } }, condition = 2 })
step(404, "好事成三！\n按住不放，就一直做。", { form = "PopWorktopUIForm", path = make, actions = { { point } }, condition = 2 })
step(405, "备好的菜会记在这里，客人一点就能上。\n走，出去迎客！", { form = "PopWorktopUIForm", path = "ExitBtn", actions = { { point } }, condition = 2 })

-- A larger restaurant.
step(501, "星星攒够啦！\n金币也够的话，小馆就能变大。", { startCondition = 7, path = "MainTask|GotoBtn", waitTime = 0.3, actions = { { point } }, condition = 2 })
step(502, "更大的店面，更多的桌子。\n就等您点头了。", { form = "PopShopExpendUIForm", startCondition = 7, path = "UpgradeBtn", waitTime = 0.4, actions = { { point } }, condition = 2 })
step(503, nil, { form = "PopShopExpendUIForm", startCondition = 7, path = "ConfirmBtn", waitTime = 0.2, actions = { { point } }, condition = 2 })

-- The first piece of furniture. Meanwhile the first visitor with a wish sets out.
step(601, "店大了，也该打扮打扮。\n去挑一件新家具吧！", { startCondition = 7, path = "MainTask|GotoBtn", waitTime = 0.3, actions = { { call_visitor }, { point } }, condition = 2 })
-- Pieces come into the list one after the other, so the first with a dot belongs to an empty place, where the list opens.
-- Its price is a button, too, so whatever is tapped of the card counts as a tap on the path's node.
step(602, "就从这一件开始吧，\n客人一定喜欢。", { form = "FurnitureUIForm", startCondition = 7, path = "ItemFurnModule[RedDot]|ClickBtn", scrollPath = "VerticalScroll", waitTime = 0.6, actions = { { scroll }, { point }, { tap_path } }, condition = 8 })
step(603, nil, { form = "FurniturePopUIForm", startCondition = 7, path = "BuyBtn", waitTime = 0.5, actions = { { point } }, condition = 2 })

-- From here on a ring is enough. The first shows when somebody waits for a dish in vain.
step(801, nil, { path = "FoodTip|Click" })
step(701, nil, { path = "MainTask|GotoBtn" })

-- Partners, the fair, the quarter, talents.
step(901, nil, { path = "PartnerToggle" })
step(1001, nil, { path = "ExtraToggle" })
step(1002, nil, { path = "ExhibitionBtn" })
step(1101, nil, { path = "BuildingToggle" })
step(1201, nil, { path = "TalentTreeBtn" })

return rows
