/*
 * Builds a house and its garden as coloured triangles from a Plan, in full detail or plainer for
 * the view from afar. DrawExterior makes one HouseDrawing and calls Draw: a method for the style
 * raises roofs and porches, then shared methods add windows, ground and garden. The style methods
 * leave notes in members, such as where porches stand or where windows are hidden, which later
 * steps read, so the order in Draw matters. Results are sorted into the shapes of one Exterior,
 * with the worn state of a house beside the cared-for one, and seasonal things marked by their
 * material.
 */
#include "contentbuilder/art/Exteriors.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "contentbuilder/art/Foliage.h"
#include "contentbuilder/art/FrontGarden.h"
#include "contentbuilder/art/Meadows.h"
#include "contentbuilder/art/Noise.h"
#include "contentbuilder/art/OldThings.h"
#include "contentbuilder/art/Panes.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Scenery.h"
#include "contentbuilder/art/Snow.h"
#include "contentbuilder/art/Weathering.h"

namespace content {
namespace {

// Walls of the plan run from 0 to its width and to houseDepth; area_ is larger by this much on all
// four sides. A house 12 wide is thus drawn from -0.15 to 12.15, and what lies on a wall has to
// start from area_, not from the plan.
constexpr float kSkin = 0.15f;                  // the shell lies so far outside of the walls' middle
// Victorian builds the tower with it, while Icicles and WornWalls measure from its middle with the
// same number, so that ice keeps clear of it and loose paint lies on its face.
constexpr float kTowerRadius = 1.75f;           // of a Victorian castle
// A place along z, where 0 is the back wall and negative values lie behind the house. Neglect and
// Family both put their things there, so what was forgotten and what the family uses share one
// spot.
constexpr float kBackLawn = -3.7f;              // behind the driveway
constexpr std::string_view kShrub = "#6CA552";  // as hedges, on which snow lies in winter
constexpr std::string_view kPorchFloor = "#E3C6A0", kOldTrim = "#E6DDCB";

constexpr std::string_view kAnthracite = "#46525B", kCedar = "#C08955";  // of modern houses

// Entries of kLooks name what differs from these defaults, in the order of the fields, as
// designated initializers demand.
struct Look {
  std::string_view accent;  // of shutters, awnings and the door from afar
  // With 0 there is no siding at the foot at all: Plinth returns early, and the sills of windows
  // fall back to 0.65.
  float band = 0;           // height of the siding above the plinth
  Post post = Post::Square;
  bool shutters = false;
  std::string_view trim = kTrim;  // of corners
  float corner = 0.24f;           // their width
  // A name for DrawScenery. Borders also compares it with "fence_pickets", since that fence has an
  // old version of its own.
  const char* fence = "fence_pickets";
  bool awnings = false;
};

// The keys have to match those of the table in Draw. The constructor looks a style up here with
// at, which throws for an unknown one, so a new style needs an entry in both places.
const std::map<std::string_view, Look> kLooks = {
    {"craftsman", {.accent = "#F47D6C", .band = 0.5f, .post = Post::Tapered, .shutters = true}},
    {"ranch", {.accent = "#C4694F", .band = 0.85f, .shutters = true}},
    {"colonial", {.accent = "#3D5A73", .post = Post::Round, .shutters = true}},
    {"victorian", {.accent = "#7A4E7E", .post = Post::Turned}},
    {"farmhouse", {.accent = "#4C7F86", .shutters = true}},
    {"modern", {.accent = "#E0A43B", .corner = 0.08f, .fence = "fence_slats"}},
    {"condo",
     {.accent = "#2F6F73",
      .band = 0.9f,
      .trim = "#B5654A",
      .corner = 0.75f,
      .fence = "fence_railings",
      .awnings = true}},
    {"adobe",
     {.accent = "#2F9C97",
      .band = 0.6f,
      .shutters = true,
      .trim = kWall,
      .corner = 0.08f,
      .fence = "fence_wall"}},
    {"machiya",
     {.accent = "#B5443A", .band = 0.85f, .trim = "#6E4C39", .corner = 0.16f, .fence = "fence_bamboo"}},
};

// Against a wall that looks that way: soft, and darker towards its rim.
void Leaf(Shape& shape, const Vector3& at, float turn, float size, float lean) {
  // The caller chooses a colour with Of first. A leaf is then a low pyramid of six triangles
  // around a middle that stands out from the wall by 0.35 of its size.
  constexpr size_t corners = 6;
  const auto wall = engine::Quaternion::FromEuler({0, turn, 0});
  const Vector3 out = wall * Vector3::Forward(), top = at + out * (0.35f * size);
  std::array<Vector3, corners> rim;
  for (size_t i = 0; i < corners; ++i) {
    // Corners stand 60 degrees apart and start straight below: i = 0 lies at -90 degrees and
    // reaches 1.25 sizes, the others 0.85, so a tip hangs down. A lean of 1 turns the outline
    // within the wall by 0.3 radians, about 17 degrees.
    const float angle = 1.0472f * float(i) - 1.5708f, reach = size * (i == 0 ? 1.25f : 0.85f),
                tilt = 0.3f * lean;
    rim[i] = at + wall * Vector3{reach * std::cos(angle + tilt), reach * std::sin(angle + tilt), 0};
  }
  for (size_t i = 0; i < corners; ++i) FaceToward(shape, {rim[i], rim[(i + 1) % corners], top}, out);
  // The plain part has to exist by now, and its last 18 corners have to be the six triangles just
  // added. Counting from the end leaves earlier leaves in the same shape as they are.
  std::vector<Vertex>& drawn = std::ranges::find(shape.parts, kPlain, &Part::material)->corners;
  for (size_t i = drawn.size() - 3 * corners; i < drawn.size(); ++i) {
    const float dark = drawn[i].position == top ? 1 : 0.84f;
    // Normals bend outwards from the middle, as on a cushion. At the tip 1.25 * 0.5 = 0.625 is
    // added beside an outward 1, which tilts it by about 32 degrees.
    drawn[i].normal = (out + (drawn[i].position - at) * (0.5f / size)).Normalized();
    drawn[i].color = drawn[i].color * Color{dark, dark, dark, 1};
  }
}

// A season is told by a part's material alone: colours stay at the corners, while what was not
// plain before is dropped. Whatever needs a material of its own, such as glowing light, therefore
// has to be added beside the result, not passed through here.
Shape Only(std::string_view season, Shape shape) {
  std::erase_if(shape.parts, [](const Part& part) { return part.material != kPlain; });  // painted shadows
  for (Part& part : shape.parts) part.material = season;
  return shape;
}

// Both seasons lie in the same place with the same seed and size, so that a bed keeps its outline
// when its material for summer gives way to that for winter.
Shape Bed(unsigned seed, float width, float depth) {
  Shape bed = Only(kInSummer, Flowers(seed, width, depth));
  bed.Add(Only(kInWinter, WinterBed(seed, width, depth)));
  return bed;
}

// A piece of fence that is shorter than the whole: posts stay as far apart, and rails end at the last ones.
Shape Shortened(const Shape& fence, float length) {
  // The fence is taken to lie along x with its middle at 0, since ends and posts are judged by
  // their distance from there.
  const Bounds whole = fence.Extent();
  // Faces are sorted into two shapes because they are treated differently: posts are kept or
  // dropped but keep their width, while rails are stretched or squeezed along x.
  Shape posts, rails;
  for (const Part& part : fence.parts) {
    std::vector<Vertex>&post = posts.parts.emplace_back(Part{part.material, {}}).corners,
    &rail = rails.parts.emplace_back(Part{part.material, {}}).corners;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3) {
      const Vertex* face = &part.corners[i];
      // With braces, minmax returns values and not references to its arguments, so from and to
      // outlast this line.
      const auto [from, to] = std::minmax({face[0].position.x, face[1].position.x, face[2].position.x});
      // A face wider than 2, or one whose right corner lies at an end of the fence, belongs to a
      // rail. Any other is part of a post and stays if it fits wholly into the new length; with a
      // length of 4 a post from 1.9 to 2.1 is dropped.
      if (to - from > 2 || std::abs(to) > whole.max.x - 0.01f)
        rail.insert(rail.end(), face, face + 3);
      else if (std::max(std::abs(from), std::abs(to)) <= length / 2)
        post.insert(post.end(), face, face + 3);
    }
  }
  constexpr float beyond = 0.1f, least = 0.45f;  // where posts stand far apart, rails go on
  const Bounds kept = posts.Extent();
  // Rails stretch 0.1 beyond the outer posts on both sides. Posts that span 3.6 of a length of 4
  // give rails of 3.8. If one thin post of 0.1 is left, 0.3 would be less than 0.45 * 4, and the
  // rails take the whole 4.
  const float between = kept.Size().x + 2 * beyond, reach = between > least * length ? between : length;
  // What was kept may lie off the middle, for instance when a post fell away at one end. Moving it
  // back keeps posts and the evenly scaled rails centred on each other.
  for (Part& part : posts.parts)
    for (Vertex& corner : part.corners) corner.position.x -= kept.Center().x;
  for (Part& part : rails.parts)
    for (Vertex& corner : part.corners) corner.position.x *= reach / whole.Size().x;
  posts.Add(rails);
  return posts;
}

// Dark between the first two corners, as far on the picture's way to its middle, and gone at the others.
void SoftStrip(Shape& shade, const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d,
               float dark = 0.17f) {
  constexpr std::string_view shadow = "art/soft_shadow";
  // All strips share the first part, so the shape passed in has to be empty or hold nothing before
  // its soft shadow.
  if (shade.Empty()) shade.parts.push_back({std::string(shadow), {}});
  // Seen from the side where it shows, the corners run clockwise. The normal needs a, c and d, so
  // b may equal a: the first triangle then vanishes and the second fills a corner, as Lawn does.
  const Vector3 up = (d - a).Cross(c - a).Normalized();
  // The first number of the texture place carries the darkness: dark at a and b, 0 at c and d. It
  // fades evenly between them, and a smaller value starts nearer to the rim of the picture and
  // looks fainter.
  for (const auto& [at, way] : {std::pair{a, dark}, {b, dark}, {c, 0.f}, {a, dark}, {c, 0.f}, {d, 0.f}})
    shade.parts[0].corners.push_back({at, up, {way, 0.5f}, Color::White()});
}

// The lines where a smaller roof meets the front slope of the main one.
struct Valleys {
  // The main roof has to slope towards the front, with its ridge along x, and has to outlive this
  // object, which keeps a reference to it.
  Valleys(const Roof& main, const Roof& roof) : main(main), middle(roof.area.MiddleX()) {
    const float end = main.area.front + main.overhang;
    // A valley ends at whichever comes first: the smaller roof's own side edge, or the point where
    // it has come down to the height of the main roof's front edge. With its ridge 1.5 above that
    // edge and a slope of 0.5, the second lies 3 away from its middle.
    last = std::min(roof.area.Width() / 2 + roof.overhang, (roof.Ridge() - HeightAt(end)) / roof.Slope());
    // On a main roof with its ridge at 6 and a slope of 0.5, a smaller ridge at 5 sinks into it 2
    // in front of its middle. That is top; foot is the same sum for the height at the valley's
    // lower end.
    top = ZAt(roof.Ridge()), foot = ZAt(roof.Ridge() - roof.Slope() * last);
  }
  // This is the plane of the front slope, which goes on rising behind the ridge, so it holds for
  // places in front of the main roof's middle. ZAt is its inverse.
  float HeightAt(float z) const { return main.Ridge() - main.Slope() * (z - main.area.MiddleZ()); }
  float ZAt(float height) const { return main.area.MiddleZ() + (main.Ridge() - height) / main.Slope(); }
  Vector3 OnMain(float away, float z, float lift) const { return {middle + away, HeightAt(z) + lift, z}; }

  const Roof& main;
  float middle, last, top, foot;  // how far they go to both sides, and where they begin and end
};

// Boards lie there, on both slopes, so that rows of shingles end at a clean line.
void LineValleys(Shape& roofing, const Roof& main, const Roof& roof) {
  // The boards are lifted above both slopes, since without that they would lie within the
  // shingles.
  constexpr float wide = 0.2f, lift = 0.225f;
  const Valleys at(main, roof);
  // On the smaller roof a board is 0.2 wide too, so its upper end meets the ridge a little in
  // front of top: at the place where the main slope is as high as the smaller roof is 0.2 beside
  // its ridge.
  const float slope = roof.Slope(), turn = at.ZAt(roof.Ridge() - slope * wide);
  auto OnSmaller = [&](float away, float z) {
    return Vector3{at.middle + away, roof.Ridge() - slope * std::abs(away) + lift, z};
  };
  Shape boards;
  boards.Of(kRoof);
  for (float side : {-1.f, 1.f}) {
    // The front slope of a hipped roof narrows towards the sides, so a valley whose foot would lie
    // beyond the right wall has no slope to rest on.
    if (main.isHipped && at.middle + side * at.last > main.area.right) continue;  // it ends at a hip
    FaceToward(boards,
               {at.OnMain(side * at.last, at.foot, lift), at.OnMain(side * (at.last + wide), at.foot, lift),
                at.OnMain(side * wide, at.top, lift), at.OnMain(0, at.top, lift)},
               Vector3::Up());
    FaceToward(boards,
               {OnSmaller(side * at.last, at.foot), OnSmaller(side * (at.last - wide), at.foot),
                OnSmaller(0, turn), OnSmaller(0, at.top)},
               Vector3::Up());
  }
  // The boards are gathered in a shape of their own so that Calm changes them and not the roofing
  // which is there already.
  Calm(boards.parts[0].corners);
  roofing.Add(boards);
}

// Halves what is long, so that light can change within a surface. Neighbours halve a common edge alike.
void Divide(std::vector<Vertex>& all, const std::array<Vertex, 3>& face, float longest) {
  auto Length = [&](size_t edge) { return (face[(edge + 1) % 3].position - face[edge].position).Length(); };
  // The longest edge is the one to halve, which keeps the pieces from becoming slivers. The limit
  // has to be above 0, or the recursion would not end.
  size_t edge = Length(0) > Length(1) ? 0 : 1;
  if (Length(2) > Length(edge)) edge = 2;
  if (Length(edge) <= longest) {
    all.insert(all.end(), face.begin(), face.end());
    return;
  }
  // The middle is made from the two ends of the edge alone, and a sum doesn't depend on their
  // order. A neighbour that walks the same edge the other way gets the same point, and no crack
  // opens.
  const Vertex &a = face[edge], &b = face[(edge + 1) % 3], &c = face[(edge + 2) % 3],
               middle{(a.position + b.position) * 0.5f, (a.normal + b.normal).Normalized(),
                      (a.uv + b.uv) * 0.5f, engine::Lerp(a.color, b.color, 0.5f)};
  // Both halves keep the turn of the face, so they look to the same side. With a limit of 2.3 an
  // edge of 5 becomes 2.5 and then 1.25.
  Divide(all, {a, middle, c}, longest);
  Divide(all, {middle, b, c}, longest);
}

// Caps of ridges, and the round edges of shingles.
bool IsNarrow(const Vertex* face) {
  constexpr float narrow = 0.3f;
  const Vector3 &a = face[0].position, &b = face[1].position, &c = face[2].position;
  // The cross product is as long as the longest edge times the height above it. Dividing both
  // sides by that edge shows the test: the triangle is less than 0.3 high.
  return (b - a).Cross(c - a).Length() <
         narrow * std::max({(b - a).Length(), (c - b).Length(), (a - c).Length()});
}

// The sun stands before the house. Its side lies in cooler shade, so that one sees the volume at once.
void ShadeSide(Shape& shape, float strength) {
  // Textured parts are warmed at the front and cooled at the side; plain ones keep their colour at
  // the front and lose 6 percent at the side.
  constexpr Color front{1, 0.985f, 0.94f, 1}, side{0.9f, 0.965f, 0.97f, 1}, onPlain{0.94f, 0.94f, 0.94f, 1};
  for (Part& part : shape.parts) {
    const bool isPlain = part.material == kPlain;
    if (!isPlain && part.material.find('/') != std::string::npos) continue;  // light and painted shadows
    for (Vertex& corner : part.corners) {
      // Faces towards the driveway, at +x, and towards the back count as side; those to the left
      // count as front. The factor goes on top of the colour that is there, so a shape may pass
      // through here once. With a strength of 0.3 red falls to 0.97 instead of 0.9.
      const float away = strength * std::clamp(std::max(corner.normal.x, -corner.normal.z), 0.f, 1.f);
      corner.color =
          corner.color * engine::Lerp(isPlain ? Color::White() : front, isPlain ? onPlain : side, away);
    }
  }
}

// It is drawn lying flat: y points out of the roof and z down the slope. OnRoof turns it into
// place.
Shape Skylight() {
  constexpr float wide = 0.5f, deep = 0.72f, rim = 0.1f, high = 0.06f;  // in the slope
  Shape window;
  window.Of(kTrim).SoftBox({-wide - rim, -0.1f, -deep - rim}, {wide + rim, high, deep + rim}, 0.04f);
  // Corners at the upper left and lower right can be moved in, which turns the same rectangle into
  // a slanted band.
  auto Pane = [&](std::string_view color, float above, float below, float lift) {
    window.Of(color);
    FaceToward(window,
               {{-wide, high + lift, -deep + above},
                {wide, high + lift, -deep},
                {wide, high + lift, deep - below},
                {-wide, high + lift, deep}},
               {0, 1, 0});
  };
  Pane("#5D8CA8", 0, 0, 0.01f);
  // A reflection: at the left it runs from -0.22 to 0.72, at the right from -0.72 to -0.03. It
  // lies 0.005 above the glass, so that the two don't flicker through each other.
  Pane("#A8D3E2", 0.5f, 0.75f, 0.015f);
  return window;
}

Shape VentPipe() {
  Shape pipe;
  pipe.Of("#8E9498").Cylinder({}, 0.12f, 0.6f, 8);
  // Lathe turns a profile of radius and height around an upright axis. This one widens from 0.1 to
  // 0.22 and closes at a point, which makes a little hat.
  pipe.Of("#6F767B").Lathe({0, 0.6f, 0}, std::array<Vector2, 3>{{{0.1f, 0}, {0.22f, 0.03f}, {0, 0.2f}}}, 8);
  return pipe;
}

Shape Parasol() {
  constexpr float radius = 1.7f, high = 2.5f, rim = 1.9f;
  Shape parasol;
  parasol.Of(kTrim).Cylinder({}, 0.06f, 2.2f, 6);
  // Eight wedges of 0.7854 radians, which is 45 degrees, in two colours by turns. An even number
  // is needed for the colours to alternate all the way round.
  for (int i = 0; i < 8; ++i) {
    const float from = 0.7854f * float(i), to = from + 0.7854f;
    parasol.Of(i % 2 ? kTrim : "#FF6F5E");
    // The cloth is thin, so it is drawn once for the view from above and once for that from below.
    for (float way : {1.f, -1.f}) {
      FaceToward(parasol,
                 {{0, high, 0},
                  {radius * std::cos(from), rim, radius * std::sin(from)},
                  {radius * std::cos(to), rim, radius * std::sin(to)}},
                 {0, way, 0});
    }
  }
  return parasol;
}

// On flat roofs, which one looks upon in towns: boards with a pergola, at home in each season.
Shape TerraceFromAfar(float wide, float deep) {
  // Both sizes are halves: the boards reach from -wide to wide. The carpet lies 0.03 above them,
  // so that it covers them cleanly.
  Shape terrace;
  Plate(terrace, {-wide, -deep, wide, deep}, 0.04f, "#D9A066");
  Plate(terrace, {-0.6f * wide, -0.75f * deep, 0.9f * wide, 0.75f * deep}, 0.07f, "#FFF1DA");
  terrace.Of("#2FA69B").Box({0.35f * wide, 0.1f, -0.9f}, {0.35f * wide + 0.9f, 0.45f, 0.9f});
  // The pergola stands left of the middle. With wide = 3 it is centred at -0.9 and reaches 1.14 to
  // both sides; the five slats begin at one end, for i = 0, and end at the other, for i = 4.
  const float middle = -0.3f * wide, half = 0.38f * wide;
  for (int i = 0; i < 5; ++i) {
    const float x = middle + half * (0.5f * float(i) - 1);
    terrace.Of(kTrim).Box({x - 0.11f, 1.7f, -1.4f}, {x + 0.11f, 1.86f, 1.4f});
  }
  for (const float z : {-1.1f, 1.1f}) {
    terrace.Of("#B9794A").Box({middle - half, 1.5f, z - 0.1f}, {middle + half, 1.7f, z + 0.1f});
    for (const float x : {middle - half, middle + half})
      terrace.Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 1.6f, z + 0.1f});
  }
  return terrace;
}

// A fire in a bowl, and two logs to sit on.
Shape Brazier() {
  Shape fire;
  // Three legs, 2.1 radians or about 120 degrees apart, lean inwards on their way up to the bowl.
  for (float turn : {0.f, 2.1f, 4.2f})
    fire.Of("#4B5054").Beam({0.55f * std::cos(turn), 0, 0.55f * std::sin(turn)},
                            {0.3f * std::cos(turn), 0.5f, 0.3f * std::sin(turn)}, 0.08f, 0.08f);
  fire.Lathe({0, 0.4f, 0}, std::array<Vector2, 4>{{{0, 0}, {0.45f, 0.1f}, {0.7f, 0.4f}, {0, 0.34f}}}, 14);
  for (float side : {-0.2f, 0.2f})
    fire.Of("#8A5A3C").Beam({-0.42f, 0.82f, side}, {0.42f, 0.82f, -side}, 0.16f, 0.16f);
  constexpr std::array<Vector2, 4> flame = {{{0.2f, 0}, {0.27f, 0.22f}, {0.13f, 0.55f}, {0, 0.85f}}};
  fire.Of("#FF8A3C").Lathe({0, 0.8f, 0}, flame, 10);
  for (const Vector3& at : {Vector3{0.24f, 0.78f, 0.14f}, {-0.22f, 0.78f, 0.16f}, {0.02f, 0.78f, -0.26f}})
    fire.Of("#FFC845").Lathe(at, std::array<Vector2, 3>{{{0.14f, 0}, {0.16f, 0.16f}, {0, 0.5f}}}, 8);
  for (float x : {-1.5f, 1.5f}) {
    fire.Of("#A9744A").Cylinder({x, 0, 0.3f}, 0.36f, 0.5f, 12);
    fire.Of("#E0503F").Cylinder({x, 0.5f, 0.3f}, 0.38f, 0.1f, 12);
  }
  return fire;
}

// Of fir, with a bow; looks towards +z.
Shape Wreath() {
  constexpr float radius = 0.46f;
  Shape wreath;
  // Balls in two greens overlap to a ring. Every third one, from the first, carries a berry that
  // sits farther out along z, so that the fir doesn't swallow it.
  for (int i = 0; i < 14; ++i) {
    const float angle = 6.2832f * float(i) / 14;
    const Vector3 at{radius * std::cos(angle), radius * std::sin(angle), 0.04f};
    wreath.Of(i % 2 ? "#3F8A63" : "#35775A").Ball(at, {0.17f, 0.17f, 0.12f}, 6);
    if (i % 3 == 0) wreath.Of("#EE4B40").Ball(at + Vector3{0, 0, 0.12f}, {0.06f, 0.06f, 0.05f}, 5);
  }
  for (float side : {-1.f, 1.f})
    wreath.Of("#EE4B40").Ball({side * 0.17f, -radius, 0.17f}, {0.17f, 0.11f, 0.06f}, 6);
  return wreath;
}

// It serves for one drawing: Draw moves the result out at its end. Methods named after styles come
// first and record what is in the way; the shared ones then read that, and AddWindow records all
// windows for whatever is later put into or around them.
class HouseDrawing {
 public:
  // The members are filled in the order of their declaration: the door needs the walls, the height
  // needs the plan, and the area needs the width. Reordering the fields would make one read
  // another before it is set.
  HouseDrawing(const Plan& plan, bool far)
      : plan_(plan),
        far_(far),
        walls_(Walls(plan)),
        door_(FrontDoor(walls_).position),
        width_(float(plan.Width())),
        height_(float(plan.Floors()) * storeyHeight + (HasHighEaves() ? 0.4f : 0)),
        area_{-kSkin, -kSkin, width_ + kSkin, houseDepth + kSkin},
        look_(kLooks.at(plan.style)) {}

  Exterior Draw();

