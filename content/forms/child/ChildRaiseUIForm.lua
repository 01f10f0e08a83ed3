-- The hearth at which the little spirits are raised. It is cold, with the cat on the pot, until one of them is chosen:
-- its panel brings the fire. The sheets end above the tabs of the city. The pots on the mantelpiece are the slots.

-- What a spirit can do by now, written below its bar.
local function Stage(number, text)
  return Text { "Stage" .. number, text = text, style = "note", size = 28, colour = "ink", left = 232 * (number - 1) + 6, width = 224, top = 48, height = 38 }
end

-- How somebody comes to live here.
local function Step(number, picture, text)
  return Node { "Step" .. number, width = 300, height = 250, x = 320 * (number - 2), top = 156,
    Image { "Disc", picture = "common/round", colour = "paperShade", width = 164, height = 164, top = 0 },
    Image { "Picture", picture = picture, width = 116, height = 116, top = 24, keeps_shape = true },
    Text { "Text", text = text, style = "body", size = 34, left = 0, right = 0, bottom = 18, height = 56 },
    number < 3 and Image { "Then", picture = "common/go", colour = "paperEdge", right = -38, top = 50, touch = false } or nil,
  }
end

local function Niche(number) return Image { "Niche" .. number, picture = "background/niche", left = 29 + 260 * (number - 1), top = 206, touch = false } end

-- A slot is a pot on the mantelpiece, before a niche that lights up. On the day on which a spirit has grown up, a copy of
-- it flies off.
local function Plate(name, picture, text)
  return Image { name, picture = picture, left = 8, right = 8, top = 306, height = 62, touch = false, text }
end
local child = Node { "ChildModule", class = "View.InfoChild", width = 250, height = 374,
  Plate("Plate", "common/pill"),
  Image { "Selected", picture = "background/niche_lit", top = 12, touch = false, active = false, Image { "Plate", picture = "common/pill", colour = "glow", left = 3, right = 3, top = 294, height = 62 } },
  Image { "Icon", picture = "icon/child_icon_1", top = 24, touch = false },
  Text { "Name", style = "heading", size = 34, rich = false, left = 22, right = 22, top = 306, height = 58 },
  Node { "SetNameRoot", left = 0, right = 0, top = 306, height = 62, Text { "Text", text = 1803, style = "heading", size = 30, colour = "tomatoShade", left = 20, right = 20, bottom = 4 } },
  Node { "EmptyRoot", Image { "Pot", picture = "background/pot_cold", top = 12, touch = false }, Plate("Sign", "common/pill", Text { "Text", text = "等好日子", style = "note", size = 30, left = 16, right = 16, bottom = 4 }) },
  Button { "ClickBtn", colour = { "white", 0 }, fill = true },
  Node { "LockRoot", Image { "Shut", picture = "background/niche_shut", top = 12, touch = false }, Image { "Lock", picture = "common/lock", width = 84, height = 94, top = 130, touch = false }, Plate("Sign", "common/pill", Text { "Text", text = "还没砌好", style = "note", size = 30, left = 16, right = 16, bottom = 4 }), Button { "LockBtn", colour = { "white", 0 }, fill = true } },
  Image { "RedDot", picture = "common/dot", right = 10, top = 10, width = 48, height = 48, active = false, touch = false },
}

-- A way of raising a spirit.
local plan = Node { "RaiseModule", class = "View.InfoChildRaise", width = 296, height = 232,
  Button { "RaiseButton", picture = "common/row", fill = true },
  Image { "RaiseOutlight", picture = "common/row_on", fill = true, touch = false },
  Text { "RaiseName", style = "heading", size = 36, left = 14, right = 14, top = 16, height = 52 },
  Image { "RaiseCostIcon", picture = "common/empty", width = 92, height = 92, top = 70, keeps_shape = true, touch = false },
  Text { "RaiseCostValue", style = "heading", size = 38, left = 20, right = 20, bottom = 14, height = 50 },
}

