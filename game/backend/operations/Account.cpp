/*
 * Turns the account and money requests of the game into server calls and spreads the answers over
 * the state kept on the device. Most requests go through Ask, each with its own error code;
 * receipts and analytics go straight to CMServerClient, so they check the answer and log failures
 * here. A login answer passes through TakeLogin into LoginManager, Preferences and the locally
 * stored files. Linking an account stores the new identity only once AskBeforeOpening runs the
 * given function. Both ways end by setting serverLoggedIn.
 */
#include "backend/operations/Account.h"

#include "backend/CMServerClient.h"
#include "backend/GDPRManager.h"
#include "backend/HostedServicesManager.h"
#include "backend/LoginManager.h"
#include "backend/StoreFileLocally.h"
#include "backend/operations/Social.h"
#include "core/Engine.h"
#include "core/ErrorCode.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/PlayerFacts.h"
#include "engine/platform/Outside.h"
#include "engine/storage/PreferenceOwner.h"
#include "engine/storage/Preferences.h"
#include "hub/PlayerRecords.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/PowerUpManager.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "ui/Dialogs.h"

namespace casmora::CloudStorageDataManager {
namespace {

// Names both the field that an answer must have and the object read from it, so the check and the
// reading cannot drift apart.
constexpr const char* kBalances = "userVirtualCurrency";

// An empty id and the "0" that ForgetFacebook and ForgetApple store both count as not linked;
// "123", with three characters, is the shortest kind that passes.
bool IsLinked(const std::string& id) {
  return id.size() > 2;
}

// What a player has learned, so that another one on this device begins at the beginning.
constexpr std::string_view kLessons[] = {"MS_",
                                         "FirstHouse",
                                         "IG_MS_",
                                         "EnteredNewCity",
                                         "UnlockedUnknownCity",
                                         "ConsultationTutorialDone",
                                         "TimeLastTutorial"};

// Flags that must be known before the profile is loaded. Nobody gets a name before he has left the first
// house.
void KeepTutorialFlags(const JSONObject& profile, const std::string& username) {
  // A username stands in for a missing flag: a profile with dedicatedTutorial false still gives
  // true here when the name is not empty.
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_DEDICATED,
                          profile.Get<bool>("dedicatedTutorial") || !username.empty());
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_INGAME, profile.Get<bool>("doneTutorial"));
  Preferences::SetInt("IG_MS_Voting", profile.Get<bool>("votingTutorial") ? 1 : 0);
  Preferences::SetInt("IG_MS_Submission", profile.Get<bool>("submissionTutorial") ? 1 : 0);
  // Each login answer clears this mark, whatever it held before.
  LocalPrefsUtil::SetBool(LocalPrefsType::PENDING_PURCHASE_SERVER, false);
  LocalPrefsUtil::Save();
}

// Three cases: without the field nothing changes, an object is written to the device, and any
// other value means that the copy already on the device is read. The version comes from the
// player's own saved data, not from the latest road.
void TakeRoad(const JSONObject& answer, const JSONObject& userData) {
  constexpr const char* kLatest = "latestHouseProgressionRoad";
  constexpr auto kRoad = StoreFileLocally::InfoType::HouseProgressionRoad;
  if (!answer.Has(kLatest)) return;
  std::string version = userData.Object("houseProgressionRoad").Object("generalInfo").Text("versionNumber");
  if (answer.IsObject(kLatest)) {
    StoreFileLocally::WriteInfoToLocalAndStoreInVariable(answer.Object(kLatest), kRoad, version);
  } else {
    StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(kRoad, version);
  }
}

// Serves three moments: a login answer without a linked id, a failed link, and the second way out
// of AskBeforeOpening. The stored "0" is what IsLinked reads as no link.
void ForgetFacebook() {
  Outside::Ask(Service::SignOut, {{"account", "social"}});
  LoginManager::S()->SetFacebookID("0");
}

void ForgetApple() {
  LoginManager::S()->SetAppleID("0");
  LocalPrefsUtil::DeleteKey(LocalPrefsType::LOGGED_IN_APPLE);
}

