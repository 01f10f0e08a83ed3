#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Asset.hpp"

namespace Engine {

/// The list of all bundles and their dependencies.
class BundleManifest final : public Asset {
 public:
  struct Entry {
    std::string name;
    std::vector<std::string> needs;  // direct and indirect dependencies, in loading order
    template <class A>
    void Fields(A& a) {
      a(name, needs);
    }
  };
  std::vector<Entry> bundles;

  /// Null if the bundle isn't listed; letter case matters.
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
