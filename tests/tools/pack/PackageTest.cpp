/*
 * Packs a small content folder into bundles and reads them back with the engine's own classes. The
 * fixture writes a complete, valid content before each test; a test then adds or replaces single
 * files, calls Make, and looks either at the bundles or at the message of the error. Content and
 * output lie in one temporary folder, so a second Make in the same test finds what the first one
 * left.
 */
#include <gtest/gtest.h>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/BundleManifest.hpp"
#include "engine/audio/Mixer.hpp"
#include "engine/audio/Sound.hpp"
#include "engine/core/Files.hpp"
#include "engine/graphics/Picture.hpp"

#include "tests/fixtures/Places.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"
#include "tools/pack/Package.hpp"

namespace Pack {
namespace {

using Engine::Bundle;
using Engine::TextAsset;
namespace Files = Engine::Files;

/// A content of a few lines, packed without a font.
class PackageTest : public testing::Test {
 protected:
  PackageTest() {
    Add("palette.lua", "return { ink = '#102030' }");
    Add("version.txt", "1.2.3\n");
    Add("NetEnv.json", "{}");
    Add("bundles.lua",
        "return { 'configurejson/configurejson.ab', 'luafiles/luafiles.ab', 'textures/icon.ab', "
        "'prefabs/common.ab', 'audios/audios.ab' }");
    // The border of 3 comes back as the picture's left edge in HoldsWhatTheGameLooksFor, and $ink
    // is a colour from palette.lua.
    Add("art/icon/star.svg",
        "<svg width='20' height='10' data-border='3'><rect width='20' height='10' fill='$ink'/></svg>");
    Add("forms/theme.lua", "return { text = { body = { size = 36, colour = 'ink' } } }");
    Add("forms/pieces.lua", "");
    Add("forms/table.lua", "return { { 'Shop', 'prefabs/common.ab', 'Shop', 'View.PlainUIForm.cs' } }");
    Add("forms/common/Shop.lua", "return Node { 'Shop',\n  Image { 'Icon', picture = 'icon/star' } }");
    // Names a node that the layout of Shop must have and the component it must carry; the first
    // two cases of the refusals break one of these each.
    Add("forms/common/Shop.nodes", "Icon Engine.Image\n");
    Add("audio/instruments.lua", "return { bell = { partials = { 1 }, attack = 0.01, release = 0.2 } }");
    // An icon is looked up in one fixed bundle, while for picture the function takes the bundle
    // from the half_pic of the same row.
    Add("lua/references.lua",
        "return { item = { icon = 'textures/icon.ab', picture = function(row) return row.half_pic end } }");
    Add("lua/blocked_words.lua", "return { 'bad' }");
    Add("lua/texts/all.lua", "return { [101] = 'Hello' }");
    Add("lua/tables/item.lua",
        "return { { id = 7, const = 'gold', name = 'Gold', icon = 'star', use = { 1, 2 } } }");
  }
  // Writing to a path that exists replaces the file, which is how tests change one part of the
  // content.
  void Add(const std::string& file, const std::string& text) {
    Files::Write(folder / "content" / file, text);
  }
  // Turns a failure into its message and success into an empty string, so that a failed
  // ASSERT_EQ(Make(), "") prints the reason.
  std::string Make(const std::string& out = "out") {
    try {
      Package({folder / "content", Places::sources + "/tools/pack", Places::sources + "/game/model/rows", "",
               "", folder / out})
          .Make();
      return "";
    } catch (const std::exception& e) {
      return e.what();
    }
  }
  std::shared_ptr<Bundle> Read(const std::string& file) { return Bundle::Read(folder / "out" / file); }

