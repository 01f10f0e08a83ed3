#include "game/partners/skills/BattleSkills.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/model/Player.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Adventure.hpp"
#include "game/network/records/Partners.hpp"

namespace Control {

using Model::Player;
using Network::Requests;
using MsgListener = Network::NetManager::MsgListener;

bool BattleSkills::IsDungeon() {
  HOTFIX_RETURN(bool);
  return Global::BlackBoard::Instance().battleType == Model::BattleType::Dungeon;
}

void BattleSkills::HearLineup(UIFW::Listeners& listeners, MsgListener listener) {
  HOTFIX(listeners, listener);
  if (IsDungeon()) {
    listeners.HearAnswer<Network::C2S_DUNGEON_ADD_ATTRIBUTES>(std::move(listener));
  } else {
    listeners.HearAnswer<Network::C2S_LineupAttributes>(std::move(listener));
  }
}

void BattleSkills::HearSummary(UIFW::Listeners& listeners, MsgListener listener) {
  HOTFIX(listeners, listener);
  if (IsDungeon()) {
    listeners.HearAnswer<Network::C2S_DUNGEON_SKILL_SUMMARY>(std::move(listener));
  } else {
    listeners.HearAnswer<Network::C2S_SkillSummary>(std::move(listener));
  }
}

void BattleSkills::HearOrder(UIFW::Listeners& listeners, MsgListener listener) {
  HOTFIX(listeners, listener);
  if (IsDungeon()) {
    listeners.HearAnswer<Network::C2S_DUNGEON_SKILLS>(std::move(listener));
  } else {
    listeners.HearAnswer<Network::C2S_UserSkillSort>(std::move(listener));
  }
}

void BattleSkills::AskForLineup() {
  HOTFIX();
  if (IsDungeon()) {
    Requests::Send(Network::C2S_DUNGEON_ADD_ATTRIBUTES{Player().Pid});
  } else {
    Requests::Send(Network::C2S_LineupAttributes{Player().Pid});
  }
}

void BattleSkills::AskForSummary() {
  HOTFIX();
  if (IsDungeon()) {
    Requests::Send(Network::C2S_DUNGEON_SKILL_SUMMARY{Player().Pid});
  } else {
    Requests::Send(Network::C2S_SkillSummary{Player().Pid});
  }
}

void BattleSkills::AskForOrder() {
  HOTFIX();
  if (IsDungeon()) {
    Requests::Send(Network::C2S_DUNGEON_SKILLS{Player().Pid});
  } else {
    Requests::Send(Network::C2S_UserSkillSort{Player().Pid});
  }
}

void BattleSkills::SaveOrder(const std::vector<std::int32_t>& skills) {
  HOTFIX(skills);
  if (IsDungeon()) {
    Requests::SendOnce(Network::C2S_DUNGEON_SKILL_EDIT{Player().Pid, skills});
  } else {
    Requests::SendOnce(Network::C2S_SkillEdit{Player().Pid, skills});
  }
}

}  // namespace Control
