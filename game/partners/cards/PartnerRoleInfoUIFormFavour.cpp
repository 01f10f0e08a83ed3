// What brings a partner closer: a touch, a few words, a present.
#include <utility>

#include "engine/core/Random.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/shops/ShopQuickBuyUIForm.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/CardVoiceType.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IShop.hpp"
#include "game/model/rows/ITalk.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/network/records/Player.hpp"
#include "game/partners/cards/PartnerRoleInfoUIForm.hpp"
#include "game/social/family/ChildArrival.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

// Touches.

void PartnerRoleInfoUIForm::InteractionRegister() {
  HOTFIX(this);
  _lisInteracObj.Clear();
  ClearTouchTips();
  if (!Player().DicCardFavors.contains(card->id)) return;
  const Engine::Ref<Engine::Node> picture = _lisDisplayBox[1]->GetNode();
  int index = 0;
  for (const auto& area : card->interaction_area) {
    const int touched = index++;
    if (area.size() < 4) continue;
    const auto x = static_cast<float>(area[0]), y = static_cast<float>(area[1]);
    auto& button = _lisInteracObj.AddTo(picture);
    button.GetNode().GetRect()->SetSizeDelta({static_cast<float>(area[2]), static_cast<float>(area[3])});
    button.GetNode().GetRect()->SetAnchoredPosition({x, y});
    button.onClick.Set([this, touched] { FeedbackFunction(touched); });
    if (touched != 1 || SysDefine::dailyInteractionNum != Model::Setting("card_interact_time")) continue;
    auto& hint = _lisInteracObjTips.AddTo(picture);
    hint.GetRect()->SetAnchoredPosition({x, y});
    hint.SetLocalScale({1.1f, 1.1f, 1});
    hint.SetActive(SysDefine::patnerWhereLis == InfoSurface);
    heartbeat = Engine::Tween(hint).Scale(0.7f, 0.5f).BackAndForth().RealTime();
  }
}

void PartnerRoleInfoUIForm::ClearTouchTips() {
  HOTFIX(this);
  heartbeat.Kill();
  _lisInteracObjTips.Clear();
}

void PartnerRoleInfoUIForm::FeedbackFunction(int area) {
  HOTFIX(this, area);
  if (SysDefine::patnerWhereLis != InfoSurface) return;
  ClearTouchTips();
  JumpForJoy();
  constexpr auto glad = static_cast<std::size_t>(Model::CardVoiceType::Interact);
  if (card->voice.size() > glad) Global::AudioManager::PlayAudioSource_1(card->voice[glad]);
  const bool counts = --SysDefine::dailyInteractionNum >= 0;
  if (counts) NoticeFunction();
  dailyInteractionRedDot->SetActive(false);
  const auto& rows = card->interaction;
  const auto row = counts ? static_cast<std::size_t>(area) : rows.size() - 1;
  if (row >= rows.size() || rows[row].empty()) return;
  const auto choice = SysHelper::GetRandomNext(0, static_cast<int>(rows[row].size()));
  if (const auto talk = Row<Model::ITalk>(rows[row][static_cast<std::size_t>(choice)])) Say(talk->context);
}

void PartnerRoleInfoUIForm::NoticeFunction() {
  HOTFIX(this);
  const auto* favour = Player().DicCardFavors.Find(card->id);
  if (!favour) return;
  lastCardFavors = *favour;
  Requests::Send(Network::C2S_AddCardFavors{Player().Pid, card->id, Player().Level});
}

void PartnerRoleInfoUIForm::OnMsgAddCardFavor(UIFW::Payload favor) {
  HOTFIX(this, favor);
  if (!favor) return;
  const auto reply = favor->Values.As<Network::S2C_AddCardFavors>();
  const auto& child = reply.Child;
  if (child) Control::ChildArrival::Announce(child->Id, child->Parent, child->Quality);
  const auto request = Requests::Answered<Network::C2S_AddCardFavors>();
  if (!GetActiveSelf() || (request && request->CardId != SysDefine::patnerSelectCardID)) return;
  UIHelps::ShowLikeChange(this, lastCardFavors, reply.Favors - lastCardFavors);
  lastCardFavors = reply.Favors;
  Engine::Tween(*tex_btnNotice).Scale(1.3f, 0.08f).Scale(1, 0.25f);
}

// Presents.

