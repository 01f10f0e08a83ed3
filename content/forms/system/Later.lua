-- A plain page for each form whose feature isn't built yet.
local function Page(name, title)
  return Window { name, width = 860, height = 900, title = title,
    Image { "Notice", picture = "builtin/notice", top = 130 },
    Text { "Message", text = "这里还在装修，\n过些日子再来看看吧。", left = 80, right = 80, bottom = 110, height = 180 },
  }
end

local pages = {}
for _, page in ipairs(dofile(content .. "/forms/later.lua")) do pages[#pages + 1] = Page(table.unpack(page)) end
return pages
