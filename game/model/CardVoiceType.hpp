#pragma once
#include <cstdint>

namespace Model {

/// What a partner says; the index into the voices of its row.
enum class CardVoiceType : std::int32_t { None = -1, Gain, Date, Work, Interact };

}  // namespace Model
