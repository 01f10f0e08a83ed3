/*
 * Plays sounds through SDL_mixer: short ones decoded whole on numbered channels, music as a stream
 * in a place of its own. Each start gives out a Voice with a fresh serial, and SetVolume and Stop
 * ignore a Voice whose place has since gone to another sound. If no device opens, SDL's dummy
 * driver takes over, and the calls stay the same.
 */
#include "engine/audio/Mixer.hpp"

#include <SDL2/SDL.h>
#include <SDL2/SDL_mixer.h>
#include <algorithm>
#include <cmath>
#include <cstring>
#include <string>

#include "engine/audio/Sound.hpp"
#include "engine/core/Log.hpp"

namespace Engine {
namespace {

constexpr int rate = 44100, buffer = 1024;

bool OpenDevice() { return Mix_OpenAudio(rate, MIX_DEFAULT_FORMAT, 2, buffer) == 0; }

/// Lengths are known and everything runs as usual, only nobody hears it.
bool OpenSilence() {
  Log::Warning(std::string("no sound: ") + SDL_GetError());
  // The audio part of SDL must be shut down first, because it chooses its driver when it starts
  // again.
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
  return OpenDevice();
}

int Level(float volume) {
  // With SDL_mixer's maximum of 128, 0.5 gives 64; values outside 0 to 1 are cut off.
  return static_cast<int>(std::lround(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
}

/// The mixer's own closing forgets files that it doesn't know.
std::shared_ptr<SDL_RWops> Open(const std::string& bytes) {
  // SDL reads straight from `bytes` without copying, so these must outlive the file.
  return {SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size())), [](SDL_RWops* file) {
            if (file) SDL_RWclose(file);
          }};
}

void Silence(int, void* samples, int size, void*) { std::memset(samples, 0, static_cast<std::size_t>(size)); }

}  // namespace

void Mixer::GiveUp(Sound& sound) {
  sound.damaged = true;
  Log::Error("can't play " + sound.name + ": " + Mix_GetError());
}

Mixer& Mixer::Shared() {
  static Mixer mixer;
  return mixer;
}

Mixer::Mixer() : open(OpenDevice() || OpenSilence()) {
  if (!open) return;
  int frequency = 0, sides = 0;
  Uint16 format = 0;
  Mix_QuerySpec(&frequency, &format, &sides);
  // Taken from what the device really uses. 16-bit stereo at 44100 gives 44100 * 2 * 2 = 176400.
  bytesPerSecond = frequency * sides * (SDL_AUDIO_BITSIZE(format) / 8.0);
  Mix_AllocateChannels(channels);
}

Mix_Chunk* Mixer::Decode(Sound& sound) {
  // Decoded once and kept in the sound; a damaged one isn't tried again.
  if (sound.decoded || !open || sound.damaged) return sound.decoded.get();
  sound.decoded = {Mix_LoadWAV_RW(Open(sound.bytes).get(), 0), [](Mix_Chunk* chunk) {
                     if (chunk) Mix_FreeChunk(chunk);
                   }};
  if (!sound.decoded) GiveUp(sound);
  return sound.decoded.get();
}

double Mixer::Length(Sound& sound) {
  const Mix_Chunk* chunk = Decode(sound);
  return chunk ? chunk->alen / bytesPerSecond : 0;
}

Mixer::Voice Mixer::Name(int channel) {
  if (channel < 0) return {};
  // If channel 3 had serial 7 and now gets 8, a Voice with 7 no longer matches.
  serials[static_cast<std::size_t>(channel)] = ++lastSerial;
  return {channel, lastSerial};
}

Mixer::Voice Mixer::Play(Sound& sound, float volume) {
  Mix_Chunk* chunk = Decode(sound);
  if (!chunk) return {};
  // SDL_mixer picks a free channel, or returns -1 if there is none, which Name turns into an empty
  // Voice.
  const Voice voice = Name(Mix_PlayChannel(-1, chunk, 0));
  SetVolume(voice, volume);
  return voice;
}

Mixer::Voice Mixer::PlayMusic(Sound& sound, float volume) {
  if (!open || sound.damaged) return {};
  const auto file = Open(sound.bytes);
  // Music is read while it plays, so the deleter holds `file` and keeps it open until the music is
  // freed.
  music = {Mix_LoadMUS_RW(file.get(), 0), [file](Mix_Music* old) {
             if (old) Mix_FreeMusic(old);
           }};
  if (!music) GiveUp(sound);
  if (!music || Mix_PlayMusic(music.get(), -1) != 0) return {};
  const Voice voice = Name(musicChannel);
  SetVolume(voice, volume);
  return voice;
}

void Mixer::SetVolume(Voice voice, float volume) {
  if (!Sounds(voice)) return;
  if (voice.channel == musicChannel) {
    Mix_VolumeMusic(Level(volume));
  } else {
    Mix_Volume(voice.channel, Level(volume));
  }
}

void Mixer::Stop(Voice voice) {
  if (!Sounds(voice)) return;
  if (voice.channel == musicChannel) {
    // Freeing the music also halts it.
    music.reset();
  } else {
    Mix_HaltChannel(voice.channel);
  }
}

void Mixer::SetQuiet(bool wanted) {
  // Removed first, so that repeated calls never stack the effect.
  Mix_UnregisterEffect(MIX_CHANNEL_POST, Silence);
  if (wanted) Mix_RegisterEffect(MIX_CHANNEL_POST, Silence, nullptr, nullptr);
}

}  // namespace Engine