// Identity comes first, then the saved progress, then what depends on the owner of the
// preferences.
void TakeLogin(const JSONObject& answer, const CloudStorageUserAccountInfo& info) {
  LoginManager& login = *LoginManager::S();
  AnalyticsManager::SetUserId(info.PlayerId);
  login.SetPlayerID(info.PlayerId);
  login.SetPlayerCode(info.PlayerCode);
  // An empty token in the answer leaves the token held so far in place.
  if (!info.AccountToken.empty()) login.SetAccountToken(info.AccountToken);
  IsLinked(info.FacebookId) ? login.SetFacebookID(info.FacebookId) : ForgetFacebook();
  // Only a missing link is acted on; a linked Apple id is not stored from this answer.
  if (!IsLinked(info.AppleId)) ForgetApple();
  login.TakeProgress(info.userData);
  // Must come before KeepTutorialFlags, which writes keys beginning with "IG_MS_", an entry of
  // kLessons. In the other order a change of owner could wipe the flags just taken from the
  // server.
  Preferences::SetOwner(info.PlayerId, kLessons);
  KeepTutorialFlags(info.userData.Object("profile"), answer.Text("username"));
  if (info.isNewPlayer) login.ProcessNewPlayerCreatedAdId();
  TakeRoad(answer, info.userData);
  // Set last, so a step above that throws leaves the flag as it was.
  serverLoggedIn = true;
}

// Takes the id and token only; progress and preferences of the linked account are not touched
// here.
void TakeLinkedAccount(const JSONObject& answer) {
  LoginManager::S()->SetPlayerID(answer.Text("playerId"));
  LoginManager::S()->SetAccountToken(answer.Text("accountToken"));
  serverLoggedIn = true;
}

// Links an account elsewhere, or ends the link. Nobody expects a failure here, so the makers hear of it.
void AskForLink(const Terms& terms, Success success, Error error, void (*undo)()) {
  // The undo runs before the caller's error function, which therefore sees the link already
  // dropped. Ask keeps a "storage" error to itself, so neither runs in that case. As a plain
  // function pointer, undo can take no lambda with captures.
  auto fail = [undo, type = terms.type, error = std::move(error)](const std::string& why) {
    CrashReportManager::ReportException(fmt::format("{} failed: {}", EnumName(type), why));
    undo();
    if (error) error(why);
  };
  Ask(terms, {}, std::move(success), std::move(fail));
}

// Unwraps the balances: from {"userVirtualCurrency": {"ch": 5}} the caller gets {"ch": 5}. Ask has
// checked the field before this runs, provided that the terms name it in needs.
Success WithBalances(Success success) {
  return [success = std::move(success)](const JSONObject& answer) { success(answer.Object(kBalances)); };
}

// The direction travels as the word in action, and the amount as text: "CH" with 250 becomes type
// "ch" and amount "250".
void ChangeCurrency(const char* action, const std::string& currency, int64_t amount, Success success,
                    Error error) {
  Ask({.path = "",
       .code = Code::E28,
       .type = CMServerCallType::VirtualCurrency,
       .lost = Code::E89,
       .saysWhy = false,
       .needs = kBalances},
      {{"action", action}, {"type", ToLower(currency)}, {"amount", std::to_string(amount)}},
      WithBalances(std::move(success)), std::move(error));
}

}  // namespace

void LoginWithIOSDevice(Success success, Error error) {
  // The status for an unknown player is no failure here. The old identity is dropped before
  // success runs, so whatever the caller asks next no longer goes out under it. The success is
  // copied because the ordinary answer needs it too.
  auto startAnew = [success](const JSONObject& answer) {
    log::Error("Player id does not exist, requesting server for a new account.");
    LoginManager::S()->ForgetIdentity();
    success(answer);
  };
  Ask({.path = "", .code = Code::E29, .type = CMServerCallType::Auth, .saysWhy = false}, {}, success,
      std::move(error), {{"NO_EXISTING_PLAYER", startAnew}});
}

void GetAccountInformation(std::function<void(const CloudStorageUserAccountInfo&)> success, Error error) {
  Ask(
      {.path = "",
       .code = Code::E88,
       .type = CMServerCallType::Login,
       .lost = Code::E91,
       .saysWhy = false,
       .needs = "player"},
      {},
      [success = std::move(success)](const JSONObject& answer) {
        CloudStorageUserAccountInfo info;
        // Covers both the reading and the taking over, since either may throw on a malformed
        // answer.
        try {
          info = CloudStorageUserAccountInfo::Read(answer);
          TakeLogin(answer, info);
        } catch (const std::exception&) {
          // Without an account the start would wait for ever.
          callFailed.Raise({Code::E88});
          throw;
        }
        // Stands outside the try, so an exception from the caller's own function is not announced
        // as a failed login.
        if (success) success(info);
      },
      std::move(error));
}

