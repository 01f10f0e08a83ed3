#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/audio/AudioSource.hpp"
#include "engine/reflect/OrNone.hpp"

#include "game/foundation/PlayMusicType.hpp"

namespace Engine {
class PressSound;
}

namespace Global {

/// Plays music, effects and ambient sounds by name. Its object carries three sources, one for each kind, and
/// stays from the first scene to the end of the game.
class AudioManager : public Engine::Component {
 public:
  using Clip = std::shared_ptr<Engine::Sound>;

  /// Music. The same piece goes on; no clip resumes the one that is there.
  static void PlayAudioSource_0(const std::string& clipName);
  static void PlayAudioSource_0(const Engine::OrNone<Clip>& clip);
  /// Effects, one at a time. No clip: silence.
  static void PlayAudioSource_1(const std::string& clipName);
  static void PlayAudioSource_1(const Engine::OrNone<Clip>& clip);
  /// Ambient sounds, one over the other. No clip: silence.
  static void PlayAudioSource_2(const std::string& clipName);
  static void PlayAudioSource_2(const Engine::OrNone<Clip>& clip);
  static void StopAudioSource(PlayMusicType type);

  /// A name is looked for once; none when there is no such clip.
  static Engine::OrNone<Clip> GetAudioClip(const Engine::OrNone<std::string>& clipName);
  static Engine::Ref<Engine::AudioSource> GetAppointAudioSource(PlayMusicType type);
  /// Kept on the device.
  static void SetAudioSourceMute(PlayMusicType type, bool mute);
  static void LoadAssetReportErrors();

 protected:
  void Wake() override;
  void Start() override;

 private:
  void OnTap(const Engine::Ref<Engine::PressSound>& sound);

  static constexpr const char* AUDIO_MUSIC_KEY = "Audio_Music_Mute_";
  static std::string MuteKey(PlayMusicType type);

  inline static std::vector<Engine::Ref<Engine::AudioSource>> _audioSourceArray;
  inline static std::unordered_map<std::string, Clip> _dicAudioclip;
};

}  // namespace Global
