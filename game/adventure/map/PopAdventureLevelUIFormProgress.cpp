#include <algorithm>
#include <string>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"
#include "engine/ui/Layout.hpp"

#include "game/adventure/map/PopAdventureLevelUIForm.hpp"
#include "game/adventure/story/ChapterEventData.hpp"
#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/ItemIds.hpp"
#include "game/model/Player.hpp"
#include "game/model/Setting.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMain_chapter.hpp"
#include "game/model/rows/IStory.hpp"
#include "game/network/Replies.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using AssetBundleFW::AB_Define;
using Global::SysDefine;
using Global::SysHelper;
using Model::ItemIds;
using Model::Player;
using UIFW::UIHelps;

namespace {

std::shared_ptr<Model::IItem> Item(std::int32_t id) { return Model::Row<Model::IItem>(id); }

/// None, too, when its row doesn't say what it costs and brings.
std::shared_ptr<Model::IMain_chapter> Chapter(std::int32_t id) {
  const auto row = Model::Row<Model::IMain_chapter>(id);
  if (!row) return nullptr;
  for (const auto* amount : {&row->push_cost, &row->battle_cost, &row->battle_award})
    if (amount->size() < 2) return nullptr;
  return row;
}

std::int32_t Divide(std::int32_t value, std::int32_t by) { return by == 0 ? 0 : value / by; }

/// What of a setting's two values counts, by how much stronger one side is: a share in percent, up to a
/// limit.
double Change(std::size_t which, std::int32_t ratio) {
  const auto fix = Model::Settings(SysDefine::TABLE_CHAAP_COST_FIX);
  const auto limit = Model::Settings(SysDefine::TABLE_CHAP_FIX_LIMIT);
  if (fix.size() <= which || limit.size() <= which) return 0;
  const float change = static_cast<float>(fix[which]) / 100 * static_cast<float>(ratio);
  return std::min(change, static_cast<float>(limit[which]));
}

}  // namespace

// What it costs.

std::int32_t PopAdventureLevelUIForm::StepCost(std::int32_t combat, std::int32_t recommended,
                                               std::int32_t base) {
  HOTFIX_RETURN(std::int32_t, combat, recommended, base);
  double change = 0;
  if (combat > recommended) change = Change(0, Divide(combat - recommended, recommended / 100)) / -100;
  if (combat < recommended) change = Change(1, Divide(recommended - combat, combat / 100)) / 100;
  return static_cast<std::int32_t>((change + 1) * base);
}

bool PopAdventureLevelUIForm::ForwardOrBattleConsume(bool uiAssi) {
  HOTFIX_RETURN(bool, this, uiAssi);
  if (!main_Chapter) return false;
  const bool isBattle = Player().AdventureLevel.chapterProgress == 100;
  const auto& price = isBattle ? main_Chapter->battle_cost : main_Chapter->push_cost;
  const std::int32_t lost = isBattle && _adventureForward ? _adventureForward->LoseTimes : 0;
  if (!isBattle) {
    adventureCost = StepCost(Player().Combat, main_Chapter->recommed, price[1]);
  } else {
    adventureCost = lost >= 1 ? price[1] * lost * 2 : price[1];
  }
  if (uiAssi) {
    const auto& texts = *SysHelper::GetLanguage();
    tex_forward->text = isBattle ? texts.language1438 : texts.language1436;
    // Why the price has risen.
    constexpr int moreThanLastTime = 1456;
    tex_forward_1->text = lost >= 1  ? SysHelper::GetLanguage(moreThanLastTime)
                          : isBattle ? texts.language1439
                                     : texts.language1437;
    tex_conNum->text = std::to_string(adventureCost);
    if (const auto item = Item(price[0])) UIHelps::SetIcon(*img_conIcon, item->icon);
  }
  return SysHelper::GetAppointPropNum(price[0]) >= adventureCost;
}

// How far the party has come.

