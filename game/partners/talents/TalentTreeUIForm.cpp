#include "game/partners/talents/TalentTreeUIForm.hpp"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/Contains.hpp"
#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/commerce/items/CostHelper.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/network/ListText.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/talents/TalentHelper.hpp"

namespace View {

using Control::CostHelper;
using Control::TalentHelper;
using Engine::Vec2;
using Global::Debugger;
using Global::SysDefine;
using Global::SysHelper;
using Model::ITalent_tree;
using Model::ItemIds;
using Model::Player;
using Network::Net_Helps;
using Network::Requests;
using UIFW::UIHelps;

namespace {

// How a tree is laid out, in the content's units.
constexpr float nodeWH = 200, iniNodePosX = 40, iniNodePosY = -400;
constexpr float rowSpacing = 100, columnSpacing = 100, lineWidth = 24, lineLength = 100;

/// Of a row's talents, wherever the one before them stands.
float ColumnOf(std::size_t count, std::size_t index) {
  constexpr float step = nodeWH + columnSpacing;
  if (count > 4) return 0;
  if (count == 4 && (index == 0 || index == 3)) {
    constexpr float outer = 2 * nodeWH + 1.5f * columnSpacing;
    return iniNodePosX + (index == 0 ? -outer : outer);
  }
  return iniNodePosX + step * (static_cast<float>(index) - static_cast<float>(count - 1) / 2);
}

}  // namespace

void TalentTreeUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Penetrate);
  UIHelps::MoveByNotch(titleBtn->GetNode());
  for (const auto& [button, item] :
       {std::pair(goldBtn, ItemIds::gold), std::pair(diamondBtn, ItemIds::diamond),
        std::pair(coinBtn, ItemIds::talentCoin)})
    button->onClick.Add([this, item = item] { UIHelps::GotoGetStuffPathUIForm(this, item); });
  initialHeight = treeContent->Get<Engine::Rect>()->SizeDelta().y;
  whileAlive.Hear<Network::S2C_TalentTree>({this, &TalentTreeUIForm::OnMsgTalentTree});
  whileAlive.Hear<Network::S2C_TalentUpgrade>({this, &TalentTreeUIForm::OnMsgTalentUpgrade});
  whileAlive.Hear<Network::S2C_TalentTreeReset>({this, &TalentTreeUIForm::OnMsgTalentTreeReset});
  whileAlive.Hear(SysDefine::MSG_GET_CARD_SCORE, {this, &TalentTreeUIForm::OnMsgGetCardScore});
}

void TalentTreeUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_UPDATE_TOTAL_SCORE, {this, &TalentTreeUIForm::OnMsgUpdateTotalScore});
  for (const char* change : {SysDefine::MSG_MAIN_ITEM_REFRESH, SysDefine::MSG_UPDATE_BACKPACK})
    whileShown.Hear(change, {this, &TalentTreeUIForm::UpdateRedDots});
}

void TalentTreeUIForm::Opened() {
  HOTFIX(this);
  HidePanel();
  canDraw = false;
  levels.clear();
  talents.LeavePicture();
  lines.LeavePicture();
  if (selected != 0) {  // it begins with the first one's
    talents.Clear();
    lines.Clear();
  }
  lastTotalScore = Player().TotalScore;
  IniPanel();
  SendMsgTalentTree();
}

// The trees.

void TalentTreeUIForm::IniPanel() {
  HOTFIX(this);
  UpdateOwnCoin();
  const auto roots = Model::Settings("talent_begin");
  groups.Clear();
  selected = 0;
  for (const auto id : Model::Settings("talent_unlock")) {
    const auto card = Model::Row<Model::ICard>(id);
    if (!card) continue;
    auto& group = groups.Add();
    group.Load(card);
    group.root = 0;
    for (const auto root : roots)
      if (const auto row = Model::Row<ITalent_tree>(root); row && row->group == card->talent && !group.root)
        group.root = root;
    group.ShowSelected(groups.rows.size() == 1);
    group.ShowRedDot(false);
    group.onTap = [this, index = groups.rows.size() - 1] { OnClickGroup(index); };
  }
}

