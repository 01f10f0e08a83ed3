-- How to get a privilege that the player doesn't have yet.
return Window { "PrivilegeConfirmUIForm", width = 860, height = 560, modal = "0.5", ribbon = "Title", title_name = "TitleName", title = 1012,
  Text { "DescriptionText", left = 90, right = 90, top = 120, height = 200 },
  PlainButton { "CancelBtn", text = 1007, x = -190, bottom = 80 },
  MainButton { "ConfirmBtn", text = 1006, x = 190, bottom = 80 },
}
