#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"

// Stand-ins until their feature is built: nothing happens.
namespace View {

void MainCity_Info::StartRandomNoticeTip() { HOTFIX(this); }

void MainCity_Info::StopRandomNoticeTip() { HOTFIX(this); }

Engine::Routine MainCity_Info::RandomNoticeTick() { HOTFIX_TASK(this); }

bool MainCity_Info::CheckUpdateRandomNotice() const {
  HOTFIX_RETURN(bool, this);
  return {};
}

std::shared_ptr<Model::RandomNoticeData> MainCity_Info::CreateRandomNotice() const {
  HOTFIX_RETURN(std::shared_ptr<Model::RandomNoticeData>, this);
  return {};
}

std::shared_ptr<Model::NoticeData> MainCity_Info::CreateNoticeData(std::int32_t id) const {
  HOTFIX_RETURN(std::shared_ptr<Model::NoticeData>, this, id);
  return {};
}

void MainCity_Info::ShowNoticeTip(const std::vector<std::int32_t>& ids) { HOTFIX(this, ids); }

void MainCity_Info::ShowNoticeTip(const std::shared_ptr<Model::NoticeData>& notice) { HOTFIX(this, notice); }

void MainCity_Info::OnMsgShowNoticeTip(const UIFW::Payload& kv) { HOTFIX(this, kv); }

void MainCity_Info::OnMsgUpdateTipState() { HOTFIX(this); }

void MainCity_Info::OnMsgGuideGroupFinish() { HOTFIX(this); }

void MainCity_Info::StartSwtichMapTimeMask() { HOTFIX(this); }

Engine::Routine MainCity_Info::SwtichMapTimeMask() { HOTFIX_TASK(this); }

}  // namespace View
