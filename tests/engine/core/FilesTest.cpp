/*
 * Checks that Files returns exactly the bytes written, tells an empty file from one it can't read,
 * and keeps the old content when writing fails.
 */
#include <csignal>
#include <gtest/gtest.h>
#include <sys/resource.h>

#include "engine/core/Files.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"

namespace fs = std::filesystem;
using namespace Engine;

namespace {

TEST(Files, ReadBackAsTheyWereWritten) {
  const TemporaryFolder folder;
  // The length is given because the text holds a zero byte, at which it would otherwise end.
  const std::string content("a\0b\n", 4);
  Files::Write(folder / "deep" / "file", content);
  EXPECT_EQ(Files::Read(folder / "deep" / "file"), content);
  Files::Write(folder / "deep" / "file", "");
  EXPECT_EQ(Files::Read(folder / "deep" / "file"), "");
  EXPECT_EQ(Files::Read(folder / "none"), std::nullopt);
  EXPECT_EQ(Files::Read(folder.path), std::nullopt);
}

TEST(Files, AreReadToTheirEndWhateverTheirSizeSays) {
  const auto content = Files::Read("/proc/self/maps");
  ASSERT_TRUE(content);
  // Such files report a size of 0, so trusting it would give nothing.
  EXPECT_GT(content->size(), fs::file_size("/proc/self/maps") + 100);
  EXPECT_EQ(content->back(), '\n');
}

TEST(Files, AFullDiskLeavesTheOldContent) {
  const TemporaryFolder folder;
  Files::Write(folder / "file", "old");
  rlimit before{};
  getrlimit(RLIMIT_FSIZE, &before);
  // Passing the size limit raises this signal, which ends the process by default; ignored, the
  // write fails with an error instead.
  const auto handler = std::signal(SIGXFSZ, SIG_IGN);
  const rlimit small{100, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &small);
  EXPECT_THROW(Files::Write(folder / "file", std::string(1000, 'x')), std::system_error);
  setrlimit(RLIMIT_FSIZE, &before);
  std::signal(SIGXFSZ, handler);
  EXPECT_EQ(Files::Read(folder / "file"), "old");
  // Nothing half written may stay beside the old file.
  EXPECT_EQ(std::distance(fs::directory_iterator(folder.path), {}), 1);
}

}  // namespace
