#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/ui/UIComponent.hpp"

namespace Model {
struct IFunction;
}

namespace View {

/// A dot on what a level has opened, until the player has looked into it.
class FreshDot : public UIFW::UIComponent {
 public:
  std::string features;  // by their keys, with blanks between them; a group has those of its members

 protected:
  void Wake() override;
  void Shown() override;

 private:
  void Follow();

  Bound<> dot;
  std::vector<std::shared_ptr<Model::IFunction>> functions;
};

}  // namespace View
