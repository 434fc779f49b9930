// Pictures of the game's own things, as they look in a room: items, sets and materials for cards, houses,
// postcards.
#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "contentbuilder/Houses.h"
#include "contentbuilder/Lists.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/land/Lands.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Landmarks.h"
#include "contentbuilder/art/paint/Svg.h"
#include "contentbuilder/art/pictures/Interiors.h"
#include "contentbuilder/art/shapes/Building.h"
#include "contentbuilder/art/shapes/Prefab.h"
#include "contentbuilder/art/shapes/Sources.h"
#include "contentbuilder/art/shapes/Studio.h"
#include "engine/base/Strings.h"

namespace content::pictures {
namespace {

const std::string kIcons = "techtreeicons/";

// Of finished files: its settings tell the rest, and only another photographer makes it anew.
void Add(Recipes& recipes, const std::string& file, Shot shot) {
  Recipe recipe{.name = file, .code = {"art/paint/", "art/shapes/"}, .rows = {}, .onMainThread = true};
  // The values stand by position, without keys. A new field of Shot that alters the picture has to
  // join this list, or two different pictures would have the same settings.
  Json settings{shot.width,  shot.height,
                shot.yaw,    shot.pitch,
                shot.room,   shot.fieldOfView,
                shot.shadow, {shot.background.r, shot.background.g, shot.background.b, shot.background.a},
                shot.isIcon, shot.fills};
  if (shot.view) settings.push_back({ToJson(shot.view->min), ToJson(shot.view->max)});
  for (const Actor& actor : shot.actors) {
    // Several actors may share one prefab. Its file goes into uses once, while each actor's place,
    // turn, size and materials still go into the settings on their own.
    if (std::ranges::find(recipe.uses, actor.file) == recipe.uses.end()) recipe.uses.push_back(actor.file);
    settings.push_back({actor.file, ToJson(actor.at), actor.turn, ToJson(actor.scale), actor.materials,
                        actor.hidden, actor.shown, actor.isUnderSnow});
    // A material becomes the file that holds it: "PAM04L2_c3" gives
    // "texture-house/PAM04L2_c3.mat", and a name that starts with "art/" is looked for under
    // "resources/". The brackets around the choice are needed, as + binds tighter than ?: and
    // would leave the first branch without a name.
    for (const auto& [object, material] : actor.materials)
      recipe.uses.push_back((material.starts_with("art/") ? "resources/" : "texture-house/") + material +
                            ".mat");
  }
  recipe.settings = settings.dump();
  // File and shot are held by value, because Add has returned by the time make runs. The shot is
  // moved from here on, so nothing below may read it.
  recipe.make = [file, shot = std::move(shot)](const Made& made) {
    return MadeFiles{{file, engine::EncodePng(Studio::Take(made, shot))}};
  };
  recipes.push_back(std::move(recipe));
}

// The light of lamps and fires belongs to the room around them.
Actor Piece(const std::string& name, std::map<std::string, std::string> materials = {}) {
  return {
      .file = "furniture-staging/" + name + ".tpl", .materials = std::move(materials), .hidden = {"Glow"}};
}

void AddItems(const Lists& lists, Recipes& recipes) {
  for (const Item& item : lists.items) {
    // What lies on the floor is looked at more steeply, with a pitch of 50 instead of 20, so that
    // its upper side is seen and not just its edge.
    bool flat = item.place == "below" || item.thing == "Mat";
    for (const Style& style : lists.styles) {
      std::string name = item.ObjectName(style);
      Add(recipes, kIcons + name + ".png",
          {.actors = {Piece(name)},
           .width = 192,
           .height = 192,
           .pitch = flat ? 50.f : 20.f,
           .isIcon = true,
           .fills = true});
    }
  }
  // What a style looks like at each of its levels.
  constexpr std::array pieces = {"LR_Sofa",  "LR_Armchair",  "LR_CoffeeTable", "BDR_Bed", "BDR_Dresser",
                                 "DR_Chair", "LR_FloorLamp", "LR_Bookcase",    "DR_Table"};
  // A piece's place in the array is the level that it stands for: the sofa is level 1 and the
  // dining table level 9. Putting a new piece in the middle moves all later ones to another
  // level's icon.
  for (const Style& style : lists.styles) {
    for (size_t level = 1; level <= pieces.size(); ++level) {
      Add(recipes, kIcons + style.Ability(int(level)) + ".png",
          {.actors = {Piece(pieces[level - 1] + style.Suffix())},
           .width = 256,
           .height = 256,
           .isIcon = true,
           .fills = true});
    }
  }
}

// What the first house gets, in all colours that one can choose there.
void AddFirstHouse(const Lists& lists, Recipes& recipes) {
  // The result of the search is used at once, without a test for the end, so the list of styles
  // must hold one whose skill is "SNE02".
  const Style& style = *std::ranges::find(lists.styles, "SNE02", &Style::skill);
  const std::string bed = "BDR_Bed" + style.Suffix();
  // The number goes into the file's name, "images-large/first_staging_1.png", so within one name
  // each choice needs its own or it would write over another's picture.
  auto Choice = [&](const char* name, int number, const Actor& actor, float pitch, float room) {
    Add(recipes, fmt::format("images-large/first_{}_{}.png", name, number),
        {.actors = {actor}, .width = 384, .height = 256, .pitch = pitch, .room = room, .isIcon = true});
  };
  for (int color : {0, 1})
    Choice("staging", color, Piece(bed, {{bed, style.Material("cloth", color)}}), 22, 0.8f);
  // The pictures count from 0 while the colours of the material start at 3: picture 2 of the
  // countertops shows Material(2, 5), colour 5 of level 2.
  for (int color = 0; color < 5; ++color)
    Choice("countertops", color,
           {.file = "resources/art/floor_sample.tpl",
            .materials = {{"Surface", lists.SkillWithId("CAR01").Material(2, 3 + color)}}},
           36, 1);
}

// As a shop would photograph it.
void AddProduct(const Item& item, const Style& style, int color, const std::string& product,
                Recipes& recipes) {
  // One name serves twice: for the prefab's file, and for the object inside it whose material is
  // replaced. Both must be called the same, or the colour would find nothing to change.
  const std::string piece = item.ObjectName(style);
  Add(recipes, "resources/Ravurer/ProductImages/" + product + ".png",
      {.actors = {Piece(piece, {{piece, style.Material(item.palette, color)}})},
       .width = 400,
       .height = 400,
       .pitch = item.place == "below" ? 50.f : 16.f,
       .room = 1.02f,
       .isIcon = true});
}

// An item can be sold in two ways in the same style: under an id of its own, shown in colour 0,
// and under a list of ids kept by the style's skill, one for each colour. Both lead to AddProduct,
// and a style with neither gets no picture.
void AddProducts(const Lists& lists, Recipes& recipes) {
  for (const Item& item : lists.items) {
    for (const Style& style : lists.styles) {
      if (const std::string product = item.ProductId(style); !product.empty())
        AddProduct(item, style, 0, product, recipes);
      const auto sold = item.sold.find(style.skill);
      // An id's place in the list is its colour. The test for the end comes first in the
      // condition, so that sold->second is not touched when the item has no entry for this style.
      for (size_t color = 0; sold != item.sold.end() && color < sold->second.size(); ++color)
        AddProduct(item, style, static_cast<int>(color), sold->second[color], recipes);
    }
  }
}

// A skill's level is shown by the set that it brings, or by a sample of its material.
std::string ObjectOf(const Skill& skill, int level) {
  // With several looks the sets are counted in steps of as many: for three looks, levels 1, 2 and
  // 3 show sets 3, 6 and 9. With one look or none the set is the level itself.
  int set = skill.looks.size() > 1 ? level * int(skill.looks.size()) : level;
  if (skill.id == "CAR02") return fmt::format("furniture-interior/KT_0_Cabinets_5x6_{:02}", set);
  if (skill.id == "CAR03") return fmt::format("furniture-exterior/Front_0_Door{:02}", set);
  if (skill.id == "ELE01") return fmt::format("furniture-interior/IN_0_Lighting_A_{:02}", set);
  if (skill.id == "ELE02") return fmt::format("furniture-interior/KT_0_Appliances_A_{:02}", set);
  if (skill.id == "ELE03") return fmt::format("furniture-interior/LR_0_Fireplace_A_{:02}", set);
  if (skill.id == "SPE01") return fmt::format("furniture-interior/BTH_0_Plumbing_A_{:02}", set);
  // An empty name tells AddSkills that there is no set to show, and that it has to choose a sample
  // instead.
  return "";
}

// Each level of a skill gets one icon, and the cases are tried in order: a set from ObjectOf, then
// the garden that grows with the level, then a slab or a wall that wears the skill's material.
void AddSkills(const Lists& lists, Recipes& recipes) {
  for (const Skill& skill : lists.skills) {
    if (skill.id == "PAM01" || skill.id == "PAM02") continue;  // stand in tins, among the icons
    for (int level = 1; level <= int(skill.levels.size()); ++level) {
      Shot shot{.width = 384, .height = 384, .isIcon = true};
      if (std::string object = ObjectOf(skill, level); !object.empty()) {
        shot.actors = {{.file = object + ".tpl", .hidden = {"Glow"}}};
        shot.fills = true;
        if (skill.id == "ELE01") shot.pitch = -14, shot.shadow = false;  // from below, and lit
      } else if (skill.id == "SPE02") {
        shot.actors = {{.file = "resources/art/garden_sample.tpl"}};
        // The garden holds parts named Level1 to Level6, and those above the present level are
        // hidden: level 4 hides Level5 and Level6, level 6 hides none. The last number must go
        // along with the parts that GardenSample makes.
        for (int other = 1; other <= 6; ++other) {
          if (other > level) shot.actors[0].hidden.push_back(fmt::format("Level{}", other));
        }
      } else {
        bool lies = skill.id.starts_with("TIL") || skill.id == "CAR01";
        // Materials for floors, and those of "CAR01", lie on the floor sample and the rest stand
        // on the wall sample. "Surface" is the object's name in both, given by Sample.
        shot.actors = {{.file = lies ? "resources/art/floor_sample.tpl" : "resources/art/wall_sample.tpl",
                        .materials = {{"Surface", skill.Material(level, skill.id == "PAM03" ? 2 : 1)}}}};
        shot.pitch = lies ? 38 : 12;
        // What lies is shown wider, 768 by 512, than the square of 384 that the others keep.
        if (lies) shot.width = 768, shot.height = 512;
      }
      Add(recipes, kIcons + skill.Ability(level) + ".png", std::move(shot));
    }
  }
}

Prefab Sample(const std::string& name, const Shape& shape) {
  Prefab sample{.name = name};
  // "Surface" is the name by which AddSkills and AddFirstHouse put another material on the sample,
  // so it can't be changed here alone. The material given here is merely the one it starts with.
  sample.Add({.name = "Surface", .shape = shape, .materials = {"PAM02L1_c0"}});
  return sample;
}

Prefab GardenSample() {
  Prefab garden{.name = "garden_sample"};
  // AddSkills hides parts by these names. Each level adds something to the garden and takes
  // nothing away, so every part must find its place beside all those of lower levels.
  auto Level = [&](int level, const Shape& shape) {
    garden.Add({.name = fmt::format("Level{}", level), .shape = shape});
  };
  Shape lawn, flowers, lamp, arch;
  lawn.Of("#9CC56B").SoftBox({-1.5f, -0.2f, -1.5f}, {1.5f, 0, 1.5f}, 0.12f);
  lawn.Add(land::Bush(3, 0.8f), {-0.8f, 0, 0.7f});
  Level(1, lawn);
  Level(2, land::Flowers(4, 1.3f, 0.5f).Moved({0.6f, 0, 1.1f}));
  Level(3, land::PottedPlant(5, 1).Moved({0.95f, 0, -0.2f}));
  lamp.Of("#4B5054").Cylinder({-1.2f, 0, -0.3f}, 0.04f, 1.1f, 6);
  lamp.Of("#FFE9A8").Ball({-1.2f, 1.2f, -0.3f}, {0.15f, 0.15f, 0.15f}, 8);
  Level(4, lamp);
  Level(5, land::Tree("blossom", 3).Moved({-0.3f, 0, -0.8f}, 0, 0.5f));
  for (float x : {0.2f, 1.3f}) arch.Of(kTrim).Box({x - 0.05f, 0, -1.2f}, {x + 0.05f, 1.5f, -1.1f});
  arch.Box({0, 1.5f, -1.25f}, {1.5f, 1.6f, -1.05f});
  // Five small bushes lie along the beam, 0.3 apart from 0.15 to 1.35. Numbers 1 and 3 take the
  // first of the two colours.
  for (int i = 0; i < 5; ++i)
    arch.Add(land::Bush(unsigned(i), 0.3f, i % 2 ? "#E59AA8" : "#79A953"),
             {0.15f + 0.3f * float(i), 1.52f, -1.15f});
  Level(6, arch);
  return garden;
}

void AddSamples(Recipes& recipes) {
  // One recipe makes all the samples, so its name is not that of a file. What WritePrefab returns
  // lives until the inner loop ends, which lets each file be moved out of it.
  recipes.push_back({.name = "resources/art/samples", .make = [](const Made&) {
                       Shape wall, floor;
                       wall.Of("wall").SoftBox({-0.8f, 0, -0.12f}, {0.8f, 1.6f, 0.12f}, 0.06f);
                       floor.Of("floor").SoftBox({-0.9f, 0, -0.9f}, {0.9f, 0.16f, 0.9f}, 0.06f);
                       MadeFiles files;
                       for (const Prefab& sample :
                            {Sample("wall_sample", wall), Sample("floor_sample", floor), GardenSample()}) {
                         for (auto& file : WritePrefab(sample, "resources/art"))
                           files.push_back(std::move(file));
                       }
                       return files;
                     }});
}

void AddHouses(const Lists& lists, Recipes& recipes) {
  for (const Plan& plan : lists.plans) {
    Shot shot{.actors = HouseActors(lists, plan, false),
              .width = 256,
              .height = 256,
              .yaw = -28,
              .pitch = 18,
              .room = 0.94f};
    // Parts of the plot are told by their file names and taken out before the picture is made, so
    // that the icon holds the house and not the land around it.
    std::erase_if(shot.actors, [](const Actor& actor) {
      return actor.file.find("Ground") != std::string::npos ||
             actor.file.find("Driveway") != std::string::npos ||
             actor.file.find("YardProps") != std::string::npos;
    });
    Add(recipes, kIcons + "house_" + plan.style + ".png", shot);
    // The same shot is used again for plan 1, under the name for houses in general. That is why
    // the line above passes a copy and does not move it.
    if (plan.number == 1) Add(recipes, kIcons + "house_default.png", shot);
  }
}

// The card comes by value, so the caller's own picture stays without lettering; AddCities uses it
// that way for the road. The SVG is drawn at the card's own size, so the lettering fits a card of
// other measures too.
engine::Image WithName(engine::Image card, const std::string& city) {
  DrawOver(card, DrawSvg(FillIn(ReadFile(RecipeFolder() / "pictures" / "postcard.svg"), {{"name", city}}),
                         card.width, card.height));
  return card;
}

// Whoever travels there in winter finds what he has seen on the card.
void AddWinterCard(const City& city, Shot shot, Recipes& recipes) {
  shot.actors[0].isUnderSnow = true;
  shot.actors[0].shown = {"Snow"};
  shot.actors[0].hidden = {"Summer"};
  const std::string file = "postcards/" + city.name + "_winter.png";
  // Add fills in settings and uses, and then make is replaced by one that also writes the city's
  // name on the card. Nothing may be appended between Add and the last recipes.back(), or another
  // recipe would be changed.
  Add(recipes, file, shot);
  recipes.back().code = {""};
  recipes.back().rows = {"cities/cities/" + city.key};
  // The winter palette is named by hand, because Add only learns of materials that an actor lists
  // itself.
  recipes.back().uses.emplace_back("resources/art/palette_winter.mat");
  // The shot is copied into make, but the city is held by reference, so lists.cities must stay
  // where it is for as long as the recipe can run.
  recipes.back().make = [=, &city](const Made& made) {
    return MadeFiles{{file, engine::EncodePng(WithName(Studio::Take(made, shot), city.name))}};
  };
}

// One look at each city serves its postcard, its road and its news.
void AddCities(const Lists& lists, Recipes& recipes) {
  for (const City& city : lists.cities) {
    Shot shot{.actors = {{.file = "neighborhood-maps/" + city.key + ".tpl"}},
              .width = 512,
              .height = 320,
              .yaw = 20,
              .pitch = 18,
              .fieldOfView = 30};
    shot.background = engine::Color::Parse("#BFE3F2").value();
    float middle = land::LandNamed(city.land).LandmarkPlace();
    // The view is 44 wide with the landmark's place in its middle: for a middle of 10 it reaches
    // from -12 to 32.
    shot.view = engine::Bounds{{middle - 22, 0, -10}, {middle + 22, 16, 10}};
    if (city.snow) AddWinterCard(city, shot, recipes);
    Add(recipes, "postcards/" + city.name + ".png", shot);
    recipes.back().code = {""};
    recipes.back().rows = {"cities/cities/" + city.key};
    recipes.back().make = [shot, &city](const Made& made) {
      engine::Image card = Studio::Take(made, shot);
      // The picture without a name is encoded once and stays first in the list, as the
      // announcement below takes its bytes again from files[0].
      MadeFiles files{{"images-large/city_road_" + city.key + ".png", engine::EncodePng(card)}};
      files.emplace_back("announcements/" + city.key + "_announcement.png", files[0].second);
      files.emplace_back("postcards/" + city.name + ".png", engine::EncodePng(WithName(card, city.name)));
      // This takes the bytes of the postcard with its name, which must therefore be the file added
      // just before.
      files.emplace_back("images-large/city_card_" + city.key + ".png", files.back().second);
      // These two are small JSON texts that name a picture by its texture, without folder or
      // ending: "_lto" points to the road, "_poster" to the card with the name.
      for (const auto& [end, picture] : {std::pair{"_lto", "city_road_"}, {"_poster", "city_card_"}})
        files.emplace_back("images-large/" + city.key + end + ".sprite",
                           Json{{"texture", picture + city.key}}.dump());
      return files;
    };
  }
}

// What is seen of a room, from its middle: towards the wall on the left, and towards the one on the right.
struct Detail {
  float left = 0, right = 0, size = 0;  // all of the room when it has no size
};

// Gives the box that the picture has to hold. Rooms are numbered from 1, and at() throws for a
// number that the house doesn't have.
engine::Bounds ViewOf(const Plan& house, int number, const Detail& detail) {
  engine::Bounds view = RoomBounds(house, number);
  if (detail.size == 0) return view;
  const float turn = house.rooms.at(size_t(number - 1)).front ? -1 : 1;
  // For a detail of {0, 2, 2.6} the middle moves 2 along -z, or 2 along +z in a front room, where
  // both offsets change sign. The box then reaches 1.3 to each side of it.
  const engine::Vector3 middle = view.Center() + engine::Vector3{detail.left, 0, -detail.right} * turn;
  const engine::Vector3 reach{detail.size / 2, detail.size / 2, detail.size / 2};
  return {middle - reach, middle + reach};
}

// A furnished room for the shop, from the first house that has one of the kind.
void AddRoom(const Lists& lists, const RoomKind& kind, const Decoration& decoration, const std::string& name,
             Recipes& recipes, const Detail& detail = {}) {
  for (const Plan& house : lists.plans) {
    const auto room = std::ranges::find(house.rooms, kind.code, &PlanRoom::kind);
    if (room == house.rooms.end()) continue;
    // The place in the list counts from 0 and the room's number from 1, which is how RoomActors
    // and ViewOf take it.
    const int number = int(room - house.rooms.begin()) + 1;
    Shot shot{.actors = RoomActors(lists, house, number, decoration),
              .width = 512,
              .height = 384,
              .yaw = RoomYaw(*room),
              .pitch = 38,
              .room = 0.84f};
    shot.view = ViewOf(house, number, detail);
    Add(recipes, "images-large/" + name + ".png", std::move(shot));
    return;
  }
}

void AddRooms(const Lists& lists, Recipes& recipes) {
  for (const char* kind : {"LR", "BDR", "DR"})
    for (int level : {1, 3})
      AddRoom(lists, lists.Room(kind), {.level = level},
              fmt::format("room_{}_{}", lists.Room(kind).word, level), recipes);
}

// "frenchCountry"
std::string KeyOfName(const std::string& name) {
  std::string key = engine::Replace(name, " ", "");
  key[0] = char(std::tolower(key[0]));
  return key;
}

// One of the pictures in the shop's preview is on the card too.
void AddCard(const std::string& key, const std::string& picture, Recipes& recipes) {
  const std::string card = "images-large/" + key + "_store_card.sprite";
  const Json same{{"texture", picture}};
  recipes.push_back({.name = card, .settings = same.dump(), .make = [=](const Made&) {
                       return MadeFiles{{card, same.dump()}};
                     }});
}

// What the shop shows of a style or a skill that it sells: the rooms that it changes. The kinds into which
// rooms can be changed are for sale too.
void AddShopRooms(const Lists& lists, Recipes& recipes) {
  using Kinds = std::initializer_list<const char*>;
  auto Rooms = [&](const std::string& key, Kinds kinds, const Decoration& look) {
    for (const char* kind : kinds)
      AddRoom(lists, lists.Room(kind), look, key + "_" + lists.Room(kind).type, recipes);
  };
  // Its card shows from near what the skill adds.
  auto Skill = [&](const char* id, Kinds kinds, const Decoration& look, const Detail& detail) {
    const std::string key = KeyOfName(lists.SkillWithId(id).name);
    Rooms(key, kinds, look);
    AddRoom(lists, lists.Room(*kinds.begin()), look, key + "_store_card", recipes, detail);
  };
  for (const Style& style : lists.styles) {
    // The furniture is one level above the style's tier, but no more than 4: tier 1 gives level 2,
    // tiers 3 and 4 both give 4.
    Decoration look{.level = std::min(style.tier + 1, 4),
                    .style = style.number,
                    .wall = style.wall,
                    .floor = style.floor};
    const std::string key = KeyOfName(style.name);
    Rooms(key, {"LR", "BDR", "KT", "DR", "BTH", "LD"}, look);
    // The card shares the picture of the living room, so "LR" has to stay among the kinds in the
    // line above.
    AddCard(key, key + "_" + lists.Room("LR").type, recipes);
    // Set only after the style's usual rooms are added. From here on the same look stands for
    // rooms changed into their other kind, and kinds without such a swap are passed over.
    look.isSwapped = true;
    for (const RoomKind& kind : lists.rooms) {
      if (kind.swap.id.empty()) continue;
      const std::string picture = key + "_" + kind.swap.type;
      AddRoom(lists, kind, look, picture, recipes);
      AddCard(picture, picture, recipes);
    }
  }
  Skill("PAM04", {"BDR", "LR", "DR"}, {.level = 2, .wall = "PAM04L2_c3"}, {0, 2, 2.6f});
  Skill("PAM06", {"DR", "LR", "BTH"}, {.level = 2, .wall = "PAM06L3_c3"}, {0, 2, 3});
  Skill("ELE03", {"LR"}, {.level = 2}, {2, 0, 2});
}

// The same for what changes a house from outside, on one that has much of it.
void AddShopHouses(const Lists& lists, Recipes& recipes) {
  struct Sample {
    std::string skill;
    size_t house;
    int level;
    float floors;  // that are seen
  };
  // The house is a place in the list counted from 0, not a plan's number, so 3 takes the fourth
  // plan.
  for (const auto& [skill, number, level, floors] : {Sample{"PAM05", 3, 2, 2.7f}, Sample{"CAR04", 2, 3, 2}}) {
    const Plan& house = lists.plans.at(number);
    Shot shot{
        .actors = HouseActors(lists, house, false), .width = 512, .height = 384, .yaw = -28, .pitch = 14};
    // The same replacement, for example of "PAM05_Surface", is given to each actor of the house,
    // so it need not be known here which of them has that surface.
    for (Actor& actor : shot.actors)
      actor.materials[skill + "_Surface"] = lists.SkillWithId(skill).Material(level, 1);
    shot.view = engine::Bounds{{0, 0, 6}, {float(house.Width()), storeyHeight * floors, houseDepth}};
    Add(recipes, "images-large/" + KeyOfName(lists.SkillWithId(skill).name) + "_store_card.png",
        std::move(shot));
  }
}

// Each on its own, as its sign shows it.
void AddLandmarks(Recipes& recipes) {
  for (const std::string& name : landmarks::LandmarkNames()) {
    std::string file = "shared-art/" + name + ".tpl";
    recipes.push_back({.name = file, .make = [name](const Made&) {
                         return WritePrefab({.name = name, .shape = landmarks::DrawLandmark(name)},
                                            "shared-art");
                       }});
    Add(recipes, kIcons + "landmark_" + engine::ToLower(name) + ".png",
        {.actors = {{.file = file}}, .width = 480, .height = 320, .yaw = -24, .pitch = 20});
  }
}

// Each of these objects hands one function to a RecipeBook when the program starts. A new function
// that adds recipes needs such a line too, or nothing here would call it.
const RecipeBook samples{AddSamples};
const RecipeBook items{AddItems};
const RecipeBook products{AddProducts};
const RecipeBook firstHouse{AddFirstHouse};
const RecipeBook skills{AddSkills};
const RecipeBook housePhotos{AddHouses};
const RecipeBook cities{AddCities};
const RecipeBook roomPhotos{AddRooms};
const RecipeBook shopRooms{AddShopRooms};
const RecipeBook shopHouses{AddShopHouses};
const RecipeBook landmarkPhotos{AddLandmarks};

}  // namespace
}  // namespace content::pictures
