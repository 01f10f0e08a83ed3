-- Stories as they are written, and the rows that are made of them. A file in the folder "stories" gives a list of them:
--
--   { id = 1011, name = "桥头早市", at = "story_1",   -- a picture of textures/combat.ab
--     "天刚亮……",                                     -- what nobody says stands on the picture
--     { "葱姨", "没哭。是葱。", "nod" },                -- who, what, and with what: "nod" or "shake"
--     { board = "今天有汤。" },                       -- what the bistro's board says
--     { at = "story_2" },                            -- from here on elsewhere, where nobody stands yet
--   }
--
-- With mood = "melted" those who are fed have given in. Whoever speaks first comes in softly.
-- right = "小桃": who stands on the right there, if it isn't the usual side. again = true: it can be told again and again, and never counts as seen.
-- const = "start_story": the game knows it by that name.
local files = { "opening", "upriver", "partners" }

-- Who speaks: a person of art/parts/people.lua, the side, and whether the story's mood shows in the face.
local left, right = 1, 3
local cast = {
  ["栗子"] = { "card4101", left }, ["阿焙"] = { "card4102", left }, ["沈勺"] = { "card4103", right }, ["小桃"] = { "card4104", left }, ["艾草"] = { "card4106", left },
  ["金穗"] = { "card4107", left }, ["白砚"] = { "card4108", left }, ["林晚"] = { "card4105", left }, ["铃铛"] = { "card4109", left }, ["阿橘"] = { "card4110", left }, ["对面的老板"] = { "Rival", left }, ["外婆"] = { "Grandmother", right, true },
  ["一位奶奶"] = { "Grandmother", right, true }, -- the whole street knows who she is
}
for i, name in ipairs { "椒椒", "霜降", "满仓", "柏叔", "芝麻", "阿顺", "闻笺", "小舟", "路远", "谢幕" } do cast[name] = { "card" .. 4110 + i, left } end
for i, name in ipairs { "葱姨", "老桨", "石磨哥", "雾老板", "九泡先生", "阿醒", "团长", "回先生", "暖婶", "老禾", "白墨" } do cast[name] = { "Friend" .. i, right, true } end

local display, fade_in, show_board, hide_board, clear = 2, 4, 11, 12, 13 -- effects before or after a line
local hide = 1
local moves = { nod = 9, shake = 10 }
local narrated, top, middle = 1, 1, 2

local rows = { story = {}, story_part = {}, story_dialogue = {} }

local function tell(story)
  local parts, part, count = {}, nil, 0
  local function begin(at)
    part = { id = story.id * 10 + #parts + 1, background = "textures/combat.ab|" .. at, enter_effect = 1, exit_effect = 2, dialogues = {}, bg_alpha = 1 }
    parts[#parts + 1] = part.id
    table.insert(rows.story_part, part)
  end
  local function line(fields)
    count = count + 1
    local row = { id = story.id * 100 + count, name = "", content = "", content_position = 0, position = 0, enter_effect = 0, exit_effect = 0, picture = "", flip = 1, isAside = 0, size = 1 }
    for key, value in pairs(fields) do row[key] = value end
    table.insert(part.dialogues, row.id)
    table.insert(rows.story_dialogue, row)
  end

  local on = {} -- who stands on each side
  begin(story.at)
  for i, said in ipairs(story) do
    if type(said) == "string" then
      line { content = said, content_position = top, isAside = narrated, exit_effect = clear }
    elseif said.board then
      line { content = said.board, content_position = middle, isAside = narrated, enter_effect = show_board, exit_effect = clear }
      line { isAside = narrated, enter_effect = hide_board }
    elseif said.at then
      for _, name in pairs(on) do line { name = name, exit_effect = hide, isAside = narrated } end
      on = {}
      begin(said.at)
    else
      local name, text, move = table.unpack(said)
      local who = cast[name] or error("story " .. story.id .. ": nobody is called " .. name, 0)
      if story.right == name then who = { who[1], right, who[3] } end
      local picture = "story_" .. who[1] .. (who[3] and "_" .. (story.mood or "firm") or "")
      local function by(fields)
        fields.name, fields.picture, fields.position = name, picture, who[2]
        line(fields)
      end
      if on[who[2]] ~= name then
        if on[who[2]] then line { name = on[who[2]], exit_effect = hide, isAside = narrated } end
        by { enter_effect = display, exit_effect = fade_in, isAside = narrated }
        on[who[2]] = name
      end
      if move then by { enter_effect = moves[move], isAside = narrated } end
      by { content = text }
    end
  end
  table.insert(rows.story, { id = story.id, const = story.const, name = story.name, parts = parts, isRepeat = story.again and 1 or 0 })
end

for _, file in ipairs(files) do
  for _, story in ipairs(dofile(content .. "/lua/stories/" .. file .. ".lua")) do tell(story) end
end
return rows
