#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"

#include "game/commerce/items/InfoCost.hpp"
#include "game/model/IdMap.hpp"
#include "game/partners/talents/InfoTalent.hpp"
#include "game/partners/talents/InfoTalentGroup.hpp"
#include "game/ui/BaseUIForm.hpp"
#include "game/ui/RowList.hpp"

namespace View {

/// The partners' talents: a tree for each who has some, and a sheet on which one of them is raised. Levels
/// are the server's: they are asked for after every change.
class TalentTreeUIForm : public UIFW::BaseUIForm {
 protected:
  void Wake() override;
  void Shown() override;
  void Opened() override;

 private:
  using Talent = std::shared_ptr<Model::ITalent_tree>;

  // The trees.
  void IniPanel();
  void UpdateOwnCoin();
  void OnClickGroup(std::size_t index);
  void GenerateTalentTree();
  void GenerateNodePos(std::int32_t id, Engine::Vec2 position, const Engine::Vec2* parent);
  void ConnectTreeNode(Engine::Vec2 parent, Engine::Vec2 child, bool lit);
  void AddLine(Engine::Vec2 position, Engine::Vec2 size, bool lit);
  void UpdateRedDots();
  std::int32_t LevelOf(std::int32_t id) const;
  static bool IsRoot(std::int32_t id);
  /// Whether it can be raised, but for what that costs.
  bool IsOpen(const Model::ITalent_tree& talent) const;

  // The sheet of one talent.
  void SkillUpgradePanel(const Talent& talent);
  void Btn_UnlockSet(bool active, const std::string& text);
  void ShowCosts(const std::vector<std::vector<std::int32_t>>& costs);
  std::string LockText(const Model::ITalent_tree& talent) const;
  void UpgradeSkill();
  void HidePanel();

  void TalentRest();
  void SendMsgTalentTree();
  void OnMsgTalentTree(const std::string& message);
  void OnMsgTalentUpgrade(const std::string& message);
  void OnMsgTalentTreeReset(const std::string& message);
  void OnChanged();
  void OnMsgGetCardScore();
  void OnMsgUpdateTotalScore();

  Model::IdMap<std::int32_t> levels;
  std::size_t selected = 0;   // of the groups
  bool canDraw = false;       // the levels are known
  bool hasNewScores = false;  // those of the partners are awaited
  std::int32_t lastTotalScore = 0;
  float initialHeight = 0;
  Talent current;

  Bound<> groupModule{"Btn_talenTreeMask"}, groupRoot;
  Bound<> talentPointModule, line, lineRoot, treeContent;
  Bound<InfoCost> resetPrice;
  Bound<Engine::Label> goldText, diamondText, coinText;
  Bound<Engine::Button> goldBtn, diamondBtn, coinBtn;
  Bound<Engine::Button> titleBtn{this, &TalentTreeUIForm::OnClickExit};
  Bound<Engine::Button> resetBtn{this, &TalentTreeUIForm::TalentRest};
  UIFW::RowList<InfoTalentGroup> groups{groupModule, groupRoot};
  UIFW::RowList<InfoTalent> talents{talentPointModule, treeContent};
  UIFW::RowList<> lines{line, lineRoot};

  Bound<> upgradePanel, img_activate, img_not_activate;
  Bound<Engine::Image> talentIcon;
  Bound<Engine::Label> levelText, currentEffect, nextEffect, lockText, upgradeText;
  Bound<InfoCost> cost1, cost2;
  Bound<Engine::Button> panelMask{this, &TalentTreeUIForm::HidePanel};
  Bound<Engine::Button> panelExitBtn{this, &TalentTreeUIForm::HidePanel};
  Bound<Engine::Button> upgradeBtn{this, &TalentTreeUIForm::UpgradeSkill};
};

}  // namespace View
