#include <algorithm>

#include "engine/graphics/SpriteRenderer.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Lua.hpp"

#include "game/city/hud/MainCity_Info.hpp"
#include "game/city/hud/NoticeData.hpp"
#include "game/city/hud/NoticeTipUIForm.hpp"
#include "game/city/hud/RandomNoticeData.hpp"
#include "game/city/tutorial/GuideHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/ItemData.hpp"
#include "game/model/Player.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/model/rows/INotice.hpp"
#include "game/model/rows/IRandomNotice.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Global::SysDefine;
using Global::SysHelper;
using Model::Player;

// Every few minutes one of those that suit how long the player has been playing, in all.

void MainCity_Info::StartRandomNoticeTip() {
  HOTFIX(this);
  StopRandomNoticeTip();
  if (!Control::GuideHelper::CheckGuideCompleted(SysDefine::randomNoticeGuide)) return;
  hasNoticeTickStarted = true;
  noticeTick = StartRoutine(RandomNoticeTick());
}

void MainCity_Info::StopRandomNoticeTip() {
  HOTFIX(this);
  noticeTick.Stop();
}

void MainCity_Info::OnMsgGuideGroupFinish() {
  HOTFIX(this);
  if (!hasNoticeTickStarted) StartRandomNoticeTip();
}

namespace {

std::shared_ptr<Model::IRandomNotice> CurrentTier() {
  const auto& tiers = SysDefine::randomNoticeList;
  const auto found =
      std::ranges::find_if(tiers, [](const auto& tier) { return tier->time > Player().totalOnlineTime; });
  return found != tiers.end() ? *found : tiers.empty() ? nullptr : tiers.back();
}

}  // namespace

Engine::Routine MainCity_Info::RandomNoticeTick() {
  HOTFIX_TASK(this);
  while (!SysDefine::randomNoticeList.empty()) {
    co_await Engine::RealSeconds(1);
    if (CheckUpdateRandomNotice()) {
      randomNoticeData = CreateRandomNotice();
      continue;
    }
    const auto now = Player().Timestamp();
    if (now < randomNoticeData->lastRandomNoticeTime + SysDefine::randomNoticeTime->value.at(0)) continue;
    if (!UIFW::UIHelps::IsInFront(SysDefine::UI_PREFABS_MAIN_CITY_INFO)) continue;  // or they would pile up
    randomNoticeData->lastRandomNoticeTime = now;
    auto& left = randomNoticeData->noticeDatas;
    const auto drawn = left.begin() + SysHelper::GetRandomNext(0, static_cast<int>(left.size()));
    const auto notice = *drawn;
    left.erase(drawn);
    ShowNoticeTip(notice);
  }
}

bool MainCity_Info::CheckUpdateRandomNotice() const {
  HOTFIX_RETURN(bool, this);
  return !randomNoticeData || randomNoticeData->noticeDatas.empty() ||
         randomNoticeData->staticData->id != CurrentTier()->id;
}

std::shared_ptr<Model::RandomNoticeData> MainCity_Info::CreateRandomNotice() const {
  HOTFIX_RETURN(std::shared_ptr<Model::RandomNoticeData>, this);
  const auto group = std::make_shared<Model::RandomNoticeData>();
  group->staticData = CurrentTier();
  for (const auto id : group->staticData->notices)
    if (auto notice = CreateNoticeData(id)) group->noticeDatas.push_back(std::move(notice));
  group->lastRandomNoticeTime = Player().Timestamp();
  return group;
}

std::shared_ptr<Model::NoticeData> MainCity_Info::CreateNoticeData(std::int32_t id) const {
  HOTFIX_RETURN(std::shared_ptr<Model::NoticeData>, this, id);
  auto row = luaEnv->Row<Model::INotice>(id);
  if (!row) return nullptr;
  const auto notice = std::make_shared<Model::NoticeData>();
  if (auto item = luaEnv->Row<Model::IItem>(row->item_id))
    notice->itemData = std::make_shared<Model::ItemData>(std::move(item));
  notice->staticData = std::move(row);
  return notice;
}

// The banner. What comes while it is switched off is lost.

void MainCity_Info::ShowNoticeTip(const std::vector<std::int32_t>& ids) {
  HOTFIX(this, ids);
  OnMsgUpdateTipState();
  if (!Global::BlackBoard::Instance().CanNoticeShowTip) return;
  List<Model::NoticeData> notices;
  for (const auto id : ids)
    if (auto notice = CreateNoticeData(id)) notices.push_back(std::move(notice));
  noticeTip->Tip(notices);
}

void MainCity_Info::ShowNoticeTip(const std::shared_ptr<Model::NoticeData>& notice) {
  HOTFIX(this, notice);
  OnMsgUpdateTipState();
  if (Global::BlackBoard::Instance().CanNoticeShowTip) noticeTip->Tip(notice);
}

void MainCity_Info::OnMsgShowNoticeTip(const UIFW::Payload& kv) {
  HOTFIX(this, kv);
  if (kv) ShowNoticeTip(kv->Values.As<std::vector<std::int32_t>>());
}

void MainCity_Info::OnMsgUpdateTipState() {
  HOTFIX(this);
  noticeTip->GetNode().SetActive(Global::BlackBoard::Instance().CanNoticeShowTip);
}

// The light of the hour.

void MainCity_Info::StartSwtichMapTimeMask() {
  HOTFIX(this);
  StopSwtichMapTimeMask();
  mapMaskTick = StartRoutine(SwtichMapTimeMask());
}

void MainCity_Info::StopSwtichMapTimeMask() {
  HOTFIX(this);
  mapMaskTick.Stop();
}

Engine::Routine MainCity_Info::SwtichMapTimeMask() {
  HOTFIX_TASK(this);
  while (true) {
    co_await Engine::RealSeconds(60);
    const auto hour = UIFW::UIHelps::ConvertTimeStampToDateTime(Player().Timestamp()).hour;
    if (hour == lastMapMaskHourTime) continue;
    lastMapMaskHourTime = hour;
    for (const auto& [shopId, shop] : SysDefine::dicShops) {
      if (!shop->bg_map_time_mask || !SysHelper::CheckSwitchSceneMapMask(*shop->map, shopId)) continue;
      Engine::Tween(*shop->bg_map_time_mask)
          .Fade(0, 5)
          .Then([shop] { SysHelper::SwichSceneMapMask(*shop); })
          .Fade(1, 5);
    }
  }
}

}  // namespace View
