-- What random names are put together from, one word of each type. Together they fit the longest name: two letters each.
local words = {
  "贪吃 温柔 爱笑 早起 晚睡 慢炖 微甜 小火 热腾 蜜渍 香煎 清蒸 脆皮 软糯 刚烤 迷路 打盹 开心 认真 糊涂 勤快 机灵 安静 好客",
  "栗子 团子 年糕 汤圆 布丁 可颂 小葱 豆花 奶茶 南瓜 红薯 土豆 蘑菇 番茄 馄饨 薄荷 肉桂 柚子 小猫 松鼠 麻雀 掌柜 厨娘 馋猫",
}

local rows = {}
for type, list in ipairs(words) do
  for word in list:gmatch "%S+" do rows[#rows + 1] = { id = #rows + 1, name_type = type, name = word } end
end
return rows
