-- Who works at one post: its places above, everybody below. A tap chooses.
local partner = Node { "Pop_RoleModule_bg", class = "View.InfoStaffCard", width = 290, height = 300,
  Button { "Btn_RoleModule", colour = { "white", 0 }, fill = true },
  Image { "Img_RoleQualityColour", picture = "icon/color_card_3", fill = 4, touch = false },
  Mask { "View", picture = "common/bar", shows = false, left = 22, right = 22, top = 20, bottom = 108, touch = false, Image { "Img_RoleBust", picture = "common/empty", width = 246, height = 302, top = 0, touch = false } },
  Text { "Tex_RoleName", style = "heading", size = 30, left = 16, right = 16, bottom = 66, height = 38 },
  Text { "Tex_effectInfo", style = "link", size = 28, left = 16, right = 16, bottom = 28, height = 38 },
  Image { "RoleState_bg", picture = "icon/post_tab_1", width = 150, height = 60, left = -2, top = 6, touch = false, Text { "Tex_RoleStateInfo", style = "count", size = 26, left = 14, right = 20 } },
  Image { "Img_Selected", picture = "common/tick", width = 84, height = 84, right = 4, top = 4, touch = false },
}

local form = Window { "PopManageUIForm", width = 980, height = 1600, title = 2722, ribbon = "PopUI_Title_bg", title_name = "Tex_title",
  Text { "Tex_PortManage_Title", style = "heading", left = 60, right = 60, top = 78, height = 64 },
  Scroll { "PortDetailsContent_bg", along = "x", left = 50, right = 50, top = 150, height = 186,
    Columns { "Empty_PortDetailContents", left = 0, top = 0, bottom = 0, width = 0, pivot = { 0, 0.5 }, fits = "x", spacing = 16, padding = { 10, 10, 6, 6 }, align = { "left", "middle" },
      Template(Node { "Pop_Img_ManageHeadIcon", class = "View.InfoStaffHead", width = 160, height = 172,
        Button { "ClickBtn", picture = "common/round", colour = "paperShade", width = 160, height = 160 },
        Image { "Frame", picture = "icon/color_mgr_3", width = 160, height = 160, touch = false },
        Mask { "Round", picture = "common/round", shows = false, width = 132, height = 132, touch = false, Image { "Img_head_icon", picture = "common/empty", fill = true, keeps_shape = true, touch = false } },
        Image { "Img_post_null", picture = "common/plus", width = 84, height = 84, touch = false },
      }),
      Template(Node { "Pop_Img_ManageLock_bg", width = 160, height = 172,
        Image { "Back", picture = "common/round", colour = "paperShade", width = 160, height = 160, touch = false }, Image { "Lock", picture = "common/lock", touch = false },
      }),
    },
  },
  Image { "Tray", picture = "common/field", left = 46, right = 46, top = 350, bottom = 262 },
  Scroll { "DetailsContent_bg", left = 58, right = 58, top = 362, bottom = 274,
    Grid { "Empty_DetailContents", left = 0, right = 0, top = 0, height = 0, pivot = { 0.5, 1 }, cell = { 290, 300 }, spacing = 12, columns = 3, fits = "y", padding = { 6, 0, 10, 22 }, Template(partner) },
  },
  Text { "LeavingText", style = "note", colour = "accentShade", size = 30, left = 56, right = 56, bottom = 206, height = 48 },
  MainButton { "Btn_confirm", width = 460, height = 130, bottom = 66, Text { "Tex_confirm", text = 1006, style = "button_large", left = 20, right = 20 } },
}

-- It lies over the whole form.
form.children[#form.children + 1] = Node { "SetStaffConfirmPanel", active = false,
  Button { "Cover", colour = { "shadow", 0.5 }, fill = true, shrinks = false },
  Paper { "Sheet", width = 840, height = 540,
    Text { "DescriptionText", left = 80, right = 80, top = 90, height = 200 },
    PlainButton { "CancelBtn", text = 2724, x = -190, bottom = 66 },
    MainButton { "ConfirmBtn", text = 1006, x = 190, bottom = 66 },
  },
}
return form
