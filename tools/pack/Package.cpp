#include "tools/pack/Package.hpp"

#include <algorithm>
#include <rapidjson/prettywriter.h>
#include <rapidjson/stringbuffer.h>
#include <sstream>
#include <stdexcept>
#include <xxhash.h>

#include "engine/assets/Archive.hpp"
#include "engine/core/Contains.hpp"
#include "engine/core/Digest.hpp"
#include "engine/core/Files.hpp"

#include "tools/pack/Animation.hpp"
#include "tools/pack/FontSubset.hpp"
#include "tools/pack/Layout.hpp"
#include "tools/pack/Together.hpp"
#include "tools/pack/Tune.hpp"

namespace Pack {
namespace {

using Engine::BundleFormat::Kind;
namespace fs = std::filesystem;

constexpr int version = 3;  // raise it when the same content packs to other bytes
constexpr const char* platform = "Android";
constexpr const char* inputs = "inputs";  // beside the bundles' names
constexpr const char* formTable = "configurejson/configurejson.ab";

std::string Need(const fs::path& file) {
  auto content = Engine::Files::Read(file);
  if (!content) throw std::runtime_error("can't read " + file.string());
  return std::move(*content);
}

std::string Trimmed(std::string text) {
  while (!text.empty() && std::isspace(static_cast<unsigned char>(text.back()))) text.pop_back();
  return text;
}

std::string ToText(const rapidjson::Value& value) {
  rapidjson::StringBuffer text;
  rapidjson::Writer<rapidjson::StringBuffer> writer(text);
  value.Accept(writer);
  return text.GetString();
}

std::string Hash(const Engine::ArchiveWriter& all) {
  XXH128_hash_t hash = XXH3_128bits(all.bytes.data(), all.bytes.size());
  char text[33];
  std::snprintf(text, sizeof text, "%016llx%016llx", static_cast<unsigned long long>(hash.high64),
                static_cast<unsigned long long>(hash.low64));
  return text;
}

/// Of the program itself, read once: with the sanitizers it takes seconds.
const std::string& OwnHash() {
  static const std::string hash = [] {
    Engine::ArchiveWriter program;
    program(Engine::Files::Read("/proc/self/exe").value_or(""));
    return Hash(program);
  }();
  return hash;
}

const char* Text(const rapidjson::Value& object, const char* key) { return object[key].GetString(); }

}  // namespace

Package::Package(Folders f) : folders(std::move(f)) {
  std::istringstream lines(Engine::Files::Read(folders.out.string() + ".packed").value_or(""));
  for (std::string name, print; lines >> name >> print;) packed[name] = print;
}

std::string Package::Inputs() const {
  Engine::ArchiveWriter all;
  auto add = [&](const std::string& name, const fs::path& file) {
    all(name, Engine::Files::Read(file).value_or(""));
  };
  all(OwnHash());
  for (auto& file : {folders.font, folders.schemas}) add("", file);
  for (auto& folder : {folders.content, folders.tools, folders.rows}) {
    std::set<fs::path> files;
    for (auto& entry : fs::recursive_directory_iterator(folder))
      if (entry.is_regular_file()) files.insert(entry.path());
    for (auto& file : files) add(file.lexically_relative(folder).string(), file);
  }
  return Hash(all);
}

fs::path Package::PlaceOf(const std::string& bundle) const {
  return bundle == "builtin" ? folders.out / "builtin.ab" : folders.out / platform / bundle;
}

bool Package::IsComplete() const {
  return fs::exists(folders.out / platform / "VerifyFile.txt") && fs::exists(folders.out / "NetEnv") &&
         std::ranges::all_of(
             packed, [&](auto& known) { return known.first == inputs || fs::exists(PlaceOf(known.first)); });
}

void Package::Make() {
  const std::string print = Inputs();
  if (IsPacked(inputs, print) && IsComplete()) return;
  Script script(folders);
  rapidjson::Document plan = script.Call("plan");
  for (auto& bundle : plan["bundles"].GetArray()) {
    sources.push_back(Read(bundle));
    if (sources.back().name == formTable) AddForms(sources.back(), plan["forms"]);
  }
  AddFonts(sources.front());
  CheckAssets(plan["references"]);
  CheckForms(plan["forms"]);
  std::erase_if(sources, [](auto& source) { return source.Empty() && source.name != "builtin"; });

  fs::create_directories(folders.out / platform);
  Together(sources.size(), [&](std::size_t i) { Write(sources[i]); });
  WriteManifest();
  WriteFileList();
  Engine::Files::Write(folders.out / "NetEnv", Need(folders.content / "NetEnv.json"));
  Note(inputs, print);
}

Package::Source Package::Read(const Value& bundle) {
  Source source{Text(bundle, "name"), {}, {}, {}};
  if (bundle.HasMember("drawings")) source.drawings = Drawing::List(bundle["drawings"]);
  if (bundle.HasMember("layouts")) AddLayouts(source, bundle["layouts"]);
  if (bundle.HasMember("texts"))
    for (auto& text : bundle["texts"].GetArray())
      source.pieces.push_back({Text(text, "name"), Kind::Text, Text(text, "text"), {}});
  if (bundle.HasMember("animations") && bundle["animations"].IsArray())
    for (auto& set : bundle["animations"].GetArray())
      source.pieces.push_back({Text(set, "name"), Kind::Animation, AnimationBytes(set), {}});
  if (bundle.HasMember("sounds") && bundle["sounds"].IsArray())
    for (auto& sound : bundle["sounds"].GetArray())
      source.pieces.push_back(
          {Text(sound, "name") + std::string(".ogg"), Kind::Sound, ToText(sound["tune"]), {}});
  if (source.name == "protobufs/protobufs.ab")
    source.pieces.push_back({"messages.pb", Kind::Text, Need(folders.schemas), {}});
  return source;
}

void Package::AddLayouts(Source& source, const Value& layouts) {
  if (!layouts.IsArray()) return;
  for (auto& entry : layouts.GetArray()) {
    Layout made(entry);
    source.pieces.push_back({made.name + ".prefab", Kind::Prefab, made.Bytes(), {}});
    for (auto& asset : made.assets) {
      wanted.emplace(asset, made.source);
      source.needs.insert(asset.substr(0, asset.find(':')));
    }
  }
  source.needs.erase(source.name);
  source.needs.erase("builtin");
}

/// The form table as the game reads it.
void Package::AddForms(Source& source, const Value& forms) {
  rapidjson::Document table(rapidjson::kObjectType);
  auto& memory = table.GetAllocator();
  Value entries(rapidjson::kArrayType);
  for (auto& form : forms.GetArray()) {
    std::string where = std::string(form[1].GetString()) + "|" + form[2].GetString();
    if (form.Size() > 3) where += std::string("|") + form[3].GetString();
    Value entry(rapidjson::kObjectType);
    entry.AddMember("Key", Value(form[0], memory), memory);
    entry.AddMember("Value", Value(where.c_str(), memory), memory);
    entries.PushBack(entry, memory);
  }
  table.AddMember("ConfigInfo", entries, memory);
  source.pieces.push_back({"UIFormsConfigInfo.json", Kind::Text, ToText(table), {}});
}

void Package::AddFonts(Source& builtIn) {
  if (folders.font.empty()) return;
  std::string font = Need(folders.font);
  builtIn.pieces.push_back({"font.ttf", Kind::Font, font, CommonCharacters()});
  auto fonts = std::ranges::find(sources, "fonts/fonts.ab", &Source::name);
  fonts->pieces.push_back({"font_rare.ttf", Kind::Font, font, RareCharacters()});
}

/// Names are unique within a bundle, and everything that a layout or a row names is there.
void Package::CheckAssets(const Value& references) const {
  std::set<std::string> known;
  auto add = [&](const std::string& bundle, const std::string& asset) {
    if (!known.insert(bundle + ":" + asset).second)
      throw std::runtime_error(bundle + ": " + asset + " is there twice");
  };
  for (auto& source : sources) {
    for (auto& drawing : source.drawings) add(source.name, drawing.name);
    for (auto& piece : source.pieces) add(source.name, piece.name.substr(0, piece.name.rfind('.')));
  }
  auto require = [&](const std::string& asset, const std::string& where) {
    if (!known.contains(asset)) throw std::runtime_error(where + ": there is no " + asset);
  };
  for (auto& [asset, where] : wanted) require(asset, where);
  if (!references.IsArray()) return;
  for (auto& reference : references.GetArray())
    require(std::string(Text(reference, "bundle")) + ":" + Text(reference, "asset"),
            Text(reference, "where"));
}

void Package::CheckForms(const Value& forms) const {
  std::set<std::string> keys;
  for (auto& form : forms.GetArray()) {
    std::string key = form[0].GetString(), where = "forms/table.lua: " + key;
    if (!keys.insert(key).second) throw std::runtime_error(where + " is there twice");
    auto bundle = std::ranges::find(sources, form[1].GetString(), &Source::name);
    std::string asset = std::string(form[2].GetString()) + ".prefab";
    if (bundle == sources.end() ||
        std::ranges::find(bundle->pieces, asset, &Piece::name) == bundle->pieces.end())
      throw std::runtime_error(where + " has no layout");
  }
}

std::string Package::Fingerprint(const Source& source) const {
  Engine::ArchiveWriter all;
  all(version, source.name);
  for (auto& drawing : source.drawings)
    all(drawing.name, drawing.svg, drawing.scale, drawing.border[0], drawing.border[1], drawing.border[2],
        drawing.border[3], drawing.pivot[0], drawing.pivot[1]);
  for (auto& [name, kind, content, characters] : source.pieces)
    all(name, kind, content, std::vector<char32_t>(characters.begin(), characters.end()));
  return Hash(all);
}

/// What takes long to make is only made when it is written.
std::string Package::Content(const Piece& piece) {
  if (piece.kind == Kind::Sound) return Tune(piece.content).Ogg();
  return piece.characters.empty() ? piece.content : SubsetFont(piece.content, piece.characters);
}

void Package::Write(const Source& source) {
  const fs::path file = PlaceOf(source.name);
  std::string print = Fingerprint(source);
  if (IsPacked(source.name, print) && fs::exists(file)) return;
  std::printf("Packing %s\n", source.name.c_str());
  BundleWriter writer(source.name);
  for (auto& piece : source.pieces) writer.Add(piece.name, piece.kind, Content(piece));
  writer.Add(source.drawings);
  Engine::Files::Write(file, writer.Finish());
  Note(source.name, print);
}

bool Package::IsPacked(const std::string& bundle, const std::string& print) const {
  std::lock_guard lock(noting);
  auto known = packed.find(bundle);
  return known != packed.end() && known->second == print;
}

void Package::Note(const std::string& noted, const std::string& print) {
  std::lock_guard lock(noting);
  packed[noted] = print;
  std::string prints;
  for (auto& [name, known] : packed) prints += name + " " + known + "\n";
  Engine::Files::Write(folders.out.string() + ".packed", prints);
}

/// Those first that others need.
std::vector<std::string> Package::AllNeeds(const std::string& bundle) const {
  std::vector<std::string> all;
  auto source = std::ranges::find(sources, bundle, &Source::name);
  for (auto& need : source->needs) {
    for (auto& further : AllNeeds(need))
      if (!Engine::Contains(all, further)) all.push_back(further);
    if (!Engine::Contains(all, need)) all.push_back(need);
  }
  return all;
}

void Package::WriteManifest() {
  Engine::BundleManifest manifest;
  for (std::size_t i = 1; i < sources.size(); ++i)
    manifest.bundles.push_back({sources[i].name, AllNeeds(sources[i].name)});
  Engine::ArchiveWriter content;
  content(manifest);
  Write({platform, {}, {{"AssetBundleManifest.manifest", Kind::Manifest, content.bytes, {}}}, {}});
}

/// What an update compares. The order is that of copying, downloading and loading.
void Package::WriteFileList() {
  std::vector<std::string> files{platform};
  for (std::size_t i = 1; i < sources.size(); ++i) files.push_back(sources[i].name);
  rapidjson::StringBuffer text, entries;
  std::uint64_t total = 0;
  rapidjson::PrettyWriter<rapidjson::StringBuffer> list(entries);
  list.SetIndent(' ', 2);
  list.StartArray();
  for (auto& file : files) {
    std::string content = Need(folders.out / platform / file);
    total += content.size();
    list.StartObject();
    list.Key("file"), list.String(file.c_str());
    list.Key("md5"), list.String(Engine::Md5(Engine::AsBytes(content)).c_str());
    list.Key("fileLength"), list.Uint64(content.size());
    list.Key("url"), list.String("");
    list.EndObject();
  }
  list.EndArray();
  rapidjson::Writer<rapidjson::StringBuffer> whole(text);
  whole.StartObject();
  whole.Key("version"), whole.String(Trimmed(Need(folders.content / "version.txt")).c_str());
  whole.Key("length"), whole.String(std::to_string(total).c_str());
  whole.Key("files"), whole.RawValue(entries.GetString(), entries.GetSize(), rapidjson::kArrayType);
  whole.EndObject();
  Engine::Files::Write(folders.out / platform / "VerifyFile.txt", text.GetString());
}

}  // namespace Pack
