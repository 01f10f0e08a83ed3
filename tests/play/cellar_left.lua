-- The cellar can be left in every way at any moment; the restaurant is as before, and the night goes on where it was left.
include "shared/account.lua"
include "shared/left.lua"

local partners = {}
for i = 1, 10 do partners[i] = { id = 4100 + i, level = 10, quality = 1, favors = 0 } end

--- A night with these three beside each other.
local function night(row, more)
  local run = { eaten = 3000, floor = 3, fed = 0, joined = {}, learned = {}, places = {}, pocket = {}, row = row }
  for name, value in pairs(more or {}) do run[name] = value end
  return { password = "chestnut", gold = 50000, diamond = 100, level = 10, parts = { partners = partners, today = { day = 20447, cellar = run } } }
end
local function only(event, more) return night({ false, event, false }, more) end
server.seed("chef1", only { event = 31 })
log_in("chef1", "chestnut")

local function down()
  open "DungeonUIForm"
  wait(1)
end
local click = "DungeonEventModule#2/ClickBtn"
local function hold_label() hold("DungeonUpgardeModule#2", 1.2) end
local guest = { event = 5, enemy = 225, kind = 2, hp = 10, full = 7000 }
local rival = { event = 80, enemy = 300, kind = 1, hp = 10, full = 20000 }

leave("what the cat lies on", only { event = 41 }, { down, click, { "S2C_DUNGEON_TREASURE_EVENT", ["item 900013"] = 1, ["niche 2"] = true }, "ItemGainUIForm/ConfirmBtn" })
leave("soup", only { event = 31 }, { down, click, { "S2C_DUNGEON_CURE_EVENT", stubbornness = true, ["niche 2"] = true }, 0.7, 1 })
leave("somebody who comes along", only { event = 51, cards = { 4111, 4120, 4113 } },
  { down, click, "DungeonCardModule#2/SelectToggle", "CardConfirmBtn", { "S2C_DUNGEON_CARD_EVENT", stubbornness = true, company = 1, ["niche 2"] = true } })
leave("a label", only { event = 21 }, { down, click, hold_label, "ExitSkillDetailBtn", "UpgradeBtn", { "S2C_DUNGEON_UPGRADE_SKILL", ["skill level"] = 1, ["niche 2"] = true } })
leave("a draught", only { event = 61 }, { down, click, { "S2C_DUNGEON_REFRESH_EVENT", ["niche 1"] = true, ["niche 2"] = true, ["niche 3"] = true }, 0.7, 1 })
leave("nothing, thank you", only { event = 51, cards = { 4111, 4120, 4113 } }, { down, click, "CardExitBtn", "AbandonPanel/ConfirmBtn", { "S2C_DUNGEON_ABANDON", ["niche 2"] = true } })
leave("a help", only({ event = 31 }, { offer = { 1, 2, 3 } }), { down, "DungeonBuffExitBtn", "AbandonPanel/CancelBtn", "DungeonBuffConfirmBtn", { "S2C_DUNGEON_BUFF", ["helps offered"] = -1 } })
leave("a guest", only(guest), { down, click, { "S2C_DUNGEON_BATTLE_EVENT", stubbornness = true, ["niche 2"] = true, ["helps offered"] = 1 }, 1, 3, "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "DungeonBuffConfirmBtn", { "S2C_DUNGEON_BUFF", stubbornness = true, ["niche 2"] = true } })
leave("the rival", only(rival, { floor = 12, last = true }), {
  down, click, { "S2C_DUNGEON_BATTLE_EVENT", stubbornness = true, ["item 6101"] = 1, ["item 900013"] = 3, ["item 6403"] = 2, ["niche 2"] = true }, 3, "Btn_Skip", "PopSettlementUIForm/Btn_Quit", "DungenoRewardExitBtn",
  click, { "S2C_DUNGEON_TREASURE_EVENT", stubbornness = true, ["item 6101"] = 1, ["item 900013"] = 3, ["item 6403"] = 2, ["item 6401"] = 1, ["niche 2"] = true }, "ItemGainUIForm/ConfirmBtn",
})
leave("another bowl", only { event = 31 }, { down, "RebornBtn", { "S2C_DUNGEON_REBORN", Diamonds = -table_of("misc_conf", "key").dungeon_reborn.value[2], stubbornness = 3000 } })
leave("the short way", only { event = 31 }, { down, "SkipBtn", "SkipPanel/ConfirmBtn", { "S2C_DUNGEON_SKIP", ["niche 2"] = true } })
leave("the lineup", only { event = 31 }, { down, "TeamBtn" })
leave("the order of skills", only { event = 31 }, { down, "SkillBtn", "PopSkillSummaryUIForm/EditorBtn" })
