// What developers change of the player and of the device.
#include "tools/DebugAccount.h"
#include "backend/CMServerClient.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/LoginManager.h"
#include "backend/StoreFileLocally.h"
#include "backend/operations/UserData.h"
#include "core/GameTextManager.h"
#include "core/GetProfileCurrency.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/assets/Bundles.h"
#include "engine/base/Enum.h"
#include "engine/storage/Preferences.h"
#include "hub/Account.h"
#include "hub/ChangedAccount.h"
#include "hub/Place.h"
#include "tools/DebugPanel.h"
#include "ui/BackButtonManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

using Values = std::vector<DebugRow::Field>;

// A button that has the server change the account, with numbers as the members of its request.
DebugRow OnServer(const char* label, const char* function, std::vector<const char*> members = {},
                  Values fields = {}, AfterChange after = AfterChange::Nothing) {
  // Captures by copy, since the row outlives this call. Members and fields pair up by position,
  // and a field left empty is not sent: with just the second one of "Set balances" filled, the
  // request holds "sw" alone and the server hears nothing of the other two.
  auto act = [=](const DebugInput& input) {
    JSONObject with;
    for (size_t i = 0; i < members.size(); ++i)
      if (!input.texts[i].empty()) with.Set(members[i], input.Number(i));
    return CallDebugFunction(function, with, after);
  };
  return {label, act, std::move(fields)};
}

// The panel gets the same message as the dialog, but without the part after the bar.
std::string RestartGame(const std::string& message = "Data reset, please restart the game!") {
  Dialogs::ShowDialog(DialogType::Error, message + "|Maintenance", GuidePanelAdditionalAction::restart);
  return message;
}

// ---- The device

// As the kind that it looks like.
std::string SetLocalPrefs(const DebugInput& input) {
  const std::string &key = input.texts[0], &value = input.texts[1];
  if (Trim(key).empty()) return "Type a key first";
  // The order matters, because a whole number would also pass as a float: "5" is stored as an int,
  // "0.5" as a float and "on" as text. The value has to be read back as the same kind.
  if (auto whole = ParseNumber<int>(value)) {
    Preferences::SetInt(key, *whole);
  } else if (auto number = ParseNumber<float>(value)) {
    Preferences::SetFloat(key, *number);
  } else {
    Preferences::SetText(key, value);
  }
  return fmt::format("Setting LocalPrefs: {} = {}", key, value);
}

std::string DeleteLocalPrefs(const DebugInput& input) {
  const std::string& key = input.texts[0];
  if (Trim(key).empty()) return "Type a key first";
  // Tells a mistyped key from one that was really deleted.
  if (!Preferences::Has(key)) return "LocalPrefs does not exist: " + key;
  Preferences::Delete(key);
  return "Deleting LocalPrefs: " + key;
}

std::string ResetProfile(const DebugInput&) {
  log::Info("Resetting all localprefs and deleting keychain...");
  // The kept identity lies in the keychain and not among the stored values, so a full reset has to
  // clear both.
  KeyChainBinding::Delete();
  LocalPrefsUtil::DeleteAll();
  return RestartGame();
}

std::string Player() {
  const auto* login = LoginManager::S();
  // Empty as long as there is no LoginManager, so Identity can ask at any time.
  return login ? login->PlayerID() : "";
}

std::string SetPlayerId(const DebugInput& input) {
  // Trimmed first, so that a space copied along with the id neither becomes part of it nor hides
  // that it is the present one.
  const std::string id(Trim(input.texts[0]));
  if (id.empty()) return "Type an id first";
  if (id == Player()) return "That is the player already";
  LoginManager::S()->SetPlayerID(id);
  return RestartGame(fmt::format("Player ID set: \n{}\nPlease restart the game!", id));
}

std::string ChangeServerType(const DebugInput& input) {
  // The choice is a position in EnumNames<ServerType>, so the cast needs enum values that count up
  // from 0 in the order of that list.
  const auto type = static_cast<ServerType>(input.choice);
  if (type == CMServerClient::currentServerType) return "That is the server already";
  CMServerClient::currentServerType = type;
  // Kept by name, and saved before the restart is asked for, so that the choice is on the device
  // when the game ends.
  LocalPrefsUtil::SetString(LocalPrefsType::SERVER_TYPE, std::string(EnumName(type)));
  LocalPrefsUtil::Save();
  return RestartGame();
}

std::string LocalServer() {
  return GameConstants::ServerUrlMap.at(ServerType::LOCAL);
}

std::string SetLocalServer(const DebugInput& input) {
  const std::string& address = input.texts[0];
  if (address == LocalServer()) return "That is its address already";
  GameConstants::SetLocalServer(address);
  LocalPrefsUtil::SetString(LocalPrefsType::LOCAL_SERVER, address);
  LocalPrefsUtil::Save();
  // The new address matters at once just to a game that talks to the local server, so in the other
  // cases no restart is asked for.
  return CMServerClient::currentServerType == ServerType::LOCAL ? RestartGame()
                                                                : "The local server is " + address;
}

std::string Language() {
  return GameTextManager::Instance()->language;
}

std::string ChooseLanguage(const DebugInput& input) {
  // Compared without regard to case, as the name in the list and the present language may be
  // spelled differently.
  if (EqualIgnoringCase(input.chosen, Language())) return "That is the language already";
  GameTextManager::Instance()->SetPreferredLanguage(input.chosen);
  return RestartGame(fmt::format("Language set: \n{}\nPlease restart the game!", input.chosen));
}

std::vector<std::string> Languages() {
  std::vector<std::string> names;
  for (const auto& [name, ownName] : GameTextManager::Instance()->supportedLanguages) names.push_back(name);
  return names;
}

