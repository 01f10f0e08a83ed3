-- Whatever goes wrong at the start, the loading screen says so and offers to try again, and that helps.
local function reach_main(after)
  wait_for(function() return exists "MainScene" end, 60, "the main scene after " .. after)
end

local function try_again(panel, button)
  wait_to_see(panel, 100)
  wait(0.2)
  shot("trouble-" .. panel)
  return function(mend)
    if mend then mend() end
    tap(button)
  end
end
local function no_link() return try_again("ConnectFailPanel", "RetryBtn") end
local function no_check() return try_again("HotfixCheckFailPanel", "HotfixCheckFailRetryBtn") end
local function no_content() return try_again("LoadFailPanel", "LoadFailRetryBtn") end
local function take_offer() try_again("HotfixConfirmPanel", "HotfixConfirmBtn")() end

-- The list of files: refused, never finished, without an address, and without an answer.
for _, fault in ipairs {"refuse", "stall"} do
  server[fault] "VerifyFile.txt"
  if fault ~= "refuse" then restart() end
  no_check()(function() server.mend "VerifyFile.txt" end)
  reach_main("the fault " .. fault)
end
server.fail("S2C_GetPackUrl", {SignedURL = ""})
restart()
no_check()()
reach_main "an empty address"
server.hold "S2C_GetPackUrl"
restart()
no_link()(function() server.release "S2C_GetPackUrl" end)
reach_main "a server that didn't answer"

-- The endpoint resource: missing, not JSON, and pointing at no server.
for _, endpoint in ipairs {"", "{", [[{"platform": {"android": {"netIndex": 7}}, "netType": []}]]} do
  restart {NetEnv = endpoint}
  wait_to_see("LoadFailPanel", 10)
  assert(text "LoadFailDescription":find "NetEnv", text "LoadFailDescription")
end
restart()
reach_main "a sound endpoint"

-- The link breaks while the player decides, and again during the download.
local script = "lua/luaHotfix.lua.txt"
server.update("1.0.1", {[script] = {"$", "\nerror 'on purpose'\n"}})
restart()
wait_to_see("HotfixConfirmPanel", 30)
server.drop()
no_link()()
server.stall "luafiles/luafiles.ab"
take_offer()
wait(2)
server.drop()
wait(1)
assert(not visible "ConnectFailPanel", "a download needs no link")
server.mend "luafiles/luafiles.ab"

-- The new version has a broken script. A better one helps, without a new package.
local broken = no_content()
assert(text "LoadFailDescription":find "luaHotfix", text "LoadFailDescription")
server.update("1.0.2", {[script] = {"$", "\n-- better\n"}})
broken()
take_offer()
reach_main "a broken script"

-- Damaged files: the packaged ones lead back to the update.
for _, file in ipairs {"Android/textures/icon.ab", "Android/luafiles/luafiles.ab", "Android/Android"} do
  write_data_file(file, data_file(file):sub(1, -2))
  restart()
  no_content()()
  take_offer()
  reach_main("a damaged " .. file)
end
