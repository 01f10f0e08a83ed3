#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/commerce/items/InfoItem.hpp"
#include "game/partners/equipment/EquipRefiningData.hpp"
#include "game/ui/InfoBase.hpp"

namespace View {

/// A refining line, which can be locked so that the next refining leaves it as it is.
class InfoEquipRefining : public UIFW::InfoBase<Model::EquipRefiningData> {
 public:
  void Load(std::shared_ptr<Model::EquipRefiningData> record) override;
  /// For a cell that is about to be used for another line: unlocked.
  void ResetInfo();
  /// Whether there is a line at all.
  bool IsFilled() const;
  bool IsLocked() const;

  /// Called when the line was locked or unlocked.
  Engine::Delegate<void()> clickCallback;

 protected:
  void Wake() override;

 private:
  void OnToggle(bool on);
  void ShowLock(bool on);
  std::string Description() const;

  Bound<Engine::Label> description{Optional};
  Bound<InfoItem> lockCost{Optional};
  Bound<Engine::Toggle> clickToggle{Optional};
  Bound<> selectPanel{Optional}, notSelectPanel{Optional};
};

}  // namespace View
