-- Makes complete SVG documents of the drawings in a folder of content/art.
--
-- Colours are written `$name` and stand in palette.lua. `<part name="leaf" fill="$green" transform="…"/>` is replaced
-- by the drawing parts/leaf.svg, where `$fill` then means green; a part names its own default as `data-fill` in its
-- first tag. A folder's pictures.lua may return further drawings, name by name, as text: figures, and sets that
-- differ only in colour.

local palette = dofile(content .. "/palette.lua")
local parts = {}
local copies = 0

local function attributes(tag)
  local found = {}
  for name, _, value in tag:gmatch([[([%w-]+)%s*=%s*(["'])(.-)%2]]) do found[name] = value end
  return found
end

local function part(name)
  if not parts[name] then
    local path = content .. "/art/parts/" .. name .. ".svg"
    local file = io.open(path, "rb")
    if not file then error("there is no part " .. name, 0) end
    local text = file:read("a")
    file:close()
    local tag, inside = text:match("<svg([^>]*)>(.*)</svg>")
    if not tag then error("parts/" .. name .. ".svg is no drawing", 0) end
    parts[name] = { defaults = attributes(tag), inside = inside }
  end
  return parts[name]
end

local function colour(name, given, defaults)
  local value = given[name] or defaults["data-" .. name] or palette[name]
  if not value then error("there is no colour $" .. name, 0) end
  return value
end

local function expand(text, given, defaults)
  text = text:gsub("<!%-%-.-%-%->", "")
  -- A colour may stand for another one.
  for _ = 1, 4 do
    text = text:gsub("%$(%a%w*)", function(name) return colour(name, given, defaults) end)
  end
  return (text:gsub("<part%s(.-)/>", function(tag)
    local wanted = attributes(tag)
    local drawing = part(wanted.name or error("a part has no name", 0))
    copies = copies + 1
    local own = "p" .. copies .. "_"
    local inside = expand(drawing.inside, wanted, drawing.defaults)
      :gsub('id="', 'id="' .. own):gsub("url%(#", "url(#" .. own):gsub('href="#', 'href="#' .. own)
    local place = ""
    for _, name in ipairs { "transform", "opacity" } do
      if wanted[name] then place = place .. " " .. name .. '="' .. wanted[name] .. '"' end
    end
    return "<g" .. place .. ">" .. inside .. "</g>"
  end))
end

local function numbers(text)
  local list = {}
  for number in (text or ""):gmatch("[%d.-]+") do list[#list + 1] = tonumber(number) end
  return list
end

local function drawing(name, text)
  copies = 0
  local tag = attributes(text:match("<svg([^>]*)>") or error("it is no drawing", 0))
  local border = numbers(tag["data-border"])
  if #border == 1 then border = { border[1], border[1], border[1], border[1] } end
  local pivot = numbers(tag["data-pivot"])
  return {
    name = name,
    width = tonumber(tag.width) or error("it has no width", 0),
    height = tonumber(tag.height) or error("it has no height", 0),
    svg = expand(text, {}, tag),
    scale = tonumber(tag["data-scale"]) or 1, -- pixels for a unit; for what may be soft
    border = #border == 4 and border or { 0, 0, 0, 0 }, -- left, top, right, bottom
    pivot = #pivot == 2 and pivot or { 0.5, 0.5 },
  }
end

local made_of = {} -- the drawings by folder, for plans and layouts both ask
local indexed = {}

-- The drawings of a folder by name, with their sizes.
function art_index(folder)
  if not indexed[folder] then
    indexed[folder] = {}
    for _, made in ipairs(art(folder)) do indexed[folder][made.name] = made end
  end
  return indexed[folder]
end

-- The bundle that a folder of drawings is packed into.
function art_bundle(folder) return folder == "builtin" and "builtin" or "textures/" .. folder .. ".ab" end

return function(folder)
  if made_of[folder] then return made_of[folder] end
  local path = content .. "/art/" .. folder
  local drawings = {}
  made_of[folder] = drawings
  local function add(name, text)
    local good, made = pcall(drawing, name, text)
    if not good then error("art/" .. folder .. "/" .. name .. ": " .. made, 0) end
    drawings[#drawings + 1] = made
  end
  for _, file in ipairs(files(path)) do
    local name = file:match("^(.*)%.svg$")
    if name then add(name, read(path .. "/" .. file)) end
  end
  if exists(path .. "/pictures.lua") then
    local more = dofile(path .. "/pictures.lua")
    local names = {}
    for name in pairs(more) do names[#names + 1] = name end
    table.sort(names)
    for _, name in ipairs(names) do add(name, more[name]) end
  end
  return drawings
end
