#pragma once
#include <memory>

#include "game/social/family/InfoChild.hpp"

namespace View {

/// A child of the player with the one whom it has married.
class InfoCouple : public UIFW::InfoBase<Model::ChildData> {
 public:
  void Load(std::shared_ptr<Model::ChildData> record) override;

 private:
  Bound<InfoChild> child, partner;
  Bound<Engine::Label> marriageDateText;
};

}  // namespace View
