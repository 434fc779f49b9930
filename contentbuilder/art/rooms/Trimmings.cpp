/*
 * Adds to a furnished room what makes it look lived in: curtains, pictures, rugs, small things and
 * light. A Decorator dresses the windows, hangs the walls, runs the method that the table of room
 * kinds names for this room, and then adds pot and light. Places on the floor are asked of one
 * shared FreeFloor, so the order of the calls decides who gets the room. Some results are shapes
 * added straight to the room; others are signature places, which hold just a kind, a position and
 * a scale. What finds no place is mostly left out without notice.
 */
#include "contentbuilder/art/rooms/Trimmings.h"

#include <algorithm>
#include <cmath>
#include <map>

#include "contentbuilder/Houses.h"
#include "contentbuilder/art/furniture/Bathroom.h"
#include "contentbuilder/art/furniture/Furnishings.h"
#include "contentbuilder/art/furniture/Items.h"
#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/rooms/FreeFloor.h"
#include "contentbuilder/art/rooms/Light.h"
#include "contentbuilder/art/signatures/HomeThings.h"
#include "contentbuilder/art/signatures/Pets.h"

namespace content::rooms {
namespace {

using Stretch = std::pair<float, float>;  // of the outer wall, from left to right

// Works on references to the caller's shell, pieces and style and a view of the room's code, so
// all of them must outlive it. It serves for one room and one call of Decorate.
class Decorator {
 public:
  Decorator(const furniture::RoomShell& shell, std::string_view items, const std::vector<Placed>& placed,
            const Style& style)
      : shell_(shell), items_(items), placed_(placed), style_(style), floor_(shell, placed, style) {}

  // Windows and walls come first, then the things of this kind of room, then the pot, and at the
  // end the place for somebody, which has to be looked for when everything else stands. An unknown
  // code makes the lookup in Kinds() throw.
  Decorated Decorate() {
    const Kind& kind = Kinds().at(items_);
    const bool isQuiet = furniture::IsQuiet(items_);
    DressWindows();
    // Takes the first piece for the bed, so a bedroom must come with at least one. Ottoman and
    // nook get their places before the floor at the bed is kept free for everything that follows.
    if (items_ == "BDR") {
      floor_.AtFoot(room_.things, signatures::Ottoman(), placed_.front(), style_);
      if (placed_.front().turn != 0) AddNookBefore(placed_.front());
      floor_.KeepFreeBefore(placed_.front());
      for (const Placed& piece : placed_)  // its mirror
        if (piece.item->place == "opposite" && piece.turn == 0) floor_.KeepFreeBefore(piece);
    }
    // Kept in a variable because the art is hung later and has to stay clear of this corner. In
    // other rooms it is empty, and Stand then does nothing.
    const std::optional<Vector3> corner = isQuiet ? floor_.FarBack(signatures::kCornerReach) : std::nullopt;
    Stand("Corner", corner);
    HangOpposite(items_ == "KT" ? signatures::Clock() : signatures::Gallery(kind.ground, kind.accent));
    if (isQuiet) {
      HangBeside(signatures::Picture({0.62f, 0.8f, furniture::kOak, kind.ground, furniture::kYellow}), 1.55f,
                 1.95f);
      HangBeside(signatures::Picture({0.5f, 0.5f, furniture::kCream, kind.accent, furniture::kCream}), 2.3f,
                 2.15f);
      HangArt(corner);
    }
    (this->*kind.furnish)();
    AddPot();
    AddLight();
    room_.freePlace = floor_.ForSomebody();
    // A member isn't moved by itself on return; without this the whole room would be copied.
    // Afterwards room_ is used up.
    return std::move(room_);
  }

 private:
  // The two colors go into the pictures that Decorate hangs; the pointer names the method that
  // adds the rest.
  struct Kind {
    std::string_view ground, accent;  // of pictures
    void (Decorator::*furnish)();
  };
  static const std::map<std::string_view, Kind>& Kinds() {
    // A new kind of room needs an entry here. The table is built at the first call and then shared
    // by all decorators.
    static const std::map<std::string_view, Kind> kinds = {
        {"LR", {furniture::kPaleYellow, furniture::kTeal, &Decorator::AddToLivingRoom}},
        {"BDR", {furniture::kPaleCoral, furniture::kCoral, &Decorator::AddToBedroom}},
        {"DR", {furniture::kPaleCoral, furniture::kCoral, &Decorator::AddToDiningRoom}},
        {"KT", {furniture::kPaleYellow, furniture::kYellow, &Decorator::AddToKitchen}},
        {"BTH", {furniture::kPaleTeal, furniture::kTeal, &Decorator::AddToBathroom}},
        {"LD", {furniture::kPaleTeal, furniture::kTeal, &Decorator::AddToLaundry}},
        {"HW", {furniture::kPaleYellow, furniture::kYellow, &Decorator::AddToHallway}},
        {"PR", {furniture::kPaleYellow, furniture::kYellow, &Decorator::AddToPlayroom}}};
    return kinds;
  }

