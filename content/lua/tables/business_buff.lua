-- What people say about the restaurant: more takings, in percent, for some seconds.
return { { id = 1, desc = "街坊们都在夸", buff_type = 1, effect = 10, time = 900 } }
