// What the player has saved, as the login brings it.
#include "backend/CloudStorageUserAccountInfo.h"
#include "backend/operations/Account.h"
#include "core/AppVersion.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "data/Lists.h"
#include "data/MissionProgress.h"
#include "house/GameManagerScript.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/ChangedAccount.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "liveops/HintManager.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGamesManager.h"
#include "progression/AchievementManager.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "renovation/ProfileManager.h"
#include "showcase/EventManager.h"
#include "showcase/Photoframer.h"
#include "showcase/VotingManager.h"
#include "squads/GuildManager.h"
#include "squads/SharedHouseManager.h"
#include "start/ManagerScript.h"
#include "start/ManagerScriptRunning.h"
#include "store/AnchoredPropSystem.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

using GameConstants::ErrorCode;

// Each name in the section becomes a key and its object one record, so a section without names
// gives an empty map. What a record throws passes through to LoadSections.
template <typename Info>
std::map<std::string, Info> ReadTiers(const JSONObject& section) {
  std::map<std::string, Info> tiers;
  for (const std::string& name : section.Names()) tiers[name] = ReadRecord<Info>(section.Object(name));
  return tiers;
}

// The text is parsed before anything is replaced, so a broken profile leaves the old one standing.
// Once the new one is stored, the managers that keep values of their own are set from it.
bool LoadProfileSection(const JSONObject& section) {
  auto profile = Profile::Parse(section.ToText());
  if (!profile) return false;
  The<ProfileManager>().profile = std::move(*profile);
  // The parsed profile has been moved from, so the steps below read the stored one.
  const Profile& loaded = The<ProfileManager>().profile;
  The<LoginBonusManager>().SetupUserData(loaded.loginBonus);
  The<ElbowGreaseMarket>().lastCollection = loaded.lastCollectionTime;
  The<ElbowGreaseMarket>().lastCollectionSurplus = loaded.lastCollectionSurplus;
  // Derived from the lastCollection set just above, so it has to come after it. The constant
  // counts steps of 10,000: a value of 6 would put the refresh 60,000 after the last collection.
  The<ElbowGreaseMarket>().refreshCollection =
      The<ElbowGreaseMarket>().lastCollection + ElbowGreaseMarket::REFRESH_COLLECTION_TIME_10S * 10000;
  The<ServerTime>().lastOpenHouseRefresh = loaded.lastOpenHouseRefresh;
  // Reckoned from the saved refresh, not from the present. If a change of days went by since then,
  // the result differs from RolloverAfter of the server's time, and GetCurrentServerTimeCallback
  // rolls over.
  The<ServerTime>().timeNextRollover = The<ServerTime>().RolloverAfter(loaded.lastOpenHouseRefresh);
  Hud::HideAchievementNotification(!The<AchievementManager>().HasUnclaimed());
  if (auto* lessons = InGameTutorialMainManager::S()) lessons->CheckProgress();
  return true;
}

// The old houses give way only to houses that could be parsed; a failure leaves them and stops
// LoadSections.
bool LoadHouses(const JSONObject& section) {
  auto houses = HouseData::Parse(section.ToText());
  if (houses) PlayerHouses() = std::move(*houses);
  return houses.has_value();
}

// Unlike the houses, the progress is replaced even on failure, by an empty one. The false still
// stops LoadSections.
bool LoadMissions(const JSONObject& section) {
  auto progress = TryReadRecord<MissionProgress>(section, "MissionProgress");
  The<MissionManager>().missionProgress = progress.value_or(MissionProgress());
  return progress.has_value();
}

// There is no result to test here, so only an exception while reading can mark this section as
// broken.
bool LoadHouseRoad(const JSONObject& section) {
  The<Account>().houseProgressionRoadUserData =
      ReadTiers<HouseProgressionRoadUserTierInfo>(section.Object("houseProgressionRoad"));
  The<Account>().houseProgressionRoadUserGeneralInfo =
      ReadRecord<HouseProgressionRoadUserGeneralInfo>(section.Object("generalInfo"));
  return true;
}

bool LoadCityRoad(const JSONObject& section) {
  The<Account>().cityUnlockProgressionUserData = ReadTiers<CityUnlockProgressionUserTierInfo>(section);
  return true;
}

bool LoadSoldHouses(const JSONObject& section) {
  The<ProfileManager>().soldList = ReadRecord<ListVector2>(section).list;
  return true;
}

bool LoadItems(const JSONObject& section) {
  The<PowerUpManager>().UpdatePowerUpListsInManager(section);
  The<AnchoredPropSystem>().SetupOwnedProps(section);
  return true;
}

// One row of the table that LoadSections walks. A section counts as broken when load returns false
// or throws. Several rows share a code, so the log text is what tells them apart.
struct Section {
  const char* name;
  // A plain function pointer, which lambdas can become only while they capture nothing.
  bool (*load)(const JSONObject&);
  ErrorCode code;      // of the dialog when it can't be read
  const char* broken;  // for the log
};

