/*
 * Reads and replaces whole files through system calls. Handle owns the descriptor and turns failed
 * calls into std::system_error, which Read answers with none and the two writing functions pass
 * on. Both of these go through Replace, which fills a file beside the target and then renames it
 * over the target; they differ in whether they wait for the disk.
 */
#include "engine/core/Files.hpp"

#include <cerrno>
#include <fcntl.h>
#include <sys/stat.h>
#include <system_error>
#include <unistd.h>

namespace Engine::Files {
namespace {

/// An open file or folder of the system.
class Handle {
 public:
  Handle(const std::filesystem::path& path, int flags)
      : path(path), id(open(path.c_str(), flags | O_CLOEXEC, 0644)) {
    // The destructor doesn't run after a throw from here, so an invalid descriptor is never
    // closed.
    if (id < 0) Fail();
  }
  Handle(const Handle&) = delete;
  Handle& operator=(const Handle&) = delete;
  ~Handle() { close(id); }

  /// All of it, whatever its size says meanwhile.
  std::string Read() {
    struct stat about;
    if (fstat(id, &about) != 0) Fail();
    // The spare byte lets a file of 10 bytes end without growing the buffer: one read brings 10,
    // and the next has room for 1 and brings 0.
    std::string content(static_cast<std::size_t>(about.st_size) + 1, '\0');  // there is room left at its end
    for (std::size_t size = 0;;) {
      const ssize_t count = read(id, content.data() + size, content.size() - size);
      if (count < 0 && errno != EINTR) Fail();
      if (count > 0) size += static_cast<std::size_t>(count);
      // Must come before the next read: with no room left it would return 0, which would pass for
      // the end of the file.
      if (size == content.size()) content.resize(2 * size);
      // Goes on after data and after an interrupted call (-1); 0 is the end.
      if (count != 0) continue;
      content.resize(size);
      return content;
    }
  }

  void Write(std::string_view content) {
    while (!content.empty()) {
      const ssize_t count = write(id, content.data(), content.size());
      if (count < 0 && errno != EINTR) Fail();
      // A write may take only a part; the rest goes into the next round.
      if (count > 0) content.remove_prefix(count);
    }
  }

  void Sync() {
    if (fsync(id) != 0) Fail();
  }

 private:
  [[noreturn]] void Fail() const { throw std::system_error(errno, std::generic_category(), path.string()); }

  const std::filesystem::path path;
  int id;
};

std::filesystem::path FolderOf(const std::filesystem::path& file) {
  return file.has_parent_path() ? file.parent_path() : ".";
}

void Replace(const std::filesystem::path& file, std::string_view content, bool sync) {
  std::filesystem::create_directories(FolderOf(file));
  std::filesystem::path fresh = file;
  // In the same folder as the target, since a rename can't cross file systems.
  fresh += ".new";
  try {
    Handle handle(fresh, O_WRONLY | O_CREAT | O_TRUNC);
    handle.Write(content);
    // Before the rename, so that the new name never stands for content that a power cut could
    // still lose.
    if (sync) handle.Sync();
  } catch (...) {
    unlink(fresh.c_str());
    throw;
  }
  std::filesystem::rename(fresh, file);
}

}  // namespace

std::optional<std::string> Read(const std::filesystem::path& file) try {
  std::error_code ignored;
  if (!std::filesystem::is_regular_file(file, ignored)) return std::nullopt;
  return Handle(file, O_RDONLY).Read();
} catch (const std::system_error&) {
  return std::nullopt;  // half a file is none
}

void Write(const std::filesystem::path& file, std::string_view content) {
  Replace(file, content, true);
  // The rename is an entry in the folder, which has to reach the disk as well.
  Handle(FolderOf(file), O_RDONLY | O_DIRECTORY).Sync();
}

void WriteUnsynced(const std::filesystem::path& file, std::string_view content) {
  Replace(file, content, false);
}

}  // namespace Engine::Files
