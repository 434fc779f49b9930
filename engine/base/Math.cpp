/*
 * Does the arithmetic of vectors, turns, colours and bounds. FromEuler and LookAlong build
 * quaternions, Euler reads the angles back, and Placement makes a matrix of one. Turning a vector
 * and comparing turns take a length of 1 for granted, which Normalized restores after rounding.
 * Matrices are indexed by column: m[0] to m[2] are the axes, m[3] is the place.
 */
#include "engine/base/Math.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <utility>

namespace engine {
namespace {

float Wrapped(float degrees) {
  float angle = std::fmod(degrees, 360.0f);
  if (angle < 0) angle += 360.0f;
  // -90 has become 270. A tiny negative angle plus 360 rounds to 360 itself, which is outside of
  // the range.
  return angle >= 360.0f ? 0.0f : angle;
}

int HexDigit(char c) {
  if (c >= '0' && c <= '9') return c - '0';
  if (c >= 'a' && c <= 'f') return c - 'a' + 10;
  if (c >= 'A' && c <= 'F') return c - 'A' + 10;
  return -1;
}

// Names are in lower case, as Parse lowers the text before it compares. Each value begins with
// '#', so that Parse's call to itself reads digits instead of searching here again.
constexpr std::pair<std::string_view, std::string_view> kColorNames[] = {
    {"white", "#FFFFFF"}, {"black", "#000000"},  {"red", "#FF0000"},    {"green", "#008000"},
    {"blue", "#0000FF"},  {"yellow", "#FFFF00"}, {"orange", "#FFA500"}, {"purple", "#800080"},
    {"grey", "#808080"},  {"gray", "#808080"},   {"cyan", "#00FFFF"},   {"magenta", "#FF00FF"},
    {"brown", "#A52A2A"}, {"lime", "#00FF00"},   {"silver", "#C0C0C0"}, {"teal", "#008080"},
    {"navy", "#000080"},  {"maroon", "#800000"}, {"olive", "#808000"},  {"aqua", "#00FFFF"},
};

}  // namespace

float Vector2::Length() const {
  return std::hypot(x, y);
}

bool operator==(Vector2 a, Vector2 b) {
  Vector2 d = a - b;
  // Nearness does not carry on: a may equal b and b equal c while a differs from c.
  return d.x * d.x + d.y * d.y < 1e-10f;
}

Vector3 Vector3::Cross(const Vector3& o) const {
  return {y * o.z - z * o.y, z * o.x - x * o.z, x * o.y - y * o.x};
}

float Vector3::Length() const {
  return std::sqrt(Dot(*this));
}

Vector3 Vector3::Normalized() const {
  float length = Length();
  return length > 1e-5f ? *this / length : Vector3();
}

bool operator==(const Vector3& a, const Vector3& b) {
  Vector3 d = a - b;
  return d.Dot(d) < 1e-10f;
}

bool operator==(const Vector4& a, const Vector4& b) {
  float x = a.x - b.x, y = a.y - b.y, z = a.z - b.z, w = a.w - b.w;
  return std::sqrt(x * x + y * y + z * z + w * w) < 1e-5f;
}

Quaternion Quaternion::FromAxis(const Vector3& axis, float degrees) {
  float half = Radians(degrees) / 2;
  Vector3 part = axis.Normalized() * std::sin(half);
  return {part.x, part.y, part.z, std::cos(half)};
}

Quaternion Quaternion::FromEuler(const Vector3& degrees) {
  return FromAxis(Vector3::Up(), degrees.y) * FromAxis(Vector3::Right(), degrees.x) *
         FromAxis(Vector3::Forward(), degrees.z);
}

Quaternion Quaternion::LookAlong(const Vector3& forward, const Vector3& up) {
  Vector3 z = forward.Normalized();
  if (z == Vector3()) return {};
  Vector3 x = up.Cross(z).Normalized();
  // A forward along up leaves no right axis. With the default up, (0, 1, 0) gives a pitch of 270,
  // straight up, and (0, -1, 0) gives 90.
  if (x == Vector3()) return FromEuler({z.y > 0 ? 270.0f : 90.0f, 0, 0});
  Vector3 y = z.Cross(x);
  return FromMatrix(Matrix(x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, 0, 0, 0, 1));
}

Quaternion Quaternion::FromMatrix(const Matrix& m) {
  // The largest component first, so that nothing is divided by a small number.
  float squares[] = {1 + m[0][0] - m[1][1] - m[2][2], 1 - m[0][0] + m[1][1] - m[2][2],
                     1 - m[0][0] - m[1][1] + m[2][2], 1 + m[0][0] + m[1][1] + m[2][2]};
  // squares holds four times the square of x, y, z and w. For a rotation they add up to 4, so the
  // largest is at least 1. No turn gives 0, 0, 0, 4, thus root 2 and w = 1.
  int largest = static_cast<int>(std::max_element(squares, squares + 4) - squares);
  float root = std::sqrt(squares[largest]);
  float half = 0.5f / root;
  float xy = (m[0][1] + m[1][0]) * half, xz = (m[0][2] + m[2][0]) * half, yz = (m[1][2] + m[2][1]) * half;
  float wx = (m[1][2] - m[2][1]) * half, wy = (m[2][0] - m[0][2]) * half, wz = (m[0][1] - m[1][0]) * half;
  switch (largest) {
    case 0:
      return Quaternion{root / 2, xy, xz, wx}.Normalized();
    case 1:
      return Quaternion{xy, root / 2, yz, wy}.Normalized();
    case 2:
      return Quaternion{xz, yz, root / 2, wz}.Normalized();
    default:
      return Quaternion{wx, wy, wz, root / 2}.Normalized();
  }
}

Vector3 Quaternion::Euler() const {
  Vector3 forward = *this * Vector3::Forward();
  // Rounding can take forward.y just past 1, where asin gives no number.
  float pitch = Degrees(std::asin(std::clamp(-forward.y, -1.0f, 1.0f)));
  // Beyond about 82 degrees forward hardly shows the yaw, so the up axis tells it: straight down
  // at yaw 90 it points to (1, 0, 0), and atan2 gives 90. Looking up it points backwards, hence
  // side.
  if (std::abs(forward.y) > 0.99f) {
    Vector3 up = *this * Vector3::Up();
    float side = forward.y < 0 ? 1.0f : -1.0f;
    return {Wrapped(pitch), Wrapped(Degrees(std::atan2(side * up.x, side * up.z))), 0};
  }
  float yaw = Degrees(std::atan2(forward.x, forward.z));
  // With pitch and yaw undone only the roll is left, and right lies at its cosine and sine. Angles
  // may come back in another form: 120, 0, 0 as 60, 180, 180.
  Vector3 right = FromEuler({pitch, yaw, 0}).Inverse() * (*this * Vector3::Right());
  return {Wrapped(pitch), Wrapped(yaw), Wrapped(Degrees(std::atan2(right.y, right.x)))};
}

Quaternion Quaternion::operator*(const Quaternion& o) const {
  return {w * o.x + x * o.w + y * o.z - z * o.y, w * o.y - x * o.z + y * o.w + z * o.x,
          w * o.z + x * o.y - y * o.x + z * o.w, w * o.w - x * o.x - y * o.y - z * o.z};
}

Vector3 Quaternion::operator*(const Vector3& v) const {
  Vector3 axis(x, y, z);
  // The short form of q * v * inverse(q), which holds only for a length of 1.
  Vector3 twice = axis.Cross(v) * 2;
  return v + twice * w + axis.Cross(twice);
}

Quaternion Quaternion::Normalized() const {
  float length = std::sqrt(Dot(*this));
  if (length <= 1e-5f) return {};
  return {x / length, y / length, z / length, w / length};
}

bool operator==(const Quaternion& a, const Quaternion& b) {
  // q and -q are the same turn, hence abs. Turns less than about 0.16 degrees apart count as
  // equal.
  return std::abs(a.Dot(b)) > 0.999999f;
}

std::optional<Color> Color::Parse(std::string_view text) {
  if (text.empty() || text[0] != '#') {
    std::string name(text);
    for (char& c : name) c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
    for (auto [known, hex] : kColorNames) {
      if (name == known) return Parse(hex);
    }
    return std::nullopt;
  }
  text.remove_prefix(1);
  if (text.size() != 3 && text.size() != 4 && text.size() != 6 && text.size() != 8) return std::nullopt;
  size_t width = text.size() <= 4 ? 1 : 2;
  std::array<float, 4> parts = {1, 1, 1, 1};
  for (size_t i = 0; i < text.size() / width; ++i) {
    // With width 1 both read the same digit, so the 8 in "#F80" counts as 88, that is 136 / 255.
    int high = HexDigit(text[i * width]), low = HexDigit(text[i * width + width - 1]);
    if (high < 0 || low < 0) return std::nullopt;
    parts[i] = static_cast<float>(high * 16 + low) / 255.0f;
  }
  return Color{parts[0], parts[1], parts[2], parts[3]};
}

bool operator==(const Color& a, const Color& b) {
  return Vector4{a.r, a.g, a.b, a.a} == Vector4{b.r, b.g, b.b, b.a};
}

void Bounds::Include(const Vector3& p) {
  // Only ever grows. New Bounds have both corners at 0, so unless the origin belongs in them, set
  // min and max to the first point before including others.
  min = {std::min(min.x, p.x), std::min(min.y, p.y), std::min(min.z, p.z)};
  max = {std::max(max.x, p.x), std::max(max.y, p.y), std::max(max.z, p.z)};
}

void Bounds::Include(const Bounds& other) {
  Include(other.min);
  Include(other.max);
}

float Lerp(float a, float b, float t) {
  // An eased t above 1, as OutBack gives, ends at b here.
  return a + (b - a) * std::clamp(t, 0.0f, 1.0f);
}

Vector3 Lerp(const Vector3& a, const Vector3& b, float t) {
  return a + (b - a) * std::clamp(t, 0.0f, 1.0f);
}

Color Lerp(const Color& a, const Color& b, float t) {
  return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}

Quaternion Lerp(const Quaternion& a, const Quaternion& b, float t) {
  t = std::clamp(t, 0.0f, 1.0f);
  // With a negative dot the other sign of b is nearer; without the flip the blend would go the
  // long way round.
  float to = a.Dot(b) < 0 ? -t : t, from = 1 - t;
  return Quaternion{a.x * from + b.x * to, a.y * from + b.y * to, a.z * from + b.z * to,
                    a.w * from + b.w * to}
      .Normalized();
}

Quaternion Slerp(const Quaternion& a, const Quaternion& b, float t) {
  float cosine = std::min(std::abs(a.Dot(b)), 1.0f);
  // Below about 3.6 degrees sine nears 0 and dividing by it loses precision, while Lerp hardly
  // differs there.
  if (cosine > 0.9995f) return Lerp(a, b, t);
  t = std::clamp(t, 0.0f, 1.0f);
  float angle = std::acos(cosine), sine = std::sin(angle);
  float from = std::sin((1 - t) * angle) / sine;
  float to = std::sin(t * angle) / sine * (a.Dot(b) < 0 ? -1.0f : 1.0f);
  return {a.x * from + b.x * to, a.y * from + b.y * to, a.z * from + b.z * to, a.w * from + b.w * to};
}

float AngleBetween(const Quaternion& a, const Quaternion& b) {
  return a == b ? 0 : Degrees(2 * std::acos(std::min(std::abs(a.Dot(b)), 1.0f)));
}

float Radians(float degrees) {
  return degrees * std::numbers::pi_v<float> / 180;
}

float Degrees(float radians) {
  return radians * 180 / std::numbers::pi_v<float>;
}

Matrix Placement(const Vector3& p, const Quaternion& q, const Vector3& s) {
  // Scales first, then turns, then moves: the first three columns are where the axes end up.
  Vector3 x = q * Vector3::Right() * s.x, y = q * Vector3::Up() * s.y, z = q * Vector3::Forward() * s.z;
  return Matrix(x.x, x.y, x.z, 0, y.x, y.y, y.z, 0, z.x, z.y, z.z, 0, p.x, p.y, p.z, 1);
}

Vector3 TransformPoint(const Matrix& m, const Vector3& p) {
  return TransformDirection(m, p) + Vector3(m[3][0], m[3][1], m[3][2]);
}

Vector3 TransformDirection(const Matrix& m, const Vector3& d) {
  // Leaves m[3] out, so the place of the matrix does not change a direction; TransformPoint adds
  // it.
  return {m[0][0] * d.x + m[1][0] * d.y + m[2][0] * d.z, m[0][1] * d.x + m[1][1] * d.y + m[2][1] * d.z,
          m[0][2] * d.x + m[1][2] * d.y + m[2][2] * d.z};
}

}  // namespace engine
