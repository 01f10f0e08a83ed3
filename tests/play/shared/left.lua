-- Ways out of a screen that changes the world around it, and what must be as before afterwards.

--- The restaurant is seen and heard again as always.
function expect_whole_hub(after)
  expect("the layers seen after " .. after, state "UI_Define.UICamera.layers", 1 << 5)
  expect("the map after " .. after, state "AI_Helper.MainCamera():IsEnabled()", true)
  expect("the guests' signs after " .. after, state "UI_Define.AI_ItemRoot:IsActive()", true)
  expect("the hole after " .. after, state "UI_Define.goMaskRever:IsActive()", false)
  local music = state "AudioManager.GetAppointAudioSource(PlayMusicType.BgMusic).clip.name"
  for _, elsewhere in ipairs { "combat", "adventure", "explore", "dungeon" } do expect("the music after " .. after, music:find(elsewhere), nil) end
  expect("the duel after " .. after, state "UIHelps.CheckInBattle()", false)
end

function go_home()
  state "UIHelps.GotoUIForm(nil, 'MainCity_Info')"
  wait(0.7)
end

--- Thrown out by a second login, and away for ten minutes: `begin` starts what is left, every time anew.
function leave_by_login(begin)
  for _, ending in ipairs {
    { "a second login", function() server.login "chef1" end },
    { "ten minutes away", function() background(700) end },
  } do
    begin()
    ending[2]()
    wait_for_form("LoginUIForm", 5)
    enter_game()
    wait(1)
    expect_whole_hub(ending[1])
  end
end
