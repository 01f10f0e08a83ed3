-- Places where furniture could stand.
local function marker(name, picture) return Sprite { name, picture = "furniture/marker_" .. picture } end
return { marker("EmptyTable", "table"), marker("EmptyLongTable", "long_table"), marker("EmptyDecoration", "decoration"), marker("EmptySale", "sale") }
