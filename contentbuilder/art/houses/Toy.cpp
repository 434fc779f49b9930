/*
 * Draws each thing twice at once, as a mesh and as clay, so that the two keep the same place and
 * size. Of chooses the stuff, and the drawing methods then add to the mesh and hand a solid to
 * Put, which joins it to the last piece or begins a new one. Add brings in a whole other Toy, and
 * Photograph takes its picture from a fitted copy of the clay. Of has to come before the first
 * drawing, as it sets the colour for both.
 */
#include "contentbuilder/art/houses/Toy.h"

#include <algorithm>
#include <cmath>

namespace content::houses {
namespace {

using clay::Solid;
using engine::Quaternion;

// A solid is a function of a point, so to move it the point is moved the opposite way. At scale 2,
// a point 4 away is asked for at 2, and the answer is doubled to be a distance in the outer space
// again. The scale must not be 0.
Solid Placed(Solid solid, const Vector3& at, const Quaternion& turn, float scale = 1) {
  // The turn is worked out once as three axes, so that the many calls of the solid need only sums
  // and products.
  const Quaternion back = turn.Inverse();
  const Vector3 x = back * Vector3(1, 0, 0), y = back * Vector3(0, 1, 0), z = back * Vector3(0, 0, 1);
  return [=](const Vector3& p) {
    const Vector3 q = (p - at) / scale;
    return solid(x * q.x + y * q.y + z * q.z) * scale;
  };
}

// Turns +z towards way, which must have a length. Close to straight up or down, Up would be almost
// parallel to it and give no side, so Forward takes its place.
Quaternion Along(const Vector3& way) {
  const Vector3 forward = way.Normalized();
  return Quaternion::LookAlong(forward, std::abs(forward.y) > 0.99f ? Vector3::Forward() : Vector3::Up());
}

// Bends become curves, and sharp corners round ones.
std::vector<Vector2> Smooth(std::vector<Vector2> profile) {
  auto Mirrored = [](const Vector2& p) { return Vector2{-p.x, p.y}; };
  // A closed outline gets its second point again at the end, so that the corner where it closes
  // has both its neighbours and is rounded like the others.
  if (profile.front() == profile.back()) {
    profile.push_back(profile[1]);
  } else {  // through the axis
    // An open profile is led to the axis at both ends, and its neighbours are mirrored beyond it.
    // The ends are then rounded as the middle of a whole outline, without a point at the axis.
    if (profile.front().x > 0) profile.insert(profile.begin(), {0, profile.front().y});
    if (profile.back().x > 0) profile.emplace_back(0, profile.back().y);
    profile.insert(profile.begin(), Mirrored(profile[1]));
    profile.push_back(Mirrored(profile[profile.size() - 2]));
  }
  std::vector<Vector2> smooth;
  for (size_t i = 1; i + 1 < profile.size(); ++i) {
    const Vector2 corner = profile[i], in = profile[i - 1] - corner, out = profile[i + 1] - corner;
    // bend is the cosine of the turn: 1 goes straight on, 0 is a right angle. Turns below 60
    // degrees may curve over up to 1 unit, sharper ones over 0.05, and neither over more than half
    // an edge, so that neighbouring curves don't overlap. Edges of 0.4 and 0.6 with a gentle bend
    // give 0.2. Neighbouring points must differ, as their distance divides.
    const float before = std::hypot(in.x, in.y), after = std::hypot(out.x, out.y),
                bend = -(in.x * out.x + in.y * out.y) / (before * after),
                reach = std::min({before / 2, after / 2, bend > 0.5f ? 1 : 0.05f});
    const Vector2 from = corner + in * (reach / before), to = corner + out * (reach / after);
    constexpr int steps = 8;
    for (int step = 0; step <= steps; ++step) {
      const float t = float(step) / steps;
      // A quadratic curve that starts and ends on the two edges and is drawn towards the corner
      // without reaching it.
      const Vector2 p = from * ((1 - t) * (1 - t)) + corner * (2 * t * (1 - t)) + to * (t * t);
      // Drops what the mirrored neighbours have brought to the other side of the axis; the small
      // margin keeps points that rounding has put just beyond it.
      if (p.x > -1e-4f) smooth.push_back(p);
    }
  }
  return smooth;
}

}  // namespace

Toy& Toy::Of(const Stuff& stuff, float soft) {
  stuff_ = stuff;
  soft_ = soft;
  // What comes next starts a piece of its own, even in the same stuff.
  isBegun_ = false;
  mesh_.Of(stuff.color);
  return *this;
}

void Toy::Put(Solid solid) {
  // Only soft clay flows into the last part. With soft at 0, each solid becomes a part by itself.
  if (soft_ > 0 && isBegun_)
    clay_.parts.back().solid = clay::Join(clay_.parts.back().solid, std::move(solid), soft_);
  else
    clay_.Add(stuff_.color, stuff_.finish, std::move(solid));
  isBegun_ = true;
}

void Toy::Box(const Vector3& min, const Vector3& max, float bevel) {
  const Vector3 half = (max - min) / 2;
  mesh_.SoftBox(min, max, bevel);
  // Clay is rounder than the mesh: by 0.6 of its smallest half side, counted up to 0.1. A board
  // 0.1 thick gets 0.03 and a large box 0.06, unless bevel asks for more.
  Put(clay::Box((min + max) / 2, half, std::max(bevel, std::min({half.x, half.y, half.z, 0.1f}) * 0.6f)));
}

void Toy::Beam(const Vector3& from, const Vector3& to, float width, float height) {
  const float half = (to - from).Length() / 2;
  mesh_.Beam(from, to, width, height);
  // The box is made from z 0 to its full length, as Placed then sets its origin on from and Along
  // turns its z axis towards to.
  Put(Placed(
      clay::Box({0, 0, half}, {width / 2, height / 2, half}, std::min({width, height, half * 2}) * 0.35f),
      from, Along(to - from)));
}

void Toy::Rod(const Vector3& from, const Vector3& to, float thick) {
  const float length = (to - from).Length();
  Shape rod;
  rod.Of(stuff_.color)
      .Lathe({},
             std::array<Vector2, 4>{
                 {{0, -thick * 0.7f}, {thick, 0}, {thick, length}, {0, length + thick * 0.7f}}},
             7);
  // A Lathe stands along y, so it is first tipped onto z, which Along then turns towards the other
  // end.
  mesh_.Add(rod,
            engine::Placement(from, Along(to - from) * Quaternion::FromEuler({90, 0, 0}), Vector3::One()));
  Put(clay::Rod(from, to, thick));
}

void Toy::Prism(const std::vector<Vector2>& outline, float fromZ, float toZ) {
  mesh_.Prism(outline, fromZ, toZ);
  Put(clay::Plate(clay::Outline(outline), (toZ - fromZ) / 2, 0.04f, (fromZ + toZ) / 2));
}

void Toy::Lathe(const Vector3& foot, const std::vector<Vector2>& profile, int sides) {
  mesh_.Lathe(foot, profile, sides);
  // The mesh keeps the plain profile and its few corners; the clay gets the rounded one.
  Put(clay::Lathe(clay::Outline(Smooth(profile)), foot));
}

void Toy::Ball(const Vector3& center, const Vector3& radii, int sides) {
  mesh_.Ball(center, radii, sides);
  Put(clay::Egg(center, radii));
}

// Looks up and, as it is turned, towards whoever comes.
void Toy::Blossom(const Vector3& at, float size, float turn) {
  const Quaternion look = Quaternion::FromEuler({50, turn, 0});
  const Vector3 heart = at + look * Vector3{0, size * 0.3f, 0};
  Shape petals;
  petals.Of(stuff_.color).Ball({}, {size, size * 0.4f, size}, 6);
  mesh_.Add(petals, engine::Placement(at, look, Vector3::One()));
  // Five petals around the middle, where the mesh makes do with one flat ball.
  Put(Placed(clay::Around(clay::Egg({0, 0, size * 0.6f}, {size * 0.42f, size * 0.24f, size * 0.55f}), 5), at,
             look));
  // Kept because the heart needs a colour of its own. The last Of gives back the stuff but not the
  // softness, so soft clay has to be asked for again after a blossom.
  const Stuff stuff = stuff_;
  Of({stuff.color == "#FFCB3D" ? "#C9752B" : "#FFCB3D"});
  Ball(heart, Vector3::One() * size * 0.36f, 5);
  Of(stuff);
}

void Toy::Add(const Toy& other, const Vector3& at, const Vector3& turn, float scale) {
  const Quaternion turned = Quaternion::FromEuler(turn);
  mesh_.Add(other.mesh_, engine::Placement(at, turned, Vector3::One() * scale));
  for (clay::Model::Part part : other.clay_.parts) {
    part.solid = Placed(std::move(part.solid), at, turned, scale);
    clay_.parts.push_back(std::move(part));
  }
  // Otherwise the next soft solid would flow into the last part of the other toy.
  isBegun_ = false;
}

engine::Image Toy::Photograph() const {
  const Bounds extent = mesh_.Extent();
  const Vector3 size = extent.Size(), middle = extent.Center();
  // The longest side becomes 2.6, so that large and small things fill their pictures alike. The
  // mesh gives the measure for the clay too.
  const float scale = 2.6f / std::max({size.x, size.y, size.z});
  clay::Model model = clay_;
  for (clay::Model::Part& part : model.parts)  // meshes have x on the other side
    part.solid = [=, solid = std::move(part.solid)](const Vector3& p) {
      // Goes from the picture back to the toy: at scale 0.5, a point 1 to the right is asked for 2
      // to the left of the middle. The result is scaled again to stay a distance.
      return solid(middle + Vector3{-p.x, p.y, p.z} / scale) * scale;
    };
  return clay::Photograph(model, {.turn = 28, .pitch = 18});
}

}  // namespace content::houses
