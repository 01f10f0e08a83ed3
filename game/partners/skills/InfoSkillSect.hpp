#pragma once
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Label;
class Image;
}  // namespace Engine
namespace Model {
struct ICamp_affect;
}

namespace View {

/// One of the camps that skills belong to: how many of the skills are of it, from how many on it helps, and
/// what it adds then.
class InfoSkillSect : public UIFW::InfoBase<Model::ICamp_affect> {
 public:
  void Load(std::shared_ptr<Model::ICamp_affect> record) override;
  /// The skills of this camp in percent, and the points of all partners in it.
  void Show(std::int32_t rate, std::int32_t points);

 private:
  Bound<Engine::Image> campIcon;
  Bound<Engine::Label> campName, rateText, conditionText, affectName1, affectName2, affectValue1,
      affectValue2;
  Bound<> statusBar, rateBar, conditionBar;
};

}  // namespace View
