-- What partners say when they are touched, and when their stories begin. The first line of each: where in the picture the thing
-- is that they hold, from its middle. Then what they say when hair or hat, the thing, or their clothes are touched, and once
-- they have talked enough for the day. The answer is about what was touched.
local lines = {
  [4101] = { { 190, -50 },
    { "头巾歪了？那是闻歪的。", "马尾先闻到，我后闻到。" }, { "烫！……好吧，就一颗。", "第三颗最甜，别问我怎么知道。" },
    { "口袋里没有栗子了。有壳。", "红围裙不显番茄酱，显面粉。" }, { "聊够啦，锅要糊了。", "明天再来，我闻得出你。" } },
  [4102] = { { -65, -110 },
    { "别拍，会下雪的。是面粉。", "帽子里有个小面包，在发呆。" }, { "嘘，它刚睡着。", "它梦见黄油了，你听。" },
    { "这块面粉是昨天的，留个纪念。", "我不困。是眼睛在休息。" }, { "嘘……我也睡着了。", "明天天亮前来，带上枕头。" } },
  [4103] = { { 0, -35 },
    { "高帽子，装得下高汤。", "别按，按了会冒热气。" }, { "别碰，第九页还没干。", "这一滴是泪。葱的。" },
    { "扣子是八角，可以吃。", "胡子里掉出来的，都算我的。" }, { "汤要等，话也要等。明天。", "嘴说干了，留着喝汤吧。" } },
  [4104] = { { 115, -110 },
    { "一条辫子记菜，一条记座。", "蝴蝶结高了？它在招呼客人。" }, { "菜单我会背，这本给您看。", "第七页夹着糖，别告诉八号桌。" },
    { "口袋里九支笔，都是您的。", "鞋底磨平了，跑得更稳！" }, { "您明天还来吧？位子留好啦。", "八号桌在招手，失陪一下！" } },
  [4105] = { { 335, 50 },
    { "……头发。不是菜单。", "……没睡着。在数盘子。" }, { "……别碰。六个，刚好。", "……第七个，在想象里。" },
    { "……领结是歪的。故意的。", "……扣子。五颗。完了。" }, { "……话用完了。明天进货。", "……嗯。" } },
  [4106] = { { 278, 110 },
    { "头发不是草。草也这么说。", "叶子掉了？它出去走走。" }, { "别挠它，它怕痒。", "它没说话。但它听见了。" },
    { "口袋里是种子，别打喷嚏。", "穿绿的，它们才肯靠过来。" }, { "薄荷说你该歇了，我只是转告。", "该浇水了。你也喝一杯。" } },
  [4107] = { { -97, -170 },
    { "你碰了三次，第二次最轻。", "眼镜擦过四遍，菜价没变。" }, { "别拨！……现在全镇欠我两块。", "它响一声，就有人付了账。" },
    { "扣子六颗，口袋两个，零钱一堆。", "口袋里三块七，是昨天的。" }, { "今天的次数用完，概不赊账。", "明天从一开始数。" } },
  [4108] = { { 53, 45 },
    { "头发记得每一场雨。", "你的手，刚洗过井水。" }, { "这杯水，走了很远的路。", "别急，茶还在想。" },
    { "领带是月光织的。也许是棉。", "口袋里有片雾。小心，会化。" }, { "话也要静置一会儿。", "杯子空了，明天再满。" } },
  [4109] = { { 280, 290 },
    { "两个——丸子！不能——吃！", "轻点！啊，是我太响了。" }, { "它帮我小声！它坏了！", "别对着它打喷嚏！全镇会说保重！" },
    { "腰带系紧，声音才不漏！", "鞋子也会喊！你听！哒哒！" }, { "我——不——说——话——了！", "嗓子去睡了！明天还来！" } },
  [4110] = { { 278, 28 },
    { "别翻，里面还有半份菜单。", "帽子说，它不在家。" }, { "接住！……好，接住了空气。", "第四颗橘子，在你口袋里。" },
    { "围巾八米，另一头在后台。", "条纹数多了会转，你试试。" }, { "戏法用完了，只剩我了。", "下一场，明天同一时间！" } },
}

-- How much favour each of the three stories takes: the first opens on the first day.
local needed = { 20, 120, 300 }

local made = { talk = {}, cards = {} }
for id, given in pairs(lines) do
  local held, interaction, count = given[1], {}, 0
  for row = 2, #given do
    local ids = {}
    for i, words in ipairs(given[row]) do
      count = count + 1
      ids[i] = id * 100 + count
      made.talk[#made.talk + 1] = { id = ids[i], card_id = id, context = words }
    end
    interaction[row - 1] = ids
  end
  local stories = {}
  for part, favour in ipairs(needed) do stories[part] = { favour, id * 10 + part } end
  -- x, y, width, height: the thing lies over hair and clothes
  made.cards[id] = { interaction = interaction, favor_stroy = stories, interaction_area = { { 0, 450, 440, 330 }, { held[1], held[2], 210, 210 }, { 0, -320, 420, 230 } } }
end
table.sort(made.talk, function(a, b) return a.id < b.id end)
return made
