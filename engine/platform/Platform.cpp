#include "engine/platform/Platform.hpp"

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

void DesktopPlatform::OpenStorePage(const std::string& app, const std::string& store) {
  openedStorePage = "market://details?id=" + app;
  Log::Info("Store page " + openedStorePage + " in " + store);
}

}  // namespace Engine
