#pragma once
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"

namespace Engine {
class PictureSet;
}
namespace Model {
struct IExpression;
}

namespace Control {

/// What players write to each other: there may be small pictures and links in it, and nothing else that a
/// text can do.
class ChatText {
 public:
  /// For a label that has Pictures().
  static std::string Marked(const std::string& text);
  /// Its letters only, even where there are tags.
  static std::string Plain(std::string text);
  static std::shared_ptr<Engine::PictureSet> Pictures();

  /// A large picture by its number, as it travels; none when this version doesn't know it.
  static Engine::OrNone<std::shared_ptr<Model::IExpression>> BigEmoji(const std::string& number);
  /// The forms to which a link may lead. Others need to be told what to show.
  static bool CanLinkTo(const std::string& form);

  /// What a server passes on may be endless, or no text at all.
  static std::string Received(const std::string& text);
  /// As the limit of a line counts: in units of UTF-16.
  static std::int32_t Length(const std::string& text);
  /// Whether there is nothing to read in it.
  static bool IsBlank(const std::string& text);
  static constexpr std::int32_t longest = 200;
};

}  // namespace Control
