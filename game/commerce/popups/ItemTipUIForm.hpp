#pragma once
#include <memory>

#include "engine/scene/Component.hpp"

namespace Model {
struct ItemData;
}

namespace View {

/// The stack of lines that name the items just gained. A stand-in until its feature is built: it shows
/// nothing.
class ItemTipUIForm : public Engine::Component {
 public:
  void Tip(const std::shared_ptr<Model::ItemData>& item);
};

}  // namespace View
