-- Steps on the way into the game.
wait_to_see("LoginUIForm", 20)
local texts = state("UIFW.UI_Define").sys_language

function expect(what, is, wanted)
  if is ~= wanted then error(("%s is %s, not %s"):format(what, tostring(is), tostring(wanted)), 2) end
end

function toast(id, seconds)
  local wanted = texts["language" .. id]
  wait_for(function() return visible "TipsUIForm" and text "Tex_TipsInfo" == wanted end, seconds or 3, "the toast " .. wanted)
end

function wait_for_form(name, seconds)
  wait_for(function() return front() == name end, seconds, name .. " in front")
end

function write_account(name, password)
  if not visible "AccountPanel" then tap "AccountBtn" end
  write("InputField_user", name)
  write("InputField_password", password)
end

--- A new player on the way into the game; the last argument names the form that comes first there.
function join(name, password, player_name, first_form)
  write_account(name, password)
  tap "Btn_register"
  toast(102)
  wait_for(function() return text "ServerNameText" ~= "" end, 3, "a first server")
  tap "GameStartBtn"
  wait_to_see "InitUserPanel"
  write("SetNameInput", player_name)
  tap "ConfirmBtn"
  wait_for_form(first_form or "MainCity_Info", 10)
end

--- Into the game as a player who is known there.
function log_in(name, password, first_form)
  write_account(name, password)
  tap "Btn_login"
  wait_for(function() return text "ServerNameText" ~= "" end, 5, "a first server")
  tap "GameStartBtn"
  wait_for_form(first_form or "MainCity_Info", 10)
end

--- A new process, and back into the game with the account that it remembers.
function come_back(first_form)
  restart()
  wait_to_see("LoginUIForm", 20)
  wait_for(function() return text "ServerNameText" ~= "" end, 5, "the server")
  tap "GameStartBtn"
  wait_for_form(first_form or "MainCity_Info", 10)
end

--- The game is left for some hours, which ends its link, and entered again.
function return_after(hours)
  background(hours * 3600)
  wait_to_see("LoginUIForm", 8)
  wait_for(function() return text "ServerNameText" ~= "" end, 8, "the server")
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
end

--- The account that the game remembers, with a player made anew for it.
function log_in_again(name, seed)
  server.seed(name, seed)
  state "SysHelper.RestartGame()"
  wait_to_see("LoginUIForm", 5)
  wait_for(function() return text "ServerNameText" ~= "" end, 5, "the server")
  tap "GameStartBtn"
  wait_for_form("MainCity_Info", 10)
end
