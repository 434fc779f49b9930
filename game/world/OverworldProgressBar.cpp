/*
 * Shows the progress on a city's road as a fill, a text, a reward picture and a panel colour, and
 * decides what a tap on it opens. Both public setups run through the same Setup, where a flag
 * tells the bar inside the city from the one on the map. The road is read anew on each call and
 * nothing of it is kept, so a setup has to run again once a sale or a collected reward has changed
 * the figures.
 */
#include "world/OverworldProgressBar.h"

#include "core/Engine.h"
#include "data/Profile.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "progression/ProgressionRoad.h"
#include "progression/RewardDescription.h"
#include "ui/hud/Menus.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(OverworldProgressBar) {
  Field("ProgressText", &OverworldProgressBar::ProgressText).Optional();
  Field("DescriptionText", &OverworldProgressBar::DescriptionText).Optional();
  Field("ProgressBarFillAmount", &OverworldProgressBar::ProgressBarFillAmount);
  Field("NotificationBadgeObject", &OverworldProgressBar::NotificationBadgeObject);
  Field("RewardImage", &OverworldProgressBar::RewardImage);
  Field("PanelBackground", &OverworldProgressBar::PanelBackground);
  Field("ProgressButton", &OverworldProgressBar::ProgressButton);
}

namespace {

using ImageColor = ImageColorHelper::ImageColor;

std::string HousesLeft(int left) {
  if (left <= 0) return GameText("completeButton");
  return GameText(left == 1 ? "housesLeftSingular_detail" : "housesLeftPlural_detail", left);
}

}  // namespace

// The last reward's threshold stands for the next city: at 12 with 9 houses sold, 3 are left. A
// city without a road gives an empty text.
std::string OverworldProgressBar::LeftToNextCity(int cityIndex) {
  const ProgressionRoad road = ProgressionRoad::ToNextCity(cityIndex);
  return road.Exists() ? HousesLeft(road.rewards->back().amountToUnlock - road.user->soldHouseCount) : "";
}

// The flag means the bar inside the city, so it is true here and false for SetupNeighborhoodBar,
// against what the names suggest.
void OverworldProgressBar::SetupOverworldBar() {
  Setup(true, Place::CityID());
}

void OverworldProgressBar::SetupNeighborhoodBar(int cityIndex) {
  Setup(false, cityIndex);
}

void OverworldProgressBar::Setup(bool isNeighborhood, int cityIndex) {
  if (cityIndex < 0 || cityIndex > Cities::HIGHEST_AVAILABLE_CITY_ID) return SetupFallback();
  const std::string& city = Cities::cityNameIds.at(static_cast<size_t>(cityIndex));
  if (isNeighborhood && DescriptionText)
    DescriptionText->SetText(GameTexts::GetTextStatic(city, Place::CityName()));
  const ProgressionRoad road = ProgressionRoad::Present(cityIndex);
  if (!road.Exists()) return SetupFallback();
  const ProgressionRoadUserTierInfo& user = *road.user;

  // With the last milestone unlocked the index would point past the road, so it stays on the last
  // one.
  int milestone = std::clamp(user.milestonesUnlocked, 0, road.Count() - 1);
  int target = road.isCityRoad ? road.rewards->back().amountToUnlock : road.At(milestone).amountToUnlock;
  int count = user.soldHouseCount;
  // A house road counts from the milestone before. With milestones at 5 and 12 and 8 houses sold,
  // the target becomes 7 and the count 3.
  if (!road.isCityRoad && milestone > 0) {
    int before = road.At(milestone - 1).amountToUnlock;
    target -= before;
    count -= before;
  }
  ProgressButton->SetInteractable(Hud::Exists(HudMenu::ProgressionRoad));
  // Setup can run again on the same button; without this a tap would also run the handlers of
  // earlier setups.
  ProgressButton->onClick.RemoveAll();
  if (isNeighborhood) {
    ProgressButton->onClick.Add([] { Hud::Toggle(HudMenu::ProgressionRoad, true); }, this);
    PanelBackground->SetImageColor(ImageColor::COLOR_F5F5F5);
    SetText(road.isCityRoad ? fmt::format("{} / {}", count, target) : HousesLeft(target - count));
  } else {
    bool opensRoad = road.isCityRoad || target == 0;
    ProgressButton->onClick.Add([this, opensRoad, cityIndex] { OnMapBarTapped(opensRoad, cityIndex); }, this);
    PanelBackground->SetImageColor(road.isCityRoad ? ImageColor::CITY_PROGRESS_BACKGROUND
                                                   : ImageColor::HOUSE_PROGRESS_BACKGROUND);
  }

  // A default for what follows: the branches below replace it where they have a reward icon of
  // their own.
  SetCityReward();
  if (!road.isCityRoad && !ProgressionRoad::IsHouseRoadKnown(cityIndex)) return SetupCollect();
  if (user.IsMilestoneCollectable()) {
    SetReward(road.At(user.milestonesCollected));
    return SetupCollect();
  }
  if (!road.isCityRoad && user.premiumMilestonesCollected < user.milestonesUnlocked) {
    const auto& premium = road.At(user.premiumMilestonesCollected).premiumReward;
    if (premium) SetReward(*premium);
    return SetupCollect();
  }
  NotificationBadgeObject->SetActive(false);
  // A first milestone at 0 houses gives a target of 0, which must not become a divisor.
  ProgressBarFillAmount->SetFillAmount(target == 0 ? 0
                                                   : static_cast<float>(count) / static_cast<float>(target));
  if (!road.isCityRoad && target != 0) SetReward(road.At(milestone));
}

// Has to run after the panel colour and the text are set, since it overrides both.
void OverworldProgressBar::SetupCollect() {
  NotificationBadgeObject->SetActive(true);
  ProgressBarFillAmount->SetFillAmount(1);
  PanelBackground->SetImageColor(ImageColor::COLOR_GOLD);
  SetText(GameText("collect"));
}

void OverworldProgressBar::SetupFallback() {
  NotificationBadgeObject->SetActive(false);
  SetText("0 / 0");
  ProgressBarFillAmount->SetFillAmount(0);
  PanelBackground->SetImageColor(ImageColor::COLOR_F5F5F5);
  SetCityReward();
}

void OverworldProgressBar::SetText(const std::string& text) {
  if (ProgressText) ProgressText->SetText(text);
}

void OverworldProgressBar::SetReward(const ProgressionRoadReward& reward) {
  if (SpritePtr icon = GetRewardIcon(reward)) RewardImage->SetSprite(icon);
}

void OverworldProgressBar::SetCityReward() {
  if (SpritePtr icon = Pictures::GetLargeImages("city_icon")) RewardImage->SetSprite(icon);
}

// isCityRoad also arrives as true for a house road with a target of 0. Without the tutorial flag,
// a tap on other house roads leads into the city instead of opening the road.
void OverworldProgressBar::OnMapBarTapped(bool isCityRoad, int cityIndex) const {
  bool knowsRoads = PlayerProfile().houseProgressionRoadTutorial;
  if (isCityRoad || knowsRoads) return Hud::Open(HudMenu::ProgressionRoad, CityRoad{cityIndex});
  OverworldManagerScript::S()->GoToNeighborhood(cityIndex);
}

}  // namespace casmora
