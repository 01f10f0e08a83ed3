/*
 * Keeps unread bytes between two cursors over one vector: writing advances writeIdx, reading
 * advances readIdx. Space in front of readIdx is won back by moving the unread bytes to the start,
 * and the storage grows only when that isn't enough. The cursors are public, so the lengths on
 * which the other methods rely are checked each time they are computed.
 */
#include "game/network/ByteArray.hpp"

#include <algorithm>
#include <bit>
#include <stdexcept>

#include "engine/core/Format.hpp"
#include "engine/reflect/Hotfix.hpp"

namespace Network {
namespace {

// Bytes are parted by dashes, so 0A and FF give "0A-FF"; a count of 0 gives an empty text.
std::string Hexadecimal(const std::uint8_t* from, std::int32_t count) {
  static constexpr char digits[] = "0123456789ABCDEF";
  std::string text;
  for (std::int32_t i = 0; i < count; ++i) {
    if (i > 0) text += '-';
    text += digits[from[i] >> 4];
    text += digits[from[i] & 15];
  }
  return text;
}

/// Scripts choose their own offsets.
void CheckRange(const std::vector<std::uint8_t>& bs, std::int32_t offset, std::int32_t count) {
  const auto size = static_cast<std::int64_t>(bs.size());
  // The sum is made in 64 bits, since two large 32-bit values could overflow and slip under the
  // size.
  if (offset < 0 || count < 0 || std::int64_t{offset} + count > size)
    throw std::out_of_range("not within the bytes");
}

}  // namespace

ByteArray::ByteArray(std::int32_t size)
    : _initSize(size), bytes(static_cast<std::size_t>(std::max(size, 0))) {
  HOTFIX(this, size);
}

// _initSize is declared before bytes and so takes the size before the vector is moved from;
// writeIdx then uses that copy.
ByteArray::ByteArray(std::vector<std::uint8_t> defaultBytes)
    : _initSize(static_cast<std::int32_t>(defaultBytes.size())),
      bytes(std::move(defaultBytes)),
      writeIdx(_initSize) {
  HOTFIX(this, bytes);
}

std::int32_t ByteArray::capacity() const {
  HOTFIX_RETURN(std::int32_t, this);
  return static_cast<std::int32_t>(bytes.size());
}

std::int32_t ByteArray::remain() const {
  HOTFIX_RETURN(std::int32_t, this);
  CheckCursors();
  return capacity() - writeIdx;
}

std::int32_t ByteArray::length() const {
  HOTFIX_RETURN(std::int32_t, this);
  CheckCursors();
  return writeIdx - readIdx;
}

void ByteArray::CheckCursors() const {
  HOTFIX(this);
  // These three tests keep 0 <= readIdx <= writeIdx <= capacity, without which the iterator sums
  // in the copies would leave the vector.
  if (readIdx < 0 || readIdx > writeIdx || writeIdx > capacity())
    throw std::out_of_range("the cursors aren't within the bytes");
}

void ByteArray::ReSize(std::int32_t size) {
  HOTFIX(this, size);
  // A size too small for the unread bytes, or below the first size, is ignored without an error.
  if (size < length() || size < _initSize) return;
  // A size of 1100 gives 2048 bytes, for example.
  std::vector<std::uint8_t> larger(std::bit_ceil(static_cast<std::uint32_t>(size)));
  std::copy(bytes.begin() + readIdx, bytes.begin() + writeIdx, larger.begin());
  bytes = std::move(larger);
  writeIdx -= readIdx;
  readIdx = 0;
}

std::int32_t ByteArray::Write(const std::vector<std::uint8_t>& bs, std::int32_t offset, std::int32_t count) {
  HOTFIX_RETURN(std::int32_t, this, bs, offset, count);
  CheckRange(bs, offset, count);
  // Moving comes first because it may free enough room without a new allocation. With 1024 bytes
  // of storage, 1000 of them unread, a write of 100 still doesn't fit and asks ReSize for 1100.
  if (remain() < count) MoveBytes();
  if (remain() < count) ReSize(length() + count);
  std::copy_n(bs.begin() + offset, count, bytes.begin() + writeIdx);
  writeIdx += count;
  return count;
}

std::int32_t ByteArray::Read(std::vector<std::uint8_t>& bs, std::int32_t offset, std::int32_t count) {
  HOTFIX_RETURN(std::int32_t, this, bs, offset, count);
  // The count is cut down before the range check, so the target needs room only for what is really
  // there.
  count = std::min(count, length());
  CheckRange(bs, offset, count);
  std::copy_n(bytes.begin() + readIdx, count, bs.begin() + offset);
  readIdx += count;
  CheckAndMoveBytes();
  return count;
}

void ByteArray::CheckAndMoveBytes() {
  HOTFIX(this);
  // Fewer than four bytes are cheap to move, and doing it here keeps the free room at the end.
  if (length() < 4) MoveBytes();
}

void ByteArray::MoveBytes() {
  HOTFIX(this);
  // The length must be taken before either cursor changes.
  const std::int32_t unread = length();
  std::copy_n(bytes.begin() + readIdx, unread, bytes.begin());
  writeIdx = unread;
  readIdx = 0;
}

std::uint32_t ByteArray::ReadLittleEndian(std::int32_t size) {
  HOTFIX_RETURN(std::uint32_t, this, size);
  if (length() < size) return 0;
  std::uint32_t value = 0;
  // The first byte is the lowest: 34 12 gives 0x34 + 0x12 * 256 = 0x1234.
  for (std::int32_t i = 0; i < size; ++i)
    value |= std::uint32_t{bytes[static_cast<std::size_t>(readIdx + i)]} << (8 * i);
  readIdx += size;
  CheckAndMoveBytes();
  return value;
}

std::int16_t ByteArray::ReadInt16() {
  HOTFIX_RETURN(std::int16_t, this);
  // The cast brings back the sign, so FF FF becomes -1.
  return static_cast<std::int16_t>(ReadLittleEndian(2));
}

std::int32_t ByteArray::ReadInt32() {
  HOTFIX_RETURN(std::int32_t, this);
  return static_cast<std::int32_t>(ReadLittleEndian(4));
}

void ByteArray::RestoreUnread_Int16() {
  HOTFIX(this);
  // After the bytes were moved to the front readIdx is 0, and the cursor stays put.
  if (readIdx >= 2) readIdx -= 2;
}

void ByteArray::RestoreUnread_Int32() {
  HOTFIX(this);
  if (readIdx >= 4) readIdx -= 4;
}

std::string ByteArray::ToString() const {
  HOTFIX_RETURN(std::string, this);
  return Hexadecimal(bytes.data() + readIdx, length());
}

std::string ByteArray::Debug_ByteArray() const {
  HOTFIX_RETURN(std::string, this);
  // Shows the whole storage, with read and unused bytes too, unlike ToString.
  return Engine::Format("readIndex({0}) writeIndex({1}) bytes({2})", readIdx, writeIdx,
                        Hexadecimal(bytes.data(), capacity()));
}

}  // namespace Network
