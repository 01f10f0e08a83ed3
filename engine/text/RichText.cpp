/*
 * Splits a text with tags into symbols, each with the index of its style, and cuts such texts
 * without breaking their tags. Walk goes through the text once, keeps the list of open tags and
 * reports characters, pictures and style changes to callbacks. The constructor turns these into
 * symbols and styles; Head and Tail walk up to the cut with empty callbacks, just to learn which
 * tags are open there. Opening tags that are refused stay in the text as plain characters.
 */
#include "engine/text/RichText.hpp"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <functional>

#include "engine/core/Utf8.hpp"

namespace Engine {
namespace {

// Both views point into the text that was read, so a tag mustn't outlive it. The constructor also
// uses the start of whole to work out where a picture stands.
struct Tag {
  enum class Kind { None, Color, Bold, Size, Link, Picture };
  Kind kind = Kind::None;
  bool closes = false;
  std::string_view value, whole;
};

Tag ReadTag(std::string_view text, std::size_t at) {
  constexpr std::size_t longest = 200;
  constexpr std::array kinds{std::pair{"color", Tag::Kind::Color}, std::pair{"b", Tag::Kind::Bold},
                             std::pair{"size", Tag::Kind::Size}, std::pair{"link", Tag::Kind::Link},
                             std::pair{"sprite", Tag::Kind::Picture}};
  // The search ends after 200 bytes, so a text full of opening brackets doesn't have its whole
  // rest searched for each one. For a size tag with the value 40, end is 8, inner has 7 bytes and
  // whole has 9.
  std::size_t end = text.substr(at, longest).find('>');
  if (end == text.npos) return {};
  std::string_view inner = text.substr(at + 1, end - 1);
  Tag tag;
  tag.whole = text.substr(at, end + 1);
  tag.closes = inner.starts_with('/');
  if (tag.closes) inner.remove_prefix(1);
  std::size_t equals = inner.find('=');
  std::string_view name = inner.substr(0, equals);
  if (equals != inner.npos) tag.value = inner.substr(equals + 1);
  if (name == "sprite name") name = "sprite";
  if (tag.value.size() >= 2 && tag.value.front() == '"' && tag.value.back() == '"')
    tag.value = tag.value.substr(1, tag.value.size() - 2);
  for (auto& [word, kind] : kinds)
    if (name == word) tag.kind = kind;
  bool needsValue = tag.kind != Tag::Kind::Bold && !tag.closes;
  // Refuses a colour, size, link or picture without a value, and also a bold or closing tag with
  // one.
  if (needsValue == tag.value.empty()) return {};
  return tag;
}

std::optional<Color> ReadColor(std::string_view value) {
  if (const auto shade = RichText::shades.find(value); shade != RichText::shades.end()) return shade->second;
  if (!value.starts_with('#') || (value.size() != 7 && value.size() != 9)) return {};
  std::uint32_t bits = 0;
  auto [end, error] = std::from_chars(value.data() + 1, value.data() + value.size(), bits, 16);
  if (error != std::errc() || end != value.data() + value.size()) return {};
  // Six digits get an opaque alpha: FF8000 becomes FF8000FF, from which the parts are taken from
  // the top byte down.
  if (value.size() == 7) bits = bits << 8 | 0xff;
  auto part = [&](int shift) { return static_cast<float>(bits >> shift & 0xff) / 255; };
  return Color{part(24), part(16), part(8), part(0)};
}

/// Units, or a percentage.
std::optional<float> ReadSize(std::string_view value) {
  float number = 0;
  const auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), number);
  if (error != std::errc() || !std::isfinite(number)) return {};
  // The clamp covers percentages as well, and it keeps a tag's size from being 0, which in Style
  // means that none was set.
  return std::clamp(number, 1.0f, 500.0f);
}

/// Walks a text and tells of its tags and characters.
class Walk {
 public:
  std::vector<Tag> open;
  std::function<void()> onStyle = [] {};
  std::function<void(char32_t character, std::size_t from)> onCharacter;
  std::function<void(const Tag&)> onPicture;

  void Run(std::string_view text, bool tags) {
    for (std::size_t at = 0; at < text.size();) {
      if (tags && text[at] == '<' && Take(text, at)) continue;
      std::size_t from = at;
      onCharacter(Utf8::Next(text, at), from);
    }
  }

