-- What becomes of a spirit: for each race something that suits it, and rarely something else. rate is a weight; marry = 0: it goes its own way, and never marries.
local rows = {}
for race, results in ipairs {
  { { "炒货摊主", "谁都不许抱他。买一斤栗子，可以抱一下。" }, { "山大王（管饭）", "占了后山，第一条王法：先吃饭。" } },
  { { "面包师", "天不亮就起床，把面团哄睡，自己也睡了。" }, { "枕头试睡员", "试过一千个枕头，没有一个听完他的意见。" } },
  { { "茶馆掌柜", "昨天点的茶，今天上。客人说刚刚好。" }, { "慢递邮差", "信送到的时候，吵架的两家已经和好了。" } },
  { { "守塔人", "还是怕黑。所以这一片海，从来没黑过。" }, { "皮影大师", "以前怕影子。现在影子都得听他的。" } },
  { { "船长", "船靠岸了。船长还在甲板上跳。" }, { "跳绳冠军", "绳子退役了，他没有。" } },
  { { "糖水铺主", "“今天的糖水不甜。”满街都闻到了桂花香。" }, { "贺信代笔", "“贵店的菜，天下第一。”信纸越写越香。" } },
} do
  for i, result in ipairs(results) do
    rows[#rows + 1] = {
      result_id = race * 10 + i, race = race, rate = i == 1 and 90 or 10, attribute_add = i == 1 and 3000 or 8000, marry = i == 1 and 1 or 0,
      job = result[1], desc = result[2],
    }
  end
end
return rows
