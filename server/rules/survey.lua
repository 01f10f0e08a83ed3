-- 书宁's book of opinions: everybody writes in it once. The answers stay with the player.

local entrance = 1032 -- of the table "function"
local oneAnswer, words = 1, 3
local again = 3 -- the result by which the game knows that nothing is left to write
local longest = 4000

local function Check(question, answer)
  local isEmpty = #answer.index == 0
  if question.q_type == words then
    isEmpty = not answer.content:find "[^ ]"
    local limit = question.not_null > 0 and Setting("survey_content_length", longest) or longest
    if #answer.index > 0 or #answer.content > limit then Refuse() end
  elseif #answer.index > (question.q_type == oneAnswer and 1 or #question.section) then
    Refuse()
  end
  for _, place in ipairs(answer.index) do
    if not question.section[place + 1] then Refuse() end
  end
  if isEmpty and question.not_null > 0 then Refuse {msg = "an answer is missing"} end
end

Answer("C2S_SUBMIT_SURVERY", function(message, player)
  NeedLevelFor(player, entrance)
  if player.opinions then Refuse {result = again} end
  local answers, questions = message.options or {}, Rows "survey"
  if #answers ~= #questions then Refuse() end
  local opinions = {}
  for i, question in ipairs(questions) do
    local answer = answers[i]
    if answer.id ~= question.id then Refuse() end
    Check(question, answer)
    opinions[i] = question.q_type == words and answer.content or table.move(answer.index, 1, #answer.index, 1, {})
  end
  player.opinions = opinions
  local reward = Row("misc_conf", "survey_reward").value
  for i = 1, #reward, 2 do Give(player, reward[i], reward[i + 1]) end
  return {result = 1}
end)
