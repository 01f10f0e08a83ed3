#pragma once
#include <rapidjson/document.h>
#include <set>
#include <string>

#include "engine/assets/PrefabFormat.hpp"
#include "engine/reflect/Registry.hpp"

namespace Pack {

/// Makes a prefab of what a layout file returned, and checks it: every message names the file and the line.
class Layout {
 public:
  /// `entry` as plan.lua gives it: name, source, root, needs, classes.
  explicit Layout(const rapidjson::Value& entry);

  std::string name;
  std::string source;
  /// What it takes from bundles, as "bundle:asset".
  std::set<std::string> assets;

  std::string Bytes() const;

 private:
  using Value = rapidjson::Value;
  void AddNode(const Value& node, std::int32_t parent);
  void AddComponent(const Value& component, std::int32_t node);
  Engine::PrefabFormat::Field ToField(const std::string& field, const Value& value);
  /// Tries the value on a sample of the component.
  void CheckField(const reflect::Class& cls, Engine::Component& sample,
                  const Engine::PrefabFormat::Field& field) const;
  void Resolve();
  std::int32_t Find(std::int32_t below, std::string_view path) const;
  std::int32_t FindDirect(std::int32_t below, std::string_view path) const;
  std::int32_t FindPath(std::int32_t below, std::string_view path) const;
  /// Whether all nodes are there that the component finds by its fields.
  void CheckClasses(const Value& forms) const;
  void CheckFields(std::int32_t node, const std::string& cls, int line) const;
  bool Has(std::int32_t node, const reflect::Class& wanted) const;
  void CheckNeeds(std::string_view paths) const;
  [[noreturn]] void Fail(int line, const std::string& what) const;

  Engine::PrefabFormat::Tree tree;
  std::vector<std::vector<std::int32_t>> children;
  int line = 0;  // of what is being read
  int rootLine = 0;
  struct Link {
    std::int32_t node;
    std::size_t component, field;
    int line;
  };
  std::vector<Link> links;  // fields that name nodes, until all nodes are known
  struct Placed {
    std::int32_t node;
    std::string cls;
    int line;
  };
  std::vector<Placed> placed;  // all components
};

}  // namespace Pack
