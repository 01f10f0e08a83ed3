#pragma once
#include <memory>
#include <queue>

#include "engine/assets/Prefab.hpp"

namespace UIFW {

/// Rows that wait to be used again. They come back as they were left, the one recycled first first.
class ObjectPool {
 public:
  ObjectPool() = default;
  /// Copies a node of the form, or a layout of its own.
  explicit ObjectPool(Engine::Ref<Engine::Node> rowTemplate);
  explicit ObjectPool(std::shared_ptr<Engine::Prefab> rowTemplate);

  /// A recycled row, or a new copy of the template; none without a template.
  Engine::Ref<Engine::Node> GetObject();
  /// Whoever gives a row back has hidden it before.
  void RecycleObject(Engine::Ref<Engine::Node> row);

 private:
  Engine::Ref<Engine::Node> node;
  std::shared_ptr<Engine::Prefab> layout;
  std::queue<Engine::Ref<Engine::Node>> objectStack;
};

}  // namespace UIFW
