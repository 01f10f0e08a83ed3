-- Stages a duel out of its layouts, figures and clips, at the times at which the game will play it, and takes pictures:
-- tools/player/run release --script bench/duel.lua --shots DIR
include "../tests/play/shared/account.lua"

state [[
local fight = {}
local places = { { 0, 0 }, { -1, 0.5 }, { -1, -0.5 }, { -2, 0.5 }, { -2, -0.5 }, { -3, 0.5 }, { -3, -0.5 }, { -4, 0.5 }, { -4, -0.5 }, { -1, 1.5 }, { -1, -1.5 }, { -2, 1.5 }, { -2, -1.5 }, { -3, 1.5 }, { -3, -1.5 }, { 0, 1 }, { 0, -1 } }
local homes = { -1.4, 1.4 }
local panels = { { "UserFace", "Tex_UserName", "UserBlue", "Tex_UserBlu", "User_Sect" }, { "MonsterFace", "Tex_MonsterName", "MonsterBlue", "Tex_MonsterBlu", "Monster_Sect" } }
local function made(bundle, name) return AssetBundleMgr.GetInstance():LoadAssetObjAndInstance("prefabs/" .. bundle .. ".ab", name, false, nil) end
local function on_screen(name)
  local form = made("adventure", name)
  form:SetParent(node "RootUIForm/Normal", false)
  local rect = form:Get(Rect)
  rect:SetAnchors({ x = 0, y = 0 }, { x = 1, y = 1 })
  rect:SetOffsets({ x = 0, y = 0 }, { x = 0, y = 0 })
  form:SetLocalScale { x = 1, y = 1, z = 1 }
  return form
end
local function write(form, name, text) form:Find(name):Get(Label).text = tostring(text) end

function Duel(field, sides)
  if fight.field then fight.field:Destroy() fight.form:Destroy() if fight.result then fight.result:Destroy() end end
  fight = { groups = {}, people = {}, faces = {}, sides = sides }
  for _, canvas in ipairs { "Normal", "Fixed", "PopUp", "AIPanel", "TipsPop" } do
    local at = node("RootUIForm/" .. canvas)
    for i = 0, at:ChildCount() - 1 do at:Child(i):SetActive(false) end
  end
  component("RootUIForm/UICamera", Camera).layers = 1 << 5 | 3
  fight.field = made("adventure", "BattleMap")
  fight.field:Get(SpriteRenderer).picture = AssetBundleMgr.GetInstance():LoadAssetSprite("textures/combat.ab", field, false, nil)
  fight.form = on_screen "BattleUIForm"
  for side, given in ipairs(sides) do
    local group = Node.Create("Camp" .. side, fight.field)
    fight.groups[side], fight.people[side] = group, {}
    for i, name in ipairs(given.people) do
      local one = made("q_roleani", name)
      one:SetParent(group, false)
      local size = (given.sizes or {})[i] or 1
      one:SetLocalScale { x = size, y = size, z = 1 }
      one:Get(SpriteRenderer).sortingOrder = 11
      one:Get(Animator).speed = 1 + i * 0.618 % 1 * 0.22 -- a crowd, no ballet
      one:SetWorldPosition { x = side == 1 and places[i][1] or -places[i][1], y = places[i][2], z = 0 }
      fight.people[side][i] = one
    end
    group:SetWorldPosition { x = homes[side], y = -1, z = 0 }
    group:SetLocalScale { x = 0.9, y = 0.9, z = 1 }
    local panel = panels[side]
    local face = made("q_roleani", given.people[1])
    face:SetParent(fight.form:Find(panel[1] .. "/At"), false)
    local reach = face:Get(SpriteRenderer).reach
    face:SetLocalScale { x = 1.28, y = 1.28, z = 1 }
    face:SetLocalPosition { x = side == 1 and -0.05 or 0.05, y = -1.28 * (reach.bottom + reach.height - 0.62), z = 0 }
    fight.faces[side] = face
    write(fight.form, panel[2], given.name)
    for i, kind in ipairs { "warrior", "wisdom", "king" } do write(fight.form, panel[5] .. "/Tex_" .. kind, given.kinds[i]) end
    Left(side, given.left)
  end
  Act(1, "tri_idle_1") Act(2, "tri_idle_2")
  for side = 1, 2 do Act(side, "tri_firm") end
  write(fight.form, "Tex_skip", UI_Define.sys_language.language1021)
  write(fight.form, "Tex_RoundNum", "")
  fight.faces[2]:Get(Animator):SetTrigger "tri_idle_2"
end

function Act(side, trigger)
  for _, one in ipairs(fight.people[side]) do one:Get(Animator):SetTrigger(trigger) end
end

function Left(side, value)
  local full = fight.sides[side].full
  write(fight.form, panels[side][4], value)
  UIHelps.RectTransformSetUp(fight.form:Find(panels[side][3]):Get(Rect), 450, value, full, side == 2)
  local share = value / full
  fight.faces[side]:Get(Animator):SetTrigger(share > 0.6 and "tri_firm" or share > 0.25 and "tri_tempted" or "tri_melted")
end

function Group(side, x) fight.groups[side]:SetWorldPosition { x = x, y = -1, z = 0 } end
function Show(name, on) fight.form:Find(name):SetActive(on) end
function Dark(alpha) fight.form:Find "Dark_bg":Get(Image).color = { r = 0, g = 0, b = 0, a = alpha } end
function Call(side, text)
  Show("UserSkillName_bg", side == 1 and text ~= nil) Show("MonsterSkillName_bg", side == 2 and text ~= nil)
  if text then write(fight.form, side == 1 and "Tex_UserSkillName" or "Tex_MosterSkillName", text) end
end
function Round(number) write(fight.form, "Tex_RoundNum", number) end
function Fire(side)
  if fight.fire then fight.fire:Destroy() end
  fight.fire = side and made("particleeffect", "gatherGas")
  if side then fight.fire:SetWorldPosition { x = side == 1 and -1 or 1, y = -1, z = 0 } end
end
function Number(side, text, tip, colour)
  local one = made("adventure", "CombatEffect")
  one:SetParent(fight.form, false)
  one:SetLocalScale { x = 1, y = 1, z = 1 }
  one:Get(Rect):SetAnchoredPosition { x = side == 1 and -180 or 290, y = 0 }
  for _, label in ipairs { one:Get(Label), one:Find "Effect_tips":Get(Label) } do label.color = colour end
  one:Get(Label).text, one:Find "Effect_tips":Get(Label).text = text, UI_Define.sys_language["language" .. tip]
  fight.number = one
end
function Rise(y) fight.number:Get(Rect):SetAnchoredPosition { x = fight.number:Get(Rect):AnchoredPosition().x, y = y } end
function Gone() fight.number:Destroy() fight.number = nil end
function Word(size)
  fight.form:Find "font_bg":Get(Rect):SetSizeDelta { x = size, y = size }
end
function Details()
  local texts, panel = UI_Define.sys_language, fight.form:Find "UserAttribute"
  for i, label in ipairs(panel:GetInChildren(Label)) do
    local row = (i - 1) // 2
    label.text = i % 2 == 1 and texts["language" .. 1406 + row] .. "：" or row < 7 and tostring(1234 * (row + 1)) or "12.34%"
  end
end
function Result(won)
  fight.result = on_screen "PopSettlementUIForm"
  if not won then
    for _, one in ipairs { { "Img_effect_base", "s" }, { "Img_base", "b" }, { "Img_decorate", "d" } } do fight.result:Find(one[1]):Get(Image).picture = AssetBundleMgr.GetInstance():LoadAssetSprite("textures/combat.ab", "battle_failed_" .. one[2], false, nil) end
    fight.result:Find "Img_font":Get(Image).picture = AssetBundleMgr.GetInstance():LoadAssetSprite("textures/artword.ab", "battle_failed_f", false, nil)
    fight.result:Find "Fail_bg":SetActive(true)
  end
  local texts = UI_Define.sys_language
  write(fight.result, "Tex_quit", texts.language1440) write(fight.result, "Tex_become_stronger", texts.language1441) write(fight.result, "Tex_quit_tips", texts.language1022)
end
]]

