#include "engine/core/Files.hpp"

#include <cerrno>
#include <fcntl.h>
#include <fstream>
#include <sstream>
#include <system_error>
#include <unistd.h>

namespace Engine::Files {
namespace {

/// An open file or folder of the system.
class Handle {
 public:
  Handle(const std::filesystem::path& path, int flags)
      : path(path), id(open(path.c_str(), flags | O_CLOEXEC, 0644)) {
    if (id < 0) Fail();
  }
  Handle(const Handle&) = delete;
  Handle& operator=(const Handle&) = delete;
  ~Handle() { close(id); }

  void Write(std::string_view content) {
    while (!content.empty()) {
      const ssize_t count = write(id, content.data(), content.size());
      if (count < 0 && errno != EINTR) Fail();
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
  fresh += ".new";
  try {
    Handle handle(fresh, O_WRONLY | O_CREAT | O_TRUNC);
    handle.Write(content);
    if (sync) handle.Sync();
  } catch (...) {
    unlink(fresh.c_str());
    throw;
  }
  std::filesystem::rename(fresh, file);
}

}  // namespace

std::optional<std::string> Read(const std::filesystem::path& file) {
  std::error_code ignored;
  if (!std::filesystem::is_regular_file(file, ignored)) return std::nullopt;
  std::ifstream stream(file, std::ios::binary);
  if (!stream) return std::nullopt;
  std::ostringstream content;  // takes the file in large pieces, whatever its size says meanwhile
  if (stream.peek() != std::ifstream::traits_type::eof()) content << stream.rdbuf();
  if (stream.bad() || content.fail()) return std::nullopt;  // half a file is none
  return std::move(content).str();
}

void Write(const std::filesystem::path& file, std::string_view content) {
  Replace(file, content, true);
  Handle(FolderOf(file), O_RDONLY | O_DIRECTORY).Sync();
}

void WriteUnsynced(const std::filesystem::path& file, std::string_view content) {
  Replace(file, content, false);
}

}  // namespace Engine::Files
