/*
 * Answers yes-or-no questions about object references and animation layers. The state checks look
 * a layer up by name and compare the name or tag of its clip; a layer that isn't found gives
 * false, so callers can't tell it from one in another state.
 */
#include "game/foundation/Extension.hpp"

#include "engine/animation/Animator.hpp"
#include "engine/reflect/Hotfix.hpp"

namespace Global {

bool Extension::IsNull(const Engine::Ref<Engine::Object>& object) {
  HOTFIX_RETURN(bool, object);
  return !object;
}

bool Extension::CheckState(const Engine::Animator& animator, const std::string& name,
                           const std::string& layerName) {
  HOTFIX_RETURN(bool, animator, name, layerName);
  const auto* layer = animator.FindLayer(layerName);
  return layer && layer->clip->name == name;
}

bool Extension::CheckStateFinish(const Engine::Animator& animator, const std::string& name,
                                 const std::string& layerName) {
  HOTFIX_RETURN(bool, animator, name, layerName);
  // CheckState must come first: it proves that the layer exists, which the dereference after it
  // relies on.
  return CheckState(animator, name, layerName) &&
         Engine::Animator::Passes(*animator.FindLayer(layerName)) >= 1;
}

bool Extension::CheckStateTag(const Engine::Animator& animator, const std::string& tagName,
                              const std::string& layerName) {
  HOTFIX_RETURN(bool, animator, tagName, layerName);
  const auto* layer = animator.FindLayer(layerName);
  return layer && layer->clip->tag == tagName;
}

}  // namespace Global
