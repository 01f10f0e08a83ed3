#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/reflect/Property.hpp"

namespace Network {

/// A growable buffer of bytes that are written at its end and read from its front.
/// What isn't read yet stands in one piece, bytes[readIdx .. writeIdx).
class ByteArray {
 public:
  static constexpr std::int32_t DEFAULT_SIZE = 1024;

  explicit ByteArray(std::int32_t size = DEFAULT_SIZE);
  /// All of the given bytes count as unread.
  explicit ByteArray(std::vector<std::uint8_t> defaultBytes);

  Engine::Property<std::int32_t> remain() const;
  Engine::Property<std::int32_t> length() const;

  /// Gives the storage the smallest power of two that holds `size` bytes, but never less than it began with.
  void ReSize(std::int32_t size);
  std::int32_t Write(const std::vector<std::uint8_t>& bs, std::int32_t offset, std::int32_t count);
  /// Returns how many bytes there were to copy.
  std::int32_t Read(std::vector<std::uint8_t>& bs, std::int32_t offset, std::int32_t count);
  void CheckAndMoveBytes();
  void MoveBytes();

  /// Little-endian. With too few bytes the result is 0 and nothing is read.
  std::int16_t ReadInt16();
  std::int32_t ReadInt32();
  /// Undoes the last read, if that left at least four bytes.
  void RestoreUnread_Int16();
  void RestoreUnread_Int32();

  std::string ToString() const;
  std::string Debug_ByteArray() const;

 private:
  std::uint32_t ReadLittleEndian(std::int32_t size);

  std::int32_t capacity() const;
  /// Scripts may set them.
  void CheckCursors() const;

  std::int32_t _initSize;

 public:
  std::vector<std::uint8_t> bytes;
  std::int32_t readIdx = 0;
  std::int32_t writeIdx = 0;
};

}  // namespace Network
