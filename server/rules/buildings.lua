-- The building map. It can't be unlocked yet.
Answer("C2S_UserBuildingInfo", function() return {result = 1} end)
