/*
 * Tests how colours are mixed, converted and compared, then whether the paint game built on them
 * is fair. The first tests fix exact results of the colour functions, including those for unusable
 * input. The last one deals a thousand games and plays each in two ways: by a solver that mixes
 * the portions itself and has to be right every time, and by blind luck, which hardly ever may
 * win. It also makes sure that brightness or strength alone doesn't give the right card away.
 */
#include <gtest/gtest.h>

#include "minigames/paintmixing/ColorKit.h"
#include "minigames/paintmixing/PaintMixture.h"

namespace casmora {
namespace {

using namespace colorKit;

const Color kRed = {1, 0, 0, 1}, kYellow = {1, 0.92156863f, 0.015686275f, 1}, kBlue = {0, 0, 1, 1};

// Alpha is not compared.
void ExpectColor(const Color& is, const Color& wanted) {
  EXPECT_NEAR(is.r, wanted.r, 1e-4f);
  EXPECT_NEAR(is.g, wanted.g, 1e-4f);
  EXPECT_NEAR(is.b, wanted.b, 1e-4f);
}

TEST(ColorKitTest, PaintsMixLikePaint) {
  auto mix = [](const std::vector<Color>& colors, const std::vector<float>& quantities) {
    return mixColors(colors, quantities, colorSpace::RYB, mixingMethod::eachAsPercentOfMax);
  };
  ExpectColor(mix({kRed, kYellow}, {0.5f, 0.5f}), {1, 0.48118f, 0.011765f, 1});
  ExpectColor(mix({kRed, kBlue}, {0.5f, 0.5f}), {1, 0, 1, 1});
  ExpectColor(mix({kYellow, kBlue}, {0.5f, 0.5f}), {0.09804f, 1, 0.114f, 1});
  ExpectColor(mix({kRed, kBlue}, {1, 0}), kRed);
  // Quantities that don't match the number of colours, or that are all 0, give black instead of an
  // error.
  ExpectColor(mix({kRed, kBlue}, {1, 1, 1}), {0, 0, 0, 1});
  ExpectColor(mix({kRed, kBlue}, {0, 0}), {0, 0, 0, 1});
}

TEST(ColorKitTest, OtherWaysToMix) {
  const std::vector<Components> colors = {{200, 0, 40}, {100, 60, 0}};
  // Weighted by 1 and 3, the first component is (200 + 3 * 100) / 4 = 125 and the second (0 + 3 *
  // 60) / 4 = 45.
  EXPECT_EQ(mixColors(colors, {1, 3}, mixingMethod::colorAveraging), (Components{125, 45, 10}));
  // Here a component that is 0 is left out together with its weight: the second is 3 * 60 / 3 = 60
  // and the third 40 / 1 = 40.
  EXPECT_EQ(mixColors(colors, {1, 3}, mixingMethod::colorComponentAveraging), (Components{125, 60, 40}));
  EXPECT_EQ(mixColors(colors, {0, 3}, mixingMethod::spaceAveraging), colors[1]);
}

TEST(ColorKitTest, ColorsChangeTheirSpaceAndComeBack) {
  EXPECT_EQ(rgb255_to_cmykFloat({255, 0, 0}), (Components{0, 1, 1, 0}));
  // Two components are too few for a colour, which is answered with -1 in each place.
  EXPECT_EQ(rgb255_to_ryb255({1, 2}), (Components{-1, -1, -1}));
  for (const Color& color :
       {kRed, kYellow, kBlue, Color{0, 0, 0, 1}, Color{1, 1, 1, 1}, Color{0.5f, 0.5f, 0.5f, 1}})
    for (colorSpace space : {colorSpace::RGB, colorSpace::RYB, colorSpace::CMYK})
      ExpectColor(space_to_color(color_to_space(color, space), space), color);
  // Halves are rounded to the even neighbour: 10.5 becomes 10, or 0a, and 11.5 becomes 12, or 0c.
  EXPECT_EQ(_255_to_hex(10.5f) + _255_to_hex(11.5f) + _float_to_hex(1), "0a0cff");
  EXPECT_EQ(_hex_to_255("80"), 128);
  EXPECT_THROW(_hex_to_255("8x"), std::exception);
}

// Between black, white and itself a colour keeps its hue.
Color Purest(const Color& color) {
  // Stretches the components so that the lowest becomes 0 and the highest 1: 0.75, 0.25, 0.5 turns
  // into 1, 0, 0.5. They must not all be equal, since their difference is the divisor.
  const float low = std::min({color.r, color.g, color.b}), high = std::max({color.r, color.g, color.b});
  auto part = [low, high](float value) { return (value - low) / (high - low); };
  return {part(color.r), part(color.g), part(color.b), 1};
}

// Chooses the card whose hue is nearest to what the paints should make.
int Guess(const std::vector<PaintMixture::Portion>& portions, const std::vector<Color>& cards) {
  std::vector<Color> colors;
  std::vector<float> quantities;
  for (const auto& [paint, percent] : portions) {
    colors.push_back(paint.pigment);
    quantities.push_back(static_cast<float>(percent));
  }
  // The mixture goes through InPalette before it is compared, and both sides are reduced to their
  // hue, so a card's brightness or paleness doesn't count.
  const Color mixed = PaintMixture::InPalette(
      mixColors(colors, quantities, colorSpace::RYB, mixingMethod::eachAsPercentOfMax));
  auto distance = [&mixed](const Color& card) {
    return distBetweenColors(Purest(card), Purest(mixed), colorSpace::RGB);
  };
  return static_cast<int>(std::ranges::min_element(cards, {}, distance) - cards.begin());
}

TEST(ColorKitTest, WhatMovesArrivesInTime) {
  using namespace lerpKit;
  // 30 units in half a second are 60 in a second; 1.2 for each update corresponds to 50 fixed
  // updates a second.
  const float velocity = calcLerpVelocity(30, 0.5f, unitOfTime::seconds, updateLocation::fixedUpdate);
  EXPECT_NEAR(velocity, 1.2f, 1e-4f);
  // The points are 5 apart, so a step of 1.2 covers 1.2 / 5 = 0.24 of the way.
  EXPECT_NEAR(calcLerpValue(Vector2{3, 0}, Vector2{0, 4}, velocity), 0.24f, 1e-4f);
  EXPECT_EQ(calcLerpValue(1.0f, 1.0f, velocity), 1) << "it is there";
  EXPECT_EQ(calcGuideDistance(1.0f, 3.0f, 7.0f, guideDistance::distBetween_StartAndCurr), 2);
  EXPECT_EQ(calcGuideDistance(kRed, kBlue, kBlue, guideDistance::distBetween_Other), kBlackToWhite);
}

float Brightness(const Color& color) {
  return std::max({color.r, color.g, color.b});
}
// 0 for grey and 1 when a component is missing: 0.8, 0.4, 0.6 gives 1 - 0.4 / 0.8 = 0.5. Black
// would divide by 0.
float Strength(const Color& color) {
  return 1 - std::min({color.r, color.g, color.b}) / Brightness(color);
}

// Among the cards in the order of a measure.
size_t PlaceOf(int card, const std::vector<Color>& cards, float (*measure)(const Color&)) {
  // The place is the number of cards with a smaller measure, from 0 to 3 for four cards; equal
  // cards share the lower place.
  const float own = measure(cards[static_cast<size_t>(card)]);
  return static_cast<size_t>(
      std::ranges::count_if(cards, [&](const Color& other) { return measure(other) < own; }));
}

TEST(PaintMixtureTest, IsWonByThoseWhoKnowPaintsAndLostByGuessing) {
  constexpr int kGames = 1000;
  engine::Random random(1);
  int wonByLuck = 0;
  std::array<int, 4> byBrightness{}, byStrength{};  // how often the right card has which place
  for (int game = 0; game < kGames; ++game) {
    bool isLucky = true;
    for (int level = 1; level <= PaintMixture::kLastLevel; ++level) {
      PaintMixture mixture;
      mixture.Choose(level, random);
      int whole = 0;
      for (const PaintMixture::Portion& portion : mixture.Portions()) whole += portion.percent;
      ASSERT_EQ(whole, 100) << level;
      std::vector<Color> cards = mixture.GenerateWrongColors(3, random);
      // Among three wrong cards there are four places for the right one, 0 to 3.
      const int right = random.Int(0, 4);
      cards.insert(cards.begin() + right, mixture.GetCorrectCombinedColor());
      ASSERT_EQ(Guess(mixture.Portions(), cards), right) << level << " in " << game;
      // One wrong guess loses the whole game, and after it no more guesses are drawn.
      isLucky = isLucky && random.Int(0, 4) == right;
      ++byBrightness[PlaceOf(right, cards, Brightness)];
      ++byStrength[PlaceOf(right, cards, Strength)];
    }
    wonByLuck += isLucky;
  }
  EXPECT_LT(wonByLuck, 3);
  constexpr int kCards = kGames * PaintMixture::kLastLevel;
  for (const auto& places : {byBrightness, byStrength})
    for (int times : places)
      EXPECT_NEAR(times, kCards / 4, kCards / 20) << "it can be told without the paints";
}

}  // namespace
}  // namespace casmora
