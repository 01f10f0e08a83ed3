/*
 * Plays a session on a small package made on the spot, without a screen or loudspeakers, and
 * checks what leaving and returning do to clock and sound, and how a cut-out meets the bar above
 * the picture.
 */
#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>
#include <algorithm>
#include <atomic>
#include <cstdlib>
#include <gtest/gtest.h>
#include <thread>

#include "engine/assets/Archive.hpp"
#include "engine/assets/PrefabFormat.hpp"
#include "engine/audio/Mixer.hpp"
#include "engine/audio/Sound.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/Files.hpp"
#include "engine/platform/Platform.hpp"

#include "app/Session.hpp"
#include "tests/fixtures/Bell.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"
#include "tools/pack/BundleWriter.hpp"

namespace Engine {
namespace {

// These run before main, and so before a session starts SDL. The 0 keeps a driver that the
// environment already names.
const bool offscreen = setenv("SDL_VIDEODRIVER", "offscreen", 0) == 0;
const bool mute = setenv("SDL_AUDIODRIVER", "dummy", 0) == 0;

/// A package whose first scene is empty.
void WritePackage(const std::filesystem::path& folder) {
  ArchiveWriter layout;
  layout(PrefabFormat::Tree{{{.name = "LoadingScene"}}});
  Pack::BundleWriter writer("builtin");
  writer.Add("LoadingScene.prefab", BundleFormat::Kind::Prefab, layout.bytes);
  Files::Write(folder / "builtin.ab", writer.Finish());
}

/// A phone holds the whole program while it is away, and tells of leaving and coming back at once.
TEST(SessionTest, TheTimeAwayIsKnownOnReturn) {
  const TemporaryFolder folder;
  WritePackage(folder.path);
  Clock::Shared().Reset();
  Session session({.package = folder.path, .data = folder.path});
  auto& platform = Platform::Shared();
  platform.runsInBackground = true;
  double left = 0, back = 0;
  platform.onPause.Add([&](bool away) {
    (away ? left : back) = Clock::Shared().Real();
    // Sleeping in the handler stands for the phone holding the program, so the clock must show
    // that second on return.
    if (away) std::this_thread::sleep_for(std::chrono::seconds(1));
    if (!away) platform.Quit();
  });
  // Both events are queued before Play begins, so it finds them together.
  for (auto type : {SDL_APP_DIDENTERBACKGROUND, SDL_APP_WILLENTERFOREGROUND}) {
    SDL_Event event{.type = type};
    SDL_PushEvent(&event);
  }
  session.Play();
  EXPECT_NEAR(back - left, 1, 0.3);
  // The handler refers to this test's variables, while the platform outlives them.
  platform.onPause.Clear();
}

/// Whether anything reaches the loudspeakers in the next quarter of a second.
bool IsHeard() {
  // SDL takes a plain function here, which can't capture, so the values are static. They are
  // atomic because it runs on the audio thread.
  static std::atomic<int> buffers;
  static std::atomic<bool> heard;
  buffers = 0;
  heard = false;
  Mix_SetPostMix(
      [](void*, Uint8* samples, int size) {
        heard = heard || std::any_of(samples, samples + size, [](Uint8 part) { return part != 0; });
        // Counting comes after the check, so the tenth buffer is already judged when the wait
        // ends.
        ++buffers;
      },
      nullptr);
  while (buffers < 10) std::this_thread::sleep_for(std::chrono::milliseconds(1));
  Mix_SetPostMix(nullptr, nullptr);
  return heard;
}

TEST(SessionTest, WhatPlaysIsNotHeardWhileAway) {
  const TemporaryFolder folder;
  WritePackage(folder.path);
  Session session({.package = folder.path, .data = folder.path});
  Sound bell(Tests::Bell());
  auto& mixer = Mixer::Shared();
  mixer.PlayMusic(bell, 1);
  EXPECT_TRUE(IsHeard());
  session.Pause(true);
  EXPECT_FALSE(IsHeard());
  // Music that starts during the pause must keep silent too, and be heard after it.
  const auto next = mixer.PlayMusic(bell, 1);
  EXPECT_FALSE(IsHeard()) << "another tune";
  session.Pause(false);
  EXPECT_TRUE(IsHeard());
  mixer.Stop(next);
}

/// A display taller than the picture gets leaves a bar above it, and the cut-out lies there first.
TEST(SessionTest, TheBarHidesTheCutOut) {
  const TemporaryFolder folder;
  WritePackage(folder.path);
  auto own = std::make_unique<DesktopPlatform>();
  own->notchHeight = 90;
  Platform::Use(std::move(own));
  // The heights fit a picture of at most 1200: at 1240 the bar of 40 leaves 50 of the 90, and at
  // 1400 a bar of 200 hides all of it.
  for (const auto& [height, notch] : {std::pair{960, 90}, {1200, 90}, {1240, 50}, {1400, 0}}) {
    const Session session({.package = folder.path, .data = folder.path, .width = 540, .height = height});
    EXPECT_EQ(Platform::Shared().NotchHeight(), notch) << height;
  }
}

}  // namespace
}  // namespace Engine
