-- A piece of furniture, a chair, a dish: whatever picture the game gives it.
return Place { "MapPropDisplay", components = { Component "Engine.SpriteRenderer" {} } }
