-- What the hub asks about features that aren't built yet: there is nothing. A feature's own rules come later and take
-- the place of these.
local function Nothing(request, reply) Answer(request, function() return reply end) end

Nothing("C2S_GET_PAY_DAILY_INFO", {result = 1})
Nothing("C2S_GET_PAY_CONTINUED_INFO", {result = 1})
Nothing("C2S_GET_PAY_TOTAL_INFO", {result = 1})
Nothing("C2S_FundInfo", {result = 1})
