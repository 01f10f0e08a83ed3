-- Made of the stories in lua/stories.
return dofile(content .. "/lua/stories.lua").story_part