  // ---- windows

  void DressWindows() {
    constexpr float aboveDrapes = 0.26f, aboveBlinds = 0.12f;  // is their rail
    // Wet rooms and the hallway get blinds, whose rail sits closer above the window. Bays go only
    // with drapes.
    const bool hasBlinds = furniture::IsWet(items_) || items_ == "HW";
    const float rail = hasBlinds ? aboveBlinds : aboveDrapes;
    for (const Opening& window : shell_.windows)
      room_.signatures.push_back({.kind = hasBlinds ? "Blind" : "Drapes",
                                  .at = {window.at, window.sill + window.height + rail, -shell_.deep},
                                  .scale = {window.width / signatures::kSignatureWindow, 1, 1}});
    // One height serves for the whole wall, taken from the first window.
    if (!hasBlinds && !shell_.windows.empty())
      AddBays(shell_.windows[0].sill + shell_.windows[0].height + rail);
  }

  // The outer wall beside its windows and doors.
  void AddBays(float rail) {
    // Collects what interrupts the wall, sorts it from left to right and fills each gap with bays
    // of equal width.
    std::vector<Stretch> frames;
    for (const Opening& window : shell_.windows) {
      // Half the window with its frame, which is stretched along with the window: one half as wide
      // as kSignatureWindow gets half the frame as well.
      const float half = (0.5f * signatures::kSignatureWindow + signatures::kSignatureFrame) * window.width /
                         signatures::kSignatureWindow;
      frames.emplace_back(window.at - half, window.at + half);
    }
    const Area wall{-shell_.half, -shell_.deep, shell_.half, 0.1f - shell_.deep};
    // Of the taken areas only those count that reach into the strip of 0.1 along the outer wall.
    for (const Area& door : shell_.taken)
      if (door.Overlaps(wall)) frames.emplace_back(door.left, door.right);
    std::ranges::sort(frames);
    // An empty stretch at the right end, so that the loop also fills the gap behind the last
    // window.
    frames.emplace_back(shell_.half, shell_.half);
    float from = -shell_.half;
    for (const auto& [left, right] : frames) {
      // Adding 0.3 favors one more, narrower bay. A gap of 1.3 bays gives 2 of 0.65 each, one of
      // 1.1 gives a single stretched one, and 0.1 stays empty. Where frames overlap the gap is
      // negative, and no bay results.
      const float free = left - from, count = std::round(free / signatures::kSignatureBay + 0.3f);
      // Counts by the middles of the bays: with two of them they sit at a quarter and three
      // quarters of the gap. With a count of 0 the body never runs, so nothing is divided by it.
      for (float i = 0.5f; i < count; ++i)
        room_.signatures.push_back({.kind = "Bay",
                                    .at = {from + free * i / count, rail, -shell_.deep},
                                    .scale = {free / count / signatures::kSignatureBay, 1, 1}});
      // A frame can lie inside a wider one before it; max keeps the start from going back to the
      // left.
      from = std::max(from, right);
    }
  }

  // ---- walls

  // Mirrors, wardrobes and the like have the wall for themselves.
  bool IsBehindFurniture(const Area& place, float low) const {
    // A piece is in the way if it rises above the lower edge of the thing and its ground overlaps
    // the strip before the wall. A low cupboard under a picture thus does no harm.
    return std::ranges::any_of(placed_, [&](const Placed& piece) {
      return piece.at.y + furniture::ItemShape(*piece.item, style_).Extent().max.y > low &&
             GroundBelow(piece, style_).Overlaps(place);
    });
  }

