-- How parties fare upriver by the pace of the first weeks: the share of duels that each wins against each of grandmother's friends.
-- The server's own rules and tables work it out; the game only stands by.
local rules = dofile "tests/server/alone.lua" { "equipment", "partners", "duels" }

print("party          strength  wins of a hundred against the first to the twelfth")
-- When, how many partners, the favourites' level, their rank.
for _, when in ipairs { { "minute 40", 9, 2, 1 }, { "day 2", 9, 8, 1 }, { "day 4", 10, 12, 2 }, { "day 7", 11, 16, 2 }, { "day 10", 12, 20, 3 }, { "day 14", 14, 24, 3 }, { "day 25", 18, 28, 4 } } do
  local player = rules.party(table.unpack(when))
  local line = { ("%-14s %8d "):format(player.name, rules.PartnersSide(player).values[5]) }
  for friend = 1, 12 do
    local won = 0
    for _ = 1, 100 do if rules.Duel(rules.PartnersSide(player), rules.MonsterSide(friend)).won then won = won + 1 end end
    line[#line + 1] = ("%4d"):format(won)
  end
  print(table.concat(line))
end
