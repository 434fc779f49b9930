// What developers do with houses, towns and events while the game runs.
#include "backend/CMServerClient.h"
#include "backend/operations/Voting.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/Events.h"
#include "data/Profile.h"
#include "data/Record.h"
#include "engine/platform/Outside.h"
#include "engine/render/Graphics.h"
#include "engine/render/Image.h"
#include "engine/storage/Files.h"
#include "house/GameManagerScript.h"
#include "house/camera/HouseFlights.h"
#include "house/camera/HouseGestures.h"
#include "hub/Abilities.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/QualityManager.h"
#include "hub/SceneChange.h"
#include "liveops/NotificationManager.h"
#include "minigames/MiniGamesManager.h"
#include "partnershop/RavurerManager.h"
#include "renovation/RenovationChecklist.h"
#include "showcase/GoldenHouseSpawner.h"
#include "showcase/HouseViews.h"
#include "showcase/VotingManager.h"
#include "store/StoreOfferManager.h"
#include "tools/DebugAccount.h"
#include "tools/DebugPanel.h"
#include "tools/DebugUtils.h"
#include "tools/DesignerFiles.h"
#include "tools/FPSDisplay.h"
#include "tools/StagingStyles.h"
#include "ui/CMTextUIHelper.h"
#include "ui/DialogManager.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"
#include "world/HouseManager.h"
#include "world/NeighborhoodManagerScript.h"
#include "world/StartingCondition.h"

