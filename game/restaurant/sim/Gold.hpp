#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/Button.hpp"

#include "game/restaurant/sim/GoldType.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Control {

/// Money or experience that lies in a restaurant until the player picks it up, or a thief takes it. Its
/// node's tag tells which of the two it is. Where much has fallen it is a whole pile, of which each piece
/// counts, is reported and stolen by itself.
class Gold : public UIFW::BaseUIForm {
 public:
  /// Seconds from the tap to the player's purse.
  static constexpr float FLIGHT_TIME = 0.6f;

  /// `playTween`: it pops out of its place. Otherwise it lies there at once.
  void Init(std::int32_t _shopId, float _goldNum, const std::string& _mapPos, GoldType type, bool playTween);
  /// Another piece of its kind falls on it.
  void PileUp(float amount);
  /// Puts it over its place on the map.
  void PosLocation();

  // Its ends; only the first one counts.

  /// The player picks it up: it flies to where the money is counted, and the server hears of it.
  void GoldGuide();
  void GoldStolen();
  void DestroyGold();

  // The hand that points at it.

  void StartGuideTween();
  void StopGuideTween();

  std::int32_t shopId = -1;
  float goldNum = 0;  // of the piece on top
  /// Of all its pieces, whole coins each.
  std::int64_t Sum() const;
  std::int32_t PieceCount() const;
  std::string mapPos;
  GoldType goldType = GoldType::Exp;
  bool isClick = false;  // picked up or stolen

 protected:
  void Wake() override;
  void Start() override;
  void Update() override;

 private:
  bool IsFever() const;
  /// Changes when the map is moved or zoomed.
  Engine::Vec3 View() const;
  void Scatter();
  void Pop();
  void Fly();
  void Report();
  void ReportPiece(float amount) const;
  /// With all that is added to it.
  std::int64_t ShownAmount() const;
  void LoseTopPiece();
  void TellTaken();
  void OnMsgUpdateAIItem();
  void OnMsgClearGold(UIFW::Payload kv);

  Engine::Tween tween;  // the icon's pulse
  Engine::Tween guideTween;
  Bound<> guideHandRoot{"GuideRoot"};
  Engine::Tween guideHandTween;
  Bound<Engine::Label> goldNumText{"GoldNum"};
  Bound<Engine::Image> goldIcon;
  Bound<> shadow;
  Bound<> pile{"Pile?"};     // shows that more lies below
  std::vector<float> below;  // the amounts of these pieces
  Engine::Vec2 scatter;      // from its place, in world units
  Engine::Vec3 seenFrom;     // where the map lay when it was placed, and its scale
  bool isInit = false;
};

/// What is said of a drop that was taken: its shop and the drop itself.
struct ShopGold {
  std::int32_t Key = 0;
  Engine::Ref<Gold> Value;
};

}  // namespace Control
