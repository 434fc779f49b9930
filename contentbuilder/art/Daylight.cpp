#include "contentbuilder/art/Daylight.h"

#include <map>

namespace content {
namespace {

struct Hour {
  float height, bearing;  // of the sun, in degrees
  std::string_view sun;
  float strength;
  std::string_view sky, ground;  // what shines into the shade, from above and from below
  std::string_view haze;
  float clear, hidden;  // how far one sees
};

constexpr Hour kMorning{40, 132, "#FFE8C6", 1.9f, "#8DADDB", "#B09C94", "#CDEBF6", 165, 430},
    kAfternoon{35, 132, "#FFDDA8", 2.1f, "#8D9DCB", "#B8907F", "#D5DFF0", 160, 400},
    kGolden{31, 132, "#FFD38E", 2.5f, "#9598CF", "#C98C74", "#F6D3BC", 155, 370},
    kFrost{36, 132, "#FFE6BE", 1.95f, "#93B3DD", "#A9B2D2", "#DCEAF8", 155, 400},
    kRosyFrost{31, 132, "#FFCBA4", 2.3f, "#98A6DC", "#B3A2C6", "#EBD3DF", 155, 390},
    kBlueEvening{30, 132, "#FFCBA4", 2, "#88A8DC", "#98A2D0", "#B0C4EE", 150, 390};

using Hours = std::map<std::string_view, Hour>;

const Hour& In(const Hours& hours, const City& city, const Hour& otherwise) {
  const auto hour = hours.find(city.key);
  return hour == hours.end() ? otherwise : hour->second;
}

Prefab Light(const std::string& name, const Hour& hour) {
  return {
      .name = name,
      .turn = hour.bearing + 180,
      .tilt = hour.height,
      .components = {
          {{"type", "DirectionalLight"}, {"color", hour.sun}, {"intensity", hour.strength}, {"shadow", 1}},
          {{"type", "Ambience"},
           {"sky", hour.sky},
           {"ground", hour.ground},
           {"fogColor", hour.haze},
           {"fogStart", hour.clear},
           {"fogEnd", hour.hidden}}}};
}

}  // namespace

Prefab Daylight(const City& city) {
  static const Hours hours = {{"phoenix", kGolden},        {"new_orleans", kGolden}, {"lisbon", kGolden},
                              {"athens", kGolden},         {"naples", kGolden},      {"san_diego", kMorning},
                              {"miami", kMorning},         {"valencia", kMorning},   {"marseille", kMorning},
                              {"salt_lake_city", kMorning}};
  return Light("Daylight", In(hours, city, kAfternoon));
}

Prefab WinterLight(const City& city) {
  static const Hours hours = {
      {"kansas_city", kFrost}, {"salt_lake_city", kRosyFrost}, {"chicago", kFrost}, {"new_york", kRosyFrost},
      {"london", kRosyFrost},  {"budapest", kRosyFrost},       {"sapporo", kFrost}};
  return Light("WinterLight", In(hours, city, kBlueEvening));
}

}  // namespace content
