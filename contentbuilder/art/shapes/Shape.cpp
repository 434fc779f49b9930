/*
 * Builds shapes out of loose triangles, gathered into one part per material, and turns them into a
 * mesh. Of sets the material and color that the drawing calls after it use; nearly all of these
 * end in Corner, which adds to the part that Current finds. Add merges one shape into another and
 * moves it on the way. At the end EncodeMesh joins equal corners and replaces plain colors by
 * places in the palette, so DrawPalette and PaletteUV must agree on how tones and lights are laid
 * out.
 */
#include "contentbuilder/art/shapes/Shape.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <stdexcept>
#include <unordered_map>

#include "engine/render/Mesh.h"

namespace content {
namespace {

using engine::TransformDirection;
using engine::TransformPoint;

constexpr float kPi = std::numbers::pi_v<float>;

// Upright on walls, along the slope on roofs, seen from above on floors.
Vector2 SpreadUV(const Vector3& point, const Vector3& normal) {
  // Near the vertical the cross product with up almost vanishes, hence the fixed directions there.
  // The point is measured from the origin, not from the face, so faces in one plane continue each
  // other's pattern.
  bool flat = std::abs(normal.y) > 0.99f;
  Vector3 across = flat ? Vector3::Right() : normal.Cross(Vector3::Up()).Normalized();
  Vector3 up = flat ? Vector3::Forward() : across.Cross(normal);
  if (up.y < 0) up = -up;
  return Vector2{point.Dot(across), point.Dot(up)} / kTextureSpan;
}

// The outside is where the corners run counterclockwise; space is left-handed.
Vector3 Outside(const Vector3& a, const Vector3& b, const Vector3& c) {
  return (c - a).Cross(b - a).Normalized();
}

// Ties go to y first, then to z, so a slope of exactly 45 degrees counts as a floor.
Vector3 MainAxis(const Vector3& v) {
  const float x = std::abs(v.x), y = std::abs(v.y), z = std::abs(v.z);
  if (y >= x && y >= z) return {0, std::copysign(1.f, v.y), 0};
  return x > z ? Vector3{std::copysign(1.f, v.x), 0, 0} : Vector3{0, 0, std::copysign(1.f, v.z)};
}

struct VertexHash {
  size_t operator()(const std::array<float, 9>& v) const {
    size_t hash = 0;
    // Multiplies before it mixes in the next number, so the same numbers in another order give
    // another hash.
    for (float f : v) hash = hash * 1000003 ^ std::hash<float>{}(f);
    return hash;
  }
};

}  // namespace

// A tone has one full channel, and two that take one of so many steps.
constexpr int kToneSteps = 26, kTones = 3 * kToneSteps * kToneSteps, kLights = 16;

namespace {

float Brightest(const Color& color) {
  return std::max({color.r, color.g, color.b});
}

// Shades of a color may round to the tones beside it.
void Repaint(engine::Image& palette, const Color& from, const Color& to) {
  // Only the column is needed, since all lights of a tone are repainted. A step of 1 changes the
  // last channel, a step of kToneSteps the one before it.
  const int tone = int(PaletteUV(from).x * kTones);
  for (int x : {tone - kToneSteps, tone - 1, tone, tone + 1, tone + kToneSteps})
    for (int y = 0; y < kLights; ++y) {
      // Scaled so that the row as light as from shows exactly the new color: if its brightest
      // channel is 0.8, row 3 has light 0.8 and the factor is 1. Lighter rows go beyond that and
      // are cut off at 255. from must not be black, as this divides by its brightest channel.
      const float light = (1 - float(y) / (kLights - 1)) / Brightest(from);
      uint8_t* pixel = palette.At(std::clamp(x, 0, kTones - 1), y);
      for (float channel : {to.r, to.g, to.b})
        *pixel++ = uint8_t(std::lround(255 * std::clamp(channel * light, 0.f, 1.f)));
    }
}

}  // namespace

engine::Image DrawPalette(const std::vector<std::pair<Color, Color>>& repainted) {
  engine::Image image(kTones, kLights);
  for (int y = 0; y < kLights; ++y) {
    float light = 1 - float(y) / (kLights - 1);
    for (int x = 0; x < kTones; ++x) {
      // Takes the column apart as PaletteUV puts it together: 700 is 1 * 676 + 0 * 26 + 24, so
      // green is full, blue has step 0 and red step 24 of 25.
      int full = x / (kToneSteps * kToneSteps);
      float next = float(x / kToneSteps % kToneSteps) / (kToneSteps - 1),
            last = float(x % kToneSteps) / (kToneSteps - 1);
      uint8_t* pixel = image.At(x, y);
      // Row 0 is the lightest, while PaletteUV gives the lightest colors the largest v; v thus
      // counts from the last row upwards.
      pixel[full] = uint8_t(std::lround(255 * light));
      pixel[(full + 1) % 3] = uint8_t(std::lround(255 * light * next));
      pixel[(full + 2) % 3] = uint8_t(std::lround(255 * light * last));
      pixel[3] = 255;
    }
  }
  // Comes after all tones are drawn, or they would cover it. Where two repaints touch the same
  // tone, the later one stays.
  for (const auto& [from, to] : repainted) Repaint(image, from, to);
  return image;
}

Vector2 PaletteUV(const Color& color) {
  const std::array<float, 3> channels{color.r, color.g, color.b};
  // Among equal channels the first counts as full, so white is red with both others at step 25.
  int full = int(std::ranges::max_element(channels) - channels.begin());
  float light = std::clamp(channels[size_t(full)], 0.f, 1.f);
  auto Step = [&](int channel) {
    // Black has no tone; step 0 avoids the division by zero.
    return light <= 0 ? 0
                      : int(std::lround(std::clamp(channels[size_t(channel % 3)] / light, 0.f, 1.f) *
                                        (kToneSteps - 1)));
  };
  // For (0.8, 0.4, 0) red is full, green has half of it, 12.5 rounded to step 13, and blue step 0:
  // tone 13 * 26 = 338. The added half aims at the middle of the column, so that no neighbouring
  // tone mixes in.
  int tone = (full * kToneSteps + Step(full + 1)) * kToneSteps + Step(full + 2);
  return {(float(tone) + 0.5f) / kTones, (light * (kLights - 1) + 0.5f) / kLights};
}

Shape& Shape::Of(std::string_view material) {
  // Text that reads as a color makes a plain part with that color. Anything else names a material,
  // and white then leaves its texture as it is.
  if (auto color = Color::Parse(material)) return Of(*color);
  material_ = material;
  color_ = Color::White();
  return *this;
}

Shape& Shape::Of(const Color& color) {
  material_ = kPlain;
  color_ = color;
  return *this;
}

// Works on all corners drawn so far, of every material, and on none that come later. It
// multiplies, so a second call darkens further. The two heights must differ.
void Shape::Shade(float fromHeight, float toHeight, float darkest) {
  for (Part& part : parts) {
    for (Vertex& corner : part.corners) {
      float light = engine::Lerp(darkest, 1, (corner.position.y - fromHeight) / (toHeight - fromHeight));
      corner.color = corner.color * Color{light, light, light, 1};
    }
  }
}

// An earlier part of the same material is continued, so changing to and fro between materials does
// not add parts.
Part& Shape::Current() {
  for (Part& part : parts) {
    if (part.material == material_) return part;
  }
  return parts.emplace_back(Part{material_, {}});
}

void Shape::Corner(const Vector3& position, const Vector3& normal) {
  // Plain corners need no uv, since EncodeMesh finds theirs from the color.
  Vector2 uv = material_ == kPlain ? Vector2() : SpreadUV(position, normal);
  Current().corners.push_back({position, normal, uv, color_});
}

void Shape::Face(std::span<const Vector3> corners) {
  // All triangles share the normal of the first one that has an area, so the face should be flat.
  // They fan out from the first corner, which asks for a convex outline, counterclockwise as seen
  // from outside.
  Vector3 normal;  // the first two corners may be one, at the tip of a leaf
  for (size_t i = 2; i < corners.size() && normal == Vector3(); ++i)
    normal = Outside(corners[0], corners[i - 1], corners[i]);
  for (size_t i = 2; i < corners.size(); ++i) {
    for (size_t corner : {size_t(0), i - 1, i}) Corner(corners[corner], normal);
  }
}

void Shape::Quad(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d) {
  Face(std::array{a, b, c, d});
}

void Shape::PictureQuad(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d) {
  // Shows the picture exactly once whatever the size, with a at its lower left, where Quad would
  // repeat a texture by length.
  Vector3 normal = Outside(a, b, c);
  const std::array<Vertex, 4> corners{
      {{a, normal, {0, 0}}, {b, normal, {1, 0}}, {c, normal, {1, 1}}, {d, normal, {0, 1}}}};
  for (int corner : {0, 1, 2, 0, 2, 3}) Current().corners.push_back(corners[corner]);
}

void Shape::Box(const Vector3& min, const Vector3& max) {
  const std::array<Vector2, 4> outline{{{min.x, min.y}, {max.x, min.y}, {max.x, max.y}, {min.x, max.y}}};
  Prism(outline, min.z, max.z);
}

// The outline has to run counterclockwise as seen from the side of fromZ, which must be the
// smaller z. The back takes it in reverse to look the other way. Both ends are fans, so it must be
// convex as well.
void Shape::Prism(std::span<const Vector2> outline, float fromZ, float toZ) {
  std::vector<Vector3> front, back;
  for (const Vector2& p : outline) front.emplace_back(p.x, p.y, fromZ);
  for (size_t i = outline.size(); i-- > 0;) back.emplace_back(outline[i].x, outline[i].y, toZ);
  Face(front);
  Face(back);
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector2 &a = outline[i], &b = outline[(i + 1) % outline.size()];
    Quad({a.x, a.y, toZ}, {b.x, b.y, toZ}, {b.x, b.y, fromZ}, {a.x, a.y, fromZ});
  }
}

