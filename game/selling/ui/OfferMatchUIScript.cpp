/*
 * Compares one wish of a family with one trait of the house, as two marks on a scale from 0 to 4,
 * and colours bar and verdict by the distance between them. The Setup methods turn budget, size or
 * style into two levels and hand them to Show, which stores them and goes straight to the finished
 * picture. For an animation, PrepareForAnimation comes after a Setup, then AnimateOfferMatch;
 * SkipAnimation restores the end state.
 */
#include "selling/ui/OfferMatchUIScript.h"

#include <algorithm>

#include "engine/assets/Assets.h"
#include "ui/AnimationUtils.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

DESCRIBE(OfferMatchUIScript) {
  Field("familyLabel", &OfferMatchUIScript::familyLabel);
  Field("targetLabel", &OfferMatchUIScript::targetLabel);
  Field("familyIcon", &OfferMatchUIScript::familyIcon);
  Field("targetIcon", &OfferMatchUIScript::targetIcon);
  Field("bar", &OfferMatchUIScript::bar);
  Field("verdict", &OfferMatchUIScript::verdict);
  Field("sign", &OfferMatchUIScript::sign);
  Field("familyArrow", &OfferMatchUIScript::familyArrow);
  Field("houseArrow", &OfferMatchUIScript::houseArrow);
  Field("faces", &OfferMatchUIScript::faces);
  Field("familyResult", &OfferMatchUIScript::familyResult);
}

namespace {

constexpr float numIntervals = 4;
constexpr Color kUnknown{0.82f, 0.76f, 0.67f, 1};
// The index is the familyStyle number, so the order matters.
constexpr std::array stagingStylesInOrder = {"SCL", "SAV", "SCO", "SNE", "SEA"};

struct Stop {
  float difference;
  Color color;
};
// Must rise: GetGradientColor takes the first stop that isn't below the difference and divides by
// the gap to the one before.
const std::array kColors = {Stop{0, *Color::Parse("#37936C")}, Stop{0.25f, *Color::Parse("#B0E074")},
                            Stop{0.5f, *Color::Parse("#FFB01F")}, Stop{1, *Color::Parse("#DB2D37")}};

// Mixes the stops on both sides of a difference, where 1 is the whole scale. 0.375 gives (0.375 -
// 0.25) / 0.25 = 0.5, an even mix of the second and third colour.
Color GetGradientColor(float difference) {
  auto next = std::ranges::find_if(kColors, [=](const Stop& stop) { return difference <= stop.difference; });
  if (next == kColors.begin()) return next->color;
  if (next == kColors.end()) return kColors.back().color;
  const Stop& last = *(next - 1);
  return Lerp(last.color, next->color, (difference - last.difference) / (next->difference - last.difference));
}

void Place(RectTransform& mark, float level) {
  float place = level / numIntervals;
  mark.SetAnchors({place, mark.AnchorMin().y}, {place, mark.AnchorMax().y});
}

// Where the rooms of the house lie between those for singles and those for large families.
float LevelOf(const std::array<float, 5>& sizeScore) {
  // Without the least score only the sizes that stand out have weight. {1, 1, 3, 2, 1} becomes {0,
  // 0, 2, 1, 0}, and (2 * 2 + 1 * 3) / 3 = 2.33. Equal scores leave a sum of 0 and give level 0.
  float least = *std::ranges::min_element(sizeScore), sum = 0, weighted = 0;
  for (size_t size = 0; size < sizeScore.size(); ++size) {
    sum += sizeScore[size] - least;
    weighted += (sizeScore[size] - least) * static_cast<float>(size);
  }
  return sum > 0 ? weighted / sum : 0;
}

}  // namespace

void OfferMatchUIScript::SetupBudgetMatch(int familyBudget, float houseBudget) {
  // Budgets from 1 to 9 spread over levels 0 to 4. For 6 the mark stands at 2.5, but icon and text
  // need a whole kind: half rounds to even, so they show 2.
  float level = std::clamp((houseBudget - 1) / 2, 0.0f, numIntervals);
  Show(BuyerKind::Budget(familyBudget), static_cast<float>(familyBudget),
       BuyerKind::Budget(static_cast<int>(RoundHalfEven(level))), level);
}

