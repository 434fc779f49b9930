/*
 * Lays out a row of postcards, one for each named city, and keeps one of them current. Swipes and
 * taps on a side card go through Turn, which limits the index, updates the arrow buttons and
 * starts the scroll. A tap on the current card hides the menu and goes to that city.
 */
#include "world/CitySelectUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/render/Graphics.h"
#include "engine/ui/LayoutGroup.h"
#include "hub/Atlas.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/UISoundType.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(CitySelectUIScript) {
  Field("cityScrollContainer", &CitySelectUIScript::cityScrollContainer);
  Field("postcard", &CitySelectUIScript::postcards);
  Field("swipe", &CitySelectUIScript::swipe);
  Field("previous", &CitySelectUIScript::previous);
  Field("next", &CitySelectUIScript::next);
  Action("Turn", &CitySelectUIScript::Turn);
}

namespace {

constexpr float kShortSwipe = 0.25f;  // of the screen's width: the postcard stays
constexpr float kStep = 0.1f, kPause = 0.01f;

}  // namespace

void CitySelectUIScript::OnCreate() {
  MenuUIScript::OnCreate();
  swipe->Setup([this](Vector2 way) { Swipe(way.x); });
}

void CitySelectUIScript::OnShow() {
  std::vector<std::string> cities = Atlas::CityNames();
  std::erase(cities, "");
  postcards.Fill(cities.size(), [&](Object& card, size_t index) {
    if (SpritePtr picture = Pictures::GetPostcards(cities[index])) card.Get<UIImage>()->SetSprite(picture);
    SetupPostcard(card, static_cast<int>(index));
  });
  // The first and the last one come to the middle too.
  float view = RectTransform::Of(*cityScrollContainer)->GetRect().width;
  // A view of 1000 and a card of 600 leave 200 on each side.
  float margin = (view - RectTransform::Of(postcards.Sample().Get())->GetRect().width) / 2;
  cityScrollContainer->content->Get<LayoutGroup>()->SetPadding({margin, 0, margin, 0});
  // An ID beyond the row opens at its nearest end.
  currentCityIndex_ = std::clamp(Place::CityID(), 0, static_cast<int>(postcards.size()) - 1);
  // Jumps there at once, so the Turn(0) below has no way to scroll and just sets the buttons.
  cityScrollContainer->SetHorizontalPosition(PositionOf(currentCityIndex_));
  Turn(0);
  PlayUISound(UISoundType::WINDOW_POPUP_FULLSCREEN);
}

void CitySelectUIScript::SetupPostcard(Object& card, int index) {
  // At level 2 the cards 0 to 2 are open and card 3 is locked.
  bool isLocked = index > PlayerProgress::HouseLvlClamped();
  card.Child("Lock")->SetActive(isLocked);
  auto* button = card.Get<Button>();
  button->SetInteractable(!isLocked);
  SetTap(*button, [this, index] { OnCardTapped(index); });
  const auto& houses = PlayerHouses().Houses();
  // The list of houses can be shorter than the row, so the index is tested before it is used.
  bool ownsHouse =
      static_cast<size_t>(index) < houses.size() && !houses[static_cast<size_t>(index)]->IsEmptySlot();
  card.Child("House")->SetActive(ownsHouse);
}

float CitySelectUIScript::PositionOf(int index) const {
  // Scroll positions run from 0 to 1: the second of five cards is at 0.25. A single card would
  // divide by 0.
  return postcards.size() < 2 ? 0 : static_cast<float>(index) / static_cast<float>(postcards.size() - 1);
}

void CitySelectUIScript::Swipe(float way) {
  bool isShort = std::abs(way) <= Graphics::Size().x * kShortSwipe;
  // On a screen 1000 wide, -300 goes to the next card and 300 to the previous one, while 250 just
  // brings the current card back to the middle.
  Turn(isShort ? 0 : way < 0 ? 1 : -1);
}

void CitySelectUIScript::Turn(int cards) {
  int last = static_cast<int>(postcards.size()) - 1;
  currentCityIndex_ = std::clamp(currentCityIndex_ + cards, 0, last);
  previous->SetInteractable(currentCityIndex_ > 0);
  next->SetInteractable(currentCityIndex_ < last);
  // Two snaps at once would pull the row towards different targets.
  StopTask(snap_);
  snap_ = StartTask(SnapToPosition());
}

Task CitySelectUIScript::SnapToPosition() {
  cityScrollContainer->StopMovement();
  float target = PositionOf(currentCityIndex_);
  for (float t = kStep; t <= 1; t += kStep) {
    // Starts from where the row is now, not from where it began, so the steps add up: from 0 to 1
    // it goes to 0.1, then 0.28.
    cityScrollContainer->SetHorizontalPosition(
        std::lerp(cityScrollContainer->HorizontalPosition(), target, t));
    co_await Seconds(kPause);
  }
  // The sum of float steps can pass 1 before the last round, so the target is set exactly here.
  cityScrollContainer->SetHorizontalPosition(target);
}

void CitySelectUIScript::OnCardTapped(int index) {
  // A side card only comes to the middle: tapping 4 while 2 is current turns by 2.
  if (index != currentCityIndex_) return Turn(index - currentCityIndex_);
  ShowHide(false);
  OverworldManagerScript::S()->GoToNeighborhood(index);
}

}  // namespace casmora
