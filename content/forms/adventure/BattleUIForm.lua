-- A duel. The field and its people are seen through the middle; what the sides have left lies on the table in front of them.
-- A side's face is a copy of its first figure, which shows by "tri_firm", "tri_tempted" and "tri_melted" how much it still denies.
local function side(of)
  local mine = of.side == "left"
  local function edge(made, outer, inner) -- placed from the outer edge of the screen
    made[mine and "left" or "right"], made[mine and "right" or "left"] = outer, inner
    return made
  end
  local function kind(name, number)
    return Node { "Kind" .. number, width = 148, x = 150 * (number - 2), top = 232, height = 62,
      Image { "Img_" .. name .. "Icon", picture = "icon/camp_" .. name .. "_min", left = 0, width = 54, height = 54 },
      Text { "Tex_" .. name, style = "heading", size = 34, align = "left", left = 60, right = 0 },
    }
  end
  return Button(edge({ of.panel, picture = "combat/battle_mat_" .. of.side, shrinks = false, width = 516, bottom = 232, height = 332,
    Mask(edge({ of.face, picture = "combat/battle_face", colour = of.ground, width = 172, height = 172, top = -62, Node { "At", scale = 100 } }, 20)),
    Image(edge({ "Ring", picture = "combat/battle_ring_" .. of.side, width = 196, height = 196, top = -74, touch = false }, 8)),
    Text(edge({ of.name, style = "heading", align = of.side, top = 22, height = 72 }, 214, 92)),
    Image { of.trough, picture = "combat/battle_trough", left = 24, right = 24, top = 134, height = 84, touch = false,
      Node { "Inside", fill = 9, components = { Component "Engine.Clip" {} },
        Image(edge({ of.bar, picture = "combat/battle_bar_" .. of.side, width = 450, top = 0, bottom = 0, touch = false }, 0)),
      },
      Text(edge({ "Label", text = 4503, style = "count", size = 30, align = of.side, top = 8, bottom = 8, width = 96 }, 26)),
      Text(edge({ of.left_over, style = "button", size = 46, align = mine and "right" or "left", top = 6, bottom = 6 }, 124, 28)),
    },
    Image { "More", picture = "combat/battle_more", width = 70, height = 48, bottom = -16, touch = false },
    kind("warrior", 1), kind("wisdom", 2), kind("king", 3),
  }, 16))
end

-- What a side calls out.
local function call(panel, text, of)
  return Image(Soft { panel, picture = "combat/battle_call_" .. of, width = 480, height = 170, x = of == "left" and -272 or 272, y = 471, active = false, touch = false,
    Text { text, style = "button_large", size = 72, left = 36, right = 36, top = 14, height = 106 },
  })
end

local details = {
  { "fightPower", 1406 }, { "warrior", 1407 }, { "king", 1408 }, { "wisdom", 1409 }, { "speed", 1410 }, { "hedge", 1411 }, { "defense", 1412 }, { "critRate", 1413 }, { "critDamage", 1414 },
  { "reflexRate", 1415 }, { "ReflexDamage", 1416 }, { "recover_damage", 1417 }, { "Vam_rate", 1418 }, { "vam_damage", 1419 }, { "hedge_ignore", 1420 }, { "defense_ignore", 1421 }, { "reflex_ignore", 1422 }, { "abuse_damage", 1423 },
}
local attributes = { "UserAttribute", width = 1000, height = 780, y = 160, active = false }
for i, detail in ipairs(details) do
  local column, row = (i - 1) // 9, (i - 1) % 9
  attributes[#attributes + 1] = Node { "Row" .. i, left = column == 0 and 56 or 520, width = 424, top = 50 + row * 76, height = 76,
    row < 8 and Image { "Line", colour = "paperEdge", left = 0, right = 0, bottom = 0, height = 3, touch = false } or Node { "End" },
    Text { "Tex_" .. detail[1] .. "_t", align = "left", left = 6, width = 230 },
    Text { "Tex_" .. detail[1], style = "heading", size = 36, align = "right", left = 236, right = 6 },
  }
end

return Node { "BattleUIForm",
  TipPlace { "ToastPlace", top = 298 },
  Image { "Cover", colour = { "white", 0 }, fill = true }, -- the restaurant lies behind
  Image { "Dark_bg", picture = "combat/battle_dark", fill = true, active = false, touch = false },
  call("UserSkillName_bg", "Tex_UserSkillName", "left"),
  call("MonsterSkillName_bg", "Tex_MosterSkillName", "right"),

  Image { "Table", picture = "combat/battle_table", left = 0, right = 0, bottom = 0, height = 640 },
  side { panel = "User_Sect", side = "left", face = "UserFace", ground = "#ffd9b8", name = "Tex_UserName", trough = "User_bar", bar = "UserBlue", left_over = "Tex_UserBlu" },
  side { panel = "Monster_Sect", side = "right", face = "MonsterFace", ground = "#cfe6e2", name = "Tex_MonsterName", trough = "Monster_bar", bar = "MonsterBlue", left_over = "Tex_MonsterBlu" },
  Image { "Plate", picture = "combat/battle_plate", width = 172, height = 172, bottom = 478, touch = false,
    Text { "Tex_RoundNum", style = "title", size = 72, top = 22, height = 84 },
    Text { "Round", text = 4504, style = "note", bottom = 34, height = 36 },
  },
  PlainButton { "Btn_Skip", bottom = 60, width = 320, Text { "Tex_skip", style = "button_plain", left = 24, right = 24, bottom = 10, top = 0 } },

  Paper(attributes),

  -- Its frame shrinks to 260 units; the word reaches beyond it.
  Node { "Img_goBattleIcon", y = 110, width = 260, height = 260, active = false,
    Image { "Img_effect_base", picture = "combat/battle_rays", width = 1060, height = 1060, touch = false },
    Node { "font_bg", width = 260, height = 260, Image { "Word", picture = "combat/battle_start", fill = -200, touch = false } },
  },
}
