// Avatar parts, ready faces, and the hosts who guide through the first houses.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Avatars.h"
#include "contentbuilder/art/Hosts.h"
#include "contentbuilder/art/Prefab.h"
#include "contentbuilder/art/Svg.h"
#include "engine/base/Enum.h"
#include "engine/base/SourceFile.h"
#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"

namespace content {
namespace {

// The numbers of a ready face's parts, in the order of kAvatarLayers; -1 for none.
struct ReadyFace {
  const char *name, *ground;
  std::array<int, kAvatarLayers.size()> parts;
};
constexpr ReadyFace kReadyFaces[] = {
    {"male_1", "#BFE3F2", {0, 0, 0, 0, -1, -1}},   {"male_2", "#FFE2B8", {4, 4, 4, 1, -1, 0}},
    {"male_3", "#CFE8D5", {5, 1, 2, 2, -1, 3}},    {"male_4", "#F7CFC8", {2, 6, 8, 5, 0, -1}},
    {"male_5", "#DCD3EE", {1, 5, 1, 3, 1, -1}},    {"male_6", "#F9EDC4", {3, 3, 11, 4, 2, -1}},
    {"male_7", "#C9E6E3", {0, 2, 7, 2, -1, 2}},    {"male_8", "#F2D9E4", {1, 7, 6, 1, 4, -1}},
    {"female_1", "#BFE3F2", {0, 0, 0, 0, -1, -1}}, {"female_2", "#FFE2B8", {4, 3, 3, 1, 0, -1}},
    {"female_3", "#CFE8D5", {2, 4, 4, 2, 4, 0}},   {"female_4", "#F7CFC8", {1, 1, 7, 5, -1, -1}},
    {"female_5", "#DCD3EE", {5, 2, 9, 3, -1, -1}}, {"female_6", "#F9EDC4", {3, 5, 1, 4, 1, -1}},
    {"female_7", "#C9E6E3", {1, 7, 11, 1, 2, -1}}, {"female_8", "#F2D9E4", {4, 6, 10, 2, -1, 3}}};

std::vector<std::string> FilesOf(const ReadyFace& face) {
  std::vector<std::string> files;
  for (size_t i = 0; i < face.parts.size(); ++i)
    if (face.parts[i] >= 0)
      files.push_back(fmt::format("avatars/{}_{}_{:02}.png", kAvatarLayers[i],
                                  face.name[0] == 'f' ? 'F' : 'M', face.parts[i]));
  return files;
}

std::string Layers(const std::vector<std::string>& pictures, const char* place) {
  std::string layers;
  for (const std::string& png : pictures)
    layers += fmt::format(R"(<image {} href="data:image/png;base64,{}"/>)", place, engine::ToBase64(png));
  return layers;
}

std::string Drawn(const std::string& content) {
  return engine::EncodePng(DrawSvg(
      fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">{}</svg>)", content), 256,
      256));
}

// On a round ground, and a bust without one, "bust_<name>", for pictures of rooms.
MadeFiles MakeFace(const std::string& name, const std::vector<std::string>& pictures, const char* ground) {
  const std::string framed = fmt::format(
      R"-(<clipPath id="c"><circle cx="128" cy="128" r="126"/></clipPath><g clip-path="url(#c)"><rect width="256" height="256" fill="{}"/>{}</g>)-",
      ground, Layers(pictures, R"(x="10" y="20" width="236" height="236")"));
  return {{fmt::format("avatars/{}.png", name), Drawn(framed)},
          {fmt::format("images-common/bust_{}.png", name),
           Drawn(Layers(pictures, R"(width="256" height="256")"))}};
}

// Half as many tones look the same and need a fifth less room. There are many of these pictures.
void MergeTones(engine::Image& image) {
  for (uint8_t& value : image.pixels) value = uint8_t(std::min((value + 1) / 2 * 2, 255));
}

MadeFiles MakeHost(const std::string& host, Outfit outfit) {
  MadeFiles files;
  for (Mood mood : MoodsIn(outfit)) {
    engine::Image picture = DrawHost(host, outfit, mood);
    MergeTones(picture);
    files.emplace_back(
        fmt::format("resources/ui/sprites/tutorial/expressions/{}/{}/{}.png", host,
                    engine::ToLower(engine::EnumName(outfit)), engine::ToLower(engine::EnumName(mood))),
        engine::EncodePng(picture));
  }
  return files;
}

void AddPeople(Recipes& recipes) {
  // All are made again whenever their models change.
  std::vector<std::filesystem::path> models;
  for (const char* file : {"Avatars.cpp", "Bust.cpp", "Clay.cpp", "Clothes.cpp", "Hair.cpp", "Hands.cpp",
                           "Hosts.cpp", "Photograph.cpp"})
    models.push_back(engine::SourceFile("contentbuilder/art") / file);
  std::vector<std::string> parts = AvatarPartNames();
  for (const auto& more : {BeardNames(), MoodNames()}) parts.insert(parts.end(), more.begin(), more.end());
  for (const std::string& part : parts) {
    std::string file = "avatars/" + part + ".png";
    recipes.push_back({.name = file, .version = "avatar 6", .sources = models, .make = [=](const Made&) {
                         return MadeFiles{{file, engine::EncodePng(DrawAvatarPart(part))}};
                       }});
  }
  std::vector<std::filesystem::path> figures = models;
  for (const char* file : {"Figures.cpp", "Sculpture.cpp"})
    figures.push_back(engine::SourceFile("contentbuilder/art") / file);
  for (const std::string& part : FigurePartNames())
    recipes.push_back(
        {.name = "figure/" + part, .version = "figure 8", .sources = figures, .make = [=](const Made&) {
           return MadeFiles{WriteMesh(DrawFigurePart(part), "shared-art", "figure_" + part)};
         }});
  for (const ReadyFace& face : kReadyFaces)
    recipes.push_back({.name = fmt::format("avatars/{}.png", face.name),
                       .version = "face 6",
                       .settings = face.ground,
                       .uses = FilesOf(face),
                       .make = [=](const Made& made) {
                         std::vector<std::string> pictures;
                         for (const std::string& part : FilesOf(face)) pictures.push_back(*made.Find(part));
                         return MakeFace(face.name, pictures, face.ground);
                       }});
  recipes.push_back({.name = "avatars/avatar_question.png",
                     .version = "face 6",
                     .sources = models,
                     .make = [](const Made&) {
                       return MakeFace("avatar_question", {engine::EncodePng(DrawStranger())}, "#DDCBAE");
                     }});
  for (const std::string& host : HostNames())
    for (Outfit outfit : OutfitsOf(host))
      recipes.push_back({.name = fmt::format("resources/{}_{}", host, engine::EnumName(outfit)),
                         .version = "host 8",
                         .sources = models,
                         .standsAlone = true,
                         .make = [=](const Made&) { return MakeHost(host, outfit); }});
}

const RecipeBook people{AddPeople};

}  // namespace
}  // namespace content