void TalentTreeUIForm::UpdateOwnCoin() {
  HOTFIX(this);
  for (const auto& [text, item] :
       {std::pair(goldText, ItemIds::gold), std::pair(diamondText, ItemIds::diamond)})
    text->text = SysHelper::NumericalConversion(SysHelper::GetAppointPropNum(item), SysDefine::strUnits);
  coinText->text = std::to_string(SysHelper::GetAppointPropNum(ItemIds::talentCoin));
  if (const auto price = Model::Settings("talent_reset"); price.size() > 1)
    resetPrice->Show(price[0], price[1]);
}

void TalentTreeUIForm::OnClickGroup(std::size_t index) {
  HOTFIX(this, index);
  if (!canDraw) return Debugger::Log("当前不允许切换科技树，请稍等。。");
  if (index == selected) return;
  groups.rows[selected]->ShowSelected(false);
  groups.rows[index]->ShowSelected(true);
  selected = index;
  GenerateTalentTree();
}

void TalentTreeUIForm::GenerateTalentTree() {
  HOTFIX(this);
  talents.Clear();
  lines.Clear();
  if (selected >= groups.rows.size()) return;
  const auto root = groups.rows[selected]->root;
  GenerateNodePos(root, {iniNodePosX, iniNodePosY}, nullptr);
  float lowest = 0;
  for (const auto& talent : talents.rows)
    lowest = std::min(lowest, talent->GetNode().Get<Engine::Rect>()->AnchoredPosition().y);
  const auto content = treeContent->Get<Engine::Rect>();
  const float height = std::max(initialHeight, -lowest + nodeWH);
  content->SetSizeDelta({content->SizeDelta().x, height});
  content->SetAnchoredPosition({0, -height / 2});
  UpdateRedDots();
}

void TalentTreeUIForm::GenerateNodePos(std::int32_t id, Vec2 position, const Vec2* parent) {
  HOTFIX(this, id, position, parent);
  const auto row = Model::Row<ITalent_tree>(id);
  const bool isDrawn =
      std::ranges::any_of(talents.rows, [&](const auto& one) { return one->data->id == id; });
  if (!row || isDrawn) return;
  const bool lit = IsOpen(*row);
  auto& talent = talents.Add();
  talent.Load(row);
  talent.GetNode().Get<Engine::Rect>()->SetAnchoredPosition(position);
  talent.ShowLevel(LevelOf(id));
  talent.ShowLight(lit);
  talent.onTap = [this, row] {
    Debugger::Log("打开技能升级面板");
    SkillUpgradePanel(row);
  };
  if (parent) ConnectTreeNode(*parent, position, lit);
  for (std::size_t i = row->next_node.size(); i-- > 0;)
    GenerateNodePos(row->next_node[i], {ColumnOf(row->next_node.size(), i), position.y - nodeWH - rowSpacing},
                    &position);
}

void TalentTreeUIForm::ConnectTreeNode(Vec2 parent, Vec2 child, bool lit) {
  HOTFIX(this, parent, child, lit);
  if (parent.x == child.x)
    return AddLine({parent.x, parent.y - nodeWH / 2 - rowSpacing / 2}, {lineWidth, rowSpacing}, lit);
  AddLine({parent.x, parent.y - nodeWH / 2 - lineLength / 2}, {lineWidth, lineLength}, lit);
  AddLine({(parent.x + child.x) / 2, parent.y - nodeWH},
          {std::abs(parent.x - child.x) + lineWidth, lineWidth}, lit);
  AddLine({child.x, parent.y - nodeWH - lineLength / 2}, {lineWidth, lineLength}, lit);
}

void TalentTreeUIForm::AddLine(Vec2 position, Vec2 size, bool lit) {
  HOTFIX(this, position, size, lit);
  auto& segment = lines.Add();
  const auto rect = segment.Get<Engine::Rect>();
  rect->SetSizeDelta(size);
  rect->SetAnchoredPosition(position);
  constexpr int white = 0, grey = 6;
  segment.Get<Engine::Image>()->color = SysHelper::GetAppointColor(lit ? white : grey);
  if (!lit) segment.SetAsFirstSibling();
}

