/*
 * Builds a small content folder on disk, packs it, loads a game from the package and lets tests
 * drive that game. Start does this for a whole suite: WriteContent lays down forms, scripts and
 * tables, the caller's further files go on top, and Package turns the result into what LoadedGame
 * opens. The game, its folder and the collected log text are static and outlive a single test, so
 * TearDown has to put the shared state back after each one.
 */
#include "tests/framework/SmallGame.hpp"

#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/ui/MessageCenter.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

#include "tools/pack/Package.hpp"

namespace Tests {
namespace {

// Filled by the sink that Start installs; emptied by Logged and at the end of each test.
std::string logged;

/// Form names say what they are: N normal, P pop-up, R pop-up on the stack, H hides others, C clears the
/// stack, T lets touches through, F fixed.
constexpr const char* formNames[] = {"N1", "N2", "P1", "P2", "R1", "R2",
                                     "R3", "H1", "C1", "T1", "F1", "MainCity_Info"};

/// Writes down what happens to it in the global `story`.
constexpr const char* formScript = R"(
local function tell(what)
  _G.story = (_G.story or '') .. self:GetNode().name:sub(1, 2) .. ' ' .. what .. '\n'
end
function Init()
  local kind = self:GetNode().name:sub(1, 1)
  local ui = self.CurrentUIType
  ui.UIForm_Type = (kind == 'F' or kind == 'M') and 1 or (kind == 'N' or kind == 'H') and 0 or 2
  ui.UIForm_ShowMode = (kind == 'R' or kind == 'C') and 1 or kind == 'H' and 2 or 0
  ui.UIForm_LucenyType = kind == 'T' and 3 or kind == 'R' and 1 or 0
  ui.isClearStack = kind == 'C'
  tell('Init')
end
function OnEnable() tell('OnEnable') end
function Start() tell('Start') end
function OnDisable() tell('OnDisable') end
function OnDestroy() tell('OnDestroy') end
)";

/// What lies above the forms, with the nodes that its classes look for.
constexpr const char* toast = R"(
local function Label(name) return Node { name, components = { Component 'Engine.Label' {} } } end
return Node { 'TipsUIForm', Label 'Tex_TipsInfo', Label 'TitleText', Node { 'ExitBtn' } }
)";
// Row 'Score' gives a node ScoreRoot with a FadeGroup, holding the label ScoreText and the empty
// node AddScorePos.
constexpr const char* change = R"(
local function Label(name) return Node { name, components = { Component 'Engine.Label' {} } } end
local function Row(name)
  return Node { name .. 'Root', components = { Component 'Engine.FadeGroup' {} },
    Label(name .. 'Text'), Node { 'Add' .. name .. 'Pos' } }
end
return Node { 'ScoreChangeUIForm', Row 'Score', Row 'Like', Row 'Comfort', Label 'AddText' }
)";

