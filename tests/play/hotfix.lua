-- A downloaded script changes the game's own classes.
local fixes = [[
local login, words, helper = native.View.LoginUIForm, native.Global.ReplaceDirtyWords, native.Global.SysHelper
local board = native.Global.BlackBoard.Instance()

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
]]

server.update("1.0.1", {["lua/luaHotfix.lua.txt"] = {"^.*$", (fixes:gsub("%%", "%%%%"))}})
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
