// Balls with a face, which say how somebody feels.
#include "contentbuilder/art/Bust.h"
#include "contentbuilder/art/things/Common.h"

namespace content {
namespace {

Things::Make Feeling(const char* color, const Face& face) {
  return [=](Model& m, Pose& pose) {
    Bust ball(color);
    ball.model.parts.front().finish = Skin;
    ball.Blush();
    ball.Show(face);
    m = ball.model;
    pose = {.turn = 0, .pitch = 4};
  };
}

constexpr auto kYellow = "#FFC93C";

const Things faces{{{"face_smirk", Feeling(kYellow, {0.02f, 0.05f, Eyes::Narrow, Mouth::Smirk, 0.04f})},
                    {"face_shock", Feeling(kYellow, {0.12f, 0, Eyes::Wide, Mouth::Round})},
                    {"face_relief", Feeling(kYellow, {0.05f, -0.03f, Eyes::Smiling, Mouth::Grin})},
                    {"face_sad", Feeling(kYellow, {0.05f, -0.09f, Eyes::Open, Mouth::Sad})},
                    {"face_weary", Feeling(kYellow, {0.02f, -0.09f, Eyes::Closed, Mouth::Sad})},
                    {"face_angry", Feeling("#FF6A55", {-0.04f, 0.1f, Eyes::Open, Mouth::Sad})},
                    {"face_triumph", Feeling(kYellow, {0, 0.08f, Eyes::Smiling, Mouth::Grin})},
                    {"face_thinking", Feeling(kYellow, {0.06f, 0.02f, Eyes::Open, Mouth::Flat})},
                    {"face_yawning", Feeling(kYellow, {0.09f, -0.03f, Eyes::Closed, Mouth::Round})},
                    {"face_sleepy", Feeling(kYellow, {0.02f, -0.03f, Eyes::Closed, Mouth::Flat})},
                    {"face_happy", Feeling(kYellow, {0.03f, 0, Eyes::Smiling, Mouth::Laugh})}}};

}  // namespace
}  // namespace content
