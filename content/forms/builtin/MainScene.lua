-- The restaurant before anybody came in. Later cameras draw over this one, and don't see its room.
return Place { "MainScene",
  components = { Component "Control.GameMain" {} },
  Place { "RoomCamera", components = { Component "Engine.Camera" { depth = -100, layers = 1 << 6 } } },
  Sprite { "Room", picture = "builtin/room", order = -1000, layer = 6 },
}
