/*
 * Plays generated silent WAV sounds through one AudioSource and checks when it counts as playing,
 * by game steps instead of real time. Silence builds the sound in memory, the fixture puts the
 * source on a node, and the tests alternate calls with Steps before they ask IsPlaying. At 60
 * steps a second, half a second of sound lasts 30 steps.
 */
#include "engine/audio/AudioSource.hpp"
#include "engine/core/Log.hpp"

#include "tests/fixtures/Interface.hpp"

namespace Engine {
namespace {

/// A WAV file of silence.
std::shared_ptr<Sound> Silence(double seconds) {
  constexpr std::uint32_t rate = 8000;
  const auto size = static_cast<std::uint32_t>(seconds * rate);
  std::string file = "RIFF";
  // Puts the low byte first, as WAV wants: 8000 in four bytes becomes 40 1f 00 00.
  const auto number = [&](std::uint32_t value, int bytes) {
    for (; bytes > 0; --bytes, value >>= 8) file += static_cast<char>(value & 0xff);
  };
  number(36 + size, 4);
  file += "WAVEfmt ";
  number(16, 4);
  number(1, 2);  // plain samples
  number(1, 2);  // of one side
  number(rate, 4);
  number(rate, 4);
  number(1, 2);
  number(8, 2);  // bits each
  file += "data";
  number(size, 4);
  return std::make_shared<Sound>(file + std::string(size, '\x80'));
}

class AudioTest : public InterfaceTest {
 protected:
  // Set while the program starts, before a test can open a device; the 0 keeps a driver already
  // chosen in the environment.
  static inline const bool mute = setenv("SDL_AUDIODRIVER", "dummy", 0) == 0;
  AudioSource& source = Node::Create("source").Add<AudioSource>();
};

TEST_F(AudioTest, PlaysByTheGamesClock) {
  source.clip = Silence(0.5);
  source.Play();
  Steps(20);
  source.Play();
  Steps(20);
  EXPECT_TRUE(source.IsPlaying()) << "from its start again";
  // Since the second Play, 20 and 9 steps make 29 of the 30; three more pass the end.
  Clock::Shared().Skip(100);
  Steps(9);
  EXPECT_TRUE(source.IsPlaying()) << "the time in the background doesn't count";
  Steps(3);
  EXPECT_FALSE(source.IsPlaying());

  source.PlayOnce(Silence(0.5));
  Steps(12);
  source.PlayOnce(Silence(0.5));
  // Now 37 steps in: the first sound ended at 30, the second began at 12 and lasts until 42.
  Steps(25);
  EXPECT_TRUE(source.IsPlaying()) << "the second one lies over the first";
  Steps(14);
  EXPECT_FALSE(source.IsPlaying());
}

TEST_F(AudioTest, MusicGoesOnUntilItIsStopped) {
  source.clip = Silence(0.1);
  source.loop = true;
  source.Play();
  source.mute = true;
  Steps(100);
  EXPECT_TRUE(source.IsPlaying());
  source.GetNode().SetActive(false);
  EXPECT_FALSE(source.IsPlaying());
  source.Play();
  EXPECT_FALSE(source.IsPlaying()) << "nothing sounds while hidden";
}

TEST_F(AudioTest, ADamagedFileIsSilentAndSaidOnce) {
  static int lines;
  lines = 0;
  Log::SetSink([](Log::Level, std::string_view) { ++lines; });
  source.clip = std::make_shared<Sound>("no sound");
  source.Play();
  source.Play();
  source.loop = true;
  source.Play();
  Log::SetSink(nullptr);
  EXPECT_FALSE(source.IsPlaying());
  EXPECT_EQ(lines, 1);
}

}  // namespace
}  // namespace Engine
