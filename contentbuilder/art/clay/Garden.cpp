/*
 * Adds clouds, trees, bushes and fences to a model, most of them heaps of simple solids that All
 * melts into one part per colour. Crowns and bushes spread their tufts along a spiral and vary
 * them with random numbers, so the same seed gives the same plant as long as the order of the
 * draws stays the same. Sizes scale the whole plant about its foot.
 */
#include "contentbuilder/art/clay/Garden.h"

#include <cmath>

#include "contentbuilder/art/clay/Stage.h"
#include "engine/base/Random.h"

namespace content::clay {

// The list must not be empty, as the first solid is the start; a single one comes back unchanged.
Solid All(const std::vector<Solid>& solids, float soft) {
  Solid all = solids.front();
  for (size_t i = 1; i < solids.size(); ++i) all = Join(all, solids[i], soft);
  return all;
}

void AddCloud(Model& m, const Vector3& at, float size) {
  m.Add("#FFFFFF", Matte,
        All({Egg(at, Vector3{0.3f, 0.07f, 0.07f} * size),
             Ball(at + Vector3{-0.1f, 0.05f, 0} * size, 0.1f * size),
             Ball(at + Vector3{0.03f, 0.09f, 0} * size, 0.12f * size),
             Ball(at + Vector3{0.15f, 0.04f, 0} * size, 0.08f * size)},
            0.02f));
}

// Many tufts of leaves, lighter towards the sun.
void AddLeafyTree(Model& m, const Vector3& foot, float size, const Leaves& leaves, uint64_t seed) {
  engine::Random random(seed);
  m.Add("#8A5A38", Matte,
        All({Rod(foot, foot + Vector3{0.02f, 0.62f, 0} * size, 0.1f * size, 0.07f * size),
             Rod(foot + Vector3{0.01f, 0.3f, 0} * size, foot + Vector3{0.22f, 0.62f, 0.1f} * size,
                 0.04f * size),
             Rod(foot + Vector3{0.01f, 0.34f, 0} * size, foot + Vector3{-0.2f, 0.62f, 0.1f} * size,
                 0.035f * size)},
            0.03f * size));
  std::array<std::vector<Solid>, 3> tufts;
  constexpr int count = 60;
  for (int i = 0; i < count; ++i) {
    // Steps of 2.4 radians, close to the golden angle, with even steps in height spread the tufts
    // over a ball without visible rows.
    const float turn = 2.4f * float(i), up = 1 - 2 * (float(i) + 0.5f) / count, out = std::sqrt(1 - up * up);
    const Vector3 way{std::sin(turn) * out, up, std::cos(turn) * out};
    // The far side of the crown faces away from the viewer and gets no tufts.
    if (way.z < -0.35f) continue;
    // High and left is sunny. The top has about 0.8, which even the lowest draw leaves at 0.55,
    // above 0.35, so it gets the lightest leaves.
    const float sunny = way.y * 0.8f - way.x * 0.5f + random.Float(-0.25f, 0.25f);
    const Vector3 at = foot + (Vector3{0, 0.86f, 0} + way * Vector3{0.42f, 0.36f, 0.34f}) * size;
    tufts[sunny > 0.35f ? 2 : sunny > -0.25f ? 1 : 0].push_back(Ball(at, random.Float(0.105f, 0.14f) * size));
  }
  // A core in the shade colour closes the gaps between tufts. Below, All needs at least one tuft
  // in each of the three lists, which matters if the limits or the count change.
  m.Add(leaves[0], Matte, Egg(foot + Vector3{0, 0.86f, 0} * size, Vector3{0.42f, 0.36f, 0.34f} * size));
  for (size_t i = 0; i < 3; ++i) m.Add(leaves[i], Matte, All(tufts[i], 0.012f * size));
}

void AddBush(Model& m, const Vector3& foot, float size, const char* leaves, const char* blossoms,
             uint64_t seed) {
  engine::Random random(seed);
  std::vector<Solid> tufts{Egg(foot, {size, size * 0.8f, size * 0.8f})}, dots;
  for (int i = 0; i < 26; ++i) {
    // Here "up" runs only from about 1 to 0, so the tufts cover the upper half of the egg.
    const float turn = 2.4f * float(i), up = 1 - (float(i) + 0.5f) / 26, out = std::sqrt(1 - up * up);
    const Vector3 at = foot + Vector3{std::sin(turn) * out, up * 0.8f, std::cos(turn) * out * 0.8f} * size;
    tufts.push_back(Ball(at, random.Float(0.2f, 0.27f) * size));
    // Every second tuft gets a blossom, shifted towards the viewer so that it sticks out of the
    // leaves.
    if (i % 2) dots.push_back(Ball(at + Vector3{-0.04f, 0.1f, 0.2f} * size, 0.11f * size));
  }
  m.Add(leaves, Matte, All(tufts, 0.02f * size));
  m.Add(blossoms, Matte, All(dots));
}

void AddFence(Model& m, const Solid& ground, float from, float to, float z) {
  std::vector<Solid> pickets;
  // Rounded down, so gaps are 0.085 or a little wider: a length of 1 gives 11 gaps of 0.091 and 12
  // pickets. The fence must be at least 0.085 long, since the count is a divisor.
  const int count = int((to - from) / 0.085f);
  for (int i = 0; i <= count; ++i) {
    const Vector3 foot = OnGround(ground, from + (to - from) * float(i) / float(count), z);
    pickets.push_back(Moved(
        Plate(Outline({{-0.024f, -0.02f}, {-0.024f, 0.17f}, {0, 0.205f}, {0.024f, 0.17f}, {0.024f, -0.02f}},
                      0.006f),
              0.014f, 0.008f),
        foot));
  }
  // The rails run straight between the two ends, a little behind the middle of the pickets, while
  // each picket has its own foot on the ground.
  for (float up : {0.06f, 0.13f})
    pickets.push_back(Rod(OnGround(ground, from - 0.02f, z) + Vector3{0, up, -0.015f},
                          OnGround(ground, to + 0.02f, z) + Vector3{0, up, -0.015f}, 0.013f));
  m.Add(kPaper, Matte, All(pickets));
}

}  // namespace content::clay
