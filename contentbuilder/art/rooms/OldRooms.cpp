// Rooms as former owners left them.
#include <algorithm>
#include <array>
#include <cmath>

#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/OldThings.h"
#include "contentbuilder/art/paint/Noise.h"
#include "contentbuilder/art/rooms/FreeFloor.h"
#include "contentbuilder/art/rooms/Light.h"
#include "contentbuilder/art/rooms/Parts.h"
#include "contentbuilder/art/rooms/Trimmings.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/signatures/HomeThings.h"

namespace content::rooms {
namespace {

// Fills an empty house's room with what was left in it: boards, cobwebs, ivy, broken things and
// gloom. Leftovers runs the helpers, which add their shapes to separate parts of one OldRoom, such
// as walls, corner, floor and light. What hangs on walls is worked out from the RoomShell alone.
// Most things on the floor ask one shared FreeFloor for a place, so the order of calls in
// Leftovers decides who asks first. A helper that finds no room leaves its thing out or tries a
// smaller one.
void BoardUpWindows(OldRoom& room, const furniture::RoomShell& shell) {
  constexpr float face = 0.9f;  // nor edges, which would show from the side when their wall is cut
  Shape boards;
  for (const Opening& window : shell.windows) {
    // The planks reach 0.35 past the window on either side and lie 0.15 in front of z = -deep,
    // where the back wall is.
    const float wide = window.width + 0.7f, middle = window.sill + window.height / 2,
                wall = 0.15f - shell.deep;
    furniture::Lay(boards, furniture::kGreyWood[0], {wide, 0.22f, 0.05f}, {window.at, middle + 0.34f, wall},
                   {0, 0, 7}, 0.01f);
    furniture::Lay(boards, furniture::kGreyWood[1], {wide, 0.22f, 0.05f}, {window.at, middle - 0.3f, wall},
                   {0, 0, -11}, 0.01f);
  }
  room.walls.Add(furniture::WithoutBack(boards, face));
}

// On the outer wall, and on the one that one looks at but for its doors.
void AddBrokenTiles(OldRoom& room, const furniture::RoomShell& shell) {
  // The stretch of the side wall to be tiled. It starts as the whole depth of the room, and each
  // door in that wall cuts it shorter.
  float from = -shell.deep, to = shell.deep;
  for (const Area& way : shell.ways) {
    // Skips ways that lie wholly beyond the side walls, and those whose middle is not on the side
    // that is seen.
    if (way.left > shell.half || way.right < -shell.half || (way.left + way.right) * shell.seen <= 0)
      continue;
    // A door in the front half ends the stretch, one in the back half starts it. With a depth of 2
    // to either side and a door from 0.5 to 1.5, the tiles run from -2 to 0.5: 2.5 long with their
    // middle at -0.75.
    if (way.back + way.front > 0)
      to = way.back;
    else
      from = way.front;
  }
  room.walls.Add(furniture::BrokenTiles(2 * shell.half, 1), {0, 0, -shell.deep});
  room.corner.Add(furniture::BrokenTiles(to - from, 2), {shell.seen * shell.half, 0, (from + to) / 2},
                  furniture::TurnAt(shell.seen));
}

// On the last one's nail, or else where nothing has come off the wall, in whatever house that is.
std::optional<float> PlaceForPicture(const furniture::RoomShell& shell, float wide) {
  constexpr float besideDoor = 2;
  std::vector<float> places;
  // Marks gives the same answer for the same wall each time, so these are the places that Dirt
  // draws. Its x runs along the side of the wall, and seen turns it into the room's z.
  for (const WallMark& mark : Marks(shell.seenWalls[0].wall, shell.seenWalls[0].isBack))
    if (mark.isPicture) places.push_back(shell.seen * mark.x);
  // Places are tried in order, so these two count only when no mark of a picture will do.
  places.insert(places.end(), {besideDoor, -besideDoor});
  const auto place = std::ranges::find_if(places, [&](float along) {
    const Area area = AreaAround({shell.seen * shell.half, 0, along}, 0.3f, wide / 2);
    if (area.Overlaps(shell.taken) || area.Overlaps(shell.bright)) return false;
    return std::ranges::all_of(shell.seenWalls, [&](const furniture::RoomShell::Face& face) {
      return std::ranges::all_of(Marks(face.wall, face.isBack), [&](const WallMark& mark) {
        const float away = std::abs(shell.seen * mark.x - along);
        // The picture must clear each mark on all seen walls, or hang exactly on that of an older
        // picture. Beside a mark 0.95 wide, a picture of 0.65 has to be more than 0.8 away.
        // Comparing with 0 works because the place came from the same product.
        return away > (mark.wide + wide) / 2 || (mark.isPicture && away == 0);
      });
    });
  });
  return place == places.end() ? std::nullopt : std::optional(*place);
}

void AddCobweb(OldRoom& room, const furniture::RoomShell& shell) {
  // 0.7 is about the cosine of 45 degrees, the angle by which the web is turned. Its middle thus
  // stands 0.434 from the back wall and from the side wall.
  constexpr float web = 0.62f, inside = web * 0.7f;
  room.corner.Add(furniture::Cobweb(web),
                  {shell.seen * (shell.half - inside), storeyHeight - 0.32f, inside - shell.deep},
                  -45 * shell.seen);
}

void HangPicture(OldRoom& room, const furniture::RoomShell& shell) {
  constexpr float toWall = 0.055f;  // no panels are behind it
  Shape crooked;
  crooked.Add(signatures::Picture({0.62f, 0.78f, "#A98662", "#BFC9B4", "#E3D3A4"}), {0, 0, -toWall},
              {0, 0, 13});
  // Measured after the tilt, so that the slanting corners have room too: a plain board of 0.62 by
  // 0.78 turned by 13 degrees is about 0.78 wide. Without a place no picture is hung.
  if (const auto along = PlaceForPicture(shell, crooked.Extent().Size().x))
    signatures::Hang(room.hung, crooked, shell, *along, 1.68f);
}

void AddGloom(OldRoom& room, const furniture::RoomShell& shell) {
  room.wallLight.Add(Gloom(2 * shell.half), {0, 0, -shell.deep});
  room.wallLight.Add(Sunbeams(shell));
  // The side wall runs along the depth of the room, so its strip is as long as that and is turned
  // to face inwards.
  room.cornerLight.Add(Gloom(2 * shell.deep), {shell.seen * shell.half, 0, 0}, furniture::TurnAt(shell.seen));
  if (!shell.hasStair) room.light.Add(GloomOnFloor(shell));
}

// Where the outer wall has the most room between windows, doors and whatever stands there.
std::optional<Vector2> WidestGap(const furniture::RoomShell& shell) {
  constexpr float frame = 0.22f, atWall = 0.4f;
  // A place without width at the right end closes the last gap, so the loop needs no extra step
  // after it.
  std::vector<Vector2> taken{{shell.half, shell.half}};
  for (const Opening& window : shell.windows)
    taken.emplace_back(window.at - window.width / 2 - frame, window.at + window.width / 2 + frame);
  // Things and ways count only if they reach within 0.4 of the outer wall; what stands further
  // into the room leaves the wall free.
  for (const std::vector<Area>* areas : {&shell.taken, &shell.ways})
    for (const Area& area : *areas)
      if (area.back < atWall - shell.deep) taken.emplace_back(area.left, area.right);
  std::ranges::sort(taken, {}, &Vector2::x);
  std::optional<Vector2> widest;
  float from = -shell.half;
  for (const Vector2& place : taken) {
    // With walls at -2 and 2 and one window taking -0.5 to 0.7, the gaps are 1.5 and 1.3 wide, and
    // the result is -2 to -0.5. The first place always sets a result, so it is there even when the
    // gap is empty; callers have to look at its width. Of equal gaps the left one wins.
    if (!widest || place.x - from > widest->y - widest->x) widest = Vector2{from, place.x};
    // The larger end is kept, as a place may lie wholly within an earlier one.
    from = std::max(from, place.y);
  }
  return widest;
}

Shape Shaded(Shape thing) {
  const Bounds extent = thing.Extent();
  const Vector3 middle = extent.Center(), size = extent.Size();
  // The shade takes its size from the thing as it is now, so scaling and turning come before this
  // call.
  FootShade(thing, {middle.x, 0, middle.z}, size.x, size.z);
  return thing;
}

// It came in at the window, and has taken that corner: on the side where no cupboard leans.
void AddIvy(OldRoom& room, const furniture::RoomShell& shell) {
  struct Clump {
    float aside, up, size;  // from the upper corner of the window
  };
  // A positive aside leads away from the window, a negative one back above it. The clumps with
  // falling heights hang down beside the frame, as far as 1.48 below its upper corner.
  constexpr std::array<Clump, 15> clumps = {{{-0.75f, 0.06f, 0.15f},
                                             {-0.5f, 0.1f, 0.2f},
                                             {-0.22f, 0.08f, 0.25f},
                                             {0.08f, 0.1f, 0.32f},
                                             {0.4f, 0.12f, 0.25f},
                                             {0.68f, 0.06f, 0.2f},
                                             {0.9f, -0.04f, 0.14f},
                                             {0.2f, -0.24f, 0.28f},
                                             {0.12f, -0.55f, 0.24f},
                                             {0.24f, -0.82f, 0.21f},
                                             {0.14f, -1.07f, 0.18f},
                                             {0.24f, -1.29f, 0.15f},
                                             {0.18f, -1.48f, 0.11f},
                                             {0.5f, -0.2f, 0.17f},
                                             {0.58f, -0.4f, 0.12f}}};
  // 2.4 radians is close to the golden angle, which spreads leaves around a middle without visible
  // rows.
  constexpr float wall = 0.1f, golden = 2.4f;
  constexpr unsigned together = 6;
  constexpr std::array<std::string_view, 3> greens = {"#5FAE4A", "#7CC455", "#4C9A48"};
  constexpr std::array<Vector2, 8> leaf = {{{0, 0.28f},
                                            {-0.3f, 0.44f},
                                            {-0.6f, 0.12f},
                                            {-0.34f, -0.2f},
                                            {0, -0.62f},
                                            {0.34f, -0.2f},
                                            {0.6f, 0.12f},
                                            {0.3f, 0.44f}}};
  const std::optional<Vector2> gap = WidestGap(shell);
  if (shell.windows.empty() || !gap) return;
  const Opening& window = shell.windows[0];
  // If the widest gap lies to the right of the window, the ivy grows on the left. AddCupboard asks
  // WidestGap about the same shell, so the two agree on the sides.
  const float side = (gap->x + gap->y) / 2 > window.at ? -1.f : 1.f;
  Shape ivy;
  // Runs on through all clumps, so that angle, lean and colour do not start again with each of
  // them: 90 leaves in all.
  unsigned number = 0;
  for (const auto& [aside, up, size] : clumps)
    for (unsigned i = 0; i < together; ++i, ++number) {
      // The square root spreads leaves evenly over the disc: the first is in the middle, the
      // fourth at 0.71 of the size. They lean by at most 0.45 radians either way.
      const float angle = golden * float(number), away = size * std::sqrt(float(i) / together),
                  large = 0.13f + 0.3f * size, lean = 0.9f * (Noise::Random(number, 31) - 0.5f);
      // Within a clump the leaves lie at six depths, from 0.072 for the middle one to 0.012 for
      // the last, so no two share a plane.
      const Vector3 middle{window.at + side * (window.width / 2 + aside) + away * std::cos(angle),
                           window.sill + window.height + up + away * std::sin(angle),
                           wall - shell.deep + 0.012f * float(together - i)};
      std::vector<Vector3> outline;
      // Only the tip, at -0.62, lies below -0.5; it is brought forward, which bends the leaf.
      for (const Vector2& at : leaf)
        outline.push_back(middle + Vector3{at.x * std::cos(lean) - at.y * std::sin(lean),
                                           at.x * std::sin(lean) + at.y * std::cos(lean),
                                           at.y < -0.5f ? 0.25f : 0} *
                                       large);
      FaceToward(ivy.Of(greens[number % greens.size()]), outline, {0, 0.3f, 1});
    }
  room.walls.Add(ivy);
}

// Between split planks, in the only bright spot.
bool HasFlowerInLight(OldRoom& room, const furniture::RoomShell& shell, FreeFloor& floor) {
  if (shell.windows.empty()) return false;
  const Vector3 place = MiddleOfSun(shell, shell.windows[0]);
  // The full size is tried first, then 0.7. Size applies to the planks and to the space asked for,
  // while the weeds depend on the width of the room only.
  for (float size : {1.f, 0.7f}) {
    Shape flower = furniture::FloorWeeds().Moved({}, 0, shell.IsWide() ? 1 : 0.76f);  // one looks past it
    flower.Add(furniture::SplitPlanks().Moved({}, 0, size), Vector3());
    if (!floor.Exactly(room.floor, flower, place, 0.85f * size)) continue;
    // The hole in the floor is added only once the flower has its place, and at the same size as
    // the planks.
    room.light.Add(furniture::BrokenFloor(), place, 0, size);
    return true;
  }
  return false;
}

void AddCupboard(OldRoom& room, const furniture::RoomShell& shell, FreeFloor& floor) {
  // The middle stands 0.45 from the wall at full size. That distance shrinks along with the
  // cupboard, which so stays close to the wall.
  constexpr float wide = 1.85f, smallest = 0.68f, deep = 0.45f;
  const std::optional<Vector2> gap = WidestGap(shell);
  if (!gap) return;
  // Fills the gap, but grows to 1.08 at most: a gap of 1.5 gives 0.81. At 0.68 or less, a gap of
  // up to about 1.26, a room that is not narrow gets no cupboard.
  const float size = std::min((gap->y - gap->x) / wide, 1.08f);
  if (shell.IsNarrow())  // one looks along its outer wall
    floor.AtWall(room.floor, furniture::LeaningCupboard(), shell.seen);
  else if (size > smallest)
    floor.Exactly(room.floor, Shaded(furniture::LeaningCupboard().Moved({}, 0, size)),
                  {(gap->x + gap->y) / 2, 0, deep * size - shell.deep}, wide / 2 * size);
}

// What tells the kind of room.
void AddFurniture(Shape& things, const furniture::RoomShell& shell, FreeFloor& floor) {
  if (shell.kind == "LR") floor.InCorner(things, Shaded(furniture::SheetedArmchair()), 0.8f);
  if (shell.kind == "BDR") floor.InTheOpen(things, Shaded(furniture::OldMattress()), 1.05f);
  if (shell.kind == "DR") floor.InTheOpen(things, Shaded(furniture::SheetedTable()), 1);
  // The puddle, like the dishes below, goes straight into the shape: the FreeFloor is not asked
  // and does not learn of it.
  if (shell.kind == "BTH") things.Add(furniture::Puddle());
  if (shell.kind == "LD") floor.InTheOpen(things, furniture::ForgottenLaundry(), 0.55f);
  if (shell.kind == "HALLWAY") floor.InTheOpen(things, furniture::UnreadLetters(), 0.6f);
  if (shell.kind == "KT")
    things.Add(furniture::DirtyDishes(), {0, furniture::kCounterHeight, furniture::kIslandZ});
}

bool AddFallenBath(Shape& things, FreeFloor& floor) {
  constexpr float reach = 1.1f, askew = -18;
  // any_of stops at the first size that finds a place, so at most one bath is added. The sizes
  // must stay in falling order to give the largest that fits, with a reach from 1.32 down to 0.86.
  return std::ranges::any_of(std::array{1.2f, 1.05f, 0.9f, 0.78f}, [&](float size) {
    return floor.InTheOpen(things, Shaded(furniture::FallenBath().Moved({}, askew, size)), reach * size);
  });
}

void AddFallenCeiling(Shape& things, FreeFloor& floor) {
  constexpr float heap = 0.9f, small = 0.7f, apart = 0.5f;
  // If a heap of 0.9 finds no place, one of 0.63 is tried; if that fails too, the ceiling is left
  // out.
  if (!floor.InTheOpen(things, furniture::FallenCeiling(), heap, apart))
    floor.InTheOpen(things, furniture::FallenCeiling().Moved({}, 0, small), heap * small, apart);
}

}  // namespace

OldRoom Leftovers(const furniture::RoomShell& shell) {
  OldRoom room;
  BoardUpWindows(room, shell);
  if (shell.kind == "BTH") AddBrokenTiles(room, shell);
  AddCobweb(room, shell);
  if (furniture::IsQuiet(shell.kind)) {
    HangPicture(room, shell);
    AddIvy(room, shell);
  }
  AddGloom(room, shell);

  FreeFloor floor(shell);
  Shape& things = room.floor;
  // The flower comes before everything else on the floor, because it has only one possible spot,
  // while most others can go elsewhere.
  const bool isQuiet = furniture::IsQuiet(shell.kind), isInLight = HasFlowerInLight(room, shell, floor);
  if (!furniture::IsWet(shell.kind)) AddCupboard(room, shell, floor);
  AddFurniture(things, shell, floor);
  // Rooms less than 3 wide without a stair get a box and boards at the wall opposite the seen one.
  if (shell.half < 1.5f && !shell.hasStair) {  // whatever stands there is at the wall
    floor.AtWall(things, furniture::OldBox(), -shell.seen);
    floor.AtWall(things, furniture::LooseBoards(), -shell.seen);
  }
  // A bath takes the place of both the rug and the fallen ceiling, so its result is needed before
  // either.
  const bool hasBath = shell.kind == "LR" && AddFallenBath(things, floor);
  if (isQuiet && !hasBath) floor.InTheOpen(things, furniture::FadedRug(), 1.2f);
  // Asked when the large pieces stand and before the small ones are strewn about. There may be no
  // such place, hence the check before the paper strips.
  room.freePlace = floor.ForSomebody();
  floor.KeepViewClear();
  if (isQuiet && !hasBath) AddFallenCeiling(things, floor);
  if (isQuiet && room.freePlace)
    things.Add(furniture::TornPaperStrips(), *room.freePlace);  // so flat that one stands on it
  // The weeds grow elsewhere only if the sunny spot did not get them.
  if (!isInLight) floor.InTheOpen(things, furniture::FloorWeeds(), 0.4f);
  if (shell.kind != "BTH") floor.InTheOpen(things, furniture::Bucket(), 0.35f);
  floor.InCorner(things, furniture::LooseBoards(), 0.8f);
  floor.InCorner(things, Shaded(furniture::OldBox()), 0.45f);
  floor.InCorner(things, furniture::Sweepings(), 0.6f);
  room.light.Add(SunOnFloor(shell));
  return room;
}

}  // namespace content::rooms
