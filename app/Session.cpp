#include "app/Session.hpp"

#include <SDL.h>
#include <chrono>
#include <utility>

#include "engine/assets/SceneFile.hpp"
#include "engine/core/Clock.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/platform/Platform.hpp"

using Engine::Clock;
using Engine::Platform;

Session::Session(const Options& options)
    : window("栗灯小馆", options.width, options.height), input(Engine::Input::Current()) {
  Engine::Paths::Set(options.package, options.data);
  Engine::SceneFile::Load("LoadingScene");
}

Session::~Session() { Platform::Shared().onQuit(); }

void Session::Draw() {
  painter.Begin(window.View());
  Engine::SceneDrawing::Run(scene, painter);
  painter.End();
}

void Session::Pause(bool nowAway) {
  if (nowAway == away) return;
  away = nowAway;
  Platform::Shared().onPause(away);
}

void Session::TakeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    input.Take(event, window);
    if (event.type == SDL_QUIT) closed = true;
    if (event.type == SDL_APP_DIDENTERBACKGROUND) Pause(true);
    if (event.type == SDL_APP_WILLENTERFOREGROUND) Pause(false);
    if (event.type != SDL_WINDOWEVENT) continue;
    if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Pause(true);
    if (event.window.event == SDL_WINDOWEVENT_RESTORED) Pause(false);
  }
}

void Session::Play() {
  using Time = std::chrono::steady_clock;
  // Motion is counted in steps, so a slow machine takes several for one picture; a long stall isn't made up
  // for.
  constexpr double longestBacklog = 0.25;
  double backlog = 0;
  auto last = Time::now();
  while (!closed && !Platform::Shared().QuitWanted()) {
    TakeEvents();
    auto now = Time::now();
    backlog += std::chrono::duration<double>(now - last).count();
    last = now;
    if (away && !Platform::Shared().runsInBackground) Clock::Shared().Skip(std::exchange(backlog, 0));
    if (backlog > longestBacklog) {
      Clock::Shared().Skip(backlog - longestBacklog);
      backlog = longestBacklog;
    }
    bool stepped = false;
    for (; backlog >= Clock::step; backlog -= Clock::step) {
      Step(Clock::step);
      stepped = true;
    }
    if (!stepped) {
      SDL_Delay(1);
    } else if (!away) {
      Draw();
      window.Present();
    }
  }
}
