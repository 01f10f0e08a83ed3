-- Who speaks in a story, down to the knees; the dialogue's paper hides where the picture ends.
return Node { "StoryRoleInfoModule", width = 760, height = 1000,
  Image { "Picture", picture = "common/empty", fill = true, keeps_shape = true, touch = false },
}
