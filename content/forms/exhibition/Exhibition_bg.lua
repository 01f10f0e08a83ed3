-- A layer of the fair's stage, in the world.
return Sprite { "Exhibition_bg", picture = "combat/bg_exhibition0", order = 10 }
