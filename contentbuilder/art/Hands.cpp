/*
 * Builds a closed and an open hand from rounded rods, set on the end of a forearm. The forearm is
 * a direction of length one, side picks left or right by its sign, and thick scales the measures
 * except the soft joints.
 */
#include "contentbuilder/art/Hands.h"

namespace content {

using namespace clay;

Solid Fist(const Vector3& hand, const Vector3& forearm, float side, float thick) {
  Vector3 inward{-side, 0.2f, 0.4f};
  // Takes out the part along the forearm, so the thumb stands square to it.
  inward = (inward - forearm * inward.Dot(forearm)).Normalized();
  const Vector3 palm = hand + forearm * (0.06f * thick);
  return Join(Rod(palm, palm + forearm * (0.1f * thick), 0.14f * thick, 0.125f * thick),
              Rod(palm + inward * (0.1f * thick), palm + (inward * 0.17f + forearm * 0.12f) * thick,
                  0.06f * thick, 0.05f * thick),
              0.04f);
}

Solid OpenHand(const Vector3& hand, const Vector3& forearm, float side, float thick) {
  // The forearm must not point straight along z, or across has no direction.
  const Vector3 across = forearm.Cross({0, 0, side}).Normalized(), palm = hand + forearm * (0.1f * thick);
  Solid open = Join(Rod(palm - across * (0.05f * thick), palm + across * (0.05f * thick), 0.1f * thick),
                    Rod(palm + across * (0.08f * thick), palm + (across * 0.24f + forearm * 0.12f) * thick,
                        0.06f * thick, 0.05f * thick),
                    0.05f);
  for (int finger = 0; finger < 4; ++finger) {
    // Fingers sit at 0.0375 and 0.1125 on either side; the inner ones reach 0.324, the outer
    // 0.279.
    const float aside = 0.075f * (float(finger) - 1.5f);
    open = Join(open,
                Rod(palm + across * (aside * thick),
                    palm + (across * (aside * 1.7f) + forearm * (0.33f - 4 * aside * aside)) * thick,
                    0.052f * thick, 0.048f * thick),
                0.02f);
  }
  return open;
}

}  // namespace content
