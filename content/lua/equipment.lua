-- What partners can wear: name, picture, rank, an attribute with how much of it there is and how much a star adds, and a word.
-- Each picture has an outline of its own.
return {
  { "旧菜刀", "equip_knife", 2, 2, 15, 8, "磨了又磨，还是它顺手。" },
  { "红围裙", "equip_apron", 3, 5, 40, 25, "系上它，就精神了。" },
  { "银餐盖", "equip_tray", 4, 3, 30, 15, "揭开的那一刻最要紧。" },
  { "铜铃铛", "equip_bell", 5, 8, 25, 12, "一摇，整条街都知道开饭了。" },
  { "软底布鞋", "equip_shoes", 2, 10, 6, 3, "跑堂没有声音，只有饭香。" },
  { "木汤勺", "equip_ladle", 2, 7, 10, 5, "舀过的汤，它都记得。" },
  { "老算盘", "equip_abacus", 3, 4, 70, 30, "少一颗珠子，账照样对。" },
  { "纸喇叭", "equip_horn", 3, 1, 20, 10, "小声说，街尾也听得见。" },
  { "圆眼镜", "equip_glasses", 4, 9, 20, 10, "戴上它，看得出谁没吃饱。" },
  { "油纸伞", "equip_umbrella", 4, 12, 24, 12, "撑开它，就不慌了。" },
  { "檀香扇", "equip_fan", 5, 5, 80, 35, "扇一下，香味就到街口。" },
  { "高高帽", "equip_hat", 5, 2, 40, 20, "帽子越高，火越听话。" },
}
