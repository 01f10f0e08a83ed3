#pragma once
#include <memory>

#include "game/ui/BaseUIForm.hpp"

namespace Model {
struct IItem;
}

namespace View {

/// Describes an item. A stand-in until its feature is built: it shows nothing.
class PopItemDetailsUIForm : public UIFW::BaseUIForm {
 public:
  void AssiItemDetails(const std::shared_ptr<Model::IItem>& item);
};

}  // namespace View
