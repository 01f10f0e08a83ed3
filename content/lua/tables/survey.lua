-- 书宁's book of opinions. q_type: 1 one answer, 2 several, 3 in one's own words.
local one, several, words = 1, 2, 3
local rows = {}
local function add(kind, question, answers, is_needed) rows[#rows + 1] = { id = #rows + 1, question = question, q_type = kind, section = answers, not_null = is_needed and 1 or 0 } end
add(one, "您通常什么时候来小馆？", { "早上，面团醒的时候", "中午，肚子先到", "晚上，灯笼亮了", "只是路过，每天" }, true)
add(several, "来了都爱做什么？", { "看客人吃饭", "和伙伴约会", "往上游走，请人吃饭", "擂台上端菜", "摆家具，再摆回来", "开小灶" }, true)
add(one, "一次坐多久刚刚好？", { "一碗面的工夫", "一锅汤的工夫", "汤凉了又热一次", "打烊叫我" }, true)
add(one, "街上的对味，火候怎么样？", { "太软，没嚼就赢了", "刚好", "太硬，牙还在桥头" }, true)
add(several, "哪里让您等急了？", { "升级", "下一位伙伴", "食材", "小灶长大", "橘猫让座", "都不急" }, false)
add(one, "会把小馆说给朋友听吗？", { "已经说了", "会", "想一想", "位子不够，先不说" }, true)
add(words, "最想添哪一道菜？为什么是它？", {}, true)
add(words, "还有什么想说的，慢慢写。", {}, false)
return rows
