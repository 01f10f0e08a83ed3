-- The kinds of tasks. no_progress: shown as done or not, without numbers. compare: -1 where less is better.
return {
  { id = 101, desc = "小馆的等级", no_progress = 1, compare = 1 },
  { id = 102, desc = "开分店", no_progress = 0, compare = 1 },
  { id = 204, desc = "添置家具", no_progress = 0, compare = 1 },
  { id = 301, desc = "学会的菜", no_progress = 0, compare = 1 },
  { id = 302, desc = "备菜", no_progress = 0, compare = 1 },
  { id = 304, desc = "一道菜的等级", no_progress = 0, compare = 1 },
  { id = 305, desc = "所有菜的等级", no_progress = 0, compare = 1 },
  { id = 401, desc = "排班", no_progress = 0, compare = 1 },
  { id = 405, desc = "伙伴", no_progress = 0, compare = 1 },
  { id = 502, desc = "招待客人", no_progress = 0, compare = 1 },
  { id = 507, desc = "请客人进门", no_progress = 0, compare = 1 },
  { id = 910, desc = "一天的收入", no_progress = 0, compare = 1 },
  { id = 912, desc = "收银台的收入", no_progress = 0, compare = 1 },
  { id = 913, desc = "舒适", no_progress = 0, compare = 1 },
  { id = 914, desc = "收下的金币", no_progress = 0, compare = 1 },
}
