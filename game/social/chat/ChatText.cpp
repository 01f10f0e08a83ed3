#include "game/social/chat/ChatText.hpp"

#include <algorithm>
#include <string_view>

#include "engine/core/Pattern.hpp"
#include "engine/core/Utf8.hpp"
#include "engine/graphics/PictureSet.hpp"
#include "engine/reflect/Hotfix.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/SysDefine.hpp"
#include "game/model/Tables.hpp"
#include "game/model/rows/IExpression.hpp"

namespace Control {

using Global::SysDefine;

namespace {

constexpr std::int32_t isBig = 1;

/// The small picture whose name the text begins with.
std::shared_ptr<Model::IExpression> EmojiAt(std::string_view text) {
  if (!text.starts_with('[')) return nullptr;
  const auto all = Model::Rows<Model::IExpression>();
  const auto found = std::ranges::find_if(all, [&](const auto& row) {
    return row->id_type_output != isBig && !row->desc.empty() && text.starts_with(row->desc);
  });
  return found == all.end() ? nullptr : *found;
}

/// `<link=form>words</link>` at the beginning of a text, if it leads where it may.
struct Link {
  std::string form, words;
  std::size_t length = 0;  // 0: there is none

  explicit Link(std::string_view text) {
    constexpr std::string_view opening = "<link=", closing = "</link>";
    const auto end = text.starts_with(opening) ? text.find('>') : text.npos;
    const auto close = text.find(closing);
    if (end == text.npos || close == text.npos || close < end) return;
    form = text.substr(opening.size(), end - opening.size());
    words = text.substr(end + 1, close - end - 1);
    if (ChatText::CanLinkTo(form)) length = close + closing.size();
  }
};

}  // namespace

std::string ChatText::Marked(const std::string& text) {
  HOTFIX_RETURN(std::string, text);
  std::string marked;
  for (std::size_t at = 0; at < text.size();) {
    const auto rest = std::string_view(text).substr(at);
    if (const auto emoji = EmojiAt(rest)) {
      marked += "<sprite=" + emoji->pic + ">";
      at += emoji->desc.size();
    } else if (const Link link(text[at] == '<' ? rest : ""); link.length > 0) {
      marked += "<link=" + link.form + "><color=#DD7226>" + Plain(link.words) + "</color></link>";
      at += link.length;
    } else {
      marked += Plain({text[at++]});
    }
  }
  return marked;
}

std::string ChatText::Plain(std::string text) {
  HOTFIX_RETURN(std::string, text);
  for (std::size_t at = 0; (at = text.find('<', at)) != text.npos;) text.replace(at, 1, "＜");
  return text;
}

std::shared_ptr<Engine::PictureSet> ChatText::Pictures() {
  HOTFIX_RETURN(std::shared_ptr<Engine::PictureSet>);
  static std::weak_ptr<Engine::PictureSet> shared;  // as long as a text shows them
  if (auto known = shared.lock()) return known;
  auto made = std::make_shared<Engine::PictureSet>();
  using namespace AssetBundleFW;
  for (const auto& row : Model::Rows<Model::IExpression>())
    if (row->id_type_output != isBig)
      made->pictures[row->pic] =
          AssetBundleMgr::GetInstance().LoadAssetSprite(AB_Define::AB_TEXTURES_UI, row->pic, false, nullptr);
  shared = made;
  return made;
}

std::shared_ptr<Model::IExpression> ChatText::BigEmoji(const std::string& number) {
  HOTFIX_RETURN(std::shared_ptr<Model::IExpression>, number);
  constexpr std::size_t mostDigits = 9;
  const bool isNumber = !number.empty() && number.size() <= mostDigits &&
                        std::ranges::all_of(number, [](char c) { return c >= '0' && c <= '9'; });
  const auto row = isNumber ? Model::Row<Model::IExpression>(SysDefine::TAB_EXPRESSION + number) : nullptr;
  return row && row->id_type_output == isBig ? row : nullptr;
}

bool ChatText::CanLinkTo(const std::string& form) {
  HOTFIX_RETURN(bool, form);
  return form == "MailUIForm" || form == "FoodMatRequestUIForm";
}

std::string ChatText::Received(const std::string& text) {
  HOTFIX_RETURN(std::string, text);
  std::size_t end = 0;
  for (std::int32_t count = 0; end < text.size() && count < longest; ++count) Engine::Utf8::Next(text, end);
  std::string clean = Engine::Utf8::Clean(std::string_view(text).substr(0, end));
  std::ranges::replace_if(
      clean, [](unsigned char c) { return c < ' '; }, ' ');
  return clean;
}

std::int32_t ChatText::Length(const std::string& text) {
  HOTFIX_RETURN(std::int32_t, text);
  std::int32_t units = 0;
  for (std::size_t at = 0; at < text.size();) units += Engine::Utf8::Next(text, at) > 0xFFFF ? 2 : 1;
  return units;
}

bool ChatText::IsBlank(const std::string& text) {
  HOTFIX_RETURN(bool, text);
  static const Engine::Pattern letter("\\S");
  return !letter.IsIn(Engine::Utf8::Clean(text));
}

}  // namespace Control
