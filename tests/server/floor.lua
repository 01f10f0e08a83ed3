-- Of what a game reports, no more counts than can have happened.

register "anna"

--- How much is accepted in a row, at most so often.
local function accepted(id, message, most)
  for times = 1, most do
    local reply = ask(id, message)
    if (reply.Result or reply.result) ~= 1 then return times - 1 end
  end
  return most
end
local function between(what, is, least, most)
  if is < least or is > most then error(("%s: %d, not %d to %d"):format(what, is, least, most), 2) end
end

-- Whatever the game says, an hour of nothing brings what the cart sells and some coins, and a night away no more than a minute.
local function gold_for_nothing()
  local before = ask("C2S_KernalData").Gold
  for _, sum in ipairs {10000, 1000, 100, 10} do accepted("C2S_PickupGold", {GoldNum = sum, type = 2}, 200) end
  return ask("C2S_KernalData").Gold - before
end
between("at first", gold_for_nothing(), 1000, 3500)
between("at once again", gold_for_nothing(), 0, 20)
control {advance = 10 * 3600}
between("after a night away", gold_for_nothing(), 100, 600)
for _ = 1, 60 do
  control {advance = 60}
  ask "C2S_Ping" -- as the game does while it is there
end
between("after an hour without guests", gold_for_nothing(), 60 * 100, 60 * 200)

-- Two cooks make a dish a second each, and so for two minutes that come all at once; guests are as quick as in the rush.
local dish = 3001
between("dishes", accepted("C2S_CookedFoodSubmit", {FoodId = dish}, 500), 240, 241)
control {advance = 10}
between("dishes in ten seconds", accepted("C2S_CookedFoodSubmit", {FoodId = dish}, 500), 19, 21)
local order = {shopId = 0, foods = {{foodId = dish, consumeNum = 4}}}
between("orders of four", accepted("C2S_CookedFoodConsume", order, 100), 30, 33)
between("guests invited", accepted("C2S_SucceedSolicit", {}, 500), 120, 121)
between("groups that pay", accepted("C2S_DROP_GOLD", {}, 500), 120, 121)

-- What was served is paid, with tips.
local bill = 12 * 4
between("what they owe", gold_for_nothing(), 30 * bill * 1.5 * 0.8, 33 * bill * 1.5 * 1.3 + 600)

-- Stars fall one after the other, and only those that fell are picked up.
refused("C2S_ExpIncome", {expNum = 0})
between("stars", accepted("C2S_ExpIncomeTimes", {ShopId = 0}, 50), 4, 4)
between("stars picked up", accepted("C2S_ExpIncome", {expNum = 0}, 50), 4, 4)

-- A rush brings what somebody owed, and takes its minute. The same result again is only asked after.
control {advance = 60}
ask "C2S_Ping"
refused("C2S_FINISH_FEVER", {goldSum = 100000})
local before = ask("C2S_KernalData").Gold
equal(done("C2S_FINISH_FEVER", {goldSum = 150}).count, 2)
equal(done("C2S_FINISH_FEVER", {goldSum = 150}).count, 2)
refused("C2S_FINISH_FEVER", {goldSum = 151})
equal(ask("C2S_KernalData").Gold, before + 150)
control {advance = 60}
equal(done("C2S_FINISH_FEVER", {goldSum = 100}).count, 1)
