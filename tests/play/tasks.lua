-- The main task in its strip, and the two other kinds behind their dots: what counts as done, and when the server is asked
-- again.
include "shared/account.lua"
join("chef1", "chestnut", "小栗")
wait(1)

state [[
  LuaHelper.GetInstance():DoString([=[
    task_type803 = { id = 803, compare = -1 }
    task_type302.compare = 1
    main_task901 = { id = 901, desc = "做菜", judge = 302, condition = 5, function_id = 1001, next_to = 0 }
    main_task902 = { id = 902, desc = "升级", judge = 101, condition = 9, function_id = 1001 }
    main_task903 = { id = 903, desc = "名次", judge = 803, condition = 5, function_id = 1001 }
    daily_task901 = { id = 901, level = { 1, 9 }, judge = 302, condition = 0 }
    daily_task902 = { id = 902, level = { 1, 9 }, judge = 803, condition = 5 }
    daily_task903 = { id = 903, level = { 8, 9 }, judge = 302, condition = 5 }
  ]=], "rows")
]]

local function answer(reply, message)
  server.push(reply, message)
  wait(0.1)
end

-- {task, its progress, the words, whether the reward waits}
for _, case in ipairs {
  { 901, 4, "做菜 (4/5)", false }, { 901, 6, "做菜 (6/5)", true },
  { 902, 8, "升级 (0/1)", false }, { 902, 9, "升级 (1/1)", true },
  { 903, 6, "名次 (6/5)", false }, { 903, 3, "名次 (3/5)", true },
} do
  local id, value, words, done = table.unpack(case)
  answer("S2C_MAIN_TASK_INFO", { Result = 1, MainTask = { Id = id, Value = value } })
  expect("the strip", text "TaskValueText":gsub("<.->", ""), words)
  expect("the reward of " .. words, visible "MainTask/ReceiveBtn", done)
  expect("the way to " .. words, visible "MainTask/GotoBtn", not done)
end

local function daily(...)
  local list = {}
  for i, task in ipairs { ... } do list[i] = { Id = task[1], Value = task[2] } end
  answer("S2C_DAILY_TASK_INFO", { Result = 1, DailyTaskList = list })
  return state "node('DailyTaskRedDot'):IsActiveSelf()"
end
expect("a task without progress", daily { 901, 0 }, false)
expect("a rank that is too low", daily { 902, 6 }, false)
expect("a rank that is high enough", daily { 902, 5 }, true)

-- What may bring a task on is followed by a question. The strip asks each time, the dots only once until the reply.
local function cook()
  local main, dots = #sent "C2S_MAIN_TASK_INFO", #sent "C2S_DAILY_TASK_INFO"
  state "for _ = 1, 3 do MessageCenter.SendMessage 'CookFood' end"
  wait(0.3)
  return #sent "C2S_MAIN_TASK_INFO" - main, #sent "C2S_DAILY_TASK_INFO" - dots
end
answer("S2C_MAIN_TASK_INFO", { Result = 1, MainTask = { Id = 901, Value = 1 } })
daily { 901, 0 }
local main, dots = cook()
expect("questions for the main task", main, 3)
expect("questions for daily tasks", dots, 1)
daily { 903, 1 }
_, dots = cook()
expect("questions for a task of higher levels", dots, 0)

-- After the last task the strip is empty, and nothing is followed any more.
answer("S2C_MAIN_TASK_INFO", { Result = 1, MainTask = { Id = 901, Value = 5 } })
server.fail("S2C_FINISH_MAIN_TASK", { Result = 1 })
tap "MainTask/ReceiveBtn"
wait_to_see("EmptyMainTaskRoot", 2)
main = cook()
expect("questions without a main task", main, 0)
