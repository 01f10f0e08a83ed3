/*
 * Gathers the quads of a frame and hands them to OpenGL in few calls. Shapes are moved to screen
 * coordinates, cut at the limit and passed to Emit, which puts each into a batch no earlier than
 * what lies below it. Masks are bits of the stencil buffer: shapes between OpenMask and CloseMask
 * mark them, later shapes are tested against them, and EndMask wipes them. Flush uploads the
 * vertices and runs the batches in order, at the latest in End. Begin must come first, since it
 * resets this state. With a kept frame, quads that touch only unchanged tiles are left out.
 */
#include "engine/graphics/Painter.hpp"

#include <GLES2/gl2.h>
#include <algorithm>
#include <cmath>
#include <cstddef>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <xxhash.h>

#include "engine/graphics/KeptFrame.hpp"
#include "engine/graphics/Screen.hpp"
#include "engine/graphics/Texture.hpp"

namespace Engine {
namespace {

constexpr std::size_t mostVertices = 65536;  // what 16 bits can name
// Tiles store a batch's index plus one in 16 bits, so the number of batches has to stay below that
// range.
constexpr std::size_t mostBatches = 65000;
// Pictures of many textures that lie over each other would each need a call of their own. Beyond this many
// calls, small shapes of several textures are drawn at once, which costs more for each pixel.
constexpr std::size_t mixFrom = 16;
constexpr std::size_t mostTextures = 8;
constexpr int maskBits = 8;

// Dividing by half the screen's size maps it to the range from -1 to 1: with a width of 800, a
// place at 600 becomes 600 / 400 - 1 = 0.5.
constexpr const char* vertexCode = R"(
attribute vec2 place; attribute vec2 texel; attribute vec4 color; attribute float unit;
varying vec2 at; varying vec4 tint; varying float which;
uniform vec2 middle;
void main() {
  at = texel; tint = color; which = unit;
  gl_Position = vec4(place / middle - 1.0, 0.0, 1.0);
})";

// The bias keeps reduced pictures crisp.
constexpr const char* fragmentHead = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D page; varying vec2 at; varying vec4 tint; varying float which;
)";
constexpr const char* colorCode = "void main() { gl_FragColor = texture2D(page, at, -0.5) * tint; }";
// GLSL ES 2 does not let a varying value choose from an array of samplers, hence the chain. It
// compares with halves because an interpolated number may be slightly off a whole one.
constexpr const char* mixedCode = R"(
uniform sampler2D page1, page2, page3, page4, page5, page6, page7;
vec4 texel() {
  if (which < 0.5) return texture2D(page, at, -0.5);
  if (which < 1.5) return texture2D(page1, at, -0.5);
  if (which < 2.5) return texture2D(page2, at, -0.5);
  if (which < 3.5) return texture2D(page3, at, -0.5);
  if (which < 4.5) return texture2D(page4, at, -0.5);
  if (which < 5.5) return texture2D(page5, at, -0.5);
  if (which < 6.5) return texture2D(page6, at, -0.5);
  return texture2D(page7, at, -0.5);
}
void main() { gl_FragColor = texel() * tint; })";
// Discarded pixels leave the stencil buffer as it is, so only the parts of a shape that are at
// least half opaque become part of the mask.
constexpr const char* maskCode =
    "void main() { if (texture2D(page, at).a < 0.5) discard; gl_FragColor = tint; }";

GLuint Compile(GLenum kind, const std::string& code) {
  GLuint shader = glCreateShader(kind);
  const char* text = code.c_str();
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint worked = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &worked);
  if (worked) return shader;
  char why[500] = "";
  glGetShaderInfoLog(shader, sizeof why, nullptr, why);
  throw std::runtime_error(std::string("the graphics driver refuses a shader: ") + why);
}

/// Whether the processor does the graphics processor's work, as in virtual machines: calls cost it next to
/// nothing, and pixels much.
bool DrawsBySoftware() {
  const auto* name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  const std::string_view renderer = name ? name : "";
  return renderer.starts_with("llvmpipe") || renderer.starts_with("softpipe") ||
         renderer.find("SwiftShader") != std::string_view::npos;
}