  // For the wall on the seen side. The width of the thing runs along z there, hence half its x
  // size as depth of the area. If it reaches 0.4 below its origin and hangs at 1.95, only pieces
  // higher than 1.55 keep it away.
  void HangBeside(const Shape& thing, float along, float height) {
    const Bounds extent = thing.Extent();
    const Area place = AreaAround({shell_.seen * shell_.half, 0, along}, 0.3f, extent.Size().x / 2);
    if (!IsBehindFurniture(place, height + extent.min.y))
      signatures::Hang(room_.hung, thing, shell_, along, height);
  }

  // Across from there, as near as possible to the window.
  void HangOpposite(const Shape& thing) {
    constexpr float height = 1.8f;
    const float half = thing.Extent().Size().x / 2 + 0.1f, side = -shell_.seen;
    // Start of the search, counted from the outer wall; in kitchens the counter's depth is
    // skipped.
    const float corner = items_ == "KT" ? furniture::kCounterDepth + 0.2f : 0.5f;
    // Goes from the window to the front in steps of 0.1 and takes the first free place, so that is
    // the nearest one. If there is none, nothing is hung.
    for (float along = half - shell_.deep + corner; along < shell_.deep - half; along += 0.1f) {
      const Area place = AreaAround({side * shell_.half, 0, along}, 0.2f, half);
      if (place.Overlaps(shell_.taken) || place.Overlaps(shell_.bright) ||
          IsBehindFurniture(place, height - 0.5f))
        continue;
      // The shape is centered first, because the place was checked with equal room to both sides.
      room_.opposite.Add(thing.Moved({-thing.Extent().Center().x, 0, 0}),
                         {side * (shell_.half - 0.02f), height, along}, furniture::TurnAt(side));
      return;
    }
  }

  // What hides the outer wall: curtains, doors, whatever is tall, and the thing in the corner.
  std::vector<Stretch> HiddenWall(const std::optional<Vector3>& corner) const {
    constexpr float curtain = 0.5f, besideCorner = signatures::kCornerReach + 0.3f, tall = 1.3f;
    std::vector<Stretch> hidden;
    for (const Opening& window : shell_.windows)
      hidden.emplace_back(window.at - window.width / 2 - curtain, window.at + window.width / 2 + curtain);
    // Counts an area only if its back is close enough to the outer wall; it then hides its whole
    // width.
    auto Add = [&](const Area& area, float near) {
      if (area.back < -shell_.deep + near) hidden.emplace_back(area.left, area.right);
    };
    for (const Area& area : shell_.taken) Add(area, 0.3f);
    for (const Placed& piece : placed_)  // lamps too, that stand beside a sofa before the wall
      if (furniture::ItemShape(*piece.item, style_).Extent().Size().y + piece.at.y > tall)
        Add(GroundBelow(piece, style_), 1.5f);
    // Only if the corner lies within 2 of the outer wall; further to the front it covers nothing.
    if (corner && corner->z < -shell_.deep + 2)
      hidden.emplace_back(corner->x - besideCorner, corner->x + besideCorner);
    return hidden;
  }

  // Where the outer wall has the most room.
  void HangArt(const std::optional<Vector3>& corner) {
    // Tries points along the wall and keeps the one farthest from everything hidden and from both
    // ends. For a stretch from 1 to 2 the distance at 0.4 is 0.6, while at 1.5 it is -0.5, so
    // covered points never win.
    constexpr float step = 0.05f, eyes = 1.78f;
    const std::vector<Stretch> hidden = HiddenWall(corner);
    float best = 0, free = 0;
    for (float x = -shell_.half; x < shell_.half; x += step) {
      float room = std::min(shell_.half - x, shell_.half + x);
      for (const auto& [from, to] : hidden) room = std::min(room, std::max(from - x, x - to));
      if (room > free) free = room, best = x;
    }
    // Above a nightstand there is room for a small one; in dining rooms plants would hide it.
    const float width = std::min(signatures::kSignatureArt, 2 * free - 0.2f),
                least = items_ == "BDR" ? 0.75f : 1.15f;
    // Free is the room to one side, so 0.6 gives a width of 1 with 0.1 of air left and right. That
    // is enough in a bedroom, but not elsewhere. If the whole wall is hidden, the width is
    // negative and nothing hangs.
    if (width >= least)
      room_.signatures.push_back({.kind = "Art",
                                  .at = {best, eyes, -shell_.deep + 0.02f},
                                  .scale = Vector3::One() * (width / signatures::kSignatureArt)});
  }

  // ---- the floor

