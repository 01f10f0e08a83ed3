#include "tools/pack/Animation.hpp"

#include "engine/animation/AnimationController.hpp"
#include "engine/assets/Archive.hpp"

namespace Pack {
namespace {

using Engine::AnimationClip;
using rapidjson::Value;

/// Empty tables of a script are objects.
template <class F>
void Each(const Value& list, F&& visit) {
  if (!list.IsArray()) return;
  for (auto& one : list.GetArray()) visit(one);
}

std::uint64_t Bits(const Value& numbers) {
  std::uint64_t bits = 0;
  Each(numbers, [&](auto& number) { bits |= std::uint64_t{1} << number.GetInt(); });
  return bits;
}

Engine::Poses ToPoses(const Value& parts, const Value& places) {
  Engine::Poses poses;
  Each(parts, [&](auto& part) {
    const Engine::Color color{part[2].GetFloat(), part[3].GetFloat(), part[4].GetFloat()};
    poses.parts.push_back(
        {static_cast<std::uint8_t>(part[0].GetInt()), static_cast<std::uint8_t>(part[1].GetInt()), color});
  });
  if (!places.IsArray()) return poses;
  for (rapidjson::SizeType i = 0; i < places.Size(); i += 7) {
    const auto number = [&](rapidjson::SizeType n) { return places[i + n].GetFloat(); };
    poses.places.push_back(
        {{number(0), number(1)}, {number(2), number(3)}, {number(4), number(5)}, number(6)});
  }
  return poses;
}

AnimationClip ToClip(const Value& given) {
  AnimationClip clip;
  clip.name = given["name"].GetString();
  clip.tag = given["tag"].GetString();
  clip.layer = given["layer"].GetString();
  clip.next = given["next"].GetString();
  clip.seconds = given["seconds"].GetFloat();
  clip.loops = given["loops"].GetBool();
  clip.varied = given["varied"].GetBool();
  clip.shows = Bits(given["shows"]);
  clip.hides = Bits(given["hides"]);
  clip.poses = ToPoses(given["parts"], given["places"]);
  auto& sorting = given["sorting"];
  clip.sortingOffset = {sorting[0].GetFloat(), sorting[1].GetFloat(), sorting[2].GetFloat()};
  return clip;
}

}  // namespace

std::string AnimationBytes(const Value& set) {
  Engine::AnimationController controller;
  Each(set["clips"], [&](auto& clip) { controller.clips.push_back(ToClip(clip)); });
  Each(set["triggers"], [&](auto& trigger) {
    controller.triggers.push_back({trigger[0].GetString(), trigger[1].GetString()});
  });
  controller.hidden = Bits(set["hidden"]);
  controller.Check();
  Engine::ArchiveWriter archive;
  archive(controller);
  return archive.bytes;
}

}  // namespace Pack
