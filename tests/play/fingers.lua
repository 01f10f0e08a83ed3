-- A finger reaches what the player could touch, and nothing else; the rest can be brought into view first.
include "shared/account.lua"

local function refused(action, target, why)
  local good, problem = pcall(action, target)
  if good or not problem:find(why, 1, true) then error(("not '%s' but: %s"):format(why, good and "done" or problem), 2) end
end

join("chef1", "chestnut", "小栗")
refused(tap, grid "0712", "is outside the screen")
show(grid "0712")
tap(grid "0712")

-- A table that somebody stands before.
local dining = { name = "the table", node = "shop().dicPosFurniture['1113']" }
show(dining)
state [[
  local table = shop().dicPosFurniture["1113"]
  local somebody = Node.Create("Somebody", table:Parent())
  somebody:SetWorldPosition(table:WorldPosition())
  somebody:Add(BoxCollider).area = { left = -1, bottom = -1, width = 2, height = 2 }
  somebody:SetLocalPosition { x = somebody:LocalPosition().x, y = somebody:LocalPosition().y, z = -5 }
]]
refused(tap, dining, "Somebody")
state "node 'Somebody':Destroy()"
tap(grid "0712")

tap "HeadFrame"
wait_for_form("SetUpUIForm", 2)
refused(tap, grid "0712", "is covered by")
refused(tap, "HeadFrame", "PopUp")
refused(tap, "AccountBtn", "isn't on the screen")

-- A list that is longer than its view.
wait_for('not visible "TipsUIForm"', 5, "the end of what a touched guest said")
tap "SetHeadBtn"
wait_for_form("SetPortraitUIForm", 2)
state [[
  local list = component("SetPortraitUIForm/List", ScrollView).content
  for i = 1, 30 do
    local row = Node.Create("Row", list)
    row:GetOrAdd(Rect):SetSize(Vec2 { x = 600, y = 100 })
    row:Add(Image)
  end
]]
wait(0.2)
refused(tap, "Row#25", "is out of sight")
show "Row#25"
tap "Row#25"
refused(tap, "Row#3", "is out of sight")
show "Row#3"
tap "Row#3"
