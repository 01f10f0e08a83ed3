#pragma once
#include <cstdint>
#include <vector>

namespace Control {

/// What the game asks the server to know its state, feature by feature: StateList.cpp. Whoever enters the
/// game goes through this list, and so does every link that comes back: of what was under way when it was
/// lost, only the server knows what has come.
class StateList {
 public:
  struct Line {
    const char* feature;
    void (*ask)();
    std::int32_t reply;    // its id
    bool isDaily = false;  // counts anew each day
  };

  /// What the restaurants are built from. The loading form asks one after the other, for some replies need
  /// what earlier ones brought.
  static const std::vector<Line>& Loading();
  /// What is asked when the hub opens; none waits for another.
  static const std::vector<Line>& Hub();

  static void AskForHub();
  /// What a new day changes.
  static void AskForDay();
  /// Everything anew, in the order of the list.
  static void AskAgain();
  /// The ids of all replies.
  static std::vector<std::int32_t> Replies();
};

}  // namespace Control