// The colours are multiplied by the opacity, as the blending in Flush expects, with red in the
// lowest byte. White at an opacity of 0.5 gives 128 in all four bytes. A result of 0 would change
// no pixel.
std::uint32_t Pack(Color c, float alpha) {
  float a = std::clamp(c.a, 0.0f, 1.0f) * alpha;
  auto byte = [](float v) { return static_cast<std::uint32_t>(std::clamp(v, 0.0f, 1.0f) * 255 + 0.5f); };
  return byte(c.r * a) | byte(c.g * a) << 8 | byte(c.b * a) << 16 | byte(a) << 24;
}

// All four bytes shrink alike because the colours already contain the opacity. The strength must
// lie between 0 and 1: a larger one could carry a byte over into the next.
std::uint32_t Fainter(std::uint32_t color, float strength) {
  std::uint32_t fainter = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    const auto part = static_cast<float>(color >> shift & 255);
    fainter |= static_cast<std::uint32_t>(part * strength + 0.5f) << shift;
  }
  return fainter;
}

// Boxes that merely touch at an edge do not meet.
bool Meet(const Box& a, const Box& b) {
  return a.left < b.Right() && b.left < a.Right() && a.bottom < b.Top() && b.bottom < a.Top();
}

Box Union(const Box& a, const Box& b) {
  float left = std::min(a.left, b.left), bottom = std::min(a.bottom, b.bottom);
  return {left, bottom, std::max(a.Right(), b.Right()) - left, std::max(a.Top(), b.Top()) - bottom};
}

template <class Corners>
Box Around(const Corners& corners) {
  float left = corners[0].x, right = left, bottom = corners[0].y, top = bottom;
  for (auto& c : corners) {
    left = std::min(left, c.x);
    right = std::max(right, c.x);
    bottom = std::min(bottom, c.y);
    top = std::max(top, c.y);
  }
  return {left, bottom, right - left, top - bottom};
}

}  // namespace

// What one draw call or one wiping needs. The mask depth and the side of the mask hold for the
// whole batch, so shapes that differ in them cannot share it. The quads are numbers of groups of
// four in the painter's vertices, and a texture's position in the list is its texture unit.
struct Painter::Batch {
  enum class Kind { Color, Shape, Wipe };
  Kind kind = Kind::Color;
  std::vector<std::shared_ptr<Texture>> textures;
  int depth = 0;
  bool outside = false;
  bool blends = false, reduces = false;
  float pixels = 0;  // that its shapes cover
  Box around;        // what to wipe when a mask ends
  std::vector<std::uint16_t> quads;
};

Painter::Program Painter::Link(const char* fragmentCode) {
  GLuint program = glCreateProgram();
  GLuint vertex = Compile(GL_VERTEX_SHADER, vertexCode);
  GLuint fragment = Compile(GL_FRAGMENT_SHADER, std::string(fragmentHead) + fragmentCode);
  glAttachShader(program, vertex);
  glAttachShader(program, fragment);
  // Places of attributes take effect only when the program is linked. They are the same in all
  // three programs, so Flush can set up the fields once for all batches.
  glBindAttribLocation(program, 0, "place");
  glBindAttribLocation(program, 1, "texel");
  glBindAttribLocation(program, 2, "color");
  glBindAttribLocation(program, 3, "unit");
  glLinkProgram(program);
  // The driver keeps attached shaders until their program is deleted.
  glDeleteShader(vertex);
  glDeleteShader(fragment);
  return {program, glGetUniformLocation(program, "middle")};
}

