-- What forms show, as a player sees it.

-- Forms that tell once what has just happened.
moments = {}
for form in ([[ ItemGainUIForm PopBattleRewardUIForm PopGetCardRewardUIForm CardShowUIForm ChildGainUIForm ChildAdultUIForm DateUIForm
  PopShopExpendSuccUIForm PopCloudsAniUIForm BattleUIForm PopSettlementUIForm ChapterEventResultUIForm PopEnterExploreUIForm
  StoryUIForm PopCutSceneAniUIForm PopEnterExhibitionUIForm PopEndExhibitionUIForm FeverResultUIForm FeverExitConfirmUIForm ]]):gmatch "%S+" do moments[form] = true end

--- Opens every form that there is over the hub, one after the other, and looks at it: look(name).
function each_form(look)
  local apart = { RootUIForm = true, MainCity_Info = true, LoginUIForm = true, LoadingUIForm = true, PopReconnectionUIForm = true, PopRemoteLoginUIForm = true }
  for line in io.lines "content/forms/table.lua" do
    local name = line:match '^  { "([%w_]+)", "'
    if name and not apart[name] then
      open(name)
      wait(0.5)
      if visible(name) then look(name) end
      for _, form in ipairs(open_forms()) do if form ~= "MainCity_Info" then close(form) end end
      wait(0.05)
    end
  end
end

--- What is to be seen of all open forms but the hub, or of those that are named: texts, pictures, what can be pressed and what is
--- chosen, by place. Times that run are only times.
function screen(...)
  local names, found = { ... }, {}
  if #names == 0 then
    for _, form in ipairs(open_forms()) do if form ~= "MainCity_Info" and not moments[form] then names[#names + 1] = form end end
  end
  local text = state(([[ (function()
    local lines = {}
    local function look(at, path)
      local label, image, toggle = at:Get(Label), at:Get(Image), at:Get(Toggle)
      local pressed, shows = at:Get(Button) or toggle, {}
      if label and label.text ~= "" then shows[1] = label.text:gsub("%%d*:?%%d%%d?:%%d%%d", "a time"):gsub("%%d+ 天后", "in some days"):gsub("%%d+ 分", "some minutes"):gsub("\n", " ") end
      if image and image.picture then shows[#shows + 1] = image.picture.name end
      if pressed then shows[#shows + 1] = pressed.interactable and "can be pressed" or "can't be pressed" end
      if toggle and toggle:IsOn() then shows[#shows + 1] = "chosen" end
      if #shows > 0 then lines[#lines + 1] = path .. "\t" .. table.concat(shows, ", ") end
      local of_a_name = {}
      for i = 0, at:ChildCount() - 1 do
        local child = at:Child(i)
        if child:IsActiveSelf() then
          local name = child.name
          of_a_name[name] = (of_a_name[name] or 0) + 1
          look(child, ("%%s/%%s#%%d"):format(path, name, of_a_name[name]):gsub("#1$", ""))
        end
      end
    end
    for name in ("%s"):gmatch "%%S+" do if visible(name) then look(node(name), name) end end
    return table.concat(lines, "\n")
  end)() ]]):format(table.concat(names, " ")))
  for path, shows in text:gmatch "([^\t\n]+)\t([^\n]*)" do found[path] = shows end
  return found
end

--- What an open screen shows otherwise than the same one opened anew. Places with a pattern in them are passed over.
function screen_faults(open, anew, passing)
  local lines = {}
  local function compare(path)
    if open[path] == anew[path] then return end
    for _, pattern in ipairs(passing or {}) do if path:find(pattern) then return end end
    lines[#lines + 1] = ("%s: %s, and anew %s"):format(path, open[path] or "nothing", anew[path] or "nothing")
  end
  for path in pairs(open) do compare(path) end
  for path in pairs(anew) do if not open[path] then compare(path) end end
  table.sort(lines)
  return lines
end
