/*
 * Turns qualities and work states into what the player sees: names of frame pictures, coloured
 * text, and the icon and label for a card's work. Pictures go through SetIcon, which loads them by
 * name from the bundle of icons. Both work helpers read one table, so a state's icon and name are
 * kept side by side.
 */
#include <charconv>

#include "engine/graphics/Image.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/text/Label.hpp"

#include "game/foundation/AB_Define.hpp"
#include "game/foundation/AssetBundleMgr.hpp"
#include "game/foundation/Debugger.hpp"
#include "game/foundation/SysHelper.hpp"
#include "game/model/rows/ICard.hpp"
#include "game/model/rows/IItem.hpp"
#include "game/model/rows/ILanguage.hpp"
#include "game/ui/UIHelps.hpp"

namespace UIFW {

using Global::Debugger;

namespace {

/// How a card's work shows; none for what has no mark.
struct WorkMark {
  // Compared by value and not used as an index, so the states may leave gaps, as between 4 and 99.
  std::int32_t workState;
  const char* icon;
  // Points to a member of the language row, not to a text: the words are read when a label is
  // filled.
  std::string Model::ILanguage::*name;
};
// States 1 and 2 share an icon but differ in name.
constexpr WorkMark workMarks[] = {
    {0, "post_tab_1", &Model::ILanguage::language2712}, {1, "post_tab_2", &Model::ILanguage::language2713},
    {2, "post_tab_2", &Model::ILanguage::language2714}, {3, "post_tab_3", &Model::ILanguage::language2715},
    {4, "post_tab_4", &Model::ILanguage::language2716}, {99, "post_tab_99", &Model::ILanguage::language2736},
};
// Gives null for a state without a row, so callers must check the result.
const WorkMark* MarkOf(std::int32_t workState) {
  for (auto& mark : workMarks)
    if (mark.workState == workState) return &mark;
  return nullptr;
}

}  // namespace

void UIHelps::SetIcon(Engine::Image& image, const std::string& name) {
  HOTFIX(image, name);
  using namespace AssetBundleFW;
  if (name.empty()) return;
  // When the load brings nothing, the image keeps the picture it had.
  if (const auto picture = AssetBundleMgr::GetInstance().LoadAssetSprite(
          AB_Define::AB_TEXTURES_ICON, name, false, &UIHelps::LoadAssetReportErrors))
    image.picture = picture;
}

void UIHelps::ColorAssiForItem(const Model::IItem& item, Engine::Image& image) {
  HOTFIX(item, image);
  if (item.color < 1 || item.color > 5)
    return Debugger::LogError("未定义当前品质：" + std::to_string(item.color));
  SetIcon(image, GetItemFrame(item.color));
}

void UIHelps::ColorAssiForCard(const Model::ICard& card, Engine::Image& image) {
  HOTFIX(card, image);
  // Cards begin at quality 2, items at 1. A card outside the range is logged, and its image stays
  // as it was.
  if (card.color < 2 || card.color > 5)
    return Debugger::LogError("未定义当前品质：" + std::to_string(card.color));
  SetIcon(image, GetCardFrame(card.color));
}

std::string UIHelps::GetItemFrame(std::int32_t quality) {
  HOTFIX_RETURN(std::string, quality);
  return "color_" + std::to_string(quality);
}

std::string UIHelps::GetEquipFrame(std::int32_t quality) {
  HOTFIX_RETURN(std::string, quality);
  return "color_equip_" + std::to_string(quality);
}

std::string UIHelps::GetCardFrame(std::int32_t quality) {
  HOTFIX_RETURN(std::string, quality);
  return "color_card_" + std::to_string(quality);
}

std::string UIHelps::GetIconCardFrame(std::int32_t quality) {
  HOTFIX_RETURN(std::string, quality);
  return "color_mgr_" + std::to_string(quality);
}

std::string UIHelps::GetColor(std::int32_t quality, const std::string& text) {
  HOTFIX_RETURN(std::string, quality, text);
  static constexpr const char* colors[] = {"4BFF53", "09E5FF", "EE61FF", "FF9231", "FF5B3B"};
  // Another quality gives the text back without a colour; the check also keeps the index below
  // within the table, where quality 1 is at 0.
  if (quality < 1 || quality > 5) return text;
  return std::string("<color=#") + colors[quality - 1] + ">" + text + "</color>";
}

Engine::Color UIHelps::HexToColor(const std::string& hex) {
  HOTFIX_RETURN(Engine::Color, hex);
  // Reads two digits from `at` as one channel: FF is 255 and gives 1, 80 is 128 and gives about
  // 0.5. A pair that would run past the end gives 0, so FF92 has no blue.
  const auto part = [&](std::size_t at) {
    int value = 0;
    if (at + 2 <= hex.size()) std::from_chars(hex.data() + at, hex.data() + at + 2, value, 16);
    return static_cast<float>(value) / 255;
  };
  // The digits are counted from the first character, so the text must come without a leading sign.
  // The colour is opaque.
  return {part(0), part(2), part(4), 1};
}

void UIHelps::SetCardStaffStateImage(std::int32_t workState, Engine::Image& image) {
  HOTFIX(workState, image);
  // A state without a mark leaves the old icon in place.
  if (auto* mark = MarkOf(workState)) SetIcon(image, mark->icon);
}

void UIHelps::SetCardStaffStateName(std::int32_t workState, Engine::Label& label) {
  HOTFIX(workState, label);
  const auto* mark = MarkOf(workState);
  // Picks the text that the mark's member pointer names out of the current language row.
  if (mark) label.text = (*Global::SysHelper::GetLanguage()).*mark->name;
}

// Handed by SetIcon to the asset loader as a callback; all it does is log.
void UIHelps::LoadAssetReportErrors() {
  HOTFIX();
  Debugger::LogError("严重错误：指定 AB 包尚未加载！");
}

}  // namespace UIFW
