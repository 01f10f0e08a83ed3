-- Says what each bundle consists of. The C++ side draws, bakes and writes it.

local data = tables()
local forms = dofile(content .. "/forms/table.lua")
function text_of(id) return data.texts["t" .. id] end

-- The classes of the forms that use a layout.
local function classes_of(bundle, layout)
  local found = {}
  for _, form in ipairs(forms) do
    local class = form[2] == bundle and form[3] == layout and form[4] and form[4]:match("^(.*)%.cs$")
    found[#found + 1] = class or nil
  end
  return found
end

local function layouts(folder)
  local found, path = {}, "forms/" .. folder
  for _, file in ipairs(files(content .. "/" .. path)) do
    local name = file:match("^(.*)%.lua$")
    local roots = name and layout(path .. "/" .. file) or {}
    for _, root in ipairs(roots) do
      local needs = path .. "/" .. name .. ".nodes"
      local layout_name = #roots == 1 and name or root.name -- a list's layouts are named like their nodes
      found[#found + 1] = {
        name = layout_name,
        classes = classes_of("prefabs/" .. folder .. ".ab", layout_name),
        source = path .. "/" .. file,
        root = root,
        needs = exists(content .. "/" .. needs) and read(content .. "/" .. needs) or "",
      }
    end
  end
  return found
end

local function scripts()
  local found = { { name = "luaData.lua.txt", text = data.script } }
  for _, file in ipairs(files(content .. "/lua")) do
    if file:match("%.lua%.txt$") then found[#found + 1] = { name = file, text = read(content .. "/lua/" .. file) } end
  end
  return found
end

-- A folder that no bundle takes would be missed by nobody until the game looks for it.
local function check_folders(kind, group, known)
  for _, folder in ipairs(files(content .. "/" .. kind)) do
    local is_folder = not folder:find("%.") and folder ~= "parts" and folder ~= "builtin"
    if is_folder and not known[group .. "/" .. folder .. ".ab"] then
      error(kind .. "/" .. folder .. ": there is no bundle " .. group .. "/" .. folder .. ".ab", 0)
    end
  end
end

return function()
  local bundles = { { name = "builtin", drawings = art "builtin", layouts = layouts "builtin" } }
  local known = {}
  for _, name in ipairs(dofile(content .. "/bundles.lua")) do
    known[name] = true
    local group, folder = name:match("^(%w+)/([%w_]+)%.ab$")
    local bundle = { name = name }
    if group == "textures" then bundle.drawings = art(folder) end
    if group == "prefabs" then bundle.layouts = layouts(folder) end
    if group == "animation" then bundle.animations = animation("animation/" .. folder .. ".lua") end
    if group == "audios" then bundle.sounds = sounds() end
    if group == "luafiles" then bundle.texts = scripts() end
    bundles[#bundles + 1] = bundle
  end
  check_folders("art", "textures", known)
  check_folders("forms", "prefabs", known)
  return { bundles = bundles, references = data.references, forms = forms }
end
