/*
 * Takes a player from the start of the program to a finished login, and keeps his identity in
 * memory and in the preferences, with a copy in the key chain. Road is the main path: games
 * account, device login, session token, title data, and then loginDone_, which the game texts and
 * IsSignedIn go by. Linking another account later ends in RestartGame, so that the game is loaded
 * again. Progress is answered from the loaded profile, or before that from what TakeProgress
 * noted. The functions at the end serve callers who know nothing of the component.
 */
#include "backend/LoginManager.h"

#include "backend/CMServerClient.h"
#include "backend/CallFailed.h"
#include "backend/CloudStorageDataManager.h"
#include "backend/GamesServiceSignIn.h"
#include "backend/SignedIn.h"
#include "backend/StoreFileLocally.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/GameQueries.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "engine/platform/Outside.h"
#include "engine/storage/Preferences.h"
#include "hub/Account.h"
#include "hub/LoadingSceneScript.h"
#include "hub/PlayerRecords.h"
#include "liveops/AnalyticsManager.h"
#include "squads/Squad.h"
#include "store/PrimeManager.h"
#include "store/SignInBehavior.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

constexpr float kGamesServiceAnswers = 1;  // seconds until it is asked again
// A report that gets no answer must not hold up the restart for longer than this.
constexpr float kLinkReportTakes = 3;      // at most, before the restart
constexpr const char* kLinkReported = "FacebookDeepLinkFirstTime";

// Set by the first component to be created. Callbacks that do not hold the component test it
// before use.
Ref<LoginManager> instance;

// An unlinked account is stored as "0", one character long, so it fails this test, as an empty id
// does.
bool IsLinked(const std::string& id) {
  return id.size() > 2;
}

// Memory and preferences change together here, so the next start finds the same value.
void Keep(std::string& field, const std::string& value, LocalPrefsType preference) {
  field = value;
  LocalPrefsUtil::SetString(preference, value);
}

// The texts come over the same way as everything else.
void ProvideTexts() {
  GameTextSource& source = GameTextSource::Get();
  // Texts count as ready to be asked for only after the title data has been taken, and not while
  // there is no manager.
  source.isReady = [] { return instance && instance->LoginDone(); };
  source.request = [](const std::string& language, bool forceGet, GameTextSource::Receive receive) {
    CloudStorageDataManager::GetGameText(language, forceGet, receive);
  };
  source.readKept = [](const std::string& version) {
    StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(StoreFileLocally::InfoType::GameText, version);
  };
  source.keep = [](const std::string& version, const JSONObject& gameText) {
    StoreFileLocally::WriteInfoToLocalAndStoreInVariable(gameText, StoreFileLocally::InfoType::GameText,
                                                         version);
  };
}

}  // namespace

DESCRIBE(LoginManager) {}

LoginManager* LoginManager::S() {
  return instance.Get();
}

void LoginManager::OnCreate() {
  // The first manager outlives scene changes, so a second one removes its own object and leaves
  // the shared state alone.
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
  // These are asked through the instance at each call, so they follow every change of id and give
  // an empty text without a manager.
  GameQueries::Get().playerId = [] { return instance ? instance->playerId_ : ""; };
  GameQueries::Get().playerCode = [] { return instance ? instance->playerCode_ : ""; };
  ProvideTexts();
}

void LoginManager::OnStart() {
  CloudStorageDataManager::Init();
  StartTask(Road());
}

// Each wait guards the step after it, so the order matters. SignInGames returns here as soon as
// the service has answered, whether or not the player was signed in, because loginDone_ is still
// false.
Task LoginManager::Road() {
  GamesServiceSignIn::Initialize();
  bool wantsGames = LocalPrefsUtil::GetBool(LocalPrefsType::LOGGED_IN_GOOGLE, true);
  if (wantsGames) co_await SignInGames(false);

  CloudStorageDataManager::LoginWithIOSDevice([] { CloudStorageDataManager::RefreshToken(); });
  co_await Until([] { return CMServerClient::Instance() && CMServerClient::Instance()->GotSessionToken(); });
  // Nothing below checks that accountInfo has been filled; Road goes on when serverLoggedIn is
  // set.
  CloudStorageDataManager::GetAccountInformation(
      WhileAlive(this, [this](const CloudStorageUserAccountInfo& info) { accountInfo = info; }));
  co_await Until([] { return CloudStorageDataManager::serverLoggedIn; });
  // If this fails, callFailed is raised and loginDone_ stays false, so Road remains at the wait
  // below.
  CloudStorageDataManager::GetTitleData(
      WhileAlive(this, [this](const std::map<std::string, std::string>& data) { TakeTitleData(data); }),
      [](const std::string&) {
        callFailed.Raise({GameConstants::ErrorCode::E12, "CONNECTION"});
      });
  co_await Until([this] { return loginDone_; });
  ReportDeferredLink();
}

