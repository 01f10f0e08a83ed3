-- Pictures of every set of furniture in the room, close by, with people at it:
-- tools/player/run release --script bench/furniture.lua --shots DIR
include "../tests/play/shared/account.lua"
include "../tests/play/shared/keeper.lua"

--- All pieces of one set, from 1 to 4; decorations take turns.
local function furnish(set)
  state(([[
    local here, rows = shop(), shop().role_Grow
    local lists = { rows.single_table, rows.double_table, rows.triable_table, rows.descri, rows.sale_table, rows.cook_table,
      rows.cashier, rows.wall, rows.floor, rows.fence, rows.door }
    local count = 0
    for key, place in pairs(player().dicUserFurniture[SysDefine.currShopPid]) do
      local slot = here.dicPosToFurnitureOrder[key]
      local kind = slot and tonumber(slot) // 100 %% 10 or tonumber(key)
      local list = lists[kind]
      if kind == 4 then count = count + 1 end
      place.usingFurni = list[kind == 4 and (count + %d) %% #list + 1 or math.min(%d, #list)]
    end
    SysHelper.UpdateMapDisplay(LuaHelper.GetInstance():GetLuaEnv(), here, player().dicUserFurniture[SysDefine.currShopPid], true)
  ]]):format(set, set))
end

local function interface(shown)
  state(("for _, canvas in ipairs(all(Canvas, true)) do canvas:SetEnabled(%s) end"):format(shown))
end

local function serve(seconds)
  for _ = 1, seconds // 3 do
    wait(3)
    tend(6)
    ask_somebody_in()
  end
end

server.seed("chef1", { password = "chestnut", level = 10, partners = 10 })
log_in("chef1", "chestnut")
serve(90)
for set = 1, 4 do
  furnish(set)
  serve(30)
  wait_for(function() return not visible "TipsUIForm" end, 5, "the notice to go")
  pinch(200, 420, 0.5)
  interface(false)
  for name, place in pairs { kitchen = "2316", left = "1806", middle = "1512", right = "2021", gate = "1020" } do
    state(("SysHelper.MapLocation(0, %q)"):format(place))
    wait(0.2)
    shot(("set-%d-%s"):format(set, name))
  end
  interface(true)
  pinch(420, 200, 0.5)
end
