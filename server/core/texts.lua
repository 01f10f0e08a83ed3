-- What players write for others to read.

-- Characters of which nothing is seen, or which turn the direction of all that follows: the first and the last of each range.
local blanks = {
  {0, 0x20}, {0x7F, 0xA0}, {0xAD, 0xAD}, {0x34F, 0x34F}, {0x115F, 0x1160}, {0x17B4, 0x17B5}, {0x180B, 0x180F}, {0x2000, 0x200D},
  {0x205F, 0x2064}, {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164}, {0xFE00, 0xFE0F}, {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0},
  {0xE0000, 0xE0FFF},
}
local turns = {{0x61C, 0x61C}, {0x200E, 0x200F}, {0x2028, 0x202E}, {0x2066, 0x206F}}

local function IsIn(ranges, character)
  for _, range in ipairs(ranges) do
    if character >= range[1] and character <= range[2] then return true end
  end
  return false
end

local function CountOf(ranges, text)
  local count = 0
  for _, character in utf8.codes(text) do count = count + (IsIn(ranges, character) and 1 or 0) end
  return count
end

--- Whether nothing can be seen of a text.
function IsBlank(text) return CountOf(blanks, text) == utf8.len(text) end

--- Whether all of a name can be seen, so that it doesn't look like another.
function IsLegible(name) return name ~= "" and utf8.len(name) and CountOf(blanks, name) + CountOf(turns, name) == 0 end

--- The text without what turns the direction of the lines around it.
function Unturned(text)
  local kept = {}
  for _, character in utf8.codes(text) do
    if not IsIn(turns, character) then kept[#kept + 1] = utf8.char(character) end
  end
  return table.concat(kept)
end
