-- What ChildRaiseUIForm copies. A slot is a pot on the mantelpiece, before a niche that lights up; on the
-- day on which a spirit has grown up, a copy of it flies off.
local function Plate(name, picture, text)
  return Image { name, picture = picture, left = 8, right = 8, top = 306, height = 62, touch = false, text }
end

return {
  Node { "ChildModule", width = 250, height = 374,
    Plate("Plate", "common/pill"),
    Image { "Selected", picture = "background/niche_lit", top = 12, touch = false, active = false, Image { "Plate", picture = "common/pill", colour = "glow", left = 3, right = 3, top = 294, height = 62 } },
    Image { "Icon", picture = "icon/child_icon_1", top = 24, touch = false },
    Text { "Name", style = "heading", size = 34, left = 22, right = 22, top = 306, height = 58 },
    Node { "SetNameRoot", left = 0, right = 0, top = 306, height = 62, Text { "Text", text = 1803, style = "heading", size = 30, colour = "tomatoShade", left = 20, right = 20, bottom = 4 } },
    Node { "EmptyRoot", Image { "Pot", picture = "background/pot_cold", top = 12, touch = false }, Plate("Sign", "common/pill", Text { "Text", text = "等好日子", style = "note", size = 30, left = 16, right = 16, bottom = 4 }) },
    Button { "ClickBtn", colour = { "white", 0 }, fill = true },
    Node { "LockRoot", Image { "Shut", picture = "background/niche_shut", top = 12, touch = false }, Image { "Lock", picture = "common/lock", width = 84, height = 94, top = 130, touch = false }, Plate("Sign", "common/pill", Text { "Text", text = "还没砌好", style = "note", size = 30, left = 16, right = 16, bottom = 4 }), Button { "LockBtn", colour = { "white", 0 }, fill = true } },
    Image { "RedDot", picture = "common/dot", right = 10, top = 10, width = 48, height = 48, active = false, touch = false },
  },
  -- A way of raising a spirit.
  Node { "RaiseModule", width = 296, height = 232,
    Button { "RaiseButton", picture = "common/row", fill = true },
    Image { "RaiseOutlight", picture = "common/row_on", fill = true, touch = false },
    Text { "RaiseName", style = "heading", size = 36, left = 14, right = 14, top = 16, height = 52 },
    Image { "RaiseCostIcon", picture = "common/empty", width = 92, height = 92, top = 70, keeps_shape = true, touch = false },
    Text { "RaiseCostValue", style = "heading", size = 38, left = 20, right = 20, bottom = 14, height = 50 },
  },
  Node { "RaiseRewardEffectModule", width = 90, height = 90, ItemCell { "InfoItem", count = false, fill = true } },
}
