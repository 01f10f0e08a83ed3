-- Sees the restaurant. Forms have a camera and a layer of their own, and so has the room of the main scene.
return Place { "MainCamera", at = { 0, 0, -10 },
  components = { Component "Engine.Camera" { halfHeight = 9.6, layers = ~(1 << 5 | 1 << 6), background = Colour "#b9c98c" } },
}
