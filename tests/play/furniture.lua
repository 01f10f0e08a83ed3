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
server.fail(2008)
tap "BuyBtn"
wait(0.5)
expect("the gold after a refusal", player().Gold, before.Gold)
server.hold(2008)
tap "BuyBtn"
tap "BuyBtn"
tap "FurniturePopUIForm/ExitBtn"
server.release(2008)
wait(1)
expect("the requests to buy", #sent(1008), 2)
expect("the requests to use", #sent(1009), 1)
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

-- The server has the same after a new login.
come_back()
expect("what stands there after a new login", places()[place].usingFurni, bought.usingFurni)