 private:
  // Low houses would be nothing but roof.
  bool HasHighEaves() const { return plan_.style == "craftsman" || plan_.style == "ranch"; }
  // Such houses have windows of metal and roofs that wear as flat ones. They also bring their own
  // plants beside the door, so Welcome adds none there.
  bool IsModern() const { return plan_.style == "modern" || plan_.style == "condo"; }

  void Craftsman();
  void Ranch();
  void Colonial();
  void Victorian();
  void DressGable(const Roof& roof);
  void Farmhouse();
  void Modern();
  void Condo();
  void Adobe();
  void Machiya();

  void Shell(const Area& area, float height);
  void CornerBoards(const Area& area, float low, float high);
  void Bay(const Area& bay, float eave);
  void AddWindow(const Opening& opening, const Vector3& at, float turn = 0);
  void Awning(const Vector3& at, float turn, float wide);
  void StoneChimney(const Area& foot, float top);
  void BrickChimney(const Vector3& foot, float height);
  void Cypress(float z, float tall);
  void TileWall(const Vector3& from, const Vector3& to, const Vector3& out);
  void BellGable(const Vector3& foot);
  void HangPlants(const Vector3& from, const Vector3& to);
  void Terrace();
  void LayInStrips();
  void RoofGarden();
  void HangingGarden();
  void Plinth();
  void AllWindows();
  void DoorFrame();
  void Porch(const Area& floor, float eave, bool railing = true);
  void AddPost(const Vector3& foot, float height);
  void AddRailing(const Vector3& from, const Vector3& to);
  void Dormer(float x, float z, float y, float width, const Roof& main);
  float AddGable(Roof roof);
  void GableWindow(float x, float y, float z, float turn);
  void AtticWindows(const Roof& roof);
  void Shade();
  static Shape Grass(const Area& lot, float height, std::string_view color, bool isMown);
  void Lawn(const Area& lot);
  void Ground();
  void Yard();
  void Borders();
  void Daisies();
  void SnowDrifts();
  void WornYard();
  void Ivy();
  void FallenPlaster();
  std::vector<Bounds> WindowPlaces() const;
  void WornWalls();
  void Grime();
  void Gutters(Shape& all, bool isOld) const;
  void ShadeRoof();
  Shape OnRoof(const Shape& thing, bool isSide, float along, float down, bool isUpright = false) const;
  void AddSkylight(bool isSide, float along, float down);
  void AddVentPipe(bool isSide, float along, float down);
  void RoofWindows();
  void Icicles();
  static void DustyGlass(Shape& window, const Opening& o, bool isBroken);
  void Neglect();
  void DoorLamps();
  void Welcome();
  void Planting();
  void DressWindow(Shape& window, const Opening& o, unsigned room) const;
  void Care();
  void Roses(float z);
  void Climber();
  void RoofBed();
  void Bougainvillea();
  void Island();
  void SnowPlay();
  void Family();
  void GardenFromAfar();
  Shape Shrub(unsigned seed, float size) const;
  // Call it before AddGable with an eave of 0 and before Dormer. It hands out the stored roof
  // itself, so overhangs that a style sets afterwards also reach Gutters, Icicles and Shade; a
  // change to a copy would not.
  Roof& MainRoof(float rise, bool alongX = true) {
    return main_.emplace(Roof{
        .area = area_, .eave = height_, .rise = rise, .alongX = alongX, .gable = kWall, .isThick = !far_});
  }

  // Held by reference, so the plan has to stay alive until Draw is done.
  const Plan& plan_;
  bool far_;
  std::vector<WallPiece> walls_;
  Vector3 door_;
  float width_, height_;
  // Its first value is the height of the walls, which needs height_ to be declared before it.
  // Modern and Adobe set 0, and Shade then leaves the strips along the walls away.
  float eave_ = height_;  // where the main roof shades the walls; 0 where they go on above it
  Area area_;
  Look look_;
  // Porches and terraces push it outwards. The path, its lamps and the urns start from here, so
  // they have to be drawn after the style.
  float stepsEnd_ = houseDepth + 1;  // where the front path begins
  // Planting asks them how far out the house reaches at some x, and plants in front of that.
  std::vector<Area> before_;         // porches and bays, which planting goes around
  // They are compared with x and z alone, so an area hides windows on all floors, and it has to
  // reach across the outer wall to catch any.
  std::vector<Area> hidden_;         // where no window shows: bays, towers
  std::optional<Vector3> tower_;     // at the front corner; windows beside it keep clear of it
  struct SeenWindow {
    Opening opening;
    Vector3 at;
    float turn;
  };
  // AddWindow fills it. Worn glass, curtains, flower boxes and streaks of dirt follow this list,
  // and roses and fallen plaster look for gaps in it, so a window drawn past it would miss all
  // that.
  std::vector<SeenWindow> seen_;
  // Chimneys take it only while it is empty. A style that wants the nest elsewhere sets it before
  // its chimney, or overwrites it afterwards.
  std::optional<Vector3> perch_;  // where storks nest
  // Empty for modern, condo, adobe and machiya. Gutters and Icicles then do nothing, and Draw
  // leaves out the windows in the roof.
  std::optional<Roof> main_;      // where the house has a large one
  std::vector<Roof> over_;        // what stands on it
  // It is kept apart from the roofing, so that the tents show up in the worn roof alone, to which
  // Neglect adds them.
  Shape uneven_;                  // tents over its skylights, where nothing else finds room
  Exterior out_;
};

void HouseDrawing::Shell(const Area& a, float height) {
  Shape& w = out_.walls;
  w.Of(kWall);
  // The front door stands in its doorway; from afar it is painted on.
  const float half = far_ ? 0 : kDoorWidth / 2, left = door_.x - half, right = door_.x + half,
              high = far_ ? 0 : kDoorHeight;
  // The front is drawn in two halves and a piece above the door. From afar half and high are 0:
  // both halves then meet at the middle of the door and leave no gap, and the piece above isn't
  // needed.
  w.Quad({a.left, 0, a.front}, {a.left, height, a.front}, {left, height, a.front}, {left, 0, a.front});
  w.Quad({right, 0, a.front}, {right, height, a.front}, {a.right, height, a.front}, {a.right, 0, a.front});
  if (!far_)
    w.Quad({left, high, a.front}, {left, height, a.front}, {right, height, a.front}, {right, high, a.front});
  w.Quad({a.right, 0, a.back}, {a.right, height, a.back}, {a.left, height, a.back}, {a.left, 0, a.back});
  w.Quad({a.right, 0, a.front}, {a.right, height, a.front}, {a.right, height, a.back}, {a.right, 0, a.back});
  w.Quad({a.left, 0, a.back}, {a.left, height, a.back}, {a.left, height, a.front}, {a.left, 0, a.front});
  // Corner boards, and a belt between storeys.
  w.Of(look_.trim);
  auto Board = [&](const Vector3& min, const Vector3& max) {
    if (far_)
      w.Box(min, max);
    else
      w.SoftBox(min, max, 0.04f);
  };
  constexpr float deep = 0.12f;  // farther out than the siding
  const float wide = look_.corner;
  for (float x : {a.left, a.right}) {
    if (plan_.style == "modern") break;  // which goes on above them
    for (float z : {a.back, a.front}) {
      // A board covers its width on the wall and sticks out 0.12 beyond it on both outer sides.
      // With a corner at -0.15 and a width of 0.24 it runs from -0.27 to 0.09.
      float left = x == a.left ? x - deep : x - wide, low = z == a.back ? z - deep : z - wide;
      Board({left, 0, low}, {left + wide + deep, height, low + wide + deep});
    }
  }
  // The belt stops 1 below the top, so a house of one storey gets none, even with the 0.4 that
  // high eaves add, and one of two storeys gets one.
  for (float y = storeyHeight; y < height - 1; y += storeyHeight) {
    Board({a.left - deep, y - 0.14f, a.back - deep}, {a.right + deep, y + 0.12f, a.front + deep});
  }
}

void HouseDrawing::Plinth() {
  // Three skins lie around the walls: stones at 0.08, siding at 0.05 and the board on top of it at
  // 0.09. The different distances keep them from flickering through one another.
  Area a = area_.Grown(0.08f);
  out_.pillars.Of("#A39A8E").Box({a.left, kLawn, a.back}, {a.right, 0, a.front});
  if (!far_) LayStones(out_.pillars, a, kLawn, 0);
  if (look_.band <= 0) return;
  Area b = area_.Grown(0.05f);
  Shape& s = out_.siding;
  float high = look_.band;
  s.Of(kSiding);
  // In four pieces around the front door.
  float left = door_.x - kDoorWidth / 2 - 0.15f, right = door_.x + kDoorWidth / 2 + 0.15f;
  s.Quad({b.left, 0, b.front}, {b.left, high, b.front}, {left, high, b.front}, {left, 0, b.front});
  s.Quad({right, 0, b.front}, {right, high, b.front}, {b.right, high, b.front}, {b.right, 0, b.front});
  s.Quad({b.right, 0, b.back}, {b.right, high, b.back}, {b.left, high, b.back}, {b.left, 0, b.back});
  s.Quad({b.right, 0, b.front}, {b.right, high, b.front}, {b.right, high, b.back}, {b.right, 0, b.back});
  s.Quad({b.left, 0, b.back}, {b.left, high, b.back}, {b.left, high, b.front}, {b.left, 0, b.front});
  s.Of(kTrim);
  Area t = area_.Grown(0.09f);
  s.Box({t.left, high, t.front - 0.1f}, {left, high + 0.07f, t.front});
  s.Box({right, high, t.front - 0.1f}, {t.right, high + 0.07f, t.front});
  s.Box({t.left, high, t.back}, {t.right, high + 0.07f, t.back + 0.1f});
  s.Box({t.left, high, t.back}, {t.left + 0.1f, high + 0.07f, t.front});
  s.Box({t.right - 0.1f, high, t.back}, {t.right, high + 0.07f, t.front});
}

// As modern houses have it: from the floor to the ceiling, or from a wall as high as that.
Opening Glazed(Opening window, float wall) {
  // Windows narrower than 1 count as 1, so the least width is 1.6.
  window.width = std::max(1.f, window.width) * 1.6f;
  // Sill and height add up to 2.67 whatever the wall is: 0.12 + 2.55 without one, 1.02 + 1.65
  // above a wall of 0.9. The upper edges of all such windows therefore line up.
  window.sill = wall + 0.12f, window.height = 2.55f - wall;
  // Care hangs no flower box below a window that is marked so.
  window.isWhole = true;
  return window;
}

// Larger than from inside, above the siding.
Opening Generous(Opening window, float band, float top) {
  window.width *= 1.15f;
  // It keeps 0.15 above the siding. A band of 0.85 gives a sill of 1, and with the top at 2.65 a
  // height of 1.65; without a band the sill stays at 0.65.
  window.sill = std::max(0.65f, band + 0.15f);
  window.height = top - window.sill;
  return window;
}

void HouseDrawing::AllWindows() {
  for (const WallPiece& wall : walls_) {
    // Walls between rooms don't show, and neither those nor planes bring windows here.
    if (!wall.IsOutside() || wall.kind == WallPiece::Kind::Plane) continue;
    Vector3 at = wall.position;
    float turn = 0;
    if (wall.turn == 0) {
      // A wall of the plan lies at the front or the back, far apart, so any limit between them
      // tells which. The window then moves from the wall's middle out to the skin that Shell has
      // drawn.
      bool front = at.z > 1;
      at.z = front ? area_.front : area_.back;
      turn = front ? 0 : 180;
    } else {
      bool right = at.x > 1;
      at.x = right ? area_.right : area_.left;
      turn = right ? 90 : 270;
    }
    auto openings =
        wall.kind == WallPiece::Kind::Door ? WindowsBesideDoor(wall.length) : WindowsIn(wall.length);
    for (Opening& opening : openings)
      opening = IsModern() ? Glazed(opening, look_.band)
                           : Generous(opening, look_.band, HasHighEaves() ? 2.65f : 2.45f);
    for (const Opening& opening : openings) {
      engine::Quaternion rotation = engine::Quaternion::FromEuler({0, turn, 0});
      // Places along a wall are counted against the local x, hence the minus. Turning the offset
      // along with the wall makes the same line serve all four sides.
      Vector3 place = at + rotation * Vector3{-opening.at, 0, 0};
      bool hidden = std::ranges::any_of(hidden_, [&](const Area& a) {
        return place.x > a.left && place.x < a.right && place.z > a.back && place.z < a.front;
      });
      if (hidden) continue;
      // Windows near the round tower are pushed away from it along their own wall, not dropped.
      // One that is 1.2 wide ends up at least 3.1 + 0.6 = 3.7 from the tower's middle.
      if (tower_) {
        const float clear = 3.1f + opening.width / 2;
        if (turn == 0) place.x = std::min(place.x, tower_->x - clear);
        if (turn == 90) place.z = std::min(place.z, tower_->z - clear);
      }
      // This comes after the shift, since the place that is recorded here is where curtains and
      // boards will later go.
      AddWindow(opening, place, turn);
      if (look_.awnings)
        Awning(place + Vector3{0, opening.sill + opening.height + 0.3f, 0}, turn, opening.width + 0.7f);
      const bool isCut = plan_.style == "farmhouse" && (turn == 0 || place.y < 1);  // by wings and the porch
      if (!look_.shutters || isCut) continue;
      Shape shutters;
      Shutters(shutters, opening, look_.accent, far_);
      out_.windows.Add(shutters, place, turn);
    }
  }
}

// One large pane between slim bars of dark metal; only its inner rim is painted.
void WindowOfMetal(Shape& window, const Opening& o) {
  constexpr float metal = 0.11f, deep = 0.16f, rim = 0.045f, bar = 0.035f;
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height;
  Pane(window, {-half, low}, {half, high}, 0.03f);
  // Four bars around the glass: inner tells how far outside of its rim they begin. Negative values
  // go inwards, so the second call lays its 0.045 over the edge of the glass.
  auto Around = [&](std::string_view material, float inner, float wide, float out) {
    window.Of(material);
    const float left = half + inner, bottom = low - inner, top = high + inner;
    for (float side : {-left - wide, left})
      window.Box({side, bottom - wide, 0}, {side + wide, top + wide, out});
    for (float y : {bottom - wide, top}) window.Box({-left, y, 0}, {left, y + wide, out});
  };
  Around(kAnthracite, 0, metal, deep);
  Around(kFrame, -rim, rim, 0.6f * deep);
  window.Of(kAnthracite);
  // Bars stand between panes, one fewer than there are panes: with 2 panes and a width of 2, the
  // single one stands at 0.
  for (int i = 1; i < o.panes; ++i) {
    const float x = -half + o.width * float(i) / float(o.panes);
    window.Box({x - bar, low, 0.02f}, {x + bar, high, 0.09f});
  }
}

void HouseDrawing::AddWindow(const Opening& opening, const Vector3& at, float turn) {
  Shape window;
  if (IsModern() && !far_)
    WindowOfMetal(window, opening);
  else
    Window(window, opening, kFrame, far_);
  out_.windows.Add(window, at, turn);
  // Windows from afar are recorded as well, although what reads the list runs for near houses.
  seen_.push_back({opening, at, turn});
}

// Striped cloth over a window or a door; its upper edge lies at the wall.
void HouseDrawing::Awning(const Vector3& at, float turn, float wide) {
  constexpr float out = 0.95f, drop = 0.5f, hem = 0.2f;
  // The last bit makes the number odd, so that both ends have the accent's colour: 2.5 / 0.36
  // gives 6 and then 7. From afar one stripe, which is again the accent, is enough.
  const int stripes = far_ ? 1 : std::max(3, int(wide / 0.36f) | 1);
  Shape cloth;
  for (int i = 0; i < stripes; ++i) {
    const float left = wide * (float(i) / float(stripes) - 0.5f), right = left + wide / float(stripes);
    const std::vector<Vector3> slope{{left, 0, 0}, {right, 0, 0}, {right, -drop, out}, {left, -drop, out}},
        edge{{left, -drop, out}, {right, -drop, out}, {right, -drop - hem, out}, {left, -drop - hem, out}};
    cloth.Of(i % 2 ? kTrim : look_.accent);
    FaceToward(cloth, slope, {0, 1, 0});
    FaceToward(cloth, edge, {0, 0, 1});
    // The underside is left out from afar, where one looks from above.
    if (far_) continue;
    FaceToward(cloth, slope, {0, -1, 0});
    FaceToward(cloth, edge, {0, 0, -1});
  }
  // Two triangles close the sides, drawn for both views. They take the colour of the last stripe,
  // which is the accent because the number is odd.
  for (float side : {-wide / 2, wide / 2})
    for (float way : {-1.f, 1.f})
      FaceToward(cloth, {{side, 0, 0}, {side, -drop, out}, {side, -drop, 0}}, {way, 0, 0});
  out_.pillars.Add(cloth, at, turn);
}

// As wide at its foot as at its top, of large stones.
void HouseDrawing::StoneChimney(const Area& foot, float top) {
  constexpr float piece = 1;
  // A style with two chimneys gets its nest on the first, and one that has chosen another place
  // keeps it.
  if (!perch_) perch_ = {foot.MiddleX(), top, foot.MiddleZ()};
  Shape& all = out_.pillars;
  // It is built of boxes up to 1 high instead of a single tall one. The last is cut at the top, so
  // a chimney may have any height.
  for (float low = kLawn; low < top; low += piece)  // as it leans, its stones stay on it
    all.Of("#9D8E7B").Box({foot.left, low, foot.back}, {foot.right, std::min(low + piece, top), foot.front});
  all.Of(kTrim).SoftBox({foot.left - 0.12f, top, foot.back - 0.12f},
                        {foot.right + 0.12f, top + 0.18f, foot.front + 0.12f}, 0.05f);
  all.Of("#8C4F3E").Box({foot.MiddleX() - 0.2f, top + 0.18f, foot.MiddleZ() - 0.2f},
                        {foot.MiddleX() + 0.2f, top + 0.5f, foot.MiddleZ() + 0.2f});
  if (!far_) LayStones(all, foot, kLawn, top, {.row = 0.34f});
}

void HouseDrawing::BrickChimney(const Vector3& foot, float height) {
  constexpr float half = 0.45f, deep = 0.35f;
  if (!perch_) perch_ = foot + Vector3{0, height, 0};
  Chimney(out_.roofing, foot, height);
  // Bricks cover the upper 60 percent. With the foot at 7 and a height of 3.2 they go from 8.28 to
  // 10.2; below that the chimney stands in the roof.
  if (!far_)
    LayStones(out_.roofing, {foot.x - half, foot.z - deep, foot.x + half, foot.z + deep},
              foot.y + 0.4f * height, foot.y + height, kBricks);
}

void HouseDrawing::DoorFrame() {
  Shape frame;
  float half = kDoorWidth / 2;
  frame.Of(kTrim).Box({-half - 0.16f, 0, 0}, {-half, kDoorHeight, 0.1f});
  frame.Box({half, 0, 0}, {half + 0.16f, kDoorHeight, 0.1f});
  frame.Box({-half - 0.22f, kDoorHeight, 0}, {half + 0.22f, kDoorHeight + 0.2f, 0.14f});
  // From afar the door itself belongs to the house.
  if (far_) {
    frame.Of(look_.accent).Box({-half, 0, 0}, {half, kDoorHeight, 0.05f});
  } else {
    // It is negative, -0.15: the sides of the doorway run back from the outer skin to the plane
    // where the door stands. Without them one would look between wall and door.
    const float deep = houseDepth - area_.front;
    for (float side : {-half, half})
      FaceToward(frame, {{side, 0, 0}, {side, kDoorHeight, 0}, {side, kDoorHeight, deep}, {side, 0, deep}},
                 {-side, 0, 0});
    FaceToward(frame,
               {{-half, kDoorHeight, 0},
                {half, kDoorHeight, 0},
                {half, kDoorHeight, deep},
                {-half, kDoorHeight, deep}},
               {0, -1, 0});
    frame.Of("#5A4438");  // a dark hall, should the door be away
    FaceToward(frame,
               {{-half, 0, deep - 0.1f},
                {half, 0, deep - 0.1f},
                {half, kDoorHeight, deep - 0.1f},
                {-half, kDoorHeight, deep - 0.1f}},
               {0, 0, 1});
  }
  out_.windows.Add(frame, {door_.x, 0, area_.front});
}

// A near house gets two posts at the same foot, a good one and an old one, in shapes of their own,
// so that either can be shown without the other.
void HouseDrawing::AddPost(const Vector3& foot, float height) {
  PorchPost(far_ ? out_.pillars : out_.porch, foot, height, look_.post, kTrim, far_);
  if (far_) return;
  constexpr float leans = 5;  // its top is below the roof
  Shape old;
  // The old post is built at the origin and placed afterwards, so that it tips around its foot and
  // not around the corner of the house.
  PorchPost(old, {}, height, look_.post, kOldTrim, far_);
  // Neighbours lean to different sides by whether their rounded x is odd. For negative odd numbers
  // the remainder is -1, which counts as true as well.
  const bool isOther = int(std::lround(foot.x)) % 2;
  out_.oldPorch.Add(old,
                    engine::Placement(foot, engine::Quaternion::FromEuler({0, 0, isOther ? leans : -leans}),
                                      Vector3::One()));
}

void HouseDrawing::AddRailing(const Vector3& from, const Vector3& to) {
  Railing(far_ ? out_.pillars : out_.porch, from, to, kTrim, far_);
  if (!far_) out_.oldPorch.Add(BrokenRailing(from, to, kOldTrim));
}

void HouseDrawing::Porch(const Area& floor, float eave, bool railing) {
  Shape& p = out_.pillars;
  p.Of("#A39A8E").Box({floor.left + 0.1f, kLawn, floor.back},
                      {floor.right - 0.1f, -0.12f, floor.front - 0.1f});
  if (!far_)
    LayStones(p, Area{floor.left + 0.1f, floor.back, floor.right - 0.1f, floor.front - 0.1f}, kLawn, -0.12f);
  // This has to happen before Planting, which would otherwise set bushes into the porch.
  before_.push_back(floor);
  p.Of(kPorchFloor).Box({floor.left, -0.12f, floor.back}, {floor.right, 0, floor.front});
  constexpr float steps = 1.7f;
  Steps(p, {door_.x, 0, floor.front}, steps, -kLawn, "#BFB5A6");
  // It may only move outwards: a shallow porch leaves the first value as it is.
  stepsEnd_ = std::max(stepsEnd_, floor.front + 0.6f);
  float z = floor.front - 0.3f;
  std::vector<float> posts{floor.left + 0.3f, floor.right - 0.3f};
  // One comes from the driveway's side, where a post close to the door would hide it.
  for (float x : {door_.x - steps / 2 - 0.2f, door_.x + steps / 2 + 0.8f}) {
    // Next to a corner a second post would stand too close to the first, so a narrow porch keeps
    // the two at its ends.
    if (x > floor.left + 1 && x < floor.right - 1.45f) posts.push_back(x);
  }
  // Railings go from one post to the next, which needs them in order from left to right.
  std::ranges::sort(posts);
  for (float x : posts) AddPost({x, 0, z}, eave);
  p.Of(kTrim).Box({floor.left + 0.1f, eave - 0.02f, z - 0.13f},
                  {floor.right - 0.1f, eave + 0.22f, z + 0.13f});
  if (!railing) return;
  constexpr float newel = 0.08f, open = steps / 2 + 0.2f;
  // A span is cut at the steps into what lies left of them and what lies right. For a span beside
  // the steps one of the two comes out negative, and the test for 1.3 drops it. Between posts at
  // 1.05 left and 1.65 right of the door, 0 and 0.6 are left, so the way in stays open.
  for (size_t i = 1; i < posts.size(); ++i)
    for (const auto& [from, to] : {std::pair{posts[i - 1], std::min(posts[i], door_.x - open)},
                                   {std::max(posts[i - 1], door_.x + open), posts[i]}}) {
      if (to - from < 1.3f) continue;
      AddRailing({from, 0, z}, {to, 0, z});
      // Where the railing was cut there is no post to hold it. Ends at posts are found by equal
      // numbers, as std::min and std::max pass them on unchanged.
      for (float x : {from, to})  // where it ends beside the steps
        if (std::ranges::find(posts, x) == posts.end() && !far_)
          p.Of(kTrim).SoftBox({x - newel, 0, z - newel}, {x + newel, 1.05f, z + newel}, 0.03f);
    }
  // The two ends of the porch get a railing as well, from the wall to the outer posts.
  for (float x : {floor.left + 0.3f, floor.right - 0.3f}) AddRailing({x, 0, floor.back}, {x, 0, z});
}

