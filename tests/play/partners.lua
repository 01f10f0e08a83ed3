-- All partners: who is here, who could come, and what an outing brings.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", level = 3, partners = 7, parts = { bag = { [900026] = 130, [1201] = 3 } } })
log_in("chef1", "chestnut")
tap "PartnerToggle"
wait_for_form("PartnerUIForm", 3)
wait(0.5)

-- The best for the post being edited come first; of those who aren't here, the rarest, and then the latest.
local function names() return state [[ table.concat(component("PartnerUIForm", PartnerUIForm).lisNotHaveSortCard, " ") ]] end
local here = state [[ local values = {}
  for i, id in ipairs(component("PartnerUIForm", PartnerUIForm).lisHaveSortCard) do values[i] = player().DicMultipleNature[id] end
  return values ]]
for i = 2, #here do expect("no better one behind a worse one", here[i - 1] >= here[i], true) end
expect("some are better than others", here[1] > here[#here], true)
expect("who isn't here", names(), "4120 4114 4108 4117 4116 4112 4111 4110 4119 4118 4115 4113 4109")

-- Their pages slide past, each already loaded.
show "4120/OpenBtn" tap "4120/OpenBtn"
wait_for_form("PartnerRoleInfoUIForm", 3)
wait(3) shot "partners-not-here"
expect("the first in the list", visible "Btn_back", false)
tap "Btn_next" film("partners-sliding", 1, { pictures = 5 })
show "partner_fetters_module#3"
expect("the third guest who likes him is in sight", place "partner_fetters_module#3" <= 930, true)
for _ = 1, 11 do tap "Btn_next" wait(0.1) end
wait(3)
expect("the last in the list", visible "Btn_next", false)
expect("whose page it is", text "Tex_showName", "铃铛")

-- With keepsakes enough, somebody comes.
tap "Btn_goGet"
film("partners-arrival", 1.8, { pictures = 6 })
wait(1) shot "partners-arrived"
tap "Img_card_show"
wait(1.5) shot "partners-here"
expect("a new partner", state "player().DicCardLevel[4109]", 1)
tap "ShowExit_T"

-- Outings, until nobody has the strength.
wait_for_form("PartnerUIForm", 3)
local before = state "player().CardExp"
tap "Btn_date"
wait_for_form("DateUIForm", 2)
wait(0.6) shot "partners-outing"
tap "DateContinueBtn"
wait_for_form("ItemGainUIForm", 2)
wait(0.6) shot "partners-award"
expect("what it brings", state "player().CardExp" - before, 150)
tap "ItemGainUIForm/ConfirmBtn"
wait_for_form("PartnerUIForm", 2)
while state "player().Vim" > 0 do
  tap "Btn_date" wait_for_form("DateUIForm", 2) tap "DateContinueBtn" wait_for_form("ItemGainUIForm", 2) wait(0.5) tap "ItemGainUIForm/ConfirmBtn" wait(0.5)
end
wait(1) shot "partners-tired"
tap "Btn_help" wait(0.5) shot "partners-help"
tap "Btn_helpExit"

-- Whoever has gone on before the reply still hears of what came of it, and of a child.
local outings = received "S2C_GO_DATE"
local reply = outings[#outings]
reply.Child = { Id = 1, Parent = 4101, Quality = 1 }
tap "MainToggle" wait_for_form("MainCity_Info", 2)
server.push("S2C_GO_DATE", reply)
wait_for_form("ItemGainUIForm", 2)
tap "ItemGainUIForm/ConfirmBtn"
wait_for_form("ChildGainUIForm", 2)
