#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ChapterEventData;
}

namespace View {

/// Something has happened on the way upriver, the board's `eventData`, and the player chooses what to do.
class ChapterEventUIForm : public UIFW::BaseUIForm {
 public:
  /// Events are numbered after their chapter, and each chapter's place has two cards: "ask", and "well" for
  /// how it went.
  static void ShowCard(Engine::Image& card, std::int32_t eventId, const std::string& moment);

 protected:
  void Wake() override;
  void Opened() override;

 private:
  void UpdateUI();
  void OnClickOption(std::int32_t index);
  void SendChoiceChapterEvent();
  void OnMsgChoiceChapterEvent(const std::string& message);

  std::shared_ptr<Model::ChapterEventData> eventData;
  Model::IdMap<std::shared_ptr<Model::ChapterEventData>> askedEvents;  // answered, without a reply yet

  Bound<Engine::Label> titleText, description;
  Bound<Engine::Image> card;
  Bound<> optionRoot, optionModule;
  UIFW::RowList<> options{optionModule, optionRoot};
  Bound<Engine::Button> cancelBtn{this, &ChapterEventUIForm::OnClickExit};
};

}  // namespace View
