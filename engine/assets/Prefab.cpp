#include "engine/assets/Prefab.hpp"

#include <stdexcept>

#include "engine/assets/Archive.hpp"
#include "engine/scene/Rect.hpp"

namespace Engine {
namespace {

void Place(Node& node, const PrefabFormat::Node& wanted) {
  if (wanted.hasRect) {
    Rect& rect = node.Add<Rect>();
    rect.SetAnchors(wanted.rect.anchorMin, wanted.rect.anchorMax);
    rect.SetPivot(wanted.rect.pivot);
    rect.SetAnchoredPosition(wanted.rect.position);
    rect.SetSizeDelta(wanted.rect.size);
  }
  if (!wanted.hasRect) node.SetLocalPosition(wanted.position);
  node.SetLocalRotation(wanted.rotation);
  node.SetLocalScale(wanted.scale);
}

}  // namespace

Prefab::Prefab(std::string_view content) {
  ArchiveReader(content)(tree);
  if (tree.nodes.empty()) throw std::runtime_error("it has no nodes");
  for (std::size_t i = 0; i < tree.nodes.size(); ++i) {
    auto parent = tree.nodes[i].parent;
    if (i == 0 ? parent != -1 : parent < 0 || parent >= static_cast<std::int32_t>(i))
      throw std::runtime_error("its nodes hang together in a wrong way");
  }
}

}  // namespace Engine
