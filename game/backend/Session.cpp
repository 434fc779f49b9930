// Signing in, linked accounts, money, and what the makers want to know.
#include "backend/CloudStorageDataManager.h"
#include "backend/LoginManager.h"
#include "backend/StoreFileLocally.h"
#include "core/LocalPrefsUtil.h"
#include "engine/platform/Outside.h"
#include "engine/storage/Preferences.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/PowerUpManager.h"
#include "ui/DialogManager.h"

namespace casmora {
namespace {

using Code = GameConstants::ErrorCode;
using Success = CM_SuccessCallbackJSON;
using Error = CM_ErrorCallback;

// Several callbacks below compare the answer's "status" with this text and treat any other value
// as a refusal by the server.
constexpr const char* kSuccess = "_SUCCESS";

// An id of up to two characters counts as no account. That covers the empty text and "0", which
// this code stores to mark an account as not linked: "0" has size 1, so it fails the test.
bool IsLinked(const std::string& id) {
  return id.size() > 2;
}

// Flags that must be known before the profile is loaded.
void KeepTutorialFlags(const JSONObject& profile) {
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_DEDICATED, profile.Get<bool>("dedicatedTutorial"));
  LocalPrefsUtil::SetBool(LocalPrefsType::TUTORIAL_INGAME, profile.Get<bool>("doneTutorial"));
  // These two flags are kept as the numbers 1 and 0 under plain preference names, not as
  // LocalPrefsType values like the ones above, so whoever reads them must ask for an int.
  Preferences::SetInt("IG_MS_Voting", profile.Get<bool>("votingTutorial") ? 1 : 0);
  Preferences::SetInt("IG_MS_Submission", profile.Get<bool>("submissionTutorial") ? 1 : 0);
  // This one does not come from the profile: each login that gets this far clears it.
  LocalPrefsUtil::SetBool(LocalPrefsType::PENDING_PURCHASE_SERVER, false);
  LocalPrefsUtil::Save();
}

// There are three cases. Without the field nothing changes. An object is a newer document, which
// is applied and written to the device. Any other value means that the copy on the device should
// do, and it is read and checked against the version.
void TakeRoad(const JSONObject& answer, const JSONObject& userData) {
  if (!answer.Has("latestHouseProgressionRoad")) return;
  // The version comes from the player's data and not from the document itself. The same number is
  // written beside the document now and compared with it at a later login.
  std::string version = userData.Object("houseProgressionRoad").Object("generalInfo").Text("versionNumber");
  constexpr auto kRoad = StoreFileLocally::InfoType::HouseProgressionRoad;
  if (answer.IsObject("latestHouseProgressionRoad")) {
    StoreFileLocally::WriteInfoToLocalAndStoreInVariable(answer.Object("latestHouseProgressionRoad"),
                                                         kRoad, version);
  } else {
    StoreFileLocally::ReadInfoFromLocalAndStoreInVariable(kRoad, version);
  }
}

// Runs before the caller of GetAccountInformation hears of success. Identity comes first, then the
// linked accounts, then progress and flags. serverLoggedIn is raised last, so code that waits for
// it finds the player's id, token and progress already in place.
void TakeLogin(const JSONObject& answer, const CloudStorageUserAccountInfo& info) {
  LoginManager& login = *LoginManager::S();
  AnalyticsManager::SetUserId(info.PlayerId);
  login.SetPlayerID(info.PlayerId);
  login.SetPlayerCode(info.PlayerCode);
  login.SetAccountToken(info.AccountToken);
  // The server decides what is linked. If it knows no Facebook account, the device also signs out
  // of the social one, or the two would disagree about who is connected.
  if (!IsLinked(info.FacebookId)) {
    login.SetFacebookID("0");
    Outside::Ask(Service::SignOut, {{"account", "social"}});
  }
  // The same for Apple, where the stored login mark is deleted too. An id that counts as linked
  // changes nothing at this point.
  if (!IsLinked(info.AppleId)) {
    login.SetAppleID("0");
    LocalPrefsUtil::DeleteKey(LocalPrefsType::LOGGED_IN_APPLE);
  }
  login.TakeProgress(info.userData);
  KeepTutorialFlags(info.userData.Object("profile"));
  if (info.isNewPlayer) login.ProcessNewPlayerCreatedAdId();
  TakeRoad(answer, info.userData);
  CloudStorageDataManager::serverLoggedIn = true;
}

// The account that another sign-in belongs to becomes the player's.
void TakeLinkedAccount(const JSONObject& answer) {
  // Used after both Facebook and Apple linking. The id and the token belong to one account and
  // must change together.
  LoginManager::S()->SetPlayerID(answer.Text("playerId"));
  LoginManager::S()->SetAccountToken(answer.Text("accountToken"));
  CloudStorageDataManager::serverLoggedIn = true;
}

// LinkFacebook calls this when the server refuses and when it cannot be reached, so that the
// device does not keep a social login that was never linked.
void ForgetFacebook() {
  Outside::Ask(Service::SignOut, {{"account", "social"}});
  LoginManager::S()->SetFacebookID("0");
}

}  // namespace

