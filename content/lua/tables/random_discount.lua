-- What he asks of it, in percent of the full price.
return { { id = 1, discount = 90, rate = 4 }, { id = 2, discount = 70, rate = 3 }, { id = 3, discount = 50, rate = 1 } }
