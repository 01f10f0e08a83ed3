-- Thanks for purchases: for those of a day, for the days of a week on which there were some, and for four weeks.

local daily, continued, total = 1, 2, 3 -- the act_type
local lengths = {[daily] = 1, [continued] = 7, [total] = 28}
local forgotten = 104 -- the letter about what was reached and not taken

-- For each kind the number of its period, what was reached in it, and the steps taken: {period, value, taken}.
local Thanks = Part("thanks", function() return {} end)

local function IsWaiting(step, kept) return kept.value >= step.condition and not kept.taken[step.id] end
local function GiveStep(player, step)
  for _, award in ipairs(step.award) do Give(player, award[1], award[2]) end
end

-- What was forgotten comes by itself.
local function Close(player, kind, kept)
  local count = 0
  for _, step in ipairs(Rows "pay_activity") do
    if step.act_type == kind and IsWaiting(step, kept) then
      GiveStep(player, step)
      count = count + 1
    end
  end
  if count > 0 then SendMail(player, forgotten, {tostring(count)}) end
end

-- Weeks begin on Mondays.
local function Current(player, kind)
  local thanks, period = Thanks(player), (Today(player).day + 3) // lengths[kind]
  if not thanks[kind] or thanks[kind].period ~= period then
    if thanks[kind] then Close(player, kind, thanks[kind]) end
    thanks[kind] = {period = period, value = 0, taken = {}}
  end
  return thanks[kind]
end

local function EndOf(kind, kept) return DayBegins((kept.period + 1) * lengths[kind] - 3) end

--- Counts what was paid, in yuan.
function CountSpending(player, price)
  for _, kind in ipairs {daily, total} do
    local kept = Current(player, kind)
    kept.value = kept.value + price
  end
  local week, today = Current(player, continued), Today(player)
  if not today.hasPaid then week.value = week.value + 1 end
  today.hasPaid = true
end

for kind, name in pairs {[daily] = "DAILY", [continued] = "CONTINUED", [total] = "TOTAL"} do
  Answer("C2S_GET_PAY_" .. name .. "_INFO", function(_, player)
    local kept = Current(player, kind)
    return {
      result = 1, receivedList = Sorted(kept.taken), endTime = EndOf(kind, kept),
      [kind == continued and "payDayCount" or "payValue"] = kept.value,
    }
  end)

  Answer("C2S_GET_PAY_" .. name .. "_REWARD", function(message, player)
    local step, kept = Row("pay_activity", message.id), Current(player, kind)
    if step.act_type ~= kind or not IsWaiting(step, kept) then Refuse {msg = "nothing waits"} end
    GiveStep(player, step)
    kept.taken[step.id] = true
    return {result = 1}
  end)
end
