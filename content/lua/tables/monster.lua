-- Who stands opposite in a duel. Nobody is hurt: they are fed.
local rows = {}

--- `strength`: all its kinds together; six new partners have about 450. best: 1 zeal, 2 wit, 3 grace. others: who stands by.
local function add(id, name, strength, best, skills, figure, others, more)
  local kinds = { 0.3, 0.3, 0.3 }
  kinds[best] = 0.4
  local function part(share) return math.floor(strength * share + 0.5) end
  local row = {
    monster_id = id, monster_name = name, icon = "camp_" .. ({ "warrior", "wisdom", "king" })[best], camp = ({ "热情", "巧思", "优雅" })[best], skill_group = skills,
    monster_group = { figure, table.unpack(others) }, scale = { 125 }, power_hp = part(6.5), warrior = part(kinds[1]), wisdom = part(kinds[2]), king = part(kinds[3]),
    speed = part(0.18), hedge = part(0.1), defense = part(0.12), crit_rate = 500, crit_damage = 2000, reflex_rate = 0, reflex_damage = 0, recover_damage = 0,
    vam_rate = 0, vam_damage = 0, hedge_ignore = 0, defense_ignore = 0, reflex_ignore = 0, abuse_damage = 0,
  }
  for i = 1, #others do row.scale[i + 1] = 100 end
  for column, value in pairs(more or {}) do row[column] = value end
  rows[#rows + 1] = row
end

-- Grandmother's friends, as the chapters number them: one for each day, for two weeks. Who is as strong as the chapter recommends
-- wins seven times in ten.
local strengths = { 1040, 1370, 1750, 2150, 2290, 2600, 2780, 3020, 3100, 3720, 3660, 3760 }
for i, friend in ipairs {
  { "葱姨", 1, { "customer6", "customer4", "customer1" } },
  { "老桨", 2, { "Ferryman", "customer15", "customer8" } },
  { "石磨哥", 1, { "customer11", "customer17", "customer4", "customer7" } },
  { "雾老板", 2, { "customer23", "Thief", "customer20" } },
  { "九泡先生", 3, { "customer5", "customer19", "Storyteller" }, { hedge = 400 } },
  { "阿醒", 3, { "customer25", "customer7", "customer14" }, { recover_damage = 500 } },
  { "团长", 1, { "Magician", "customer10", "customer16", "DanceLeader" }, { crit_rate = 1500 } },
  { "回先生", 2, { "customer21", "customer3" }, { reflex_rate = 3000, reflex_damage = 2000 } },
  { "暖婶", 3, { "customer22", "customer13", "customer6", "customer24" }, { recover_damage = 800 } },
  { "老禾", 3, { "customer4", "customer21", "customer11" } },
  { "白墨", 2, { "customer18", "customer19", "customer14" }, { crit_rate = 2500 } },
  { "外婆", 3, { "Friend1", "Friend2", "Friend3", "Friend5", "Friend9" }, { crit_rate = 2000, recover_damage = 500 } },
} do
  add(i, friend[1], strengths[i], friend[2], { 9000 + i }, i == 12 and "Grandmother" or "Friend" .. i, friend[3], friend[4])
end

-- Visitors who only want to look. The server sends those who are a match for the player.
for step, strength in ipairs { 400, 800, 1600, 3200, 6400 } do
  add(20 + step, "只是路过的人", strength, 2, { 9013 }, "Rival", { "Salesman", "customer12" })
  add(30 + step, "差不多酒楼", strength, 1, { 9014 }, "AlmostCook", { "ChilliGuest", "customer17", "customer13" }, { icon = "head_AlmostCook" })
  add(40 + step, "别催面馆", strength, 3, { 9015 }, "PatientCook", { "customer5", "customer20" }, { icon = "head_PatientCook" })
end

-- Who is met in the cellar at night: ten kinds, in the order of the table "dungeon_event", again and again and each a little stronger
-- than the one before. The server sends those who are a match for the party.
local guests = {
  { "来查水管的", 2, { "customer15", "customer8" } }, { "来数坛子的", 2, { "customer5", "customer7" } }, { "梦游的", 3, { "customer25", "customer14" } },
  { "来躲雨的", 1, { "customer22", "customer3" } }, { "来找猫的", 3, { "customer13", "customer1" } }, { "来还勺子的", 1, { "Thief", "customer20" } },
  { "来写生的", 2, { "customer19", "customer16" } }, { "来捉迷藏的", 1, { "customer10", "customer6", "customer24" } }, { "来听回声的", 3, { "customer21", "customer18" } },
  { "来量尺寸的", 2, { "customer11", "customer17" } },
}
for i = 0, 59 do
  local kind = i % #guests + 1
  local name, best, figures = table.unpack(guests[kind])
  add(201 + i, name, math.floor(240 * 1.07 ^ i), best, { 9015 + best }, figures[1], { table.unpack(figures, 2) }, { icon = "cellar_guest_" .. kind, scale = { 110, 100, 100 } })
end

-- The rival, who has come through the wrong door. He sends back much of what he is given: "You first."
add(300, "对面饭馆老板", 450, 2, { 9019 }, "Rival", { "Salesman", "customer12" }, { icon = "cellar_boss", reflex_rate = 8000, reflex_damage = 4000 })
return rows
