#pragma once
#include <algorithm>
#include <filesystem>
#include <memory>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/assets/BundleFormat.hpp"
#include "engine/core/Asset.hpp"

namespace Engine {

class Texture;

/// Why a file can't be used as a bundle, in one line that names the file.
struct BundleError : std::runtime_error {
  using runtime_error::runtime_error;
};

/// A file of assets. It is kept compressed in memory; each asset is unpacked when it is first loaded.
class Bundle : public std::enable_shared_from_this<Bundle> {
 public:
  /// Checks the whole content, and throws BundleError when it is damaged. Can be called on any thread, unlike
  /// the other methods. `origin` is named in errors.
  static std::shared_ptr<Bundle> Open(std::string content, const std::string& origin);
  static std::shared_ptr<Bundle> Read(const std::filesystem::path& file);
  ~Bundle();
  Bundle(const Bundle&) = delete;

  /// The path by which the game refers to it, such as "textures/icon.ab", wherever the file is.
  const std::string& Name() const { return index.name; }
  /// The bundle last loaded under this name, or null. Layouts use it to find pictures in other bundles.
  static std::shared_ptr<Bundle> Find(std::string_view name);

  std::vector<std::string> AssetNames() const;
  /// An asset by name, with or without its extension; null if not found.
  template <class T = Asset>
  std::shared_ptr<T> Load(std::string_view name) {
    for (std::size_t i : Matches(name))
      if (auto found = std::dynamic_pointer_cast<T>(Take(i))) return found;
    return nullptr;
  }
  /// Forgets an asset that was loaded from it; its memory is free as soon as nothing else holds it.
  void Release(const std::shared_ptr<Asset>& asset) { std::ranges::replace(taken, asset, nullptr); }
  /// Frees the content. Assets loaded from it stay valid unless `takenToo`.
  void Unload(bool takenToo);

 private:
  explicit Bundle(std::string bytes) : content(std::make_shared<const std::string>(std::move(bytes))) {}
  std::vector<std::size_t> Matches(std::string_view name) const;
  std::shared_ptr<Asset> Take(std::size_t asset);
  std::shared_ptr<Asset> Make(std::size_t asset);
  std::shared_ptr<Asset> MakePicture(std::size_t picture);
  std::shared_ptr<Texture> PageOf(std::size_t page);
  std::string_view Stored(const BundleFormat::Block& block) const;
  static void Unpack(std::string_view stored, std::span<char> to);
  std::string Unpack(const BundleFormat::Block& block) const;
  void Forget();

  std::shared_ptr<const std::string> content;  // pages share it, for they are unpacked again and again
  BundleFormat::Index index;
  std::unordered_multimap<std::string_view, std::size_t> byStem;
  std::vector<std::size_t> pictureOf;  // for each asset
  std::vector<std::shared_ptr<Asset>> taken;
  std::vector<std::shared_ptr<Texture>> pages;
};

}  // namespace Engine
