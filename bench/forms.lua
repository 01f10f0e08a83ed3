-- A picture of every form, with a player who has much, or with EMPTY=1 with a new one:
--   tools/player/run release --script bench/forms.lua --shots DIR [--height 2400 --notch 90]
-- Forms that tell of something particular are empty here; the plays of tests/play show them filled.
include "../tests/play/shared/account.lua"
if os.getenv "EMPTY" == "1" then
  join("guest", "chestnut", "小栗子")
else
  server.seed("rich", { password = "chestnut", level = 10, gold = 123456789, diamond = 987654, exp = 999999, partners = 20, items = 200, shops = 4 })
  log_in("rich", "chestnut")
end
wait(1)
shot "MainCity_Info"
local elsewhere = { RootUIForm = true, MainCity_Info = true, LoginUIForm = true, LoadingUIForm = true, PopReconnectionUIForm = true, PopRemoteLoginUIForm = true }
for line in io.lines "content/forms/table.lua" do
  local name = line:match '^  { "([%w_]+)", "'
  if name and not elsewhere[name] then
    open(name)
    wait(0.7)
    if visible(name) then shot(name) end
    for _, form in ipairs(open_forms()) do
      if form ~= "MainCity_Info" then state(("component(%q, %s):CloseUIForm()"):format(form, form)) end
    end
    wait(0.1)
  end
end
