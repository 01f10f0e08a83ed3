-- The bag: what the player owns, what partners can wear, and what can be made of something else. It lies below the hub's tabs.
local function tab(name, shown)
  return Button { name, picture = "common/tab", width = 310, height = 100,
    Image { "Btn_base", picture = "common/tab_on", active = shown, fill = true, touch = false },
    Text { "Tex_btn_name", style = "heading", size = 40, left = 10, right = 10 },
  }
end

-- A sheet that lies over the lists until it is closed.
local function panel(given)
  local name, height = given[1], given.height
  local sheet = { "Sheet", width = 860, height = height + 40 }
  for i = 2, #given do sheet[i] = given[i] end
  return Node { name, active = false, left = 0, right = 0, top = 0, bottom = 0,
    Button { "Beside", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper(sheet),
    Ribbon { "Ribbon", label = "Tex_title", text = given.title, y = height / 2 - 8 },
    given.exit and CloseButton { given.exit, x = 398, y = height / 2 - 22 } or nil,
  }
end

-- An item with its rank.
local function portrait(frame, icon, given)
  given[1] = "Portrait"
  given[2] = Image { frame, picture = "icon/color_1", fill = true, touch = false }
  given[3] = Image { icon, picture = "common/empty", fill = 26, keeps_shape = true, touch = false }
  given.width, given.height = given.width or 190, given.height or 190
  return Node(given)
end

local function chooser(slider, less, more)
  return Node { "ChoicePropNumBg", left = 60, right = 60, bottom = 214, height = 190,
    Text { "Tex_PropNumber", style = "body", size = 40, left = 0, right = 0, top = 0, height = 64 },
    Amount { "Amount", slider = slider, less = less, more = more, number = false, bottom = 8, width = 680 },
  }
end

local function star(i) return Image { "Star" .. i, picture = "common/star", width = 30, height = 30, touch = false } end

return {
  CounterPage { "PopBackpackSysUIForm",
    Scroll { "DetailsContent", left = 30, right = 30, top = 384, bottom = 272,
      Grid { "Empty_DetailContents", long = true, cell = { 184, 184 }, spacing = 20, columns = 5, padding = { 0, 0, 22, 30 }, align = { "center", "top" },
        Template(SourceCell { "PropModule", width = 184, height = 184 }),
        Template(SourceCell { "EquipmentModule", width = 184, height = 184, count = false,
          Image { "Level", picture = "ui/strip", left = 8, top = 8, width = 70, height = 44, touch = false, Text { "Tex_strengtLvl", style = "count", size = 28, wrap = false, left = 4, right = 4 } },
          Columns { "StarLvl_empty", left = 10, right = 10, bottom = 10, height = 32, spacing = 0, align = { "center", "middle" }, star(1), star(2), star(3), star(4), star(5) },
        }),
      },
    },
    Node { "EmptyPanel", left = 90, right = 90, top = 760, height = 340, active = false,
      Image { "Bag", picture = "ui/bag", width = 180, height = 180, top = 0, keeps_shape = true, touch = false },
      Text { "Text", text = 1624, style = "hint", left = 0, right = 0, top = 200, height = 110 },
    },
    Image { "Rail", colour = "ink", left = 0, right = 0, top = 367, height = 6, touch = false },
    Columns { "Tabs", left = 0, right = 0, top = 264, height = 112, spacing = 26, align = { "center", "middle" },
      tab("Btn_PropBg", true), tab("Btn_EquipmentBg", false), tab("Btn_SynthesisFBg", false),
    },
    Counter { button = "Exit_bg", label = "Tex_Title", text = 1601 },
    TipPlace { "GainPlace", bottom = 218 },

    over = {
      panel { "PropRecoveryAndUse", height = 980, exit = "ExitBtn",
        portrait("PropIconQuality", "Img_PropIcon", { left = 60, top = 120 }),
        Text { "Tex_PropName", style = "heading", align = "left", left = 286, right = 50, top = 130, height = 64 },
        Text { "Tex_PropNum", style = "body", align = "left", left = 286, right = 50, top = 220, height = 60 },
        Text { "Tex_PropDesc", style = "body", align = "left", valign = "top", left = 64, right = 60, top = 350, height = 190 },
        chooser("Slider_PropNumber", "Btn_reduceNum", "Btn_increaseNum"),
        PlainButton { "Btn_recovery", text = 1617, left = 60, bottom = 66, width = 350 },
        MainButton { "Btn_use", text = 1623, right = 60, bottom = 66, width = 350 },
        MainButton { "Btn_determine", text = 1006, bottom = 66, width = 400 },
      },

      panel { "RecoveryConfirm", height = 620,
        Text { "Tex_recoveryTips", text = 1618, style = "body", align = "center", left = 60, right = 60, top = 120, height = 130 },
        Text { "Tex_benefitTips", style = "note", size = 34, align = "right", left = 60, width = 330, top = 312, height = 60 },
        Image { "Img_benefitIcon", picture = "common/empty", left = 420, top = 290, width = 104, height = 104, keeps_shape = true, touch = false },
        Text { "Tex_benefitNum", style = "heading", align = "left", left = 540, right = 60, top = 312, height = 60 },
        PlainButton { "Btn_recoveryCancel", left = 60, bottom = 66, width = 350, Text { "Tex_cancel", text = 1007, style = "button_plain" } },
        MainButton { "Btn_recoveryConfirm", right = 60, bottom = 66, width = 350, Text { "Tex_confirm", text = 1006, style = "button" } },
      },

      panel { "PropSynthesis", height = 980, exit = "SynthesisExitBtn",
        portrait("TargetQuality", "Img_targetIcon", { left = 90, top = 200 }),
        Text { "Tex_targetName", style = "heading", left = 60, right = 60, top = 112, height = 64 },
        Text { "Tex_HaveTargetNum", style = "body", size = 32, left = 20, width = 330, top = 404, height = 56 },
        Image { "Arrow", picture = "common/go", turn = 180, width = 90, height = 90, x = 0, top = 250, touch = false },
        portrait("StuffQuality", "Img_stuffIcon", { right = 90, top = 200 }),
        Text { "Tex_strffNum", style = "heading", size = 36, right = 20, width = 330, top = 404, height = 56 },
        chooser("Slider_PropNumberSyn", "Btn_reduceNumSyn", "Btn_increaseNumSyn"),
        MainButton { "Btn_synthesis", text = 1613, bottom = 66, width = 400 },
      },

      panel { "PropUseChoice", height = 1240, exit = "ChoiceExitBtn",
        portrait("PropIconQuality", "Img_PropIcon", { left = 60, top = 110, width = 150, height = 150 }),
        Text { "Tex_PropName", style = "heading", align = "left", left = 240, right = 50, top = 108, height = 56 },
        Text { "Tex_useNum", style = "body", size = 34, align = "left", left = 240, width = 260, top = 170, height = 50 },
        Text { "Tex_attributeEffect", style = "body", size = 34, align = "left", left = 500, right = 40, top = 170, height = 50 },
        Text { "FoodUseCountText", style = "note", align = "left", left = 240, right = 50, top = 222, height = 42 },
        Scroll { "DetailsContent_CardChoice", left = 50, right = 50, top = 292, bottom = 60,
          Rows { "Empty_CardChoice", long = true, controls = "x", spacing = 10, padding = { 4, 4, 8, 8 },
            Template(Node { "CardUseModule", left = 0, right = 0, height = 170,
              Image { "Row", picture = "common/row", fill = true, touch = false },
              Image { "CardQuality", picture = "icon/color_1", left = 18, width = 136, height = 136, touch = false },
              Image { "Img_CardIcon", picture = "common/empty", left = 26, width = 120, height = 120, touch = false },
              Text { "Tex_cardName", style = "heading", size = 38, align = "left", left = 178, right = 240, top = 26, height = 56 },
              Text { "Tex_cardScore", style = "body", size = 32, align = "left", left = 178, right = 240, top = 88, height = 50 },
              MainButton { "Btn_Use", text = 1625, right = 18, width = 210, height = 110 },
            }),
          },
        },
      },

      panel { "UsePropCardConfirmPanel", height = 560, title = 1623,
        Text { "Tips", text = 1626, style = "body", align = "center", left = 70, right = 70, top = 130, height = 200 },
        PlainButton { "CancelBtn", text = 1007, left = 60, bottom = 66, width = 350 },
        MainButton { "ConfirmBtn", text = 1006, right = 60, bottom = 66, width = 350 },
      },
    },
  },
}
