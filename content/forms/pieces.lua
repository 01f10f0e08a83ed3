-- Pieces that many layouts share. Each is a function like the kinds of the layout language itself, takes the same
-- properties, and may be given others than its own defaults.

local function with(defaults, given)
  for name, value in pairs(defaults) do
    if given[name] == nil then given[name] = value end
  end
  return given
end

local function take(given, name)
  local value = given[name]
  given[name] = nil
  return value
end

local function named(given, name)
  if type(given[1]) ~= "string" then table.insert(given, 1, name) end
  return given
end

local function add_component(given, component)
  given.components = given.components or {}
  table.insert(given.components, component)
  return given
end

-- Comes up softly, with all that it holds, whenever it is shown. `how` has the fields of Engine.Appear.
function Soft(given, how)
  given.alpha = 1
  return add_component(given, Component "Engine.Appear"(how or {}))
end

-- While it is shown, it also covers the toasts.
function OverTips(given) return add_component(given, Component "UIFW.OverTips" {}) end

-- Hangs below the display's cut-out, or begins there. For what lies at the upper edge and isn't moved by the form itself.
function BelowNotch(given) return add_component(given, Component "UIFW.BelowNotch" {}) end

-- A picture that covers a page only in a window of 9:16. `rise` and `growth` are those in the tallest.
function InTallWindow(given, how) return add_component(given, Component "UIFW.InTallWindow"(how)) end

-- A sheet of paper. Its picture reaches 20 units beyond the paper, for the shadow.
function Paper(given)
  return Image(with({ picture = Shared "panel" }, given))
end

-- What to do next. A window has one of these at most; everything else is a PlainButton.
function MainButton(given)
  return Button(with({ picture = Shared "button", width = 340, height = 124 }, given))
end

function PlainButton(given)
  return Button(with({ picture = Shared "button_plain", style = "button_plain", width = 340, height = 124 }, given))
end

function Field(given)
  return Input(with({ picture = "common/field", height = 104 }, given))
end

function CloseButton(given)
  return Button(with({ picture = "common/close" }, named(given, "ExitBtn")))
end

-- For a button that is lower than a thumb: it is hit beside its edges, too.
function ThumbRoom() return Image { "ThumbRoom", colour = { "white", 0 }, fill = -16 } end

