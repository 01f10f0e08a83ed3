#include "engine/reflect/Hotfix.hpp"

#include "game/city/hud/MainCity_Info.hpp"

// Stand-ins until their feature is built: nothing happens.
namespace View {

void MainCity_Info::OnClickAutoOrder(bool isOn) { HOTFIX(this, isOn); }

void MainCity_Info::OnClickAutoSolicit(bool isOn) { HOTFIX(this, isOn); }

void MainCity_Info::UpdateAutoSolicitOrder(const std::string& delId) { HOTFIX(this, delId); }

void MainCity_Info::OnClickAutoPickup() { HOTFIX(this); }

void MainCity_Info::AutoPickup(const std::string& delId) { HOTFIX(this, delId); }

void MainCity_Info::AutoPickupGold() { HOTFIX(this); }

void MainCity_Info::UpdateLikeRiseValue() { HOTFIX(this); }

void MainCity_Info::UpdateBuffUI() { HOTFIX(this); }

void MainCity_Info::OnClickLikeRise() { HOTFIX(this); }

void MainCity_Info::OnClickLikeRiseExit() { HOTFIX(this); }

void MainCity_Info::OnMsgBeMarry() { HOTFIX(this); }

void MainCity_Info::RemoveBeMarryHandle() { HOTFIX(this); }

void MainCity_Info::ReceiveBeMarryHandle() { HOTFIX(this); }

}  // namespace View