void HouseDrawing::GableWindow(float x, float y, float z, float turn) {
  // A sill of 0 means that y is the lower edge of the window itself, not the floor of a storey.
  AddWindow({0.9f, 0.9f, 0, 2}, {x, y, z}, turn);
}

// Below the roof, in the walls at its ends.
void HouseDrawing::AtticWindows(const Roof& roof) {
  for (const auto& [x, turn] : {std::pair{area_.left, 270.f}, {area_.right, 90.f}})
    GableWindow(x, roof.eave + 0.55f, area_.MiddleZ(), turn);
}

// Without an eave of its own, its edge goes on where that of the main roof ends. Returns where it rests.
float HouseDrawing::AddGable(Roof roof) {
  constexpr float high = 0.12f, deep = 0.1f;
  roof.isThick = !far_;
  // The roof falls by its slope times its overhang on the way out. Resting that much above the
  // main roof's edge, it ends level with it: with a slope of 0.5 and an overhang of 0.4 it rests
  // 0.2 higher. MainRoof has to have been called before.
  if (roof.eave == 0) roof.eave = main_->Edge() + roof.Slope() * roof.overhang;
  // The gable's triangle goes where its material lives, so that it is painted and peels together
  // with the walls or with the siding.
  GableRoof(out_.roofing, roof.gable == kWall ? out_.walls : out_.siding, roof);
  // Shade lays boards into the valleys of these roofs, and Icicles hangs nothing where one of them
  // covers the eaves.
  over_.push_back(roof);
  const Area& a = roof.area;
  if (!far_)  // a board between gable and wall
    out_.siding.Of(kTrim).SoftBox({a.left, roof.eave - high, a.front - deep},
                                  {a.right, roof.eave + high, a.front + deep}, 0.03f);
  return roof.eave;
}

// A little house on the roof; its ridge runs back until the roof swallows it. Towns are seen from behind,
// too, where a high one would hover over the ridge.
void HouseDrawing::Dormer(float x, float z, float y, float width, const Roof& main) {
  // From near the walls shrink where room is short, so that the dormer's ridge stays at least 0.1
  // below the main one: y, wall and rise then add up to that. From afar they are 0.8 in any case.
  const float rise = width * (far_ ? 0.34f : 0.42f), hangs = far_ ? 0.08f : 0.2f,
              wall = far_ ? 0.8f : std::min(1.15f, main.Ridge() - y - rise - 0.1f);
  // It reaches back until the slope has climbed as high as the dormer, and 0.3 farther, so that
  // its end is buried. A wall of 1 and a rise of 0.8 on a slope of 0.5 need 3.6 + 0.3. Taking half
  // the depth supposes a ridge along x.
  float slope = main.rise / (main.area.Depth() / 2), back = z - (wall + rise) / slope - 0.3f;
  out_.siding.Of(kSiding);
  float half = width / 2;
  Shape& s = out_.siding;
  s.Quad({x - half, y, z}, {x - half, y + wall, z}, {x + half, y + wall, z}, {x + half, y, z});
  for (float side : {-half, half})
    FaceToward(s,
               {{x + side, y, z}, {x + side, y + wall, z}, {x + side, y + wall, back}, {x + side, y, back}},
               {side, 0, 0});
  AddGable({.area = {x - half, back, x + half, z},
            .eave = y + wall,
            .rise = rise,
            .alongX = false,
            .overhang = hangs,
            .gableOverhang = hangs});
  const float sill = far_ ? 0.15f : 0.26f;  // snow covers it
  AddWindow({width * 0.58f, wall - sill - 0.1f, sill, 2}, {x, y, z});
}

void HouseDrawing::Craftsman() {
  // It has to be a reference: the overhangs set below have to reach the stored roof before
  // AddGable asks for its edge.
  Roof& roof = MainRoof(2.6f);
  roof.overhang = 0.8f;
  roof.gableOverhang = 0.7f;
  GableRoof(out_.roofing, out_.walls, roof);
  AtticWindows(roof);
  const Area porch{0.75f, area_.front, 6.95f, area_.front + 2.5f};
  // Set before the chimney further down, which would otherwise take the nest.
  perch_ = {porch.MiddleX(), 5, porch.front - 1};
  // The gable comes before the porch, since its posts need to know how high the roof rests. The
  // beam above them then lies just below it.
  const float eave = AddGable({.area = {porch.left, 9, porch.right, porch.front},
                               .eave = 0,
                               .rise = 1.75f,
                               .alongX = false,
                               .overhang = 0.45f,
                               .gableOverhang = 0.45f,
                               .gable = kWall});  // in the sun, where one sees new paint first
  Porch(porch, eave - 0.2f);
  GableWindow(porch.MiddleX(), eave + 0.4f, porch.front, 0);
  Dormer(8.7f, 11.2f, 3.9f, 2.3f, roof);
  BrickChimney({area_.right - 1.2f, 3, 4.2f}, 3.9f);
}

// Where a part of the house stands out at the front.
void HouseDrawing::CornerBoards(const Area& a, float low, float high) {
  constexpr float wide = 0.22f, deep = 0.1f;
  if (far_) return;
  // Boards stand at the two front corners alone, as the back ones of such a part lie in the house.
  for (float x : {a.left - deep, a.right + deep - wide})
    out_.walls.Of(look_.trim)
        .SoftBox({x, low, a.front + deep - wide}, {x + wide, high, a.front + deep}, 0.04f);
}

// Where a room is a little larger than the house, below a gable.
void HouseDrawing::Bay(const Area& bay, float eave) {
  // The windows that the plan has in this wall would lie behind the bay. AllWindows runs later and
  // leaves them out, so the style has to add one to the bay itself.
  hidden_.push_back({bay.left, houseDepth - 1, bay.right, houseDepth + 2});
  Shape& w = out_.walls;
  w.Of(kWall);
  // A front and two sides are enough: the back is open towards the house, and the roof closes it
  // above.
  w.Quad({bay.left, 0, bay.front}, {bay.left, eave, bay.front}, {bay.right, eave, bay.front},
         {bay.right, 0, bay.front});
  for (float x : {bay.left, bay.right})
    FaceToward(w, {{x, 0, bay.back}, {x, eave, bay.back}, {x, eave, bay.front}, {x, 0, bay.front}},
               {x - bay.MiddleX(), 0, 0});
  CornerBoards(bay, 0, eave);
  const float high = look_.band;
  out_.pillars.Of("#A39A8E").Box({bay.left - 0.05f, kLawn, bay.back},
                                 {bay.right + 0.05f, 0, bay.front + 0.05f});
  if (!far_) LayStones(out_.pillars, Area{bay.left, bay.back, bay.right, bay.front}.Grown(0.05f), kLawn, 0);
  before_.push_back(bay);
  out_.siding.Of(kSiding).Box({bay.left - 0.05f, 0, bay.back}, {bay.right + 0.05f, high, bay.front + 0.05f});
  out_.siding.Of(kTrim).Box({bay.left - 0.09f, high, bay.back},
                            {bay.right + 0.09f, high + 0.07f, bay.front + 0.09f});
}

// Low and long, its roof hipped, with a chimney of field stones at its end.
void HouseDrawing::Ranch() {
  Roof& main = MainRoof(2.1f);
  main.overhang = 0.9f;
  // Hips change more than the roof: Shade darkens all four walls instead of two, and gutters and
  // icicles follow its edges to the corners.
  main.isHipped = true;
  HipRoof(out_.roofing, main);
  // Without this the nest would sit on the chimney below.
  perch_ = {8.1f, 4.8f, area_.front};
  StoneChimney({area_.right, 5.2f, area_.right + 0.6f, 6.8f}, 5.6f);
  const Area porch{door_.x - 1.9f, area_.front, area_.right, area_.front + 1.8f};
  const float eave = AddGable({.area = {porch.left, 9.5f, porch.right, porch.front},
                               .eave = 0,
                               .rise = 0.64f,  // so that the ridge beside it goes on to its corner
                               .alongX = false,
                               .overhang = 0.35f,
                               .gableOverhang = 0.4f});
  Porch(porch, eave - 0.2f, false);
  const Area bay{6, area_.front, 10.2f, area_.front + 1.2f};
  // AddGable runs first and returns the height at which it rests, which is how high the bay's
  // walls have to go.
  Bay(bay, AddGable({.area = {bay.left, 8, bay.right, bay.front},
                     .eave = 0,
                     .rise = 1.6f,
                     .alongX = false,
                     .overhang = 0.45f,
                     .gableOverhang = 0.4f}));
  // This window goes in by hand, as Bay has just hidden the ones of the wall behind it.
  AddWindow({2.7f, 1.75f, 1, 3}, {bay.MiddleX(), 0, bay.front});
}

void HouseDrawing::Colonial() {
  Roof& roof = MainRoof(2.9f);
  roof.overhang = 0.45f;
  roof.gableOverhang = 0.3f;
  GableRoof(out_.roofing, out_.walls, roof);
  AtticWindows(roof);
  Area porch{door_.x - 1.7f, area_.front, door_.x + 1.7f, area_.front + 1.9f};
  Porch(porch, 2.6f, false);
  // This eave is given, not taken from the main roof: the porch lies a storey below it.
  AddGable({.area = {porch.left, area_.front - 0.2f, porch.right, porch.front},
            .eave = 2.8f,
            .rise = 1.0f,
            .alongX = false,
            .overhang = 0.25f,
            .gableOverhang = 0.2f});
  // From afar they are narrower, and Dormer also draws them lower, with walls of a fixed height.
  for (float x : {2.4f, 5.5f, 8.6f}) Dormer(x, 11.1f, 6.7f, far_ ? 1.6f : 1.9f, roof);
  BrickChimney({0.7f, 7, 6}, 3.2f);
  BrickChimney({width_ - 0.7f, 7, 6}, 3.2f);
}

void HouseDrawing::Victorian() {
  // The ridge runs from the street to the back, so a gable looks at the street. Dormers and the
  // boards in valleys suppose the other direction and aren't used here.
  Roof& roof = MainRoof(4.0f, false);
  roof.overhang = 0.4f;
  roof.gableOverhang = 0.45f;
  roof.gable = kSiding;  // it has no other
  GableRoof(out_.roofing, out_.siding, roof);
  GableWindow(width_ / 2 - 0.9f, 6.7f, area_.front, 0);
  // The round tower that makes it a castle.
  Vector3 tower{width_ - 0.5f, 0, area_.front - 0.5f};
  constexpr float radius = kTowerRadius, high = 7.4f;
  // AllWindows moves windows away from this point, Icicles keeps clear of it, and WornWalls lets
  // paint peel from its round wall.
  tower_ = tower;
  before_.push_back({tower.x - radius, tower.z, tower.x + radius, tower.z + radius});
  hidden_.push_back({tower.x - 2.3f, tower.z - 2.2f, tower.x + 3, tower.z + 3});
  over_.push_back({.area = hidden_.back().Grown(2.8f), .eave = high});
  int sides = far_ ? 8 : 16;
  // WrapTexture works on a single part, so each piece is turned in a fresh shape where that part
  // is the first, and joins the others afterwards.
  auto AddRound = [&](Shape& all, std::string_view material, std::span<const Vector2> profile, float wide) {
    Shape round;
    round.Of(material).Lathe(tower, profile, sides);
    WrapTexture(round.parts[0], tower, wide);
    all.Add(round);
  };
  AddRound(out_.walls, kWall, std::array<Vector2, 2>{{{radius, 0}, {radius, high}}}, radius);
  out_.walls.Of(kTrim).Lathe(
      tower,
      std::array<Vector2, 4>{
          {{radius, high - 0.3f}, {radius + 0.15f, high - 0.15f}, {radius + 0.15f, high}, {0, high}}},
      sides);
  out_.walls.Lathe(tower,
                   std::array<Vector2, 4>{
                       {{radius, 2.95f}, {radius + 0.08f, 2.95f}, {radius + 0.08f, 3.2f}, {radius, 3.2f}}},
                   sides);
  out_.pillars.Of("#A39A8E").Lathe(tower + Vector3{0, kLawn, 0},
                                   std::array<Vector2, 2>{{{radius + 0.08f, 0}, {radius + 0.08f, -kLawn}}},
                                   sides);
  AddRound(out_.roofing, kRoof,
           std::array<Vector2, 3>{
               {{radius + 0.45f, high - 0.05f}, {radius * 0.55f, high + 1.9f}, {0, high + 3.6f}}},
           radius + 0.45f);
  out_.roofing.Of(kTrim).Lathe(
      tower, std::array<Vector2, 2>{{{0, high - 0.02f}, {radius + 0.45f, high - 0.05f}}}, sides);
  out_.roofing.Of("#E9B949").Ball(tower + Vector3{0, high + 3.7f, 0}, {0.14f, 0.2f, 0.14f}, 6);
  for (float floor : {0.f, 3.1f}) {
    for (float turn : {-16.f, 34.f, 84.f}) {
      // With 16 sides the middle of a facet lies at 0.981 of the radius, so a window at 0.985 sits
      // just in front of it.
      const engine::Quaternion rotation = engine::Quaternion::FromEuler({0, turn, 0});
      AddWindow({0.85f, 1.5f, 0.9f, 1},
                tower + rotation * Vector3{0, 0, radius * 0.985f} + Vector3{0, floor, 0}, turn);
    }
  }
  for (int i = 0; i < sides && !far_; ++i) {  // brackets below its roof
    Shape bracket;
    bracket.Of(kTrim).Box({-0.07f, high - 0.62f, radius - 0.05f}, {0.07f, high - 0.3f, radius + 0.14f});
    // Half a step more puts a bracket in the middle of a facet: the first at 11.25 degrees with 16
    // sides, the next 22.5 farther.
    out_.walls.Add(bracket, tower, 360 * (float(i) + 0.5f) / float(sides));
  }
  // It ends 0.1 inside of the tower, so that no gap shows between its straight edge and the round
  // wall.
  Area porch{area_.left, area_.front, tower.x - radius + 0.1f, area_.front + 2.0f};
  Porch(porch, 2.5f);
  LeanRoof(out_.roofing, {.area = porch,
                          .eave = 2.68f,
                          .rise = 0.75f,
                          .overhang = 0.3f,
                          .gableOverhang = 0.15f,
                          .isThick = !far_});
  BrickChimney({1.6f, 7, 3.4f}, 3.6f);
  if (far_) return;
  DressGable(roof);
  // Little balls in a row below the beam of the porch, 0.3 apart; they start far enough inside not
  // to hang beside the corner posts.
  for (float x = porch.left + 0.45f; x < porch.right - 0.3f; x += 0.3f) {
    out_.pillars.Of(kTrim).Ball({x, 2.45f, porch.front - 0.3f}, {0.12f, 0.12f, 0.04f}, 6);
  }
}

void HouseDrawing::Farmhouse() {
  Roof roof = MainRoof(2.7f);
  GableRoof(out_.roofing, out_.walls, roof);
  AtticWindows(roof);
  for (float x : {4.f, 11.f}) {
    Area wing{x - 2.3f, 6, x + 2.3f, area_.front + 0.35f};
    Shape& w = out_.walls;
    // The upper storey stands 0.35 farther out than the wall below. Only this front slice is
    // needed, as what lies behind is covered by the house.
    w.Of(kWall).Box({wing.left, 3, wing.front - 0.4f}, {wing.right, 6, wing.front});
    CornerBoards(wing, 3, 6);
    AddGable(
        {.area = wing, .eave = 0, .rise = 2.3f, .alongX = false, .overhang = 0.4f, .gableOverhang = 0.4f});
    GableWindow(x, 6.35f, wing.front, 0);
    hidden_.push_back({wing.left, 12, wing.right, 12.2f});
    // The number 3.65 is a sill counted from the ground, so place.y is 0 although the window is
    // upstairs. Care therefore adds sill and place to tell the storeys apart.
    AddWindow({2.1f, 1.75f, 3.65f, 2}, {x, 0, wing.front});
  }
  hidden_.clear();
  // The porch runs round the corner, narrow and high enough to show doors and windows.
  constexpr float deep = 1.6f, eave = 2.65f;
  // The front part includes the corner, so the piece along the side that follows has to reach from
  // there to the back and no farther.
  Area porch{area_.left, area_.front, area_.right + deep, area_.front + deep};
  Porch(porch, eave);
  Shape& p = out_.pillars;
  float side = area_.right + deep, back = 4;
  p.Of("#A39A8E").Box({area_.right, kLawn, back}, {side - 0.1f, -0.12f, area_.front});
  if (!far_) LayStones(p, {side - 0.1f, kLawn, back}, {0, 0, area_.front - back}, -kLawn - 0.12f, {1, 0, 0});
  p.Of(kPorchFloor).Box({area_.right, -0.12f, back}, {side, 0, area_.front});
  for (float z : {back + 0.3f, 8.2f}) AddPost({side - 0.3f, 0, z}, eave);
  AddRailing({side - 0.3f, 0, back + 0.3f}, {side - 0.3f, 0, 8.2f});
  AddRailing({side - 0.3f, 0, 8.2f}, {side - 0.3f, 0, porch.front - 0.3f});
  p.Of(kTrim).Box({side - 0.43f, eave - 0.02f, back}, {side - 0.17f, eave + 0.22f, porch.front - 0.3f});
  constexpr float low = eave + 0.3f, high = 3.45f, out = 0.25f;
  // The list free tells for each edge, beginning with that from the first corner to the second,
  // whether it hangs in the open. Edges at the wall and at the hip where both slopes meet are not
  // free.
  auto Slope = [&](const std::vector<Vector3>& corners, const std::vector<bool>& free) {
    if (far_)
      Slab(out_.roofing, corners, 0.14f, kRoof, kTrim);
    else
      ThickRoof(out_.roofing, corners, free);
  };
  // Both slopes climb 0.5 over a way of 1.85 and share the line from the outer corner to the
  // corner of the house. Their corners there have to stay equal, or the hip would gape.
  Slope({{area_.left - 0.3f, low, porch.front + out},
         {side + out, low, porch.front + out},
         {area_.right, high, area_.front},
         {area_.left - 0.3f, high, area_.front}},
        {true, false, false, true});
  Slope({{side + out, low, porch.front + out},
         {side + out, low, back - 0.2f},
         {area_.right, high, back - 0.2f},
         {area_.right, high, area_.front}},
        {true, true, false, false});
  BrickChimney({7.5f, 6.5f, 5}, 3.4f);
}

// Round shingles in two tones above a belt with dentils, and a sunrise between the boards of its edge.
void HouseDrawing::DressGable(const Roof& roof) {
  constexpr float row = 0.36f, wide = 0.46f, low = 0.12f;
  const float middle = area_.MiddleX(), half = area_.Width() / 2, wall = area_.front;
  // The gable is a triangle: half as wide as the house at the eave and 0 at the ridge. Halfway up
  // its rise this gives a quarter of the width.
  auto HalfAt = [&](float y) { return half * (roof.Ridge() - y) / roof.rise; };
  Shape& all = out_.pillars;
  FaceToward(all.Of("#8F668C"),
             {{middle - half, roof.eave, wall + 0.012f},
              {middle + half, roof.eave, wall + 0.012f},
              {middle, roof.Ridge(), wall + 0.012f}},
             {0, 0, 1});
  int number = 0;
  for (float y = roof.eave + low + 0.3f; y < roof.Ridge() - 0.5f; y += row) {
    // Rows are shifted by half a shingle by turns. What fits is judged at the upper edge of a row,
    // where the gable is narrowest, with 0.1 left for the board along the roof.
    const float shift = ++number % 2 ? 0 : wide / 2, free = HalfAt(y + row) - 0.1f;
    for (float x = shift - wide * std::floor(half / wide); x < half; x += wide) {
      if (std::abs(x) + wide / 2 > free) continue;
      all.Of(number % 2 ? "#B48AAE" : "#A67CA2");
      std::vector<Vector3> shingle{{middle + x - wide / 2, y + row, wall + 0.015f},
                                   {middle + x + wide / 2, y + row, wall + 0.015f}};
      // Five points from right to left, 45 degrees apart, round off the lower edge. It hangs to
      // 0.11 below y, where the row beneath ends, and stands 0.035 farther out, so that it covers
      // that row's upper edge.
      for (int i = 0; i <= 4; ++i) {
        const float angle = 0.7854f * float(i);
        shingle.push_back(
            {middle + x + 0.47f * wide * std::cos(angle), y + 0.05f - 0.16f * std::sin(angle), wall + 0.05f});
      }
      FaceToward(all, shingle, {0, 0, 1});
    }
  }
  all.Of(kTrim).SoftBox({area_.left, roof.eave + low - 0.12f, wall},
                        {area_.right, roof.eave + low + 0.14f, wall + 0.14f}, 0.04f);
  for (float x = area_.left + 0.3f; x < area_.right; x += 0.5f)
    all.Box({x - 0.09f, roof.eave + low - 0.3f, wall}, {x + 0.09f, roof.eave + low - 0.1f, wall + 0.1f});
  const float edge = wall + roof.gableOverhang - 0.08f, beam = roof.Ridge() - 1.25f;
  const Vector3 sun{middle, beam, edge};
  all.Beam({middle - HalfAt(beam), beam, edge}, {middle + HalfAt(beam), beam, edge}, 0.12f, 0.16f);
  for (int ray = 1; ray < 8; ++ray) {
    // Rays end on a line parallel to the roof and 0.05 below its edge: 1.2 above the beam in the
    // middle, and lower by the slope towards the sides. A ray straight up is 1.2 long, flat ones
    // get what room there is.
    const float angle = 3.1416f * float(ray) / 8, slope = roof.rise / half,
                reach = 1.2f / (std::sin(angle) + slope * std::abs(std::cos(angle)));
    all.Beam(sun, sun + Vector3{std::cos(angle), std::sin(angle), 0} * reach, 0.06f, 0.07f);
  }
  all.Of("#F4C65A").Ball(sun + Vector3{0, 0.06f, 0.04f}, {0.26f, 0.26f, 0.08f}, 12);
  for (float side : {-1.f, 1.f}) {  // brackets carry its ends
    const Vector3 foot{middle + side * (half - 0.14f), roof.eave - 0.9f, wall};
    all.Of(kTrim).Beam(foot, foot + Vector3{0, 1, roof.gableOverhang}, 0.14f, 0.16f);
  }
}

// Whatever a flat roof is made of, it lies there in long strips, with seams between them. Its edges are
// smooth.
void HouseDrawing::LayInStrips() {
  constexpr float row = 0.155f;  // of the texture, where each has nothing but its sides
  // It has to come after all roofing of the house, as it goes over what is there by then. Reading
  // places and writing texture coordinates don't disturb each other.
  for (Part& part : out_.roofing.parts)
    for (size_t i = 0; i < part.corners.size() && part.material == kRoof; ++i) {
      // The remainder leads back to the first corner of the triangle, since all three have to
      // agree on whether it is an edge.
      const bool isEdge = IsNarrow(&part.corners[i - i % 3]);
      // Along the house the texture stays in one row, and across it follows z, so seams run from
      // left to right. On narrow faces all corners get the same point, which leaves a single tone.
      part.corners[i].uv = {isEdge ? row : part.corners[i].position.z / kTextureSpan, row};
    }
}