void Shape::SoftBox(const Vector3& min, const Vector3& max, float bevel) {
  Vector3 size = max - min, center = (min + max) * 0.5f;
  // At most a third of each size, so that the flat middle of a side never shrinks to nothing, even
  // on thin boxes.
  bevel = std::min({bevel, size.x / 3, size.y / 3, size.z / 3});
  Vector3 half = size * 0.5f, inner = half - Vector3::One() * bevel;
  // Every side, edge and corner of the box is the face of one direction made of -1, 0 and 1.
  auto At = [&](const Vector3& sign, int axis) {
    // A corner of the smaller box inside, pushed out to the surface along one axis. The three
    // points for one sign are the corners of the little triangle there, and sides and edges use
    // the same points, so no gaps open.
    Vector3 p = inner * sign;
    if (axis == 0) p.x = half.x * sign.x;
    if (axis == 1) p.y = half.y * sign.y;
    if (axis == 2) p.z = half.z * sign.z;
    return center + p;
  };
  auto Outward = [&](std::vector<Vector3> corners) {
    Vector3 middle;
    for (const Vector3& c : corners) middle += (c - center) / float(corners.size());
    // The lists above do not care about their direction; a face that looks towards the center is
    // turned round here.
    if (Outside(corners[0], corners[1], corners[2]).Dot(middle) < 0)
      std::reverse(corners.begin(), corners.end());
    Face(corners);
  };
  for (float s : {-1.f, 1.f}) {
    Outward({At({s, -1, -1}, 0), At({s, 1, -1}, 0), At({s, 1, 1}, 0), At({s, -1, 1}, 0)});
    Outward({At({-1, s, -1}, 1), At({1, s, -1}, 1), At({1, s, 1}, 1), At({-1, s, 1}, 1)});
    Outward({At({-1, -1, s}, 2), At({1, -1, s}, 2), At({1, 1, s}, 2), At({-1, 1, s}, 2)});
    for (float t : {-1.f, 1.f}) {
      Outward({At({s, t, -1}, 0), At({s, t, 1}, 0), At({s, t, 1}, 1), At({s, t, -1}, 1)});
      Outward({At({s, -1, t}, 0), At({s, 1, t}, 0), At({s, 1, t}, 2), At({s, -1, t}, 2)});
      Outward({At({-1, s, t}, 1), At({1, s, t}, 1), At({1, s, t}, 2), At({-1, s, t}, 2)});
      for (float u : {-1.f, 1.f}) Outward({At({s, t, u}, 0), At({s, t, u}, 1), At({s, t, u}, 2)});
    }
  }
}

