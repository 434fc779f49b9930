// Solids must be closed and look outwards: a face that looks inwards is a hole on the screen.
#include "contentbuilder/art/shapes/Shape.h"

#include <gtest/gtest.h>

#include <functional>
#include <numbers>

#include "contentbuilder/art/land/Plants.h"
#include "engine/render/Mesh.h"

namespace content {
namespace {

// By its faces: right only when all of them are there and look outwards.
float Volume(const Shape& shape) {
  // Adds up the pyramids between the origin and each triangle. Faces turned towards the origin
  // count negative, so for a closed solid it does not matter where it stands. A missing or
  // reversed face spoils the sum.
  float volume = 0;
  for (const Part& part : shape.parts) {
    // Three corners in a row make a triangle, so their number has to be a multiple of three.
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      const Vector3 &a = part.corners[i].position, &b = part.corners[i + 1].position,
                    &c = part.corners[i + 2].position;
      volume -= a.Dot(b.Cross(c)) / 6;  // counterclockwise in a left-handed space
    }
  }
  return volume;
}

constexpr float kPi = std::numbers::pi_v<float>;

struct Case {
  const char* name;
  std::function<void(Shape&)> draw;
  float volume;
};

class ShapeTest : public testing::TestWithParam<Case> {};

TEST_P(ShapeTest, IsClosedAndLooksOutwards) {
  Shape shape;
  GetParam().draw(shape);
  // The tolerance is for round and softened solids: a circle of 24 sides has an area of about
  // 3.106 instead of 3.142, roughly 1 percent too little.
  EXPECT_NEAR(Volume(shape), GetParam().volume, std::abs(GetParam().volume) * 0.06f);

  // A mirrored and stretched copy is still one.
  Shape mirrored;
  // Stretching by -2, 1 and 0.5 keeps the size of the volume but flips its sign. Add must
  // therefore reverse the order of the corners, or the volume would come out negative.
  mirrored.Add(shape,
               engine::Placement({5, 1, 2}, engine::Quaternion::FromEuler({20, 130, 5}), {-2, 1, 0.5f}));
  EXPECT_NEAR(Volume(mirrored), Volume(shape), 0.01f * std::abs(GetParam().volume));
  for (const Part& part : mirrored.parts) {
    for (size_t i = 0; i < part.corners.size(); i += 3) {
      const Vertex* corner = &part.corners[i];
      // The product of the edges, taken in this order, points out of the solid. The stored normal
      // must agree with it, and a triangle without area would fail as well.
      Vector3 outside =
          (corner[2].position - corner[0].position).Cross(corner[1].position - corner[0].position);
      EXPECT_GT(outside.Dot(corner[0].normal), 0);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(
    Solids, ShapeTest,
    testing::Values(Case{"Box",
                         [](Shape& s) {
                           // 2 * 3 * 1.
                           s.Box({1, 2, 3}, {3, 5, 4});
                         },
                         6},
                    Case{"SoftBox",
                         [](Shape& s) {
                           // A full cube would have 8; the softened edges take away far less than
                           // the tolerance.
                           s.SoftBox({0, 0, 0}, {2, 2, 2}, 0.02f);
                         },
                         8},
                    Case{"Prism",
                         [](Shape& s) {
                           // The triangle has an area of 4 * 3 / 2 = 6 and reaches from 1 to 3.
                           s.Prism(std::array<Vector2, 3>{{{0, 0}, {4, 0}, {0, 3}}}, 1, 3);
                         },
                         12},
                    Case{"Cylinder",
                         [](Shape& s) {
                           s.Cylinder({2, 1, 0}, 1, 3, 24);
                         },
                         3 * kPi},
                    Case{"Ball",
                         [](Shape& s) {
                           // An ellipsoid: 4/3 of pi times the radii 1, 2 and 1.
                           s.Ball({1, 1, 1}, {1, 2, 1}, 24);
                         },
                         8 * kPi / 3},
                    Case{"Beam",
                         [](Shape& s) {
                           // The beam is 5 long, from steps of 3 and 4, so 5 * 0.5 * 0.2.
                           s.Beam({0, 0, 0}, {0, 3, 4}, 0.5f, 0.2f);
                         },
                         0.5f}),
    [](const auto& info) { return info.param.name; });

TEST(ShapeTest, PlainColoursSurviveTheMeshFile) {
  const engine::Image palette = DrawPalette();
  for (const char* text : {"#2BA59A", "#FFFFFF", "#4A3728", "#F5B83D", "#101010"}) {
    Color color = *Color::Parse(text);
    Vector2 uv = PaletteUV(color);
    // Rows of the image count from the top but uv.y from the bottom, hence 1 - uv.y.
    const uint8_t* shown =
        palette.At(int(uv.x * float(palette.width)), int((1 - uv.y) * float(palette.height)));
    const float wanted[] = {color.r, color.g, color.b};
    // The palette has no exact match for every colour; 0.05 allows about 12 of 255 steps.
    for (int c = 0; c < 3; ++c) EXPECT_NEAR(shown[c] / 255.f, wanted[c], 0.05f) << text;
  }
}

// Between two tones the palette has any others.
TEST(ShapeTest, LeavesAreOfOneTone) {
  // The three corners of a triangle must have the same x in the palette, or the surface between
  // them would run through foreign tones. Their y may differ.
  for (const char* kind : {"oak", "maple", "beech", "blossom", "birch", "acacia", "japaneseMaple", "poplar"})
    for (const Part& part : land::Tree(kind, 1).parts)
      for (size_t i = 0; i < part.corners.size(); i += 3)
        for (size_t corner : {i + 1, i + 2})
          EXPECT_EQ(PaletteUV(part.corners[i].color).x, PaletteUV(part.corners[corner].color).x) << kind;
}

TEST(ShapeTest, MeshFileHasAPartForEachMaterial) {
  Shape shape;
  shape.Of("PAM01").Box({0, 0, 0}, {1, 1, 1});
  shape.Of("#FFFFFF").Box({2, 0, 0}, {3, 1, 1});
  // Returning to an earlier material must extend its part, not begin a third one.
  shape.Of("PAM01").Box({4, 0, 0}, {5, 1, 1});
  auto mesh = engine::Mesh::Decode(EncodeMesh(shape));
  ASSERT_EQ(mesh->Parts().size(), 2u);
  // A box has 6 faces of 2 triangles with 3 corners each, 36 in all, and two boxes share this
  // part.
  EXPECT_EQ(mesh->Parts()[0].count, 2 * 36u);
  EXPECT_EQ(mesh->GetBounds().max, Vector3(5, 1, 1));
}

TEST(ShapeTest, ShadeOnTexturesIsInTheMeshFile) {
  Shape shape;
  shape.Of("PAM01").Box({0, 0, 0}, {1, 1, 1});
  const std::string even = EncodeMesh(shape);
  shape.Shade(0, 1, 0.5f);
  const std::string shaded = EncodeMesh(shape);
  // In the file the two triangles of a face share corners, which leaves 4 for each of the 6 faces.
  constexpr size_t corners = 24;
  // Colours are written only for a shaded texture, one for each corner; the even box goes without
  // them.
  EXPECT_EQ(shaded.size(), even.size() + corners * sizeof(engine::Color));
  EXPECT_NO_THROW(engine::Mesh::Decode(shaded));
}

}  // namespace
}  // namespace content
