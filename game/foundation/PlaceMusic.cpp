/*
 * Swaps the background music for a place's own piece and brings the earlier sound back at the end,
 * if that piece is still playing.
 */
#include "game/foundation/PlaceMusic.hpp"

#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AudioManager.hpp"

namespace Global {

void PlaceMusic::Play(const std::string& piece) {
  HOTFIX(this, piece);
  const auto playing = Playing();
  // A repeated Play of the same piece must not store it as its own predecessor, or End would
  // return to it.
  if (!playing || playing->name != piece) before = playing;
  own = piece;
  AudioManager::PlayAudioSource_0(piece);
}

void PlaceMusic::End() {
  HOTFIX(this);
  if (const auto playing = Playing(); playing && playing->name == own)
    AudioManager::PlayAudioSource_0(before);
}

std::shared_ptr<Engine::Sound> PlaceMusic::Playing() {
  HOTFIX_RETURN(std::shared_ptr<Engine::Sound>);
  const auto source = AudioManager::GetAppointAudioSource(PlayMusicType::BgMusic);
  return source ? source->clip : nullptr;
}

}  // namespace Global
