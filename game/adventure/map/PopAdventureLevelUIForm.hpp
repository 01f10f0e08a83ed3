#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/foundation/PlaceMusic.hpp"
#include "game/model/IdMap.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Engine {
class Button;
class Image;
class Label;
class Rect;
}  // namespace Engine
namespace Model {
struct ChapterEventData;
struct IFunction;
struct IMain_chapter;
}  // namespace Model
namespace Network {
struct S2C_AdventureForward;
struct S2C_UserSkillSort;
}  // namespace Network

namespace View {

/// The way upriver, chapter by chapter: each step costs something and brings the party nearer to who waits at
/// the end, with a duel.
class PopAdventureLevelUIForm : public UIFW::BaseUIForm {
 public:
  /// What a step costs a party: less than `base` when it is stronger than recommended, more when it is
  /// weaker.
  static std::int32_t StepCost(std::int32_t combat, std::int32_t recommended, std::int32_t base);

 protected:
  void Wake() override;
  void Opened() override;
  void Update() override;
  void Hidden() override;

 private:
  // What the player does, and what the server answers: PopAdventureLevelUIForm.cpp.
  void SendMsgAdventure(std::int32_t operateType);
  void SendMsgChapterBattle();
  void SendMsgSkillSort(const std::string& key);
  void OnMsgAdventure(const std::string& message);
  void OnMsgChapterBattle(const std::string& message);
  void OnMsgUserSkillSort(const std::string& message);
  void OnMsgLineupAttributes(const std::string& message);
  void OnStepRefused();
  static void TakeAward(const std::vector<std::int32_t>& award);
  void OnClickForward();
  void OnClickAutoForward(bool isOn);
  Engine::Routine AutoForward();
  void EnemyNumReduce(const std::string& key);
  void EndStep();
  void OnClickLineup();
  void OnClickSkill();
  void OnClickGetGold();
  void OnClickGetDiamonds();
  void OnClickExit() override;

  // What happens on the way.
  void TakeEvents(const Network::S2C_AdventureForward& reply);
  void ShowEventCount();
  void OnClickChapterEvent();
  void OnMsgChoiceChapterEvent(const UIFW::Payload& kv);
  void OpenEvent(const std::shared_ptr<Model::ChapterEventData>& event);

  // What the next step costs, how far the party has come, and what it has got:
  // PopAdventureLevelUIFormProgress.cpp.
  void ShowStrength();
  bool ForwardOrBattleConsume(bool uiAssi);
  void IniProgressBar();
  void ClearNode();
  void UpdataProgress();
  void ShowRoute();
  void ShowStepReward();
  static void ShowReward(Engine::Node& label, const std::vector<std::int32_t>& reward);
  static void RaiseReward(Engine::Node& label);
  void PopBattleReward();
  void TellChapter();
  void ShowBattleReward();
  void OnMsgCaughtUp();
  void UpdateCoin();
  void ShowCoins();

  // The way itself, seen through the scroll: PopAdventureLevelUIFormMap.cpp.
  void GenerateMap();
  void ShowBlankScroll();
  void ClearMapDate();
  void CacheAttackEffect();
  void GenerateCardRole(const Network::S2C_UserSkillSort& reply);
  std::int32_t FindLeader() const;
  void PlaceRole(const std::string& prefab, float x, bool isEnemy);
  Engine::Routine GenerateEnemy();

  std::shared_ptr<Model::IMain_chapter> main_Chapter;  // none once everybody has been visited
  std::shared_ptr<Model::IFunction> autoForwardFunc;
  std::shared_ptr<Network::S2C_AdventureForward> _adventureForward;  // the latest reply
  std::int32_t adventureCost = 0;
  std::int32_t _forwardNodeProportion = 0;  // percent between two bowls of the bar
  bool _isRequestOver = true;               // no step is under way
  bool _isSendMsgForward = false;           // the next one may follow by itself
  bool _isConfigureStaff = false;           // the party stands on the way
  bool isGeneraRole = true;                 // and has still to be placed there
  std::int32_t _currEnemyNum = 0;
  std::vector<std::shared_ptr<Model::ChapterEventData>> eventDataList;  // those that wait for an answer
  Model::IdMap<std::int64_t> battleReward;                              // of a duel whose story is still told
  std::shared_ptr<Model::ChapterEventData> newEventData;                // what the latest step has brought
  std::int64_t goldNum = 0, diamonNum = 0;
  bool pageOnEnable = true;
  std::vector<Engine::Ref<Engine::Image>> _lisBlueBarNode;
  Control::WorldWindow world;
  Global::PlaceMusic music;

  Bound<Engine::Image> img_goldIcon, img_DiamondsIcon, img_conIcon, img_leader, img_page;
  Bound<Engine::Label> tex_goldNum, tex_DiamondsNum, tex_levelName, tex_Recommend, tex_mapName, tex_forward,
      tex_forward_1, tex_conNum, chapterEventCountText;
  Bound<Engine::Rect> blue, empty_Node;
  Bound<> checkmark, forwardReward_bg, forwardReward2_bg, count, map, here, page, place, advice, way,
      progressBar;
  Bound<Engine::Button> btn_forward{this, &PopAdventureLevelUIForm::OnClickForward};
  Bound<Engine::Button> auto_forward;
  Bound<Engine::Button> btn_getGold{this, &PopAdventureLevelUIForm::OnClickGetGold};
  Bound<Engine::Button> btn_getDiamonds{this, &PopAdventureLevelUIForm::OnClickGetDiamonds};
  Bound<Engine::Button> exitBg{this, &PopAdventureLevelUIForm::OnClickExit};
  Bound<Engine::Button> lineupAttribute{this, &PopAdventureLevelUIForm::OnClickLineup};
  Bound<Engine::Button> skill{this, &PopAdventureLevelUIForm::OnClickSkill};
  Bound<Engine::Button> chapterEventBtn{this, &PopAdventureLevelUIForm::OnClickChapterEvent};
};

}  // namespace View