void LoginManager::TakeTitleData(const std::map<std::string, std::string>& data) {
  auto text = [&](const char* key) {
    auto entry = data.find(key);
    return entry == data.end() ? std::string() : entry->second;
  };
  // A missing, unreadable, zero or negative entry counts as no setting and leaves the present
  // number: "12" sets 12, "abc" becomes 0 and changes nothing.
  int houses = ParseNumber<int>(text("HousesForAssetBundles")).value_or(0);
  if (houses > 0) numHousesFlippedToDownloadAssetBundle = houses;
  std::string maintenance = text("Maintenance");
  // Returning before loginDone_ is set keeps the game waiting during maintenance; the dialog
  // offers the restart.
  if (!maintenance.empty()) {
    log::Error("Server is undergoing planned maintenance");
    Dialogs::ShowDialog(DialogType::Maintenance, maintenance, GuidePanelAdditionalAction::restart);
    return;
  }
  // The data must be in place before loginDone_ turns true, since others start to read it then.
  titleData = data;
  loginDone_ = true;
}

// Which link brought the player to the game is told once.
void LoginManager::ReportDeferredLink() {
  if (Preferences::Has(kLinkReported)) return;
  Outside::Ask(
      Service::DeferredLink, {},
      [](const JSONObject& answer) {
        // Marked only when the answer arrives; a start that ends before that asks again the next
        // time.
        Preferences::SetInt(kLinkReported, 1);
        AnalyticsManager::SendNamedEvent("Core_Gameplay/setFacebookDeferredDeepLink",
                                         {{"deferredDeepLink", answer.Text("address")}});
      },
      this);
}

// ---- Who the player is

void LoginManager::SetPlayerID(const std::string& id) {
  // Guild and colour state belong to the former player and go when a known id gives way to another
  // or to none. Setting the first id, or the same one again, keeps them.
  if (!playerId_.empty() && playerId_ != id) {
    LocalPrefsUtil::DeleteKey(LocalPrefsType::GUILD_ID);
    LocalPrefsUtil::DeleteKey(LocalPrefsType::STATE_NEW_COLORS);
  }
  Keep(playerId_, id, LocalPrefsType::PLAYER_ID);
  // The key chain is filled only while it holds no player, so another id set later does not
  // replace the one kept there. The token stored with it is the one known at this moment.
  if (!id.empty() && KeyChainBinding::Get().playerId.empty()) KeyChainBinding::Set({id, accountToken_});
}

void LoginManager::SetPlayerCode(const std::string& code) {
  Keep(playerCode_, code, LocalPrefsType::PLAYER_CODE);
}
void LoginManager::SetFacebookID(const std::string& id) {
  Keep(facebookId_, id, LocalPrefsType::FACEBOOK_ID);
}
void LoginManager::SetAppleID(const std::string& id) {
  Keep(appleId_, id, LocalPrefsType::APPLE_ID);
}
void LoginManager::SetAccountToken(const std::string& token) {
  Keep(accountToken_, token, LocalPrefsType::ACCOUNT_TOKEN);
}

// Does nothing when both id and token are known. Otherwise the preferences come first, and the key
// chain is used only if they lack the id or the token.
void LoginManager::RestoreIdentity() {
  if (!playerId_.empty() && !accountToken_.empty()) return;
  bool hasPlayer = LocalPrefsUtil::HasKey(LocalPrefsType::PLAYER_ID);
  if (hasPlayer) SetPlayerID(LocalPrefsUtil::GetString(LocalPrefsType::PLAYER_ID));
  if (hasPlayer && LocalPrefsUtil::HasKey(LocalPrefsType::ACCOUNT_TOKEN)) {
    return SetAccountToken(LocalPrefsUtil::GetString(LocalPrefsType::ACCOUNT_TOKEN));
  }
  KeyChainBinding::Identity kept = KeyChainBinding::Get();
  if (kept.playerId.empty()) return;
  log::Info("Retrieving PlayerID and AccountToken from key chain");
  // This replaces an id just read from the preferences, so that id and token come from the same
  // place.
  SetPlayerID(kept.playerId);
  if (!kept.accountToken.empty()) SetAccountToken(kept.accountToken);
}

