#include "tools/pack/Layout.hpp"

#include <algorithm>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <sstream>
#include <stdexcept>

#include "engine/assets/Archive.hpp"
#include "engine/reflect/BoundFields.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/scene/Node.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Json.hpp"

namespace Pack {
namespace {

using Engine::Vec2;
using Engine::Vec3;
using namespace Engine::PrefabFormat;

std::string Json(const rapidjson::Value& value) {
  rapidjson::StringBuffer text;
  rapidjson::Writer<rapidjson::StringBuffer> writer(text);
  value.Accept(writer);
  return text.GetString();
}

Rect ToRect(const rapidjson::Value& numbers) {
  auto pair = [&](rapidjson::SizeType i) { return Vec2{numbers[i].GetFloat(), numbers[i + 1].GetFloat()}; };
  return {pair(0), pair(2), pair(4), pair(6), pair(8)};
}

/// A single number stands for both directions.
Vec3 ToScale(const rapidjson::Value& value) {
  if (value.IsNumber()) return {value.GetFloat(), value.GetFloat(), 1};
  return {value[0].GetFloat(), value[1].GetFloat(), 1};
}

}  // namespace

Layout::Layout(const Value& entry) : name(entry["name"].GetString()), source(entry["source"].GetString()) {
  AddNode(entry["root"], -1);
  tree.nodes[0].name = name;
  Resolve();
  rootLine = entry["root"]["line"].GetInt();
  CheckClasses(entry["classes"]);
  CheckNeeds(entry["needs"].GetString());
}

void Layout::Fail(int at, const std::string& what) const {
  throw std::runtime_error(source + ":" + std::to_string(at) + ": " + what);
}

void Layout::AddNode(const Value& value, std::int32_t parent) {
  auto index = static_cast<std::int32_t>(tree.nodes.size());
  line = value["line"].GetInt();
  Node& node = tree.nodes.emplace_back();
  children.emplace_back();
  if (parent >= 0) children[static_cast<std::size_t>(parent)].push_back(index);
  node.name = value["name"].GetString();
  node.tag = value["tag"].GetString();
  node.parent = parent;
  node.layer = value["layer"].GetInt();
  node.active = value["active"].GetBool();
  node.hasRect = value.HasMember("rect");
  if (node.hasRect) node.rect = ToRect(value["rect"]);
  if (value.HasMember("position")) {
    auto& at = value["position"];
    node.position = {at[0].GetFloat(), at[1].GetFloat(), at[2].GetFloat()};
  }
  node.rotation.z = value["turn"].GetFloat();
  node.scale = ToScale(value["scale"]);
  if (value["components"].IsArray())
    for (auto& component : value["components"].GetArray()) AddComponent(component, index);
  if (value["children"].IsArray())
    for (auto& child : value["children"].GetArray()) AddNode(child, index);
}

void Layout::AddComponent(const Value& value, std::int32_t node) {
  auto& components = tree.nodes[static_cast<std::size_t>(node)].components;
  line = value["line"].GetInt();
  Component& component = components.emplace_back();
  component.type = value["type"].GetString();
  const reflect::Class* known = reflect::FindClass(component.type);
  if (!known || !known->component) Fail(line, "there is no component " + component.type);
  placed.push_back({node, component.type, line});
  auto sample = known->component();
  for (auto& [field, content] : value["fields"].GetObject()) {
    component.fields.push_back(ToField(field.GetString(), content));
    CheckField(*known, *sample, component.fields.back());
    if (component.fields.back().kind == Field::Kind::Node)
      links.push_back({node, components.size() - 1, component.fields.size() - 1, line});
  }
}

Field Layout::ToField(const std::string& field, const Value& value) {
  bool special = value.IsObject() && value.HasMember("kind");
  if (!special) return {field, Field::Kind::Json, Json(value)};
  std::string named = value["value"].GetString();
  if (value["kind"] != "asset") return {field, Field::Kind::Node, named};
  std::istringstream lines(named);
  for (std::string asset; std::getline(lines, asset);)
    if (!asset.empty()) assets.insert(asset);
  return {field, Field::Kind::Asset, named};
}

void Layout::CheckField(const reflect::Class& cls, Engine::Component& sample, const Field& field) const {
  std::string which = std::string(cls.name) + "." + field.name;
  void* part = dynamic_cast<void*>(&sample);
  const reflect::Field* known = reflect::FindField(cls, field.name, part);
  if (!known) Fail(line, "there is no field " + which);
  const bool isList = known->type->kind == reflect::Kind::List;
  bool fits = field.kind != Field::Kind::Asset ||
              (isList ? known->type->element : known->type)->kind == reflect::Kind::Shared;
  if (field.kind == Field::Kind::Node) fits = known->type->kind == reflect::Kind::Ref;
  if (!fits) Fail(line, which + " can't hold that");
  if (field.kind != Field::Kind::Json) return;
  try {
    Engine::ReadJson(field.value, *known->type, static_cast<char*>(part) + known->offset);
  } catch (const Engine::JsonError& e) {
    Fail(line, which + ": " + e.what());
  }
}

/// Fields name nodes below their own, or else anywhere in the layout.
void Layout::Resolve() {
  for (auto& link : links) {
    auto& field =
        tree.nodes[static_cast<std::size_t>(link.node)].components[link.component].fields[link.field];
    field.node = field.value == "." ? link.node : Find(link.node, field.value);
    if (field.node < 0) field.node = Find(0, field.value);
    if (field.node < 0) Fail(link.line, field.name + " names a node that isn't there: " + field.value);
    field.value.clear();
  }
}

std::int32_t Layout::FindDirect(std::int32_t below, std::string_view path) const {
  auto slash = path.find('/');
  for (std::int32_t child : children[static_cast<std::size_t>(below)]) {
    if (tree.nodes[static_cast<std::size_t>(child)].name != path.substr(0, slash)) continue;
    if (slash == path.npos) return child;
    if (auto found = FindDirect(child, path.substr(slash + 1)); found >= 0) return found;
  }
  return -1;
}

std::int32_t Layout::FindPath(std::int32_t below, std::string_view path) const {
  if (auto found = FindDirect(below, path); found >= 0) return found;
  for (std::int32_t child : children[static_cast<std::size_t>(below)])
    if (auto found = FindPath(child, path); found >= 0) return found;
  return -1;
}

/// As Node::Find finds it in the game.
std::int32_t Layout::Find(std::int32_t below, std::string_view path) const {
  auto slash = path.find('/');
  if (auto found = FindPath(below, path); found >= 0 || slash == path.npos) return found;
  auto first = FindPath(below, path.substr(0, slash));
  return first < 0 ? -1 : Find(first, path.substr(slash + 1));
}

bool Layout::Has(std::int32_t node, const reflect::Class& wanted) const {
  auto& known = tree.nodes[static_cast<std::size_t>(node)];
  if (*wanted.id == typeid(Engine::Node)) return true;
  if (*wanted.id == typeid(Engine::Rect)) return known.hasRect;
  return std::ranges::any_of(known.components, [&](auto& component) {
    return reflect::IsKindOf(*reflect::FindClass(component.type), wanted);
  });
}

void Layout::CheckFields(std::int32_t node, const std::string& name, int at) const {
  const reflect::Class* cls = reflect::FindClass(name);
  if (!cls || !cls->component) Fail(at, "there is no component " + name);
  for (auto& field : reflect::BoundFields(*cls->component())) {
    std::int32_t found = -1;
    for (auto& path : field.paths)
      if (found < 0) found = Find(node, path);
    if (found < 0 && field.isOptional) continue;
    const std::string& path = field.paths.front();
    if (found < 0) Fail(at, field.name + " finds no node " + path);
    if (!Has(found, *field.wanted)) Fail(at, field.name + ": " + path + " has no " + field.wanted->name);
  }
}

/// The fields of the form's class, and of the classes that nodes have.
void Layout::CheckClasses(const Value& forms) const {
  if (forms.IsArray())
    for (auto& name : forms.GetArray()) CheckFields(0, name.GetString(), rootLine);
  for (auto& [node, name, at] : placed) CheckFields(node, name, at);
}

/// The list beside a layout names what its class looks up: a path in each line, and the component wanted
/// there.
void Layout::CheckNeeds(std::string_view paths) const {
  std::istringstream lines{std::string(paths)};
  int number = 0;
  for (std::string text; std::getline(lines, text);) {
    ++number;
    std::istringstream words(text);
    std::string path, component;
    if (!(words >> path) || path.starts_with('#')) continue;
    std::int32_t found = Find(0, path);
    std::string list = source.substr(0, source.rfind('.')) + ".nodes:" + std::to_string(number) + ": ";
    if (found < 0) throw std::runtime_error(list + name + " has no node " + path);
    if (!(words >> component)) continue;
    auto& all = tree.nodes[static_cast<std::size_t>(found)].components;
    if (std::ranges::none_of(all, [&](auto& c) { return c.type == component; }))
      throw std::runtime_error(list + path + " in " + name + " has no " + component);
  }
}

std::string Layout::Bytes() const {
  Engine::ArchiveWriter archive;
  archive(tree);
  return archive.bytes;
}

}  // namespace Pack
