/*
 * Fills the purchase card of the visited house and decides whether the buy button works. Refresh
 * runs whenever the menu shows: it sets the card, enables the buttons, and then lets WhyNot take
 * that back and offer a way to another city. Price, capital and owned houses are read anew each
 * time. A tap on buy goes straight to the sale of HouseScreen, unless the running profit event
 * wouldn't count the house; then a dialog asks first.
 */
#include "houseui/BuyHouseUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/SkillTreeRow.h"
#include "house/HouseScene.h"
#include "house/ProblemAreas.h"
#include "house/camera/HouseFlights.h"
#include "houseui/HouseSale.h"
#include "houseui/HouseScreen.h"
#include "hub/Atlas.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "showcase/EventManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Trips.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(BuyHouseUIScript) {
  Field("card", &BuyHouseUIScript::card);
  Field("buyButton", &BuyHouseUIScript::buyButton);
  Field("elsewhereButton", &BuyHouseUIScript::elsewhereButton);
  Field("BuyDisabledTooltipText", &BuyHouseUIScript::BuyDisabledTooltipText);
  Field("numProblemAreasText", &BuyHouseUIScript::numProblemAreasText);
  Field("problemArea", &BuyHouseUIScript::problemAreas);
  Field("problemAreasNotification", &BuyHouseUIScript::problemAreasNotification);
  Action("OnBuyTapped", &BuyHouseUIScript::OnBuyTapped);
}
DESCRIBE(ProblemAreasIconScript_BuyHouse) {
  Field("roomText", &ProblemAreasIconScript_BuyHouse::roomText);
  Field("icon", &ProblemAreasIconScript_BuyHouse::icon);
  Field("warningIcon", &ProblemAreasIconScript_BuyHouse::warningIcon);
}

namespace {

constexpr int kNeighborhoodsPerCity = 3, kNone = -1;

int Price() {
  return The<HouseManager>().GetPrice(Place::NeighborhoodID(), Place::HouseID());
}

// A house in this city bars another purchase, except when the visited house is shared. Having none
// can show as a null pointer or as an empty slot, so both are checked.
bool OwnsAnotherHouse() {
  HousePtr own = Place::CurrentCityHouse();
  return own && !own->IsEmptySlot() && !Place::VisitedHouse()->isSharedHouse;
}

// The newest city where he has no house and can pay for every one in the cheapest block. Something should be
// left for work on it, but in the first city he can begin again with little.
int NewestAffordableCity() {
  // A block whose dearest house costs 100000 takes a capital of about 107000 in city 0, and 127000
  // in later ones.
  constexpr double kDearest = 1.07, kWork = 0.2;  // of the block's price
  const auto& houses = The<HouseManager>().houseData.Houses();
  for (int city = PlayerProgress::HouseLvlClamped(); city >= 0; --city) {
    const auto lot = static_cast<size_t>(city);
    // The list may be shorter than the number of cities; a city beyond its end counts as free.
    const bool hasRoom = lot >= houses.size() || houses[lot]->IsEmptySlot();
    const double needed = city > 0 ? kDearest + kWork : kDearest;
    const bool isAffordable = std::ranges::any_of(Atlas::Neighborhoods(), [&](const auto& entry) {
      const Neighborhood& block = entry.second;
      return block.level - 1 == city &&
             needed * block.maxHousePrice <= static_cast<double>(Balances::Capital());
    });
    if (hasRoom && isAffordable) return city;
  }
  return kNone;
}

int NewestCityWithOwnHouse() {
  const auto& houses = The<HouseManager>().houseData.Houses();
  // Tests before it decrements, so the unsigned index can't wrap below 0: three houses are visited
  // as 2, 1, 0, and an empty list not at all.
  for (size_t city = houses.size(); city-- > 0;)
    if (!houses[city]->IsEmptySlot()) return static_cast<int>(city);
  return kNone;
}

// Why the player can't buy the house, and where he gets on.
struct Refusal {
  const char* text;
  int city = kNone;
};
// The order decides which reason the player reads: a house owned here comes first, even if he has
// the money. No value means that he can buy, and capital equal to the price is enough.
std::optional<Refusal> WhyNot() {
  if (OwnsAnotherHouse()) {
    return Refusal{"buyHouseFailure_houseOwned_tooltip", Place::CityID()};
  }
  if (Balances::Capital() >= Price()) return std::nullopt;
  if (int city = NewestAffordableCity(); city != kNone) {
    return Refusal{"buyHouseFailure_tooExpensive_tooltip", city};
  }
  if (int city = NewestCityWithOwnHouse(); city != kNone) {
    return Refusal{"buyHouseFailure_sellFirst_tooltip", city};
  }
  return Refusal{"buyHouseFailure_noCapital_tooltip"};
}

// The profit event counts only houses in cities that the player knew when it began. Returns the last of them.
std::optional<size_t> LastCityOfEvent() {
  const auto& event = The<EventManager>().activeEvent;
  // Neighborhoods count from 1, so 1 to 3 give city 0, and 4 gives city 1.
  int city = (Place::NeighborhoodID() - 1) / kNeighborhoodsPerCity;
  if (!event || Place::VisitedHouse()->isSharedHouse) return {};
  const auto& details = event->eventDetails;
  // Without an active profit event there is nothing to warn of, so that counts too. With houseLvl
  // 1 the event covers cities 0 and 1; for a house in city 2 the result is 1.
  bool counts = details.eventStatus != EventManager::ACTIVE_EVENT ||
                details.eventType != EventType::profitLadderEvent || details.houseLvl >= city;
  return counts ? std::nullopt : std::optional(static_cast<size_t>(details.houseLvl));
}

void Buy() {
  HouseScreen::S()->sale->Buy();
}

std::string NameOfRoom(int room) {
  if (room == 0) return GameText("exterior");
  // Room 0 has no entry in roomTypes, so room 3 is found at index 2.
  return HouseScene::S()->currentTemplate->roomTypes.at(static_cast<size_t>(room) - 1).RoomDisplayName();
}

}  // namespace

