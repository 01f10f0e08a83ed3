-- Pictures for the chat. Small ones (id_type_output 2) stand between words: `desc` is what the player types for them. Large
-- ones (1) are sent alone, and `desc` says in a line of text what they show.
local rows = {}
local function add(first, kind, pictures)
  for i, one in ipairs(pictures) do rows[#rows + 1] = { id = first + i, id_type_output = kind, pic = one[1], desc = "[" .. one[2] .. "]" } end
end
add(100, 2, {
  { "bun_smile", "笑" }, { "bun_laugh", "哈哈" }, { "bun_hungry", "馋" }, { "bun_wink", "眨眼" }, { "bun_innocent", "没饿" },
  { "bun_wow", "哇" }, { "bun_sweat", "汗" }, { "bun_sleepy", "困" }, { "bun_cry", "哭" }, { "bun_angry", "气" },
  { "bit_heart", "心" }, { "bit_thumb", "赞" }, { "bit_soup", "汤" }, { "bit_chilli", "辣" }, { "bit_chestnut", "栗子" }, { "bit_lantern", "灯笼" }, { "bit_paw", "猫爪" }, { "bit_moon", "月亮" },
})
add(200, 1, {
  { "spirit_not_hungry", "我不饿" }, { "spirit_delicious", "真香" }, { "spirit_dinner", "开饭了" }, { "spirit_hooray", "好耶" }, { "spirit_tea", "先喝茶" },
  { "spirit_asleep", "睡着了" }, { "spirit_frightened", "吓一跳" }, { "spirit_not_me", "不是我" }, { "spirit_full", "吃饱了" }, { "cat_sits", "猫坐着呢" },
})
return rows