-- Leads back, at the upper left. In all that follows, `label` names the text.
function BackButton(given)
  local label, text = take(given, "label") or "Text", take(given, "text")
  given[#given + 1] = Image { "Arrow", picture = "ui/back", left = 30, y = 7, touch = false }
  given[#given + 1] = Text { label, text = text, style = "button_plain", align = "left", left = 106, right = 20, top = 0, height = 94 }
  return Button(with({ picture = "common/button_plain", left = 28, top = 36, width = 300, height = 108 }, given))
end

-- The top of a page that fills the screen: a counter with the page's title, which leads back. `button` and `label` are called as
-- the game finds them; what else lies on it needs `room` at the right.
function Counter(given)
  local button, label, text, room = take(given, "button") or "ExitBtn", take(given, "label") or "Text", take(given, "text"), take(given, "room") or 0
  table.insert(given, 1, Button { button, colour = { "white", 0 }, left = 0, right = room, top = 30, height = 130, shrinks = false,
    Image { "Arrow", picture = "ui/back", left = 34, width = 70, height = 70, keeps_shape = true, touch = false },
    Text { label, text = text, style = "title", align = room > 0 and "left" or "center", left = 130, right = room > 0 and 20 or 130 },
  })
  given[#given + 1] = Node { "ToastPlace", top = 195, width = 0, height = 0 }
  given[#given + 1] = Node { "ItemsPlace", left = room > 0 and 545 or 850, top = 54, width = 0, height = 0 }
  return Image(with({ picture = "ui/counter_top", left = 0, right = 0, top = 0, height = 250, touch = true }, named(given, "Counter")))
end

-- A page that fills the screen, below a Counter. The game lowers the upper edge of what is in "Page" where the display has a
-- cut-out. What lies `over` it covers that too.
function CounterPage(given)
  local over = take(given, "over") or {}
  local page = { "Page", table.unpack(given, 2) }
  for i = #given, 2, -1 do given[i] = nil end
  given[2] = Image { "Wall", picture = "ui/wallpaper", mode = "tile", fill = true }
  given[3] = Image { "Top", colour = "paper", left = 0, right = 0, top = 0, height = 200, touch = false }
  given[4] = Node(page)
  for _, part in ipairs(over) do given[#given + 1] = part end
  return Node(given)
end

-- A picture on a disc and a word below it, where the world or a painted place lies behind.
function DiscButton(given)
  local picture, label, text = take(given, "picture"), take(given, "label") or "Text", take(given, "text")
  table.insert(given, 2, Image { "Disc", picture = "ui/disc", width = 112, height = 115, top = 0 })
  table.insert(given, 3, Image { "Picture", picture = picture, width = 82, height = 82, top = 14, keeps_shape = true })
  table.insert(given, 4, Text { label, text = text, style = "on_picture", size = 28, wrap = false, left = -8, right = -8, bottom = 0, height = 44 })
  return Button(with({ colour = { "white", 0 }, width = 124, height = 152 }, given))
end

-- A box to tick.
function TickBox(given)
  local text, style, size = take(given, "text"), take(given, "style") or "link", take(given, "size")
  given[#given + 1] = Image { "Box", picture = "common/box", left = 6, touch = false, Image { "Tick", picture = "common/tick", touch = false } }
  given[#given + 1] = Text { "Label", text = text, style = style, size = size, align = "left", left = 82, right = 0 }
  return Toggle(with({ colour = { "white", 0 }, height = 96, mark = "Box/Tick" }, given))
end

-- A row of tabs, each `each` wide, the first of them on: Tabs { "Tabs", each = 330, { "BondToggle", text = 1906, page = "Bond" }, … }.
-- A tab is a Toggle, and shows the node that its `page` names while it is on. What it has besides lies on it.
function Tabs(given)
  local each, size = take(given, "each"), take(given, "size")
  for i = 2, #given do
    local tab = given[i]
    table.insert(tab, 2, Image { "Selected", picture = "common/tab_on", fill = true, touch = false })
    table.insert(tab, 3, Text { "Text", text = take(tab, "text"), style = "heading", size = size or 38 })
    given[i] = Toggle(with({ picture = "common/tab", width = each, height = 92, mark = "Selected", group = given[1], on = i == 2 }, tab))
  end
  return Columns(with({ height = 92, spacing = 20, align = { "center", "middle" }, components = { Component "Engine.ToggleGroup" {} } }, given))
end

-- Something waits there. The game shows it.
function Dot(given)
  if type(given) == "string" then given = { given } end
  return Image(with({ picture = "common/dot", right = 2, top = -6, active = false, touch = false }, given))
end

function Ribbon(given)
  local label, text, rich = take(given, "label") or "Text", take(given, "text"), take(given, "rich")
  given[#given + 1] = Text { label, text = text, rich = rich, style = "ribbon", left = 70, right = 70, top = 8, height = 80 }
  return Image(with({ picture = "common/ribbon", width = 560 }, given))
end

-- Where a form keeps room for the middle of the toast ("ToastPlace"), of what has grown ("GainPlace") and of the lines of
-- gained items ("ItemsPlace"): where nothing is read or tapped.
function TipPlace(given)
  if given.top then BelowNotch(given) end
  return Node(with({ width = 0, height = 0 }, given))
end

-- Below the lowest window, and above the highest beside what the player owns; `gain` is another place for what has grown.
function WindowTips(gain)
  gain = gain or { -262, 914 }
  return Node { "WindowTips", TipPlace { "ToastPlace", y = -904 }, TipPlace { "GainPlace", x = gain[1], y = gain[2] } }
end

-- A whole form: a sheet of the given size in the middle of the screen, its title on a ribbon, a button to close it.
-- The button hangs directly below the form, where the game finds it before any other of its name. With `modal`, taps
-- beside the sheet go nowhere; without, they reach the mask, which closes the form. A number darkens what lies there. `ribbon` and `title_name` are for
-- forms whose title the game finds by another name.
function Window(given)
  local name, width, height = given[1], take(given, "width"), take(given, "height")
  local title, modal, y, gain = take(given, "title"), take(given, "modal"), take(given, "y") or 0, take(given, "gain")
  local ribbon, title_name = take(given, "ribbon") or "Ribbon", take(given, "title_name") or "TitleText"
  local sheet = { "Sheet", width = width + 40, height = height + 40, y = y }
  for i = 2, #given do sheet[i] = given[i] end
  for i = #given, 2, -1 do given[i] = nil end
  given[1] = name
  given[#given + 1] = modal and Image { "Cover", fill = true, colour = { "shadow", tonumber(modal) or 0 } } or nil
  given[#given + 1] = Paper(sheet)
  given[#given + 1] = Ribbon { ribbon, label = title_name, text = title, y = y + height / 2 - 8 }
  given[#given + 1] = CloseButton { x = width / 2 - 22, y = y + height / 2 - 22 }
  given[#given + 1] = WindowTips(gain)
  return Node(Soft(given))
end

-- Adds six clouds that cover the screen, and the toasts on it, while they are in its middle; `apart`, they wait beyond its
-- edges.
function Clouds(given, apart)
  local width, height = 2140, 1070
  for i, place in ipairs { { -1, 745 }, { 1, 690 }, { 1, -690 }, { -1, -760 }, { -1, -60 }, { 1, 20 } } do
    local side, y = place[1], place[2]
    given[#given + 1] = Image { "cloud_" .. i, picture = "ui/cloud", x = apart and side * 1800 or 0, y = 0, width = width, height = height,
      pivot = { 0.5 - side * 330 / width, 0.5 - y / height }, touch = false }
  end
  return InTallWindow(OverTips(given), { growth = 0.25 })
end

-- Buys something: the coin's picture in "Icon", the price in the node that `price` names.
function PriceButton(given)
  local price = take(given, "price") or "Price"
  given[#given + 1] = Image { "Icon", picture = take(given, "icon") or "icon/gold_icon", width = 64, height = 64, left = 34, y = 4 }
  given[#given + 1] = Text { price, style = "button", left = 104, right = 28 }
  return MainButton(given)
end

-- `count = false` for what there is one of. What the cell is given lies over the item.
local function add_item(given)
  local is_counted = take(given, "count") ~= false
  for i, part in ipairs {
    Image { "ItemFrame", picture = "icon/color_1", fill = true, touch = false },
    Image { "ItemIcon", picture = "common/empty", fill = 26, keeps_shape = true, touch = false },
    is_counted and Text { "ItemValue", style = "count", align = "right", left = 12, right = 18, bottom = 12, height = 40 } or nil,
  } do table.insert(given, i + 1, part) end
  return given
end

-- An item with its rank and count. The game fills it by these names.
function ItemCell(given)
  add_item(named(given, "InfoItem"))
  return Button(with({ class = "View.InfoItem", width = 160, height = 160, colour = { "white", 0 } }, given))
end

-- The same, for a cell whose tap the game answers with `sourceCallback`.
function SourceCell(given)
  named(given, "InfoItem")
  table.insert(given, 2, Button(add_item { "ItemSourceBtn", colour = { "white", 0 }, count = take(given, "count") }))
  return Node(with({ class = "View.InfoItem", width = 160, height = 160 }, given))
end

-- Another player, wherever there is one: portrait, name, restaurant and score. More may hang below. With
-- `restaurant = false`, where only the score is known. A name is what somebody typed, and its tags are letters.
function PersonCell(given)
  named(given, "InfoUser")
  local has_restaurant = take(given, "restaurant") ~= false
  for i, part in ipairs {
    Node { "Head", left = 0, width = 172, height = 172,
      Image { "Icon", picture = "icon/head_1", width = 120, height = 120, y = 4, touch = false },
      Image { "Ring", picture = "ui/head_ring", width = 144, height = 150, touch = false },
      Image { "MonthCardFrame", picture = "ui/month_ring", width = 172, height = 172, active = false, touch = false },
      Image { "YearCardFrame", picture = "ui/year_ring", width = 172, height = 172, active = false, touch = false },
    },
    Text { "Name", style = "heading", size = 36, rich = false, align = "left", wrap = false, left = 190, right = 10, top = has_restaurant and 12 or 36, height = 52 },
    Text { "Score", style = "link", size = 28, align = "left", wrap = false, left = 190, right = 10, top = has_restaurant and 108 or 92, height = 42 },
    has_restaurant and Text { "Description", style = "note", align = "left", wrap = false, left = 190, right = 10, top = 66, height = 42 } or nil,
  } do table.insert(given, i + 1, part) end
  return Node(with({ class = "View.InfoUser", height = 172 }, given))
end

-- Heads a part of a window. `name` is for titles that the game finds by another name.
function SectionTitle(given)
  local text = take(given, "text")
  given[#given + 1] = Text { take(given, "name") or "Text", text = text, style = "heading", align = "left", left = 34 }
  given[#given + 1] = Image { "Mark", colour = "tomato", left = 8, width = 10, height = 40 }
  given[#given + 1] = Image { "Line", colour = "paperEdge", left = 8, right = 8, bottom = 0, height = 4 }
  return Node(with({ height = 72, left = 0, right = 0 }, given))
end

-- A restaurant of the chain in a list: open, to be opened, or not yet within reach.
function ShopRow(given)
  named(given, "ExtendShopModule")
  for _, part in ipairs {
    Button { "btn_select", picture = "common/row", fill = true },
    Image { "dpkz_dtu_xz", picture = "common/row_on", fill = true, touch = false },
    Image { "dpkz_dtu_dt_bg", picture = "common/field", left = 20, width = 264, top = 18, bottom = 18,
      Image { "dpkz_dtu_dt", picture = "icon/shop_1", fill = 10, keeps_shape = true },
    },
    Image { "dpkz_dtu_d", picture = "common/field", left = 20, width = 264, top = 18, bottom = 18, touch = false,
      Image { "House", picture = "icon/shop_1", colour = { "white", 0.5 }, fill = 10, keeps_shape = true },
      Image { "Open", picture = "common/go" },
    },
    Image { "dpkz_dtu_dmh", picture = "common/field", left = 20, width = 264, top = 18, bottom = 18, touch = false,
      Image { "House", picture = "icon/shop_1", colour = { "white", 0.25 }, fill = 10, keeps_shape = true },
      Image { "Lock", picture = "common/lock" },
    },
    Text { "Tex_shopTitle", style = "heading", align = "left", left = 314, right = 90, top = 42, height = 66 },
    Text { "Tex_dpkz_wzd", style = "link", align = "left", left = 314, right = 90, top = 114, height = 56 },
    Text { "Tex_lvlNumTips", style = "note", align = "left", left = 304, right = 40, top = 110, height = 42 },
    Text { "Tex_lvlTips", style = "note", align = "left", left = 314, right = 40, top = 150, height = 42 },
    Image { "RedDot", picture = "common/dot", right = 24, top = 20 },
  } do
    given[#given + 1] = part
  end
  return Node(with({ class = "View.InfoShop", height = 226 }, given))
end

-- What something costs, or how much of it there is: an item's picture with its number, without a frame.
function PriceTag(given)
  given[#given + 1] = Image { "ItemIcon", picture = "icon/gold_icon", left = 8, width = 52, height = 52 }
  given[#given + 1] = Text { "ItemValue", style = "heading", size = 32, align = "left", left = 68, right = 4 }
  return Node(with({ class = "View.InfoItem", width = 200, height = 60 }, given))
end

-- How many the player has of an item and how many it takes, in red when these are too few. A tap leads to more.
function CostTag(given)
  given[#given + 1] = Button { "ItemSourceBtn", colour = { "white", 0 }, top = -16, bottom = -16 }
  given[#given + 1] = Image { "ItemIcon", picture = "icon/gold_icon", left = 4, width = 60, height = 60, keeps_shape = true, touch = false }
  given[#given + 1] = Text { "ItemValueCost", style = "heading", size = 32, align = "left", wrap = false, left = 72, right = 4 }
  return Node(with({ class = "View.InfoCost", width = 240, height = 64 }, named(given, "InfoCost")))
end

-- The same with the item's rank, as a cell.
function CostCell(given)
  local width = given.width or 160
  given[#given + 1] = Button(add_item { "ItemSourceBtn", count = false, colour = { "white", 0 }, top = 0, height = width })
  given[#given + 1] = Text { "ItemValueCost", style = "heading", size = 32, wrap = false, left = -10, right = -10, bottom = 0, height = 46 }
  return Node(with({ class = "View.InfoCost", width = width, height = width + 50 }, named(given, "InfoCost")))
end

-- A number to pick: less and more, which repeat while held, and a slider below the number or, with `field`, a place to
-- type it in. `number = false` for forms that write it themselves. All are called as the game finds them; the form binds
-- the whole as an AmountPicker.
function Amount(given)
  local less, more = take(given, "less") or "ReduceBtn", take(given, "more") or "IncreaseBtn"
  local field, slider, number = take(given, "field"), take(given, "slider") or "Slider", take(given, "number")
  if field then slider, number = nil, nil elseif number == nil then number = "Number" end
  given[#given + 1] = Button { less, picture = "common/minus", left = 0, bottom = 0, width = 96, height = 96 }
  given[#given + 1] = Button { more, picture = "common/plus", right = 0, bottom = 0, width = 96, height = 96 }
  given[#given + 1] = number and Text { number, style = "heading", left = 116, right = 116, top = 0, height = 56 } or nil
  given[#given + 1] = field and Field { field, left = 116, right = 116, bottom = 0, height = 96, limit = 18 }
    or Slider { slider, left = 156, right = 156, bottom = 0, height = 96, whole = true, bar = "Bar", handle = "Knob",
      Image { "Reach", colour = { "white", 0 }, left = -40, right = -40 },
      Image { "Trough", picture = "common/trough", left = -30, right = -30, height = 44, touch = false },
      Node { "Track", height = 32, Image { "Bar", picture = "common/bar", left = -24, touch = false }, Image { "Knob", picture = "common/knob", touch = false } },
    }
  given.components = { Component "View.AmountPicker" {
    less = Ref(less), more = Ref(more), slider = slider and Ref(slider), field = field and Ref(field), number = number and Ref(number) or nil,
  } }
  return Node(with({ width = 640, height = number and 152 or 96 }, named(given, "Amount")))
end

-- How far something is, as a bar that can't be moved. `bar` is its picture.
function Progress(given)
  local bar = take(given, "bar") or "common/bar_leaf"
  given[#given + 1] = Image { "Trough", picture = "common/trough", fill = true, touch = false }
  given[#given + 1] = Node { "Track", left = 6, right = 6, top = 7, bottom = 7, Image { "Bar", picture = bar, fill = true, touch = false } }
  given.bar, given.max, given.interactable = "Bar", 1, false
  return Slider(with({ height = 36 }, named(given, "Slider")))
end

-- An icon and an amount where no paper lies below: on pictures, and on buttons that cost something. `icon` and `value` name its parts.
function Strip(given)
  local icon, value, picture = take(given, "icon") or "Icon", take(given, "value"), take(given, "picture") or "common/empty"
  given[#given + 1] = Image { "Strip", picture = "ui/strip", fill = true, touch = false }
  given[#given + 1] = Image { icon, picture = picture, left = 10, width = 52, height = 52, keeps_shape = true, touch = false }
  given[#given + 1] = Text { value, style = "count", wrap = false, left = 66, right = 18 }
  return Node(with({ height = 60 }, given))
end

-- What the player owns of something; `more` names a button that leads to more of it.
function Purse(given)
  local icon, value, picture, more = take(given, "icon") or "ItemIcon", take(given, "value") or "ItemValue", take(given, "picture") or "common/empty", take(given, "more")
  local parts = {
    Image { "Pouch", picture = "ui/purse", left = 30, right = 0, height = 68 },
    Image { icon, picture = picture, width = 76, height = 76, left = 0, y = 2, keeps_shape = true },
    Text { value, style = "count", size = 34, wrap = false, left = 82, right = more and 62 or 20 },
    more and Button { more, colour = { "white", 0 }, right = -10, width = 96, height = 96, Image { "Plus", picture = "common/plus", width = 46, height = 46, x = 8, keeps_shape = true } } or nil,
  }
  for i, part in ipairs(parts) do table.insert(given, i + 1, part) end
  return Node(with({ height = 80 }, given))
end

-- A partner's card in a list. The game fills it by the names of an InfoCard, and more may lie on it.
function PartnerCard(given)
  local more = { table.unpack(given, 2) }
  for i = #given, 2, -1 do given[i] = nil end
  for _, part in ipairs {
    Image { "CardFrame", picture = "icon/color_card_3", fill = 0, touch = false },
    Image { "HalfImg", picture = "common/empty", left = 13, right = 13, top = 13, height = 370, touch = false },
    Image { "CardLevel_bg", picture = "ui/strip", left = 24, right = 24, top = 318, height = 54, touch = false, Text { "CardLevel", style = "count", size = 30, align = "left", wrap = false, left = 22, width = 120 } },
    Text { "CardQuality", style = "count", size = 30, align = "right", wrap = false, left = 140, right = 46, top = 318, height = 54 },
    Text { "CardName", style = "heading", size = 42, left = 18, right = 18, bottom = 20, height = 62 },
    Image { "StateFrame", picture = "icon/post_tab_2", active = false, left = -6, top = 250, width = 150, height = 56, touch = false, Text { "StateText", style = "count", size = 28, left = 6, right = 20 } },
    Image { "SelectRoot", picture = "common/chosen_ring", fill = -8, active = false, touch = false },
  } do given[#given + 1] = part end
  for _, part in ipairs(more) do given[#given + 1] = part end
  return Button(with({ colour = { "white", 0 }, width = 328, height = 466 }, given))
end

-- What a partner is good at, on the upper edge of the card.
function PartnerMarks()
  return Node { "Marks",
    Image { "GoodAt_bg", picture = "ui/strip", left = 44, width = 120, top = 19, height = 50, touch = false },
    Image { "PostIcon", picture = "icon/color_post_2", left = -6, top = -8, width = 92, height = 96, touch = false },
    Image { "CampIcon", picture = "icon/camp_warrior_min", right = 18, top = 18, width = 60, height = 60, touch = false },
    Text { "GoodAt", style = "count", size = 28, align = "left", wrap = false, left = 92, right = 84, top = 20, height = 46 },
  }
end

-- Somebody new, on a card that falls in with its back up and turns round. `picture` shows who it is, and `name` names the label
-- of the board below.
function ArrivingCard(given)
  local picture, name = take(given, "picture"), take(given, "name")
  local back = Image { "Back", picture = "ui/card_back", width = 800, height = 1200, active = false, touch = false }
  for _, side in ipairs { back, picture } do
    side.children[#side.children + 1] = Image { "Frame", picture = "ui/card_frame", fill = -30, touch = false }
  end
  for _, part in ipairs {
    back,
    picture,
    Image(Soft { "card_quality", picture = "common/empty", width = 260, height = 110, x = -250, y = 620, touch = false }),
    Image(Soft { "Name_bg", picture = "ui/name_board", width = 560, height = 150, y = -630, touch = false, Text { name, style = "title", size = 76, left = 46, right = 46, top = 24, height = 98 } }),
  } do given[#given + 1] = part end
  return Node(with({ width = 860, height = 1260 }, given))
end

-- Below a short list of partners: how others come. The game shows it as long as there is room.
function MorePartners(given)
  return Node(with({ "MorePartners", active = false, width = 700, height = 300,
    Image { "Place", picture = "ui/partners", width = 150, height = 150, top = 0, keeps_shape = true, alpha = 0.5, touch = false },
    Text { "Text", text = 2947, style = "hint", left = 0, right = 0, top = 170, height = 110 },
  }, given))
end

-- Goods on a shop's shelf; several side by side stand on one board. The price hangs below.
function Goods(given)
  for _, part in ipairs {
    Image { "Shelf", picture = "ui/shelf", left = 0, right = 0, top = 226, height = 44, touch = false },
    ItemCell { "AwardRoot", width = 172, height = 172, top = 64, Text { "Name", style = "heading", size = 34, wrap = false, left = -72, right = -72, top = -54, height = 50 } },
    MainButton { "BuyBtn", width = 272, height = 100, top = 260,
      Node { "CostRoot", class = "View.InfoItem", left = 0, right = 0, top = 0, bottom = 0,
        Image { "ItemIcon", picture = "icon/gold_icon", left = 36, y = 4, width = 58, height = 58, keeps_shape = true, touch = false },
        Text { "ItemValue", style = "button", size = 40, wrap = false, left = 100, right = 30, y = 4 },
      },
    },
    Text { "BuyLimitText", style = "note", wrap = false, left = 8, right = 8, top = 362, height = 40 },
    Image { "LockRoot", picture = "ui/purse", left = 34, right = 34, top = 260, height = 92, active = false, touch = false,
      Image { "Lock", picture = "common/lock", width = 44, height = 48, left = 14, touch = false },
      Text { "LockText", style = "count", size = 26, left = 62, right = 14 },
    },
  } do given[#given + 1] = part end
  return Node(with({ class = "View.InfoShopItem", width = 340, height = 420 }, given))
end

-- Lies over a shop and asks how many of its goods the player wants.
function BuyPanel(given)
  named(given, "BuyPanel")
  for _, part in ipairs {
    Image { "Cover", colour = { "shadow", 0.55 }, fill = true },
    Paper { "BG", width = 880, height = 960,
      ItemCell { "InfoItem", left = 74, top = 110, width = 200, height = 200,
        Text { "Name", style = "title", size = 50, align = "left", wrap = false, left = 240, width = 490, top = -6, height = 66 },
        Text { "ItemDescription", style = "hint", size = 32, align = "left", valign = "top", left = 240, width = 490, top = 116, height = 100 },
      },
      Text { "UserValue", style = "link", align = "left", left = 314, right = 70, top = 168, height = 48 },
      Amount { "Amount", less = "SubBtn", more = "AddBtn", number = false, width = 700, top = 450 },
      Text { "BuyCount", style = "heading", left = 100, right = 100, top = 380, height = 60 },
      Text { "CostText", text = 3423, style = "hint", align = "right", left = 70, width = 300, top = 614, height = 64 },
      CostTag { "CostItem", left = 400, width = 400, top = 614 },
      MainButton { "ConfirmBtn", text = 1008, width = 420, bottom = 80 },
    },
    Ribbon { "TitleFrame", label = "TitleText", text = 3420, y = 472 },
    CloseButton { x = 418, y = 458 },
  } do given[#given + 1] = part end
  return Node(Soft(with({ class = "View.BuyPanel", active = false }, given)))
end
