/*
 * Holds the macros behind the spare states: one declares a class, one defines its methods, and one
 * applies either of them to the fifteen names of a role. A header expands its list with the first,
 * and the source file expands the same list with the second.
 */
#pragma once
#include "game/restaurant/sim/AIState.hpp"

// Each kind of people has fifteen states more than the game uses. Downloaded scripts replace their methods,
// and hand them to somebody. Until then whoever is in one stands still.

#define DECLARE_SPARE_STATE(name, T)  \
  class name : public AIState<T> {    \
   public:                            \
    explicit name(T& _subject);       \
    void EnterState() final;          \
    void ExitState() final;           \
    void UpdateState(float dt) final; \
                                      \
   protected:                         \
    void NextMapNode() override;      \
    void OnArriveEnd() override;      \
  }

// UpdateState doesn't call Move, and OnArriveEnd sends no message, so a state left as it is never
// asks for a successor. NextMapNode alone goes on to the base class.
#define DEFINE_SPARE_STATE(name, T)                                       \
  name::name(T& _subject) : AIState(_subject) { HOTFIX(this, _subject); } \
  void name::EnterState() { HOTFIX(this); }                               \
  void name::ExitState() { HOTFIX(this); }                                \
  void name::UpdateState(float dt) { HOTFIX(this, dt); }                  \
  void name::NextMapNode() {                                              \
    HOTFIX(this);                                                         \
    AIState::NextMapNode();                                               \
  }                                                                       \
  void name::OnArriveEnd() { HOTFIX(this); }

// The role is pasted in front: Cook gives CookState1. The tenth name is passed whole because it
// doesn't follow the pattern everywhere, as with RichMan10. T isn't pasted, so it can be a
// qualified name.
#define SPARE_STATES(WRITE, role, T, tenth) \
  WRITE(role##State1, T);                   \
  WRITE(role##State2, T);                   \
  WRITE(role##State3, T);                   \
  WRITE(role##State4, T);                   \
  WRITE(role##State5, T);                   \
  WRITE(role##State6, T);                   \
  WRITE(role##State7, T);                   \
  WRITE(role##State8, T);                   \
  WRITE(role##State9, T);                   \
  WRITE(tenth, T);                          \
  WRITE(role##State11, T);                  \
  WRITE(role##State12, T);                  \
  WRITE(role##State13, T);                  \
  WRITE(role##State14, T);                  \
  WRITE(role##State15, T)
