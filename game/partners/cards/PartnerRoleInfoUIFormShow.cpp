// A partner who isn't here yet: what can be known, and how to bring them here.
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/commerce/items/InfoItem.hpp"
#include "game/commerce/shops/ShopHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICustomer.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Player.hpp"
#include "game/partners/cards/PartnerRoleInfoUIForm.hpp"
#include "game/partners/skills/PopSkillUpgradeJumpUIForm.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Requests;
using UIFW::UIHelps;

void PartnerRoleInfoUIForm::FindExchanges() {
  HOTFIX(this);
  constexpr std::int32_t partners = 3;  // the shop_type
  for (const auto& offer : Model::Rows<Model::IShop>())
    if (offer->shop_type == partners && !offer->award.empty() && !_dicCardShopId.contains(offer->award[0]))
      _dicCardShopId[offer->award[0]] = offer->id;
}

void PartnerRoleInfoUIForm::IntrodutionInfoUpdate() {
  HOTFIX(this);
  const auto skill = Row<Model::ISkill>(card->skill);
  img_Show_skill->GetNode().SetActive(skill != nullptr);
  tex_Show_skillName->text = skill ? skill->name : "";
  if (skill) UIHelps::SetIcon(*img_Show_skill->GetNode().Get<Engine::Image>(), skill->skill_icon);
  lisCardFetters.Clear();
  for (const auto id : card->customer) {
    const auto customer = Row<Model::ICustomer>(id);
    if (!customer) continue;
    auto& cell = lisCardFetters.Add();
    UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(cell, "Img_icon"),
                     customer->icon);
    UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(cell, "Tex_fetters_name")->text = customer->name;
  }

  const bool isOwned = Player().DicCardLevel.contains(card->id);
  const auto* offer = _dicCardShopId.Find(card->id);
  const auto row = offer ? Row<Model::IShop>(*offer) : nullptr;
  const bool isOffered = row && row->cost.size() > 1;
  const auto texts = SysHelper::GetLanguage();
  UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(showExit_T->GetNode(), "Tex_TitleInfo")->text =
      isOwned ? texts->language2938 : texts->language2934;
  tipText->text = texts->language2504;
  tipText->GetNode().SetActive(isOwned);
  btn_goGet->GetNode().SetActive(isOffered && !isOwned);
  lockExchangeBtn->GetNode().SetActive(!isOffered && !isOwned);
  if (!isOffered) return;
  infoExchangeCost->Load(std::make_shared<Model::ItemData>(
      Model::ItemData{.staticData = Row<Model::IItem>(row->cost[0]), .itemValue = row->cost[1]}));
}

void PartnerRoleInfoUIForm::Show_skillFunction() {
  HOTFIX(this);
  SysDefine::selectCardSkill = Row<Model::ISkill>(card->skill);
  PopSkillUpgradeJumpUIForm::ShowSkill(SysDefine::selectCardSkill);
}

void PartnerRoleInfoUIForm::Show_goGetFunction() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  if (Player().DicCardLevel.contains(card->id)) return SysHelper::Tips(texts->language2504);
  const auto* offer = _dicCardShopId.Find(card->id);
  const auto row = offer ? Row<Model::IShop>(*offer) : nullptr;
  if (!row) return SysHelper::Tips(texts->language2950);
  if (!Control::CostHelper::CheckCosts(this, {row->cost})) return;
  Requests::SendOnce(Network::C2S_PropExchange{Player().Pid, row->id, 1}, this);
}

void PartnerRoleInfoUIForm::OnMsgShopExchange(const std::string& message) {
  HOTFIX(this, message);
  if (!Requests::IsAnswerTo(*this)) return;  // other shops trade the same way
  const auto request = Requests::Answered<Network::C2S_PropExchange>();
  const auto offer = request ? Row<Model::IShop>(request->ShopItemId) : nullptr;
  if (!offer) return;
  if (!Network::Succeeded(Network::Read<Network::S2C_PropExchange>(message)))
    return SysHelper::Tips(SysHelper::GetLanguage()->language131);
  Control::ShopHelper::Welcome(offer->award[0]);
}

}  // namespace View
