-- The partners as their cards show them, with what they are known for in one hand.
local portrait = dofile(content .. "/art/parts/portrait.lua")
local people = dofile(content .. "/art/parts/people.lua")
local food = dofile(content .. "/art/icon/food.lua")
local made = {}

local holds = {
  card4101 = "food_chestnuts", card4102 = "food_montblanc", card4103 = "food_chicken", card4104 = "food_dumplings", card4105 = "food_noodles",
  card4106 = "food_soup", card4108 = "food_tofu", card4109 = "food_chestnuts",
}
for name, who in pairs(people) do
  local id = name:match "^card(%d+)"
  if id then
    made["card_pic_" .. id] = ('<svg xmlns="http://www.w3.org/2000/svg" width="800" height="1240"><ellipse cx="400" cy="1190" rx="210" ry="26" fill="$shadow" opacity="0.18"/><g transform="translate(40 120)">%s</g></svg>')
      :format(portrait.draw(who, holds[name] and food[holds[name]]))
  end
end
return made
