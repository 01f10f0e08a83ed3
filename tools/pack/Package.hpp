#pragma once
#include <filesystem>
#include <map>
#include <mutex>
#include <set>
#include <string>
#include <vector>

#include "engine/assets/BundleManifest.hpp"

#include "tools/pack/BundleWriter.hpp"
#include "tools/pack/Script.hpp"

namespace Pack {

/// The folder that the game is shipped with. What didn't change since the last time is left as it is.
class Package {
 public:
  explicit Package(Folders f);
  /// Throws with one line when the game would stumble over the content.
  void Make();

 private:
  struct Piece {
    std::string name;
    Engine::BundleFormat::Kind kind;
    std::string content;        // of a sound: its notes
    std::u32string characters;  // of a font: those that it is cut down to
  };
  struct Source {
    std::string name;
    std::vector<Drawing> drawings;
    std::vector<Piece> pieces;
    std::set<std::string> needs;  // bundles
    bool Empty() const { return drawings.empty() && pieces.empty(); }
  };
  using Value = rapidjson::Value;

  std::string Inputs() const;  // a fingerprint of all that the package is made from, this program too
  bool IsComplete() const;
  std::filesystem::path PlaceOf(const std::string& bundle) const;
  Source Read(const Value& bundle);
  void AddLayouts(Source& source, const Value& layouts);
  void AddForms(Source& source, const Value& forms);
  void AddFonts(Source& source);
  void CheckAssets(const Value& references) const;
  void CheckForms(const Value& forms) const;
  void Write(const Source& source);
  void WriteManifest();
  void WriteFileList();
  std::vector<std::string> AllNeeds(const std::string& bundle) const;
  static std::string Content(const Piece& piece);
  std::string Fingerprint(const Source& source) const;
  bool IsPacked(const std::string& bundle, const std::string& print) const;
  void Note(const std::string& noted, const std::string& print);

  Folders folders;
  std::vector<Source> sources;                // as the game loads them; the first is built in
  std::map<std::string, std::string> wanted;  // "bundle:asset", and who wants it
  std::map<std::string, std::string> packed;  // the fingerprints of what lies in the folder
  mutable std::mutex noting;                  // guards them: several bundles are written at a time
};

}  // namespace Pack
