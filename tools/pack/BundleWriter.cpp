#include "tools/pack/BundleWriter.hpp"

#include <algorithm>
#include <semaphore>
#include <stdexcept>
#include <thread>
#include <xxhash.h>
#include <zstd.h>

#include "engine/assets/Archive.hpp"

#include "tools/pack/Atlas.hpp"
#include "tools/pack/Together.hpp"

namespace Pack {
namespace {

using Engine::ArchiveWriter;
using Engine::Bitmap;
using namespace Engine::BundleFormat;

constexpr int effort = 19;  // packing takes its time once; every player downloads and unpacks

std::string Pressed(std::string_view content) {
  static std::counting_semaphore<> places(std::max(1u, std::thread::hardware_concurrency()));
  std::string pressed(ZSTD_compressBound(content.size()), '\0');
  places.acquire();  // each takes a hundred megabytes
  std::size_t size = ZSTD_compress(pressed.data(), pressed.size(), content.data(), content.size(), effort);
  places.release();
  if (ZSTD_isError(size)) throw std::runtime_error(ZSTD_getErrorName(size));
  pressed.resize(size);
  return pressed;
}

std::string_view Pixels(const Bitmap& page) {
  return {reinterpret_cast<const char*>(page.pixels.data()), page.pixels.size()};
}

std::vector<Bitmap> Rasterise(const std::vector<Drawing>& drawings) {
  std::vector<Bitmap> bitmaps(drawings.size());
  Together(drawings.size(), [&](std::size_t i) {
    try {
      bitmaps[i] = drawings[i].Rasterise();
    } catch (const std::exception& e) {
      throw std::runtime_error(drawings[i].name + ".svg: " + e.what());
    }
  });
  return bitmaps;
}

}  // namespace

Block BundleWriter::Store(std::string_view content, const std::string& pressed) {
  std::string_view stored = pressed.size() < content.size() ? pressed : content;
  Block block{blocks.size(), static_cast<std::uint32_t>(stored.size()),
              static_cast<std::uint32_t>(content.size())};
  blocks += stored;
  return block;
}

void BundleWriter::Add(const std::string& asset, Kind kind, std::string_view content) {
  index.assets.push_back({asset, kind, Store(content, Pressed(content))});
}

void BundleWriter::Add(const std::vector<Drawing>& drawings) {
  if (drawings.empty()) return;
  std::vector<Bitmap> bitmaps = Rasterise(drawings);
  Atlas atlas(bitmaps);
  auto firstPage = static_cast<std::uint32_t>(index.pages.size());
  std::vector<std::string> pressed(atlas.pages.size());
  Together(pressed.size(), [&](std::size_t i) { pressed[i] = Pressed(Pixels(atlas.pages[i])); });
  for (std::size_t i = 0; i < pressed.size(); ++i) {
    auto& page = atlas.pages[i];
    Block block = Store(Pixels(page), pressed[i]);
    index.pages.push_back(
        {static_cast<std::uint16_t>(page.width), static_cast<std::uint16_t>(page.height), block});
  }
  for (std::size_t i = 0; i < drawings.size(); ++i) {
    auto& [name, svg, scale, border, pivot] = drawings[i];
    auto& place = atlas.places[i];
    auto width = static_cast<std::uint16_t>(bitmaps[i].width),
         height = static_cast<std::uint16_t>(bitmaps[i].height);
    Picture picture{firstPage + static_cast<std::uint32_t>(place.page),
                    static_cast<std::uint16_t>(place.left),
                    static_cast<std::uint16_t>(place.top),
                    width,
                    height,
                    {static_cast<float>(width) / scale, static_cast<float>(height) / scale},
                    {pivot[0], pivot[1]},
                    border[0],
                    border[2],
                    border[1],
                    border[3]};
    index.pictures.push_back(picture);
    index.assets.push_back({name + ".png", Kind::Picture, {}});
  }
}

std::string BundleWriter::Finish() {
  ArchiveWriter measure;
  measure(index);
  std::uint64_t start = Header::size + measure.bytes.size();
  for (auto& page : index.pages) page.pixels.offset += start;
  for (auto& asset : index.assets) asset.content.offset += asset.kind == Kind::Picture ? 0 : start;
  ArchiveWriter body;
  body(index);
  body.bytes += blocks;
  ArchiveWriter file;
  file(Header{mark, Header::size + body.bytes.size(), XXH3_64bits(body.bytes.data(), body.bytes.size())});
  return file.bytes + body.bytes;
}

}  // namespace Pack
