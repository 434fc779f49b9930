/*
 * Hands are joined from rounded rods, boxes and eggs. Fist and OpenHand continue a given forearm,
 * so they take their directions from it and scale with thick. The others stand upright at fixed
 * coordinates: Hand sets straight or bent fingers and a thumb on a palm, while Praising, seen from
 * the side, is built by itself.
 */
#include "contentbuilder/art/people/Hands.h"

#include <array>

namespace content::people {

using namespace clay;

namespace {

// Its palm looks to the front; fingers are numbered from the thumb on.
Solid Palm() {
  return Join(Box({0.01f, 0.3f, 0}, {0.25f, 0.24f, 0.1f}, 0.1f),
              Egg({-0.13f, 0.2f, 0.08f}, {0.15f, 0.2f, 0.12f}), 0.06f);
}

Solid StraightFinger(int number) {
  // Numbers 0 to 3 give -0.195, -0.06, 0.075 and 0.21 across the palm. Both parts of a finger lean
  // by a share of this, so the outer ones fan out.
  const float aside = 0.135f * float(number) - 0.195f, length = number == 3   ? 0.3f
                                                                : number == 1 ? 0.46f
                                                                              : 0.4f;
  const Vector3 from{aside, 0.5f, 0}, middle = from + Vector3{aside * 0.3f, length * 0.55f, 0.03f};
  return Join(Rod(from, middle, 0.088f, 0.086f),
              Rod(middle, middle + Vector3{aside * 0.12f, length * 0.45f, 0.09f}, 0.086f, 0.074f), 0.03f);
}

Solid BentFinger(int number) {
  const float aside = 0.135f * float(number) - 0.195f;
  // The finger goes forward first and then down in front of the palm, where the thumbs of Pointing
  // and Winning lie over it.
  return Join(Rod({aside, 0.5f, 0}, {aside, 0.54f, 0.17f}, 0.09f),
              Rod({aside, 0.54f, 0.17f}, {aside, 0.34f, 0.2f}, 0.09f, 0.08f), 0.02f);
}

Solid Thumb(const Vector3& middle, const Vector3& tip) {
  return Join(Rod({-0.16f, 0.18f, 0.08f}, middle, 0.11f, 0.1f), Rod(middle, tip, 0.1f, 0.085f), 0.03f);
}

Solid Hand(const std::array<bool, 4>& isStraight, const Solid& thumb) {
  Solid hand = Palm();
  for (int i = 0; i < 4; ++i)
    hand = Join(std::move(hand), isStraight[size_t(i)] ? StraightFinger(i) : BentFinger(i), 0.03f);
  return Join(std::move(hand), thumb, 0.03f);
}

}  // namespace

Solid Fist(const Vector3& hand, const Vector3& forearm, float side, float thick) {
  Vector3 inward{-side, 0.2f, 0.4f};
  // Taking away the part along the forearm leaves the thumb's direction square to it, which holds
  // only if forearm has a length of 1. For {0, 1, 0} and side 1, {-1, 0.2, 0.4} becomes {-1, 0,
  // 0.4} before it is normalized.
  inward = (inward - forearm * inward.Dot(forearm)).Normalized();
  const Vector3 palm = hand + forearm * (0.06f * thick);
  return Join(Rod(palm, palm + forearm * (0.1f * thick), 0.14f * thick, 0.125f * thick),
              Rod(palm + inward * (0.1f * thick), palm + (inward * 0.17f + forearm * 0.12f) * thick,
                  0.06f * thick, 0.05f * thick),
              0.04f);
}

Solid OpenHand(const Vector3& hand, const Vector3& forearm, float side, float thick) {
  // A forearm straight along z gives no direction across, as the product is zero.
  const Vector3 across = forearm.Cross({0, 0, side}).Normalized(), palm = hand + forearm * (0.1f * thick);
  Solid open = Join(Rod(palm - across * (0.05f * thick), palm + across * (0.05f * thick), 0.1f * thick),
                    Rod(palm + across * (0.08f * thick), palm + (across * 0.24f + forearm * 0.12f) * thick,
                        0.06f * thick, 0.05f * thick),
                    0.05f);
  for (int finger = 0; finger < 4; ++finger) {
    // Fingers lie at -0.1125, -0.0375, 0.0375 and 0.1125. The square below shortens the outer ones
    // to about 0.28, against 0.32 for the inner.
    const float aside = 0.075f * (float(finger) - 1.5f);
    open = Join(open,
                Rod(palm + across * (aside * thick),
                    palm + (across * (aside * 1.7f) + forearm * (0.33f - 4 * aside * aside)) * thick,
                    0.052f * thick, 0.048f * thick),
                0.02f);
  }
  return open;
}

Solid Waving() {
  return Hand({true, true, true, true}, Thumb({-0.36f, 0.36f, 0.12f}, {-0.44f, 0.52f, 0.14f}));
}
Solid Pointing() {
  return Hand({true, false, false, false}, Thumb({-0.16f, 0.34f, 0.3f}, {0.04f, 0.36f, 0.32f}));
}
Solid Winning() {
  return Hand({true, true, false, false}, Thumb({-0.1f, 0.3f, 0.3f}, {0.1f, 0.34f, 0.32f}));
}
// From its side, so that one sees the fingers lie upon each other.
Solid Praising() {
  Solid hand = Box({0.02f, 0.22f, 0}, {0.25f, 0.28f, 0.13f}, 0.12f);
  for (int i = 0; i < 4; ++i) {
    // Fingers are 0.135 apart, less than their thickness, so they touch.
    const float up = 0.42f - 0.135f * float(i);
    hand = Join(std::move(hand),
                Rod({-0.2f + 0.02f * float(i), up, 0.14f}, {0.12f, up, 0.17f}, 0.088f, 0.08f), 0.02f);
  }
  return Join(std::move(hand),
              Join(Rod({0.12f, 0.4f, 0.06f}, {0.08f, 0.66f, 0.06f}, 0.12f, 0.1f),
                   Rod({0.08f, 0.66f, 0.06f}, {0.12f, 0.88f, 0.04f}, 0.1f, 0.09f), 0.03f),
              0.05f);
}

}  // namespace content::people