// In the order in which they build on each other.
const Section kSections[] = {
    {"profile", LoadProfileSection, ErrorCode::E16, "Profile"},
    {"houseData", LoadHouses, ErrorCode::E17, "Save state"},
    {"missionProgress", LoadMissions, ErrorCode::E18, "Mission progress"},
    {"skillTree", [](const auto& section) { return The<ProfileManager>().SetupSkillTree(section); },
     ErrorCode::E19, "Skill tree"},
    {"stagingProps", [](const auto& section) { return The<ProfileManager>().SetupStagingProps(section); },
     ErrorCode::E11, "Staging props"},
    {"houseProgressionRoad", LoadHouseRoad, ErrorCode::E15, "House progression road"},
    {"cityUnlockProgression", LoadCityRoad, ErrorCode::E13, "City unlock progression"},
    {"soldList", LoadSoldHouses, ErrorCode::E16, "Sold list"},
    {"items", LoadItems, ErrorCode::E16, "Items"},
    {"hintsSystem",
     [](const auto& section) {
       The<HintManager>().UpdateHintListInManager(section);
       return true;
     },
     ErrorCode::E16, "Hints"},
    {"store",
     [](const auto& section) {
       The<StoreOfferManager>().SetupStoreData(section);
       return true;
     },
     ErrorCode::E16, "Store"},
    {"voteData",
     [](const auto& section) {
       The<VotingManager>().SetupVoteData(section);
       return true;
     },
     ErrorCode::E16, "Vote data"},
    {"miniGameData",
     [](const auto& section) {
       The<MiniGamesManager>().SetupMiniGamesData(section);
       return true;
     },
     ErrorCode::E16, "Mini-game data"},
};

// Stops at the first broken section, and what was loaded before it stays in force: with unreadable
// houseData the profile is already the new one, while missionProgress and the rows after it are
// untouched.
bool LoadSections(const JSONObject& userData) {
  for (const Section& section : kSections) {
    // A missing section is no error. The game keeps what it holds for it.
    if (!userData.Has(section.name)) continue;
    bool isRead = false;
    std::string reason;
    // A throw and a plain false end the same way, but only a throw leaves a reason for the log.
    try {
      isRead = section.load(userData.Object(section.name));
    } catch (const std::exception& error) {
      reason = error.what();
    }
    if (isRead) continue;
    // Playing on with half a save would overwrite the whole one.
    log::Error("{} retrieved was corrupted!\n{}", section.broken, reason);
    Dialogs::ShowDisconnectPopup(section.code, "", "unreadable");
    return false;
  }
  return true;
}

// LoadProfile hands this out as takeChangedAccount. A broken section ends it before the balances
// are taken, though the account itself has been set up by then; LoadSections has shown the popup.
bool TakeAccount(const JSONObject& answer) {
  const auto account = CloudStorageUserAccountInfo::Read(answer);
  The<Account>().Setup(account);
  if (!LoadSections(account.userData)) return false;
  Balances::Take(account.virtualCurrency, std::nullopt, false);
  The<EventManager>().CheckEvents(true);
  // Who stands in his house sees its new record.
  auto* shown = GameManagerScript::S();
  // Looked up only after LoadSections, because LoadHouses replaces the houses and an earlier
  // pointer would bring the old record to the screen.
  const HousePtr house = Place::CurrentCityHouse();
  if (shown && IsInOwnHouse() && !Place::IsInSharedHouse() && house && !house->IsEmptySlot())
    shown->UpdateHouseData(house, false);
  return true;
}

}  // namespace

// Needs the user data that SetupAccountInfo put aside. False ends BecomeReady before setupComplete
// is set.
bool ManagerScript::LoadProfile() {
  if (!CloudStorageDataManager::serverLoggedIn || !LoadSections(running_->loginUserData)) return false;
  // These read the same login data outside the table of sections, so a failure here is not caught
  // by LoadSections but ends in StartUp.
  The<PersistentDailyMissionManager>().ParseServerJSON(running_->loginUserData);
  The<AnchoredPropSystem>().SetupAvailableProps(running_->loginUserData);
  The<PrimeManager>().SetupAvailableProps(running_->loginUserData);
  if (running_->loginUserData.Has(Photoframer::TasteMakerFrameKey))
    The<Photoframer>().Initialize(running_->loginUserData);

  auto* hud = ManagerUIScript::S();
  bool isNewVersion = The<ProfileManager>().profile.lastAppVersion != AppVersion::CurrentAppVersion();
  if (hud && isNewVersion) hud->ResetAppRatingPrompt();

  The<GiftManager>().GetDailyGifts();
  The<EventManager>().CheckEvents(true);
  The<EventManager>().GetAllGlobalLeaderboards();
  The<VotingManager>().GetVotingHouses();
  The<VotingManager>().GetSubmittedHouses();
  The<SharedHouseManager>().Initialize();
  The<GuildManager>().Initialize(running_->loginUserData);
  Balances::Take(running_->loginVirtualCurrencyData, std::nullopt, false);
  // Nothing below may read the login data any more, so each new reader belongs above this line.
  running_->loginUserData = {};
  running_->loginVirtualCurrencyData = {};
  // Set only after a full load, so a changed account is never laid over a login that failed here.
  takeChangedAccount = TakeAccount;
  // The answer comes later through a callback. Until then the clock runs on from the last login.
  GetCurrentServerTime();
  CheckStartupActions();
  if (!hud) return true;
  // GotoCity waits by itself until the game is starting, so it can be launched this early.
  if (!hud->isCityLoaded) StartTask(GotoCity());
  hud->isProfileLoaded = true;
  return true;
}

}  // namespace casmora
