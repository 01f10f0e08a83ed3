-- Walks: where to go, what partners find there one by one, and what is counted at the end.
include "shared/account.lua"

local partners = {}
for i = 1, 9 do partners[i] = { id = 4100 + i, level = 3, quality = 1, favors = 0 } end
server.seed("chef1", { password = "chestnut", gold = 5000, diamond = 100, level = 6, parts = { partners = partners } })
log_in("chef1", "chestnut")

open "PopExploreUIForm"
wait_to_see("ExploreMapModule#6", 2)
wait(0.4)
shot "explore"
expect("how often one can go", text "Tex_EverydayNum", "3/3")
tap "Btn_explore"
toast(2214)
tap "ExploreMapModule[=退潮滩]/Tex_placeName"
wait_for('text "Tex_TipsInfo" == "7 级开放"', 2, "when the shore opens")

tap "ExploreMapModule[=后山栗林]/Img_DropOut#2"
wait_for_form("PopItemDetailsUIForm", 2)
tap "PopItemDetailsUIForm/Btn_determine"
wait(0.3)

local function items() return state "(function() local all = {} for id, count in pairs(player().DicMaterials) do all[tostring(id)] = count end return all end)()" end

--- What the latest walk has brought, counted once.
local function expect_finds(before)
  local walk = received "S2C_Explore"
  walk = walk[#walk]
  local wanted = {}
  for _, prop in ipairs(walk.MultiProps) do wanted[tostring(prop.PropID)] = (wanted[tostring(prop.PropID)] or 0) + prop.PropNum end
  wanted["1101"] = (wanted["1101"] or 0) + 1
  local now = items()
  for id, count in pairs(wanted) do expect("item " .. id, (now[id] or 0) - (before[id] or 0), count) end
end

local function set_out()
  tap "ExploreMapModule[=后山栗林]/Tex_placeName"
  wait(0.2)
  tap "Btn_explore"
  wait_for_form("PopEnterExploreUIForm", 2)
end

local before = items()
set_out()
wait(2)
film("explore-walk", 3, { pictures = 8 })
wait_to_see("GetPropModule#3", 30)
expect("who found the third", text "Tex_CardName", "沈勺")
wait_to_see("Btn_Confirm", 5)
wait(0.3)
shot "explore-end"
expect("the finds", visible "GetPropModule#3" and not visible "GetPropModule#4", true)
tap "Btn_Confirm"
wait_for_form("PopExploreUIForm", 2)
expect_finds(before)
wait(1)
expect("how often one can go", text "Tex_EverydayNum", "2/3")
expect("when once more", visible "RefreshTimeText" and text "RefreshTimeText":sub(1, 6), "07:59:")
shot "explore-again"

-- A walk can be skipped.
before = items()
set_out()
wait(4)
tap "Btn_Jump"
wait(0.3)
shot "explore-skipped"
tap "Btn_Confirm"
wait_for_form("PopExploreUIForm", 2)
expect_finds(before)

-- Once more costs diamonds.
wait(0.5)
tap "ExploreBuyBtn"
wait(0.3)
shot "explore-buy"
tap "BuyExplorNumPanel/ConfirmBtn"
toast(130)
expect("how often one can go", text "Tex_EverydayNum", "2/3")
expect("the diamonds", state "player().Diamonds", 100 - table_of("misc_conf", "key").explore_buy.value[1])
