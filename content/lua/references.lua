-- Fields of table rows that name something in a bundle, which must then be there.
return {
  item = { icon = "textures/icon.ab" },
  card = { icon = "textures/icon.ab", icon2 = "textures/icon.ab", half_pic = "textures/icon.ab" },
  skill = { skill_icon = "textures/icon.ab" },
  head = { icon = "textures/icon.ab" },
  food = { icon = "textures/icon.ab" },
}
