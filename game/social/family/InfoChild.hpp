#pragma once
#include <memory>

#include "engine/core/Delegate.hpp"

#include "game/social/family/ChildData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IMisc_conf;
}

namespace View {

/// Shows a child, or a place for one that is empty or locked. A layout leaves out what it doesn't show. The
/// owner sets what taps do after Load, which clears it.
class InfoChild : public UIFW::InfoBase<Model::ChildData> {
 public:
  void Load(std::shared_ptr<Model::ChildData> record) override;
  void ResetInfo();
  void SetEmpty();
  void SetLock(bool isLock);
  void Select(bool isOn);
  void UpdateRedDot(bool isOn);

  Engine::Delegate<void()> clickCallBack, clickMarryCallBack, clickCancelMarryCallBack, clickLockCallback;

  // While the child looks for somebody to marry.

  /// Whether its time is over.
  bool CheckGlobalMarryTime();
  void UpdateGlobalMarryTime();
  void StartTickGlobalMarryTime();
  void StopTickGlobalMarryTime();

 protected:
  void Wake() override;
  void Hidden() override;

 private:
  void OnClick();
  void OnClickMarry();
  void OnClickCancelMarry();
  void OnClickLock();
  std::int32_t SaleTime();
  Engine::Routine TickGlobalMarryTime();

  std::shared_ptr<Model::IMisc_conf> childSaleTime;
  Engine::RoutineHandle tickCoroutine;

  Bound<Engine::Image> icon{Optional}, image{Optional}, grownImage{Optional};
  Bound<Engine::Label> childName{"Name?"}, raceName{"Race?"}, attributeName{Optional}, userName{Optional};
  Bound<Engine::Label> qualityName{Optional};
  Bound<Engine::Button> marryBtn{this, &InfoChild::OnClickMarry, Optional};
  Bound<Engine::Button> cancelBtn{this, &InfoChild::OnClickCancelMarry, Optional};
  Bound<> globalMarryRoot{Optional};
  Bound<Engine::Label> globalMarryText{Optional}, globalMarryTimeText{Optional};
  Bound<> setNameRoot{Optional}, lockRoot{Optional}, emptyRoot{Optional}, redDot{Optional},
      selected{Optional};
  Bound<Engine::Button> clickBtn{this, &InfoChild::OnClick, Optional};
  Bound<Engine::Button> lockBtn{this, &InfoChild::OnClickLock, Optional};
};

}  // namespace View
