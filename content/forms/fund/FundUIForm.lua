-- Three ladders. On the left stands what everybody gets, on the right what a fund adds for those who bought it.
local function Page(frame, button, label, text, dot, x)
  return Node { frame, width = 326, height = 100, x = x, top = 262,
    Button { button, picture = "common/tab", fill = true, shrinks = false },
    Image { "Img_select", picture = "common/tab_on", fill = true, active = false, touch = false },
    Text { label, text = text, style = "heading", size = 40, left = 20, right = 20 },
    Dot(dot),
  }
end
-- What lies over an award says why it can't be taken.
local function Prop(name)
  local cell = SourceCell { name, class = "View.InfoFundProp", width = 124, height = 124 }
  for _, mark in ipairs {
    Image { "mask", colour = { "white", 0.6 }, fill = 5, active = false, touch = false },
    Image { "tick_icon", picture = "common/tick", width = 92, height = 92, active = false, keeps_shape = true, touch = false },
    Image { "lock_icon", picture = "common/lock", width = 48, height = 52, right = -8, top = -8, active = false, keeps_shape = true, touch = false },
  } do cell.children[#cell.children + 1] = mark end
  return cell
end
local function Sum(label, text, cells, top)
  return Node { label .. "Row", left = 70, right = 70, top = top, height = 160,
    Text { label, text = text, style = "hint", align = "left", left = 0, right = 200 },
    Columns { cells, right = 0, width = 190, height = 160, align = { "right", "middle" } },
  }
end

return CounterPage { "FundUIForm",
  Node { "PageRoot",
    Page("Img_comfort_bg", "btn_comfort", "Tex_comfort", 2418, "ComfortRedDot", -342),
    Page("Img_grow_bg", "btn_grow_up", "Tex_grow_up", 2408, "GrowUpRedDot", 0),
    Page("Img_raise_bg", "btn_raise", "Tex_raise", 2409, "RaiseRedDot", 342),
  },
  Image { "newspaper", picture = "common/panel", left = 10, right = 10, top = 364, height = 320, touch = false,
    Text { "Tex_news_title", text = 2410, style = "heading", align = "left", left = 70, width = 560, top = 44, height = 56 },
    Text { "Tex_Tips", style = "hint", size = 30, align = "left", valign = "top", left = 70, width = 560, top = 106, height = 90 },
    Text { "Tex_purchase_tips", text = 2411, style = "note", align = "left", left = 70, width = 560, bottom = 56, height = 70 },
    Text { "Tex_return_rate_tips", text = 2412, style = "note", right = 70, width = 320, top = 40, height = 40 },
    Text { "Tex_return_rate_Num", style = "title", right = 70, width = 320, top = 78, height = 70 },
    PlainButton { "btn_rush_to_buy", right = 66, width = 330, height = 108, bottom = 44, Text { "Tex_rush_to_buy", style = "button_plain", size = 36, left = 18, right = 18 } },
  },
  Node { "fund_free_title", left = 60, width = 460, top = 680, height = 50, Text { "Tex_free", text = 2413, style = "link" } },
  Node { "fund_charge_title", right = 60, width = 460, top = 680, height = 50, Text { "Tex_charge", text = 2414, style = "link" } },
  Scroll { "DetailsContent", left = 30, right = 30, top = 734, bottom = 272,
    Rows { "Empty_DetailContents", long = true, controls = "x", spacing = 20,
      Template(Node { "FundModule", class = "View.InfoFund", left = 0, right = 0, height = 230,
        Image { "Row", picture = "common/row", fill = true, touch = false },
        Image { "Order", picture = "common/plate", left = 18, width = 84, top = 14, height = 60, touch = false, Text { "Tex_order", style = "link", size = 34, wrap = false } },
        Text { "Tex_fund_title", style = "heading", size = 36, align = "left", wrap = false, left = 116, right = 30, top = 16, height = 56 },
        Columns { "Empty_free", left = 40, width = 440, top = 84, height = 130, spacing = 20, align = { "center", "middle" } },
        Columns { "Empty_charge", right = 40, width = 440, top = 84, height = 130, spacing = 20, align = { "center", "middle" } },
        Image { "Between", colour = "paperEdge", width = 4, top = 88, height = 120, touch = false },
        -- On the corner of the two awards, and of the one.
        Node { "Free", left = 126, width = 268, top = 84, height = 130, Dot { "FreeRedDot", right = -10 } },
        Node { "Charge", right = 198, width = 124, top = 84, height = 130, Dot { "ChargeRedDot", right = -10 } },
        Template(Prop "fund_prop_module"),
      }),
    },
  },
  Counter { button = "ExitBg", label = "Tex_title", text = 2401, room = 360,
    Purse { "CoinNumBg", icon = "coin_icon", value = "Tex_coinNum", more = "get_coin_btn", right = 36, width = 320, top = 56 },
  },

  over = { Node { "Purchase_mask", active = false,
    Button { "PurchaseExitBtn", colour = { "shadow", 0.55 }, fill = true, shrinks = false },
    Paper { "Sheet", width = 880, height = 860, touch = true,
      Sum("Now", 2419, "Empty_cumulative", 110),
      Sum("Whole", 2420, "Empty_purchase", 290),
      Text { "Closed", text = 2814, style = "note", left = 70, right = 70, top = 490, height = 84 },
      MainButton { "Btn_purchase", width = 420, bottom = 90, Text { "Tex_purchase", style = "button", left = 20, right = 20 } },
      Template(Prop "PurchasePropModule"),
    },
    Ribbon { "Ribbon", text = 2401, y = 422 },
    CloseButton { "btn_exit", x = 418, y = 408 },
  } },
}
