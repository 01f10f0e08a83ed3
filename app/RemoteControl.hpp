#pragma once
#include <functional>
#include <map>
#include <rapidjson/document.h>
#include <string>

#include "engine/platform/Secrets.hpp"
#include "engine/script/Lua.hpp"

#include "app/FilmStrip.hpp"
#include "app/Session.hpp"

/// Lets another program play: it looks at the screen by the names of what stands there, touches it, and takes
/// the steps. A JSON object on a line each way; the answer to a command that fails has an `error`.
class RemoteControl {
 public:
  RemoteControl(Session& session, int descriptor);
  /// Until the other side quits or goes away.
  void Run();

 private:
  using Command = const rapidjson::Value&;
  using Answer = rapidjson::Document;
  std::string Obey(const std::string& line);

  void Step(Command command, Answer& answer);
  void Find(Command command, Answer& answer);
  void Way(Command command, Answer& answer);
  void Text(Command command, Answer& answer);
  void Picture(Command command, Answer& answer);
  void Pointer(Command command, Answer& answer);
  void Type(Command command, Answer& answer);
  void Open(Command command, Answer& answer);
  void Forms(Command command, Answer& answer);
  void Look(Command command, Answer& answer);
  void Define(Command command, Answer& answer);
  void Seed(Command command, Answer& answer);
  double Show(double begun);
  void Processor(Answer& answer);
  void Count(Command command, Answer& answer);
  void KeepSecrets(Command command, Answer& answer);
  void Background(Command command, Answer& answer);
  void Resize(Command command, Answer& answer);
  void Shot(Command command, Answer& answer);
  void Frame(Command command, Answer& answer);
  void Strip(Command command, Answer& answer);
  /// Whether it ended in time.
  bool Await(const std::function<bool()>& busy, double patience) const;
  Engine::Ref<Engine::Node> NodeOf(Command command);
  void Report(Answer& answer) const;

  Session& session;
  double longest = 0;              // processor time of a step, or of a frame if it is watched
  double stood = 0;                // how long a picture took on the clock
  double opening = 0;              // that of forms opened since the last step, which the next one counts
  bool isWatched = false;          // each step is drawn, as for a player
  Engine::MemorySecrets* secrets;  // the player keeps them between two processes, as a phone would
  Engine::Lua lua;                 // for what the other side looks at; the game's own scripts don't see it
  FilmStrip strip;
  const int descriptor;
  bool quit = false;
  const std::map<std::string, std::function<void(Command, Answer&)>> commands;
};
