#include "app/Session.hpp"

#include <SDL2/SDL.h>
#include <algorithm>
#include <ctime>
#include <limits>
#include <utility>

#include "engine/assets/Bundle.hpp"
#include "engine/assets/SceneFile.hpp"
#include "engine/audio/Mixer.hpp"
#include "engine/core/Clock.hpp"
#include "engine/core/ProcessorTime.hpp"
#include "engine/graphics/Canvas.hpp"
#include "engine/graphics/Picture.hpp"
#include "engine/graphics/SceneDrawing.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/platform/Paths.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/text/GlyphAtlas.hpp"

using Engine::Clock;
using Engine::Platform;

namespace {

constexpr Engine::Color wood{185 / 255.0f, 122 / 255.0f, 74 / 255.0f};

/// In seconds; runs on while the machine sleeps.
double Now() {
  timespec now;
  clock_gettime(CLOCK_BOOTTIME, &now);
  return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) * 1e-9;
}

}  // namespace

Session::Session(const Options& options)
    : window("栗灯小馆", options.width, options.height), input(Engine::Input::Current()) {
  Engine::Paths::Set(options.package, options.data);
  painter.bars = wood;
  Fit();
  PrepareDriver();
  Engine::SceneFile::Load("LoadingScene");
  const auto icon = Engine::Bundle::Find("builtin")->Load<Engine::Picture>("chestnut");
  if (icon) window.SetIcon(*icon);
}

/// It compiles its shaders when something is first drawn by them, which takes longer than a frame may.
/// Nothing moves yet, and the window shows a colour early.
void Session::PrepareDriver() {
  for (const float alpha : {1.0f, 0.5f}) {
    painter.Begin(window.View());
    painter.Fill(Engine::Screen::Whole(), {wood.r, wood.g, wood.b, alpha});
    painter.End();
  }
  window.Present();
}

void Session::Fit() {
  window.Fit();
  Engine::Canvas::FollowScreen();
  const Engine::Box view = window.View();
  Platform::Shared().barHeight = static_cast<int>(view.bottom / view.height * Engine::Screen::height);
}

Session::~Session() { Platform::Shared().onQuit(); }

void Session::Draw() {
  Begin(std::numeric_limits<double>::infinity());
  painter.Fetch(0);  // all of them are unpacked side by side
  painter.End();
  isWaiting = false;
}

void Session::Begin(double secondsForLetters) {
  auto& letters = Engine::GlyphAtlas::Shared();
  letters.BeginFrame(secondsForLetters);
  painter.Begin(window.View());
  Engine::SceneDrawing::Run(scene, painter);
  hasLetters = !letters.IsLate();
}

bool Session::Show(double until) {
  if (!isWaiting || !hasLetters) Begin(share / 2);
  // Pictures have to come, also where all of the time is used up already.
  const double least = Engine::ProcessorTime::OfThread() + share / 8;
  isWaiting = !painter.Fetch(std::max(until, least)) || !hasLetters;
  if (!isWaiting) painter.End();
  return !isWaiting;
}

void Session::Pause(bool nowAway) {
  if (nowAway == away) return;
  away = nowAway;
  Engine::Mixer::Shared().SetQuiet(away);
  Platform::Shared().onPause(away);
}

/// A phone may have held the whole program, and the game asks how long it was away.
void Session::Return() {
  TakeTime();
  Pause(false);
}

/// Motion is counted in steps, so a slow machine takes several for one picture; a long stall isn't made up
/// for.
void Session::TakeTime() {
  const double now = Now();
  backlog += now - std::exchange(timed, now);
  const double most = away && !Platform::Shared().runsInBackground ? 0 : 0.25;
  if (backlog <= most) return;
  Clock::Shared().Skip(backlog - most);
  backlog = most;
}

void Session::TakeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    input.Take(event, window);
    if (event.type == SDL_QUIT) closed = true;
    if (event.type == SDL_APP_DIDENTERBACKGROUND) Pause(true);
    if (event.type == SDL_APP_WILLENTERFOREGROUND) Return();
    if (event.type != SDL_WINDOWEVENT) continue;
    if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) Fit();
    if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Pause(true);
    if (event.window.event == SDL_WINDOWEVENT_RESTORED) Return();
  }
}

void Session::Play() {
  timed = Now();
  while (!closed && !Platform::Shared().QuitWanted()) {
    const double until = Engine::ProcessorTime::OfThread() + share;
    TakeEvents();
    TakeTime();
    const bool stands = isWaiting && !away;
    if (stands) Clock::Shared().Skip(std::exchange(backlog, 0));
    bool stepped = false;
    for (; backlog >= Clock::step; backlog -= Clock::step) {
      Step(Clock::step);
      stepped = true;
    }
    if ((stepped || stands) && !away && Show(until)) {
      window.Present();
    } else {
      SDL_Delay(1);
    }
  }
}
