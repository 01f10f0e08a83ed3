/*
 * Switches scenes: finds the layout in the package's own bundle, sets up the fonts, clears the
 * current scene and instantiates the layout as a root.
 */
#include "engine/assets/SceneFile.hpp"

#include <stdexcept>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Font.hpp"

namespace Engine {
namespace {

/// Common characters come with the game, rare ones with its downloads.
void UseFonts(Bundle& builtIn) {
  Font::standard = builtIn.Load<Font>("font");
  auto downloads = Bundle::Find("fonts/fonts.ab");
  auto rare = downloads ? downloads->Load<Font>("font_rare") : nullptr;
  // Replaces the list instead of adding to it, as this runs at each scene load.
  if (Font::standard && rare) Font::standard->fallbacks = {rare};
}

}  // namespace

void SceneFile::Load(const std::string& name) {
  static const auto scenes = Bundle::Read(Paths::Package() + "/builtin.ab");
  auto layout = scenes->Load<Prefab>(name);
  // Checked before Clear, so an unknown name leaves the current scene as it was.
  if (!layout) throw std::runtime_error("there is no scene " + name);
  UseFonts(*scenes);
  Scene::Current().Clear();
  layout->Instantiate(nullptr);
}

}  // namespace Engine
