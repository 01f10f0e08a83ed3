/*
 * Plays whole update cycles of HotFix with a temporary folder as the device and a local web server
 * as the download store. Version() builds files together with their VerifyFile.txt, so one map can
 * serve as the package, as the store and as the expected content of data/Android. A check comes
 * first and fills the list of files to fetch; a download then works through that list. Files on
 * their way wait in data/Android.update, and the old content stays until all of them have arrived.
 * A restart is a new HotFix on the same folders.
 */
#include <csignal>
#include <gtest/gtest.h>
#include <map>
#include <sys/resource.h>
#include <thread>

#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/Digest.hpp"
#include "engine/core/Files.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/scene/Scene.hpp"

#include "game/boot/HotFix.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"
#include "tests/fixtures/WebServer.hpp"

namespace HotUpdate {
namespace {

namespace fs = std::filesystem;
using Contents = std::map<std::string, std::string>;

/// While it exists, the system refuses to write files beyond this size.
class FullDisk {
 public:
  // A write beyond the limit raises SIGXFSZ, which ends the process by default. With the signal
  // ignored the write fails with an error instead, as it would on a full disk.
  explicit FullDisk(rlim_t size) : handler(std::signal(SIGXFSZ, SIG_IGN)) {
    getrlimit(RLIMIT_FSIZE, &before);
    // Only the soft limit is lowered. An ordinary process can't raise its hard limit again, and
    // the destructor has to restore the old state.
    const rlimit limit{size, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &limit);
  }
  FullDisk(const FullDisk&) = delete;
  ~FullDisk() {
    // The limit goes first: while it is in force, the signal must stay ignored.
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, handler);
  }

 private:
  rlimit before{};
  void (*handler)(int);
};

/// The file list of these files, and the files.
Contents Version(const std::string& version, Contents files) {
  std::string list;
  // The map hands out the names in sorted order, so "Android" is listed before "textures/icon.ab".
  // The tests rely on this order when they compare requests and progress.
  for (auto& [name, content] : files)
    list += (list.empty() ? "" : ",") + std::string("{\"file\":\"") + name + "\",\"md5\":\"" +
            Engine::Md5(Engine::AsBytes(content)) + "\",\"fileLength\":" + std::to_string(content.size()) +
            "}";
  // Added after the loop, so the list doesn't contain itself.
  files["VerifyFile.txt"] = "{\"version\":\"" + version + "\",\"length\":\"\",\"files\":[" + list + "]}";
  return files;
}

// Has no behaviour of its own; it gives the tests a component on which routines can be started.
class Runner : public Engine::Component {};

/// A package, a download store that can misbehave, and a game that starts again and again.
class HotFixTest : public testing::Test {
 protected:
  // The order counts: the server must answer, the folders must be set and the package must lie in
  // place before Restart() builds the first HotFix, whose constructor already works on the
  // folders.
  HotFixTest() {
    server.http.Get("/(.+)", [this](const httplib::Request& request, httplib::Response& response) {
      const std::string name = request.matches[1];
      requests += name + " ";
      if (failures > 0 && name == "textures/icon.ab") {
        --failures;
        // The wrong answer arrives with a success status, so only a comparison with the file list
        // can reveal it.
        response.set_content("damaged", "text/plain");
      } else if (store.contains(name)) {
        response.set_content(store[name], "text/plain");
      } else {
        response.status = 404;
      }
    });
    server.Start();
    Engine::Clock::Shared().Reset();
    Engine::Paths::Set(folder / "package", folder / "data");
    Ship(packaged);
    Restart();
  }

  void Ship(const Contents& files) {
    // The old package goes completely; otherwise files that the new version no longer has would
    // remain in it.
    fs::remove_all(folder / "package");
    for (auto& [name, content] : files) Engine::Files::Write(folder / "package/Android" / name, content);
  }
  void Restart() { hotfix = std::make_unique<HotFix>(); }