void Shape::Beam(const Vector3& from, const Vector3& to, float width, float height) {
  Vector3 along = to - from;
  Shape box;
  // Material and color go along, so that Add puts the beam into the part being drawn. Its texture
  // is spread before it is turned, and so follows the beam instead of the world.
  box.material_ = material_;
  box.color_ = color_;
  box.Box({-width / 2, -height / 2, 0}, {width / 2, height / 2, along.Length()});
  // The second direction must not be parallel to the beam, so an upright one takes another.
  Vector3 up = std::abs(along.Normalized().y) > 0.99f ? Vector3::Forward() : Vector3::Up();
  Add(box, engine::Placement(from, engine::Quaternion::LookAlong(along.Normalized(), up), Vector3::One()));
}

// The profile holds radius and height and has to run from the bottom up: both the normals and the
// order of corners take the outside from that. It is closed only where it begins or ends at radius
// 0.
void Shape::Lathe(const Vector3& foot, std::span<const Vector2> profile, int sides) {
  auto Ring = [&](const Vector2& p, int side) {
    float angle = 2 * kPi * float(side) / float(sides);
    return foot + Vector3{p.x * std::cos(angle), p.y, p.x * std::sin(angle)};
  };
  // Bends are round, edges stay sharp.
  constexpr float kBend = 0.6f;
  auto Outwards = [&](size_t i) {  // of the part that ends at that point
    const Vector2 slope = profile[i] - profile[i - 1];
    return Vector3{slope.y, -slope.x, 0}.Normalized();
  };
  for (size_t i = 1; i < profile.size(); ++i) {
    const Vector2 &low = profile[i - 1], &high = profile[i];
    const Vector3 out = Outwards(i);
    auto Towards = [&](size_t next) {
      // Two parts of the profile that differ by less than about 53 degrees share the normal
      // between them. On a cylinder, side and lid are at a right angle, the product is 0, and the
      // edge stays sharp.
      const bool isBend = next > 0 && next < profile.size() && out.Dot(Outwards(next)) > kBend;
      return isBend ? (out + Outwards(next)).Normalized() : out;
    };
    const Vector3 below = Towards(i - 1), above = Towards(i + 1);
    for (int side = 0; side < sides; ++side) {
      auto Normal = [&](const Vector3& to, int at) {
        const float angle = 2 * kPi * float(at) / float(sides);
        return Vector3{to.x * std::cos(angle), to.y, to.x * std::sin(angle)};
      };
      Vector3 a = Ring(low, side), b = Ring(low, side + 1), c = Ring(high, side + 1), d = Ring(high, side);
      // At radius 0 the two corners of a ring fall together, and the triangle between them is left
      // out.
      if (low.x > 0) {
        Corner(a, Normal(below, side));
        Corner(b, Normal(below, side + 1));
        Corner(c, Normal(above, side + 1));
      }
      if (high.x > 0) {
        Corner(a, Normal(below, side));
        Corner(c, Normal(above, side + 1));
        Corner(d, Normal(above, side));
      }
    }
  }
}

