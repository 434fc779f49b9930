/*
 * Photographs the pieces of a staging set one by one and saves each picture as a PNG. Export takes
 * a list of pieces such as PiecesOf returns, has Take make each picture, and picks folder and file
 * name from the piece's name. The tables at the top are matched against parts of names and settle
 * size, tilt, turn and side. A piece that throws is noted with its reason, and the loop goes on
 * with the next.
 */
#include "tools/house/StagingIcons.h"

#include <map>

#include "engine/base/Strings.h"
#include "engine/physics/BoxCollider.h"
#include "engine/storage/Files.h"

namespace casmora {

namespace {

constexpr int kSize = 512;

using Words = std::vector<std::string>;

// Small things that stand on others, by room; they fill more of their picture.
const std::vector<std::pair<std::string, Words>> kDecor = {
    {"BDR", {"tablelamp", "books", "candle", "flowervase"}},
    {"BTH", {"tablelamp"}},
    {"LR", {"tablelamp", "books", "smallplant", "flowervase"}},
    {"DR", {"tablelamp", "tableware"}},
    {"LD", {"tablelamp"}},
    {"HALLWAY", {"tablelamp", "tableplant", "tabledecor"}},
    {"KT", {"flowervase"}}};
const Words kKeepTheirSide = {"chair", "barstool", "book"};
const std::vector<std::pair<std::string, float>> kTilts = {
    {"bed", -15}, {"basket", -15}, {"vanity", -15}, {"tableware", -50}, {"barstool", -10}, {"chair", -10}};
const std::vector<std::pair<std::string, float>> kTurns = {
    {"cakemixer", 90}, {"tableware", -15}, {"hw_artpiece", 30}, {"book", -30}};
// The index is the number at the end of a piece's name, so the order is fixed: 0 and 1 both give
// Traditional, 2 gives Modern, 13 gives Zen.
const std::vector<std::string> kStyles = {"Traditional",   "Traditional", "Modern",     "MidcenturyModern",
                                          "FrenchCountry", "Coastal",     "Industrial", "Rustic",
                                          "Farmhouse",     "Craftsman",   "Boho",       "Tuscan",
                                          "Scandinavian",  "Zen"};

bool HasAny(const std::string& name, const Words& words) {
  return std::ranges::any_of(words, [&](const auto& word) { return ContainsIgnoringCase(name, word); });
}

// The first entry whose word occurs anywhere in the name wins, so order counts for names that hold
// two of them. "BDR_Bed_A_003" is tilted by -15 and turned by 0.
float AngleOf(const std::string& name, const std::vector<std::pair<std::string, float>>& angles) {
  const auto found =
      std::ranges::find_if(angles, [&](const auto& one) { return ContainsIgnoringCase(name, one.first); });
  return found == angles.end() ? 0 : found->second;
}

// The first room whose code occurs in the set's name decides alone, and that code must match in
// case. A flowervase is decor in a KT set but not in a DR set.
bool IsDecor(const std::string& set, const std::string& name) {
  const auto room =
      std::ranges::find_if(kDecor, [&](const auto& one) { return set.find(one.first) != std::string::npos; });
  return room != kDecor.end() && HasAny(name, room->second);
}

std::string NameOf(const Object& piece) {
  return std::string(Trim(piece.name.substr(0, piece.name.find('('))));
}

// "BDR_Bed_A_003" goes to the third style.
Files::Path FolderOf(const std::string& name) {
  const Files::Path folder = std::filesystem::current_path() / "StagingIconExports";
  // The min keeps names shorter than three characters from wrapping the start position round,
  // which would make substr throw.
  const auto style =
      ParseNumber<size_t>(std::string_view(name).substr(name.size() - std::min<size_t>(name.size(), 3)));
  // Without a number, or with one from 14 up, the picture goes into the export folder itself.
  return style && *style < kStyles.size() ? folder / kStyles[*style] : folder;
}

}  // namespace

StagingIcons::Pieces StagingIcons::PiecesOf(const Object& set) {
  Pieces pieces;
  for (const Object* piece : set.Children())
    if (piece->Get<BoxCollider>() && piece->name != "Anchor") pieces.push_back(piece);
  return pieces.empty() ? Pieces{&set} : pieces;
}

Image StagingIcons::Take(SnapshotCamera& camera, const Object& set, const Object& piece) {
  const std::string name = NameOf(piece);
  const bool isDecor = IsDecor(set.name, name);
  // Multiplying first matters in whole numbers, since 255 / 295 alone is 0. Decor gets 442 by 331
  // pixels, other pieces 480 by 151.
  return camera.FocusAndTakeSnapshot(piece, kSize,
                                     {.maxWidth = isDecor ? kSize * 255 / 295 : kSize * 604 / 644,
                                      .height = isDecor ? kSize * 191 / 295 : kSize * 190 / 644,
                                      .tilt = AngleOf(name, kTilts),
                                      .turn = AngleOf(name, kTurns),
                                      .keepsSide = HasAny(name, kKeepTheirSide)});
}

StagingIcons StagingIcons::Export(SnapshotCamera& camera, const Object& set, const Pieces& pieces) {
  StagingIcons icons;
  for (const Object* piece : pieces) {
    const std::string name = NameOf(*piece);
    try {
      const std::string ending = !ContainsIgnoringCase(name, "flowervase") ? ""
                                 : IsDecor(set.name, name)                 ? "_decor"
                                                                           : "_base";
      const Image icon = Take(camera, set, *piece);
      Files::CreateFolder(FolderOf(name));
      Files::Write(FolderOf(name) / (name + ending + ".png"), EncodePng(icon));
      ++icons.written;
    } catch (const std::exception& error) {
      icons.failed.push_back(name + ": " + error.what());
    }
  }
  return icons;
}

}  // namespace casmora
