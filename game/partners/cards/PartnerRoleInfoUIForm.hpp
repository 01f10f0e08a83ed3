#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/model/IdMap.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Rect;
class Toggle;
}  // namespace Engine
namespace Model {
struct ICard;
struct ICard_advanced;
struct ICard_grow;
struct IFunction;
struct ISkill;
}  // namespace Model

namespace View {

class InfoEquip;
class InfoItem;

/// The page of one partner. The picture is the page: below it one talks and gives presents, lets a partner
/// grow, or reads about one who isn't here yet. Its parts have source files of their own.
class PartnerRoleInfoUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;
  void Update() override;
  void Hidden() override;

 private:
  // The frame.

  /// What SysDefine.patnerWhereLis says.
  enum Surface : std::int32_t { InfoSurface, ShowSurface, CultureSurface };

  void InitStart();
  void HideUnchecked();
  /// The counter comes from where the other surface had its own.
  void SlideCounter(Engine::Node& counter, Engine::Rect& from);
  void CultureFunction();
  void CultureExitFunction();
  void RoleExitFunction();
  void OnHook(const std::string& key);
  /// Shows all numbers anew.
  void CultureInfoDisplay();
  void UpdateRedDot();
  void UpdateStoryRedDot();
  void CardScore();
  void OnMsgGetCardScore();
  void OnMsgUpdateTotalScore();
  void CardAttributesAssi();
  void HideAttributes();
  void UpdateEquip();
  void OnClickEquip();
  void OnMsgEquipRecycle(UIFW::Payload recycled);
  void OnClickStory();
  void Say(const std::string& words);

  // The pictures: three boxes, of which the middle one shows the partner.

  void IniDetailsDisplay();
  void LisSort(int dir);
  void IniDetailsImgPreloading();
  void SwichNext();
  void SwichBack();
  /// To the neighbour in the list: 1 the next, 2 the previous.
  void Switch(int dir);
  void DisplayBoxMove();
  void ShowPicture(std::size_t box, int index);
  void ShowHead();

  // Growing.

  void CultureInfoUpdate();
  void FindSkill();
  void ShowSkill();
  void CardUpgradeBtnTipsUpdate();
  /// While a raise is under way, or what it has changed.
  bool IsGrowing() const;
  void OnClickCardUpgrade();
  int GetUpgradeCardLevelCount(int level) const;
  bool CheckUpgradeCard(int level, int count);
  void CultureBtn_CardUpgradeFunction(int count);
  void ShowCardBreakPanel();
  void CloseBreachPage();
  void OnClickBreach();
  void CultureBtn_CardAscendFunction();
  void CultureBtn_UpgradeFunction();
  void OnMsgUpgradeSkillFail();
  void OnMsgMainItemRefresh();
  void OnClickCardUpgradeFast(bool isOn);
  void OnMsgRaised(UIFW::Payload raised);
  void OnMsgSkillRaised();
  /// The picture and a number jump for joy.
  void Celebrate(Engine::Node& what);
  void JumpForJoy();

  // Talking and presents.

  void InteractionRegister();
  void ClearTouchTips();
  void FeedbackFunction(int area);
  void NoticeFunction();
  void OnMsgAddCardFavor(UIFW::Payload favor);
  void GiftFunction();
  void HideGifts();
  void UpdateGiftNum();
  void UpdateGiftRedDot();
  void GiftIconFuntion(std::int32_t id);
  void GiveGifts();
  void OnPropUse(const std::string& key, const std::string& message);
  void CardFavorsUpdate();

  // Somebody who isn't here yet.

  void FindExchanges();
  void IntrodutionInfoUpdate();
  void Show_skillFunction();
  void Show_goGetFunction();
  void OnMsgShopExchange(const std::string& message);

  std::shared_ptr<Model::ICard> card;
  Model::IdMap<std::int32_t> cardAttrMap;
  std::int32_t lastTotalScore = 0;
  /// Their new values are awaited: the restaurant counts on them.
  std::vector<std::shared_ptr<Model::ICard>> raisedCards;

  std::vector<Engine::Ref<Engine::Image>> _lisDisplayBox;  // left, middle, right
  std::vector<Engine::Ref<Engine::Rect>> moveBoxes;        // as they stood when the slide began
  Engine::Ref<Engine::Image> leaving;  // stands in for a box that changes sides before its slide is over
  int moveDir = 1;
  bool isStartSwich = false;
  int _currentCardIndex = 0;

  std::shared_ptr<Model::ICard_grow> next_card_Grow;  // none at the top
  std::shared_ptr<Model::ICard_advanced> next_card_Advanced;
  bool skillFullLevel = false;
  std::int32_t skillsAskedFor = 0;  // the partner for whom the list of skills was asked for last
  std::shared_ptr<Model::IFunction> cardUpgradeFastFunc;

  std::vector<std::int32_t> gifts;
  Model::IdMap<Engine::Ref<Engine::Node>> _dicGiftObj;
  std::int32_t _selectGiftID = 0;
  std::int32_t givenTo = 0;              // who is being given one
  std::optional<std::int32_t> usedGift;  // who got one, until the gain is known
  std::int32_t lastCardFavors = 0;
  Engine::Tween bubble, heartbeat, pride, joy, counterSlide;

  Model::IdMap<std::int32_t> _dicCardShopId;  // the offers by partner

