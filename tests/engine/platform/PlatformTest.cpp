#include <gtest/gtest.h>

#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/Files.hpp"
#include "engine/platform/Download.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/platform/Secrets.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"
#include "tests/fixtures/WebServer.hpp"

namespace Engine {

TEST(Preferences, SurviveTheProcess) {
  const TemporaryFolder folder;
  Paths::Set("", folder.path.string());
  Preferences::Reload();
  EXPECT_FALSE(Preferences::HasKey("sound"));
  Preferences::SetInt("sound", 0);
  Preferences::SetString("name", "小厨\"\n");
  Preferences::SetInt("gone", 1);
  Preferences::DeleteKey("gone");
  Preferences::Reload();
  EXPECT_TRUE(Preferences::HasKey("sound"));
  EXPECT_FALSE(Preferences::HasKey("gone"));
  EXPECT_EQ(Preferences::GetInt("sound", 7), 0);
  EXPECT_EQ(Preferences::GetInt("name", 7), 7);
  EXPECT_EQ(Preferences::GetString("name"), "小厨\"\n");

  for (const std::string& damaged : {std::string("{\"sound\":"), std::string(5'000'000, '[')}) {
    Files::Write(folder / "preferences.json", damaged);
    Preferences::Reload();
    EXPECT_FALSE(Preferences::HasKey("sound"));
  }
}

/// A store for downloads that can misbehave.
class DownloadTest : public testing::Test {
 protected:
  DownloadTest() {
    server.http.Get(
        "/good", [](const httplib::Request&, httplib::Response& r) { r.set_content("bytes", "text/plain"); });
    server.http.Get("/moved", [](const httplib::Request&, httplib::Response& r) { r.set_redirect("/good"); });
    server.http.Get("/early", [](const httplib::Request&, httplib::Response& r) {
      r.set_content_provider(100, "text/plain", [](std::size_t, std::size_t, httplib::DataSink& sink) {
        sink.write("half", 4);
        return false;
      });
    });
    server.http.Get("/stall", [this](const httplib::Request&, httplib::Response& r) {
      r.set_content_provider(100, "text/plain", [this](std::size_t at, std::size_t, httplib::DataSink& sink) {
        if (at == 0) return sink.write("half", 4);
        while (!ended) std::this_thread::sleep_for(std::chrono::milliseconds(5));
        return false;
      });
    });
    server.Start();
    Clock::Shared().Reset();
  }
  ~DownloadTest() override { ended = true; }
  /// Lets the game's clock run only while nothing is under way, as scripted play does.
  static void Wait(Download& download) {
    while (!download.Done()) {
      if (Busy::Any()) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
      } else {
        Clock::Shared().Advance();
      }
    }
  }

  std::atomic<bool> ended = false;
  WebServer server;
};

TEST_F(DownloadTest, SucceedsOrSaysWhatWentWrong) {
  const struct {
    std::string url;
    int status;
    std::string error, content;
  } cases[] = {
      {server.At("good"), 200, "", "bytes"},
      {server.At("none"), 404, "404", ""},
      {server.At("moved"), 302, "302", ""},
      {server.At("early"), 200, "closed", "half"},
      {"file:///etc/hostname", 0, "not a web address", ""},
      {"http://example.com/", 0, "this machine only", ""},
      {"http://127.0.0.1.example.com/", 0, "this machine only", ""},
      {"", 0, "not a web address", ""},
  };
  for (auto& c : cases) {
    Download download(c.url);
    Wait(download);
    EXPECT_EQ(download.Status(), c.status) << c.url;
    EXPECT_EQ(download.Error().empty(), c.error.empty()) << c.url << download.Error();
    EXPECT_NE(download.Error().find(c.error), std::string::npos) << c.url << ": " << download.Error();
    EXPECT_EQ(AsText(download.Content()), c.content) << c.url;
  }
  EXPECT_FALSE(Busy::Any());
}

TEST_F(DownloadTest, AFileBeyondTheLimitIsGivenUp) {
  Download fits(server.At("good"), {.bytes = 5}), tooLong(server.At("good"), {.bytes = 4});
  Wait(fits);
  Wait(tooLong);
  EXPECT_EQ(fits.Error(), "");
  EXPECT_EQ(tooLong.Error(), "the file has no end");
}

TEST_F(DownloadTest, AStallEndsByTheGamesClock) {
  Download download(server.At("stall"), {.stall = 15});
  const auto start = std::chrono::steady_clock::now();
  Wait(download);
  EXPECT_EQ(download.Error(), "the server takes too long");
  EXPECT_NEAR(Clock::Shared().Real(), 15, 0.1);
  EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(10));
}

TEST_F(DownloadTest, TimeInTheBackgroundIsNoStall) {
  Download download(server.At("stall"), {.stall = 15, .whole = 60});
  while (download.Received() == 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  EXPECT_FALSE(download.Done());
  Clock::Shared().Skip(100);
  EXPECT_FALSE(download.Done()) << download.Error();
  Wait(download);
  EXPECT_NEAR(Clock::Shared().Real(), 115, 1.1);
}

TEST(Secrets, AreForgottenWithTheirStore) {
  Secrets::Use(std::make_unique<MemorySecrets>());
  Secrets::Shared().Write("password", "s3cret");
  EXPECT_EQ(Secrets::Shared().Read("password"), "s3cret");
  Secrets::Shared().Remove("password");
  EXPECT_FALSE(Secrets::Shared().Read("password"));
}

}  // namespace Engine
