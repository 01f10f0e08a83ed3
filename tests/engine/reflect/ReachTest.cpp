/*
 * Calls the methods of reflected Engine classes from Lua with odd arguments and passes if no call
 * brings the process down. The test forks a child for each class, so a crash costs only that
 * child; there CallAll builds scripts through Call and Argument and runs them in four rounds. The
 * text of each call first goes into memory shared with the parent, which prints it when the child
 * ends badly.
 */
#include <fcntl.h>
#include <gtest/gtest.h>
#include <set>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/platform/Paths.hpp"
#include "engine/platform/Secrets.hpp"
#include "engine/reflect/Registry.hpp"
#include "engine/reflect/Values.hpp"
#include "engine/scene/Scene.hpp"
#include "engine/script/Lua.hpp"

#include "tests/fixtures/TemporaryFolder.hpp"

// Scripts may call whatever they see of the engine, with whatever comes to their minds: it mustn't end the
// game.

namespace {

using reflect::Class;
using reflect::Kind;
using reflect::Method;

/// A value of the type as a script writes it; each round has another.
std::string Argument(const reflect::Type& type, std::size_t round) {
  // One entry for each of the four rounds, so round must stay below 4.
  static constexpr const char* numbers[] = {"0", "-1", "2147483647", "3"};
  static constexpr const char* fractions[] = {"0.5", "-1.5", "1e38", "0/0"};
  static constexpr const char* texts[] = {"''", "'a'", "'/'", "('x'):rep(1000)"};
  if (reflect::IsText(type.kind)) return texts[round];
  switch (type.kind) {
    case Kind::Bool:
      return round % 2 ? "true" : "false";
    case Kind::Int:
      return numbers[round];
    case Kind::Float:
      return fractions[round];
    case Kind::Function:
      return round % 2 ? "nil" : "print";
    case Kind::Any:
      return "5";
    case Kind::Table:
    case Kind::List:
    case Kind::Map:
    case Kind::Set:
      return "{}";
    default:
      return type.cls ? "make('" + std::string(type.cls->name) + "')" : "nil";
  }
}

std::string Call(const Class& cls, const Method& method, std::size_t round) {
  // Static and creating methods take no object, the others get one first: in round 1 a method M of
  // X with one Int becomes native.X['M'](make('X'), -1).
  const bool free = method.flags & (reflect::Static | reflect::Creates);
  std::string arguments = free ? "" : "make('" + std::string(cls.name) + "')";
  for (int i = 0; i < method.count; ++i)
    arguments += (arguments.empty() ? "" : ", ") + Argument(*method.types[i], round);
  return "native." + std::string(cls.name) + "['" + method.name + "'](" + arguments + ")";
}

// Finds the class by walking native along the dots of its name, then tries to call it as a
// constructor and, if that fails, to add it to the root as a component. pcall turns a failure of
// both into nil.
constexpr const char* maker = R"(
  function make(name)
    local root, cls = native.Engine.Scene.Current():Root(), native
    if name == 'Engine.Node' or name == 'Engine.Object' then return root end
    for word in name:gmatch '[^.]+' do cls = cls[word] end
    local ok, made = pcall(cls)
    if not ok then ok, made = pcall(root.Add, root, cls) end
    return ok and made or nil
  end)";

/// Calls all that the class has, and notes each call before it is made.
void CallAll(const Class& cls, std::span<char> note) {
  for (std::size_t round = 0; round < 4; ++round) {
    // Must exist before a script runs, as make asks for the current scene. Declared first, it also
    // outlives lua.
    Engine::Scene scene;
    Engine::Node::Create("child", &Engine::Node::Create("parent"));
    Engine::Lua lua;
    lua.Run(maker);
    for (auto& method : cls.methods) {
      if (!method.call) continue;
      const std::string call = Call(cls, method, round);
      note[call.copy(note.data(), note.size() - 1)] = '\0';
      try {
        // Collects at once, so that a crash while freeing the results comes when the note still
        // names this call.
        lua.Run(call + " collectgarbage()");
      } catch (const std::exception&) {
      }
    }
    scene.Step();
  }
}

}  // namespace

TEST(Reach, NoCallOfTheEngineEndsTheGame) {
  const std::set<std::string_view> leftOut = {"Engine.DesktopPlatform", "Engine.Paths", "Engine.Platform",
                                              "Engine.PlayTimeKit"};  // these reach out of the game
  const TemporaryFolder folder;
  constexpr std::size_t size = 4096;
  const std::span note(
      static_cast<char*>(mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0)),
      size);
  for (auto* chunk : reflect::Chunks()) {
    for (auto* cls : chunk->classes) {
      const std::string_view name = cls->name;
      if (!name.starts_with("Engine.") || name.find('<') != name.npos || leftOut.contains(name)) continue;
      const pid_t child = fork();
      if (child == 0) {
        const int nowhere = open("/dev/null", O_WRONLY);
        dup2(nowhere, STDOUT_FILENO);
        dup2(nowhere, STDERR_FILENO);
        // A call that hangs is ended by SIGALRM, which the parent sees as a status other than 0.
        alarm(60);
        Engine::Paths::Set(folder.path, folder.path);
        Engine::Secrets::Use(std::make_unique<Engine::MemorySecrets>());
        CallAll(*cls, note);
        // Leaves without the destructors and exit handlers that the child copied from the parent,
        // such as that of the folder.
        _exit(0);
      }
      int status = 0;
      waitpid(child, &status, 0);
      EXPECT_EQ(status, 0) << note.data();
    }
  }
  munmap(note.data(), size);
}
