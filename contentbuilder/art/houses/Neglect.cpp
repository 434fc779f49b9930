// Houses that nobody has cared for: boards on windows, worn walls, and grass that nobody mows.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/OldThings.h"
#include "contentbuilder/art/houses/FrontGarden.h"
#include "contentbuilder/art/houses/Parts.h"
#include "contentbuilder/art/houses/Weathering.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/scenery/Scenery.h"

namespace content::houses {
namespace {

// With their frames and shutters.
std::vector<Bounds> WindowPlaces(const House& house) {
  // The numbers are margins around the opening. An opening 1 wide with shutters reaches 0.5 + 0.25
  // + 0.55 = 1.3 to either side of its middle.
  constexpr float frame = 0.25f, shutter = 0.55f, deep = 0.4f;
  std::vector<Bounds> places;
  for (const House::SeenWindow& window : house.windows) {
    const Opening& o = window.opening;
    const float wide = o.width / 2 + frame + (house.style.shutters == ShutterPlaces::None ? 0 : shutter);
    // The half size is turned along with the window, and its absolute values make a box along the
    // axes again. At 90 degrees 1.3 by 0.4 becomes 0.4 by 1.3. Without them a negative half would
    // swap the lower and upper corners.
    const Vector3 side = engine::Quaternion::FromEuler({0, window.turn, 0}) * Vector3{wide, 0, deep},
                  half{std::abs(side.x), 0, std::abs(side.z)};
    places.push_back({window.at - half + Vector3{0, o.sill - frame, 0},
                      window.at + half + Vector3{0, o.sill + o.height + frame, 0}});
  }
  return places;
}

// Nobody has cleaned it for years, and nobody is in.
void DustyGlass(Shape& window, const Opening& o, bool isBroken) {
  // Whatever overlaps gets a height of its own, in steps of one layer, so that faces do not
  // flicker through each other: glass at 0, dust at 1, the hole and its splinters at 2.
  constexpr float lift = 0.036f, layer = 0.002f;  // lamplight shines before all of them
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height, middle = (low + high) / 2;
  auto Pane = [&](std::string_view color, const std::vector<Vector2>& rim, float out) {
    std::vector<Vector3> corners;
    for (const Vector2& at : rim) corners.push_back({at.x, at.y, lift + out});
    FaceToward(window.Of(color), corners, {0, 0, 1});
  };
  // Two tones meet along one slanting edge, like a dull reflection. They share that edge without
  // overlapping, so both can lie at the same depth.
  Pane("#49545E", {{-half, low}, {half, low}, {half, middle - 0.1f}, {-half, middle + 0.3f}}, 0);
  Pane("#606C76", {{-half, middle + 0.3f}, {half, middle - 0.1f}, {half, high}, {-half, high}}, 0);
  Pane("#8A8984", {{-half, low}, {-half + 0.6f * half, low}, {-half, low + 0.3f * o.height}}, layer);
  Pane("#8A8984", {{half, high}, {0.5f * half, high}, {half, high - 0.25f * o.height}}, layer);
  if (!isBroken) return;
  // The hole sits left of the middle and in the upper half, and is measured in parts of the
  // opening, so it grows with the window.
  const Vector2 hole{-0.45f * half, middle + 0.25f * o.height};
  constexpr int teeth = 7;
  for (int i = 0; i < teeth; ++i) {
    // Counts its angle in teeth, so 7 is once around. A reach of 1 lies on the ellipse of the
    // hole, 0.55 in the notches between teeth, and 1.7 out at the end of a splinter.
    auto Rim = [&](float at, float reach) {
      const float angle = 6.2832f * at / teeth;
      return hole +
             Vector2{0.42f * half * reach * std::cos(angle), 0.2f * o.height * reach * std::sin(angle)};
    };
    const float way = float(i);
    Pane("#1F2429", {hole, Rim(way, 0.55f), Rim(way + 0.5f, 1), Rim(way + 1, 0.55f)}, 2 * layer);
    Pane("#C3D0D6", {Rim(way + 0.46f, 1), Rim(way + 0.5f, 1.7f), Rim(way + 0.54f, 1)}, 2 * layer);
  }
}

// Behind crossed boards, or with a shutter on its last hinge.
Shape OldWindow(const House& house, const Opening& o, int number) {
  // The kind repeats every three windows and the broken pane every six. A number that leaves 1
  // when divided by 6 also leaves 1 when divided by 3, and that kind gets neither boards nor
  // shutter, so nothing covers a hole.
  constexpr int broken = 6, kinds = 3;
  const int kind = number % kinds;
  const float wide = o.width + 0.5f;
  // The shutter is 1.6 long and needs a tall window without an awning. Where it does not fit,
  // windows wider than 1.5 get boards instead, and narrower ones only their dust.
  const bool hasShutter = kind == 2 && !house.style.hasAwnings && o.width >= 1 && o.height > 1.3f;
  Shape old;
  DustyGlass(old, o, number % broken == 1);
  if (hasShutter) {
    // Drawn downwards from its own origin, so that the 32 degrees below turn it around its upper
    // end, as if it hung from there.
    Shape shutter;
    shutter.Of(house.style.accent).SoftBox({-0.3f, -1.6f, 0.12f}, {0.3f, 0, 0.22f}, 0.03f);
    for (float low : {-1.48f, -0.74f})
      shutter.Of("#5C4A40").Box({-0.2f, low, 0.2f}, {0.2f, low + 0.62f, 0.235f});
    old.Add(shutter, engine::Placement({-o.width / 2 - 0.36f, o.sill + o.height, 0},
                                       engine::Quaternion::FromEuler({0, 0, 32}), Vector3::One()));
  } else if (kind == 0 || (kind == 2 && o.width > 1.5f)) {
    // The boards follow the diagonal of a slightly flattened window. For one of 1 by 1.2, wide is
    // 1.5 and the angle atan(0.9 / 1.5), about 31 degrees.
    const float turn = engine::Degrees(std::atan2(0.75f * o.height, wide));
    for (const auto& [way, color] : {std::pair{1.f, "#B98A5C"}, {-1.f, "#D0A270"}}) {
      Shape board;
      // The second board is thicker, 0.26 against 0.18, so its front lies clearly before the first
      // where they cross.
      board.Of(color).SoftBox({-0.62f * wide, -0.18f, 0.1f}, {0.62f * wide, 0.18f, way > 0 ? 0.18f : 0.26f},
                              0.03f);
      old.Add(board, engine::Placement({0, o.sill + o.height / 2, 0},
                                       engine::Quaternion::FromEuler({0, 0, way * turn}), Vector3::One()));
    }
  }
  return old;
}

// Rain has splashed earth against the walls, and runs down from every sill.
void AddGrime(House& house) {
  constexpr float lift = 0.035f, dark = 0.22f, trace = 0.16f;
  // Grown by the lift, so the dirt stands just before the walls and does not flicker with them.
  const std::array<Vector3, 4> feet = CornersOf(house.area.Grown(lift), 0);
  const Vector3 up{0, 0.8f * house.height, 0};
  Shape dirt;
  for (size_t side = 0; side < feet.size(); ++side) {
    const Vector3 &from = feet[side], &to = feet[(side + 1) % 4];
    // The feet come first because the strip is dark between its first two corners. From there it
    // fades out up to 0.8 of the height of the house.
    SoftStrip(dirt, to, from, from + up, to + up, dark);
  }
  for (const House::SeenWindow& window : house.windows) {
    const Opening& o = window.opening;
    Shape streaks;
    for (float x : {-0.42f, -0.1f, 0.36f}) {
      // Streaks further from the window's middle run longer: 0.75 at -0.42, but only 0.56 at -0.1.
      // Each narrows from 0.16 at its top to 0.08.
      const float top = o.sill - 0.15f, low = top - 0.5f - 0.6f * std::abs(x), left = o.width * x;
      SoftStrip(streaks, {left, top, lift}, {left + 0.16f, top, lift}, {left + 0.12f, low, lift},
                {left + 0.04f, low, lift}, trace);
    }
    // Streaks are drawn as if the window stood at the origin, facing forward, and are only here
    // brought to its place and turn.
    dirt.Add(streaks, window.at, window.turn);
  }
  house.out.neglect.Add(dirt);
}

// Nest and quilt have to be placed first, as the worn covering is made around the bounds they take
// up. It works on a copy of the roofing, joined by the tents over skylights.
void WearRoof(House& house) {
  Shape roof = house.out.roofing;
  roof.Add(house.tents);
  Shape summer;  // storks spend the winter elsewhere, and snow would leave a quilt's edges
  std::vector<Bounds> taken;
  // Nothing empty gets in, since its extent would be no real place on the roof.
  auto Add = [&](const Shape& thing) {
    if (thing.Empty()) return;
    summer.Add(thing);
    taken.push_back(thing.Extent());
  };
  if (house.perch) Add(StorkNest().Moved(*house.perch + Vector3{0, 0.5f, 0}, 0, 0.85f));
  const Shape quilt = house.style.quilt ? QuiltOnRoof(roof, *house.style.quilt) : Shape();
  Add(quilt);
  house.out.wornRoof =
      house.style.isModern ? WornMetal(roof, taken) : WornShingles(roof, taken, !quilt.Empty());
  house.out.wornRoof.Add(Only(kInSummer, std::move(summer)));
}

// On the driveway and behind it.
void AddForgottenThings(House& house) {
  const Lot& lot = house.lot;
  const Vector3 drive{lot.drive.Middle(), kLawn + 0.05f, 8.7f};
  Shape &all = house.out.neglect, large = LeftBehind(house.plan.style);
  // Pool and snowman share one spot on the driveway, each in its own season. Other styles leave
  // their large thing there all year.
  if (house.style.leavesPool) {
    all.Add(Only(kInSummer, std::move(large)), drive);
    all.Add(Only(kInWinter, scenery::Snowman()), drive, 30);
  } else {
    all.Add(large, drive);
  }
  if (house.plan.number % 3 == 1)
    all.Add(Only(kInSummer, furniture::Puddle().Moved({}, 0, 1.45f)), drive + Vector3{0.5f, 0, 3.9f}, 160);
  // A table of functions rather than shapes, so only the chosen thing is drawn. Plan 4 leaves 1
  // and gets the mattress, and by the same remainder the puddle above.
  constexpr std::array<Shape (*)(), 3> small = {[] { return Only(kInSummer, Sandpit(true)); },
                                                furniture::OldMattress, furniture::ForgottenLaundry};
  all.Add(small[size_t(house.plan.number) % small.size()](), {lot.right - 1.8f, kLawn, kBackLawn}, 20);
}

// One plant of the high grass: where it stands, and how high it grows.
struct Tuft {
  Vector3 foot;
  float tall;
};

// The first 170 are ten for each of 17 islands, and the other 41 line the street. Changing either
// number shifts that balance.
constexpr unsigned kTufts = 211, kFirstAtStreet = 170;

// In islands, the largest of them along the fence, and lower along the street.
std::optional<Tuft> TuftAt(const House& house, unsigned i) {
  // Everything follows from the tuft's number, so a house gets the same meadow each time it is
  // drawn. Values drawn with the island's number are shared by its tufts, those drawn with i
  // scatter them around its middle.
  const Lot& lot = house.lot;
  const bool isAtStreet = i >= kFirstAtStreet;
  const unsigned island = i % 17;
  // Every third island has its side rounded to 0 or 1, which moves it to the left or right fence.
  // Clamping keeps tufts half a unit inside the lot, even where an island's middle lies on its
  // edge.
  const float angle = 6.2832f * Noise::Random(i, 54), away = 2.1f * Noise::Random(i, 55),
              side = Noise::Random(isAtStreet ? i : island, 51),
              share = island % 3 || isAtStreet ? side : std::round(side),
              x = std::clamp(lot.left + (lot.right - lot.left) * share + away * std::cos(angle),
                             lot.left + 0.5f, lot.right - 0.5f),
              z = isAtStreet ? kLotFront - 0.7f - 0.7f * away
                             : std::clamp(kLotBack + (kLotFront - kLotBack) * Noise::Random(island, 52) +
                                              away * std::sin(angle),
                                          kLotBack + 0.6f, kLotFront - 0.6f);
  // The stretch of driveway where the forgotten things stand, around 8.7.
  const bool isAmongThings = z > 5.5f && z < 12;
  if (lot.drive.IsNear(x, 0.2f) && (isAtStreet || isAmongThings)) return std::nullopt;
  // No tuft grows through the floor of the house or its steps, with half a unit to spare. Rejected
  // tufts are not replaced, so a lot with more built on it simply has fewer.
  if (x > -0.5f && x < house.width + 0.5f && z > -0.5f && z < house.stepsEnd) return std::nullopt;
  if (lot.path.IsNear(x, 0.2f) && z > houseDepth) return std::nullopt;
  return Tuft{{x, kLawn, z}, isAtStreet ? 0.6f : 0.7f + 0.6f * Noise::Random(island, 56)};
}

// A meadow as high as children are, with one kind of flower beside the next.
void AddHighGrass(House& house) {
  constexpr std::array kinds = {land::Wild::Dandelion, land::Wild::Grass, land::Wild::Poppy,
                                land::Wild::Daisy};
  const Lot& lot = house.lot;
  Shape &all = house.out.highGrass, blossoms;
  all.Add(Only(kInSummer,
               DrawGrass({lot.left, kLotBack, lot.right, kLotFront}, kLawn + 0.02f, "#94BC58", false)));
  // Every third tuft is plain grass and the rest carry their island's flower. Tuft 20 belongs to
  // island 3 and becomes a daisy, tuft 21 is grass.
  for (unsigned i = 0; i < kTufts; ++i) {
    const std::optional<Tuft> tuft = TuftAt(house, i);
    if (!tuft || house.IsForDecor(tuft->foot)) continue;
    const land::Wild kind = i % 3 == 0 ? land::Wild::Grass : kinds[i % 17 % kinds.size()];
    land::AddWildPlant(all, blossoms, tuft->foot, tuft->tall, kind, i);
  }
  // Blossoms were gathered apart from the plants so that one season can be put on all of them
  // together.
  all.Add(Only(kInSummer, std::move(blossoms)));
}

// The letter box has given up, and nobody fetches the papers.
void AddUnreadMail(House& house) {
  const Lot& lot = house.lot;
  Shape& all = house.out.neglect;
  all.Add(LetterBox(), engine::Placement({lot.path.left - 0.8f, kLawn, kLotFront - 0.8f},
                                         engine::Quaternion::FromEuler({0, 20, 19}), Vector3::One()));
  // The papers go sideways in steps of 0.2 and start again at the fifth. Their two ends move on by
  // 0.33 and 0.3, so each lies at a slightly different slant.
  for (int i = 0; i < 6; ++i) {
    const float aside = 0.2f * float(i % 4);
    all.Of(i % 2 ? "#F3EEE0" : "#DCD5C2")
        .Beam({lot.path.left + 0.3f + aside, kLawn + 0.1f, house.stepsEnd + 0.5f + 0.33f * float(i)},
              {lot.path.left + 0.7f + aside, kLawn + 0.1f, house.stepsEnd + 0.62f + 0.3f * float(i)}, 0.11f,
              0.11f);
  }
}

}  // namespace

// Paint peels and boards come loose.
void WearWalls(House& house) {
  // This assigns the worn walls and siding, while other steps of wear add to them. It must run
  // before those, or their bricks and quilts are lost.
  constexpr float facet = 22.5f, wide = 0.42f;
  const Area band = house.area.Grown(1);  // which is made of something else
  std::vector<Bounds> kept = WindowPlaces(house);
  // The box begins below the ground and reaches 1 beyond the walls on each side, so everything up
  // to the band's height stays as it was.
  kept.push_back({{band.left, -1, band.back}, {band.right, house.style.band, band.front}});
  kept.push_back({house.door - Vector3{0.7f, 0, 1}, house.door + Vector3{0.7f, 2.4f, 1}});
  kept.insert(kept.end(), house.lasting.begin(), house.lasting.end());
  house.out.wornWalls = PeeledWalls(house.out.walls, kWall, kept);
  house.out.wornSiding = PeeledWalls(house.out.siding, kSiding, kept);
  // Two rows of three patches, on every other facet: turned by 11.25, 56.25 and 101.25 degrees.
  for (unsigned i = 0; i < 6 && house.tower; ++i) {
    const float turn = facet * (2 * float(i % 3) + 0.5f), y = i < 3 ? 2.8f : 6;
    // With facets of 22.5 degrees, their flat middles lie at cos(11.25), or 0.981 of the radius.
    // At 0.983 the paint is just before them.
    const Vector3 out = engine::Quaternion::FromEuler({0, turn, 0}) * Vector3{0, 0, 0.983f * kTowerRadius};
    house.out.wornWalls.Add(PeeledPaint(wide, 1.6f, 2 * i + 1), *house.tower + Vector3{0, y, 0} + out, turn);
  }
}

// On the side towards the driveway, wherever windows leave room for it.
void AddFallenPlaster(House& house) {
  const Area& area = house.area;
  constexpr float wide = 1.7f, high = 1.15f, apart = 3.2f, step = 0.3f;
  // Only windows turned by 90 are on this wall. Beside one 1.3 wide, the middle of a patch must
  // stay (1.3 + 1.7) / 2 + 0.45 = 1.95 away.
  auto IsFree = [&](float z) {
    return std::ranges::none_of(house.windows, [&](const House::SeenWindow& window) {
      return window.turn == 90 && std::abs(window.at.z - z) < (window.opening.width + wide) / 2 + 0.45f;
    });
  };
  unsigned number = 3;
  // Tries places from front to back. After a patch it skips 3.2 besides the usual step, so middles
  // are at least 3.5 apart.
  for (float z = area.front - 0.6f * wide; z > area.back + 1; z -= step) {
    if (!IsFree(z)) continue;
    // Counts patches, not places tried, so heights alternate from one patch to the next, beginning
    // with 2.25.
    ++number;
    house.out.wornWalls.Add(BareBricks(wide, high, number),
                            {area.right + 0.01f, number % 2 ? 1.7f : 2.25f, z}, 90);
    z -= apart;
  }
  house.out.wornWalls.Add(HangingQuilt(3.4f, 1.25f),
                          {area.right + 0.62f, house.height + kParapet, area.front - 2.6f}, 90);
  for (const auto& [x, size] : {std::pair{area.left + 2.6f, 1.f}, {area.right - 0.9f, 0.7f}})
    house.out.wornWalls.Add(BareBricks(2.6f * size, 1.1f, unsigned(3 * x)),
                            {x, house.height - 0.05f, area.front + 0.01f});
  const float tower = house.door.x + 3.4f;
  house.out.wornWalls.Add(BareBricks(1.4f, 0.8f, 9), {tower + 0.01f, house.height + 0.85f, 11.1f}, 90);
}

// Adds to the worn walls, so it too belongs after WearWalls.
void HangQuiltOverParapet(House& house) {
  house.out.wornWalls.Add(HangingQuilt(2.4f, 1.3f),
                          {house.width - 1.3f, house.height + 1.47f, house.area.front + 0.27f});
}

void AddNeglect(House& house) {
  Shape& all = house.out.neglect;
  // The number follows the order of the windows and decides which are boarded, broken or bare.
  // Reordering them changes the look of the house.
  for (int number = 0; const House::SeenWindow& window : house.windows)
    house.out.wornWindows.Add(OldWindow(house, window.opening, number++), window.at, window.turn);
  WearRoof(house);
  // Steps run in the order the style lists them. They read the walls, siding and windows already
  // drawn, so all this comes after the sound house is complete.
  for (Step wear : house.style.wear) wear(house);
  AddIvy(house);
  AddGrime(house);
  AddOldGutters(house);
  AddForgottenThings(house);
  AddHighGrass(house);
  const bool isLow = house.plan.Floors() == 1;  // over its roof one sees the tree behind it
  all.Add(BareTree(house.height + 5), {house.width + (isLow ? 0.4f : 2.2f), kLawn, -4.2f}, 30);
  AddUnreadMail(house);
}

}  // namespace content::houses
