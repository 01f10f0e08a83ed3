-- Everybody who comes to the restaurant or works there: how they look. Their names and doings stand in the tables.
-- build: as rig.lua has them · hair: cut, colour, ribbons · wear: cut, colour, and what lies on it · hat: kind, colour
-- hand, back: what they have with them, and its colour
-- mood: for who does more than smile: "joy"; large portraits know more (portrait_head.lua)
-- Only seen on large portraits: eyes, pose (portrait_poses.lua, portrait_friends.lua), and on cards place (backdrops.lua).
local tan, deep, fair = "#f0bf92", "#c98f63", "#ffe6cf"

return {
  -- Guests, as the table "customer" numbers them. Each is known by the outline alone.
  customer1 = { hair = { "bob", "#8a4f35" }, wear = { "dress", "tomato", { "hem", "white" }, { "collar", "white" } }, back = { "schoolbag", "#e0a13c" } },
  customer2 = { build = "tall", hair = { "parted", "#4d3a36" }, glasses = true, wear = { "coat", "#7d8a94", { "lapels", "white" }, { "tie", "tomato" } }, legs = "#59636d", shoes = "#4d3a30", hand = { "briefcase", "chestnut" } },
  customer3 = { hair = { "short", "#b9763f" }, hat = { "beret", "berry" }, wear = { "shirt", "#fff3dc", { "stripes", "#5f7fa8" }, { "scarf", "glow" } }, legs = "#7a6a5c", hand = { "portfolio", "#6f8f6a" } },
  customer4 = { hair = { "braid", "#6a3f2e", "leaf" }, hat = { "straw", "#f0d08a" }, wear = { "dress", "#f3c9a0", { "apron", "leaf" } }, hand = { "flowers", "#9a86c4" } },
  customer5 = { build = "old", hair = { "fringe", "#ece6dc" }, beard = "full", wear = { "shirt", "#dfe0c4", { "waistcoat", "#8a6a4a" } }, legs = "#6d5a4a", shoes = "#5a4030", hand = { "cane", "wood" } },
  customer6 = { build = "old", hair = { "bun", "#dcd6cf" }, glasses = true, wear = { "dress", "#9a86b4", { "pearls" } }, hand = { "basket", "#d9a866" } },
  customer7 = { build = "child", hair = { "short", "#6a4a34" }, hat = { "bear", "#b98258" }, wear = { "shirt", "#fff3dc", { "star", "tomato" } }, legs = "#a8c08a", hand = { "balloon", "tomato" } },
  customer8 = { hair = { "ponytail", "#4a3d52", "glow" }, wear = { "shirt", "#f3b4a6", { "straps", "#5f7fa8" } }, legs = "#5f7fa8", shoes = "#fffdf6", hand = { "camera", "#59636d" } },
  customer9 = { hair = { "short", "#3f3430" }, hat = { "cap", "#4f8a72" }, skin = tan, wear = { "shirt", "#4f8a72", { "buttons", "glow" }, { "collar", "#e9e2c8" } }, legs = "#4d5f58", shoes = "#4d3a30", hand = { "satchel", "chestnut" } },
  customer10 = { hair = { "buns", "#3f3236", "tomato" }, wear = { "tutu", "#f5a9b4", { "pearls" } }, sleeve = "none", legs = "#ffe9dc", shoes = "berry" },
  customer11 = { hair = { "curls", "#4f3428" }, skin = deep, wear = { "shirt", "#f0a93a", { "buttons", "white" } }, legs = "#5d6f7c", shoes = "#fffdf6", back = { "guitar", "chestnutLight" } },
  customer12 = { build = "stout", hair = { "parted", "#77706b" }, beard = "moustache", wear = { "coat", "#5d4a5e", { "lapels", "white" }, { "napkin", "white" } }, legs = "#4a3d4a", shoes = "#3f302c", hand = { "notebook", "tomato" } },
  customer13 = { hair = { "short", "#4a3a34" }, hat = { "helmet", "#f0b83a" }, wear = { "coat", "#f0b83a", { "sash", "white" } }, legs = "#59636d", shoes = "#3f3430", back = { "crate", "#e88a3a" } },
  customer14 = { hair = { "gathered_bun", "#5a4036" }, glasses = true, wear = { "robe", "#fffdf6", { "lapels", "#9fc8c4" }, { "stethoscope", "#5f7fa8" } }, legs = "#9fc8c4", hand = { "firstaid", "white" } },
  customer15 = { build = "stout", hair = { "short", "#e9e2d6" }, beard = "full", hat = { "southwester", "#f2c64a" }, skin = tan, wear = { "coat", "#f2c64a", { "buttons", "#5a4a3a" } }, legs = "#4f6a78", shoes = "#3a4a54", hand = { "fish", "#8fb4c0" } },
  customer16 = { build = "child", hair = { "tails", "#f0c878", "berry" }, hat = { "crown", "glow" }, skin = fair, wear = { "tutu", "#b99ad8", { "star", "glowLight" } }, shoes = "#8d6fc0", hand = { "lollipop", "berry" } },
  customer17 = { build = "stout", hair = { "short", "#3f3430" }, hat = { "hard", "#f0a030" }, skin = tan, wear = { "shirt", "#5f7fa8", { "vest", "#f08a3a" } }, legs = "#7a6448", shoes = "#5a4030", hand = { "lunchbox", "sea" } },
  customer18 = { hair = { "long", "#3f4a5a" }, glasses = true, skin = fair, wear = { "dress", "#5d7a6a", { "collar", "white" }, { "buttons", "glow" } }, legs = "#e9e2d6", shoes = "#4d3a30", hand = { "books", "tomato" } },
  customer19 = { hair = { "long", "#2f2a34" }, hat = { "blossom", "#f3a8b4" }, skin = fair, wear = { "robe", "#a9cfc4", { "wrap", "#f6efe0" } }, shoes = "#e0a6a0", back = { "parasol", "#e88a78" } },
  customer20 = { build = "tall", hair = { "parted", "#5a4a3e" }, hat = { "fedora", "#8a7052" }, wear = { "robe", "#c09a6a", { "lapels", "#f3e7d3" }, { "sash", "#8a6a44" } }, legs = "#59504a", shoes = "#3f302c", hand = { "magnifier", "woodShade" } },
  customer21 = { hair = { "short", "#a5642c" }, hat = { "explorer", "#e3d0a0" }, skin = tan, wear = { "shirt", "#d0b888", { "scarf", "tomato" }, { "buttons", "#7a6448" } }, legs = "#a58a5c", shoes = "#6a4a30", back = { "rucksack", "leaf" } },
  customer22 = { build = "tall", hair = { "ponytail", "#7a3f2a", "sea" }, hat = { "sweatband", "tomato" }, skin = deep, wear = { "shirt", "#4fb0a4", { "number", "tomato" } }, sleeve = "none", legs = "#3f5a78", shoes = "#f5f0e6", hand = { "bottle", "sea" } },
  customer23 = { build = "old", hair = { "long", "#b9b0c4" }, hat = { "witch", "#6a5090" }, wear = { "robe", "#6a5090", { "sash", "glow" } }, shoes = "#3f304a", hand = { "globe", "#8fb8e0" } },
  customer24 = { build = "child", hair = { "short", "#5a3f30" }, hat = { "space", "#e6ecf0" }, wear = { "suit", "#f4f4f0", { "panel", "tomato" } }, legs = "#f4f4f0", shoes = "#8fa4b0", back = { "tank", "#c8d4da" } },
  customer25 = { build = "stout", hair = { "short", "#3f3430" }, hat = { "panda", "#fffdf6" }, wear = { "suit", "#fffdf6", { "belly", "#f6ecd8" } }, sleeve = "#5a4a46", legs = "#5a4a46", shoes = "#4a3a36", hand = { "flag", "leaf" } },

  -- Partners, as the table "card" numbers them.
  card4101 = { pose = "smells", place = "chestnuts", eyes = "#a8642c", hair = { "ponytail", "#a5552f", "glow" }, hat = { "band", "tomato" }, wear = { "dress", "#fff3dc", { "apron", "tomato" }, { "collar", "tomato" } }, shoes = "chestnut", hand = { "ladle", "stone" } },
  card4102 = { pose = "hushes", place = "bakery", eyes = "#5f93a0", hair = { "short", "#d9a35c" }, hat = { "chef", "white" }, wear = { "shirt", "white", { "apron", "#6fa3a6" } }, legs = "#6c7a94", hand = { "pan", "night" } },
  card4103 = { pose = "stirs", place = "stews", eyes = "#8a5a34", hair = { "parted", "#5a4a46" }, hat = { "chef", "white" }, beard = "full", wear = { "coat", "white", { "buttons", "#c9577a" }, { "scarf", "tomato" } }, legs = "#4c4a52", shoes = "#3f302c", build = "stout", hand = { "ladle", "glow" } },
  card4104 = { pose = "welcomes", place = "seats", eyes = "#c9577a", hair = { "tails", "#e8969a", "white" }, wear = { "dress", "#f3b4c0", { "apron", "white" }, { "collar", "white" } }, legs = "#fff3ec", shoes = "berry" },
  card4105 = { pose = "carries", place = "evening", eyes = "#4f78b0", hair = { "bob", "#3d4460" }, wear = { "shirt", "white", { "waistcoat", "#4c5a7a" }, { "bowtie", "tomato" } }, legs = "#4c5a7a", shoes = "#3a3440", build = "tall" },
  card4106 = { pose = "listens", place = "herbs", eyes = "#5f9450", hair = { "short", "#6f8a5a" }, skin = tan, wear = { "shirt", "#f3ead0", { "apron", "#5d8446" } }, legs = "#6d5a4a", hand = { "teapot", "sea" } },
  card4107 = { pose = "counts", place = "till", eyes = "#4f9a94", hair = { "braid", "#c98a3f", "sea" }, glasses = true, wear = { "dress", "#7fb0ac", { "collar", "white" }, { "buttons", "glow" } }, hand = { "abacus", "wood" } },
  card4108 = { pose = "tastes", place = "mist", eyes = "#8d6fc0", hair = { "long", "#e6e2ec" }, wear = { "coat", "#4a4560", { "lapels", "white" }, { "tie", "#c9a24a" } }, legs = "#3d3a4c", shoes = "#2f2a34", build = "tall", hand = { "fan", "#d8cfe8" } },
  card4109 = { pose = "calls", place = "fair", eyes = "#b0762c", hair = { "buns", "#7a4a2e", "glow" }, wear = { "dress", "#f0b04e", { "sash", "tomato" }, { "collar", "white" } }, legs = "#fff3dc", shoes = "tomatoShade", hand = { "bell", "glow" } },
  card4110 = { pose = "juggles", place = "circus", eyes = "#4f8ab0", hair = { "curls", "#d9703f" }, hat = { "cap", "#5f93a0" }, wear = { "shirt", "#fff3dc", { "stripes", "#5f93a0" }, { "scarf", "tomato" } }, legs = "#5a6f86", shoes = "#fffdf6", hand = { "balls", "tomato" } },
  card4111 = { pose = "flares", place = "chillies", eyes = "leafShade", hair = { "bob", "#b5402e" }, hat = { "band", "leaf" }, skin = tan, wear = { "shirt", "tomatoShade", { "apron", "white" } }, legs = "#5a4a46", hand = { "pan", "night" } },
  card4112 = { pose = "freezes", place = "snow", eyes = "sea", hair = { "short", "#dfe9ee" }, hat = { "cap", "#5f86a8" }, skin = fair, wear = { "coat", "#b9d3e0", { "buttons", "white" }, { "scarf", "tomato" } }, legs = "#5f7488", hand = { "ice", "#8fc0d8" } },
  card4113 = { pose = "heaps", place = "harvest", build = "stout", eyes = "#6a4a34", hair = { "curls", "#3f3430" }, skin = deep, wear = { "shirt", "glow", { "apron", "leafShade" } }, legs = "#6d5a4a", hand = { "bowl", "white" } },
  card4114 = { pose = "announces", place = "banquet", build = "old", eyes = "#5f7488", hair = { "parted", "#ece6dc" }, beard = "full", wear = { "coat", "nightShade", { "lapels", "white" }, { "bowtie", "tomato" } }, legs = "#3d3a4c", shoes = "#2f2a34", hand = { "cane", "glow" } },
  card4115 = { pose = "waives", place = "tomorrow", eyes = "#8a5a34", hair = { "buns", "#2f2a2a", "berry" }, skin = deep, wear = { "dress", "berry", { "collar", "white" }, { "buttons", "glow" } }, hand = { "notebook", "glow" } },
  card4116 = { pose = "returns", place = "roofs", eyes = "#59636d", hair = { "short", "#3a3440" }, wear = { "shirt", "white", { "stripes", "#4a4658" }, { "apron", "sea" } }, legs = "#4a4658", shoes = "#2f2a34", hand = { "purse", "berry" } },
  card4117 = { pose = "writes", place = "letters", eyes = "leaf", glasses = true, hair = { "long", "#6a4636" }, wear = { "dress", "#e9dcc0", { "lapels", "leaf" }, { "sash", "leaf" } }, hand = { "newspaper", "white" } },
  card4118 = { pose = "sails", place = "river", eyes = "sea", hair = { "ponytail", "#d9b36a", "sea" }, hat = { "cap", "sea" }, wear = { "dress", "white", { "hem", "sea" }, { "collar", "sea" } }, hand = { "boat", "#ffe6a0" } },
  card4119 = { pose = "leads", place = "signposts", build = "tall", eyes = "leaf", hair = { "parted", "#7a4f30" }, skin = tan, wear = { "shirt", "leaf", { "scarf", "glow" } }, legs = "#a58a5c", shoes = "#6a4a30", hand = { "flag", "glow" }, back = { "rucksack", "tomato" } },
  card4120 = { pose = "hides", place = "stage", build = "tall", eyes = "berry", glasses = true, hair = { "bob", "#2f2630" }, hat = { "band", "berry" }, skin = fair, wear = { "coat", "#d8b24a", { "lapels", "berry" }, { "sash", "berry" } }, legs = "#3d3a4c", shoes = "berry", hand = { "rose", "tomato" } },

  -- Who else turns up: a merchant with a wagon full of things, somebody with light fingers, somebody with too much money,
  -- and a neighbour with news.
  Business = { pose = "bargains", eyes = "#5d8446", hair = { "braid", "#6a3a2c", "glow" }, hat = { "feather", "leafShade" }, skin = tan, wear = { "coat", "#44727f", { "scarf", "glow" }, { "sash", "tomato" } }, legs = "#6d5a4a", build = "stout", back = { "wares", "#b07a48" } },
  Thief = { hair = { "short", "#3a3440" }, hat = { "cap", "#4a4658" }, wear = { "shirt", "#f3ead8", { "stripes", "#4a4658" }, { "scarf", "#4a4658" } }, legs = "#4a4658", shoes = "#2f2a34", build = "tall", back = { "sack", "#cdb58a" } },
  RichMan = { hair = { "parted", "#8a7a6c" }, hat = { "top", "#4a4050" }, beard = "moustache", wear = { "coat", "#8a4f6a", { "lapels", "white" }, { "bowtie", "glow" }, { "buttons", "glow" } }, legs = "#4a4050", shoes = "#2f2a34", build = "stout", hand = { "cane", "glow" } },
  Neighbour = { hair = { "bun", "#7a5a4a" }, wear = { "dress", "#8db6a4", { "apron", "#fff3dc" }, { "scarf", "#e58a6a" } }, shoes = "chestnut", hand = { "newspaper", "glowLight" } },

  -- Those who come with news, wishes and orders.
  Reporter = { hair = { "bob", "#c0643a" }, glasses = true, wear = { "coat", "#6a8ab0", { "lapels", "white" }, { "scarf", "glow" } }, legs = "#59636d", shoes = "#4d3a30", hand = { "microphone", "tomato" } },
  Courier = { hair = { "short", "#5a4a3a" }, hat = { "cap", "tomato" }, wear = { "shirt", "tomato", { "number", "white" } }, legs = "#59636d", shoes = "#fffdf6", back = { "crate", "tomato" } },
  Inspector = { build = "tall", hair = { "parted", "#4a4a50" }, glasses = true, wear = { "coat", "#4f5a6a", { "lapels", "white" }, { "tie", "leaf" } }, legs = "#3f4854", shoes = "#2f2a2a", hand = { "notebook", "leaf" } },
  Magician = { hair = { "parted", "#2f2a34" }, hat = { "top", "#4a3f6a" }, beard = "moustache", wear = { "coat", "#4a3f6a", { "lapels", "white" }, { "bowtie", "tomato" } }, legs = "#2f2a34", shoes = "#2f2a34", back = { "cape", "tomato" } },
  Newsboy = { build = "child", hair = { "curls", "#a5642c" }, hat = { "beret", "#7a8a94" }, wear = { "shirt", "#e9dcc0", { "straps", "#7a6448" } }, legs = "#7a6448", hand = { "newspaper", "white" } },
  Bookseller = { hair = { "parted", "#6a4a34" }, glasses = true, wear = { "shirt", "#e9dcc0", { "apron", "#5f7a6a" } }, legs = "#6d5a4a", hand = { "books", "tomato" } },
  Grandmother = { pose = "judges", build = "old", hair = { "bun", "#f0ebe2" }, wear = { "dress", "#b5708a", { "scarf", "#f3d9a0" } }, shoes = "#5a4030", hand = { "cane", "woodLight" } },
  FilmCrew = { hair = { "ponytail", "#3f3430", "tomato" }, hat = { "cap", "#3c5068" }, wear = { "shirt", "#59636d", { "vest", "#c9a24a" } }, legs = "#4a4a50", shoes = "#fffdf6", hand = { "clapper", "night" } },
  Ferryman = { build = "stout", hair = { "short", "#d8d0c4" }, beard = "full", hat = { "cap", "#fffdf6" }, skin = tan, wear = { "coat", "#3f5a78", { "buttons", "glow" }, { "scarf", "white" } }, legs = "#fffdf6", shoes = "#3a3440", hand = { "oar", "woodLight" } },
  TugCaptain = { build = "stout", hair = { "short", "#3f3430" }, hat = { "sweatband", "glow" }, skin = tan, wear = { "shirt", "#c96b4b", { "number", "tomato" } }, sleeve = "none", legs = "#5a4a46", shoes = "#fffdf6", hand = { "rope", "#e3c894" } },
  Suitor = { build = "tall", hair = { "parted", "#2f2a34" }, skin = fair, wear = { "coat", "#8fa9c0", { "lapels", "white" }, { "bowtie", "berry" } }, legs = "#8fa9c0", shoes = "#3f302c", hand = { "rose", "tomato" } },
  Rival = { pose = "passes", build = "stout", hair = { "short", "#2f2a34" }, hat = { "fedora", "#59636d" }, beard = "moustache", glasses = true, wear = { "coat", "#a39a92", { "apron", "white" }, { "scarf", "night" } }, legs = "#59636d", shoes = "#3f302c", hand = { "notebook", "night" } },
  Storyteller = { build = "old", hair = { "long", "#ece6dc" }, beard = "full", wear = { "robe", "#5f7a8a", { "wrap", "#e9dcc0" } }, shoes = "#4a3a30", hand = { "fan", "#c96b4b" } },
  DanceLeader = { hair = { "curls", "#8a3f4a" }, wear = { "tutu", "#e0604a", { "pearls" } }, legs = "#5a3a46", shoes = "#fffdf6", hand = { "speaker", "#5f93a0" } },
  SoupGuest = { build = "stout", hair = { "fringe", "#7a5a44" }, beard = "moustache", wear = { "shirt", "#dfe6e2", { "tie", "leaf" }, { "napkin", "white" } }, legs = "#6d5a4a", shoes = "#3f302c", hand = { "bowl", "sea" } },
  ChilliGuest = { hair = { "short", "#4a3a34" }, mood = "joy", skin = "#f08a6c", wear = { "shirt", "#f3e0a8", { "stripes", "leaf" } }, legs = "#7a8a94", shoes = "#fffdf6", hand = { "bottle", "sea" } },
  JunkCollector = { build = "old", hair = { "short", "#cfc8bc" }, hat = { "straw", "#d9b070" }, skin = tan, wear = { "shirt", "#7f8a74", { "waistcoat", "#a5724a" } }, legs = "#6d5a4a", hand = { "kettle", "stone" }, back = { "sack", "#c9b48a" } },
  Salesman = { build = "tall", hair = { "parted", "#c0843a" }, mood = "joy", wear = { "coat", "#d9a03c", { "lapels", "white" }, { "tie", "tomato" } }, legs = "#8a5a3a", shoes = "#fffdf6", hand = { "briefcase", "tomato" } },

  -- Who cooks next door: almost as well, and without any hurry.
  AlmostCook = { build = "stout", hair = { "short", "#5a4636" }, hat = { "chef", "#f3e6cd" }, beard = "moustache", wear = { "shirt", "#c9a24a", { "apron", "#8a9a8c" }, { "bowtie", "tomato" } }, legs = "#59504a", shoes = "#3f302c", hand = { "ladle", "stone" } },
  PatientCook = { build = "old", hair = { "short", "#cfc4b4" }, hat = { "band", "tomato" }, beard = "full", wear = { "shirt", "#6f8fa0", { "apron", "#f3ead0" }, { "scarf", "tomato" } }, legs = "#5a4a46", shoes = "#4a3a30", hand = { "bowl", "tomato" } },

  -- Grandmother's friends up the river, as the chapters number them. None of them is hungry.
  Friend1 = { pose = "weeps", hair = { "bun", "#6f8a5a" }, hat = { "band", "white" }, wear = { "dress", "#8fb56a", { "apron", "white" }, { "collar", "white" } }, shoes = "leafShade", hand = { "basket", "#d9a866" } },
  Friend2 = { pose = "rows", build = "old", hair = { "short", "#d8d0c4" }, beard = "full", hat = { "straw", "#e3c67a" }, skin = tan, wear = { "shirt", "#7fa0a8", { "waistcoat", "#4f6a78" } }, legs = "#6d5a4a", hand = { "oar", "woodLight" } },
  Friend3 = { pose = "hauls", build = "stout", eyes = "#7a5a3a", hair = { "curls", "#f3ece0" }, beard = "moustache", hat = { "cap", "#fff8ea" }, skin = tan, wear = { "shirt", "#d9b98a", { "apron", "white" }, { "scarf", "tomato" } }, legs = "#8a7a6a", shoes = "#5a4a40", back = { "sack", "#f1e4c8" } },
  Friend4 = { pose = "lurks", build = "tall", eyes = "glow", hair = { "long", "#4a5370" }, wear = { "coat", "#4f5f86", { "scarf", "#b9c4e0" }, { "buttons", "glow" } }, legs = "#3d3a4c", hand = { "lantern", "glow" } },
  Friend5 = { pose = "waits", build = "old", hair = { "long", "#ece6dc" }, beard = "full", wear = { "robe", "#7f9a6a", { "wrap", "#f3ecd2" } }, shoes = "#4a3a30", hand = { "teapot", "#a5724a" } },
  Friend6 = { pose = "watches", hair = { "short", "#8a6a5a" }, hat = { "bear", "#b9b0d8" }, wear = { "robe", "#a9a0cf", { "sash", "white" } }, shoes = "#fffdf6", hand = { "pillow", "white" } },
  Friend7 = { pose = "booms", build = "stout", hair = { "short", "#3f3430" }, beard = "moustache", hat = { "top", "tomatoShade" }, wear = { "coat", "tomato", { "lapels", "glow" }, { "buttons", "glow" } }, legs = "white", shoes = "#3f302c", hand = { "trumpet", "tomato" } },
  Friend8 = { pose = "hollers", build = "tall", hair = { "curls", "#a9713f" }, beard = "full", skin = tan, wear = { "robe", "#b9a98a", { "scarf", "leaf" }, { "sash", "#8a6a44" } }, shoes = "#5a4030", hand = { "speaker", "#d9b070" } },
  Friend9 = { pose = "serves", eyes = "#5d8446", hair = { "braid", "#d9cdd2", "tomato" }, skin = fair, wear = { "dress", "#8a5a86", { "apron", "#fff3dc" }, { "scarf", "tomato" } }, shoes = "chestnut", hand = { "bowl", "sea" } },
  Friend10 = { pose = "scares", build = "tall", hair = { "fringe", "#e3c05a" }, hat = { "straw", "#d9a441" }, skin = "#f6e3b4", wear = { "shirt", "#c96b4b", { "straps", "#5f7fa8" }, { "scarf", "leaf" } }, legs = "#5f7fa8", shoes = "#d9b070" },
  Friend11 = { pose = "pours", build = "tall", hair = { "bob", "#dcd8e6" }, skin = fair, wear = { "dress", "#54698a", { "collar", "white" }, { "sash", "#b9d3e0" } }, shoes = "#2f2a34", hand = { "teapot", "white" } },

  -- The hearth spirits, one of each race; large, they are in spirit.lua.
  spirit1 = { build = "tiny", hair = { "short", "#6a3f2e" }, hat = { "burr", "#a55b32" }, wear = { "suit", "#a55b32", { "belly", "#f3cf9f" } }, legs = "chestnutShade", shoes = "chestnutShade" },
  spirit2 = { build = "tiny", hair = { "short", "#e7b76c" }, hat = { "chef", "white" }, wear = { "suit", "white", { "buttons", "sea" } }, legs = "#f6ead2", shoes = "#d9b98a", hand = { "ladle", "stone" } },
  spirit3 = { build = "tiny", hair = { "buns", "#7fa65a", "tomato" }, hat = { "sprout", "#8fb56a" }, wear = { "robe", "#a9c58c", { "wrap", "#f3ecd2" } }, shoes = "leafShade", hand = { "teapot", "sea" } },
  spirit4 = { build = "tiny", hair = { "bob", "#f2a545" }, hat = { "crown", "glow" }, wear = { "robe", "tomato", { "sash", "glow" } }, shoes = "tomatoShade", hand = { "bell", "glow" } },
  spirit5 = { build = "tiny", hair = { "short", "#6a3f2e" }, hat = { "shrimp", "#f0805a" }, wear = { "coat", "sea", { "buttons", "glow" } }, legs = "#f3ead8", shoes = "glow", hand = { "rope", "#e3c894" } },
  spirit6 = { build = "tiny", hair = { "tails", "#a8683a", "leaf" }, hat = { "blossom", "#ffc95c" }, wear = { "tutu", "#ffd778" }, legs = "#fff0dc", shoes = "#e59a3c", hand = { "flowers", "glow" } },
}