local white, red = "{ r = 1, g = 1, b = 1, a = 1 }", "{ r = 1, g = 0.392, b = 0.302, a = 1 }"
local count = 0
local function look(name) count = count + 1 shot(("%02d-%s"):format(count, name)) end
local function call(...) state(("%s(%s)"):format(..., table.concat({ select(2, ...) }, ", "))) end

--- One action, as the game plays it; pictures at its moments when it has a name.
local function blow(given)
  local side, other = given.side, 3 - given.side
  local home = side == 1 and -1.4 or 1.4
  local function see(what) if given.name then look(given.name .. "-" .. what) end end
  if given.great then
    state "Show('Dark_bg', true)"
    call("Fire", side)
    for i = 1, 22 do call("Dark", 0.03 * i) wait(1 / 60) end
    wait(0.3) see "fire"
    state "Fire() Show('Dark_bg', false)"
    wait(0.3)
  else
    wait(0.4)
  end
  call("Act", side, side == 1 and "'tri_run_2'" or "'tri_run_3'")
  for i = 1, 12 do
    call("Group", side, home * (1 - i / 12)) wait(1 / 60)
    if i == 7 then see "dash" end
  end
  call("Act", side, ("'tri_attack_%d'"):format(side))
  call("Call", side, ("%q"):format(given.calls))
  wait(0.25) see "swing"
  wait(0.3) see "flight"
  wait(0.3) see "lands"
  wait(0.15)
  call("Act", side, ("'tri_idle_%d'"):format(side))
  call("Act", other, given.refused and ("'injuryNor_%d'"):format(other) or given.great and "'injuryRotate_4'" or "'injuryRotate_3'")
  wait(0.3) see "bite"
  wait(0.25) see "bite-2"
  wait(0.45)
  call("Act", other, ("'tri_idle_%d'"):format(other))
  if given.refused then
    call("Call", other, "UI_Define.sys_language.language1411")
    wait(0.4) see "refused"
    wait(0.6)
  else
    call("Number", other, ("%q"):format("-" .. given.hurt), given.great and 4501 or 4502, given.great and red or white)
    call("Left", other, given.left)
    for i = 1, 60 do
      call("Rise", 2 * i)
      wait(1 / 60)
      if i == 24 then see "number" end
    end
    state "Gone()"
  end
  call("Call", side)
  for i = 1, 12 do call("Group", side, home * i / 12) wait(1 / 60) end
