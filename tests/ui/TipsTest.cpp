#include "engine/core/Clock.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/script/Lua.hpp"

#include "game/foundation/BlackBoard.hpp"
#include "game/foundation/LuaHelper.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/PlayerKernalData.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMisc_conf.hpp"
#include "game/ui/ScoreChangeUIForm.hpp"
#include "game/ui/TipsUIForm.hpp"
#include "game/ui/UIHelps.hpp"
#include "game/ui/UIManager.hpp"

#include "tests/fixtures/SmallGame.hpp"

namespace Global {
namespace {

class TipsTest : public Tests::SmallGame {
 public:
  static void SetUpTestSuite() {
    std::map<std::string, std::string> files{
        {"bundles.lua",
         "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', "
         "'prefabs/common.ab', 'textures/icon.ab' }"}};
    for (const char* icon : {"camp", "small_camp", "skill", "color_post_4"})
      files["art/icon/" + std::string(icon) + ".svg"] = "<svg width='9' height='9'/>";
    Start(files);
  }

 protected:
  /// The toast's text; empty while it is hidden.
  static std::string Toast() {
    const auto& toast = SysDefine::tipsUIForm;
    return toast && toast->GetNode().IsActive() ? toast->tex_TipsInfo->text : "";
  }
};

TEST_F(TipsTest, ANewToastTakesThePlaceOfTheLast) {
  UIFW::UIManager::GetInstance().ShowUIForm_("N1");  // brings the root layout
  Engine::Clock::Shared().SetScale(0);               // toasts don't care
  SysHelper::Tips("one");
  Steps(30);
  SysHelper::Tips("two");
  Steps(50);
  EXPECT_EQ(Toast(), "two");
  Steps(15);
  EXPECT_EQ(Toast(), "");
  SysHelper::Tips("three");
  SysHelper::Tips("");
  EXPECT_EQ(Toast(), "three");
  SysDefine::tipsUIForm->OnClickExit();
  EXPECT_EQ(Toast(), "");
  SysHelper::Tips("four");
  Steps(50);
  EXPECT_EQ(Toast(), "four");
  SysDefine::tipsUIForm->Stay(4);
  Steps(230);
  EXPECT_EQ(Toast(), "four");
  SysHelper::Tips("five");
  Steps(70);
  EXPECT_EQ(Toast(), "") << "the next one has its usual time";
  Engine::Clock::Shared().SetScale(1);
}

TEST_F(TipsTest, NamesAreCheckedInOrder) {
  struct Case {
    const char *name, *fault;
  };
  for (const auto& [name, fault] : {Case{"", "empty"},
                                    {"一二三四五", "long"},
                                    {"a b", "signs"},
                                    {"xBaDx", "blocked"},
                                    {"一二三四", ""}}) {
    SysHelper::Tips("-");
    EXPECT_EQ(SysHelper::CheckNameStr(name, 12), *fault == 0) << name;
    EXPECT_EQ(Toast(), *fault ? fault : "-");
  }
}

TEST_F(TipsTest, TextsAndSettings) {
  EXPECT_EQ(SysHelper::GetLanguage()->language101, "Hello");
  EXPECT_EQ(SysHelper::GetLanguage(101), "Hello");
  EXPECT_EQ(SysHelper::GetLanguage(0) + SysHelper::GetLanguage(-5) + SysHelper::GetLanguage(7777), "");
  EXPECT_EQ(SysHelper::Get_Misc_conf_Data("like_num")->value, std::vector{2});
  EXPECT_EQ(SysHelper::Get_Misc_conf_Data("misc_conflike_num"), SysHelper::Get_Misc_conf_Data("like_num"));
  EXPECT_EQ(SysHelper::GetQualityStrInfo(11), "");
  EXPECT_EQ(SysHelper::GetAppointColor(9), (Engine::Color{0, 0, 0, 0}));
  auto& player = Model::PlayerKernalData::GetInstance();
  player.Level = 7;
  EXPECT_EQ(SysHelper::GetAppointTable(player, false, false), "role_grow7");
  EXPECT_EQ(SysHelper::GetAppointTable(player, false, true), "role_grow6");
  EXPECT_EQ(SysHelper::GetAppointTable(player, true, true), "role_grow8");
  Model::PlayerKernalData::ResetPlayerData();
}

TEST_F(TipsTest, ItemsMayStandForOthers) {
  auto& lua = *LuaFW::LuaHelper::GetInstance().GetLuaEnv();
  const auto items = SysHelper::GetReplaceItem(lua, {{1, 3}, {3, 8}, {2, 1}, {99, 1}});
  EXPECT_EQ(items.size(), 2u);
  EXPECT_EQ(items.at(20), 10);
  EXPECT_EQ(items.at(30), 15);
}

TEST_F(TipsTest, IconsOfSkillsAndPosts) {
  LuaFW::LuaHelper::GetInstance().DoString(R"(
    for type = 0, 4 do _G['skill9' .. type] = { skill_type = type, skill_icon = 'skill' } end
    camp_affect1 = { icon = 'camp', icon_min = 'small_camp' }
    camp_affect3 = camp_affect1
    camp_affect4 = camp_affect1
  )",
                                           "rows");
  auto& image = Engine::Node::Create("Icon").Add<Engine::Image>();
  const auto shown = [&](const auto& assign) {
    image.picture = nullptr;
    assign();
    return image.picture ? image.picture->name : "";
  };
  const auto camp = [&](int skill, bool small) {
    return shown([&] { SysHelper::CampAffectAssi(image, skill, small); });
  };
  EXPECT_EQ(camp(91, true), "small_camp");
  EXPECT_EQ(camp(93, false), "camp");
  EXPECT_EQ(camp(92, false), "") << "a camp without a row leaves the image alone";
  EXPECT_EQ(camp(90, false) + camp(94, true), "skillskill");
  EXPECT_EQ(shown([&] { SysHelper::CardPostTagAssi(image, 4); }), "color_post_4");
  EXPECT_EQ(shown([&] { SysHelper::CardPostTagAssi(image, 5); }), "");
  image.GetNode().Destroy();
}

TEST_F(TipsTest, LikesHaveTheirLimits) {
  SysDefine::likeNumMisc = SysDefine::belikeNumMisc = SysHelper::Get_Misc_conf_Data("like_num");
  auto& liked = Model::PlayerKernalData::GetInstance().LikePidMap;
  EXPECT_TRUE(SysHelper::CheckLikeTarget(1, 1));
  EXPECT_FALSE(SysHelper::CheckLikeTarget(1, 2));
  liked[1] = true;
  EXPECT_FALSE(SysHelper::CheckLikeTarget(1, 0));
  EXPECT_TRUE(SysHelper::CheckLikeTarget(2, 0));
  liked[2] = true;
  EXPECT_FALSE(SysHelper::CheckLikeTarget(3, 0));
  Model::PlayerKernalData::ResetPlayerData();
}

TEST_F(TipsTest, WhatHasGrownIsCounted) {
  UIFW::UIHelps::ShowScoreChange(nullptr, 100, 0);
  EXPECT_FALSE(BlackBoard::Instance().scoreChangeUIForm);
  UIFW::UIHelps::ShowLikeChange(nullptr, 5, 10);
  const auto popUp = BlackBoard::Instance().scoreChangeUIForm;
  const auto shown = [&](const char* row) { return popUp->GetNode().Find(row)->IsActive(); };
  const auto text = [&](const char* label) {
    return popUp->GetNode().Find(label)->Get<Engine::Label>()->text;
  };
  Steps(3);
  EXPECT_TRUE(shown("LikeRoot"));
  EXPECT_FALSE(shown("ScoreRoot"));
  EXPECT_EQ(text("LikeText") + text("AddText"), "5+10");
  Steps(45);
  EXPECT_TRUE(shown("AddText"));
  Steps(90);
  EXPECT_GT(std::stoi(text("LikeText")), 5);

  UIFW::UIHelps::ShowScoreChange(nullptr, 100, 7);  // cuts it short
  Steps(3);
  EXPECT_FALSE(shown("LikeRoot"));
  EXPECT_EQ(text("ScoreText"), "100");
  Steps(170);
  EXPECT_EQ(text("ScoreText"), "107");
  Steps(15);
  EXPECT_FALSE(popUp->GetNode().IsActive());
  BlackBoard::ResetData();
  EXPECT_FALSE(popUp) << "a restart leaves the old one behind";
}

}  // namespace
}  // namespace Global