void OfferMatchUIScript::SetupSizeMatch(int familySize, int targetSize,
                                        const std::array<float, 5>& sizeScore) {
  Show(BuyerKind::Family(familySize), static_cast<float>(familySize), BuyerKind::Family(targetSize),
       LevelOf(sizeScore));
}

// The more of the furniture is in the family's style, the closer it comes.
void OfferMatchUIScript::SetupStyleMatch(int familyStyle, const std::string& houseStyle,
                                         const std::map<std::string, int>& stagingStyleCounters) {
  int all = 0, liked = 0;
  for (const auto& [style, count] : stagingStyleCounters) {
    all += count;
    if (style == stagingStylesInOrder.at(static_cast<size_t>(familyStyle))) liked = count;
  }
  // Three liked pieces of four give 0.75, so the family stands at 4 * 0.25 = 1 and the house at 0.
  // Without furniture the share is 0, which puts the family at the far end.
  float share = static_cast<float>(liked) / static_cast<float>(std::max(all, 1));
  auto own = std::ranges::find(stagingStylesInOrder, houseStyle);
  int style = own == stagingStylesInOrder.end() ? 0 : static_cast<int>(own - stagingStylesInOrder.begin());
  BuyerKind house = BuyerKind::Style(style);
  if (all == 0) house = {Assets::FindSprite("UI/Sprites/Misc/icon_report"), GameText("notFurnished")};
  Show(BuyerKind::Style(familyStyle), numIntervals * (1 - share), house, 0);
}

void OfferMatchUIScript::Show(const BuyerKind& family, float familyLevel, const BuyerKind& house,
                              float houseLevel) {
  familyLabel->SetText(family.text);
  ShowIcon(*familyIcon, family.icon);
  targetLabel->SetText(house.text);
  ShowIcon(*targetIcon, house.icon);
  // Both levels are stored first, because ColorAt and SkipAnimation read them.
  familyLevel_ = familyLevel;
  targetLevel_ = houseLevel;
  Place(*houseArrow, houseLevel);
  constexpr float kNear = numIntervals / 2;
  const bool isNear = std::abs(familyLevel - houseLevel) <= kNear;
  verdict->SetColor(ColorAt(familyLevel));
  sign->SetSprite(Assets::FindSprite(isNear ? "UI/Sprites/UI/sign_check" : "UI/Sprites/UI/sign_close"));
  SkipAnimation();
}

// ---- Its animation

Color OfferMatchUIScript::ColorAt(float familyLevel) const {
  return GetGradientColor(std::abs(familyLevel - targetLevel_) / numIntervals);
}

void OfferMatchUIScript::PrepareForAnimation() {
  StopAllTasks();
  bar->SetColor(kUnknown);
  familyResult->alpha = 0;
  familyArrow->Get<CanvasGroup>()->alpha = 0;
  Place(*familyArrow, numIntervals);
}

void OfferMatchUIScript::SkipAnimation() {
  // A task that still ran would move the mark and colour the bar again on its next frame.
  StopAllTasks();
  bar->SetColor(ColorAt(familyLevel_));
  familyResult->alpha = 1;
  familyArrow->Get<CanvasGroup>()->alpha = 1;
  Place(*familyArrow, familyLevel_);
}

Task OfferMatchUIScript::AnimateOfferMatch() {
  constexpr float kFade = 0.5f, kPause = 0.25f, kSecondsPerLevel = 0.5f, kFaint = 0.67f;
  StartTask(AnimationUtils::LerpAlpha(familyArrow->Get<CanvasGroup>(), 0, 1, kFade));
  co_await AnimationUtils::LerpColor(bar, kUnknown, ColorAt(numIntervals).WithAlpha(kFaint), kFade);
  co_await Seconds(kPause);
  // Down to level 1 this takes 3 * 0.5 = 1.5 seconds; for level 4 the loop is passed over.
  for (float level = numIntervals; level > familyLevel_; level -= Clock::Delta() / kSecondsPerLevel) {
    Place(*familyArrow, level);
    bar->SetColor(ColorAt(level).WithAlpha(kFaint));
    co_await NextFrame();
  }
  // The loop's last frame still stands above the family's level, so the exact one is set here.
  Place(*familyArrow, familyLevel_);
  StartTask(AnimationUtils::LerpColor(bar, bar->GetColor(), ColorAt(familyLevel_), kFade));
  co_await AnimationUtils::LerpAlpha(familyResult, 0, 1, kFade);
}

}  // namespace casmora
