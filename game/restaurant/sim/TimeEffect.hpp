#pragma once
#include <cstdint>
#include <string>

#include "engine/animation/Tween.hpp"
#include "engine/core/Delegate.hpp"
#include "engine/graphics/Image.hpp"

#include "game/ui/BaseUIForm.hpp"

namespace Global {

/// The ring over a table that fills while its guests choose. A tap hurries them.
class TimeEffect : public UIFW::BaseUIForm {
 public:
  /// `callback` places the order, once at the most.
  void Init(std::int32_t _shopPid, const std::string& _mapPos, std::int32_t _orderTime,
            Engine::Delegate<void()> _callback);
  void SubmitOrder();
  void PosLocation();

 protected:
  void Wake() override;
  void Update() override;

 private:
  void PlaceOrder();
  void OnMsgUpdateAIItem();
  void OnMsgRemoveTimeEffect(UIFW::Payload kv);

  float _timeDetail = 0;  // 1: full
  Bound<Engine::Image> _CD_Circle{"Icon"};
  bool _startSubmit = false;  // the order has been placed
  std::int32_t shopPid = 0;
  std::string mapPos;
  Engine::Delegate<void()> callback;
  Engine::Tween orderTimerTween;
  std::int32_t orderTime = 0;
  bool isInit = false;
};

}  // namespace Global
