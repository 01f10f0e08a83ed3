-- Nothing opens it; scripts may.
return Window { "PopRemoteLoginUIForm", width = 820, height = 420, title = "小馆提醒",
  Text { "Message", text = 145, left = 80, right = 80 },
}
