#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.hpp"

namespace Engine {

/// Which bundles there are, and which others each of them needs.
class BundleManifest final : public Asset {
 public:
  struct Entry {
    std::string name;
    std::vector<std::string> needs;  // direct and indirect ones, those first that others need
    template <class A>
    void Fields(A& a) {
      a(name, needs);
    }
  };
  std::vector<Entry> bundles;

  /// None when the bundle isn't listed; letter case counts.
  const Entry* Find(std::string_view bundle) const {
    for (auto& entry : bundles)
      if (entry.name == bundle) return &entry;
    return nullptr;
  }
  template <class A>
  void Fields(A& a) {
    a(bundles);
  }
};

}  // namespace Engine
