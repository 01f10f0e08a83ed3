#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "game/kitchen/fair/FairShowUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct IFair_result;
}

namespace View {

/// What the fair has brought, and what people say about it. It was the player's from the beginning.
class PopEndExhibitionUIForm : public FairShowUIForm {
 public:
  /// The city's music and notices go on, whichever way a fair was left.
  static void LeaveFair();

 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  void IniPanel();
  Engine::Routine PlaySettlement();
  Engine::Routine ShowWords();
  Engine::Routine ShowProfits();
  Engine::Routine ShowExtras();
  void ShowEvaluation();
  Engine::Routine FontZoomAni(Engine::Ref<Engine::Node> word, std::int32_t sideL, std::int32_t sideL_max,
                              std::int32_t speed);
  void RestFont();
  Engine::Routine HoriizontalAni(std::int32_t width, std::int32_t height, std::int32_t speed);
  Engine::Routine DataRoll(std::int64_t dataNum, Engine::Ref<Engine::Label> text);
  Engine::Routine EvaluateAni();
  void HideParts();
  void OnClickReceive();

  std::shared_ptr<Model::IFair_result> result;
  std::vector<Engine::Ref<Engine::Image>> words;
  UIFW::RowList<> extraItemList{itemModule, extraRoot};

  Bound<> completeTips_bg, profitDisplay, rewardPropTitle_bg, rewardExtraTitle_bg, itemModule, extraRoot;
  Bound<> endChatModule, empty_chatDispaly, img_Title;
  Bound<Engine::Image> img_goldIcon, img_expIcon, img_evaluate;
  Bound<Engine::Label> tex_goldNum, tex_expNum, tex_evaluate;
  Bound<Engine::Button> btn_Receive{this, &PopEndExhibitionUIForm::OnClickReceive};
};

}  // namespace View
