#pragma once

struct FT_LibraryRec_;

namespace Engine {

/// The font library, started on first use. Only engine/text talks to it.
FT_LibraryRec_* FreeType();

}  // namespace Engine
