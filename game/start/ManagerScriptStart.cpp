// From the finished login to a game that is ready to be played.
#include "backend/CloudStorageDataManager.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/LoginManager.h"
#include "core/AppVersion.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GamePhase.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/LocalPrefsUtil.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Account.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AssetManager.h"
#include "hub/Atlas.h"
#include "hub/ContentTables.h"
#include "hub/PlayerProgress.h"
#include "hub/QualityManager.h"
#include "hub/TitleData.h"
#include "hub/TitleTables.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/NewsFeed.h"
#include "liveops/NotificationManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/MissionManager.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "selling/AppraiseManager.h"
#include "selling/CMAvatarGenerator.h"
#include "showcase/EventManager.h"
#include "start/ManagerScript.h"
#include "start/ManagerScriptRunning.h"
#include "store/AdvertisementManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/StoreOfferManager.h"
#include "store/TransactionManager.h"
#include "tutorial/ingame/IG_MS_LastCityLegacy.h"
#include "ui/Dialogs.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"
#include "ui/hud/Trips.h"

namespace casmora {
namespace {

constexpr const char* kHashCheck = "hashcheck";

// A gift of the winter can be taken until then.
constexpr uint64_t kWinterEnds = 1'672'790'400'000;
// Each time is the lead before kWinterEnds at which the reminder is due.
constexpr std::pair<NotificationID, uint64_t> kWinterReminders[] = {
    {NotificationID::WinterSwatchReminder, 7 * GameConstants::DayMS},
    {NotificationID::WinterSwatchFinalReminder, 2 * GameConstants::DayMS}};

// What is no version number is needed by nobody, and below every one that is.
bool IsBelow(std::string_view version, std::string_view needed) {
  // Equal versions are not below one another, so a game at exactly the needed version may go on.
  auto own = AppVersion::Parse(version), other = AppVersion::Parse(needed);
  return other && (!own || *own < *other);
}

// Polled while waiting, so a loader that does not exist yet simply counts as content that is not
// here.
bool IsContentHere() {
  const auto* loader = AssetBundleLoader::S();
  return loader && loader->IsContentDownloaded(AssetBundleLoader::ContentType::Default);
}

// Asked twice by CheckStartupActions: when the bonus is queued and again when its turn comes.
bool HasLoginBonus() {
  const LoginBonusManager& bonus = The<LoginBonusManager>();
  return bonus.NewUnlockedRewardExists(bonus.activeLoginBonusType);
}

}  // namespace

// Whatever is wrong with the server's data, the player learns of it and can try again.
Task ManagerScript::StartUp() {
  // Exceptions from the awaited task surface here too, which is why CheckContent can just throw
  // and leave the dialog to this place.
  try {
    if (GameUtility::InBuildTool()) {
      co_await BecomeTool();
    } else {
      co_await BecomeReady();
    }
  } catch (const std::exception& error) {
    log::Error("The game can't start: {}", error.what());
    StopWithRestartDialog();
  }
}

// Designers need the content, and neither a player nor his server.
Task ManagerScript::BecomeTool() {
  // The same wait as for players, but no login comes before it and no check of the content after
  // it.
  co_await Until(IsContentHere);
  TakeBundles();
  The<GamePhase>().setupComplete = true;
}

// Each wait stands before the first step that needs its outcome: the login before the account, the
// content before the bundles, the texts before the languages. An early end leaves setupComplete as
// it was.
Task ManagerScript::BecomeReady() {
  log::Info("Managerscript Start");
  QualityManager::DetermineAndSetQualityLevel();
  The<AdvertisementManager>().Init();
  AnalyticsManager::Init();
  if (auto* hud = ManagerUIScript::S()) hud->StartInitalLoading();

  // The manager may not exist yet when the first look is taken, hence the test of the pointer.
  co_await Until([] { return LoginManager::S() && LoginManager::S()->LoginDone(); });
  AnalyticsManager::PlayerLogin("127.0.0.1");
  // Comes before LoadProfile, which reads the user data and currency that are put aside here.
  SetupAccountInfo(LoginManager::S()->accountInfo);
  // The raw title data must be in place before the tables are set up, and before IsAppOutdated and
  // ReadAdRushTable look into it.
  The<TitleTables>().titleData = LoginManager::S()->titleData;
  The<TitleTables>().houseProgressionRoadGeneralInfo = LoginManager::S()->houseProgressionRoadGeneralInfo;
  The<TitleTables>().Setup();
  if (!LoadProfile()) co_return;
  The<TransactionManager>().GetStoreItems();

  log::Info("Start check app version");
  co_await Until([] { return CloudStorageDataManager::serverLoggedIn; });
  // Asked before the wait for the content, so that an outdated game is stopped without waiting for
  // a download it can't use.
  if (IsAppOutdated()) {
    StopWithUpdateDialog();
    co_return;
  }
  ReadAdRushTable();

  co_await Until(IsContentHere);
  // TakeContent also reads the skill tree and staging props, so it relies on LoadProfile having
  // succeeded.
  TakeContent();
  CheckContent();
  // SetupLanguages uses the text manager without testing for it, so this wait is its precondition.
  co_await Until([] { return GameTextManager::Instance() && GameTextManager::Instance()->TextLoaded(); });
  SetupLanguages();
  The<ProfileManager>().SetLevel();
  The<MissionManager>().Setup();
  The<AppraiseManager>().Setup();
  // Set last, when the levels, missions and appraisals have been set up as well.
  The<GamePhase>().setupComplete = true;
}

// Needs a LoginManager that is done, since it writes the ids back into it.
void ManagerScript::SetupAccountInfo(const CloudStorageUserAccountInfo& info) {
  LoginManager& login = *LoginManager::S();
  The<Account>().Setup(info);
  login.SetPlayerID(info.PlayerId);
  login.SetFacebookID(info.FacebookId);
  The<ProfileManager>().profile.lastLogin = info.lastLogin;
  // Stands in until GetCurrentServerTimeCallback brings the server's own time.
  The<ServerTime>().currentTime = info.lastLogin;  // the device's clock may be wrong
  // A token of nothing but blanks counts as none: it is neither stored nor confirmed.
  if (!Trim(info.AccountToken).empty()) {
    login.SetAccountToken(info.AccountToken);
    KeyChainBinding::AddAccountToken(info.PlayerId, info.AccountToken);
    CloudStorageDataManager::ConfirmAccountToken(info.AccountToken);
  }
  if (login.IsConnectedToFacebook()) {
    The<EventManager>().GetFriendsLeaderboard(CloudStorageDataManager::SocialAccount().Text("token"));
  }
  // Kept for LoadProfile, which empties both when it has finished with them.
  running_->loginUserData = info.userData;
  running_->loginVirtualCurrencyData = info.virtualCurrency;
  The<StoreOfferManager>().SetNewAddedTimeOffers(info.newAddedTimeOffers);
  The<NewsFeed>().ShowWhenNew(info.feedTimestamp);
  ShowSeasonalColors(info.seasonalColors);
}

// The reminders are scheduled once and then remembered in the local preferences, while the popups
// are queued at every call.
void ManagerScript::ShowSeasonalColors(const std::vector<JSONObject>& colors) {
  auto* notifications = NotificationManager::Instance();
  constexpr LocalPrefsType kReminded = LocalPrefsType::STATE_WINTER_SWATCH_NOTIFICATION_SET;
  if (notifications && !colors.empty() && GameClock::Now() < kWinterEnds &&
      !LocalPrefsUtil::GetBool(kReminded)) {
    for (const auto& [id, lead] : kWinterReminders) {
      // With three days left, the reminder of seven days is skipped and the one of two days comes
      // in one day. The test also keeps the unsigned subtraction below from wrapping round.
      if (GameClock::Now() + lead < kWinterEnds)
        notifications->ScheduleLocalNotification(id, kWinterEnds - GameClock::Now() - lead);
    }
    // Set only where a notification manager exists; without one, the next login tries again.
    LocalPrefsUtil::SetBool(kReminded, true);
  }

  constexpr int kSquadEventColor = 7;
  for (const JSONObject& color : colors) {
    bool isSquadEvent = color.Get<int>("colorIndex") == kSquadEventColor;
    // The popup opens later, when the list may be gone, so the action carries its own copy of the
    // color.
    HudNews::Enqueue([=] { Hud::ShowSeasonalColorPopup(color, isSquadEvent); });
  }
}

// Being below either of the two versions is enough. TakeUnpause asks again after it has written
// new title data, so the needed version is read afresh at each call.
bool ManagerScript::IsAppOutdated() const {
  std::string needed = ReadTitleDataText("CurrentAppVersion"),
              lastUpdate = LoginManager::S()->LastServerUpdate();
  log::Info("Checking parsed versions {} < {}", AppVersion::CurrentAppVersion(), needed);
  for (const std::string& version : {needed, lastUpdate}) {
    if (!IsBelow(AppVersion::CurrentAppVersion(), version)) continue;
    log::Error("App needs updating: {} < {}", AppVersion::CurrentAppVersion(), version);
    return true;
  }
  return false;
}

void ManagerScript::ReadAdRushTable() {
  // When two rows name the same city, the later one wins.
  for (const JSONObject& row : ReadTitleData("AdsRushTime").Objects("AdsRushTime")) {
    The<RenovationManager>().tableAdRushRenovation[row.Get<int>("city")] = row.Get<int>("time");
  }
}

void ManagerScript::TakeBundles() {
  // The catalogue releases some bundles while it reads them.
  const std::vector<BundlePtr> bundles = AssetBundleLoader::S()->AssetBundles();
  // The slot is the position in the copied list, which stays the same whatever the loader releases
  // meanwhile.
  for (size_t slot = 0; slot < bundles.size(); ++slot)
    The<AssetManager>().ProcessAssetBundle(bundles[slot], slot);
}

// The bundles go first, so that the steps after them find the content processed.
void ManagerScript::TakeContent() {
  TakeBundles();
  The<Account>().newSkillColors = NewSkillColorData::ReadFromLocalPrefs(
      {The<ProfileManager>().skillTree, The<ProfileManager>().stagingProps});
  The<AnchoredPropSystem>().Initialize();
  The<CMAvatarGenerator>().Setup();
  The<ProfileManager>().UpdateHighestSkillTierUnlocked();
}

// Reports by throwing only, and StartUp turns that into the restart dialog. It begins with what is
// needed to enter a city and ends with the hash of each loaded bundle.
void ManagerScript::CheckContent() const {
  if (Atlas::Cities().empty() || Atlas::Neighborhoods().empty() || !SceneLoader::Exists("Neighborhood")) {
    throw std::runtime_error("There is no city to begin in!");
  }
  const auto& check = The<ContentTables>().hashCheck;
  if (!check) throw std::runtime_error("No hashcheck file found!");
  log::Info("Hashcheck version: {}", check->version);
  std::string needed = ReadTitleDataText("CurrentVersion");
  // Only an older file stops the game. With 1.5 needed, 1.4 throws, while 1.6 passes although it
  // differs.
  if (IsBelow(check->version, needed)) {
    throw std::runtime_error(
        fmt::format("Hashcheck bundle out of date {}(Server) != {}(Bundle)", needed, check->version));
  }
  const AssetBundleLoader& loader = *AssetBundleLoader::S();
  for (const BundlePtr& bundle : loader.AssetBundles()) {
    // An empty entry has no name to look up, and the hashcheck bundle is left out of the
    // comparison.
    if (!bundle || bundle->Name() == kHashCheck) continue;
    auto expected = check->bundleHashDictionary.find(bundle->Name());
    // The loop goes by what is loaded: each such bundle must be listed, but a listed one that is
    // not loaded is not looked for.
    if (expected == check->bundleHashDictionary.end()) {
      throw std::runtime_error(fmt::format("Could not find bundle: {} for hash check", bundle->Name()));
    }
    // A loaded bundle without a recorded hash makes at() throw, which ends in the same dialog as a
    // wrong hash.
    const std::string& hash = loader.HashValues().at(bundle->Name());
    if (expected->second != hash) {
      throw std::runtime_error(
          fmt::format("Hash {} != {} for bundle: {}", expected->second, hash, bundle->Name()));
    }
  }
}

// The list is emptied first, so a second call does not double the entries.
void ManagerScript::SetupLanguages() {
  GameTextManager& texts = *GameTextManager::Instance();
  texts.supportedLanguages.clear();
  if (The<TitleTables>().titleData.contains("LanguageLocalization")) {
    JSONObject languages = ReadTitleData("LanguageLocalization");
    for (const std::string& name : languages.Names())
      texts.supportedLanguages.emplace_back(name, languages.Text(name));
    return;
  }
  log::Warning("Languages missing from title data.");
  texts.supportedLanguages.emplace_back(texts.language, texts.language);
  // The player's language alone would leave no other choice: \"French\" gives French and English.
  // The comparison ignores case, so \"ENGLISH\" gives a single entry.
  if (ToLower(texts.language) != "english") texts.supportedLanguages.emplace_back("English", "English");
}

void ManagerScript::StopWithUpdateDialog() {
  Dialogs::ShowDialog(DialogType::Error, GameText("newUpdate_body"), GuidePanelAdditionalAction::update);
  StopAllTasks();
}

void ManagerScript::StopWithRestartDialog() {
  Dialogs::ShowDialog(DialogType::Error, GameText("serversUpdating") + "|" + GameText("maintenance_header"),
                      GuidePanelAdditionalAction::restart);
  StopAllTasks();
}

// What the player must see first, one after the other, and then the news.
void ManagerScript::CheckStartupActions() {
  // The actions are only queued here, in the order in which they shall be seen. Without a HUD
  // there is nothing to show them.
  auto* hud = ManagerUIScript::S();
  if (!hud) return;
  auto show = [](std::function<void()> action) { Hud::EnqueueAction(std::move(action), false); };
  if (The<Account>().userName.empty()) show([hud] { hud->ShowPlayerNameSubmitPanel(); });
  if (The<Account>().avatarName.empty()) show([] { Hud::ShowPopup("UI/AvatarPicker"); });
  const CustomerSupportGift& support = The<ProfileManager>().profile.customerSupportGift;
  // A gift may be a message without rewards or rewards without a message; either is worth showing.
  if (!support.rewards.empty() || !support.message.empty()) show([hud] { hud->ShowCustomerSupportGift(); });
  if (The<Account>().isSeasonEnded && PlayerProgress::HouseLvl() > 0)
    show([] { Hud::Show(Announcement::Type::progressionRoadSeasonEnd); });  // the server tells it once
  The<RavurerManager>().TellLastOrder();
  The<StoreOfferManager>().ShowFirstTimeOffers();
  if (!HasLoginBonus() || !Hud::Exists(HudMenu::LoginBonus)) return;
  // The bonus may have been taken while the action was queued, so it is checked again. If none is
  // left, the turn is ended without opening the menu.
  auto showBonus = [] {
    HasLoginBonus() ? Hud::Toggle(HudMenu::LoginBonus, true) : Hud::SetDoingAction(false);
  };
  // A newcomer's first day begins with it.
  The<Account>().userName.empty() ? show(showBonus) : HudNews::Enqueue(showBonus);
}

// Turns the player's level into a row of the progression table, and that row's neighborhood into
// the city to open.
Task ManagerScript::GotoCity() {
  co_await Until([this] { return The<GamePhase>().starting; });
  int highest = static_cast<int>(Atlas::Cities().size()) - 1;
  // With five cities the highest row is 4, so a level of 6 gives 4, or 3 while the milestone is
  // ready.
  int latest = std::min(PlayerProgress::HouseLvlClamped(), highest) -
               (IG_MS_LastCityLegacy::IsMilestoneReady() ? 1 : 0);
  // Level 0 with a ready milestone gives -1, and so does a level of 0 or more when there are no
  // cities; both end at row 0.
  size_t row = static_cast<size_t>(std::max(latest, 0));
  int level = The<ProfileManager>().tableProgression.at(row).neighborhood;
  // Stays 0 when no city has the wanted level. Levels count from one and cities from zero, so
  // level 3 opens city 2.
  int city = 0;
  for (const auto& [name, entry] : Atlas::Cities()) {
    if (entry.level == level) city = level - 1;
  }
  Hud::GotoNeighborhood(city, false);
}

}  // namespace casmora