void GetCombinedUserDataInfo(std::function<void(const CloudStorageCombinedUserData&)> success, Error error) {
  auto take = [success = std::move(success)](const JSONObject& answer) {
    JSONObject player = answer.Object("player"), balances = player.Object(kBalances);
    // Filled by position: "ch" goes to Capital, "sw" to Sweat, "ht" to Hearts. Reordering the
    // fields of the struct would mix up the balances.
    CloudStorageCombinedUserData data{
        {}, balances.Get<int64_t>("ch"), balances.Get<int64_t>("sw"), balances.Get<int64_t>("ht")};
    JSONObject sections = player.Object("userData");
    // The name is a copy because its first letter is changed below: "profile" is stored as
    // "Profile".
    for (std::string name : sections.Names()) {
      std::string section = sections.IsObject(name) ? sections.Object(name).ToText() : sections.Text(name);
      // The cast to unsigned char is needed because toupper is undefined for negative values,
      // which a plain char can hold.
      name[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(name[0])));
      data.UserData[name] = section;
    }
    success(data);
  };
  Ask({.path = "",
       .code = Code::E25,
       .type = CMServerCallType::ReturnCombinedUserInfo,
       .saysWhy = false,
       .needs = "player"},
      {}, take, std::move(error));
}

void LinkFacebook(Success success, Error error) {
  // With no social account on the device the call ends at the dialog, and neither callback runs.
  if (SocialAccount().Count() == 0) {
    Dialogs::ShowDialog(DialogType::Facebook);
    return;
  }
  auto take = [success = std::move(success)](const JSONObject& answer) {
    // Holds copies of the answer and the callback, so it can run later than the answer itself.
    // Until it does, the player keeps his present id and token.
    auto open = [answer, success] {
      AnalyticsManager::RegisterFacebookConnected(false, answer.Text("playerId"));
      TakeLinkedAccount(answer);
      // The id comes from the social account on the device, not from the answer.
      LoginManager::S()->SetFacebookID(SocialAccount().Text("id"));
      CMServerClient::Instance()->ClearPendingServerCalls();  // they were meant for the account before
      success(answer);
    };
    LoginManager::S()->AskBeforeOpening(answer.Text("playerId"), open, ForgetFacebook);
  };
  AskForLink({.path = "",
              .code = Code::E26,
              .type = CMServerCallType::LinkFacebook,
              .lost = Code::E95,
              .saysWhy = false,
              .needs = "playerId"},
             take, std::move(error), ForgetFacebook);
}

void LoginWithFacebook(Success success, Error error) {
  if (SocialAccount().Count() > 0) {
    // Linking starts only after the sign-in has succeeded, which includes the case of a player
    // unknown to the server.
    auto link = [=] { LinkFacebook(success, error); };
    return LoginWithIOSDevice(link, error);
  }
  // The dialog needs a running game, but the caller hears the error either way.
  if (GameRuns()) Dialogs::ShowDialog(DialogType::Facebook);
  if (error) error("FacebookNotLoggedIn");
}

// Takes the same path as LinkFacebook, with ForgetApple as the undo, but checks for no account on
// the device beforehand.
void LinkApple(Success success, Error error) {
  auto take = [success = std::move(success)](const JSONObject& answer) {
    auto open = [answer, success] {
      TakeLinkedAccount(answer);
      success(answer);
    };
    LoginManager::S()->AskBeforeOpening(answer.Text("playerId"), open, ForgetApple);
  };
  AskForLink({.path = "",
              .code = Code::E94,
              .type = CMServerCallType::LinkApple,
              .saysWhy = false,
              .needs = "playerId"},
             take, std::move(error), ForgetApple);
}

