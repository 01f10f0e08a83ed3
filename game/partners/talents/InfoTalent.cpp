#include "game/partners/talents/InfoTalent.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

namespace View {

void InfoTalent::Load(std::shared_ptr<Model::ITalent_tree> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  UIFW::UIHelps::SetIcon(*img_skill_icon, data->icon);
}

void InfoTalent::ShowLevel(std::int32_t level) {
  HOTFIX(this, level);
  tex_talentPointNum->text = std::to_string(level) + "/" + std::to_string(data->limit);
}

void InfoTalent::ShowLight(bool lit) {
  HOTFIX(this, lit);
  img_mask->SetActive(!lit);
  img_level_bg->SetActive(lit);
}

void InfoTalent::ShowRedDot(bool on) {
  HOTFIX(this, on);
  redDot->SetActive(on);
}

void InfoTalent::OnClick() {
  HOTFIX(this);
  if (onTap) onTap();
}

}  // namespace View
