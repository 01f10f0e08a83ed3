-- A player with four restaurants, all of them staffed and furnished.
server.seed("chain", { password = "chestnut", level = 10, shops = 4, partners = 10 })
write_account("chain", "chestnut")
tap "Btn_login"
enter_game()

-- The same partners work everywhere: only the game must believe it.
state [[
  local posts = { [0] = { 4109 }, [2] = { 4101, 4102 }, [3] = { 4104, 4105 }, [4] = { 4107 } }
  for id in pairs(SysDefine.dicShops) do
    for post, cards in pairs(posts) do player().StaffMap[id][post] = cards end
  end
  MessageCenter.SendMessage "AdjustCardWork"
]]
