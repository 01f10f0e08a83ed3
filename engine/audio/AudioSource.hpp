#pragma once
#include <memory>
#include <vector>

#include "engine/audio/Mixer.hpp"
#include "engine/audio/Sound.hpp"
#include "engine/scene/Component.hpp"

namespace Engine {

/// Plays a clip, and single sounds in addition to it. Stops when hidden.
/// Its state follows the game's clock, so it is the same on a machine without sound.
class AudioSource final : public Component {
 public:
  std::shared_ptr<Sound> clip;
  float volume = 1;
  bool mute = false;
  bool loop = false;

  /// Starts the clip from its beginning, even if it is already playing.
  void Play();
  /// In addition to what is playing.
  void PlayOnce(std::shared_ptr<Sound> sound);
  void Stop();
  bool IsPlaying() const { return !voices.empty(); }

 protected:
  void Update() override;
  void Hidden() override { Stop(); }

 private:
  struct Playing {
    std::shared_ptr<Sound> sound;
    Mixer::Voice voice;
    double left = 0;  // seconds; endless for a loop
    bool isClip = false;
  };
  void Begin(std::shared_ptr<Sound> sound, bool isClip);
  float Loudness() const { return mute ? 0 : volume; }
  std::vector<Playing> voices;
};

}  // namespace Engine
