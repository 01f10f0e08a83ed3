-- How runs through the cellar go by the pace of the first weeks, for who chooses with care, who takes whatever comes, and who leaves
-- everything out: duels won, the share of runs that end at the rival's table with him fed, and how many bites all of it takes. The
-- server's own rules and tables work it out; the game only stands by.
local rules = dofile "tests/server/alone.lua" { "equipment", "partners", "duels", "dungeon" }

local function ask(player, request, message) return rules.ask(player, "C2S_DUNGEON_" .. request, message) end
local run, ways = assert(loadfile "bench/shared/night.lua")(ask, rules.Row)

print("party      way            done  won  lost  bites  the rival is fed, of a hundred")
for _, when in ipairs { { "day 3", 10, 10, 1 }, { "day 7", 11, 16, 2 }, { "day 14", 14, 24, 3 }, { "day 25", 18, 28, 4 }, { "later", 20, 30, 6 } } do
  for _, way in ipairs(ways) do
    local sums, runs = { won = 0, lost = 0, bites = 0, done = 0, beaten = 0 }, 200
    for _ = 1, runs do
      local went = run(rules.party(table.unpack(when)), way)
      for key in pairs(sums) do sums[key] = sums[key] + (went[key] == true and 1 or went[key] or 0) end
    end
    print(("%-10s %-14s %4.1f %4.1f %5.1f %6.1f %6.0f"):format(when[1], way[1], sums.done / runs, sums.won / runs, sums.lost / runs, sums.bites / runs, sums.beaten * 100 / runs))
  end
end
