-- One type size for each role.
return {
  text = {
    title = { size = 56, bold = true, colour = "ink" },
    heading = { size = 44, bold = true, colour = "ink" },
    body = { size = 36, colour = "ink", spacing = 1.15 },
    note = { size = 28, colour = "inkSoft" },
    hint = { size = 36, colour = "inkSoft", spacing = 1.15 },
    link = { size = 32, bold = true, colour = "accentShade" },
    button = { size = 42, bold = true, colour = "white", outline = "ink", outline_width = 3 },
    button_large = { size = 56, bold = true, colour = "white", outline = "ink", outline_width = 4 },
    button_plain = { size = 42, bold = true, colour = "ink" },
    ribbon = { size = 46, bold = true, colour = "white" },
    count = { size = 32, bold = true, colour = "white", outline = "ink", outline_width = 3 },
    countdown = { size = 300, bold = true, colour = "glow", outline = "ink", outline_width = 16 },
    -- What a blow did, over those whom it met.
    blow = { size = 112, bold = true, colour = "white", outline = "ink", outline_width = 14 },
    blow_note = { size = 54, bold = true, colour = "white", outline = "ink", outline_width = 8 },
    -- The game tells by the outline's colour how rare a hearth spirit is.
    rarity = { size = 46, bold = true, colour = "white", outline = "ink", outline_width = 8 },
    -- On pictures, where no paper lies below.
    on_picture = { size = 34, bold = true, colour = "white", outline = "ink", outline_width = 4 },
  },
}
