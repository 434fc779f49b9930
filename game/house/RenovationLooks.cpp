/*
 * Puts looks onto the rooms of the house, either at once or as a timed animation. Show changes
 * what is seen, and Apply does the same and then writes the look into the house's own entry, to
 * which ResetCollection goes back. A job with a transition clears the place, applies the new look,
 * puts the old materials back within the same frame and lets the new ones arrive surface by
 * surface. Meanwhile brush, broom and pride tell others where something happens. The animations
 * wait for frames in between, so their loops check again whether an object is still there.
 */
#include "house/RenovationLooks.h"

#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "engine/base/Curve.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshBuilder.h"
#include "house/FloorTypeID.h"
#include "house/GameManagerScript.h"
#include "house/HouseHighlight.h"
#include "house/HouseVisibility.h"
#include "house/ProblemAreas.h"
#include "renovation/Jobs.h"

namespace casmora {

DESCRIBE(RenovationLooks) {}

namespace {

// Share of the way per second, so one glow takes 1 / 1.5, about 0.67 seconds.
constexpr float kGlowSpeed = 1.5f;

BuiltHouse& TheHouse() {
  return GameManagerScript::S()->house;
}

// The fields dilapidated and untouched keep their defaults here. LoadRenovation sets them
// afterwards, as they depend on the record.
Look LookOf(const IRenovation& renovation) {
  auto [collection, material, color] = GameUtility::ExtractCollectionMaterialColor(renovation.collection);
  return {.collection = collection,
          .material = material,
          .color = color,
          .overwrites = renovation.overwrites,
          .roomType = renovation.roomType};
}

// What was fixed stands there with a negative type.
bool IsRunDown(const Renovation& renovation, const HouseDataInstance& record) {
  // Room, set and type are stored as numbers in x, y and z. An entry (4, 1, -2) therefore doesn't
  // match a renovation of type 2 in room 4 and set 1, and the place no longer counts as run down.
  auto isPlace = [&](const Vector4& place) {
    return static_cast<int>(place.x) == renovation.room && static_cast<int>(place.y) == renovation.set &&
           static_cast<int>(place.z) == renovation.type;
  };
  return !renovation.renovated && (std::ranges::any_of(record.needsImprovements, isPlace) ||
                                   std::ranges::any_of(record.problemAreas, isPlace));
}

// The room itself and, for walls and floors, those that are a part of it.
std::vector<int> RoomsOf(const IRenovation& place) {
  // The place's own room comes first, even when the house doesn't know it. Linked rooms are added
  // one step deep, without the links of those rooms.
  std::vector<int> rooms{place.room};
  const HouseRoom* room = TheHouse().FindRoom(place.room);
  if (room && place.Element() != RenovatedElement::Furniture)
    rooms.insert(rooms.end(), room->linkedRooms.begin(), room->linkedRooms.end());
  return rooms;
}

std::vector<Ref<Renderer>> SurfacesOf(const IRenovation& place) {
  std::vector<Ref<Renderer>> surfaces;
  for (int room : RoomsOf(place))
    for (const Ref<Renderer>& surface : TheHouse().SurfacesOf(room, place.Element(), place.set))
      surfaces.push_back(surface);
  return surfaces;
}

// Leads to the house's own entry, so writing through it changes what counts. Callers have to check
// for null.
Look* FindLook(const IRenovation& place) {
  return TheHouse().FindLook(place.room, place.Element(), place.set);
}

void ShowWarnings() {
  if (const auto& areas = GameManagerScript::S()->problemAreas) areas->ResetWarningIcons();
}

// What is furnished anew, and not built in.
bool IsStaging(const HouseSet* set) {
  return set && set->layout->setType == "Staging";
}

// Pieces that are hidden already are left out, so that Transition doesn't show them when it turns
// the swept ones on again.
std::vector<Ref<Object>> ThingsOf(const HouseSet& set) {
  std::vector<Ref<Object>> things;
  for (Object* thing : set.piece ? set.piece->Children() : std::vector<Object*>())
    if (thing->IsActiveSelf()) things.emplace_back(thing);
  return things;
}

void FadeTo(const Object& light, float alpha) {
  for (Renderer* part : light.GetAllInChildren<Renderer>(true))
    for (size_t i = 0; i < part->Materials().size(); ++i)
      part->Own(i).SetColor("_Color", part->GetColor("_Color", i).WithAlpha(alpha));
}

bool IsLight(const Object& thing) {
  return thing.name.ends_with("Light");
}

// The foot of the things rather than their centre: x and z from the middle of the joint box, y
// from its lowest point. A box from (0, 1, 0) to (4, 3, 2) gives (2, 1, 1). Lights don't stretch
// the box, and with nothing to measure the result is zero.
Vector3 MiddleOf(const std::vector<Ref<Object>>& things) {
  std::optional<Bounds> all;
  for (const Ref<Object>& thing : things) {
    if (IsLight(*thing)) continue;
    for (const Renderer* part : thing->GetAllInChildren<Renderer>()) {
      if (!all) all = part->WorldBounds();
      all->Include(part->WorldBounds());
    }
  }
  return all ? Vector3(all->Center().x, all->min.y, all->Center().z) : Vector3();
}

// A part of a wall or a floor on its way from one material to the next.
struct Change {
  Ref<Renderer> surface;
  MaterialPtr before, after;
  float begins = 0;  // seconds
};

// From the left of the screen to its right, as far as one sees them.
void SetOut(std::vector<Change>& changes, float seconds) {
  const Camera* camera = Camera::Main();
  const Vector3 right = camera ? camera->GetTransform()->Right() : Vector3::Right();
  auto isSeen = [](const Change& change) { return change.surface->Owner()->IsActiveInHierarchy(); };
  const bool isAnySeen = std::ranges::any_of(changes, isSeen);
  float from = std::numeric_limits<float>::max(), to = std::numeric_limits<float>::lowest();
  for (Change& change : changes) {
    // For now this is a position along the screen's right axis. The last loop turns it into
    // seconds.
    change.begins = change.surface->GetTransform()->Position().Dot(right);
    // Hidden surfaces don't widen the range unless all are hidden. The clamp below moves those
    // outside it to the first or the last moment.
    if (isAnySeen && !isSeen(change)) continue;
    from = std::min(from, change.begins);
    to = std::max(to, change.begins);
  }
  // With 0.8 seconds, surfaces at 2, 4 and 6 begin at 0, 0.4 and 0.8. The divisor is at least 1,
  // so a single surface doesn't divide by zero and begins at once.
  for (Change& change : changes)
    change.begins = seconds * std::clamp((change.begins - from) / std::max(to - from, 1.0f), 0.0f, 1.0f);
}

// Up and down the wall that changes now.
std::optional<Vector3> BrushAt(const std::vector<Change>& changes, float age) {
  constexpr float kStroke = 0.8f, kStrokes = 15;  // units, and how fast they follow each other
  // The visible surface that began last gets the brush. Of those that began together, the first in
  // the list keeps it.
  const Change* last = nullptr;
  for (const Change& change : changes)
    if (change.surface && change.surface->Owner()->IsActiveInHierarchy() && change.begins <= age &&
        (!last || change.begins > last->begins))
      last = &change;
  if (!last) return std::nullopt;
  // The sine takes radians, so one stroke up and down lasts 2 pi / 15, about 0.42 seconds.
  return last->surface->WorldBounds().Center() + Vector3(0, kStroke * std::sin(age * kStrokes), 0);
}

// How a part lights up as it changes. Wet paint shines by itself.
struct Shine {
  // The time from the first surface's start to the last one's, the time in which each dims again,
  // the alpha of the rim and the brightness of the emission.
  float across = 0.8f, fades = 0.3f, strength = 1, wet = 0;  // seconds, and shares
};

// What the player tries meanwhile stays.
Task Sweep(std::vector<Change> changes, std::optional<Vector3>* brush, Shine shine) {
  constexpr float kLightsUp = 0.1f;
  if (changes.empty()) co_return;
  SetOut(changes, shine.across);
  // Each surface is brightest 0.1 seconds after its own start. With the defaults it is dark again
  // at 0.4, and the whole sweep takes 0.8 + 0.4 = 1.2 seconds.
  const Curve light({{0, 0}, {kLightsUp, 1}, {kLightsUp + shine.fades, 0, Easing::InOut}});
  for (float age = 0; age < shine.across + light.Duration();) {
    // Time moves on before anything is drawn, so the last pass lies at or past the end, where each
    // surface is beyond its moment of change. Stepping after the drawing could leave the last one
    // lit.
    age += Clock::Delta();
    // The brush goes once the last surface has reached its peak. This also leaves it empty when
    // the sweep is over.
    if (brush) *brush = age < shine.across + kLightsUp ? BrushAt(changes, age) : std::nullopt;
    for (const Change& change : changes) {
      if (!change.surface) continue;
      const float own = age - change.begins;
      change.surface->Own().SetColor("_RimColor", {1, 0.96f, 0.85f, shine.strength * light.At(own)});
      const float wet = shine.wet * light.At(own);
      if (shine.wet > 0) change.surface->Own().SetColor("_EmissionColor", {wet, wet, wet, 1});
      // The material changes under the brightest light, and only where the old one is still worn.
      // A preview that came in between has put on another one, which stays.
      if (own >= kLightsUp && change.surface->GetMaterial() == change.before)
        change.surface->SetMaterial(change.after);
    }
    co_await NextFrame();
  }
}

// A piece of a floor, in the floor's own place, so that it looks as the whole will.
MeshPtr BoardOf(const Bounds& place) {
  constexpr float kTextureSpan = 2;  // units
  const Vector3 low = place.min, high = place.max;
  MeshBuilder board;
  board.Tint(Color::White());
  auto face = [&](const Vector3& normal, const std::array<Vector3, 4>& corners) {
    std::array<Vertex, 4> ends;
    // The texture follows the place on the floor and not the board, with one repeat every 2 units.
    // A corner at x 3 and z 1 gets (1.5, 0.5) on whichever board it lies, so the pattern runs on
    // across the joints.
    for (size_t i = 0; i < 4; ++i)
      ends[i] = {corners[i], normal, Vector2(corners[i].x, corners[i].z) / kTextureSpan};
    board.Triangle(ends[0], ends[1], ends[2]).Triangle(ends[0], ends[2], ends[3]);
  };
  // Top, both ends in z and both ends in x. The underside gets no face.
  face({0, 1, 0}, {{{low.x, high.y, low.z}, {low.x, high.y, high.z}, high, {high.x, high.y, low.z}}});
  face({0, 0, -1}, {{low, {low.x, high.y, low.z}, {high.x, high.y, low.z}, {high.x, low.y, low.z}}});
  face({0, 0, 1}, {{{high.x, low.y, high.z}, high, {low.x, high.y, high.z}, {low.x, low.y, high.z}}});
  face({1, 0, 0}, {{{high.x, low.y, low.z}, {high.x, high.y, low.z}, high, {high.x, low.y, high.z}}});
  face({-1, 0, 0}, {{{low.x, low.y, high.z}, {low.x, high.y, high.z}, {low.x, high.y, low.z}, low}});
  return board.Build();
}

struct Board {
  Ref<Object> object;
  // In the floor's own coordinates, as is the board's mesh. The board tilts around this point.
  Vector3 middle;
  float begins = 0;  // seconds
};

std::vector<Board> CutBoards(const Change& floor) {
  constexpr float kLong = 2.6f, kWide = 0.75f, kThick = 0.07f;
  std::vector<Board> boards;
  const Bounds all = floor.surface->GetMesh()->GetBounds();
  // The rows are stretched or squeezed to fill the floor exactly. A depth of 4 gives 4 / 0.75,
  // rounded to 5 rows, each 0.8 wide. Even a very narrow floor gets one.
  const int rows = std::max(static_cast<int>(std::lround(all.Size().z / kWide)), 1);
  const float wide = all.Size().z / static_cast<float>(rows);
  for (int row = 0; row < rows; ++row) {
    const float back = all.min.z + wide * static_cast<float>(row);
    // Odd rows start half a board further left, which staggers the joints. Their first board is
    // cut at the edge and is 1.3 long instead of 2.6.
    for (float x = all.min.x - (row % 2 ? kLong / 2 : 0); x < all.max.x; x += kLong) {
      Object* board = Object::Create("Board", floor.surface->Owner());
      auto* renderer = board->Add<Renderer>();
      // Half of the thickness lies above the old floor, so the board covers it instead of sharing
      // its plane.
      const Bounds place{{std::max(x, all.min.x), all.max.y - kThick / 2, back},
                         {std::min(x + kLong, all.max.x), all.max.y + kThick / 2, back + wide}};
      renderer->SetMesh(BoardOf(place));
      renderer->SetMaterial(floor.after);
      boards.push_back({board, place.Center()});
    }
  }
  return boards;
}

// The new floor falls onto the old one, board after board, row after row from the back to the front.
Task LayFloor(std::vector<Change> floors) {
  constexpr float kAll = 0.88f, kFalls = 0.15f, kHigh = 0.9f, kTilt = 5;  // seconds, units and degrees
  constexpr float kAside = 0.3f;                                        // of the way to the front
  const Camera* camera = Camera::Main();
  std::vector<Board> boards;
  for (const Change& floor : floors) {
    const auto* tile = floor.surface ? floor.surface->GetInParents<FloorTypeID>() : nullptr;
    const bool hasHole = tile && tile->id.ends_with("Open");
    // A floor that is left out here gets no boards, but it still takes its new material at the
    // end.
    if (!camera || !floor.surface || !floor.surface->Owner()->IsActiveInHierarchy() || hasHole) continue;
    for (Board& board : CutBoards(floor)) boards.push_back(std::move(board));
  }
  float near = std::numeric_limits<float>::max(), far = std::numeric_limits<float>::lowest();
  for (Board& board : boards) {
    const Vector3 way =
        board.object->Get<Renderer>()->WorldBounds().Center() - camera->GetTransform()->Position();
    // First a distance: how far the board lies ahead of the camera, and a little more the further
    // left it is.
    board.begins =
        way.Dot(camera->GetTransform()->Forward()) - kAside * way.Dot(camera->GetTransform()->Right());
    near = std::min(near, board.begins);
    far = std::max(far, board.begins);
  }
  // The farthest board begins first. Distances of 10, 8 and 6 become 0, 0.44 and 0.88 seconds.
  for (Board& board : boards) board.begins = kAll * (far - board.begins) / std::max(far - near, 1.0f);
  // A fall from 0.9 units in 0.15 seconds and a small bounce of 0.09, at rest after 0.29. The loop
  // below thus runs for 0.88 + 0.29 = 1.17 seconds, and not at all without boards.
  const Curve high({{0, kHigh},
                    {kFalls, 0, Easing::In},
                    {kFalls + 0.07f, 0.09f, Easing::Out},
                    {kFalls + 0.14f, 0, Easing::In}});
  for (float age = 0; !boards.empty() && age < kAll + high.Duration(); age += Clock::Delta()) {
    for (const Board& board : boards) {
      if (!board.object) continue;
      const float own = age - board.begins, above = high.At(own);
      // Before its turn a board is hidden, as it would otherwise hang in the air.
      board.object->SetActive(own >= 0);
      // Between -1 and 1 and fixed by the place, so boards tilt differently but each keeps its
      // side from frame to frame.
      const float side = std::sin(board.middle.x + 2 * board.middle.z);
      const Quaternion turn = Quaternion::FromAxis(Vector3::Forward(), kTilt * side * above / kHigh);
      board.object->GetTransform()->SetLocalRotation(turn);
      // The mesh lies around the floor's origin, so a turn alone would swing the board in a wide
      // arc. Adding the middle minus the turned middle keeps its centre in place, and at height 0
      // there is no tilt left.
      board.object->GetTransform()->SetLocalPosition(board.middle - turn * board.middle +
                                                     Vector3(0, above, 0));
    }
    co_await NextFrame();
  }
  // The floor changes while the boards still cover it, and only then are they taken away. In the
  // other order the old floor would show again.
  for (const Change& floor : floors)
    if (floor.surface && floor.surface->GetMaterial() == floor.before)
      floor.surface->SetMaterial(floor.after);
  for (const Board& board : boards)
    if (board.object) Destroy(board.object.Get());
}

Task Glow(std::vector<Ref<Renderer>> surfaces, float from, float to) {
  for (float way = 0; way < 1;) {
    // Capped at 1, so that the last frame lands exactly on the final value however long it took.
    way = std::min(way + Clock::Delta() * kGlowSpeed, 1.0f);
    for (const Ref<Renderer>& surface : surfaces)
      if (surface) surface->Own().SetColor("_RimColor", {1, 1, 1, Lerp(from, to, way)});
    co_await NextFrame();
  }
}

}  // namespace

void RenovationLooks::OnCreate() {
  dresser_ = std::make_unique<HouseDresser>(Get<GameManagerScript>()->house);
  dresser_->pieceReplaced = [this](Object* old, Object* piece) { pieceReplaced.Raise(old, piece); };
  // Without a running game the dresser is there all the same, and only the news of jobs is left
  // out.
  if (!GameRuns()) return;
  JobNews().jobShown.Add([this](const RenovationInProgress& look) { LoadCollections(look, false, true); },
                         this);
}

void RenovationLooks::OnUpdate() {
  // Growth stands still until the moment that Transition has set for a new floor. With the initial
  // 0 it runs at once.
  if (Clock::Seconds() >= growsFrom_) growth_.Update(Clock::Delta());
}

void RenovationLooks::Greet(int floor) {
  constexpr float kIsOpen = 0.46f, kNextRoom = 0.18f, kAllRooms = 1.1f;  // seconds
  std::vector<const HouseRoom*> rooms;
  for (const HouseRoom& room : TheHouse().rooms)
    if (room.type && room.floor == floor) rooms.push_back(&room);
  std::ranges::sort(rooms, {}, [](const HouseRoom* room) {  // from the back to the front
    const Vector3 place = room->center->GetTransform()->Position();
    return place.x + place.z;
  });
  // Four rooms follow each other every 0.18 seconds, as 1.1 / 4 is more than that. Ten rooms take
  // 0.11 each, so a large floor doesn't keep the player waiting.
  const float next = std::min(kNextRoom, kAllRooms / static_cast<float>(rooms.size()));
  float pause = kIsOpen;
  // The exchange hands over the old pause and stores the next: 0.46, 0.64, 0.82 and so on with few
  // rooms.
  for (const HouseRoom* room : rooms) growth_.Greet(*room, std::exchange(pause, pause + next));
  growth_.CheerTogether();
}

void RenovationLooks::LoadCollections(const IRenovation& renovation, bool preview, bool transition) {
  GameManagerScript::S()->highlight->HideHighlighted();
  GameManagerScript::S()->visibility->BringIntoSight(renovation.room, renovation.set);
  // The transition is asked for first, so with both flags set the look counts for good.
  if (transition) {
    // The task outlives this call, so it gets a copy of its own instead of the caller's reference.
    RenovationInProgress shown;
    static_cast<IRenovation&>(shown) = renovation;
    StartTask(Transition(std::move(shown)));
  } else if (preview) {
    Show(renovation, LookOf(renovation), true);
  } else {
    Apply(renovation, LookOf(renovation), true);
  }
}

void RenovationLooks::ResetCollection(int room, int type, int set) {
  IRenovation place{.room = room, .type = type, .set = set};
  GameManagerScript::S()->visibility->BringIntoSight(-1, -1);
  for (int one : RoomsOf(place)) {
    // Each linked room goes back to its own look. Passing the first one on to them would cover
    // what they had.
    place.room = one;
    if (const Look* look = FindLook(place)) Show(place, *look, false);
  }
  ShowWarnings();
}

bool RenovationLooks::Show(const IRenovation& place, const Look& look, bool withLinkedRooms) {
  const HouseRoom* room = TheHouse().FindRoom(place.room);
  // Growth has to let go of the room's pieces first, because dressing may exchange them for
  // others.
  if (room && place.Element() == RenovatedElement::Furniture) growth_.End(*room->object);
  if (!dresser_->Dress(place.room, place.Element(), place.set, look)) return false;
  if (withLinkedRooms && place.Element() != RenovatedElement::Furniture) {
    for (int linked : TheHouse().FindRoom(place.room)->linkedRooms)
      dresser_->Dress(linked, place.Element(), -1, look);
  }
  auto& scene = *GameManagerScript::S();
  if (scene.IsDoneLoading()) scene.visibility->Refresh();
  return true;
}

// From now on it counts.
void RenovationLooks::Apply(IRenovation place, const Look& look, bool withLinkedRooms) {
  // What couldn't be shown isn't remembered either. The place is a copy, since the loop below puts
  // one room after another into it.
  if (!Show(place, look, withLinkedRooms)) return;
  for (int room : withLinkedRooms ? RoomsOf(place) : std::vector{place.room}) {
    place.room = room;
    if (Look* known = FindLook(place)) *known = look;
  }
}

// All of it is swept into a heap, and with a few strokes over the edge of the floor.
Task RenovationLooks::SweepOut(std::vector<Ref<Object>> things) {
  constexpr float kGathers = 0.34f, kSeconds = 1.08f;
  constexpr float kHeap = 0.5f, kNear = 0.3f, kHop = 0.8f;  // sizes and distances there; units
  constexpr float kFar = 6.5f, kStrokes = 3, kBeside = 1;   // units
  constexpr float kShakes = 9, kShakesFast = 30;            // degrees
  const Camera* camera = Camera::Main();
  if (things.empty() || !camera) co_return;
  // Towards the viewer along the ground, and somewhat to the right of the screen.
  const Vector3 forward = camera->GetTransform()->Forward(), right = camera->GetTransform()->Right(),
                out = (Vector3(-forward.x, 0, -forward.z).Normalized() + right * 0.7f).Normalized(),
                middle = MiddleOf(things);
  struct Rest {
    Vector3 middle, position, size;
    Quaternion turn;
  };
  // Each frame is worked out from these first values and the age alone, never from the frame
  // before. That is why show(0) at the end can put everything back.
  std::vector<Rest> rest;
  for (const Ref<Object>& thing : things) {
    const Transform& place = *thing->GetTransform();
    rest.push_back({MiddleOf({thing}), place.Position(), place.LocalScale(), place.Rotation()});
  }
  auto show = [&](float age) {
    // First the things gather for 0.34 seconds, then three strokes follow in the remaining 0.74.
    // At about 0.83 two strokes are done, so swept is 2/3 and the way is 4.33 units. In the last
    // stroke the heap vanishes: halfway through, gone is 0.5 and the size 0.5 * (1 - 0.125), about
    // 0.44.
    const float heaped = Ease(Easing::InOut, std::min(age / kGathers, 1.0f)),
                strokes = kStrokes * std::max(age - kGathers, 0.0f) / (kSeconds - kGathers),
                stroke = strokes - std::floor(strokes),
                swept = (std::floor(strokes) + Ease(Easing::InOut, stroke)) / kStrokes,
                gone = std::max(strokes - kStrokes + 1, 0.0f),
                size = Lerp(1, kHeap, heaped) * (1 - gone * gone * gone);
    const Vector3 way = out * (kFar * swept);
    for (size_t i = 0; i < things.size(); ++i) {
      if (!things[i]) continue;
      if (IsLight(*things[i])) {
        FadeTo(*things[i], 1 - heaped);
        continue;
      }
      const Quaternion turn = Quaternion::FromAxis(
          forward, kShakes * heaped * std::sin(kShakesFast * age + static_cast<float>(i)));
      const Vector3 foot = Lerp(rest[i].middle, middle + (rest[i].middle - middle) * kNear, heaped) + way +
                           Vector3(0, kHop * std::sin(Radians(180 * heaped)), 0);
      Transform& place = *things[i]->GetTransform();
      // The offset from the foot shrinks and turns along with the thing, so it stays on its foot
      // wherever its own origin lies.
      place.SetPosition(foot + turn * ((rest[i].position - rest[i].middle) * size));
      place.SetRotation(turn * rest[i].turn);
      place.SetLocalScale(rest[i].size * size);
    }
    // To the left of the heap: 2 units at first, 1 when all is gathered, and up to 1.5 in the
    // middle of a stroke.
    broom = middle + way - right * (kBeside + (1 - heaped) + 0.5f * std::sin(Radians(180 * stroke)));
  };
  const Object* dust = Assets::FindTemplate("VFX/FX_Dust");
  // Puffs come at about 0.17, 0.42, 0.66 and 0.91 seconds, one while gathering and one in each
  // stroke.
  float nextPuff = kGathers / 2;
  for (float age = 0; age < kSeconds; age += Clock::Delta()) {
    show(age);
    if (dust && age >= nextPuff) {
      Instantiate(*dust)->GetTransform()->SetPosition(*broom);
      nextPuff += (kSeconds - kGathers) / kStrokes;
    }
    co_await NextFrame();
  }
  for (const Ref<Object>& thing : things)
    if (thing) thing->SetActive(false);
  show(0);  // whole again should they ever come back
  broom.reset();
}

Task RenovationLooks::Transition(RenovationInProgress renovation) {
  constexpr float kBubbleBursts = 0.15f;  // seconds
  pride.reset();
  co_await Seconds(kBubbleBursts);
  const bool isFurniture = renovation.Element() == RenovatedElement::Furniture;
  const HouseRoom* old = TheHouse().FindRoom(renovation.room);
  const HouseSet* set = isFurniture ? TheHouse().FindSet(renovation.room, renovation.set) : nullptr;
  const bool isStaging = IsStaging(set);
  const auto cleared = isStaging ? ThingsOf(*set) : std::vector<Ref<Object>>();
  // A staging set is swept out and a built-in piece lights up. For walls and floors the leftovers
  // in the room go first.
  if (isStaging)
    co_await SweepOut(cleared);
  else if (isFurniture)
    co_await Glow(SurfacesOf(renovation), 0, 1);
  else if (old)
    co_await SweepOut(HouseDresser::LeftoversIn(*old));
  // Has to be noted before Apply, which replaces the old materials.
  std::vector<Change> changes;
  for (const Ref<Renderer>& surface : isFurniture ? std::vector<Ref<Renderer>>() : SurfacesOf(renovation))
    if (surface) changes.push_back({surface, surface->GetMaterial()});
  const HouseRoom* room = TheHouse().FindRoom(renovation.room);
  const auto before = room ? Growth::ThingsIn(*room) : std::vector<Ref<Object>>();
  // The sweep has hidden them. They are turned on again so that Apply starts from the set as it
  // stood before.
  for (const Ref<Object>& thing : cleared)
    if (thing) thing->SetActive(true);
  Apply(renovation, LookOf(renovation), true);
  if (room) pride = growth_.Begin(*room, before);
  // For a floor, the floor itself takes the place of whatever growth has named.
  if (renovation.Element() == RenovatedElement::Floors && !changes.empty())
    pride = {changes[0].surface->Owner()->name, changes[0].surface->WorldBounds()};
  // Apply has already put on the new material. It is noted and the old one put back without
  // waiting for a frame in between, so the player doesn't see it too early.
  for (Change& change : changes) {
    change.after = change.surface->GetMaterial();
    change.surface->SetMaterial(change.before);
  }
  // The surfaces are asked for anew, as Apply may have changed them.
  if (isFurniture && !isStaging) co_await Glow(SurfacesOf(renovation), 1, 0);
  const bool isPaint = renovation.Element() == RenovatedElement::Walls;
  if (renovation.Element() == RenovatedElement::Floors) {
    constexpr double kLaid = 0.9;  // before things stand on it
    // Just after the last board begins to fall, at 0.88 seconds. It has to be set before the wait,
    // or things would grow while the boards are still coming.
    growsFrom_ = Clock::Seconds() + kLaid;
    co_await LayFloor(changes);
  }
  if (!isFurniture) {
    if (isPaint) co_await Sweep(changes, &brush, {.fades = 0.5f, .strength = 0.7f, .wet = 0.4f});
    // With both the same, the second sweep only lights the surfaces up and changes no material.
    for (Change& change : changes) change.before = change.after;
    co_await Sweep(std::move(changes), nullptr,
                   {.across = 0.35f, .fades = 0.15f, .strength = 0.5f, .wet = 0.45f});
  }
  ShowWarnings();
}

void RenovationLooks::LoadRenovation(const Renovation& renovation, const HouseDataInstance& record) {
  const HouseRoom* room = TheHouse().FindRoom(renovation.room);
  if (!room || !room->isActive) return;
  Look look = LookOf(renovation);
  look.dilapidated = IsRunDown(renovation, record);
  // A place that hasn't been renovated also passes its look on to the linked rooms below.
  look.untouched = !renovation.renovated;
  // Rooms that are a part of this one get renovations of their own as soon as the player has done something.
  Apply(renovation, look, !renovation.renovated);
}

}  // namespace casmora
