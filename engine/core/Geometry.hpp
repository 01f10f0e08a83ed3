#pragma once
#include <algorithm>
#include <cstdint>

namespace Engine {

struct Vec2 {
  float x = 0, y = 0;
  friend Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
  friend Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
  friend Vec2 operator*(Vec2 a, float k) { return {a.x * k, a.y * k}; }
  bool operator==(const Vec2&) const = default;
  float Length() const;
};

struct Vec3 {
  float x = 0, y = 0, z = 0;
  friend Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
  friend Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
  friend Vec3 operator*(Vec3 a, float k) { return {a.x * k, a.y * k, a.z * k}; }
  bool operator==(const Vec3&) const = default;
  Vec2 XY() const { return {x, y}; }
};

/// Red, green, blue and alpha from 0 to 1, not premultiplied.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  bool operator==(const Color&) const = default;
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  friend Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
};

/// An axis-parallel rectangle; y grows upwards.
struct Box {
  float left = 0, bottom = 0, width = 0, height = 0;
  bool operator==(const Box&) const = default;
  float Right() const { return left + width; }
  float Top() const { return bottom + height; }
  Vec2 Center() const { return {left + width / 2, bottom + height / 2}; }
  bool Contains(Vec2 p) const { return p.x >= left && p.x < Right() && p.y >= bottom && p.y < Top(); }
  /// What both have in common; without width or height when they don't meet.
  Box Overlap(const Box& other) const {
    const float l = std::max(left, other.left), b = std::max(bottom, other.bottom);
    return {l, b, std::max(0.0f, std::min(Right(), other.Right()) - l),
            std::max(0.0f, std::min(Top(), other.Top()) - b)};
  }
};

/// A position, rotation and scale as a 3 × 4 matrix.
struct Affine {
  Vec3 x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1}, at{};  // the images of the axes, and of the origin
  static Affine Of(Vec3 place, Vec3 degrees, Vec3 scale);
  /// The angles and the scale from which Of makes this matrix. With a scale of 0 the angles are lost and come
  /// as 0.
  void Decompose(Vec3& degrees, Vec3& scale) const;
  Vec3 Point(Vec3 p) const { return x * p.x + y * p.y + z * p.z + at; }
  Vec3 Direction(Vec3 d) const { return x * d.x + y * d.y + z * d.z; }
  friend Affine operator*(const Affine& outer, const Affine& inner);
  /// With a scale of 0 there is no inverse; the result then maps every point to the origin.
  Affine Inverse() const;
};

/// A float as an integer: cut towards zero, held within the integer's range; not a number gives 0.
std::int32_t ToInt(double value);
std::int64_t ToInt64(double value);

}  // namespace Engine
