-- A stage of the way. The grid makes it small, for its cells set the distances.
return Image { "Img_NodeModule", picture = "icon/level_node_0", width = 35, height = 35, scale = 1.7, touch = false }