  bool Stand(std::string_view kind, const std::optional<Vector3>& place, float size = 1) {
    // Doesn't check the floor itself: whoever passes a fixed place has to know that it is free. An
    // empty place is allowed and gives false.
    if (place) room_.signatures.push_back({.kind = kind, .at = *place, .scale = {size, size, size}});
    return place.has_value();
  }

  // The more floor is free, the larger they are.
  void StandLargest(std::string_view kind, float reach, std::initializer_list<float> sizes) {
    // The sizes must come in falling order, as the first that fits is taken.
    constexpr float overlap = 0.5f, overRug = 0.02f;
    for (const float size : sizes)
      if (Stand(kind, floor_.Open(reach * size, 0, overlap), size)) {
        // Relies on Stand having just put its place at the end of the list.
        room_.signatures.back().at.y = overRug;
        return;
      }
  }

  // Before a bed whose side one sees, even in the way to the door.
  void AddNookBefore(const Placed& bed) {
    // The middle between the bed's front and the room's front, sized to fill that space: with 2.4
    // free, room is 1.2. A scale of 0.7 or less is left out, and more than 0.84 is never used.
    constexpr float overRug = 0.036f, smallest = 0.7f, largest = 0.84f;
    const float front = GroundBelow(bed, style_).front, room = (shell_.deep - front) / 2,
                size = std::min(room / signatures::kNookReach, largest);
    if (size > smallest) Stand("Nook", Vector3{bed.at.x, overRug, front + room}, size);
  }

  // The friend comes second and has to do with what the nook leaves. In living rooms one may
  // already sit by the fire, so the list is searched first to avoid another.
  void AddNook() {
    StandLargest("Nook", signatures::kNookReach, {1.4f, 1.2f, 1, 0.85f});
    if (std::ranges::find(room_.signatures, "Friend", &signatures::SignaturePlace::kind) ==
        room_.signatures.end())
      StandLargest("Friend", signatures::kFriendReach, {1, 0.88f, 0.76f});
  }

  // Stands a pot in the rooms that don't get one from their own method or go without. With stairs
  // the place is fixed; otherwise the far back is tried first, except in narrow rooms, and then a
  // corner.
  void AddPot() {
    if (shell_.hasStair) {  // between the top of the stairs and the wall
      Stand("Pot", Vector3{shell_.seen * (shell_.half - signatures::kCornerReach), 0,
                           shell_.deep - signatures::kCornerReach});
      return;
    }
    if (furniture::IsQuiet(items_) || items_ == "PR") return;
    // Has to come before the search, so that the pot doesn't end up in the way of the kitchen.
    if (items_ == "KT") floor_.KeepKitchenClear();
    const float size = shell_.IsNarrow() ? 0.6f : 0.78f;
    std::optional<Vector3> place;
    if (!shell_.IsNarrow()) place = floor_.FarBack(signatures::kCornerReach * size);
    Stand("Pot", place ? place : floor_.Corner(signatures::kCornerReach * size), size);
  }

  // With stairs there is no sun on the floor but a glow above the opening. The shades of the three
  // walls are kept apart, so that each can go with its own wall.
  void AddLight() {
    if (!shell_.hasStair) {
      room_.light.Add(SunOnFloor(shell_));
      room_.light.Add(SunFromDoor(shell_));
    }
    room_.sunnyLight.Add(SunOnWall(shell_));
    if (shell_.hasStair) room_.sunnyLight.Add(GlowAboveStairs(shell_));
    room_.outerLight = OuterWallShade(shell_);
    room_.seenLight = SeenWallShade(shell_);
    room_.oppositeLight = OppositeWallShade(shell_);
  }

  // ---- kinds of rooms

  void AddToLivingRoom() {
    if (!placed_.empty()) {
      constexpr float warm = 1.1f;  // from the fire's middle, where one doesn't step over him
      // The side of the first fire as a factor for x; without a fire it is the side across from
      // the seen wall.
      const float fire = shell_.fires.empty() ? -shell_.seen : shell_.fires[0];
      const Vector3 friendly{fire * (shell_.half - signatures::kFriendReach - 0.15f), 0,
                             warm + signatures::kFriendReach};
      // Stands there only if the floor grants the place.
      if (floor_.Take(friendly, signatures::kFriendReach)) Stand("Friend", friendly);
      // The poufs belong in front of the sofa, so they take their places before that floor is kept
      // free.
      AddPoufs(placed_.front());
      floor_.KeepFreeBefore(placed_.front());
    }
    AddNook();
    constexpr float small = 0.62f;  // one sees the fire behind it
    // Asks for the full reach although the pot is smaller, so it keeps air around it.
    Stand("Pot", floor_.Corner(signatures::kCornerReach), small);
    if (shell_.IsWide() && !shell_.fires.empty()) AddKnitting(shell_.fires[0]);
  }

