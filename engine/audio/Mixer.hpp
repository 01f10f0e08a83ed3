#pragma once
#include <array>
#include <cstdint>
#include <memory>

struct Mix_Chunk;
struct _Mix_Music;

namespace Engine {

class Sound;

/// The sound output of the machine. Without one, everything works silently.
class Mixer {
 public:
  static Mixer& Shared();

  /// Identifies a playing sound; invalid once it has ended.
  struct Voice {
    int channel = -1;
    std::uint32_t serial = 0;
  };
  Voice Play(Sound& sound, float volume);
  /// Plays in a loop, decoded while it plays because music is long. Only one can play at a time.
  /// The sound must exist until it is stopped.
  Voice PlayMusic(Sound& sound, float volume);
  void SetVolume(Voice voice, float volume);
  void Stop(Voice voice);
  /// While it is quiet, everything plays on, and nobody hears it.
  void SetQuiet(bool wanted);

  /// In seconds; 0 for a file that can't be read.
  double Length(Sound& sound);

 private:
  static constexpr int channels = 32, musicChannel = channels;
  Mixer();
  Mix_Chunk* Decode(Sound& sound);
  static void GiveUp(Sound& sound);  // marks it as damaged and logs that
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
