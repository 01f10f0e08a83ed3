/*
 * Finds nodes by name through the engine's search, and hangs a node under a new parent with its
 * local transform reset.
 */
#include "engine/reflect/Hotfix.hpp"

#include "game/ui/UIHelps.hpp"

namespace UIFW {

Engine::Ref<Engine::Node> UIHelps::FindTheChildNode(const Engine::Node& parent, std::string_view childName) {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, parent, childName);
  return parent.Find(childName);
}

void UIHelps::AddChildNodeToParentNode(Engine::Node& parent, Engine::Node& child) {
  HOTFIX(parent, child);
  // The parent comes first, so that the local values set next count from it.
  child.SetParent(&parent);
  child.SetLocalPosition({});
  child.SetLocalScale({1, 1, 1});
  child.SetLocalRotation({});
}

}  // namespace UIFW
