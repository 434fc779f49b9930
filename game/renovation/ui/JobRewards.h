#pragma once

#include "engine/render/Texture.h"

namespace engine {
class RectTransform;
struct Vector2;
}  // namespace engine

namespace casmora {

// What follows a finished job: first the player sees what is new, then it is celebrated, then paid, and at
// last he reads what he has learned.
constexpr float kHouseChanges = 2.6f, kRoomFills = 2.45f, kConfettiFlies = 0.3f,
                kCoinsFly = 1.2f;  // seconds

// The largest new piece stands in golden rays; what isn't furniture gets confetti, at this pixel.
void CelebrateJob(engine::Vector2 at, bool isStaging);
// Where the job's value comes from: the top of the largest new piece, or else the bubble. Pixels.
engine::Vector2 JobRewardsPlace(const engine::RectTransform& bubble);
engine::SpritePtr PictureOfNewPiece();  // null when the job has brought none, or it has no picture
void ThrowJobRewards(engine::Vector2 from, const engine::RectTransform& checklist);

}  // namespace casmora
