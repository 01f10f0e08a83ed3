-- A phone of 9:20 with a cut-out: whatever form is open, its picture reaches both ends, and nothing is read or tapped below
-- the cut-out or beyond the edges.
restart(nil, "--height", "2400", "--notch", "90")
include "shared/account.lua"
include "shared/screen.lua"
state [[ function faults(name)
  local form, high, notch, found, covered = node(name), node("RootUIForm"):GetRect():Height(), 90, {}, {}
  local function box(one)
    local at, bounds = one:World(), one:GetRect():Bounds()
    local scale = at.x.x * 100
    return { left = at.at.x * 100 + 540 + bounds.left * scale, bottom = at.at.y * 100 + high / 2 + bounds.bottom * scale,
             width = bounds.width * scale, height = bounds.height * at.y.y * 100 }
  end
  local function check(one, what)
    local area = box(one)
    local x, y = area.left + area.width / 2, area.bottom + area.height / 2
    local waits = area.left >= 1080 or area.left + area.width <= 0 or area.bottom >= high or area.bottom + area.height <= 0
    local isCover, isHidden = area.width > 1000 and area.height > 500, area.width < 20
    if waits or isCover or isHidden or one:GetInParents(ScrollView) then return end
    local top = what == "tapped" and area.bottom + area.height - 6 or y + 8
    if x < 0 or x > 1080 or y < 0 or top > high - notch then
      found[#found + 1] = ("%s/%s is %s at %.0f, %.0f"):format(one:Parent().name, one.name, what, x, y)
    end
  end
  for _, one in ipairs(form:GetInChildren(native.Engine.Pressable, false)) do check(one:GetNode(), "tapped") end
  for _, one in ipairs(form:GetInChildren(Label, false)) do if one.text ~= "" then check(one:GetNode(), "read") end end
  for _, one in ipairs(form:GetInChildren(native.Engine.Image, false)) do
    local area = box(one:GetNode())
    if area.left < 1 and area.left + area.width > 1079 and one.color.a > 0.3 then covered[#covered + 1] = area end
  end
  -- What covers most of the screen covers all of it.
  table.sort(covered, function(a, b) return a.bottom < b.bottom end)
  local from, to = covered[1] and covered[1].bottom or 0, covered[1] and covered[1].bottom or 0
  for _, area in ipairs(covered) do if area.bottom <= to + 1 then to = math.max(to, area.bottom + area.height) end end
  if to - from > high * 0.78 and (from > 1 or to < high - 1) then found[#found + 1] = ("its picture reaches from %.0f to %.0f"):format(from, to) end
  return table.concat(found, "\n  ")
end ]]

local wrong = {}
local function look(name)
  local found = state(("faults %q"):format(name))
  if found ~= "" then wrong[#wrong + 1] = name .. ":\n  " .. found end
end

wait(0.5)
look "LoginUIForm"
server.seed("rich", { password = "chestnut", level = 10, gold = 500000, diamond = 5000, exp = 9999, partners = 20, items = 200, shops = 4 })
log_in("rich", "chestnut")
wait(1)
look "MainCity_Info"
each_form(look)
if #wrong > 0 then error(table.concat(wrong, "\n"), 0) end
