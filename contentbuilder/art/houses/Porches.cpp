// Porches, of old and of new wood.
#include <algorithm>
#include <cmath>

#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/houses/Weathering.h"

namespace content::houses {

// Near houses get the post twice, new in porch and leaning in oldPorch, so both states have to be
// kept alike in place and height. Far ones get one simple post among the pillars.
void AddPost(House& house, const Vector3& foot, float height) {
  const Post kind = house.style.post;
  if (house.isFar) return PorchPost(house.out.pillars, foot, height, kind, kTrim, true);
  PorchPost(house.out.porch, foot, height, kind, kTrim, false);
  constexpr float leans = 5;  // its top is below the roof
  // The direction comes from the rounded x, odd or even, so it is the same on every build.
  const bool isOther = int(std::lround(foot.x)) % 2;
  // Built at the origin, so that the turn is about its foot, which stays in place.
  Shape old;
  PorchPost(old, {}, height, kind, kOldTrim, false);
  house.out.oldPorch.Add(
      old, engine::Placement(foot, engine::Quaternion::FromEuler({0, 0, isOther ? leans : -leans}),
                             Vector3::One()));
}

void AddRailing(House& house, const Vector3& from, const Vector3& to) {
  if (house.isFar) return Railing(house.out.pillars, from, to, kTrim, true);
  Railing(house.out.porch, from, to, kTrim, false);
  house.out.oldPorch.Add(BrokenRailing(from, to, kOldTrim));
}

void AddPorch(House& house, const Area& floor, float eave, bool hasRailing) {
  constexpr float thick = 0.12f, steps = 1.7f, in = 0.3f;
  const float door = house.door.x, left = floor.left + in, right = floor.right - in, z = floor.front - in;
  Shape& p = house.out.pillars;
  AddFoundation(house, {floor.left + 0.1f, floor.back, floor.right - 0.1f, floor.front - 0.1f}, -thick);
  house.before.push_back(floor);
  p.Of(kPorchFloor).Box({floor.left, -thick, floor.back}, {floor.right, 0, floor.front});
  Steps(p, {door, 0, floor.front}, steps, -kLawn, kStepStone);
  house.stepsEnd = std::max(house.stepsEnd, floor.front + 0.6f);
  std::vector<float> posts{left, right};
  // One comes from the driveway's side, where a post close to the door would hide it.
  for (float x : {door - steps / 2 - 0.2f, door + steps / 2 + 0.8f})
    if (x > floor.left + 1 && x < floor.right - 1.45f) posts.push_back(x);
  // The loop for railings takes neighbours in pairs, while the posts beside the door were added
  // after the outer two.
  std::ranges::sort(posts);
  for (float x : posts) AddPost(house, {x, 0, z}, eave);
  p.Of(kTrim).Box({floor.left + 0.1f, eave - 0.02f, z - 0.13f},
                  {floor.right - 0.1f, eave + 0.22f, z + 0.13f});
  if (!hasRailing) return;
  constexpr float newel = 0.08f, open = steps / 2 + 0.2f;
  // Cuts the opening, 1.05 to both sides of the door, out of the span between two posts. With
  // posts at 1 and 9 and the door at 5, pieces from 1 to 3.95 and from 6.05 to 9 remain.
  for (size_t i = 1; i < posts.size(); ++i)
    for (const auto& [from, to] : {std::pair{posts[i - 1], std::min(posts[i], door - open)},
                                   {std::max(posts[i - 1], door + open), posts[i]}}) {
      // Also drops the pieces of zero or negative length that the cut yields when a span lies
      // wholly on one side of the door.
      if (to - from < 1.3f) continue;
      AddRailing(house, {from, 0, z}, {to, 0, z});
      for (float x : {from, to})  // where it ends beside the steps
        if (std::ranges::find(posts, x) == posts.end() && !house.isFar)
          p.Of(kTrim).SoftBox({x - newel, 0, z - newel}, {x + newel, 1.05f, z + newel}, 0.03f);
    }
  for (float x : {left, right}) AddRailing(house, {x, 0, floor.back}, {x, 0, z});
}

}  // namespace content::houses