// The request carries no fields of its own. A refusal and a lost connection both end in E29, and
// success is not called then.
void CloudStorageDataManager::LoginWithIOSDevice(Success success, Error error) {
  Call(
      CMServerCallType::Auth, "", {},
      [success, error](const JSONObject& answer) {
        std::string status = answer.Text("status");
        // Not a failure: the stored identity is dropped and success still runs below. Callers
        // therefore receive answers with this status as well as "_SUCCESS" and must be ready for
        // both.
        if (status == "NO_EXISTING_PLAYER") {
          log::Error("Player id does not exist, requesting server for a new account.");
          LoginManager::S()->ForgetIdentity();
        } else if (status != kSuccess) {
          return Disconnect(Code::E29, "Auth", answer, error);
        }
        success(answer);
      },
      Unreachable(Code::E29, "Auth", error));
}

// A refusal gives E88 and an unreachable server E91, so the code tells the two apart.
void CloudStorageDataManager::GetAccountInformation(
    std::function<void(const CloudStorageUserAccountInfo&)> success, Error error) {
  Call(
      CMServerCallType::Login, "", {},
      [success = std::move(success), error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) return Disconnect(Code::E88, "Login", answer, error);
        log::Info("Starting login...");
        CloudStorageUserAccountInfo info = CloudStorageUserAccountInfo::Read(answer);
        // Must come before the callback, which may read the player from LoginManager.
        TakeLogin(answer, info);
        // The callback may be left empty here. Most other calls in this code invoke success
        // without asking.
        if (success) success(info);
      },
      Unreachable(Code::E91, "Login", error));
}

// Sends the token it is given, not the one LoginManager holds, and stores nothing. What follows
// from a confirmed token is up to the caller.
void CloudStorageDataManager::ConfirmAccountToken(const std::string& accountToken, Success success,
                                                  Error error) {
  Call(
      CMServerCallType::AccountToken, "", {{"accountToken", accountToken}},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess)
          return Disconnect(Code::E99, "Confirm account token", answer, error);
        success(answer);
      },
      Unreachable(Code::E99, "Confirm account token", error));
}

// The language goes out in lower case, so "EN" is sent as "en". E1 is also the code that
// StoreFileLocally raises when texts arrive but cannot be used.
void CloudStorageDataManager::GetGameText(const std::string& language, bool forceGet, Success success,
                                          Error error) {
  Call(
      CMServerCallType::CasmoraInit, "", {{"language", ToLower(language)}, {"forceGet", forceGet}},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) return Disconnect(Code::E1, "Get game text", answer, error);
        success(answer);
      },
      Unreachable(Code::E1, "Get game text", error), Send::Now);
}

// ---- Money

namespace {

// The direction lies in the action, not in the sign, and the amount travels as text. Adding 250 of
// "HT" gives action "add", type "ht" and amount "250"; subtracting it differs only in "sub".
JSONObject CurrencyChange(const char* action, const std::string& currency, int64_t amount) {
  return {{"action", action}, {"type", ToLower(currency)}, {"amount", std::to_string(amount)}};
}

}  // namespace

// Shared by adding and subtracting. The caller gets only the userVirtualCurrency object, not the
// whole answer, and should take the balance from there instead of computing it.
void CloudStorageDataManager::ChangeCurrency(const JSONObject& change, Success success, Error error) {
  Call(
      CMServerCallType::VirtualCurrency, "", change,
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) return Disconnect(Code::E28, "Change currency", answer, error);
        success(answer.Object("userVirtualCurrency"));
      },
      Unreachable(Code::E89, "Change currency", error));
}

void CloudStorageDataManager::AddUserVirtualCurrency(const std::string& currency, int64_t amount,
                                                     Success success, Error error) {
  ChangeCurrency(CurrencyChange("add", currency, amount), std::move(success), std::move(error));
}

void CloudStorageDataManager::SubtractUserVirtualCurrency(const std::string& currency, int64_t amount,
                                                          Success success, Error error) {
  ChangeCurrency(CurrencyChange("sub", currency, amount), std::move(success), std::move(error));
}

// Uses the same server call as a change, but without action or amount. The caller gets the same
// userVirtualCurrency object as after a change.
void CloudStorageDataManager::GetUserVirtualCurrency(Success success, Error error) {
  Call(
      CMServerCallType::VirtualCurrency, "", {{"type", "ht"}},
      [success](const JSONObject& answer) { success(answer.Object("userVirtualCurrency")); },
      Unreachable(Code::E90, "Get currency", error));
}

