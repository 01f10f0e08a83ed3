#include "game/adventure/arena/ArenaUIForm.hpp"

#include <utility>

#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/adventure/battle/BattleResult.hpp"
#include "game/adventure/battle/DuelBuilder.hpp"
#include "game/commerce/pay/PrivilegeHelper.hpp"
#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Player.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IArenaStage.hpp"
#include "game/network/Replies.hpp"
#include "game/network/Requests.hpp"
#include "game/network/records/Arena.hpp"
#include "game/network/records/Partners.hpp"
#include "game/ui/UIHelps.hpp"

namespace View {

using Control::PrivilegeHelper;
using Global::BlackBoard;
using Global::SysDefine;
using Global::SysHelper;
using Model::Player;
using Network::Requests;

void ArenaUIForm::Wake() {
  HOTFIX(this);
  ShowAs(Type::Normal);
  UIFW::UIHelps::MoveByNotch(*Child("ExitBtn"));
  whileAlive.Hear<Network::S2C_GET_ARENA_INFO>({this, &ArenaUIForm::OnMsgGetArenaInfoRequest});
  whileAlive.Hear<Network::S2C_REFRESH_ARENA_LIST>({this, &ArenaUIForm::OnMsgRefreshArenaListRequest});
  whileAlive.HearAnswer<Network::C2S_ARENA_BATTLE>({this, &ArenaUIForm::OnMsgArenaBattleRequest});
  whileAlive.HearAnswer<Network::C2S_CAT_ARENA_REPLAY>({this, &ArenaUIForm::OnMsgArenaBattleRequest});
  whileAlive.HearAnswer<Network::C2S_LineupAttributes>({this, &ArenaUIForm::OnMsgLineupAttributes});
  arenaDetailText->text = PrivilegeHelper::Describe(SysDefine::CONST_FUNC_ARENA);
}

void ArenaUIForm::Shown() {
  HOTFIX(this);
  whileShown.Hear(SysDefine::MSG_BATTLE_FINISH, {this, &ArenaUIForm::OnMsgBattleFinish});
  whileShown.Hear(SysDefine::MSG_CAUGHT_UP, {this, &ArenaUIForm::SendGetArenaInfoRequest});
  whileShown.Hear(SysDefine::MSG_ARENA_BUY_SHOPITEM, {this, &ArenaUIForm::UpdateArenaCoin});
  whileShown.Hear(SysDefine::MSG_NEW_DAY, {this, &ArenaUIForm::SendGetArenaInfoRequest});
}

void ArenaUIForm::Opened() {
  HOTFIX(this);
  OnClickDetailExit();
  SendGetArenaInfoRequest();
  ownCombatText->text = std::to_string(Player().Combat);
  Requests::Send(Network::C2S_LineupAttributes{Player().Pid});
}

/// Partners may have grown since the login.
void ArenaUIForm::OnMsgLineupAttributes(const std::string& message) {
  HOTFIX(this, message);
  const auto reply = Network::Read<Network::S2C_LineupAttributes>(message);
  if (!Network::Succeeded(reply) || !IsShown()) return;
  Player().Combat = reply->FightPower;
  ownCombatText->text = std::to_string(Player().Combat);
}

void ArenaUIForm::Hidden() {
  HOTFIX(this);
  music.End();
}

void ArenaUIForm::OnClickExit() {
  HOTFIX(this);
  UIFW::UIHelps::GotoTargetUIForm(this, PrivilegeHelper::FindFunction(SysDefine::CONST_FUNC_MAIN));
}

void ArenaUIForm::SendGetArenaInfoRequest() {
  HOTFIX(this);
  music.Play(SysDefine::MUSIC_BG_ADVENTURE);
  Requests::Send(Network::C2S_GET_ARENA_INFO{Player().Pid});
}

void ArenaUIForm::OnMsgGetArenaInfoRequest(const std::string& message) {
  HOTFIX(this, message);
  if (!IsShown()) return;
  const auto reply = Network::ReadOrTip<Network::S2C_GET_ARENA_INFO>(message);
  if (!reply) return;
  arenaEndTime = reply->EndTime;
  Player().ArenaStage = Model::Row<Model::IArenaStage>(reply->Stage);
  Player().ArenaCoin = reply->Coin;
  stageStar = reply->StageStar;
  challengeCount = reply->ChallengeCount;
  refreshCount = reply->RefreshCount;
  challengeColdEndTime = reply->cdEndtime;
  userRank = -1;
  TakeOpponents(*reply);
  UpdateInfo();
  UpdateEnemyUI();
  EachSecond({this, &ArenaUIForm::TickArenaEndTime});
}

// Opponents.

void ArenaUIForm::SendRefreshArenaListRequest(bool isManual) {
  HOTFIX(this, isManual);
  const Network::C2S_REFRESH_ARENA_LIST request{Player().Pid, isManual ? 1 : 0, ChallengeType()};
  if (isManual) {
    Requests::SendOnce(request);
  } else {
    Requests::Send(request);
  }
}

void ArenaUIForm::OnClickRefreshEnemy() {
  HOTFIX(this);
  if (refreshCount < 1)
    return Network::TipNothing<Network::C2S_GET_ARENA_INFO>(SysHelper::GetLanguage()->language1506);
  SendRefreshArenaListRequest(true);
}

void ArenaUIForm::OnMsgRefreshArenaListRequest(const std::string& message) {
  HOTFIX(this, message);
  const auto request = Requests::Answered<Network::C2S_REFRESH_ARENA_LIST>();
  if (!Network::ReadOrTip<Network::S2C_REFRESH_ARENA_LIST>(message)) return;
  if (request && request->IsManual == 1) {
    refreshCountText->text = std::to_string(--refreshCount);
    if (IsShown()) Engine::Input::Current().CountLastTapOnce();
  }
  TakeOpponents(*Network::Read<Network::S2C_GET_ARENA_INFO>(message));  // it names them the same way
  UpdateEnemyUI();
}

void ArenaUIForm::OnClickCat(const Enemy& enemy) {
  HOTFIX(this, enemy);
  BlackBoard::Instance().arenaEnemyData = enemy;
  OpenUIForm(SysDefine::UI_PREFABS_ARENA_USER_SKILL_UIFORM);
}

// A challenge.

void ArenaUIForm::OnClickBattle(const Enemy& enemy) {
  HOTFIX(this, enemy);
  const auto& texts = *SysHelper::GetLanguage();
  if (Player().Timestamp() < challengeColdEndTime) return SysHelper::Tips(texts.language1507);
  if (challengeCount <= 0) return Network::TipNothing<Network::C2S_GET_ARENA_INFO>(texts.language1508);
  if (Requests::IsUnderWay<Network::C2S_ARENA_BATTLE>()) return;  // one fight at a time is watched
  SendArenaBattleRequest(*enemy);
}

void ArenaUIForm::SendArenaBattleRequest(const Model::ArenaEnemyData& enemy) {
  HOTFIX(this, enemy);
  constexpr std::int32_t ofLadder = 0, upwards = 1, downwards = 2;
  const auto direction = userRank == -1 ? ofLadder : userRank < enemy.rank ? downwards : upwards;
  Requests::SendOnce(Network::C2S_ARENA_BATTLE{
      Player().Pid, enemy.enemyId, static_cast<std::int32_t>(enemy.enemyType), ChallengeType(), direction});
}

/// Fights that are watched again come the same way. Who has left meanwhile finds everything as it is by then.
void ArenaUIForm::OnMsgArenaBattleRequest(const std::string& message) {
  HOTFIX(this, message);
  constexpr std::int32_t failed = 2;
  const bool isReplay = !Requests::Answered<Network::C2S_ARENA_BATTLE>();
  const auto reply = Network::Read<Network::S2C_ARENA_BATTLE>(message);
  if (!reply || reply->Result == failed) {
    if (!isReplay && IsShown()) SendRefreshArenaListRequest(false);  // others have moved the list
    return Network::TipFailure();
  }
  arenaBattleReward.clear();
  if (!isReplay) TakeResult(*reply);
  if (!IsShown()) return OnMsgBattleFinish();
  Control::DuelBuilder::Enter(Control::DuelBuilder::Arena(*reply, isReplay));
  SendRefreshArenaListRequest(false);
}

void ArenaUIForm::TakeResult(const Network::S2C_ARENA_BATTLE& reply) {
  HOTFIX(this, reply);
  const bool isWon = reply.BattleResult == static_cast<std::int32_t>(Model::BattleResult::Win);
  --challengeCount;
  stageStar = reply.StageStar;
  Player().ArenaStage = Model::Row<Model::IArenaStage>(reply.Stage);
  if (const auto& stage = Player().ArenaStage)
    arenaBattleReward = isWon ? stage->win_award : stage->lose_award;
  Network::Post(SysDefine::MSG_ARENA_BATTLE_FINISH, PlaceOf(Player().Pid, reply.RankList));
  if (isWon) SendMessage(SysDefine::MSG_ARENA_BATTLE_WIN);
}

/// What the fight brought is the player's since the server worked it out.
void ArenaUIForm::OnMsgBattleFinish() {
  HOTFIX(this);
  if (!arenaBattleReward.empty()) Control::RewardHelper::Show(std::exchange(arenaBattleReward, {}));
}

// The ways on.

void ArenaUIForm::OnClickShop() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_ARENA_SHOP_UIFORM);
}

void ArenaUIForm::OnClickRank() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_ARENA_RANK_UIFORM);
}

void ArenaUIForm::OnClickReplay() {
  HOTFIX(this);
  OpenUIForm(SysDefine::UI_PREFABS_ARENA_REPLAY_UIFORM);
}

void ArenaUIForm::OnClickTeam() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Normal;
  OpenUIForm(SysDefine::UI_PRE_POP_LINEUP_ATTRIBUTE_UIFORM);
}

void ArenaUIForm::OnClickSkill() {
  HOTFIX(this);
  BlackBoard::Instance().battleType = Model::BattleType::Normal;
  OpenUIForm(SysDefine::UI_PRE_POP_SKILL_SUMMARY_UIFORM);
}

void ArenaUIForm::OnClickDetail() {
  HOTFIX(this);
  arenaDetailPanel->SetActive(true);
}

void ArenaUIForm::OnClickDetailExit() {
  HOTFIX(this);
  arenaDetailPanel->SetActive(false);
}

}  // namespace View