  // Common to all.
  Bound<Engine::Image> card_quality, img_camp;
  Bound<Engine::Label> tex_roleName, tex_score, tex_showName, tex_Dialogue;
  Bound<> card_Info_bg, cardInfoPos, cardInfoCulturePos, cardInfo_bg, culture_bg, cardShow_bg, dialogue_bg;
  Bound<> infoCounter, cultureCounter;
  Bound<> roleInfoImgShow_bg, img_roleInfoImgShow;
  Bound<Engine::Button> btn_next{this, &PartnerRoleInfoUIForm::SwichNext};
  Bound<Engine::Button> btn_back{this, &PartnerRoleInfoUIForm::SwichBack};
  UIFW::RowList<Engine::Image> boxes{img_roleInfoImgShow, roleInfoImgShow_bg};
  Bound<> cardAttributeDetails;
  Bound<Engine::Label> tex_CardScore;
  Bound<Engine::Image> img_warrior, img_wisdom, img_king;
  Bound<Engine::Button> btn_define{this, &PartnerRoleInfoUIForm::HideAttributes};

  // The info surface.
  Bound<Engine::Button> titleName_bg{this, &PartnerRoleInfoUIForm::RoleExitFunction};
  Bound<Engine::Button> decorate_bg{this, &PartnerRoleInfoUIForm::OnClickEquip};
  Bound<Engine::Button> btn_Gift{this, &PartnerRoleInfoUIForm::GiftFunction};
  Bound<Engine::Button> btn_StoryShow{this, &PartnerRoleInfoUIForm::OnClickStory};
  Bound<Engine::Button> btn_Culture{this, &PartnerRoleInfoUIForm::CultureFunction};
  Bound<Engine::Button> btn_send{this, &PartnerRoleInfoUIForm::GiveGifts};
  Bound<Engine::Label> tex_btnNotice;
  Bound<InfoEquip> infoEquip, cultureInfoEquip;
  Bound<> img_decorateIcon, img_CultureDecorateIcon;
  Bound<> giftSend_bg, img_roleInfoUIF_Gift, giftRoot{"GiftSend_bg/Empty_DetailContents"};
  Bound<> btn_roleInfoFeedback, interact_tips_icon;
  UIFW::RowList<> giftCells{img_roleInfoUIF_Gift, giftRoot};
  UIFW::RowList<Engine::Button> _lisInteracObj{btn_roleInfoFeedback, roleInfoImgShow_bg};
  UIFW::RowList<> _lisInteracObjTips{interact_tips_icon, roleInfoImgShow_bg};
  Bound<> equipRedDot, equipRedDot2, dailyInteractionRedDot, giftRedDot, storyRedDot, cultureRedDot;

  // The culture surface.
  Bound<Engine::Button> cultureExit_T{this, &PartnerRoleInfoUIForm::CultureExitFunction};
  Bound<Engine::Button> cultureDecorate_bg{this, &PartnerRoleInfoUIForm::OnClickEquip};
  Bound<Engine::Button> cultureDetailBtn{this, &PartnerRoleInfoUIForm::CardAttributesAssi};
  Bound<Engine::Button> btn_CardUpgrade{this, &PartnerRoleInfoUIForm::OnClickCardUpgrade};
  Bound<Engine::Button> btn_CardAscend{this, &PartnerRoleInfoUIForm::CultureBtn_CardAscendFunction};
  Bound<Engine::Button> btn_Upgrade{this, &PartnerRoleInfoUIForm::CultureBtn_UpgradeFunction};
  Bound<Engine::Toggle> cardUpgradeFastToggle;
  Bound<Engine::Image> img_skill, img_UpgCondition, img_CardUpgrade, img_CardAscend;
  Bound<Engine::Label> tex_quality, tex_level, tex_good_at, tex_skillName, tex_currInfo, tex_upgCondition,
      tex_upgrade, tex_CardUpgrade, tex_card_upgrade, tex_CardAscend, ascendText{"Btn_CardAscend/Text"};
  Bound<> skill_bg, skillCost{"Upgrade_bg/Cost"}, cardUpgrade_bg, cardAscend_bg, atTop;
  Bound<> upgradeLevelRedDot, upgradeAdvancedRedDot, upgradeSkillRedDot;
  Bound<> breach_mask, breach_module, breachRoot{"Breach_mask/Empty_DetailContents"};
  Bound<Engine::Button> btn_breach{this, &PartnerRoleInfoUIForm::OnClickBreach};
  Bound<Engine::Button> close_breach_btn{this, &PartnerRoleInfoUIForm::CloseBreachPage};
  Bound<Engine::Button> btn_exit{this, &PartnerRoleInfoUIForm::CloseBreachPage};
  Bound<Engine::Label> tex_level_min, tex_level_max;
  UIFW::RowList<> _lisBreachObj{breach_module, breachRoot};

  // The show surface.
  Bound<Engine::Button> showExit_T{this, &PartnerRoleInfoUIForm::RoleExitFunction};
  Bound<Engine::Button> img_Show_skill{this, &PartnerRoleInfoUIForm::Show_skillFunction};
  Bound<Engine::Button> btn_goGet{this, &PartnerRoleInfoUIForm::Show_goGetFunction};
  Bound<Engine::Button> lockExchangeBtn{this, &PartnerRoleInfoUIForm::Show_goGetFunction};
  Bound<Engine::Label> tex_Show_skillName, tipText;
  Bound<InfoItem> infoExchangeCost;
  Bound<> partner_fetters_module, fettersRoot{"DetailsContent/Empty_DetailContents"};
  UIFW::RowList<> lisCardFetters{partner_fetters_module, fettersRoot};
};

}  // namespace View
