// Who works on a house while a job lasts.
#include <cmath>

#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Parts.h"

namespace content::scenery {
namespace {

// Both drawings scale the person by this before they add wood or tools, so body and arm stay in
// proportion while the trestle and the hammer keep the sizes written here.
constexpr float kContractor = 0.86f;  // fits through doors
constexpr Vector3 kNailing{0.24f, 0.72f, 0.5f};

// Below the trestle, and a few on the board.
void AddShavings(Shape& shape) {
  for (unsigned i = 0; i < 18; ++i) {
    auto Random = [&](float low, float high, int which) {
      return low + (high - low) * Noise::Random(i + 500, which);
    };
    const bool isOnBoard = i < 5;
    // The square root spreads the shavings evenly over the floor: a draw of 0.25 gives half the
    // radius, and half the radius holds a quarter of the area. Without it they would crowd in the
    // middle.
    const float angle = Random(0, 6.28f, 1), away = 0.65f * std::sqrt(Random(0, 1, 2));
    const Vector3 at = isOnBoard
                           ? Vector3{Random(-0.6f, 0.3f, 3), 0.72f, Random(0.5f, 0.62f, 4)}
                           : Vector3{std::cos(angle) * away, 0.02f, 0.62f + std::sin(angle) * away * 0.7f},
                  along = Vector3{std::cos(3 * angle), 0.25f, std::sin(3 * angle)} * Random(0.035f, 0.06f, 5);
    // The beam runs both ways from its middle, so a shaving is twice as long as along. The lowest
    // end on the floor is at 0.02 - 0.25 * 0.06 = 0.005, just above the ground.
    shape.Of(i % 3 ? "#D9B27A" : "#EBCB98").Beam(at - along, at + along, 0.045f, 0.02f);
  }
}

}  // namespace

// At his trestle.
Shape DrawContractor() {
  Shape man =
      people::DrawPerson(people::Who::Contractor,
                         {.left = {}, .right = kNailing, .turn = -16, .nod = -9, .tilt = 6, .lean = 5},
                         people::Seen::FromNear)
          .Moved({}, 0, kContractor);
  man.Of("#D99F62").SoftBox({-0.6f, 0.58f, 0.38f}, {0.6f, 0.65f, 0.74f}, 0.02f);
  for (float x : {-0.45f, 0.45f})
    for (float z : {0.44f, 0.68f}) man.Of("#B07A49").Beam({x * 1.1f, 0, z}, {x, 0.6f, z}, 0.07f, 0.07f);
  // The top of this board is at 0.7, and AddShavings puts its first five at 0.72 within these
  // edges, so move them together.
  man.Of("#E6C189").SoftBox({-0.75f, 0.65f, 0.48f}, {0.7f, 0.7f, 0.64f}, 0.01f);
  AddShavings(man);
  man.Of("#EE5A4A").SoftBox({-0.95f, 0, 0.05f}, {-0.55f, 0.2f, 0.3f}, 0.03f);  // his box
  man.Of("#D2DCE4").Beam({-0.9f, 0.28f, 0.175f}, {-0.6f, 0.28f, 0.175f}, 0.04f, 0.04f);
  return man;
}

// From the shoulder on.
Shape DrawContractorArm() {
  Shape arm = people::DrawArm(people::Who::Contractor, {0, -0.06f, 0.46f}, people::Seen::FromNear)
                  .Moved({}, 0, kContractor);
  arm.Of("#D99F62").Beam({0, -0.12f, 0.44f}, {0, 0.18f, 0.5f}, 0.05f, 0.05f);
  arm.Of("#9AA9B5").SoftBox({-0.06f, 0.14f, 0.38f}, {0.06f, 0.26f, 0.64f}, 0.02f);
  return arm;
}

}  // namespace content::scenery
