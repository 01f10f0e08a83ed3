#pragma once
#include <string>

#include "engine/text/Label.hpp"

namespace UIFW {

/// Fills a label of the layout from the language table, once.
class UILanguage final : public Engine::Component {
 public:
  std::string id;
  Engine::Ref<Engine::Label> text;

 protected:
  void Wake() override;
};

}  // namespace UIFW
