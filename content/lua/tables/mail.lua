-- Letters to the player, with what they bring. `mail_date` is how many days a letter stays in the box.
local gold, diamond = 900001, 900002
local kin, post, rival, grandpa, till = "小馆街坊会", "邮递员小周", "对面饭馆老板", "顾爷爷", "金穗"

-- What the end of a season in the arena brings, as its tables say.
local function prize(name, row) return { dofile(content .. "/lua/tables/" .. name .. ".lua")[row].award } end

local function wedding(quality, words)
  local award = dofile(content .. "/lua/tables/child_quality.lua")[quality].marry_award
  return { id = 300 + quality, from = post, title = "喜糖", content = words, items = { award }, mail_date = 14 }
end

return {
  -- The first days.
  { id = 1, from = kin, title = "开业贺礼", content = "听说灯又亮了。街坊们凑了一篮，钱归你，篮子要还。", items = { { gold, 2000 }, { diamond, 50 } }, mail_date = 7 },
  { id = 2, from = post, title = "这条街归我送", content = "以后您的信都由我送。迟了别怪信，怪那条狗。狗没有错，它只是太热情。", mail_date = 7 },
  { id = 3, from = rival, title = "只是路过", content = "我只是路过，顺便看了看你家的菜单，顺便抄了两行。字写得不错。", items = { { gold, 300 } }, mail_date = 7 },
  { id = 4, from = grandpa, title = "打分", content = "今天的汤，九十一分。扣掉的九分，是我自己喝太快。", items = { { gold, 500 } }, mail_date = 7 },
  { id = 5, from = till, title = "小账本", content = "{0} 级了。我把第一枚铜钱留着，没有入账，您别告诉账本。", items = { { diamond, 20 } }, mail_date = 7 },
  { id = 6, from = kin, title = "第二盏灯", content = "两家店，两盏灯。街坊们吵了一晚上该去哪家，最后两家都去了。", items = { { gold, 2000 } }, mail_date = 7 },
  { id = 7, from = post, title = "湿了一角", content = "这封信过河时湿了一角。里面的心意是防水的，我试过。", items = { { diamond, 10 } }, mail_date = 7 },
  { id = 8, from = kin, title = "篮子的事", content = "上回的篮子收到了，里面怎么又满了？这样还下去，谁也还不清。", items = { { 9801, 1 } }, mail_date = 7 },
  { id = 9, from = rival, title = "第三排", content = "听说你要上擂台。恭喜。本人不会来看。我坐第三排。", items = { { gold, 1000 } }, mail_date = 7 },
  { id = 10, from = grandpa, title = "九十九分", content = "十位伙伴，一桌坐不下了。九十九分。留一分长个子。", items = { { diamond, 30 } }, mail_date = 7 },
  { id = 11, from = till, title = "数不清的", content = "今天客人笑了多少次，我没数清。第一次数不清，心情很好，附上零头。", items = { { gold, 888 } }, mail_date = 7 },
  { id = 12, from = "葱姨", title = "是葱", content = "我没有想你们店的面。信纸湿了，是葱。周二路过，两位。", mail_date = 7 },
  { id = 13, from = "老桨", title = "船票", content = "船过灯笼街，风里有馄饨味。我没停。船自己慢下来的。", items = { { gold, 1200 } }, mail_date = 7 },
  { id = 14, from = "石磨哥", title = "一袋面", content = "磨多了一袋面，放着占地方，寄给你。不是想你，是占地方。", items = { { 1104, 15 } }, mail_date = 7 },
  { id = 15, from = "阿醒", title = "安静", content = "这封信请小声读。村里刚睡着。——信很短，因为我也困了。", mail_date = 7 },
  { id = 16, from = "暖婶", title = "第十二副碗筷", content = "多出来的那副碗筷还给你留着。不用赶路，碗会等，我也会。", items = { { diamond, 20 } }, mail_date = 7 },
  { id = 17, from = rival, title = "借酱油", content = "借一瓶酱油。我家有，就是想看看你家的放在哪儿。附押金。", items = { { gold, 600 } }, mail_date = 7 },
  { id = 18, from = post, title = "道歉信", content = "昨天的信送到了隔壁。隔壁回了信，夸您的菜。我觉得没送错。", items = { { diamond, 10 } }, mail_date = 7 },
  { id = 19, from = grandpa, title = "补考", content = "昨晚梦见你家的豆腐，给了一百分。醒来改成九十八，梦里不算。", items = { { gold, 1800 } }, mail_date = 7 },
  { id = 20, from = kin, title = "一个月了", content = "灯亮了一个月。有人提议给灯笼过生日，于是大家又有理由来吃饭。", items = { { gold, 5000 }, { 9801, 2 }, { 6102, 1 } }, mail_date = 14 },
  { id = 21, from = "九泡先生", title = "第九泡", content = "第一泡太急，第二泡太浓。这封信是第九泡的时候写的，刚好。茶叶在信里，水请自备。", items = { { 1118, 5 } }, mail_date = 7 },
  { id = 22, from = "团长", title = "空座", content = "今晚的马戏给你留了个空座。狮子说它不吃人，它看过你家的菜单。", items = { { gold, 1200 } }, mail_date = 7 },
  { id = 23, from = "回先生", title = "回信回信", content = "美食节的门票，寄一张。山谷里的邮筒有点响，念了三遍，所以是三张。", items = { { 900014, 3 } }, mail_date = 7 },

  -- The second week: somebody is announced, and comes.
  { id = 24, from = post, title = "一只纸船", content = "河上漂来一只纸船，写着您的店名，落款“明天到”。我沿河追，它靠了岸等我。", mail_date = 7 },
  { id = 25, from = "小舟", title = "明天到了", content = "昨天的“明天”，就是今天。我折船，您家的菜单纸最好折。折剩下的，我来发。", items = { { 4118, 1 }, { 1110, 5 } }, mail_date = 14 },
  { id = 26, from = "星婆", title = "十张奖券", content = "我算到您今天会来转一转，票先寄来了。您要是不来，就是我算错了，也很正常。", items = { { 6401, 10 } }, mail_date = 14 },
  { id = 27, from = "戴眼镜的客人", title = "我不是谢幕", content = "这{mail[27].items[1][2]}件信物，是谢幕托我转交的。攒够了，想见谁就请谁。……别看我，看菜单。", items = { { 900026, 20 } }, mail_date = 14 },
  { id = 28, from = grandpa, title = "明天考试", content = "明天满两个星期，我来出总分。不用准备，汤热着就行。我也不准备，我空着肚子。", mail_date = 7 },
  { id = 29, from = grandpa, title = "一百分", content = "两个星期，一百分。……写完一看，是九十九，墨洇了。八音盒是真的，送给你的伙伴。", items = { { 1204, 1 }, { diamond, 50 } }, mail_date = 14 },

  -- The third week: somebody who is never late.
  { id = 30, from = "石磨哥", title = "新磨盘", content = "换了新磨盘，第一袋面寄给你。旧的没扔，我坐着写信呢。", items = { { 1104, 15 } }, mail_date = 14 },
  { id = 31, from = rival, title = "借个火", content = "我家门口也挂了一盏灯笼。不是学你家，是天黑得早了。借个火，附押金。", items = { { gold, 5000 } }, mail_date = 14 },
  { id = 32, from = post, title = "烫金的请帖", content = "有位老先生托我送请帖：“本人明日隆重到场。”我问去哪家，他说，自然是您家。", mail_date = 7 },
  { id = 33, from = "柏叔", title = "如约到场", content = "分秒不差。行李一件，银盖一只。从今天起，您家每一碗面，都会有自己的头衔。", items = { { 4114, 1 } }, mail_date = 14 },
  { id = 34, from = "团长", title = "狮子唱歌了", content = "狮子吃了您家的点心，今晚没吼，唱了一段。门票三张，它想听回音。", items = { { 900014, 3 } }, mail_date = 14 },
  { id = 35, from = till, title = "三个星期的账", content = "三个星期的账对完了，多出一枚铜钱。我查了一夜，是您第一天给我的那枚。", items = { { diamond, 50 } }, mail_date = 14 },

  -- What others have the post bring.
  { id = 101, from = till, title = "街坊月卡", content = "今天的这一份，点过两遍。谢谢，明天还有。", items = { { diamond, 60 } }, mail_date = 30 },
  { id = 102, from = kin, title = "口令对上了", content = "口令没错！街坊们凑的这一篮，早就放在门后等人来认了。", items = { { gold, 2000 }, { diamond, 50 } }, mail_date = 30 },
  { id = 103, from = till, title = "街坊年卡", content = "自己人的这一份，点过三遍。多点一遍，是舍不得。", items = { { diamond, 90 } }, mail_date = 30 },
  { id = 104, from = till, title = "您忘了拿", content = "上回的谢礼有 {0} 份没人拿。我放进您的背包了，账对得上，我才睡得着。", mail_date = 30 },

  -- Sweets for both homes when two children marry: by how warm they burn.
  wedding(1, "{0}有伴了。喜糖两家各一半，我一颗没吃，就闻了一路。"),
  wedding(2, "两口灶并成一口，{0}说锅还是两只，吵架用得上。"),
  wedding(3, "{0}合灶那天，全街的汤都先开了。喜糖趁热。"),
  wedding(4, "{0}那口灶，说好了永远不熄。街坊们商量着去借火。"),

  -- Another player has offered a child to this one only.
  { id = 310, from = post, title = "红纸一张", content = "{0}家的{1}想来您家合灶，红纸上只写了您一家。{time(child_sale_time)}后纸就收走，我跑着来的。\n\n去“合灶”给自家的小家伙找伴，翻到“指名来的”就看见了。", mail_date = 1 },

  -- Whoever has fought in the arena hears from its most faithful visitor when the season ends: by stage, and at the top by place.
  { id = 201, from = rival, title = "木勺", content = "木勺也是勺。这一季您舀得不错。我没看，听勺子说的。", items = prize("arena_stage", 1), mail_date = 14 },
  { id = 202, from = rival, title = "铁锅", content = "铁锅越烧越亮。我家那口也亮，是我擦的。跟您没关系。", items = prize("arena_stage", 3), mail_date = 14 },
  { id = 203, from = rival, title = "铜锅", content = "铜锅照得出人影。我照见自己在鼓掌，一定是锅不平。", items = prize("arena_stage", 5), mail_date = 14 },
  { id = 204, from = rival, title = "银盖", content = "银盖一掀，全场都站起来了。我也站了，是腿麻。", items = prize("arena_stage", 7), mail_date = 14 },
  { id = 205, from = rival, title = "金栗子", content = "恭喜。本人没来看，坐第三排。", items = prize("arena_stage", 9), mail_date = 14 },
  { id = 211, from = rival, title = "第一名", content = "第一名。全镇都在喊您的店名，我嗓子哑了，是着凉。", items = prize("arena_rank", 1), mail_date = 14 },
  { id = 212, from = rival, title = "差一勺", content = "第 {0} 名。离第一只差一勺汤。我帮您量过，半勺。", items = prize("arena_rank", 2), mail_date = 14 },
  { id = 213, from = rival, title = "擦榜", content = "第 {0} 名。榜贴在我家墙上，每天擦，因为墙脏。", items = prize("arena_rank", 3), mail_date = 14 },
  { id = 214, from = rival, title = "踮脚", content = "第 {0} 名。我踮着脚也看见了。我是说，不小心看见了。", items = prize("arena_rank", 4), mail_date = 14 },
  { id = 215, from = rival, title = "榜上有名", content = "第 {0} 名。字小，我带了放大镜，看菜单用的。", items = prize("arena_rank", 5), mail_date = 14 },
}
