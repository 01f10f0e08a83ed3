#include "game/partners/cards/PartnerCell.hpp"

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/partners/cards/PartnerHelper.hpp"
#include "game/partners/equipment/EquipHelper.hpp"

namespace View {

using Global::SysHelper;
using Model::Player;
using UIFW::UIHelps;

void PartnerCell::Load(std::shared_ptr<Model::ICard> record) {
  HOTFIX(this, record);
  InfoBase::Load(std::move(record));
  GetNode().name = std::to_string(data->id);
  SysHelper::CampAffectAssi(*campIcon, data->skill, true);
  SysHelper::CardPostTagAssi(*postIcon, data->card_type);
  UIHelps::ColorAssiForCard(*data, *cardFrame);
  UIHelps::SetIcon(*halfImg, data->half_pic);
  cardName->text = data->name;
  goodAt->text = data->good_at;
  const auto* level = Player().DicCardLevel.Find(data->id);
  cardLevel_bg->SetActive(level != nullptr);
  cardQuality->GetNode().SetActive(level != nullptr);
  if (mask) mask->SetActive(!level);
  if (level) {
    cardLevel->text = std::to_string(*level) + SysHelper::GetLanguage()->language1015;
    cardQuality->text = SysHelper::GetQualityStrInfo(Player().DicQuality[data->id]);
  }
  UpdateRedDot();
}

void PartnerCell::UpdateRedDot() {
  HOTFIX(this);
  if (!redDot) return;
  redDot->SetActive(Player().DicCardLevel.contains(data->id) &&
                    (Control::EquipHelper::CheckCardPutOnEquip(data->id) ||
                     Control::PartnerHelper::CheckHasUnreadStory(Model::Config(), data->id)));
}

void PartnerCell::OnClick() {
  HOTFIX(this);
  if (onTap) onTap();
}

}  // namespace View