// Two wings spread from a wall of stones, with glass below the higher one.
void HouseDrawing::Modern() {
  constexpr float split = 8.3f, thick = 0.3f, over = 0.7f, inner = 0.35f;
  struct Wing {
    Area area;
    float atLeft, atRight;  // how high its roof is

    // The height runs evenly from one side to the other and goes on beyond them, which gives the
    // overhangs their height. The higher wing falls from 6 to 4.4, the lower one climbs from 3.5
    // to 4.5.
    float At(float x) const { return atLeft + (atRight - atLeft) * (x - area.left) / area.Width(); }
  };
  // The walls go on above height_ to slanted roofs, so level strips of shade there would cross
  // them. The sloping ones further down take their place.
  eave_ = 0;
  const Wing high{{area_.left, area_.back, split, area_.front}, 6, 4.4f},
      low{{split, area_.back, area_.right, area_.front}, 3.5f, 4.5f};
  Shape& w = out_.walls;
  for (const Wing* wing : {&low, &high}) {
    const Area& a = wing->area;
    w.Of(kWall);
    for (float z : {a.back, a.front})
      FaceToward(w,
                 {{a.left, 3, z},
                  {a.left, wing->atLeft - thick, z},
                  {a.right, wing->atRight - thick, z},
                  {a.right, 3, z}},
                 {0, 0, z - a.MiddleZ()});
    for (float x : {a.left, a.right})
      FaceToward(w,
                 {{x, 3, a.back},
                  {x, wing->At(x) - thick, a.back},
                  {x, wing->At(x) - thick, a.front},
                  {x, 3, a.front}},
                 {x - a.MiddleX(), 0, 0});
    // At the outer ends both roofs reach 0.7 over the walls. Where the wings meet, the higher one
    // hangs 0.35 over the lower, which itself begins right at that wall.
    const float left = a.left - (wing == &high ? over : 0), right = a.right + (wing == &high ? inner : over);
    const std::vector<Vector3> top{{left, wing->At(left), a.front + over},
                                   {right, wing->At(right), a.front + over},
                                   {right, wing->At(right), a.back - over},
                                   {left, wing->At(left), a.back - over}};
    if (far_)
      Slab(out_.roofing, top, thick, kRoof, look_.trim);
    else
      ThickRoof(out_.roofing, top, {true, true, true, true}, kRoof, look_.trim);
    constexpr std::array rafters = {0.2f,  2.72f, 5.18f, 7.7f, 10.3f,
                                    11.6f, 12.9f, 14.2f, 15.5f};  // between windows
    for (float x : rafters) {
      // One list serves both wings; each takes the rafters within its own walls, and a narrower
      // house leaves out those beyond its end.
      if (far_ || x < a.left || x > a.right) continue;
      const float y = wing->At(x) - 0.66f;
      out_.siding.Of(kCedar).Beam({x, y, a.front}, {x, y, a.front + over - 0.12f}, 0.2f, 0.24f);
    }
    constexpr float sheet = 1, seam = 0.05f;
    // Rounding up to a whole number puts the seams at the same z on both wings, a sheet of 1
    // apart.
    for (float z = std::ceil(a.back - over + 0.3f); z < a.front + over - 0.2f && !far_; z += sheet)
      out_.roofing.Of(kRoof).Beam({left + 0.1f, wing->At(left + 0.1f) + seam, z},
                                  {right - 0.1f, wing->At(right - 0.1f) + seam, z}, seam, 2 * seam);
  }
  if (!far_) {
    constexpr float out = 0.03f, below = 1.3f;
    const Vector3 down{0, -below, 0};
    auto Under = [&](const Vector3& from, const Vector3& to) {
      SoftStrip(out_.shade, from, to, to + down, from + down);
    };
    const float end = low.atRight - thick;
    Under({area_.right + out, end, area_.front}, {area_.right + out, end, area_.back});
    Under({area_.left, high.atLeft - thick, area_.front + out},
          {split, high.atRight - thick, area_.front + out});
    for (const auto& [z, tall] : {std::pair{0.4f, 2.3f}, {6.f, 2.9f}, {11.5f, 2.5f}}) Cypress(z, tall);
  }
  if (!far_) {  // the higher roof shades the lower one
    constexpr float lift = 0.04f, wide = 2.6f;
    const float front = area_.front + over, back = area_.back - over, end = split + wide;
    // The strip follows the lower roof, so its two ends have different heights. It is dark at the
    // wall and gone 2.6 beside it.
    SoftStrip(out_.shade, {split, low.At(split) + lift, front}, {split, low.At(split) + lift, back},
              {end, low.At(end) + lift, back}, {end, low.At(end) + lift, front});
  }
  // The windows get lower with the roof above them: from a common sill of 3.4 they reach 5.1, 4.65
  // and 4.2.
  for (const auto& [x, tall] : {std::pair{1.5f, 1.7f}, {3.95f, 1.25f}, {6.4f, 0.8f}})
    AddWindow({2.05f, tall, 3.4f, 2}, {x, 0, area_.front});
  StoneChimney({split, area_.front - 1.2f, split + 1.1f, area_.front + 0.5f}, 6.3f);
  for (float x : {10.4f, 12.4f, 14.4f}) {  // the sun heats its water
    const float front = 6.4f, back = 4;
    // A panel that would stick out beyond the wall is left away, so a narrow house has fewer.
    if (x + 1.7f > area_.right) continue;
    Slab(out_.pillars,
         {{x, low.At(x) + 0.25f, front},
          {x + 1.7f, low.At(x + 1.7f) + 0.25f, front},
          {x + 1.7f, low.At(x + 1.7f) + 0.95f, back},
          {x, low.At(x) + 0.95f, back}},
         0.12f, "#3F78AE", kTrim);
    // It gives a place on the tilted panel, with both numbers from 0 to 1. The 0.02 more than the
    // panel's own 0.25 puts the bars onto its face.
    auto At = [&](float along, float up) {
      const float right = x + 1.7f * along;
      return Vector3{right, low.At(right) + 0.27f + 0.7f * up, front + (back - front) * up};
    };
    out_.pillars.Of("#9CCBE8");
    for (float along : {0.33f, 0.67f}) out_.pillars.Beam(At(along, 0), At(along, 1), 0.05f, 0.02f);
    if (far_) continue;
    for (float up : {0.25f, 0.5f, 0.75f}) out_.pillars.Beam(At(0, up), At(1, up), 0.05f, 0.02f);
  }
  // Walls of wood beside the door and around the corner.
  out_.siding.Of(kSiding).Box({door_.x + 0.75f, 0, area_.front}, {split + 0.1f, 3, area_.front + 0.1f});
  out_.siding.Box({area_.left - 0.1f, 0, 7}, {area_.left, 3, area_.front + 0.1f});
  // From afar a single board as wide as the wing stands for all of them.
  const float board = far_ ? area_.right - split : 0.33f;
  unsigned number = 0;
  for (float x = split + 1.1f; x < area_.right; x += board) {
    // The last board is cut at the corner. Each has its own slanted top, because the roof climbs
    // along the wall.
    const float right = std::min(x + board, area_.right), face = area_.front + 0.026f;
    w.Of(++number % 2 ? kCedar : "#B47D4B");
    FaceToward(
        w,
        {{x, 0, face}, {right, 0, face}, {right, low.At(right) - thick, face}, {x, low.At(x) - thick, face}},
        {0, 0, 1});
  }
  // Call it before LayInStrips, which also has to treat its thin roof.
  Terrace();
  LayInStrips();
}

// Between the windows at the driveway, dark before the pale wall.
void HouseDrawing::Cypress(float z, float tall) {
  constexpr float wide = 0.42f;
  // The foot stands its full width and 0.08 more away from the wall, so that the tree touches it
  // nowhere.
  const Vector3 foot{area_.right + wide + 0.08f, kLawn, z};
  Shape tree;
  tree.Of(kShrub).Lathe({},
                        std::array<Vector2, 5>{{{0.6f * wide, 0.05f},
                                                {wide, 0.25f * tall},
                                                {0.9f * wide, 0.55f * tall},
                                                {0.5f * wide, 0.85f * tall},
                                                {0, tall}}},
                        10);
  tree.Shade(0, 0.9f * tall, 0.62f);
  out_.pillars.Add(tree, foot);
}

// In front of a modern living room, under a thin roof.
void HouseDrawing::Terrace() {
  const Area terrace{0.4f, area_.front, 8.3f, area_.front + 2.4f};
  Shape& p = out_.pillars;
  p.Of("#CFC8BC").Box({terrace.left, kLawn, terrace.back}, {terrace.right, 0, terrace.front});
  before_.push_back(terrace);
  Steps(p, {door_.x, 0, terrace.front}, 2.4f, -kLawn, "#BFB5A6");
  // Set outright, unlike in Porch: this style has no other part whose steps could reach farther.
  stepsEnd_ = terrace.front + 0.6f;
  Slab(out_.roofing,
       {{terrace.left, 2.95f, terrace.front},
        {terrace.right, 2.95f, terrace.front},
        {terrace.right, 2.95f, terrace.back},
        {terrace.left, 2.95f, terrace.back}},
       0.16f, kRoof, look_.trim);
  // At its other end the stones carry it, so that the door is free to see.
  if (!far_) {
    const float left = terrace.left + 0.1f, right = door_.x - 1.3f, z = terrace.front - 0.1f;
    p.Of(kCedar).SoftBox({left, 2.9f, z - 0.35f}, {right, 3.25f, z + 0.2f}, 0.04f);
    // It replaces the chimney's place, which was taken a moment ago. From afar it stays on the
    // chimney.
    perch_ = {left + 1, 3.15f, z};
    HangPlants({left + 0.4f, 3.35f, z}, {right - 0.4f, 3.35f, z});
  }
  const float post = terrace.left + 0.2f;
  p.Of(look_.trim).Box({post - 0.06f, 0, terrace.front - 0.26f}, {post + 0.06f, 2.8f, terrace.front - 0.14f});
  for (float x = terrace.left + 0.2f; x < terrace.left + 1.5f && !far_; x += 0.18f)
    p.Of("#B98152").Box({x, 0, terrace.front - 0.25f}, {x + 0.08f, 2.8f, terrace.front - 0.15f});
  if (!far_) {  // in a golden frame
    constexpr float half = 1.05f, thick = 0.32f, deep = 0.26f, high = 2.72f;
    const Vector3 foot{door_.x, 0, area_.front};
    p.Of(look_.accent).Box(foot + Vector3{-half, high - thick, 0}, foot + Vector3{half, high, deep});
    for (float side : {-half, half - thick})
      p.Box(foot + Vector3{side, 0, 0}, foot + Vector3{side + thick, high, deep});
    for (float side : {-1.6f, 1.6f})
      out_.care.Add(PottedPlant(side > 0 ? 9 : 5, 1.3f), foot + Vector3{side, 0, 0.6f});
  }
  const float bed = 10;  // as long as the low wing
  // The raised bed counts as a part of the house, so that Planting puts its bushes in front of it.
  before_.push_back({bed, area_.front, area_.right - 0.3f, area_.front + 0.95f});
  p.Of("#E8E3DA").SoftBox({bed, kLawn, area_.front + 0.15f}, {area_.right - 0.3f, 0.15f, area_.front + 0.95f},
                          0.05f);
  for (float x = bed + 0.4f; x < area_.right - 0.6f; x += 0.75f)
    (far_ ? p : out_.porch).Add(Shrub(unsigned(x * 10), 0.6f), {x, 0.05f, area_.front + 0.55f});
}

// A harbour's old store: bricks, striped awnings, and a tank between the deck chairs on its roof.
// Its plants hang over the parapet, at the front beside the gable.
void HouseDrawing::HangingGarden() {
  constexpr float top = 4.5f, out = 0.22f;
  const float right = area_.right + out, front = area_.front + out;
  // Two runs at the front keep clear of the gable, and two at the side towards the driveway have a
  // gap between them. Width and area are used, so the runs follow the size of the house.
  for (const auto& [from, to] : {std::pair{Vector3{0.2f, top, front}, Vector3{2.7f, top, front}},
                                 {{width_ - 2.7f, top, front}, {right, top, front}},
                                 {{right, top, front - 0.5f}, {right, top, front - 3.4f}},
                                 {{right, top, 1.6f}, {right, top, 4.6f}}}) {
    HangPlants(from, to);
  }
}

void HouseDrawing::HangPlants(const Vector3& from, const Vector3& to) {
  constexpr float step = 0.55f;
  // The two ends have to lie at least 0.55 apart, as the number of steps is divided by below. A
  // run of 2.5 has 4 steps and thus 5 lumps along its edge.
  const int count = int((to - from).Length() / step);
  std::vector<Lump> lumps;
  for (int i = 0; i <= count; ++i) {
    // A slow wave makes lumps swell and shrink. Starting it at from.x gives runs at other places
    // another rhythm without any random numbers.
    const float wave = 0.5f + 0.5f * std::sin(2.2f * float(i) + from.x), wide = 0.4f + 0.12f * wave;
    const Vector3 at = engine::Lerp(from, to, float(i) / float(count));
    lumps.push_back({at, {wide, 0.3f + 0.08f * wave, wide}});
    // Every other lump has a second one below it, which makes the plants hang down in tufts.
    if (i % 2) lumps.push_back({at - Vector3{0, 0.3f + 0.15f * wave, 0}, {0.32f, 0.36f + 0.1f * wave, 0.3f}});
  }
  Shape leaves;
  AddFoliage(leaves, lumps, *Color::Parse("#7DB84C"), far_ ? 6 : 10, false);
  Shape& kept = far_ ? out_.pillars : out_.porch;  // by whoever lives there
  kept.Add(leaves);
  if (!far_) AddBlossoms(kept, leaves, *Color::Parse("#FFB3C4"), 0.12f, 7);
}

void HouseDrawing::Condo() {
  FlatRoof(out_.roofing, {.area = area_, .eave = height_ + 0.55f, .overhang = 0.25f, .isThick = !far_}, 0.6f);
  // A frieze of brick below the cornice, and a pier between the windows.
  Shape& brick = out_.walls;
  brick.Of(look_.trim)
      .Box({area_.left - 0.12f, height_, area_.back - 0.12f},
           {area_.right + 0.12f, height_ + 0.6f, area_.front + 0.12f});
  brick.Box({5.2f, 0, area_.front}, {5.8f, height_, area_.front + 0.12f});
  for (float x = 0.5f; x < width_ && !far_; x += 0.75f)
    brick.Of("#F2C9A4").SoftBox({x - 0.14f, height_ + 0.16f, area_.front + 0.12f},
                                {x + 0.14f, height_ + 0.46f, area_.front + 0.24f}, 0.03f);
  if (!far_) {
    constexpr float out = 0.12f;
    const Area all = area_.Grown(out);
    const float wide = look_.corner + out;
    LayStones(brick, {all.left, all.back, all.right, all.front}, height_, height_ + 0.6f, kBricks);
    // Bricks cover the piers that are seen from the street and the driveway; the one at the far
    // back corner stays plain.
    for (const Area& pier : {Area{all.left, all.front - wide, all.left + wide, all.front},
                             {all.right - wide, all.front - wide, all.right, all.front},
                             {all.right - wide, all.back, all.right, all.back + wide}})
      LayStones(brick, pier, 0, height_, kBricks);
    LayStones(brick, {5.2f, 0, all.front}, {0.42f, 0, 0}, height_, {0, 0, 1}, kBricks);  // up to a window
  }
  // The gable still tells what it was built for.
  const float middle = width_ / 2, sill = height_ + 1.3f, face = area_.front + 0.25f;
  // Half an ellipse of eleven points, from right to left. Drawn twice in different sizes and
  // depths, it leaves a pale rim around the brick field.
  auto Arch = [&](std::string_view color, float wide, float tall, float from, float to) {
    std::vector<Vector2> outline;
    for (int i = 0; i <= 10; ++i) {
      const float angle = 3.1416f * float(i) / 10;
      outline.push_back({middle + wide * std::cos(angle), sill + tall * std::sin(angle)});
    }
    brick.Of(color).Prism(outline, from, to);
  };
  Arch(kTrim, 2.6f, 1.7f, face - 0.36f, face + 0.05f);
  Arch(look_.trim, 2.3f, 1.42f, face, face + 0.1f);
  // On top of the gable: sill plus its height of 1.7.
  perch_ = {middle, sill + 1.7f, face - 0.15f};
  // It lies in front of the gable's brick, which ends at face + 0.1, so that the sign on it stands
  // out.
  const Vector3 anchor{middle, sill + 0.2f, face + 0.13f};
  brick.Of("#FFF1DA").Beam(anchor, anchor + Vector3{0, 0.85f, 0}, 0.13f, 0.06f);
  brick.Beam(anchor + Vector3{-0.3f, 0.66f, 0}, anchor + Vector3{0.3f, 0.66f, 0}, 0.12f, 0.06f);
  for (float side : {-1.f, 1.f}) {
    brick.Beam(anchor, anchor + Vector3{side * 0.36f, 0.12f, 0}, 0.13f, 0.06f);
    brick.Beam(anchor + Vector3{side * 0.34f, 0.1f, 0}, anchor + Vector3{side * 0.52f, 0.42f, 0}, 0.13f,
               0.06f);
  }
  brick.Ball(anchor + Vector3{0, 0.95f, 0}, {0.14f, 0.14f, 0.04f}, 8);
  Shape& p = out_.pillars;
  // A stoop below its own awning.
  p.Of("#BFB5A6").Box({door_.x - 1.2f, kLawn, area_.front}, {door_.x + 1.2f, 0, area_.front + 1.5f});
  // This stoop isn't made by Porch, so it records itself and the end of its steps.
  before_.push_back({door_.x - 1.2f, area_.front, door_.x + 1.2f, area_.front + 1.5f});
  Steps(p, {door_.x, 0, area_.front + 1.5f}, 1.7f, -kLawn, "#BFB5A6");
  stepsEnd_ = area_.front + 2.1f;
  Awning({door_.x, 2.95f, area_.front}, 0, 2.5f);
  RoofGarden();
  HangingGarden();
  if (far_) return;
  for (float side : {-1.2f, 1.2f}) {
    Railing(p, {door_.x + side, 0, area_.front + 0.1f}, {door_.x + side, 0, area_.front + 1.45f}, "#3B3F43",
            false);
    p.Add(PottedPlant(side > 0 ? 9 : 5, 1.0f), {door_.x + 0.72f * side, 0, area_.front + 0.42f}, 0, 0.85f);
  }
}

// With a tank for all that grows there. Only where somebody lives, a parasol is open, or a fire burns.
void HouseDrawing::RoofGarden() {
  // Everything up here counts from the deck, a little above the roof that Condo lays, so a change
  // to one needs the other.
  constexpr float deck = 3.85f;
  const Vector3 tank{2.7f, deck, 3.4f};
  const int sides = far_ ? 8 : 16;
  Shape& r = out_.pillars;
  for (float x : {-0.75f, 0.75f})
    for (float z : {-0.75f, 0.75f})
      r.Of("#4B5054").Beam(tank + Vector3{x, 0, z}, tank + Vector3{x * 0.8f, 1.3f, z * 0.8f}, 0.14f, 0.14f);
  r.Of("#C08B5C").Lathe(tank + Vector3{0, 1.25f, 0},
                        std::array<Vector2, 3>{{{0, 0}, {1.25f, 0}, {1.15f, 1.7f}}}, sides);
  r.Of(look_.accent)
      .Lathe(tank + Vector3{0, 2.9f, 0}, std::array<Vector2, 3>{{{1.1f, 0}, {1.4f, 0}, {0, 0.95f}}}, sides);
  if (!far_)
    for (float y : {1.5f, 2.05f, 2.6f})
      r.Of("#7E5A40").Lathe(
          tank + Vector3{0, y, 0},
          std::array<Vector2, 4>{
              {{1.2f, 0}, {1.29f - 0.05f * y / 3, 0.02f}, {1.29f - 0.05f * y / 3, 0.1f}, {1.18f, 0.12f}}},
          sides);
  // The staircase to the roof garden.
  const Area hut{width_ - 4.2f, 1.4f, width_ - 0.9f, 5.2f};
  out_.walls.Of(kWall).Box({hut.left, deck - 0.05f, hut.back}, {hut.right, 6.2f, hut.front});
  if (far_)
    FlatRoof(out_.roofing, {.area = hut, .eave = 6.2f, .overhang = 0.25f}, 0);
  else
    HipRoof(out_.roofing,
            {.area = hut, .eave = 6.2f, .rise = 1.3f, .overhang = 0.4f, .isHipped = true, .isThick = true});
  AddWindow({1.9f, 1.9f, 0.05f, 2}, {hut.MiddleX(), deck, hut.front});
  if (far_) {
    r.Add(Shrub(1, 0.9f), {2.4f, deck, 10.9f});
    r.Add(TerraceFromAfar(3, 1.9f), {7.4f, deck, 8.5f});
    return;
  }
  for (float x : {0.9f, 2.4f, 10.1f}) r.Add(PottedPlant(unsigned(x), 1.4f), {x, deck, 10.9f});
  for (float x : {0.8f, 5.8f}) r.Of("#4B5054").Cylinder({x, deck, 7.6f}, 0.05f, 2.4f, 6);
  // Lamps on a string between the two poles: the curve sinks by 1.6 * 0.25 = 0.4 in the middle and
  // is back at full height at both ends.
  for (int i = 1; i < 10; ++i) {
    const float share = float(i) / 10;
    r.Of("#FFDF8E").Ball({0.8f + 5 * share, 6.2f - 1.6f * share * (1 - share), 7.6f}, {0.09f, 0.11f, 0.09f},
                         5);
  }
  Shape used = Parasol().Moved({8.6f, deck, 8.4f});
  used.Of("#F5C64A").SoftBox({7.9f, deck + 0.25f, 8.7f}, {8.5f, deck + 0.4f, 10.2f}, 0.05f);
  // Both go into the care shape, and each carries the material of its season, so parasol and fire
  // replace one another on nearly the same spot.
  out_.care.Add(Only(kInSummer, std::move(used)));
  out_.care.Add(Only(kInWinter, Brazier()), {8.2f, deck + 0.3f, 8.8f});
}

// Round tiles lie over the top of a wall, out to its other side.
void HouseDrawing::TileWall(const Vector3& from, const Vector3& to, const Vector3& out) {
  constexpr float wide = 0.49f, over = 0.62f, falls = 0.34f, inside = 0.3f;
  // From the top of the wall the tiles reach 0.62 outwards and fall by 0.34. The arguments from
  // and to mark the outer edge of the wall, and out has a length of 1.
  const Vector3 low = out * over - Vector3{0, falls, 0};
  if (far_) {
    FaceToward(out_.roofing.Of(kRoof), {from - out * inside, to - out * inside, to + low, from + low},
               Vector3::Up());
    return;
  }
  const Vector3 along = (to - from).Normalized(), under{0, -0.12f, 0};
  // The number is rounded and the tiles then spread evenly, so they fill any length. A wall of 10
  // takes 20 tiles, 0.5 apart; a very short one still gets one.
  const int tiles = std::max(1, int((to - from).Length() / wide + 0.5f));
  FaceToward(out_.roofing.Of(kTrim), {from + under, to + under, to + low + under, from + low + under},
             -Vector3::Up());
  const Vector3 edge = low - out * 0.1f - Vector3{0, 0.18f, 0};
  out_.roofing.Beam(from + edge, to + edge, 0.12f, 0.26f);
  for (int i = 0; i < tiles; i += 5) {  // snow lies in cushions on them
    // A cushion lies over the middle of five tiles. At the end of a wall fewer may be left, and
    // the share is held at 1 so that none hangs in the air.
    const float share = (float(i) + 2.5f) / float(tiles),
                size = 0.85f + 0.3f * Noise::Random(unsigned(i), 12);
    // Taking the sizes from along and out makes a cushion long along the wall and narrow across
    // it, for walls along x as well as along z.
    const Vector3 at = engine::Lerp(from, to, std::min(share, 1.f)) + Vector3{0, 0.06f, 0},
                  half{std::abs(along.x) * 1.4f + std::abs(out.x) * 0.36f, 0.27f * size,
                       std::abs(along.z) * 1.4f + std::abs(out.z) * 0.36f};
    out_.ice.Of(kSnow).Ball(at, half, 10);
  }
  for (int i = 0; i < tiles; ++i) {
    const Vector3 at = from + along * ((float(i) + 0.5f) * (to - from).Length() / float(tiles));
    RidgeCap(out_.roofing, at - out * inside, at + low);
  }
}

