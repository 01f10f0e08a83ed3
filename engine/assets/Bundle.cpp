/*
 * Opens a packed asset file held in memory, checks it, and makes assets from it on demand. Open
 * verifies the header and index before any offset in them is used, then makes fonts and animations
 * and registers scripts at once. Later requests run from Matches through Take, which keeps what
 * Make builds, except texts. Pictures on one page share a texture, whose loader unpacks the pixels
 * each time it is called. A locked map from names to bundles serves Find, and a bundle leaves it
 * when unloaded or destroyed.
 */
#include "engine/assets/Bundle.hpp"

#include <algorithm>
#include <mutex>
#include <xxhash.h>
#include <zstd.h>

#include "engine/animation/AnimationController.hpp"
#include "engine/assets/Archive.hpp"
#include "engine/assets/BundleManifest.hpp"
#include "engine/assets/Prefab.hpp"
#include "engine/audio/Sound.hpp"
#include "engine/core/Files.hpp"
#include "engine/core/Immortal.hpp"
#include "engine/core/Log.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/script/CompiledScripts.hpp"
#include "engine/text/Font.hpp"

namespace Engine {
namespace {

using BundleFormat::Block;
using BundleFormat::Header;
using BundleFormat::Kind;

// Guards the map below and nothing else; a bundle's own members have no lock.
std::mutex loadedLock;
// The pointers don't own their bundles, so each bundle has to take itself out before it goes.
Immortal<std::unordered_map<std::string, Bundle*>> all;  // the game's own statics hold some to the end

// Cuts at the last dot only: "menu.lua.txt" gives "menu.lua". Without a dot, rfind gives npos and
// the whole name stays. The result is a view into the argument.
std::string_view Stem(std::string_view name) { return name.substr(0, name.rfind('.')); }

void CheckHeader(std::string_view content) {
  // Has to come first, for the header and the substr below need these 24 bytes.
  if (content.size() < Header::size) throw std::runtime_error("it ends early");
  Header header;
  ArchiveReader{content}(header);
  if (header.mark != BundleFormat::mark) throw std::runtime_error("it isn't a bundle");
  // Tested before the checksum, so that a file cut short is reported as such and not as changed.
  if (header.length != content.size()) throw std::runtime_error("it isn't whole");
  std::string_view body = content.substr(Header::size);
  if (XXH3_64bits(body.data(), body.size()) != header.checksum)
    throw std::runtime_error("its content was changed");
}

void CheckBlock(const Block& block, std::size_t fileSize) {
  // Subtracts instead of adding, since offset + stored could wrap around. In a file of 100 bytes,
  // offset 90 leaves room for 10 stored bytes; the first test keeps the difference from going
  // below zero.
  if (block.offset > fileSize || block.stored > fileSize - block.offset ||
      block.size > BundleFormat::largestBlock)
    throw std::runtime_error("it points outside of itself");
}

void CheckIndex(const BundleFormat::Index& index, std::size_t fileSize) {
  for (auto& page : index.pages) {
    CheckBlock(page.pixels, fileSize);
    // Four bytes for each pixel: 512 by 256 needs 524288. The product is made in 64 bits because
    // two 16-bit sides can exceed 32. Refusing 0 also keeps MakePicture from dividing by an empty
    // side.
    if (page.pixels.size == 0 || page.pixels.size != 4ull * page.width * page.height)
      throw std::runtime_error("a page has a wrong size");
  }
  for (auto& asset : index.assets) CheckBlock(asset.content, fileSize);
  for (auto& picture : index.pictures) {
    if (picture.page >= index.pages.size()) throw std::runtime_error("a picture has no page");
    auto& page = index.pages[picture.page];
    if (picture.left + picture.width > page.width || picture.top + picture.height > page.height)
      throw std::runtime_error("a picture lies outside of its page");
  }
  // Open numbers the pictures by counting assets of this kind, and MakePicture uses that number
  // unchecked, so both counts must agree.
  auto isPicture = [](auto& asset) { return asset.kind == Kind::Picture; };
  if (static_cast<std::size_t>(std::ranges::count_if(index.assets, isPicture)) != index.pictures.size())
    throw std::runtime_error("its pictures don't match its list");
}

}  // namespace

std::shared_ptr<Bundle> Bundle::Open(std::string content, const std::string& origin) try {
  CheckHeader(content);
  // The constructor is private, so make_shared can't reach it.
  std::shared_ptr<Bundle> bundle(new Bundle(std::move(content)));
  ArchiveReader reader(std::string_view(*bundle->content).substr(Header::size));
  auto& index = bundle->index;
  reader(index);
  CheckIndex(index, bundle->content->size());
  std::size_t pictures = 0;
  for (std::size_t i = 0; i < index.assets.size(); ++i) {
    // The keys are views into the names in index.assets; that list must not change or move
    // afterwards.
    bundle->byStem.emplace(Stem(index.assets[i].name), i);
    // Counts the pictures on the way: Text, Picture, Font, Picture gives 0, 0, 0, 1. The 0 of
    // other kinds is never used.
    bundle->pictureOf.push_back(index.assets[i].kind == Kind::Picture ? pictures++ : 0);
  }
  bundle->taken.resize(index.assets.size());
  bundle->pages.resize(index.pages.size());
  // A bundle is mostly opened beside the frames, which would notice what takes long.
  for (std::size_t i = 0; i < index.assets.size(); ++i) {
    const auto& [name, kind, stored] = index.assets[i];
    // Take logs a failure and returns null, so a bad font doesn't stop the bundle, whereas a
    // script that can't be unpacked does.
    if (kind == Kind::Font || kind == Kind::Animation) bundle->Take(i);
    constexpr std::string_view script = ".lua.txt";
    if (kind == Kind::Text && name.ends_with(script))
      CompiledScripts::Add(name.substr(0, name.size() - script.size()), bundle->Unpack(stored));
  }
  // Entered last, so a bundle that fails above is never found. An earlier one of the same name is
  // replaced here but lives on with its holders.
  std::lock_guard hold(loadedLock);
  all.value[index.name] = bundle.get();
  return bundle;
} catch (const std::runtime_error& e) {
  throw BundleError("can't load the bundle " + origin + ": " + e.what());
}

std::shared_ptr<Bundle> Bundle::Read(const std::filesystem::path& file) {
  auto content = Files::Read(file);
  if (!content) throw BundleError("can't load the bundle " + file.string() + ": it can't be read");
  return Open(std::move(*content), file.string());
}

Bundle::~Bundle() { Forget(); }

/// The name may belong to a later bundle by now.
void Bundle::Forget() {
  std::lock_guard hold(loadedLock);
  auto& loaded = all.value;
  auto known = loaded.find(index.name);
  if (known != loaded.end() && known->second == this) loaded.erase(known);
}

std::shared_ptr<Bundle> Bundle::Find(std::string_view name) {
  std::lock_guard hold(loadedLock);
  auto known = all.value.find(std::string(name));
  // The last owner may be gone while the destructor still waits for the lock; lock() then gives
  // null instead of reviving the bundle.
  return known == all.value.end() ? nullptr : known->second->weak_from_this().lock();
}

std::vector<std::string> Bundle::AssetNames() const {
  std::vector<std::string> names;
  for (auto& asset : index.assets) names.push_back(asset.name);
  return names;
}

// Takes the name as a stem first, so "icon" finds both "icon.png" and "icon.prefab", and Load
// picks by type. Only if that finds nothing is the name taken as complete, and "icon.png" then
// finds just that one.
std::vector<std::size_t> Bundle::Matches(std::string_view name) const {
  std::vector<std::size_t> found;
  for (auto [at, end] = byStem.equal_range(name); at != end; ++at) found.push_back(at->second);
  if (!found.empty()) return found;
  for (auto [at, end] = byStem.equal_range(Stem(name)); at != end; ++at)
    if (index.assets[at->second].name == name) found.push_back(at->second);
  return found;
}

// A failure isn't remembered, so the next request tries again. After Unload, this is how a request
// ends in a logged error and null.
std::shared_ptr<Asset> Bundle::Take(std::size_t asset) {
  if (taken[asset]) return taken[asset];
  auto& entry = index.assets[asset];
  std::shared_ptr<Asset> made;
  try {
    made = Make(asset);
  } catch (const std::runtime_error& e) {
    Log::Error("can't load " + entry.name + " from " + index.name + ": " + e.what());
    return nullptr;
  }
  made->name = Stem(entry.name);
  // Texts are long and read once; everything else is shared.
  if (entry.kind != Kind::Text) taken[asset] = made;
  return made;
}

std::shared_ptr<Asset> Bundle::Make(std::size_t asset) {
  auto& entry = index.assets[asset];
  switch (entry.kind) {
    case Kind::Picture:
      return MakePicture(pictureOf[asset]);
    case Kind::Text: {
      auto text = std::make_shared<TextAsset>();
      text->text = Unpack(entry.content);
      return text;
    }
    case Kind::Manifest: {
      auto manifest = std::make_shared<BundleManifest>();
      // The reader only views the unpacked string, which lives until the end of this statement.
      // Keep both in one expression.
      ArchiveReader{Unpack(entry.content)}(*manifest);
      return manifest;
    }
    case Kind::Prefab:
      return std::make_shared<Prefab>(Unpack(entry.content));
    case Kind::Font:
      return std::make_shared<Font>(Unpack(entry.content));
    case Kind::Animation: {
      auto controller = std::make_shared<AnimationController>();
      ArchiveReader{Unpack(entry.content)}(*controller);
      controller->Check();
      return controller;
    }
    case Kind::Sound:
      return std::make_shared<Sound>(Unpack(entry.content));
  }
  // Reached when the kind byte in the file matches no enumerator, since the reader copies it
  // unchecked.
  throw std::runtime_error("its kind is unknown");
}

std::shared_ptr<Asset> Bundle::MakePicture(std::size_t picture) {
  auto& entry = index.pictures[picture];
  auto made = std::make_shared<Picture>();
  made->page = PageOf(entry.page);
  auto width = static_cast<float>(index.pages[entry.page].width);
  auto height = static_cast<float>(index.pages[entry.page].height);
  // The index counts from the top of the page, the texture area from the bottom. With height 256,
  // top 16 and a picture 64 high, bottom is 176, or 0.6875 of the page.
  auto bottom = height - static_cast<float>(entry.top + entry.height);
  made->textureArea = {static_cast<float>(entry.left) / width, bottom / height,
                       static_cast<float>(entry.width) / width, static_cast<float>(entry.height) / height};
  made->size = entry.size;
  made->pivot = entry.pivot;
  made->left = entry.borderLeft;
  made->right = entry.borderRight;
  made->top = entry.borderTop;
  made->bottom = entry.borderBottom;
  return made;
}

std::shared_ptr<Texture> Bundle::PageOf(std::size_t page) {
  if (pages[page]) return pages[page];
  auto& entry = index.pages[page];
  // The loader can run after Unload or after the bundle's end, so it holds its own share of the
  // content, into which the stored view points. It must not capture the bundle itself.
  return pages[page] = std::make_shared<Texture>(
             entry.width, entry.height,
             [stored = Stored(entry.pixels), held = content, width = entry.width, height = entry.height] {
               Bitmap bitmap(width, height);
               Unpack(stored, {reinterpret_cast<char*>(bitmap.pixels.data()), bitmap.pixels.size()});
               return bitmap;
             });
}

std::string_view Bundle::Stored(const Block& block) const {
  if (!content) throw std::runtime_error("the bundle was unloaded");
  return std::string_view(*content).substr(block.offset, block.stored);
}

void Bundle::Unpack(std::string_view stored, std::span<char> to) {
  // Equal sizes mark a block that isn't packed, so a packed one must differ in size from its
  // content.
  if (stored.size() == to.size()) {
    std::ranges::copy(stored, to.begin());
    return;
  }
  std::size_t size = ZSTD_decompress(to.data(), to.size(), stored.data(), stored.size());
  // A result that is too short counts as damage too, or the rest of the target would stay
  // unfilled.
  if (ZSTD_isError(size) || size != to.size()) throw std::runtime_error("it is damaged");
}

std::string Bundle::Unpack(const Block& block) const {
  std::string unpacked(block.size, '\0');
  Unpack(Stored(block), unpacked);
  return unpacked;
}

void Bundle::Unload(bool takenToo) {
  // Done first, so that Find no longer hands out a bundle about to lose its content.
  Forget();
  if (takenToo) {
    // Reaches only pictures still listed in taken; one given back through Release keeps its page.
    for (auto& asset : taken)
      if (auto picture = std::dynamic_pointer_cast<Picture>(asset)) picture->page.reset();
  }
  std::ranges::fill(taken, nullptr);
  std::ranges::fill(pages, nullptr);
  // Drops only the bundle's share. Textures made earlier keep the bytes in memory until they go as
  // well.
  content.reset();
}

}  // namespace Engine
