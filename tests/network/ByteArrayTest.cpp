#include <gtest/gtest.h>
#include <numeric>

#include "game/network/ByteArray.hpp"

namespace Network {
namespace {

/// A buffer of `size` bytes with so many unread ones, numbered from 0, at `at`.
ByteArray Filled(std::int32_t size, std::int32_t at, std::int32_t unread) {
  ByteArray buffer(size);
  buffer.readIdx = at;
  buffer.writeIdx = at + unread;
  std::iota(buffer.bytes.begin() + at, buffer.bytes.begin() + at + unread, std::uint8_t{0});
  return buffer;
}

std::string Cursors(const ByteArray& b) {
  return std::to_string(b.readIdx) + ".." + std::to_string(b.writeIdx) + " of " +
         std::to_string(b.bytes.size());
}

TEST(ByteArray, ReadsCompactOnlyShortRests) {
  ByteArray five = Filled(1024, 100, 5);
  EXPECT_EQ(five.ReadInt16(), 0x0100);
  EXPECT_EQ(Cursors(five), "0..3 of 1024");
  EXPECT_EQ(five.ToString(), "02-03-04");
  EXPECT_EQ(five.ReadInt32(), 0);
  EXPECT_EQ(five.length(), 3);

  ByteArray six = Filled(1024, 100, 6);
  six.ReadInt16();
  EXPECT_EQ(Cursors(six), "102..106 of 1024");
  six.RestoreUnread_Int16();
  EXPECT_EQ(six.ReadInt32(), 0x03020100);

  ByteArray negative(std::vector<std::uint8_t>{0xFE, 0xFF, 7});
  EXPECT_EQ(negative.remain(), 0);
  EXPECT_EQ(negative.ReadInt16(), -2);
  EXPECT_EQ(negative.ReadInt16(), 0);
  EXPECT_EQ(negative.length(), 1);
}

TEST(ByteArray, GrowsToPowersOfTwo) {
  const struct {
    std::int32_t unread, size;
    const char* after;
  } cases[] = {{0, 500, "5..5 of 1024"},
               {7, 1025, "0..7 of 2048"},
               {20, 10, "5..25 of 1024"},
               {7, 4096, "0..7 of 4096"}};
  for (auto& c : cases) {
    ByteArray buffer = Filled(1024, 5, c.unread);
    buffer.ReSize(c.size);
    EXPECT_EQ(Cursors(buffer), c.after) << c.size;
  }
  ByteArray grown(1024);
  grown.ReSize(8192);
  grown.ReSize(1500);
  EXPECT_EQ(Cursors(grown), "0..0 of 2048");
}

TEST(ByteArray, WritesMakeRoomFirst) {
  const std::vector<std::uint8_t> ten(10, 9);
  ByteArray moved = Filled(1024, 1000, 20);
  EXPECT_EQ(moved.Write(ten, 0, 10), 10);
  EXPECT_EQ(Cursors(moved), "0..30 of 1024");
  ByteArray full(std::vector<std::uint8_t>{1, 2, 3});
  full.Write(ten, 8, 2);
  EXPECT_EQ(full.ToString(), "01-02-03-09-09");
  EXPECT_THROW(full.Write(ten, 8, 3), std::out_of_range);

  std::vector<std::uint8_t> out(8);
  EXPECT_EQ(full.Read(out, 2, 6), 5);
  EXPECT_EQ(out, (std::vector<std::uint8_t>{0, 0, 1, 2, 3, 9, 9, 0}));
}

TEST(ByteArray, CursorsThatAScriptLostReachNoOtherMemory) {
  for (const auto& [read, write] : {std::pair{-1, 4}, {5, 4}, {0, 2000}, {-9, -8}}) {
    ByteArray buffer;
    buffer.readIdx = read;
    buffer.writeIdx = write;
    EXPECT_THROW(buffer.ToString(), std::out_of_range);
    EXPECT_THROW(buffer.MoveBytes(), std::out_of_range);
    EXPECT_THROW(buffer.ReadInt16(), std::out_of_range);
    EXPECT_THROW(buffer.ReSize(4096), std::out_of_range);
    EXPECT_THROW(buffer.Write({1}, 0, 1), std::out_of_range);
  }
}

}  // namespace
}  // namespace Network
