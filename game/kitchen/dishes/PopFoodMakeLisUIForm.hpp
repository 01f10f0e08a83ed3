#pragma once
#include <cstdint>
#include <string>

#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
}

namespace View {

/// What the cooks of the restaurant on screen still have to make. Scripts open it.
class PopFoodMakeLisUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  void GenerateList();
  void UpdateList(const std::string& key, std::int32_t dish);
  void OnClickHideTips();
  static void Write(Engine::Node& row, std::int32_t dish, const char* between, std::int32_t count);

  UIFW::RowList<> rows{listInfoModule, list};
  Model::IdMap<Engine::Ref<Engine::Node>> _dicFoodLisObj;  // by dish

  Bound<> nothing, tips_bg{"Tips_bg"}, list{"Empty_DetailContents"}, listInfoModule;
  Bound<Engine::Button> btn_hideTips{this, &PopFoodMakeLisUIForm::OnClickHideTips, "Btn_hideTips"};
};

}  // namespace View
