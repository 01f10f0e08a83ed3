#pragma once
#include <array>
#include <cstdint>
#include <memory>

struct Mix_Chunk;
struct _Mix_Music;

namespace Engine {

class Sound;

/// The machine's sound output. Without one, everything works in silence.
class Mixer {
 public:
  static Mixer& Shared();

  /// Names a sound that plays; one that has ended names nothing.
  struct Voice {
    int channel = -1;
    std::uint32_t serial = 0;
  };
  Voice Play(Sound& sound, float volume);
  /// Again and again. It is unpacked while it plays, for music is long, and only one can at a time.
  /// The sound must last until it is stopped.
  Voice PlayMusic(Sound& sound, float volume);
  void SetVolume(Voice voice, float volume);
  void Stop(Voice voice);

  /// In seconds; 0 for a file that can't be read.
  double Length(Sound& sound);

 private:
  static constexpr int channels = 32, musicChannel = channels;
  Mixer();
  Mix_Chunk* Decode(Sound& sound);
  static void GiveUp(Sound& sound);  // for good, and says so
  Voice Name(int channel);
  bool Sounds(Voice voice) const {
    return voice.channel >= 0 && serials[static_cast<std::size_t>(voice.channel)] == voice.serial;
  }

  bool open = false;
  double bytesPerSecond = 1;
  std::uint32_t lastSerial = 0;
  std::array<std::uint32_t, channels + 1> serials{};
  std::shared_ptr<_Mix_Music> music;
};

}  // namespace Engine