Painter::Painter()
    : colorProgram(Link(colorCode)), mixedProgram(Link(mixedCode)), maskProgram(Link(maskCode)) {
  // Uniforms go to the program in use. The first sampler, page, needs no call, since it starts at
  // unit 0.
  glUseProgram(mixedProgram.id);
  for (int unit = 1; unit < static_cast<int>(mostTextures); ++unit)
    glUniform1i(glGetUniformLocation(mixedProgram.id, ("page" + std::to_string(unit)).c_str()), unit);
  Bitmap pixel(1, 1);
  // Shapes without a texture use this white pixel, so they need no shader of their own and can
  // share batches with pictures.
  pixel.pixels.assign(4, 255);
  white = std::make_shared<Texture>(std::move(pixel), false);
  glGenBuffers(1, &buffer);
  glGenBuffers(1, &indexBuffer);
  software = DrawsBySoftware();
  if (software && KeptFrame::IsPossible()) kept = std::make_unique<KeptFrame>();
}

Painter::~Painter() {
  glDeleteBuffers(1, &buffer);
  glDeleteBuffers(1, &indexBuffer);
  glDeleteProgram(colorProgram.id);
  glDeleteProgram(mixedProgram.id);
  glDeleteProgram(maskProgram.id);
}

void Painter::Begin(const Box& area) {
  Texture::BeginFrame();
  view = area;
  // How many pixels one unit of the screen takes: an area 1600 pixels wide for a screen 800 wide
  // gives 2.
  sharpness = area.width / Screen::width;
  // The most pixels for which mixing textures is accepted: for a view of 1600 by 900 an eighth, so
  // 180000, but only 500 where the processor draws.
  mostMixed = mixing.value_or(software ? 500 : view.width * view.height / 8);
  limit = Screen::Whole();
  masks.clear();
  maskNumber = 0;
  outside = shaping = false;
  alpha = 1;
  counts = {};
  Place({});
  // This has to follow the reset of the counts, since Forget does nothing while they show draws.
  Forget();  // a frame that was never finished
  // The scissor and the stencil mask would both restrict the clearing below.
  glDisable(GL_SCISSOR_TEST);
  glStencilMask(0xff);
  glClearColor(bars.r, bars.g, bars.b, 1);
  glClearStencil(0);
  // A kept frame is not cleared yet: which tiles changed is known only once its shapes are
  // announced, so Open does it.
  if (kept)
    kept->Begin(view);
  else
    glClear(GL_COLOR_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
  glViewport(static_cast<GLint>(area.left), static_cast<GLint>(area.bottom), static_cast<GLsizei>(area.width),
             static_cast<GLsizei>(area.height));
  for (const auto& program : {colorProgram, mixedProgram, maskProgram}) {
    glUseProgram(program.id);
    glUniform2f(program.middle, Screen::width / 2, Screen::height / 2);
  }
}

bool Painter::Fetch(double until) {
  bool isComplete = true;
  // The &= still calls Fetch after one texture has failed, so each of them gets its chance before
  // the time is up. Textures for later are sent only when those of this frame are complete.
  for (std::size_t i = 0; i < used; ++i)
    for (const auto& texture : batches[i]->textures) isComplete &= texture->Fetch(until);
  if (isComplete) Texture::SendAhead(until);
  return isComplete;
}

void Painter::End() {
  Flush(true);
  if (kept) kept->End();
  last = counts;
}

void Painter::Refresh() {
  if (kept) kept->Refresh();
}

void Painter::Place(const Affine& toScreen) {
  xx = toScreen.x.x;
  xy = toScreen.x.y;
  yx = toScreen.y.x;
  yy = toScreen.y.y;
  atX = toScreen.at.x;
  atY = toScreen.at.y;
}

// Tests the upright box around the moved corners. A turned shape may therefore count as seen
// although it just misses the limit, but one that is visible is not missed.
bool Painter::Sees(const Box& a) const {
  std::array corners{ToScreen({a.left, a.bottom}), ToScreen({a.Right(), a.bottom}),
                     ToScreen({a.Right(), a.Top()}), ToScreen({a.left, a.Top()})};
  return Meet(Around(corners), limit);
}

// Turned or slanted areas never count as large. For others the scale matters: 100 by 100 at a
// scale of 2 and a sharpness of 2 makes 400 by 400 pixels, which is more than 65536.
bool Painter::IsLarge(const Box& a) const {
  constexpr float large = 256 * 256;  // pixels
  return xy == 0 && yx == 0 && std::abs(a.width * xx * a.height * yy) * sharpness * sharpness > large;
}

// Limits only ever get narrower here, as the new one is the overlap with the old. The caller gets
// the old one and must give it back through RestoreLimit. A turned area limits to the upright box
// around it.
Box Painter::Limit(const Box& a) {
  std::array corners{ToScreen({a.left, a.bottom}), ToScreen({a.Right(), a.bottom}),
                     ToScreen({a.Right(), a.Top()}), ToScreen({a.left, a.Top()})};
  return std::exchange(limit, limit.Overlap(Around(corners)));
}

void Painter::OpenMask() {
  if (noting) noting->Add({.kind = Afterglow::Kind::OpenMask});
  // Each mask gets a fresh number, so FindBatch keeps apart the contents of two masks even when
  // they have the same depth.
  masks.push_back({++maskNumber, {}});
  shaping = true;
}

void Painter::CloseMask() {
  if (noting) noting->Add({.kind = Afterglow::Kind::CloseMask});
  shaping = false;
}

void Painter::EndMask() {
  if (noting) noting->Add({.kind = Afterglow::Kind::EndMask});
  // The batch must be added before the mask is taken off the stack, because AddBatch reads the
  // depth there, and that tells Run which bit to wipe.
  Batch& wipe = AddBatch();
  wipe.kind = Batch::Kind::Wipe;
  wipe.around = masks.back().around;
  if (kept)
    kept->Add(ToPixels(wipe.around), masks.size());  // the same shape would look different from here on
  masks.pop_back();
}

void Painter::Draw(const std::shared_ptr<Texture>& texture, const Quad& quad, Color color) {
  Quad moved = quad;
  for (Corner& c : moved) c.place = ToScreen(c.place);
  DrawOnScreen(texture, moved, color);
}

// The corners run round the box from the top left. HidesAll and the indices in Flush rely on their
// going round, and the upper edge takes the texture area's bottom value, as texture rows count
// from the top.
Painter::Quad Painter::QuadOf(const Box& a, const Box& p) {
  return {{{{a.left, a.Top()}, {p.left, p.bottom}},
           {{a.Right(), a.Top()}, {p.Right(), p.bottom}},
           {{a.Right(), a.bottom}, {p.Right(), p.Top()}},
           {{a.left, a.bottom}, {p.left, p.Top()}}}};
}

void Painter::DrawOnScreen(const std::shared_ptr<Texture>& texture, const Quad& quad, Color color) {
  // For a mask only the texture's opacity counts. Full white keeps a shape with a transparent
  // colour from being dropped by the next line.
  std::uint32_t packed = shaping ? ~std::uint32_t{0} : Pack(color, alpha);
  if (packed == 0) return;
  std::array<Vertex, 4> corners;
  for (std::size_t i = 0; i < 4; ++i)
    corners[i] = {quad[i].place.x, quad[i].place.y, quad[i].texel.x, quad[i].texel.y, packed, 0};
  Box around = Around(corners);
  if (!Meet(around, limit)) return;
  bool whole = around.left >= limit.left && around.Right() <= limit.Right() &&
               around.bottom >= limit.bottom && around.Top() <= limit.Top();
  const auto& page = texture ? texture : white;
  // An opaque shape over the whole screen makes the quads gathered so far pointless, so they are
  // dropped before it is added.
  if (HidesAll(*page, corners)) Forget();
  if (whole)
    Emit(page, corners);
  else
    EmitCut(page, corners);
}

bool Painter::HidesAll(Texture& texture, const std::array<Vertex, 4>& c) const {
  if (!masks.empty() || !IsOpaque(texture, c[0])) return false;
  constexpr float hair = 0.01f;  // no pixel's centre lies so near to the edge
  const auto covers = [](const Box& b) {
    return b.left < hair && b.bottom < hair && b.Right() > Screen::width - hair &&
           b.Top() > Screen::height - hair;
  };
  // The box around a turned quad can cover the screen while its corners leave parts free, so the
  // sides must be upright too.
  const bool upright = c[0].y == c[1].y && c[1].x == c[2].x && c[2].y == c[3].y && c[3].x == c[0].x;
  return upright && covers(limit) && covers(Around(c));
}

void Painter::Forget() {
  if (counts.draws > 0) return;  // some of it is drawn already, and the masks' marks must be wiped
  // Batches are used again, not destroyed, so their textures must be let go here or they would
  // stay alive.
  for (std::size_t i = 0; i < used; ++i) batches[i]->textures.clear();
  Empty();
  if (kept) kept->Forget();
}

// The stack of open masks stays, because their marks remain in the stencil buffer after a flush.
void Painter::Empty() {
  vertices.clear();
  tiles.Clear();
  for (auto& some : ofMask) some.clear();
  used = 0;
}

bool Painter::IsOpaque(Texture& texture, const Vertex& corner) {
  return texture.IsOpaque() && corner.color >> 24 == 255;
}

// Compares the texels along three edges with the pixels they cover, both squared. On a graphics
// card, 200 texels over 100 pixels give 40000 against 19000, so the smaller copies are used; 130
// texels give 16900 and stay with the full picture.
bool Painter::IsReduced(const Texture& texture, const std::array<Vertex, 4>& corners) const {
  // The shaders' bias lets 2 pass. Where only the nearest copy is taken, that is the whole picture up to 4.
  const float most = software ? 3.9f : 1.9f;
  const auto width = static_cast<float>(texture.Width()), height = static_cast<float>(texture.Height());
  for (std::size_t i = 0; i < 3; ++i) {
    const Vertex &a = corners[i], &b = corners[i + 1];
    const float x = (b.x - a.x) * sharpness, y = (b.y - a.y) * sharpness;
    const float u = (b.u - a.u) * width, v = (b.v - a.v) * height;
    if (u * u + v * v > (x * x + y * y) * most) return true;
  }
  return false;
}

// Cuts the quad at one side of the limit after the other. Each round keeps the corners inside and
// adds one wherever an edge crosses the side, with its texel interpolated too.
void Painter::EmitCut(const std::shared_ptr<Texture>& texture, const std::array<Vertex, 4>& corners) {
  std::array<Vertex, 8> shape, cut;  // each of the four edges adds one corner at most
  std::size_t count = 4;
  std::copy(corners.begin(), corners.end(), shape.begin());
  // Each side is written as factors for x and y and a constant, whose sum is the distance to it,
  // positive inside.
  const std::array edges{std::array{1.0f, 0.0f, -limit.left}, std::array{-1.0f, 0.0f, limit.Right()},
                         std::array{0.0f, 1.0f, -limit.bottom}, std::array{0.0f, -1.0f, limit.Top()}};
  for (auto& edge : edges) {
    std::size_t added = 0;
    auto inside = [&](const Vertex& v) { return edge[0] * v.x + edge[1] * v.y + edge[2]; };
    for (std::size_t i = 0; i < count; ++i) {
      const Vertex &a = shape[i], &b = shape[(i + 1) % count];
      float da = inside(a), db = inside(b);
      if (da >= 0) cut[added++] = a;
      if ((da >= 0) == (db >= 0)) continue;
      // The share of the way from a to b at which the side is met. From -10 to 30 with the side at
      // 0, that is -10 / -40 = 0.25, so x becomes 0.
      float t = da / (da - db);
      cut[added++] = {a.x + (b.x - a.x) * t,
                      a.y + (b.y - a.y) * t,
                      a.u + (b.u - a.u) * t,
                      a.v + (b.v - a.v) * t,
                      a.color,
                      0};
    }
    count = added;
    if (count < 3) return;
    std::copy(cut.begin(), cut.begin() + static_cast<std::ptrdiff_t>(count), shape.begin());
  }
  // Turns the polygon into quads that share its first corner. Five corners give 0, 1, 2, 3 and
  // then 0, 3, 4, 4, whose second triangle is empty.
  for (std::size_t i = 1; i + 1 < count; i += 2)
    Emit(texture, {shape[0], shape[i], shape[i + 1], shape[std::min(i + 2, count - 1)]});
}

// Recordings nest: the glow remembers the one that was active, and EndNote returns to it. So the
// glow must outlive the recording, and the two calls must come in pairs.
void Painter::Note(Afterglow& glow) {
  glow.steps.clear();
  glow.around = std::exchange(noting, &glow);
}

void Painter::EndNote() { noting = std::exchange(noting->around, nullptr); }

// The recorded corners are already moved and cut, so they go straight to Emit, and neither the
// present place nor the present limit affects them.
void Painter::Repeat(const Afterglow& glow, float strength) {
  using Kind = Afterglow::Kind;
  for (const auto& step : glow.steps) {
    if (step.kind == Kind::OpenMask) OpenMask();
    if (step.kind == Kind::CloseMask) CloseMask();
    if (step.kind == Kind::EndMask) EndMask();
    if (step.kind != Kind::Shape) continue;
    auto corners = step.corners;
    for (Vertex& corner : corners) corner.color = Fainter(corner.color, strength);
    SetOutside(step.outside);
    // A shape that was recorded outside of masks must not be held back by those that are open now,
    // so they are put aside for it.
    Masks suspended = step.isMasked ? Masks() : NoMasks();
    Emit(step.texture, corners);
    if (!step.isMasked) RestoreMasks(std::move(suspended));
  }
  SetOutside(false);
}

void Painter::Emit(const std::shared_ptr<Texture>& texture, const std::array<Vertex, 4>& corners) {
  if (noting)
    noting->Add({.texture = texture, .corners = corners, .isMasked = !masks.empty(), .outside = outside});
  // Room is made before anything is stored, as quad and batch numbers would no longer be valid
  // after a flush. Flushing in mid-frame also means that a kept frame is drawn whole.
  if (vertices.size() + 4 > mostVertices || used >= mostBatches) Flush();
  Box around = Around(corners);
  if (kept) kept->Add(ToPixels(around), LooksOf(*texture, corners));
  // What lies below must be drawn before, or at the same time.
  std::size_t earliest = shaping ? 0 : tiles.Last(around);
  const float pixels = around.width * around.height * sharpness * sharpness;
  std::size_t index = FindBatch(texture, earliest > 0 ? earliest - 1 : 0, pixels);
  // The mask's box grows with its shapes, and EndMask wipes just this box.
  if (shaping) {
    Box& all = masks.back().around;
    all = all.width > 0 ? Union(all, around) : around;
  } else {
    tiles.Mark(around, static_cast<std::uint16_t>(index + 1));
  }
  Batch& batch = *batches[index];
  batch.pixels += pixels;
  batch.blends |= !IsOpaque(*texture, corners[0]);
  batch.reduces |= IsReduced(*texture, corners);
  batch.quads.push_back(static_cast<std::uint16_t>(vertices.size() / 4));
  auto unit = std::find(batch.textures.begin(), batch.textures.end(), texture) - batch.textures.begin();
  for (Vertex corner : corners) {
    corner.unit = static_cast<float>(unit);
    vertices.push_back(corner);
  }
}

// Looks for a batch of the same mask, kind and side from the earliest one on, best with this
// texture alone. Mixing is limited: if at most 500 pixels may be mixed, a batch of one texture
// with 450 refuses a new texture's shape of 100, while a batch of two counts only the 100.
std::size_t Painter::FindBatch(const std::shared_ptr<Texture>& texture, std::size_t earliest, float pixels) {
  std::uint32_t mask = masks.empty() ? 0 : masks.back().number;
  auto kind = shaping ? Batch::Kind::Shape : Batch::Kind::Color;
  std::size_t roomy = used;  // the first that could take another texture
  if (mask >= ofMask.size()) ofMask.resize(mask + 1);
  const auto& candidates = ofMask[mask];
  // Batches are entered in ascending order, which the binary search needs.
  for (auto next = std::ranges::lower_bound(candidates, earliest); next != candidates.end(); ++next) {
    const std::size_t i = *next;
    const Batch& b = *batches[i];
    if (b.kind != kind || b.outside != outside) continue;
    const bool known = std::find(b.textures.begin(), b.textures.end(), texture) != b.textures.end();
    if (known && b.textures.size() == 1) return i;
    // The second texture makes all that is in the batch cost more, a further one only its own pixels.
    if (pixels + (b.textures.size() == 1 ? b.pixels : 0) > mostMixed) continue;
    if (known) return i;
    if (roomy == used && b.textures.size() < mostTextures) roomy = i;
  }
  // The first few batches are not mixed, and mask shapes never are, as their shader reads only one
  // texture.
  if (used < mixFrom || shaping) roomy = used;
  if (roomy == used) {
    // The index is noted before AddBatch, which takes exactly this one and then raises the count.
    ofMask[mask].push_back(used);
    AddBatch().kind = kind;
  }
  batches[roomy]->textures.push_back(texture);
  texture->Show();
  return roomy;
}

// Objects left from earlier flushes are taken again, so their vectors keep their memory. Each
// field must therefore be reset here. Depth and side come from the painter's present state.
Painter::Batch& Painter::AddBatch() {
  if (used == batches.size()) batches.push_back(std::make_unique<Batch>());
  Batch& batch = *batches[used++];
  batch.kind = Batch::Kind::Color;
  batch.blends = batch.reduces = false;
  batch.pixels = 0;
  batch.textures.clear();
  batch.depth = static_cast<int>(masks.size());
  batch.outside = outside;
  batch.around = {};
  batch.quads.clear();
  return batch;
}

Box Painter::ToPixels(const Box& a) const {
  return {view.left + a.left * sharpness, view.bottom + a.bottom * sharpness, a.width * sharpness,
          a.height * sharpness};
}

// Covers what decides about a quad's pixels: its corners with their colours, the texture's version
// and the mask state. One mask with drawing outside of it gives 4 + 2 = 6 for the latter. The unit
// is still 0 here, so the choice of batch does not matter. As raw bytes are hashed, Vertex must
// have no padding.
std::uint64_t Painter::LooksOf(const Texture& texture, const std::array<Vertex, 4>& corners) const {
  const std::uint64_t masked = masks.size() << 2 | (outside ? 2 : 0) | (shaping ? 1 : 0);
  return XXH3_64bits_withSeed(corners.data(), sizeof corners, texture.Version() << 16 ^ masked);
}

// Only the numbers of quads are removed. The vertices stay where they are, so the remaining
// numbers still fit.
void Painter::LeaveOutKept() {
  for (std::size_t i = 0; i < used; ++i)
    std::erase_if(batches[i]->quads, [&](std::size_t quad) {
      return !kept->IsOpen(ToPixels(Around(std::span<const Vertex, 4>(&vertices[quad * 4], 4))));
    });
}

void Painter::Flush(bool isLast) {
  // This comes before the test for an empty frame, since tiles whose shapes have vanished must be
  // cleared even when nothing is drawn.
  if (kept) {
    kept->Open(isLast);
    LeaveOutKept();
  }
  if (used == 0) return;
  glBindBuffer(GL_ARRAY_BUFFER, buffer);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size() * sizeof(Vertex)), vertices.data(),
               GL_STREAM_DRAW);
  indices.clear();
  // The indices follow the order of the batches, so each batch is one unbroken stretch of them.
  // Quad 3 becomes 12, 13, 14 and 12, 14, 15.
  for (std::size_t i = 0; i < used; ++i)
    for (std::uint16_t quad : batches[i]->quads)
      for (int corner : {0, 1, 2, 0, 2, 3}) indices.push_back(static_cast<std::uint16_t>(quad * 4 + corner));
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indexBuffer);
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * 2), indices.data(),
               GL_STREAM_DRAW);

  auto field = [](GLuint index, GLint size, GLenum type, std::size_t offset) {
    glEnableVertexAttribArray(index);
    // Only the colour's bytes are normalised, from 0 to 255 down to 0 to 1. With a buffer bound,
    // the last value is an offset into it and not an address.
    glVertexAttribPointer(index, size, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                          reinterpret_cast<const void*>(offset));
  };
  field(0, 2, GL_FLOAT, offsetof(Vertex, x));
  field(1, 2, GL_FLOAT, offsetof(Vertex, u));
  field(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));
  field(3, 1, GL_FLOAT, offsetof(Vertex, unit));
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  glDisable(GL_CULL_FACE);
  std::size_t first = 0;
  for (std::size_t i = 0; i < used; ++i) {
    Run(*batches[i], first);
    first += batches[i]->quads.size() * 6;
    batches[i]->textures.clear();
  }
  counts.vertices += static_cast<int>(vertices.size());
  Empty();
}

