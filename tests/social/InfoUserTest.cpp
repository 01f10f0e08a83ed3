/*
 * Checks what a row for one user shows: which of two card frames is active and how its description
 * line reads. The fixture fills static language and card data before each test and clears them
 * afterwards, as they outlive the fixture. Each test creates the named nodes first, adds the row
 * component to their parent, then calls Load with a user record.
 */
#include "engine/scene/Scene.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/SysDefine.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/model/rows/IMonthCard.hpp"
#include "game/model/rows/IRole_grow.hpp"
#include "game/social/friends/InfoUser.hpp"
#include "game/ui/UI_Define.hpp"

#include "tests/fixtures/Tables.hpp"

namespace {

using Engine::Node;
using Global::SysDefine;

class InfoUserTest : public Tests::Tables {
 protected:
  InfoUserTest() {
    Model::ILanguage texts;
    texts.language4006 = "{0} shops, level {1}";
    texts.language4007 = "{0}";
    UIFW::UI_Define::sys_language = std::make_shared<Model::ILanguage>(texts);
    SysDefine::monthCardData = std::make_shared<Model::IMonthCard>(Model::IMonthCard{.id = 1});
    SysDefine::yearCardData = std::make_shared<Model::IMonthCard>(Model::IMonthCard{.id = 2});
  }
  ~InfoUserTest() override {
    UIFW::UI_Define::sys_language = nullptr;
    SysDefine::monthCardData = SysDefine::yearCardData = nullptr;
  }

  Engine::Scene scene;
};

TEST_F(InfoUserTest, TheYearCardHidesTheMonthCard) {
  auto& row = Node::Create("Row");
  auto& month = Node::Create("MonthCardFrame", &row);
  auto& year = Node::Create("YearCardFrame", &row);
  auto& cell = row.Add<View::InfoUser>();
  // A card is shown only while its end lies after the player's clock: an end equal to now shows
  // nothing, one 100 later does.
  const std::int32_t now = player.Timestamp(), later = now + 100;
  const struct {
    std::int32_t monthEnd, yearEnd;
    bool showsMonth, showsYear;
  } cases[] = {
      {0, 0, false, false}, {now, 0, false, false}, {later, 0, true, false}, {later, later, false, true}};
  for (const auto& [monthEnd, yearEnd, showsMonth, showsYear] : cases) {
    auto user = std::make_shared<Model::UserData>();
    // A zero leaves the card out of the map, so {0, 0} stands for a user with neither entry.
    if (monthEnd) user->monthCardMap[1] = monthEnd;
    if (yearEnd) user->monthCardMap[2] = yearEnd;
    cell.Load(user);
    EXPECT_EQ(month.IsActiveSelf(), showsMonth) << monthEnd << " " << yearEnd;
    EXPECT_EQ(year.IsActiveSelf(), showsYear) << monthEnd << " " << yearEnd;
  }
}

TEST_F(InfoUserTest, ARecordWithoutALevelLeavesItsLine) {
  auto& row = Node::Create("Row");
  auto& line = Node::Create("Description", &row).Add<Engine::Label>();
  auto& cell = row.Add<View::InfoUser>();
  auto user = std::make_shared<Model::UserData>();
  line.text = "as laid out";
  // With no roleGrow, Load must neither fail nor touch the text. Once it is set, {0} takes the
  // shop count 2 and {1} the level 7.
  cell.Load(user);
  EXPECT_EQ(line.text, "as laid out");
  user->roleGrow = std::make_shared<Model::IRole_grow>(Model::IRole_grow{.level = 7});
  user->shopCount = 2;
  cell.Load(user);
  EXPECT_EQ(line.text, "2 shops, level 7");
}

}  // namespace
