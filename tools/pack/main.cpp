// Makes the folder that the game is shipped with from the text in content/.
#include <cstdio>
#include <exception>
#include <map>
#include <string>

#include "tools/pack/Package.hpp"

namespace fs = std::filesystem;

namespace {

constexpr const char* usage =
    "pack --content FOLDER --tools FOLDER --rows FOLDER --schemas FILE --font FILE --out FOLDER\n"
    "     [--base PACKAGE --over FOLDER]\n"
    "With --base and --over: a later version of a package, with some files of the content replaced.\n";

/// The content with the files of another folder over it.
fs::path Merge(const fs::path& content, const fs::path& over, const fs::path& to) {
  fs::remove_all(to);
  fs::copy(content, to, fs::copy_options::recursive);
  fs::copy(over, to, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
  return to;
}

/// What stays the same isn't packed again.
void StartFrom(const fs::path& base, const fs::path& out) {
  fs::remove_all(out);
  fs::copy(base, out, fs::copy_options::recursive);
  fs::copy_file(base.string() + ".packed", out.string() + ".packed", fs::copy_options::overwrite_existing);
}

}  // namespace

int main(int count, char** arguments) {
  std::map<std::string, std::string> given;
  for (int i = 1; i + 1 < count; i += 2) given[arguments[i]] = arguments[i + 1];
  for (auto name : {"--content", "--tools", "--rows", "--schemas", "--font", "--out"})
    if (!given.contains(name)) {
      std::fprintf(stderr, "%s is missing\n%s", name, usage);
      return 2;
    }
  try {
    fs::path content = given["--content"], out = given["--out"];
    if (given.contains("--base")) StartFrom(given["--base"], out);
    if (given.contains("--over")) content = Merge(content, given["--over"], out.string() + ".content");
    Pack::Package({content, given["--tools"], given["--rows"], given["--schemas"], given["--font"], out})
        .Make();
    return 0;
  } catch (const std::exception& e) {
    std::fprintf(stderr, "pack: %s\n", e.what());
    return 1;
  }
}