void TalentTreeUIForm::UpdateRedDots() {
  HOTFIX(this);
  UpdateOwnCoin();
  auto& lua = Model::Config();
  int index = 0;
  for (const auto& group : groups.rows)
    group->ShowRedDot(canDraw && TalentHelper::CheckGroupUpgradeTalent(lua, levels, index++));
  const bool isOwned = selected < groups.rows.size() && groups.rows[selected]->isOwned;
  for (const auto& talent : talents.rows)
    talent->ShowRedDot(isOwned && TalentHelper::CheckUpgradeTalent(lua, levels, *talent->data));
}

std::int32_t TalentTreeUIForm::LevelOf(std::int32_t id) const {
  HOTFIX_RETURN(std::int32_t, this, id);
  const auto* level = levels.Find(id);
  return level ? *level : 0;
}

bool TalentTreeUIForm::IsRoot(std::int32_t id) {
  HOTFIX_RETURN(bool, id);
  return Engine::Contains(Model::Settings("talent_begin"), id);
}

bool TalentTreeUIForm::IsOpen(const ITalent_tree& talent) const {
  HOTFIX_RETURN(bool, this, talent);
  if (selected >= groups.rows.size() || !groups.rows[selected]->isOwned) return false;
  if (IsRoot(talent.id)) return true;
  bool open = false, failed = false;
  for (const auto& needed : talent.condition) {
    if (needed.size() < 2) continue;
    const auto* level = levels.Find(needed[0]);
    if (needed[1] == -1) {  // one of several, at its best
      open = open || (level && *level >= talent.limit);
    } else {
      failed = failed || !level || *level < needed[1];
      open = !failed;
    }
  }
  return open;
}

// The sheet of one talent.

void TalentTreeUIForm::SkillUpgradePanel(const Talent& talent) {
  HOTFIX(this, talent);
  const auto texts = SysHelper::GetLanguage();
  current = talent;
  upgradePanel->SetActive(true);
  UIHelps::SetIcon(*talentIcon, talent->icon);
  const auto level = LevelOf(talent->id);
  const bool open = IsOpen(*talent), finished = level >= talent->limit;
  levelText->text = open ? talent->name + " LV." + std::to_string(level) : talent->name;
  lockText->GetNode().SetActive(!open);
  if (!open) lockText->text = LockText(*talent);
  Btn_UnlockSet(open && !finished, !open      ? texts->language3710
                                   : finished ? texts->language3711
                                              : texts->language3712);
  const auto effect = [&](std::int32_t at) {
    const auto index = static_cast<std::size_t>(at);
    return index < talent->desc.size() ? talent->desc[index] : std::string();
  };
  currentEffect->text = level > 0 ? texts->language3704 + "：" + effect(level - 1) : texts->language3703;
  nextEffect->text = finished    ? texts->language3705
                     : level > 0 ? texts->language3706 + "：" + effect(level)
                                 : texts->language3706 + effect(0);
  const auto index = static_cast<std::size_t>(level);
  ShowCosts(finished || index >= talent->cost.size() ? std::vector<std::vector<std::int32_t>>()
                                                     : talent->cost[index]);
}

std::string TalentTreeUIForm::LockText(const ITalent_tree& talent) const {
  HOTFIX_RETURN(std::string, this, talent);
  const auto texts = SysHelper::GetLanguage();
  const auto& group = *groups.rows[selected];
  if (!group.isOwned) return Engine::Format(texts->language3714, group.data->name);
  std::string names;
  std::int32_t level = 0;
  for (const auto& needed : talent.condition) {
    const auto row = needed.size() < 2 ? nullptr : Model::Row<ITalent_tree>(needed[0]);
    if (!row) continue;
    if (names.empty()) {
      level = needed[1] == -1 ? talent.limit : needed[1];
    } else {
      names += needed[1] == -1 ? texts->language3713 : "、";
    }
    names += row->name;
  }
  return Engine::Format(texts->language3715, names, level);
}

void TalentTreeUIForm::Btn_UnlockSet(bool active, const std::string& text) {
  HOTFIX(this, active, text);
  img_activate->SetActive(active);
  img_not_activate->SetActive(!active);
  upgradeText->text = text;
  upgradeText->color = UIHelps::HexToColor(active ? "90572A" : "545454");
}

