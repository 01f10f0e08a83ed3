#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/scene/Node.hpp"

#include "game/foundation/DateTime.hpp"
#include "game/model/IdMap.hpp"

namespace Engine {
class Image;
class Label;
}  // namespace Engine
namespace Model {
struct ICard;
struct IFunction;
struct IItem;
}  // namespace Model

namespace UIFW {

class BaseUIForm;

/// Helpers for all forms. Each group has a source file of its own.
class UIHelps {
 public:
  // Nodes below a parent, by name.

  /// None when there is none. The parent itself never counts.
  static Engine::Ref<Engine::Node> FindTheChildNode(const Engine::Node& parent, std::string_view childName);
  template <class T>
  static Engine::Ref<T> GetTheChildNodeComponentScripts(const Engine::Node& parent,
                                                        std::string_view childName) {
    const auto child = FindTheChildNode(parent, childName);
    return child ? child->template Get<T>() : nullptr;
  }
  /// A new component in place of those of its class that the node has.
  template <class T>
  static Engine::Ref<T> AddChildNodeComponent(const Engine::Node& parent, std::string_view childName) {
    const auto child = FindTheChildNode(parent, childName);
    if (!child) return nullptr;
    for (auto& old : child->template GetAll<T>()) Engine::Node::Destroy(*old);
    return child->template Add<T>();
  }
  /// Moves a node to its new parent's origin, neither turned nor scaled.
  static void AddChildNodeToParentNode(Engine::Node& parent, Engine::Node& child);

  // Open forms, and ways from one to another. `form` is the one that asks, if there is one: no matter here,
  // it is for scripts that replace these.

  static bool CheckOpenUIForm(const std::string& uiFormName);
  static bool IsInFront(const std::string& uiFormName);
  static bool CheckInBattle();
  /// Closes the form in front.
  static void ReturnUpPage();
  /// Tries to get the lost connection back, for the player to see or quietly.
  static void ShowReconnectUIForm(bool isShowUI);
  static void GotoGetStuffPathUIForm(const BaseUIForm* form, int itemId);
  /// Shows what the player got: the rewards handed over last, or these.
  static void GoToGetRewardUIForm(const std::optional<Model::IdMap<std::int64_t>>& rewards = {});
  /// Jumps to a feature's form, if the player's level allows it.
  static void GotoTargetUIForm(const BaseUIForm* form, const std::shared_ptr<Model::IFunction>& function);
  static void GotoUIForm(const BaseUIForm* form, const std::shared_ptr<Model::IFunction>& function);
  /// Closes what lies over the hub, and opens the form on top of it.
  static void GotoUIForm(const BaseUIForm* form, const std::string& uiFormName);
  /// Whether the guild chat may send. Scripts can forbid it.
  static bool CheckSendGuildChat();

  // What floats up when a value has grown. Without a gain nothing is shown.

  static void ShowScoreChange(const BaseUIForm* form, int oldValue, int gain);
  static void ShowLikeChange(const BaseUIForm* form, int oldValue, int gain);
  static void ShowComfortChange(const BaseUIForm* form, int oldValue, int gain);
  /// Shows what waits on the board.
  static void ShowScoreChangeUIForm();

  // Sizes and places. Bars and lists hang by the middle of an edge, so their place follows from their size.

  /// A bar that shows a part of its maximum, from its left end or, reversed, from its right one.
  static void RectTransformSetUp(Engine::Rect& bar, float capacity, std::int32_t value, std::int32_t maximum,
                                 bool reverse);
  /// The content of a list that scrolls up and down: at least as high as the viewport.
  static void UpdateTransHeight(std::int32_t count, std::int32_t countPerLine, const Engine::Node& viewport,
                                Engine::Rect& content, std::int32_t top, std::int32_t itemHeight,
                                std::int32_t spacing, bool reverse);
  static void UpdateTransWidth(std::int32_t count, float displayWidth, Engine::Rect& content,
                               std::int32_t left, std::int32_t itemWidth, std::int32_t spacing, bool centred);
  static void UpdateVerticalLayout(std::int32_t lineCount, const Engine::Rect& viewport,
                                   Engine::Rect& content, std::int32_t top, std::int32_t itemHeight,
                                   std::int32_t spacing, bool centreTop);
  static void UpdateHorizontalLayout(const Engine::Rect& background, Engine::Rect& content,
                                     std::int32_t count, float itemWidth, float left, float spacing);
  /// Lowers what would lie under the display's cut-out.
  static void MoveByNotch(Engine::Node& node);
  /// Lowers only its upper edge.
  static void AdjustTopByNotch(Engine::Node& node);

  // Frames, colours and marks by quality (1 to 5) and by a card's work.

  /// Shows a picture of the bundle of icons.
  static void SetIcon(Engine::Image& image, const std::string& name);
  static void ColorAssiForItem(const Model::IItem& item, Engine::Image& image);
  static void ColorAssiForCard(const Model::ICard& card, Engine::Image& image);
  static std::string GetItemFrame(std::int32_t quality);
  static std::string GetEquipFrame(std::int32_t quality);
  static std::string GetCardFrame(std::int32_t quality);
  static std::string GetIconCardFrame(std::int32_t quality);
  /// The text in the quality's colour.
  static std::string GetColor(std::int32_t quality, const std::string& text);
  /// From six hexadecimal digits.
  static Engine::Color HexToColor(const std::string& hex);
  static void SetCardStaffStateImage(std::int32_t workState, Engine::Image& image);
  static void SetCardStaffStateName(std::int32_t workState, Engine::Label& label);

  // Time, as the game's own clock shows it wherever the player is.

  /// Fills a pattern with the hours within the day, minutes, seconds and whole days.
  static std::string TimeFormatConvert(std::int32_t seconds, const std::string& format);
  static Global::DateTime ConvertTimeStampToDateTime(std::int32_t seconds);
  static std::int32_t ConvertDateTimeToTimeStamp(const Global::DateTime& time);
  /// When the next day begins for the server, after a moment: at an hour that the tables set.
  static std::int32_t NextDay(std::int32_t seconds);

  static void LoadAssetReportErrors();
};

}  // namespace UIFW
