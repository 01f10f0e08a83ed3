#pragma once
#include <filesystem>

namespace Server {

/// Keeps a folder for one server at a time: two would write over each other's players.
class FolderLock {
 public:
  /// Makes the folder when there is none. A server that is just ending gets a second; then this throws.
  explicit FolderLock(const std::filesystem::path& folder);
  ~FolderLock();
  FolderLock(const FolderLock&) = delete;
  FolderLock& operator=(const FolderLock&) = delete;

 private:
  int file;
};

}  // namespace Server
