#include <algorithm>
#include <array>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/backpack/PopBackpackSysUIForm.hpp"
#include "game/commerce/pay/MonthCardData.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/commerce/popups/RewardHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IAttribution.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/premises/shops/ShopInfoData.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/social/family/ChildArrival.hpp"

namespace View {

using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Model::Row;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

namespace {

bool IsGift(const Model::IItem& item) { return item.main_type == 1 && item.sub_type == 2; }
bool IsFood(const Model::IItem& item) { return item.main_type == 3; }
bool IsCardItem(const Model::IItem& item) { return item.main_type == 6 && item.sub_type == 1; }
bool IsMonthCard(const Model::IItem& item) { return item.main_type == 6 && item.sub_type == 2; }
bool IsDrop(const Model::IItem& item) { return item.main_type == 98; }

}  // namespace

/// Every use begins with what the partners are now.
void PopBackpackSysUIForm::PropUse() {
  HOTFIX(this);
  isUseAsked = true;
  Net_Helps::SendMsgCardSoreFrom();
}

void PopBackpackSysUIForm::CardSoreForm(const std::string& key) {
  HOTFIX(this, key);
  if (key != SysDefine::DEL_BACKPACK_SYS_SCORE || !IsShown()) return;
  if (std::exchange(isEffectDue, false)) return UserEffectShow();
  if (!std::exchange(isUseAsked, false) || !_selectPropItem) return;  // others ask for the scores, too
  const Model::IItem& item = *_selectPropItem;
  HidePropRecoveryAndUse();
  if (IsGift(item) || IsFood(item)) return ChooseCard();
  if (IsCardItem(item)) return UseCardItem();
  if (IsDrop(item)) return SendMsgUseDrop();
  SendMsgPropUse(item.id, static_cast<std::int32_t>(propAmount->Amount()), 0);
}

// Presents and dishes are for a partner.

void PopBackpackSysUIForm::ChooseCard() {
  HOTFIX(this);
  const Model::IItem& item = *_selectPropItem;
  const auto& scores = SysDefine::cardScoreFrom;
  const auto texts = SysHelper::GetLanguage();
  if (!scores || scores->CardScoreFroms.empty()) return SysHelper::Tips(texts->language1607);
  const auto attribute = IsFood(item) ? Row<Model::IAttribution>(item.use[0]) : nullptr;
  const std::string word = attribute ? attribute->name : texts->language1609;
  const auto gain = item.use[IsFood(item) && item.use.size() > 1 ? 1 : 0] * propAmount->Amount();
  ShowUseChoice(Line(word, "+" + std::to_string(gain)));

  std::vector<std::pair<std::int32_t, std::int32_t>> values;  // the value, and whose it is
  for (int i = 0; const auto& card : scores->CardScoreFroms) {
    const auto value =
        attribute ? Model::CountOf(SysHelper::GetCardAttributtion(Model::Config(), *scores, i), attribute->id)
                  : card.cardFavors;
    values.emplace_back(-value, card.cardId);
    ++i;
  }
  std::ranges::sort(values);
  cards.Clear();
  for (const auto& [value, card] : values) AddCard(card, -value, word);
}

void PopBackpackSysUIForm::ShowUseChoice(const std::string& effect) {
  HOTFIX(this, effect);
  const Model::IItem& item = *_selectPropItem;
  propUseChoice->SetActive(true);
  choiceName->text = item.name;
  UIHelps::ColorAssiForItem(item, *choiceQuality);
  UIHelps::SetIcon(*choiceIcon, item.icon);
  useNum->text = Line(SysHelper::GetLanguage()->language1610, std::to_string(propAmount->Amount()));
  attributeEffect->text = effect;
  foodUseCountText->GetNode().SetActive(IsFood(item));
  ShowFoodUsesLeft();
}

void PopBackpackSysUIForm::ShowFoodUsesLeft() {
  HOTFIX(this);
  foodUseCountText->text =
      Engine::Format(SysHelper::GetLanguage(1620), FoodUsesLeft(), Model::Setting("food_eat_limit"));
}

void PopBackpackSysUIForm::AddCard(std::int32_t cardId, std::int32_t value, const std::string& word) {
  HOTFIX(this, cardId, value, word);
  const auto card = Row<Model::ICard>(cardId);
  if (!card) return;
  Engine::Node& row = cards.Add();
  const auto label = [&row](const char* name) {
    return UIHelps::GetTheChildNodeComponentScripts<Engine::Label>(row, name);
  };
  const auto image = [&row](const char* name) {
    return UIHelps::GetTheChildNodeComponentScripts<Engine::Image>(row, name);
  };
  UIHelps::SetIcon(*image("CardQuality"), UIHelps::GetIconCardFrame(card->color));
  UIHelps::SetIcon(*image("Img_CardIcon"), card->icon);
  label("Tex_cardName")->text = card->name;
  label("Tex_cardScore")->text = Line(word, std::to_string(value));
  RigisterButton(UIHelps::FindTheChildNode(row, "Btn_Use"),
                 [this, cardId, value](Engine::Node*) { OnClickCard(cardId, value); });
}

void PopBackpackSysUIForm::OnClickCard(std::int32_t cardId, std::int32_t value) {
  HOTFIX(this, cardId, value);
  const auto count = static_cast<std::int32_t>(propAmount->Amount());
  if (IsFood(*_selectPropItem)) {
    const auto left = FoodUsesLeft();
    if (left < 1) return SysHelper::Tips(SysHelper::GetLanguage(1622));
    if (left < count) return SysHelper::Tips(Engine::Format(SysHelper::GetLanguage(1621), left));
  }
  if (_lastUseCardId == 0) _lastCardFavors = value;
  SendMsgPropUse(_selectPropItem->id, count, cardId);
}

std::int32_t PopBackpackSysUIForm::FoodUsesLeft() const {
  HOTFIX_RETURN(std::int32_t, this);
  return Model::Setting("food_eat_limit") - Player().foodUseCount;
}

void PopBackpackSysUIForm::SendMsgPropUse(std::int32_t itemId, std::int32_t count, std::int32_t cardId) {
  HOTFIX(this, itemId, count, cardId);
  if (count < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language2225);
  if (_lastUseCardId != 0 || Requests::IsUnderWay<Network::C2S_PropUse>()) return;
  _lastUseCardId = cardId;
  lastTotalScore = Player().TotalScore;
  Net_Helps::SendMsgPropUse(itemId, count, cardId, 0);
}

void PopBackpackSysUIForm::OnMsgPropUse(const std::string& key, const std::string& message) {
  HOTFIX(this, key, message);
  if (key != SysDefine::DEL_BACKPACK_SYS_PROP_USE || !IsShown()) return;
  const auto reply = Network::Read<Network::S2C_PropUse>(message);
  if (!Network::Succeeded(reply)) {
    UseEffectConfirm();
    return Debugger::Log("错误：" + std::string(reply ? reply->Msg : ""));
  }
  const auto request = Requests::Answered<Network::C2S_PropUse>();
  const auto item = request ? Row<Model::IItem>(request->PropId) : _selectPropItem;
  if (item && IsFood(*item)) {
    Player().foodUseCount = reply->useFoodCount;
    SendMessage(SysDefine::MSG_UPDATE_USE_FOOD_COUNT);
    SendMessage(SysDefine::MSG_UPDATE_ORDER);
  } else if (item && IsMonthCard(*item)) {
    TakeMonthCards(reply->monthCardMap);
  } else if (item && IsGift(*item) && reply->child && reply->child->id != 0) {
    Control::ChildArrival::Announce(reply->child->id, reply->child->parent, reply->child->quality);
    SendMessage(SysDefine::MSG_UPDATE_CARD_FAVOR);
  }
  SendMsgBackpackSys();
  if (_lastUseCardId == 0) return SysHelper::Tips(SysHelper::GetLanguage()->language1602);
  isEffectDue = true;
  Net_Helps::SendGetTotalScore();
  Net_Helps::SendMsgCardSoreFrom();
}

void PopBackpackSysUIForm::TakeMonthCards(const std::string& monthCardMap) {
  HOTFIX(this, monthCardMap);
  Player().MonthCardMapStr = monthCardMap;
  const auto ends = Control::PrivilegeHelper::ParseMonthCard(monthCardMap);
  for (const auto& [name, card] : Player().MonthCards)
    if (const auto* end = card->staticData ? ends.Find(card->staticData->id) : nullptr) card->endTime = *end;
  SendMessage(SysDefine::MSG_REFRESH_MONTH_CARD);
}

/// The partner likes the player better now, or is better at something.
void PopBackpackSysUIForm::UserEffectShow() {
  HOTFIX(this);
  if (_selectPropItem && IsGift(*_selectPropItem)) {
    const auto& all = SysDefine::cardScoreFrom->CardScoreFroms;
    const auto card = std::ranges::find(all, _lastUseCardId, &Network::PB_CardScoreFrom::cardId);
    UIHelps::ShowLikeChange(this, _lastCardFavors,
                            (card == all.end() ? 0 : card->cardFavors) - _lastCardFavors);
  }
  UseEffectConfirm();
}

void PopBackpackSysUIForm::UseEffectConfirm() {
  HOTFIX(this);
  isUseAsked = isEffectDue = false;
  _lastUseCardId = _lastCardFavors = 0;
  HideUseChoice();
  HidePropRecoveryAndUse();
}

void PopBackpackSysUIForm::HideUseChoice() {
  HOTFIX(this);
  if (!propUseChoice->IsActiveSelf()) return;
  propUseChoice->SetActive(false);
  cards.Clear();
  propPanel->SetActive(true);
}

void PopBackpackSysUIForm::OnMsgTotalScore() {
  HOTFIX(this);
  // Somebody new, whom a letter has brought, has the screen to himself.
  if (UIHelps::IsInFront(SysDefine::UI_PRE_POP_BACKPACK_SYS_UIFORM))
    UIHelps::ShowScoreChange(this, lastTotalScore, Player().TotalScore - lastTotalScore);
  lastTotalScore = Player().TotalScore;
}

// Letters that call partners.

/// Who has a restaurant without enough staff is asked whether to look after that first.
void PopBackpackSysUIForm::UseCardItem() {
  HOTFIX(this);
  if (IsAnyShopShortOfStaff()) return usePropCardConfirmPanel->SetActive(true);
  SendMsgPropUseCard();
}

bool PopBackpackSysUIForm::IsAnyShopShortOfStaff() {
  HOTFIX_RETURN(bool);
  if (Player().shopInfoList.size() < 2) return false;
  return std::ranges::any_of(Player().shopInfoList, [](const auto& info) {
    const auto* shop = SysDefine::dicShops.Find(info->shopId);
    const auto* posts = Player().StaffMap.Find(info->shopId);
    if (!shop || !(*shop)->role_Grow) return false;
    const auto& places = (*shop)->role_Grow->person;
    return std::ranges::any_of(std::array{2, 3, 4}, [&](std::int32_t post) {
      const auto* cards = posts ? posts->Find(post) : nullptr;
      return static_cast<std::size_t>(post) < places.size() &&
             static_cast<std::int32_t>(cards ? cards->size() : 0) < places[post];
    });
  });
}

void PopBackpackSysUIForm::HideCardConfirm() {
  HOTFIX(this);
  usePropCardConfirmPanel->SetActive(false);
}

void PopBackpackSysUIForm::ConfirmCardItem() {
  HOTFIX(this);
  HideCardConfirm();
  SendMsgPropUseCard();
}

void PopBackpackSysUIForm::SendMsgPropUseCard() {
  HOTFIX(this);
  const auto count = static_cast<std::int32_t>(propAmount->Amount());
  if (count < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language2225);
  Requests::SendOnce(Network::C2S_PropUse_Card{Player().Pid, _selectPropItem->id, count});
}

void PopBackpackSysUIForm::OnMsgPropUseCard(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_PropUse_Card>(message);
  if (reply && reply->Result == 3) return SysHelper::Tips(SysHelper::GetLanguage(reply->langId));
  if (!reply || reply->Result == 2) return Network::TipFailure();
  SendMsgBackpackSys();
  Net_Helps::SendMsgBackpack();  // recipes and prices count from this list
  Net_Helps::SendMsgUserCardInfo();
  Control::RewardHelper::Rewards rewards;
  for (const auto& prop : reply->Props) rewards.push_back({prop.PropId, prop.Number});
  Control::RewardHelper::Show(rewards);
}

// Boxes with something in them.

void PopBackpackSysUIForm::SendMsgUseDrop() {
  HOTFIX(this);
  const auto count = static_cast<std::int32_t>(propAmount->Amount());
  if (count < 1) return SysHelper::Tips(SysHelper::GetLanguage()->language2225);
  Requests::SendOnce(Network::C2S_UseDrop{Player().Pid, _selectPropItem->id, count});
}

void PopBackpackSysUIForm::OnMsgPropUseDrop(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::ReadOrTip<Network::S2C_UseDrop>(message);
  if (!reply) return;
  SendMsgBackpackSys();
  Net_Helps::SendMsgBackpack();
  constexpr std::int32_t equipment = 5;
  Control::RewardHelper::Rewards rewards;
  bool hasEquipment = false;
  for (const auto& prop : reply->props) {
    const auto item = Row<Model::IItem>(prop.propId);
    const bool isPiece = item && item->main_type == equipment;
    hasEquipment |= isPiece;
    const auto same = std::ranges::find_if(rewards, [&](const auto& row) { return row[0] == prop.propId; });
    if (isPiece || same == rewards.end()) {
      rewards.push_back({prop.propId, prop.number});
    } else {
      (*same)[1] += prop.number;
    }
  }
  Control::RewardHelper::Show(rewards);
  if (hasEquipment) Net_Helps::SendGetAllEquipRequest();
}

}  // namespace View
