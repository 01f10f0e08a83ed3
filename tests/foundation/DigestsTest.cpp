#include <gtest/gtest.h>

#include "engine/core/Files.hpp"

#include "game/foundation/SysHelper.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"

namespace Global {
namespace {

/// The first two stand in RFC 1321; the last is longer than what is read at once.
TEST(Digests, AreThoseThatFileListsHold) {
  struct Case {
    std::string content;
    const char* digest;
  };
  const TemporaryFolder folder;
  const std::string file = folder / "file";
  EXPECT_FALSE(SysHelper::GetMD5HashFromFile(file));
  for (const auto& [content, digest] : {Case{"", "d41d8cd98f00b204e9800998ecf8427e"},
                                        {"message digest", "f96b697d7cb7938d525a2f31aaf161d0"},
                                        {std::string(200000, 'a'), "561b1994f6baacd6e5eaf4baaa12849f"}}) {
    Engine::Files::Write(file, content);
    EXPECT_EQ(SysHelper::GetMD5HashFromFile(file), digest);
    EXPECT_EQ(SysHelper::GetMD5HashFromFile(std::vector<std::uint8_t>(content.begin(), content.end())),
              digest);
  }
}

}  // namespace
}  // namespace Global
