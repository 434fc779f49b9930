/*
 * Finds landmarks by name and draws them on demand. The tables of the regions and a shop of its
 * own are merged once, at the first use, into a single table from names to drawing functions.
 * DrawLandmark looks a name up there and runs its function anew at each call, while LandmarkNames
 * lists the keys without drawing anything.
 */
#include "contentbuilder/art/landmarks/Landmarks.h"

#include <stdexcept>

#include "contentbuilder/art/furniture/Upholstery.h"
#include "contentbuilder/art/land/Plants.h"
#include "contentbuilder/art/landmarks/Monuments.h"
#include "contentbuilder/art/landmarks/PartnerShop.h"
#include "contentbuilder/art/landmarks/Parts.h"

namespace content::landmarks {
namespace {

// Of real furniture; it stands in several cities.
Shape PartnersShop() {
  constexpr std::string_view teal = "#1FB0A2", coral = "#FF6F5E", yellow = "#FFCB3D", white = "#FFFDF6";
  Shape s;
  Lawn(s, 17, 12, "#DCCFB8");
  s.Of("#FFF1DA").Box({-6.3f, 0, -4.4f}, {6.3f, 4.6f, 1.6f});
  s.Of(white).SoftBox({-6.6f, 4.6f, -4.7f}, {6.6f, 5.3f, 1.9f}, 0.12f);
  s.Of("#F6C98F").Box({-6.1f, 5.2f, -4.2f}, {6.1f, 5.32f, 1.4f});
  for (float x : {-4.1f, 0.f, 4.1f}) {
    // An exact comparison will do, since x comes straight from the list and isn't computed.
    const bool isDoor = x == 0;
    s.Of(white).SoftBox({x - 1.75f, 0.3f, 1.5f}, {x + 1.75f, 3.4f, 1.72f}, 0.05f);
    s.Of("#FFE9B4").Box({x - 1.6f, isDoor ? 0.1f : 0.7f, 1.6f}, {x + 1.6f, 3.25f, 1.76f});
    if (isDoor) {
      // The leaves are 0.9 wide and leave a gap of 0.1 around the middle, from -0.05 to 0.05.
      for (float side : {-0.95f, 0.05f}) s.Of(teal).Box({side, 0.1f, 1.7f}, {side + 0.9f, 2.7f, 1.84f});
    } else {
      s.Add(Painted(furniture::Seat(1.9f, 2, {}), x < 0 ? coral : yellow), {x, 0.4f, 2.3f});
    }
    Awning(s, 3.7f, {x, 4.3f, 1.65f}, 0.85f, 1.5f);
  }
  // On the roof stands an armchair for a giant: one sees from every street what is sold here.
  s.Add(Painted(furniture::Seat(1.15f, 1, {}), teal), {0, 5.3f, -1.5f}, 0, 4.2f);
  for (float x : {-7.2f, 7.2f}) s.Add(land::Tree("cypress", unsigned(x + 9), 6), {x, 0, 2.6f}, 0, 0.55f);
  return s;
}

const Drawings& All() {
  static const Drawings all = [] {
    Drawings landmarks{{"Ravurer", PartnersShop}};
    // A standard map's insert keeps an entry that is already there, so of two equal names the
    // earlier group would win, and the shop before all of them.
    for (const Drawings& group : {Bridges(), WesternLandmarks(), EasternLandmarks(), EuropeanLandmarks()})
      landmarks.insert(group.begin(), group.end());
    return landmarks;
  }();
  return all;
}

}  // namespace

Shape DrawLandmark(std::string_view name) {
  const auto drawing = All().find(name);
  // Both calls of All give the same table, without which the two iterators couldn't be compared.
  // An unknown name throws here, before anything is drawn.
  if (drawing == All().end()) throw std::runtime_error("no landmark " + std::string(name));
  return drawing->second();
}

std::vector<std::string> LandmarkNames() {
  std::vector<std::string> names;
  for (const auto& [name, draw] : All()) names.emplace_back(name);
  return names;
}

}  // namespace content::landmarks
