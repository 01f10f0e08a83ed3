#include "game/partners/skills/PopSkillEditorUIForm.hpp"

#include <algorithm>
#include <tuple>
#include <utility>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Lua.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IFunction.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/ISkill.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"
#include "game/partners/skills/BattleSkills.hpp"
#include "game/partners/skills/SkillModule.hpp"

namespace View {

using Control::BattleSkills;
using Global::SysDefine;
using Global::SysHelper;
using Model::ISkill;

void PopSkillEditorUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::PopUp, Mask::Translucence, Mode::ReverseChange);
  std::string lines;
  if (const auto function = Model::Config().NamedRow<Model::IFunction>(SysDefine::CONST_FUNC_SKILL_SUM))
    for (const auto& group : function->induce)
      if (!group.empty()) lines += (lines.empty() ? "" : "\n") + group[0];
  tipsText->text = lines;
  whileAlive.HearAnswer<Network::C2S_SkillEdit>({this, &PopSkillEditorUIForm::OnMsgSkillEdit});
  whileAlive.HearAnswer<Network::C2S_DUNGEON_SKILL_EDIT>({this, &PopSkillEditorUIForm::OnMsgSkillEdit});
  whileAlive.Hear(SysDefine::actNormalHandle, {this, &PopSkillEditorUIForm::SkillSortChanged});
}

void PopSkillEditorUIForm::Shown() {
  HOTFIX(this);
  BattleSkills::HearOrder(whileShown, {this, &PopSkillEditorUIForm::OnMsgUserSkillSort});
}

void PopSkillEditorUIForm::Opened() {
  HOTFIX(this);
  skillSummaryMap = std::exchange(Global::BlackBoard::Instance().skillSummaryMap, {});
  tipsPanel->SetActive(false);
  if (BattleSkills::IsDungeon()) lisSkillModule.Clear();
  ResetState();
  BattleSkills::AskForOrder();
}

void PopSkillEditorUIForm::Hidden() {
  HOTFIX(this);
  tips.Kill();
  lisSkillModule.LeavePicture();
  // another party's, or an order that wasn't kept
  if (BattleSkills::IsDungeon() || isEditChange || isRecommendChange) lisSkillModule.Clear();
  SysDefine::lisSkillObjSort.clear();
  SysDefine::isPackagSys = false;
  userSkillSort = nullptr;
}

// The order.

/// After a lost link the game asks again; what the player is about to change stays.
void PopSkillEditorUIForm::OnMsgUserSkillSort(const std::string& message) {
  HOTFIX(this, message);
  const bool isChanging = SysDefine::isPackagSys || isEditChange || isRecommendChange;
  if (isChanging && !lisSkillModule.rows.empty()) return;
  const auto reply = Network::Read<Network::S2C_UserSkillSort>(message);
  if (!Network::Succeeded(reply)) return Global::Debugger::Log("错误：");
  userSkillSort = reply;
  ResetState();
  GenerateSkillModule(reply->SkillsSort);
}

void PopSkillEditorUIForm::GenerateSkillModule(const std::vector<std::int32_t>& skills) {
  HOTFIX(this, skills);
  lisSkillModule.Clear();
  SysDefine::lisSkillObjSort.clear();
  for (const auto id : skills) {
    const auto skill = Model::Row<ISkill>(id);
    if (!skill) continue;
    auto& row = lisSkillModule.Add();
    row.Load(skill);
    row.ShowPlace(lisSkillModule.rows.size());
    row.ShowGrip(SysDefine::isPackagSys);
    SysDefine::lisSkillObjSort.push_back(row.GetNode());
  }
  morePartners->SetActive(lisSkillModule.rows.size() <= 5);
  SkillCover();
}

void PopSkillEditorUIForm::SkillCover() {
  HOTFIX(this);
  std::int32_t sum = 0;
  for (const auto& row : lisSkillModule.rows) sum += row->data->trigger_rate;
  sum = std::min(sum, 100);
  UIFW::UIHelps::RectTransformSetUp(*coverageFill->GetRect(), coverageBar->GetRect()->Width(), sum, 100,
                                    false);
  coverageText->text = std::to_string(sum) + "%";
}

