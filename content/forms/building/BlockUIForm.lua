return Image { "BlockUIForm", colour = { "white", 0 }, fill = true }
