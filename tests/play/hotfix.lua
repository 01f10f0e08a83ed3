-- A downloaded script changes the game's own classes. It begins with the examples that the file itself gives, without their "-- ".
local handbook = io.open "content/lua/luaHotfix.lua.txt":read "a"
local fixes = handbook:gsub("\n%-%-   ", "\n") .. [[
local login, words, helper = native.View.LoginUIForm, native.Global.ReplaceDirtyWords, native.Global.SysHelper
local board = native.Global.BlackBoard.Instance

-- Static methods, without a result and with one.
local tips
tips = hotfix(helper, "Tips", function(text) tips("〔" .. text .. "〕") end)
local only_letters
only_letters = hotfix(words, "CheckOnlyEnNum", function(text) return text == "chef one" or only_letters(text) end)

-- A constructor: this body runs first, then the game's own.
hotfix(native.Network.ProtobufConfig, "new", function(self)
  board.appointPid = 71
  return carryOn
end)

-- A method of an object, which reads and writes members and makes an object by its class's name.
local clicked
clicked = hotfix(login, "Register", function(self, ...)
  local prop = native.Model.ItemData()
  prop.itemValue = board.appointPid + 6
  board.usePropData = prop
  return clicked(self, ...)
end)

-- Fails when the work is done. That must not be done again.
local paid
paid = hotfix(native.Network.Net_Helps, "SendMsgCoinInCome", function(gold)
  paid(gold)
  self.total = gold
end)

-- One form stays open, and only that one.
hotfix(native.View.MailUIForm, "OnClickExit", function() helper.Tips("还有信没读") end)

-- A form in Lua.
require "dutyForm"

-- Rows that lack a list: neither the other tasks nor the way into the game suffer from it.
daily_task1.level = {}
npc_spawn1.time = {}

-- The first restaurant isn't built.
local build, tries
tries = 0
build = hotfix(native.Control.AI_Helper, "UpdateShop", function(...)
  tries = tries + 1
  if tries == 1 then return end
  return build(...)
end)
]]

server.update("1.0.1", {
  ["lua/luaHotfix.lua.txt"] = fixes,
  ["forms/table.lua"] = {'{ "SetUpUIForm", "system" },', '%0 { "DutyUIForm", "system", script = "dutyForm" },'},
  ["forms/system/DutyUIForm.lua"] = 'return Window { "DutyUIForm", width = 700, height = 500, title = 3601, Text { "Duty", bottom = 100, height = 90 } }',
  ["lua/dutyForm.lua.txt"] = [[
    function Init() self:ShowAs(native.UIFW.UIFormType.PopUp, native.UIFW.UIFormLucenyType.Translucence) end
    function Start() self:Child("Duty"):Get(native.Engine.Label).text = "今晚谁值班？" end
  ]],
})
restart()
wait_to_see("HotfixConfirmPanel", 30)
tap "HotfixConfirmBtn"
include "shared/account.lua"

local function board() return state "Global.BlackBoard" end
expect("set by the constructor", board().appointPid, 71)
write("InputField_user", "chef one")
tap "Btn_register"
wait_to_see("TipsUIForm", 3)
expect("the toast", text "Tex_TipsInfo", "〔" .. state("UIFW.UI_Define").sys_language.language157 .. "〕")
expect("the object made by the script", board().usePropData.itemValue, 77)

-- What fails at the end of the loading leads back to the login, with a word.
write("InputField_user", "chef1")
write("InputField_password", "chestnut")
tap "Btn_register"
wait_for('text "ServerNameText" ~= ""', 3, "a first server")
wait(0.2)
tap "GameStartBtn"
wait_to_see "InitUserPanel"
tap "ConfirmBtn"
wait_for_form("LoadingUIForm", 5)
wait_for_form("LoginUIForm", 10)
expect("the toast", text "Tex_TipsInfo", "〔" .. state("UIFW.UI_Define").sys_language.language114 .. "〕")
wait_for('text "ServerNameText" ~= ""', 3, "the server")
tap "GameStartBtn"
wait_for_form("MainCity_Info", 15)

-- The examples.
open "SetUpUIForm"
wait(0.5)
expect("a text", text "SetUpUIForm/Tex_TitleInfo", "小馆的设置")
expect("the same text elsewhere", state "SysHelper.GetLanguage(3601)", "小馆的设置")
expect("and as a field", state "UI_Define.sys_language.language3601", "小馆的设置")
expect("a table's value", state "SysHelper.Get_Misc_conf_Data('raffle_cost_ten').value[2]", 9)
expect("a method", state "UIHelps.CheckSendGuildChat()", false)
local time = text "Tex_ID"
wait(1.2)
if text "Tex_ID" == time then error("the clock stands still at " .. time) end
tap "Btn_Send"
wait_for("visible 'TipsUIForm' and text 'Tex_TipsInfo' == '〔兑换码明天再开〕'", 2, "what the button says now")
tap "SetUpUIForm/ExitBtn"
expect("a message's name", state "NetManager.protobufConfig.protobufS2C[2995]", "S2C_LanternFestival")
state [[NetManager.FireMsg(2995, '{"greeting": "灯亮了"}')]]
wait_for("visible 'TipsUIForm' and text 'Tex_TipsInfo' == '〔灯亮了〕'", 2, "what the message brings")

