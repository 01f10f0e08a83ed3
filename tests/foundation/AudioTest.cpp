/*
 * Checks how music, effects and ambient sounds start, replace one another and stop, and that a
 * mute switch survives a restart. The fixture turns the paths to a temporary folder, reloads the
 * preferences and builds a scene in which one node carries three audio sources and the manager.
 * The tests then call the manager's static functions, step the scene by hand and look at the
 * source behind each kind.
 */
#include <gtest/gtest.h>

#include "engine/audio/Sound.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/scene/Scene.hpp"

#include "game/foundation/AudioManager.hpp"

#include "tests/fixtures/Bell.hpp"
#include "tests/fixtures/TemporaryFolder.hpp"

namespace Global {
namespace {

AudioManager::Clip Clip(const std::string& name) {
  auto clip = std::make_shared<Engine::Sound>(Tests::Bell());
  clip->name = name;
  return clip;
}

class AudioTest : public testing::Test {
 protected:
  AudioTest() {
    Engine::Paths::Set("", folder / "data");
    Engine::Preferences::Reload();
    Start();
  }
  /// The game starts again on the same device.
  void Start() {
    // The old scene goes first: the assignment below alone would build the new one while the old
    // one still lived.
    scene.reset();
    scene = std::make_unique<Engine::Scene>();
    Engine::Node& node = Engine::Node::Create("AudioManager");
    for (int i = 0; i < 3; ++i) node.Add<Engine::AudioSource>();
    node.Add<AudioManager>();
    scene->Step();
  }
  void Wait(double seconds) {
    // Wait(0.7) comes to about 42 steps.
    for (double t = 0; t < seconds; t += 1.0 / 60) scene->Step();
  }
  static Engine::AudioSource& Source(PlayMusicType type) {
    return *AudioManager::GetAppointAudioSource(type);
  }

  TemporaryFolder folder;
  std::unique_ptr<Engine::Scene> scene;
};

TEST_F(AudioTest, EachKindPlaysInItsWay) {
  // Music goes on and on, also from one scene to the next, until another piece comes.
  AudioManager::PlayAudioSource_0(Clip("waltz"));
  scene->Clear();
  Wait(1.5);
  auto& music = Source(PlayMusicType::BgMusic);
  EXPECT_TRUE(music.IsPlaying());
  // Clip() makes a new object at each call, so an equal pointer proves that a piece of the same
  // name wasn't swapped in.
  const auto waltz = music.clip;
  AudioManager::PlayAudioSource_0(Clip("waltz"));
  EXPECT_EQ(music.clip, waltz);
  AudioManager::PlayAudioSource_0(Clip("polka"));
  EXPECT_EQ(music.clip->name, "polka");
  AudioManager::StopAudioSource(PlayMusicType::BgMusic);
  AudioManager::PlayAudioSource_0(AudioManager::Clip());
  EXPECT_TRUE(music.IsPlaying());

  // The second effect cuts the first.
  auto& effects = Source(PlayMusicType::SoundEffect);
  AudioManager::PlayAudioSource_1(Clip("coin"));
  Wait(0.7);
  AudioManager::PlayAudioSource_1(Clip("coin"));
  Wait(0.7);
  // By now 1.4 seconds have gone since the first effect but 0.7 since the second, which is over
  // before 1.2.
  EXPECT_TRUE(effects.IsPlaying());
  Wait(0.5);
  EXPECT_FALSE(effects.IsPlaying());

  // Ambient sounds are heard to their end.
  auto& ambient = Source(PlayMusicType::AmbientSound);
  AudioManager::PlayAudioSource_2(Clip("rain"));
  Wait(0.7);
  AudioManager::PlayAudioSource_2(Clip("steps"));
  Wait(0.7);
  EXPECT_TRUE(ambient.IsPlaying());
  // An empty clip silences this kind, whereas it set the stopped music going again.
  AudioManager::PlayAudioSource_2(AudioManager::Clip());
  EXPECT_FALSE(ambient.IsPlaying());
}

TEST_F(AudioTest, SwitchesOutliveTheGame) {
  AudioManager::SetAudioSourceMute(PlayMusicType::SoundEffect, true);
  // The new manager can know of the switch only from what was stored.
  Start();
  EXPECT_TRUE(Source(PlayMusicType::SoundEffect).mute);
  EXPECT_FALSE(Source(PlayMusicType::BgMusic).mute);
  EXPECT_FALSE(AudioManager::GetAppointAudioSource(static_cast<PlayMusicType>(3)));
}

}  // namespace
}  // namespace Global
