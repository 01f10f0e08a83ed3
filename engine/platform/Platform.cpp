#include "engine/platform/Platform.hpp"

#include <SDL.h>

#include "engine/core/Log.hpp"

namespace Engine {
namespace {
std::unique_ptr<Platform> current;
}

Platform& Platform::Shared() {
  if (!current) current = std::make_unique<DesktopPlatform>();
  return *current;
}

void Platform::Use(std::unique_ptr<Platform> platform) { current = std::move(platform); }

void DesktopPlatform::KeepAwake(bool on) {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;  // there is no display to keep awake
  if (on) {
    SDL_DisableScreenSaver();
  } else {
    SDL_EnableScreenSaver();
  }
}

void DesktopPlatform::OpenStorePage(const std::string& app, const std::string& store) {
  openedStorePage = "market://details?id=" + app;
  Log::Info("Store page " + openedStorePage + " in " + store);
}

}  // namespace Engine
