/*
 * Plays clips on the three audio sources of its node, with the number of a PlayMusicType as the
 * index of its source. Wake collects the sources into static storage, and Start then sets looping
 * and the saved mute on them, so the static calls have nothing to play on before Wake. Calls by
 * name turn the name into a clip through GetAudioClip and pass it to the overload that takes a
 * clip. Taps on the interface arrive through OnTap.
 */
#include "game/foundation/AudioManager.hpp"

#include <array>

#include "engine/audio/Sound.hpp"
#include "engine/platform/Preferences.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/ui/PressSound.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysDefine.hpp"

namespace Global {

namespace {

// Its size is also the bound for valid types in GetAppointAudioSource.
constexpr std::array kinds{PlayMusicType::BgMusic, PlayMusicType::SoundEffect, PlayMusicType::AmbientSound};

}  // namespace

void AudioManager::Wake() {
  HOTFIX(this);
  GetNode().GetScene().Keep(GetNode());
  _audioSourceArray = GetNode().GetAll<Engine::AudioSource>();
  _dicAudioclip.clear();
  // The handler is a member, while what it plays goes through the static functions.
  Engine::PressSound::onTap = {this, &AudioManager::OnTap};
}

void AudioManager::Start() {
  HOTFIX(this);
  for (const auto type : kinds) {
    if (const auto source = GetAppointAudioSource(type)) source->loop = type != PlayMusicType::SoundEffect;
    // Only a stored 1 mutes. The call writes the same setting back, which changes nothing.
    SetAudioSourceMute(type, Engine::Preferences::GetInt(MuteKey(type)) == 1);
  }
}

/// Over whatever sounds, so that no fanfare is cut short.
void AudioManager::OnTap(const Engine::Ref<Engine::PressSound>& sound) {
  HOTFIX(this, sound);
  // A tap without a sound of its own gets the standard click. One whose sound has an empty name
  // stays silent, and must not reach PlayAudioSource_2, where no clip would stop what is playing.
  const std::string name = sound ? sound->name : SysDefine::MUSIC_EF_CLICK;
  if (!name.empty()) PlayAudioSource_2(name);
}

void AudioManager::PlayAudioSource_0(const std::string& clipName) {
  HOTFIX(clipName);
  if (!clipName.empty()) PlayAudioSource_0(GetAudioClip(clipName));
}

void AudioManager::PlayAudioSource_0(const Clip& clip) {
  HOTFIX(clip);
  const auto source = GetAppointAudioSource(PlayMusicType::BgMusic);
  if (!source) return;
  // Compared by name, so another object for the same piece doesn't start the music over.
  const bool isSame = clip && source->clip && source->clip->name == clip->name;
  if (isSame || (!clip && source->IsPlaying())) return;
  if (clip) source->clip = clip;
  source->Play();
}

void AudioManager::PlayAudioSource_1(const std::string& clipName) {
  HOTFIX(clipName);
  PlayAudioSource_1(GetAudioClip(clipName));
}

void AudioManager::PlayAudioSource_1(const Clip& clip) {
  HOTFIX(clip);
  const auto source = GetAppointAudioSource(PlayMusicType::SoundEffect);
  if (!source) return;
  if (!clip) return source->Stop();
  // The source holds a single clip, so a new effect takes the place of the last.
  source->clip = clip;
  source->Play();
}

void AudioManager::PlayAudioSource_2(const std::string& clipName) {
  HOTFIX(clipName);
  PlayAudioSource_2(GetAudioClip(clipName));
}

void AudioManager::PlayAudioSource_2(const Clip& clip) {
  HOTFIX(clip);
  const auto source = GetAppointAudioSource(PlayMusicType::AmbientSound);
  if (!source) return;
  if (clip)
    source->PlayOnce(clip);
  else
    source->Stop();
}

void AudioManager::StopAudioSource(PlayMusicType type) {
  HOTFIX(type);
  const auto index = static_cast<std::size_t>(type);
  if (index < _audioSourceArray.size() && _audioSourceArray[index]) _audioSourceArray[index]->Stop();
}

AudioManager::Clip AudioManager::GetAudioClip(const std::string& clipName) {
  HOTFIX_RETURN(Clip, clipName);
  using namespace AssetBundleFW;
  // This and the next test return before the name is entered, so a request that comes too early
  // can succeed later.
  if (clipName.empty()) return nullptr;
  // The loading screen's taps come before the sounds are in. That doesn't make them missing.
  if (!AssetBundleMgr::GetInstance().GetLoadError(AB_Define::AB_AUDIOS).empty()) return nullptr;
  // The name is entered with no clip before the lookup, so a failed one is remembered and neither
  // searched for nor logged again.
  const auto [entry, isNew] = _dicAudioclip.try_emplace(clipName);
  if (isNew)
    entry->second = std::dynamic_pointer_cast<Engine::Sound>(AssetBundleMgr::GetInstance().LoadAssetObj(
        AB_Define::AB_AUDIOS, clipName, false, &AudioManager::LoadAssetReportErrors));
  return entry->second;
}

Engine::Ref<Engine::AudioSource> AudioManager::GetAppointAudioSource(PlayMusicType type) {
  HOTFIX_RETURN(Engine::Ref<Engine::AudioSource>, type);
  const auto index = static_cast<std::size_t>(type);
  // A known type without a source gives none quietly; only an unknown type is logged. A negative
  // number becomes a huge index and lands there too.
  if (index < kinds.size()) return index < _audioSourceArray.size() ? _audioSourceArray[index] : nullptr;
  Debugger::LogError("未定义该类型，请检查：" + std::to_string(static_cast<std::int32_t>(type)));
  return nullptr;
}

void AudioManager::SetAudioSourceMute(PlayMusicType type, bool mute) {
  HOTFIX(type, mute);
  const auto source = GetAppointAudioSource(type);
  // Without a source nothing is saved either, and an unknown type never gets as far as MuteKey.
  if (!source) return;
  source->mute = mute;
  Engine::Preferences::SetInt(MuteKey(type), mute ? 1 : 0);
}

std::string AudioManager::MuteKey(PlayMusicType type) {
  HOTFIX_RETURN(std::string, type);
  constexpr std::array names{"BgMusic", "SoundEffect", "AmbientSound"};
  // BgMusic gives "Audio_Music_Mute_BgMusic". Settings are stored under these keys, so changing a
  // name loses the player's choice. The order must follow the enum, and at() throws for a type
  // beyond it.
  return std::string(AUDIO_MUSIC_KEY) + names.at(static_cast<std::size_t>(type));
}

void AudioManager::LoadAssetReportErrors() {
  HOTFIX();
  Debugger::LogError("严重错误：指定 AB 包尚未加载！");
}

}  // namespace Global