// Nothing changes on the device before the server agrees, which is why the undo is empty. The
// flags are cleared before the event, so its listeners already find the player without benefits.
void UnlinkAmazon(Success success, Error error) {
  auto forget = [success = std::move(success)](const JSONObject& answer) {
    ThisPlayer().hasAmazonLinked = false;
    ThisPlayer().hasPrimeBenefits = false;
    The<PrimeManager>().PrimeEventSystem.TriggerEvent(PrimeManager::PrimeEvent::AmazonDisconnected);
    success(answer);
  };
  AskForLink({.path = "", .code = Code::E46, .type = CMServerCallType::UnlinkAmazon, .saysWhy = false},
             forget, std::move(error), [] {});
}

void AddUserVirtualCurrency(const std::string& currency, int64_t amount, Success success, Error error) {
  ChangeCurrency("add", currency, amount, std::move(success), std::move(error));
}

void SubtractUserVirtualCurrency(const std::string& currency, int64_t amount, Success success, Error error) {
  ChangeCurrency("sub", currency, amount, std::move(success), std::move(error));
}

// Uses the same call type as ChangeCurrency but sends no action and no amount.
void GetUserVirtualCurrency(Success success, Error error) {
  Ask({.path = "",
       .code = Code::E90,
       .type = CMServerCallType::VirtualCurrency,
       .saysWhy = false,
       .needs = kBalances},
      {{"type", "ht"}}, WithBalances(std::move(success)), std::move(error));
}

// The player has paid: whatever goes wrong, the store asks again, so no dialog interrupts the game.
void ReceiptValidation(const JSONObject& receipt, const std::string& productId, const std::string& offerId,
                       const std::string& source, Success success, Error error) {
  // Shared by a lost call and by an answer without rewards, so both are logged and passed on
  // alike.
  auto fail = [error = std::move(error)](const std::string& reason) {
    log::Error("Failed to get Receipt validation: {}", reason);
    if (error) error(reason);
  };
  auto take = [success = std::move(success), fail](const JSONObject& answer) {
    // One of the two fields is enough.
    if (answer.Has("heartsRewarded") || answer.Has("returnRewards")) {
      success(answer);
    } else {
      fail("Missing heartsRewarded or returnRewards field in response");
    }
    // Power-ups and offers are taken from the answer after either branch, also when the reward
    // fields were missing.
    auto* powerUps = PowerUpManager::Instance();
    if (answer.Has("items") && powerUps) powerUps->UpdatePowerUpListsInManager(answer.Object("items"));
    if (GameRuns()) The<StoreOfferManager>().AddLimitedTimeOffers(answer.Objects("newLimitedTimeOffers"));
  };
  JSONObject request = {{"receipt", receipt},
                        {"platform", "android"},
                        {"productId", productId},
                        {"deal", offerId},
                        {"source", source}};
  CMServerClient::Instance()->MakeServerCall({CMServerCallType::ValidatePurchase, "", request, take, fail});
}

void CM_SendAnalyticsEvent(const std::string& endPoint,
                           const std::vector<std::pair<std::string, std::string>>& fields, Success answered,
                           Error error) {
  CMServerClient* client = CMServerClient::Instance();
  if (!client) return log::Error("CMServerClient is null");
  // Before the policy is accepted the caller gets an empty answer, as if the event had been sent,
  // and the attribution event below is skipped too.
  if (!GDPRManager::IsLatestPrivacyPolicyAccepted()) return answered({});  // nothing leaves the device
  JSONObject request;
  for (const auto& [name, value] : fields) request.Set(name, value);
  request.Set("platform", "android");
  auto take = [answered = std::move(answered)](const JSONObject& answer) {
    // The server may want to hear where the player is.
    if (answer.Text("status") == "_UPDATE_LOCATION" && answer.IsObject("data")) {
      // Sent without callbacks; the caller still gets the answer to his own event afterwards.
      CMServerClient::Instance()->MakeServerCall(
          {CMServerCallType::ExecuteCloudscript, "accountInfo/updateLocation", answer.Object("data")});
    }
    answered(answer);
  };
  auto fail = [error = std::move(error)](const std::string& reason) {
    log::Warning("Analytics error: {}", reason);
    if (error) error(reason);
  };
  client->MakeServerCallNow({CMServerCallType::Analytics, endPoint, request, take, fail});
  // Does not wait for the server's answer. The fields go as the caller gave them, without the
  // platform added to the request.
  if (endPoint != "Facts/factsEvent") AnalyticsManager::SendAttributionEvent(endPoint, fields);
}

}  // namespace casmora::CloudStorageDataManager
