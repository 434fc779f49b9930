#include "houseui/BuyHouseUIScript.h"

#include "core/The.h"
#include "data/HouseData.h"
#include "data/SkillTreeRow.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "hub/AssetManager.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "showcase/EventManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(BuyHouseUIScript) {
  Field("card", &BuyHouseUIScript::card);
  Field("buyButton", &BuyHouseUIScript::buyButton);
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

constexpr int kNeighborhoodsPerCity = 3;

int Price() {
  return The<HouseManager>().GetPrice(The<Place>().NeighborhoodID(), The<Place>().HouseID());
}

bool OwnsAnotherHouse() {
  HousePtr own = The<ManagerScript>().CurrentCityHouse();
  return own && !own->IsEmptySlot() && !The<Place>().VisitedHouse()->isSharedHouse;
}

// Why the player can't buy the house; empty when he can.
std::string WhyNot() {
  if (The<Balances>().Capital() < Price()) {
    return GameTextManager::GetTextStatic("buyHouseFailure_noCapital_tooltip",
                                          "Not enough capital to purchase this house. Select a different "
                                          "neighborhood or sell a house in another "
                                          "city to earn capital to make this purchase.");
  }
  if (!OwnsAnotherHouse()) return "";
  return GameTextManager::GetTextStatic("buyHouseFailure_houseOwned_tooltip",
                                        "You have already purchased a house in this city. Finish your "
                                        "renovations and sell your current house to "
                                        "purchase a new house in this city.");
}

// The profit event counts only houses in cities that the player knew when it began. Returns the last of them.
std::optional<size_t> LastCityOfEvent() {
  const auto& event = The<EventManager>().activeEvent;
  int city = (The<Place>().NeighborhoodID() - 1) / kNeighborhoodsPerCity;
  if (!event || The<Place>().VisitedHouse()->isSharedHouse) return {};
  const auto& details = event->eventDetails;
  bool counts = details.eventStatus != EventManager::ACTIVE_EVENT ||
                details.eventType != EventType::profitLadderEvent || details.houseLvl >= city;
  return counts ? std::nullopt : std::optional(static_cast<size_t>(details.houseLvl));
}

void Buy() {
  GameUIScript::S()->sale->Buy();
}

std::string NameOfRoom(int room) {
  if (room == 0) return GameTextManager::GetTextStatic("exterior", "Exterior");
  return GameManagerScript::S()
      ->currentTemplate->roomTypes.at(static_cast<size_t>(room) - 1)
      .RoomDisplayName();
}

}  // namespace

void BuyHouseUIScript::Refresh() {
  card->SetTypeText(The<Place>().VisitedHouse()->style);
  card->houseIcon->SetSprite(GameManagerScript::S()->houseCamera->photo);
  card->SetPrice(Price());
  card->SetCharacteristics(The<HouseManager>().DetermineCharacteristics());
  std::string whyNot = WhyNot();
  BuyDisabledTooltipText->SetText(whyNot);
  ToggleButtons(true);
  buyButton->SetInteractable(whyNot.empty());
  ShowProblemAreas();
}

void BuyHouseUIScript::ToggleButtons(bool enabled) {
  buyButton->SetInteractable(enabled);
  card->ToggleCloseButtonEnabled(enabled);
}

void BuyHouseUIScript::ShowProblemAreas() {
  const auto& areas = GameManagerScript::S()->problemAreas->All();
  auto canRepair = [](const ProblemAreas::Area& area) { return PlayerSkills().contains(area.skill); };
  problemAreas.Fill(areas, [&](ProblemAreasIconScript_BuyHouse& icon, const ProblemAreas::Area& area) {
    icon.Setup(area.room, area.skill, canRepair(area));
  });
  numProblemAreasText->SetText(std::to_string(areas.size()));
  problemAreasNotification->SetActive(!std::ranges::all_of(areas, canRepair));
}

void BuyHouseUIScript::OnBuyTapped() {
  auto lastCity = LastCityOfEvent();
  if (!lastCity) return Buy();
  std::string city = GameTextManager::GetTextStatic(ManagerScript::cityNameIds.at(*lastCity),
                                                    ManagerScript::cityNamesShort.at(*lastCity));
  DialogManager::S()->CreateGenericDialog(
      GameTextManager::GetTextStatic("buyHouseOverwrite_header", "No Profit Tokens here"),
      GameTextManager::GetTextStatic(
          "buyHouseOverwrite_body",
          "Houses flipped in cities unlocked after {0} will not generate Profit Tokens for this event. This "
          "house can still be bought and sold to earn CAPITAL. Are you sure you want to buy?",
          GameTextManager::GameTextType::game, city),
      GameTextManager::GetTextStatic("buyHouse_button", "BUY"), Buy);
}

void ProblemAreasIconScript_BuyHouse::Setup(int room, const std::string& skill, bool canRepair) {
  roomText->SetText(NameOfRoom(room));
  ShowIcon(*icon, The<AssetManager>().GetTechTreeIcons(skill));
  warningIcon->SetActive(!canRepair);
  SetTap(*Get<Button>(), [room] {
    GameUIScript::S()->Cancel();
    GameManagerScript::S()->flights->EnterRoom(room);
  });
}

}  // namespace casmora
