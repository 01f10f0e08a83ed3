-- Fields of table rows that name something in a bundle, which must then be there.
local icon, room, people = "textures/icon.ab", "textures/background.ab", "prefabs/q_roleani.ab"
return {
  item = { icon = icon },
  card = { icon = icon, icon2 = icon, half_pic = icon, Q_picture = icon, picture = "textures/cardori.ab", prefab = people },
  customer = { icon = icon, picture = "textures/q_role.ab", prefab = people },
  skill = { skill_icon = icon },
  camp_affect = { icon = icon, icon_min = icon },
  npc = { prefab = people },
  head = { icon = icon },
  food = { icon = icon },
  month_card = { icon = icon },
  furniture = { empty_prefab = "prefabs/map_prop.ab" },
  map = {
    background = room, background_front = room, background_prefab = "prefabs/map_prop.ab", map_icon = icon,
    bg_morning = room, bg_noon = room, bg_afternoon = room, bg_night = room,
  },
}
