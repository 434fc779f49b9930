/*
 * Draws the stops of a road: each has a reward card, perhaps a premium card, a sign with the sales
 * needed and the way from the sign before. ProgressionRoadStop::Setup derives the card's state
 * from the road's counters, hands it to the card, then sizes and places everything around it.
 * Roads that wind are laid on a picture of fixed width, where stops follow a curve; the others are
 * as wide as their cards. Both kinds share the same size and state helpers, so a change there
 * moves the layout as well as the look.
 */
#include "progression/ProgressionRoadItem.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "hub/Pictures.h"
#include "progression/RewardDescription.h"
#include "progression/RewardManager.h"

namespace casmora {

DESCRIBE(ExtraReward) {
  Field("icon", &ExtraReward::icon);
  Field("amount", &ExtraReward::amount);
}

// Two names differ from their members: "reward" fills rewardBox and "extra" fills extras.
DESCRIBE(ProgressionRoadItem) {
  Field("button", &ProgressionRoadItem::button);
  Field("halo", &ProgressionRoadItem::halo);
  Field("stand", &ProgressionRoadItem::stand);
  Field("rewardIcon", &ProgressionRoadItem::rewardIcon);
  Field("cityPicture", &ProgressionRoadItem::cityPicture);
  Field("cityRibbon", &ProgressionRoadItem::cityRibbon);
  Field("rarityIcon", &ProgressionRoadItem::rarityIcon);
  Field("rewardText", &ProgressionRoadItem::rewardText);
  Field("readyText", &ProgressionRoadItem::readyText);
  Field("readySign", &ProgressionRoadItem::readySign);
  Field("reward", &ProgressionRoadItem::rewardBox);
  Field("nextTag", &ProgressionRoadItem::nextTag);
  Field("collectTag", &ProgressionRoadItem::collectTag);
  Field("glow", &ProgressionRoadItem::glow);
  Field("checkMark", &ProgressionRoadItem::checkMark);
  Field("extra", &ProgressionRoadItem::extras);
}

DESCRIBE(ProgressionRoadStop) {
  Field("card", &ProgressionRoadStop::card);
  Field("premiumCard", &ProgressionRoadStop::premiumCard);
  Field("line", &ProgressionRoadStop::line);
  Field("spot", &ProgressionRoadStop::spot);
  Field("way", &ProgressionRoadStop::way);
  Field("drive", &ProgressionRoadStop::drive);
  Field("onward", &ProgressionRoadStop::onward);
  Field("done", &ProgressionRoadStop::done);
  Field("level", &ProgressionRoadStop::level);
  Field("reached", &ProgressionRoadStop::reached);
  Field("Sign", &ProgressionRoadStop::Sign);
  Field("rewardName", &ProgressionRoadStop::rewardName);
  Field("requiredSales", &ProgressionRoadStop::requiredSales);
  Field("levelText", &ProgressionRoadStop::levelText);
}

namespace {

using enum ProgressionRoadItem::ProgressionRoadItemState;

constexpr float HEIGHT_COLLECTED = 240, HEIGHT_MINOR = 320, HEIGHT_MAJOR = 340;
constexpr float kWidth = 300, kCityWidth = 510, kCityName = 1.28f;  // is that much larger
constexpr float kBetween = 64;                                      // two cards
constexpr float kNext = 1.04f, kAhead = 0.86f, kBehind = 0.74f, kCity = 0.97f;
// Cities at the end of a winding road; its button lifts a ready one.
constexpr float kGoal = 1.25f, kReadyGoal = 1.16f, kNearGoal = 1.08f;
constexpr float kSignWidth = 168, kNamedSignWidth = 332;
constexpr float kButton = 84, kText = 46, kTallest = 420;  // with the button or text that a ready card has

// Cities share the height of major rewards; what sets them apart is their width.
float HeightOf(ProgressionRoadItem::ProgressionRoadRewardType type) {
  return type == ProgressionRoadItem::ProgressionRoadRewardType::MINOR ? HEIGHT_MINOR : HEIGHT_MAJOR;
}

float WidthOf(const ProgressionRoadReward& reward) {
  return reward.type == GameConstants::CITY ? kCityWidth : kWidth;
}

// Asked after cities have been ruled out. A type that isn't listed here gets a minor card.
bool IsMajor(const std::string& type) {
  return type == GameConstants::TOKEN || type == GameConstants::LOOTBOX || type == GameConstants::PROP ||
         type == GameConstants::FEATURE;
}

// Rewards are collected in their order. What waits to be collected comes before the next goal.
ProgressionRoadItem::ProgressionRoadItemState StateOf(const ProgressionRoad& road, int milestone,
                                                      int collected) {
  // With 3 unlocked and 1 collected, milestone 0 is COLLECTED, 1 UNLOCKED_NEXT, 2 UNLOCKED and 3
  // just LOCKED. Once all 3 are collected, milestone 3 becomes LOCKED_NEXT. The collected count is
  // passed in because normal and premium cards have separate ones.
  int unlocked = road.user->milestonesUnlocked;
  if (milestone < collected) return COLLECTED;
  if (milestone < unlocked) return milestone == collected ? UNLOCKED_NEXT : UNLOCKED;
  return milestone == unlocked && collected == unlocked ? LOCKED_NEXT : LOCKED;
}

bool IsCity(const ProgressionRoad& road, int milestone) {
  return road.At(milestone).type == GameConstants::CITY;
}

// For wide signs, and for a large city at its end.
bool HasRoom(const ProgressionRoad& road) {
  // Winding roads have two to four stops, so this leaves out those with four.
  return road.Winds() && road.Count() <= 3;
}

// What comes next is the largest.
float SizeOf(const ProgressionRoad& road, int milestone) {
  // The state is that of the normal card, even where a premium card hangs below it.
  const auto state = StateOf(road, milestone, road.user->milestonesCollected);
  if (IsCity(road, milestone)) {
    // A city gets 1.08 on a winding road of four stops and 0.97 on a road that scrolls. With room
    // it gets 1.25, or 1.16 when it is ready.
    if (!HasRoom(road)) return road.Winds() ? kNearGoal : kCity;
    return state == UNLOCKED_NEXT ? kReadyGoal : kGoal;
  }
  const bool isNext = state == LOCKED_NEXT || state == UNLOCKED_NEXT;
  return isNext ? kNext : state == COLLECTED ? kBehind : kAhead;
}

// ---- A winding road, as "UI/Sprites/Scenes/winding_road" has it

constexpr float kLand = 1748, kLandHeight = 682, kNextTown = 620, kHomeTown = ProgressionRoadStop::kHomeTown;
// How high its middle runs in the picture, at each twentieth of the way across.
constexpr std::array kCourse = {0.44f,  0.44f,  0.425f, 0.34f,  0.273f, 0.225f, 0.2f,
                                0.2f,   0.23f,  0.28f,  0.347f, 0.37f,  0.31f,  0.23f,
                                0.205f, 0.265f, 0.34f,  0.34f,  0.34f,  0.34f,  0.34f};

// The course has 21 points for 20 steps. Halfway across, at 874, the index is 10 and the result
// (0.347 - 0.5) * 682, about -104. The index stops at 19 so that the right edge still has a point
// after it to blend with.
float HeightOfRoad(float x) {  // from the middle of the land
  const float at = std::clamp(x / kLand, 0.0f, 1.0f) * (kCourse.size() - 1);
  const size_t i = std::min(static_cast<size_t>(at), kCourse.size() - 2);
  return (std::lerp(kCourse[i], kCourse[i + 1], at - static_cast<float>(i)) - 0.5f) * kLandHeight;
}

// The last stop has a fixed width and the others share what is left. With three stops that is
// (1748 - 330 - 620) / 2 = 399 each, so town and stops together fill the picture exactly.
float WidthOnWinding(const ProgressionRoad& road, int milestone) {
  const int last = road.Count() - 1;
  return milestone == last ? kNextTown : (kLand - kHomeTown - kNextTown) / static_cast<float>(last);
}

// Gives the middle of a stop, measured from the left edge of the picture. With three stops these
// are 529.5, 928.5 and 1438. Milestone -1 stands for the home town, at 165, so callers can ask for
// the stop before the first one.
float PlaceOnWinding(const ProgressionRoad& road, int milestone) {
  return milestone < 0 ? kHomeTown / 2
                       : kHomeTown + WidthOnWinding(road, 0) * static_cast<float>(milestone) +
                             WidthOnWinding(road, milestone) / 2;
}

// Who has come to a stop has just left it, so that it doesn't hide him.
float ShareOnWinding(const ProgressionRoad& road, int milestone) {
  constexpr float kLeftHome = 0.2f, kJustLeft = 0.48f;
  const float share = road.ShareOfWayTo(milestone);
  if (share > 0) return share;
  if (milestone == 0) return kLeftHome;
  return road.ShareOfWayTo(milestone - 1) >= 1 ? kJustLeft : 0;
}

float WidthOfStop(const ProgressionRoad& road, int milestone) {
  if (road.Winds()) return WidthOnWinding(road, milestone);
  // The card is scaled by its transform, which leaves its width as it was, so the stop has to
  // reckon with the scale itself. A plain card that is next takes 64 + 300 * 1.04 = 376.
  return kBetween + WidthOf(road.At(milestone)) * SizeOf(road, milestone);
}

}  // namespace

// The order matters: the state reads type_ and reward_, which SetupReward sets. SetNamedBelow has
// to come before both, since the state reads that too.
void ProgressionRoadItem::Setup(const ProgressionRoadReward& reward, ProgressionRoadItemState state) {
  SetupReward(reward);
  SetProgressionRoadItemState(state);
}

void ProgressionRoadItem::SetupReward(const ProgressionRoadReward& reward) {
  reward_ = reward;
  const bool isCity = reward.type == GameConstants::CITY;
  UIImage& picture = isCity ? *cityPicture : *rewardIcon;
  // Just the picture in use gets a sprite; the other one is hidden further down.
  picture.SetSprite(isCity ? Pictures::GetLargeImages("city_sight_" + reward.subType)
                           : GetRewardIcon(reward));
  for (const auto& part : {cityPicture->Owner(), cityRibbon.Get()}) part->SetActive(isCity);
  for (const auto& part : {stand, halo}) part->SetActive(!isCity);
  for (const auto& label : {rewardText, readyText}) label->SetText(GetRewardText(reward).text);
  rewardText->GetTransform()->SetLocalScale(Vector3::One() * (isCity ? kCityName : 1));
  using enum ProgressionRoadRewardType;
  SetProgressionRoadRewardType(isCity ? CITY : IsMajor(reward.type) ? MAJOR : MINOR);

  // A booster shows the icon of its rarity in place of the common one. Without such a sprite the
  // common icon stays visible.
  SpritePtr rarity = reward.type == GameConstants::BOOSTER
                         ? RewardManager::GetRewardIcon("booster_" + reward.details.Text("rarity"))
                         : nullptr;
  rarityIcon->SetSprite(rarity);
  rarityIcon->SetActive(rarity != nullptr);
  rewardIcon->SetActive(!isCity && !rarity);  // the same bolt without its rarity

  // An extra with amount 0 keeps its row but hides it, and a single one is shown without a number.
  extras.Fill(reward.extraRewards, [](ExtraReward& row, const ProgressionRoadReward& extra) {
    row.SetActive(extra.amount > 0);
    row.icon->SetSprite(GetRewardIcon(extra));
    row.amount->SetText(extra.amount > 1 ? GameUtility::FormatNumber(static_cast<float>(extra.amount)) : "");
  });
}

void ProgressionRoadItem::SetProgressionRoadRewardType(ProgressionRoadRewardType type) {
  type_ = type;
  RectTransform::Of(*this)->SetWidth(WidthOf(reward_));
}

// Can be called alone to change the state of a card that is already set up, as a tap does. Leaving
// COLLECTED again takes a full Setup, because the extras are emptied below.
void ProgressionRoadItem::SetProgressionRoadItemState(ProgressionRoadItemState state) {
  state_ = state;
  bool isReady = state == UNLOCKED_NEXT, isCity = type_ == ProgressionRoadRewardType::CITY;
  nextTag->SetActive(state == LOCKED_NEXT);
  collectTag->SetActive(isReady);
  const bool isTextAbove = isReady && !isCity && !isNamedBelow_;  // the button takes its place
  rewardText->SetActive(!isTextAbove && !isNamedBelow_);
  readySign->SetActive(isTextAbove);
  // Room is made at one end at most: below for a city's button, above for the text of other
  // rewards. A ready minor card grows to 320 + 46 = 366, while a ready city would need 424 and is
  // held at 420.
  const float below = isReady && isCity ? kButton : 0, above = isTextAbove ? kText : 0;
  rewardBox->SetOffsetMin({0, below});
  rewardBox->SetOffsetMax({0, -above});
  RectTransform::Of(*this)->SetHeight(std::min(HeightOf(type_) + below + above, kTallest));
  constexpr float kCityShines = 1.3f, kAboveRoofs = 120, kBehindReward = 40;
  glow->SetActive(isReady || state == LOCKED_NEXT || isCity);
  glow->GetTransform()->SetLocalScale(Vector3::One() * (isCity ? kCityShines : 1));
  glow->Get<RectTransform>()->SetAnchoredPosition({0, isCity ? kAboveRoofs : kBehindReward});
  checkMark->SetActive(state == COLLECTED);
  // A prop can always be looked at.
  button->SetInteractable(isReady || reward_.type == GameConstants::PROP);
  // Comes last because it overrides the height set above. A city keeps its full height when
  // collected.
  if (state != COLLECTED) return;
  extras.Fill(0, [](ExtraReward&, size_t) {});
  if (!isCity) RectTransform::Of(*this)->SetHeight(HEIGHT_COLLECTED);
}

// ---- Stops

void ProgressionRoadStop::Setup(const ProgressionRoad& road, int milestone) {
  const ProgressionRoadReward& reward = road.At(milestone);
  RectTransform::Of(*this)->SetWidth(WidthOfStop(road, milestone));
  const bool isNamedBelow = HasRoom(road) && !IsCity(road, milestone);
  // Must come before the card's Setup, which decides from it whether the card shows its own text.
  card->SetNamedBelow(isNamedBelow);
  card->Setup(reward, StateOf(road, milestone, road.user->milestonesCollected));
  // Premium cards belong to the road of the houses. They unlock with the same milestones as the
  // normal ones but are collected on a count of their own.
  bool hasPremium = !road.isCityRoad && reward.premiumReward;
  premiumCard->SetActive(hasPremium);
  if (hasPremium) {
    premiumCard->Setup(*reward.premiumReward,
                       StateOf(road, milestone, road.user->premiumMilestonesCollected));
    if (premiumCard->State() == LOCKED_NEXT)
      premiumCard->nextTag->SetActive(false);  // the card above says it
    RectTransform& below = *RectTransform::Of(*premiumCard);
    // A ready minor card, 366 high, is cut to 340 here.
    below.SetHeight(std::min(below.Height(), HEIGHT_MAJOR));  // there is no more room
  }

  card->GetTransform()->SetLocalScale(Vector3::One() * SizeOf(road, milestone));
  PlaceNextTag(road, milestone);

  requiredSales->SetText(std::to_string(reward.amountToUnlock));
  // Left off where the wide sign bears the reward's name.
  reached->SetActive(milestone < road.user->milestonesUnlocked && !isNamedBelow);
  rewardName->SetActive(isNamedBelow);
  rewardName->SetText(GetRewardText(reward).text);
  Sign->SetWidth(isNamedBelow ? kNamedSignWidth : kSignWidth);
  ShowWay(road, milestone);
}

// Above a reward; but landmarks of cities reach into the sky, so there it is beside the sign.
void ProgressionRoadStop::PlaceNextTag(const ProgressionRoad& road, int milestone) const {
  const bool isBesideSign = road.Winds() && IsCity(road, milestone);
  // The tag is a child of the scaled card, so it is scaled by the inverse to keep its size. On a
  // city of 1.25 that is 0.8, and the offset of 196 shrinks to 156.8 so that it comes out as 196
  // again.
  const float size = isBesideSign ? 1 / SizeOf(road, milestone) : 1, edge = isBesideSign ? 0.0f : 1.0f;
  RectTransform& tag = *RectTransform::Of(card->nextTag.Get());
  tag.SetAnchors({0.5f, edge}, {0.5f, edge});
  tag.SetAnchoredPosition((isBesideSign ? Vector2{196, -58} : Vector2{0, 26}) * size);
  tag.SetLocalScale(Vector3::One() * size);
}

void ProgressionRoadStop::ShowWay(const ProgressionRoad& road, int milestone) {
  constexpr float kEntry = 170, kAboveWay = 92, kSwing = 23;  // the road swings up and down between two signs
  const bool winds = road.Winds();
  // The way has two parts: from the previous sign to the left edge of this stop, and from there to
  // this sign. For the middle one of three winding stops both are 199.5, together the 399 between
  // the two signs. The first stop of a straight road has no neighbour and uses a fixed entry.
  const float before = winds ? PlaceOnWinding(road, milestone) - PlaceOnWinding(road, milestone - 1) -
                                   WidthOfStop(road, milestone) / 2
                       : milestone > 0 ? WidthOfStop(road, milestone - 1) / 2
                                       : kEntry,
              sign = WidthOfStop(road, milestone) / 2;
  way->SetActive(!winds);
  RectTransform::Of(*card)->SetAnchoredPosition({0, kAboveWay});
  spot->SetAnchoredPosition({sign, 0});
  for (const auto& part : {way, drive}) part->SetWidth(before + sign);
  onward->SetActive(!winds && milestone == road.Count() - 1);
  const float share = winds ? ShareOnWinding(road, milestone) : road.ShareOfWayTo(milestone);
  done->SetFillAmount(share);
  // The marker shows where the player is on the way, so it is hidden on ways that are finished or
  // not begun.
  level->SetActive(share > 0 && share < 1);
  level->SetAnchors({share, 0.5f}, {share, 0.5f});
  // The marker follows the wave of the straight road: 23 below the middle at either end and 23
  // above it halfway.
  level->SetAnchoredPosition({0, -kSwing * std::cos(2 * std::numbers::pi_v<float> * share)});
  levelText->SetText(std::to_string(road.user->soldHouseCount));
  // Has to run last, as it replaces the heights just set for card, spot and level and keeps the
  // spot's horizontal place.
  if (winds) StandOnWinding(road, milestone, share);
}

// Its foot on the road, and the sign before it.
void ProgressionRoadStop::StandOnWinding(const ProgressionRoad& road, int milestone, float share) {
  constexpr float kFoot = -12, kTownFoot = 0, kReadyTownFoot = -60, kSign = -114;
  const float townFoot = card->State() == UNLOCKED_NEXT ? kReadyTownFoot : kTownFoot,
              from = PlaceOnWinding(road, milestone - 1), to = PlaceOnWinding(road, milestone),
              height = HeightOfRoad(to), foot = IsCity(road, milestone) ? townFoot : kFoot;
  // The line is lifted to the road at this stop. Card and spot are then placed relative to it,
  // which is why they use just the foot and the sign's offset.
  line->SetAnchoredPosition({0, height});
  RectTransform::Of(*card)->SetAnchoredPosition({0, foot});
  spot->SetAnchoredPosition({spot->AnchoredPosition().x, foot + kSign});
  // Takes the road's height at the player's place and subtracts what the line and the spot have
  // already moved, so the marker stays on the curve between the two stops.
  level->SetAnchoredPosition({0, HeightOfRoad(std::lerp(from, to, share)) - height - foot - kSign});
}

// Needs a road that winds. The last way with any progress decides. With three stops, the first
// reached and the second way half done, it is the middle of 529.5 and 928.5, so 729 / 1748, about
// 0.42. A player without sales still gets a little, from the share that ShareOnWinding grants the
// first way.
float ProgressionRoadStop::DrivenShare(const ProgressionRoad& road) {
  float driven = 0;
  for (int i = 0; i < road.Count(); ++i) {
    const float share = ShareOnWinding(road, i);
    if (share > 0) driven = std::lerp(PlaceOnWinding(road, i - 1), PlaceOnWinding(road, i), share);
  }
  return driven / kLand;
}

}  // namespace casmora