void Painter::Run(const Batch& batch, std::size_t firstIndex) {
  // Each mask depth has its own bit. At depth 3, all is 7 and outer is 3, which leaves 4 for the
  // innermost mask.
  auto bits = [](int depth) { return static_cast<GLuint>((1 << std::clamp(depth, 0, maskBits)) - 1); };
  GLuint all = bits(batch.depth), outer = bits(batch.depth - 1);
  if (batch.kind == Batch::Kind::Wipe) {
    const Box pixels = ToPixels(batch.around);
    glEnable(GL_SCISSOR_TEST);
    // The box is widened by a pixel or two, so that rounding leaves no marks at its edges.
    glScissor(ToInt(pixels.left) - 1, ToInt(pixels.bottom) - 1, ToInt(pixels.width) + 3,
              ToInt(pixels.height) + 3);
    // Clearing obeys the stencil mask, so the marks of the outer masks survive.
    glStencilMask(all & ~outer);
    glClear(GL_STENCIL_BUFFER_BIT);
    glDisable(GL_SCISSOR_TEST);
    return;
  }
  // A batch can be empty after LeaveOutKept has removed its quads.
  if (batch.quads.empty()) return;
  bool shape = batch.kind == Batch::Kind::Shape;
  if (batch.depth == 0) {
    glDisable(GL_STENCIL_TEST);
  } else {
    glEnable(GL_STENCIL_TEST);
    // A shape marks its own bit where all outer masks are; the rest is drawn where all bits are, or outside
    // of that.
    GLenum inside = batch.outside ? GL_NOTEQUAL : GL_EQUAL;
    // For a shape at depth 2, all is 3 and outer is 1: it passes where bit 1 is set, and writes 3
    // through the mask 2, which sets only its own bit.
    glStencilFunc(shape ? GL_EQUAL : inside, static_cast<GLint>(all), shape ? outer : all);
    glStencilOp(GL_KEEP, GL_KEEP, shape ? GL_REPLACE : GL_KEEP);
    glStencilMask(shape ? all & ~outer : 0);
  }
  GLboolean visible = shape ? GL_FALSE : GL_TRUE;
  glColorMask(visible, visible, visible, visible);
  if (batch.blends)
    glEnable(GL_BLEND);
  else
    glDisable(GL_BLEND);
  glUseProgram((shape ? maskProgram : batch.textures.size() > 1 ? mixedProgram : colorProgram).id);
  // A mixture of two reduced copies costs the processor twice as much.
  const GLenum reducing = software ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR_MIPMAP_LINEAR;
  const GLenum filter = batch.reduces ? reducing : GL_LINEAR;
  // Counting down leaves unit 0 active for whatever binds a texture next.
  for (std::size_t unit = batch.textures.size(); unit-- > 0;) {
    glActiveTexture(static_cast<GLenum>(GL_TEXTURE0 + unit));
    batch.textures[unit]->Use(filter);
  }
  // The offset is in bytes, two for each index.
  glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.quads.size() * 6), GL_UNSIGNED_SHORT,
                 reinterpret_cast<const void*>(firstIndex * 2));
  // Clearing obeys the colour mask too, so a mask's shape must not leave it off.
  glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
  ++counts.draws;
}

}  // namespace Engine
