/*
 * Takes an exclusive flock on the folder itself, trying every 50 milliseconds for about a second,
 * and holds it until the descriptor is closed.
 */
#include "server/FolderLock.hpp"

#include <cerrno>
#include <chrono>
#include <fcntl.h>
#include <fmt/format.h>
#include <stdexcept>
#include <sys/file.h>
#include <system_error>
#include <thread>
#include <unistd.h>

namespace Server {

FolderLock::FolderLock(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  // O_CLOEXEC keeps the descriptor, and the lock with it, from programs that this process starts.
  file = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (file < 0) throw std::system_error(errno, std::generic_category(), folder.string());
  const auto patience = std::chrono::steady_clock::now() + std::chrono::seconds(1);
  // Where a file system knows no locks, it goes without.
  while (flock(file, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    if (std::chrono::steady_clock::now() > patience) {
      // The destructor doesn't run for a constructor that throws.
      close(file);
      throw std::runtime_error(
          fmt::format("The game runs already: another server has the players in {}", folder.string()));
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(50));
  }
}

FolderLock::~FolderLock() { close(file); }

}  // namespace Server
