/*
 * Writes log lines when CheckShowDebug allows it. Each logging method asks it first and builds its
 * text only after a yes, so a silent log spends nothing on filling formats or turning values into
 * JSON. WithoutSignatures stands apart: it logs nothing itself and only returns a shortened copy
 * of a text.
 */
#include "game/foundation/Debugger.hpp"

#include <cstdlib>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/reflect/Hotfix.hpp"
#include "engine/script/Json.hpp"

#include "game/network/Net_Define.hpp"

namespace Global {
namespace {

std::string Fill(const std::string& format, const std::vector<std::string>& args) {
  const std::vector<Engine::FormatValue> values(args.begin(), args.end());
  return Engine::Format(format, values);
}

std::string TextOf(const Engine::Any& message) {
  const auto* text = message.Find<std::string>();
  return text ? *text : Engine::Look(message, 2);
}

}  // namespace

void Debugger::Log(const Engine::Any& message) {
  HOTFIX(message);
  if (CheckShowDebug()) Engine::Log::Info(TextOf(message));
}

void Debugger::LogFormat(const std::string& format, const std::vector<std::string>& args) {
  HOTFIX(format, args);
  if (CheckShowDebug()) Engine::Log::Info(Fill(format, args));
}

void Debugger::LogWarning(const Engine::Any& message) {
  HOTFIX(message);
  if (CheckShowDebug()) Engine::Log::Warning(TextOf(message));
}

void Debugger::LogWarningFormat(const std::string& format, const std::vector<std::string>& args) {
  HOTFIX(format, args);
  if (CheckShowDebug()) Engine::Log::Warning(Fill(format, args));
}

void Debugger::LogError(const Engine::Any& message) {
  HOTFIX(message);
  if (CheckShowDebug()) Engine::Log::Error(TextOf(message));
}

bool Debugger::CheckShowDebug() {
  HOTFIX_RETURN(bool);
  // Plays by script want to read what players' builds keep to themselves: tools/player/run sets it.
  static const bool isScripted = std::getenv("RESTAURANT_LOG");
  // The variable counts as set with any value, even an empty one, and is looked up only once per
  // run. Until netEnv exists, logging is on.
  return isScripted || !Network::Net_Define::netEnv || Network::Net_Define::netEnv->isDebug;
}

std::string Debugger::WithoutSignatures(const std::string& text) {
  HOTFIX_RETURN(std::string, text);
  std::string shown;
  bool inAddress = false, inQuery = false;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text.compare(i, 4, "http") == 0) inAddress = true;
    // Reset before the character is copied, so the quote or space that ends an address is kept:
    // "get http:x?k=1 ok" becomes "get http:x ok".
    if (text[i] == '"' || text[i] == ' ') inAddress = inQuery = false;
    if (inAddress && text[i] == '?') inQuery = true;
    if (!inQuery) shown += text[i];
  }
  return shown;
}

}  // namespace Global
