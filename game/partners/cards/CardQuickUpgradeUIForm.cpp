#include "game/partners/cards/CardQuickUpgradeUIForm.hpp"

#include <algorithm>
#include <iterator>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/kitchen/staff/ManageHelper.hpp"
#include "game/kitchen/staff/Posts.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/ICard_grow.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/cards/PartnerHelper.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;
using UIFW::UIHelps;

void CardQuickUpgradeUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
}

void CardQuickUpgradeUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPGRADE_CARD, {this, &CardQuickUpgradeUIForm::OnMsgUpgradeCard});
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &CardQuickUpgradeUIForm::OnMsgUpdateTotalScore});
  whileShown.Hear(SysDefine::MSG_GET_CARD_SCORE, {this, &CardQuickUpgradeUIForm::OnMsgGetCardScore});
}

void CardQuickUpgradeUIForm::Opened() {
  HOTFIX(this);
  currentCard = std::exchange(Global::BlackBoard::Instance().quickCardUpgrade, nullptr);
  if (!currentCard) return CloseUIForm();
  card_Grow = GetNextCardGrow(currentCard->id);
  lastTotalScore = Player().TotalScore;
  UpdateUI();
  UpdateCostUI();
}

// What is shown.

std::shared_ptr<Model::ICard_grow> CardQuickUpgradeUIForm::GetNextCardGrow(std::int32_t cardId) const {
  HOTFIX_RETURN(std::shared_ptr<Model::ICard_grow>, this, cardId);
  return Model::Row<Model::ICard_grow>(Model::CountOf(Player().DicCardLevel, cardId) + 1);
}

void CardQuickUpgradeUIForm::UpdateUI() {
  HOTFIX(this);
  const auto texts = SysHelper::GetLanguage();
  levelText->text = Engine::Format("Lv:{0}", Model::CountOf(Player().DicCardLevel, currentCard->id));
  UIHelps::SetIcon(*q_Picture, currentCard->Q_picture);
  upgradeMaxBtn->SetActive(!card_Grow);

  const auto attributes = Control::PartnerHelper::GetCardAttributtion(Model::Config(), currentCard->id);
  const struct {
    Engine::Ref<Engine::Label> text;
    const std::string& format;
  } lines[] = {{promoterText, texts->language2742},
               {cookText, texts->language2743},
               {waiterText, texts->language2744},
               {cashierText, texts->language2745}};
  std::int32_t kind = 0;
  for (const auto& [text, format] : lines) {
    if (!attributes.empty()) text->text = Engine::Format(format, Model::CountOf(attributes, ++kind));
  }
  if (const auto best = currentCard->card_type; best >= 1 && best <= 4) {
    auto at = goodAt->LocalPosition();
    at.y = lines[best - 1].text->GetNode().LocalPosition().y;
    goodAt->SetLocalPosition(at);
  }
  const auto work = Control::ManageHelper::GetCardWorkMap();
  if (const auto* post = work.Find(currentCard->id); post && !attributes.empty()) ShowPost(*post, attributes);
}

void CardQuickUpgradeUIForm::ShowPost(std::int32_t post, const Model::IdMap<std::int32_t>& attributes) {
  HOTFIX(this, post, attributes);
  const auto texts = SysHelper::GetLanguage();
  const struct {
    std::int32_t post, attribute;
    const std::string& name;
  } posts[] = {{Post::promoter, 1, texts->language2702},
               {Post::cook, 2, texts->language2704},
               {Post::waiter, 3, texts->language2705},
               {Post::owner, 4, texts->language2706}};
  const auto known = std::ranges::find(posts, post, [](const auto& one) { return one.post; });
  if (known == std::end(posts)) return;
  staffTypeName->text = known->name;
  UIHelps::SetIcon(*staffType, "post_tab_" + std::to_string(known->attribute));
  staffDescrition->text =
      Control::ManageHelper::DescribeWork(post, Model::CountOf(attributes, known->attribute));
}

std::vector<std::vector<std::int32_t>> CardQuickUpgradeUIForm::Costs() const {
  HOTFIX_RETURN(std::vector<std::vector<std::int32_t>>, this);
  if (!card_Grow) return {};
  if (!card_Grow->break_cost.empty()) return card_Grow->break_cost;
  if (card_Grow->lvlup_cost.empty()) return {};
  return {card_Grow->lvlup_cost};
}

void CardQuickUpgradeUIForm::UpdateCostUI() {
  HOTFIX(this);
  costInfoList.Clear();
  for (const auto& cost : Costs())
    if (cost.size() > 1) costInfoList.Add().Show(cost[0], cost[1]);
}

// A level.

bool CardQuickUpgradeUIForm::IsSending() {
  HOTFIX_RETURN(bool);
  return Requests::IsUnderWay<Network::C2S_CardLvUp>();
}

void CardQuickUpgradeUIForm::OnClickUpgrade() {
  HOTFIX(this);
  if (IsSending()) return;
  if (!card_Grow) return SysHelper::Tips(SysHelper::GetLanguage()->language2908);
  if (Control::CostHelper::CheckCosts(this, Costs())) SendCardUpgrade();
}

void CardQuickUpgradeUIForm::SendCardUpgrade() {
  HOTFIX(this);
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_CardLvUp{Player().Pid, currentCard->id, 1});
}

void CardQuickUpgradeUIForm::OnClickExit() {
  HOTFIX(this);
  if (!IsSending()) CloseUIForm();
}

void CardQuickUpgradeUIForm::OnMsgUpgradeCard(UIFW::Payload raised) {
  HOTFIX(this, raised);
  if (!raised || raised->Values.As<std::int32_t>() != currentCard->id) return;
  auto costs = Costs();
  for (auto& cost : costs)
    if (cost.size() > 1) cost[1] = -cost[1];
  SysHelper::SetAppointPropNum(costs);
  ++Player().DicCardLevel[currentCard->id];
  card_Grow = GetNextCardGrow(currentCard->id);
  UpdateUI();  // what he can do by now comes with his scores
  UpdateCostUI();
}

void CardQuickUpgradeUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

/// The restaurant hears that somebody works better now.
void CardQuickUpgradeUIForm::OnMsgGetCardScore() {
  HOTFIX(this);
  card_Grow = GetNextCardGrow(currentCard->id);
  UpdateUI();
  UpdateCostUI();
  SendMessage(SysDefine::MSG_UPDATE_CARD_ATTR, "", currentCard);
}

}  // namespace View
