-- What people say about the restaurant: more takings, in percent, for some seconds.
return {
  { id = 1, desc = "街坊们都在夸", buff_type = 1, effect = 10, time = 900 },
  { id = 2, desc = "小报上有我们的名字", buff_type = 1, effect = 15, time = 600 },
  { id = 3, desc = "魔术师的掌声还在响", buff_type = 1, effect = 20, time = 300 },
}
