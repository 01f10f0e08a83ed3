#pragma once
#include <string>

#include "engine/core/Delegate.hpp"

#include "game/model/ItemData.hpp"
#include "game/ui/InfoBase.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Toggle;
class ToggleGroup;
}  // namespace Engine

namespace View {

/// The cell that shows an item wherever there is one: its picture, frame, name and up to two numbers. A
/// layout leaves out what it doesn't show; what the numbers mean is the owner's affair.
class InfoItem : public UIFW::InfoBase<Model::ItemData> {
 public:
  void Load(std::shared_ptr<Model::ItemData> record) override;
  /// Shows the record's numbers anew.
  virtual void UpdateUI();
  void ShowSelected(bool on);
  void ShowSelected2(bool on);
  void SetToggleGroup(const Engine::Ref<Engine::ToggleGroup>& group);
  /// For a cell that is about to be used for something else.
  void ResetInfo();

  /// What a tap on its source button does.
  Engine::Delegate<void()> sourceCallback;
  Bound<Engine::Label> itemValueText2{"ItemValue2?"};
  Bound<Engine::Toggle> selectToggele{Optional};

 protected:
  void Wake() override;

 private:
  void OnClickSource();
  std::string Number(std::int64_t amount) const;

  Bound<Engine::Image> icon{"ItemIcon?"}, itemFrame{Optional};
  Bound<Engine::Label> itemNameText{"Name?"}, itemDescription{Optional};
  Bound<Engine::Label> itemValueText{"ItemValue?"}, itemValueCost{Optional};
  Bound<> selected{Optional}, selected2{Optional};
  Bound<Engine::Button> sourceBtn{this, &InfoItem::OnClickSource, "ItemSourceBtn?"};
};

}  // namespace View
