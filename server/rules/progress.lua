-- Stories that the player has seen, and the tutorial.

local Stories = Part("stories", function() return {} end)
--- Whether new players are taught; tests of other things do without.
StartsWithLessons = true

-- The groups of the tutorial that the player has finished.
local Lessons = Part("lessons", function()
  local finished = {}
  if not StartsWithLessons then
    for _, group in ipairs(Rows "guide_group") do finished[group.id] = true end
  end
  return finished
end)

Answer("C2S_GET_STORIES_COMPLETED", function(_, player)
  local seen = Stories(player)
  local opening = Tables[(Tables.storyConstIds or {}).start_story]
  if opening and next(Lessons(player)) then seen[opening.id] = true end -- whoever has learnt anything here has heard it
  return {Result = 1, Stories = Sorted(seen)}
end)

Answer("C2S_COMPLETE_STORY", function(message, player)
  if not Row("story", message.StoryId).id then Refuse() end
  Stories(player)[message.StoryId] = true
  return {Result = 1}
end)

Answer("C2S_GET_GUIDE_INFO", function(_, player) return {result = 1, guideGroupList = Sorted(Lessons(player))} end)

Answer("C2S_FINISH_GUIDE", function(message, player)
  if not Row("guide_group", message.id).id then Refuse {msg = "no such lesson"} end
  Lessons(player)[message.id] = true
  return {result = 1}
end)
