#pragma once
#include <string>
#include <string_view>

namespace Pack {

/// The characters that the game's texts and most names are written with: Latin, signs, and common Han.
std::u32string CommonCharacters();
/// All other Han characters and kana, as they stand in some players' names.
std::u32string RareCharacters();

/// A font with only the given characters, as far as it has them; also without its name, which belongs to the
/// whole font alone.
std::string SubsetFont(std::string_view font, const std::u32string& characters);

}  // namespace Pack
