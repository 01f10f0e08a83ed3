-- What lies over the restaurants all the time. They are what counts, so most of it is put away until it is wanted, and
-- only what comes next has the colour of what should be tapped.

-- On what a level has opened, until it was looked into. `features`: its key in the table "function", or those of a group.
local function Fresh(features, given)
  given = given or {}
  table.insert(given, 1, "Dot")
  given.active = true
  return Node { "Fresh", components = { Component "View.FreshDot" { features = features } }, Dot(given) }
end

-- A picture with a word below it. `dot` names its dot, `lock` the lock over it, `fresh` the feature that a level opens.
-- outside: no paper lies below it.
local function Feature(given)
  local picture, text, dot, lock, fresh, outside = given.picture, given.text, given.dot, given.lock, given.fresh, given.outside
  given.picture, given.text, given.dot, given.lock, given.fresh, given.outside = nil, nil, nil, nil, nil, nil
  local parts = { Image { "Picture", picture = picture, width = 104, height = 104, top = 0, keeps_shape = true } }
  if text then parts[2] = Text { "Name", text = text, style = outside and "on_picture" or "heading", size = 28, wrap = false, left = -8, right = -8, bottom = 0, height = 44 } end
  for _, part in ipairs(given) do if type(part) ~= "string" then parts[#parts + 1] = part end end
  if fresh then parts[#parts + 1] = Fresh(fresh) end
  if dot then parts[#parts + 1] = Dot(dot) end
  if lock then parts[#parts + 1] = Image { lock, picture = "common/lock", right = -6, top = 44, active = false, touch = false } end
  for i = #given, 2, -1 do given[i] = nil end
  for _, part in ipairs(parts) do given[#given + 1] = part end
  given.colour, given.width, given.height = { "white", 0 }, given.width or 124, given.height or 144
  return Button(given)
end

-- Lies under what was unfolded, and is as large as that.
local function Tray(given)
  local group = given.group
  given.group = nil
  given.picture = "ui/tray"
  given.components = { group, Component "Engine.SizeFitter" { width = true, height = true } }
  return Image(given)
end

-- A tab: the toggle, what it shows, and the lock that covers it.
local function Tab(name, picture, text, fresh, dot)
  local tab = { name .. "Root", width = 152, height = 182,
    Toggle { name .. "Toggle", colour = { "white", 0 }, fill = true, mark = "Chosen", group = "Tabs", on = name == "Main",
      Image { "Chosen", picture = "ui/chosen", left = 2, right = 2, top = 4, bottom = -8, touch = false },
      Image { "Picture", picture = picture, width = 98, height = 98, top = 24 },
      Text { "Name", text = text, style = "on_picture", size = 30, wrap = false, left = 4, right = 4, bottom = 10, height = 46 },
    },
  }
  if fresh then tab[#tab + 1] = Fresh(fresh, { right = 14, top = 14 }) end
  if dot then tab[#tab + 1] = Dot { dot, right = 14, top = 14 } end
  if name ~= "Main" then
    tab[#tab + 1] = Button { name .. "Lock", colour = { "white", 0 }, active = false, shrinks = false,
      Image { "Picture", picture = "common/lock", right = 12, top = 62 },
    }
  end
  return Node(tab)
end

-- On or off, told by a small mark.
local function Switch(name, picture, text, left)
  return Toggle { name, colour = { "white", 0 }, left = left, width = 124, top = 20, height = 180,
    Image { "Picture", picture = picture, width = 104, height = 104, top = 0 },
    Text { "Name", text = text, style = "heading", size = 26, wrap = false, left = -8, right = -8, top = 100, height = 40 },
    Node { "TurnOn", active = false, width = 84, height = 40, bottom = 0, Image { "Back", picture = "ui/strip", colour = "leaf", fill = true }, Text { "Text", text = 3609, style = "count", size = 26 } },
    Node { "TurnOff", width = 84, height = 40, bottom = 0, Image { "Back", picture = "ui/strip", fill = true }, Text { "Text", text = 3610, style = "count", size = 26 } },
  }
end

-- Brings back what was put away at an edge, and puts it away again.
local function Handle(given)
  local turned = given.turned
  given.turned = nil
  given.colour, given.width, given.height = { "white", 0 }, 110, 120
  local function arrow() return Image { "Picture", picture = "ui/handle", [turned and "right" or "left"] = 0, turn = turned and 180 or 0 } end
  table.insert(given, 2, Node { "TurnOn", arrow() })
  table.insert(given, 3, Node { "TurnOff", active = false, arrow() })
  return Toggle(given)
end

local function Count(name, text)
  return Text(Soft { name, text = text, active = false, style = "countdown", width = 900, height = 420, y = 160 })
end

local title = Node { "TitleRoot", top = 0, height = 240,
  Image { "TitleFrame", picture = "ui/beam", left = 0, right = 0, top = 0, height = 132 },
  Node { "TitleDetailRoot", left = 0, width = 1080, top = 0, height = 240,
    Node { "SignRoot", alpha = 1,
      Image { "ShopSign", picture = "ui/shop_sign", left = 182, width = 320, top = 106, height = 142,
        Text { "ChainsNameText", style = "heading", size = 32, align = "left", wrap = false, left = 30, right = 112, top = 34, height = 52 },
        Text { "ChainsLevelText", style = "heading", size = 32, colour = "accentShade", align = "right", wrap = false, right = 28, width = 84, top = 34, height = 52 },
        Slider { "ExpSlider", left = 62, right = 28, bottom = 20, height = 34, interactable = false, bar = "Bar",
          Image { "Back", picture = "common/trough", fill = true },
          Mask { "Way", picture = "common/bar", shows = false, left = 4, right = 4, top = 4, bottom = 4, Image { "Bar", colour = "leaf" } },
          Text { "ExpSliderText", style = "count", size = 24, wrap = false },
        },
        Image { "ExpIcon", picture = "icon/exp_icon", left = 20, bottom = 12, width = 50, height = 50 },
      },
      Strip { "ComfortRoot", value = "ComfortValue", picture = "common/cushion", right = 22, width = 168, top = 128 },
      Strip { "ScoreRoot", value = "ScoreValue", picture = "icon/exp_icon", active = false, right = 22, width = 168, top = 128 },
      Button { "LikeRiseBtn", colour = { "white", 0 }, right = 206, width = 168, top = 128, height = 60, ThumbRoom(),
        Image { "Strip", picture = "ui/strip", fill = true, touch = false },
        Image { "RiseIcon", picture = "ui/more", left = 16 },
        Image { "DownIcon", picture = "ui/less", left = 16, active = false },
        Text { "LikeRiseValueText", style = "count", wrap = false, left = 56, right = 16 },
        Text { "RaiseDownTip", text = "舒适不够", active = false, style = "on_picture", size = 24, wrap = false, left = -30, right = -30, top = 60, height = 40 },
      },
    },
    Button { "NextLevelBtn", colour = { "white", 0 }, active = false, left = 190, width = 304, top = 240, height = 56, ThumbRoom(),
      Image { "Strip", picture = "ui/strip", fill = true, touch = false },
      Image { "NextLevelReady", picture = "common/button_glow", fill = true, touch = false },
      Text { "NextLevelText", style = "count", size = 28, wrap = false, left = 16, right = 16 },
    },
    Button { "HeadFrame", colour = { "white", 0 }, left = 14, top = 16, width = 188, height = 196,
      Image { "Img_Head", picture = "icon/head_1", width = 162, height = 162, y = 4 },
      Image { "Ring", picture = "ui/head_ring" },
    },
    Text { "Tex_Role_Name", style = "on_picture", size = 32, wrap = false, touch = true, left = 8, width = 176, top = 204, height = 50 }, -- the beam is for what was gained
  },
  Purse { "TitleGold", class = "View.InfoItem", right = 286, width = 248, top = 16 },
  Purse { "TitleDiamond", class = "View.InfoItem", right = 22, width = 248, top = 16, Button { "ItemSourceBtn", colour = { "white", 0 } } },
  Purse { "TitleCardExp", class = "View.InfoItem", right = 22, width = 248, top = 16 },
  Purse { "FeverGold", class = "View.InfoItem", right = 22, width = 300, top = 16 },
  Node(Soft { "FeverTimeRoot", active = false, width = 360, top = 130, height = 130,
    Image { "Back", picture = "common/toast", fill = true },
    Text { "Text", text = 4417, style = "note", top = 18, height = 36 },
    Text { "FeverTimeText", style = "heading", top = 50, height = 56 },
  }),
}

local top = Node { "TopRoot", top = 268, height = 460,
  Tray { "TopBtnRoot", right = 14, width = 800, top = 24, height = 300, pivot = { 1, 1 },
    group = Component "Engine.GridGroup" { cell = { x = 112, y = 148 }, spacing = { x = 4, y = 4 }, columns = 7, padding = { left = 18, right = 18, top = 14, bottom = 12 } }, -- two rows end above the other tray
    Feature { "SignBtn", picture = "ui/sign", text = 1201, dot = "SignRedDot" },
    Feature { "DailyTaskBtn", picture = "ui/daily", text = 1202, dot = "DailyTaskRedDot", fresh = "dailyTask" },
    Feature { "AchievementTaskBtn", picture = "ui/achievement", text = 1203, dot = "AchievementTaskRedDot", fresh = "achievement" },
    Feature { "ShopBtn", picture = "ui/shop", text = 1204 },
    Feature { "MonthCardBtn", picture = "ui/month", text = 1205 },
    Feature { "LotteryBtn", picture = "icon/lottery_icon", text = 1206, dot = "LotteryRedDot", fresh = "lottery_sys" },
    Feature { "PayActivityBtn", picture = "ui/activity", text = 1208, dot = "PayActivityRedDot", fresh = "payActivity" },
    Feature { "Btn_Fund", picture = "ui/fund", text = 1209, dot = "FundRedDot", fresh = "grow_fund" },
    Feature { "Btn_Recharge", picture = "icon/diamond_icon", text = 1207, dot = "PayRedDot" },
    Feature { "Btn_SevenDay", picture = "ui/seven", text = 1210, dot = "SevenRedDot" },
    Feature { "Btn_FirstCharge", picture = "ui/first", text = 1211, dot = "FirstChargeRedDot" },
    Button { "OnlineAwardBtn", colour = { "white", 0 }, width = 124, height = 150,
      Image { "Picture", picture = "ui/online", width = 104, height = 104, top = 0 },
      Text { "OnlineAwardTitleText", text = 1212, active = false, style = "on_picture", size = 28, height = 10, top = 0 },
      Text { "OnlineAwardText", style = "heading", size = 28, wrap = false, left = -8, right = -8, bottom = 6, height = 44 },
      Dot "OnlineAwardRedDot",
    },
    Feature { "SurveyBtn", picture = "ui/survey", text = "意见簿" },
    Feature { "CollectOnBtn", picture = "common/up", text = "收起" },
  },
  Feature { "CollectOffBtn", picture = "ui/presents", text = "福利", outside = true, right = 18, top = 0, active = false, Fresh "dailyTask achievement lottery_sys payActivity grow_fund", Dot "RedDot" },
}

local left = Node(BelowNotch { "LeftRoot", left = 0, width = 150, top = 300, height = 330,
  Node { "LeftCollectionRoot",
    Feature { "MailBtn", picture = "ui/mailbox", text = 1217, outside = true, dot = "MailRedDot", top = 0 },
    Feature { "SetUpBtn", picture = "ui/settings", text = 1218, outside = true, top = 164 },
  },
  Handle { "LeftCollectionToggle", on = true, left = 150, top = 0, Dot { "LeftCollectionRedDot", right = 40, top = 0 } },
})

-- Slides out to the right.
local conveniences = Node { "MidRightRoot", right = 0, width = 460, top = 428, height = 212,
  Image { "Back", picture = "ui/tray", left = 0, right = -40, top = 0, bottom = 0, touch = false },
  Switch("AutoOrderToggle", "ui/order", 1214, 24),
  Switch("AutoSolicitToggle", "ui/invite", 1213, 168),
  Feature { "AutoPickupBtn", picture = "ui/pickup", left = 312, top = 20, Text { "Text", text = 1215, style = "heading", size = 26, wrap = false, left = -8, right = -8, bottom = 2, height = 44 } },
  Handle { "MidRightCollectionToggle", right = 460, top = 40, turned = true },
}

local right = Node { "RightRoot", right = 0, width = 190, bottom = 350, height = 980,
  Tray { "RightCollectionRoot", right = 12, width = 160, bottom = 186, height = 700, pivot = { 1, 0 },
    group = Component "Engine.VerticalGroup" { spacing = 4, padding = { left = 18, right = 18, top = 18, bottom = 14 } },
    Feature { "ExpandBtn", picture = "ui/expand", text = 1220, dot = "ExpendRedDot" },
    Feature { "FurnitureBtn", picture = "icon/table_double_chestnut", text = 1221, dot = "FurnitureRedDot" },
    Feature { "ManageBtn", picture = "ui/staff", text = 1222, dot = "ManageRedDot" },
    Feature { "FoodBtn", picture = "icon/food_soup", text = 1223, dot = "FoodRedDot" },
    Feature { "CustomerBtn", picture = "ui/regulars", text = 1224, dot = "CustomerRedDot", fresh = "customer" },
  },
  Toggle { "RightCollectionToggle", colour = { "white", 0 }, on = true, right = 18, width = 150, bottom = 0, height = 176,
    Image { "Back", picture = "ui/disc", width = 146, height = 150, top = -4 },
    Image { "Picture", picture = "ui/run", width = 106, height = 106, top = 14 },
    Text { "Name", text = 1219, style = "on_picture", size = 32, wrap = false, bottom = 0, height = 46 },
    Fresh("customer", { right = 8, top = 0 }),
    Dot { "RoleManageRedDot", right = 8, top = 0 },
  },
}

local task = Node { "MainTaskRoot", left = 18, width = 820, bottom = 204, height = 128,
  Node { "MainTask", class = "View.InfoMainTask", active = false,
    Image { "Paper", picture = "common/row", left = -4, right = -4, top = -4, bottom = -8 },
    Text { "Title", text = 1228, style = "note", align = "left", wrap = false, left = 34, width = 300, top = 14, height = 36 },
    Text { "TaskValueText", align = "left", size = 34, left = 34, right = 232, top = 48, height = 68 },
    Button { "ReceiveBtn", picture = "common/button", active = false, right = 20, width = 190, height = 96, Text { "Text", text = 1229, style = "button", size = 36 } },
    Button { "GotoBtn", picture = "common/button", right = 20, width = 190, height = 96, Text { "Text", text = 1230, style = "button", size = 36 } },
    Node { "Complete", active = false, width = 0, height = 0, Text { "Text", text = 1229, active = false } },
    Node { "NotComplete", width = 0, height = 0, Text { "Text", text = 1230, active = false } },
    Node { "ClickEffectRoot", active = false, right = 60, width = 110, height = 110, Image { "ClickEffectObj", picture = "common/guide_ring", touch = false } },
  },
  Node { "EmptyMainTaskRoot", active = false,
    Image { "Strip", picture = "ui/strip", left = 0, right = 260, bottom = 20, height = 72, touch = false },
    Text { "Text", text = 1243, style = "on_picture", size = 30, left = 20, right = 280, bottom = 20, height = 72 },
  },
}

-- On pages the game lowers it to the tabs.
local chat = Node { "ChatPlace", left = 0, right = 0, bottom = 0, height = 0,
  Button { "WorldChatBtn", colour = { "white", 0 }, left = 18, width = 152, bottom = 354, height = 60, ThumbRoom(),
    Image { "Strip", picture = "ui/strip", left = 0, width = 152, height = 60, touch = false },
    Image { "Picture", picture = "ui/chat", width = 54, height = 54, left = 12 },
    Text { "TitleText", text = 1249, style = "on_picture", size = 28, align = "left", wrap = false, left = 74, width = 70 },
    Image { "LastLine", picture = "ui/strip", active = false, touch = false, left = 334, width = 384, bottom = 0, height = 80,
      Text { "Content", size = 28, colour = "white", align = "left", spacing = 1, overflow = "dots", left = 24, right = 20, top = 4, bottom = 6 },
    },
    Dot { "RedDot", right = -12, top = -12 },
  },
}

local tabs = Node { "BottomRoot", bottom = 0, height = 190,
  Image { "Bar", picture = "ui/tabs", left = 0, right = 0, bottom = 0, height = 190 },
  ToggleGroup { "Tabs", width = 0, height = 0 },
  Columns { "Row", left = 8, right = 8, bottom = 0, height = 182, align = { "center", "bottom" },
    Tab("Main", "ui/home", 1231),
    Tab("Building", "ui/street", "街区", "building", "BuildingRedDot"),
    Tab("Partner", "ui/partners", 1232, "partner", "PartnerRedDot"),
    Tab("Adventure", "ui/adventure", 1233, "adventure"),
    Tab("Arena", "ui/arena", 1234, "arena"),
    Tab("Backpack", "ui/bag", 1235),
    Tab("Extra", "ui/extra", 1236, "explore raise dungeon rank exhibition talent", "ExtraRedDot"),
  },
}

local extra = Node { "ExtraPanel", active = false, left = 190, right = 190, bottom = 610, height = 500,
  Paper { "Sheet", left = -20, right = -20, top = -20, bottom = -20 },
  Grid { "Features", left = 40, right = 40, top = 56, bottom = 0, cell = { 124, 160 }, spacing = 74, columns = 3, align = { "center", "top" },
    Feature { "ExploreBtn", picture = "ui/explore", text = "探索", lock = "ExploreLock", fresh = "explore" },
    Feature { "RaiseBtn", picture = "ui/raise", text = "小灶", lock = "RaiseLock", fresh = "raise", dot = "ChildRaiseRedDot" },
    Feature { "DungeonBtn", picture = "ui/dungeon", text = "地窖", lock = "DungeonLock", fresh = "dungeon" },
    Feature { "RankBtn", picture = "ui/rank", text = "排行", lock = "RankLock", fresh = "rank", dot = "RankRedDot" },
    Feature { "ExhibitionBtn", picture = "icon/fair_ticket_icon", text = "美食节", lock = "ExhibitionLock", fresh = "exhibition" },
    Feature { "TalentTreeBtn", picture = "icon/talent_icon", text = "天赋", lock = "TalentTreeLock", fresh = "talent", dot = "TalentRedDot" },
  },
  Node { "NotOpenYet", active = false, Feature { "GuildBtn", picture = "ui/guild", text = "商会", lock = "GuildLock", dot = "GuildRedDot" } },
}

local fever = {
  DiscButton { "FeverBtn", picture = "ui/fever", text = "高峰", right = 190, bottom = 352,
    Fresh("fever", { right = 8, top = 0 }),
    Node(Soft { "FeverFrame", active = false, right = 116, y = 44, width = 380, height = 110,
      Image { "Back", picture = "common/toast", fill = true, touch = false },
      Text { "FeverDescription", text = 4416, size = 32, left = 24, right = 24, bottom = 8 },
    }),
  },
  Ribbon(Soft { "FeverTip", text = 4416, active = false, width = 620, bottom = 130 }),
  Button(Soft(BelowNotch { "FeverExitBtn", picture = "common/close", active = false, right = 30, top = 140 })),
  Count("FeverNumThree", "3"), Count("FeverNumTwo", "2"), Count("FeverNumOne", "1"), Count("FeverGo", "开门！"),
}

-- Lies over the restaurant's sign, where it hides nobody.
local function Notice(given)
  given.right, given.width, given.height = 20, 880, 140
  given[#given + 1] = Paper { "Sheet", fill = -20 }
  given[#given + 1] = ItemCell { "InfoItem", count = false, left = 18, width = 108, height = 108 }
  given[#given + 1] = Text { "TitleText", style = "heading", size = 40, align = "left", wrap = false, left = 150, width = 400, top = 14, height = 52 }
  given[#given + 1] = Text { "ContentText", align = "left", size = 32, left = 150, right = 20, top = 68, height = 52 }
  given[#given + 1] = Text { "DescriptionText", style = "note", align = "right", wrap = false, right = 34, width = 280, top = 18, height = 44 }
  given.class, given.alpha, given.active = "View.InfoNotice", 1, false
  return Node(given)
end

local bubbles = {
  Node { "FoodTip", class = "View.FoodTipUIForm", active = false, left = 10, width = 140, bottom = 430, height = 140,
    Button { "Wish", picture = "common/pill", left = 92, width = 196, height = 74, shrinks = false,
      Image { "Dish", picture = "common/empty", left = 54, width = 62, height = 62, keeps_shape = true, touch = false },
      Text { "PortionsText", style = "heading", size = 34, wrap = false, align = "left", left = 122, right = 8 },
    },
    Button { "Click", picture = "common/round",
      Mask { "Round", picture = "common/round", shows = false, fill = 6, touch = false, Image { "Icon", picture = "common/empty", left = 8, right = 8, top = 10, bottom = 6, keeps_shape = true } },
      Image { "Rim", picture = "common/rim", fill = -2, touch = false },
      Image { "Pot", picture = "icon/AI_cook_event", width = 76, height = 76, right = -14, bottom = -8, touch = false },
    },
  },
  Node { "NoticeTipUIForm", class = "View.NoticeTipUIForm", active = false,
    -- It comes out from behind the beam, where what has just been won is told.
    Node(BelowNotch { "BelowBeam", left = 0, right = 0, top = 112, bottom = 0, components = { Component "Engine.Clip" {} }, Notice { "InfoNotice", top = -140, pivot = { 0.5, 0 } } }),
    Notice(BelowNotch { "SideNotice", top = 112 }),
  },
  Node { "EffectRoot", width = 0, height = 0 },
  Template(Node { "EffectModule", width = 90, height = 90, Image { "ItemIcon", picture = "common/empty", keeps_shape = true } }),
  Node { "LikeRisePanel", active = false,
    Button { "ExitBtn", colour = { "shadow", 0.4 }, shrinks = false },
    Paper { "Sheet", touch = false, width = 900, height = 560, Text { "LikeRiseText", align = "left", valign = "top", spacing = 1.5, left = 80, right = 80, top = 130, bottom = 60 } },
    Ribbon { "Title", text = 1264, y = 252, touch = false }, Image { "Cross", picture = "common/close", x = 408, y = 238, touch = false },
  },
}

local test = Node { "_DevelopTest", active = false, width = 900, height = 420, y = 300,
  PlainButton { "Btn_Pop", text = "测试", top = 0, width = 240 },
  Node { "Input_bg", left = 0, right = 0, top = 130, height = 290,
    Paper { "Sheet", left = -20, right = -20, top = -20, bottom = -20 },
    Field { "InputField_PropID", placeholder = "物品，或者 pay 和编号", left = 50, right = 50, top = 40 },
    Field { "InputField_PropNum", placeholder = "数量", left = 50, right = 330, top = 160 },
    MainButton { "Btn_Send", text = "发送", right = 50, width = 250, top = 154, height = 116 },
  },
}

return Node { "MainCity_Info",
  Node { "MidRoot",
    conveniences,
    DiscButton { "Btn_Shops", picture = "ui/shops", right = 31, bottom = 196 }, -- beside the task
    fever[1],
    Button { "FriendBtn", picture = "ui/strip", left = 184, width = 152, bottom = 354, height = 60, ThumbRoom(),
      Image { "Picture", picture = "ui/friends", width = 54, height = 54, left = 12, touch = false },
      Text { "Text", text = "好友", style = "on_picture", size = 28, align = "left", wrap = false, left = 74, width = 70 },
      Dot { "RedDot", right = -6, top = -12 },
    },
  },
  left, right, title, top,
  fever[2], fever[3], task, chat,
  extra, tabs,
  bubbles[1], bubbles[2], bubbles[3], bubbles[4], bubbles[5],
  TipPlace { "ToastPlace", top = 298 }, TipPlace { "GainPlace", left = 784, top = 166 }, TipPlace { "ItemsPlace", left = 425, top = 54 },
  fever[4], fever[5], fever[6], fever[7],
  test,
}
