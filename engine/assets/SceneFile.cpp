#include "engine/assets/SceneFile.hpp"

#include <stdexcept>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/text/Font.hpp"

namespace Engine {

void SceneFile::Load(const std::string& name) {
  static const auto scenes = Bundle::Read(Paths::Package() + "/builtin.ab");
  auto layout = scenes->Load<Prefab>(name);
  if (!layout) throw std::runtime_error("there is no scene " + name);
  if (!Font::standard) Font::standard = scenes->Load<Font>("font");
  Scene::Current().Clear();
  layout->Instantiate(nullptr);
}

}  // namespace Engine
