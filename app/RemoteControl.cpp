#include "app/RemoteControl.hpp"

#include <algorithm>
#include <chrono>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>
#include <sys/resource.h>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>
#include <utility>

#include "engine/animation/TweenRun.hpp"
#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/ProcessorTime.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/Texture.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/script/modules/NativeModules.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/InputField.hpp"
#include "engine/ui/NodePath.hpp"

#include "game/network/NetManager.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

#include "app/Reach.hpp"

using namespace Engine;
using Network::NetManager;

namespace {

/// The most that this program has held in memory so far, in megabytes.
double MostMemory() {
  rusage used;
  getrusage(RUSAGE_SELF, &used);
  return static_cast<double>(used.ru_maxrss) / 1024;
}

Ref<Node> Require(Ref<Node> node) {
  if (!node) throw std::runtime_error("isn't there");
  return node;
}

template <class T>
void Add(rapidjson::Document& answer, const char* key, T&& value) {
  answer.AddMember(rapidjson::StringRef(key), value, answer.GetAllocator());
}

}  // namespace

RemoteControl::RemoteControl(Session& s, int d)
    : session(s),
      descriptor(d),
      commands{{"hello", [this](Command, Answer& answer) { Report(answer); }},
               {"step", [this](Command c, Answer& a) { Step(c, a); }},
               {"find", [this](Command c, Answer& a) { Find(c, a); }},
               {"way", [this](Command c, Answer& a) { Way(c, a); }},
               {"text", [this](Command c, Answer& a) { Text(c, a); }},
               {"picture", [this](Command c, Answer& a) { Picture(c, a); }},
               {"pointer", [this](Command c, Answer& a) { Pointer(c, a); }},
               {"type", [this](Command c, Answer& a) { Type(c, a); }},
               {"open", [this](Command c, Answer& a) { Open(c, a); }},
               {"forms", [this](Command c, Answer& a) { Forms(c, a); }},
               {"look", [this](Command c, Answer& a) { Look(c, a); }},
               {"define", [this](Command c, Answer& a) { Define(c, a); }},
               {"seed", [this](Command c, Answer& a) { Seed(c, a); }},
               {"count", [this](Command c, Answer& a) { Count(c, a); }},
               {"processor", [this](Command, Answer& a) { Processor(a); }},
               {"memory",
                [](Command, Answer& a) {
                  Add(a, "megabytes", MostMemory());
                  Add(a, "pictures", static_cast<double>(Texture::Held()) / (1 << 20));
                }},
               {"watch", [this](Command c, Answer&) { isWatched = c["wanted"].GetBool(); }},
               {"secrets", [this](Command c, Answer& a) { KeepSecrets(c, a); }},
               {"background", [this](Command c, Answer& a) { Background(c, a); }},
               {"resize", [this](Command c, Answer& a) { Resize(c, a); }},
               {"shot", [this](Command c, Answer& a) { Shot(c, a); }},
               {"frame", [this](Command c, Answer& a) { Frame(c, a); }},
               {"strip", [this](Command c, Answer& a) { Strip(c, a); }},
               {"quit", [this](Command, Answer&) { quit = true; }}} {
  auto store = std::make_unique<MemorySecrets>();
  secrets = store.get();
  Secrets::Use(std::move(store));
  lua.AddModule("look", OpenLook);
}

void RemoteControl::Run() {
  std::string input;
  char bytes[4096];
  while (!quit) {
    auto end = input.find('\n');
    if (end == input.npos) {
      ssize_t count = read(descriptor, bytes, sizeof bytes);
      if (count <= 0) return;
      input.append(bytes, static_cast<std::size_t>(count));
      continue;
    }
    std::string answer = Obey(input.substr(0, end)) + "\n";
    input.erase(0, end + 1);
    for (std::size_t sent = 0; sent < answer.size();) {
      ssize_t count = send(descriptor, answer.data() + sent, answer.size() - sent, MSG_NOSIGNAL);
      if (count <= 0) return;
      sent += static_cast<std::size_t>(count);
    }
  }
}

std::string RemoteControl::Obey(const std::string& line) {
  Answer answer(rapidjson::kObjectType);
  try {
    rapidjson::Document command;
    command.Parse(line.data(), line.size());
    if (!command.IsObject() || !command.HasMember("op")) throw std::runtime_error("not a command");
    commands.at(command["op"].GetString())(command, answer);
  } catch (const std::exception& problem) {
    answer.SetObject();
    Add(answer, "error", std::string(problem.what()));
  }
  rapidjson::StringBuffer text;
  rapidjson::Writer writer(text);
  answer.Accept(writer);
  return text.GetString();
}

void RemoteControl::Report(Answer& answer) const {
  Add(answer, "link", NetManager::CheckSendMsg());
  Add(answer, "sent", NetManager::BytesSent());
  Add(answer, "ended", Platform::Shared().QuitWanted());
}

