-- Friends and likes. Nobody can make friends yet, so all lists are empty.

Answer("C2S_FriendList", function() return {result = 1} end)
Answer("C2S_FriendApplyList", function(message) return {result = 1, type = message.type} end)
Answer("C2S_FriendChatList", function() return {result = 1} end)

--- How often the player was liked.
Likes = Part("likes", function() return 0 end)

Answer("C2S_Praise_Info", function(_, player)
  return {result = 1, praisesPidSet = "[]", praisesCount = Likes(player)}
end)
