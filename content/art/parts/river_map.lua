-- Where the twelve chapters lie on the map of the river: the foot of what stands there. Its lantern hangs beside it.
return { { 290, 524 }, { 478, 528 }, { 672, 524 }, { 862, 520 }, { 926, 354 }, { 752, 352 }, { 572, 352 }, { 394, 352 }, { 208, 346 }, { 226, 164 }, { 552, 160 }, { 114, 520 } }