// Above the door, where a bell once called everybody to eat.
void HouseDrawing::BellGable(const Vector3& foot) {
  constexpr float half = 1.45f, shoulder = 0.55f, thick = 0.5f;
  auto Arch = [&](Shape& all, float wide, float low, float high, float from, float to) {
    // The outline starts at the lower right, follows the arch to the left and ends at the lower
    // left; Prism closes it at the bottom.
    std::vector<Vector2> outline{{foot.x + wide, foot.y + low}};
    const int steps = far_ ? 4 : 12;
    for (int i = 0; i <= steps; ++i) {
      const float angle = 3.1416f * float(i) / float(steps);
      outline.push_back({foot.x + wide * std::cos(angle), foot.y + high + wide * std::sin(angle)});
    }
    outline.push_back({foot.x - wide, foot.y + low});
    all.Prism(outline, foot.z + from, foot.z + to);
  };
  Shape& w = out_.walls;
  w.Of(kWall).Box(foot + Vector3{-half - shoulder, -0.6f, -thick}, foot + Vector3{half + shoulder, 0.45f, 0});
  // Three arches stand in one another: the wall, a pale rim that is 0.14 wider, and a coloured
  // niche that comes 0.02 out of the wall, behind the bell.
  Arch(w.Of(kWall), half, 0, 0.5f, -thick, 0);
  Arch(w.Of(kTrim), half + 0.14f, 0.42f, 0.5f, -thick - 0.08f, -0.12f);
  Arch(w.Of("#2C8F8A"), 0.78f, 0.1f, 0.55f, -0.1f, 0.02f);
  if (far_) return;
  for (float side : {-1.f, 1.f})
    w.Of(kTrim).SoftBox(foot + Vector3{side * (half + 0.35f) - 0.42f, 0.42f, -thick - 0.08f},
                        foot + Vector3{side * (half + 0.35f) + 0.42f, 0.58f, 0.08f}, 0.04f);
  const Vector3 bell = foot + Vector3{0, 0.22f, 0.16f};
  w.Of("#8A5A3C").Box(bell + Vector3{-0.7f, 0.76f, -0.14f}, bell + Vector3{0.7f, 0.9f, 0.06f});
  w.Of("#F2B63A").Lathe(
      bell,
      std::array<Vector2, 6>{
          {{0.46f, 0}, {0.4f, 0.1f}, {0.28f, 0.28f}, {0.25f, 0.56f}, {0.14f, 0.7f}, {0, 0.74f}}},
      14);
  w.Of("#8A5A3C").Ball(bell, {0.1f, 0.12f, 0.1f}, 7);
}

// Thick walls of clay with a crown of round tiles, and a second roof to live on.
void HouseDrawing::Adobe() {
  constexpr float rim = 0.7f, wide = 0.35f, tower = 1.3f, bell = 2;
  // The parapet goes on above the roof, so there are no eaves that could shade the walls.
  eave_ = 0;
  const Area high{door_.x - 3.4f, 5.5f, door_.x + 3.4f, area_.front};
  // Four low walls around a flat roof. The lambda serves both roofs, the wide one and that of the
  // tower.
  auto Top = [&](const Area& a, float eave) {
    Shape& w = out_.walls;
    const float low = eave - 0.15f;  // its soft lower edge lies behind the wall
    w.Of(kWall);
    for (const Area& side : {Area{a.left, a.back, a.right, a.back + wide},
                             {a.left, a.front - wide, a.right, a.front},
                             {a.left, a.back, a.left + wide, a.front},
                             {a.right - wide, a.back, a.right, a.front}}) {
      const Vector3 min{side.left, low, side.back}, max{side.right, eave + rim, side.front};
      if (far_)
        w.Box(min, max);
      else
        w.SoftBox(min, max, 0.1f);
    }
    FlatRoof(out_.roofing, {.area = a, .eave = eave, .overhang = -0.1f}, 0);
  };
  out_.walls.Of(kWall).Box({high.left, height_, high.back}, {high.right, height_ + tower, high.front});
  Top(area_, height_);
  Top(high, height_ + tower);
  // Tiles lie 0.1 above the parapet. The upper ones are higher by exactly the tower, since its
  // parapet is as tall.
  const float low = height_ + rim + 0.1f, top = low + tower;
  const Area& a = area_;
  TileWall({a.left - 0.5f, low, a.front}, {a.right + 0.5f, low, a.front}, Vector3::Forward());
  TileWall({a.right, low, a.front + 0.5f}, {a.right, low, a.back - 0.3f}, Vector3::Right());
  TileWall({a.left, low, a.back - 0.3f}, {a.left, low, a.front + 0.5f}, -Vector3::Right());
  if (!far_) {  // in towns people sit up there
    TileWall({high.left - 0.5f, top, high.front}, {door_.x - bell, top, high.front}, Vector3::Forward());
    TileWall({door_.x + bell, top, high.front}, {high.right + 0.5f, top, high.front}, Vector3::Forward());
    TileWall({high.right, top, high.front + 0.5f}, {high.right, top, high.back - 0.3f}, Vector3::Right());
    TileWall({high.left, top, high.back - 0.3f}, {high.left, top, high.front + 0.5f}, -Vector3::Right());
    // At the front corners two rows of tiles meet at a right angle. A cap that runs outwards on
    // the diagonal covers the gap, to the left or to the right by the side of the door it is on.
    for (const auto& [corner, height] : {std::pair{Vector3{a.right, 0, a.front}, low},
                                         {{a.left, 0, a.front}, low},
                                         {{high.right, 0, high.front}, top},
                                         {{high.left, 0, high.front}, top}}) {
      const float side = corner.x > door_.x ? 1.f : -1.f;
      const Vector3 at = corner + Vector3{0, height + 0.06f, 0};
      RidgeCap(out_.roofing, at - Vector3{side * 0.2f, 0, 0.2f}, at + Vector3{side * 0.66f, -0.34f, 0.66f});
    }
  }
  // No chimney is built here, so the nest gets its place on the tiles at the left front corner.
  perch_ = {a.left + 1.6f, low + 0.15f, a.front - 0.1f};
  BellGable({door_.x, top - 0.1f, high.front + 0.06f});
  const Area porch{door_.x - 2.6f, area_.front, door_.x + 2.6f, area_.front + 2.2f};
  Porch(porch, 2.3f, false);
  LeanRoof(out_.roofing, {.area = porch,
                          .eave = 2.42f,
                          .rise = 0.6f,
                          .overhang = 0.3f,
                          .gableOverhang = 0.2f,
                          .isThick = !far_});
  if (far_) {
    out_.pillars.Add(TerraceFromAfar(2.5f, 1.9f), {high.MiddleX(), height_ + tower + 0.3f, high.MiddleZ()});
    out_.pillars.Add(TerraceFromAfar(3, 1.5f), {area_.right - 4, height_ + 0.3f, 2.8f}, 180);
    return;
  }
  for (float z : {7.2f, 9.4f}) AddWindow({0.9f, 0.62f, 0, 2}, {high.right, height_ + 0.62f, z}, 90);
}

// Two curved roofs, one over the other, and a veranda below the wide eaves.
void HouseDrawing::Machiya() {
  constexpr std::string_view edge = "#3E4B58";
  // These roofs are not made by MainRoof, so main_ stays empty: no gutters, icicles or skylights
  // follow. The strips of shade do, on all four sides.
  CurvedRoof(out_.roofing,
             {.area = area_, .eave = height_ + 0.1f, .rise = 2.6f, .overhang = 1.7f, .trim = edge}, far_);
  // The upper floor stands 3.3 inside of the walls all round, and its walls start within the lower
  // roof, so that no gap opens where that one curves.
  const Area loft = area_.Grown(-3.3f);
  constexpr float sill = 1.7f, eave = 2.7f;
  out_.walls.Of(kWall).Box({loft.left, height_ + 0.6f, loft.back}, {loft.right, height_ + eave, loft.front});
  CurvedRoof(out_.roofing,
             {.area = loft, .eave = height_ + eave, .rise = 1.9f, .overhang = 1.1f, .trim = edge}, far_);
  for (float share : {0.2f, 0.5f, 0.8f}) {
    const float x = loft.left + loft.Width() * share;
    AddWindow({1.6f, 0.7f, 0, 3}, {x, height_ + sill, loft.front});
    // Towns show the back as well, so the loft has the same three windows there.
    AddWindow({1.6f, 0.7f, 0, 3}, {x, height_ + sill, loft.back}, 180);
  }
  perch_ = {loft.MiddleX(), height_ + eave + 2.3f, loft.MiddleZ()};
  Porch({area_.left + 0.3f, area_.front, area_.right - 0.3f, area_.front + 1.6f}, 2.45f);
  for (float side : {-1.1f, 1.1f})  // lanterns
    out_.pillars.Of(look_.accent).Ball({door_.x + side, 2.0f, area_.front + 0.45f}, {0.2f, 0.26f, 0.2f}, 10);
}

// Soft strips of darkness below eaves and beside smaller roofs, which then stand out from the main one,
// whatever their colour.
void HouseDrawing::Shade() {
  constexpr float lift = 0.02f, below = 1.5f, dark = 0.1f;
  const Area wall = area_.Grown(lift);
  const std::array<Vector3, 4> tops = {{{wall.left, eave_, wall.front},
                                        {wall.right, eave_, wall.front},
                                        {wall.right, eave_, wall.back},
                                        {wall.left, eave_, wall.back}}};
  for (size_t side = 0; side < tops.size() && eave_ > 0; ++side) {
    // The sides count from the front: 0 front, 1 right, 2 back, 3 left. With a ridge along x the
    // odd ones are gables without eaves, otherwise the even ones.
    if (main_ && !main_->isHipped && main_->alongX == (side % 2 == 1)) continue;  // a gable
    const Vector3 &from = tops[side], &to = tops[(side + 1) % 4], down{0, -below, 0};
    SoftStrip(out_.shade, from, to, to + down, from + down, dark);
  }
  // Valleys are computed for a front slope, which a ridge towards the street doesn't have.
  if (!main_ || !main_->alongX) return;
  for (const Roof& roof : over_) {
    // A roof whose ridge is not above the main eave, such as one over a low porch, doesn't cut
    // into the slope and has no valley.
    if (roof.alongX || roof.Ridge() <= main_->eave) continue;
    LineValleys(out_.roofing, *main_, roof);
  }
}

// Each slope has one tone, a little cooler towards its eaves: the sun lies on ridges and edges, and slopes
// towards the sides are darker than those towards the street.
void HouseDrawing::ShadeRoof() {
  constexpr float longest = 2.3f;
  const auto roof = std::ranges::find(out_.roofing.parts, kRoof, &Part::material);
  if (roof == out_.roofing.parts.end()) return;
  const Bounds extent = out_.roofing.Extent();
  const Color shade{0.5f, 0.5f, 0.68f, 1};
  std::vector<Vertex> all;
  // The new faces go into a list of their own, as face points into the old one, which therefore
  // must not grow meanwhile.
  for (size_t i = 0; i + 2 < roof->corners.size(); i += 3) {
    const Vertex* face = &roof->corners[i];
    const size_t first = all.size();
    const bool isEdge = IsNarrow(face);
    // Colours sit at corners, and a slope of two large triangles could show no change from ridge
    // to eaves. The small pieces also let WornRoof bend it later.
    Divide(all, {face[0], face[1], face[2]}, longest);
    for (size_t k = first; k < all.size(); ++k) {
      // On a face towards the street it goes from 0.88 at the lowest point of the roofing to 0.98
      // at the highest. A slope that looks sideways with a normal of 0.5 loses 0.275 of that.
      // Edges get the full light.
      const float up = (all[k].position.y - extent.min.y) / extent.Size().y,
                  sun = isEdge ? 1 : 0.88f + 0.1f * up - 0.55f * std::abs(face->normal.x);
      all[k].color = engine::Lerp(shade, Color::White(), sun);
    }
  }
  roof->corners = std::move(all);
  // Boards below them are as flexible: old roofs sag.
  for (Part& part : out_.roofing.parts) {
    if (part.material != kPlain) continue;
    std::vector<Vertex> boards;
    for (size_t i = 0; i + 2 < part.corners.size(); i += 3)
      Divide(boards, {part.corners[i], part.corners[i + 1], part.corners[i + 2]}, 2 * longest);
    part.corners = std::move(boards);
  }
}

// On the slope of the main roof towards the street or the driveway, so far down from its ridge.
Shape HouseDrawing::OnRoof(const Shape& thing, bool isSide, float along, float down, bool isUpright) const {
  constexpr float thick = 0.2f;
  const Roof& r = *main_;
  // The argument down runs from 0 at the ridge to 1 above the wall. At 0 the thing lies half the
  // house's depth behind the front wall, at 1 right above it. A main roof has to exist.
  const float half = (r.alongX ? r.area.Depth() : r.area.Width()) / 2, away = down * half - half,
              height = r.Ridge() + thick - r.rise * down;
  // For something that lies on the roof, up is the slope's normal and below its way down; they are
  // at right angles, as half * rise cancels out. Upright things keep the world's up and just face
  // outwards.
  const Vector3 out = isSide ? Vector3::Right() : Vector3::Forward(),
                at = isSide ? Vector3{r.area.right + away, height, along}
                            : Vector3{along, height, r.area.front + away},
                up = isUpright ? Vector3::Up() : (Vector3{0, half, 0} + out * r.rise).Normalized(),
                below = isUpright ? out : (out * half - Vector3{0, r.rise, 0}).Normalized(),
                across = up.Cross(below);
  Shape placed = thing;
  for (Part& part : placed.parts)
    for (Vertex& corner : part.corners) {
      // The three directions serve as axes for places and normals alike. Normals get no offset and
      // stay as long as they were.
      auto Turned = [&](const Vector3& v) { return across * v.x + up * v.y + below * v.z; };
      corner.position = at + Turned(corner.position), corner.normal = Turned(corner.normal);
    }
  return placed;
}

void HouseDrawing::AddSkylight(bool isSide, float along, float down) {
  constexpr float wide = 0.75f, deep = 0.95f, high = 0.4f;
  // It has to come after ShadeRoof, which replaces the shingles' colours, and before Neglect,
  // which copies the roofing.
  out_.roofing.Add(OnRoof(Skylight(), isSide, along, down));
  Shape tent;
  tent.Of(kRoof);
  const std::array<Vector3, 4> rim = {
      {{-wide, 0, -deep}, {wide, 0, -deep}, {wide, 0, deep}, {-wide, 0, deep}}};
  // Four triangles rise from the window's rim to a point 0.4 above it. Being shingles, they take
  // part when WornRoof turns the roofing into an old one.
  for (size_t i = 0; i < 4; ++i) FaceToward(tent, {rim[i], rim[(i + 1) % 4], {0, high, 0}}, Vector3::Up());
  uneven_.Add(OnRoof(tent, isSide, along, down));
}

void HouseDrawing::AddVentPipe(bool isSide, float along, float down) {
  out_.roofing.Add(OnRoof(VentPipe(), isSide, along, down, true));
}

// Wherever a slope would be nothing but shingles.
void HouseDrawing::RoofWindows() {
  if (plan_.style == "craftsman") {
    for (float x : {2.5f, 4.3f}) AddSkylight(false, x, 0.27f);
  } else if (plan_.style == "ranch") {
    for (float x : {2.4f, 4.2f}) AddSkylight(false, x, 0.66f);
    AddVentPipe(true, 5, 0.42f);
  } else if (plan_.style == "victorian") {
    for (float z : {2.6f, 4.6f}) AddSkylight(true, z, 0.5f);
    AddVentPipe(true, 7, 0.3f);
  } else if (plan_.style == "farmhouse") {
    AddVentPipe(false, width_ / 2 + 1.4f, 0.3f);
  }
}

// Grass is never of one green, and where somebody lives it is mown up and down.
Shape HouseDrawing::Grass(const Area& lot, float height, std::string_view color, bool isMown) {
  // The odd number of columns makes the first and the last stripe alike.
  constexpr int columns = 13, rows = 11;
  auto At = [&](int column, int row) {
    return Vector3{engine::Lerp(lot.left, lot.right, float(column) / columns), height,
                   engine::Lerp(lot.back, lot.front, float(row) / rows)};
  };
  Shape grass;
  for (int x = 0; x < columns; ++x)
    for (int z = 0; z < rows; ++z)
      FaceToward(grass.Of(color), {At(x, z), At(x + 1, z), At(x + 1, z + 1), At(x, z + 1)}, Vector3::Up());
  // A cell is two triangles, so 6 corners, and a column has 66. Columns are the outer loop,
  // therefore the index divided by 66 is the column.
  constexpr int perColumn = rows * 6;
  for (size_t i = 0; i < grass.parts[0].corners.size(); ++i) {
    Vertex& corner = grass.parts[0].corners[i];
    // This colour depends on the place alone, so neighbouring cells agree at their common corners.
    // The stripes come on top and differ by column, which gives them sharp edges.
    corner.color = MeadowAt(corner.color, corner.position);
    if (!isMown) continue;
    const bool isOther = i / perColumn % 2;
    const float light = isOther ? 1.07f : 0.93f;
    corner.color = Mown(corner.color, isOther) * Color{light, light, light, 1};
  }
  return grass;
}

void HouseDrawing::Lawn(const Area& lot) {
  out_.ground.Add(Grass(lot, kLawn, "#93CE6A", true));
  // It is dark along the walls.
  constexpr float wide = 1.3f, lift = 0.03f;
  const Area foot = area_.Grown(0.08f);
  const std::array<Vector3, 4> corners = {{{foot.left, kLawn + lift, foot.front},
                                           {foot.right, kLawn + lift, foot.front},
                                           {foot.right, kLawn + lift, foot.back},
                                           {foot.left, kLawn + lift, foot.back}}};
  constexpr std::array<Vector3, 4> out = {{{0, 0, wide}, {wide, 0, 0}, {0, 0, -wide}, {-wide, 0, 0}}};
  for (size_t i = 0; i < 4; ++i) {
    const size_t next = (i + 1) % 4;
    // One strip runs along each wall, dark at its foot and gone 1.3 away.
    SoftStrip(out_.shade, corners[i], corners[next], corners[next] + out[i], corners[i] + out[i]);
    // At a corner of the house the two strips leave a triangle free. With its first two corners
    // equal, this call fills it from the dark corner outwards.
    SoftStrip(out_.shade, corners[next], corners[next], corners[next] + out[next], corners[next] + out[i]);
  }
}

void HouseDrawing::Ground() {
  // The lot is centred on the house, whatever its width.
  float middle = width_ / 2, left = middle - kLotHalfWidth, right = middle + kLotHalfWidth;
  const Area lawn{left, kLotBack, right, kLotFront};
  if (far_)
    Plate(out_.ground, lawn, kLawn, "#9CC56B");
  else
    Lawn(lawn);
  auto Pave = [&](const Area& a) {
    out_.driveway.Of(kPaving);
    // Paving lies 0.05 above the lawn. Mown stripes, dry grass, snow and footprints all stay below
    // that, so the ways remain visible through every season.
    FaceToward(out_.driveway,
               {{a.left, kLawn + 0.05f, a.back},
                {a.left, kLawn + 0.05f, a.front},
                {a.right, kLawn + 0.05f, a.front},
                {a.right, kLawn + 0.05f, a.back}},
               Vector3::Up());
    if (far_) return;
    out_.driveway.Of("#D9D3C7");
    for (float x : {a.left - 0.1f, a.right})
      out_.driveway.Box({x, kLawn, a.back}, {x + 0.1f, kLawn + 0.08f, a.front});
  };
  const Lot lot(plan_);
  // The path starts where the steps end, which the style has set by now.
  Pave({lot.path.left, stepsEnd_, lot.path.right, kLotFront});
  Pave({lot.drive.left, 5, lot.drive.right, kLotFront});
}

void HouseDrawing::Yard() {
  float middle = width_ / 2, left = middle - kLotHalfWidth, path = door_.x;
  auto& yard = out_.yard;
  auto Put = [&](int level, const Shape& shape, float x, float z, float turn = 0, float scale = 1) {
    // Levels count from 1 and the list from 0. Everything stands on the lawn, so shapes are built
    // with their feet at 0.
    yard[size_t(level - 1)].Add(shape, {x, kLawn, z}, turn, scale);
  };
  if (!far_) {
    Borders();
    Daisies();
    SnowDrifts();
  }
  // Bushes and beds beside the path are mirrored around the door, not around the house, whose door
  // may be off its middle.
  Put(1, Bush(3, 1, kShrub), left + 0.9f, 13);
  Put(1, Bush(5, 0.8f, kShrub), path - 1.6f, 15.6f);
  Put(1, Bush(7, 0.8f, kShrub), path + 1.6f, 15.6f);
  Put(2, Bed(1, 0.7f, 2.2f), path - 1.35f, 13.9f + 0.6f);
  Put(2, Bed(2, 0.7f, 2.2f), path + 1.35f, 13.9f + 0.6f);
  Shape seats;
  for (float turn : {0.f, 90.f, 180.f, 270.f}) {
    Shape chair;
    chair.Of("#F6F1E7").SoftBox({-0.24f, 0.4f, 0.55f}, {0.24f, 0.47f, 1.0f}, 0.02f);
    chair.SoftBox({-0.24f, 0.45f, 0.96f}, {0.24f, 0.95f, 1.02f}, 0.02f);
    for (float x : {-0.2f, 0.17f}) {
      for (float z : {0.58f, 0.95f}) chair.Box({x, 0, z}, {x + 0.04f, 0.42f, z + 0.04f});
    }
    seats.Add(chair, {}, turn);
  }
  seats.Of("#B98152").Lathe({}, std::array<Vector2, 3>{{{0.48f, 0.68f}, {0.48f, 0.74f}, {0, 0.74f}}}, 14);
  seats.Of("#F6F1E7").Cylinder({}, 0.035f, 2.5f, 6);
  // The canopy is drawn twice: its upper side in the garden's material, its lower side in a pale
  // plain colour.
  seats.Of(kGarden).Lathe({}, std::array<Vector2, 2>{{{1.5f, 1.95f}, {0, 2.55f}}}, 8);
  seats.Of("#EFE6D6").Lathe({}, std::array<Vector2, 2>{{{0, 2.5f}, {1.5f, 1.95f}}}, 8);
  Put(3, seats, left + 2.7f, 11.5f, 20);  // clear of the money tree
  auto Lamp = [&](float x, float z) {
    Shape lamp;
    lamp.Of("#4B5054").Cylinder({}, 0.035f, 0.8f, 6);
    lamp.Of("#FFE9A8").Ball({0, 0.88f, 0}, {0.13f, 0.13f, 0.13f}, 8);
    PoolOnWall(lamp, {0, 0.88f, -0.14f}, 0.8f, 0.8f, 0.6f);
    Put(4, lamp, x, z);
  };
  for (float z : {13.4f, 16.f}) {
    // A deep porch pushes the lamps towards the street, so that none stands in its steps.
    Lamp(path - 0.95f, std::max(z, stepsEnd_ + 0.1f));
    Lamp(path + 0.95f, std::max(z, stepsEnd_ + 0.1f));
  }
  Shape lights;
  for (float x : {0.f, 4.4f}) lights.Of("#8C6B4E").Cylinder({x, 0, 0}, 0.05f, 2.9f, 6);
  for (int i = 1; i < 11; ++i) {
    // The curve is 0 at both poles and 0.5 in the middle, where share * (1 - share) is 0.25.
    float share = float(i) / 11, sag = 0.5f * 4 * share * (1 - share);
    lights.Of(i % 2 ? "#FFDf8E" : "#FFF3C9").Ball({4.4f * share, 2.85f - sag, 0}, {0.08f, 0.1f, 0.08f}, 5);
  }
  Put(4, lights, left + 0.5f, 11.2f, 6);
  for (float z : {-3.6f, 0.8f, 5.2f, 9.6f}) Put(5, Hedge(4.3f), left + 0.5f, z, 90);
  Put(5, Hedge(3.4f, 0.55f), left + 2.4f, 16.1f);
  Put(5, Tree("oak", 11, 12), left + 2.4f, -2.4f, 0, 0.85f);
  Put(5, Tree("blossom", 4, 12), left + 2.3f, 3.2f, 0, 0.8f);
  Shape pergola;
  for (float x : {-1.05f, 1.05f}) {
    pergola.Of("#B98152").Box({x * 0.8f - 0.1f, 0.38f, -0.62f}, {x * 0.8f + 0.1f, 0.46f, 0.62f});
    for (float z : {-0.7f, 0.7f})
      pergola.Of(kTrim).Box({x - 0.08f, 0, z - 0.08f}, {x + 0.08f, 2.5f, z + 0.08f});
    pergola.Box({x - 0.06f, 2.45f, -1.1f}, {x + 0.06f, 2.6f, 1.1f});
  }
  for (float z = -0.9f; z < 1; z += 0.36f) pergola.Of(kTrim).Box({-1.4f, 2.6f, z}, {1.4f, 2.7f, z + 0.07f});
  for (int i = 0; i < 9; ++i) {
    // The leaves are for summer alone and the beams stay. Every third bush is in bloom, and the
    // remainders spread them over three rows across the beams.
    pergola.Add(Only(kInSummer, Bush(unsigned(i), 0.42f, i % 3 ? "#79A953" : "#E59AA8")),
                {-1.2f + 0.3f * float(i), 2.55f, float(i % 3) * 0.5f - 0.5f});
  }
  Put(6, pergola, left + 2.7f, 8.2f);
}

