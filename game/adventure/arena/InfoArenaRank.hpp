#pragma once
#include "game/social/ranks/RankData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace View {

/// A place on the arena's list of the best. The first three have medals.
class InfoArenaRank : public UIFW::InfoBase<Model::RankData> {
 public:
  void Load(std::shared_ptr<Model::RankData> record) override;

 private:
  Bound<Engine::Label> rank{Optional}, nameText{"Name?"}, campName{Optional}, level{Optional},
      combat{Optional};
  Bound<> rankIcon1{Optional}, rankIcon2{Optional}, rankIcon3{Optional};
  Bound<Engine::Image> icon{"icon?"};
};

}  // namespace View
