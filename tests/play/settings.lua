-- The settings: sounds, the portrait, codes, and the way out.
include "shared/account.lua"
local texts = state("UIFW.UI_Define").sys_language

local function settings()
  tap "HeadFrame"
  wait_for_form("SetUpUIForm", 2)
end
local function is_on(switch) return not visible(switch .. "/Tex_shud") end

join("chef1", "chestnut", "小栗")
settings()
wait(0.2) shot "settings"
expect("the name", text "SetUpUIForm/Tex_nickname", "小栗")
for _, switch in ipairs { "music", "Effect", "Tip" } do expect(switch, is_on("Slider_" .. switch .. "Switch"), true) end
tap "Btn_musicSwitch"
tap "Btn_TipSwitch"
shot "settings-off"

for kind, volume in pairs { [0] = 0.7, 0.9, 0.6 } do
  expect("volume " .. kind, state(("math.abs(AudioManager.GetAppointAudioSource(%d).volume - %g) < 0.001"):format(kind, volume)), true)
end

-- The sounds of the room belong to the effects.
local function is_mute(kind) return state(("AudioManager.GetAppointAudioSource(%d).mute"):format(kind)) end
for _, mute in ipairs { true, false } do
  tap "Btn_effectSwitch"
  expect("effects are mute", is_mute(1), mute)
  expect("the room is mute", is_mute(2), mute)
end

-- The better one of the cards that run frames the portrait; a card ends with the second that it names.
for _, case in ipairs { { 9, 9, "year" }, { 9, 0, "month" }, { 0, 9, "year" }, { 0, 0, "none" } } do
  state(([[
    player().MonthCardMapStr = ('{"%%d":%%d,"%%d":%%d}'):format(SysDefine.monthCardData.id, player().Timestamp + %d,
      SysDefine.yearCardData.id, player().Timestamp + %d)
    MessageCenter.SendMessage "UpdateUserInfo"
  ]]):format(case[1], case[2]))
  expect("the month card's frame", visible "MonthCardFrame", case[3] == "month")
  expect("the year card's frame", visible "YearCardFrame", case[3] == "year")
end

-- Codes bring a letter with gifts, once. A second tap doesn't ask twice.
local function redeem(code)
  write("InputFieldCode", code)
  server.hold "S2C_REDEEM_CODE"
  tap "Btn_Send"
  tap "Btn_Send"
  server.release "S2C_REDEEM_CODE"
end
redeem "KAIYE"
toast(3614)
expect("the code's field", text "InputFieldCode", "")
expect("letters with gifts", #received "S2C_new_mail_dot", 1)
redeem "KAIYE"
toast(3616)
expect("the code's field", text "InputFieldCode", "KAIYE")
expect("codes sent", #sent "C2S_REDEEM_CODE", 2)
write("InputFieldCode", ("<b>"):rep(10))
expect("a tag is text like any other", text "InputFieldCode", ("<b>"):rep(8))

-- The portrait. One that isn't free says why.
wait(2) -- for the toast to go
tap "SetHeadBtn"
wait_for_form("SetPortraitUIForm", 2)
wait(0.2) shot "portraits"
-- In use (3), free (2) or locked (1).
state [[
  row = IHead()
  function StateOf(kind, value)
    row.unlock = { kind, value }
    return all(SetPortraitUIForm)[1]:GetHeadState(row)
  end
  for id in pairs(player().DicCustomer) do guest = id end
]]
for rule, wanted in pairs {
  ["1, player().Level"] = 2, ["1, player().Level + 1"] = 1, ["2, 4101"] = 2, ["2, 4105"] = 1, ["3, 99999"] = 1, ["4, 99"] = 2,
  ["3, guest"] = 2,
} do
  expect("the head for " .. rule, state(("StateOf(%s)"):format(rule)), wanted)
end
tap "head_8/LockBtn"
wait_for(function() return text "Tex_TipsInfo" == texts.language3620:gsub("{0}", "林晚") end, 2, "the reason")
wait(2)
tap "ConfirmBtn" -- the one in use
wait(0.2)
expect("portraits sent", #sent "C2S_SET_PORTRAIT", 0)
tap "head_3/Toggle"
tap "ConfirmBtn"
wait_for(function() return player().HeadImgID == "head_3" end, 2, "the new portrait")
wait(0.1)
expect("the choice", picture "CurrentHead/Icon", "head_3")
expect("it is in use", visible "head_3/InUseRoot", true)
expect("the old one isn't", visible "head_1/InUseRoot", false)
tap "SetPortraitUIForm/ExitBtn"
expect("the settings", picture "HeadIcon", "head_3")
expect("the city", picture "Img_Head", "head_3")
tap "SetUpUIForm/ExitBtn"

-- The switches and the portrait last. This display has a cut-out: the top bar hangs below it and reaches up to the edge.
restart(nil, "--notch", "90")
wait_to_see("LoginUIForm", 20)
enter_game(nil, 15)
expect("the city", picture "Img_Head", "head_3")
expect("the middle of the bar", select(2, place "TitleFrame"), 1920 - (132 + 90) / 2)
settings()
expect("music", is_on "Slider_musicSwitch", false)
expect("effects", is_on "Slider_EffectSwitch", true)
expect("the tip", is_on "Slider_TipSwitch", false)
tap "Btn_musicSwitch"
expect("music", is_on "Slider_musicSwitch", true)

-- Out.
tap "Btn_ExitLogin"
wait_for_form("LoginUIForm", 3)
expect("nobody plays", player().Pid, 0)
