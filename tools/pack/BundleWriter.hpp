#pragma once
#include <string>
#include <vector>

#include "engine/assets/BundleFormat.hpp"

#include "tools/pack/Drawing.hpp"

namespace Pack {

/// Puts a bundle together. The same content always gives the same bytes.
class BundleWriter {
 public:
  explicit BundleWriter(std::string name) { index.name = std::move(name); }

  /// Content that is packed already, as sound is, is stored as it is.
  void Add(const std::string& asset, Engine::BundleFormat::Kind kind, std::string_view content);
  void Add(const std::vector<Drawing>& drawings);
  std::string Finish();

 private:
  Engine::BundleFormat::Block Store(std::string_view content, const std::string& pressed);

  Engine::BundleFormat::Index index;
  std::string blocks;  // their offsets count from here until the index is done
};

}  // namespace Pack