void BuyHouseUIScript::Refresh() {
  card->SetTypeText(Place::VisitedHouse()->style);
  card->houseIcon->SetSprite(HouseScene::S()->houseCamera->photo);
  card->SetPrice(Price());
  card->SetCharacteristics(The<HouseManager>().DetermineCharacteristics());
  // Must precede ShowWhyNot: this enables the buy button without a look at the price, and a
  // refusal has to disable it again.
  ToggleButtons(true);
  ShowWhyNot();
  ShowProblemAreas();
}

void BuyHouseUIScript::ShowWhyNot() {
  const std::optional<Refusal> refusal = WhyNot();
  const int city = refusal ? refusal->city : kNone;
  buyButton->SetInteractable(!refusal);
  // The buy button gives way only if there is a city to go to. Otherwise it stays in sight,
  // disabled beside the reason.
  buyButton->SetActive(city == kNone);
  elsewhereButton->SetActive(city != kNone);
  BuyDisabledTooltipText->SetActive(refusal.has_value());
  if (!refusal) return;
  // A refusal without a city carries -1, which would make at() throw as an index.
  const auto name = static_cast<size_t>(std::max(city, 0));
  BuyDisabledTooltipText->SetText(GameText(refusal->text, GameText(Cities::cityNameIds.at(name))));
  SetTap(*elsewhereButton, [city] { Hud::GotoOwnedHouseInCity(city); });
}

void BuyHouseUIScript::ToggleButtons(bool enabled) {
  buyButton->SetInteractable(enabled);
  card->ToggleCloseButtonEnabled(enabled);
  enabled ? AddBackButton([this] { ShowHide(false); }, false) : BlockBackButton();
}

void BuyHouseUIScript::ShowProblemAreas() {
  const auto& areas = HouseScene::S()->problemAreas->All();
  auto canRepair = [](const ProblemAreas::Area& area) { return PlayerSkills().contains(area.skill); };
  problemAreas.Fill(areas, [&](ProblemAreasIconScript_BuyHouse& icon, const ProblemAreas::Area& area) {
    icon.Setup(area.room, area.skill, canRepair(area));
  });
  numProblemAreasText->SetText(std::to_string(areas.size()));
  // all_of holds for an empty list, so a house without problems shows no warning. A single skill
  // that the player lacks brings it up.
  problemAreasNotification->SetActive(!std::ranges::all_of(areas, canRepair));
}

void BuyHouseUIScript::OnBuyTapped() {
  auto lastCity = LastCityOfEvent();
  if (!lastCity) return Buy();
  std::string city = GameText(Cities::cityNameIds.at(*lastCity));
  Dialogs::CreateGenericDialog(GameText("buyHouseOverwrite_header"), GameText("buyHouseOverwrite_body", city),
                               GameText("buyHouse_button"), Buy);
}

void ProblemAreasIconScript_BuyHouse::Setup(int room, const std::string& skill, bool canRepair) {
  roomText->SetText(NameOfRoom(room));
  ShowIcon(*icon, Pictures::GetTechTreeIcons(skill));
  warningIcon->SetActive(!canRepair);
  SetTap(*Get<Button>(), [room] {
    // Cancel closes the sale and resets the camera, so it has to come before the flight to the
    // room.
    HouseScreen::S()->Cancel();
    HouseScene::S()->flights->EnterRoom(room);
  });
}

}  // namespace casmora