end

server.seed("chef", { password = "chestnut", level = 10, partners = 10 })
log_in("chef", "chestnut")
wait(1)

state [[Duel("battle_windmill", {
  { name = "栗灯小馆", people = { "card4103", "card4101", "card4102", "card4104", "card4105", "card4109", "card4106" }, full = 128560, left = 128560, kinds = { 3280, 2640, 1905 } },
  { name = "石磨哥", people = { "Friend3", "customer22", "customer6", "customer15", "customer7", "customer4", "customer11" }, sizes = { 1.35 }, full = 142000, left = 142000, kinds = { 2210, 1480, 3055 } },
})]]
wait(0.5)
state "Show('Dark_bg', true) Dark(0.65) Show('Img_goBattleIcon', true) Word(500)"
wait(0.05) look "start-1"
for i = 1, 12 do call("Word", 500 - 20 * i) wait(1 / 60) end
wait(0.3) look "start-2"
state "Show('Dark_bg', false) Show('Img_goBattleIcon', false) Round(1)"
wait(0.3) look "calm"
blow { side = 1, calls = "慢炖", hurt = 52340, left = 89660, name = "blow" }
blow { side = 2, calls = "千层饼", hurt = 21800, left = 106760, name = "back" }
state "Round(2)"
blow { side = 1, calls = "爆香", hurt = 67120, left = 22540, great = true, name = "great" }
blow { side = 2, calls = "千层饼", refused = true, name = "refused" }
state "Act(1, 'tri_calm') Act(1, 'injuryRotate_4') Act(2, 'death_2') Left(2, 0) Result(true)"
wait(0.5) look "won-1"
wait(0.7) look "won-2"
wait(0.7) look "won-3"

state [[Duel("ArenaBattleMap", {
  { name = "栗灯小馆", people = { "card4108", "card4101", "card4102", "card4104", "card4105", "card4106" }, full = 96400, left = 51200, kinds = { 2280, 2640, 1905 } },
  { name = "差不多酒楼", people = { "Rival", "Salesman", "Magician", "DanceLeader", "Inspector", "SoupGuest", "Bookseller" }, full = 104000, left = 88050, kinds = { 2510, 1480, 3055 } },
}) Round(4)]]
wait(0.5) look "arena"
blow { side = 2, calls = "差不多炒饭", hurt = 32600, left = 18600, name = "arena" }
state "Act(2, 'tri_calm') Act(2, 'injuryRotate_4') Act(1, 'death_1') Left(1, 0) Result(false)"
wait(0.9) look "lost-1"
wait(0.6) look "lost-2"

-- A chapter without a field of its own is fought out before the page of its story.
state [[Duel("story_9", {
  { name = "栗灯小馆", people = { "card4112", "card4101", "card4113", "card4104" }, full = 186400, left = 142000, kinds = { 2280, 2640, 1905 } },
  { name = "暖婶", people = { "Friend9", "customer22", "customer6", "customer15" }, sizes = { 1.2 }, full = 190000, left = 70500, kinds = { 2510, 1480, 3055 } },
}) Round(3)]]
wait(0.5) look "snow"

-- Long names, large numbers, and what one sees after a tap on a side.
state [[Duel("DungeonBattleMap", {
  { name = "天下第一好吃栗灯小馆", people = { "card4101", "card4102", "card4103", "card4104", "card4105", "card4106", "card4107", "card4108", "card4109", "card4110", "card4101", "card4102", "card4103", "card4104", "card4105", "card4106", "card4107" }, full = 12345678, left = 12345678, kinds = { 128560, 264012, 190578 } },
  { name = "来查水管的", people = { "Rival", "Thief", "customer23", "customer9" }, sizes = { 1.2 }, full = 9876543, left = 6543210, kinds = { 251034, 148000, 305500 } },
}) Round(28)]]
wait(0.5) look "cellar"
state [[ Show("UserAttribute", true) Details() ]]
wait(0.3) look "details"
