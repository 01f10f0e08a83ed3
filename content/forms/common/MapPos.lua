-- Marks a place of the map's grid.
return Place { "MapPos" }
