#pragma once
#include <cstdint>

namespace Model {

/// Whether a partner's attribute counts as it stands or as a rate.
enum class AttributionValueType : std::int32_t { Value = 1, Rate };

}  // namespace Model