void LoginManager::ForgetIdentity() {
  // A player whom the server has forgotten must not come back with the next installation.
  if (KeyChainBinding::Get().playerId == playerId_) KeyChainBinding::Delete();
  SetPlayerID("");
  SetPlayerCode("");
  SetFacebookID("0");
  SetAppleID("0");
  SetAccountToken("");
}

// The stored id alone is not enough; the social account must have at least one entry as well.
bool LoginManager::IsConnectedToFacebook() const {
  return IsLinked(facebookId_) && CloudStorageDataManager::SocialAccount().Count() > 0;
}

bool LoginManager::IsConnectedToApple() const {
  return LocalPrefsUtil::GetBool(LocalPrefsType::LOGGED_IN_APPLE) && IsLinked(appleId_);
}

// The preference says that he wants the games account, the save data that the service has given
// something for him.
bool LoginManager::IsConnectedToGoogle() const {
  return LocalPrefsUtil::GetBool(LocalPrefsType::LOGGED_IN_GOOGLE) &&
         !GamesServiceSignIn::GetSaveData().empty();
}

// ---- How far he is

const Profile* LoginManager::LoadedProfile() const {
  return GameRuns() && Hud::IsProfileLoaded() ? &PlayerProfile() : nullptr;
}

// Reads the server's user data before there is a Profile object. An empty guildId means that he is
// in no guild.
void LoginManager::TakeProgress(const JSONObject& userData) {
  JSONObject profile = userData.Object("profile");
  numHousesFlipped_ = profile.Get<int>("numHousesFlipped");
  houseLvl_ = profile.Get<int>("houseLvl");
  lastServerUpdate_ = profile.Text("lastServerUpdate");
  JSONObject squad = userData.Object("guildInfo").Object("guildData").Object("settings");
  isInGuild_ = !squad.Text("guildId").empty();
}

int LoginManager::NumHousesFlipped() const {
  const Profile* profile = LoadedProfile();
  return profile ? profile->numHousesFlipped : numHousesFlipped_;
}

int LoginManager::HouseLvl() const {
  const Profile* profile = LoadedProfile();
  return profile ? profile->houseLvl : houseLvl_;
}

bool LoginManager::IsInGuild() const {
  return LoadedProfile() ? PlayerSquad().isInGuild : isInGuild_;
}

std::string LoginManager::LastServerUpdate() const {
  const Profile* profile = LoadedProfile();
  return profile ? profile->lastServerUpdate : lastServerUpdate_;
}

// ---- Other accounts, and starting again

Task LoginManager::SignInGames(bool forcePrompt) {
  GamesServiceSignIn::SignIn(forcePrompt);
  while (!GamesServiceSignIn::GotResponse()) {
    // Asked at second 10, it asks again soon after second 11 and goes on until an answer comes.
    // The repeats pass false, so a forced prompt is requested only once.
    double askAgain = Clock::UnscaledSeconds() + kGamesServiceAnswers;
    co_await Until([&] { return GamesServiceSignIn::GotResponse() || Clock::UnscaledSeconds() > askAgain; });
    if (!GamesServiceSignIn::GotResponse()) GamesServiceSignIn::SignIn(false);
  }
  if (!loginDone_) co_return;
  // The player asked for it while he plays: his games account decides who he is from now on.
  if (!IsConnectedToGoogle()) {
    Dialogs::ShowDialog(DialogType::Error, GameText("googleLoginFailed_body"));
    co_return;
  }
  // With PLAYER_ID gone from the preferences, RestoreIdentity has to go by the key chain when it
  // looks there, which is also where the id asked about below comes from.
  auto open = [this] {
    Hud::ToggleBlocker(true, true, false);
    for (auto key : {LocalPrefsType::PLAYER_ID, LocalPrefsType::FACEBOOK_ID, LocalPrefsType::ACCOUNT_TOKEN})
      LocalPrefsUtil::DeleteKey(key);
    RestartGame();
  };
  AskBeforeOpening(KeyChainBinding::Get().playerId, open, GamesServiceSignIn::SignOut);
}

