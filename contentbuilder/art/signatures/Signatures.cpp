/*
 * Keeps a table of drawing functions, one row for a style and one column for a kind of thing, and
 * runs the one asked for. DrawSignature turns the kind into a position in kSignatures, the
 * position into a member of Signs, and calls that member in the row of the style. The table is
 * built once and only read afterwards, while a shape is drawn anew at each call. Small wrappers
 * such as Curtain and Blinds turn functions that add to a given shape into ones that return a
 * shape, as the table needs. SignaturePlace makes the names under which the results are known.
 */
#include "contentbuilder/art/signatures/Signatures.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <functional>
#include <map>

#include "contentbuilder/art/furniture/Joinery.h"
#include "contentbuilder/art/signatures/BelowStairs.h"
#include "contentbuilder/art/signatures/Parts.h"
#include "contentbuilder/art/signatures/Pets.h"

namespace content::signatures {
namespace {

// One row of the table. Only bay, an empty shape, and below, the coats, have something to fall
// back on; the initializers don't reach the names before them. The other eight start as empty
// functions, and calling one throws std::bad_function_call, so a new style has to set them all.
// Designated initializers must keep the order of declaration here.
struct Signs {
  std::function<Shape()> drapes, blind, art, mantel, corner, pot, nook, pet, bay = [] { return Shape(); },
                                                                             below = CoatsBelowStairs;
};

// Rail and cloth share one shape, so that a style can hang more on it before returning it, as
// SCL03 and SNE02 do with swags.
Shape Curtain(const Cloth& cloth, std::string_view rail = furniture::kOak,
              std::string_view ends = furniture::kYellow) {
  Shape curtain;
  Rail(curtain, rail, ends);
  HangCloth(curtain, cloth);
  return curtain;
}

// Stands alone in a bathroom-sized "Blind" or any other window of the same width, since Valance
// gets no size from here.
Shape ShortCurtain(std::string_view color, std::string_view other, std::string_view rim) {
  Shape blind;
  Valance(blind, color, other, rim);
  return blind;
}

// Passes kHalf + 0.08, while the swags laid over full drapes below pass kHalf + 0.3, as those
// drapes have to be spanned too.
Shape Bows(std::string_view color, std::string_view rim) {
  Shape bows;
  Swags(bows, color, rim, 3, 0.3f, kHalf + 0.08f);
  return bows;
}

// Takes deep from the style: the rows below give 0.48 or 0.5.
Shape Blinds(std::string_view color, float deep) {
  Shape blind;
  Slats(blind, color, deep);
  return blind;
}

// Serves SNE02's neighbour in the table, SNE03, for drapes and blind alike, with the same two
// colours.
Shape OfShutters(std::string_view color, std::string_view rim) {
  Shape shutters;
  Louvres(shutters, color, rim);
  return shutters;
}

// Being local and static, the table is built at the first call, and just once even if threads race
// for it. Its keys are views of literals, which last as long as the program. A function without
// parameters, such as TallClock, goes in by name. One with parameters needs a lambda even if they
// all have defaults, as with SleepingCat, because std::function<Shape()> calls it without any and
// defaults aren't part of a function's type.
const std::map<std::string_view, Signs>& SignsOfStyles() {
  static const std::map<std::string_view, Signs> signs = {
      {"SCL01",  // traditional
       {.drapes =
            [] {
              // The rail isn't named, so it comes in Curtain's defaults, oak with yellow ends;
              // fields of Cloth that aren't named keep theirs as well.
              return Curtain({.color = furniture::kPaleYellow,
                              .other = furniture::kPaleYellow,
                              .isTied = true,
                              .hem = furniture::kTeal});
            },
        .blind = [] { return ShortCurtain(furniture::kPaleYellow, furniture::kCream, furniture::kTeal); },
        .art =
            [] {
              return Landscape(furniture::kOak, {furniture::kPaleCoral, furniture::kYellow, furniture::kCoral,
                                                 furniture::kTeal});
            },
        .mantel =
            [] {
              // The vases are drawn first and handed to OnMantel with the colour for what it adds;
              // styles such as SCO01 return their vases bare.
              return OnMantel(Vases({furniture::kTeal, furniture::kCream, furniture::kCoral}),
                              furniture::kBrass);
            },
        .corner = TallClock,
        .pot = [] { return Blooming(furniture::kCream, furniture::kTeal, furniture::kCoral); },
        .nook = GameOnRug,
        .pet = [] { return OnRug(Dog(), furniture::kPaleYellow); },
        .below = PianoBelowStairs}},
      {"SCO01",  // modern
       {.drapes = [] { return Curtain({.color = kPaper, .other = "#E3E8EA", .wide = 0.6f}, kInk, kInk); },
        .blind = [] { return Blinds(kPaper, 0.5f); },
        .art = Abstract,
        .mantel =
            [] {
              return Vases({furniture::kYellow, kPaper, furniture::kTeal});
            },
        .corner = BalloonDog,
        .pot = [] { return Blooming(kPaper, furniture::kTeal, furniture::kCoral); },
        .nook = Telescope,
        .pet =
            [] {
              // Names all three colours of the coat, since the default white is a warm one.
              return OnRug(Dog({"#5F6670", "#454B54", "#FFFDF8"}), furniture::kYellow);
            },
        .below = AquariumBelowStairs}},
      {"SCO03",  // midcentury
       {.drapes = [] { return Curtain({.color = furniture::kYellow, .other = furniture::kCoral}); },
        .blind = [] { return ShortCurtain(furniture::kYellow, furniture::kCoral, furniture::kTeal); },
        .art = [] { return Sunburst(furniture::kBrass, furniture::kCoral, furniture::kCream); },
        .mantel =
            [] {
              return Vases({furniture::kCoral, furniture::kYellow, furniture::kTeal});
            },
        .corner = StarLamp,
        .pot = [] { return Blooming(furniture::kTeal, furniture::kCream, furniture::kCoral); },
        .nook = RecordPlayer,
        .pet =
            [] {
              // Two colours set fur and ears; white stays as Coat has it.
              return OnRug(Dog({"#8A5A38", "#5F3A24"}), furniture::kYellow);
            },
        .below = PianoBelowStairs}},
      {"SCL03",  // French country
       {.drapes =
            [] {
              // Kept in a variable, because Swags adds to a shape that is already there.
              Shape drapes =
                  Curtain({.color = kPaper, .other = kPaper, .wide = 0.62f, .isTied = true, .hem = kGold},
                          kGold, kGold);
              Swags(drapes, furniture::kCoral, kGold, 3, 0.34f, kHalf + 0.3f);
              return drapes;
            },
        .blind = [] { return Bows(furniture::kPaleCoral, kGold); },
        .art = [] { return GiltMirror(0.6f, 0.56f); },
        .mantel =
            [] {
              // Art hangs around its middle, but things on a mantel stand on it, so here the
              // mirror is raised by 0.58 first.
              return OnMantel(GiltMirror(0.46f, 0.56f).Moved({0, 0.58f, 0}), kGold);
            },
        .corner = Harp,
        .pot = [] { return Blooming(kMarble, kGold, "#F48FA6"); },
        .nook = TeaTable,
        .pet = [] { return OnRug(Poodle(), furniture::kPaleCoral); },
        .below = BedBelowStairs}},
      {"SCL04",  // coastal
       {.drapes = [] { return Curtain({.color = kPaper, .other = "#5FB0DE"}, "#D9B27A", kPaper); },
        .blind = [] { return ShortCurtain(kPaper, "#5FB0DE", "#2F6FA5"); },
        .art = SailingPicture,
        .mantel = ShipModel,
        .corner = Surfboards,
        .pot = BeachBasket,
        .nook = BoatBed,
        .pet =
            [] {
              return OnRug(Dog({"#F6EFE2", "#D9A86A"}), "#5FB0DE");
            },
        .below = AquariumBelowStairs}},
      {"SCO04",  // industrial
       {.drapes = BricksAroundWindow,
        .blind = [] { return Blinds("#4F5C63", 0.5f); },
        .art = LitArrow,
        .mantel =
            [] {
              return Vases({kInk, furniture::kYellow, kSteel});
            },
        .corner = Searchlight,
        .pot = [] { return Blooming(kSteel, kInk, furniture::kYellow); },
        .nook = Bicycle,
        .pet = [] { return OnRug(SleepingCat(), furniture::kYellow); },
        .bay = BrickBay}},
      {"SAV01",  // rustic
       {.drapes = [] { return Curtain({.color = "#B0483A", .other = furniture::kCream, .hem = "#8F3F34"}); },
        .blind = [] { return ShortCurtain("#B0483A", furniture::kCream, "#8F3F34"); },
        .art = Antlers,
        .mantel =
            [] {
              return OnMantel(Vases({"#B0483A", furniture::kCream, furniture::kTeal}), kInk);
            },
        .corner = Firewood,
        .pot = [] { return Blooming("#8A5A38", kInk, "#E8503F"); },
        .nook = CocoaOnStumps,
        .pet =
            [] {
              // The row ends without below, so this style gets the coats under its stairs.
              return OnRug(Dog({"#6B4A34", "#4A3226"}), "#B0483A");
            }}},
      {"SAV03",  // farmhouse
       {.drapes =
            [] {
              return Curtain({.color = kPaper, .other = kPaper, .isTied = true, .hem = furniture::kCoral});
            },
        .blind = [] { return ShortCurtain(kPaper, furniture::kPaleCoral, furniture::kCoral); },
        .art =
            [] {
              return Landscape(kPaper, {"#BFE3F2", kLemon, "#E3C06A", "#8DBF5E"});
            },
        .mantel =
            [] {
              return Plates({furniture::kCoral, furniture::kTeal, furniture::kYellow});
            },
        .corner = QuiltLadder,
        .pot = [] { return Blooming(kPaper, furniture::kCoral, kLemon); },
        .nook = PieOnCrate,
        .pet = [] { return OnRug(SleepingCat("#E39B52", "#C4742F"), furniture::kPaleCoral); }}},
      {"SAV02",  // craftsman
       {.drapes = [] { return Curtain({.color = "#4E7D62", .other = "#5F9273", .hem = "#E0B04A"}); },
        .blind = [] { return ShortCurtain("#4E7D62", "#5F9273", "#E0B04A"); },
        .art = TilePicture,
        .mantel =
            [] {
              return OnMantel(Vases({"#3F8F6A", "#E0B04A", "#C8743C"}), "#5A4434");
            },
        .corner = StainedLamp,
        .pot = [] { return Blooming("#3F8F6A", "#E0B04A", "#F08A48"); },
        .nook = ReadingTable,
        .pet = [] { return OnRug(Dog(), "#4E7D62"); },
        .below = PianoBelowStairs}},
      {"SNE02",  // boho
       {.drapes =
            [] {
              Shape drapes = Curtain({.color = furniture::kCoral,
                                      .other = furniture::kYellow,
                                      .isTied = true,
                                      .hem = furniture::kTeal});
              // Five swags of 0.12 here, against three of 0.34 in SCL03: the same function gives a
              // fringe or a heavy drapery.
              Swags(drapes, furniture::kTeal, furniture::kCream, 5, 0.12f, kHalf + 0.3f);
              return drapes;
            },
        .blind = [] { return ShortCurtain(furniture::kCoral, furniture::kYellow, furniture::kTeal); },
        .art = WovenSun,
        .mantel =
            [] {
              return Vases({furniture::kTeal, furniture::kCoral, "#7B5EA7"});
            },
        .corner = HangingChair,
        .pot = [] { return Blooming(furniture::kYellow, furniture::kTeal, "#E86FA0"); },
        .nook = FloorCushions,
        .pet = [] { return OnRug(SleepingCat("#F3E7D8", "#D9A86A"), furniture::kTeal); },
        .below = BedBelowStairs}},
      {"SNE03",  // Tuscan
       {.drapes = [] { return OfShutters("#7FA05A", "#5F8245"); },
        .blind = [] { return OfShutters("#7FA05A", "#5F8245"); },
        .art = HillsInArch,
        .mantel =
            [] {
              return Plates({"#2F6FA5", kLemon, kClay});
            },
        .corner = LemonTree,
        .pot = LemonTree,
        .nook = WineBarrel,
        .pet = [] { return OnRug(SleepingCat("#E39B52", "#C4742F"), kClay); }}},
      {"SNE01",  // Scandinavian
       {.drapes =
            [] { return Curtain({.color = kPaper, .other = "#F1F3F2", .wide = 0.4f}, "#E6CDA0", "#E6CDA0"); },
        .blind = [] { return ShortCurtain(kPaper, kPaper, "#7FB3CC"); },
        .art =
            [] {
              return Landscape("#E6CDA0", {"#DCEBF0", "#F6D98A", "#9FC3CF", "#6F9FB0"});
            },
        .mantel =
            [] {
              return OnMantel(Vases({"#7FB3CC", kPaper, "#F0A08C"}), kPaper);
            },
        .corner = TiledStove,
        .pot = [] { return Blooming(kPaper, "#7FB3CC", "#F7C6BE"); },
        .nook = RedHorse,
        .pet =
            [] {
              return OnRug(Dog({"#8C98A3", "#5F6B77"}), "#7FB3CC");
            },
        .below = BedBelowStairs}},
      {"SEA01",  // zen
       {.drapes =
            [] {
              // Screens take the place of cloth, so there is no Curtain and no rail in this one.
              Shape screens;
              Screens(screens, furniture::kOak, kFoot);
              return screens;
            },
        .blind = [] { return Blinds("#C9A864", 0.48f); },
        .art = MoonWindow,
        .mantel =
            [] {
              // Zero height is the top of the shelf: the teapot and the cups stand on it at 0.14
              // ahead, and the scroll is lifted by 0.86 to hang behind them. DrawSignature later
              // moves the whole group forward.
              Shape things;
              things.Add(Scroll(), {0, 0.86f, 0});
              AddTeapot(things, {-0.5f, 0, 0.14f}, kInk, 0.13f);
              for (float x : {0.42f, 0.6f}) AddCup(things, {x, 0, 0.14f}, "#7FA08C");
              return things;
            },
        .corner = WaterBowl,
        .pot = Bamboo,
        .nook = TeaOnMats,
        .pet = SandGarden,
        .below = AquariumBelowStairs}},
      {"SEA02",  // wabi-sabi
       {.drapes =
            [] {
              return Curtain({.color = "#D8C9B0", .other = "#CDBCA0", .wide = 0.42f}, furniture::kOak,
                             furniture::kOak);
            },
        .blind = [] { return Blinds("#A98E6C", 0.48f); },
        .art = InkCircle,
        .mantel =
            [] {
              return Vases({"#8F7A66", "#D8C6AC", "#6B584A"});
            },
        .corner = BlossomBranch,
        .pot = BlossomBranch,
        .nook = SunkenHearth,
        .pet = [] { return OnRug(SleepingCat(), "#BFA988"); }}}};
  // A reference to the static table, so callers may keep it; nothing is copied.
  return signs;
}

}  // namespace

// Joins the kind to the suffix of the style without any separator, so the suffix has to bring its
// own underscore, as in "SignatureNook_M_013".
std::string SignaturePlace::ObjectName(const Style& style) const {
  return fmt::format("Signature{}{}", kind, style.Suffix());
}

// Depends on the kind alone: "Nook" gives "SignatureNook_A_000" for whatever style the room has.
std::string SignaturePlace::AnyName() const {
  return fmt::format("Signature{}_A_000", kind);
}

// Throws std::out_of_range for a style that isn't in the table or a kind that isn't in
// kSignatures, rather than returning an empty shape.
Shape DrawSignature(std::string_view kind, std::string_view style) {
  // Has to follow the order of kSignatures, as only the position ties a name to its member:
  // "Friend" is the eighth there, and so is pet here. One member too many wouldn't compile, but
  // one too few would leave a null pointer at the end.
  constexpr std::array<std::function<Shape()> Signs::*, kSignatures.size()> drawings = {
      &Signs::drapes, &Signs::blind, &Signs::art, &Signs::mantel, &Signs::corner,
      &Signs::pot,    &Signs::nook,  &Signs::pet, &Signs::bay,    &Signs::below};
  // For "Art" this is 2. A name that isn't found gives 10, the size of the array, which at() in
  // the next line refuses.
  const auto number = size_t(std::ranges::find(kSignatures, kind) - kSignatures.begin());
  const Shape shape = (SignsOfStyles().at(style).*drawings.at(number))();
  // How far ahead things on a mantel are moved, so a teapot drawn at 0.14 ends up at 0.56.
  constexpr float chimney = 0.42f;
  if (kind == "Mantel") return shape.Moved({0, 0, chimney});
  // Positions 0 to 2 are drapes, blind and art, which hang flat on a wall where their backs can't
  // be seen. Putting a new kind before them in kSignatures would shift this limit.
  return number < 3 ? furniture::WithoutBack(shape) : shape;
}

}  // namespace content::signatures
