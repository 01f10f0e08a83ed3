-- Outings with partners. Each takes some strength, which comes back with time.

local Vim = Part("vim", function(player) return FullEnergy(1, Row("role_grow", player.level).vim or 0) end)

local function VimNow(player)
  local vim = Vim(player)
  Recover(vim, Row("role_grow", player.level).vim or 0, Setting("vim_recover", 600))
  return vim
end

Answer("C2S_GET_VIM", function(_, player)
  local vim = VimNow(player)
  return {Result = 1, Vim = vim[1], LastTime = vim.last}
end)

--- A cup of something hot: there may be more strength than usual.
function DrinkVim(player, item, count)
  local vim = VimNow(player)
  vim[1] = vim[1] + item.use[1] * count
end

-- From full strength on, the time until more of it comes counts anew.
local function GoOut(player, times)
  local vim = VimNow(player)
  if vim[1] < times or times < 1 then Refuse {Msg = "tired"} end
  if vim[1] >= (Row("role_grow", player.level).vim or 0) then vim.last = Now() end
  vim[1] = vim[1] - times
  local award = Row("misc_conf", "data_award").value
  Give(player, award[1], award[2] * times)
end

local function Companion(player) return Partners(player)[math.random(#Partners(player))] end

Answer("C2S_GO_DATE", function(_, player)
  GoOut(player, 1)
  local partner = Companion(player)
  return {Result = 1, Target = partner.id, Child = ChildFromOuting(player, partner)}
end)

Answer("C2S_GO_DATE_ONE_KEY", function(_, player)
  local times, children = VimNow(player)[1], {}
  GoOut(player, times)
  for _ = 1, times do children[#children + 1] = ChildFromOuting(player, Companion(player)) end
  return {Result = 1, Children = children}
end)
