#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Ref.hpp"

namespace Engine {
class Camera;
class Node;
}  // namespace Engine
namespace Model {
struct ILanguage;
}

namespace UIFW {

/// What the forms' framework shares with everyone: the open forms, the parts of the root layout, and its
/// names.
class UI_Define {
 public:
  static std::vector<std::string> lisOpenedUIForm;  // the one opened last comes first
  static bool isJumping;                            // opens and closes aren't announced meanwhile
  static Engine::Ref<Engine::Camera> UICamera;
  static Engine::Ref<Engine::Node> AI_Node;          // what floats over the restaurant
  static Engine::Ref<Engine::Node> AI_DialogueRoot;  // speech bubbles
  static Engine::Ref<Engine::Node> AI_ItemRoot;      // drops
  static Engine::Ref<Engine::Node> goMaskRever;
  static std::shared_ptr<Model::ILanguage> sys_language;

  static constexpr const char* SYS_TAG_CANBAS = "_TagCanvas";
  static constexpr const char* SYS_TAG_UI_CAMERA = "_TabUICamera";
  static constexpr const char* TAG_AI_PANEL = "_tagAIPanel";
  static constexpr const char* ROOT_UIFORM = "RootUIForm";
  static constexpr const char* SYS_NORMAL_NODE = "Normal";
  static constexpr const char* SYS_FIXED_NODE = "Fixed";
  static constexpr const char* SYS_POPUP_NODE = "PopUp";
  static constexpr const char* SYS_SCRIPT_MANAGER_NODE = "_ScriptMgr";
  static constexpr const char* SYS_UI_MASK_PANEL = "_UIMaskPanel";
  static constexpr const char* SYS_MASK_RVERSE = "_MaskReverse";
  static constexpr float SYS_ALPHA_LUCENCY = 0;
  static constexpr float SYS_ALPHA_TRANSLUCENCE = 0.5f;
  static constexpr float SYS_ALPHA_IM_PENETRABLE = 9;  // more than opaque
};

}  // namespace UIFW
