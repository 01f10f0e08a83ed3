#include "game/restaurant/sim/Gold.hpp"

#include <cmath>
#include <utility>

#include "engine/input/Input.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Rect.hpp"

#include "game/city/tutorial/GuideManager.hpp"
#include "game/foundation/AudioManager.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/network/FloorReports.hpp"
#include "game/network/Net_Helps.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"
#include "game/restaurant/sim/FloorSounds.hpp"
#include "game/restaurant/sim/ShopData.hpp"
#include "game/ui/UIHelps.hpp"

namespace Control {

using Engine::Ease;
using Engine::Tween;
using Global::SysDefine;
using Global::SysHelper;
using Model::PlayerKernalData;
using Network::Net_Helps;
using UIFW::UIHelps;

namespace {

int ComfortRate(const PlayerKernalData& player) {
  return player.comfortLevel ? SysHelper::GetComfortRate(player.comfort, *player.comfortLevel) : 0;
}

std::int64_t WithBonus(float amount, std::int64_t percent) {
  return static_cast<std::int64_t>(
      std::floor(static_cast<float>(static_cast<std::int64_t>(amount) * percent) / 100));
}

void Play(const char* sound) {
  if (!UIHelps::CheckInBattle()) Global::AudioManager::PlayAudioSource_1(sound);
}

}  // namespace

void Gold::Wake() {
  HOTFIX(this);
  guideHandTween = Tween(*guideHandRoot).Scale(0.7f, 0.8f).Ease(Ease::Linear).BackAndForth().Pause();
  tween = Tween(*goldIcon).Scale(0.7f, 0.8f).Ease(Ease::Linear).BackAndForth().Keep().Pause();
  const auto& interval = SysDefine::goldGuideIntervalMisc->value;
  guideTween = Tween(*this)
                   .Then([this] { guideHandRoot->SetActive(!GuideManager::Instance().IsPointing()); })
                   .Wait(static_cast<float>(interval.at(1)))
                   .Then([this] { guideHandRoot->SetActive(false); })
                   .Wait(static_cast<float>(interval.at(0)))
                   .Loop()
                   .Pause();
  whileAlive.Hear(SysDefine::MSG_UPDATE_AI_ITEM, {this, &Gold::OnMsgUpdateAIItem});
  whileAlive.Hear(SysDefine::MSG_CLEAR_GOLD, {this, &Gold::OnMsgClearGold});
}

void Gold::Init(std::int32_t _shopId, float _goldNum, const std::string& _mapPos, GoldType type,
                bool playTween) {
  HOTFIX(this, _shopId, _goldNum, _mapPos, type, playTween);
  Awaken();  // while the map's overlays are hidden, it wouldn't yet
  shopId = _shopId;
  goldNum = _goldNum;
  mapPos = _mapPos;
  goldType = type;
  if (GetNode().tag == SysDefine::TAG_AI_GOLD) UIHelps::SetIcon(*goldIcon, SysDefine::goldItem->icon);
  if (GetNode().tag == SysDefine::TAG_AI_EXP) UIHelps::SetIcon(*goldIcon, SysDefine::expItem->icon);
  if (playTween) {
    Scatter();
    Pop();
  } else {
    auto& place = *goldIcon->GetNode().GetRect();
    place.SetAnchoredPosition({place.AnchoredPosition().x, 0});
  }
  isInit = true;
}

void Gold::PileUp(float amount) {
  HOTFIX(this, amount);
  below.push_back(std::exchange(goldNum, amount));
  if (!pile) return;
  pile->SetActive(true);
  for (const auto& piece : pile->GetInChildren<Engine::Image>(true)) piece->picture = goldIcon->picture;
}

std::int64_t Gold::Sum() const {
  HOTFIX_RETURN(std::int64_t, this);
  auto sum = static_cast<std::int64_t>(goldNum);
  for (const float amount : below) sum += static_cast<std::int64_t>(amount);
  return sum;
}

std::int32_t Gold::PieceCount() const {
  HOTFIX_RETURN(std::int32_t, this);
  return static_cast<std::int32_t>(below.size()) + 1;
}

/// Coins that fall on the same place lie beside each other.
void Gold::Scatter() {
  HOTFIX(this);
  constexpr int reach = 50;  // hundredths
  scatter = Engine::Vec2{static_cast<float>(SysHelper::GetRandomNext(-reach, reach + 1)),
                         static_cast<float>(SysHelper::GetRandomNext(-reach, reach + 1)) / 2} *
            0.01f;
}

void Gold::Pop() {
  HOTFIX(this);
  auto& icon = goldIcon->GetNode();
  icon.SetLocalScale({0.3f, 0.3f, 1});
  Tween(icon).MoveY(0, 0.5f).Ease(Ease::OutBack).With().Scale(1, 0.25f).Ease(Ease::OutBack).OnDone([this] {
    if (!isClick) tween.Restart();
  });
}

void Gold::Start() {
  HOTFIX(this);
  if (!isClick) PosLocation();
  auto& tapped = GetNode().Get<Engine::Button>()->onClick;
  tapped.Add({this, &Gold::GoldGuide});
  tapped.Add([] { Engine::Input::Current().ForgetLastTap(); });
}

void Gold::Update() {
  HOTFIX(this);
  // Whatever moves the map, dragging, the wheel or a guest who is followed: the drop goes along.
  if (isInit && !isClick && seenFrom != View()) PosLocation();
  if (guideHandRoot->IsActiveSelf() && GuideManager::Instance().IsPointing()) guideHandRoot->SetActive(false);
}

Engine::Vec3 Gold::View() const {
  HOTFIX_RETURN(Engine::Vec3, this);
  const auto* shop = SysDefine::dicShops.Find(shopId);
  const auto map = shop && (*shop)->targetObjTran ? (*shop)->targetObjTran->LocalPosition() : Engine::Vec3();
  return {map.x, map.y, AI_Helper::MapScale()};
}

void Gold::PosLocation() {
  HOTFIX(this);
  seenFrom = View();
  AI_Helper::PlaceOverMap(GetNode(), shopId, mapPos);
  const auto place = GetNode().WorldPosition();
  const auto aside = scatter * AI_Helper::MapScale();
  GetNode().SetWorldPosition({place.x + aside.x, place.y + aside.y, place.z});
}

bool Gold::IsFever() const {
  HOTFIX_RETURN(bool, this);
  const auto* shop = SysDefine::dicShops.Find(shopId);
  return shop && (*shop)->isFever;
}

/// The director takes it out of the shop's list before this returns.
void Gold::TellTaken() {
  HOTFIX(this);
  isClick = true;
  SendMessage(SysDefine::MSG_CLICK_GOLD, "", ShopGold{shopId, this});
}

void Gold::GoldGuide() {
  HOTFIX(this);
  if (isClick) return;
  PosLocation();  // it may not have been shown yet
  TellTaken();
  Play(SysDefine::MUSIC_EF_GOLD);
  Fly();
  Report();
}

void Gold::Fly() {
  HOTFIX(this);
  constexpr Engine::Vec2 purse{2.5f, 8.5f}, sign{-3.1f, 7.5f};  // where experience is counted
  tween.Kill();
  shadow->SetActive(false);
  if (pile) pile->SetActive(false);
  Tween flight(*this);
  if (Sum() > 0 && !IsFever()) {
    goldNumText->text = "+" + std::to_string(ShownAmount());
    goldNumText->GetNode().SetActive(true);
    flight.Wait(0.1f);
  }
  flight.MoveWorld(goldType == GoldType::Exp ? sign : purse, FLIGHT_TIME - 0.1f)
      .Ease(Ease::OutQuad)
      .Then([this] { GetNode().Destroy(); });
}

std::int64_t Gold::ShownAmount() const {
  HOTFIX_RETURN(std::int64_t, this);
  const auto plain = Sum();
  if (goldType == GoldType::Exp || goldType == GoldType::FixValue) return plain;
  const auto percent = Network::FloorReports::GoldRate(shopId);
  auto shown = WithBonus(goldNum, percent);
  for (const float amount : below) shown += WithBonus(amount, percent);
  return shown;
}

void Gold::Report() {
  HOTFIX(this);
  if (GetNode().tag == SysDefine::TAG_AI_GOLD) {
    SendMessage(SysDefine::MSG_FINISH_CLICK_GOLD, "", this);
    if (IsFever()) return;  // what the rush hour brings is told at its end
  } else if (GetNode().tag == SysDefine::TAG_AI_EXP) {
    SendMessage(SysDefine::MSG_FINISH_CLICK_EXP);
  } else {
    return;
  }
  for (const float amount : below) ReportPiece(amount);
  ReportPiece(goldNum);
}

void Gold::ReportPiece(float amount) const {
  HOTFIX(this, amount);
  const auto whole = static_cast<std::int32_t>(amount);
  if (GetNode().tag == SysDefine::TAG_AI_EXP) return Net_Helps::SendMsgExpIncome(whole);
  if (goldType == GoldType::FixValue) return Net_Helps::SendMsgCoinInCome(whole);
  Net_Helps::SendMsgGoldIncome(static_cast<float>(whole), ComfortRate(PlayerKernalData::GetInstance()),
                               static_cast<int>(goldType));
}

void Gold::GoldStolen() {
  HOTFIX(this);
  if (isClick) return;
  if (FloorSounds::IsHeard(shopId)) Play(SysDefine::MUSIC_EF_GOLD_STOLEN);
  if (!below.empty()) return LoseTopPiece();
  TellTaken();
  shadow->SetActive(false);
  Tween(*goldIcon).Fade(0, 1).OnDone([this] { GetNode().Destroy(); });
}

void Gold::LoseTopPiece() {
  HOTFIX(this);
  goldNum = below.back();
  below.pop_back();
  if (pile) pile->SetActive(!below.empty());
  Tween(*goldIcon).Fade(0, 0.4f).Fade(1, 0.2f);
}

void Gold::DestroyGold() {
  HOTFIX(this);
  StopAllRoutines();
  GetNode().Destroy();
}

void Gold::StartGuideTween() {
  HOTFIX(this);
  guideTween.Restart();
  guideHandTween.Play();
}

void Gold::StopGuideTween() {
  HOTFIX(this);
  guideTween.Pause();
  guideHandTween.Pause();
  guideHandRoot->SetActive(false);
}

void Gold::OnMsgUpdateAIItem() {
  HOTFIX(this);
  if (!isClick) PosLocation();
}

void Gold::OnMsgClearGold(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (isClick || (kv && kv->Values.As<std::int32_t>() != shopId)) return;
  TellTaken();
  GetNode().Destroy();
}

}  // namespace Control
