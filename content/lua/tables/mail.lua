-- Letters to the player, with what they bring.
return {
  {
    id = 1, from = "小馆街坊会", title = "开业贺礼", content = "听说你的小馆开张了，街坊们凑了一份贺礼，祝生意红火！",
    items = { { 900001, 2000 }, { 900002, 50 } }, mail_date = 7,
  },
}
