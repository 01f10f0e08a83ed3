#pragma once
#include <cstdint>
#include <memory>

#include "game/kitchen/fair/InfoFairTheme.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Model {
struct IMisc_conf;
}

namespace View {

/// The themes on which a food fair can be held today.
class PopExhibitionUIForm : public UIFW::BaseUIForm {
 public:
  /// Whether this theme is on the list.
  bool Offers(std::int32_t fairId) const;
  static void AskForThemes();

 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  /// The ways to ask for the themes: new ones have their price.
  enum Refresh { Paid = 1, Current = 2 };

  void IniExhibitionPanel();
  void SendMsgExhibitionRefresh(std::int32_t isRefresh);
  void OnMsgExhibitionRefresh(const std::string& message);
  void IniModule(std::int32_t fairId, bool isExhibited);
  void OpenExhibition(const std::shared_ptr<Model::IFair>& fair);
  void OnClickRefresh();
  Engine::Routine AutoRefreshTime();
  void ComputeRefreshTime();
  /// A new day brings new themes.
  void OnMsgNewDay();
  /// A link that came back may have kept them out.
  Engine::Routine RefreshExhibition();

  std::int32_t _refreshTime = 0;  // the hour at which a new day begins
  std::shared_ptr<Model::IMisc_conf> fair_refresh;
  UIFW::RowList<InfoFairTheme> _lisExhibitionModule{exhibitionThemeModule, empty_DetailContents};

  Bound<> exhibitionThemeModule, empty_DetailContents;
  Bound<Engine::Label> refreshTime, tex_ticket, tex_consumNum;
  Bound<Engine::Image> img_ticket, img_consumeIcon;
  Bound<Engine::Button> btn_Refresh{this, &PopExhibitionUIForm::OnClickRefresh};
};

}  // namespace View
