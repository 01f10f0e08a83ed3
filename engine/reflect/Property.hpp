#pragma once

namespace Engine {

/// Marks a method without arguments that scripts read as a property: `Property<int> Timestamp() const` is
/// `player.Timestamp` there. If there is a SetTimestamp(int), they set it in the same way.
template <class T>
using Property = T;

}  // namespace Engine
