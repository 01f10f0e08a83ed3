/*
 * Keeps the last frame in a framebuffer of its own and finds out which tiles of it have to be
 * drawn again. Between Begin and Open, shapes are announced with Add, which mixes them into one
 * number for each tile they touch. Open compares these numbers with those of the frame before and
 * clears the tiles that differ, while the depth buffer shuts the rest. End keeps the numbers for
 * the next comparison and copies the picture to the window.
 */
#include "engine/graphics/KeptFrame.hpp"

#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>
#include <GLES3/gl31.h>
#include <algorithm>
#include <cstring>
#include <functional>

namespace Engine {

bool KeptFrame::IsPossible() {
  const auto* names = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
  return names && std::strstr(names, "GL_MESA_framebuffer_flip_y");
}

KeptFrame::KeptFrame() {
  glGenFramebuffers(1, &frame);
  glGenTextures(1, &colors);
  glGenRenderbuffers(1, &depths);
}

KeptFrame::~KeptFrame() {
  glDeleteFramebuffers(1, &frame);
  glDeleteTextures(1, &colors);
  glDeleteRenderbuffers(1, &depths);
}

void KeptFrame::Begin(const Box& area) {
  if (area != view) Refresh();
  view = area;
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  // The picture starts at the window's corner, not the view's, so its size is the view's right and
  // top edge. End uses the two as the far corner of its copy.
  const int newWidth = ToInt(view.Right()), newHeight = ToInt(view.Top());
  if (newWidth != width || newHeight != height) Resize(newWidth, newHeight);
  Forget();
  open.clear();
}

void KeptFrame::Resize(int newWidth, int newHeight) {
  width = newWidth;
  height = newHeight;
  // The extra tile takes the rest of the division: 100 pixels make 3 + 1 tiles.
  across = static_cast<std::size_t>(width / side + 1);
  up = static_cast<std::size_t>(height / side + 1);
  Refresh();
  // Its bytes lie as those of windows do, from the top row and blue first: so the driver just copies them.
  glBindTexture(GL_TEXTURE_2D, colors);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_BGRA_EXT, width, height, 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE, nullptr);
  glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, colors, 0);
  glFramebufferParameteri(GL_FRAMEBUFFER, GL_FRAMEBUFFER_FLIP_Y_MESA, GL_TRUE);
  glBindRenderbuffer(GL_RENDERBUFFER, depths);
  glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depths);
}

KeptFrame::Range KeptFrame::TilesOf(const Box& area) const {
  constexpr float margin = 1;  // for what the driver rounds
  // Places beyond the picture count for the tiles at its edge, so a range has at least one tile
  // and stays within the vectors. With the margin, a left edge at 70 gives 69 / 32, so tile 2.
  const auto tile = [](float place, std::size_t count) {
    return static_cast<std::size_t>(std::clamp(place / side, 0.0f, static_cast<float>(count - 1)));
  };
  return {tile(area.left - margin, across), tile(area.Right() + margin, across),
          tile(area.bottom - margin, up), tile(area.Top() + margin, up)};
}

void KeptFrame::Add(const Box& area, std::uint64_t looks) {
  const Range range = TilesOf(area);
  for (std::size_t y = range.from; y <= range.to; ++y)
    for (std::size_t x = range.left; x <= range.right; ++x) {
      std::uint64_t& tile = now[y * across + x];
      // The product wraps at 64 bits. As the factor is odd, two different numbers stay different
      // when the same shape is added to both.
      tile = (tile ^ looks) * 0x9e3779b97f4a7c15;  // another order gives another number
    }
}

void KeptFrame::Forget() { now.assign(across * up, 0); }

void KeptFrame::Open(bool complete) {
  // The first call in a frame decides. Tiles that a later call closed could already have been
  // drawn into.
  if (!open.empty()) return;
  open.assign(now.size(), true);
  // After Refresh there is nothing to compare with, and all tiles stay open.
  if (complete && !before.empty()) std::ranges::transform(now, before, open.begin(), std::not_equal_to());
  // Leaving out a few tiles would cost more than it saves.
  const auto closed = static_cast<std::size_t>(std::ranges::count(open, false));
  if (closed < open.size() / 8) open.assign(open.size(), true);
  ClearOpen();
}

void KeptFrame::ClearOpen() const {
  const bool isWhole = std::ranges::find(open, false) == open.end();
  if (isWhole) return glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
  // Open tiles are deeper than the shapes, the others lie in front of them.
  glEnable(GL_DEPTH_TEST);
  // Clearing obeys the depth mask, which is off since the last time. Shapes have a depth of 0.5,
  // which passes GL's usual test against 1 but not against 0.
  glDepthMask(GL_TRUE);
  glClearDepthf(0);
  glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
  glClearDepthf(1);
  glEnable(GL_SCISSOR_TEST);
  for (std::size_t y = 0; y < up; ++y) {
    const char *row = &open[y * across], *end = row + across;
    // Neighbouring open tiles of a row are cleared together, in one call for each run.
    for (const char* from = std::find(row, end, true); from != end;) {
      const char* to = std::find(from, end, false);
      glScissor(static_cast<int>(from - row) * side, static_cast<int>(y) * side,
                static_cast<int>(to - from) * side, side);
      glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
      from = std::find(to, end, true);
    }
  }
  glDisable(GL_SCISSOR_TEST);
  glDepthMask(GL_FALSE);
}

bool KeptFrame::IsOpen(const Box& area) const {
  const Range range = TilesOf(area);
  for (std::size_t y = range.from; y <= range.to; ++y) {
    const char *first = &open[y * across + range.left], *end = &open[y * across + range.right] + 1;
    if (std::find(first, end, true) != end) return true;
  }
  return false;
}

void KeptFrame::End() {
  std::swap(before, now);
  // A frame that is opened whole does not set the depth test, so it must not find it still on.
  glDisable(GL_DEPTH_TEST);
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glClear(GL_COLOR_BUFFER_BIT);
  const int left = ToInt(view.left), bottom = ToInt(view.bottom);
  glBlitFramebuffer(left, bottom, width, height, left, bottom, width, height, GL_COLOR_BUFFER_BIT,
                    GL_NEAREST);
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

}  // namespace Engine
