-- One thing of each kind is used in the bag, given away or made of others; what the screen counts is what the server keeps.
include "shared/account.lua"
server.seed("collector", { password = "chestnut", level = 8, gold = 1000, equipment = 2, partners = 10, parts = {
  bag = { [1101] = 7, [1201] = 5, [1204] = 2, [3001] = 3, [6102] = 2, [6201] = 1, [6301] = 2, [7101] = 13, [9801] = 1 },
} })
log_in("collector", "chestnut")
tap "BackpackToggle"
wait_to_see("PropModule#1", 3)

--- What the server told of the bag last.
local function kept()
  local lists, counts = received "S2C_BackpackSystem", {}
  for i, prop in ipairs(lists[#lists].Props) do counts[prop.PropId] = { place = i, count = prop.Number } end
  return counts
end

local function choose(item)
  wait(0.5)
  local found = kept()[item] or error("nothing left of " .. item)
  tap("PropModule#" .. found.place)
  wait(0.4)
end

--- Until the server's new list says so, and the game's own copy too, once it has asked.
local function expect_left(item, count)
  wait_for(function() local found = kept()[item] return (found and found.count or 0) == count end, 4, item .. " to be " .. count)
  local place = kept()[item]
  if place then
    wait(0.2)
    expect("the number on " .. item, text("PropModule#" .. place.place .. "/ItemValue"), tostring(count))
  end
end

local function give_to_first()
  wait_to_see("PropUseChoice", 3)
  wait(0.3)
  tap "CardUseModule#1/Btn_Use"
  wait_for('not visible "PropUseChoice"', 4, "it to be taken")
end

-- A present for somebody who has never had one; the next can follow at once.
choose(1201)
shot "bag-present"
tap "Btn_use"
wait_to_see("PropUseChoice", 3)
wait(0.3)
shot "bag-for-whom"
give_to_first()
expect_left(1201, 4)
choose(1201)
tap "Btn_use"
give_to_first()
expect_left(1201, 3)

-- Two more bring a little gold. One may think again.
local gold = player().Gold
choose(1201)
tap "PropRecoveryAndUse/Btn_increaseNum"
tap "Btn_recovery"
wait(0.3)
shot "bag-too-many"
tap "Btn_recoveryCancel"
wait(0.3)
tap "Btn_recovery"
wait(0.3)
tap "Btn_recoveryConfirm"
toast(1603)
expect_left(1201, 1)
wait_for(function() return player().Gold == gold + 2 * table_of("item", "id")[1201].recycle[2] end, 3, "the gold")

-- A dish, a letter that calls somebody new, a card, a basket.
choose(3001)
tap "Btn_use"
give_to_first()
expect_left(3001, 2)

choose(6102)
tap "Btn_use"
wait_for_form("ItemGainUIForm", 4)
wait(1.5)
shot "bag-somebody-new"
take_rewards()
expect_left(6102, 1)

choose(6201)
tap "Btn_use"
toast(1602)
expect_left(6201, 0)

choose(9801)
tap "Btn_use"
wait_for_form("ItemGainUIForm", 4)
wait(0.5)
tap "ItemGainUIForm/ConfirmBtn"
expect_left(9801, 0)

-- Two large hourglasses of small ones.
local small = kept()[7101].count
tap "Btn_SynthesisFBg"
wait(0.3)
tap "PropModule#1"
wait(0.3)
tap "PropSynthesis/Btn_increaseNumSyn"
tap "Btn_synthesis"
toast(1605)
wait(2)
tap "Btn_PropBg"
expect_left(7102, 2)
expect_left(7101, small - 2 * table_of("item", "id")[7102].combine[2])

-- After a new login the bag is the same.
local before = kept()
come_back()
tap "BackpackToggle"
wait_to_see("PropModule#1", 3)
wait(0.5)
for item, found in pairs(before) do expect("later, " .. item, (kept()[item] or {}).count, found.count) end