// A fence on three sides of the lot, and a low one with flowers at the street, as they are kept and as they
// end.
void HouseDrawing::Borders() {
  constexpr float back = kLotBack + 0.2f, front = kLotFront - 0.4f, low = 0.62f, edge = kLotFront - 0.14f;
  const Lot lot(plan_);
  // One long fence is drawn and then cut to length for each side by Shortened.
  const Shape fence = DrawScenery(look_.fence);
  auto Put = [&](float from, float to, float along, bool isAcross, float tall = 1) {
    const float length = to - from, middle = (from + to) / 2;
    // Too short for two posts.
    if (length < 0.8f) return;
    const Vector3 at = isAcross ? Vector3{middle, kLawn, along} : Vector3{along, kLawn, middle};
    const auto turn = engine::Quaternion::FromEuler({0, isAcross ? 0.f : 90.f, 0});
    // Only the height is scaled for the low fence at the street. Scaling the width would bring
    // back what Shortened avoids, with posts of different thickness.
    const engine::Matrix place = engine::Placement(at, turn, {1, tall, 1});
    const Shape piece = Shortened(fence, length);
    out_.border.Add(piece, place);
    const bool isOfWood = std::string_view(look_.fence) == "fence_pickets";
    // Old and new border share places, so that one can replace the other. Fences of other
    // materials don't break and are used twice.
    out_.oldBorder.Add(isOfWood ? OldPickets(length) : piece, place);
  };
  for (float x : {lot.left + 0.2f, lot.right - 0.2f}) Put(back, front, x, false);
  Put(lot.left + 0.2f, lot.right - 0.2f, back, true);
  // The street side is left open at the path and the drive. All these ends come from Lot, which
  // the paving uses too.
  Put(lot.left + 0.2f, lot.path.left - 0.2f, edge, true, low);
  if (lot.drive.left - lot.path.right > 2.4f)  // a lone picket would look forgotten
    Put(lot.path.right + 0.2f, lot.drive.left - 0.2f, edge, true, low);
  Put(lot.drive.right + 0.2f, lot.right - 0.2f, edge, true, low);
  for (float side : {-1.9f, 1.9f})
    out_.border.Add(Bed(side > 0 ? 2 : 5, 1.6f, 0.65f), {door_.x + side, kLawn, kLotFront - 0.65f});
}

Shape HouseDrawing::Shrub(unsigned seed, float size) const {
  // The full bush is for near houses; from afar one lump of leaves of about the same size does, in
  // the same green.
  if (!far_) return Bush(seed, size, kShrub);
  Shape shrub;
  AddFoliage(shrub, {{{0, 0.5f * size, 0}, {size, 0.65f * size, size}}}, *Color::Parse(kShrub), 7);
  return shrub;
}

// What one sees of it in towns: a low fence, shrubs and flowers before the house.
void HouseDrawing::GardenFromAfar() {
  constexpr float high = 0.55f, front = kLotFront - 0.5f;
  const Lot lot(plan_);
  Shape& all = out_.pillars;
  for (const auto& [from, to] : {std::pair{lot.left + 0.4f, lot.path.left - 0.2f},
                                 {lot.path.right + 0.2f, lot.drive.left - 0.2f},
                                 {lot.drive.right + 0.2f, lot.right - 0.4f}}) {
    // Gaps too narrow for a fence stay empty, such as between path and drive on some lots.
    if (to - from > 0.8f)
      all.Of(kPickets).Box({from, kLawn, front - 0.07f}, {to, kLawn + high, front + 0.07f});
  }
  for (unsigned i = 0; i < 5; ++i)
    all.Add(Shrub(i, 0.5f + 0.4f * Noise::Random(i, unsigned(plan_.number))),
            {lot.left + 1.4f + (door_.x - 3 - lot.left) * float(i) / 4, kLawn,
             front - 0.9f - 0.5f * float(i % 2)});
  all.Add(FlowersFromAfar(unsigned(plan_.number), 2.4f, 0.7f), {door_.x - 2.3f, kLawn, front - 0.8f});
  if (!main_ || !main_->alongX) return;
  // A light line tells the slopes of one roof from each other.
  const float end = main_->isHipped ? (main_->area.Width() - main_->area.Depth()) / 2
                                    : main_->area.Width() / 2 + 0.3f,
              x = main_->area.MiddleX(), z = main_->area.MiddleZ(), y = main_->Ridge() + 0.27f;
  out_.roofing.Of(kTrim);
  for (float side : {-1.f, 1.f})
    FaceToward(out_.roofing,
               {{x - end, y, z},
                {x + end, y, z},
                {x + end, y - 0.15f, z + side * 0.24f},
                {x - end, y - 0.15f, z + side * 0.24f}},
               {0, 1, side});
}

// They come by themselves, wherever nothing else is.
void HouseDrawing::Daisies() {
  const Lot lot(plan_);
  Shape lawn;
  for (unsigned i = 0; i < 90; ++i) {
    // Random takes the number of the flower and a series, so two series give x and z, and the lawn
    // comes out the same whenever the house is drawn.
    const float x = lot.left + 0.5f + (lot.right - lot.left - 1) * Noise::Random(i, 5),
                z = kLotBack + 0.5f + (kLotFront - kLotBack - 1) * Noise::Random(i, 6);
    // Places by the house and on the ways are skipped, not moved, so a lot has fewer than 90
    // tufts, and less room means fewer.
    const bool isByHouse = x > -1.2f && x < width_ + 1.2f && z < houseDepth + 3;
    const bool isOnWay = (x > lot.drive.left - 0.4f && x < lot.drive.right + 0.4f) ||
                         (x > lot.path.left - 0.4f && x < lot.path.right + 0.4f && z > houseDepth);
    if (isByHouse || isOnWay) continue;
    lawn.Of(i % 2 ? "#7FAF52" : "#8AB85A")
        .Lathe({x, kLawn, z}, std::array<Vector2, 2>{{{0.2f, 0}, {0.05f, 0.16f}}}, 5);
    if (i % 3 == 0) continue;  // just a tuft
    for (float side : {-0.1f, 0.12f})
      lawn.Of(i % 4 == 1 ? "#FFD95A" : "#FFFBF0")
          .Lathe({x + side, kLawn + 0.2f, z + 0.6f * side}, std::array<Vector2, 2>{{{0.095f, 0}, {0, 0.05f}}},
                 6);
  }
  out_.yard[0].Add(Only(kInSummer, std::move(lawn)));
}

// Snow in the garden has soft blue hollows. The ways to the house lie above it.
void HouseDrawing::SnowDrifts() {
  // It lies 0.025 above the lawn and so below the ways at 0.05 and the footprints at 0.035.
  constexpr float step = 1, high = kLawn + 0.025f;
  constexpr Color lit{0.95f, 0.96f, 0.98f, 1}, hollow{0.73f, 0.81f, 0.95f, 1};
  static const Noise drifts(61);
  const Lot lot(plan_);
  Shape snow;
  snow.Of(lit);
  for (float x = lot.left; x < lot.right; x += step)
    for (float z = kLotBack; z < kLotFront; z += step) {
      // The last row and column are cut at the lot's edge, if its size is no multiple of the step.
      const float right = std::min(x + step, lot.right), front = std::min(z + step, kLotFront);
      FaceToward(snow, {{x, high, z}, {right, high, z}, {right, high, front}, {x, high, front}},
                 Vector3::Up());
    }
  for (Vertex& corner : snow.parts[0].corners) {
    const Vector3& at = corner.position;
    // The 100 moves places left of the house or behind it, which are negative, to positive
    // numbers. Adding some of z to x slants the hollows.
    const float drift = drifts.At({(at.x + 100) / 4.2f + at.z / 9, (at.z + 100) / 2.8f}, 256);
    // A value up to 0.25 is a full hollow, one from 0.67 on is bright snow, and between them the
    // colour changes evenly.
    corner.color = engine::Lerp(hollow, lit, std::clamp(2.4f * drift - 0.6f, 0.f, 1.f));
  }
  out_.yard[0].Add(Only(kInWinter, std::move(snow)));
}

void HouseDrawing::WornYard() {
  float middle = width_ / 2, left = middle - kLotHalfWidth;
  Shape& yard = out_.wornYard;
  // Bare earth, weeds, and what the last owners left behind.
  constexpr float spots[][3] = {
      {1.5f, 14.2f, 1.4f}, {4.5f, 10.f, 1.1f}, {8.f, 15.2f, 1.6f}, {19.f, 14.6f, 1.3f}, {3.f, 3.f, 1.5f}};
  for (const auto& [x, z, size] : spots) {
    yard.Of("#B7A06C").Lathe({left + x, kLawn + 0.012f, z}, std::array<Vector2, 2>{{{size, 0}, {0, 0.01f}}},
                             9);
  }
  for (unsigned i = 0; i < (far_ ? 14u : 40u); ++i) {
    // Multiples of 37 and 53 after division by a prime jump about the lot without repeating a
    // place for so few weeds, which spreads them better than chance would.
    float x = left + 0.6f + 2 * kLotHalfWidth * float((i * 37) % 97) / 97 * 0.96f,
          z = kLotBack + 1 + float((i * 53) % 89) / 89 * 20;
    // Whatever would grow in the house or on its porch is moved to a strip in front of it instead
    // of being dropped.
    if (x > -1.2f && x < width_ + 1.2f && z < houseDepth + 2.8f && z > -1)
      z = houseDepth + 3.2f + float(i % 4) * 0.3f;
    yard.Add(Weeds(i, 0.7f + 0.12f * float(i % 6)), {x, kLawn, z});
  }
  Shape crate;
  crate.Of("#A98660");
  for (float y : {0.f, 0.22f, 0.44f}) {
    crate.Box({-0.4f, y, -0.3f}, {0.4f, y + 0.16f, -0.26f});
    crate.Box({-0.4f, y, 0.26f}, {0.4f, y + 0.16f, 0.3f});
    crate.Box({-0.4f, y, -0.3f}, {-0.36f, y + 0.16f, 0.3f});
    crate.Box({0.36f, y, -0.3f}, {0.4f, y + 0.16f, 0.3f});
  }
  yard.Add(crate, {left + 3.5f, kLawn, 14.6f}, 25);
  yard.Add(crate, {left + 4.2f, kLawn, 13.9f}, 70);
  Shape tyre;
  tyre.Of("#4A4643").Lathe(
      {}, std::array<Vector2, 5>{{{0.2f, 0}, {0.38f, 0}, {0.42f, 0.11f}, {0.38f, 0.22f}, {0.2f, 0.22f}}}, 12);
  yard.Add(tyre, {left + 5.4f, kLawn, 15.2f});
  yard.Add(tyre, {left + 5.5f, kLawn + 0.22f, 15.1f});
  Shape barrel;
  barrel.Of("#8D6A55").Lathe(
      {}, std::array<Vector2, 5>{{{0.26f, 0}, {0.32f, 0.4f}, {0.27f, 0.85f}, {0.23f, 0.85f}, {0, 0.7f}}}, 10);
  yard.Add(barrel, {width_ - 1.2f, kLawn, houseDepth + 1.5f});
  Shape fence;
  for (int i = 0; i < 9; ++i) {
    // Two boards are missing, and the rest differ in height, in steps of 0.12.
    if (i == 3 || i == 6) continue;
    fence.Of(i % 2 ? "#B5A48C" : "#A39279")
        .Box({float(i) * 0.3f, 0, 0}, {float(i) * 0.3f + 0.18f, 0.95f - 0.12f * float(i % 3), 0.05f});
  }
  fence.Box({-0.1f, 0.5f, -0.04f}, {2.7f, 0.6f, 0});
  yard.Add(fence, {left + 0.4f, kLawn, 15.9f}, 4);
}

// Climbs the corner by the street, and the one behind it.
void HouseDrawing::Ivy() {
  Shape& all = out_.neglect;
  const float front = area_.front + 0.04f, side = area_.right + 0.04f;
  // At the front the ivy has the way from the corner to the door, less a margin, and at most 3.2.
  const float beforeDoor = area_.right - door_.x - kDoorWidth / 2 - 0.45f;
  auto At = [&](bool isFront, float share, float high) {  // of the way that it has gone along the wall
    const float along = share * (isFront ? std::min(3.2f, beforeDoor) : 3.2f);
    return isFront ? Vector3{area_.right - along, high, front} : Vector3{side, high, area_.back + along};
  };
  auto Reach = [&](float root) {  // how high it has come there
    // The share of the wall's height that it has climbed. It wavers between 0.35 and 0.95 and
    // falls by up to half away from the corner, so the ivy stays below the eaves.
    return (0.35f + 0.6f * std::abs(std::sin(root * 8 + 1))) * (1 - 0.5f * root);
  };
  for (bool isFront : {false, true}) {
    for (float root : {0.03f, 0.12f, 0.3f, 0.5f, 0.75f}) {
      const float tall = 0.85f * Reach(root);
      Vector3 from = At(isFront, root, kLawn);
      for (float up : {0.4f * tall, 0.7f * tall, tall}) {
        // Stems bend towards the corner as they climb: one rooted at 0.5 is at 0.5 * (1 - 0.2) =
        // 0.4 where it has reached half of the height.
        const Vector3 to = At(isFront, root * (1 - 0.4f * up), up * height_);
        all.Of("#7A6248").Beam(from, to, 0.05f, 0.05f);
        from = to;
      }
    }
  }
  for (unsigned i = 0; i < 130; ++i) {
    // Leaves follow the same rule as the stems, with a random part of their reach, so that they
    // gather around them. Higher ones tend to be smaller.
    const float root = Noise::Random(i, 41), up = Noise::Random(i, 42) * Reach(root),
                along = root * (1 - 0.4f * up), size = 0.24f + 0.16f * (1 - up) * Noise::Random(i, 43);
    const bool isFront = i % 2;
    all.Of(i % 3 ? "#5F8F4B" : isFront ? "#7FB05E" : "#4F7D40");
    Leaf(all, At(isFront, along, up * height_ + 0.1f), isFront ? 0.f : 90.f, size, float(i % 5) - 2);
  }
}

// On the side towards the driveway, wherever windows leave room for it.
void HouseDrawing::FallenPlaster() {
  constexpr float wide = 1.7f, high = 1.15f, apart = 3.2f, step = 0.3f;
  auto IsFree = [&](float z) {
    return std::ranges::none_of(seen_, [&](const SeenWindow& window) {
      // Half the window and half the patch may not overlap, with 0.45 between them. A window 1.3
      // wide keeps patches 1.95 away from its middle.
      return window.turn == 90 && std::abs(window.at.z - z) < (window.opening.width + wide) / 2 + 0.45f;
    });
  };
  unsigned number = 3;
  // It feels its way from the front to the back in steps of 0.3. After a patch it goes 3.2
  // farther, so that two don't run into each other.
  for (float z = area_.front - 0.6f * wide; z > area_.back + 1; z -= step) {
    if (!IsFree(z)) continue;
    // It serves as a seed and also sets the height, 2.25 and 1.7 by turns.
    ++number;
    out_.wornWalls.Add(BareBricks(wide, high, number), {area_.right + 0.01f, number % 2 ? 1.7f : 2.25f, z},
                       90);
    z -= apart;
  }
  constexpr float parapet = 0.7f;
  out_.wornWalls.Add(HangingQuilt(3.4f, 1.25f), {area_.right + 0.62f, height_ + parapet, area_.front - 2.6f},
                     90);
  for (const auto& [x, size] : {std::pair{area_.left + 2.6f, 1.f}, {area_.right - 0.9f, 0.7f}})
    out_.wornWalls.Add(BareBricks(2.6f * size, 1.1f, unsigned(3 * x)),
                       {x, height_ - 0.05f, area_.front + 0.01f});
  const float tower = door_.x + 3.4f;
  out_.wornWalls.Add(BareBricks(1.4f, 0.8f, 9), {tower + 0.01f, height_ + 0.85f, 11.1f}, 90);
}

// With their frames and shutters.
std::vector<Bounds> HouseDrawing::WindowPlaces() const {
  constexpr float frame = 0.25f, shutter = 0.55f, deep = 0.4f;
  std::vector<Bounds> places;
  for (const SeenWindow& window : seen_) {
    const Opening& o = window.opening;
    const float wide = o.width / 2 + frame + (look_.shutters ? shutter : 0);
    // Turning the half sizes and taking their absolute values swaps width and depth for windows at
    // the sides. For the slanted ones of a tower it gives a box that is roughly right, which is
    // enough to keep paint away.
    const Vector3 side = engine::Quaternion::FromEuler({0, window.turn, 0}) * Vector3{wide, 0, deep},
                  half{std::abs(side.x), 0, std::abs(side.z)};
    places.push_back({window.at - half + Vector3{0, o.sill - frame, 0},
                      window.at + half + Vector3{0, o.sill + o.height + frame, 0}});
  }
  return places;
}

// Paint peels and boards come loose.
void HouseDrawing::WornWalls() {
  const Area band = area_.Grown(1);  // which is made of something else
  std::vector<Bounds> openings = WindowPlaces();
  // Below the band the wall is siding. One box through the whole house up to that height keeps
  // plaster from peeling there.
  openings.push_back({{band.left, -1, band.back}, {band.right, look_.band, band.front}});
  openings.push_back({door_ - Vector3{0.7f, 0, 1}, door_ + Vector3{0.7f, 2.4f, 1}});
  if (plan_.style == "modern")
    openings.push_back({{8, 0, houseDepth}, {area_.right, 5, houseDepth + 1}});  // cedar lasts
  // It works on the walls as they are, so they have to be complete and must not have been through
  // ShadeSide yet, which darkens the worn walls later on.
  out_.wornWalls = PeeledWalls(out_.walls, kWall, openings);
  out_.wornSiding = PeeledWalls(out_.siding, kSiding, openings);
  constexpr float facet = 22.5f, wide = 0.42f;
  for (unsigned i = 0; i < 12 && tower_; ++i) {
    // Six facets from -11.25 to 101.25 degrees, which are those towards the street and the
    // driveway, first low and then again at a height of 6.
    const float turn = facet * (float(i % 6) - 0.5f), y = i < 6 ? 2.4f + 0.4f * float(i % 2) : 6;
    const auto around = engine::Quaternion::FromEuler({0, turn, 0});
    // The middle of a facet lies at 0.981 of the radius, so at 0.983 the paint lies a few
    // millimetres in front of it.
    out_.wornWalls.Add(PeeledPaint(wide, i % 2 ? 1.6f : 0.8f, i),
                       *tower_ + Vector3{0, y, 0} + around * Vector3{0, 0, 0.983f * kTowerRadius}, turn);
  }
}

// Half a pipe of old copper, with a green ring at its end.
void AddTrough(Shape& all, const Vector3& from, const Vector3& to) {
  constexpr float radius = 0.17f, wall = 0.045f, ring = 0.14f;
  constexpr std::array<float, 6> sheen = {1, 1.16f, 0.84f, 0.84f, 1.16f, 1};
  // The two ends have to differ, and the trough may not be vertical: the sideways direction is
  // taken from the world's up.
  const Vector3 along = (to - from).Normalized(), out = Vector3::Up().Cross(along).Normalized(),
                up = along.Cross(out);
  auto Half = [&](const Vector3& start, const Vector3& end, float size, const Color& color) {
    for (size_t i = 0; i < sheen.size(); ++i) {
      auto Rim = [&](size_t at) {
        // Half a circle from one rim through the bottom to the other, in six strips. The factors
        // in sheen make them lighter and darker in symmetry, which looks like metal.
        const float angle = 3.1416f * float(at) / float(sheen.size());
        return (out * std::cos(angle) - up * std::sin(angle)) * size;
      };
      const Vector3 a = Rim(i), b = Rim(i + 1);
      all.Of(color * Color{sheen[i], sheen[i], sheen[i], 1});
      FaceToward(all, {start + a, start + b, end + b, end + a}, a + b);
      // A narrow band closes the pipe's wall at its open end, from the full radius in to 0.8 of
      // it.
      FaceToward(all, {end + a, end + b, end + b * 0.8f, end + a * 0.8f}, along);
    }
  };
  const Color copper = *Color::Parse("#EFA477"), edge = *Color::Parse("#8FCDB4");
  Half(from, to, radius, copper);
  Half(to - along * ring, to, radius + wall, edge);
  all.Of("#6B4A3A").Beam(from, to, 2 * radius - wall, 0.03f);  // years of leaves lie in it
}

// Below the eaves of the main roof, with a pipe down the corner by the street.
void HouseDrawing::Gutters(Shape& all, bool isOld) const {
  if (!main_) return;
  constexpr float low = 0.12f, thick = 0.11f, pipe = 0.13f;
  const Roof& r = *main_;
  const float half = (r.alongX ? r.area.Depth() : r.area.Width()) / 2,
              length = (r.alongX ? r.area.Width() : r.area.Depth()) / 2 +
                       (r.isHipped ? r.overhang - 0.5f : r.gableOverhang - 0.3f),
              high = r.eave - r.rise / half * r.overhang - low, out = half + r.overhang + 0.05f;
  const Vector3 middle{r.area.MiddleX(), high, r.area.MiddleZ()};
  // Along follows the ridge, across goes to one eave or the other. Swapping x and z here lets the
  // rest serve both directions of the roof.
  auto At = [&](float along, float across, float down) {
    return middle + (r.alongX ? Vector3{along, -down, across} : Vector3{across, -down, along});
  };
  for (float side : {-1.f, 1.f}) {
    if (!isOld) {
      all.Of("#F7F3EA").Beam(At(-length, side * out, 0), At(length, side * out, 0), 2 * thick, 0.17f);
      continue;
    }
    constexpr int pieces = 8;
    const float broken = 0.62f * length, falls = r.isHipped ? 0.3f : 1.5f;  // there a porch holds it
    // The old gutter sinks by 0.26 in the middle of its whole part and returns to its height at
    // both ends, at 0 and at 8 pieces.
    auto Sagging = [&](int piece) {
      const float share = float(piece) / pieces, sag = std::sin(3.1416f * share);
      return At(engine::Lerp(-length, broken, share), side * (out + 0.05f * sag), 0.26f * sag);
    };
    for (int i = 0; i < pieces; ++i) AddTrough(all, Sagging(i), Sagging(i + 1));
    // The last part has broken off at 0.62 of the way. One end still hangs by a hook near the
    // break, the other has fallen.
    const Vector3 hook = At(broken + 0.1f, side * out, 0.05f),
                  end = At(length - 0.1f, side * (out + 0.1f), falls);
    AddTrough(all, hook, end);
    for (unsigned i = 0; i < 3; ++i)
      all.Add(Weeds(i, 0.55f), engine::Lerp(Sagging(pieces), Sagging(pieces / 2), 0.3f * float(i)));
  }
  // Whichever way the ridge runs, this is the end near the right front corner, because At swaps
  // the axes.
  const Vector3 top = At(length - 0.35f, out, 0.1f),
                wall{area_.right + 0.16f, high - 0.75f, area_.front + 0.02f},
                foot{wall.x, kLawn + 0.1f, wall.z};
  const bool isLow = high < 3.2f;  // there porches begin at the corner
  all.Of(isOld ? "#9C8B7A" : "#F7F3EA");
  if (isOld) {
    // Its upper 1.4 are gone, and nothing joins it to the gutter any more.
    all.Beam(foot, wall - Vector3{0, 1.4f, 0}, pipe, pipe);
    return;
  }
  if (isLow) return;
  all.Beam(top, wall, pipe, pipe);
  all.Beam(wall, foot, pipe, pipe);
}

