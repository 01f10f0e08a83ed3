/*
 * Builds, combines, inverts and takes apart affine matrices, and cuts floating-point numbers down
 * to integers. Of and Decompose belong together: the order of turns in the one fixes which matrix
 * elements the other reads its angles from, so they can only change together. SinCos and Angle
 * treat quarter turns specially on the way there and back.
 */
#include "engine/core/Geometry.hpp"

#include <cmath>
#include <limits>
#include <numbers>

namespace Engine {
namespace {

Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }

/// Exact at the quarter turns, so a mirrored sprite keeps whole pixels.
void SinCos(float degrees, float& sin, float& cos) {
  // fmod keeps the sign, so -90 needs a full turn added to become 270.
  float turn = std::fmod(degrees, 360.0f);
  if (turn < 0) turn += 360.0f;
  if (turn == 0 || turn == 90 || turn == 180 || turn == 270) {
    sin = turn == 90 ? 1.0f : turn == 270 ? -1.0f : 0.0f;
    cos = turn == 0 ? 1.0f : turn == 180 ? -1.0f : 0.0f;
    return;
  }
  float radians = turn * std::numbers::pi_v<float> / 180.0f;
  sin = std::sin(radians);
  cos = std::cos(radians);
}

/// In degrees, without the last digits, so that quarter turns come out exact.
float Angle(float sin, float cos) {
  const double degrees = std::atan2(double{sin}, double{cos}) * 180 / std::numbers::pi;
  return static_cast<float>(std::round(degrees * 10000) / 10000);
}

// Not a number comes first, as it would pass both comparisons and reach the cast. The comparisons
// include the limits because the largest 64-bit integer rounds up to 2^63 as a double, which is
// already too large to cast.
template <class Int>
Int Cut(double value) {
  using Range = std::numeric_limits<Int>;
  if (std::isnan(value)) return 0;
  if (value <= static_cast<double>(Range::min())) return Range::min();
  if (value >= static_cast<double>(Range::max())) return Range::max();
  return static_cast<Int>(value);
}

}  // namespace

float Vec2::Length() const { return std::hypot(x, y); }

Affine Affine::Of(Vec3 place, Vec3 degrees, Vec3 scale) {
  float sx, cx, sy, cy, sz, cz;
  SinCos(degrees.x, sx, cx);
  SinCos(degrees.y, sy, cy);
  SinCos(degrees.z, sz, cz);
  // turned about z first, then x, then y
  Affine m;
  m.x = Vec3{cy * cz + sy * sx * sz, cx * sz, -sy * cz + cy * sx * sz} * scale.x;
  m.y = Vec3{-cy * sz + sy * sx * cz, cx * cz, sy * sz + cy * sx * cz} * scale.y;
  m.z = Vec3{sy * cx, -sx, cy * cx} * scale.z;
  m.at = place;
  return m;
}

void Affine::Decompose(Vec3& degrees, Vec3& scale) const {
  auto length = [](Vec3 v) { return std::hypot(v.x, v.y, v.z); };
  scale = {length(x), length(y), length(z)};
  degrees = {};
  if (scale.x == 0 || scale.y == 0 || scale.z == 0) return;
  // A mirrored matrix has a negative determinant, but lengths hide which axis was flipped, so x
  // takes the sign. A scale of (1, -1, 1) comes back as (-1, 1, 1) with half a turn about z: other
  // numbers, the same matrix.
  if (Dot(Cross(x, y), z) < 0) scale.x = -scale.x;
  const Vec3 right = x * (1 / scale.x), up = y * (1 / scale.y), ahead = z * (1 / scale.z);
  // The cosine of the turn about x, never negative, so that angle comes out between -90 and 90.
  const float tilted = std::hypot(ahead.x, ahead.z);
  degrees.x = Angle(-ahead.y, tilted);
  if (tilted > 1e-5f) {
    degrees.y = Angle(ahead.x, ahead.z);
    degrees.z = Angle(right.y, up.y);
  } else {  // looking straight up or down, both turn about the same axis
    // Only the difference or sum of the two angles is left in the matrix; y takes it and z stays
    // 0. Angles of (90, 50, 20) come back as (90, 30, 0).
    degrees.y = Angle(-right.z, right.x);
  }
}

// The product applies inner first. Axes are directions and skip outer's shift; only the origin
// takes it.
Affine operator*(const Affine& outer, const Affine& inner) {
  return {outer.Direction(inner.x), outer.Direction(inner.y), outer.Direction(inner.z),
          outer.Point(inner.at)};
}

Affine Affine::Inverse() const {
  auto row = [](Vec3 axis, Vec3 normal) {
    // For all three rows this is the determinant, so a flat matrix makes every row zero.
    float size = Dot(axis, normal);
    return size == 0 ? Vec3{} : normal * (1 / size);
  };
  Vec3 rx = row(x, Cross(y, z)), ry = row(y, Cross(z, x)), rz = row(z, Cross(x, y));
  // The rows of the inverse, stored by columns.
  Affine m{{rx.x, ry.x, rz.x}, {rx.y, ry.y, rz.y}, {rx.z, ry.z, rz.z}, {}};
  // The shift is undone after the turn, so it has to go through the inverse axes itself.
  m.at = m.Direction(at) * -1;
  return m;
}

std::int32_t ToInt(double value) { return Cut<std::int32_t>(value); }
std::int64_t ToInt64(double value) { return Cut<std::int64_t>(value); }

}  // namespace Engine
