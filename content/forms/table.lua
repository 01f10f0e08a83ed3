-- The forms that the game opens by name: bundle, layout and, unless the layout carries it, the form's class.
return {
  { "RootUIForm", "prefabs/common.ab", "RootUIForm" },
}
