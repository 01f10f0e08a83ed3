#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/reflect/OrNone.hpp"

#include "game/model/IdMap.hpp"

namespace Model {
struct IFunction;
}
namespace UIFW {
class BaseUIForm;
}

namespace Control {

/// What the player's level and month and year cards allow.
class PrivilegeHelper {
 public:
  /// A feature by its key in the configuration, such as "monthCard"; none when there is no such feature.
  static Engine::OrNone<std::shared_ptr<Model::IFunction>> FindFunction(const std::string& key);
  /// What a feature tells the player about itself, line by line; empty when there is no such feature.
  static std::string Describe(const std::string& key);
  /// Whether the player may use a feature: by level, or early by a card that lasts still.
  static bool CheckPrivilege(const std::shared_ptr<Model::IFunction>& function);
  /// Tells the player how to get a privilege. `isJump`: and leads to the month cards, on request. `form` is
  /// the one that asks, for scripts that replace this.
  static void GotoPrivilege(const UIFW::BaseUIForm* form, const std::shared_ptr<Model::IFunction>& privilege,
                            bool isJump);
  /// From the text that the server sends for a player's cards: when each card ends, by its id.
  static Model::IdMap<std::int32_t> ParseMonthCard(const std::string& monthCardMapStr);
};

}  // namespace Control