void Shape::Cylinder(const Vector3& foot, float radius, float height, int sides) {
  Lathe(foot, {{0, 0}, {radius, 0}, {radius, height}, {0, height}}, sides);
}

void Shape::Ball(const Vector3& center, const Vector3& radii, int sides) {
  int rings = std::max(3, sides / 2);
  std::vector<Vector2> profile;
  for (int i = 0; i <= rings; ++i) {
    float angle = kPi * float(i) / float(rings);
    // The poles are set to exactly 0, because the sine of a rounded pi is not, and Lathe leaves
    // out triangles only at a true 0.
    profile.push_back({i == 0 || i == rings ? 0 : std::sin(angle), -std::cos(angle)});
  }
  Shape ball;
  ball.material_ = material_;
  ball.color_ = color_;
  ball.Lathe({}, profile, sides);
  for (Part& part : ball.parts) {
    // On a ball of radius 1 around the origin the position is the normal. Add then stretches it to
    // the radii and corrects the normals for that.
    for (Vertex& corner : part.corners) corner.normal = corner.position;
  }
  Add(ball, engine::Placement(center, {}, radii));
}

void Shape::Add(const Shape& other, const Matrix& placement) {
  // Normals follow the inverse of an uneven scale.
  Vector3 x = TransformDirection(placement, {1, 0, 0}), y = TransformDirection(placement, {0, 1, 0}),
          z = TransformDirection(placement, {0, 0, 1});
  // The cross products of the moved axes give the inverse up to a factor, which Normalized
  // removes. Stretched by 2 along x, they are (1, 0, 0), (0, 2, 0) and (0, 0, 2), so a normal (1,
  // 1, 0) turns towards (1, 2, 0), as it should on a flatter slope.
  Vector3 across = y.Cross(z), up = z.Cross(x), along = x.Cross(y);
  // A mirroring turns these products inwards and makes triangles run the wrong way round; both are
  // set right below, the latter only for corners added here.
  bool mirrored = across.Dot(x) < 0;
  std::string material = material_;
  for (const Part& part : other.parts) {
    material_ = part.material;
    std::vector<Vertex>& corners = Current().corners;
    size_t first = corners.size();
    for (Vertex corner : part.corners) {
      const Vector3 n = corner.normal;
      corner.position = TransformPoint(placement, corner.position);
      corner.normal = (across * n.x + up * n.y + along * n.z).Normalized() * (mirrored ? -1.f : 1.f);
      corners.push_back(corner);
    }
    if (!mirrored) continue;
    for (size_t i = first; i + 2 < corners.size(); i += 3) std::swap(corners[i + 1], corners[i + 2]);
  }
  // The caller goes on drawing in its own material. color_ was not touched, as copied corners
  // bring their colors.
  material_ = material;
}

