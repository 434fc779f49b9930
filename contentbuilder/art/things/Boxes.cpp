// Gifts and crates. Their lids come off: a closed box is also there as its base and its lid, which fit
// together when one picture is laid over the other.
#include <fmt/format.h>

#include "contentbuilder/art/clay/Common.h"

namespace content::things {

using namespace clay;

namespace {

// Makes gifts and crates, whole or as a base and a lid, and two scenes with an opened box. AddGift
// and AddCrate first build the closed box; for a single piece Open then cuts every part present at
// the height of the lid. Whatever must stay whole, such as the filling, is added after that. Base
// and lid of one box share a pose, which is what makes their pictures fit. Boxes gives each
// combination of look and piece a name, and the scenes reuse the same builders with their own
// pose.
enum class Piece { All, Base, Lid };

// Takes away what belongs to the other piece. Below the lid the box is hollow, and something shines in it.
void Open(Model& m, Piece piece, float height, float half) {
  constexpr float over = 0.01f;  // that the lid's picture hides of the other one's edge
  // A block from the lid's lower edge upwards, wide enough to take in the whole box. The hollow
  // reaches 1.1 down from the same edge.
  const Solid above = Box({0, height + 2, 0}, {3, 2, 3}, 0),
              inside = Box({0, height, 0}, {half, 1.1f, half}, 0.03f);
  // Works on all parts added so far, so the caller must have finished the closed box. It must not
  // be called for a whole box either, since anything but a lid is cut as a base.
  for (Model::Part& part : m.parts)
    part.solid = piece == Piece::Lid ? Meet(part.solid, Moved(above, {0, -over, 0}))
                                     : Cut(part.solid, Join(above, inside));
  // Added after the cutting, which would otherwise take it away with the hollow. Its top lies 0.34
  // below the edge, and it closes the view down into the box.
  if (piece == Piece::Base) m.Add("#FFF9DC", Glow, Box({0, height - 0.44f, 0}, {half, 0.1f, half}, 0));
}

struct Wrapping {
  const char *paper, *lid, *ribbon, *knot;
  Finish finish = Enamel;
};

void AddGift(Model& m, Pose& pose, const Wrapping& look, Piece piece) {
  // The paper is 0.72 to each side and Open hollows it to 0.64, which leaves walls of 0.08.
  m.Add(look.paper, look.finish, Box({0, -0.5f, 0}, {0.72f, 0.52f, 0.72f}, 0.06f));
  m.Add(look.lid, look.finish, Box({0, 0.06f, 0}, {0.82f, 0.19f, 0.82f}, 0.06f));
  // Two bands crossing over the box. They stand out by 0.04 beyond the lid's sides and 0.02 above
  // its top, so that they are not swallowed by it.
  m.Add(look.ribbon, Enamel,
        Join(Box({0, -0.4f, 0}, {0.16f, 0.67f, 0.86f}, 0.04f),
             Box({0, -0.4f, 0}, {0.86f, 0.67f, 0.16f}, 0.04f)));
  for (float side : {-1.f, 1.f}) {
    Solid loop = Scaled(Ring({}, 0.25f, 0.09f), {1.15f, 0.85f, 1.7f});
    m.Add(look.ribbon, Enamel, Moved(Turned(loop, {0, 0, side * 28}), {side * 0.3f, 0.52f, 0}));
  }
  m.Add(look.knot, Enamel, Egg({0, 0.4f, 0}, {0.16f, 0.15f, 0.2f}));
  // The lid's box ends at -0.13, so a cut at -0.15 passes just beneath it and leaves the lid
  // whole.
  if (piece != Piece::All) Open(m, piece, -0.15f, 0.64f);
  pose = {.turn = 32, .pitch = 20, .view = {-1.22f, -1.46f, 2.44f, 2.44f}};
}

// In which the things in a crate lie.
Solid WoodWool(float top, float half) {
  constexpr int kCurls = 8;  // in a row, and as many rows
  Solid wool = Box({0, top - 0.24f, 0}, {half, 0.12f, half}, 0);
  for (int i = 0; i < kCurls * kCurls; ++i) {
    // Spreads the steps 0 to 7 evenly over three quarters of the half width on both sides: for 0.7
    // that is -0.525 to 0.525, so a curl of 0.13 still stays within the walls.
    auto place = [half](int step) { return (float(step) / (kCurls - 1) - 0.5f) * 1.5f * half; };
    const Vector3 at{place(i % kCurls), top - 0.12f + 0.03f * float(i % 4), place(i / kCurls)};
    // Tilt and spin follow from the index, so the wool looks tangled but comes out alike each
    // time.
    wool = Join(wool, Turned(Ring(at, 0.13f, 0.016f), {60 + 17 * float(i % 5), 47 * float(i), 0}, at));
  }
  return wool;
}

struct Rarity {
  const char *boards, *frame, *mark, *nail;
  Finish finish;
};
// Indexed by rank, in the same order as the names in Boxes and the marks in AddCrate: common,
// rare, epic.
constexpr Rarity kRarities[] = {{"#E8B57A", "#C58A4E", kTeal, kBrass, Matte},
                                {"#4AA8E0", kSteel, kPaper, kSteel, Metal},
                                {kPurple, kGold, kRed, kGold, Metal}};

void AddCrate(Model& m, Pose& pose, int rank, Piece piece) {
  constexpr float kLid = 0.6f, kInside = 0.7f;
  const Rarity& look = kRarities[rank];
  Solid boards = Box({}, {0.78f, 0.78f, 0.78f}, 0.03f);
  // Grooves at these two heights part each side of 1.56 into three boards of 0.52. Only the front,
  // the right side and the top get them, being the sides that the pose shows.
  for (float y : {-0.26f, 0.26f}) {  // gaps between them
    boards = Cut(boards, Box({0, y, 0.78f}, {1, 0.02f, 0.05f}, 0));
    boards = Cut(boards, Box({0.78f, y, 0}, {0.05f, 0.02f, 1}, 0));
    boards = Cut(boards, Box({0, 0.78f, y}, {1, 0.05f, 0.02f}, 0));
  }
  m.Add(look.boards, Matte, boards);
  Solid edges = Box({}, {0.87f, 0.87f, 0.87f}, 0.07f);
  // Bores through the block along each axis in turn. What remains are twelve beams, 0.25 thick,
  // that stand 0.09 out from the boards.
  for (int axis = 0; axis < 3; ++axis) {
    Vector3 half{0.62f, 0.62f, 0.62f};
    (axis == 0 ? half.x : axis == 1 ? half.y : half.z) = 2;
    edges = Cut(edges, Box({}, half, 0.05f), 0.04f);
  }
  // The seam of the lid. Taking the core out of the slab first makes it a shallow groove, 0.04
  // deep, instead of a cut right through the frame.
  edges = Cut(edges, Cut(Box({0, kLid, 0}, {1, 0.018f, 1}, 0), Box({}, {0.83f, 1, 0.83f}, 0)));
  m.Add(look.frame, look.finish, edges);
  for (float x : {-1.f, 1.f})
    for (float y : {-1.f, 1.f}) {
      m.Add(look.nail, Metal, Ball({x * 0.74f, y * 0.74f, 0.88f}, 0.07f));
      m.Add(look.nail, Metal, Ball({0.88f, y * 0.74f, x * 0.74f}, 0.07f));
    }
  if (piece != Piece::All) Open(m, piece, kLid, kInside);
  // After Open, or the hollow would take the wool away too.
  if (piece == Piece::Base) m.Add("#FFDD9C", Matte, WoodWool(kLid - 0.1f, kInside));
  if (piece != Piece::Lid) {
    Solid marks[] = {Plate(HouseSign(0.46f), 0.05f, 0.03f, 0.8f), PuffyStar(0.46f, {0, 0, 0.82f}, 0.5f),
                     HeartSolid(0.5f, {0, 0, 0.84f})};
    m.Add(look.mark, Enamel, marks[rank]);
  }
  const bool isOpened = piece != Piece::All;  // on a bench that one looks along
  // Base and lid share size and pitch and so can be laid over each other; the closed crate has its
  // own.
  const int size = isOpened ? 512 : 256;
  pose = {.width = size,
          .height = size,
          .turn = 32,
          .pitch = isOpened ? 15.f : 22.f,
          .view = {-1.33f, -1.33f, 2.66f, 2.66f}};
}

void HeartsInCrate(Model& m, Pose& pose) {
  AddCrate(m, pose, 0, Piece::Base);
  // Lowers the crate alone: the hearts are added afterwards, at their final height. The edge comes
  // down from 0.6 to 0.3.
  for (Model::Part& part : m.parts) part.solid = Moved(part.solid, {0, -0.3f, 0});
  AddHearts(m, {0, 0.34f, 0}, 0.6f);
  pose = {.turn = 32, .pitch = 22};
}

// What the hearts' house gives away every day, as if somebody had just lifted the lid.
void OpenGift(Model& m, Pose& pose) {
  constexpr Wrapping gift{kCoral, "#FF8474", kGold, kBrass};
  constexpr Vector3 small{0.8f, 0.8f, 0.8f};
  AddGift(m, pose, gift, Piece::Base);
  for (Model::Part& part : m.parts) part.solid = Moved(Scaled(part.solid, small), {-0.2f, 0, 0});
  // A model of its own, so that the lid can be tipped over without moving the parts of the base.
  // Both calls of AddGift also write the pose, which is replaced at the end.
  Model lid;
  AddGift(lid, pose, gift, Piece::Lid);
  for (Model::Part& part : lid.parts) {
    part.solid = Moved(Turned(Scaled(part.solid, small), {0, 0, -70}), {0.66f, -0.32f, -0.1f});
    m.parts.push_back(part);
  }
  // Where they fly, and how far they lean.
  for (Vector3 heart :
       {Vector3{-0.5f, 0.12f, 12}, {-0.06f, 0.2f, -14}, {-0.28f, 0.62f, 8}, {0.2f, 0.66f, -24}})
    m.Add(kRed, Enamel, Moved(Turned(HeartSolid(0.3f), {0, 0, heart.z}), {heart.x, heart.y, 0}));
  AddCoin(m, {-0.74f, 0.5f, 0}, {0, 20, 18}, 0.23f);
  AddCoin(m, {0.24f, 0.24f, -0.2f}, {0, 0, -20}, 0.22f);
  AddCoin(m, {-1.1f, -0.76f, 0.3f}, {-72, 0, 0}, 0.26f);
  AddCoin(m, {-0.86f, -0.76f, 0.7f}, {-76, 0, 40}, 0.24f);
  pose = {.width = 640, .height = 448, .turn = 22, .pitch = 20, .view = {-1.6f, -1.2f, 3.2f, 2.24f}};
}

std::map<std::string, Things::Make> Boxes() {
  constexpr Wrapping gift{kCoral, "#FF8474", kGold, kBrass};
  constexpr Wrapping tiers[] = {{kGold, "#FFDB66", kCoral, kRed, Metal},
                                {kSteel, "#E6EDF2", kBlue, "#2079C0", Metal},
                                {"#DE9263", "#EDA878", kPaper, kCream, Metal},
                                {kTeal, "#38C4B5", kPaper, kCream},
                                {kPurple, "#B188E4", kGold, kBrass}};
  std::map<std::string, Things::Make> boxes;
  const std::pair<const char*, Piece> pieces[] = {
      {"", Piece::All}, {"_base", Piece::Base}, {"_lid", Piece::Lid}};
  for (auto [end, piece] : pieces) {
    auto Wrapped = [=](const Wrapping& look) {
      // Copies the look itself, not the reference to it, because the function is called after
      // Boxes has returned and its locals are gone.
      return [=](Model& m, Pose& pose) { AddGift(m, pose, look, piece); };
    };
    boxes[fmt::format("gift{}", end)] = Wrapped(gift);
    for (int tier = 1; tier <= 5; ++tier)
      boxes[fmt::format("gift_{}{}", tier, end)] = Wrapped(tiers[tier - 1]);
    // The rank starts again at 0 for each piece, and each function captures its value before it is
    // counted up.
    for (int rank = 0; const char* name : {"common", "rare", "epic"})
      boxes[fmt::format("crate_{}{}", name, end)] = [rank = rank++, piece](Model& m, Pose& pose) {
        AddCrate(m, pose, rank, piece);
      };
  }
  boxes["hearts_crate"] = HeartsInCrate;
  boxes["opengift"] = OpenGift;
  return boxes;
}

const Things boxes{Boxes()};

}  // namespace
}  // namespace content::things
