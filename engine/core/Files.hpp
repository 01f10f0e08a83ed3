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

/// Replaces the file in one step: whoever reads it, now or after a power cut, finds the old content or the
/// new one, whole. Makes missing folders; throws std::system_error and leaves the old file when it can't be
/// written.
void Write(const std::filesystem::path& file, std::string_view content);

/// The same without waiting for the disk: the end of this program loses nothing, a power cut may lose the
/// file.
void WriteUnsynced(const std::filesystem::path& file, std::string_view content);

}  // namespace Files

}  // namespace Engine
