#include <sstream>

#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UIMaskMgr.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/framework/SmallGame.hpp"

namespace UIFW {
namespace {

using Global::SysDefine;

class FormsTest : public Tests::SmallGame {
 protected:
  void SetUp() override {
    MessageCenter::AddMsgListener(SysDefine::MSG_OPEN_UIFORM, [this](Payload) { heard += "o"; });
    MessageCenter::AddMsgListener(SysDefine::MSG_CLOSE_UIFORM, [this](Payload) { heard += "c"; });
  }

  /// "+P1" opens a form, "!P1" with a redirection, "-P1" closes it.
  void Do(const std::string& orders) {
    std::istringstream words(orders);
    for (std::string word; words >> word;) {
      const std::string form = word.substr(1);
      if (word[0] == '-') {
        manager.CloseUIForms(form);
      } else {
        manager.ShowUIForm_(form, word[0] == '!');
      }
    }
  }
  static std::string Open() {
    std::string names;
    for (const auto& name : UI_Define::lisOpenedUIForm) names += (names.empty() ? "" : " ") + name;
    return names;
  }
  /// The forms that the player sees, those of a canvas node from the back to the front.
  static std::string Visible() {
    std::string names;
    for (const char* parent : {"Normal", "Fixed", "PopUp"}) {
      const auto node = Scene().FindTag(UI_Define::SYS_TAG_CANBAS)->Find(parent);
      for (int i = 0; i < node->ChildCount(); ++i) {
        const auto& child = node->Child(i);
        if (!child.IsActive()) continue;
        names += names.empty() ? "" : " ";
        names += child.name == UI_Define::SYS_UI_MASK_PANEL ? Mask(child) : child.name.substr(0, 2);
      }
    }
    return names;
  }
  static std::string Mask(const Engine::Node& panel) {
    const auto color = panel.Get<Engine::Image>()->color;
    return color == Engine::Color{1, 1, 1, 0} ? "clear" : color == Engine::Color{0, 0, 0, 0.5f} ? "dim" : "?";
  }
  static int Raised() { return static_cast<int>(UI_Define::UICamera->depth - 10) / 100; }

  UIManager& manager = UIManager::GetInstance();
  std::string heard;
};

/// What stands in the order of opening and closing: who is visible and what masks them, the list of open
/// names, what was announced, and how often the camera was raised.
TEST_F(FormsTest, ShowAndCloseByTheirModes) {
  struct Case {
    const char *orders, *visible, *open, *heard;
    int raised;
  };
  const Case cases[] = {
      // Normal: joins the others; a second time it is only shown again.
      {"+N1 +N2 +N1", "N1 N2", "N1 N2", "ooo", 0},
      {"+N1 +N2 -N1", "N2", "N2", "ooc", 0},
      {"+N1 -N1 -N1", "", "", "occ", 0},
      {"+N1 -N1 +N1", "N1", "N1", "oco", 0},
      {"+F1 +N1", "N1 F1", "N1 F1", "oo", 0},
      // Pop-ups: one mask, under the one shown last; hiding any turns it off.
      {"+N1 +P1 +P2", "N1 P1 clear P2", "P2 P1 N1", "ooo", 2},
      {"+P1 +P2 +P1", "P2 clear P1", "P1 P2", "ooo", 3},
      {"+P1 +P2 -P2", "P1", "P1", "ooc", 0},
      {"+P1 +T1", "P1 T1", "T1 P1", "oo", 2},
      // The stack: closing takes off its top, whatever was named, and the mask returns to the next.
      {"+R1 +P1", "R1 clear P1", "P1 R1", "oo", 2},
      {"+R1 +R2 -R2", "dim R1", "R1", "ooc", 1},
      {"+R1 +R2 +R3 -R1", "R1 dim R2", "R3 R2", "oooc", 1},
      {"+R1 +R1 -R1 -R1", "", "", "oocc", 0},
      {"+R1 -R1 -R1", "", "", "occ", 0},
      {"+R1 +R2 +C1 -C1", "R1 R2", "R2 R1", "oooc", 0},
      // Hiding others: they stay where they are, and come back.
      {"+N1 +R1 +R2 +H1", "H1", "H1 R2 R1 N1", "oooo", 0},
      {"+N1 +R1 +R2 +H1 -H1", "N1 R2 dim R1", "R2 R1 N1", "ooooc", 2},
      {"+N1 +H1 -N1 -H1", "", "", "oocc", 0},
      {"+H1 -N1", "H1", "H1", "o", 0},
      // A redirection forgets the stack, without hiding it, and hides the rest.
      {"+N1 +R1 !N2", "N2 dim R1", "N2 R1 N1", "ooo", 1},
      {"+N1 !P1 -P1", "", "N1", "ooc", 0},
  };
  for (const auto& [orders, visible, open, said, raised] : cases) {
    SCOPED_TRACE(orders);
    heard.clear();
    Do(orders);
    EXPECT_EQ(Visible(), visible);
    EXPECT_EQ(Open(), open);
    EXPECT_EQ(heard, said);
    EXPECT_EQ(Raised(), raised);
    UIMaskMgr::GetInstance().CancelMaskWindow();
    manager.ResetManager();
    UI_Define::lisOpenedUIForm.clear();
    Steps(1);
  }
}

TEST_F(FormsTest, WhatCantBeShownIsSaid) {
  struct Case {
    const char *orders, *heard, *logged;
  };
  for (const auto& [orders, said, line] :
       {Case{"+Nowhere", "o", "严重错误：UI窗体路径参数找不到，请检查Json文件是否定义！Nowhere"},
        {"+NoForm", "o", "参数 uiFormName=NoForm"},
        {"-N1", "", "窗体不存在！"}}) {
    heard.clear();
    Logged();
    Do(orders);
    EXPECT_EQ(heard, said) << orders;
    EXPECT_NE(Logged().find(line), std::string::npos) << orders;
    EXPECT_EQ(Visible(), "");
  }
}

TEST_F(FormsTest, AFormInLuaLivesLikeAnyOther) {
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  const auto story = [&] {
    const auto told = lua.Globals().Get<std::string>("story");
    lua.Globals().Set("story", std::string());
    return told;
  };
  story();
  Do("+P1");
  EXPECT_EQ(story(), "P1 Init\n");
  Steps(2);
  EXPECT_EQ(story(), "P1 Start\n");
  Do("-P1 +P1");
  EXPECT_EQ(story(), "P1 OnDisable\nP1 OnEnable\n");
  manager.GetBaseUIForm("P1")->CloseUIForm("P1");
  manager.ResetManager();
  Steps(1);
  EXPECT_EQ(story(), "P1 OnDisable\nP1 OnDestroy\n");
  EXPECT_FALSE(manager.GetBaseUIForm("P1"));
}

}  // namespace
}  // namespace UIFW
