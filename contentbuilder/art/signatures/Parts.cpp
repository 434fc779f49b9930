/*
 * Adds building blocks, from turned bodies and flat faces to stools, cups and candles, to a Shape
 * the caller owns. Turn and TurnAhead make round parts, Flat and Board make flat ones, and several
 * of the Add functions combine these. Smoothing and glazing happen in a separate Shape before it
 * is added, so they do not touch what the caller has already built.
 */
#include <cmath>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Simplify.h"
#include "contentbuilder/art/signatures/Parts.h"

namespace content::signatures {

void Turn(Shape& shape, std::string_view color, const Vector3& foot, const Profile& profile, int sides) {
  Shape turned;
  turned.Of(color).Lathe(foot, profile, sides);
  SmoothNormals(turned, 50);
  shape.Add(turned);
}

// Turned about the line that looks at the room.
void TurnAhead(Shape& shape, std::string_view color, const Vector3& middle, const Profile& profile,
               int sides) {
  // Built upright at the origin and only then tipped by 90 degrees about x and moved to middle.
  // What was height in the profile now points to +z.
  Shape turned;
  turned.Of(color).Lathe({}, profile, sides);
  SmoothNormals(turned, 50);
  shape.Add(turned, middle, {90, 0, 0});
}

void Disc(Shape& shape, std::string_view color, const Vector3& middle, float radius, int sides) {
  // Both points have height 0, so this is a face without thickness.
  TurnAhead(shape, color, middle, {{radius, 0}, {0, 0}}, sides);
}

void Flat(Shape& shape, std::string_view color, const std::vector<Vector2>& outline, float z) {
  std::vector<Vector3> corners;
  for (const Vector2& at : outline) corners.emplace_back(at.x, at.y, z);
  shape.Of(color);
  FaceToward(shape, corners, {0, 0, 1});
}

void Board(Shape& shape, std::string_view color, float left, float right, float low, float high, float back,
           float front, float round) {
  shape.Of(color).SoftBox({left, low, back}, {right, high, front}, round);
}

void AddFrame(Shape& art, std::string_view rim, float half, float high, float wide) {
  Board(art, rim, -half, half, -high, high, 0, 0.05f);
  // Just before the board's front at 0.05. Whatever is painted on it needs a z above 0.052, or the
  // paper hides it.
  Flat(art, kPaper,
       {{-half + wide, -high + wide},
        {half - wide, -high + wide},
        {half - wide, high - wide},
        {-half + wide, high - wide}},
       0.052f);
}

void AddRugDisc(Shape& rug, std::string_view color, std::string_view ring, float radius) {
  rug.Add(furniture::RoundRug(radius, color, ring));
}

void AddStool(Shape& shape, const Vector3& at, std::string_view seat, std::string_view legs, float high,
              float wide) {
  for (int leg = 0; leg < 4; ++leg) {
    // The two low bits of leg choose the signs of x and z: 0 to 3 give the four corners.
    const float x = leg & 1 ? 0.7f : -0.7f, z = leg & 2 ? 0.7f : -0.7f;
    // Legs lean in to 0.8 of their spread and end 0.04 inside the seat, which hides their tops.
    shape.Of(legs).Beam(at + Vector3{x * wide, 0, z * wide},
                        at + Vector3{x * wide * 0.8f, high - 0.06f, z * wide * 0.8f}, 0.055f, 0.055f);
  }
  Turn(shape, seat, at + Vector3{0, high - 0.1f, 0},
       {{wide * 0.9f, 0}, {wide * 1.05f, 0.05f}, {wide, 0.13f}, {wide * 0.7f, 0.17f}, {0, 0.18f}}, 18);
  FootShade(shape, at, wide * 2.4f, wide * 2.4f);
}

void AddCup(Shape& shape, const Vector3& foot, std::string_view color, float size) {
  Shape cup;
  // The last point returns to the axis below the rim, at size instead of 1.5 * size, and closes
  // the cup inside.
  Turn(cup, color, foot,
       {{size * 0.6f, 0}, {size, size * 0.8f}, {size, size * 1.5f}, {size * 0.8f, size * 1.5f}, {0, size}},
       12);
  shape.Add(furniture::Glazed(cup));
}

void AddTeapot(Shape& shape, const Vector3& foot, std::string_view color, float size) {
  Shape pot;
  Turn(pot, color, foot,
       {{size * 0.6f, 0},
        {size, size * 0.5f},
        {size * 0.95f, size * 0.9f},
        {size * 0.5f, size * 1.3f},
        {0, size * 1.35f}},
       16);
  pot.Of(color).Beam(foot + Vector3{size * 0.8f, size * 0.5f, 0}, foot + Vector3{size * 1.6f, size * 1.2f, 0},
                     size * 0.3f, size * 0.3f);
  furniture::Rods(pot, color,
                  {foot + Vector3{-size * 0.8f, size * 1.1f, 0}, foot + Vector3{-size * 1.5f, size, 0},
                   foot + Vector3{-size * 0.9f, size * 0.4f, 0}},
                  size * 0.22f);
  shape.Add(furniture::Glazed(pot));
  // Added to shape and not to pot, so the knob does not go through Glazed.
  shape.Of(kGold).Ball(foot + Vector3{0, size * 1.45f, 0}, {size * 0.2f, size * 0.2f, size * 0.2f}, 8);
}

void AddCandle(Shape& shape, const Vector3& foot, float high, float thick) {
  shape.Of(kPaper).Lathe(foot, {{thick, 0}, {thick, high}}, 8);
  // The flame is 0.13 high however long the candle is. Only its width follows thick.
  shape.Of(kGlow).Lathe(foot + Vector3{0, high, 0},
                        {{0, 0}, {thick, 0.035f}, {thick * 0.6f, 0.08f}, {0, 0.13f}}, 8);
}

// A flat cushion to sit on.
void AddMat(Shape& shape, const Vector3& at, std::string_view color, float turn, float size) {
  furniture::Lay(shape, color, {size, 0.1f, size}, at + Vector3{0, 0.065f, 0}, {0, turn, 0}, 0.045f);
  // 0.115 is the lift of 0.065 plus half the cushion's thickness, so the button lies on top.
  shape.Of(furniture::kCream).Ball(at + Vector3{0, 0.115f, 0}, {0.03f, 0.014f, 0.03f}, 8);
}

void AddBook(Shape& shape, std::string_view color, const Vector3& at, float turn) {
  // at goes on without a lift, unlike in AddMat, so the caller sees to the height.
  furniture::Lay(shape, color, {0.26f, 0.05f, 0.19f}, at, {0, turn, 0}, 0.01f);
}

}  // namespace content::signatures