void TalentTreeUIForm::ShowCosts(const std::vector<std::vector<std::int32_t>>& costs) {
  HOTFIX(this, costs);
  std::size_t i = 0;
  for (const auto& cell : {cost1, cost2}) {
    const bool isThere = i < costs.size() && costs[i].size() > 1;
    cell->GetNode().SetActive(isThere);
    if (isThere) cell->Show(costs[i][0], costs[i][1]);
    ++i;
  }
}

void TalentTreeUIForm::UpgradeSkill() {
  HOTFIX(this);
  if (!current || Requests::IsUnderWay<Network::C2S_TalentUpgrade>() ||
      Requests::IsUnderWay<Network::C2S_TalentTree>())
    return;
  const auto texts = SysHelper::GetLanguage();
  if (!IsOpen(*current)) return SysHelper::Tips(texts->language3710);
  const auto level = static_cast<std::size_t>(LevelOf(current->id));
  if (level >= current->cost.size()) return SysHelper::Tips(texts->language3711);
  if (!CostHelper::CheckCosts(this, current->cost[level])) return;
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(Network::C2S_TalentUpgrade{Player().Pid, current->id});
}

void TalentTreeUIForm::HidePanel() {
  HOTFIX(this);
  upgradePanel->SetActive(false);
  current = nullptr;
}

// Requests and replies.

void TalentTreeUIForm::TalentRest() {
  HOTFIX(this);
  if (!canDraw || Requests::IsUnderWay<Network::C2S_TalentTreeReset>()) return;
  if (!CostHelper::CheckCosts(this, {Model::Settings("talent_reset")})) return;
  Network::C2S_TalentTreeReset request{Player().Pid};
  for (const auto& talent : talents.rows) request.TalentNode.push_back(talent->data->id);
  lastTotalScore = Player().TotalScore;
  Requests::SendOnce(request);
}

void TalentTreeUIForm::SendMsgTalentTree() {
  HOTFIX(this);
  Requests::Send(Network::C2S_TalentTree{Player().Pid});
}

void TalentTreeUIForm::OnMsgTalentTree(const std::string& message) {
  HOTFIX(this, message);
  if (!GetActiveSelf()) return;
  const auto reply = Network::Read<Network::S2C_TalentTree>(message);
  if (!Network::Succeeded(reply)) return;  // the hub tells
  levels.clear();
  for (const auto part : Network::Parts(reply->SkillPoints))
    if (const auto pair = Network::ReadList(part); pair.size() > 1) levels[pair[0]] = pair[1];
  if (const auto coin = Network::ReadList(reply->TalentCoin); coin.size() > 1)
    SysHelper::SetAppointPropNum(
        ItemIds::talentCoin, static_cast<int>(coin[1] - SysHelper::GetAppointPropNum(ItemIds::talentCoin)));
  canDraw = true;
  GenerateTalentTree();
  if (current) SkillUpgradePanel(current);
}

void TalentTreeUIForm::OnMsgTalentUpgrade(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::ReadOrTip<Network::S2C_TalentUpgrade>(message))
    return Debugger::Log("技能点升级失败，请检查！");
  OnChanged();
  Network::Post(SysDefine::MSG_UPGRADE_TALENT);
}

void TalentTreeUIForm::OnMsgTalentTreeReset(const std::string& message) {
  HOTFIX(this, message);
  if (!Network::Succeeded(Network::Read<Network::S2C_TalentTreeReset>(message)))
    return SysHelper::Tips(SysHelper::GetLanguage()->language3702);
  OnChanged();
}

void TalentTreeUIForm::OnChanged() {
  HOTFIX(this);
  hasNewScores = true;
  SendMsgTalentTree();
  Net_Helps::SendMsgBackpack();
  Net_Helps::SendGetTotalScore();
  Net_Helps::SendMsgCardSoreFrom();
}

/// Who has learned something works better from now on.
void TalentTreeUIForm::OnMsgGetCardScore() {
  HOTFIX(this);
  if (!std::exchange(hasNewScores, false)) return;
  for (const auto& group : groups.rows)
    if (group->isOwned) SendMessage(SysDefine::MSG_UPDATE_CARD_ATTR, "", group->data);
}

void TalentTreeUIForm::OnMsgUpdateTotalScore() {
  HOTFIX(this);
  const auto before = std::exchange(lastTotalScore, Player().TotalScore);
  UIHelps::ShowScoreChange(this, before, Player().TotalScore - before);
}

}  // namespace View
