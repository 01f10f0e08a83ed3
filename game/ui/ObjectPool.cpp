#include "game/ui/ObjectPool.hpp"

#include "engine/assets/NodeCopy.hpp"
#include "engine/reflect/Hotfix.hpp"

namespace UIFW {

ObjectPool::ObjectPool(Engine::Ref<Engine::Node> rowTemplate) : node(std::move(rowTemplate)) {
  HOTFIX(this, node);
}

ObjectPool::ObjectPool(std::shared_ptr<Engine::Prefab> rowTemplate) : layout(std::move(rowTemplate)) {
  HOTFIX(this, layout);
}

Engine::Ref<Engine::Node> ObjectPool::GetObject() {
  HOTFIX_RETURN(Engine::Ref<Engine::Node>, this);
  if (!objectStack.empty()) {
    auto row = std::move(objectStack.front());
    objectStack.pop();
    return row;
  }
  if (layout) return layout->Instantiate();
  if (node) return Engine::CopyNode(*node);
  return nullptr;
}

void ObjectPool::RecycleObject(Engine::Ref<Engine::Node> row) {
  HOTFIX(this, row);
  objectStack.push(std::move(row));
}

}  // namespace UIFW
