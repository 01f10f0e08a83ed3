-- What she asks of it, in percent of the full price.
return {
  { id = 1, discount = 90, rate = 40 }, { id = 2, discount = 70, rate = 30 }, { id = 3, discount = 50, rate = 20 },
  { id = 4, discount = 30, rate = 8 }, { id = 5, discount = 0, rate = 2 },
}