 private:
  bool Take(std::string_view text, std::size_t& at) {
    Tag tag = ReadTag(text, at);
    if (tag.kind == Tag::Kind::None) return false;
    constexpr std::size_t deepest = 32;  // players' texts come here, and each tag looks at all that are open
    if (!tag.closes && tag.kind != Tag::Kind::Picture && open.size() >= deepest) return false;
    // Values are checked before anything is consumed, so a bad one leaves the tag visible as text,
    // and the constructor may dereference the result of ReadSize.
    if (tag.kind == Tag::Kind::Color && !tag.closes && !ReadColor(tag.value)) return false;
    if (tag.kind == Tag::Kind::Size && !tag.closes && !ReadSize(tag.value)) return false;
    at += tag.whole.size();
    if (tag.kind == Tag::Kind::Picture) {
      if (!tag.closes) onPicture(tag);
    } else if (!tag.closes) {
      open.push_back(tag);
      onStyle();
    } else {
      // Ends the last one of its kind; one that ends nothing is left out.
      auto last = std::find_if(open.rbegin(), open.rend(), [&](const Tag& t) { return t.kind == tag.kind; });
      // The base of a reverse iterator lies one element further on, hence std::next. Tags may
      // close out of order: ending bold inside a later colour leaves the colour open.
      if (last != open.rend()) open.erase(std::next(last).base());
      onStyle();
    }
    return true;
  }
};

std::string_view EndOf(const Tag& tag) {
  switch (tag.kind) {
    case Tag::Kind::Color:
      return "</color>";
    case Tag::Kind::Bold:
      return "</b>";
    case Tag::Kind::Size:
      return "</size>";
    case Tag::Kind::Link:
      return "</link>";
    default:
      return "";
  }
}

}  // namespace

std::map<std::string, Color, std::less<>> RichText::shades;

RichText::RichText(std::string_view text, bool tags) {
  Walk walk;
  std::uint16_t style = 0;
  // Builds the style anew from the open tags, outermost first, so inner ones win and closing one
  // brings back what was outside it. Units and percentages are kept apart: 40 and 50% together
  // give 20 in either order, while a second percentage replaces the first.
  walk.onStyle = [&] {
    Style now;
    for (const Tag& tag : walk.open) {
      if (tag.kind == Tag::Kind::Color) now.color = ReadColor(tag.value);
      if (tag.kind == Tag::Kind::Bold) now.bold = true;
      if (tag.kind == Tag::Kind::Link) {
        auto known = std::find(links.begin(), links.end(), tag.value);
        now.link = static_cast<int>(known - links.begin());
        if (known == links.end()) links.emplace_back(tag.value);
      }
      if (tag.kind != Tag::Kind::Size) continue;
      const float number = *ReadSize(tag.value);
      if (tag.value.ends_with('%')) {
        now.factor = number / 100;
      } else {
        now.size = number;
      }
    }
    auto known = std::find(styles.begin(), styles.end(), now);
    style = static_cast<std::uint16_t>(known - styles.begin());
    if (known == styles.end()) styles.push_back(now);
  };
  walk.onCharacter = [&](char32_t character, std::size_t from) {
    if (character == '\r') return;
    symbols.push_back({character, style, -1, static_cast<std::uint32_t>(from)});
  };
  walk.onPicture = [&](const Tag& tag) {
    pictures.emplace_back(tag.value);
    symbols.push_back({0xFFFC, style, static_cast<std::int16_t>(pictures.size() - 1),
                       static_cast<std::uint32_t>(tag.whole.data() - text.data())});
  };
  walk.Run(text, tags);
}

int RichText::Length(std::string_view text) { return static_cast<int>(RichText(text).symbols.size()); }

std::string RichText::Head(std::string_view text, int count) {
  RichText whole(text);
  if (count <= 0) return "";
  if (static_cast<std::size_t>(count) >= whole.symbols.size()) return std::string(text);
  // Cuts at the byte where the first symbol left out begins. Two characters of a bold "abc" give
  // the opening tag and "ab"; the walk then finds bold still open, and its end tag is added.
  // Several are closed innermost first.
  std::string_view head = text.substr(0, whole.symbols[static_cast<std::size_t>(count)].from);
  Walk walk;
  walk.onCharacter = [](char32_t, std::size_t) {};
  walk.onPicture = [](const Tag&) {};
  walk.Run(head, true);
  std::string result(head);
  for (auto tag = walk.open.rbegin(); tag != walk.open.rend(); ++tag) result += EndOf(*tag);
  return result;
}

std::string RichText::Tail(std::string_view text, int count) {
  RichText whole(text);
  if (count <= 0) return std::string(text);
  if (static_cast<std::size_t>(count) >= whole.symbols.size()) return "";
  std::size_t from = whole.symbols[static_cast<std::size_t>(count)].from;
  Walk walk;
  walk.onCharacter = [](char32_t, std::size_t) {};
  walk.onPicture = [](const Tag&) {};
  walk.Run(text.substr(0, from), true);
  std::string result;
  // Repeats the opening tags outermost first and word for word, so they keep their values and
  // inner ones still overrule outer ones.
  for (const Tag& tag : walk.open) result += tag.whole;
  return result += text.substr(from);
}

}  // namespace Engine
