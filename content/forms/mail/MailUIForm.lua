-- The mailbox: letters in a list, and the one that is being read as a sheet over it.
-- One at most is shown; a letter that brings something has none, and shows the parcel below.
local function state(name, picture)
  return Image { name, colour = "white", active = false, left = 20, y = 0, width = 100, height = 100, touch = false,
    Image { "Picture", picture = picture, fill = 4, keeps_shape = true, touch = false },
  }
end

local letter = Node { "MailModule", class = "View.InfoMail", left = 0, right = 0, height = 196,
  Button { "Tap", picture = "common/row", fill = true },
  Image { "Parcel", picture = "ui/parcel", left = 24, width = 92, height = 92, keeps_shape = true, touch = false },
  state("Unread", "ui/letter"), state("Read", "ui/letter_open"), state("Received", "ui/letter_open"),
  Text { "MailFromText", style = "link", wrap = false, align = "left", left = 136, right = 330, top = 22, height = 44 },
  Text { "MailTitleText", style = "heading", size = 38, wrap = false, align = "left", left = 136, right = 190, top = 66, height = 62 },
  Text { "MailSendDateText", style = "note", wrap = false, align = "left", left = 136, width = 260, bottom = 20, height = 40 },
  Text { "MailExpiredTimeText", style = "note", wrap = false, align = "right", right = 190, width = 330, bottom = 20, height = 40 },
  ItemCell { "InfoItem", right = 24, width = 146, height = 146 },
  Dot { "RedDot", left = -6, right = false, top = -6 },
}

return Window { "MailUIForm", width = 980, height = 1560, modal = 0.4, ribbon = "Title", title_name = "TitleNameText", title = 2601,
  Scroll { "MailScroll", left = 44, right = 44, top = 96, bottom = 196,
    Rows { "MailRoot", long = true, controls = "x", spacing = 14, padding = { 8, 8, 12, 12 },
      Template(letter),
    },
  },
  Node { "EmptyMailPanel", left = 60, right = 60, top = 380, height = 420, active = false,
    Image { "Box", picture = "ui/letter_open", width = 220, height = 220, top = 0, keeps_shape = true, touch = false },
    Text { "Text", text = 2613, style = "hint", align = "center", left = 0, right = 0, top = 240, height = 120 },
  },
  PlainButton { "MailOneKeyDelete", text = 2611, left = 90, bottom = 62, width = 370 },
  MainButton { "MailOneKeyReceive", text = 2612, right = 90, bottom = 62, width = 370, Dot "OneKeyReceiveRedDot" },

  Image { "MailInfoDetailPanel", colour = { "paper", 1 }, active = false, left = 40, right = 40, top = 92, bottom = 44,
    Image { "Sheet", picture = "common/row", left = 6, right = 6, top = 14, bottom = 200, touch = false },
    Image { "Stamp", picture = "ui/letter_open", left = 56, top = 58, width = 100, height = 100, keeps_shape = true, touch = false },
    Text { "MailInfoDetailFrom", style = "heading", align = "left", left = 180, right = 180, top = 80, height = 64 },
    Image { "Line", colour = "paperEdge", left = 80, right = 80, top = 176, height = 4 },
    Text { "MailInfoDetailContent", style = "body", rich = false, size = 42, align = "left", valign = "top", left = 80, right = 80, top = 216, bottom = 560 },
    Node { "MailInfoDetailReceiveBtnRoot", left = 60, right = 60, bottom = 232, height = 310,
      Image { "Line", colour = "paperEdge", left = 20, right = 20, top = 0, height = 4 },
      Grid { "MailInfoDetailItemRoot", left = 20, right = 20, top = 26, height = 276, cell = { 130, 130 }, spacing = 14, columns = 5, align = { "center", "top" },
        Template(ItemCell { "ItemModule", width = 130, height = 130 }),
      },
    },
    PlainButton { "MailInfoDetailDeleteBtn", text = 2614, left = 60, bottom = 50, width = 370 },
    MainButton { "MailInfoDetailReceiveBtn", text = 2615, right = 60, bottom = 50, width = 370 },
    PlainButton { "MailInfoDetailReceivedBtn", text = 2610, right = 60, bottom = 50, width = 370 },
    PlainButton { "MailInfoDetailExitBtn", text = 1009, right = 46, width = 190, height = 96, top = 58 },
  },
}
