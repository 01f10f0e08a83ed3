-- Everybody who comes to the restaurant or works there: how they look. Their names and doings stand in the tables.
-- hair: cut, colour, ribbons · wear: cut, colour, and what lies on it · hat: kind, colour
-- Only seen on the cards of partners: eyes, smile.
local tan, deep = "#f0bf92", "#c98f63"

return {
  -- Guests, as the table "customer" numbers them.
  customer1 = { hair = { "bob", "#8a4f35" }, wear = { "dress", "tomato", { "hem", "white" }, { "collar", "white" } } },
  customer2 = { hair = { "parted", "#4d3a36" }, glasses = true, wear = { "coat", "#7d8a94", { "lapels", "white" }, { "tie", "tomato" } }, legs = "#59636d", shoes = "#4d3a30" },
  customer3 = { hair = { "short", "#b9763f" }, hat = { "beret", "berry" }, wear = { "shirt", "#fff3dc", { "stripes", "#5f7fa8" }, { "scarf", "glow" } }, legs = "#7a6a5c" },
  customer4 = { hair = { "braid", "#6a3f2e", "leaf" }, hat = { "straw", "#f0d08a" }, wear = { "dress", "#f3c9a0", { "apron", "leaf" } } },
  customer5 = { hair = { "fringe", "#ece6dc" }, beard = "full", wear = { "shirt", "#dfe0c4", { "waistcoat", "#8a6a4a" } }, legs = "#6d5a4a", shoes = "#5a4030" },
  customer6 = { hair = { "bun", "#dcd6cf" }, glasses = true, wear = { "dress", "#9a86b4", { "pearls" } } },
  customer7 = { hair = { "short", "#6a4a34" }, hat = { "bear", "#b98258" }, wear = { "shirt", "#fff3dc", { "star", "tomato" } }, legs = "#a8c08a" },
  customer8 = { hair = { "ponytail", "#4a3d52", "glow" }, wear = { "shirt", "#f3b4a6", { "straps", "#5f7fa8" } }, legs = "#5f7fa8", shoes = "#fffdf6" },
  customer9 = { hair = { "short", "#3f3430" }, hat = { "cap", "#4f8a72" }, skin = tan, wear = { "shirt", "#4f8a72", { "buttons", "glow" }, { "collar", "#e9e2c8" } }, legs = "#4d5f58", shoes = "#4d3a30" },
  customer10 = { hair = { "buns", "#3f3236", "tomato" }, wear = { "dress", "#f5b9b0", { "sash", "tomato" } }, legs = "#ffe9dc", shoes = "berry" },
  customer11 = { hair = { "curls", "#4f3428" }, skin = deep, wear = { "shirt", "#f0a93a", { "buttons", "white" } }, legs = "#5d6f7c", shoes = "#fffdf6" },
  customer12 = { hair = { "parted", "#77706b" }, beard = "moustache", wear = { "coat", "#5d4a5e", { "lapels", "white" }, { "bowtie", "tomato" }, { "scarf", "#e9c07a" } }, legs = "#4a3d4a", shoes = "#3f302c" },

  -- Partners, as the table "card" numbers them.
  card4101 = { eyes = "#a8642c", smile = "open", hair = { "ponytail", "#a5552f", "glow" }, hat = { "band", "tomato" }, wear = { "dress", "#fff3dc", { "apron", "tomato" }, { "collar", "tomato" } }, shoes = "chestnut" },
  card4102 = { eyes = "#5f93a0", smile = "open", hair = { "short", "#d9a35c" }, hat = { "chef", "white" }, wear = { "shirt", "white", { "apron", "#6fa3a6" } }, legs = "#6c7a94" },
  card4103 = { eyes = "#8a5a34", hair = { "parted", "#5a4a46" }, hat = { "chef", "white" }, beard = "full", wear = { "coat", "white", { "buttons", "#c9577a" }, { "scarf", "tomato" } }, legs = "#4c4a52", shoes = "#3f302c" },
  card4104 = { eyes = "#c9577a", smile = "open", hair = { "tails", "#e8969a", "white" }, wear = { "dress", "#f3b4c0", { "apron", "white" }, { "collar", "white" } }, legs = "#fff3ec", shoes = "berry" },
  card4105 = { eyes = "#4f78b0", hair = { "bob", "#3d4460" }, wear = { "shirt", "white", { "waistcoat", "#4c5a7a" }, { "bowtie", "tomato" } }, legs = "#4c5a7a", shoes = "#3a3440" },
  card4106 = { eyes = "#5f9450", hair = { "short", "#6f8a5a" }, skin = tan, wear = { "shirt", "#f3ead0", { "apron", "#5d8446" } }, legs = "#6d5a4a" },
  card4107 = { eyes = "#4f9a94", hair = { "braid", "#c98a3f", "sea" }, glasses = true, wear = { "dress", "#7fb0ac", { "collar", "white" }, { "buttons", "glow" } } },
  card4108 = { eyes = "#8d6fc0", hair = { "long", "#e6e2ec" }, wear = { "coat", "#4a4560", { "lapels", "white" }, { "tie", "#c9a24a" } }, legs = "#3d3a4c", shoes = "#2f2a34" },
  card4109 = { eyes = "#b0762c", smile = "open", hair = { "buns", "#7a4a2e", "glow" }, wear = { "dress", "#f0b04e", { "sash", "tomato" }, { "collar", "white" } }, legs = "#fff3dc", shoes = "tomatoShade" },
  card4110 = { eyes = "#4f8ab0", smile = "open", hair = { "curls", "#d9703f" }, hat = { "cap", "#5f93a0" }, wear = { "shirt", "#fff3dc", { "stripes", "#5f93a0" }, { "scarf", "tomato" } }, legs = "#5a6f86", shoes = "#fffdf6" },

  -- Who else turns up: a merchant with a wagon full of things, somebody with light fingers, somebody with too much money,
  -- and a neighbour with news.
  Business = { hair = { "bun", "#6a4a3a" }, hat = { "straw", "#d9b070" }, skin = tan, wear = { "coat", "#b5694a", { "scarf", "#7fb0ac" }, { "sash", "#f0c05a" } }, legs = "#6d5a4a" },
  Thief = { hair = { "short", "#3a3440" }, hat = { "cap", "#4a4658" }, wear = { "shirt", "#f3ead8", { "stripes", "#4a4658" }, { "scarf", "#4a4658" } }, legs = "#4a4658", shoes = "#2f2a34" },
  RichMan = { hair = { "parted", "#8a7a6c" }, hat = { "top", "#4a4050" }, beard = "moustache", wear = { "coat", "#8a4f6a", { "lapels", "white" }, { "bowtie", "glow" }, { "buttons", "glow" } }, legs = "#4a4050", shoes = "#2f2a34" },
  Neighbour = { hair = { "bun", "#7a5a4a" }, wear = { "dress", "#8db6a4", { "apron", "#fff3dc" }, { "scarf", "#e58a6a" } }, shoes = "chestnut" },
}