return Node(Soft { "ChildRaiseUIForm",
  TipPlace { "ItemsPlace", left = 180, top = 172 },
  Image { "Floor", colour = "#8a5536", fill = true },
  Node { "Stage", height = 1920,
    Node { "ToastPlace", top = 617, width = 0, height = 0 }, Node { "GainPlace", top = 1180, width = 0, height = 0 },
    Image { "Hearth", picture = "background/hearth" },
    Paper { "Nobody", left = 10, right = 10, top = 1252, height = 488,
      Text { "Text", text = "这口锅还凉着，橘猫先占了。", style = "heading", left = 60, right = 60, top = 62, height = 64 },
      Step(1, "ui/regulars", "和伙伴约会"), Step(2, "ui/warm_pot", "锅自己热了"), Step(3, "ui/spirits", "有谁跟着回家"),
    },
    Niche(1), Niche(2), Niche(3), Niche(4),
    Image { "Shelf", picture = "background/hearth_shelf", top = 508, touch = false },

    -- Only while somebody is chosen.
    Node { "ChildPanelRoot",
      Image { "Fire", picture = "background/hearth_fire", top = 560, touch = false },
      Image { "ChildImage", picture = "cardori/child_1_1", width = 494, height = 600, top = 628, touch = false },
      Paper { "Sheet", left = 10, right = 10, top = 1252, height = 488,
        Image { "Flame", picture = "ui/fever", left = 60, width = 60, height = 60, top = 76, touch = false },
        Text { "ChildQualityNameText", style = "rarity", size = 42, align = "left", left = 126, width = 220, top = 76, height = 60 },
        Text { "ChildAttributeNameText", style = "note", size = 30, align = "right", right = 196, width = 420, top = 78, height = 60 },
        Text { "ChildAttributeText", style = "heading", align = "left", right = 62, width = 130, top = 76, height = 60 },
        Node { "ChildRaiseProgressRoot", left = 66, right = 66, top = 148, height = 90,
          Slider { "ChildRaiseProgressSlider", left = 0, right = 0, top = 0, height = 46, interactable = false, bar = "Bar",
            Image { "Back", picture = "common/trough", fill = true },
            Mask { "Way", picture = "common/bar", shows = false, left = 5, right = 5, top = 5, bottom = 5, Image { "Bar", colour = "rank5" } },
            Image { "Mark1", colour = "ink", left = 230, width = 5, top = 6, bottom = 6 }, Image { "Mark2", colour = "ink", left = 461, width = 5, top = 6, bottom = 6 }, Image { "Mark3", colour = "ink", left = 693, width = 5, top = 6, bottom = 6 },
            Text { "ChildRaiseProgressValueText", style = "count", size = 30, align = "right", wrap = false, left = 300, width = 154 },
            Text { "Of", text = "/", style = "count", size = 30, wrap = false, left = 454, width = 20 },
            Text { "ChildRaiseProgressValueMaxText", style = "count", size = 30, align = "left", wrap = false, left = 474, width = 154 },
          },
          Stage(1, "会坐"), Stage(2, "会跑"), Stage(3, "会帮倒忙"), Stage(4, "会帮忙"),
        },
        Node { "Energy", left = 60, width = 250, top = 278, height = 140,
          Text { "EnergyTitle", text = 1825, style = "note", size = 30, align = "left", left = 6, right = 100, top = 10, height = 44 },
          Text { "EnergyText", style = "heading", size = 46, align = "left", left = 6, right = 88, top = 52, height = 66 },
          Button { "AddEnergyBtn", picture = "common/plus", right = 0, width = 96, height = 96, y = 0 },
        },
        MainButton { "RaiseButton", width = 364, height = 150, x = -2, top = 270,
          Text { "Text", text = 1815, style = "button_large", size = 52, left = 20, right = 20, top = 14, height = 66 },
          Strip { "Cost", icon = "RaiseCostIcon", value = "RaiseCostValueText", width = 180, bottom = 20 },
          Image { "RaiseRedDot", picture = "common/dot", right = 2, top = -6, touch = false },
        },
        MainButton { "SetNameButton", width = 364, height = 150, x = -2, top = 270, Text { "Text", text = 1828, style = "button_large", size = 52, left = 20, right = 20 } },
        TickBox { "OneKeyEnergyToggle", text = 1838, left = 722, width = 270, top = 300 }, TickBox { "RaiseFastToggle", text = 1826, left = 722, width = 270, top = 300 },
        Ribbon { "NamePlate", label = "ChildNameText", rich = false, top = -40, touch = false },
      },
    },

    Image { "ScrollName", picture = "ui/strip", width = 400, top = 130, height = 60, touch = false, Text { "Text", text = 1827, style = "on_picture", size = 36 } },
    Scroll { "Scroll", left = 24, right = 24, top = 194, height = 374, along = "x",
      Columns { "ChildRoot", left = 0, width = 0, top = 0, bottom = 0, pivot = { 0, 0.5 }, fits = "x", spacing = 10, align = { "left", "top" },
        Template(child),
      },
    },
    DiscButton { "HandBookBtn", picture = "ui/survey", text = 1816, left = 2, top = 816 },
    DiscButton { "CatAttributionBtn", picture = "ui/spirits", text = 1824, left = 2, top = 980 },
    DiscButton { "MarryButton", picture = "ui/stoves", text = 1817, right = 2, top = 980, Image { "MarryRedDot", picture = "common/dot", right = 4, top = -4, touch = false } },
    Button { "ChildRaiseDescriptionBtn", colour = { "white", 0 }, right = 20, width = 100, height = 100, top = 112, Image { "Disc", picture = "common/round", colour = "white", width = 64, height = 64, touch = false }, Text { "Text", text = "?", style = "title", size = 46, colour = "accentShade", bottom = 4 } },
  },

  Purse { "TopGold", icon = "TopGoldIcon", picture = "icon/gold_icon", value = "TopGoldText", left = 326, width = 304, top = 30 },
  Purse { "TopCardExp", icon = "TopCardExpIcon", picture = "icon/card_exp_icon", value = "TopCardExpText", left = 656, width = 304, top = 30 },
  BackButton { "ExitButton", text = 1814, left = 24, width = 250, top = 20 },

  -- The newborn looks over the edge of the sheet on which its name is written.
  Node { "SetNamePanel", active = false,
    Button { "Cover", colour = { "white", 0 }, fill = true, shrinks = false },
    Paper { "Sheet", left = 10, right = 10, bottom = 180, height = 732,
      Node { "TitleFrame", width = 560, height = 116, top = -40, Ribbon { "Title", label = "TitleName", text = 1828 } },
      Field { "InputChildName", left = 66, right = 206, top = 92, height = 112, limit = 8 },
      Button { "RandomNameBtn", picture = "ui/dice", right = 64, top = 86 },
      Text { "TitleName2", text = 1829, style = "heading", size = 38, align = "left", left = 72, right = 72, top = 214, height = 56 },
      Columns { "RaiseRoot", left = 50, right = 50, top = 276, height = 236, spacing = 20, align = { "center", "middle" },
        Template(plan),
      },
      MainButton { "ConfirmBtn", width = 420, bottom = 62, Text { "TitleNameText", text = 1006, style = "button" } },
      CloseButton { right = 0, top = -16 },
    },
  },
  Node { "AttributionPanel", active = false,
    Button { "Cover", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper { "Sheet", width = 860, height = 700,
      Ribbon { "Title", label = "TitleName", text = 1830, top = -40 },
      Text { "ChildAttribute", text = 1831, style = "body", left = 70, right = 70, top = 126, height = 60 },
      Text { "Attribution", text = 1832, style = "note", size = 34, left = 90, width = 300, top = 230, height = 50 }, Text { "AttributionText", style = "title", left = 90, width = 300, top = 284, height = 80 },
      Text { "ChildScore", text = 1833, style = "note", size = 34, right = 90, width = 300, top = 230, height = 50 }, Text { "ScoreText", style = "title", right = 90, width = 300, top = 284, height = 80 },
      MainButton { "ConfirmBtn", width = 420, bottom = 80, Text { "TitleNameText", text = 1006, style = "button" } },
      CloseButton { right = -2, top = -12 },
    },
  },
  Node { "ChildRaiseDescriptionPanel", active = false,
    Button { "Cover", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper { "Sheet", width = 900, height = 640,
      Ribbon { "Title", label = "TitleName", text = 1815, top = -40 },
      Text { "Content", align = "left", valign = "top", left = 80, right = 80, top = 110, bottom = 80 }, CloseButton { right = -2, top = -12 } },
  },
  -- What each meal brings flies up to its counter.
  Template(Node { "RaiseRewardEffectModule", width = 90, height = 90, Image { "ItemIcon", picture = "common/empty", keeps_shape = true, touch = false } }),
})
