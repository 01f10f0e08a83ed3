-- Steps on the way into the game.
wait_to_see("LoginUIForm", 20)
local texts = state("UIFW.UI_Define").sys_language

function expect(what, is, wanted)
  if is ~= wanted then error(("%s is %s, not %s"):format(what, tostring(is), tostring(wanted)), 2) end
end

-- The game's own tables, from the repository's root: the rows in their order, or each by its value in a column.
content = "content"
function table_of(name, column)
  local rows = dofile("content/lua/tables/" .. name .. ".lua")
  if not column then return rows end
  local found = {}
  for _, row in ipairs(rows) do found[row[column]] = row end
  return found
end

function toast(id, seconds)
  local wanted = texts["language" .. id]
  wait_for(("visible 'TipsUIForm' and text 'Tex_TipsInfo' == %q"):format(wanted), seconds or 3, "the toast " .. wanted)
end

function wait_for_form(name, seconds) wait_for(("front() == %q"):format(name), seconds, name .. " in front") end

--- Whoever is new is told first how it all began, and skips it unless that is waited for.
local function arrive(first_form, seconds)
  wait_for(("front() == %q or front() == 'StoryUIForm'"):format(first_form), seconds, first_form .. " in front")
  if front() == first_form then return end
  tap "SkipBtn"
  tap "SkipConfirmBtn"
  wait_for_form(first_form, seconds)
end

--- Closes the window of rewards, past whoever is new among them. Gives how many of each thing it showed, by the id as a text.
function take_rewards()
  while not visible "ItemGainUIForm/ConfirmBtn" do
    tap { x = 540, y = 60 }
    wait(0.4)
  end
  local shown = state [[ (function()
    local shown = {}
    for _, cell in ipairs(component("ItemGainUIForm", ItemGainUIForm).rewards.rows) do shown[tostring(cell.data.staticData.id)] = cell.data.itemValue end
    return shown
  end)() ]]
  tap "ItemGainUIForm/ConfirmBtn"
  return shown
end

--- How many rows a list shows, by the name of its first one.
function count_rows(row)
  local rows = 0
  while exists(row .. "#" .. rows + 1) and visible(row .. "#" .. rows + 1) do rows = rows + 1 end
  return rows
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
  wait_for("text 'ServerNameText' ~= ''", 3, "a first server")
  tap "GameStartBtn"
  wait_to_see "InitUserPanel"
  write("SetNameInput", player_name)
  tap "ConfirmBtn"
  arrive(first_form or "MainCity_Info", 10)
end

--- From the login into the game, once a server is chosen: the one of the last time.
function enter_game(first_form, seconds)
  wait_for("text 'ServerNameText' ~= ''", 8, "the server")
  tap "GameStartBtn"
  arrive(first_form or "MainCity_Info", seconds or 10)
end

--- Into the game as a player who is known there.
function log_in(name, password, first_form)
  write_account(name, password)
  tap "Btn_login"
  enter_game(first_form)
end

--- A new process, and back into the game with the account that it remembers.
function come_back(first_form)
  restart()
  wait_to_see("LoginUIForm", 20)
  enter_game(first_form)
end

--- The game is left for some hours, which ends its link, and entered again.
function return_after(hours)
  background(hours * 3600)
  wait_to_see("LoginUIForm", 8)
  enter_game()
end

--- The same, and takes what the till has earned meanwhile.
function return_to_till(hours)
  return_after(hours)
  wait(0.5)
  open "PopOfflineRevenueUIForm"
  wait_for_form("PopOfflineRevenueUIForm", 3)
  tap "Btn_Confirm"
  wait(2)
end

--- Out to the login and in again.
function log_out_and_in()
  state "SysHelper.RestartGame()"
  wait_to_see("LoginUIForm", 5)
  enter_game()
end

--- The account that the game remembers, with a player made anew for it.
function log_in_again(name, seed)
  server.seed(name, seed)
  log_out_and_in()
end
