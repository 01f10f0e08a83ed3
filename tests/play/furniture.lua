-- Furniture is bought and stands in the room; what fails costs nothing.
include "shared/account.lua"

server.seed("chef1", { password = "chestnut", gold = 100000, diamond = 1000, level = 2 })
log_in("chef1", "chestnut")

local function places() return state("PlayerKernalData.GetInstance().dicUserFurniture[0]", 3) end

-- A table in the room leads to its row of the catalogue.
local place = state "shop().role_Grow.furn_pos[1]"
local first_table = { name = "the first table", node = ("shop().dicPosFurniture[%q]"):format(place) }
show(first_table)
tap(first_table)
wait_for_form("FurnitureQuickUIForm", 2)
wait(0.4) shot "quick"
tap "JumpBtn"
wait_for_form("FurnitureUIForm", 2)
wait(1) shot "catalogue"
local row, cell = table.unpack(state(([[
  for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
    if group.data.mapPos == %q then return { i, group.data.notBuyIndex + 1 } end
  end
]]):format(place)))
local piece = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
show(piece)
tap(piece)
wait_for_form("FurniturePopUIForm", 2)
wait(0.4) shot "piece"

-- A refusal changes nothing, and the button is free again.
local before = player()
server.fail "S2C_BuyFurniture"
tap "BuyBtn"
wait(0.5)
expect("the gold after a refusal", player().Gold, before.Gold)
server.hold "S2C_BuyFurniture"
tap "BuyBtn"
tap "BuyBtn"
tap "FurniturePopUIForm/ExitBtn"
server.release "S2C_BuyFurniture"
wait(1)
expect("the requests to buy", #sent "C2S_BuyFurniture", 2)
expect("the requests to use", #sent "C2S_UseFurniture", 1)
local bought = places()[place]
expect("what stands there is what was bought", bought.usingFurni, bought.posToFurniLis[#bought.posToFurniLis])
expect("the comfort has grown", player().comfort > before.comfort, true)
wait(0.5) shot "placed"

-- The catalogue is as full when it opens again.
local first_row = "component('FurnitureUIForm', FurnitureUIForm).infoList.rows[1]"
open "FurnitureUIForm"
wait(1)
expect("pieces for the first place", state("#" .. first_row .. ".infoList.rows"), state("#" .. first_row .. ".data.dataList"))
tap "FurnitureUIForm/ExitBtn"

-- Where it opens: what is empty comes first, then the cheapest piece.
state [[
  function Place(kind, is_empty, price, id)
    local function record(class, fields)
      local made = native.Model[class]()
      for name, value in pairs(fields) do made[name] = value end
      return made
    end
    local piece = record("ItemFurnitureData", { staticData = record("IItem", { id = id or 1 }), costItem = record("ItemData", { itemValue = price or 0 }) })
    return record("ItemFurnitureGroupData", { type = kind, isAllNotBuy = is_empty, notBuyIndex = price and 0 or -1, dataList = { piece } })
  end
]]
for _, case in ipairs {
  { "Place(9, true)", "Place(1, false, 1)", true }, { "Place(1, false, 1)", "Place(9, true)", false },
  { "Place(4, true, 9)", "Place(6, true, 1)", true }, { "Place(4, true, 1)", "Place(4, true, 2)", false },
  { "Place(2, false, 9)", "Place(1, false)", true }, { "Place(1, false)", "Place(2, false)", false },
  { "Place(2, false, 8)", "Place(1, false, 9)", true }, { "Place(2, false, 9, 1)", "Place(1, false, 9, 2)", true },
  { "Place(1, false, 9, 2)", "Place(2, false, 9, 2)", false },
} do
  expect(case[1] .. " before " .. case[2], state(("FurnitureUIForm.Beats(%s, %s)"):format(case[1], case[2])), case[3])
end

-- A piece that ranks below the one in use is kept for later; what can't be put up at once can be later.
local function choose(kind, id)
  open "FurnitureUIForm"
  wait(1)
  local found = state(([[ (function()
    for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
      for j, piece in ipairs(group.data.dataList) do
        if group.data.type == %d and piece.staticData.id == %d then return { i, j, group.data.mapPos } end
      end
    end
  end)() ]]):format(kind, id))
  state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(found[1] - 1))
  wait(0.3)
  local chosen = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(found[1], found[2])
  show(chosen)
  tap(chosen)
  wait_for_form("FurniturePopUIForm", 2)
  wait(0.3)
  return found[3]
end
local corner = choose(4, 20403)
server.fail "S2C_UseFurniture"
tap "BuyBtn"
wait(0.5)
local fern = places()[corner].usingFurni
expect("what stands there after a refusal", fern ~= 20403, true)
tap "NotUseBtn"
wait(1)
expect("what stands there", places()[corner].usingFurni, 20403)
choose(4, 20402)
local comfort = player().comfort
tap "BuyBtn"
wait(0.5)
expect("the catalogue is still open", front(), "FurnitureUIForm")
expect("what stands there", places()[corner].usingFurni, 20403)
expect("the comfort has grown", player().comfort > comfort, true)
tap { x = 540, y = 1500 } -- above the sheet
wait(0.3)
expect("the catalogue has closed", front(), "MainCity_Info")

-- The server has the same after a new login.
come_back()
expect("what stands there after a new login", places()[place].usingFurni, bought.usingFurni)
