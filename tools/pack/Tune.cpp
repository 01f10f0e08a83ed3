#include "tools/pack/Tune.hpp"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <memory>
#include <numbers>
#include <rapidjson/document.h>
#include <stdexcept>
#include <vorbis/vorbisenc.h>

namespace Pack {
namespace {

constexpr int rate = 32000;
constexpr float quality = 0.15f;  // of the Ogg encoder, from -0.1 to 1
constexpr float loudest = 0.7f;
constexpr double tail = 1.5;  // seconds that a sound may ring on after its last beat

float Number(const rapidjson::Value& object, const char* name, float otherwise) {
  auto found = object.FindMember(name);
  return found == object.MemberEnd() ? otherwise : found->value.GetFloat();
}

/// One period, for it is read millions of times.
float Sine(double turns) {
  static const std::vector<float> table = [] {
    std::vector<float> values(4097);
    for (std::size_t i = 0; i < values.size(); ++i)
      values[i] = static_cast<float>(std::sin(2 * std::numbers::pi * static_cast<double>(i) / 4096));
    return values;
  }();
  const double at = (turns - std::floor(turns)) * 4096;
  const auto i = static_cast<std::size_t>(at);
  const auto part = static_cast<float>(at - static_cast<double>(i));
  return table[i] + (table[i + 1] - table[i]) * part;
}

/// Repeats what it heard some time ago, more quietly each time.
class Echo {
 public:
  Echo(int samples, float keeps) : heard(static_cast<std::size_t>(samples)), keeps(keeps) {}
  float operator()(float sound) {
    float& slot = heard[at];
    at = (at + 1) % heard.size();
    const float old = slot;
    dull += 0.6f * (old - dull);  // walls swallow the high tones
    slot = sound + dull * keeps;
    return old;
  }

