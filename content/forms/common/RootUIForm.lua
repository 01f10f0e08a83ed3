-- What all forms hang in. The game finds its parts by tag and by name.
return Node { "RootUIForm", width = 1080, height = 1920, tag = "_TagCanvas",
  components = { Component "Engine.Canvas" { camera = Ref "UICamera" } },

  -- Sees no world layer until a form wants to show the world.
  Place { "UICamera", tag = "_TabUICamera", components = { Component "Engine.Camera" { depth = 10, layers = 1 << 5 } } },

  -- What the restaurant shows over its people: orders, coins, and above them speech, which is soon over.
  Node { "AIPanel", tag = "_tagAIPanel",
    Node { "ItemRoot" },
    Node { "DialogueRoot" },
  },

  -- A dark cover with a hole, for forms that show the world through a window.
  Image { "_MaskReverse", width = 1000, height = 500, active = false, touch = false,
    components = { Component "UIFW.ReverseMask" { showsGraphic = false } },
    Node { "Cover", width = 4000, height = 6000,
      components = { Component "UIFW.ReverseMaskedImage" { color = Colour { "shadow", 0.85 } } },
    },
  },

  Node { "Normal" },
  Node { "Fixed" },
  -- What the restaurant has gained; the shade below a pop-up covers it too.
  Node { "Gains", tag = "_tagGains" },
  Node { "PopUp",
    -- Always moved right below the front pop-up.
    Image { "_UIMaskPanel", fill = true, active = false, colour = { "#000000", 0.5 }, alpha = 1, components = { Component "Engine.Appear" {} } },
    -- Never shown: what the mask darkened before brightens from here.
    Node { "_UIMaskBefore", active = false, alpha = 1 },
  },
  Node { "Waiting", components = { Component "UIFW.WaitingLantern" {} },
    Image(Soft { "Sign", picture = "ui/dusk", active = false, touch = false,
      Image { "Lantern", picture = "ui/bit_lantern", pivot = { 0.5, 1 }, width = 108, height = 108, touch = false },
    }),
  },
  Node { "TipsPop", tag = "_tagTipsPop" },
  Node { "_ScriptMgr" },
}
