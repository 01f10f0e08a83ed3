-- The shops of the chain, each opened after the one before. `unlock`: a shop of the chain and the level that it must have reached. `award`: what opening
-- one costs.
return {
  { id = 0, name = "栗灯小馆", unlock = { 0, 1 }, award = { { 900001, 500 }, { 900002, 5 } } },
  { id = 1, name = "河畔分店", unlock = { 0, 5 }, award = { { 900001, 5000 }, { 900002, 30 } } },
  { id = 2, name = "花市分店", unlock = { 1, 5 }, award = { { 900001, 30000 }, { 900002, 60 } } },
  { id = 3, name = "灯塔分店", unlock = { 2, 7 }, award = { { 900001, 100000 }, { 900002, 100 } } },
}