void CloudStorageDataManager::ReceiptValidation(const JSONObject& receipt, const std::string& productId,
                                                const std::string& offerId, const std::string& source,
                                                Success success, Error error) {
  Call(
      CMServerCallType::ValidatePurchase, "",
      {{"receipt", receipt},
       {"platform", "android"},
       {"productId", productId},
       {"deal", offerId},
       {"source", source}},
      [success, error](const JSONObject& answer) {
        // The rewards themselves prove the purchase here, not a status: either of the two fields
        // is enough.
        if (answer.Has("heartsRewarded") || answer.Has("returnRewards")) {
          success(answer);
        } else {
          std::string reason = "Missing heartsRewarded or returnRewards field in response";
          log::Error("Failed to get Receipt validation: {}", reason);
          if (error) error(reason);
        }
        // Done after either outcome, because items can come with an answer that lacks both reward
        // fields. Without a PowerUpManager the items are skipped.
        auto* powerUps = PowerUpManager::Instance();
        if (answer.Has("items") && powerUps) powerUps->UpdatePowerUpListsInManager(answer.Object("items"));
      },
      [error](const std::string& reason) {
        // The reason is only logged and handed on; unlike most calls here, this one attaches no
        // error code.
        log::Error("Failed to get Receipt validation {}", reason);
        if (error) error(reason);
      });
}

// ---- Linked accounts

void CloudStorageDataManager::LinkFacebook(Success success, Error error) {
  // Without a social account there is nothing to link. The player is shown the Facebook panel, and
  // neither callback runs, so a caller must not block while waiting for one.
  if (SocialAccount().Count() == 0) {
    if (auto* dialogs = DialogManager::S()) dialogs->ShowDialog(Panel::Facebook);
    return;
  }
  Call(
      CMServerCallType::LinkFacebook, "", {},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) {
          // Cleaned up before the failure is reported, so the error callback already sees the
          // player as not connected.
          ForgetFacebook();
          return Disconnect(Code::E26, "Link Facebook", answer, error);
        }
        AnalyticsManager::RegisterFacebookConnected(false, answer.Text("playerId"));
        TakeLinkedAccount(answer);
        // The Facebook id comes from the social account on the device; the answer supplies only
        // the player's id and token.
        LoginManager::S()->SetFacebookID(SocialAccount().Text("id"));
        CMServerClient::Instance()->ClearPendingServerCalls();  // they were meant for the account before
        // Runs after the clearing, so calls that the callback queues are not thrown away with the
        // old ones.
        success(answer);
      },
      [lost = Unreachable(Code::E95, "Link Facebook", error)](const std::string& reason) {
        // Wraps the usual handling of an unreachable server in order to forget the account first.
        ForgetFacebook();
        lost(reason);
      });
}

// Both ways to fail reset the Apple id to "0", the mark for not linked, before the error is
// reported as E94.
void CloudStorageDataManager::LinkApple(Success success, Error error) {
  Call(
      CMServerCallType::LinkApple, "", {},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) {
          LoginManager::S()->SetAppleID("0");
          return Disconnect(Code::E94, "Link Apple", answer, error);
        }
        TakeLinkedAccount(answer);
        success(answer);
      },
      [lost = Unreachable(Code::E94, "Link Apple", error)](const std::string& reason) {
        LoginManager::S()->SetAppleID("0");
        lost(reason);
      });
}

void CloudStorageDataManager::UnlinkAmazon(Success success, Error error) {
  Call(
      CMServerCallType::UnlinkAmazon, "", {},
      [success, error](const JSONObject& answer) {
        if (answer.Text("status") != kSuccess) return Disconnect(Code::E46, "Unlink Amazon", answer, error);
        // Prime benefits hang on the Amazon link, so both flags fall together, and only once the
        // server has confirmed. After a failure they stay as they were.
        ManagerScript::S()->hasAmazonLinked = false;
        ManagerScript::S()->hasPrimeBenefits = false;
        success(answer);
      },
      Unreachable(Code::E46, "Unlink Amazon", error));
}

// ---- Events for the makers

void CloudStorageDataManager::CM_SendAnalyticsEvent(
    const std::string& endPoint, const std::vector<std::pair<std::string, std::string>>& fields,
    Success answered, Error error) {
  JSONObject request;
  for (const auto& [name, value] : fields) request.Set(name, value);
  request.Set("platform", "android");
  Call(
      CMServerCallType::Analytics, endPoint, request,
      [answered](const JSONObject& answer) { answered(answer); },
      [error](const std::string& reason) {
        log::Error("Analytics error: {}", reason);
        if (error) error(reason);
      },
      Send::Now);
  // Does not wait for the server's answer, so attribution gets the event even if the call above
  // fails later. Events of "Facts/factsEvent" go to the server alone.
  if (endPoint != "Facts/factsEvent") AnalyticsManager::SendAttributionEvent(endPoint, fields);
}

}  // namespace casmora
