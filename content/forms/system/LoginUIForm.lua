-- The way in: the street before the bistro, with the account, the choice of a server and the naming of a new player.

-- Lies over the street until it is closed.
local function Sheet(given)
  given.width, given.modal, given.active = 940, 0.5, false
  return Window(given)
end

local function RoundButton(given)
  local picture, text = given.picture, given.text
  given.text = nil
  given.picture = "ui/" .. picture
  given[#given + 1] = Text { "Text", text = text, style = "on_picture", left = -20, right = -20, bottom = -34, height = 48 }
  return Button(given)
end

local function AccountPanel()
  local function line(label, text, input, y, given)
    given[1], given.top, given.left, given.right = input, y, 190, 60
    return Text { label, text = text, style = "heading", align = "left", left = 64, top = y, width = 130, height = 104 }, Field(given)
  end
  local name_label, name = line("Tex_User_tips", 1111, "InputField_user", 190, { placeholder = "英文字母和数字", limit = 32 })
  local password_label, password =
    line("Tex_Password_tips", 1112, "InputField_password", 322, { placeholder = "不要告诉别人", limit = 32, password = true })
  return Paper(Soft { "AccountPanel", width = 900, height = 690, y = 10,
    Text { "TitleText", text = 1121, style = "title", left = 80, right = 80, top = 74, height = 80 },
    name_label, name, password_label, password,
    Columns { "Buttons", left = 60, right = 60, bottom = 76, height = 124, spacing = 40, align = { "center", "middle" },
      PlainButton { "Btn_register", Text { "Tex_register", text = 1109, style = "button_plain" } },
      MainButton { "Btn_login", Text { "Tex_login", text = 1108, style = "button" } },
    },
  })
end

local function LoginPanel()
  return Node { "LoginPanel",
    TipPlace { "ToastPlace", top = 451 },
    Image(BelowNotch { "Name", picture = "builtin/title", top = 30, scale = 0.9 }),
    AccountPanel(),

    Image { "Server_bg", picture = "common/plate", width = 700, height = 112, bottom = 290,
      Text { "Text", text = 1110, style = "note", left = 40, width = 110 },
      Button { "ServerBtn", colour = { "white", 0 },
        Image { "ServerIcon", picture = "common/empty", width = 64, height = 64, left = 150 },
        Text { "ServerNameText", style = "heading", align = "left", wrap = false, left = 226, right = 210 },
        Text { "Text", text = 1123, style = "link", align = "right", right = 44, width = 180 },
      },
    },
    RoundButton { "AccountBtn", picture = "account", text = 1120, x = -400, bottom = 150 },
    MainButton { "GameStartBtn", width = 560, height = 150, bottom = 136, Text { "Text", text = 1122, style = "button_large" } },
    RoundButton { "AnnouncementButton", picture = "announcement", text = 1106, x = 400, bottom = 150 },

    TickBox { "ServiceToggle", text = 1107, style = "on_picture", size = 30, on = true, x = -90, width = 300, bottom = 44 },
    Button { "ServiceButton", colour = { "white", 0 }, width = 200, height = 96, x = 160, bottom = 44,
      Text { "Text", text = "《小馆公约》", style = "on_picture", size = 30, colour = "glow", align = "left" },
    },
  }
end

local function ServerPanel()
  local legend = { "Legend", left = 60, right = 60, bottom = 42, height = 80, align = { "center", "middle" }, spacing = 12 }
  for state = 1, 4 do
    legend[#legend + 1] = Node { "State" .. state, width = 180, height = 70,
      Image { "Icon", picture = "icon/server_icon_" .. state, left = 26, width = 48, height = 48 },
      Text { "Name", text = 1101 + state, style = "note", align = "left", left = 82 },
    }
  end
  return Sheet { "ServerPanel", height = 900, ribbon = "Tilte", title_name = "Text", title = 1119,
    Image { "Tray", picture = "common/field", left = 46, width = 286, top = 104, bottom = 140 },
    ToggleGroup { "BlockChoice", width = 0, height = 0 },
    Scroll { "Blocks", left = 60, width = 258, top = 118, bottom = 154,
      Rows { "BlockRoot", long = true, controls = "x", spacing = 14,
        Template(Toggle { "BlockToggle", picture = "common/row", height = 108, mark = "On", group = "BlockChoice",
          Image { "On", picture = "common/row_on", fill = true, touch = false },
          Text { "Name", style = "heading", size = 38, wrap = false, left = 16, right = 16 },
        }),
      },
    },
    -- The first server covers it.
    Text { "None", text = "还没有街道亮灯。", style = "hint", left = 352, right = 56, top = 104, height = 108 },
    Scroll { "Servers", left = 352, right = 56, top = 104, bottom = 140,
      Rows { "ServerRoot", long = true, controls = "x", spacing = 14,
        Template(Button { "ServerModule", picture = "common/row", height = 108,
          Image { "StateImg", picture = "icon/server_icon_1", left = 28 },
          Text { "Name", style = "heading", size = 38, align = "left", wrap = false, left = 116, right = 28 },
        }),
      },
    },
    Columns(legend),
  }
end

local function AnnouncementPanel()
  return Sheet { "AnnouncementPanel", height = 1160, title_name = "TilteText", title = 1106,
    Node { "Title", top = 96, left = 80, right = 300, height = 80, Text { "Text", text = 1125, style = "title", align = "left" } },
    Image { "Img", picture = "ui/board", right = 60, top = 60, Text { "Text", text = 1127, style = "count", left = 26, right = 26, top = 64, height = 50 } },
    Scroll { "List", left = 80, right = 80, top = 250, bottom = 170,
      Rows { "Root", long = true, controls = "xy", spacing = 34,
        Template(Text { "AnnouncementModule", align = "left", valign = "top", overflow = "show", wrap = true }),
      },
    },
    Text { "Text2", text = 1126, style = "hint", align = "right", left = 80, right = 90, bottom = 76, height = 60 },
  }
end

local terms = [[<b>一、账号</b>
账号和密码由你自己保管。请不要把密码告诉别人，小馆的伙计也不会向你要密码。

<b>二、待客之道</b>
聊天和起名时请互相尊重。伤人的、骗人的、违法的话，小馆会擦掉；屡次不改的，小馆会请他离开。

<b>三、公平营业</b>
请不要使用改动游戏的工具，也不要买卖账号。这样得来的东西，小馆可以收回。

<b>四、休息</b>
经营之余记得休息。未满十八岁的店长，营业时间和消费按国家的规定办理。

<b>五、你的资料</b>
小馆只保存让你能继续经营所需要的资料，不会把它们卖给别人。

<b>六、改动</b>
公约有改动时，会贴在公告板上。]]

local function ServicePanel()
  return Sheet { "ServicePanel", height = 1380, title = "小馆公约",
    Scroll { "List", left = 80, right = 80, top = 110, bottom = 80,
      Rows { "Content", long = true, controls = "xy",
        Text { "Terms", text = terms, align = "left", valign = "top", overflow = "show", wrap = true },
      },
    },
  }
end

-- A page of the opening story; a tap anywhere goes on.
local function StoryPage(name)
  return Button { name, colour = "nightShade", shrinks = false, active = false,
    Image { "Lantern", picture = "builtin/notice", top = 300 },
    Text { "Content", colour = "paper", size = 44, spacing = 1.5, left = 120, right = 120, top = 800, bottom = 420 },
    Text { "Tip", text = 1010, style = "hint", bottom = 160, height = 60 },
  }
end

local function InitPanel()
  return Node(Soft { "InitPanel", active = false,
    Image { "Room", picture = "builtin/room", fill = true },
    StoryPage "Story01",
    StoryPage "Story02",
    Node { "InitUserPanel",
      Image { "Hostess", picture = "ui/host", left = 60, bottom = 690 },
      Image { "Frame", picture = "ui/bubble", right = 24, bottom = 1030,
        Text { "Text", text = 1118, style = "heading", spacing = 1.2, left = 60, right = 40, top = 20, bottom = 40 },
      },
      Image { "Counter", picture = "ui/counter", bottom = 0 },
      Paper { "GuestBook", width = 980, height = 500, bottom = 110,
        Field { "SetNameInput", placeholder = "写下你的名字", limit = 24, left = 80, right = 230, top = 96, height = 124 },
        Button { "RandomBtn", picture = "ui/dice", right = 80, top = 96 },
        Columns { "Buttons", left = 60, right = 60, bottom = 84, height = 124, spacing = 40, align = { "center", "middle" },
          PlainButton { "BackBtn", text = 1009 },
          MainButton { "ConfirmBtn", text = 1006 },
        },
      },
    },
  })
end

return Node { "LoginUIForm",
  -- Catches the touches too: the form can't be tapped away.
  Image { "Sky", colour = "#33506b", fill = true },
  Image { "Street", picture = "builtin/loading_background", bottom = 0 },
  Node { "Tip", left = 20, right = 20, bottom = 8, height = 40, Text { "Text", text = 1124, style = "on_picture", size = 24 } },
  LoginPanel(),
  InitPanel(),
  ServerPanel(),
  AnnouncementPanel(),
  ServicePanel(),
}
