-- Stories that the player has seen, and finished lessons of the tutorial.

local Stories = Part("stories", function() return {} end)
local Lessons = Part("lessons", function() return {} end)

Answer("C2S_GET_STORIES_COMPLETED", function(_, player) return {Result = 1, Stories = Sorted(Stories(player))} end)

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
