-- Other players, wherever they are shown.
return {
  [4006] = "{0} 家小馆 · {1} 级",
  [4007] = "总评分 {0}",
}
