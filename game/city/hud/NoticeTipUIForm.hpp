#pragma once
#include <memory>
#include <vector>

#include "engine/animation/Tween.hpp"
#include "engine/core/Geometry.hpp"

#include "game/ui/UIComponent.hpp"

namespace Model {
struct IFunction;
struct NoticeData;
}  // namespace Model

namespace View {

class InfoNotice;

/// Shows notices over the hub, one after the other: from the top edge, or at the side. The player can send
/// each away.
class NoticeTipUIForm : public UIFW::UIComponent {
 public:
  void Tip(const std::shared_ptr<Model::NoticeData>& notice);
  void Tip(const std::vector<std::shared_ptr<Model::NoticeData>>& notices);

 protected:
  void Wake() override;
  void Shown() override;
  void Update() override;

 private:
  static constexpr float MIN_MOVE_DINSTANCE = 40;
  static constexpr float MOVE_TIME = 0.5f;
  static constexpr double CALM_TIME = 2;  // longer than the next reward or lesson takes to come

  /// Notices wait until the hub has been calm for a while. Once begun, one stays to its end, below whatever
  /// opens; only a lesson sends it away.
  void TryShowNotice();
  void OnMsgJumpUIForm();
  void OnMsgOpenUIForm();
  void OnMsgCloseUIForm();
  void ShowNotice();
  void NextNotice();
  bool IsHubCalm() const;
  void ShowTopNotice();
  void ShowSideNotice();
  /// The sign that the side notice lies over.
  void FadeSign(float alpha);
  void Break();

  Bound<InfoNotice> infoNotice, sideNotice;
  std::vector<std::shared_ptr<Model::NoticeData>> noticeList;  // the one being shown stays first
  std::shared_ptr<Model::NoticeData> currentNoticeData;
  Engine::Tween tween, breakTween, signTween;
  Engine::Ref<Engine::Node> sign;
  double lastBusy = 0;    // in real seconds
  bool canBreak = false;  // the side notice is there in full
  Engine::Vec2 mousePos;  // where the finger came down
  std::shared_ptr<Model::IFunction> mainFunc;
};

}  // namespace View