bool RemoteControl::Await(const std::function<bool()>& busy, double patience) const {
  using Time = std::chrono::steady_clock;
  const auto limit = Time::now() + std::chrono::duration<double>(patience);
  for (int rounds = 0; busy() && Time::now() < limit; ++rounds) {
    if (rounds > 100) std::this_thread::sleep_for(std::chrono::microseconds(50));
  }
  return !busy();
}

/// Takes up to `count` steps, but none when the other side doesn't know yet how much the game has `sent`, as
/// by an expression. It stops early when the other side must look after something: a message went
/// out, the link came or went, a download began; and as soon as the expression `holds`. Time stands still
/// while something is under way; when the other side has no patience left, it goes on all the same.
void RemoteControl::Step(Command command, Answer& answer) {
  if (command["sent"].GetInt64() != NetManager::BytesSent()) {
    Report(answer);
    Add(answer, "steps", 0);
    return;
  }
  const double patience = command["patience"].GetDouble();
  const std::int64_t expected = command.HasMember("received") ? command["received"].GetInt64() : 0;
  const bool closed = command.HasMember("closed") && command["closed"].GetBool();
  const int count = command["count"].GetInt();
  const std::function<bool(std::string)> holds =
      command.HasMember("holds") ? lua.Function<bool(std::string)>("Holds") : nullptr;
  const auto link = [] { return std::pair(NetManager::CheckSendMsg(), NetManager::BytesSent()); };
  const auto before = link();
  // What the server did to the link is sure to arrive, unless the game has opened another since.
  bool arrives = true, held = false;
  int taken = 0;
  do {
    if (arrives)
      arrives = Await(
          [&] { return NetManager::CheckSendMsg() && (closed || NetManager::BytesReceived() < expected); },
          5);
    Await(&Busy::Any, patience);
    if (Busy::Any() && patience > 0) break;
    double begun = ProcessorTime::OfThread() - std::exchange(opening, 0);
    session.Step(Clock::step);
    if (isWatched) begun = Show(begun);
    longest = std::max(longest, ProcessorTime::OfThread() - begun);
    ++taken;
    held = holds && holds(command["holds"].GetString());
  } while (taken < count && !held && link() == before && !Busy::Any() && !Platform::Shared().QuitWanted());
  Report(answer);
  Add(answer, "steps", taken);
  Add(answer, "holds", held);
}

/// As Session::Play does. Gives when the last frame began, for the picture may have waited for some.
double RemoteControl::Show(double begun) {
  using Time = std::chrono::steady_clock;
  const auto asked = Time::now();
  while (!session.Show(begun + Session::share)) {
    longest = std::max(longest, ProcessorTime::OfThread() - begun);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
    begun = ProcessorTime::OfThread();
  }
  stood = std::max(stood, std::chrono::duration<double>(Time::now() - asked).count());
  return begun;
}

/// What was used so far, by all threads and by this one, and the longest step since this was asked last.
void RemoteControl::Processor(Answer& answer) {
  Add(answer, "seconds", ProcessorTime::OfProgram());
  Add(answer, "frames", ProcessorTime::OfThread());
  Add(answer, "longest", std::exchange(longest, 0));
  Add(answer, "stood", std::exchange(stood, 0));
}

/// By its path, or by an expression that gives it. None when it isn't there.
Ref<Node> RemoteControl::NodeOf(Command command) {
  if (command.HasMember("node"))
    return lua.Function<Ref<Node>(std::string)>("Evaluate")(command["node"].GetString());
  if (!command.HasMember("path")) throw std::runtime_error("names no target");
  return NodePath::Find(command["path"].GetString());
}

void RemoteControl::Find(Command command, Answer& answer) {
  const auto node = NodeOf(command);
  Add(answer, "found", static_cast<bool>(node));
  Add(answer, "visible", node && node->IsActive());
  if (!command.HasMember("place")) return;
  const bool ground = command.HasMember("ground");  // its markers are never shown
  if (!node || !(node->IsActive() || ground)) throw std::runtime_error("isn't on the screen");
  const Vec2 at = Reach::PlaceOf(*node);
  if (command.HasMember("touch")) {
    Reach::Check(*node, at, ground);
    Add(answer, "early", session.input.IsSecondTap(at));
  }
  Add(answer, "x", at.x);
  Add(answer, "y", at.y);
}

/// How a finger brings something into view.
void RemoteControl::Way(Command command, Answer& answer) {
  const auto way = Reach::WayToShow(*Require(NodeOf(command)));
  Add(answer, "shown", !way);
  if (!way) return;
  Add(answer, "x", way->from.x);
  Add(answer, "y", way->from.y);
  Add(answer, "dx", way->by.x);
  Add(answer, "dy", way->by.y);
}

