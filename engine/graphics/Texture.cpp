#include "engine/graphics/Texture.hpp"

#include <GLES2/gl2.h>
#include <algorithm>
#include <atomic>
#include <mutex>
#include <stdexcept>
#include <utility>

#include "engine/core/Immortal.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/ProcessorTime.hpp"
#include "engine/core/Workers.hpp"
#include "engine/graphics/SideContext.hpp"
#include "engine/graphics/Unpacking.hpp"

namespace Engine {
namespace {

constexpr std::uint64_t justNow = 30;  // frames

std::mutex lock;                                 // for these three
Immortal<std::vector<GLuint>> destroyed, letGo;  // the latter are large
Immortal<std::vector<Texture*>> remade;          // those whose pixels can be made again

int CheckedSide(int side) {
  if (side < 0 || side > 1 << 14) throw std::invalid_argument("no texture has such a size");
  return side;
}

}  // namespace

Texture::Texture(Bitmap bitmap, bool withSmaller)
    : width(bitmap.width), height(bitmap.height), smaller(withSmaller) {
  Take(Upload(std::move(bitmap), withSmaller));
}

Texture::Texture(int w, int h, std::function<Bitmap()> how)
    : width(w), height(h), make(std::move(how)), smaller(true) {
  if (Unpacking::ahead && Held() < mostHeld) Ask();
  std::lock_guard hold(lock);
  remade.value.push_back(this);
}

Texture::Texture(int w, int h) : width(CheckedSide(w)), height(CheckedSide(h)), coverage(true) {}

Texture::~Texture() {
  if (make) {
    std::lock_guard hold(lock);
    std::erase(remade.value, this);
  }
  Receive(true);  // the driver may have it already
  std::lock_guard hold(lock);
  LetGo();
}

void Texture::Ask() {
  if (!make || IsHeld()) return;
  held += Size();
  coming = Workers::Do([this] { return Make(); });
}

/// On another thread.
Upload Texture::Make() const {
  Bitmap made;
  try {
    made = make();
  } catch (const std::runtime_error& e) {
    Log::Error(std::string("a picture can't be shown: ") + e.what());
    made = Bitmap(width, height);
  }
  Upload ready(std::move(made), true);
  SideContext::Run([&] {
    ready.MakeRoom();
    while (SideContext::Fills() && !ready.IsDone()) ready.Send();
  });
  return ready;
}

void Texture::Receive(bool wait) {
  if (coming.valid() && (wait || Workers::IsReady(coming))) Take(coming.get());
}

void Texture::Take(Upload made) {
  isOpaque = made.isOpaque;
  visible = std::move(made.visible);
  upload = std::move(made);
  if (upload->IsDone()) Send();
}

void Texture::Write(int left, int top, int w, int h, std::span<const std::uint8_t> values) {
  // Luminance and alpha both hold the coverage: the page then draws like a white, premultiplied picture.
  Update update{left, top, w, h, {}};
  update.pixels.reserve(values.size() * 2);
  for (std::uint8_t value : values) update.pixels.insert(update.pixels.end(), 2, value);
  updates.push_back(std::move(update));
  version = NextVersion();
}

std::uint64_t Texture::NextVersion() {
  static std::atomic<std::uint64_t> last = 0;
  return ++last;
}

void Texture::BeginFrame() {
  ++frame;
  std::lock_guard hold(lock);
  if (held > mostHeld) MakeRoom();
  FreeDestroyed();
}

void Texture::MakeRoom() {
  Texture* oldest = nullptr;
  for (Texture* one : remade.value) {
    if (!one->IsHeld() || one->coming.valid() || one->shown + justNow >= frame) continue;
    if (!oldest || one->shown < oldest->shown) oldest = one;
  }
  if (oldest) oldest->LetGo();
}

void Texture::LetGo() {
  if (make && IsHeld()) held -= Size();
  const unsigned begun = upload ? upload->Id() : id;  // or finished
  if (begun) (make ? letGo : destroyed).value.push_back(begun);
  id = 0;
  upload.reset();
}

void Texture::FreeDestroyed() {
  static Immortal<std::future<void>> freeing;
  const auto free = [](std::vector<GLuint>& ids) {
    glDeleteTextures(static_cast<GLsizei>(ids.size()), ids.data());
    ids.clear();
  };
  static int where = 0;
  if (where != SideContext::Present()) letGo.value.clear();  // gone with their window
  where = SideContext::Present();
  free(destroyed.value);
  if (letGo.value.empty() || (freeing.value.valid() && !Workers::IsReady(freeing.value))) return;
  if (where == 0) return free(letGo.value);
  // Large ones take long even for that.
  freeing.value = Workers::Do([free, here = where, ids = std::exchange(letGo.value, {})]() mutable {
    SideContext::Run([&] { free(ids); }, here);
  });
}

void Texture::SendAhead(double until) {
  std::lock_guard hold(lock);
  for (Texture* one : remade.value) {
    one->Receive();
    while (one->upload && ProcessorTime::OfThread() < until) one->Send();
  }
}

bool Texture::Fetch(double until) {
  if (IsThere()) return true;
  Ask();
  Receive();
  while (!IsThere() && !coming.valid() && ProcessorTime::OfThread() < until) Send();
  return IsThere();
}

void Texture::Use(unsigned reducing) {
  Ask();
  Receive(true);
  while (!IsThere()) Send();
  glBindTexture(GL_TEXTURE_2D, id);
  if (!updates.empty()) SendUpdates();
  // Choosing among reduced copies costs time for each pixel, even where the whole picture is taken.
  if (!smaller) reducing = GL_LINEAR;
  if (reducing == filter) return;
  filter = reducing;
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, static_cast<GLint>(filter));
}

/// A piece of it, if anything is left.
void Texture::Send() {
  if (coverage) {
    id = Upload::Create(GL_LINEAR);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_LUMINANCE_ALPHA, width, height, 0, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE,
                 nullptr);
    constexpr int lot = 32;
    const std::vector<std::uint8_t> empty(2 * static_cast<std::size_t>(width) * lot);
    for (int row = 0; row < height; row += lot)
      glTexSubImage2D(GL_TEXTURE_2D, 0, 0, row, width, std::min(lot, height - row), GL_LUMINANCE_ALPHA,
                      GL_UNSIGNED_BYTE, empty.data());
    return;
  }
  if (!upload->IsDone()) upload->Send();
  if (!upload->IsDone()) return;
  id = upload->Id();
  smaller = upload->HasSmaller();
  filter = 0;
  upload.reset();
}

void Texture::SendUpdates() {
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  for (auto& p : updates)
    glTexSubImage2D(GL_TEXTURE_2D, 0, p.left, p.top, p.width, p.height, GL_LUMINANCE_ALPHA, GL_UNSIGNED_BYTE,
                    p.pixels.data());
  updates.clear();
}

}  // namespace Engine
