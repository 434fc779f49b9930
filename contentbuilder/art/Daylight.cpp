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

constexpr Hour kBeach{42, 72, "#FFE8C2", 2.05f, "#8AB0E2", "#B0A290", "#CDEBF6", 165, 430},
    kMorning{40, 72, "#FFE8C6", 1.9f, "#8DADDB", "#B09C94", "#CDEBF6", 165, 430},
    kAfternoon{36, 72, "#FFE2B4", 2.25f, "#8AA8DC", "#B0A08E", "#D5E6F4", 175, 450},
    kGolden{34, 72, "#FFDFA8", 2.3f, "#8CA8E0", "#B8A08E", "#EFE6DC", 175, 460},
    kFestive{36, 72, "#FFE5BC", 2.25f, "#86ACE6", "#AEA290", "#CFEAF8", 180, 470},
    kFrost{36, 72, "#FFE6BE", 1.75f, "#93B3DD", "#A9B2D2", "#DCEAF8", 155, 400},
    kRosyFrost{33, 72, "#FFDCC0", 2.05f, "#98B2E4", "#AEACD0", "#EBDEEA", 165, 410},
    kBlueEvening{38, 72, "#FFDDBA", 1.8f, "#8CB0EA", "#A0B0DA", "#C8D4F4", 150, 400},
    kViolet{30, 72, "#FFB04E", 1.85f, "#4C44C4", "#5E449C", "#9A5CD0", 105, 330},
    kBlueDusk{36, 72, "#FFCE7C", 1.85f, "#4A7ABA", "#4C78A6", "#9CB8E4", 140, 400};  // at Christmas

constexpr float kBright = 0.14f;  // stones in the sun

using Hours = std::map<std::string_view, Hour>;

const Hour& In(const Hours& hours, const City& city, const Hour& otherwise) {
  const auto hour = hours.find(city.key);
  return hour == hours.end() ? otherwise : hour->second;
}

// Clouds take so much of its sun from all but the clearing. There warm light comes back from bright stones,
// and in the evening from lamps.
Prefab Light(const std::string& name, const Hour& hour, float cloud, float warmth) {
  return {.name = name,
          .turn = hour.bearing + 180,
          .tilt = hour.height,
          .components = {{{"type", "DirectionalLight"},
                          {"color", hour.sun},
                          {"intensity", hour.strength},
                          {"shadow", warmth > kBright ? 0.8f : 1}},
                         {{"type", "Ambience"},
                          {"sky", hour.sky},
                          {"ground", hour.ground},
                          {"fogColor", hour.haze},
                          {"fogStart", hour.clear},
                          {"fogEnd", hour.hidden},
                          {"clearing", 18.0f},
                          {"cloud", cloud},
                          {"warmth", warmth}}}};
}

}  // namespace

Prefab Daylight(const City& city) {
  static const Hours hours = {{"phoenix", kGolden},        {"new_orleans", kFestive}, {"lisbon", kGolden},
                              {"athens", kGolden},         {"naples", kGolden},       {"san_diego", kBeach},
                              {"miami", kBeach},           {"valencia", kMorning},    {"marseille", kMorning},
                              {"salt_lake_city", kMorning}};
  return Light("Daylight", In(hours, city, kAfternoon), 0.2f, kBright);
}

Prefab WinterLight(const City& city) {
  static const Hours hours = {
      {"kansas_city", kFrost}, {"salt_lake_city", kRosyFrost}, {"chicago", kFrost}, {"new_york", kRosyFrost},
      {"london", kRosyFrost},  {"budapest", kRosyFrost},       {"sapporo", kFrost}};
  return Light("WinterLight", In(hours, city, kBlueEvening), 0.3f, 0.5f * kBright);
}

Prefab SnowyChristmasLight() {
  return Light("ChristmasLight", kBlueDusk, 0.72f, 0.7f);
}

Prefab HalloweenLight() {
  return Light("HalloweenLight", kViolet, 0.72f, 0.55f);
}

}  // namespace content