void PartnerRoleInfoUIForm::GiftFunction() {
  HOTFIX(this);
  if (giftSend_bg->IsActiveSelf()) return HideGifts();
  giftSend_bg->SetActive(true);
  Say("");
  UpdateGiftNum();
}

void PartnerRoleInfoUIForm::HideGifts() {
  HOTFIX(this);
  giftSend_bg->SetActive(false);
  giftCells.Clear();
  _dicGiftObj.clear();
}

void PartnerRoleInfoUIForm::UpdateGiftNum() {
  HOTFIX(this);
  UpdateGiftRedDot();
  if (!giftSend_bg->IsActiveSelf()) return;
  for (const auto id : gifts) {
    const auto item = Row<Model::IItem>(id);
    if (!item) continue;
    auto& cell = _dicGiftObj[id];
    if (!cell) {
      cell = giftCells.Add();
      UIHelps::ColorAssiForItem(*item, *cell->Get<Engine::Image>());
      UIHelps::SetIcon(*UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(*cell, "Img_gift_icon"),
                       item->icon);
      UIHelps::FindTheChildNode(*cell, "HigtQuality")
          ->SetActive(item->color >= Model::Setting("appoint_data_quality"));
      UIHelps::FindTheChildNode(*cell, "Img_selected")->SetActive(id == _selectGiftID);
      cell->Get<Engine::Button>()->onClick.Set([this, id] { GiftIconFuntion(id); });
    }
    UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(*cell, "Tex_propInfo")->text =
        std::to_string(Model::CountOf(Player().DicMaterials, id));
  }
}

void PartnerRoleInfoUIForm::UpdateGiftRedDot() {
  HOTFIX(this);
  std::int64_t owned = 0;
  for (const auto id : gifts) owned += SysHelper::GetAppointPropNum(id);
  giftRedDot->SetActive(owned >= Model::Setting("redpoint_gift"));
}

void PartnerRoleInfoUIForm::GiftIconFuntion(std::int32_t id) {
  HOTFIX(this, id);
  _selectGiftID = id;
  for (const auto& [gift, cell] : _dicGiftObj)
    UIHelps::FindTheChildNode(*cell, "Img_selected")->SetActive(gift == id);
}

void PartnerRoleInfoUIForm::GiveGifts() {
  HOTFIX(this);
  const auto gift = Row<Model::IItem>(_selectGiftID);
  if (!gift) return SysHelper::Tips(SysHelper::GetLanguage()->language2912);
  if (SysHelper::GetAppointPropNum(gift->id) >= 1) {
    if (Requests::IsUnderWay<Network::C2S_PropUse>()) return;
    givenTo = card->id;
    return Net_Helps::SendMsgPropUse(gift->id, 1, card->id, 0, this);
  }
  const auto offer = gift->quick_buy >= 1 ? Row<Model::IShop>(gift->quick_buy) : nullptr;
  if (!offer) return UIHelps::GotoGetStuffPathUIForm(this, gift->id);
  ShopQuickBuyUIForm::Offer(offer);
}

void PartnerRoleInfoUIForm::OnPropUse(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  // Others use things, too, and show what comes of it.
  if (key != SysDefine::DEL_PARTNER_ROLE_PROP_USE || !Requests::IsAnswerTo(*this)) return;
  const auto partner = std::exchange(givenTo, 0);
  const auto reply = Network::Read<Network::S2C_PropUse>(message);
  if (!Network::Succeeded(reply)) return Network::TipFailure();
  Net_Helps::SendMsgBackpack();
  if (GetActiveSelf()) {
    usedGift = partner;
    lastCardFavors = Model::CountOf(Player().DicCardFavors, partner);
    Celebrate(tex_btnNotice->GetNode());
  }
  Net_Helps::SendMsgUserCardInfo();
  SendMessage(SysDefine::MSG_UPDATE_CARD_FAVOR);
  if (reply->child)
    Control::ChildArrival::Announce(reply->child->id, reply->child->parent, reply->child->quality);
}

void PartnerRoleInfoUIForm::CardFavorsUpdate() {
  HOTFIX(this);
  if (!usedGift) return;
  const auto favour = Model::CountOf(Player().DicCardFavors, *usedGift);
  if (*usedGift == card->id) UIHelps::ShowLikeChange(this, lastCardFavors, favour - lastCardFavors);
  usedGift.reset();
}

}  // namespace View
