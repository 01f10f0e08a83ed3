#pragma once

namespace Engine {

class Node;

/// A copy of a node with all that hangs below it, as rows are made from a template inside a form. It is named
/// after the original with "(Clone)" behind, and wakes as a whole, inside this call. Components take over
/// what a layout can set: numbers, texts, assets, and links, which lead to the copies of what they led to.
/// Listeners and records they don't.
Node& CopyNode(const Node& original, Node* parent = nullptr);

}  // namespace Engine