  // Steps the scene until the routine has ended. The step of 0 lets no game time pass, and the
  // short sleep keeps the loop from spinning while background work is under way.
  void Run(Engine::Routine routine) {
    const auto handle = runner.StartRoutine(std::move(routine));
    while (handle.IsRunning()) {
      if (Engine::Busy::Any()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
      scene.Step(0);
    }
  }
  // Turns the callbacks into a word. The result stays empty if the routine ends without calling
  // either of them.
  std::string Check() {
    std::string result;
    Run(hotfix->CheckHotFix(
        server.At("VerifyFile.txt"), [&](bool needed) { result = needed ? "update" : "current"; },
        [&] { result = "failed"; }));
    return result;
  }
  // Needs a Check() before it, which fills downFileList. The story starts with the total,
  // continues with the bytes stored so far and closes with the outcome: "22 10 22 complete" means
  // 22 bytes in all, 10 after the first file and 22 after the second.
  std::string Download() {
    for (auto& info : hotfix->downFileList) info.url = server.At(info.file);
    std::string story;
    const auto number = [](std::int32_t n) { return std::to_string(n) + " "; };
    Run(hotfix->ExecuteHotUpdate(
        [&] { story += "complete"; }, [&](std::int32_t all) { story += number(all); },
        [&](std::int32_t stored, std::int32_t) { story += number(stored); }, [&] { story += "failed"; }));
    return story;
  }
  /// What the hot-update folder holds.
  Contents Stored() const {
    // A folder that doesn't exist yet counts as empty. Names are relative to the root, so the
    // result can be compared directly with what Version() returns.
    Contents files;
    const fs::path root = folder / "data/Android";
    if (!fs::exists(root)) return files;
    for (auto& entry : fs::recursive_directory_iterator(root))
      if (entry.is_regular_file())
        files[entry.path().lexically_relative(root)] = *Engine::Files::Read(entry.path());
    return files;
  }

  const Contents packaged =
      Version("1.2.3", {{"Android", "manifest 1"}, {"lua/a.ab", "lua 1"}, {"textures/icon.ab", "icon 1"}});
  // Differs from the package in the manifest with 10 bytes and the icon with 12, hence the 22 in
  // the tests. The Lua file is the same in both.
  const Contents updated = Version(
      "1.2.4", {{"Android", "manifest 2"}, {"lua/a.ab", "lua 1"}, {"textures/icon.ab", "the new icon"}});
  TemporaryFolder folder;
  Contents store = updated;
  // Atomic because the server's handler counts it down while the test sets and reads it.
  std::atomic<int> failures = 0;  // wrong answers for the icon that are still to come
  std::string requests;
  Engine::Scene scene;
  Runner& runner = Engine::Node::Create("runner").Add<Runner>();
  std::unique_ptr<HotFix> hotfix;
  // Declared last and so destroyed first, before the store and the strings that its handler uses.
  WebServer server;
};

TEST_F(HotFixTest, DownloadsWhatDiffers) {
  EXPECT_EQ(Check(), "update");
  // The first check has copied the package into the hot-update folder, although nothing has been
  // downloaded yet.
  EXPECT_EQ(Stored(), packaged);
  EXPECT_EQ(hotfix->downAllFileLength, 22);
  EXPECT_EQ(Download(), "22 10 22 complete");
  EXPECT_EQ(Stored(), updated);
  // The unchanged Lua file is never asked for.
  EXPECT_EQ(requests, "VerifyFile.txt Android textures/icon.ab ");
  Restart();
  EXPECT_EQ(Check(), "current");
  EXPECT_EQ(Stored(), updated);

  // A package newer than the stored 1.2.4 replaces it completely: the Lua file and the icon are
  // gone. The server still offers 1.2.4, which is older, so there is nothing to fetch.
  Ship(Version("1.3.0", {{"Android", "manifest 3"}}));
  EXPECT_EQ(Check(), "current");
  EXPECT_EQ(Stored(), Version("1.3.0", {{"Android", "manifest 3"}}));
}

TEST_F(HotFixTest, FiveFailuresInARowEndTheDownload) {
  EXPECT_EQ(Check(), "update");
  // Four wrong icons are followed by a right one on the fifth try, so the download still succeeds.
  failures = 4;
  EXPECT_EQ(Download(), "22 10 22 complete");
  Restart();
  store = Version("1.2.5", {{"Android", "manifest 5"}, {"textures/icon.ab", "another icon"}});
  EXPECT_EQ(Check(), "update");
  failures = 5;
  requests.clear();
  // The manifest arrives with its 10 bytes, then the fifth wrong icon ends the download. None of
  // it reaches the content in use.
  EXPECT_EQ(Download(), "22 10 failed");
  EXPECT_EQ(failures, 0);
  EXPECT_EQ(Stored(), updated);

  // What was stored already isn't asked for again by the next start.
  Restart();
  EXPECT_EQ(Check(), "update");
  // The 10 bytes of the manifest already wait in the update folder, which leaves the 12 of the
  // icon.
  EXPECT_EQ(hotfix->downAllFileLength, 12);
  EXPECT_EQ(Download(), "12 12 complete");
  EXPECT_EQ(Stored().at("Android"), "manifest 5");
  EXPECT_EQ(Stored().at("VerifyFile.txt"), store.at("VerifyFile.txt"));
}

TEST_F(HotFixTest, AWithdrawnOfferLeavesTheOldContent) {
  EXPECT_EQ(Check(), "update");
  failures = 5;
  EXPECT_EQ(Download(), "22 10 failed");
  store = packaged;
  Restart();
  // The server is back at the packaged version, so the half-finished 1.2.4 is of no use and its
  // folder has to go.
  EXPECT_EQ(Check(), "current");
  EXPECT_EQ(Stored(), packaged);
  EXPECT_FALSE(fs::exists(folder / "data/Android.update"));
}

TEST_F(HotFixTest, AFullDiskKeepsTheOldContent) {
  EXPECT_EQ(Check(), "update");
  {
    // The limit lies between the two files: the manifest with 10 bytes fits, the icon with 12
    // doesn't.
    const FullDisk full(11);
    EXPECT_EQ(Download(), "22 10 failed");
  }
  EXPECT_EQ(Stored(), packaged);
  EXPECT_EQ(Download(), "22 10 22 complete");
}

TEST_F(HotFixTest, AFullDiskAtTheFirstStartIsCalledSo) {
  {
    // Even the packaged manifest with its 10 bytes doesn't fit, so the check fails while it copies
    // the package, before any download.
    const FullDisk full(5);
    EXPECT_EQ(Check(), "failed");
    EXPECT_TRUE(hotfix->isDiskFull);
  }
  EXPECT_EQ(Check(), "update");
  store.clear();
  EXPECT_EQ(Check(), "failed");
  // A missing file list is a failure of another kind, and the flag from the full disk must not
  // linger.
  EXPECT_FALSE(hotfix->isDiskFull);
}

TEST_F(HotFixTest, FilesBecomeFoldersAndFoldersFiles) {
  EXPECT_EQ(Check(), "update");
  failures = 5;
  EXPECT_EQ(Download(), "22 10 failed");  // "Android" waits
  // Each entry changes its kind: "Android" and "lua/a.ab" were files and become folders,
  // "textures" was a folder and becomes a file. The waiting "Android" is in the way in the update
  // folder, the other two in the old content.
  store = Version("1.2.5", {{"Android/new.ab", "1"}, {"lua/a.ab/b.ab", "2"}, {"textures", "3"}});
  EXPECT_EQ(Check(), "update");
  EXPECT_EQ(Download(), "3 1 2 3 complete");
  EXPECT_EQ(Stored(), store);
}

TEST_F(HotFixTest, AStartCompletesAMoveThatWasCutOff) {
  EXPECT_EQ(Check(), "update");
  for (auto& [name, content] : updated) Engine::Files::Write(folder / "data/Android.update" / name, content);
  // All files of the update have arrived and one has been moved, as if the game had ended at that
  // point. The restart alone must move the rest; no check is made.
  fs::rename(folder / "data/Android.update/Android", folder / "data/Android/Android");
  Restart();
  EXPECT_EQ(Stored(), updated);
  EXPECT_FALSE(fs::exists(folder / "data/Android.update"));
}

TEST_F(HotFixTest, RefusesBadFileLists) {
  const std::string good = "{\"file\":\"good\",\"md5\":\"\",\"fileLength\":1}";
  std::vector<std::string> lists = {"", "null", "{\"version\":\"9.9.9\",\"files\":[", "{\"files\":[]}",
                                    "<html>"};
  // The names are empty, absolute, lead out of the folder or back to it, contain control
  // characters, or claim the place of the file list. "good/x" needs a folder where the same list
  // has a file. One such name refuses the whole list, even with a proper entry before it. Version
  // 1.2.9 would otherwise be a valid offer over 1.2.3.
  for (auto* name : {"", "/etc/x", "../x", "a/../../x", "a/..", ".", "VerifyFile.txt", "./VerifyFile.txt",
                     "a/", "..\\u0000", "a\\nb", "VerifyFile.txt/x", "good/x"})
    lists.push_back("{\"version\":\"1.2.9\",\"files\":[" + good + ",{\"file\":\"" + name +
                    "\",\"md5\":\"\",\"fileLength\":1}]}");
  for (auto& list : lists) {
    store["VerifyFile.txt"] = list;
    EXPECT_EQ(Check(), "failed") << list;
  }
  store.clear();
  EXPECT_EQ(Check(), "failed");
  EXPECT_EQ(Stored(), packaged);
}

TEST_F(HotFixTest, ACheckStartsFromACleanPlace) {
  // A folder stands where the update's own file list has to be written, so the download can only
  // work if the place is emptied first.
  Engine::Files::Write(folder / "data/Android.update/VerifyFile.txt/x", "left by an odd list");
  Restart();
  EXPECT_EQ(Check(), "update");
  EXPECT_EQ(Download(), "22 10 22 complete");
  EXPECT_EQ(Stored(), updated);
}

TEST_F(HotFixTest, DamagedContentIsNoticed) {
  Check();
  Download();
  EXPECT_TRUE(hotfix->IsWhole());
  Engine::Files::Write(folder / "data/Android/lua/a.ab", "damaged");
  EXPECT_FALSE(hotfix->IsWhole());
  // With an unreadable list the stored files can't be judged, and the check goes back to the
  // package.
  Engine::Files::Write(folder / "data/Android/VerifyFile.txt", "{");
  store = packaged;
  EXPECT_EQ(Check(), "current");
  EXPECT_EQ(Stored(), packaged);
}

TEST_F(HotFixTest, ComparesVersionsNumberByNumber) {
  // The numbers count, not the characters: 1.2.10 is newer than 1.2.3. A rise in the first or
  // second of three numbers, as from 1.2.3 to 1.3.0, can't be made by a hotfix, while a target
  // that is older or equal passes that question.
  const struct {
    const char *local, *target;
    bool newer, byHotfix;
  } cases[] = {
      {"1.2.3", "1.2.3", false, true}, {"1.2.3", "1.2.10", true, true}, {"1.2.3", "1.3.0", true, false},
      {"2.2.1", "2.1.5", false, true}, {"1.3.0", "1.2.5", false, true}, {"1.2.9", "2.0.0", true, false},
      {"1.2", "1.2.1", true, true},    {"1.2.1", "1.2", false, true},   {"1", "2", true, true},
  };
  for (auto& c : cases) {
    EXPECT_EQ(hotfix->CheckVersion(c.local, c.target), c.newer) << c.local << " " << c.target;
    EXPECT_EQ(hotfix->CheckCanHotfix(c.local, c.target), c.byHotfix) << c.local << " " << c.target;
  }
}

}  // namespace
}  // namespace HotUpdate
