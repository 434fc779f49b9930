// Things that are drawn once and made twice: as a mesh of few triangles to stand in the open, and of clay for
// their pictures. What it draws is called as in Shape.
#pragma once
#include "contentbuilder/art/clay/Clay.h"
#include "contentbuilder/art/shapes/Shape.h"

namespace content::houses {

struct Stuff {
  std::string_view color;
  clay::Finish finish = clay::Finish::Matte;
};

class Toy {
 public:
  // Clay of a piece that is soft flows together.
  Toy& Of(const Stuff& stuff, float soft = 0);

  void Box(const Vector3& min, const Vector3& max, float bevel = 0.03f);
  void Beam(const Vector3& from, const Vector3& to, float width, float height);
  void Rod(const Vector3& from, const Vector3& to, float thick);
  void Prism(const std::vector<Vector2>& outline, float fromZ, float toZ);
  void Lathe(const Vector3& foot, const std::vector<Vector2>& profile, int sides = 12);
  void Ball(const Vector3& center, const Vector3& radii, int sides = 10);
  void Blossom(const Vector3& at, float size, float turn = 0);

  void Add(const Toy& other, const Vector3& at, const Vector3& turn = {}, float scale = 1);

  const Shape& Mesh() const { return mesh_; }
  engine::Image Photograph() const;

 private:
  void Put(clay::Solid solid);

  Shape mesh_;
  clay::Model clay_;
  Stuff stuff_;
  float soft_ = 0;
  bool isBegun_ = false;
};

}  // namespace content::houses