namespace casmora {
namespace {

using Budget = Offer::JobCharacteristic;

// Ends the action with an exception whose text is the reason. As it does not return, Town and
// OpenHouse may use their pointers right after the test, and CycleOwnedHouses can end with it
// instead of a result. The row "Throw an error" uses it as well.
[[noreturn]] void Refuse(const std::string& reason) {
  throw std::runtime_error(reason);
}

// Gives a reference, so callers need no test of their own. Outside a town it refuses.
NeighborhoodManagerScript& Town() {
  auto* town = NeighborhoodManagerScript::S();
  if (!town) Refuse("Go to a town first");
  return *town;
}

// Called before the trips and the queue of the Hud are used, as these need one that exists.
void NeedHud() {
  if (!Hud::Exists()) Refuse("Go to a town first");
}

GameManagerScript& OpenHouse() {
  auto* house = GameManagerScript::S();
  // A house that is still loading counts as none, because callers go straight to its template and
  // its flights.
  if (!house || !house->IsDoneLoading()) Refuse("Go into a house first");
  return *house;
}

HousePtr VisitedHouse() {
  // Whether the game runs is asked first, so that Place is left alone during the start.
  if (!GameRuns() || !Place::VisitedHouse()) Refuse("Go into a house first");
  return Place::VisitedHouse();
}

std::vector<std::string> HouseTemplates() {
  return DesignerFiles::Names(DesignerFiles::kTemplates);
}

// ---- Houses

std::string GotoHouseType(const DebugInput& input) {
  Town().GotoDebug(input.chosen);
  return "";
}

std::string SetAsGoldenHouse(const DebugInput& input) {
  constexpr size_t kPrefix = std::string_view("House").size();
  auto* spawner = World::FindFirst<GoldenHouseSpawner>();
  if (!spawner) Refuse("Go to a town first");
  // The spawner wants the name without its first five letters: "House12" would be passed on as
  // "12". Names in the list of templates therefore have to begin with "House".
  spawner->SpawnHouse(input.chosen.substr(kPrefix));
  NeedHud();
  Hud::GotoNeighborhood(Place::CityID(), false);  // the town learns of it
  return input.chosen + " is the golden house";
}

// Run down, on the first lot for sale of this city.
std::string OwnHouse(const DebugInput& input) {
  constexpr int kLot = 9, kNeighborhoods = 3;
  const int city = Place::CityID();
  const HousePtr house =
      The<HouseManager>().SetupStartingHouseRenovations(city * kNeighborhoods + 1, kLot, false, input.chosen);
  JSONObject with = WriteRecord(*house);
  // The server needs to know which city the house belongs to, and the record alone does not tell
  // it here. The town is then built anew from the changed account.
  with.Set("houseIndex", city);
  return CallDebugFunction("addHouse", with, AfterChange::GotoTown);
}

// Once the scene has changed, which the trip has begun.
Task LookInside(int room) {
  // Has to start after the trip has begun, or the house being left would pass the test at once.
  // S() is asked anew each time, so no pointer is held across the change of scene.
  co_await Until([] {
    const auto* house = GameManagerScript::S();
    return !Loading::IsLoading() && house && house->IsDoneLoading();
  });
  HouseFlights& flights = *GameManagerScript::S()->flights;
  const int rooms = static_cast<int>(GameManagerScript::S()->currentTemplate->rooms.size());
  // Rooms end at rooms - 1, so room 6 in a house with five rooms becomes 4, as the next house may
  // be smaller than the last. Room 0 stands for the view of the whole interior.
  room > 0 ? flights.EnterRoom(std::min(room, rooms - 1)) : flights.GoTo(UIState::Interior);
}

std::vector<std::string> PartsOfHouses() {
  // The order counts, since CycleOwnedHouses compares the choice with 1 and 2.
  return {"Outside", "Inside", "The same room"};
}

std::string CycleOwnedHouses(const DebugInput& input) {
  const auto& houses = The<HouseManager>().houseData.Houses();
  // The position in the list is the number of the city. A negative city, when there is none,
  // counts as 0.
  const int count = static_cast<int>(houses.size()), here = std::max(Place::CityID(), 0);
  // Starts behind the present city and ends with it: with four cities and the player in 2 the
  // order is 3, 0, 1, 2. So a player with a single house is taken back to it.
  for (int i = 1; i <= count; ++i) {
    const int city = (here + i) % count;
    if (houses[static_cast<size_t>(city)]->IsEmptySlot()) continue;
    const auto* shown = GameManagerScript::S();
    // Read before the trip, while the old house is still there. Outside the rooms the number may
    // be negative and becomes 0.
    const int room = input.choice == 2 && shown ? std::max(shown->flights->Room(), 0) : 0;
    NeedHud();
    Hud::GotoOwnedHouseInCity(city);
    // "Inside" starts the task even for room 0 and so shows the interior. "The same room" without
    // a room to repeat starts none, and the view is left as the trip sets it.
    if (input.choice == 1 || room > 0) DebugPanel::S().StartTask(LookInside(room));
    return fmt::format("The house in city {}", city);
  }
  Refuse("The player owns no house");
}

std::string CycleRooms(const DebugInput&) {
  GameManagerScript& house = OpenHouse();
  const int rooms = static_cast<int>(house.currentTemplate->rooms.size());
  // Goes round: with five rooms, 3 leads to 4 and 4 to 0. From outside, where the number may be
  // negative, it begins with 1.
  const int next = (std::max(house.flights->Room(), 0) + 1) % rooms;
  house.flights->EnterRoom(next);
  return fmt::format("Room {} of {}", next, rooms - 1);
}

// Everybody who shows the house takes over what was changed, and the server too, or the next login would undo
// it.
void KeepHouse(const HousePtr& house) {
  // The checklist is set up anew first, since what it shows was worked out before the change.
  Checklist().Setup(house);
  if (auto* shown = GameManagerScript::S()) shown->UpdateHouseData(house, false);
  // Without this flag nothing is sent, and the change stays on this device.
  if (!The<HouseManager>().owned) return;
  const JSONObject houses = WriteRecord(The<HouseManager>().houseData);
  // The patch is nested like the account itself and carries the data of all houses, not just of
  // this one.
  CallDebugFunction("patchAccount", {{"patch", JSONObject{{"userData", JSONObject{{"houseData", houses}}}}}},
                    AfterChange::Nothing);
}

// Finish changes the house in place and returns how many items it has finished. The wish is a
// budget for repairs and a skill for staging, which is why both types are open.
template <typename Finish, typename Wish>
std::string ForceFinish(Finish finish, const Wish& wish) {
  const HousePtr house = VisitedHouse();
  const int count = finish(*house, wish);
  KeepHouse(house);
  return fmt::format("{} finished", count);
}

std::vector<std::string> StagingStyles() {
  std::vector<std::string> names;
  // In the order of the table, because the row "Finish staging" uses the choice as an index into
  // it.
  for (const StagingStyle& style : kStagingStyles) names.emplace_back(style.name);
  return names;
}

// One above the one that most buyers here have, as houses should please them.
std::string GoodBudget() {
  const int usual = GameRuns() ? The<HouseManager>().GetCurrentNeighborhoodJobCharacteristic() : 0;
  // Capped at the top: a usual budget of 1 gives 2, but VeryHigh stays VeryHigh. Before the game
  // runs it counts from 0.
  return std::string(EnumName(static_cast<Budget>(std::min(usual + 1, static_cast<int>(Budget::VeryHigh)))));
}

// First levels of all skills that work on the house itself.
std::vector<std::string> ProblemSkills() {
  std::vector<std::string> skills;
  if (!GameRuns()) return skills;
  for (const auto& [id, ability] : Abilities()) {
    const std::string skill = GameUtility::SkillOf(id);
    // Asking for level 1 lists a skill once instead of once for each level.
    if (!GameUtility::IsStaging(skill) && !skill.ends_with("00") && GameUtility::LevelOf(id) == 1)
      skills.push_back(skill);
  }
  return skills;
}

std::string ForceProblemArea(const DebugInput& input) {
  auto& forced = StartingCondition::forceProblemAreas;
  // Skills add up from tap to tap, each listed once, until "No such problems any more" empties the
  // list.
  if (std::ranges::find(forced, input.chosen) == forced.end()) forced.push_back(input.chosen);
  std::string all = "New houses have problems with: ";
  for (const std::string& skill : forced) all += skill + ",";
  return all;
}

std::string ShiftCurrentHouseIndices(const DebugInput& input) {
  std::vector<int> rooms;
  // Bars and spaces count as commas, so "3|4 5" gives 3, 4 and 5. Parts that are no whole number
  // are skipped, which also covers the empty ones between two separators.
  for (const std::string& part : Split(Replace(Replace(input.texts[0], "|", ","), " ", ","), ","))
    if (auto room = ParseNumber<int>(part)) rooms.push_back(*room);
  const HousePtr house = VisitedHouse();
  DebugUtils::FixShiftedRoomIndices(*house, rooms);
  if (rooms.empty()) return "Type the numbers of the deleted rooms first";
  Outside::Ask(Service::CopyText, {{"text", WriteRecord(*house).ToText()}});
  return "Index shift complete. Current house data updated and copied to clipboard.";
}

HousePtr ReadHouse(const DebugInput& input) {
  const auto record = JSONObject::TryParse(input.texts[0]);
  // Text that cannot be parsed and a record without a template are both refused, as a house cannot
  // be shown without knowing its template.
  if (!record || !record->Has("template")) Refuse("That is no record of a house");
  // A new house apart from the player's own, so showing it does not write into his list.
  return std::make_shared<HouseDataInstance>(ReadRecord<HouseDataInstance>(*record));
}

std::string UpdateCurrentHouseData(const DebugInput& input) {
  OpenHouse().UpdateHouseData(ReadHouse(input), false);
  return "The house shows that record";
}

std::string ImportVotingHouseData(const DebugInput& input) {
  NeedHud();
  Hud::GoToHouseData(ReadHouse(input), false);
  return "";
}

// ---- Towns and the game around them

std::string FlyToHouseLot(const DebugInput& input) {
  // Trimmed and parsed before the town is asked for, so a mistyped number is reported even outside
  // a town.
  const auto lot = ParseNumber<int>(Trim(input.texts[0]));
  if (!lot) return "Type the number of a lot first";
  Town().FlyToHouseLot(*lot);
  return "";
}

std::string RefreshOpenHouses(const DebugInput&) {
  Profile& profile = PlayerProfile();
  // Cleared before the refresh, so that houses already seen or offered do not stand in the way of
  // new ones.
  profile.visitedHouses.clear();
  profile.visitedSeeds.clear();
  profile.availableHouses.clear();
  NeedHud();
  Hud::ToggleOverworld(false);
  // In town the houses are exchanged on the spot. Elsewhere there is no town to refresh, so its
  // scene is loaded.
  if (auto* town = NeighborhoodManagerScript::S()) {
    town->RefreshAvailableHousesDelayed();
  } else {
    Loading::ChangeScene("Neighborhood");
  }
  return "Other houses are for sale";
}

std::string StopListingHouse(const DebugInput&) {
  const HousePtr house = Place::PresentHouse();
  // No house and a house that was not for sale end in the same answer.
  const bool isStopped = house && The<HouseManager>().StopListingHouse(Place::CityID(), *house);
  return isStopped ? "The house is no longer for sale" : "No house is for sale here";
}

// The visited one alone, as it would be voted on.
std::string ShowImportedVotingHouseDataUI(const DebugInput&) {
  const HousePtr house = VisitedHouse();
  if (!HouseViews::AreComplete(*house)) Refuse("Nobody has taken pictures of this house");
  VotingManager& voting = The<VotingManager>();
  // List, position and flag belong together and have to be set before the trip below. The list is
  // replaced, not extended, so the visited house is the one at position 0.
  voting.votingHouses = {{VotingHouse{.houseData = house}}};
  voting.currentVotingHouseIndex = 0;
  voting.doneGettingVotingData = true;
  NeedHud();
  Hud::GoToVoteHouse(false);
  GetProfileCurrency::IsImportedVotingHouseDataUIShowing = true;
  return "";
}

std::string SubmitHouse(const DebugInput&) {
  const HousePtr house = Place::CurrentCityHouse();
  if (!house || house->IsEmptySlot()) Refuse("The player owns no house here");
  if (!HouseViews::AreComplete(*house)) Refuse("Nobody has taken pictures of this house");
  // The answer comes later through one of the two callbacks, so the row itself returns an empty
  // text.
  The<VotingManager>().SubmitHouse(
      house, 0, [] { DebugPanel::S().Say("The house is submitted"); },
      [] { DebugPanel::S().Say("The showcase refuses the house"); });
  return "";
}

std::string LoadMiniGame(const DebugInput& input) {
  // Levels begin with 1, so 0 and negative numbers are raised to it.
  GetProfileCurrency::miniGameStartingLevel = std::max(input.Number(0, 1), 1);
  // Scenes are named like the games with a capital first letter, except for the jigsaw, whose
  // scene has a longer name.
  std::string scene = input.chosen == "jigsaw" ? "JigsawPuzzle" : input.chosen;
  scene[0] = static_cast<char>(std::toupper(scene[0]));
  Loading::ChangeScene(scene);
  return "";
}

std::vector<std::string> MiniGames() {
  std::vector<std::string> names = EnumNames<MiniGameType>();
  names.erase(names.begin());  // "none"
  return names;
}

// What a tap on its reminder opens.
JSONObject OfferOfCity() {
  // While the game is not running the list is empty, and the search falls through to the fixed
  // offer below.
  const auto offers =
      GameRuns() ? The<StoreOfferManager>().limitedTimeOffers : std::vector<LimitedTimeOffer>();
  const auto running =
      std::ranges::find(offers, LimitedTimeOffer::Type::CityUnlock, &LimitedTimeOffer::offerType);
  // Lets the reminder be tried out even when no such offer is running.
  if (running == offers.end()) return {{"OfferId", "kansas_city_lto"}, {"OfferType", "cityUnlock"}};
  return {{"OfferId", running->offerId}, {"OfferType", std::string(EnumName(running->offerType))}};
}

std::string ScheduleNotification(const DebugInput& input) {
  // Hours have no upper limit, but 75 minutes are cut to 59 and not carried over into the hours.
  const int hours = std::max(input.Number(0), 0), minutes = std::clamp(input.Number(1), 0, 59),
            seconds = std::clamp(input.Number(2), 0, 59);
  // In seconds: 1 hour, 2 minutes and 3 seconds make (60 + 2) * 60 + 3 = 3723.
  const int delay = (hours * 60 + minutes) * 60 + seconds;
  if (delay == 0) return "Type a time first";
  const auto id = ParseEnum<NotificationID>(input.chosen).value();
  JSONObject userData;
  // This reminder is about an offer, so it has to carry which one. The others go out with an empty
  // record.
  if (id == NotificationID::CityLTOPreEnd) userData = OfferOfCity();
  // Widened before the multiplication, so that the milliseconds do not overflow an int.
  NotificationManager::Instance()->ScheduleLocalNotification(id, static_cast<uint64_t>(delay) * 1000, {},
                                                             userData);
  std::string text = fmt::format("Notification \"{}\" scheduled to fire in", input.chosen);
  for (const auto& [count, unit] :
       {std::pair(hours, "hours"), std::pair(minutes, "minutes"), std::pair(seconds, "seconds")})
    if (count > 0) text += fmt::format(" {} {}", count, unit);
  return text;
}

std::string ForceActionQueue(const DebugInput&) {
  NeedHud();
  // Just the two flags that hold the queue back are cleared. The actions in it stay, and their
  // number is reported.
  Hud::SetDoingAction(false);
  Hud::SetShowingFanfare(false);
  return fmt::format("Setting action queue flags to false. Current number of actions in queue: {}",
                     Hud::QueuedActionCount());
}

std::string HideDialogPopup(const DebugInput&) {
  DialogManager::S()->HideDialog();
  // Calls may have been held back while the dialog was open, and hiding it alone would leave them
  // so.
  CMServerClient::Instance()->ToggleProcessServerCalls(true);
  return "";
}

std::string EndConsultationLesson(const DebugInput&) {
  constexpr int kSettled = 3;
  LocalPrefsUtil::SetInt(LocalPrefsType::TUTORIAL_FACEBOOK, kSettled);
  Hud::Cancel();
  return "Nobody asks the player to connect with friends";
}

// Without this panel and the line of frame times.
Task HideDebugAndTakeScreenshot(DebugPanel& panel) {
  constexpr const char* kFile = "DebugScreenshot.png";
  auto* times = World::FindFirst<FPSDisplay>();
  panel.SetVisible(false);
  if (times) times->SetActive(false);
  // Hiding takes effect when the next picture is drawn. Reading at once would still catch the
  // panel and the frame times.
  co_await NextFrame();
  co_await NextFrame();
  Files::Write(kFile, EncodePng(Graphics::Read()));
  if (times) times->SetActive(true);
  panel.SetVisible(true);
  panel.Say(fmt::format("Screenshot taken. Check Project root folder for {}", kFile));
}

std::string TakeScreenshot(const DebugInput&) {
  // Ends the panel's other tasks too, such as an earlier picture or a LookInside that still waits
  // for its scene, so that two of them do not show and hide the panel at once.
  DebugPanel::S().StopAllTasks();
  DebugPanel::S().StartTask(HideDebugAndTakeScreenshot(DebugPanel::S()));
  return "";
}

std::string FindPlaceholderText(const DebugInput&) {
  std::string lines;
  int count = 0;
  for (const CMTextUIHelper* label : DebugUtils::FindObjectsOfTypeAll<CMTextUIHelper>()) {
    if (label->GetText().find("[PH]") == std::string::npos) continue;
    ++count;
    // The full path is listed, since a label's text alone does not tell where it lies.
    lines += "\n" + label->Owner()->Path();
  }
  const std::string found = fmt::format("DEBUGUI :: Found {} [PH] tags:{}", count, lines);
  log::Info("{}", found);
  return found;
}

// The row keeps the address of the value, not a copy, so the value has to outlive the page. A
// local variable would not do, which is why the rows below pass static ones.
DebugRow Switch(const char* label, bool& value, std::function<std::string(const DebugInput&)> changed = {}) {
  return {label, std::move(changed), {}, {}, &value};
}

}  // namespace

DebugPage HousePage() {
  auto onServer = [](const char* function, AfterChange after) {
    // Copies the pointer and the choice, as the row is used long after this function has returned.
    // The names are literals and live as long as the program.
    return [=](const DebugInput&) { return CallDebugFunction(function, {}, after); };
  };
  return {"Houses",
          {{"Go into house", GotoHouseType, {}, HouseTemplates},
           {"Make it the golden house", SetAsGoldenHouse, {}, HouseTemplates},
           {"Own this house", OwnHouse, {}, HouseTemplates},
           {"Remove the house of this city", onServer("removeHouse", AfterChange::GotoTown)},
           {"Finish running jobs", onServer("finishJobs", AfterChange::Nothing)},
           {"Renovate all houses", onServer("renovateHouse", AfterChange::Nothing)},
           {"Bring buyers",
            [](const DebugInput& input) {
              return CallDebugFunction("makeOffers", {{"count", input.Number(0, 7)}}, AfterChange::Nothing);
            },
            {{"count", "7"}}},
           {"Finish problem areas",
            [](const DebugInput& input) {
              // The choice is a position in EnumNames<Budget>, as in the next row, so the enum has
              // to count up from 0 in that order.
              return ForceFinish(DebugUtils::ForceFinishProblemAreaItems, static_cast<Budget>(input.choice));
            },
            {},
            EnumNames<Budget>,
            nullptr,
            GoodBudget},
           {"Finish improvements",
            [](const DebugInput& input) {
              return ForceFinish(DebugUtils::ForceFinishNeedsImprovementItems,
                                 static_cast<Budget>(input.choice));
            },
            {},
            EnumNames<Budget>,
            nullptr,
            GoodBudget},
           {"Finish staging",
            [](const DebugInput& input) {
              // The list shows the name of a style, while the items are found by its skill, so the
              // choice is looked up in the table again.
              return ForceFinish(DebugUtils::ForceFinishStagingItems,
                                 std::string(kStagingStyles[static_cast<size_t>(input.choice)].skill));
            },
            {},
            StagingStyles},
           {"Problems in new houses", ForceProblemArea, {}, ProblemSkills},
           {"No such problems any more",
            [](const DebugInput&) {
              StartingCondition::forceProblemAreas.clear();
              return "New houses have their usual problems";
            }},
           {"Next owned house", CycleOwnedHouses, {}, PartsOfHouses},
           {"Next room", CycleRooms},
           {"Reset the camera",
            [](const DebugInput&) {
              OpenHouse().flights->BeginOutside();
              return "The camera is outside again";
            }},
           {"Rooms were deleted", ShiftCurrentHouseIndices, {{"their numbers", ""}}},
           {"Show another record here", UpdateCurrentHouseData, {{"record", ""}}},
           {"Visit the house of a record", ImportVotingHouseData, {{"record", ""}}},
           {"Show this house as in a showcase", ShowImportedVotingHouseDataUI}}};
}

DebugPage WorldPage() {
  return {
      "Game",
      {{"Fly to lot", FlyToHouseLot, {{"lot", "0"}}},
       {"Other houses for sale", RefreshOpenHouses},
       {"Stop the sale", StopListingHouse},
       {"Start an event",
        [](const DebugInput& input) {
          return CallDebugFunction("startEvent", {{"eventType", input.chosen}}, AfterChange::Nothing);
        },
        {},
        EnumNames<EventType>},
       {"End all events",
        [](const DebugInput&) { return CallDebugFunction("finishEvent", {}, AfterChange::Nothing); }},
       {"End the season",
        [](const DebugInput&) { return CallDebugFunction("finishSeason", {}, AfterChange::Nothing); }},
       {"Submit the house", SubmitHouse},
       {"Play mini-game", LoadMiniGame, {{"level", "1"}}, MiniGames},
       {"Send a reminder",
        ScheduleNotification,
        {{"hours", ""}, {"minutes", ""}, {"seconds", ""}},
        EnumNames<NotificationID>},
       {"Free the queue of pop-ups", ForceActionQueue},
       {"Close the dialog", HideDialogPopup},
       {"End the lesson about friends", EndConsultationLesson},
       {"Picture quality",
        [](const DebugInput& input) {
          // The choices are the numbers 0 to 5 in order, so the position is the level itself.
          QualityManager::SetQualityLevel(input.choice);
          return "The quality is " + input.chosen;
        },
        {},
        [] { return std::vector<std::string>{"0", "1", "2", "3", "4", "5"}; },
        nullptr,
        [] { return std::to_string(QualityManager::qualityLevel); }},
       {"Take a picture", TakeScreenshot},
       {"Find placeholder texts", FindPlaceholderText},
       {"Throw an error", [](const DebugInput&) -> std::string { Refuse("test exception please ignore"); }},
       {"Remove this panel", [](const DebugInput&) {
          Destroy(GetProfileCurrency::S()->Owner());
          return "";
        }}}};
}

DebugPage SwitchPage() {
  using Settings = GetProfileCurrency;
  // Static, because the switch keeps its address after this function has returned, and both
  // lambdas and later pages have to see the same value.
  static bool processesCalls = true;
  auto forgetProducts = [](const DebugInput&) {
    // Pictures of products kept under the former setting are dropped, so that the trial and the
    // real shop do not mix. The flag itself is already changed when this runs.
    if (GameRuns()) The<RavurerManager>().productImages.clear();
    return fmt::format("Ravurer Native Checkout :: Updating Config with Sandbox = {}",
                       Settings::ravurerSandbox);
  };
  auto toggleCalls = [](const DebugInput&) {
    // Passes on the value as the switch has left it, so it has to run after the change.
    CMServerClient::Instance()->ToggleProcessServerCalls(processesCalls);
    return processesCalls ? "Calls go to the server" : "The server hears nothing";
  };
  return {"Switches",
          {Switch("The card of every house opens", Settings::selectAllHouses),
           Switch("Numbers on all lots", Settings::showHouseLotNumbers),
           Switch("One finger moves the camera", Settings::panningCamera),
           Switch("In a room the camera turns on the spot", HouseGestures::turnsOnTheSpot),
           Switch("The season's timer always shows", Settings::showSeasonTimer),
           Switch("All colours and furniture can be chosen", Settings::showAllColorsAndProps),
           Switch("Paint mixing tells the shares", Settings::showPaintPercentages),
           Switch("Boards always fit", Settings::superCarpentry),
           Switch("Reminders come after two minutes", Settings::fastNotifications),
           Switch("New houses are wholly run down", Settings::dilapidateEverything),
           Switch("No lessons", Settings::silenceTutorials),
           Switch("The partner's shop is a trial", Settings::ravurerSandbox, forgetProducts),
           Switch("Submitted houses are the makers'", CloudStorageDataManager::submittingDeveloperHouses),
           Switch("Calls go to the server", processesCalls, toggleCalls)}};
}

}  // namespace casmora