void LoginManager::AskBeforeOpening(const std::string& playerId, std::function<void()> open,
                                    std::function<void()> stay) {
  // Opens without a question if it is the same player, if no game is running, or if he has no name
  // yet. The account is looked up only when the game runs.
  if (playerId == playerId_ || !GameRuns() || The<Account>().userName.empty()) return open();
  // The blocker has to go first, or it would lie over the question.
  Hud::ToggleBlocker(false, false, false);
  Dialogs::CreateGenericDialog(GameText("otherGame_header"), GameText("otherGame_body"),
                               GameText("otherGame_open"), std::move(open), nullptr, true, false,
                               GameText("otherGame_stay"), std::move(stay));
}

void LoginManager::SignInGooglePlayGames(bool forcePrompt) {
  StartTask(SignInGames(forcePrompt));
}

void LoginManager::SignInWithApple() {
  Outside::Ask(
      Service::SignIn, {{"account", "maker"}},
      [this](const JSONObject& answer) {
        if (answer.Has("error")) return log::Error("Sign-in failed: {}", answer.Text("error"));
        SetAppleID(answer.Text("id"));
        Hud::ToggleBlocker(true, true, false);
        // The preference is set only after the link succeeds, so IsConnectedToApple stays false
        // until then even though the id is already stored.
        CloudStorageDataManager::LinkApple([] {
          LocalPrefsUtil::SetBool(LocalPrefsType::LOGGED_IN_APPLE, true);
          if (instance) instance->RestartGame();
        });
      },
      this);
}

void LoginManager::LoginWithAmazon() {
  // The switch counts only while the game runs; before that the sign-in is always allowed.
  if (GameRuns() && !The<PrimeManager>().isAmazonEnabled) return;
  // One behavior is added at the first use and taken again for later clicks.
  auto* signIn = Get<SignInBehavior>();
  if (!signIn) signIn = Owner()->Add<SignInBehavior>();
  signIn->OnSignInClicked();
}

void LoginManager::RestartGame() {
  // Server calls are switched off before the splash screen loads, so that the old session does not
  // go on working during the change.
  if (auto* client = CMServerClient::Instance()) client->ToggleProcessServerCalls(false);
  LoadingSceneScript::S()->LoadSplashScreen();
}

void LoginManager::FacebookLinkRestartGame(const std::string& oldPlayerId) {
  // Shared, because both the report's callback and the waiting task use it after this function has
  // returned.
  auto isAnswered = std::make_shared<bool>(false);
  AnalyticsManager::RegisterFacebookConnected(true, oldPlayerId, [isAnswered] { *isAnswered = true; });
  StartTask(RestartWhen([isAnswered] { return *isAnswered; }));
}

Task LoginManager::RestartWhen(std::function<bool()> isAnswered) {
  double latest = Clock::UnscaledSeconds() + kLinkReportTakes;
  // Whichever comes first ends the wait: begun at second 100, the restart follows the answer, or
  // comes just after second 103.
  Wait wait = Until([=] { return isAnswered() || Clock::UnscaledSeconds() > latest; });
  co_await wait;
  RestartGame();
}

void LoginManager::ProcessNewPlayerCreatedAdId() {
  Outside::Ask(
      Service::AdvertisingId, {},
      [](const JSONObject& answer) { AnalyticsManager::NewPlayerCreatedAdId(answer.Text("id")); }, this);
}

// ---- For those who need nothing else of it

bool IsSignedIn() {
  return LoginManager::S() && LoginManager::S()->LoginDone();
}
const std::string& PlayerID() {
  // The result is a reference, so the empty text has to outlive the call.
  static const std::string nobody;
  return LoginManager::S() ? LoginManager::S()->PlayerID() : nobody;
}
const std::string& PlayerCode() {
  static const std::string nobody;
  return LoginManager::S() ? LoginManager::S()->PlayerCode() : nobody;
}
// Needs an existing manager, as do the two functions below; the three above also answer without
// one.
bool IsConnectedToFacebook() {
  return LoginManager::S()->IsConnectedToFacebook();
}
void RestartGame() {
  LoginManager::S()->RestartGame();
}
void FacebookLinkRestartGame(const std::string& oldPlayerId) {
  LoginManager::S()->FacebookLinkRestartGame(oldPlayerId);
}

}  // namespace casmora
