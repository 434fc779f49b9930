// What the player has saved, as the login brings it.
#include "backend/operations/Account.h"
#include "data/Lists.h"
#include "data/MissionProgress.h"
#include "hub/Account.h"
#include "hub/Balances.h"
#include "hub/ManagerScriptRunning.h"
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
#include "store/AnchoredPropSystem.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"

namespace casmora {
namespace {

using GameConstants::ErrorCode;

// Each member of the section is one tier under its own name; a section without members gives an
// empty map.
template <typename Info>
std::map<std::string, Info> ReadTiers(const JSONObject& section) {
  std::map<std::string, Info> tiers;
  for (const std::string& name : section.Names()) tiers[name] = ReadRecord<Info>(section.Object(name));
  return tiers;
}

// Parsed into a local first, so a broken section leaves the old profile in place. After the move
// the stored profile is read, as the local one has been emptied into it.
bool LoadProfileSection(ManagerScript& hub, const JSONObject& section) {
  auto profile = Profile::Parse(section.ToText());
  if (!profile) return false;
  hub.profileManager->profile = std::move(*profile);
  const Profile& loaded = hub.profileManager->profile;
  hub.loginBonusManager->SetupUserData(loaded.loginBonus);
  // The hub's clocks follow from the save: a last collection at 1,000,000 puts the next growth at
  // 1,010,000. The rollover is reckoned from the last refresh and not from now, so the server's
  // time can show that one was missed.
  hub.lastCollection = loaded.lastCollectionTime;
  hub.lastCollectionSurplus = loaded.lastCollectionSurplus;
  hub.refreshCollection = hub.lastCollection + ManagerScript::REFRESH_COLLECTION_TIME_10S * 10000;
  hub.lastOpenHouseRefresh = loaded.lastOpenHouseRefresh;
  hub.timeNextRollover = hub.NextRollover(loaded.lastOpenHouseRefresh);
  if (auto* hud = ManagerUIScript::S())
    hud->HideAchievementNotification(!hub.achievementManager->HasUnclaimed());
  if (auto* lessons = InGameTutorialMainManager::S()) lessons->CheckProgress();
  return true;
}

bool LoadHouses(ManagerScript& hub, const JSONObject& section) {
  auto houses = HouseData::Parse(section.ToText());
  if (houses) hub.houseManager->houseData = std::move(*houses);
  return houses.has_value();
}

// Unlike the two loaders above, this one replaces the old state on failure too, with empty
// progress, and then reports false.
bool LoadMissions(ManagerScript& hub, const JSONObject& section) {
  auto progress = TryReadRecord<MissionProgress>(section, "MissionProgress");
  hub.missionManager->missionProgress = progress.value_or(MissionProgress());
  return progress.has_value();
}

// The result is true whatever was read, so trouble in here can reach LoadProfile only as an
// exception.
bool LoadHouseRoad(ManagerScript& hub, const JSONObject& section) {
  hub.account->houseProgressionRoadUserData =
      ReadTiers<HouseProgressionRoadUserTierInfo>(section.Object("houseProgressionRoad"));
  hub.account->houseProgressionRoadUserGeneralInfo =
      ReadRecord<HouseProgressionRoadUserGeneralInfo>(section.Object("generalInfo"));
  return true;
}

// The tiers lie directly in this section, while the house road keeps them one level down, beside
// its general info.
bool LoadCityRoad(ManagerScript& hub, const JSONObject& section) {
  hub.account->cityUnlockProgressionUserData = ReadTiers<CityUnlockProgressionUserTierInfo>(section);
  return true;
}

bool LoadSoldHouses(ManagerScript& hub, const JSONObject& section) {
  hub.profileManager->soldList = ReadRecord<ListVector2>(section).list;
  return true;
}

bool LoadItems(ManagerScript& hub, const JSONObject& section) {
  hub.powerUpManager->UpdatePowerUpListsInManager(section);
  hub.anchoredPropSystem->SetupOwnedProps(section);
  return true;
}

// A loader reports a broken section by returning false or by throwing a std::exception. Lambdas
// fit in the table as long as they capture nothing, because load is a plain function pointer.
struct Section {
  const char* name;
  bool (*load)(ManagerScript&, const JSONObject&);
  ErrorCode code;      // of the dialog when it can't be read
  const char* broken;  // for the log
};

// In the order in which they build on each other.
const Section kSections[] = {
    {"profile", LoadProfileSection, ErrorCode::E16, "Profile"},
    {"houseData", LoadHouses, ErrorCode::E17, "Save state"},
    {"missionProgress", LoadMissions, ErrorCode::E18, "Mission progress"},
    {"skillTree", [](auto& hub, const auto& section) { return hub.profileManager->SetupSkillTree(section); },
     ErrorCode::E19, "Skill tree"},
    {"stagingProps",
     [](auto& hub, const auto& section) { return hub.profileManager->SetupStagingProps(section); },
     ErrorCode::E11, "Staging props"},
    {"houseProgressionRoad", LoadHouseRoad, ErrorCode::E15, "House progression road"},
    {"cityUnlockProgression", LoadCityRoad, ErrorCode::E13, "City unlock progression"},
    {"soldList", LoadSoldHouses, ErrorCode::E16, "Sold list"},
    {"items", LoadItems, ErrorCode::E16, "Items"},
    {"hintsSystem",
     [](auto& hub, const auto& section) {
       hub.hintManager->UpdateHintListInManager(section);
       return true;
     },
     ErrorCode::E16, "Hints"},
    {"store",
     [](auto& hub, const auto& section) {
       hub.storeOfferManager->SetupStoreData(section);
       return true;
     },
     ErrorCode::E16, "Store"},
    {"voteData",
     [](auto& hub, const auto& section) {
       hub.votingManager->SetupVoteData(section);
       return true;
     },
     ErrorCode::E16, "Vote data"},
    {"miniGameData",
     [](auto& hub, const auto& section) {
       hub.miniGamesManager->SetupMiniGamesData(section);
       return true;
     },
     ErrorCode::E16, "Mini-game data"},
};

}  // namespace

// Goes in three stages: the sections one by one, then the managers that read the whole answer,
// then the requests to the server and the way into the city. A broken section ends it before the
// later stages begin.
bool ManagerScript::LoadProfile() {
  if (!CloudStorageDataManager::serverLoggedIn) return false;
  for (const Section& section : kSections) {
    // A missing section is no error; what it would have filled stays as it is.
    if (!running_->loginUserData.Has(section.name)) continue;
    bool isRead = false;
    std::string reason;
    try {
      // A throw leaves isRead false and brings a reason for the log; a loader that returns false
      // leaves the reason empty.
      isRead = section.load(*this, running_->loginUserData.Object(section.name));
    } catch (const std::exception& error) {
      reason = error.what();
    }
    if (isRead) continue;
    // Playing on with half a save would overwrite the whole one.
    log::Error("{} retrieved was corrupted!\n{}", section.broken, reason);
    DialogManager::S()->ShowDisconnectPopup(section.code, "", "unreadable");
    return false;
  }
  // These take the whole answer instead of a section. The owned props from "items" have been set
  // up by now, before the available ones.
  persistentDailyMissionManager->ParseServerJSON(running_->loginUserData);
  anchoredPropSystem->SetupAvailableProps(running_->loginUserData);
  primeManager->SetupAvailableProps(running_->loginUserData);
  if (running_->loginUserData.Has(Photoframer::TasteMakerFrameKey))
    photoframer->Initialize(running_->loginUserData);

  auto* hud = ManagerUIScript::S();
  // Known only after the profile section is loaded, which brings lastAppVersion. Any difference
  // counts, an older version as well.
  bool isNewVersion = profileManager->profile.lastAppVersion != CurrentAppVersion();
  if (hud && isNewVersion) hud->ResetAppRatingPrompt();

  giftManager->GetDailyGifts();
  eventManager->CheckEvents(true);
  eventManager->GetAllGlobalLeaderboards();
  votingManager->GetVotingHouses();
  votingManager->GetSubmittedHouses();
  sharedHouseManager->Initialize();
  guildManager->Initialize(running_->loginUserData);
  balances->Take(running_->loginVirtualCurrencyData, std::nullopt, false);
  // Emptied after guildManager and balances, the last to read them. Another call without a new
  // login answer would find no section and run no loader.
  running_->loginUserData = {};
  running_->loginVirtualCurrencyData = {};
  // The answer compares the rollover time taken from the save with the server's, and rolls over if
  // they differ.
  GetCurrentServerTime();
  CheckStartupActions();
  // The save counts as loaded without a HUD too; the trip to the city and the loaded mark need
  // one.
  if (!hud) return true;
  if (!hud->isCityLoaded) StartTask(GotoCity());
  hud->isProfileLoaded = true;
  return true;
}

}  // namespace casmora
