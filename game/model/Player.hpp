#pragma once
#include "game/model/PlayerKernalData.hpp"

namespace Model {

/// Who plays, and all that is theirs.
inline PlayerKernalData& Player() { return PlayerKernalData::GetInstance(); }

}  // namespace Model