  // Being a member, it is there before the constructor's body runs, which already writes into it.
  TemporaryFolder folder;
};

TEST_F(PackageTest, HoldsWhatTheGameLooksFor) {
  ASSERT_EQ(Make(), "");
  auto manifest = Read("Android/Android")->Load<Engine::BundleManifest>("AssetBundleManifest");
  ASSERT_TRUE(manifest);
  // bundles.lua names five, but this content has an instrument and no tune, so there is nothing
  // for the audio bundle.
  EXPECT_EQ(manifest->bundles.size(), 4u);
  // The form needs the icons because its Image shows icon/star.
  EXPECT_EQ(manifest->Find("prefabs/common.ab")->needs, std::vector<std::string>{"textures/icon.ab"});
  EXPECT_TRUE(manifest->Find("textures/icon.ab")->needs.empty());
  // Names are matched with their case.
  EXPECT_FALSE(manifest->Find("Textures/icon.ab"));

  auto list = Files::Read(folder / "out" / "Android/VerifyFile.txt").value();
  EXPECT_TRUE(list.starts_with(R"({"version":"1.2.3")"));
  EXPECT_LT(list.find(R"("file": "Android")"), list.find("luafiles/luafiles.ab"));

  auto data = Read("Android/luafiles/luafiles.ab")->Load<TextAsset>("luaData.lua.txt")->text;
  // The line breaks on both sides make each entry match as a whole line. Fields come sorted by
  // name, const is written as const_id, and a table that the content lacks, such as mail, still
  // gets an empty list.
  for (auto line : {R"(item7={const_id="gold",icon="star",id=7,name="Gold",use={1,2}})",
                    R"(itemIds={"item7"})", R"(itemConstIds={gold="item7"})",
                    R"(language101={key=101,value="Hello"})", "mailIds={}", R"(shieldIds={"bad"})"})
    EXPECT_NE(data.find(std::string("\n") + line + "\n"), data.npos) << line;

  // The row of forms/table.lua becomes one entry: its first value is the key, the other three are
  // joined with bars.
  auto forms = Read("Android/configurejson/configurejson.ab")->Load<TextAsset>("UIFormsConfigInfo");
  EXPECT_EQ(forms->text,
            R"({"ConfigInfo":[{"Key":"Shop","Value":"prefabs/common.ab|Shop|View.PlainUIForm.cs"}]})");
  EXPECT_EQ(Read("Android/textures/icon.ab")->Load<Engine::Picture>("star")->left, 3);
}

TEST_F(PackageTest, TextsTellTheNumbersOfTheTables) {
  Add("lua/tables/misc_conf.lua",
      "return { { key = 'fights', value = { 2 } }, { key = 'rests', value = { 5400, 43200 } } }");
  // Traced through: fights is 2; rests[1] is 5400 seconds, ninety minutes; rests[2] is 43200
  // seconds, half a day; and the gold item's first use, 1, plus 269 gives 270. All are written out
  // in Chinese words, while {0} stays for the game to fill.
  Add("lua/texts/rules.lua",
      "return { [201] = '{fights}场，歇{time(rests[1])}或{time(rests[2])}，{item.gold.use[1] + 269}次，{0}' "
      "}");
  ASSERT_EQ(Make(), "");
  auto data = Read("Android/luafiles/luafiles.ab")->Load<TextAsset>("luaData.lua.txt")->text;
  EXPECT_NE(data.find(R"(value="两场，歇九十分钟或半天，二百七十次，{0}")"), data.npos);
}

TEST_F(PackageTest, PlaysNotes) {
  // Two beats and one fill the first bar, three the second: 6 beats of 0.25 seconds make 1.5. The
  // bell's release of 0.2 adds nothing to a loop.
  Add("audio/waltz.lua",
      "return Tune { beat = 0.25, bar = 3, loop = true, Part { 'bell', 'C4:2 E4 | G4:3' } }");
  ASSERT_EQ(Make(), "");
  auto waltz = Read("Android/audios/audios.ab")->Load<Engine::Sound>("waltz");
  ASSERT_TRUE(waltz);
  EXPECT_NEAR(Engine::Mixer::Shared().Length(*waltz), 1.5, 0.001);  // a loop ends with its last beat
}

TEST_F(PackageTest, OnlyWhatChangedIsPackedAgain) {
  ASSERT_EQ(Make(), "");
  // The time of writing tells whether a bundle was written again, even if its content came out the
  // same.
  auto when = [&](const std::string& file) {
    return std::filesystem::last_write_time(folder / "out/Android" / file);
  };
  auto icons = when("textures/icon.ab"), scripts = when("luafiles/luafiles.ab");
  // Texts end up in the Lua bundle alone, so the icons must keep their time.
  Add("lua/texts/all.lua", "return { [101] = 'Good evening' }");
  ASSERT_EQ(Make(), "");
  EXPECT_EQ(when("textures/icon.ab"), icons);
  EXPECT_NE(when("luafiles/luafiles.ab"), scripts);

  // Unchanged content isn't enough to skip a bundle: its output has to be there as well.
  std::filesystem::remove(folder / "out/Android/textures/icon.ab");
  ASSERT_EQ(Make(), "");
  EXPECT_TRUE(Read("Android/textures/icon.ab"));
}

TEST_F(PackageTest, RefusesWhatTheGameWouldStumbleOver) {
  // One file to add or replace, its text, and the exact message that Make must give for it.
  struct Case {
    const char *file, *text, *message;
  };
  // Messages lead to the place: a file and line for layouts, a table and row for data. In the tune
  // with two parts, the first part's last bar has only 2 of 3 beats and isn't what is reported;
  // the second part's first bar, with 1 beat and another bar after it, is.
  const Case cases[] = {
      {"forms/common/Shop.lua", "return Node { 'Shop' }", "forms/common/Shop.nodes:1: Shop has no node Icon"},
      {"forms/common/Shop.lua", "return Node { 'Shop', Node { 'Icon' } }",
       "forms/common/Shop.nodes:1: Icon in Shop has no Engine.Image"},
      {"forms/table.lua", "return { { 'Shop', 'prefabs/common.ab', 'Shop', 'View.TipsUIForm.cs' } }",
       "forms/common/Shop.lua:1: View.TipsUIForm.tex_TipsInfo finds no node Tex_TipsInfo"},
      {"forms/common/Shop.lua",
       "return Node { 'Shop',\n  Node { class = 'View.InfoHead', Node { 'Icon' } } }",
       "forms/common/Shop.lua:2: View.InfoHead.icon: Icon has no Engine.Image"},
      {"forms/common/Shop.lua", "return Node { 'Shop',\n  Image { 'Icon', picture = 'icon/moon' } }",
       "forms/common/Shop.lua:2: there is no picture icon/moon"},
      {"forms/common/Shop.lua", "return Node { 'Shop',\n\n  Image { 'Icon', widht = 3 } }",
       "forms/common/Shop.lua:3: Icon has no property widht"},
      {"forms/common/Shop.lua", "return Node { 'Shop', Image { 'Icon' }, Text { text = 999 } }",
       "forms/common/Shop.lua:1: there is no text 999"},
      {"forms/common/Shop.lua", "return Node { 'Shop',\n  components = { Component 'View.Shpo' {} } }",
       "forms/common/Shop.lua:2: there is no component View.Shpo"},
      {"forms/common/Shop.lua",
       "return Node { 'Shop', components = { Component 'Engine.Label' { txet = 'x' } } }",
       "forms/common/Shop.lua:1: there is no field Engine.Label.txet"},
      {"forms/common/Shop.lua",
       "return Node { 'Shop', components = { Component 'Engine.Label' { text = Ref 'x' } } }",
       "forms/common/Shop.lua:1: Engine.Label.text can't hold that"},
      {"forms/common/Shop.lua", "return Slider { 'Shop', bar = 'Bar' }",
       "forms/common/Shop.lua:1: fill names a node that isn't there: Bar"},
      {"art/icon/pictures.lua", "return { star = '<svg width=\"9\" height=\"9\"/>' }",
       "textures/icon.ab: star is there twice"},
      {"forms/table.lua", "return { { 'Shop', 'prefabs/common.ab', 'Market' } }",
       "forms/table.lua: Shop has no layout"},
      {"lua/tables/item.lua", "return { { id = 7, icon = 'moon' } }",
       "lua/tables/item.lua, row 7, icon: there is no textures/icon.ab:moon"},
      {"lua/tables/item.lua", "return { { id = 7, half_pic = 'textures/icon.ab', picture = 'moon' } }",
       "lua/tables/item.lua, row 7, picture: there is no textures/icon.ab:moon"},
      {"lua/tables/item.lua", "return { { id = 7, use = { 2.5 } } }",
       "lua/tables/item.lua, row 7: use must be whole"},
      {"lua/tables/item.lua", "return { { id = 7, nmae = 'x' } }",
       "lua/tables/item.lua, row 7: there is no field nmae"},
      {"lua/tables/item.lua", "return { { id = 7, use = 1 } }",
       "lua/tables/item.lua, row 7: use must be a list"},
      {"lua/tables/item.lua", "return { { id = 7 }, { id = 7 } }",
       "lua/tables/item.lua, row 7: it is there twice"},
      {"lua/tables/itme.lua", "return {}", "lua/tables/itme.lua: the game knows no such table"},
      {"lua/tables/function.lua", "return { { id = 7, induce = { { '每天比五场。' } } } }",
       "lua/tables/function.lua, row 7: \"每天比五场\" has a number that may change elsewhere; "
       "tools/pack/told.lua says how to write it"},
      {"lua/texts/more.lua", "return { [102] = '每天比{fihgts}场' }",
       "\"每天比{fihgts}场\": nothing is called fihgts"},
      {"lua/texts/more.lua", "return { [101] = 'Hello again' }",
       "lua/texts/more.lua: text 101 is there twice"},
      {"art/icon/moon.svg", "<svg width='9' height='9'><rect fill='$blu'/></svg>",
       "art/icon/moon: there is no colour $blu"},
      {"audio/waltz.lua",
       "return Tune { bar = 3, Part { 'bell', 'C4 D4 E4 | C4 D4' }, Part { 'bell', '- | C4' } }",
       "audio/waltz.lua: bell: bar 1 has 1 beats"},
      {"art/moon/full.svg", "", "art/moon: there is no bundle textures/moon.ab"},
  };
  for (auto& [file, text, message] : cases) {
    auto path = folder / "content" / file;
    // Holds the text of a file that the case replaces, or nothing if the case brings a new one;
    // this decides how the content is put back.
    auto before = Files::Read(path);
    Add(file, text);
    EXPECT_EQ(Make(), message);
    std::filesystem::remove(path);
    if (before) Add(file, *before);
    // The case of art/moon makes a folder of its own. It has to go too, since a folder in art asks
    // for a bundle of its name.
    if (!before && std::filesystem::is_empty(path.parent_path())) std::filesystem::remove(path.parent_path());
  }
  // Shows that the cases put the content back and that no refused run left anything in the output
  // that stops a good one.
  EXPECT_EQ(Make(), "");
}

}  // namespace
}  // namespace Pack
