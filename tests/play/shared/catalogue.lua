-- Furniture to choose from.

--- The catalogue's first piece in a state (2 for sale, 4 owned) of a kind.
for_sale, owned = 2, 3
function choose_piece(wanted)
  return function()
    open "FurnitureUIForm"
    wait(0.5)
    local row, cell = table.unpack(state(([[ (function()
      for i, group in ipairs(component("FurnitureUIForm", FurnitureUIForm).infoList.rows) do
        for j, piece in ipairs(group.data.dataList) do
          if piece.state == %d and piece.comfortLimit <= player().comfort then return { i, j } end
        end
      end
    end)() ]]):format(wanted)))
    state(("component('FurnitureUIForm', FurnitureUIForm):ScrollTo(%d)"):format(row - 1))
    wait(0.3)
    local piece = ("FurnitureUIForm/Module#%d/ItemFurnModule#%d/ClickBtn"):format(row, cell)
    show(piece)
    tap(piece)
  end
end
