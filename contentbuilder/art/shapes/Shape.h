// Solid shapes drawn by code: walls, roofs, posts, toys. All meshes of the game pass through here.
#pragma once
#include <initializer_list>
#include <limits>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace content {

using engine::Bounds;
using engine::Color;
using engine::Matrix;
using engine::Vector2;
using engine::Vector3;

constexpr Color Grey(float light) {
  return {light, light, light, 1};
}

struct Vertex {
  Vector3 position, normal;
  Vector2 uv;
  Color color;
};

// Triangles that share a material, three vertices each.
struct Part {
  std::string material;
  std::vector<Vertex> corners;
};

// Everything that shows just the colours of its corners shares one material and its picture of all colours: a
// column for each tone, from black below to full light above. So colours may differ in light between corners.
inline constexpr std::string_view kPlain = "art/palette";
inline constexpr std::string_view kGlazed = "art/palette_glazed";  // the same as enamel, glass and metal
// Some tones can be painted over with others, in all their shades.
engine::Image DrawPalette(const std::vector<std::pair<Color, Color>>& repainted = {});
Vector2 PaletteUV(const Color& color);

// Where a texture is spread over a surface in place: one repeat covers so many units.
inline constexpr float kTextureSpan = 2;

class Shape {
 public:
  std::vector<Part> parts;

  // What follows is made of this: "#C79A66" for a plain colour, else the name of a material.
  Shape& Of(std::string_view material);
  Shape& Of(const Color& color);

  // Darkens towards the floor and below eaves, as if light had to find its way there.
  void Shade(float fromHeight, float toHeight, float darkest = 0.75f);

  // Corners run counterclockwise, seen from outside. Without uvs the texture lies upright on the surface.
  void Face(std::span<const Vector3> corners);
  void Quad(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d);
  void PictureQuad(const Vector3& a, const Vector3& b, const Vector3& c,
                   const Vector3& d);  // uv 0..1 from a to c

  void Box(const Vector3& min, const Vector3& max);
  void SoftBox(const Vector3& min, const Vector3& max, float bevel = 0.03f);     // its edges catch the light
  void Beam(const Vector3& from, const Vector3& to, float width, float height);  // a box along any line
  // An outline in x and y, counterclockwise seen from -z, between two depths. It must be convex.
  void Prism(std::span<const Vector2> outline, float fromZ, float toZ);
  void Prism(std::initializer_list<Vector2> outline, float fromZ, float toZ) {
    Prism(std::span(outline.begin(), outline.size()), fromZ, toZ);
  }
  // Turns a profile of (radius, height), from below to the top, about a vertical line.
  void Lathe(const Vector3& foot, std::span<const Vector2> profile, int sides = 12);
  void Lathe(const Vector3& foot, std::initializer_list<Vector2> profile, int sides = 12) {
    Lathe(foot, std::span(profile.begin(), profile.size()), sides);
  }
  void Cylinder(const Vector3& foot, float radius, float height, int sides = 12);
  void Ball(const Vector3& center, const Vector3& radii, int sides = 10);

  void Add(const Shape& other, const Matrix& placement = Matrix(1));
  void Add(const Shape& other, const Vector3& at, float turn = 0, float scale = 1);
  void Add(const Shape& other, const Vector3& at, const Vector3& turns);  // about all three axes
  Shape Moved(const Vector3& at, float turn = 0, float scale = 1) const;

  bool Empty() const;
  Bounds Extent(float above = std::numeric_limits<float>::lowest()) const;  // of what rises so high
  size_t Triangles() const;
  const Part* Find(std::string_view material) const;

 private:
  Part& Current();
  void Corner(const Vector3& position, const Vector3& normal);

  std::string material_ = std::string(kPlain);
  Color color_;
};

// Lays the texture of a part upright, from that of the six sides that each of its faces looks to.
void SpreadTexture(Part& part);
// Lays it on the whole part as on one plane.
void SpreadTexture(Part& part, const Vector3& normal);

// The engine's mesh file: a part for each material, in order.
std::string EncodeMesh(const Shape& shape);

}  // namespace content