// What melts on the roof drips from the gutters.
void HouseDrawing::Icicles() {
  if (!main_) return;
  constexpr float step = 0.42f, thick = 0.2f, below = 0.24f;
  const Roof& r = *main_;
  const float half = (r.alongX ? r.area.Depth() : r.area.Width()) / 2, slope = r.rise / half,
              eave = r.eave - slope * r.overhang + thick;
  const Area edge = r.area.Grown(r.overhang);
  auto IsHidden = [&](const Vector3& at) {  // by a smaller roof
    // Around a round tower a distance from its middle fits better than a box would.
    if (tower_ && std::hypot(at.x - tower_->x, at.z - tower_->z) < kTowerRadius + 0.4f) return true;
    return std::ranges::any_of(over_, [&](const Roof& roof) {
      if (roof.rise == 0) return false;  // the tower's surroundings
      const Area area = roof.area.Grown(roof.overhang - 0.1f);
      // A roof whose ridge stays below the main edge doesn't hide it, such as that of a low porch.
      return roof.Ridge() > eave && at.x > area.left && at.x < area.right && at.z > area.back &&
             at.z < area.front + 0.3f;
    });
  };
  auto Along = [&](const Vector3& from, const Vector3& to, const Vector3& out) {
    const int count = int((to - from).Length() / step);
    // Neither end gets one, so corners shared by two eaves don't get two, and every fifth is left
    // out to break the row.
    for (int i = 1; i < count; ++i) {
      const Vector3 at = from + (to - from) * (float(i) / float(count));
      if (i % 5 == 3 || IsHidden(at)) continue;
      const float tall =
          0.3f + 0.45f * std::abs(std::sin(1.3f * float(i))) + 0.25f * Noise::Random(unsigned(i), 69);
      // The tip is at the bottom: the radius grows from 0 to 0.15 over the length, and its upper
      // end lies 0.24 below the eave's top whatever the length is.
      out_.ice.Of("#C4E0FA").Lathe(at - out * 0.04f - Vector3{0, below + tall, 0},
                                   std::array<Vector2, 3>{{{0, 0}, {0.08f, 0.6f * tall}, {0.15f, tall}}}, 6);
    }
  };
  const float end = r.isHipped ? r.overhang : r.gableOverhang;
  const Area ends = r.alongX ? Area{r.area.left - end, edge.back, r.area.right + end, edge.front}
                             : Area{edge.left, r.area.back - end, edge.right, r.area.front + end};
  // With gables there are two eaves along the ridge; a hipped roof has all four.
  if (r.alongX || r.isHipped) {
    Along({ends.left, eave, edge.front}, {ends.right, eave, edge.front}, {0, 0, 1});
    Along({ends.left, eave, edge.back}, {ends.right, eave, edge.back}, {0, 0, -1});
  }
  if (!r.alongX || r.isHipped) {
    Along({edge.right, eave, ends.back}, {edge.right, eave, ends.front}, {1, 0, 0});
    Along({edge.left, eave, ends.back}, {edge.left, eave, ends.front}, {-1, 0, 0});
  }
}

// Nobody has cleaned it for years, and nobody is in.
void HouseDrawing::DustyGlass(Shape& window, const Opening& o, bool isBroken) {
  constexpr float lift = 0.036f;
  const float half = o.width / 2, low = o.sill, high = o.sill + o.height, middle = (low + high) / 2;
  // Glass lies in thin layers: dusty panes at 0.036, smears at 0.039 and the hole at 0.042. Their
  // order decides which one shows.
  auto Pane = [&](std::string_view color, const std::vector<Vector2>& rim, float out) {
    std::vector<Vector3> corners;
    for (const Vector2& at : rim) corners.push_back({at.x, at.y, lift + out});
    FaceToward(window.Of(color), corners, {0, 0, 1});
  };
  // Two tones meet along one slanted line from left to right, which looks like a dull reflection.
  // Both panes use the same two points, so no gap opens.
  Pane("#49545E", {{-half, low}, {half, low}, {half, middle - 0.1f}, {-half, middle + 0.3f}}, 0);
  Pane("#606C76", {{-half, middle + 0.3f}, {half, middle - 0.1f}, {half, high}, {-half, high}}, 0);
  Pane("#8A8984", {{-half, low}, {-half + 0.6f * half, low}, {-half, low + 0.3f * o.height}}, 0.003f);
  Pane("#8A8984", {{half, high}, {0.5f * half, high}, {half, high - 0.25f * o.height}}, 0.003f);
  if (!isBroken) return;
  const Vector2 hole{-0.45f * half, middle + 0.25f * o.height};
  constexpr int teeth = 7;
  for (int i = 0; i < teeth; ++i) {
    auto Rim = [&](float at, float reach) {
      // Width and height of the hole follow those of the window, so it is an ellipse in most of
      // them. Seven dark kites around its middle form a star, with a bright splinter at each
      // point.
      const float angle = 6.2832f * at / teeth;
      return hole +
             Vector2{0.42f * half * reach * std::cos(angle), 0.2f * o.height * reach * std::sin(angle)};
    };
    const float way = float(i);
    Pane("#1F2429", {hole, Rim(way, 0.55f), Rim(way + 0.5f, 1), Rim(way + 1, 0.55f)}, 0.006f);
    Pane("#C3D0D6", {Rim(way + 0.46f, 1), Rim(way + 0.5f, 1.7f), Rim(way + 0.54f, 1)}, 0.006f);
  }
}

// Rain has splashed earth against the walls, and runs down from every sill.
void HouseDrawing::Grime() {
  constexpr float lift = 0.035f, dark = 0.22f, trace = 0.16f;
  const Area wall = area_.Grown(lift);
  const std::array<Vector3, 4> feet = {{{wall.left, 0, wall.front},
                                        {wall.right, 0, wall.front},
                                        {wall.right, 0, wall.back},
                                        {wall.left, 0, wall.back}}};
  Shape dirt;
  for (size_t side = 0; side < feet.size(); ++side) {
    const Vector3 &from = feet[side], &to = feet[(side + 1) % 4], up{0, 0.8f * height_, 0};
    // It is turned over against the strips of Shade: dark at the ground and gone at 0.8 of the
    // wall's height. The order of the corners changes with it, so that it still looks outwards.
    SoftStrip(dirt, to, from, from + up, to + up, dark);
  }
  for (const SeenWindow& window : seen_) {
    const Opening& o = window.opening;
    Shape streaks;
    for (float x : {-0.42f, -0.1f, 0.36f}) {
      // Streaks below the outer parts of a sill are longer: 0.75 at -0.42 against 0.56 at -0.1.
      const float top = o.sill - 0.15f, low = top - 0.5f - 0.6f * std::abs(x), left = o.width * x;
      SoftStrip(streaks, {left, top, lift}, {left + 0.16f, top, lift}, {left + 0.12f, low, lift},
                {left + 0.04f, low, lift}, trace);
    }
    dirt.Add(streaks, window.at, window.turn);
  }
  out_.neglect.Add(dirt);
}

// Boards on windows, a shutter on its last hinge, ivy, and grass that nobody mows.
void HouseDrawing::Neglect() {
  Shape& all = out_.neglect;
  int number = 0;
  for (const SeenWindow& window : seen_) {
    const Opening& o = window.opening;
    const float wide = o.width + 0.5f, middle = o.sill + o.height / 2;
    Shape old;
    DustyGlass(old, o, number % 6 == 1);
    // Windows take turns: crossed boards, bare dusty glass, then a shutter that hangs. The number
    // is raised after the glass has used it, where every sixth window, from the second on, is
    // broken.
    const int kind = number++ % 3;
    // Small windows are left without it, and so are houses with awnings, which never had shutters.
    // A wide window gets boards in its place.
    const bool hasShutter = kind == 2 && !look_.awnings && o.width >= 1 && o.height > 1.3f;
    if (kind == 0 || (kind == 2 && !hasShutter && o.width > 1.5f)) {
      // The boards follow the window's diagonal, somewhat flatter. At 1 by 1.8 this is atan(1.35 /
      // 1.5), about 42 degrees. The second one is thicker and so lies in front where they cross.
      const float turn = engine::Degrees(std::atan2(0.75f * o.height, wide));
      for (const auto& [way, color] : {std::pair{1.f, "#B98A5C"}, {-1.f, "#D0A270"}}) {  // crossed
        Shape board;
        board.Of(color).SoftBox({-0.62f * wide, -0.18f, 0.1f}, {0.62f * wide, 0.18f, way > 0 ? 0.18f : 0.26f},
                                0.03f);
        old.Add(board, engine::Placement({0, middle, 0}, engine::Quaternion::FromEuler({0, 0, way * turn}),
                                         Vector3::One()));
      }
    } else if (hasShutter) {
      Shape shutter;
      shutter.Of(look_.accent).SoftBox({-0.3f, -1.6f, 0.12f}, {0.3f, 0, 0.22f}, 0.03f);
      for (float low : {-1.48f, -0.74f})
        shutter.Of("#5C4A40").Box({-0.2f, low, 0.2f}, {0.2f, low + 0.62f, 0.235f});
      // The shutter is drawn below its upper edge, so turning it by 32 degrees swings it around
      // that point.
      old.Add(shutter, engine::Placement({-o.width / 2 - 0.36f, o.sill + o.height, 0},  // by its last hinge
                                         engine::Quaternion::FromEuler({0, 0, 32}), Vector3::One()));
    }
    all.Add(old, window.at, window.turn);
  }
  const bool isFlat = IsModern();
  // A copy, since the good roof has to stay as it is. By now it has its tones, its small pieces
  // and its skylights.
  Shape roof = out_.roofing;
  roof.Add(uneven_);
  out_.wornRoof = WornRoof(roof, kRoof, isFlat);
  Shape summer;  // storks spend the winter elsewhere, and snow would leave a quilt's edges
  if (perch_) summer.Add(StorkNest(), *perch_ + Vector3{0, 0.5f, 0}, 0, 0.85f);
  const float aside = plan_.style == "modern" ? -0.25f : 0.36f;  // its other roof has solar panels
  // The quilt lies on the roof that was passed in before it was worn. The condo gets none here, as
  // one hangs over its parapet.
  if (!isFlat || plan_.style == "modern") summer.Add(QuiltOnRoof(roof, kRoof, aside));
  out_.wornRoof.Add(Only(kInSummer, std::move(summer)));
  if (plan_.style == "adobe")
    FallenPlaster();
  else
    WornWalls();
  if (plan_.style == "condo")  // over the parapet
    out_.wornWalls.Add(HangingQuilt(2.4f, 1.3f), {width_ - 1.3f, height_ + 1.47f, area_.front + 0.27f});
  Ivy();
  Grime();
  Gutters(all, true);
  const Lot lot(plan_);
  const Vector3 drive{(lot.drive.left + lot.drive.right) / 2, kLawn + 0.05f, 8.7f};
  const bool isForSummer = plan_.style == "modern";
  all.Add(isForSummer ? Only(kInSummer, LeftBehind(plan_.style)) : LeftBehind(plan_.style), drive);
  if (isForSummer) all.Add(Only(kInWinter, Snowman()), drive, 30);
  // Plain function pointers: a lambda without captures turns into one, so the sandpit, which needs
  // an argument and a season, fits beside the others. The plan's number picks one of the three.
  constexpr std::array<Shape (*)(), 3> forgotten = {[] { return Only(kInSummer, Sandpit(true)); },
                                                    OldMattress, ForgottenLaundry};
  all.Add(forgotten[size_t(plan_.number) % 3](), {lot.right - 1.8f, kLawn, kBackLawn}, 20);
  all.Add(
      Only(kInSummer, Grass({lot.left, kLotBack, lot.right, kLotFront}, kLawn + 0.02f, "#CFD67C", false)));
  // Dry grass, as high as children are, with dandelions, some of them gone to seed.
  Shape dandelions;
  for (unsigned i = 0; i < 215; ++i) {
    // In islands, the largest of them along the fence, and lower along the street.
    const bool isAtStreet = i >= 170;
    const unsigned island = i % 17;
    const float angle = 6.2832f * Noise::Random(i, 54), away = 2.1f * Noise::Random(i, 55),
                side = Noise::Random(isAtStreet ? i : island, 51),
                share = island % 3 || isAtStreet ? side : std::round(side),
                x = std::clamp(lot.left + (lot.right - lot.left) * share + away * std::cos(angle),
                               lot.left + 0.5f, lot.right - 0.5f),
                z = isAtStreet ? kLotFront - 0.7f - 0.7f * away
                               : std::clamp(kLotBack + (kLotFront - kLotBack) * Noise::Random(island, 52) +
                                                away * std::sin(angle),
                                            kLotBack + 0.6f, kLotFront - 0.6f);
    // Ways, steps, house and the things on the drive stay free. A tuft that falls there is
    // dropped, dandelion included.
    if (isAtStreet && x > lot.drive.left - 0.2f && x < lot.drive.right + 0.2f) continue;
    const bool isAmongThings = x > lot.drive.left - 0.2f && x < lot.drive.right + 0.2f && z > 5.5f && z < 12;
    if (isAmongThings) continue;
    if (x > -0.5f && x < width_ + 0.5f && z > -0.5f && z < stepsEnd_) continue;
    if (x > lot.path.left - 0.2f && x < lot.path.right + 0.2f && z > houseDepth) continue;
    constexpr std::array blades = {"#B7BC5C", "#DCC978", "#98B252"};
    const float tall = isAtStreet ? 0.6f : 0.7f + 0.6f * Noise::Random(island, 56);
    for (unsigned blade = 0; blade < 6; ++blade) {
      // Six blades stand 60 degrees apart, and the number of the tuft turns them all, so that no
      // two tufts look copied.
      const float angle = float(blade) * 1.0472f + float(i),
                  high = tall * (0.7f + 0.5f * Noise::Random(i + 7 * blade, 53));
      const Vector3 foot{x, kLawn, z}, out{std::cos(angle), 0, std::sin(angle)},
          side{-out.z * 0.17f, 0, out.x * 0.17f}, tip = foot + out * 0.45f + Vector3{0, high, 0};
      all.Of(blades[(i + blade / 3) % blades.size()]);
      FaceToward(all, {foot - side, foot + side, tip}, out + Vector3{0, 0.6f, 0});
      // A blade is one thin triangle, drawn for both sides. The first normal points upwards as
      // well, which gives the grass light from the sky.
      FaceToward(all, {foot - side, foot + side, tip}, Vector3{} - out);
    }
    // Every second tuft has a dandelion, and along the street every fifth. Those with a number
    // divisible by 8 have gone to seed and are white and round.
    if (i % (isAtStreet ? 5 : 2)) continue;
    const bool isOld = i % 8 == 0;
    dandelions.Of(isOld ? "#FBF8EE" : "#FFD034")
        .Ball({x, kLawn + 0.95f * tall, z}, {0.19f, isOld ? 0.19f : 0.1f, 0.19f}, 6);
  }
  all.Add(Only(kInSummer, std::move(dandelions)));
  const bool isLow = plan_.Floors() == 1;  // over its roof one sees the tree behind it
  all.Add(BareTree(height_ + 5), {width_ + (isLow ? 0.4f : 2.2f), kLawn, -4.2f}, 30);
  // The letter box has given up, and nobody fetches the papers.
  all.Add(LetterBox(), engine::Placement({lot.path.right + 0.8f, kLawn, kLotFront - 0.8f},
                                         engine::Quaternion::FromEuler({0, 20, -19}), Vector3::One()));
  for (int i = 0; i < 6; ++i)
    all.Of(i % 2 ? "#F3EEE0" : "#DCD5C2")
        .Beam({lot.path.left + 0.3f + 0.2f * float(i % 4), kLawn + 0.1f, stepsEnd_ + 0.5f + 0.33f * float(i)},
              {lot.path.left + 0.7f + 0.2f * float(i % 4), kLawn + 0.1f, stepsEnd_ + 0.62f + 0.3f * float(i)},
              0.11f, 0.11f);
}

// On a trellis, where the wall at the driveway has no window.
void HouseDrawing::Roses(float z) {
  constexpr float half = 1.1f, high = 2.3f;
  const float wall = area_.right + 0.05f;
  // Upper windows don't matter, as the trellis ends at 2.3. Windows whose place is on the ground
  // count, if they are within 2 of its middle.
  const bool hasWindow = std::ranges::any_of(seen_, [&](const SeenWindow& window) {
    return window.at.x > width_ - 0.2f && window.at.y < 1 && std::abs(window.at.z - z) < 2;
  });
  if (hasWindow || plan_.style == "farmhouse") return;  // which has a porch there
  Shape& all = out_.care;
  all.Of(kTrim);
  for (float away : {-half, -half / 3, half / 3, half})
    all.Beam({wall, 0, z + away}, {wall, high, z + away}, 0.07f, 0.07f);
  for (float y : {0.5f, 1.1f, 1.7f, 2.3f})
    all.Beam({wall, y, z - half - 0.1f}, {wall, y, z + half + 0.1f}, 0.07f, 0.07f);
  Shape roses;
  for (unsigned i = 0; i < 70; ++i) {
    // The plant narrows towards the top: at full height it covers 0.65 of the trellis.
    const float up = Noise::Random(i, 71),
                away = (2 * Noise::Random(i, 72) - 1) * half * (1 - 0.35f * up * up);
    const Vector3 at{wall + 0.06f, high * up, z + away};
    roses.Of(i % 3 ? "#5F9148" : "#7DB04F");
    Leaf(roses, at, 90, 0.17f + 0.08f * Noise::Random(i, 73), float(i % 5));
    if (i % 4 == 0)
      roses.Of(i % 8 ? "#F2788F" : "#FFF1DA").Ball(at + Vector3{0.07f, 0.05f, 0.1f}, {0.07f, 0.1f, 0.1f}, 5);
  }
  all.Add(Only(kInSummer, std::move(roses)));
  Shape lights;
  for (int i = 0; i <= 8; ++i) {
    // The lights hang in a bow from one upper corner to the other, 0.45 lower in the middle.
    const float share = float(i) / 8;
    lights.Of(i % 2 ? "#FFD34E" : "#FF7A62")
        .Ball({wall + 0.1f, high - 0.45f * std::sin(3.1416f * share), z + half * (2 * share - 1)},
              {0.07f, 0.09f, 0.07f}, 5);
  }
  lights.Add(Wreath(), {wall + 0.08f, 1.05f, z}, 90);
  all.Add(Only(kInWinter, std::move(lights)));
}

// Along the wall above a porch, where a long side would be bare: roses, and in winter twigs with lights.
void HouseDrawing::Climber() {
  constexpr float belt = 3.72f, corner = 0.7f, end = 9.8f;
  constexpr unsigned leaves = 190;
  const float wall = area_.right + 0.05f, rise = belt - kLawn, length = rise + end - corner;
  auto At = [&](float share) {
    const float way = share * length;
    // The stem first climbs from the lawn to the belt and then turns along the wall. Both are
    // measured by one way, so a share from 0 to 1 runs through the corner, and little waves keep
    // it from being straight.
    return way < rise ? Vector3{wall, kLawn + way, corner + 0.16f * std::sin(3 * way)}
                      : Vector3{wall, belt + 0.12f * std::sin(2.2f * way), corner + way - rise};
  };
  // Both seasons use the same random series, so leaves and lights sit where roses and leaves sit
  // in summer.
  for (bool isWinter : {false, true}) {
    Shape twigs;
    for (int i = 0; i < 24; ++i)
      twigs.Of("#7A6248").Beam(At(float(i) / 24), At(float(i + 1) / 24), 0.06f, 0.06f);
    for (unsigned i = 0; i < leaves; ++i) {
      // Leaves spread less the farther they are from the root: 0.39 at its foot and 0.05 at the
      // tip.
      const float share = Noise::Random(i, 91), reach = 0.34f * (1.15f - share);
      const Vector3 at = At(share) + Vector3{0.04f, reach * (2 * Noise::Random(i, 92) - 1),
                                             reach * (2 * Noise::Random(i, 93) - 1)};
      twigs.Of(isWinter ? "#3F8A63" : i % 3 ? "#5F9148" : "#7DB04F");
      Leaf(twigs, at, 90, 0.15f + 0.08f * Noise::Random(i, 94), float(i % 5));
      if (i % 4) continue;
      twigs.Of(isWinter ? (i % 8 ? "#FFD34E" : "#FF7A62") : i % 8 ? "#F2788F" : "#FFF1DA");
      twigs.Ball(at + Vector3{0.1f, 0.04f, 0.08f},
                 isWinter ? Vector3{0.07f, 0.08f, 0.07f} : Vector3{0.09f, 0.11f, 0.11f}, 5);
    }
    out_.care.Add(Only(isWinter ? kInWinter : kInSummer, std::move(twigs)));
  }
}

// Up the wall beside the porch, and over the edge of its roof.
void HouseDrawing::Bougainvillea() {
  constexpr float post = 2.75f, roof = 2.8f, out = 2.35f;
  const float x = door_.x + post, wall = area_.front;
  const std::array<Vector3, 5> way = {{{x + 0.35f, kLawn + 0.2f, wall + 0.25f},
                                       {x + 0.2f, 1.5f, wall + 0.2f},
                                       {x, roof, wall + 0.35f},
                                       {x - 0.1f, roof, wall + out},
                                       {x - 2.7f, roof, wall + out}}};
  Shape twigs, leaves, blossoms;
  for (size_t part = 1; part < way.size(); ++part) {
    const Vector3 along = way[part] - way[part - 1];
    twigs.Of("#7A6248").Beam(way[part - 1], way[part], 0.09f, 0.09f);
    const auto count = unsigned(along.Length() * 42);
    for (unsigned i = 0; i < count; ++i) {
      // Parts are told apart by 400, more than any of them has leaves at 42 per unit of length, so
      // no two share their random numbers.
      auto Random = [&](unsigned number) { return Noise::Random(i + 400 * unsigned(part), number); };
      // The third part runs outwards along the end of the porch, so its leaves stand out to the
      // side instead of to the front.
      const bool isAtSide = part == 3, isBlossom = i % 5 < 2;
      const float share = Random(31), out = 0.3f * Random(34) + (isBlossom ? 0.08f : 0),
                  aside = part < 3 ? 0.64f * Random(32) - 0.32f : 0,
                  hanging = part == 4 ? 0.34f * (1 + std::sin(17 * share)) : 0,  // over the roof's edge
          up = 0.44f * Random(33) - 0.22f - hanging * Random(36);
      // Blossoms lie 0.08 farther out than leaves, or the green would cover them.
      const Vector3 at =
          way[part - 1] + along * share + (isAtSide ? Vector3{out, up, 0} : Vector3{aside, up, out});
      Shape& drawn = isBlossom ? blossoms : leaves;
      drawn.Of(isBlossom ? (i % 3 ? "#EE4E9B" : "#FA8CC4") : i % 2 ? "#5F9F45" : "#86BF55");
      Leaf(drawn, at, 70 * Random(35) + (isAtSide ? 50.f : -20.f), 0.13f + 0.05f * Random(37), float(i % 7));
    }
  }
  out_.porch.Add(twigs);
  out_.porch.Add(leaves);
  // Blossoms alone belong to summer. Twigs and leaves stay all year.
  out_.porch.Add(Only(kInSummer, std::move(blossoms)));
}

// Up the ladder, where one sleeps in summer.
void HouseDrawing::RoofBed() {
  // Beyond the left and right edges of the tower this is the wide lower roof, just above its
  // surface.
  const Vector3 at{area_.right - 2.9f, height_ + 0.3f, 7.2f};
  Shape all;
  // The layers are stacked by height, from the carpet at 0.02 to the pillow at 0.64, and each
  // starts a little inside of the one below.
  all.Of("#E9A15B").SoftBox({-1.9f, 0.02f, -2}, {1.9f, 0.05f, 2}, 0.01f);
  all.Of("#FFF1DA").SoftBox({-1.65f, 0.04f, -1.75f}, {1.65f, 0.07f, 1.75f}, 0.01f);
  all.Of("#C9975E").SoftBox({-1.3f, 0.06f, -1.2f}, {0.1f, 0.24f, 1.2f}, 0.04f);
  all.Of("#FFFBF0").SoftBox({-1.25f, 0.22f, -1.15f}, {0.05f, 0.48f, 1.15f}, 0.1f);
  all.Of("#2FA69B").SoftBox({-1.29f, 0.24f, -0.4f}, {0.09f, 0.53f, 1.19f}, 0.1f);
  all.Of("#FFCB3D").SoftBox({-1.05f, 0.46f, -1.05f}, {-0.15f, 0.64f, -0.6f}, 0.08f);
  all.Add(Parasol(), {1.0f, 0, -0.7f});
  for (const auto& [x, z, high] : {std::tuple{-2.2f, -3.f, 1.5f}, {1.9f, 2.9f, 1.2f}, {1.6f, -4.f, 1.4f}})
    all.Add(PottedPlant(unsigned(high * 10), high), {x, 0, z});
  out_.care.Add(Only(kInSummer, std::move(all)), at);
}

