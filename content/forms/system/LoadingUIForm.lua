-- The bistro gets ready while the player's data comes in.
return Image { "LoadingUIForm", picture = "builtin/room", fill = true,
  Image { "Counter", picture = "ui/counter", bottom = -370 },
  Image { "Waiting", picture = "ui/waiting", bottom = 366 },
  Text { "Title", text = 168, style = "on_picture", left = 60, right = 60, bottom = 206, height = 64 },
  Slider { "SliderRoot", left = 130, right = 130, bottom = 142, height = 44, interactable = false, bar = "Bar", handle = "Chestnut",
    Image { "Trough", picture = "common/trough", fill = true },
    Node { "Track", fill = 6,
      Image { "Bar", picture = "common/bar", fill = true },
      Image { "Chestnut", picture = "builtin/chestnut" },
    },
  },
}
