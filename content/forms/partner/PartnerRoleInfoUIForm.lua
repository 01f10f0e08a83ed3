-- The page of one partner. The picture is the page; what can be done stands at a counter below, within a thumb's reach. The
-- counter is low to look at a partner, and higher to let one grow: the face stays in sight.
local counter_low, counter_high = 540, 1016
local narrow = 224 -- the buttons that lead back: what the kitchen has made is told beside them

-- What can be done with a partner: a picture over a word.
local function Tile(given)
  local icon, text, label, dot = given.icon, given.text, given.label, given.dot
  given.icon, given.text, given.label, given.dot = nil, nil, nil, nil
  if icon then given[#given + 1] = Image { "Picture", picture = icon, width = 128, height = 128, top = 16, keeps_shape = true, touch = false } end
  given[#given + 1] = Text { label, text = text, style = "heading", size = 34, wrap = false, left = 8, right = 8, bottom = 18, height = 46 }
  given[#given + 1] = dot and Dot(dot) or nil
  given.picture, given.width, given.height = "common/row", 240, 208
  return Button(given)
end

-- What is worn, or the place for it.
local function Worn(name, empty)
  return Node { "Slot", width = 132, height = 132, top = 14,
    Image { empty, picture = "ui/equip_empty", fill = true, keeps_shape = true, touch = false },
    Node { name, class = "View.InfoEquip", fill = true, active = false,
      Image { "Frame", picture = "icon/color_equip_4", fill = true, touch = false },
      Image { "Icon", picture = "common/empty", fill = 22, keeps_shape = true, touch = false },
      Text { "EnhanceText", style = "count", size = 30, align = "right", right = 16, bottom = 12, left = 8, height = 38 },
    },
  }
end

-- Something known about a partner.
local function Fact(title, text, value, x)
  return Image { title .. "_bg", picture = "common/field", x = x, top = 0, width = 318, height = 110, touch = false,
    Text { title, text = text, style = "note", left = 12, right = 12, top = 12, height = 36 },
    Text { value, style = "heading", size = 42, left = 14, right = 14, bottom = 12, height = 52 },
  }
end

-- What rises and sinks with a counter, when another takes its place.
local function Counter(given)
  local name, height = given.name, given.height
  given.name, given.height = nil, nil
  table.insert(given, 1, Image { "Sheet", picture = "ui/counter_sheet", left = 0, right = 0, bottom = height - counter_high, height = counter_high, touch = true })
  return Node { name, table.unpack(given) }
end

local info = Node { "CardInfo_bg", Counter { name = "InfoCounter", height = counter_low,
  Tile { "Decorate_bg", label = "NameText", text = 2923, dot = "EquipRedDot", left = 36, bottom = 200, Worn("InfoEquip", "Img_decorateIcon") },
  Tile { "Btn_Notice", label = "Text", text = "好感", left = 292, bottom = 200, dot = "DailyInteractionRedDot",
    Image { "Heart", picture = "common/heart", width = 140, height = 140, top = 10, touch = false },
    Text { "Tex_btnNotice", style = "count", size = 40, wrap = false, left = 76, right = 76, top = 48, height = 56 },
  },
  Tile { "Btn_Gift", icon = "ui/presents", label = "Tex_btnGift", text = 2921, left = 548, bottom = 200, dot = "GiftRedDot" },
  Tile { "Btn_StoryShow", icon = "ui/story", label = "Tex_btnStory", text = 2917, left = 804, bottom = 200, dot = "StoryRedDot" },
  MainButton { "Btn_Culture", width = 640, height = 138, bottom = 38, Text { "Tex_culture", text = 2920, style = "button_large", left = 30, right = 30, y = 6 }, Dot "CultureRedDot" },
  Node(Soft { "GiftSend_bg", active = false, left = 20, right = 20, bottom = 634, height = 240,
    Paper { "Sheet", left = -14, right = -14, top = -14, bottom = -14 },
    Scroll { "DetailsContent_bg", along = "x", left = 30, right = 310, top = 24, bottom = 24,
      Columns { "Empty_DetailContents", left = 0, top = 0, width = 0, height = 192, pivot = { 0, 0.5 }, fits = "x", spacing = 10, padding = { 10, 10, 16, 16 } },
    },
    MainButton { "Btn_send", width = 260, right = 34, Text { "Tex_give", text = 2922, style = "button", left = 16, right = 16, y = 5 } },
  }),
}, BackButton { "TitleName_bg", label = "Tex_TitleInfo", text = 2938, width = narrow } }

local culture = Node { "Culture_bg", active = false, Counter { name = "CultureCounter", height = counter_high,
  Node { "CultureDetails_bg", left = 36, right = 36, bottom = 0, height = 900,
    Node { "CultureHeadInfo_bg", left = 0, right = 0, top = 10, height = 110,
      Fact("Tex_quality_t", 2924, "Tex_quality", -345), Fact("Tex_level_t", 2925, "Tex_level", 0), Fact("Tex_good_at_t", 2926, "Tex_good_at", 345),
    },
    Image { "Skill_bg", picture = "common/row", left = 0, right = 0, top = 140, height = 250, touch = false,
      Image { "Img_skill", picture = "common/empty", left = 30, top = 30, width = 140, height = 140, touch = false },
      Button { "Btn_skill", colour = { "white", 0 }, left = 20, top = 178, width = 160, height = 50, Text { "Text", text = 2927, style = "note", left = 0, right = 0 } },
      Text { "Tex_skillName", style = "heading", align = "left", left = 200, right = 290, top = 24, height = 58 },
      Text { "Tex_currInfo", size = 30, colour = "inkSoft", align = "left", valign = "top", left = 200, right = 290, top = 88, bottom = 22 },
      Node { "Upgrade_bg", right = 24, top = 30, width = 244, height = 190,
        Strip { "Cost", icon = "Img_UpgCondition", value = "Tex_upgCondition", left = 8, right = 8, top = 0 },
        PlainButton { "Btn_Upgrade", width = 244, height = 116, bottom = 0, Text { "Tex_upgrade", style = "button_plain", size = 38, left = 18, right = 18, y = 5 }, Dot "UpgradeSkillRedDot" },
      },
    },
  },
  Tile { "CultureDecorate_bg", label = "NameText", text = 2923, dot = "EquipRedDot2", left = 36, bottom = 284, Worn("CultureInfoEquip", "Img_CultureDecorateIcon") },
  Tile { "CultureDetailBtn", icon = "ui/rank", label = "Text", text = 2935, left = 292, bottom = 284 },
  TickBox { "CardUpgradeFastToggle", text = 2930, right = 36, bottom = 340, width = 440 },
  Strip { "CardUpgrade_bg", icon = "Img_CardUpgrade", value = "Tex_CardUpgrade", left = 90, width = 400, bottom = 190 },
  Strip { "CardAscend_bg", icon = "Img_CardAscend", value = "Tex_CardAscend", right = 100, width = 350, bottom = 190 },
  MainButton { "Btn_CardUpgrade", left = 46, width = 488, height = 138, bottom = 40, Text { "Tex_card_upgrade", text = 1014, style = "button_large", left = 30, right = 30, y = 6 },
    Image { "AtTop", picture = Shared "button_plain", fill = true, active = false, touch = false, Text { "Text", text = 2914, style = "button_plain", size = 48, y = 6 } }, Dot "UpgradeLevelRedDot",
  },
  PlainButton { "Btn_CardAscend", right = 46, width = 460, height = 138, bottom = 40, Text { "Text", text = 2928, style = "button_plain", size = 48, left = 30, right = 30, y = 6 }, Dot "UpgradeAdvancedRedDot" },
}, BackButton { "CultureExit_T", label = "Tex_TitleInfo", text = 2929, width = narrow } }

-- To grow past a limit.
local breakthrough = Node(Soft { "Breach_mask", active = false,
  Button { "Btn_exit", colour = { "shadow", 0.55 }, shrinks = false },
  Paper { "Sheet", width = 860, height = 760,
    Text { "Tex_level_limit", text = 2931, style = "heading", top = 80, height = 60, left = 60, right = 60 },
    Text { "Tex_level_min", style = "title", size = 80, x = -150, top = 150, width = 220, height = 100 },
    Image { "Arrow", picture = "common/go", top = 168, touch = false },
    Text { "Tex_level_max", style = "title", size = 80, colour = "leafShade", x = 150, top = 150, width = 220, height = 100 },
    Text { "Tex_title_consum", text = 2932, style = "note", top = 274, height = 44, left = 60, right = 60 },
    Columns { "Empty_DetailContents", left = 60, right = 60, top = 330, height = 190, spacing = 70, align = { "center", "top" } },
    MainButton { "Btn_breach", width = 420, bottom = 76, Text { "Tex_breach", text = 2913, style = "button", left = 20, right = 20, y = 5 } },
    Ribbon { "BreachTitle", text = 2913, top = -28, touch = false },
    CloseButton { "close_breach_btn", right = -8, top = -8 },
  },
})

local show = Node { "CardShow_bg", active = false,
  Image { "Counter", picture = "ui/counter_sheet", left = 0, right = 0, bottom = 0, height = 700, touch = true },
  Image { "Name_bg", picture = "ui/name_board", width = 560, height = 150, bottom = 632, touch = false, Text { "Tex_showName", style = "title", size = 68, left = 46, right = 46, top = 24, height = 98 } },
  Node { "ShowHeadInfo_bg", left = 36, right = 36, bottom = 214, height = 380,
    SectionTitle { "Skill", name = "Tex_skill_t", text = 2927, width = 310, right = nil, top = 0 },
    SectionTitle { "Fetters", name = "Tex_fetters_t", text = 2945, left = 350, top = 0 },
  },
  Button { "Img_Show_skill", picture = "common/empty", left = 116, bottom = 330, width = 150, height = 150 },
  Text { "Tex_Show_skillName", style = "heading", size = 38, left = 36, width = 310, bottom = 264, height = 54 },
  Scroll { "DetailsContent", along = "x", left = 386, right = 30, bottom = 240, height = 270,
    Columns { "Empty_DetailContents", left = 0, top = 0, width = 0, height = 270, pivot = { 0, 0.5 }, fits = "x" },
  },
  MainButton { "Btn_goGet", width = 640, height = 138, bottom = 40,
    Text { "Tex_goGet", text = "请来小馆", style = "button_large", align = "left", left = 56, right = 280, y = 6 },
    Strip { "InfoExchangeCost", class = "View.InfoItem", icon = "ItemIcon", value = "ItemValue", right = 44, width = 200, y = 6 },
  },
  PlainButton { "LockExchangeBtn", active = false, width = 640, height = 138, bottom = 40, Image { "Lock", picture = "common/lock", left = 130, y = 6, touch = false }, Text { "Text", text = "缘分未到", style = "button_plain", size = 48, left = 190, right = 100, y = 6 } },
  Text { "TipText", style = "heading", colour = "leafShade", active = false, bottom = 76, height = 64, left = 60, right = 60 },
  BackButton { "ShowExit_T", label = "Tex_TitleInfo", text = 2934 },
}

-- Everything that a partner is good at.
local function Value(name, column, row)
  return Image { name .. "_bg", colour = { "paperShade", row % 2 == 0 and 0.8 or 0 }, left = column == 1 and 0 or 450, width = 440, top = row * 76, height = 76, touch = false,
    Text { name, wrap = false, align = "left", left = 24, right = 12 },
  }
end
local function Side(name, picture, image, x)
  return Node { name .. "_bg", x = x, width = 270, height = 110,
    Image { image, picture = picture, width = 96, height = 96, left = 0, touch = false }, Text { name, style = "title", align = "left", left = 112, right = 0 },
  }
end
local function Values(given)
  local list = { given.name, left = 50, right = 50, top = given.top, height = given.rows * 76 }
  for i, name in ipairs(given) do list[#list + 1] = Value(name, (i - 1) % 2 + 1, (i - 1) // 2) end
  return Node(list)
end
local attributes = Node(Soft { "CardAttributeDetails", active = false,
  Image { "Cover", fill = true, colour = { "shadow", 0.6 } },
  Paper { "CardAttributeBg", width = 990, height = 1560,
    Image { "ScoreGround", picture = "common/field", left = 50, width = 420, top = 84, height = 130, touch = false, Text { "Tex_CardScore_t", text = 2936, style = "note", left = 10, right = 10, top = 14, height = 36 }, Text { "Tex_CardScore", style = "title", left = 10, right = 10, bottom = 12, height = 66 } },
    Image { "PowerGround", picture = "common/field", right = 50, width = 420, top = 84, height = 130, touch = false, Text { "Tex_FightPower_t", text = 2937, style = "note", left = 10, right = 10, top = 14, height = 36 }, Text { "Tex_FightPower", style = "title", left = 10, right = 10, bottom = 12, height = 66 } },
    Node { "Work", left = 50, right = 50, top = 236, height = 72, SectionTitle { "Head", text = "在小馆" } },
    Values { name = "WorkValues", top = 322, rows = 2, "Tex_cook_speed", "Tex_tips_rate", "Tex_sale_time", "Tex_collect_limit" },
    Node { "Taste", left = 50, right = 50, top = 496, height = 72, SectionTitle { "Head", text = "对味时" } },
    Node { "Sides", left = 50, right = 50, top = 586, height = 116, Side("Tex_warrior", "icon/camp_warrior", "Img_warrior", -290), Side("Tex_king", "icon/camp_king", "Img_king", 0), Side("Tex_wisdom", "icon/camp_wisdom", "Img_wisdom", 290) },
    Values { name = "TasteValues", top = 722, rows = 7, "Tex_speed", "Tex_hedge", "Tex_defense", "Tex_crit_rate", "Tex_crit_damage", "Tex_reflex_rate", "Tex_reflex_damage", "Tex_recover_damage", "Tex_vam_rate", "Tex_vam_damage", "Tex_hedge_ignore", "Tex_defense_ignore", "Tex_reflex_ignore", "Tex_abuse_damage" },
    MainButton { "Btn_define", width = 420, bottom = 70, Text { "Tex_define", text = 1006, style = "button", left = 20, right = 20, y = 5 } },
  },
  Ribbon { "AttributeTtleBg", label = "Tex_AttributeTile", text = 2935, y = 772 },
})

return Node { "PartnerRoleInfoUIForm",
  Image { "Ground", picture = "ui/wallpaper", mode = "tile", fill = true },
  Node(InTallWindow({ "RoleInfoImgShow_bg", width = 1080, height = 1620, y = -31 }, { rise = 195, growth = 0.045 })),
  Image { "Dusk", picture = "ui/dusk_top", left = 0, right = 0, top = 0, height = 240, touch = false },
  Image(BelowNotch { "card_quality", picture = "common/empty", width = 260, height = 110, right = 28, top = 36, touch = false }),
  Image(BelowNotch { "Img_camp", picture = "common/empty", width = 108, height = 108, right = 36, top = 158, touch = false }),
  Button { "Btn_back", picture = "ui/step_back", left = 18, y = 310 },
  Button { "Btn_next", picture = "ui/step_on", right = 18, y = 310 },
  info, culture, show,
  Node { "CardInfoPos", width = 1040, height = 150, bottom = counter_low - 64 },
  Node { "CardInfoCulturePos", width = 1040, height = 150, bottom = counter_high - 64 },
  Node { "Card_Info_bg", width = 1040, height = 150, bottom = 476,
    Image { "Name_bg", picture = "ui/name_board", left = 16, width = 560, touch = false, Text { "Tex_roleName", style = "title", size = 72, left = 46, right = 46, top = 24, height = 98 } },
    Image { "Score_bg", picture = "ui/strip", right = 24, width = 380, top = 14, height = 84, touch = false,
      Image { "Star", picture = "common/star", left = 16, width = 72, height = 72, y = 2, touch = false },
      Text { "Tex_score", style = "count", size = 48, wrap = false, left = 96, right = 30 },
    },
  },
  TipPlace { "GainPlace", top = 199 },
  Node(InTallWindow(Soft { "Dialogue_bg", active = false, width = 800, height = 200, y = 60,
    Image { "Said", picture = "ui/said", fill = true, touch = false },
    Text { "Tex_Dialogue", size = 48, left = 50, right = 50, top = 46, bottom = 26 },
  }, { rise = 195 })),
  breakthrough, attributes,

  Template(Image { "Img_roleInfoImgShow", picture = "cardori/card_pic_4101", y = 100, scale = 1.1, touch = false,
    Image { "Haze", picture = "ui/haze", left = -1, top = 0, bottom = 0, width = 600, active = false, touch = false },
  }),
  Template(Button { "Btn_roleInfoFeedback", colour = { "white", 0 }, width = 200, height = 200, sound = false }), -- the partner answers
  Template(Image { "interact_tips_icon", picture = "ui/touch", touch = false }),
  Template(Button { "Img_roleInfoUIF_Gift", picture = "icon/color_3", width = 156, height = 156,
    Image { "Img_selected", picture = "common/chosen_ring", fill = -10, active = false, touch = false },
    Image { "Img_gift_icon", picture = "common/empty", fill = 26, keeps_shape = true, touch = false },
    Image { "HigtQuality", picture = "common/heart", left = -6, top = -6, width = 48, height = 48, active = false, touch = false },
    Text { "Tex_propInfo", style = "count", align = "right", left = 12, right = 16, bottom = 8, height = 40 },
  }),
  Template(Image { "breach_module", picture = "icon/color_3", width = 156, height = 156, touch = false,
    Image { "Img_icon", picture = "common/empty", fill = 26, keeps_shape = true, touch = false },
    Image { "Back", picture = "ui/strip", left = -22, right = -22, bottom = -54, height = 50, touch = false },
    Text { "Tex_breach", style = "count", wrap = false, left = -30, right = -30, bottom = -50, height = 46 },
  }),
  Template(Node { "partner_fetters_module", width = 250, height = 250,
    Image { "Ground", picture = "common/round", colour = "paperShade", width = 168, height = 168, top = 14, touch = false },
    Image { "Img_icon", picture = "common/empty", width = 150, height = 150, top = 20, keeps_shape = true, touch = false },
    Text { "Tex_fetters_name", style = "heading", size = 34, left = 6, right = 6, bottom = 8, height = 48 },
  }),
}