void Shape::Add(const Shape& other, const Vector3& at, float turn, float scale) {
  Add(other, engine::Placement(at, engine::Quaternion::FromEuler({0, turn, 0}), Vector3::One() * scale));
}

void Shape::Add(const Shape& other, const Vector3& at, const Vector3& turns) {
  Add(other, engine::Placement(at, engine::Quaternion::FromEuler(turns), Vector3::One()));
}

Shape Shape::Moved(const Vector3& at, float turn, float scale) const {
  Shape moved;
  moved.Add(*this, at, turn, scale);
  return moved;
}

bool Shape::Empty() const {
  // Parts without corners do not count.
  return Triangles() == 0;
}

Bounds Shape::Extent(float above) const {
  std::optional<Bounds> extent;
  for (const Part& part : parts) {
    for (const Vertex& corner : part.corners) {
      if (corner.position.y < above) continue;
      // Starts from the first corner that counts, so that the origin is not included by chance. If
      // no corner is high enough, the result is a default Bounds.
      if (!extent) extent = Bounds{corner.position, corner.position};
      extent->Include(corner.position);
    }
  }
  return extent.value_or(Bounds{});
}

size_t Shape::Triangles() const {
  size_t corners = 0;
  for (const Part& part : parts) corners += part.corners.size();
  return corners / 3;
}

const Part* Shape::Find(std::string_view material) const {
  auto found = std::ranges::find(parts, material, &Part::material);
  return found == parts.end() ? nullptr : &*found;
}

void SpreadTexture(Part& part) {
  for (size_t i = 0; i < part.corners.size(); i += 3) {
    Vertex* corners = &part.corners[i];
    // Each triangle is seen along the axis it faces most, so on a bent surface neighbours mostly
    // share one view and the pattern runs on.
    const Vector3 side = MainAxis(Outside(corners[0].position, corners[1].position, corners[2].position));
    for (int corner : {0, 1, 2}) corners[corner].uv = SpreadUV(corners[corner].position, side);
  }
}

void SpreadTexture(Part& part, const Vector3& normal) {
  for (Vertex& corner : part.corners) corner.uv = SpreadUV(corner.position, normal);
}

// Plain parts find their colours in the palette; on textures they are light and shade.
std::string EncodeMesh(const Shape& shape) {
  std::vector<engine::Vertex> vertices;
  std::vector<Color> colors;
  bool isShaded = false;
  std::vector<uint32_t> indices;
  std::vector<engine::Mesh::Part> parts;
  for (const Part& part : shape.parts) {
    // Starts empty for each part, so corners are shared only within a part.
    std::unordered_map<std::array<float, 9>, uint32_t, VertexHash> known;
    parts.push_back({uint32_t(indices.size()), uint32_t(part.corners.size())});
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      for (size_t corner : {i, i + 2, i + 1}) {  // the engine's triangles run clockwise
        const auto& [p, n, spread, color] = part.corners[corner];
        const bool isPlain = part.material == kPlain || part.material == kGlazed;
        const Vector2 uv = isPlain ? PaletteUV(color) : spread;
        const Color shade = isPlain ? Color::White() : color;
        isShaded = isShaded || !(shade == Color::White());
        // The next free index is stored only if the corner is new. Of the shade, green alone is
        // compared, which is enough while shades are grey, as those from Shade are on a white
        // corner.
        auto [place, isNew] =
            known.try_emplace({p.x, p.y, p.z, n.x, n.y, n.z, uv.x, uv.y, shade.g}, uint32_t(vertices.size()));
        // Both lists grow together, since a color belongs to the vertex at the same index.
        if (isNew) vertices.push_back({p, n, uv}), colors.push_back(shade);
        indices.push_back(place->second);
      }
    }
  }
  // If everything is white the colors would change nothing, and the mesh goes without them.
  if (!isShaded) colors.clear();
  return engine::Mesh(std::move(vertices), std::move(indices), std::move(parts), std::move(colors)).Encode();
}

}  // namespace content
