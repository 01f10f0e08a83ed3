/*
 * Makes a uniquely named folder for a test and removes it with all its content in the destructor.
 */
#pragma once
#include <filesystem>
#include <stdexcept>
#include <stdlib.h>
#include <string>

/// An empty folder of a test's own, gone when the test ends.
class TemporaryFolder {
 public:
  TemporaryFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "test-XXXXXX").string();
    // The call writes the final name over the six X, so it needs the string's own memory.
    if (!mkdtemp(name.data())) throw std::runtime_error("no temporary folder");
    path = name;
  }
  // A copy would delete the same folder.
  TemporaryFolder(const TemporaryFolder&) = delete;
  TemporaryFolder& operator=(const TemporaryFolder&) = delete;
  ~TemporaryFolder() {
    std::error_code ignored;
    // With an error code this doesn't throw out of the destructor.
    std::filesystem::remove_all(path, ignored);
  }

  std::filesystem::path operator/(const std::filesystem::path& name) const { return path / name; }

  std::filesystem::path path;
};