// What the tables hold and who plays: never his token.
std::string Identity(const DebugInput&) {
  std::string road;
  // The season comes from the account, which is read just while the game runs. Before that the
  // road stays empty and the line ends with the server.
  if (GameRuns()) {
    const auto& season = The<Account>().houseProgressionRoadUserGeneralInfo;
    road = fmt::format(". Road {}, season {} until {}", season.versionNumber, season.seasonId,
                       FormatDate(UtcTime(static_cast<int64_t>(season.endTime)), "d"));
  }
  return fmt::format("Player {}, kept on the device: {}. Texts {}, server {}{}", Player(),
                     KeyChainBinding::Get().playerId, GameTextManager::Instance()->VersionNumber(),
                     EnumName(CMServerClient::currentServerType), road);
}

}  // namespace

// Returns at once with a note for the panel, and the outcome follows through Say when the server
// answers. So a caller must not expect the account to have changed when this returns.
std::string CallDebugFunction(const std::string& function, const JSONObject& with, AfterChange after) {
  if (!GameRuns()) return "The game is still starting";
  CloudStorageDataManager::CallDebugFunction(
      function, with,
      WhileAlive(&DebugPanel::S(),
                 [function, after](const JSONObject& answer) {
                   // The changed account has to be taken over before the town is built, or the
                   // town would show the old houses. If it is not taken, this callback says
                   // nothing and stays where it is.
                   if (!takeChangedAccount(answer)) return;
                   DebugPanel::S().Say(function + " is done");
                   if (after == AfterChange::Nothing) return;
                   // Closes what is open before the trip begins.
                   Hud::Cancel();
                   Hud::GotoNeighborhood(Place::CityID(), false);
                 }),
      WhileAlive(&DebugPanel::S(), [function](const std::string& error) {
        DebugPanel::S().Say(fmt::format("{} failed: {}", function, error));
      }));
  return "The server is asked ...";
}

DebugPage PlayerPage() {
  // For the rows that change the city or the whole player, where the town on the screen would no
  // longer fit the account.
  constexpr AfterChange kTown = AfterChange::GotoTown;
  return {
      "Player",
      {OnServer("Give capital", "giveCapital", {"amount"}, {{"amount", "100000"}}),
       OnServer("Give hearts", "giveHearts", {"amount"}, {{"amount", "500"}}),
       OnServer("Give tickets", "giveTickets", {"amount"}, {{"amount", "20"}}),
       OnServer("Fill elbow grease", "fillElbowGrease"),
       OnServer("Set balances", "setBalances", {"ch", "sw", "ht"},
                {{"capital", ""}, {"elbow grease", ""}, {"hearts", ""}}),
       OnServer("Unlock all features", "unlockFeatures"),
       OnServer("Unlock all skills", "unlockSkills"),
       OnServer("Set contractors", "setWorkers", {"count"}, {{"count", "10"}}),
       OnServer("Go to city", "setHouseLevel", {"level"}, {{"city, from 0", "1"}}, kTown),
       OnServer("Next day", "nextDay"),
       {"Let time pass",
        [](const DebugInput& input) {
          constexpr int64_t kMinute = 60'000;
          // The server counts in milliseconds, so 60 minutes become 3,600,000. The constant has 64
          // bits, which keeps the product from overflowing an int after 35,791 minutes.
          return CallDebugFunction("moveClock", {{"ms", input.Number(0) * kMinute}}, AfterChange::Nothing);
        },
        {{"minutes", "60"}}},
       OnServer("Give the squad capital", "giveGuildCapital", {"amount"}, {{"amount", "100000"}}),
       OnServer("Become the test player", "loadPlayer", {}, {}, kTown),
       OnServer("Begin as a new player", "resetPlayer", {}, {}, kTown)}};
}

DebugPage DevicePage() {
  // Rows are filled by position: label, action, text fields, choices, the bool of a switch, and a
  // function that gives a text such as the present player. A nullptr holds the place of the switch
  // where just the last one is needed.
  return {"Device",
          {{"Who is playing?", Identity},
           {"Set player", SetPlayerId, {{"player id", ""}}, {}, nullptr, Player},
           {"Set stored value", SetLocalPrefs, {{"key", ""}, {"value", ""}}},
           {"Delete stored value", DeleteLocalPrefs, {{"key", ""}}},
           {"Delete all stored values",
            [](const DebugInput&) {
              // Unlike "Reset this device", this leaves the keychain alone and asks for no
              // restart.
              LocalPrefsUtil::DeleteAll();
              return "All stored values are deleted";
            }},
           {"Forget the kept identity",
            [](const DebugInput&) {
              KeyChainBinding::Delete();
              return "The kept identity is deleted";
            }},
           {"Reset this device", ResetProfile},
           {"Delete kept texts",
            [](const DebugInput&) {
              // The texts already loaded stay in memory, hence the restart.
              StoreFileLocally::DeleteLocalInfo(StoreFileLocally::InfoType::GameText);
              return RestartGame();
            }},
           {"Delete kept content",
            [](const DebugInput&) {
              engine::BundleCache::Clear();
              return RestartGame();
            }},
           {"Language", ChooseLanguage, {}, Languages, nullptr, Language},
           {"Server",
            ChangeServerType,
            {},
            EnumNames<ServerType>,
            nullptr,
            [] { return std::string(EnumName(CMServerClient::currentServerType)); }},
           {"Local server", SetLocalServer, {{"address", ""}}, {}, nullptr, LocalServer},
           {"Restart", [](const DebugInput&) {
              LoginManager::S()->RestartGame();
              return "";
            }}}};
}

}  // namespace casmora
