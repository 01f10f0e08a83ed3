-- What a partner wears: put on, made better, changed for another, put away and recycled.
include "shared/account.lua"
local function piece(eid, id, card, more)
  local made = { eid = eid, id = id, enhance = 0, star = 0, card = card or 0, refinings = 0, refining = { { id = 1, index = 2 }, { id = 2, index = 1 } } }
  for name, value in pairs(more or {}) do made[name] = value end
  return made
end
server.seed("chef1", { password = "chestnut", level = 3, partners = 6, gold = 100000, parts = {
  bag = { [6101] = 9, [6402] = 5, [6403] = 3 },
  equipment = { piece(1, 5101), piece(2, 5102, 4102), piece(3, 5103, 0, { enhance = 10, star = 3 }), piece(4, 5104), piece(5, 5101) },
} })
log_in("chef1", "chestnut")
local function find(eid, what) return state(("(function() for _, e in ipairs(player().EquipDatas) do if e.eid == %d then return %s end end end)()"):format(eid, what)) end
--- What the game knows of each piece is what the server says.
local function expect_the_servers(when)
  local function all()
    return state [[
      local lines = {}
      for _, e in ipairs(player().EquipDatas) do
        local line = { e.eid, e.cardId, e.enhance and e.enhance.id or 0, e.star and e.star.star or 0, e.refiningCount, e.score }
        for _, one in ipairs(e.refiningList) do line[#line + 1] = one.staticData.id .. ":" .. one.attrValueIndex end
        lines[#lines + 1] = table.concat(line, " ")
      end
      table.sort(lines)
      return table.concat(lines, "\n")
    ]]
  end
  local known, replies = all(), #received "S2C_GET_ALL_EQUIP"
  state "Net_Helps.SendGetAllEquipRequest()"
  wait_for(function() return #received "S2C_GET_ALL_EQUIP" > replies end, 3, "the pieces")
  wait(0.1)
  expect("what the game knows " .. when, known, all())
end
local function speed() return state "shop().aiManager.allCookMap[4101].data.attributtion[2]" end
wait(1)
local slow = speed()

tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
wait(0.5)
tap "4101/OpenBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
wait(1)
tap "Decorate_bg" wait_for_form("EquipUIForm", 3)
wait(0.6) shot "gear-choice"
expect("who wears nothing chooses first", visible "ReplacePanel", true)

-- The knife: the cook is faster with it at once.
local knife
for i = 1, 5 do if text("ReplaceEquipModule#" .. i .. "/NameText") == "旧菜刀" then knife = i break end end
tap("ReplaceEquipModule#" .. knife .. "/ClickBtn")
wait(1) shot "gear-worn"
expect("the piece is worn", visible "DetailPanel", true)
expect("the cook's speed", speed() > slow, true)
expect_the_servers "of what is worn"

-- Better in three ways.
tap "RaiseBtn" wait_for_form("EquipRaiseUIForm", 3)
wait(0.6) shot "gear-raise"
tap "EquipRefiningModule#1/ClickToggle" wait(0.2) -- locked until it is ground, whatever comes between
tap "EnhanceBtn" wait(0.6)
server.drop() toast(132) wait(1) -- the form goes on with the piece as the game knows it now
tap "EnhanceBtn" wait(0.6)
expect("the piece on show", text "EquipRaiseUIForm/EnhanceText", "+2")
tap "StarBtn" wait(0.6)
tap "RefiningBtn" wait(0.8) shot "gear-raised"
expect("locked lines", #sent("C2S_REFRESH_EQUIP_REFINING")[1].LockRefiningIndex, 1)
expect("locks", state "SysHelper.GetAppointPropNum(6402)", 4)
tap "UseItemToggle" wait(0.2)
tap "RefiningBtn" wait(0.6)
expect("whetstones", state "SysHelper.GetAppointPropNum(6403)", 2)
tap "EquipRefiningModule#2/ClickToggle" wait(0.2)
tap "RefiningBtn" toast(2002) wait(2)
tap "EquipRaiseUIForm/ExitBtn" wait(0.4)
expect_the_servers "of what was made better"

-- What another one wears comes over.
tap "ReplaceBtn" wait(0.5) shot "gear-replace"
local apron
for i = 1, 4 do if text("ReplaceEquipModule#" .. i .. "/NameText") == "红围裙" then apron = i break end end
show("ReplaceEquipModule#" .. apron .. "/ClickBtn")
tap("ReplaceEquipModule#" .. apron .. "/ClickBtn") wait(0.8)
expect("the apron's wearer", find(2, "e.cardId"), 4101)
expect("who wore it before", state "(function() for _, e in ipairs(player().EquipDatas) do if e.cardId == 4102 then return e.eid end end end)()", nil)
expect_the_servers "of what came over"

-- Put away, and the rest recycled: the good ones aren't chosen unasked.
tap "PutOffBtn" wait(0.5) shot "gear-off"
tap "PutOffConfirmBtn" wait(0.8)
expect("nothing is worn", visible "ReplacePanel", true)
tap "ReplaceRecycleBtn" wait(0.4)
tap "RecycleConfirmBtn" toast(2006) wait(2)
tap "AutoSelectToggle" wait(0.3) shot "gear-recycle"
tap "RecycleConfirmBtn" wait_for_form("EquipRecycleConfirmUIForm", 3)
wait(0.5) shot "gear-sure"
tap "ConfirmBtn" wait_for_form("ItemGainUIForm", 3)
wait(0.5) shot "gear-gains"
expect("what is left", state "#player().EquipDatas", 3)
tap "ItemGainUIForm/ConfirmBtn" wait(0.5)
expect_the_servers "of what is left"

-- Held, a piece shows all of itself.
hold("ReplaceEquipModule#1/Frame", 0.8) wait(0.5) shot "gear-detail"
expect("only the bag gives pieces away from here", visible "EquipDetailUIForm/RecycleBtn", false)
tap "EquipDetailUIForm/ExitBtn" wait(0.3)
tap "ReplaceExitBtn"
wait_for_form("PartnerRoleInfoUIForm", 3)

-- Of three lines two are locked, which takes three locks, and only the third changes.
log_in_again("chef1", { password = "chestnut", level = 3, partners = 6, gold = 100000, parts = { bag = { [6402] = 5 },
  equipment = { piece(1, 5112, 4101, { refining = { { id = 1, index = 2 }, { id = 2, index = 1 }, { id = 3, index = 1 } } }) } } })
tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
tap "4101/OpenBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
wait(0.5)
tap "Decorate_bg" wait_for_form("EquipUIForm", 3)
tap "RaiseBtn" wait_for_form("EquipRaiseUIForm", 3)
wait(0.4)
local function lines()
  local texts = {}
  for i = 1, 3 do texts[i] = text("EquipRefiningModule#" .. i .. "/Description") end
  return texts
end
local before = lines()
for i = 1, 2 do tap("EquipRefiningModule#" .. i .. "/ClickToggle") end
tap "RefiningBtn" wait(0.6) shot "gear-locked"
local after = lines()
expect("the locked lines", table.concat(after, "\n", 1, 2), table.concat(before, "\n", 1, 2))
expect("the open line", after[3] ~= before[3], true)
expect("the locks left", state "SysHelper.GetAppointPropNum(6402)", 2)
tap "EquipRaiseUIForm/ExitBtn" wait(0.4)
expect_the_servers "of its lines"

-- The hat is given away from her head: she is slower again.
local quick = speed()
tap "RecycleBtn" wait_for_form("EquipRecycleConfirmUIForm", 3)
tap "EquipRecycleConfirmUIForm/ConfirmBtn" wait_for_form("ItemGainUIForm", 3)
wait(0.3)
expect("the cook's speed without her hat", speed() < quick, true)

-- Whoever scrolls through many pieces chooses none of them for recycling.
log_in_again("chef1", { password = "chestnut", level = 3, partners = 6, equipment = 60 })
tap "PartnerToggle" wait_for_form("PartnerUIForm", 3) wait(0.5)
tap "4101/OpenBtn" wait_for_form("PartnerRoleInfoUIForm", 3)
wait(0.5)
tap "Decorate_bg" wait_for_form("EquipUIForm", 3)
tap "ReplaceBtn" wait(0.4)
tap "ReplaceRecycleBtn" wait(0.4)
local function chosen() return state "#component('EquipUIForm', EquipUIForm).chosen" end
drag("RecycleEquipModule#6", 0, 500, 1) wait(0.5)
expect("chosen by scrolling", chosen(), 0)
expect("the form on top", front(), "EquipUIForm")
tap "RecycleEquipModule#14"
expect("chosen by a tap", chosen(), 1)
