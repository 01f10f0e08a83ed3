-- The game offers a new version, downloads it and plays with it; a damaged one changes nothing.
local json = require "rapidjson"

local function check(what, found, wanted)
  if found ~= wanted then error(("%s: %s, not %s"):format(what, tostring(found), tostring(wanted)), 2) end
end

--- The first words of the loading screen come with the content. They may be gone before a step is over.
local function first_title()
  wait_for('text "Title" ~= ""', 10, "a title")
  return state "all(GameLoading)[1].language.language161"
end

local function in_main_scene() return exists "MainScene" end
local function version_on_disk()
  local list = data_file "Android/VerifyFile.txt"
  return list and json.decode(list).version
end

local greeting = {"正在连接小馆", "小馆的灯亮了"}

-- First start: nothing new, no panel.
wait_for(in_main_scene, 30, "the main scene")
check("packaged version", version_on_disk(), "1.0.0")

-- A damaged file ends at the failure panel, and the old content stays whole.
local newer = server.update("1.0.1", {
  ["lua/texts/start.lua"] = greeting,
  ["art/common/star.svg"] = {"</svg>", '<circle cx="20" cy="20" r="9" fill="#d33"/></svg>'},
})
server.corrupt "textures/common.ab"
restart()
wait_to_see("HotfixConfirmPanel", 30)
wait(0.2) shot "update-offer"
local offer = text "HotfixConfirmDescription"
assert(offer:find("1.0.0", 1, true) and offer:find("1.0.1", 1, true) and offer:find "%d%.%d%d%d", offer)
tap "HotfixConfirmBtn"
wait_to_see("HotfixFailPanel", 60)
wait(0.2) shot "update-failed"
check("version after a damaged download", version_on_disk(), "1.0.0")

-- Withdrawn: the next start plays the old content.
server.withdraw()
restart()
check("old text", first_title(), greeting[1] .. "……")
wait_for(in_main_scene, 30, "the main scene with the old content")

-- Offered again, sound this time.
server.mend "textures/common.ab"
server.publish(newer)
restart()
wait_to_see("HotfixConfirmPanel", 30)
tap "HotfixConfirmBtn"
wait_for('visible "SliderRoot"', 10, "the progress bar")
shot "update-download"
wait_for(in_main_scene, 60, "the main scene with the new content")
check("version after the update", version_on_disk(), "1.0.1")
check("taps sound, though one came before the sounds", state "AudioManager.GetAudioClip(SysDefine.MUSIC_EF_CLICK) ~= nil", true)

-- From now on there is nothing to offer, and the new text holds.
restart()
check("new text", first_title(), greeting[2] .. "……")
wait_for(function()
  assert(not visible "HotfixConfirmPanel", "the offer comes again")
  return in_main_scene()
end, 30, "the main scene")

-- Scripts that end the game before its update check is through must not do so for ever. This start ends early for another
-- reason, but the next can't know: it does without what was downloaded, and the one after it has it back.
restart()
check("downloaded text", first_title(), greeting[2] .. "……")
restart()
check("packaged text", first_title(), greeting[1] .. "……")
wait_for(in_main_scene, 30, "the main scene after a start that ended early")
restart()
check("downloaded text again", first_title(), greeting[2] .. "……")

-- What needs a new package leads to the store, or out.
server.update("1.1.0", { ["lua/texts/start.lua"] = greeting })
restart()
wait_to_see("ForceUpdatePanel", 30)
wait(0.2) shot "update-store"
tap "GotoChannelBtn"
check("the store's page", state "Platform.Shared().openedStorePage", "market://details?id=com.velmora.tarsel.quillhaven.drovenet")
check("the panel stays", visible "ForceUpdatePanel", true)
local _, fault = pcall(tap, "ForceUpdateCancel")
check("the way out", fault, "the game has ended")
