#pragma once

namespace Engine {

class Node;

/// Copies a node with all nodes below it, as for the rows of a list. The copy has "(Clone)" added to its
/// name, and wakes inside this call. Of each component, the fields that a layout can set are copied: numbers,
/// texts, assets, and references, which then refer to the copied nodes. Listeners and records are not copied.
Node& CopyNode(const Node& original, Node* parent = nullptr);

}  // namespace Engine
