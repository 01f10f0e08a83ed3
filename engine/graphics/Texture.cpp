#include "engine/graphics/Texture.hpp"

#include <GLES2/gl2.h>
#include <bit>
#include <cstring>
#include <mutex>
#include <utility>

#include "engine/core/Immortal.hpp"

namespace Engine {
namespace {

std::mutex destroyedLock;
Immortal<std::vector<GLuint>> destroyed;

/// Old devices reduce only pictures whose sides are powers of two.
bool Reducible(int width, int height) {
  static const bool anySize = [] {
    auto* names = reinterpret_cast<const char*>(glGetString(GL_EXTENSIONS));
    return names && std::strstr(names, "GL_OES_texture_npot");
  }();
  return anySize || (std::has_single_bit(static_cast<unsigned>(width)) &&
                     std::has_single_bit(static_cast<unsigned>(height)));
}

}  // namespace

Texture::Texture(Bitmap bitmap, bool withSmaller)
    : width(bitmap.width), height(bitmap.height), smaller(withSmaller), pixels(std::move(bitmap.pixels)) {}

Texture::Texture(int w, int h)
    : width(w),
      height(h),
      coverage(true),
      pixels(static_cast<std::size_t>(w) * static_cast<std::size_t>(h) * 2) {}

Texture::~Texture() {
  if (!id) return;
  std::lock_guard hold(destroyedLock);
  destroyed.value.push_back(id);
}

void Texture::Collect() {
  std::lock_guard hold(destroyedLock);
  if (destroyed.value.empty()) return;
  glDeleteTextures(static_cast<GLsizei>(destroyed.value.size()), destroyed.value.data());
  destroyed.value.clear();
}

void Texture::Write(int left, int top, int w, int h, std::span<const std::uint8_t> values) {
  // Luminance and alpha both hold the coverage: the page then draws like a white, premultiplied picture.
  Piece piece{left, top, w, h, {}};
  piece.pixels.reserve(values.size() * 2);
  for (std::uint8_t value : values) piece.pixels.insert(piece.pixels.end(), 2, value);
  pieces.push_back(std::move(piece));
}

void Texture::Use() {
  if (id) {
    glBindTexture(GL_TEXTURE_2D, id);
  } else {
    Create();
  }
  if (!pieces.empty()) SendPieces();
}

void Texture::SendPieces() {
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  for (auto& p : pieces)
    glTexSubImage2D(GL_TEXTURE_2D, 0, p.left, p.top, p.width, p.height, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE,
                    p.pixels.data());
  pieces.clear();
}

void Texture::Create() {
  glGenTextures(1, &id);
  glBindTexture(GL_TEXTURE_2D, id);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  GLenum format = coverage ? GL_LUMINANCE_ALPHA : GL_RGBA;
  glTexImage2D(GL_TEXTURE_2D, 0, static_cast<GLint>(format), width, height, 0, format, GL_UNSIGNED_BYTE,
               pixels.data());
  bool reduced = smaller && Reducible(width, height);
  if (reduced) glGenerateMipmap(GL_TEXTURE_2D);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, reduced ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  std::vector<std::uint8_t>().swap(pixels);
}

}  // namespace Engine
