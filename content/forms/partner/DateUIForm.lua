-- A walk and a snack between friends.
return Node(Soft { "DateUIForm",
  Image { "Ground", colour = "nightShade", fill = true },
  Image(InTallWindow({ "DateImage", picture = "common/empty", width = 1080, height = 1620, y = 100, scale = 1.1, touch = false }, { rise = 135, growth = 0.09 })),
  Image { "Counter", picture = "ui/counter_sheet", left = 0, right = 0, bottom = 0, height = 470, touch = false },
  Ribbon { "Title", text = 2951, scale = 1.2, bottom = 400, touch = false },
  Text { "Told", text = 2952, style = "heading", size = 40, left = 80, right = 80, bottom = 226, height = 110 },
  MainButton { "DateContinueBtn", width = 560, height = 138, bottom = 52, Text { "Text", text = 2953, style = "button_large", left = 30, right = 30, y = 6 } },
})