void PopAdventureLevelUIForm::IniProgressBar() {
  HOTFIX(this);
  ClearNode();
  const auto stages = std::max(1, Model::Setting(SysDefine::TABLE_PREIOD_GRADE));
  _forwardNodeProportion = 100 / stages;
  const float width = empty_Node->Width(), count = static_cast<float>(stages);
  if (stages > 1)
    empty_Node->GetNode().Get<Engine::GridGroup>()->spacing = {(width - 2 * width / count) / (count - 1), 0};
  for (std::int32_t i = 1; i < stages; ++i) {
    const auto node = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetObjAndInstance(
        AB_Define::AB_PRE_ADVENTURE, "Img_NodeModule", false, &LoadAssetReportErrors);
    if (!node) break;
    node->SetParent(&empty_Node->GetNode());
    _lisBlueBarNode.push_back(node->Get<Engine::Image>());
    UIHelps::SetIcon(*_lisBlueBarNode.back(), "level_node_0");
  }
  if (!IsShown()) return;
  UpdataProgress();
  GenerateMap();
}

void PopAdventureLevelUIForm::ClearNode() {
  HOTFIX(this);
  for (const auto& node : std::exchange(_lisBlueBarNode, {}))
    if (node) node->GetNode().Destroy();
}

void PopAdventureLevelUIForm::UpdataProgress() {
  HOTFIX(this);
  const auto [chapter, progress] = Player().AdventureLevel;
  main_Chapter = Chapter(chapter);
  ShowRoute();
  const float width = empty_Node->Width() * static_cast<float>(progress) / 100;
  blue->SetSizeDelta({width, empty_Node->Height()});
  blue->SetAnchoredPosition({width * 0.5f, 0});
  const auto lit = static_cast<std::size_t>(Divide(progress, _forwardNodeProportion));
  for (std::size_t i = 0; i < std::min(lit, _lisBlueBarNode.size()); ++i)
    UIHelps::SetIcon(*_lisBlueBarNode[i], "level_node_1");
  if (!main_Chapter) return;

  const auto& texts = *SysHelper::GetLanguage();
  tex_levelName->text = texts.language1404 + main_Chapter->chap_name;
  ShowStrength();
  tex_mapName->text = main_Chapter->map;
  UIHelps::SetIcon(*img_page, main_Chapter->page);
  ForwardOrBattleConsume(true);
  if (!_adventureForward || _adventureForward->OperateType != 1) return;
  ShowStepReward();
  ShowCoins();
  if (const auto event = std::exchange(newEventData, nullptr)) OpenEvent(event);
}

/// What the friend at the end takes, and what the party has: the two are compared.
void PopAdventureLevelUIForm::ShowStrength() {
  HOTFIX(this);
  const auto own = Player().Combat, advised = main_Chapter->recommed;
  tex_Recommend->text = Engine::Format(SysHelper::GetLanguage()->language1405, advised,
                                       own < advised ? "#CC4E00" : "#3F7A2E", own);
}

/// The map of the river: a lantern burns wherever the party has been.
void PopAdventureLevelUIForm::ShowRoute() {
  HOTFIX(this);
  const std::int32_t chapter = Player().AdventureLevel.chapterID;
  for (std::int32_t i = 1; const auto station = map->Find("Station" + std::to_string(i)); ++i) {
    station->Get<Engine::Image>()->picture = AssetBundleFW::AssetBundleMgr::GetInstance().LoadAssetSprite(
        AB_Define::AB_TEXTURES_COMBAT, i < chapter ? "station_1" : "station_0", false, nullptr);
    if (i != chapter) continue;
    const auto at = station->WorldPosition();
    here->SetWorldPosition({at.x, at.y + 0.7f, at.z});
  }
  const bool isOnTheWay = main_Chapter != nullptr;
  for (const auto& node : {here, page, way, progressBar, place, advice}) node->SetActive(isOnTheWay);
  for (const auto& button : {btn_forward, auto_forward}) button->GetNode().SetActive(isOnTheWay);
  if (!isOnTheWay) tex_levelName->text = SysHelper::GetLanguage(1455);
}

// What it brings.