void WriteContent(const std::filesystem::path& folder) {
  const auto add = [&](const std::string& file, const std::string& text) {
    Engine::Files::Write(folder / file, text);
  };
  const auto copy = [&](const std::string& file) {
    add(file, Engine::Files::Read(std::filesystem::path(SOURCES) / "content" / file).value());
  };
  // A row names the form, its bundle, its layout and, where there is one, its script.
  std::string table = "return { { 'RootUIForm', 'prefabs/common.ab', 'RootUIForm' },";
  for (const std::string name : formNames) {
    table += "{ '" + name + "', 'prefabs/common.ab', '" + name + "', 'TestForm.lua' },";
    add("forms/common/" + name + ".lua", "return Node { '" + name + "' }");
  }
  // Broken borrows the layout of N1 but has a script of its own that fails; NoForm has a layout
  // and no script.
  add("forms/table.lua", table +
                             "{ 'Broken', 'prefabs/common.ab', 'N1', 'Broken.lua' }, "
                             "{ 'NoForm', 'prefabs/common.ab', 'NoForm' } }");
  add("forms/common/NoForm.lua", "return Node { 'NoForm' }");
  add("forms/common/TipsUIForm.lua", toast);
  add("forms/common/ScoreChangeUIForm.lua", change);
  for (const char* file : {"forms/common/RootUIForm.lua", "forms/common/RootUIForm.nodes", "forms/theme.lua",
                           "palette.lua", "version.txt", "NetEnv.json"})
    copy(file);
  add("bundles.lua",
      "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', 'prefabs/common.ab' }");
  add("forms/pieces.lua", "");
  add("lua/TestForm.lua.txt", formScript);
  add("lua/luaScript.lua.txt", "require 'TestForm' require 'Broken'");
  // The error sits inside Init, so requiring the script succeeds and the failure comes only once
  // Init is called.
  add("lua/Broken.lua.txt", "function Init() error('on purpose') end");
  add("lua/references.lua", "return {}");
  add("lua/tables/misc_conf.lua", "return { { key = 'like_num', value = { 2 } } }");
  add("lua/tables/item.lua",
      "return { { id = 1, replace = { { 20, 2 }, { 30, 5 } } }, { id = 2, replace = { { 20, 4 } } }, { id = "
      "3 } }");
  add("lua/blocked_words.lua", "return { 'bad' }");
  add("lua/texts/all.lua",
      "return { [101] = 'Hello', [109] = 'empty', [110] = 'long', [111] = 'signs', [112] = 'blocked', [1028] "
      "= 'too low' }");
}

}  // namespace

std::unique_ptr<LoadedGame> SmallGame::game;
std::unique_ptr<TemporaryFolder> SmallGame::files;

void SmallGame::Start(const std::map<std::string, std::string>& further) {
  // Installed before anything else, so that lines logged while packing and loading are collected
  // too.
  Engine::Log::SetSink([](Engine::Log::Level, std::string_view line) { logged += std::string(line) + "\n"; });
  files = std::make_unique<TemporaryFolder>();
  const auto& folder = *files;
  WriteContent(folder / "content");
  // Written after the standard content, so a file with the same path replaces it, and before
  // packing, so that it gets into the package.
  for (const auto& [file, text] : further) Engine::Files::Write(folder / "content" / file, text);
  Pack::Package(
      {folder / "content", SOURCES "/tools/pack", SOURCES "/game/model/rows", "", "", folder / "package"})
      .Make();
  game = std::make_unique<LoadedGame>(folder / "package", folder / "data");
}

void SmallGame::TearDownTestSuite() {
  // The game was loaded from a package inside the temporary folder, so it goes before the folder
  // does. The sink is taken away last and still collects what the game logs on its way out.
  game.reset();
  files.reset();
  Engine::Log::SetSink(nullptr);
}

// Clears what a test may leave in process-wide state: open forms, message listeners, global data
// and a toast still showing. A test that changes other static state has to restore it itself.
void SmallGame::TearDown() {
  UIFW::UIManager::GetInstance().ResetManager();
  UIFW::UI_Define::lisOpenedUIForm.clear();
  UIFW::MessageCenter::ClearAllMsgListener();
  Global::SysDefine::ResetData();
  if (const auto& toast = Global::SysDefine::tipsUIForm) toast->OnClickExit();
  // The step comes before the clearing, so that lines logged during it don't show up in the next
  // test.
  Steps(1);
  logged.clear();
}

// Zero or a negative count does nothing.
void SmallGame::Steps(int count) {
  while (count-- > 0) Scene().Step();
}

// Press and release both happen before the step, so the game meets the whole tap within one step.
void SmallGame::Tap(Engine::Vec2 onScreen) {
  Engine::Input::Current().Press(0, onScreen);
  Engine::Input::Current().Release(0);
  Steps(1);
}

// Hands the text over and leaves it empty, so a second call right after the first returns nothing.
std::string SmallGame::Logged() { return std::exchange(logged, {}); }

}  // namespace Tests
