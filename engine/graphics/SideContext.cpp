#include "engine/graphics/SideContext.hpp"

#include <EGL/egl.h>
#include <GLES2/gl2.h>
#include <array>
#include <mutex>
#include <string_view>
#include <tuple>

namespace Engine {
namespace {

std::mutex entrance;
const SideContext* open = nullptr;

}  // namespace

SideContext::SideContext() {
  const EGLContext beside = eglGetCurrentContext();
  if (beside == EGL_NO_CONTEXT) return;  // the system reaches its driver in another way
  display = eglGetCurrentDisplay();
  EGLint alike = 0, count = 0;
  eglQueryContext(display, beside, EGL_CONFIG_ID, &alike);
  const std::array wanted{EGL_CONFIG_ID, alike, EGL_NONE};
  EGLConfig config = nullptr;
  if (!eglChooseConfig(display, wanted.data(), &config, 1, &count) || count == 0) return;
  const std::array version{EGL_CONTEXT_CLIENT_VERSION, 2, EGL_NONE};
  context = eglCreateContext(display, config, beside, version.data());
  const std::array size{EGL_WIDTH, 1, EGL_HEIGHT, 1, EGL_NONE};
  surface = eglCreatePbufferSurface(display, config, size.data());  // newer drivers need none
  if (context == EGL_NO_CONTEXT) return;
  // Mesa's software driver, until version 25, then looks through what the other context is just drawing, and
  // crashes.
  const auto* renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  fills = !renderer || !std::string_view(renderer).starts_with("llvmpipe");
  std::lock_guard hold(entrance);
  static int last = 0;
  present = ++last;
  open = this;
}

SideContext::~SideContext() {
  std::lock_guard hold(entrance);
  if (open == this) {
    open = nullptr;
    present = 0;
  }
  if (surface != EGL_NO_SURFACE) eglDestroySurface(display, surface);
  if (context != EGL_NO_CONTEXT) eglDestroyContext(display, context);
}

bool SideContext::Run(const std::function<void()>& work, int where) {
  std::lock_guard hold(entrance);
  if (!open || present != where) return false;
  const auto [display, context, surface] = std::tuple(open->display, open->context, open->surface);
  if (!eglMakeCurrent(display, surface, surface, context)) return false;
  work();
  glFinish();  // else the other context might find half of it
  eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
  return true;
}

}  // namespace Engine
