// Avatar parts, ready faces, and the hosts who guide through the first houses.
#include <fmt/format.h>

#include <array>

#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/Avatars.h"
#include "contentbuilder/art/Svg.h"
#include "engine/base/Enum.h"
#include "engine/base/Strings.h"

namespace content {
namespace {

std::pair<std::string, std::string> Draw(const std::string& file, const std::string& document, int width,
                                         int height) {
  return {file + ".png", engine::EncodePng(DrawSvg(document, width, height))};
}

MadeFiles MakeParts() {
  MadeFiles files;
  for (bool woman : {false, true}) {
    auto Part = [&](const char* name, int count, auto&& Elements) {
      for (int i = 0; i < count; ++i) {
        files.push_back(Draw(fmt::format("avatars/{}_{}_{:02}", name, woman ? 'F' : 'M', i),
                             Document(Elements(i)), 256, 256));
      }
    };
    Part("Head", kHeads, [&](int i) { return Head(woman, i); });
    Part("Body", kBodies, [&](int i) { return Body(woman, i); });
    Part("Hair", kHairs, [&](int i) { return Hair(woman, i); });
    Part("Eyes", kEyes, [&](int i) { return Eyes(woman, i); });
    Part("Accessory", kAccessories, [&](int i) { return Accessory(woman, i); });
    Part("Glasses", kGlasses, [&](int i) { return Glasses(woman, i); });
  }
  return files;
}

MadeFiles MakeFaces() {
  constexpr std::array grounds = {"#BFE3F2", "#FFE2B8", "#CFE8D5", "#F7CFC8",
                                  "#DCD3EE", "#F9EDC4", "#C9E6E3", "#F2D9E4"};
  MadeFiles files;
  for (bool woman : {false, true}) {
    for (int i = 0; i < 8; ++i) {
      Person person{.woman = woman,
                    .head = (i * 5 + woman) % kHeads,
                    .body = (i * 3 + 1) % kBodies,
                    .hair = (i * 5 + 2) % kHairs,
                    .eyes = i % kEyes};
      if (i % 3 == 1) person.accessory = i % kAccessories;
      if (i % 4 == 2) person.glasses = i % kGlasses;
      std::string round = fmt::format(
          R"-(<clipPath id="c"><circle cx="128" cy="128" r="126"/></clipPath><circle cx="128" cy="128" r="126" fill="{}"/><g clip-path="url(#c)">{}</g>)-",
          grounds[size_t(i)], Portrait(person));
      files.push_back(
          Draw(fmt::format("avatars/{}_{}", woman ? "female" : "male", i + 1), Document(round), 256, 256));
    }
  }
  files.push_back(Draw(
      "avatars/avatar_question",
      Document(
          R"(<circle cx="128" cy="128" r="126" fill="#DDCBAE"/><text x="128" y="186" text-anchor="middle" font-family="Quicksand" font-weight="700" font-size="170" fill="#FFF8EC">?</text>)"),
      256, 256));
  return files;
}

struct Host {
  const char* name;
  Person person;
};
constexpr std::array<Host, 8> kHosts = {{{"Vorrel", {false, 1, 0, 0, 0}},
                                         {"Perrix", {true, 0, 1, 3, 0}},
                                         {"Corvane", {false, 3, 6, 10, 0, 1}},
                                         {"Lisendra", {true, 2, 3, 5, 0, 0}},
                                         {"Ovessa", {true, 4, 4, 4, 0, 2}},
                                         {"Ulvey", {false, 5, 2, 2, 0, -1, 0}},
                                         {"Tavik", {false, 2, 5, 5, 0, -1, 3}},
                                         {"Oslen", {true, 1, 6, 7, 0, 3}}}};

MadeFiles MakeHost(const Host& host) {
  MadeFiles files;
  for (int i = 0; i <= int(Mood::Wow); ++i) {
    Mood mood = Mood(i);
    std::string portrait = Document(Portrait(host.person, MoodFace(host.person.woman, mood)), "8 0 240 256");
    std::string name = engine::ToLower(engine::EnumName(mood));
    files.push_back(
        Draw(fmt::format("resources/ui/sprites/tutorial/expressions/{}/default/{}", host.name, name),
             portrait, 480, 512));
  }
  return files;
}

void AddPeople(const Lists&, Recipes& recipes) {
  recipes.push_back(
      {.name = "avatars/parts", .version = "people 3", .make = [](const Made&) { return MakeParts(); }});
  recipes.push_back(
      {.name = "avatars/faces", .version = "people 3", .make = [](const Made&) { return MakeFaces(); }});
  for (const Host& host : kHosts) {
    recipes.push_back({.name = fmt::format("resources/{}", host.name),
                       .version = "people 3",
                       .make = [&host](const Made&) { return MakeHost(host); }});
  }
}

const RecipeBook people{AddPeople};

}  // namespace
}  // namespace content
