/*
 * Draws landmarks by name: a table leads from each name to a function that builds the model from
 * simple solids. DrawLandmark finds the entry and runs it, so nothing is drawn before it is asked
 * for, and LandmarkNames lists the keys. The bridges come straight from a shared function; the
 * other drawings fill a Shape of their own, with y as the height and a colour that stays in force
 * until the next Of. Parts that lie on a wall are set a few hundredths in front of it, so that
 * both do not share one plane. The functions ahead of the table each serve a single drawing.
 */
#include "contentbuilder/art/Landmarks.h"

#include <array>
#include <cmath>
#include <functional>
#include <map>
#include <stdexcept>
#include <tuple>

#include "contentbuilder/art/Building.h"
#include "contentbuilder/art/Liberty.h"
#include "contentbuilder/art/Monuments.h"
#include "contentbuilder/art/PartnerShop.h"
#include "contentbuilder/art/Plants.h"
#include "contentbuilder/art/Simplify.h"
#include "contentbuilder/art/Upholstery.h"

namespace content {
namespace {

using Drawing = std::function<Shape()>;

constexpr std::string_view kPanes = Glass{}.low;  // by day the sky lies on them, in the evening they are lit

// As settlers had them: white cloth over hoops, on four large wheels. It rolls towards +z.
void CoveredWagon(Shape& s, const Vector3& at, float turn) {
  constexpr float half = 0.95f, length = 1.9f;
  constexpr int bends = 10;
  // The wagon is built around its own origin with its wheels on y = 0, so that the last line can
  // turn it on the spot and then move it to its place.
  Shape wagon;
  wagon.Of("#3F86B4").SoftBox({-half, 0.75f, -length}, {half, 1.45f, length}, 0.1f);
  auto Hoop = [&](int bend, float z) {
    // Bends 0 to 10 run over half a circle, from the left edge across the top to the right. Bend 0
    // lies at x = -1.045 and y = 1.4, a little outside and below the rim of the box; bend 5 is the
    // top at y = 3.
    const float angle = 3.1416f * float(bend) / bends;
    return Vector3{-1.1f * half * std::cos(angle), 1.4f + 1.6f * std::sin(angle), z};
  };
  constexpr std::array<float, 5> hoops = {-2.25f, -1.1f, 0, 1.1f, 2.25f};
  // Each pair of neighbouring hoops spans one strip of cloth, in two colours by turns. The
  // direction of a face is taken from a point at y = 1.2 on the axis, below the lowest edge of the
  // cloth, so that it points outwards all the way round.
  for (size_t i = 1; i < hoops.size(); ++i)
    for (int bend = 0; bend < bends; ++bend)
      FaceToward(wagon.Of(i % 2 ? "#FFFDF6" : "#F6E9D2"),
                 {Hoop(bend, hoops[i - 1]), Hoop(bend + 1, hoops[i - 1]), Hoop(bend + 1, hoops[i]),
                  Hoop(bend, hoops[i])},
                 Hoop(bend, 0) - Vector3{0, 1.2f, 0});
  // The same bow, slightly smaller, closes the wagon as a dark solid. It ends at z = 2 while the
  // cloth goes on to 2.25, so the cloth hangs over the dark opening at both ends.
  std::vector<Vector2> end;
  for (int bend = 0; bend <= bends; ++bend) end.push_back({Hoop(bend, 0).x * 0.94f, Hoop(bend, 0).y - 0.06f});
  wagon.Of("#8A6244").Prism(end, -2, 2);
  for (float z : {-1.2f, 1.2f})
    for (float side : {-1.f, 1.f}) {
      // A wheel is three flat balls, each smaller than the last and 0.06 further out. Multiplying
      // by side moves them outwards on both sides of the wagon. The centre is as high as the
      // radius, 0.72, so the wheel just touches the ground.
      const float x = side * (half + 0.14f);
      wagon.Of("#D9503F").Ball({x, 0.72f, z}, {0.1f, 0.72f, 0.72f}, 14);
      wagon.Of("#FFE2A8").Ball({x + 0.06f * side, 0.72f, z}, {0.08f, 0.5f, 0.5f}, 12);
      wagon.Of("#D9503F").Ball({x + 0.12f * side, 0.72f, z}, {0.08f, 0.2f, 0.2f}, 8);
    }
  s.Add(wagon, at, turn);
}

// The walls below the statue, with a point towards each side.
void StarFort(Shape& s, float radius, float high) {
  constexpr int points = 11;
  auto At = [&](int corner, float out, float up) {
    // Even corners are the points of the star and odd ones the notches between them, at 0.74 of
    // the radius. With a radius of 5.9 that is 5.9 and about 4.37 before out is applied.
    const float angle = 3.1416f * float(corner) / points, away = out * radius * (corner % 2 ? 0.74f : 1);
    return Vector3{away * std::cos(angle), up, away * std::sin(angle)};
  };
  // The last wall ends at corner 22, which is even and a full turn on, so it meets corner 0. This
  // needs an even number of corners.
  for (int i = 0; i < 2 * points; ++i) {
    // The sum of the two corners points from the middle through the wall between them, which is
    // the way the wall has to look.
    const Vector3 out = At(i, 1, 0) + At(i + 1, 1, 0), top{0, high, 0};
    // The wall leans inwards, from 1.04 of the radius at the foot to 0.97 at the top. The
    // triangles of the roof use the same 0.97 and so close against its upper edge.
    FaceToward(s.Of("#E0A878"),
               {At(i, 1.04f, 0), At(i + 1, 1.04f, 0), At(i + 1, 0.97f, high), At(i, 0.97f, high)}, out);
    FaceToward(s.Of("#F6DDB0"), {top, At(i, 0.97f, high), At(i + 1, 0.97f, high)}, Vector3::Up());
  }
}

// Petals of coloured glass in a ring of stone, in a wall that looks towards +z.
void RoseWindow(Shape& s, const Vector3& middle, float radius) {
  constexpr std::array colors = {"#FF8E6B", "#6FCBE8", "#FFD35C", "#C79BEA"};
  constexpr int petals = 8;
  s.Of("#E0BC88").Ball(middle, {radius + 0.2f, radius + 0.2f, 0.12f}, 20);
  Shape glass;
  for (int i = 0; i < petals; ++i) {
    // Here petal is a share of the 45 degrees that belong to one petal, and away the distance from
    // the middle. A petal spans 0.1 to 0.9 of its share, so a fifth of it stays free between
    // neighbours, where the stone shows. At z = 0.14 the glass lies just in front of the stone,
    // which bulges to 0.12.
    auto At = [&](float petal, float away) {
      const float angle = 6.2832f * (float(i) + petal) / petals;
      return middle + Vector3{away * std::cos(angle), away * std::sin(angle), 0.14f};
    };
    FaceToward(
        glass.Of(colors[size_t(i) % colors.size()]),
        {At(0.5f, 0.3f * radius), At(0.9f, 0.85f * radius), At(0.5f, radius), At(0.1f, 0.85f * radius)},
        {0, 0, 1});
  }
  // The round pane in the middle has 0.22 of the radius and the petals begin at 0.3, so a ring of
  // stone is left between them.
  glass.Of("#FFD35C").Ball(middle + Vector3{0, 0, 0.1f}, {0.22f * radius, 0.22f * radius, 0.08f}, 10);
  // All the glass is gathered in a Shape of its own, because AddLit takes the lit parts apart from
  // the ordinary ones. It is moved away here and must not be used afterwards.
  AddLit(s, std::move(glass));
}

// Steps lead to two leaves of oak, deep in pointed arches. It looks towards +z.
void Portal(Shape& s, const Vector3& foot) {
  Steps(s, foot + Vector3{0, 0, 0.5f}, 3, foot.y, "#E8D2AE");
  // The landing reaches from y = 0 up to the threshold, so foot.y must be the height of the
  // threshold above the ground. The steps in front climb by the same height.
  s.Of("#E8D2AE").Box(foot + Vector3{-1.5f, -foot.y, -0.2f}, foot + Vector3{1.5f, 0, 0.5f});
  auto Arch = [&](std::string_view color, float half, float deep) {
    // A wider arch also has higher shoulders, so the larger one shows around the smaller on the
    // sides and above. With half = 1.15 the point is at about 2.97, with 0.7 at about 2.32.
    const float shoulder = 1.3f + 0.4f * half;
    const std::array<Vector2, 7> outline = {{{-half, 0},
                                             {half, 0},
                                             {half, shoulder},
                                             {0.62f * half, shoulder + 0.62f * half},
                                             {0, shoulder + 1.05f * half},
                                             {-0.62f * half, shoulder + 0.62f * half},
                                             {-half, shoulder}}};
    Shape arch;
    arch.Of(color).Prism(outline, 0, deep);
    s.Add(arch, foot);
  };
  // Each arch is a solid slab, so the smaller ones have to come further forward, from 0.2 to 0.34,
  // or the larger would hide them. Keep both orders together when one of these numbers changes.
  Arch("#FFFDF6", 1.15f, 0.2f);
  Arch("#E0BC88", 0.98f, 0.26f);
  Arch("#FFFDF6", 0.84f, 0.3f);
  Arch("#9A5A38", 0.7f, 0.34f);
  // A dark strip in front of the innermost slab parts it into two leaves. It ends at 2.2, below
  // the point of that slab at 2.32.
  s.Of("#6F3F28").Box(foot + Vector3{-0.035f, 0, 0.3f}, foot + Vector3{0.035f, 2.2f, 0.36f});
  for (float x : {-0.2f, 0.2f}) s.Of(kGold).Ball(foot + Vector3{x, 0.9f, 0.38f}, {0.08f, 0.08f, 0.06f}, 8);
}

const std::map<std::string, Drawing, std::less<>>& Drawings() {
  // The table is built at the first call and kept from then on. It holds functions and not
  // finished shapes, so it costs little to build. Because of std::less<> a string_view can be
  // looked up without making a string first. Names must match to the letter, capitals included.
  static const std::map<std::string, Drawing, std::less<>> drawings = {
      {"Ravurer",
       [] {
         constexpr std::string_view teal = "#1FB0A2", coral = "#FF6F5E", yellow = "#FFCB3D",
                                    white = "#FFFDF6";
         Shape s;
         Lawn(s, 17, 12, "#DCCFB8");
         s.Of("#FFF1DA").Box({-6.3f, 0, -4.4f}, {6.3f, 4.6f, 1.6f});
         s.Of(white).SoftBox({-6.6f, 4.6f, -4.7f}, {6.6f, 5.3f, 1.9f}, 0.12f);
         s.Of("#F6C98F").Box({-6.1f, 5.2f, -4.2f}, {6.1f, 5.32f, 1.4f});
         for (float x : {-4.1f, 0.f, 4.1f}) {
           // The value comes unchanged from the list above, so comparing it with 0 is exact. The
           // middle opening becomes the door, and the outer two show a seat each.
           const bool isDoor = x == 0;
           s.Of(white).SoftBox({x - 1.75f, 0.3f, 1.5f}, {x + 1.75f, 3.4f, 1.72f}, 0.05f);
           // The pane reaches z = 1.76 and the white frame 1.72, so the pane lies in front and
           // leaves 0.15 of the frame at each side. For the door it starts lower, at 0.1.
           s.Of("#FFE9B4").Box({x - 1.6f, isDoor ? 0.1f : 0.7f, 1.6f}, {x + 1.6f, 3.25f, 1.76f});
           if (isDoor) {
             // Each leaf is 0.9 wide and starts at side, so they cover -0.95 to -0.05 and 0.05 to
             // 0.95 and leave a gap of 0.1 between them.
             for (float side : {-0.95f, 0.05f})
               s.Of(teal).Box({side, 0.1f, 1.7f}, {side + 0.9f, 2.7f, 1.84f});
           } else {
             s.Add(Painted(Seat(1.9f, 2, {}), x < 0 ? coral : yellow), {x, 0.4f, 2.3f});
           }
           Awning(s, 3.7f, {x, 4.3f, 1.65f}, 0.85f, 1.5f);
         }
         // On the roof stands an armchair for a giant: one sees from every street what is sold here.
         s.Add(Painted(Seat(1.15f, 1, {}), teal), {0, 5.3f, -1.5f}, 0, 4.2f);
         for (float x : {-7.2f, 7.2f}) s.Add(Tree("cypress", unsigned(x + 9), 6), {x, 0, 2.6f}, 0, 0.55f);
         return s;
       }},
      {"Waco_Suspension_Bridge",
       [] {
         // The five bridges share one function and differ only in the colours and numbers they
         // hand to it.
         return Bridge({"#F5B27C", "#DE9E68", "#E2503F", 2, 8, 1});
       }},
      {"Coronado_Bridge",
       [] {
         return Bridge({"#7FB2CC", "#6FA3BF", "#7FB2CC", 2, 4.2f});
       }},
      {"Manhattan_Bridge",
       [] {
         return Bridge({"#6E9DB8", "#7B8C96", "#6E9DB8", 2, 8.5f});
       }},
      {"Brooklyn_Bridge",
       [] {
         return Bridge({"#D9B48C", "#A98660", kIron, 2, 8.5f, 2});
       }},
      {"Crescent_City_Connection",
       [] {
         return Bridge({kIron, "#7B8C96", kIron, 2, 6.5f});
       }},
      {"Baylor_University",
       [] {
         Shape s;
         Lawn(s, 21, 12);
         for (float x : {-6.3f, 6.3f}) {
           // Body takes the middle of the foot and the full size, the roof takes the edges of its
           // area. The two must agree: 6.2 by 5 becomes 3.1 and 2.5 to each side, and the eave
           // sits at the height of the walls, 4.
           Body(s, {x, 0, 0}, {6.2f, 4, 5}, kBrick, 2, 5);
           HipRoof(s, {.area = {x - 3.1f, -2.5f, x + 3.1f, 2.5f},
                       .eave = 4,
                       .rise = 1.3f,
                       .overhang = 0.3f,
                       .material = "#7C8A80"});
         }
         Temple(s, {0, 0, 0}, 6, 5, 3.9f, 6, kBrick, "#7C8A80");
         Body(s, {0, 5, -0.5f}, {2.6f, 3.4f, 2.6f}, kBrick, 1, 1);
         // The tower is 2.6 deep around z = -0.5, so its front is at 0.8 and the clock hangs 0.02
         // before it. The dome below starts where the tower ends, at 5 + 3.4 = 8.4.
         Clock(s, {0, 7.4f, 0.82f}, 0.62f, 0);
         Dome(s, {0, 8.4f, -0.5f}, 1.25f, kGold, 0.5f);
         return s;
       }},
      {"Nelson_Atkins_Museum",
       [] {
         Shape s;
         Lawn(s, 21, 14);
         Body(s, {0, 0, -3}, {18, 3.6f, 4.5f}, kStone, 1, 13);
         Temple(s, {0, 0, -2.4f}, 7, 5, 4.2f, 6, kStone);
         for (float x : {-6.5f, 5.8f}) {  // giant shuttlecocks have come down on the lawn
           // It is put together upright around the y axis, which keeps the ring of feathers
           // simple, and tipped over as a whole only when it is added to the lawn.
           Shape cock;
           cock.Of("#F2604F").Ball({0, 0.6f, 0}, {0.6f, 0.6f, 0.6f}, 10);
           cock.Of("#1FB0A2").Lathe({0, 0.7f, 0}, std::array<Vector2, 2>{{{0.64f, 0}, {0.68f, 0.3f}}}, 9);
           Shape feather;
           feather.Of("#FFFDF6").Prism(
               std::array<Vector2, 5>{{{-0.16f, 0}, {0.16f, 0}, {0.4f, 1.7f}, {0, 2.1f}, {-0.4f, 1.7f}}},
               -0.05f, 0.05f);
           for (int i = 0; i < 9; ++i) {
             // Nine feathers at steps of 40 degrees close the circle. Each is first tilted by 24
             // degrees, which leans it outwards, and then turned to its place; the turn is applied
             // to its position as well. In the other order all the feathers would lean the same
             // way.
             const engine::Quaternion around = engine::Quaternion::FromEuler({0, 40 * float(i), 0});
             cock.Add(feather,
                      engine::Placement(around * Vector3{0, 0.85f, 0.5f},
                                        around * engine::Quaternion::FromEuler({24, 0, 0}), Vector3::One()));
           }
           // The turn depends on x, 189 degrees for the left one and about 238 for the right, so
           // they do not lie in parallel.
           s.Add(cock, engine::Placement({x, 0.1f, 4.2f}, engine::Quaternion::FromEuler({38, 215 + 4 * x, 0}),
                                         Vector3::One()));
         }
         return s;
       }},
      {"Liberty_Memorial",
       [] {
         Shape s;
         Lawn(s, 18, 12);
         for (float x : {-6.f, 6.f}) Temple(s, {x, 0, 0}, 3.6f, 3.2f, 2.4f, 4, kStone);
         // Each pair is a radius and a height, and the outline is turned around the upright axis.
         // The last radius is 0, which closes the top. The flame starts at 10.8, slightly below
         // that top at 10.9, so no gap opens under it.
         s.Of(kStone).Lathe(
             {0, 0, 0},
             std::array<Vector2, 6>{
                 {{2.2f, 0}, {2.1f, 0.8f}, {1.15f, 0.9f}, {0.9f, 10.5f}, {1.05f, 10.8f}, {0, 10.9f}}},
             12);
         s.Of("#F5A53D").Lathe({0, 10.8f, 0}, std::array<Vector2, 3>{{{0.3f, 0}, {0.6f, 0.5f}, {0, 1.9f}}},
                               8);
         return s;
       }},
      {"Heard_Museum",
       [] {
         Shape s;
         Lawn(s, 19, 13);
         Body(s, {0, 0, -3.2f}, {15, 3.4f, 4}, "#FFEBC9", 1, 9, kPanes);
         constexpr std::string_view roof = "#D4527F";
         TiledHipRoof(s, {.area = {-7.5f, -5.2f, 7.5f, -1.2f},
                          .eave = 3.4f,
                          .rise = 1.5f,
                          .overhang = 0.4f,
                          .material = roof});
         for (float x : {-6.f, 6.f}) {
           // These wings are deeper than they are wide, 4.6 against 3, so their ridge has to run
           // along z, hence alongX = false. The area of the roof follows from the walls: 1.2 - 2.3
           // = -1.1 and 1.2 + 2.3 = 3.5.
           Body(s, {x, 0, 1.2f}, {3, 3, 4.6f}, "#FFEBC9", 1, 2, kPanes);
           TiledHipRoof(s, {.area = {x - 1.5f, -1.1f, x + 1.5f, 3.5f},
                            .eave = 3,
                            .rise = 1.2f,
                            .alongX = false,
                            .overhang = 0.35f,
                            .material = roof});
         }
         MissionGable(s, {0, 0, 0.1f}, 2.5f, 6.6f, 1.2f);
         // A door below a round arch, and a bell in the wall above it.
         auto Arch = [&](std::string_view color, float half, float low, float high, float front) {
           // The outline starts with the two lower corners and goes on over the half circle from
           // right to left, so it runs round once without crossing itself. For half = 1.15 and
           // high = 1.75 the arc begins at {1.15, 1.75} and its top is at 2.9.
           std::vector<Vector2> outline{{-half, low}, {half, low}};
           for (int i = 0; i <= 10; ++i)
             outline.push_back(
                 {half * std::cos(0.31416f * float(i)), high + half * std::sin(0.31416f * float(i))});
           s.Of(color).Prism(outline, 0, front);
         };
         // Each opening is a smaller arch in front of a larger one, 0.3 against 0.26, and what is
         // left of the larger forms the frame. The bell hangs in front of the upper pair.
         Arch("#F0A56C", 1.15f, 0, 1.75f, 0.26f);
         Arch("#1F9A8F", 0.85f, 0, 1.75f, 0.3f);
         Arch("#F0A56C", 0.78f, 3.7f, 4.5f, 0.26f);
         Arch("#8A4E4A", 0.56f, 3.85f, 4.5f, 0.3f);
         s.Of(kGold).Lathe(
             {0, 3.95f, 0.4f},
             std::array<Vector2, 5>{{{0.46f, 0}, {0.36f, 0.2f}, {0.3f, 0.6f}, {0.16f, 0.78f}, {0, 0.8f}}},
             12);
         for (float x : {-2.5f, 2.5f}) {
           s.Of("#FFF1D8").SoftBox({x - 0.42f, 0, -1.2f}, {x + 0.42f, 3.7f, 0.4f}, 0.12f);
           s.Of("#F0A56C").SoftBox({x - 0.54f, 3.6f, -1.3f}, {x + 0.54f, 3.9f, 0.52f}, 0.1f);
           s.Of("#FFF1D8").Ball({x, 4.25f, -0.4f}, {0.42f, 0.46f, 0.42f}, 10);
         }
         // Five posts at steps of 1.9 carry the beam. The first begins at -3.9 and the last ends
         // at 4, within the beam, which spans -4.4 to 4.4 and starts at 2.5, a little below the
         // tops of the posts.
         for (int i = 0; i < 5; ++i)
           s.Of("#F2DDBB").Box({-3.9f + 1.9f * float(i), 0, -0.7f}, {-3.6f + 1.9f * float(i), 2.6f, -0.3f});
         s.Box({-4.4f, 2.5f, -0.8f}, {4.4f, 2.9f, -0.2f});
         Fountain(s, {0, 0, 2.6f});
         for (float x : {-3.f, 3.4f}) s.Add(Tree("cactus", unsigned(x + 9)), {x, 0, 4.2f});
         return s;
       }},
      {"ASU_SkySong",
       [] {
         Shape s;
         Lawn(s, 18, 13);
         for (float x : {-5.5f, 5.5f}) {
           Body(s, {x, 0, -3}, {6, 4.6f, 4.5f}, "#FFD9A8", 2, 4);
           for (float y : {2.2f, 4.5f})  // each floor has its sunshade
             s.Of(y > 3 ? "#E8835A" : "#2FA79B")
                 .SoftBox({x - 3.4f, y, -5.7f}, {x + 3.4f, y + 0.3f, -0.3f}, 0.1f);
           for (float side : {-1.6f, 1.6f}) s.Add(Bush(unsigned(x + 9), 0.9f), {x + side, 4.8f, -3});
         }
         // Sails over the court, each hung from its mast.
         for (int i = 0; i < 4; ++i) {
           // Masts stand by turns nearer and further away. Neighbours are about 3.86 apart while
           // their sails are 4.2 wide together, so the rims overlap seen from above; low differs
           // by 0.5 between them, so that one rim passes over the other.
           const Vector3 mast{-5.4f + 3.6f * float(i), 0, i % 2 ? 3.2f : 1.8f};
           const float low = 2.5f + 0.5f * float(i % 2);
           // The mast ends 3.5 above the rim of its sail and the sail at 3.2, so 0.3 of the mast
           // looks out at the top.
           s.Of(kIron).Cylinder(mast, 0.1f, low + 3.5f, 6);
           s.Of(i % 2 ? "#FFFDF6" : "#FFEBCB")
               .Lathe(mast + Vector3{0, low, 0},
                      std::array<Vector2, 5>{
                          {{2.1f, 0}, {1.35f, 0.45f}, {0.75f, 1.15f}, {0.32f, 2.1f}, {0.08f, 3.2f}}},
                      16);
         }
         return s;
       }},
      {"Heritage_Park_The_Monument",
       [] {
         Shape s;
         Lawn(s, 17, 11);
         constexpr std::string_view granite = "#F6E2C0", joint = "#C99C74", bronze = "#2F7F78";
         auto Block = [&](const Vector3& low, const Vector3& high) {  // of large stones
           s.Of(granite).SoftBox(low, high, 0.1f);
           // Joints go around the block every 0.95 and come out by 0.02. None is drawn in the last
           // 0.3, where it would leave only a sliver of stone. A block from 0.9 to 2.6 gets one
           // joint at 1.85; the next would be at 2.8.
           for (float y = low.y + 0.95f; y < high.y - 0.3f; y += 0.95f)
             s.Of(joint).Box({low.x - 0.02f, y, low.z - 0.02f}, {high.x + 0.02f, y + 0.09f, high.z + 0.02f});
         };
         for (int step = 0; step < 3; ++step) {
           // Each step lies 0.6 further in than the one below it and 0.3 higher. The third ends at
           // 0.9, where the blocks above begin.
           const float more = 0.6f * float(2 - step), high = 0.3f * float(step);
           s.Of(step % 2 ? granite : "#E0AE82")
               .Box({-6.6f - more, high, -1.9f - more}, {6.6f + more, high + 0.3f, 1.9f + more});
         }
         for (float side : {-1.f, 1.f}) {
           Block({side * 3.9f - 2.1f, 0.9f, -1.2f}, {side * 3.9f + 2.1f, 2.6f, 1.2f});
           // The plate goes through the block and stands out by 0.1 at the front and at the back,
           // so one box serves both sides.
           s.Of(bronze).SoftBox({side * 3.9f - 1.6f, 1.25f, -1.3f}, {side * 3.9f + 1.6f, 2.25f, 1.3f}, 0.05f);
           for (float x : {2.9f, 4.9f}) Statue(s, {side * x, 2.6f, 0}, 3.3f, bronze);
           s.Add(FlowersFromAfar(side > 0 ? 0 : 1, 5, 1.2f), {side * 4.6f, 0, 4.1f});
         }
         Block({-1.6f, 0.9f, -1.6f}, {1.6f, 8.4f, 1.6f});
         s.Of("#E0694F").SoftBox({-2, 8.4f, -2}, {2, 8.9f, 2}, 0.12f);
         s.Of(kGold).SoftBox({-1.8f, 8.85f, -1.8f}, {1.8f, 9.1f, 1.8f}, 0.08f);
         s.Of(kGold).Ball({0, 6, 1.6f}, {0.85f, 0.85f, 0.2f}, 14);
         // Three figures share the top, and the one with z > 0 stands in front and is taller, 4
         // against 3.2.
         for (const auto& [x, z] : {std::pair{-0.9f, -0.5f}, {0, 0.7f}, {0.9f, -0.5f}})
           Statue(s, {x, 9.1f, z}, z > 0 ? 4 : 3.2f, bronze);
         CoveredWagon(s, {0.4f, 0, 5.4f}, 78);
         for (float x : {-8.f, 8.f}) s.Add(Tree("pine", unsigned(x + 20), 7), {x, 0, -3.5f}, 0, 0.9f);
         return s;
       }},
      {"USS_Midway_Museum",
       [] {
         Shape s;
         // The ship has its own coordinates, with the keel at y = 0 and the bow towards +x, and is
         // made smaller only when it is added to the lake. Measures up to that line are therefore
         // those before the scale of 0.8.
         Shape ship;
         constexpr std::array<Vector2, 9> outline = {{{-9.2f, -1.8f},
                                                      {-8.6f, -2.3f},
                                                      {5, -2.3f},
                                                      {8, -1.5f},
                                                      {9.8f, 0},
                                                      {8, 1.5f},
                                                      {5, 2.3f},
                                                      {-8.6f, 2.3f},
                                                      {-9.2f, 1.8f}}};
         // Each layer is a colour, its lower and upper height and how much of the outline it
         // takes, and each starts where the one below ends. The deck at 2.4 is the foot of
         // everything that stands on it.
         for (const auto& [color, low, high, wide] : {std::tuple{"#E9624D", 0.f, 0.6f, 0.84f},
                                                      {"#3F7FA6", 0.6f, 1.9f, 0.9f},
                                                      {"#FFFDF6", 1.9f, 2.3f, 1.f},
                                                      {"#C9A77C", 2.3f, 2.4f, 0.96f}}) {
           Shape layer;
           // The outline is drawn in x and y, pushed along z and then turned by 90 degrees about
           // x. The turn makes y the width of the ship and -z its height, so the range goes from
           // -high to -low: 0.6 to 1.9 is drawn as -1.9 to -0.6.
           layer.Of(color).Prism(outline, -high, -low);
           // Only the first two axes are scaled, since they are the plan of the layer. The third
           // is its height and has to stay 1, or the layers would no longer meet.
           ship.Add(layer, engine::Placement({}, engine::Quaternion::FromEuler({90, 0, 0}), {wide, wide, 1}));
         }
         for (float x = -7.4f; x < 6; x += 1.9f)
           ship.Of("#FFFDF6").Box({x, 2.4f, 0.5f}, {x + 1.1f, 2.42f, 0.75f});
         for (float x = -7; x < 5; x += 1.5f)  // portholes
           ship.Of("#FFE9A8").Box({x, 1.1f, -2.12f}, {x + 0.5f, 1.55f, 2.12f});
         Body(ship, {1, 2.4f, -1.1f}, {5.4f, 1.5f, 1.8f}, "#FFFDF6", 1, 6);
         Body(ship, {1.8f, 3.9f, -1.1f}, {3, 1.3f, 1.5f}, "#FFFDF6", 1, 4);
         // The bands of the funnel are slightly wider than the funnel itself, 0.63 and 0.64
         // against 0.6, so that they show around it.
         ship.Of("#E9624D").Cylinder({-0.6f, 3.9f, -1.1f}, 0.6f, 1.9f, 10);
         ship.Of("#FFFDF6").Cylinder({-0.6f, 4.7f, -1.1f}, 0.63f, 0.45f, 10);
         ship.Of(kIron).Cylinder({-0.6f, 5.8f, -1.1f}, 0.64f, 0.3f, 10);
         ship.Of(kIron).Cylinder({2.2f, 5.2f, -1.1f}, 0.1f, 2.2f, 6);
         for (float x : {-7.2f, -4.7f, 6.4f}) Plane(ship, {x, 2.4f, x > 0 ? 0 : -0.5f}, 40);
         Lake(s, 11.4f, 8.4f);
         s.Add(ship, {0, 0, -3.4f}, 0, 0.8f);
         s.Of("#B98152").Box({4.2f, 0.3f, 1.4f}, {5.4f, 0.55f, 7.6f});  // a jetty
         for (float z : {1.5f, 4.2f}) s.Of("#8A6244").Box({4.6f, 0, z}, {5, 0.9f, z + 0.4f});
         Boat(s, {1.8f, 0.1f, 3.8f}, 80);
         Boat(s, {7.8f, 0.1f, 2.8f}, 110);
         Boat(s, {-5, 0.1f, 2.6f}, 15);
         const Vector3 light{-8.6f, 0.1f, 5.6f};
         for (int i = 0; i < 4; ++i) {
           // Each ring narrows by 0.09 and the next starts with just that radius, so the tower of
           // the lighthouse tapers without a ledge: 0.75 to 0.66, then 0.66 to 0.57. Four rings of
           // 0.9 reach 3.6, where the lamp begins.
           const float wide = 0.75f - 0.09f * float(i), low = 0.9f * float(i);
           s.Of(i % 2 ? "#FFFDF6" : "#E9624D")
               .Lathe(light, std::array<Vector2, 2>{{{wide, low}, {wide - 0.09f, low + 0.9f}}}, 10);
         }
         s.Of("#FFE9A8").Cylinder(light + Vector3{0, 3.6f, 0}, 0.3f, 0.6f, 8);
         s.Of("#E9624D").Lathe(light, std::array<Vector2, 2>{{{0.5f, 4.2f}, {0, 4.8f}}}, 10);
         return s;
       }},
      {"Coronado_Hotel",
       [] {
         Shape s;
         Lawn(s, 20, 12);
         Body(s, {-1.5f, 0, -1}, {13, 4.6f, 6}, "#F2B27C", 3, 6, kPanes);
         for (float y : {1.5f, 3.05f}) {  // galleries with a view of the sea
           s.Of(kTrim).SoftBox({-8, y - 0.14f, 2}, {4.6f, y + 0.36f, 2.9f}, 0.06f);
         }
         for (int i = 0; i < 5; ++i) {
           // Posts stand at steps of 3.1, from -7.85 to 4.55, so they end within the galleries,
           // which span -8 to 4.6.
           const float x = -7.85f + 3.1f * float(i);
           s.Of(kTrim).Box({x - 0.16f, 0, 2.7f}, {x + 0.16f, 4.5f, 2.98f});
         }
         TiledHipRoof(
             s,
             {.area = {-8, -4, 5, 2}, .eave = 4.6f, .rise = 2.2f, .overhang = 0.4f, .material = "#E9624D"});
         s.Of(kMarble).Lathe({6.5f, 0, 0.5f}, std::array<Vector2, 2>{{{2.8f, 0}, {2.8f, 5.4f}}}, 14);
         s.Of(kStone).Lathe({6.5f, 0, 0.5f},
                            std::array<Vector2, 3>{{{2.95f, 0}, {2.95f, 0.45f}, {2.8f, 0.45f}}}, 14);
         // Both shapes hold a column of three windows at the front of the tower. The column is
         // drawn once and then added seven times, turned around the axis of the tower.
         Shape frames, panes;  // one above the other, all around the tower
         for (float y : {0.9f, 2.4f, 3.9f}) {
           for (const auto& [shape, color, more, away] :
                {std::tuple{&frames, kTrim, 0.1f, 2.84f}, {&panes, kPanes, 0.f, 2.87f}}) {
             // One formula serves both: more widens the frame by 0.1 on each side, and for the
             // pane it is 0. The round wall has a radius of 2.8, so the frame at 2.84 is outside
             // it and the pane at 2.87 lies in front of the frame.
             const float wide = 0.36f + more, low = y - more, high = y + 0.9f + more;
             FaceToward(shape->Of(color),
                        {{-wide, low, away}, {wide, low, away}, {wide, high, away}, {-wide, high, away}},
                        {0, 0, 1});
           }
         }
         for (int i = 0; i < 7; ++i) {
           s.Add(frames, {6.5f, 0, 0.5f}, 360 * float(i) / 7);
           s.Add(panes, {6.5f, 0, 0.5f}, 360 * float(i) / 7);
         }
         // The lower two ledges fit between the rows of windows: the frames of the first row end
         // at 1.9 and those of the second begin at 2.3, and the ledge takes 2.05 to 2.29.
         for (float y : {2.05f, 3.55f, 5.1f})  // and ledges between them
           s.Of(kTrim).Lathe(
               {6.5f, y, 0.5f},
               std::array<Vector2, 4>{{{2.8f, 0}, {3.02f, 0.04f}, {3.02f, 0.2f}, {2.8f, 0.24f}}}, 14);
         s.Of(kTrim).SoftBox({-3.1f, 0, 2}, {0.1f, 0.2f, 4.2f}, 0.06f);  // the entrance
         s.Of("#E9624D").Box({-2.2f, 0.2f, 2}, {-0.8f, 0.23f, 4.2f});
         for (float x : {-2.9f, -0.1f}) s.Of(kTrim).Cylinder({x, 0.2f, 3.9f}, 0.13f, 2, 8);
         s.Of("#8A5A3C").Box({-2.2f, 0.2f, 2}, {-0.8f, 1.4f, 2.12f});
         for (float x : {-2.1f, -1.46f}) s.Of(kPanes).Box({x, 0.3f, 2.1f}, {x + 0.56f, 1.3f, 2.15f});
         // The lamps go into a separate Shape, since AddLit takes the lit parts by themselves.
         // Thirteen at steps of 1.04 run from -7.9 to 4.58, just in front of the posts.
         Shape lit;
         for (int i = 0; i < 13; ++i)  // lamps along the eaves
           lit.Of("#FFE9A8").Ball({1.04f * float(i) - 7.9f, 4.3f, 3.02f}, {0.13f, 0.13f, 0.13f}, 5);
         AddLit(s, std::move(lit));
         Pyramid(s, {-1.5f, 2.2f, 3.2f}, 3.6f, 2.2f, 0.8f, "#E9624D");
         s.Of(kTrim).Box({-3.2f, 2, 2.2f}, {0.2f, 2.22f, 4.2f});
         s.Of(kGold).Cylinder({6.5f, 10.2f, 0.5f}, 0.07f, 1.7f, 6);
         s.Of("#1FB0A2").Prism(std::array<Vector2, 3>{{{6.55f, 11}, {8, 11.4f}, {6.55f, 11.8f}}}, 0.46f,
                               0.54f);
         s.Of("#E9624D").Lathe({6.5f, 5.3f, 0.5f},
                               std::array<Vector2, 4>{{{3.3f, 0}, {1.6f, 2.6f}, {0.9f, 3.4f}, {0, 5}}}, 14);
         for (int row = 0; row < 5; ++row) {
           // The bands have to follow the slope of the roof, which narrows from 3.3 to 1.6 over a
           // height of 2.6, or 0.654 for each unit. This holds only in that lowest part; the last
           // band starts at 2.1 and ends at 2.23, still within it.
           const float up = 0.1f + 0.5f * float(row), radius = 3.3f - 0.654f * up;
           s.Of("#CF5140").Lathe({6.5f, 5.3f, 0.5f},
                                 std::array<Vector2, 2>{{{radius + 0.07f, up}, {radius - 0.04f, up + 0.13f}}},
                                 14);
         }
         for (float x : {-5.5f, -1.5f, 2.5f}) {
           s.Of(kMarble).Box({x - 0.7f, 4.6f, 0.4f}, {x + 0.7f, 5.9f, 1.9f});
           Shape window;
           // The dormer window is drawn around the origin in a Shape of its own and then moved to
           // the front of its box, at z = 1.9.
           Window(window, {0.7f, 0.6f, 0.45f, 1}, kTrim, true);
           s.Add(window, {x, 4.6f, 1.9f});
           Pyramid(s, {x, 5.9f, 1.15f}, 1.8f, 1.8f, 1.1f, "#E9624D");
         }
         for (float x : {-8.5f, 9.f}) s.Add(Tree("palm", unsigned(x + 20), 7), {x, 0, 4}, 0, 0.9f);
         return s;
       }},
      {"MoPop",
       [] {
         Shape s;
         Lawn(s, 18, 12);
         // The centre of each ball is lower than its height radius, 1.8 against 3.1 here, so they
         // all sink into the ground and none stands on a single point. They also run into one
         // another and read as one building.
         s.Of("#A6588F").Ball({-4.6f, 1.8f, 0}, {3.8f, 3.1f, 3.2f}, 14);
         s.Of("#E0B23F").Ball({0, 2.4f, -0.6f}, {3.4f, 3.6f, 3.0f}, 14);
         s.Of("#6FA8C9").Ball({4.4f, 1.7f, 0.3f}, {3.6f, 2.8f, 3.1f}, 14);
         s.Of("#C9CED1").Ball({1.4f, 1.4f, 2.2f}, {2.4f, 2, 2}, 14);
         s.Of("#D95B4D").Ball({6.8f, 1.1f, 1.8f}, {1.7f, 1.6f, 1.6f}, 14);
         s.Of("#3F4A52").Box({0.4f, 0, 3.8f}, {2.4f, 1.6f, 4.25f});
         for (float x : {-7.5f, -2.5f, 3.4f, 8.2f})  // a train passes on its beam
           s.Of(kStone).Box({x - 0.2f, 0, 4.9f}, {x + 0.2f, 2.4f, 5.3f});
         s.Of(kStone).Box({-9, 2.3f, 4.8f}, {9, 2.65f, 5.4f});
         // The cars are 3.1 long and follow at steps of 3.2, which leaves a joint of 0.1. They sit
         // 0.05 deep on the beam, and their bands stand out by 0.03 on both sides.
         for (float x : {-6.6f, -3.4f, -0.2f}) {
           s.Of("#FFFDF6").SoftBox({x, 2.6f, 4.5f}, {x + 3.1f, 4.1f, 5.7f}, 0.2f);
           s.Of("#EE3B37").Box({x + 0.1f, 2.85f, 4.47f}, {x + 3, 3.1f, 5.73f});
           s.Of("#4E7C94").Box({x + 0.35f, 3.3f, 4.47f}, {x + 2.75f, 3.8f, 5.73f});
         }
         return s;
       }},
      {"Mt_Rainier",
       [] {
         Shape s;
         Mountain(s, {0, -0.2f, 0}, 9.5f, 11, 3);
         Mountain(s, {6.5f, -0.2f, 2.5f}, 4.5f, 5, 5);
         return s;
       }},
      {"Adler_Planetarium",
       [] {
         Shape s;
         Lawn(s, 16, 14);
         constexpr std::string_view stone = "#E9CFAA";
         // Three drums stand on one another, each as radius, foot and top, and each begins at the
         // top of the one below. The dome starts at the last top, 4.2.
         for (const auto& [radius, low, high] :
              {std::tuple{6.f, 0.f, 1.7f}, {4.8f, 1.7f, 3.1f}, {3.6f, 3.1f, 4.2f}}) {
           s.Of(stone).Lathe({}, std::array<Vector2, 3>{{{radius, low}, {radius, high}, {0, high}}}, 12);
           s.Of(kMarble).Lathe({},
                               std::array<Vector2, 4>{{{radius, high - 0.25f},
                                                       {radius + 0.18f, high - 0.25f},
                                                       {radius + 0.18f, high + 0.05f},
                                                       {radius - 0.2f, high + 0.05f}}},
                               12);
           // A drum with 12 sides is nearer to the axis in the middle of a side than at its
           // corners, by cos 15 degrees = 0.966. For a radius of 6 the pane therefore lies at
           // 5.816, which is 0.02 in front of the wall.
           const float away = radius * 0.966f + 0.02f, wide = radius * 0.13f;  // in the middle of its sides
           Shape window;
           FaceToward(window.Of("#4E7C94"),
                      {{-wide, low + 0.35f, away},
                       {wide, low + 0.35f, away},
                       {wide, high - 0.4f, away},
                       {-wide, high - 0.4f, away}},
                      {0, 0, 1});
           // The turn starts at 15 degrees, half a side, because 0 would put the pane on a corner.
           for (int i = 0; i < 12; ++i) s.Add(window, {}, 15 + 30 * float(i));
         }
         Dome(s, {0, 4.2f, 0}, 2.9f, kGreen, 0.4f, kGold);
         s.Of("#D8D0C0").Box({-1.3f, 0, 5}, {1.3f, 0.5f, 8});
         return s;
       }},
      {"Navy_Pier",
       [] {
         Shape s;
         Lake(s, 11.5f, 6.5f);
         Boat(s, {5, 0.1f, 4.2f}, 15);
         s.Of("#C9B6A2").Box({-10.5f, 0, -2.6f}, {10, 0.7f, 2.6f});
         // What stands on the pier starts at y = 0.7, the top of its deck.
         Body(s, {-6.5f, 0.7f, 0}, {6, 2.4f, 3.6f}, kBrick, 1, 6);
         for (float x : {-9.2f, -3.8f}) Spire(s, {x, 0.7f, 1}, 1.3f, 4, 1.5f, kBrick, kGreen, 2);
         FerrisWheel(s, {2.6f, 0.7f, 0}, 3.9f);
         Dome(s, {8, 0.7f, 0}, 1.7f, kSlate, 1.2f);
         return s;
       }},
      {"Statue_Of_Liberty",
       [] {
         Shape s;
         Lake(s, 8.5f, 8.5f);
         s.Of(kGrass).Lathe({}, std::array<Vector2, 3>{{{6.8f, 0}, {6.5f, 0.4f}, {0, 0.4f}}}, 24);
         StarFort(s, 5.9f, 1.7f);
         // The pedestal starts at 1.4, below the top of the fort at 1.7, so it grows out of it
         // without a gap. It is 4.2 high, which puts the feet of the figure at 5.6.
         Body(s, {0, 1.4f, 0}, {4.2f, 4.2f, 4.2f}, "#EFC68E", 1, 2);
         s.Add(LibertyFigure(), {0, 5.6f, 0}, 40, 1.25f);
         return s;
       }},
      {"Central_Park",
       [] {
         Shape s;
         Lawn(s, 20, 16);
         s.Of(kStone).Lathe({-3, 0, 1}, std::array<Vector2, 3>{{{4.7f, 0}, {4.6f, 0.24f}, {0, 0.24f}}}, 13);
         // The water ends at 0.17 + 0.1 = 0.27, just above the stone bed at 0.24. Its smaller
         // radius leaves the stone as a bank around it.
         s.Of(kWater).Lathe({-3, 0.17f, 1}, std::array<Vector2, 3>{{{4.2f, 0.05f}, {4, 0.1f}, {0, 0.1f}}},
                            13);
         Boat(s, {-2.2f, 0.2f, 3}, 35);
         Boat(s, {-1, 0.2f, -0.6f}, 160);
         for (int i = 0; i < 4; ++i) {  // swans
           const Vector3 at{-5.6f + 0.8f * float(i), 0.36f, 2.6f + 0.5f * float(i % 2)};
           s.Of("#FFFDF6").Ball(at, {0.32f, 0.18f, 0.2f}, 7);
           s.Beam(at + Vector3{0.24f, 0, 0}, at + Vector3{0.34f, 0.42f, 0}, 0.11f, 0.11f);
           s.Of("#F5B83D").Ball(at + Vector3{0.42f, 0.42f, 0}, {0.12f, 0.06f, 0.06f}, 5);
         }
         s.Of("#D9C7A3").Box({2.6f, 0, -8}, {4, 0.1f, 8});
         s.Of(kStone).Prism(
             std::array<Vector2, 5>{{{-6.5f, 0}, {-3, 0}, {-3.6f, 0.9f}, {-4.8f, 1.3f}, {-6, 0.9f}}}, 0.3f,
             1.7f);
         constexpr std::array<std::array<float, 2>, 9> places = {{{-8.5f, -6},
                                                                  {-5, -6.2f},
                                                                  {-1.5f, -5.6f},
                                                                  {6.5f, -5.5f},
                                                                  {8.5f, -1},
                                                                  {6.2f, 2.5f},
                                                                  {8.3f, 6},
                                                                  {-8.6f, 6.2f},
                                                                  {0.6f, 6.3f}}};
         constexpr std::array kinds = {"oak",   "maple", "beech", "oak", "blossom",
                                       "maple", "oak",   "beech", "oak"};
         // The loop counts the places and reads kinds with the same index, so both lists need nine
         // entries; add to both or to neither. The index also goes to Tree, which keeps each tree
         // the same from run to run.
         for (size_t i = 0; i < places.size(); ++i)
           s.Add(Tree(kinds[i], unsigned(i), 6), {places[i][0], 0, places[i][1]}, 0, 0.85f);
         return s;
       }},
      {"St_Louis_Cathedral",
       [] {
         Shape s;
         Lawn(s, 14, 13);
         constexpr std::string_view wall = "#FFE2B0", roof = "#3F78C0", plinth = "#C08E68";
         s.Of(wall).Box({-3.5f, 0, -6}, {3.5f, 5.2f, 2});
         s.Of(plinth).Box({-3.62f, 0, -6.12f}, {3.62f, 0.5f, 2});
         // Windows stand at odd z and the buttresses below at even z, so neither covers the other.
         // The turn of side * 90 makes each window look away from its wall, and 3.54 puts it just
         // before the wall at 3.5.
         for (float z : {-5.f, -3.f, -1.f, 1.f})
           for (float side : {-1.f, 1.f}) StainedWindow(s, {side * 3.54f, 0.95f, z}, 0.95f, 3.6f, side * 90);
         for (float z : {-6.f, -4.f, -2.f, 0.f})
           for (float x : {-3.65f, 3.65f}) {
             // A buttress has two stages: the lower stands 0.3 further out and ends at 2.3, the
             // upper goes on to 4.2 nearer the wall. Each gets a small roof of its own size from
             // the loop below.
             const float out = x < 0 ? -0.3f : 0.3f;
             s.Of("#F2D6A8").SoftBox({x + out - 0.42f, 0, z - 0.3f}, {x + out + 0.42f, 2.3f, z + 0.3f},
                                     0.06f);
             s.Of("#FFE9C4").SoftBox({x - 0.3f, 2.2f, z - 0.24f}, {x + 0.3f, 4.2f, z + 0.24f}, 0.06f);
             for (const auto& [at, foot, size] : {std::tuple{x + out, 2.3f, 0.86f}, {x, 4.2f, 0.66f}})
               Pyramid(s, {at, foot, z}, size, 0.66f, size, roof);
           }
         GableRoof(s, s,
                   {.area = {-3.5f, -6, 3.5f, 2.2f},
                    .eave = 5.2f,
                    .rise = 2.8f,
                    .alongX = false,
                    .gable = wall,
                    .material = roof});
         // The tiles lie on both slopes parallel to the plain roof beneath: 3.28 over 4.1 is the
         // same 0.8 as 2.8 over 3.5. They are 0.2 higher, 8.2 against 8 at the ridge, and so cover
         // it.
         for (float side : {-1.f, 1.f})
           Tiles(
               s,
               {{{side * 4.1f, 4.92f, -6.5f}, {side * 4.1f, 4.92f, 2.7f}, {0, 8.2f, 2.7f}, {0, 8.2f, -6.5f}}},
               roof);
         s.Of(kGold).Beam({0, 8.28f, -6.5f}, {0, 8.28f, 2.4f}, 0.26f, 0.22f);
         // These balls stay golden, as the colour set for the ridge is still in force. They run
         // back from 1.3 to -6.05.
         for (int i = 0; i < 8; ++i) s.Ball({0, 8.55f, 1.3f - 1.05f * float(i)}, {0.16f, 0.22f, 0.16f}, 6);
         Spire(s, {0, 0, 3}, 2.4f, 8.6f, 5, wall, roof, 3, kPanes);
         for (float x : {-3.1f, 3.1f}) {
           Spire(s, {x, 0, 3}, 1.9f, 6.4f, 3.6f, wall, roof, 3, kPanes);
           // A plain slab covers the lower front of each side tower, so that the stained window
           // lies on an even wall and not on the windows of the tower.
           s.Of(wall).Box({x - 0.8f, 0.7f, 3.9f}, {x + 0.8f, 4, 4.02f});
           StainedWindow(s, {x, 0.95f, 4.06f}, 0.8f, 2.8f, 0);
         }
         s.Of(wall).Box({-1.05f, 2.6f, 4.1f}, {1.05f, 6, 4.3f});
         RoseWindow(s, {0, 4.75f, 4.3f}, 0.92f);
         s.Of(wall).Box({-1.1f, 6, 4.1f}, {1.1f, 8.55f, 4.4f});  // no windows around the clock
         Clock(s, {0, 7.3f, 4.4f}, 0.85f, 0);
         // The 0.5 is the height of the threshold, from which Portal works out its steps and its
         // landing.
         Portal(s, {0, 0.5f, 4.2f});
         return s;
       }},
      {"Jackson_Square",
       [] {
         Shape s;
         Lawn(s, 16, 16);
         // Each path runs through the middle and out on the other side, so four turns of 45
         // degrees make a star with eight arms.
         for (float turn : {0.f, 45.f, 90.f, 135.f}) {
           Shape path;
           path.Of("#E2D2B0").Box({-0.7f, 0, -7.6f}, {0.7f, 0.1f, 7.6f});
           s.Add(path, {}, turn);
         }
         s.Of(kStone).SoftBox({-1.1f, 0, -1.1f}, {1.1f, 2.2f, 1.1f}, 0.1f);
         s.Of("#5E7F76").SoftBox({-0.35f, 2.9f, -0.9f}, {0.35f, 3.6f, 0.9f}, 0.15f);  // the general's horse
         for (float x : {-0.25f, 0.2f}) s.Box({x, 2.2f, -0.7f}, {x + 0.1f, 3, -0.55f});
         s.Beam({0, 3.4f, 0.7f}, {0, 4.3f, 1.3f}, 0.3f, 0.35f);
         Statue(s, {0, 3.4f, 0}, 1.6f, "#5E7F76");
         for (int i = 0; i < 8; ++i) {
           // The first angle is about 22.5 degrees and the step 45, so trees and flowers stand
           // between the arms of the paths. Odd places get a tree, even ones a bed of flowers.
           float angle = 0.39f + float(i) * 0.785f;
           s.Add(i % 2 ? Tree("oak", unsigned(i), 6) : FlowersFromAfar(unsigned(i), 1.8f, 1.2f),
                 {std::cos(angle) * 5, 0.05f, std::sin(angle) * 5}, 0, i % 2 ? 0.65f : 1);
         }
         for (float z : {-7.9f, 7.9f}) {
           Railing(s, {-7.9f, 0, z}, {7.9f, 0, z}, "#3F4A52", true, 1);
           for (int post = 0; post < 8; ++post) {
             // Eight posts at steps of 2.257 span 15.8, from -7.9 to 7.9, so the first and last
             // stand at the ends of the railing.
             const float x = 2.257f * float(post) - 7.9f;
             s.Of("#3F4A52").Box({x - 0.1f, 0, z - 0.1f}, {x + 0.1f, 1.2f, z + 0.1f});
           }
         }
         return s;
       }},
      {"Cape_Florida_Light",
       [] {
         Shape s;
         Lawn(s, 14, 12, "#EBD9A8");
         s.Of("#FFFDF6").Lathe({}, std::array<Vector2, 2>{{{1.7f, 0}, {1.05f, 9}}}, 14);
         // The gallery begins where the tower ends, at 9. The lamp above it runs from 9.3 to 10.5,
         // and there its roof takes over.
         s.Of("#3F4A52").Lathe(
             {0, 9, 0}, std::array<Vector2, 4>{{{1.5f, 0}, {1.5f, 0.25f}, {0.8f, 0.25f}, {0.8f, 0.3f}}}, 14);
         s.Of("#FFE9A8").Cylinder({0, 9.3f, 0}, 0.75f, 1.2f, 10);
         s.Of("#E9624D").Lathe({0, 10.5f, 0}, std::array<Vector2, 2>{{{1.05f, 0}, {0, 0.95f}}}, 12);
         Body(s, {4, 0, -1}, {3.4f, 2, 2.8f}, "#FFFDF6", 1, 3);
         GableRoof(s, s,
                   {.area = {2.3f, -2.4f, 5.7f, 0.4f},
                    .eave = 2,
                    .rise = 1.2f,
                    .overhang = 0.3f,
                    .gable = "#FFFDF6",
                    .material = "#E9624D"});
         for (float x : {-4.5f, -2.6f, 5.4f})
           s.Add(Tree("palm", unsigned(x + 12), 7), {x, 0, x > 0 ? 3 : -2.5f});
         return s;
       }},
      {"Freedom_Tower_Miami",
       [] {
         Shape s;
         Lawn(s, 15, 12);
         Body(s, {0, 0, 0}, {11, 3.4f, 7}, "#F1D59A", 2, 10);
         // Each block starts at the sum of the heights below it: 3.4, then 3.4 + 6.4 = 9.8, and
         // the dome at 9.8 + 2.6 = 12.4. Change one height and all above it must follow.
         Body(s, {0, 3.4f, 0}, {4.6f, 6.4f, 4.6f}, "#F1D59A", 5, 4);
         Body(s, {0, 9.8f, 0}, {3, 2.6f, 3}, "#F7E4B8", 2, 2);
         Dome(s, {0, 12.4f, 0}, 1.2f, "#C98B5E", 0.5f);
         return s;
       }},
      {"Vizcaya_Museum_And_Gardens",
       [] {
         Shape s;
         Lawn(s, 19, 15);
         Body(s, {0, 0, -3.5f}, {11, 4, 5}, "#F4E3C3", 2, 8);
         HipRoof(s, {.area = {-5.5f, -6, 5.5f, -1},
                     .eave = 4,
                     .rise = 1.2f,
                     .overhang = 0.45f,
                     .material = "#EE8A55"});
         for (float x : {-5.f, 5.f}) {
           Body(s, {x, 0, -3.5f}, {2.6f, 5.4f, 5.6f}, "#F4E3C3", 2, 2);
           Pyramid(s, {x, 5.4f, -3.5f}, 3.2f, 6.2f, 1.1f, "#EE8A55");
         }
         Fountain(s, {0, 0, 3.4f});
         // The comma joins both calls into one statement, so the hedge and the tree both belong to
         // the loop although it has no braces.
         for (float x : {-6.f, -3.2f, 3.2f, 6.f})
           s.Add(Hedge(1.9f), {x, 0.05f, 3.4f}),
               s.Add(Tree("cypress", unsigned(x + 9), 6), {x, 0, 6}, 0, 0.6f);
         return s;
       }},
      {"Palace_Of_WestMinster",
       [] {
         Shape s;
         Lawn(s, 21, 10);
         constexpr std::string_view sand = "#DFC38E";
         Body(s, {0, 0, 0}, {15, 3.8f, 4.4f}, sand, 3, 18);
         GableRoof(s, s,
                   {.area = {-7.5f, -2.2f, 7.5f, 2.2f},
                    .eave = 3.8f,
                    .rise = 1.2f,
                    .overhang = 0.1f,
                    .gable = sand,
                    .material = kSlate});
         // Eight pinnacles at steps of 2 stand along the front edge of the roof, from -7 to 7.
         for (int i = 0; i < 8; ++i) Pyramid(s, {-7 + 2 * float(i), 3.8f, 2.2f}, 0.4f, 0.4f, 1.2f, sand);
         Body(s, {8.4f, 0, 0.6f}, {2, 9, 2}, sand, 6, 2);
         s.Of(sand).Box({7.2f, 9, -0.6f}, {9.6f, 11.2f, 1.8f});
         for (float turn : {0.f, 90.f, 180.f, 270.f}) {
           // The offset is turned together with the clock. The top of the tower reaches 1.2 to
           // each side of its middle, so 1.21 puts all four faces just before their walls; at 90
           // degrees the clock moves along x instead of z.
           engine::Quaternion around = engine::Quaternion::FromEuler({0, turn, 0});
           Clock(s, Vector3{8.4f, 10.1f, 0.6f} + around * Vector3{0, 0, 1.21f}, 0.85f, turn);
         }
         Pyramid(s, {8.4f, 11.2f, 0.6f}, 2.5f, 2.5f, 3.4f, kSlate);
         Body(s, {-8.2f, 0, 0}, {2.8f, 8, 2.8f}, sand, 5, 3);
         // The four corners of the tower get a pinnacle each: -8.2 - 1.3 = -9.5 and -8.2 + 1.3 =
         // -6.9, with the same 1.3 along z.
         for (float x : {-9.5f, -6.9f}) {
           for (float z : {-1.3f, 1.3f}) Pyramid(s, {x, 8, z}, 0.6f, 0.6f, 1.6f, sand);
         }
         return s;
       }},
      {"St_Pauls_Cathedral",
       [] {
         Shape s;
         Lawn(s, 15, 14);
         constexpr std::string_view pale = "#EFEFEA";
         Body(s, {0, 0, -1.5f}, {8, 4.6f, 10}, pale, 2, 5);
         Temple(s, {0, 0, 2.6f}, 5, 2, 4.2f, 6, pale);
         for (float x : {-3.8f, 3.8f}) {
           Body(s, {x, 0, 3.4f}, {1.9f, 6.2f, 1.9f}, pale, 3, 1);
           Dome(s, {x, 6.2f, 3.4f}, 0.85f, kSlate, 0.6f);
         }
         // The dome starts at 4.6, the height of the nave, and shares its middle at z = -1.5.
         Dome(s, {0, 4.6f, -1.5f}, 3, "#8CA3A8", 2.6f);
         return s;
       }},
      {"Westminster_Abbey",
       [] {
         Shape s;
         Lawn(s, 13, 15);
         Body(s, {0, 0, -1.5f}, {5, 5.4f, 10}, kStone, 2, 3);
         GableRoof(s, s,
                   {.area = {-2.5f, -6.5f, 2.5f, 3.5f},
                    .eave = 5.4f,
                    .rise = 1.9f,
                    .alongX = false,
                    .gable = kStone,
                    .material = kSlate});
         for (float x : {-2.3f, 2.3f}) {
           Body(s, {x, 0, 4}, {2.2f, 9.4f, 2.2f}, kStone, 4, 1);
           // Here a and b are steps from the middle of the tower, so every pair gives one of its
           // four corners. The pinnacles begin at 9.4, where the walls end.
           for (float a : {-0.9f, 0.9f}) {
             for (float b : {-0.9f, 0.9f}) Pyramid(s, {x + a, 9.4f, 4 + b}, 0.45f, 0.45f, 1.3f, kStone);
           }
         }
         s.Of("#7A5A42").Box({-0.6f, 0, 5}, {0.6f, 1.9f, 5.15f});
         return s;
       }},
      {"The_Custom_House",
       [] {
         Shape s;
         Lawn(s, 21, 11);
         Body(s, {0, 0, -1}, {17, 3.6f, 5}, kMarble, 2, 15);
         Temple(s, {0, 0, -0.4f}, 5, 4.4f, 3.7f, 4, kMarble);
         Dome(s, {0, 5, -1}, 1.5f, kGreen, 2.2f);
         return s;
       }},
      {"St_Marys_Pro_Cathedral",
       [] {
         Shape s;
         Lawn(s, 13, 13);
         Temple(s, {0, 0, -0.5f}, 8, 8, 4.6f, 6, kStone);
         return s;
       }},
      {"General_Post_Office",
       [] {
         Shape s;
         Lawn(s, 20, 10);
         Body(s, {0, 0, -1}, {16, 4.8f, 4.6f}, kStone, 3, 13);
         Temple(s, {0, 0, -0.2f}, 6, 4, 4.9f, 6, kStone);
         for (float x : {-2.6f, 0.f, 2.6f}) Statue(s, {x, 6.6f, 2.8f}, 1.3f, kGreen);
         s.Of(kIron).Cylinder({0, 6.5f, -1}, 0.06f, 3.4f, 6);
         // Commas join the three boxes into one statement. The stripes are 0.5 wide and lie side
         // by side from the pole at x = 0, each beginning where the last one ends.
         s.Of("#6FAE5E").Box({0, 9, -1.02f}, {0.5f, 9.7f, -0.98f}),
             s.Of("#FFFDF6").Box({0.5f, 9, -1.02f}, {1, 9.7f, -0.98f}),
             s.Of("#F59A4B").Box({1, 9, -1.02f}, {1.5f, 9.7f, -0.98f});
         return s;
       }},
  };
  return drawings;
}

}  // namespace

Shape DrawLandmark(std::string_view name) {
  auto drawing = Drawings().find(name);
  // An unknown name is an error and not an empty Shape. The name is turned into a string here
  // because a string_view cannot be added to a literal.
  if (drawing == Drawings().end()) throw std::runtime_error("no landmark " + std::string(name));
  // The function runs anew at each call, so every caller gets a Shape of its own.
  return drawing->second();
}

std::vector<std::string> LandmarkNames() {
  std::vector<std::string> names;
  // The map is sorted by key, so the names come out in the same order each time, whatever their
  // order in the table.
  for (const auto& [name, drawing] : Drawings()) names.push_back(name);
  return names;
}

}  // namespace content
