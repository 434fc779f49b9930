// Space is left-handed: +x right, +y up, +z forward. Angles are degrees; a positive turn about the vertical
// takes +z towards +x, a positive turn about the own right axis looks down.
#pragma once
#include <cstdint>
#include <glm/mat4x4.hpp>
#include <optional>
#include <string_view>

namespace engine {

using Matrix = glm::mat4;

struct Vector2 {
  float x = 0, y = 0;

  Vector2 operator+(Vector2 o) const { return {x + o.x, y + o.y}; }
  Vector2 operator-(Vector2 o) const { return {x - o.x, y - o.y}; }
  Vector2 operator*(Vector2 o) const { return {x * o.x, y * o.y}; }
  Vector2 operator*(float f) const { return {x * f, y * f}; }
  Vector2 operator/(float f) const { return {x / f, y / f}; }
  Vector2& operator+=(Vector2 o) { return *this = *this + o; }
  Vector2& operator-=(Vector2 o) { return *this = *this - o; }
  float Length() const;
  friend bool operator==(Vector2 a, Vector2 b);  // nearly equal, as for Vector3
};

struct Vector3 {
  float x = 0, y = 0, z = 0;

  Vector3() = default;
  constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  constexpr Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}

  static constexpr Vector3 Up() { return {0, 1, 0}; }
  static constexpr Vector3 Right() { return {1, 0, 0}; }
  static constexpr Vector3 Forward() { return {0, 0, 1}; }
  static constexpr Vector3 One() { return {1, 1, 1}; }

  Vector3 operator+(const Vector3& o) const { return {x + o.x, y + o.y, z + o.z}; }
  Vector3 operator-(const Vector3& o) const { return {x - o.x, y - o.y, z - o.z}; }
  Vector3 operator-() const { return {-x, -y, -z}; }
  Vector3 operator*(const Vector3& o) const { return {x * o.x, y * o.y, z * o.z}; }
  Vector3 operator*(float f) const { return {x * f, y * f, z * f}; }
  Vector3 operator/(float f) const { return {x / f, y / f, z / f}; }
  Vector3& operator+=(const Vector3& o) { return *this = *this + o; }
  Vector3& operator-=(const Vector3& o) { return *this = *this - o; }
  float Dot(const Vector3& o) const { return x * o.x + y * o.y + z * o.z; }
  Vector3 Cross(const Vector3& o) const;
  float Length() const;
  Vector3 Normalized() const;  // zero for a length of 1e-5 or less
  Vector2 XY() const { return {x, y}; }
  friend bool operator==(const Vector3& a, const Vector3& b);  // squared distance below 1e-10
};

struct Vector4 {
  float x = 0, y = 0, z = 0, w = 0;
  friend bool operator==(const Vector4& a, const Vector4& b);  // distance below 1e-5
};

struct Quaternion {
  float x = 0, y = 0, z = 0, w = 1;

  // Turns about z first, then x, then y.
  static Quaternion FromEuler(const Vector3& degrees);
  static Quaternion FromAxis(const Vector3& axis, float degrees);
  static Quaternion LookAlong(const Vector3& forward, const Vector3& up = Vector3::Up());
  static Quaternion FromMatrix(const Matrix& rotation);

  // Each angle in [0, 360). Looking straight up or down keeps the yaw readable and has no roll.
  Vector3 Euler() const;
  Quaternion operator*(const Quaternion& o) const;
  Vector3 operator*(const Vector3& v) const;
  Quaternion Inverse() const { return {-x, -y, -z, w}; }
  Quaternion Normalized() const;
  float Dot(const Quaternion& o) const { return x * o.x + y * o.y + z * o.z + w * o.w; }
  friend bool operator==(const Quaternion& a, const Quaternion& b);  // |dot| above 0.999999
};

struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  // "#RGB", "#RRGGBB", "#RRGGBBAA" or one of the common colour names; nothing for any other text.
  static std::optional<Color> Parse(std::string_view text);
  static constexpr Color White() { return {1, 1, 1, 1}; }
  static constexpr Color Clear() { return {0, 0, 0, 0}; }

  Color operator*(const Color& o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
  friend bool operator==(const Color& a, const Color& b);
};

// An axis-aligned rectangle; y grows upwards, so y is the lower edge.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;

  float Right() const { return x + width; }
  float Top() const { return y + height; }
  Vector2 Min() const { return {x, y}; }
  Vector2 Size() const { return {width, height}; }
  Vector2 Center() const { return {x + width / 2, y + height / 2}; }
  bool Contains(Vector2 p) const { return p.x >= x && p.x < Right() && p.y >= y && p.y < Top(); }
  bool Overlaps(const Rect& o) const { return x < o.Right() && o.x < Right() && y < o.Top() && o.y < Top(); }
  friend bool operator==(const Rect&, const Rect&) = default;
};

struct Bounds {
  Vector3 min, max;

  Vector3 Center() const { return (min + max) * 0.5f; }
  Vector3 Size() const { return max - min; }
  void Include(const Vector3& point);
  void Include(const Bounds& other);
};

float Lerp(float a, float b, float t);  // t is kept in 0..1
Vector3 Lerp(const Vector3& a, const Vector3& b, float t);
Color Lerp(const Color& a, const Color& b, float t);
Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t);   // shortest way, normalised
Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t);  // shortest way, even speed
float AngleBetween(const Quaternion& a, const Quaternion& b);         // degrees
float Radians(float degrees);
float Degrees(float radians);

Matrix Placement(const Vector3& position, const Quaternion& rotation, const Vector3& scale);
Vector3 TransformPoint(const Matrix& matrix, const Vector3& point);
Vector3 TransformDirection(const Matrix& matrix, const Vector3& direction);  // length included

}  // namespace engine
