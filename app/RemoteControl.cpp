#include "app/RemoteControl.hpp"

#include <chrono>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <stdexcept>
#include <sys/socket.h>
#include <thread>
#include <unistd.h>

#include "engine/core/Busy.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/Camera.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Image.hpp"
#include "engine/input/HitTest.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/scene/Rect.hpp"
#include "engine/script/Json.hpp"
#include "engine/text/Label.hpp"
#include "engine/ui/InputField.hpp"

#include "game/network/NetManager.hpp"
#include "game/ui/UIManager.hpp"
#include "game/ui/UI_Define.hpp"

using namespace Engine;
using Network::NetManager;

namespace {

/// What stands for a step of a path: "=Tea" is the text that the player reads there.
Ref<Node> FindStep(const Node& below, const std::string& step) {
  if (!step.starts_with('=')) return below.Find(step);
  for (auto& label : below.GetInChildren<Label>())
    if (label->text == step.substr(1)) return &label->GetNode();
  return {};
}

/// The first name may be any object's, the further ones are found below it as the game finds them. What is
/// shown goes before what is hidden; copies of a layout answer to its name.
Ref<Node> FindNode(const Scene& scene, const std::string& path) {
  auto slash = path.find('/');
  std::string first = path.substr(0, slash);
  Ref<Node> found;
  scene.Root().Visit(true, [&](Node& node) {
    if (found && (found->IsActive() || !node.IsActive())) return;
    if (node.name == first || node.name == first + "(Clone)") found = node;
  });
  while (found && slash != path.npos) {
    auto from = slash + 1;
    slash = path.find('/', from);
    found = FindStep(*found, path.substr(from, slash - from));
  }
  return found;
}

Ref<Node> Require(const Scene& scene, const std::string& path) {
  auto node = FindNode(scene, path);
  if (!node) throw std::runtime_error("there is no " + path);
  return node;
}

/// What this program has used so far, in seconds.
double ProcessorTime() {
  timespec used;
  clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &used);
  return static_cast<double>(used.tv_sec) + static_cast<double>(used.tv_nsec) * 1e-9;
}

/// The middle of a node, on the Screen.
Vec2 PlaceOf(const Node& node) {
  Vec3 middle = node.WorldPosition();
  if (auto* rect = node.GetRect()) {
    Vec2 center = rect->Bounds().Center();
    middle = node.World().Point({center.x, center.y, 0});
  }
  auto canvas = node.GetInParents<Canvas>();
  if (Camera* camera = canvas ? canvas->ShownBy() : nullptr) return camera->ToScreen(middle);
  for (Camera* camera : Camera::All())
    if (camera->Sees(node.layer)) return camera->ToScreen(middle);
  throw std::runtime_error("no camera sees " + node.name);
}

std::string PathOf(const Node& node) {
  return node.Parent() && node.Parent()->Parent() ? PathOf(*node.Parent()) + "/" + node.name : node.name;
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
               {"text", [this](Command c, Answer& a) { Text(c, a); }},
               {"picture", [this](Command c, Answer& a) { Picture(c, a); }},
               {"pointer", [this](Command c, Answer& a) { Pointer(c, a); }},
               {"type", [this](Command c, Answer& a) { Type(c, a); }},
               {"open", [this](Command c, Answer& a) { Open(c, a); }},
               {"forms", [this](Command c, Answer& a) { Forms(c, a); }},
               {"state", [this](Command c, Answer& a) { State(c, a); }},
               {"count", [this](Command c, Answer& a) { Count(c, a); }},
               {"processor", [this](Command, Answer& a) { Add(a, "seconds", ProcessorTime()); }},
               {"secrets", [this](Command c, Answer& a) { KeepSecrets(c, a); }},
               {"background", [this](Command c, Answer& a) { Background(c, a); }},
               {"shot", [this](Command c, Answer& a) { Shot(c, a); }},
               {"quit", [this](Command, Answer&) { quit = true; }}} {
  auto store = std::make_unique<MemorySecrets>();
  secrets = store.get();
  Secrets::Use(std::move(store));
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

/// Time stands still while something is under way, for as long as the player has patience.
void RemoteControl::Step(Command command, Answer& answer) {
  using Time = std::chrono::steady_clock;
  const auto limit = Time::now() + std::chrono::duration<double>(command["patience"].GetDouble());
  const std::int64_t expected = command.HasMember("received") ? command["received"].GetInt64() : 0;
  auto waiting = [&] {
    return Busy::Any() || (NetManager::CheckSendMsg() && NetManager::BytesReceived() < expected);
  };
  for (int rounds = 0; waiting() && Time::now() < limit; ++rounds) {
    if (rounds > 100) std::this_thread::sleep_for(std::chrono::microseconds(50));
  }
  session.Step(Clock::step);
  Report(answer);
}

void RemoteControl::Find(Command command, Answer& answer) {
  const std::string path = command["path"].GetString();
  auto node = FindNode(session.scene, path);
  Add(answer, "found", static_cast<bool>(node));
  Add(answer, "visible", node && node->IsActive());
  if (!command.HasMember("touch")) return;
  if (!node || !node->IsActive()) throw std::runtime_error(path + " isn't on the screen");
  Vec2 at = PlaceOf(*node);
  if (auto hit = Hit::At(at).node; hit && !hit->IsChildOf(*node) && !node->IsChildOf(*hit))
    throw std::runtime_error(path + " is covered by " + PathOf(*hit));
  Add(answer, "x", at.x);
  Add(answer, "y", at.y);
}

void RemoteControl::Text(Command command, Answer& answer) {
  auto node = Require(session.scene, command["path"].GetString());
  if (auto field = node->Get<InputField>()) return Add(answer, "text", field->Text());
  auto labels = node->GetInChildren<Label>(true);
  if (labels.empty()) throw std::runtime_error(node->name + " shows no text");
  Add(answer, "text", labels.front()->text);
}

void RemoteControl::Picture(Command command, Answer& answer) {
  const auto image = Require(session.scene, command["path"].GetString())->Get<Image>();
  if (!image || !image->picture) throw std::runtime_error("no picture is shown there");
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
  UIFW::UIManager::GetInstance().ShowUIForm_(command["form"].GetString(), false);
}

void RemoteControl::Forms(Command, Answer& answer) {
  rapidjson::Value forms(rapidjson::kArrayType);
  for (auto& name : UIFW::UI_Define::lisOpenedUIForm)
    forms.PushBack(rapidjson::Value(name, answer.GetAllocator()).Move(), answer.GetAllocator());
  Add(answer, "forms", forms.Move());
}

/// The static fields of a class; of the player, who is an object, the fields.
void RemoteControl::State(Command command, Answer& answer) {
  rapidjson::Document value(&answer.GetAllocator());
  value.Parse(DumpClass(command["name"].GetString()));
  Add(answer, "value", static_cast<rapidjson::Value&>(value).Move());
}

void RemoteControl::Count(Command, Answer& answer) {
  const auto counts = session.scene.Count();
  Add(answer, "nodes", counts.nodes);
  Add(answer, "components", counts.components);
  Add(answer, "routines", counts.routines);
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

void RemoteControl::Shot(Command command, Answer&) {
  session.Draw();
  session.window.Read().Save(command["file"].GetString());
}
