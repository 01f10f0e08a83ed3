-- The tutorial. A group begins when all its conditions hold: { 1, function } its form is in front, { 2, task } that is
-- the main task, { 3, group } that is finished, { 4, task } the task isn't done yet, { 5, task } its reward waits.
-- type: 1 only points at things, 2 takes the player by the hand. skip: 1 offers to leave it out.
-- What a level opens, and no task leads to, is pointed at from the level's first task on.
local first = {}
for _, task in ipairs(dofile(content .. "/lua/tables/main_task.lua")) do
  if task.judge == 101 then first[task.condition] = task.next_to end
end

return {
  { id = 1, type = 2, skip = 1, condition = { { 1, 1001 } }, guides = { 101, 102, 103, 104, 105, 106, 107, 112, 113, 108, 109, 110, 111 } },
  { id = 2, type = 2, skip = 1, condition = { { 3, 1 }, { 5, 1 } }, guides = { 201, 202, 203 } },
  { id = 3, type = 2, skip = 1, condition = { { 3, 2 }, { 4, 2 } }, guides = { 301, 302, 303 } },
  { id = 4, type = 2, skip = 1, condition = { { 3, 3 }, { 4, 3 } }, guides = { 401, 402, 403, 404, 405 } },
  { id = 5, type = 2, skip = 1, condition = { { 3, 4 }, { 4, 5 } }, guides = { 501, 502, 503 } },
  { id = 6, type = 2, skip = 1, condition = { { 3, 5 }, { 4, 8 } }, guides = { 601, 602, 603 } },
  { id = 7, type = 1, skip = 0, condition = { { 3, 6 }, { 4, 9 } }, guides = { 701 } },
  { id = 8, type = 1, skip = 0, condition = { { 3, 4 }, { 4, 4 } }, guides = { 801 } },
  { id = 9, type = 1, skip = 0, condition = { { 2, first[2] } }, guides = { 901 } },
  { id = 10, type = 1, skip = 0, condition = { { 2, first[3] } }, guides = { 1001, 1002 } },
  { id = 11, type = 1, skip = 0, condition = { { 2, first[4] } }, guides = { 1101 } },
  { id = 12, type = 1, skip = 0, condition = { { 2, first[8] } }, guides = { 1001, 1201 } },
}
