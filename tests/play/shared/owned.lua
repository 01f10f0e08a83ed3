-- What a player owns, and whether it is as it should be.

--- All that the player owns, by name. The floor stands still meanwhile, or it would earn and serve.
function facts()
  local text, found = state [[
    local facts, me = {}, player()
    local function add(value, ...) facts[#facts + 1] = table.concat({ ... }, " ") .. "=" .. tostring(value) end
    for _, shop in pairs(SysDefine.dicShops) do
      shop.aiManager.isInit = false
      shop.NPC_ParentNode:SetActive(false)
    end
    for _, name in ipairs { "Gold", "Diamonds", "Exp", "CardExp", "Level", "comfort", "feverCount", "isUnlockBulding" } do
      add(me[name], name)
    end
    add(me.TicketNum, "tickets")
    add(me.ArenaCoin, "badges")
    local isMade, arena = pcall(component, "ArenaUIForm", ArenaUIForm)
    if isMade and arena then add(arena.refreshCount, "other opponents") add(arena.challengeCount, "fights") end
    add(#me.EquipDatas, "pieces")
    for _, piece in ipairs(me.EquipDatas) do
      add(piece.cardId, "wearer", piece.eid)
      add(piece.enhance and piece.enhance.id or 0, "enhanced", piece.eid)
      add(piece.star and piece.star.star or 0, "starred", piece.eid)
      add(piece.refiningCount, "refined", piece.eid)
    end
    add(me.AdventureLevel.chapterID, "chapter")
    add(me.AdventureLevel.chapterProgress, "progress")
    local cellar = all(DungeonUIForm, true)[1]
    if cellar then
      add(cellar.combat, "stubbornness")
      add(cellar.cardNum, "company")
      add(cellar.cardSkillAverageLevel, "skill level")
      add(cellar.dungeonBuffPanel:IsActiveSelf() and 1 or 0, "helps offered")
      for i = 1, 3 do add(cellar.dungeonEvents[i] and cellar.dungeonEvents[i].staticData.id or 0, "niche", i) end
    end
    local stoves = all(ChildMarriageUIForm, true)[1]
    if stoves then
      add(#stoves.marriedList, "weddings")
      for _, child in ipairs(stoves.unMarriedList) do if child.globalMarrytime > 0 then add(1, "offered", child.cid) end end
    end
    local coins = 0
    for _, shop in pairs(SysDefine.dicShops) do coins = coins + #shop.lisGolds end
    add(coins, "coins")
    for id, count in pairs(me.DicMaterials) do if count ~= 0 then add(count, "item", id) end end
    for id, level in pairs(me.DicCustomer) do add(level, "friendship", id) end
    for id, level in pairs(me.DicCustomerTrammels) do add(level, "bond", id) end
    for id, level in pairs(me.DicCardLevel) do add(level, "partner", id) end
    for id, stars in pairs(me.DicQuality) do add(stars, "stars", id) end
    for id, favour in pairs(me.DicCardFavors) do add(favour, "favour", id) end
    for _, skill in ipairs(me.cardSkillsLevel) do add(skill % 10, "skill", skill // 10) end
    add(me.cardSkillsLevel[1] // 10, "first skill")
    add(me.Vim, "strength")
    for place, energy in pairs(me.EnergyMap) do add(energy, "energy", place) end
    add(component("MainCity_Info", MainCity_Info).hasNoNameChildren and 1 or 0, "unnamed")
    for _, shop in ipairs(me.shopInfoList) do
      add(shop.level, "shop", shop.shopId)
      add(shop.chainsId, "chain", shop.shopId)
      local room = SysDefine.dicShops[shop.shopId]
      add(room and room.level, "room", shop.shopId)
    end
    for shop, posts in pairs(me.StaffMap) do
      for post, cards in pairs(posts) do
        local names = {}
        for i, card in ipairs(cards) do names[i] = card end
        if #names > 0 then add(table.concat(names, ","), "post", shop, post) end
      end
    end
    for shop, dishes in pairs(me.dicDevelopFoodsLev) do
      for dish, level in pairs(dishes) do add(level, "dish", shop, dish) end
    end
    for shop, dishes in pairs(me.undevelopFoodMatMap) do
      for dish, materials in pairs(dishes) do
        local count = 0
        for _ in pairs(materials) do count = count + 1 end
        if count > 0 then add(count, "found", shop, dish) end
      end
    end
    for shop, places in pairs(me.dicUserFurniture) do
      for place, piece in pairs(places) do
        add(piece.usingFurni, "standing", shop, place)
        add(#piece.posToFurniLis, "owned", shop, place)
      end
    end
    for type, building in pairs(me.buildInfoMap) do
      add(building.staticData.id .. (building.state == 1 and " locked" or ""), "building", type)
      if building.card then
        add(building.card.staticData.id, "worker", type)
        add(building.completeTime, "until", type)
      end
    end
    for pid in pairs(me.friendMap) do add(1, "friend", pid) end
    for pid in pairs(me.addFriendMap) do add(1, "asked", pid) end
    for pid in pairs(me.LikePidMap) do add(1, "liked", pid) end
    local event = me.businessEventState.currentEvent
    if event then add(event.id, "visitor") end
    return table.concat(facts, "\n")
  ]], {}
  for name, value in text:gmatch "([^=\n]+)=([^\n]*)" do found[name] = tonumber(value) or value end
  return found
end

-- The game counts from when it hears of it, the server from when it was asked.
function same(name, one, other)
  return one == other or name:find "^until" and one and other and math.abs(one - other) <= 14
end

function expect_facts(what, found, wanted, passing)
  local lines = {}
  local function compare(name)
    if not (passing and name:find(passing)) and not same(name, found[name], wanted[name]) then
      lines[#lines + 1] = ("%s is %s, not %s"):format(name, tostring(found[name]), tostring(wanted[name]))
    end
  end
  for name in pairs(found) do compare(name) end
  for name in pairs(wanted) do if found[name] == nil then compare(name) end end
  if #lines == 0 then return end
  table.sort(lines)
  if what ~= "" then shot "failure" end
  error(what .. ":\n  " .. table.concat(lines, "\n  "), 0)
end
