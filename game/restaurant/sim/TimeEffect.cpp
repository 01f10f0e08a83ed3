#include "game/restaurant/sim/TimeEffect.hpp"

#include <utility>

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/restaurant/sim/AI_Helper.hpp"

namespace Global {

using Engine::Tween;

void TimeEffect::Wake() {
  HOTFIX(this);
  _CD_Circle->fill = 0;
  RigisterButton(GetNode(), {this, &TimeEffect::SubmitOrder});
  whileAlive.Hear(SysDefine::MSG_CLICK_AUTO_ORDER, {this, &TimeEffect::SubmitOrder});
  whileAlive.Hear(SysDefine::MSG_REMOVE_TIME_EFFECT, {this, &TimeEffect::OnMsgRemoveTimeEffect});
  whileAlive.Hear(SysDefine::MSG_UPDATE_AI_ITEM, {this, &TimeEffect::OnMsgUpdateAIItem});
}

void TimeEffect::Init(std::int32_t _shopPid, const std::string& _mapPos, std::int32_t _orderTime,
                      Engine::Delegate<void()> _callback) {
  HOTFIX(this, _shopPid, _mapPos, _orderTime, _callback);
  Awaken();  // while the map's overlays are hidden, it wouldn't yet
  shopPid = _shopPid;
  mapPos = _mapPos;
  orderTime = _orderTime;
  callback = std::move(_callback);
  PosLocation();
  const auto fill = [this](float value) { _CD_Circle->fill = _timeDetail = value; };
  orderTimerTween = Tween(*this)
                        .Count(_timeDetail, 1, static_cast<float>(orderTime), fill)
                        .Ease(Engine::Ease::Linear)
                        .OnDone([this] {
                          _startSubmit = true;
                          PlaceOrder();
                        });
  isInit = true;
}

void TimeEffect::Update() {
  HOTFIX(this);
  if (isInit) PosLocation();
}

void TimeEffect::PosLocation() {
  HOTFIX(this);
  Control::AI_Helper::PlaceOverMap(GetNode(), shopPid, mapPos);
}

void TimeEffect::SubmitOrder() {
  HOTFIX(this);
  if (_startSubmit || !isInit) return;
  _startSubmit = true;
  orderTimerTween.Kill();
  PlaceOrder();
  SendMessage(SysDefine::MSG_FINISH_CLICK_MENU);
}

void TimeEffect::PlaceOrder() {
  HOTFIX(this);
  callback();
  _CD_Circle->fill = 1;
  Tween(*this).Scale(0, 0.25f).Ease(Engine::Ease::InBack).OnDone([this] { GetNode().Destroy(); });
}

void TimeEffect::OnMsgUpdateAIItem() {
  HOTFIX(this);
  if (!_startSubmit) PosLocation();
}

void TimeEffect::OnMsgRemoveTimeEffect(UIFW::Payload kv) {
  HOTFIX(this, kv);
  if (kv && kv->Values.As<std::int32_t>() != shopPid) return;
  callback = nullptr;
  orderTimerTween.Kill();
  GetNode().Destroy();
}

}  // namespace Global
