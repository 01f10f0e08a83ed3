-- What partners cost and bring is paid and given once, whatever happens to the reply: a table of cases for shared/mishaps.lua.
include "shared/mishaps.lua"

local levels, stars = table_of "card_grow", table_of "card_advanced"
local partner = 4101
local rich = { partners = 6, level = 3, parts = { cardExp = 20000, bag = { [1201] = 3, [1101] = 30, [1110] = 10, [6101] = 9, [900026] = 999 } } }

local function page(card, ...)
  local way = { "PartnerUIForm", card .. "/OpenBtn" }
  for _, step in ipairs { ... } do way[#way + 1] = step end
  return way
end
local home = { "Img_card_show", "CultureExit_T", "TitleName_bg", "ShowExit_T", "MainToggle" }

-- All outings at once takes a tenth level, and a choice that is kept.
local function all_at_once()
  if not state "component('OneKeyToggle', Toggle):IsOn()" then tap "OneKeyToggle" end
end
local strength = table_of "role_grow"[10].vim
-- A piece of equipment, worn by the partner or not.
local function dressed(card)
  return { partners = 6, level = 3, gold = 100000, parts = { bag = { [6101] = 9, [6403] = 3 }, equipment = {
    { eid = 1, id = 5101, enhance = 0, star = 0, card = card, refinings = 0, refining = { { id = 1, index = 1 } } } } } }
end
local raise = { "EquipRaiseUIForm/ExitBtn", "DetailExitBtn", "ReplaceExitBtn", "TitleName_bg", "MainToggle" }
local scholar = { partners = 3, level = 8, gold = 100000, diamond = 100, parts = { bag = { [900013] = 30 } } }
local learned = { partners = 3, level = 8, gold = 100000, diamond = 100, parts = { bag = { [900013] = 30 }, talents = { [101] = 1 } } }

-- The first tap only shows what is recommended.
local function keep_recommended()
  if text "RecommendText" ~= "就这样" then tap "RecommendBtn" end
  tap "RecommendBtn"
end

local skill, star = table_of("skill", "id")[partner * 10 + 1], table_of("equip_star", "id")[51011]
local friend, piece = table_of("shop", "id")[309], table_of("item", "id")[5101]
local talent = table_of("talent_tree", "id")[101].cost[1] -- insight first

mishaps {
  { "a partner learns a level", "S2C_CardLvUp", rich, page(partner, "Btn_Culture", "Btn_CardUpgrade"),
    { CardExp = -levels[2].lvlup_cost[2], ["partner " .. partner] = 1 }, close = home, leave = home },
  { "a level for somebody at work", "S2C_CardLvUp", rich, { "ManageUIForm", "ManageModule#2/Img_RoleDetails#1/UpgradeCardBtn", "CardQuickUpgradeUIForm/UpgradeBtn" },
    { CardExp = -levels[2].lvlup_cost[2], ["partner " .. partner] = 1 } },
  { "another order of skills", "S2C_SkillEdit", rich, { "PopSkillSummaryUIForm", "EditorBtn", keep_recommended }, { ["first skill"] = true }, once = true },
  { "a partner gets a star", "S2C_CardAdvUp", rich, page(partner, "Btn_Culture", "Btn_CardAscend"),
    paid({ stars[2].lvlup_cost }, { ["stars " .. partner] = 1 }), close = home, leave = home, news = { "RoleInfoImgShow_bg", "Btn_next" } },
  { "a skill grows", "S2C_UpgradeCardSkill", rich, page(partner, "Btn_Culture", "Btn_Upgrade"), paid({ skill.update_cost }, { ["skill " .. partner] = 1 }), close = home, leave = home },
  { "a present", "S2C_PropUse", rich, page(partner, "Btn_Gift", "Img_roleInfoUIF_Gift#1", "Btn_send"),
    { ["item 1201"] = -1, ["favour " .. partner] = 5 }, close = home, leave = home },
  { "somebody new", "S2C_PropExchange", rich, page(4109, "Btn_goGet"), paid({ friend.cost }, { ["partner 4109"] = 1 }), close = home, leave = home, once = true, news = { "PartnerRoleInfoUIForm" } },
  { "an outing", "S2C_GO_DATE", rich, { "PartnerUIForm", "Btn_date" }, { CardExp = 150, strength = -1 }, close = { "MainToggle" }, leave = "DateContinueBtn" },
  { "all outings at once", "S2C_GO_DATE_ONE_KEY", { partners = 6, level = 10 }, { "PartnerToggle", all_at_once, "Btn_date" },
    { CardExp = 150 * strength, strength = -strength }, close = { "MainToggle" }, once = true },
  { "a piece is put on", "S2C_PUT_ON_EQUIP", dressed(0), page(partner, "Decorate_bg", "ReplaceEquipModule#1/ClickBtn"), { ["wearer 1"] = partner }, close = raise, leave = raise, once = true },
  { "a piece is put off", "S2C_PUT_OFF_EQUIP", dressed(partner), page(partner, "Decorate_bg", "PutOffBtn", "PutOffConfirmBtn"), { ["wearer 1"] = -partner },
    close = { "PutOffCancelBtn", table.unpack(raise) }, leave = { "PutOffCancelBtn", table.unpack(raise) }, once = true },
  { "a piece is enhanced", "S2C_UPGRADE_EQUIP_ENHANCE", dressed(partner), page(partner, "Decorate_bg", "RaiseBtn", "EnhanceBtn"),
    paid({ table_of "equip_enhance"[1].cost }, { ["enhanced 1"] = 1 }), close = raise, leave = raise },
  { "a piece gets a star", "S2C_UPGRADE_EQUIP_STAR", dressed(partner), page(partner, "Decorate_bg", "RaiseBtn", "StarBtn"), paid({ star.cost }, { ["starred 1"] = 1 }), close = raise, leave = raise },
  { "a piece is refined", "S2C_REFRESH_EQUIP_REFINING", dressed(partner), page(partner, "Decorate_bg", "RaiseBtn", "RefiningBtn"),
    paid({ table_of "cost_increase"[1].cost }, { ["refined 1"] = 1 }), close = raise, leave = raise },
  { "a piece is recycled", "S2C_RECYCLE_EQUIP", dressed(partner), page(partner, "Decorate_bg", "RecycleBtn", "EquipRecycleConfirmUIForm/ConfirmBtn"), { ["item 6403"] = piece.recycle[2], pieces = -1 },
    close = { "EquipRecycleConfirmUIForm/CancelBtn", table.unpack(raise) }, leave = { "EquipRecycleConfirmUIForm/CancelBtn", table.unpack(raise) }, once = true },
  { "a talent grows", "S2C_TalentUpgrade", scholar, { "TalentTreeUIForm", "TalentPointModule#1/ClickBtn", "UpgradeBtn" }, paid(talent, {}),
    close = { "PanelExitBtn", "TitleBtn" }, leave = { "PanelExitBtn", "TitleBtn" } },
  { "talents are forgotten", "S2C_TalentTreeReset", learned, { "TalentTreeUIForm", "ResetBtn" },
    paid({ table_of("misc_conf", "key").talent_reset.value }, { ["item 900013"] = talent[1][2] }), close = { "TitleBtn" }, leave = "TitleBtn", once = true },
}
