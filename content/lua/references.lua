-- Fields of table rows that name something in a bundle, which must then be there. A function tells the bundle by the row.
local icon, room, people = "textures/icon.ab", "textures/background.ab", "prefabs/q_roleani.ab"
local furniture = "textures/furniture.ab"

-- The fixed pieces are part of the room.
local function looks(item) return item.sub_type > 5 and room or furniture end

return {
  item = { icon = icon, picture = furniture, chair_pic = looks },
  card = { icon = icon, icon2 = icon, half_pic = icon, Q_picture = icon, picture = "textures/cardori.ab", prefab = people },
  customer = { icon = icon, picture = "textures/q_role.ab", prefab = people },
  skill = { skill_icon = icon },
  camp_affect = { icon = icon, icon_min = icon },
  npc = { prefab = people },
  business_event = { npc = people, event_icon = "textures/q_role.ab" },
  head = { icon = icon },
  food = { icon = icon },
  expression = { pic = "textures/ui.ab" },
  month_card = { icon = icon },
  building = { pic = icon },
  furniture = { empty_prefab = "prefabs/map_prop.ab" },
  main_chapter = { page = icon, map_pic = "textures/combat.ab", battle_scene = "textures/combat.ab", Q_Pre = people },
  explore = { map_path = "textures/combat.ab" },
  story_dialogue = { picture = icon },
  map = {
    background = room, background_front = room, background_prefab = "prefabs/map_prop.ab", map_icon = icon,
    bg_morning = room, bg_noon = room, bg_afternoon = room, bg_night = room,
  },
}
