#pragma once
#include <cstdint>

namespace UIFW {

/// The node of the canvas that carries a form. Pop-ups also switch the mask behind them.
enum class UIFormType : std::int32_t { Normal, Fixed, PopUp };

/// What showing and closing a form does to the others.
enum class UIFormShowMode : std::int32_t {
  Normal,         // nothing
  ReverseChange,  // the form joins a stack; closing takes the top one off and shows the next again
  HideOther       // the others are hidden while it is open
};

/// The mask behind a pop-up.
enum class UIFormLucenyType : std::int32_t {
  Lucency,       // invisible, but it catches touches
  Translucence,  // dims what lies behind
  ImPenetrable,  // black
  Penetrate      // none: touches reach what lies behind
};

/// How a form wants to be shown. It says so when it wakes.
struct UIType {
  bool isClearStack = false;  // showing the form first forgets the stack of pop-ups
  UIFormType UIForm_Type = UIFormType::Normal;
  UIFormShowMode UIForm_ShowMode = UIFormShowMode::Normal;
  UIFormLucenyType UIForm_LucenyType = UIFormLucenyType::Lucency;
};

}  // namespace UIFW