void RemoteControl::Text(Command command, Answer& answer) {
  const auto node = Require(NodeOf(command));
  if (auto field = node->Get<InputField>()) return Add(answer, "text", field->Text());
  auto labels = node->GetInChildren<Label>(true);
  if (labels.empty()) throw std::runtime_error("shows no text");
  Add(answer, "text", labels.front()->text);
}

void RemoteControl::Picture(Command command, Answer& answer) {
  const auto image = Require(NodeOf(command))->Get<Image>();
  if (!image || !image->picture) throw std::runtime_error("shows no picture");
  Add(answer, "picture", image->picture->name);
}

void RemoteControl::Pointer(Command command, Answer&) {
  const std::string phase = command["phase"].GetString();
  const int finger = command.HasMember("id") ? command["id"].GetInt() : 0;
  const Vec2 at{command["x"].GetFloat(), command["y"].GetFloat()};
  if (phase == "press") return session.input.Press(finger, at);
  session.input.Move(finger, at);
  if (phase == "release") session.input.Release(finger);
}

void RemoteControl::Type(Command command, Answer&) {
  auto selected = session.input.Selected();
  auto field = selected ? selected->Get<InputField>() : Ref<InputField>();
  if (!field) throw std::runtime_error("nothing is being written in");
  field->SetText("");
  session.input.Type(command["text"].GetString());
}

void RemoteControl::Open(Command command, Answer&) {
  const double begun = ProcessorTime::OfThread();
  UIFW::UIManager::GetInstance().ShowUIForm_(command["form"].GetString(), false);
  opening += ProcessorTime::OfThread() - begun;
}

void RemoteControl::Forms(Command, Answer& answer) {
  rapidjson::Value forms(rapidjson::kArrayType);
  for (auto& name : UIFW::UI_Define::lisOpenedUIForm)
    forms.PushBack(rapidjson::Value(name, answer.GetAllocator()).Move(), answer.GetAllocator());
  Add(answer, "forms", forms.Move());
}

/// The value of an expression, as JSON.
void RemoteControl::Look(Command command, Answer& answer) {
  const std::string found = lua.Function<std::string(std::string, int)>("Look")(
      command["expression"].GetString(), command["depth"].GetInt());
  rapidjson::Document value(&answer.GetAllocator());
  value.Parse(found);
  Add(answer, "value", static_cast<rapidjson::Value&>(value).Move());
}

/// What expressions can use.
void RemoteControl::Define(Command command, Answer&) { lua.Run(command["script"].GetString(), "inside.lua"); }

void RemoteControl::Seed(Command command, Answer&) {
  lua.Function<void(int)>("Seed")(command["number"].GetInt());
}

void RemoteControl::Count(Command, Answer& answer) {
  const auto counts = session.scene.Count();
  Add(answer, "nodes", counts.nodes);
  Add(answer, "components", counts.components);
  Add(answer, "routines", counts.routines);
  Add(answer, "tweens", static_cast<int>(session.scene.Service<Tweens>().Count()));
  Add(answer, "listeners", lua.Function<int()>("Listeners")());
}

/// Takes secrets from the process before, and hands out those of this one.
void RemoteControl::KeepSecrets(Command command, Answer& answer) {
  if (command.HasMember("secrets") && command["secrets"].IsObject())
    for (auto& [name, secret] : command["secrets"].GetObject())
      Secrets::Shared().Write(name.GetString(), secret.GetString());
  rapidjson::Value all(rapidjson::kObjectType);
  auto& memory = answer.GetAllocator();
  for (auto& [name, secret] : secrets->All())
    all.AddMember(rapidjson::Value(name, memory), rapidjson::Value(secret, memory), memory);
  Add(answer, "secrets", all.Move());
}

void RemoteControl::Background(Command command, Answer&) {
  session.Pause(true);
  Clock::Shared().Skip(command["seconds"].GetDouble());
  session.Pause(false);
}

void RemoteControl::Resize(Command command, Answer&) {
  session.window.Resize(command["width"].GetInt(), command["height"].GetInt());
  session.Fit();
}

void RemoteControl::Shot(Command command, Answer&) {
  session.Draw();
  session.window.Read().Save(command["file"].GetString());
}

/// Adds to the film strip: the whole picture, or what is round a node.
void RemoteControl::Frame(Command command, Answer&) {
  session.Draw();
  const Bitmap picture = session.window.Read();
  if (!command.HasMember("path") && !command.HasMember("node")) return strip.Add(picture);
  const Vec2 at = Reach::PlaceOf(*Require(NodeOf(command)));
  const float scale = static_cast<float>(picture.height) / Screen::height;
  strip.Add(picture, static_cast<int>(at.x * scale), static_cast<int>((Screen::height - at.y) * scale));
}

void RemoteControl::Strip(Command command, Answer&) { strip.Save(command["file"].GetString()); }
