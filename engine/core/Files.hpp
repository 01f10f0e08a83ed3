#pragma once
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

namespace Engine {

/// Whole files at once.
namespace Files {

/// None when there is no such file or it can't be read.
std::optional<std::string> Read(const std::filesystem::path& file);

/// Replaces the file atomically: readers find either the old content or the new one, even after a power cut.
/// Creates missing folders. Throws std::system_error when the file can't be written, and then leaves the old
/// one as it was.
void Write(const std::filesystem::path& file, std::string_view content);

/// The same without waiting for the disk. The file survives the end of this program, but perhaps not a power
/// cut.
void WriteUnsynced(const std::filesystem::path& file, std::string_view content);

}  // namespace Files

}  // namespace Engine
