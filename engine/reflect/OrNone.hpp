#pragma once

namespace Engine {

/// Marks a parameter that may be none, for which scripts give nil: OrNone<std::shared_ptr<IItem>> item. Any
/// other row, record, list or text must be there, or the script's call fails. A default of nullptr says the
/// same.
/// So it marks a method that may return none. In place of any other, a script must return a row or record.
template <class T>
using OrNone = T;

}  // namespace Engine
