#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"

// Stand-ins until their feature is built: nothing happens.
namespace View {

void MainCity_Info::ShowFeverDescription() { HOTFIX(this); }

void MainCity_Info::OnClickFever() { HOTFIX(this); }

void MainCity_Info::OnClickFeverExit() { HOTFIX(this); }

void MainCity_Info::OnMsgChoiceFever() { HOTFIX(this); }

void MainCity_Info::OnMsgForceStopFever() { HOTFIX(this); }

void MainCity_Info::OnMsgFinishClickGold(const UIFW::Payload& kv) { HOTFIX(this, kv); }

void MainCity_Info::BeginFever() { HOTFIX(this); }

void MainCity_Info::StartTickFeverTimer() { HOTFIX(this); }

void MainCity_Info::StopTickFeverTimer() { HOTFIX(this); }

Engine::Routine MainCity_Info::TickFeverTimer() { HOTFIX_TASK(this); }

void MainCity_Info::StopFever(bool isForce) { HOTFIX(this, isForce); }

void MainCity_Info::StartBusinessEventTick() { HOTFIX(this); }

void MainCity_Info::StopBusinessEventTick() { HOTFIX(this); }

Engine::Routine MainCity_Info::BusinessEventTick() { HOTFIX_TASK(this); }

void MainCity_Info::OnMsgStartBusinessEvent() { HOTFIX(this); }

void MainCity_Info::OnMsgUpdateBusinessEvent() { HOTFIX(this); }

}  // namespace View
