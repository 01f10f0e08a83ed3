#pragma once
#include <string>
#include <vector>

#include "engine/core/Delegate.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/input/Input.hpp"
#include "engine/text/Label.hpp"

namespace Engine {

/// A text that the player can edit. A tap opens the keyboard, a tap elsewhere closes it.
/// Its label should be below a Clip, because long texts scroll with the caret.
class InputField final : public PointerListener {
 public:
  Ref<Label> label;
  Ref<Node> placeholder;  // shown while there is no text
  int limit = 0;          // of characters; 0: none
  bool multiline = false;
  bool password = false;
  bool interactable = true;
  Color caretColor{0.3f, 0.2f, 0.1f, 1};

  /// Called after every change, by the player or by code.
  Event<std::string> onChanged;
  /// Called when the player presses enter in a single-line field.
  Event<std::string> onSubmit;

  const std::string& Text() const { return text; }
  void SetText(std::string to);
  bool IsEditing() const { return editing; }
  void Edit();
  void StopEditing();
  /// What is typed next takes the place of all.
  void SelectAll();

  bool Takes(PointerKind kind) const override;
  void OnPointer(const PointerEvent& event) override;

 protected:
  void Wake() override { Show(); }
  void Update() override;
  void Hidden() override { StopEditing(); }

 private:
  int Length() const;
  int LengthOf(std::string_view some) const;
  std::size_t Offset(std::string_view some, int character) const;
  int CharacterAt(Vec3 world) const;
  int LineAway(int lines) const;
  void OnTap(Vec3 place);
  void Take(const Input::Typed& typed);
  /// Moves on to the next or previous field of the same form.
  void EditNeighbour(bool before);
  void TakeShortcut(Key key, int from, int to);
  void MoveCaret(int to, bool select);
  void Replace(int from, int to, std::string with);

  void Show();
  void ShowCaret();
  void ShowSelection();
  void KeepInSight(const Box& at);

  std::string text;
  int caret = 0, mark = 0;  // the selection lies between them
  int composed = 0;         // characters behind the caret that the input method may still change
  bool editing = false;
  double lastTap = -1, lastMove = 0;
  Vec2 home;  // of the label
  Ref<Image> bar;
  std::vector<Ref<Image>> shades;  // of the selection, one a line
};

}  // namespace Engine
