-- The restaurant before anybody came in. Later cameras draw over this one.
return Place { "MainScene",
  components = { Component "Control.GameMain" {} },
  Place { "RoomCamera", components = { Component "Engine.Camera" { depth = -100 } } },
  Sprite { "Room", picture = "builtin/room", order = -1000 },
}
