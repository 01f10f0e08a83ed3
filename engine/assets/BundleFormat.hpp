#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Geometry.hpp"

namespace Engine::BundleFormat {

// A bundle file: the header, the index, and the blocks that the index names.
inline constexpr std::uint64_t mark = 0x0a31454c444e5542;  // "BUNDLE1\n"
inline constexpr std::uint32_t largestBlock = 256u << 20;  // what a block may hold, unpacked

struct Header {
  std::uint64_t mark = 0;
  std::uint64_t length = 0;    // of the whole file
  std::uint64_t checksum = 0;  // XXH3 of all that follows the header
  static constexpr std::size_t size = 24;
  template <class A>
  void Fields(A& a) {
    a(mark, length, checksum);
  }
};

/// Where content lies in the file, and how large it is there and unpacked; the same when it isn't packed.
struct Block {
  std::uint64_t offset = 0;
  std::uint32_t stored = 0, size = 0;
  template <class A>
  void Fields(A& a) {
    a(offset, stored, size);
  }
};

/// Pixels shared by many pictures, as a Bitmap holds them.
struct Page {
  std::uint16_t width = 0, height = 0;
  Block pixels;
  template <class A>
  void Fields(A& a) {
    a(width, height, pixels);
  }
};

enum class Kind : std::uint8_t { Text, Picture, Prefab, Sound, Font, Manifest, Animation };

struct Asset {
  std::string name;  // with its extension
  Kind kind{};
  Block content;  // empty for pictures
  template <class A>
  void Fields(A& a) {
    a(name, kind, content);
  }
};

/// The pictures, in the order in which the assets name them.
struct Picture {
  std::uint32_t page = 0;
  std::uint16_t left = 0, top = 0, width = 0, height = 0;  // pixels of the page
  Vec2 size, pivot;
  float borderLeft = 0, borderRight = 0, borderTop = 0, borderBottom = 0;
  template <class A>
  void Fields(A& a) {
    a(page, left, top, width, height, size.x, size.y, pivot.x, pivot.y);
    a(borderLeft, borderRight, borderTop, borderBottom);
  }
};

struct Index {
  std::string name;
  std::vector<Page> pages;
  std::vector<Asset> assets;
  std::vector<Picture> pictures;
  template <class A>
  void Fields(A& a) {
    a(name, pages, assets, pictures);
  }
};

}  // namespace Engine::BundleFormat