 private:
  std::vector<float> heard;
  std::size_t at = 0;
  float keeps, dull = 0;
};

void Require(bool worked) {
  if (!worked) throw std::runtime_error("the sound can't be encoded");
}

}  // namespace

Tune::Tune(std::string_view description) {
  rapidjson::Document tune;
  tune.Parse(description.data(), description.size());
  for (auto& [name, given] : tune["instruments"].GetObject()) {
    Instrument& made = instruments[name.GetString()];
    for (auto& partial : given["partials"].GetArray()) made.partials.push_back(partial.GetFloat());
    for (auto [field, key] : {std::pair{&Instrument::noise, "noise"},
                              {&Instrument::dark, "dark"},
                              {&Instrument::attack, "attack"},
                              {&Instrument::release, "release"},
                              {&Instrument::fade, "fade"},
                              {&Instrument::dulls, "dulls"},
                              {&Instrument::detune, "detune"},
                              {&Instrument::vibrato, "vibrato"},
                              {&Instrument::depth, "depth"},
                              {&Instrument::glide, "glide"}})
      made.*field = Number(given, key, made.*field);
  }
  for (auto& note : tune["notes"].GetArray())
    notes.push_back({&instruments.at(note["instrument"].GetString()), note["start"].GetDouble(),
                     note["length"].GetDouble(), note["pitch"].GetDouble(), note["volume"].GetFloat(),
                     note["pan"].GetFloat()});
  length = tune["length"].GetDouble();
  loops = tune["loops"].GetBool();
  room = tune["room"].GetFloat();
}

void Tune::Play(const Note& note, Sides& sound) const {
  const Instrument& how = *note.instrument;
  const std::size_t size = sound[0].size();
  const auto start = static_cast<std::size_t>(note.start * rate);
  const auto count = static_cast<std::size_t>((note.length + how.release) * rate);
  const float left = std::sqrt((1 - note.pan) / 2), right = std::sqrt((1 + note.pan) / 2);
  const int voices = how.detune > 0 ? 2 : 1;
  std::uint32_t dice = 12345 + static_cast<std::uint32_t>(start);
  double turns[2] = {0, 0.3};
  float breath = 0;
  for (std::size_t i = 0; i < count; ++i) {
    // What rings on after the end of a loop belongs to its start.
    const std::size_t at = loops ? (start + i) % size : start + i;
    if (at >= size) break;
    const double time = static_cast<double>(i) / rate;
    const double gone = how.fade > 0 ? time / how.fade : 0;
    double loud = std::min(1.0, time / how.attack) * std::exp(-5 * gone);
    if (time > note.length) loud *= std::pow(1 - (time - note.length) / how.release, 2);

    const double shake = how.depth * std::min(1.0, 2 * time) * Sine(how.vibrato * time);
    const double bend = std::pow(how.glide, std::min(1.0, gone));
    double value = 0;
    for (int voice = 0; voice < voices; ++voice) {
      const double off = shake + (voice ? how.detune : 0);
      turns[voice] += note.pitch * bend * std::exp2(off / 1200) / rate;
      for (std::size_t k = 0; k < how.partials.size(); ++k) {
        const double tone = static_cast<double>(k + 1);
        if (how.partials[k] == 0 || note.pitch * tone > 0.45 * rate) continue;
        value += how.partials[k] * Sine(turns[voice] * tone) *
                 std::exp(-4 * gone * how.dulls * static_cast<double>(k)) / voices;
      }
    }
    if (how.noise > 0) {
      dice = dice * 1664525 + 1013904223;
      const float white = static_cast<float>(dice >> 8) / (1 << 23) - 1;
      breath += std::min(1.0f, how.dark / rate * 3) * (white - breath);
      value += how.noise * breath;
    }
    const auto heard = static_cast<float>(value * loud) * note.volume;
    sound[0][at] += heard * left;
    sound[1][at] += heard * right;
  }
}

/// Four echoes a side, of lengths that never meet.
void Tune::AddRoom(Sides& sound) const {
  for (int side = 0; side < 2; ++side) {
    auto& samples = sound[static_cast<std::size_t>(side)];
    std::array echoes{Echo(811 + 17 * side, 0.78f), Echo(929 + 17 * side, 0.76f),
                      Echo(1031 + 17 * side, 0.74f), Echo(1117 + 17 * side, 0.72f)};
    std::vector<float> wet(samples.size());
    // A loop's end still sounds in the room when it begins again.
    for (int pass = 0; pass < (loops ? 2 : 1); ++pass)
      for (std::size_t i = 0; i < samples.size(); ++i) {
        wet[i] = 0;
        for (auto& echo : echoes) wet[i] += echo(samples[i]) / 4;
      }
    for (std::size_t i = 0; i < samples.size(); ++i) samples[i] += room * wet[i];
  }
}

Tune::Sides Tune::Render() const {
  const auto size = static_cast<std::size_t>((length + (loops ? 0 : tail)) * rate);
  Sides sound{std::vector<float>(size), std::vector<float>(size)};
  for (auto& note : notes) Play(note, sound);
  AddRoom(sound);
  if (!loops) {  // nobody hears the rest
    auto silent = [&](std::size_t i) { return std::abs(sound[0][i]) + std::abs(sound[1][i]) < 0.002f; };
    std::size_t end = size;
    while (end > 1 && silent(end - 1)) --end;
    for (auto& side : sound) side.resize(end);
  }
  float peak = 0;
  for (auto& side : sound)
    for (float sample : side) peak = std::max(peak, std::abs(sample));
  for (auto& side : sound)
    for (float& sample : side) sample *= loudest / std::max(peak, loudest);
  return sound;
}

std::string Tune::Ogg() const {
  const Sides sound = Render();
  vorbis_info info;
  vorbis_info_init(&info);
  const std::unique_ptr<vorbis_info, decltype(&vorbis_info_clear)> ownsInfo(&info, vorbis_info_clear);
  Require(vorbis_encode_init_vbr(&info, 2, rate, quality) == 0);
  vorbis_dsp_state state;
  vorbis_analysis_init(&state, &info);
  const std::unique_ptr<vorbis_dsp_state, decltype(&vorbis_dsp_clear)> ownsState(&state, vorbis_dsp_clear);
  vorbis_block block;
  vorbis_block_init(&state, &block);
  const std::unique_ptr<vorbis_block, decltype(&vorbis_block_clear)> ownsBlock(&block, vorbis_block_clear);
  ogg_stream_state stream;
  ogg_stream_init(&stream, 1);
  const std::unique_ptr<ogg_stream_state, decltype(&ogg_stream_clear)> ownsStream(&stream, ogg_stream_clear);

  std::string file;
  ogg_page page;
  const auto take = [&](auto next) {
    while (next(&stream, &page) != 0) {
      file.append(reinterpret_cast<char*>(page.header), static_cast<std::size_t>(page.header_len));
      file.append(reinterpret_cast<char*>(page.body), static_cast<std::size_t>(page.body_len));
    }
  };
  vorbis_comment comment;
  vorbis_comment_init(&comment);
  ogg_packet headers[3];
  vorbis_analysis_headerout(&state, &comment, &headers[0], &headers[1], &headers[2]);
  vorbis_comment_clear(&comment);
  for (auto& header : headers) ogg_stream_packetin(&stream, &header);
  take(ogg_stream_flush);

  const auto encode = [&] {
    ogg_packet packet;
    while (vorbis_analysis_blockout(&state, &block) == 1) {
      vorbis_analysis(&block, nullptr);
      vorbis_bitrate_addblock(&block);
      while (vorbis_bitrate_flushpacket(&state, &packet) != 0) {
        ogg_stream_packetin(&stream, &packet);
        take(ogg_stream_pageout);
      }
    }
  };
  constexpr std::size_t chunk = 4096;
  for (std::size_t at = 0; at < sound[0].size(); at += chunk) {
    const std::size_t count = std::min(chunk, sound[0].size() - at);
    float** buffer = vorbis_analysis_buffer(&state, static_cast<int>(count));
    for (std::size_t side = 0; side < 2; ++side) std::copy_n(&sound[side][at], count, buffer[side]);
    vorbis_analysis_wrote(&state, static_cast<int>(count));
    encode();
  }
  vorbis_analysis_wrote(&state, 0);
  encode();
  take(ogg_stream_flush);
  return file;
}

}  // namespace Pack
