#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IFair;
}

namespace View {

/// What the chosen fair costs and which dishes it needs. Holding it brings its result at once; the forms that
/// follow only play it.
class PopHoldConsumUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  static bool IsOffered(std::int32_t fairId);
  void IniConsumPanel();
  void AddDemand(std::int32_t dishId, std::int32_t level);
  void Define();
  void SendMsgThemeResult();
  /// Of a refusal the player is told, and sees what is on offer now.
  void OnMsgThemeResult(const std::string& message);
  /// Gives what the fair has brought.
  void Book(const std::vector<std::string>& profits);
  /// Begins the show. False for a player who has gone on to something else meanwhile.
  bool Play(const std::shared_ptr<Model::IFair>& fair, std::int32_t result,
            const std::vector<std::string>& profits);

  UIFW::RowList<> _dicConsumModule{holdConsumModule, demand_Empty};
  Bound<> holdConsumModule, demand_Empty;
  Bound<Engine::Image> img_ticketIcon;
  Bound<Engine::Label> tex_holdTicketNum;
  Bound<Engine::Button> btn_Cancel{this, &PopHoldConsumUIForm::OnClickExit};
  Bound<Engine::Button> btn_define{this, &PopHoldConsumUIForm::Define, "Btn_define"};
};

}  // namespace View
