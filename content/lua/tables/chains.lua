-- The shops of the chain. `unlock`: a shop of the chain and the level that it must have reached.
return {
  { id = 0, name = "栗灯小馆", unlock = { 0, 1 }, award = { { 900001, 500 }, { 900006, 5 } } },
  { id = 1, name = "河畔分店", unlock = { 0, 2 }, award = { { 900001, 2000 }, { 900006, 20 } } },
}