void PopAdventureLevelUIForm::ShowStepReward() {
  HOTFIX(this);
  const std::int32_t progress = Player().AdventureLevel.chapterProgress;
  const bool isMilestone =
      progress != 0 && _forwardNodeProportion != 0 && progress % _forwardNodeProportion == 0;
  ShowReward(*forwardReward_bg, isMilestone ? main_Chapter->award_grade : main_Chapter->push_award);
  if (isMilestone) ShowReward(*forwardReward2_bg, main_Chapter->push_award);
}

void PopAdventureLevelUIForm::ShowReward(Engine::Node& label, const std::vector<std::int32_t>& reward) {
  HOTFIX(label, reward);
  const auto item = reward.size() >= 2 ? Item(reward[0]) : nullptr;
  if (!item) return;
  UIHelps::SetIcon(*label.Find("Img_Reward")->Get<Engine::Image>(), item->icon);
  label.Find("Tex_RewardNum")->Get<Engine::Label>()->text = std::to_string(reward[1]);
  SysHelper::GainItemTip(item, reward[1]);
  label.SetActive(true);
}

void PopAdventureLevelUIForm::Update() {
  HOTFIX(this);
  for (const auto& label : {forwardReward_bg, forwardReward2_bg})
    if (label->IsActiveSelf()) RaiseReward(*label);
}

void PopAdventureLevelUIForm::RaiseReward(Engine::Node& label) {
  HOTFIX(label);
  constexpr float speed = 1, from = 415, to = 500;
  const auto [x, y] = label.GetRect()->AnchoredPosition();
  const bool isUp = y + speed >= to;
  label.GetRect()->SetAnchoredPosition({x, isUp ? from : y + speed});
  if (isUp) label.SetActive(false);
}

/// After a duel that was won: its account is kept until the chapter behind it is known, and the player there.
void PopAdventureLevelUIForm::PopBattleReward() {
  HOTFIX(this);
  if (!IsShown()) return;
  const auto battle = std::exchange(SysDefine::currChapterBattle, nullptr);
  const auto won = Chapter(Player().AdventureLevel.chapterID - 1);
  if (won && battle && battle->End == 1) battleReward = {{won->battle_award[0], won->battle_award[1]}};
  TellChapter();
}

/// What hasn't been told of the chapter behind the party: whoever closed the game meanwhile hears it now.
void PopAdventureLevelUIForm::TellChapter() {
  HOTFIX(this);
  const auto behind = Chapter(Player().AdventureLevel.chapterID - 1);
  if (!behind) return;
  for (const auto id : {behind->story_id, behind->end_story}) {
    const auto story = Model::Row<Model::IStory>(id);
    if (!story || story->isRepeat > 0 || Player().StoryMap.contains(id)) continue;
    Global::BlackBoard::Instance().storyData = story;
    return OpenUIForm(SysDefine::UI_PREFABS_STORY_UIFORM);
  }
  ShowBattleReward();
}

void PopAdventureLevelUIForm::ShowBattleReward() {
  HOTFIX(this);
  if (!battleReward.empty()) UIHelps::GoToGetRewardUIForm(std::exchange(battleReward, {}));
}

void PopAdventureLevelUIForm::UpdateCoin() {
  HOTFIX(this);
  for (const auto& [id, icon] :
       {std::pair{ItemIds::gold, img_goldIcon}, {ItemIds::cardExp, img_DiamondsIcon}})
    if (const auto item = Item(id)) UIHelps::SetIcon(*icon, item->icon);
  goldNum = SysHelper::GetAppointPropNum(ItemIds::gold);
  diamonNum = SysHelper::GetAppointPropNum(ItemIds::cardExp);
  if (std::exchange(pageOnEnable, false)) ShowCoins();
}

void PopAdventureLevelUIForm::ShowCoins() {
  HOTFIX(this);
  tex_goldNum->text = SysHelper::NumericalConversion(goldNum, SysDefine::strUnits);
  tex_DiamondsNum->text = SysHelper::NumericalConversion(diamonNum, SysDefine::strUnits);
}

}  // namespace View
