/*
 * Starts sounds through the shared Mixer and keeps a list of what is playing, each with the
 * seconds it has left. Update counts these down by real time and passes on the current volume, so
 * a change of `volume` or `mute` is heard at the next update.
 */
#include "engine/audio/AudioSource.hpp"

#include <limits>

#include "engine/core/Clock.hpp"

namespace Engine {

void AudioSource::Play() {
  for (auto& one : voices)
    if (one.isClip) Mixer::Shared().Stop(one.voice);
  std::erase_if(voices, [](auto& one) { return one.isClip; });
  Begin(clip, true);
}

void AudioSource::PlayOnce(std::shared_ptr<Sound> sound) { Begin(std::move(sound), false); }

void AudioSource::Begin(std::shared_ptr<Sound> sound, bool isClip) {
  if (!sound || !IsShown()) return;
  auto& mixer = Mixer::Shared();
  const bool repeats = isClip && loop;
  const auto voice = repeats ? mixer.PlayMusic(*sound, Loudness()) : mixer.Play(*sound, Loudness());
  // The mixer has tried to read the sound by now, so the mark is up to date.
  if (sound->IsDamaged()) return;
  // Infinity stays infinity when Update subtracts from it, so a loop ends only by being stopped.
  const double length = repeats ? std::numeric_limits<double>::infinity() : mixer.Length(*sound);
  voices.push_back({std::move(sound), voice, length, isClip});
}

void AudioSource::Stop() {
  for (auto& one : voices) Mixer::Shared().Stop(one.voice);
  voices.clear();
}

void AudioSource::Update() {
  for (auto& one : voices) {
    one.left -= Clock::Shared().RealStep();
    Mixer::Shared().SetVolume(one.voice, Loudness());
  }
  std::erase_if(voices, [](auto& one) { return one.left <= 0; });
}

}  // namespace Engine
