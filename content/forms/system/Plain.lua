-- The plain pages of forms/plain.lua.
local function Page(name, title)
  return Window { name, width = 860, height = 900, title = title,
    Image { "Notice", picture = "builtin/notice", top = 130 },
    Text { "Message", text = "这一页还没写字。\n要找的，多半在厨房里。", left = 80, right = 80, bottom = 110, height = 180 },
  }
end

local pages = {}
for _, page in ipairs(dofile(content .. "/forms/plain.lua")) do pages[#pages + 1] = Page(table.unpack(page)) end
return pages