local done = {}
for task = 1, 3 do done[task] = { Id = task, Value = 99 } end
server.push("S2C_DAILY_TASK_INFO", { Result = 1, DailyTaskList = done })
wait(0.2)
expect("the other tasks", state "#component('MainCity_Info', MainCity_Info).dailyTaskDatas", 2)

open "DutyUIForm"
wait(0.5)
shot "hotfix-form"
expect("a form in Lua", text "DutyUIForm/Duty", "今晚谁值班？")
tap "DutyUIForm/ExitBtn"
wait(0.5)
expect("it behind its cross", visible "DutyUIForm", false)

-- The one form's script leaves the others alone, and what failed afterwards was done once.
state "Net_Helps.SendMsgCoinInCome(50)"
wait(0.5)
expect("takings sent", #sent "C2S_COIN_IN_COME", 1)
for form, is_open in pairs {MailUIForm = true, RankUIForm = false} do
  open(form)
  wait(0.5)
  tap(form .. "/ExitBtn")
  wait(0.5)
  expect(form .. " behind its cross", visible(form), is_open)
end
close "MailUIForm"

-- Records take their constructor's arguments, and a row that must be there can't be nil.
expect("an item's row", state "ItemData(SysDefine.goldItem, 5).staticData.id", state "SysDefine.goldItem.id")
expect("its amount", state "ItemData(SysDefine.goldItem, 5).itemValue", 5)
expect("a message's value", state "KeyValuesUpdate('key', 7).Values", 7)
for _, call in ipairs {"UIHelps.GotoTargetUIForm(nil, nil)", "SysHelper.ItemDetailsShow(nil)"} do
  local fault = state(("tostring(select(2, pcall(function() %s end)))"):format(call))
  if not fault:find "expected, got nil" then error(call .. ": " .. fault) end
end

-- What scripts get wrong doesn't end the game: nothing where a record must be, and arguments that only the script holds.
state [[
  for _, class in ipairs {CustomerController, CookController, WaiterController, CashierController} do
    hotfix(class, "data", function() end)
  end
  hotfix(AIManager, "CreateCustomerData", function() end)
  hotfix(AIManager, "NodeAt", function() return nil end)
]]
wait(20)
expect("guests", state "#all(CustomerController) > 0", true)
state "for _, class in ipairs {CustomerController, CookController, WaiterController, CashierController} do hotfix(class, 'data', nil) end"
state "hotfix(AIManager, 'CreateCustomerData', nil) hotfix(AIManager, 'NodeAt', nil)"
expect("the partners in order", state [[
  (function()
    local one, other = {1, 2, 3}, {}
    local sorted = SysHelper.SortDown(one, other)
    collectgarbage()
    return (sorted == one or sorted == other) and #one + #other == #player().LisCard[6]
  end)()]], true)

-- Properties, operations of objects, and what the restaurant's people tell each other.
expect("the server's clock", state "player().Timestamp > 1700000000 and CustomerController.data(all(CustomerController)[1]) ~= nil", true)
expect("who stands how", state [[
  (function()
    local cook, told = all(CookController)[1]
    local original
    original = hotfix(AIController, "GetIdleAnim", function(self, way) told = self return original(self, way) end)
    cook:GetIdleAnim(AIDirection.Down)
    hotfix(AIController, "GetIdleAnim", nil)
    return told == cook
  end)()]], true)
expect("four words", state [[
  (function()
    local heard
    local bus = shop().aiManager.message
    bus:On("Whisper", function(...) heard = table.concat({...}, " ") end)
    bus:Emit("Whisper", "salt", 2, "spoons", 0.5)
    return heard
  end)()]], "salt 2 spoons 0.5")
-- A handler's replacement hears the message, though the game's own method takes none.
expect("the message", state [[
  (function()
    local heard
    hotfix(MainCity_Info, "OnMsgUpdateComfort", function(self, message) heard = message.Key end)
    MessageCenter.SendMessage("UpdateComfort", KeyValuesUpdate("why", 1))
    hotfix(MainCity_Info, "OnMsgUpdateComfort", nil)
    return heard
  end)()]], "why")
