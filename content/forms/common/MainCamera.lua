-- Sees the restaurant. Forms have a camera and a layer of their own.
return Place { "MainCamera", at = { 0, 0, -10 },
  components = { Component "Engine.Camera" { halfHeight = 9.6, layers = ~(1 << 5), background = Colour "#b9c98c" } },
}
