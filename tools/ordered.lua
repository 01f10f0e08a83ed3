-- `pairs` in the order of the keys. Lua's own walks texts in another order each time the program runs, so the same content
-- would pack to other bytes, and the same play would take another course.
return function(all)
  local keys, at = {}, 0
  for key in next, all do keys[#keys + 1] = key end
  table.sort(keys, function(a, b)
    if type(a) ~= type(b) then return type(a) < type(b) end
    return a < b
  end)
  return function()
    at = at + 1
    return keys[at], all[keys[at]]
  end
end
