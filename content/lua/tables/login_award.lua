-- Presents of the first seven days; on the last a partner comes.
return {
  { id = 1, award = { 900002, 100 }, desc = "开业红包" },
  { id = 2, award = { 6301, 3 }, desc = "热可可{login_award[2].award[2]}杯" },
  { id = 3, award = { 1203, 2 }, desc = "{login_award[3].award[2]}束鲜花" },
  { id = 4, award = { 6401, 2 }, desc = "{login_award[4].award[2]}张奖券" },
  { id = 5, award = { 900004, 2000 }, desc = "伙伴经验" },
  { id = 6, award = { 7102, 2 }, desc = "{login_award[6].award[2]}个大沙漏" },
  { id = 7, award = { 4108, 1 }, desc = "白砚愿意留下来" },
}
