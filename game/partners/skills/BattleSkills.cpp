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

bool BattleSkills::IsDungeon() {
  HOTFIX_RETURN(bool);
  return Global::BlackBoard::Instance().battleType == Model::BattleType::Dungeon;
}

bool BattleSkills::IsLineup() {
  HOTFIX_RETURN(bool);
  if (IsDungeon()) return Requests::Answered<Network::C2S_DUNGEON_ADD_ATTRIBUTES>().has_value();
  const auto request = Requests::Answered<Network::C2S_LineupAttributes>();
  return request && request->Pid == Player().Pid;
}

bool BattleSkills::IsOrder() {
  HOTFIX_RETURN(bool);
  if (IsDungeon()) return Requests::Answered<Network::C2S_DUNGEON_SKILLS>().has_value();
  const auto request = Requests::Answered<Network::C2S_UserSkillSort>();
  return request && request->Pid == Player().Pid;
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