std::vector<Engine::Ref<InfoSkillPlace>> PopSkillEditorUIForm::RowsInOrder() const {
  HOTFIX_RETURN(std::vector<Engine::Ref<InfoSkillPlace>>, this);
  std::vector<Engine::Ref<InfoSkillPlace>> rows;
  for (const auto& node : SysDefine::lisSkillObjSort) rows.push_back(node->Get<InfoSkillPlace>());
  return rows;
}

// Changing it by hand.

void PopSkillEditorUIForm::EditorOrStorage() {
  HOTFIX(this);
  if (!userSkillSort) return;
  SysDefine::isPackagSys = !SysDefine::isPackagSys;
  if (SysDefine::isPackagSys) isRecommendChange = false;
  if (!SysDefine::isPackagSys && isEditChange) SendMsgSkillEdit();
  ShowState();
}

/// Every drag counts as a change, even one that led nowhere.
void PopSkillEditorUIForm::SkillSortChanged(const std::string& hook) {
  HOTFIX(this, hook);
  if (hook != SkillModule::SORT_CHANGED || !GetActiveSelf()) return;
  std::size_t place = 0;
  for (const auto& row : RowsInOrder()) row->ShowPlace(++place);
  isEditChange = SysDefine::isPackagSys;
  isRecommendChange = isRecommendChange && !SysDefine::isPackagSys;
  ShowState();
}

// Taking the one that suits best: the first tap shows it, the second one keeps it.

void PopSkillEditorUIForm::RecommentSort() {
  HOTFIX(this);
  if (!userSkillSort) return;
  SysDefine::isPackagSys = isEditChange = false;
  if (isRecommendChange) {
    SendMsgSkillEdit();
  } else {
    isRecommendChange = true;
    GenerateSkillModule(RecommendedOrder());
  }
  ShowState();
}

/// Skills of the strongest camp first, and among them those that do most.
std::vector<std::int32_t> PopSkillEditorUIForm::RecommendedOrder() const {
  HOTFIX_RETURN(std::vector<std::int32_t>, this);
  auto skills = userSkillSort->SkillsSort;
  std::ranges::stable_sort(skills, {}, [this](std::int32_t id) {
    const auto skill = Model::Row<ISkill>(id);
    if (!skill) return std::tuple(1, 0, 0, 0);
    return std::tuple(-Model::CountOf(skillSummaryMap, skill->skill_type), skill->skill_type,
                      -skill->affect_order, -skill->trigger_rate);
  });
  return skills;
}

// Keeping it.

void PopSkillEditorUIForm::SendMsgSkillEdit() {
  HOTFIX(this);
  ResetState();
  std::vector<std::int32_t> skills;
  for (const auto& row : RowsInOrder()) skills.push_back(row->data->id);
  BattleSkills::SaveOrder(skills);
}

void PopSkillEditorUIForm::OnMsgSkillEdit(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Network::Requests::Answered<Network::C2S_SkillEdit>();
  if (!Network::ReadOrTip<Network::S2C_SkillEdit>(message)) {
    if (GetActiveSelf()) BattleSkills::AskForOrder();  // the old one still holds
    return;
  }
  if (request) Model::Player().cardSkillsLevel = request->SkillsSort;
  SysHelper::Tips(SysHelper::GetLanguage()->language128);
}

void PopSkillEditorUIForm::ResetState() {
  HOTFIX(this);
  SysDefine::isPackagSys = isEditChange = isRecommendChange = false;
  ShowState();
}

void PopSkillEditorUIForm::ShowState() {
  HOTFIX(this);
  constexpr int white = 0, blue = 4;
  const auto texts = SysHelper::GetLanguage();
  editorText->text = isEditChange ? texts->language1426 : texts->language1424;
  recommendText->text = isRecommendChange ? texts->language1426 : texts->language1425;
  editorMark->color = SysHelper::GetAppointColor(SysDefine::isPackagSys ? blue : white);
  for (const auto& row : lisSkillModule.rows) row->ShowGrip(SysDefine::isPackagSys);
}

void PopSkillEditorUIForm::TipsDisplay() {
  HOTFIX(this);
  tips.Kill();
  tipsPanel->SetActive(true);
  tips = Engine::Tween(*this).Wait(3).Then([this] { tipsPanel->SetActive(false); });
}

}  // namespace View
