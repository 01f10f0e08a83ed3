-- Pieces that many layouts share. Each is a function like the kinds of the layout language itself.

local function with(defaults, given)
  for name, value in pairs(defaults) do
    if given[name] == nil then given[name] = value end
  end
  return given
end

-- A sheet of paper. Its picture reaches 20 units beyond the paper, for the shadow.
function Paper(given)
  return Image(with({ picture = Shared "panel" }, given))
end

-- What to do next. A window has one of these at most; everything else is a PlainButton.
function MainButton(given)
  return Button(with({ picture = Shared "button", width = 340, height = 124 }, given))
end

function PlainButton(given)
  return Button(with({ picture = Shared "button_plain", style = "button_plain", width = 340, height = 124 }, given))
end
