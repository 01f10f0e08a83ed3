-- The language of the layouts: nodes nested as the game finds them, each placed within the one around it.
--
--   Image { "Icon", picture = "common/star", right = 20, top = 20 }
--
-- The first text is the node's name; what else has no key hangs below it. Distances from the parent's edges (left,
-- right, top, bottom), sizes (width, height) and the shift from the middle (x, y) place it. Without a size it
-- reaches from edge to edge. Common to all kinds: active, tag, layer, scale, turn, pivot, alpha, components, and class,
-- which gives the node a component of the game: `class = "View.InfoHead"`.
--
-- A node path, "Panel/Icon", names an Icon anywhere below a Panel: here, in C++ and in the lists beside layouts.

local palette = dofile(content .. "/palette.lua")
local theme = dofile(content .. "/forms/theme.lua")
local source -- the layout file that runs
local root_line -- where it returns its root: a call that is returned leaves no trace on the stack
assert(art) -- gives art_index and art_bundle

-- Where the author wrote what we are looking at.
local function where()
  for level = 2, 30 do
    local info = debug.getinfo(level, "Sl")
    if not info then break end
    if info.source == "@" .. source then return info.currentline end
  end
  return root_line
end
local function fail(what) error(source:sub(#content + 2) .. ":" .. where() .. ": " .. what, 0) end

function Colour(given)
  local name, alpha = given, 1
  if type(given) == "table" then name, alpha = given[1], given[2] end
  local r, g, b, a = (palette[name] or name):match("^#(%x%x)(%x%x)(%x%x)(%x?%x?)$")
  if not r then fail("there is no colour " .. name) end
  local function part(hex) return tonumber(hex, 16) / 255 end
  return { r = part(r), g = part(g), b = part(b), a = a ~= "" and part(a) or alpha }
end

-- What a field may hold besides plain values.
function Asset(address) return { kind = "asset", value = address } end
function Assets(addresses) return Asset(table.concat(addresses, "\n")) end -- a list; "" for none
function Ref(path) return { kind = "node", value = path } end

local function picture(name)
  local folder, drawing = name:match("^([%w_]+)/([%w_]+)$")
  if not folder then fail("a picture is named as folder/name, not " .. name) end
  local found = art_index(folder)[drawing]
  if not found then fail("there is no picture " .. name) end
  return found, Asset(art_bundle(folder) .. ":" .. drawing)
end

function Component(type)
  return function(fields) return { type = type, fields = fields or {}, line = where() } end
end

local function take(given, name)
  local value = given[name]
  given[name] = nil
  return value
end

-- One axis: anchors, place and size of the engine's rectangle, from the edges' distances, the size and the shift.
local function along(low, high, size, shift, pivot)
  if not size or (low and high) then
    low, high = low or 0, high or 0
    return 0, 1, low * (1 - pivot) - high * pivot + (shift or 0), -low - high
  end
  if low then return 0, 0, low + size * pivot, size end
  if high then return 1, 1, -high - size * (1 - pivot), size end
  return 0.5, 0.5, (shift or 0) + size * (pivot - 0.5), size
end

-- `natural` is the size of what the node shows, for where the author gives none.
local function rectangle(given, natural)
  local fill = take(given, "fill")
  if fill == true then fill = 0 end
  local function edge(name) return take(given, name) or fill end
  local left, right, top, bottom = edge "left", edge "right", edge "top", edge "bottom"
  local pivot = take(given, "pivot") or { 0.5, 0.5 }
  local x0, x1, x, width = along(left, right, take(given, "width") or natural[1], take(given, "x"), pivot[1])
  local y0, y1, y, height = along(bottom, top, take(given, "height") or natural[2], take(given, "y"), pivot[2])
  return { x0, y0, x1, y1, pivot[1], pivot[2], x, y, width, height }
end

-- The node itself, with what all kinds have in common. A kind has taken its own properties out of `given` before.
local function node(given, default_name, components, natural)
  local made = { name = default_name, children = {}, components = components or {}, line = where() }
  for i, value in ipairs(given) do
    if i == 1 and type(value) == "string" then made.name = value else made.children[#made.children + 1] = value end
  end
  for i = #given, 1, -1 do given[i] = nil end
  made.rect = rectangle(given, natural or {})
  made.active = take(given, "active") ~= false
  made.tag = take(given, "tag") or ""
  made.layer = take(given, "layer") or 0
  made.turn = take(given, "turn") or 0
  made.scale = take(given, "scale") or 1
  local alpha = take(given, "alpha")
  if alpha then made.components[#made.components + 1] = Component "Engine.FadeGroup" { alpha = alpha } end
  for _, component in ipairs(take(given, "components") or {}) do
    made.components[#made.components + 1] = component
  end
  local class = take(given, "class")
  if class then made.components[#made.components + 1] = Component(class) {} end
  local unknown = next(given)
  if unknown then fail(made.name .. " has no property " .. unknown) end
  return made
end

function Node(given) return node(given, "Node") end

-- A node of the world: its place in world units, no rectangle.
function Place(given)
  local at = take(given, "at") or { 0, 0, 0 }
  local made = node(given, "Place")
  made.rect, made.position = nil, { at[1], at[2], at[3] or 0 }
  return made
end

-- A picture in the world. `order` decides what lies over what.
function Sprite(given)
  local _, asset = picture(take(given, "picture"))
  local colour, order = take(given, "colour"), take(given, "order")
  given.components = given.components or {}
  table.insert(given.components, 1, Component "Engine.SpriteRenderer" {
    picture = asset,
    color = colour and Colour(colour),
    sortingOrder = order,
  })
  return Place(given)
end

local modes = { stretch = 0, tile = 1, bar = 2, radial = 3 }

local function image(given)
  local fields = { mode = modes[take(given, "mode") or "stretch"], catchesTouches = take(given, "touch") }
  local colour, name = take(given, "colour"), take(given, "picture")
  if colour then fields.color = Colour(colour) end
  fields.keepsShape = take(given, "keeps_shape")
  if not name then return Component "Engine.Image" (fields), {} end
  local drawing
  drawing, fields.picture = picture(name)
  return Component "Engine.Image" (fields), { drawing.width, drawing.height }
end

-- A picture, as large as it is drawn unless measures say otherwise; without one, a plain rectangle of its colour.
function Image(given)
  local component, natural = image(given)
  return node(given, "Image", { component }, natural)
end

local sides = { left = 0, center = 1, right = 2 }
local heights = { top = 0, middle = 1, bottom = 2 }
local overflows = { show = 0, cut = 1, shrink = 2, dots = 3 }

-- The loading scene has to do without the bundles that it loads.
local function is_builtin() return source:find("/forms/builtin/", 1, true) ~= nil end

-- A text in one of the theme's styles. A number is the id of a text in the game's tables, from which the game fills the
-- label when it wakes. A label that code writes too gets no number.
function Text(given)
  local style = theme.text[take(given, "style") or "body"]
  if not style then fail("there is no such text style") end
  local text = take(given, "text") or ""
  local id = type(text) == "number" and text
  if id then text = text_of(id) or fail("there is no text " .. id) end
  local fields = {
    text = text,
    fontSize = take(given, "size") or style.size,
    bold = style.bold,
    lineSpacing = take(given, "spacing") or style.spacing,
    color = Colour(take(given, "colour") or style.colour),
    align = sides[take(given, "align") or "center"],
    verticalAlign = heights[take(given, "valign") or "middle"],
    overflow = overflows[take(given, "overflow") or "shrink"],
    wrap = take(given, "wrap"),
    rich = take(given, "rich"),
    catchesTouches = take(given, "touch") == true, -- what lies below a text can be tapped through it
  }
  if style.outline then -- small letters would run together in one as wide as large ones have
    fields.outlineColor, fields.outlineWidth = Colour(style.outline), style.outline_width * math.min(1, fields.fontSize / style.size)
  end
  local components = { Component "Engine.Label" (fields) }
  if id and not is_builtin() then
    components[2] = Component "UIFW.UILanguage" { id = tostring(id), text = Ref "." }
  end
  return node(given, "Text", components)
end

-- What can be tapped names the `sound` that this makes, or none: `sound = false`. Otherwise it makes the usual one.
local function heard(given)
  local sound = take(given, "sound")
  if sound ~= nil then
    given.components = given.components or {}
    table.insert(given.components, Component "Engine.PressSound" { name = sound or "" })
  end
end

-- A picture to tap. `text` stands on it, in the child "Text".
function Button(given)
  heard(given)
  local component, natural = image(given)
  local button = Component "Engine.Button" {
    interactable = take(given, "interactable"),
    pressTarget = take(given, "shrinks") ~= false and Ref "." or nil,
  }
  local text, style = take(given, "text"), take(given, "style")
  if text then given[#given + 1] = Text { "Text", text = text, style = style or "button", left = 20, right = 20 } end
  return node(given, "Button", { component, button }, natural)
end

-- Switched by tapping. `mark` and `page` name nodes that show while it is on, `group` the node of a ToggleGroup.
function Toggle(given)
  heard(given)
  local component, natural = image(given)
  local toggle = Component "Engine.Toggle" {
    interactable = take(given, "interactable"),
    startsOn = take(given, "on"),
    mark = given.mark and Ref(take(given, "mark")),
    page = given.page and Ref(take(given, "page")),
    group = given.group and Ref(take(given, "group")),
  }
  return node(given, "Toggle", { component, toggle }, natural)
end

function ToggleGroup(given)
  return node(given, "Toggles", { Component "Engine.ToggleGroup" { allowsNone = take(given, "allows_none") } })
end

-- `bar` names the child that reaches to the value, `handle` the one that stands at it.
function Slider(given)
  local slider = Component "Engine.Slider" {
    min = take(given, "min"),
    max = take(given, "max"),
    whole = take(given, "whole"),
    startsAt = take(given, "value"),
    interactable = take(given, "interactable"),
    fill = given.bar and Ref(take(given, "bar")),
    handle = given.handle and Ref(take(given, "handle")),
  }
  return node(given, "Slider", { slider })
end

-- A text that the player types. The child "Text" shows it, "Placeholder" while there is none.
function Input(given)
  local component, natural = image(given)
  local several, rich = take(given, "several_lines"), take(given, "rich") == true -- else tags are text like any other
  local input = Component "Engine.InputField" {
    label = Ref "View/Text",
    placeholder = Ref "View/Placeholder",
    limit = take(given, "limit"),
    multiline = several,
    password = take(given, "password"),
    caretColor = Colour "ink",
  }
  local shape = { align = "left", valign = several and "top" or "middle", overflow = "show", wrap = several == true }
  local function line(name, text, style)
    return Text { name, text = text, style = style, align = shape.align, valign = shape.valign,
      overflow = shape.overflow, wrap = shape.wrap, rich = rich }
  end
  given[#given + 1] = Node { "View", left = 30, right = 30, top = 12, bottom = 12, components = { Component "Engine.Clip" {} },
    line("Placeholder", take(given, "placeholder"), "hint"),
    line("Text", "", "body"),
  }
  return node(given, "Input", { component, input }, natural)
end

local corners = { left = 0, center = 0.5, right = 1, top = 1, middle = 0.5, bottom = 0 }

-- What layout groups have in common. `fits` makes the node as large as its content, along "x", "y" or "xy". `long = true` is for
-- what hangs in a Scroll: as wide as the view, and as long as its content.
local function group(given, type, fields)
  if take(given, "long") then
    given.left, given.right, given.top, given.height, given.pivot, given.fits = 0, 0, 0, 0, { 0.5, 1 }, "y"
  end
  local padding = take(given, "padding")
  if tonumber(padding) then padding = { padding, padding, padding, padding } end
  if padding then fields.padding = { left = padding[1], right = padding[2], top = padding[3], bottom = padding[4] } end
  local align = take(given, "align")
  if align then fields.align = { x = corners[align[1]], y = corners[align[2]] } end
  local components = { Component(type)(fields) }
  local fits = take(given, "fits")
  if fits then
    components[2] = Component "Engine.SizeFitter" { width = fits:find "x" ~= nil, height = fits:find "y" ~= nil }
  end
  return components
end

local function line(type)
  return function(given)
    local controls = take(given, "controls") or "" -- which of the children's measures it sets: "x", "y" or "xy"
    return node(given, "Content", group(given, type, {
      spacing = take(given, "spacing"),
      controlsWidth = controls:find "x" ~= nil,
      controlsHeight = controls:find "y" ~= nil,
    }))
  end
end
Rows = line "Engine.VerticalGroup"
Columns = line "Engine.HorizontalGroup"

function Grid(given)
  local cell, spacing = take(given, "cell"), take(given, "spacing") or 0
  return node(given, "Content", group(given, "Engine.GridGroup", {
    cell = { x = cell[1], y = cell[2] },
    spacing = { x = spacing, y = spacing },
    columns = take(given, "columns"),
  }))
end

-- A view of its first child, which may be larger. `along` is "x", "y" or "xy".
function Scroll(given)
  local way = take(given, "along") or "y"
  local content = type(given[1]) == "string" and given[2] or given[1]
  if not content then fail("a Scroll needs something to scroll") end
  return node(given, "Scroll", {
    Component "Engine.Image" { color = Colour { "white", 0 } }, -- so that gaps can be dragged too
    Component "Engine.Clip" {},
    Component "Engine.ScrollView" {
      content = Ref(content.name),
      horizontal = way:find "x" ~= nil,
      vertical = way:find "y" ~= nil,
    },
  })
end

-- Shows what hangs below it within the shape of its picture.
function Mask(given)
  local component, natural = image(given)
  local mask = Component "Engine.Mask" { showsGraphic = take(given, "shows") ~= false }
  return node(given, "Mask", { component, mask }, natural)
end

-- What the game copies, row by row; hidden itself.
function Template(made)
  made.active = false
  return made
end

-- The loading scene has its own copies of what all forms share.
function Shared(name) return (is_builtin() and "builtin/" or "common/") .. name end

-- The shared pieces of this game's layouts.
dofile(content .. "/forms/pieces.lua")

local function find_root(path)
  local number, found = 0, 0
  for line in io.lines(path) do
    number = number + 1
    if line:find "^return " then found = number end
  end
  return found
end

-- The layouts of a file: one, or a list of them.
return function(path)
  source = content .. "/" .. path
  root_line = find_root(source)
  local made = dofile(source)
  if type(made) == "table" and made.name then made = { made } end
  if type(made) ~= "table" or not made[1] then error(path .. ": it returns no node", 0) end
  return made
end
