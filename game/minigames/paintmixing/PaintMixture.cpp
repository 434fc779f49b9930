/*
 * Draws the paints and shares for a level, reckons the colour they make, and invents wrong colours
 * near it. Choose comes first: it keeps the portions and the level that the other methods of the
 * mixture read. The pigments are mixed in RYB, and the result is moved from the pigments' colour
 * circle to the one that is seen, so that it suits the paints on the screen. The wrong colours
 * start from this finished colour and not from the pigments.
 */
#include "minigames/paintmixing/PaintMixture.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "core/GameUtility.h"
#include "minigames/paintmixing/ColorKit.h"

namespace casmora {
namespace {

using engine::Color;

// In each row the number of paints times least may be at most 20, and times most at least 20;
// otherwise no shares can add up to the whole. The first row gives two primaries ten twentieths
// each.
struct Level {
  int primaries, secondaries;
  int least, most;  // twentieths of one paint
  int similar;      // wrong colours that are hard to tell from the right one
};
// Shares thus come in steps of 5 percent.
constexpr int kWhole = 20;

const Level& LevelAt(int level) {
  static constexpr std::array<Level, PaintMixture::kLastLevel> kLevels = {{{2, 0, 10, 10, 0},
                                                                           {2, 0, 6, 14, 0},
                                                                           {1, 1, 6, 14, 0},
                                                                           {3, 0, 4, 10, 0},
                                                                           {2, 1, 4, 10, 1},
                                                                           {2, 2, 4, 8, 1},
                                                                           {3, 1, 4, 8, 1},
                                                                           {3, 2, 2, 6, 3},
                                                                           {2, 3, 2, 6, 3},
                                                                           {3, 3, 2, 4, 3}}};
  // A level below 1 gets the first row, and one beyond kLastLevel the last.
  return kLevels[static_cast<size_t>(std::clamp(level, 1, PaintMixture::kLastLevel) - 1)];
}

Color Rgb(int hex) {
  // The shift binds before the &. 0xFF9340 is split into 255, 147 and 64, each then divided by
  // 255.
  auto part = [hex](int bits) { return static_cast<float>(hex >> bits & 0xFF) / 255; };
  return {part(16), part(8), part(0), 1};
}

const std::vector<PaintMixture::Paint> kPrimaries = {
    {"Red", {1, 0, 0, 1}, Rgb(0xEE3B37)},
    {"Yellow", {1, 0.92156863f, 0.015686275f, 1}, Rgb(0xFFCB3D)},
    {"Blue", {0, 0, 1, 1}, Rgb(0x2E9FF0)}};
// Each is what the other two primaries make.
const std::vector<PaintMixture::Paint> kSecondaries = {{"Green", {0, 1, 0, 1}, Rgb(0x4FBF67)},
                                                       {"Magenta", {1, 0, 1, 1}, Rgb(0x9B6BD6)},
                                                       {"Orange", {1, 0.65f, 0, 1}, Rgb(0xFF9340)}};

struct Hue {
  float hue, saturation, value;  // 0..1
};

// The strongest part tells the third of the circle, and the other two the place in it. Magenta {1,
// 0, 1} comes out at −1, is turned to 5, and gives the hue 5/6.
Hue ToHue(const Color& color) {
  const float value = std::max({color.r, color.g, color.b}),
              range = value - std::min({color.r, color.g, color.b});
  // Grey has no hue and gets 0. This also catches black, so neither division below is by 0.
  if (range <= 0) return {0, 0, value};
  float hue = color.r == value   ? (color.g - color.b) / range
              : color.g == value ? 2 + (color.b - color.r) / range
                                 : 4 + (color.r - color.g) / range;
  if (hue < 0) hue += 6;
  return {hue / 6, range / value, value};
}

// Undoes ToHue. Each part falls by the saturation according to how far the hue lies from it: for
// hue 1/3 at full saturation and value, red and blue drop to 0 and green stays at 1. fmod lets a
// hue a little above 1 go round again, as Seen may give one.
Color ToColor(const Hue& from) {
  auto part = [&from](float first) {
    const float away = std::fmod(first + from.hue * 6, 6.0f);
    return from.value * (1 - from.saturation * std::clamp(std::min(away, 4 - away), 0.0f, 1.0f));
  };
  return {part(5), part(3), part(1), 1};
}

// As the paints stand on the colour circle: the hue of the pigment, and what is seen there.
struct Stop {
  float pigment;
  Hue seen;
};
const std::vector<Stop>& Circle() {
  static const std::vector<Stop> circle = [] {
    std::vector<Stop> stops;
    for (const auto* paints : {&kPrimaries, &kSecondaries})
      for (const PaintMixture::Paint& paint : *paints)
        stops.push_back({ToHue(paint.pigment).hue, ToHue(paint.color)});
    std::ranges::sort(stops, {}, &Stop::pigment);
    // Closes the circle, so a hue past the last stop has one on either side. Its seen hue is
    // raised by 1 too; otherwise the way there would run backwards through nearly all the colours.
    Stop again = stops[0];  // a turn later
    ++again.pigment;
    ++again.seen.hue;
    stops.push_back(again);
    return stops;
  }();
  return circle;
}

Hue Seen(const Hue& pigment) {
  constexpr float kDullest = 0.4f;
  const auto& circle = Circle();
  // The search leaves out the first stop and ends at the last, so there is always a stop before
  // the found one, and a hue past all the others falls to the last.
  const auto next = std::ranges::find_if(circle.begin() + 1, circle.end() - 1, [&pigment](const Stop& stop) {
    return stop.pigment >= pigment.hue;
  });
  const Stop &from = *(next - 1), &to = *next;
  const float way = (pigment.hue - from.pigment) / (to.pigment - from.pigment);
  // Hue and saturation are blended between the two stops, while the value stays that of the
  // pigment. A saturation of 0.5 where 0.6 is seen would be 0.3 and is lifted to 0.4.
  return {Lerp(from.seen.hue, to.seen.hue, way),
          std::max(kDullest, pigment.saturation * Lerp(from.seen.saturation, to.seen.saturation, way)),
          pigment.value};
}

Color Mix(const std::vector<PaintMixture::Portion>& portions) {
  std::vector<Color> colors;
  std::vector<float> quantities;
  for (const auto& [paint, percent] : portions) {
    colors.push_back(paint.pigment);
    quantities.push_back(static_cast<float>(percent) * 0.01f);
  }
  // Only the proportions count here: pure red and pure blue in equal shares reach full strength in
  // both and make magenta.
  return colorKit::mixColors(colors, quantities, colorKit::colorSpace::RYB,
                             colorKit::mixingMethod::eachAsPercentOfMax);
}

// For each of the wrong colours 1 or -1, so that the right one has any place among them.
std::vector<float> DrawSides(int count, engine::Random& random) {
  std::vector<float> sides(static_cast<size_t>(count), -1);
  // The number of 1s is drawn first, from 0 to count. With three colours each number has the same
  // chance, whereas tossing a coin for each would put the right one in a middle place three times
  // as often as at an end.
  std::fill_n(sides.begin(), random.Int(0, count + 1), 1);
  random.Shuffle(sides);
  return sides;
}

std::vector<PaintMixture::Portion> Draw(int level, engine::Random& random) {
  using Paint = PaintMixture::Paint;
  const Level& with = LevelAt(level);
  std::vector<Paint> primaries = kPrimaries, secondaries = kSecondaries, paints;
  auto take = [&](std::vector<Paint>& from, int count) {
    for (int i = 0; i < count; ++i) {
      const int next = random.Int(0, static_cast<int>(from.size()));
      paints.push_back(from[static_cast<size_t>(next)]);
      // Taken out of the list, so no paint comes twice in a mixture.
      from.erase(from.begin() + next);
    }
  };
  take(primaries, with.primaries);
  // What two primaries make is no third paint beside them yet.
  if (level <= 4 && primaries.size() == 1)
    std::erase_if(secondaries, [&](const Paint& paint) {
      const auto left = std::ranges::find(kPrimaries, primaries[0].pigment, &Paint::pigment);
      return paint.pigment == kSecondaries[static_cast<size_t>(left - kPrimaries.begin())].pigment;
    });
  take(secondaries, with.secondaries);
  const std::vector<int> shares =
      GameUtility::PickNumbersThatAddUp(static_cast<int>(paints.size()), kWhole, with.least, with.most);
  std::vector<PaintMixture::Portion> portions;
  // Multiplied before it is divided, so nothing is lost: 7 twentieths are 35 percent, and all
  // portions together make 100.
  for (size_t i = 0; i < paints.size(); ++i) portions.push_back({paints[i], shares[i] * 100 / kWhole});
  return portions;
}

}  // namespace

// Nobody can tell one grey from another.
void PaintMixture::Choose(int level, engine::Random& random) {
  constexpr float kGrey = 0.25f;
  constexpr int kTries = 100;
  level_ = level;
  // Three pure primaries at 7, 7 and 6 twentieths reach a saturation of only about 0.15 and are
  // drawn again. If all tries fail, the last draw stays, so there are portions in any case.
  for (int i = 0; i < kTries; ++i) {
    portions_ = Draw(level, random);
    if (ToHue(Mix(portions_)).saturation >= kGrey) return;
  }
}

Color PaintMixture::InPalette(const Color& pigment) {
  return ToColor(Seen(ToHue(pigment)));
}

// A little paler and darker than the pure mixture, as paint is.
Color PaintMixture::GetCorrectCombinedColor() const {
  constexpr float colorSaturation = 0.8f;
  const Hue pure = ToHue(Mix(portions_));
  // Pulls the saturation a quarter of the way to 0.8 and the value a fifth of the way to 0.5: a
  // mixture with 1 and 1 goes on with 0.95 and 0.9. This is done before Seen, whose least
  // saturation therefore still holds.
  return ToColor(Seen({pure.hue, (3 * pure.saturation + colorSaturation) / 4, (4 * pure.value + 0.5f) / 5}));
}

std::vector<Color> PaintMixture::GenerateWrongColors(int count, engine::Random& random) const {
  constexpr float similarHueVarianceIncrement = 0.1f, differentHueVarianceIncrement = 0.2f;
  constexpr float minVariance = 0.2f, kLeast = 0.05f, kMostSaturation = 0.2f, kMostValue = 0.1f;
  const Hue right = ToHue(GetCorrectCombinedColor());
  // Drawn separately, so that how vivid a card is says nothing about how bright it is.
  const std::vector<float> vivid = DrawSides(count, random), bright = DrawSides(count, random);
  float similar = similarHueVarianceIncrement, different = minVariance;
  std::vector<Color> colors;
  for (int i = 0; i < count; ++i) {
    const bool isSimilar = i < LevelAt(level_).similar;
    float& from = isSimilar ? similar : different;
    // The steps keep the hues apart. Similar colours lie 0.1 to 0.2, 0.2 to 0.3 and 0.3 to 0.4 of
    // a turn from the right one; different ones 0.2 to 0.3, 0.4 to 0.5 and 0.6 to 0.7.
    const float hue = right.hue + random.Float(from, from + 0.1f);
    from += isSimilar ? similarHueVarianceIncrement : differentHueVarianceIncrement;
    const auto place = static_cast<size_t>(i);
    const float saturation = right.saturation * (1 + vivid[place] * random.Float(kLeast, kMostSaturation)),
                value = right.value + bright[place] * random.Float(kLeast, kMostValue);
    // floor brings the hue back into one turn: 1.35 becomes 0.35.
    colors.push_back(ToColor({hue - std::floor(hue), std::min(saturation, 1.0f), std::min(value, 1.0f)}));
  }
  // The similar colours were made first, and without this they would also lie first in the hand.
  random.Shuffle(colors);
  return colors;
}

}  // namespace casmora
