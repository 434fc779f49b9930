// What townspeople put on in the snow and at Halloween.
#include <algorithm>
#include <array>
#include <cmath>
#include <vector>

#include "contentbuilder/art/clay/Sculpture.h"
#include "contentbuilder/art/people/TownspeopleParts.h"
#include "contentbuilder/art/shapes/Building.h"

namespace content::people {
namespace {

// What FittingHat measures on a head: Hat builds from half and high, and DrawCostume places the
// result by at and tilt and chooses the costume by isOverBrim.
struct HatSize {
  Vector3 at;  // the middle of its rim
  // The tilt is in degrees toward the back, half is the inner radius, and high is how far the head
  // rises above the rim.
  float tilt, half, high;
  bool isOverBrim;
};

// It hides whatever somebody has on his head.
HatSize FittingHat(Who who) {
  constexpr float rim = 0.6f, back = -0.04f, wide = 0.98f;
  // Height 9 is only there to be beaten: a rim rises to less than 1.17 below, so the first tilt
  // always replaces it.
  HatSize best{.at = {0, 9, 0}};
  for (const float tilt : {8.f, 22.f}) {
    // Turning the head forward by the tilt, about the same point that the hat will tilt around,
    // lets the hat be measured as if it stood upright.
    const engine::Quaternion upright = engine::Quaternion::FromEuler({tilt, 0, 0});
    HatSize size{{0, rim, 0}, tilt, 0.9f, 0.5f, false};
    std::vector<Vector2> outline;  // how far from the middle, how high
    // The head comes with its hair and whatever it wears, so these are covered too. HeadOf
    // remembers it, so the second tilt does not draw it again.
    const Shape head = HeadOf(who, Seen::CloseUp);
    for (const Part& part : head.parts)
      for (const Vertex& corner : part.corners) {
        const Vector3 p = upright * (corner.position - Vector3{0, 0.5f, back});
        outline.push_back({std::hypot(p.x, p.z), p.y + 0.5f});
      }
    // A corner more than 0.98 from the axis counts as a brim, and the rim goes just above it: one
    // at height 0.7 lifts the rim to 0.72. The rim has to be final before the next loop, which
    // measures from it.
    for (const Vector2& p : outline)
      if (p.x > wide && p.y > 0.45f && p.y < 1.15f)
        size.at.y = std::max(size.at.y, p.y + 0.02f), size.isOverBrim = true;
    // Only what is above the rim must fit inside. With the rim at 0.6, a corner 0.9 from the axis
    // at height 1.1 makes half 0.97 and high 0.58.
    for (const Vector2& p : outline)
      if (p.y > size.at.y) {
        size.half = std::max(size.half, p.x + 0.07f);
        size.high = std::max(size.high, p.y - size.at.y + 0.08f);
      }
    // The tilt that lets the hat sit lower wins; on a tie the smaller one stays.
    if (size.at.y < best.at.y) best = size;
  }
  best.at = Vector3{0, 0.5f, back} +
            engine::Quaternion::FromEuler({-best.tilt, 0, 0}) * Vector3{0, best.at.y - 0.5f, 0};
  return best;
}

struct Costume {
  std::string_view cloth, band;
  // The brim is a multiple of the hat's radius, and 0 means none. A tip below 0.55 also brings
  // horns.
  float brim, tip;  // how wide its hat is, and how high
};
// The order matters: DrawCostume relies on 0 and 2 being the ones with a brim.
constexpr std::array<Costume, 4> kCostumes = {{{"#7A4BDC", "#FF9430", 1.42f, 1.75f},  // witches
                                               {"#FF8A24", "#4F9A44", 0, 0.62f},      // pumpkins
                                               {"#3F62D8", "#FFD23C", 1.3f, 1.6f},    // wizards
                                               {"#E5323A", "#3A2A4A", 0, 0.5f}}};     // devils

// Modelled upright with the middle of its rim at 0; DrawCostume tilts and places it.
Shape Hat(const Costume& costume, const HatSize& size) {
  const auto& [cloth, band, brim, tip] = costume;
  const float half = size.half;
  Shape hat;
  if (brim > 0)
    hat.Of(cloth).Lathe({}, std::array<Vector2, 3>{{{half, -0.02f}, {brim * half, 0}, {half, 0.1f}}}, 16);
  hat.Of(band).Lathe({}, std::array<Vector2, 2>{{{half, 0}, {0.98f * half, 0.24f}}}, 14);
  // The dome clears the head and starts no lower than the band's top at 0.24, and the peak is at
  // least 0.16 above the dome. With high 0.5 and tip 1.75 they come to 0.5 and 1.99.
  const float dome = std::max(size.high, 0.24f), peak = std::max(dome + 0.16f, 0.24f + tip);
  hat.Of(cloth).Lathe({},
                      std::array<Vector2, 5>{{{0.98f * half, 0.24f},
                                              {0.98f * half, engine::Lerp(0.24f, dome, 0.5f)},
                                              {0.66f * half, dome},
                                              {0.24f * half, engine::Lerp(dome, peak, 0.55f)},
                                              {0, peak}}},
                      14);
  // The bend grows with the square of the height above the dome, so the part around the head keeps
  // its fit. It must run before the horns are added, which stay straight.
  for (Part& part : hat.parts)
    for (Vertex& corner : part.corners)  // its tip bends back
      corner.position.z -= 0.2f * std::pow(std::max(corner.position.y - dome, 0.f), 2.f);
  if (tip < 0.55f)  // horns
    for (const float side : {-1.f, 1.f})
      hat.Of("#FFD23C").Lathe({0.55f * half * side, 0.6f * dome, 0},
                              std::array<Vector2, 2>{{{0.2f, 0}, {0, 0.7f}}}, 7);
  return hat;
}

// Around his back, in folds.
Shape Cape(const Costume& costume, const Stance& stance, const Build& build) {
  constexpr int folds = 12;
  constexpr Vector2 neck{0.62f, -0.62f}, hem{1.25f, -2.15f};
  auto At = [&](int fold, const Vector2& end) {
    // Angles run from -200 to 20 degrees, with -90 straight behind, so the cape reaches 20 degrees
    // past either side and leaves the front open. Every other edge is drawn in to 0.93, which
    // makes the folds.
    const float angle = engine::Radians(-200 + 220 * float(fold) / folds),
                away = end.x * (fold % 2 ? 1 : 0.93f);
    return Leant(Fitted(Vector3{away * std::cos(angle), end.y, away * std::sin(angle)}, build), stance,
                 build);
  };
  Shape cape;
  // Each panel is made twice, facing outward in the cloth and inward in the band's colour as a
  // lining.
  for (int fold = 0; fold < folds; ++fold)
    for (const float side : {-1.f, 1.f})
      FaceToward(cape.Of(side > 0 ? costume.cloth : costume.band),
                 {At(fold, neck), At(fold + 1, neck), At(fold + 1, hem), At(fold, hem)},
                 Vector3{At(fold, hem).x, 0, At(fold, hem).z} * side);
  return cape;
}

}  // namespace

Shape DrawWarmClothes(Who who, const Stance& stance) {
  constexpr std::array colors = {kCoral, kTeal, kGold, kPurple};
  constexpr std::array bareheaded = {Who::Shopper, Who::Father, Who::Grandfather, Who::Boy};
  const Person& person = PersonOf(who);
  const Build build = BuildOf(person);
  Bust b(person.woman, person.skin, person.hair);
  // The Bust is needed only to dress it; its own parts go before the scarf comes, so that garments
  // alone remain to be laid over a person.
  b.model.parts.clear();
  Scarf(b, colors[size_t(who) % colors.size()]);
  if (std::ranges::find(bareheaded, who) != bareheaded.end()) {
    const size_t scarf = b.model.parts.size();
    // The hat takes the colour after the scarf's, so the two never match: with value 7 the scarf
    // is purple and the hat coral.
    WoollyHat(b, colors[(size_t(who) + 1) % colors.size()]);
    constexpr Vector3 middle{0, 0.5f, 0};
    for (size_t i = scarf; i < b.model.parts.size(); ++i) {  // it goes over all of the hair
      Solid& hat = b.model.parts[i].solid;
      // Scaling works from 0, so the hat is moved there and back; otherwise it would also rise. A
      // point at height 1 goes to 1.08.
      hat = Moved(Scaled(Moved(hat, -middle), Vector3::One() * 1.16f), middle);
    }
  }
  return Standing(OnNeck(Sculpture(b.model, 14, 170), stance, build), stance, build);
}

Shape DrawCostume(Who who, const Stance& stance) {
  const Build build = BuildOf(PersonOf(who));
  const HatSize size = FittingHat(who);
  // A wide hat must hide the brim below, so only costumes 0 and 2 are in question then: value 5
  // gets 0 and value 6 gets 2. Others take turns through all four.
  const size_t number = size.isOverBrim ? size_t(who) / 2 % 2 * 2 : size_t(who) % kCostumes.size();
  Shape worn;
  worn.Add(Hat(kCostumes[number], size),
           engine::Placement(size.at, engine::Quaternion::FromEuler({-size.tilt, 0, 0}), Vector3::One()));
  // Only the hat goes on the neck. The cape is already fitted and leant with the body, so it joins
  // afterwards, and both are then brought to metres together.
  Shape costume = OnNeck(worn, stance, build);
  costume.Add(Cape(kCostumes[number], stance, build));
  return Standing(costume, stance, build);
}

}  // namespace content::people
