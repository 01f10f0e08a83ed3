-- Whatever happens in the cellar counts once, whatever happens to the reply: a table of cases for shared/mishaps.lua.
include "shared/mishaps.lua"

local partners = {}
for i = 1, 10 do partners[i] = { id = 4100 + i, level = 10, quality = 1, favors = 0 } end

--- A night with this in the second niche.
local function night(event, more)
  local run = { eaten = 3000, floor = 3, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = { false, event, false } }
  for name, value in pairs(more or {}) do run[name] = value end
  return { gold = 20000, diamond = 100, level = 10, parts = { partners = partners, today = { day = 20447, cellar = run } } }
end
local function look()
  open "DungeonUIForm"
  wait(1)
end
local click = "DungeonEventModule#2/ClickBtn"
local boss = { event = 80, enemy = 300, kind = 1, hp = 10, full = 20000 }
local guest = { event = 5, enemy = 225, kind = 2, hp = 10, full = 7000 }
local out = { "Btn_Skip", "PopSettlementUIForm/Btn_Quit" }

local function skip() -- the sheet closes at once, whatever comes of it
  tap "SkipBtn"
  wait(0.3)
  tap "SkipPanel/ConfirmBtn"
end

mishaps {
  { "what the cat lies on", "S2C_DUNGEON_TREASURE_EVENT", night { event = 41 }, { look, click }, { ["item 900013"] = 1, ["niche 2"] = true }, once = true, look = look, leave = out },
  { "soup", "S2C_DUNGEON_CURE_EVENT", night { event = 31 }, { look, click }, { stubbornness = true, ["niche 2"] = true }, once = true, look = look, leave = out },
  { "somebody comes along", "S2C_DUNGEON_CARD_EVENT", night { event = 51, cards = { 4111, 4120, 4113 } }, { look, click, "CardConfirmBtn" }, { stubbornness = true, company = 1, ["niche 2"] = true }, once = true, look = look, leave = out },
  { "a label is read", "S2C_DUNGEON_UPGRADE_SKILL", night { event = 21 }, { look, click, "DungeonUpgardeModule#2", "UpgradeBtn" }, { ["niche 2"] = true }, once = true, look = look, leave = out },
  { "a draught", "S2C_DUNGEON_REFRESH_EVENT", night({ event = 61 }), { look, click }, { ["niche 2"] = true }, once = true, look = look, leave = out },
  { "nothing, thank you", "S2C_DUNGEON_ABANDON", night { event = 31 }, { look, "DungeonEventModule#2/ContinueBtn" }, { ["niche 2"] = true }, once = true, look = look, leave = out },
  { "a help out of the apron", "S2C_DUNGEON_BUFF", night({ event = 31 }, { offer = { 1, 2, 3 } }), { look, "DungeonBuffConfirmBtn" }, { ["helps offered"] = -1 }, once = true, look = look, leave = out },
  { "a guest is fed", "S2C_DUNGEON_BATTLE_EVENT", night(guest), { look, click }, { ["niche 2"] = true }, once = true, look = look, leave = out },
  { "the rival is fed", "S2C_DUNGEON_BATTLE_EVENT", night(boss, { floor = 12, last = true }), { look, click }, { ["item 6101"] = 1, ["item 900013"] = 3, ["item 6403"] = 2 }, once = true, look = look, leave = out },
  { "another bowl", "S2C_DUNGEON_REBORN", night { event = 31 }, { look, "RebornBtn" },
    paid({ table_of("misc_conf", "key").dungeon_reborn.value }, { stubbornness = 3000 }), once = true, look = look, leave = out },
  { "the short way", "S2C_DUNGEON_SKIP", night { event = 31 }, { look, skip }, { ["niche 2"] = true }, once = true, look = look, leave = out },
}
