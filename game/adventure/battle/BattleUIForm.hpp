#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/animation/Tween.hpp"

#include "game/adventure/battle/BattleAction.hpp"
#include "game/adventure/battle/BattleHeroState.hpp"
#include "game/restaurant/sim/WorldWindow.hpp"
#include "game/ui/BaseUIForm.hpp"

namespace Control {
class BattleHeroControl;
}
namespace Engine {
class Button;
class Image;
class Label;
class Sound;
}  // namespace Engine
namespace Model {
struct BattleData;
struct BattleRoleAttribute;
struct BattleRoleAttributeDetail;
struct IFunction;
}  // namespace Model

namespace View {

/// Plays a duel that the server has worked out: two sides on a tablecloth feed each other until one of them
/// gives in. DuelBuilder opens it.
class BattleUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Opened() override;
  void Hidden() override;

 private:
  /// One of the two, with its part of the screen and its people on the cloth.
  struct Side {
    bool isLeft = false;
    float home = 0;  // where its people stand
    const Model::BattleRoleAttribute* role = nullptr;
    std::int32_t blood = 0;  // what is left while an action goes on
    Engine::Ref<Engine::Node> camp;
    std::vector<Engine::Ref<Control::BattleHeroControl>> heroes;
    Engine::Ref<Control::BattleHeroControl> portrait;
    Engine::Tween move, barMove;

    Engine::Ref<Engine::Node> sect, face, call;
    Engine::Ref<Engine::Rect> bar;
    Engine::Ref<Engine::Label> name, number, callText;
  };

  // The field and those on it: BattleUIForm.cpp.
  void InitBattleData();
  void IniUserData();
  void GenerateField();
  void GenerateCamp(Side& side);
  void GeneratePortrait(Side& side);
  void SetWorldVisible(bool isVisible);
  void ClearBattle();

  // What happens on it: BattleUIFormPlay.cpp.
  void BeginBattle();
  Engine::Routine PlayCombatProcess();
  Engine::Routine PlayAction(Model::BattleAction action);
  Engine::Routine GatherFire(bool byLeft);
  void Hit(const Side& actor, const Side& target, const Model::BattleAction& action);
  void ShowOutcome(Side& actor, Side& target, const Model::BattleAction& action);
  void ShowBlood(Side& side, std::int32_t value, bool isAtOnce = false);
  void AttackEffect(const Side& side, bool isBloodReturn, std::int32_t value, bool isCrit);
  void DisplaySkillInfo(const Side& side, const std::string& text);
  Engine::Routine HideSkillInfo(Engine::Ref<Engine::Node> call);
  void MoveCamp(Side& side, float x);
  static void PlayAni(const Side& side, Control::BattleHeroState onLeft, Control::BattleHeroState onRight);
  void PutOutFire();
  void ClearEffects();
  void OnClickSkip();
  void SkipBattle();
  void BattleEnd();
  Engine::Routine RemoveLosers(Engine::Ref<Engine::Node> camp);

  // All values of a side: BattleUIFormDetails.cpp.
  void LoadDetails();
  void OnMsgLineupAttributes(const std::string& message);
  void OnClickSect(const Side& side);
  void WriteDetails(const Model::BattleRoleAttributeDetail& detail);

  void OnMsgStoryCompleted();
  void OnMsgCloseUIForm();

  std::shared_ptr<Model::BattleData> battleData;
  std::shared_ptr<Model::IFunction> battleSkipFunc;
  std::array<Side, 2> sides;
  Control::WorldWindow world;
  Engine::Ref<Engine::Node> _battleMap, _goTherGas;
  std::vector<Engine::Ref<Engine::Node>> _lisCombatEffectObj;
  std::vector<Engine::RoutineHandle> playing;  // the duel itself, and what its beginning brings
  std::shared_ptr<Engine::Sound> musicBefore;
  bool isBegun = false, isEnded = false, seesWorld = false;
  float _blueBarWidth = 0;

  Bound<> user_Sect, monster_Sect, userFace{"UserFace/At"}, monsterFace{"MonsterFace/At"};
  Bound<> userSkillName_bg, monsterSkillName_bg, userAttribute, img_goBattleIcon, img_effect_base, font_bg;
  Bound<Engine::Rect> userBlue, monsterBlue;
  Bound<Engine::Label> tex_UserName, tex_MonsterName, tex_UserBlu, tex_MonsterBlu, tex_UserSkillName,
      tex_MosterSkillName, tex_RoundNum, tex_skip;
  Bound<Engine::Image> dark_bg;
  Bound<Engine::Button> btn_Skip{this, &BattleUIForm::OnClickSkip};
};

}  // namespace View
