#include "tools/pack/Atlas.hpp"

#include <algorithm>
#include <array>
#include <cstring>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#include <stb/stb_rect_pack.h>
#pragma GCC diagnostic pop

namespace Pack {
namespace {

using Engine::Bitmap;

constexpr int largestShared = 500;  // larger pictures get a page of their own, without any waste
constexpr int margin = 2;           // the edge's pixels go on outwards: neighbours never shine through

/// Sides are powers of two, for only those can be reduced on every device.
struct PageSize {
  int width, height;
};
/// What a screen shows lies on many pages, and each takes memory as a whole: so they are small.
constexpr std::array<PageSize, 9> pageSizes{{{64, 64},
                                             {128, 64},
                                             {128, 128},
                                             {256, 128},
                                             {256, 256},
                                             {512, 256},
                                             {512, 512},
                                             {1024, 512},
                                             {1024, 1024}}};

std::vector<stbrp_rect> Arrange(const std::vector<Bitmap>& pictures, const std::vector<std::size_t>& which,
                                PageSize size, bool& all) {
  std::vector<stbrp_rect> rects;
  for (std::size_t i : which)
    rects.push_back(
        {static_cast<int>(i), pictures[i].width + 2 * margin, pictures[i].height + 2 * margin, 0, 0, 0});
  std::vector<stbrp_node> nodes(static_cast<std::size_t>(size.width));
  stbrp_context context;
  stbrp_init_target(&context, size.width, size.height, nodes.data(), size.width);
  all = stbrp_pack_rects(&context, rects.data(), static_cast<int>(rects.size())) != 0;
  return rects;
}

bool Fits(const std::vector<Bitmap>& pictures, const std::vector<std::size_t>& which, PageSize size) {
  bool all = false;
  Arrange(pictures, which, size, all);
  return all;
}

std::vector<std::size_t> First(const std::vector<std::size_t>& list, std::size_t count) {
  return {list.begin(), list.begin() + static_cast<std::ptrdiff_t>(count)};
}

void Copy(const Bitmap& from, Bitmap& to, int left, int top, int around) {
  for (int y = -around; y < from.height + around; ++y)
    for (int x = -around; x < from.width + around; ++x) {
      int fromX = std::clamp(x, 0, from.width - 1), fromY = std::clamp(y, 0, from.height - 1);
      std::memcpy(&to.pixels[4ul * static_cast<std::size_t>((top + y) * to.width + left + x)],
                  &from.pixels[4ul * static_cast<std::size_t>(fromY * from.width + fromX)], 4);
    }
}

}  // namespace

Atlas::Atlas(const std::vector<Bitmap>& pictures) : places(pictures.size()) {
  std::vector<std::size_t> shared;
  for (std::size_t i = 0; i < pictures.size(); ++i) {
    if (std::max(pictures[i].width, pictures[i].height) <= largestShared) {
      shared.push_back(i);
      continue;
    }
    places[i] = {static_cast<int>(pages.size()), 0, 0};
    pages.push_back(pictures[i]);
  }
  if (!shared.empty()) Fill(pictures, std::move(shared));
}

/// Neighbours stay together, for they are mostly drawn together: a page takes as many in their order as fit.
void Atlas::Fill(const std::vector<Bitmap>& pictures, std::vector<std::size_t> left) {
  while (!left.empty()) {
    std::size_t some = 0, tooMany = left.size() + 1;
    while (tooMany - some > 1) {
      const std::size_t tried = some == 0 && tooMany > left.size() ? left.size() : (some + tooMany) / 2;
      (Fits(pictures, First(left, tried), pageSizes.back()) ? some : tooMany) = tried;
    }
    AddPage(pictures, First(left, some));
    left.erase(left.begin(), left.begin() + static_cast<std::ptrdiff_t>(some));
  }
}

void Atlas::AddPage(const std::vector<Bitmap>& pictures, const std::vector<std::size_t>& which) {
  const auto size = std::ranges::find_if(pageSizes, [&](auto& one) { return Fits(pictures, which, one); });
  Bitmap page(size->width, size->height);
  bool all = false;
  for (auto& rect : Arrange(pictures, which, *size, all)) {
    const auto picture = static_cast<std::size_t>(rect.id);
    places[picture] = {static_cast<int>(pages.size()), rect.x + margin, rect.y + margin};
    Copy(pictures[picture], page, rect.x + margin, rect.y + margin, margin);
  }
  pages.push_back(std::move(page));
}

}  // namespace Pack
