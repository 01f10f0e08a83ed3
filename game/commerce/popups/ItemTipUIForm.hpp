#pragma once
#include <memory>
#include <vector>

#include "engine/scene/Component.hpp"

#include "game/ui/ObjectPool.hpp"

namespace Model {
struct ItemData;
}

namespace View {

class InfoItemTip;

/// The stack of lines that name the items just gained. New ones push the old ones up, and out.
class ItemTipUIForm : public Engine::Component {
 public:
  void Tip(const std::shared_ptr<Model::ItemData>& item);

 protected:
  void Wake() override;

 private:
  static constexpr std::size_t SHOW_TIP_NUM_MAX = 3;
  static constexpr float FADE_WAIT_TIME = 4;
  static constexpr float FADE_TIME = 0.5f;

  void Recycle(const Engine::Ref<InfoItemTip>& line);

  Engine::Ref<Engine::Node> root;
  UIFW::ObjectPool pool;
  std::vector<Engine::Ref<InfoItemTip>> infoList;  // the oldest first
  float moduleHeight = 0;
};

}  // namespace View
