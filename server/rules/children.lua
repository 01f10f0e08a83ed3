-- Energy for raising children: a value for each place that the player's level offers.

local function Full(player)
  local growth = Row("role_grow", player.level)
  return FullEnergy(growth.adopt_num or 0, growth.energy or 0)
end

local Energy = Part("energy", Full)

Answer("C2S_GET_ENERGY", function(_, player)
  local energy, full = Energy(player), Full(player)
  Recover(energy, Row("role_grow", player.level).energy or 0, Setting("energy_recover", 600))
  table.move(full, #energy + 1, #full, #energy + 1, energy)
  return {Result = 1, energyStr = ListText(energy), LastTime = energy.last}
end)
