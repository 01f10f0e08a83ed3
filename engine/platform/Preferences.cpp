#include "engine/platform/Preferences.hpp"

#include <map>
#include <optional>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>
#include <variant>

#include "engine/core/Files.hpp"
#include "engine/core/Log.hpp"
#include "engine/platform/Paths.hpp"

namespace Engine {
namespace {

using Value = std::variant<std::int32_t, std::string>;
using Values = std::map<std::string, Value>;
std::optional<Values> loaded;

std::string File() { return Paths::Data() + "/preferences.json"; }

Values Load() {
  Values values;
  const auto content = Files::Read(File());
  if (!content) return values;
  rapidjson::Document document;
  document.Parse<rapidjson::kParseIterativeFlag>(content->data(), content->size());  // however deeply nested
  if (!document.IsObject()) {
    Log::Error("The preferences can't be read and start anew: " + File());
    return values;
  }
  for (auto& [key, value] : document.GetObject()) {
    const std::string name(key.GetString(), key.GetStringLength());
    if (value.IsInt()) values[name] = value.GetInt();
    if (value.IsString()) values[name] = std::string(value.GetString(), value.GetStringLength());
  }
  return values;
}

Values& All() {
  if (!loaded) loaded = Load();
  return *loaded;
}

void Save() {
  rapidjson::StringBuffer text;
  rapidjson::Writer<rapidjson::StringBuffer> json(text);
  const auto write = [&](const std::string& s) {
    json.String(s.data(), static_cast<rapidjson::SizeType>(s.size()));
  };
  json.StartObject();
  for (auto& [key, value] : All()) {
    write(key);
    if (auto* number = std::get_if<std::int32_t>(&value)) {
      json.Int(*number);
    } else {
      write(std::get<std::string>(value));
    }
  }
  json.EndObject();
  try {
    Files::Write(File(), {text.GetString(), text.GetSize()});
  } catch (const std::exception& e) {
    Log::Error(std::string("The preferences can't be saved: ") + e.what());
  }
}

void Set(const std::string& key, Value value) {
  const auto there = All().find(key);
  if (there != All().end() && there->second == value) return;
  All()[key] = std::move(value);
  Save();
}

template <class T>
T Get(const std::string& key, const T& otherwise) {
  const auto found = All().find(key);
  const T* value = found == All().end() ? nullptr : std::get_if<T>(&found->second);
  return value ? *value : otherwise;
}

}  // namespace

bool Preferences::HasKey(const std::string& key) { return All().contains(key); }
std::int32_t Preferences::GetInt(const std::string& key, std::int32_t otherwise) {
  return Get(key, otherwise);
}
std::string Preferences::GetString(const std::string& key, const std::string& otherwise) {
  return Get(key, otherwise);
}
void Preferences::SetInt(const std::string& key, std::int32_t value) { Set(key, value); }
void Preferences::SetString(const std::string& key, const std::string& value) { Set(key, value); }
void Preferences::DeleteKey(const std::string& key) {
  if (All().erase(key)) Save();
}
void Preferences::Reload() { loaded.reset(); }

}  // namespace Engine
