#include "game/partners/skills/InfoSkillSect.hpp"

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICamp_affect.hpp"

namespace View {

using UIFW::UIHelps;

void InfoSkillSect::Load(std::shared_ptr<Model::ICamp_affect> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  UIHelps::SetIcon(*campIcon, data->icon);
  campName->text = data->name;
  conditionText->text = std::to_string(data->condition) + "%";
  UIHelps::RectTransformSetUp(*conditionBar->GetRect(), statusBar->GetRect()->Width(), data->condition, 100,
                              false);
}

void InfoSkillSect::Show(std::int32_t rate, std::int32_t points) {
  HOTFIX(this, rate, points);
  rateText->text = std::to_string(rate) + "%";
  UIHelps::RectTransformSetUp(*rateBar->GetRect(), statusBar->GetRect()->Width(), rate, 100, false);
  const auto grey = Global::SysHelper::GetAppointColor(6);
  const bool helps = rate >= data->condition;
  const auto value = helps ? UIHelps::HexToColor("D36C23") : grey;
  const auto name = helps ? UIHelps::HexToColor("7D6649") : grey;
  std::size_t i = 0;
  for (const auto& [nameText, valueText] :
       {std::pair(affectName1, affectValue1), std::pair(affectName2, affectValue2)}) {
    const bool isThere =
        i < data->affect.size() && i < data->affect_desc.size() && data->affect[i].size() > 1;
    nameText->text = isThere ? data->affect_desc[i] : "";
    valueText->text = isThere ? Engine::Format("{0}%", static_cast<float>(points) *
                                                           static_cast<float>(data->affect[i][1]) / 100)
                              : "";
    nameText->color = name;
    valueText->color = value;
    ++i;
  }
}

}  // namespace View