  // So low that one sees the sofa over them.
  void AddPoufs(const Placed& sofa) {
    // The offsets only fit a sofa that isn't turned. From its place the poufs are at x -1.025 and
    // -0.175, z 2.65 and 2.85, so more than two radii apart. Each is checked alone, so one can
    // stand without the other.
    constexpr float radius = 0.36f, apart = 0.85f, ahead = 2.75f;
    if (!shell_.IsWide() || sofa.turn != 0) return;
    for (const auto& [side, color] : {std::pair{-1.f, furniture::kCoral}, {1.f, furniture::kTeal}}) {
      const Vector3 at = sofa.at + Vector3{side * apart / 2 - 0.6f, 0, ahead + 0.1f * side};
      if (floor_.Take(at, radius)) room_.things.Add(signatures::Pouf(color), at, 14 * side);
    }
  }

  // Best on the fire's side.
  void AddKnitting(float fire) {
    // Walks away from the fire's wall along the front, 1.49 before its edge to leave the doors
    // free, and stops at the first place that works. In a room with a half width of 4 it can get
    // across the middle.
    constexpr float reach = 0.62f, doors = 0.87f, widest = 7;
    for (float away = 1.1f; away < widest; away += 0.1f)
      if (const Vector3 at{fire * (shell_.half - away), 0, shell_.deep - reach - doors};
          floor_.Exactly(room_.things, signatures::Knitting(), at, reach))
        return;
  }

  void AddToBedroom() {
    // Before the nook, which could otherwise take the corner.
    floor_.InCorner(room_.things, signatures::BasketOfBlankets(), 0.42f);
    AddNook();
  }

  void AddToDiningRoom() {
    // Turned with the table when the room has its second arrangement.
    room_.things.Add(signatures::FloorRug(4.4f, 4, furniture::kTeal), {0, 0, 0.25f},
                     shell_.arrangement == 1 ? 90.f : 0.f);
    HangBeside(signatures::Picture({0.9f, 0.7f, furniture::kOak, "#8FD0E8", furniture::kYellow}), -1.9f,
               1.95f);
    floor_.InCorner(room_.things, furniture::LeafyPlant(1.8f, furniture::kCream), 0.45f);
    Stand("Friend", floor_.Open(signatures::kFriendReach));
  }

  void AddToKitchen() {
    room_.things.Add(signatures::FloorRug(2.4f, 0.9f, furniture::kPaleCoral), {-0.5f, 0, -1.35f});
    // Both shelves hang one above the other, 0.55 apart, and unlike with HangBeside no furniture
    // is checked here.
    signatures::Hang(room_.hung, signatures::DishShelf(0.95f), shell_, 2.3f, 1.55f);
    signatures::Hang(room_.hung, signatures::JarShelf(0.95f), shell_, 2.3f, 2.1f);
    AddToIsland();
    // The breakfast table decides about the rugs: with it a round one lies below and perhaps a
    // second beside it; without it a single large one fills the front.
    if (const std::optional<Vector3> table = floor_.Open(0.95f)) {
      room_.things.Add(furniture::RoundRug(1.15f, furniture::kPaleYellow, furniture::kCream), *table);
      room_.things.Add(signatures::BreakfastTable(), *table);
      constexpr float apart = 0.9f;  // from the middle, so that the other rug has its own half
      // On the other side from the table. With a half width of 3 and the table at 1.2, the rug
      // lies around -1.5 and ends at -0.4, clear of the round one that starts at 0.05.
      if (std::abs(table->x) > apart)
        room_.things.Add(signatures::FloorRug(2.2f, 1.3f, furniture::kTeal, Craft::Rug::Stripes),
                         {std::copysign(shell_.half - 1.5f, -table->x), 0, shell_.deep - 1});
    } else {
      room_.things.Add(signatures::FloorRug(3.1f, 1.7f, furniture::kTeal, Craft::Rug::Stripes),
                       {0, 0, shell_.deep - 1.3f});
    }
    floor_.InTheOpen(room_.things, signatures::SleepingCat(), 0.42f);
    floor_.AtWall(room_.things, signatures::Groceries(), -shell_.seen);
  }

