#pragma once
#include <array>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace Pack {

/// Music or a sound as notes, played here by instruments that are a few numbers each.
class Tune {
 public:
  /// From the JSON text that the script of the sounds makes.
  explicit Tune(std::string_view description);
  /// As an Ogg file, always the same for the same notes.
  std::string Ogg() const;

 private:
  struct Instrument {
    std::vector<float> partials;  // how loud the tones are that make a note, the lowest first
    float noise = 0;              // how loud breath or brush is
    float dark = 8000;            // above this frequency the noise is dull
    float attack = 0, release = 0;
    float fade = 0;     // seconds until a plucked note has all but gone; 0: it lasts
    float dulls = 0;    // how much sooner the high partials go
    float detune = 0;   // a second voice, this many hundredths of a half tone beside the first
    float vibrato = 0;  // times a second
    float depth = 0;    // of the vibrato, in hundredths of a half tone
    float glide = 1;    // where the pitch goes within the fade, as a factor
  };
  struct Note {
    const Instrument* instrument;
    double start, length, pitch;
    float volume, pan;
  };
  using Sides = std::array<std::vector<float>, 2>;

  void Play(const Note& note, Sides& sound) const;
  void AddRoom(Sides& sound) const;
  Sides Render() const;

  std::map<std::string, Instrument> instruments;
  std::vector<Note> notes;
  double length;
  bool loops;
  float room;  // how much of it comes back from the walls
};

}  // namespace Pack