// On the lawn beside the house: flowers around a bird bath, and in winter a small fir with lights.
void HouseDrawing::Island() {
  constexpr float radius = 0.95f;
  constexpr std::array petals = {"#F2788F", "#F7C948", "#FFFFFF", "#B98AD8"};
  const Vector3 at{width_ + 2.5f, kLawn, 2.1f};
  Shape ring;
  for (int i = 0; i < 13; ++i) {
    const float angle = 6.2832f * float(i) / 13;
    ring.Of(i % 2 ? "#E6DCC8" : "#D2C6B0")
        .Ball({radius * std::cos(angle), 0.05f, radius * std::sin(angle)}, {0.2f, 0.14f, 0.2f}, 6);
  }
  // The ring of stones stays all year. What it encloses is added by season at the same place.
  out_.care.Add(ring, at);
  Shape flowers;
  flowers.Of("#7C5A43").Lathe({}, std::array<Vector2, 2>{{{radius, 0.05f}, {0, 0.16f}}}, 14);
  for (unsigned i = 0; i < 26; ++i) {
    // A turn of 2.4 radians is close to the golden angle, so flowers don't line up in rows, and
    // the random distance keeps them off the bath in the middle.
    const float angle = 2.4f * float(i), away = radius * (0.42f + 0.42f * Noise::Random(i, 95));
    const Vector3 foot{away * std::cos(angle), 0.08f, away * std::sin(angle)};
    flowers.Of("#6FA04A").Lathe(foot, std::array<Vector2, 2>{{{0.15f, 0}, {0.04f, 0.28f}}}, 5);
    flowers.Of(petals[i % petals.size()]).Ball(foot + Vector3{0, 0.32f, 0}, {0.12f, 0.09f, 0.12f}, 5);
  }
  flowers.Of("#E8E1D3").Lathe(
      {},
      std::array<Vector2, 5>{{{0.26f, 0.1f}, {0.12f, 0.3f}, {0.12f, 0.8f}, {0.48f, 0.98f}, {0.44f, 1.06f}}},
      14);
  flowers.Of("#8FD0E6").Lathe({0, 1.0f, 0}, std::array<Vector2, 2>{{{0.44f, 0}, {0, 0.01f}}}, 14);
  out_.care.Add(Only(kInSummer, std::move(flowers)), at);
  Shape fir;
  fir.Of("#7A5A44").Cylinder({}, 0.12f, 0.4f, 7);
  for (int tier = 0; tier < 3; ++tier) {
    const float low = 0.3f + 0.62f * float(tier), wide = 0.86f - 0.22f * float(tier);
    fir.Of("#35805A").Lathe({0, low, 0},
                            std::array<Vector2, 3>{{{0.5f * wide, 0}, {wide, 0.05f}, {0, 0.95f}}}, 11);
    for (int i = 0; i < 6; ++i) {
      // The lamps of a tier stand 60 degrees apart, and every tier is turned by 30 against the one
      // below.
      const float angle = 1.0472f * (float(i) + 0.5f * float(tier));
      fir.Of((i + tier) % 2 ? "#FFD34E" : "#FF6F5E")
          .Ball({0.86f * wide * std::cos(angle), low + 0.16f, 0.86f * wide * std::sin(angle)},
                {0.08f, 0.09f, 0.08f}, 5);
    }
  }
  fir.Of("#FFCB3D").Ball({0, 2.5f, 0}, {0.16f, 0.18f, 0.16f}, 5);
  out_.care.Add(Only(kInWinter, std::move(fir)), at);
}

// Tracks from the drive to the snowman.
void HouseDrawing::SnowPlay() {
  // Above the snow at 0.025 and below the paving at 0.05, so that the tracks show on the snow
  // alone.
  constexpr float height = kLawn + 0.035f;
  const Lot lot(plan_);
  Shape prints;
  prints.Of("#B4C9E4");
  auto Oval = [&](const Vector3& at, float wide, float deep, float turn) {
    std::vector<Vector3> rim;
    for (int i = 0; i < 10; ++i) {
      const float angle = 0.62832f * float(i);
      rim.push_back(at + engine::Quaternion::FromEuler({0, turn, 0}) *
                             Vector3{wide * std::cos(angle), 0, deep * std::sin(angle)});
    }
    FaceToward(prints, rim, Vector3::Up());
  };
  const Vector3 from{lot.drive.left + 1.6f, height, 4.6f}, to{lot.right - 3.4f, height, -1.2f};
  for (int step = 0; step < 15; ++step) {
    const float share = float(step) / 14;
    // Left and right foot are 0.17 off the line by turns, and a slow sine bends the whole track.
    const Vector3 at =
        engine::Lerp(from, to, share) + Vector3{0.5f * std::sin(4 * share), 0, step % 2 ? 0.17f : -0.17f};
    Oval(at, 0.17f, 0.1f, 40);
  }
  out_.care.Add(Only(kInWinter, std::move(prints)));
}

void HouseDrawing::DoorLamps() {
  for (float side : {-1.f, 1.f}) {
    const Vector3 at{door_.x + side * (kDoorWidth / 2 + 0.5f), 1.7f, area_.front + 0.18f};
    Shape& all = out_.care;
    all.Of(kAnthracite).SoftBox(at - Vector3{0.11f, 0.2f, 0.18f}, at + Vector3{0.11f, -0.13f, 0.12f}, 0.02f);
    all.Lathe(at + Vector3{0, 0.16f, 0}, std::array<Vector2, 2>{{{0.17f, 0}, {0, 0.14f}}}, 8);
    Shape light;
    light.Of("#FFE9B0").Ball(at, {0.12f, 0.18f, 0.12f}, 8);
    // The lamp has one colour and so one part, whose material is replaced. It is added directly to
    // the rest, since Only would drop a part that is no longer plain.
    light.parts[0].material = "art/glow";
    all.Add(light);
    // The wide glow on the wall goes to the lamplight and not to the care shape, as does that of
    // the windows.
    PoolOnWall(out_.lamplight, at + Vector3{0, 0, 0.1f}, 1.5f, 1.7f);
  }
  PoolOnGround(out_.care, {door_.x, 0.03f, area_.front + 1}, 2.6f, 1.6f);
  PoolOnGround(out_.care, {door_.x, kLawn + 0.08f, (stepsEnd_ + kLotFront) / 2}, 3, 3.4f);
}

// Trees in pots, urns and a mat, and lamplight in the porch's shade: what one sees first.
void HouseDrawing::Welcome() {
  constexpr float besideDoor = kDoorWidth / 2 + 0.55f, besideSteps = 1.3f;
  const unsigned seed = unsigned(plan_.number);
  const float wall = area_.front;
  PoolOnWall(out_.welcome, {door_.x, 1.35f, wall + 0.13f}, 2.4f, 1.9f, 0.42f);
  Shape &porch = out_.porch, onPorch, besideIt;
  porch.Of("#2C9C92").SoftBox({door_.x - 0.55f, 0, wall + 0.3f}, {door_.x + 0.55f, 0.05f, wall + 0.95f},
                              0.02f);
  porch.Of("#FFE3B0").SoftBox({door_.x - 0.42f, 0.03f, wall + 0.42f}, {door_.x + 0.42f, 0.06f, wall + 0.83f},
                              0.01f);
  // Pots and leaves go to shapes that stay all year, blossoms are gathered apart and become summer
  // things below.
  for (float side : {-1.f, 1.f}) {
    if (!IsModern())  // which has some of its own
      AddFlowerTree(porch, onPorch, {door_.x + side * besideDoor, 0, wall + 0.42f}, 1.35f, seed);
    AddUrn(out_.planting, besideIt, {door_.x + side * besideSteps, kLawn, stepsEnd_ + 0.1f},
           seed + (side > 0));
  }
  porch.Add(Only(kInSummer, std::move(onPorch)));
  out_.planting.Add(Only(kInSummer, std::move(besideIt)));
}

// Along the foot of the front: bushes in bloom, no two of a kind beside each other.
void HouseDrawing::Planting() {
  constexpr float steps = 1.75f, foot = 0.6f, street = kLotFront - 1.2f;
  float right = area_.right;
  // A porch around the corner reaches beyond the wall, and the bushes then follow it to its end.
  for (const Area& part : before_) right = std::max(right, part.right);
  auto FrontAt = [&](float x) {
    constexpr float around = 0.45f;
    float front = area_.front;
    for (const Area& part : before_)
      if (x > part.left - around && x < part.right + around) front = std::max(front, part.front);
    return front;
  };
  Shape blossoms;
  float x = area_.left + 0.5f;
  for (unsigned seed = unsigned(plan_.number) * 5; x < right - 0.2f; ++seed) {
    const float size = seed % 4 == 1 ? 0.5f : 0.62f + 0.26f * Noise::Random(seed, 21);
    const Vector3 at{x, kLawn, FrontAt(x) + foot};
    // The step depends on the size, 0.675 for a small bush of 0.5, and comes before the test, or a
    // skipped place would be tried again without end.
    x += 1.35f * size;
    // The steps stay free, and so does the fence where a deep porch leaves no room before it.
    if (std::abs(at.x - door_.x) < steps || at.z > street) continue;
    AddHydrangea(out_.planting, blossoms, at, size, seed);
  }
  out_.planting.Add(Only(kInSummer, std::move(blossoms)));
}

// Each room has its own curtains, in the colours of the house.
void HouseDrawing::DressWindow(Shape& window, const Opening& o, unsigned room) const {
  constexpr float lift = 0.044f;
  constexpr std::array<std::array<std::string_view, 2>, 4> cloths = {
      {{"#FFF6E2", "#6FB7E0"}, {"#FFE9A8", "#F2B63A"}, {"#FFF6E2", "#7CC4B4"}, {"#FFDCE0", "#E9829A"}}};
  const auto& [light, strong] = cloths[size_t(plan_.number) % cloths.size()];
  const float half = o.width / 2, low = o.sill + 0.02f, high = o.sill + o.height - 0.02f;
  auto Cloth = [&](std::string_view color, float left, float bottom, float right, float top, float out) {
    FaceToward(window.Of(color),
               {{left, bottom, out}, {right, bottom, out}, {right, top, out}, {left, top, out}}, {0, 0, 1});
  };
  if (room % 3 == 1) {
    // One room in three has a blind over the upper fifth of its window, with a pale hem below it.
    const float end = high - 0.2f * o.height;
    Cloth(strong, -half, end, half, high, lift + 0.003f);
    Cloth(light, -half, end - 0.07f, half, end, lift + 0.003f);
    if (IsModern()) return;
  }
  if (IsModern() && room % 3 == 2) return;
  // A curtain is drawn from the side to 0.56 of the half at the top, gathered to 0.8 where it is
  // tied, and falls back to 0.7 at the sill.
  const float tied = low + 0.42f * o.height, narrow = 0.8f * half, wide = 0.56f * half;
  for (float side : {-1.f, 1.f}) {
    window.Of(room % 3 ? strong : light);
    FaceToward(window,
               {{side * half, tied, lift},
                {side * narrow, tied, lift},
                {side * wide, high, lift},
                {side * half, high, lift}},
               {0, 0, 1});
    FaceToward(window,
               {{side * half, low, lift},
                {side * 0.7f * half, low, lift},
                {side * narrow, tied, lift},
                {side * half, tied, lift}},
               {0, 0, 1});
    // On the left side both are negative and change places, which min and max put right.
    const float from = side * half, to = side * (narrow - 0.03f);
    Cloth(room % 3 ? light : strong, std::min(from, to), tied - 0.05f, std::max(from, to), tied + 0.05f,
          lift + 0.003f);
  }
}

// Somebody is at home again.
void HouseDrawing::Care() {
  Shape& all = out_.care;
  const Lot lot(plan_);
  unsigned number = 0, room = 0;
  for (const SeenWindow& window : seen_) {
    const Opening& o = window.opening;
    Shape lived, evening;
    const float low = o.sill + 0.02f;
    // Some upstairs windows have their place on the ground and a high sill, such as the modern
    // ones at 3.4, so the place alone wouldn't tell.
    const bool isUpstairs = window.at.y + o.sill >= storeyHeight;
    RoomBehind(lived, o, room, PaneHour::Day, 0.034f);
    // The room goes up here, so DressWindow gets the next number. What counts is that neighbours
    // differ. Layers go outwards: the room by day at 0.034, the evening at 0.042, cloth at 0.044.
    RoomBehind(evening, o, room++, PaneHour::Evening, 0.042f);  // shines through dusty glass too
    PoolOnWall(evening, {0, low + o.height / 2, 0.038f}, o.width / 2 + 1.1f, o.height / 2 + 1.1f);
    out_.lamplight.Add(evening, window.at, window.turn);
    if (!isUpstairs) {
      Shape pool;
      PoolOnGround(pool, {0, kLawn + 0.07f, 2}, 0.7f * o.width + 1, 2.6f);
      // The pool of light lies on the lawn, so the height of the window is left out and its turn
      // kept.
      all.Add(pool, {window.at.x, 0, window.at.z}, window.turn);
    }
    DressWindow(lived, o, room);
    if (!isUpstairs && !o.isWhole) {
      Shape flowers;
      FlowerBox(flowers, o.width + 0.1f, ++number);
      lived.Add(Only(kInSummer, std::move(flowers)), {0, o.sill - 0.1f, 0});
      lived.Add(Only(kInWinter, WinterBed(number, o.width + 0.1f, 0.3f)), {0, o.sill - 0.25f, 0.25f});
    }
    all.Add(lived, window.at, window.turn);
  }
  Gutters(all, false);
  if (plan_.style != "machiya") DoorLamps();  // which has lanterns there
  Welcome();
  Planting();
  // The lawn is mown in stripes, flowers line the driveway, and there is mail.
  constexpr int stripes = 9;
  constexpr float stripe = 2 * kLotHalfWidth / stripes;
  Shape mown;
  // Five of nine stripes are drawn, and the lawn shows between them. They lie 0.022 above it, just
  // below the snow.
  for (int i = 0; i < stripes; i += 2)
    Plate(mown, {lot.left + stripe * float(i), kLotBack, lot.left + stripe * float(i + 1), kLotFront},
          kLawn + 0.022f, "#7CB957");
  all.Add(Only(kInSummer, std::move(mown)));
  all.Add(LetterBox(), {lot.path.left - 0.45f, kLawn, kLotFront - 0.45f}, 12);
  constexpr float bed = 0.45f;
  all.Add(Bed(7, 3.6f, bed), {area_.right + 0.35f, kLawn, 2.2f}, 90);
  // The drive starts 0.75 beside the plan's wall for most styles, but 1.55 or 2.75 where Lot makes
  // room for a tower or a porch. The bed has no place there.
  const bool hasPorchThere = lot.drive.left - width_ > 1;
  if (!hasPorchThere) all.Add(Bed(8, 4.2f, bed), {area_.right + 0.35f, kLawn, 9.4f}, 90);
  for (float z : {3.f, 9.f}) Roses(z);
  if (plan_.style == "farmhouse") Climber();
  if (plan_.style == "adobe") RoofBed(), Bougainvillea();
  Island();
  SnowPlay();
  // The strip beyond the drive depends on the width of the house, so beds are added as far as
  // there is room: one from 2.4, two from 3.6.
  if (lot.right - lot.drive.right > 2.4f) {  // along the fence, beside the places for decor
    all.Add(Bed(9, 9, 0.55f), {lot.right - 0.65f, kLawn, 9}, 90);
    if (lot.right - lot.drive.right > 3.6f)
      all.Add(Bed(11, 7, 0.4f), {lot.drive.right + 0.34f, kLawn, 9.6f}, 90);
    for (float z : {3.9f, 14.1f}) all.Add(Bush(unsigned(z), 0.8f, kShrub), {lot.right - 0.9f, kLawn, z});
  }
  all.Add(Only(kInSummer, Bicycle()), {lot.drive.left + 0.4f, kLawn + 0.06f, 12.6f}, -6);
  // Stepping stones to a bench under the windows, and a ball that waits for its child.
  const float garden = lot.path.left - 1;
  for (int i = 0; i < 6; ++i)
    all.Of(i % 2 ? "#E6DCC8" : "#D8CDB8")
        .Lathe({garden - 1.15f * float(i), kLawn + 0.03f, 15 + 0.35f * std::sin(float(i) * 1.3f)},
               std::array<Vector2, 2>{{{0.42f, 0}, {0, 0.02f}}}, 9);
  all.Of("#FF6F5E").Ball({garden - 2.2f, kLawn + 0.26f, 13.9f}, {0.26f, 0.26f, 0.26f}, 10);
  all.Of("#FFFBF0").Lathe({garden - 2.2f, kLawn + 0.2f, 13.9f},
                          std::array<Vector2, 2>{{{0.264f, 0}, {0.264f, 0.12f}}}, 12);
  Family();
  // They came by car.
  constexpr std::array cars = {"car_0", "car_2", "car_5", "car_4", "car_3"};
  all.Add(DrawScenery(cars[size_t(plan_.number) % cars.size()]),
          {(lot.drive.left + lot.drive.right) / 2, kLawn + 0.06f, 9.4f});
}

// They have the lawn behind the driveway: for vegetables, for washing, or for children with a sprinkler. In
// winter all of them build a snowman.
void HouseDrawing::Family() {
  constexpr float kSmall = 0.8f;  // people are as large as signs in towns, and doors aren't
  const Lot lot(plan_);
  // On a narrow lot the person beside the drive is held 0.9 inside of its edge.
  const float lawn = lot.right - 2.2f, besideDrive = std::min(lot.drive.left + 2.4f, lot.right - 0.9f);
  const int kind = plan_.number % 3;
  Shape winter;
  winter.Add(Snowman(), {lawn, kLawn, kBackLawn}, 60);
  for (const auto& [child, at, turn] :
       {std::tuple{0, Vector3{lawn - 1.4f, kLawn, -2.2f}, 20.f}, {1, Vector3{lawn + 0.9f, kLawn, -1}, 200.f}})
    for (const char* clothes : {"", "warm_"})
      winter.Add(DrawScenery(fmt::format("{}child_{}", clothes, child)), at, turn, kSmall);
  out_.care.Add(Only(kInWinter, std::move(winter)));
  Shape all;
  // The remainder of the number decides: 1 and 2 get a piece of backyard and a grown-up, 0 gets
  // the sandpit, two children and the sprinkler below.
  if (kind > 0) {
    all.Add(DrawScenery(kind == 1 ? "backyard_1" : "backyard_4"), {lawn, kLawn, kBackLawn + 0.3f}, 90);
    all.Add(DrawScenery(kind == 1 ? "near_person_5" : "near_person_1"), {besideDrive, kLawn, 4.3f},
            kind == 1 ? 10.f : -40.f, kSmall);
    out_.care.Add(Only(kInSummer, std::move(all)));
    return;
  }
  all.Add(Sandpit(), {lawn + 0.4f, kLawn, kBackLawn});
  all.Add(DrawScenery("near_child_0"), {lawn - 1.2f, kLawn, -1.2f}, 15, kSmall);
  all.Add(DrawScenery("near_child_1"), {besideDrive, kLawn, 4.3f}, 20, kSmall);
  all.Of("#2E9FF0").Cylinder({lawn, kLawn, 0}, 0.12f, 0.22f, 8);
  for (int drop = 0; drop < 28; ++drop) {
    // Four jets a quarter turn apart have seven drops each. A drop's way goes from 1/8 to 7/8, and
    // its height follows a curve that is highest, at 0.9, halfway.
    const float angle = float(drop % 4) * 1.5708f + 0.5f, way = (float(drop / 4) + 1) / 8;
    all.Of(drop % 2 ? "#CDEFFA" : "#9BD9F0")
        .Ball({lawn + 2 * way * std::cos(angle), kLawn + 0.25f + 3.6f * way * (1 - way),
               2 * way * std::sin(angle)},
              {0.045f, 0.045f, 0.045f}, 5);
  }
  out_.care.Add(Only(kInSummer, std::move(all)));
}

Exterior HouseDrawing::Draw() {
  static const std::map<std::string_view, void (HouseDrawing::*)()> styles = {
      {"craftsman", &HouseDrawing::Craftsman}, {"ranch", &HouseDrawing::Ranch},
      {"colonial", &HouseDrawing::Colonial},   {"victorian", &HouseDrawing::Victorian},
      {"farmhouse", &HouseDrawing::Farmhouse}, {"modern", &HouseDrawing::Modern},
      {"condo", &HouseDrawing::Condo},         {"adobe", &HouseDrawing::Adobe},
      {"machiya", &HouseDrawing::Machiya}};
  auto style = styles.find(plan_.style);
  if (style == styles.end()) throw ListError("no house style " + plan_.style);
  // The walls come first, then the style, which notes hidden windows, porches and the end of the
  // steps. What follows reads these, so nothing below may move above it.
  Shell(area_, height_);
  (this->*style->second)();
  Plinth();
  AllWindows();
  DoorFrame();
  Ground();
  Yard();
  WornYard();
  if (far_) {
    // Shading, wear and care are for near houses. What returns here has empty shapes for them.
    GardenFromAfar();
    return std::move(out_);
  }
  // It adds boards of shingle to the roofing, so it comes before ShadeRoof, which tones all
  // shingles at once.
  Shade();
  ShadeRoof();
  // Skylights come after the toning, which they don't need, and before Neglect, whose worn roof is
  // made from the roofing.
  if (main_) RoofWindows();
  Icicles();
  SoilFeet(out_.oldPorch);
  // It copies walls, siding and roofing while they have no shade yet. After the loop below, the
  // peeled walls would be darkened twice.
  Neglect();
  Care();
  const float shade = plan_.style == "modern" ? 0.3f : 1;  // whose front is of dark wood
  for (Shape* shape : {&out_.walls, &out_.siding, &out_.windows, &out_.pillars, &out_.porch, &out_.oldPorch,
                       &out_.wornWalls, &out_.wornSiding})
    ShadeSide(*shape, shade);
  // The result is a member, which a plain return would copy. The drawing is empty afterwards, so
  // Draw may run once.
  return std::move(out_);
}

}  // namespace

// Fence, paving and garden all ask here for their limits, so that they agree without sharing
// anything else. Everything follows from the plan alone.
Lot::Lot(const Plan& plan) {
  const float width = float(plan.Width()), door = FrontDoor(Walls(plan)).position.x;
  left = width / 2 - kLotHalfWidth;
  right = width / 2 + kLotHalfWidth;
  path = {door - 0.8f, door + 0.8f};
  // It passes a porch or a tower.
  const float beside = plan.style == "farmhouse" ? 2.6f : plan.style == "victorian" ? 1.4f : 0.6f;
  // The drive keeps 0.6 from the wall's skin, more beside a tower or a porch. On a wide house the
  // first limit wins: with its width of 2.9 it then ends 0.2 before the lot does.
  drive.left = std::min(right - 3.1f, width + kSkin + beside);
  drive.right = drive.left + 2.9f;
}

int FirstColor(const Plan& plan, std::string_view skill) {
  struct Colors {
    int wall, roof, siding;
  };
  constexpr std::array<Colors, 9> kColors = {
      {{1, 2, 0}, {2, 0, 0}, {1, 4, 0}, {4, 4, 4}, {0, 1, 0}, {0, 2, 0}, {2, 2, 0}, {4, 0, 0}, {0, 4, 1}}};
  constexpr int kWhite = 5, kFlowers = 4;
  // Plans count from 1, and after nine of them the colours begin again: number 10 looks like
  // number 1. A number of 0 has no place here.
  const Colors& colors = kColors[size_t(plan.number - 1) % kColors.size()];
  if (skill == kWall) return colors.wall;
  if (skill == kRoof) return colors.roof;
  if (skill == kSiding) return colors.siding;
  // Frames and gardens begin alike at all houses, and a skill that isn't known gets the first
  // colour.
  return skill == kFrame ? kWhite : skill == kGarden ? kFlowers : 0;
}

// Clay has no boards, and flat roofs no shingles.
int FirstMaterial(const Plan& plan, std::string_view skill) {
  constexpr int kPlaster = 3, kMetal = 2;
  // The same two styles as in IsModern, which can't be asked here without a drawing.
  const bool isFlat = plan.style == "modern" || plan.style == "condo";
  if (skill == kRoof && isFlat) return kMetal;
  // Everything else starts with 0, the first material of its skill.
  return skill == kWall && plan.style == "adobe" ? kPlaster : 0;
}

Exterior DrawExterior(const Plan& plan, bool far) {
  // The drawing lives for this line alone, which is why it may keep a reference to the plan.
  return HouseDrawing(plan, far).Draw();
}

}  // namespace content
