#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "game/partners/cards/PartnerCell.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/LongList.hpp"

namespace Engine {
class Button;
class Label;
class Toggle;
}  // namespace Engine
namespace Model {
struct ChildData;
struct IFunction;
struct IItem;
struct IRole_grow;
struct IShop;
}  // namespace Model

namespace View {

/// All partners: those who are here, and those who aren't yet. Below them, what an outing takes.
class PartnerUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Hidden() override;

 private:
  enum Section : std::int32_t { Here, NotHere };

  void IniUIForm(const std::string& hook);
  /// What is known already stands there at once; the server's answer brings what has changed.
  void ShowCards();
  std::vector<std::int32_t> AccordQualityAndIdSort() const;
  void InstansCard(const std::vector<std::int32_t>& cards, Section whereLis);
  void RoleCardBtnFunction(std::int32_t whereLis, std::int32_t cardId);
  void UpdateCardRedDot();
  void CardNumAndScore();
  void SendDailyInteractTime();
  void OnMsgDailyInteractNum(const std::string& message);
  void ShowInteractions();
  void OnClickTitle();
  void OnClickHelp();
  void HideHelp();

  // Outings.

  void OnMsgGetVim();
  void UpdateVimUI();
  void UpdateVimRefreshTime();
  bool CheckRefreshVim() const;
  bool VimTick();
  void OnClickDate();
  void OnClickObtain();
  void RestoreOneKeyDate();
  void OnClickOneKeyDate(bool isOn);
  void KeepOneKeyDate(bool isOn) const;
  std::string OneKeyDateKey() const;
  void OnMsgDateRequest(const std::string& message);
  void OnMsgOneKeyDateRequest(const std::string& message);
  void ShowNextChild();

  std::vector<std::int32_t> lisHaveSortCard, lisNotHaveSortCard;
  std::shared_ptr<Model::IRole_grow> roleGrow;
  std::shared_ptr<Model::IItem> vimPill;
  std::shared_ptr<Model::IShop> vimPillShopItem;
  std::shared_ptr<Model::IFunction> oneKeyDateFunc;
  std::int32_t vimRecoverTime = 0;
  std::int32_t vimHeardAt = 0;
  std::int32_t spentVim = 0;  // by the outings under way
  std::deque<std::shared_ptr<Model::ChildData>> oneKeyChildren;

  Bound<> titleBar, cardList, partner_card, vimRedDot, help_bg;
  Bound<> here_section, here_cards, notHere_section, notHere_cards;
  UIFW::LongList<PartnerCell> here{partner_card, here_cards}, notHere{partner_card, notHere_cards};
  Bound<Engine::Label> tex_cardCount, tex_totalScore, tex_vim, tex_vimTime, tex_interact, tex_help;
  Bound<Engine::Toggle> oneKeyToggle;
  Bound<Engine::Button> btn_title{this, &PartnerUIForm::OnClickTitle};
  Bound<Engine::Button> btn_date{this, &PartnerUIForm::OnClickDate};
  Bound<Engine::Button> btn_vimPill{this, &PartnerUIForm::OnClickObtain};
  Bound<Engine::Button> btn_help{this, &PartnerUIForm::OnClickHelp};
  Bound<Engine::Button> btn_helpExit{this, &PartnerUIForm::HideHelp};
};

}  // namespace View