  // Flowers, and fruit on a board.
  void AddToIsland() {
    // All heights count from the counter's top. The board is 0.04 thick around 0.02, so it rests
    // on the counter, and the fruit reaches down to 0.03 and 0.035, so it sinks slightly into the
    // board.
    Shape& things = room_.things;
    things.Add(signatures::Sunflowers(), {-0.68f, furniture::kCounterHeight, furniture::kIslandZ});
    furniture::Lay(things, furniture::kOak, {0.5f, 0.04f, 0.32f},
                   {0.35f, furniture::kCounterHeight + 0.02f, furniture::kIslandZ}, {0, 12, 0}, 0.01f);
    things.Of(furniture::kYellow)
        .Ball({0.3f, furniture::kCounterHeight + 0.09f, furniture::kIslandZ}, {0.07f, 0.06f, 0.06f}, 14);
    things.Of(furniture::kCoral)
        .Ball({0.47f, furniture::kCounterHeight + 0.1f, furniture::kIslandZ + 0.05f},
              {0.065f, 0.065f, 0.065f}, 14);
  }

  // Bench and rug go to the middle as one piece if a circle of 0.95 is free. Otherwise the bench
  // goes to the wall, and a smaller rug lies beside it, its edge 0.06 from that wall. If that
  // fails too, both are left out.
  void AddToBathroom() {
    constexpr float around = 0.95f, radius = 0.72f;
    Shape island = furniture::RoundRug(around, furniture::kPaleCoral, furniture::kCream);
    island.Add(signatures::TowelBench());
    if (!floor_.InTheOpen(room_.things, island, around))
      if (const auto along = floor_.AtWall(room_.things, signatures::TowelBench(), -shell_.seen))
        room_.things.Add(furniture::RoundRug(radius, furniture::kTeal, furniture::kCream),
                         {shell_.seen * (radius + 0.06f - shell_.half), 0, *along});
    HangBeside(signatures::JarShelf(0.9f), -1.85f, 1.6f);
  }

  void AddToLaundry() {
    signatures::Hang(room_.hung, signatures::JarShelf(1.2f), shell_, 1.95f, 1.7f);
    room_.things.Add(signatures::FloorRug(1.2f, 3, furniture::kTeal, Craft::Rug::Stripes),
                     {0.25f * shell_.seen, 0, 0.1f});
  }

  void AddToHallway() {
    // Mirror and glow belong to the console: they hang where it found its place along the wall,
    // and not at all without it.
    if (const auto along = floor_.AtWall(room_.things, signatures::Console(), shell_.seen)) {
      const Vector3 wall{shell_.seen * (shell_.half - 0.02f), 0, *along};
      room_.hung.Add(furniture::RoundMirror(0.36f, furniture::kReflection), wall + Vector3{0, 1.75f, 0.08f},
                     furniture::TurnAt(shell_.seen));
      room_.hung.Add(signatures::ConsoleGlow(), wall + Vector3{0, 1.25f, 0}, furniture::TurnAt(shell_.seen));
    }
    floor_.AtWall(room_.things, signatures::ShoeRack(), -shell_.seen);
  }

  void AddToPlayroom() {
    signatures::Hang(room_.hung, signatures::Bunting(5.2f), shell_, 0, 2.5f);
    signatures::Hang(room_.hung, signatures::JarShelf(1.2f), shell_, -1.95f, 1.3f);
    // The large tent chooses its corner before the castle does.
    floor_.InCorner(room_.things, signatures::Tent(), 0.85f);
    floor_.InTheOpen(room_.things, signatures::RingTower(), 0.36f);
    floor_.InCorner(room_.things, signatures::Castle(), 0.55f);
  }

  // Declared before floor_, and references like the rest here; only floor_ and room_ change while
  // decorating.
  const furniture::RoomShell& shell_;
  const std::string_view items_;
  const std::vector<Placed>& placed_;
  const Style& style_;
  FreeFloor floor_;
  Decorated room_;
};

}  // namespace

// The decorator lives just for this one expression, so its references can't outlast the arguments.
Decorated Trimmings(const furniture::RoomShell& shell, std::string_view items,
                    const std::vector<Placed>& placed, const Style& style) {
  return Decorator(shell, items, placed, style).Decorate();
}

}  // namespace content::rooms
