/*
 * Checks what operations send, how they take failures and what the player sees of it. Some tests
 * let the local backend answer, with failures planned through a debug call; others put their own
 * handler in place of the server and sign its answers with the game's key. Those sign in first,
 * because a bare success status brings no account with it. Results arrive through callbacks while
 * frames run, so the tests wait with `Until` or `Ask` before they judge.
 */
#include "backend/operations/Operation.h"

#include <set>

#include "backend/CMServerCalls.h"
#include "backend/CMServerClient.h"
#include "backend/LoginManager.h"
#include "core/GameConstants.h"
#include "engine/crypto/WebToken.h"
#include "engine/platform/Device.h"
#include "engine/ui/Button.h"
#include "tests/game/backend/Screen.h"
#include "tests/game/backend/Session.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

using namespace CloudStorageDataManager;

class OperationTest : public Session {
 protected:
  // The next call of that path fails.
  static void Plan(const std::string& path, const JSONObject& failure) {
    // The failure belongs to the caller's table and stays as it is; the path goes into a copy. An
    // empty failure becomes a plan with nothing but the path.
    JSONObject plan = failure.Clone();
    plan.Set("path", path);
    CallDebugFunction("failNext", plan);
  }

  // What an operation says to the server.
  template <typename Operation, typename... Values>
  JSONObject RequestOf(const Operation& operation, const Values&... values) {
    // Requests and answers are tokens signed with this same key, so the handler can open the one
    // and make the other.
    const std::string key = GameConstants::Setting("SIGNING_KEY");
    JSONObject request;
    Http::SetLocalHandler([&](const HttpRequest& http) {
      std::string token = JSONObject::Parse(http.body).Text("token");
      request = JSONObject::Parse(WebToken::Open(token, key, 0));
      return HttpAnswer{.status = 200, .body = WebToken::Sign(R"({"status":"_SUCCESS"})", key)};
    });
    // Returns once the operation has called back, and by then the handler has filled `request`.
    EXPECT_TRUE(Ask(operation, values...));
    // These three come with the request whatever the operation is. Without them the tests can
    // compare just what the operation itself adds.
    request.Remove("playerId");
    request.Remove("udid");
    request.Remove("callId");
    return request;
  }
};

TEST_F(OperationTest, FailuresEndInTheirDialog) {
  using Call = std::function<void(Success, Error)>;
  // `tellsCaller` says whether the operation's error callback runs, `playsOn` whether a call made
  // right after it is still answered.
  struct Case {
    Call call;
    const char* path;
    JSONObject failure;
    DialogType dialog;
    bool tellsCaller, playsOn;
  };
  // Wrapped so that operations with different parameters fit into one table.
  const Call news = [](Success s, Error e) { CM_GetNewsFeedPosts("English", 0, 10, s, e); };
  const Call gifts = [](Success s, Error e) { CM_GetDailyGifts(s, e); };
  const Call mission = [](Success s, Error e) { CM_GrantDailyMissionReward("FLP00001", s, e); };
  const Call name = [](Success s, Error e) { CM_ValidateGuildName("Elm", s, e); };
  const char *newsPath = "newsFeed/getNewsFeedPosts", *giftsPath = "freeGifts/getDailyGifts",
             *missionPath = "reward/grantDailyMissionReward", *namePath = "guild/validateGuildName";
  // The outcome depends on the operation as well as on the error: "admin" ends in AdminChange for
  // the daily gifts but in Disconnect for the mission reward, and a plain failure of the guild
  // name shows no dialog at all.
  const Case cases[] = {
      {news, newsPath, {}, DialogType::Error, true, true},
      {news, newsPath, {{"http", 500}}, DialogType::Error, true, true},
      {news, newsPath, {{"errorType", "udid"}}, DialogType::MultipleDevices, false, false},
      {gifts, giftsPath, {}, DialogType::Disconnect, true, false},
      {gifts, giftsPath, {{"errorType", "admin"}}, DialogType::AdminChange, false, false},
      {mission, missionPath, {{"errorType", "admin"}}, DialogType::Disconnect, true, false},
      {mission, missionPath, {{"errorType", "storage"}}, DialogType::Error, false, false},
      {name, namePath, {}, DialogType::None, true, true},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.path + one.failure.ToText());
    // Needed in each round, because the `DialogScreen` of the round before cleared the world,
    // login included, when it went.
    SignIn();
    DialogScreen dialogs;
    Plan(one.path, one.failure);
    bool tellsCaller = false, playsOn = false;
    one.call([] { ADD_FAILURE() << "a success?"; }, [&](const std::string&) { tellsCaller = true; });
    // Sent without waiting for the first call. It is the probe that shows whether the session goes
    // on.
    GetCurrentServerTime([&](uint64_t) { playsOn = true; });
    // The result is left aside, since for some cases silence is right. Those take the whole
    // second.
    Until([&] { return playsOn; }, 1);
    EXPECT_EQ(dialogs.Shown(), one.dialog);
    EXPECT_EQ(tellsCaller, one.tellsCaller);
    EXPECT_EQ(playsOn, one.playsOn);
  }
}

TEST_F(OperationTest, RequestsHaveTheFormsThatTheServerWants) {
  SignIn();
  // Quotes, braces, a backslash and a character outside the basic plane must come through both the
  // JSON and the token unchanged.
  std::string written = "a \"quoted\" {brace}, \\ and 🏠";
  EXPECT_EQ(RequestOf(CM_SendChatMessageToGuild, written, "g1").Text("message"), written);
  // Numbers travel as text, so 2 becomes "2"; in the next request true becomes "True".
  EXPECT_EQ(RequestOf(CM_BuyColorSlot, "SCL01", 2, "").ToText(), R"({"skillName":"SCL01","skillLevel":"2"})");
  EXPECT_EQ(RequestOf(CM_RemoveAnchoredProp, 3, "a1", "", true).ToText(),
            R"({"houseIndex":"3","anchorId":"a1","houseUniqueId":"","isSharedHouse":"True"})");
  // Three values go in and two fields come out.
  EXPECT_EQ(RequestOf(CM_KickPlayerFromGuild, "g1", "ANN42XYZ", false).Count(), 2u);
  // 2^40 is 1,099,511,627,776, too much for 32 bits, so a narrower type on the way would show.
  EXPECT_EQ(
      RequestOf(CM_InvestVirtualCurrencyToGuild, "g1", "capital", int64_t{1} << 40).Get<int64_t>("amount"),
      int64_t{1} << 40);
}

TEST_F(OperationTest, SupportSeesTheWholeAccount) {
  SignIn();
  std::optional<CloudStorageCombinedUserData> saved;
  std::optional<CMUserAccountInfo> account;
  GetCombinedUserDataInfo([&](const auto& data) { saved = data; });
  CMServerCalls::GetUserAccountInfo([&](const auto& info) { account = info; });
  // No error callbacks are given, so a failure shows here as a wait that runs out.
  ASSERT_TRUE(Until([&] { return saved && account; }));
  EXPECT_EQ(saved->Capital, LoginManager::S()->accountInfo.virtualCurrency.Get<int64_t>("ch"));
  // The values of `UserData` are JSON texts that have to be parsed again, unlike the nested
  // objects in the login's `accountInfo.userData`.
  EXPECT_TRUE(JSONObject::Parse(saved->UserData.at("Profile")).Has("houseLvl"));
  EXPECT_EQ(account->playerId, LoginManager::S()->PlayerID());
  EXPECT_EQ(account->accountInfo.deviceInfo.androidDeviceId, Device::Id());
}

// A missing answer to one of these would end the session.
TEST_F(OperationTest, WhatIsRarelyAskedIsAnsweredToo) {
  SignIn();
  DialogScreen dialogs;
  EXPECT_TRUE(Ask(CM_CheckCurrentUDID));
  EXPECT_TRUE(Ask(CM_UpdateCurrentUDID));
  EXPECT_TRUE(Ask(CM_GetAllGlobalLeaderboards));
  EXPECT_TRUE(Ask(CM_GetGoldenHouse));
  EXPECT_TRUE(Ask(CM_CheckAndUpdateSeasonInfo, ""));
  EXPECT_TRUE(
      Ask(CM_CollectGenericFeatureUnlockReward, GameConstants::Feature::dailyGifts)->Has("returnReward"));
  EXPECT_TRUE(Ask(GetHintList)->Object("hintsSystem").Has("currency"));
  // This success callback takes a number and no JSON object, so `Ask` doesn't fit. The total has
  // to be above zero to end the wait.
  int64_t capital = 0;
  CM_GrantMultipleHouseReward([&](int64_t total) { capital = total; });
  EXPECT_TRUE(Until([&] { return capital > 0; }));
  EXPECT_EQ(dialogs.Shown(), DialogType::None);
}

// Developers read all that is said, but for what opens an account.
TEST_F(OperationTest, NoSecretIsLogged) {
  // Set before the login, so that what the login says is listened to as well.
  CMServerClient::currentServerType = ServerType::DEVELOPMENT;
  std::string log;
  int listener = log::Listen([&log](const LogLine& line) { log += line.text + '\n'; });
  SignIn();
  EXPECT_TRUE(Ask(ConfirmAccountToken, LoginManager::S()->AccountToken()));
  log::StopListening(listener);
  // The type is shared by the whole program and would otherwise carry over into the next tests.
  CMServerClient::currentServerType = ServerType::PRODUCTION3;
  // Proves that answers were really logged. With an empty log the search for secrets would pass
  // and mean nothing.
  EXPECT_NE(log.find("featureUnlocks"), std::string::npos);
  for (const std::string& secret :
       {LoginManager::S()->AccountToken(), Device::Id(), GameConstants::Setting("SIGNING_KEY")}) {
    EXPECT_EQ(log.find(secret), std::string::npos) << secret;
  }
}

// A refused balance must not read as an empty pocket.
TEST_F(OperationTest, AnswersWithoutTheirNumberAreFailures) {
  SignIn();
  const std::string key = GameConstants::Setting("SIGNING_KEY");
  // The answer is well signed and reports success, but holds none of the values that the five
  // calls below are after.
  Http::SetLocalHandler([&](const HttpRequest&) {
    return HttpAnswer{.status = 200, .body = WebToken::Sign(R"({"status":"_SUCCESS"})", key)};
  });
  int successes = 0, failures = 0;
  auto fail = [&](const std::string&) { ++failures; };
  CM_CollectCurrency([&](int64_t) { ++successes; }, fail);
  CM_GrantAchievementReward(
      "HSLD0001u", [&](int64_t) { ++successes; }, fail);
  GetUserVirtualCurrency([&] { ++successes; }, fail);
  GetTitleData([&](const TitleData&) { ++successes; }, fail);
  GetCurrentServerTime([&](uint64_t) { ++successes; }, fail);
  // Waits until all five have called back, so that no success means five failures.
  EXPECT_TRUE(Until([&] { return successes + failures == 5; }));
  EXPECT_EQ(successes, 0);
}

// By the number the server knows what it has done already, whichever way was cut.
TEST_F(OperationTest, WithoutAConnectionCallsWaitInTheirOrder) {
  SignIn();
  DialogScreen dialogs;
  const std::string key = GameConstants::Setting("SIGNING_KEY");
  // The handler reads this by reference; changing it later brings the connection back without a
  // new handler.
  HttpAnswer::Outcome outcome = HttpAnswer::Outcome::NoConnection;
  std::vector<std::string> numbers;
  Http::SetLocalHandler([&](const HttpRequest& http) {
    // Noted for each attempt, also for those whose answer is then lost.
    numbers.push_back(
        JSONObject::Parse(WebToken::Open(JSONObject::Parse(http.body).Text("token"), key, 0)).Text("callId"));
    return HttpAnswer{
        .outcome = outcome, .status = 200, .body = WebToken::Sign(R"({"status":"_SUCCESS"})", key)};
  });
  std::string done;
  auto fail = [&](const std::string&) { done += "failed "; };
  CM_BuyColorSlot(
      "SCL01", 2, "", [&] { done += "slot "; }, fail);
  CM_ValidateGuildName(
      "Elm", [&] { done += "name "; }, fail);
  ASSERT_TRUE(Until([&] { return dialogs.Shown() == DialogType::Disconnect; }));
  auto tryAgain = [] {
    DialogManager::S()
        ->GetInChildren<DialogUIScript>()
        ->guideLostConnectionPanel->Child("Buttons/Restart")
        ->Get<Button>()
        ->Click();
  };
  // Taps alone prove nothing. The list must grow beyond this size to show that a request went out
  // again.
  const size_t before = numbers.size();
  for (int taps = 0; taps < 2; ++taps) tryAgain();
  EXPECT_TRUE(Until([&] { return numbers.size() > before; }, 0.1f));
  EXPECT_EQ(dialogs.Shown(), DialogType::Disconnect);
  // However many attempts there were, they carry one number: the first call is repeated under its
  // own, and the second hasn't been sent yet.
  EXPECT_EQ(std::set(numbers.begin(), numbers.end()).size(), 1u);

  outcome = HttpAnswer::Outcome::Success;
  // The text shows the order too, and that neither call was given up, for then it would contain
  // "failed".
  EXPECT_TRUE(Until([&] { return done == "slot name "; })) << done;
  EXPECT_TRUE(Until([&] { return dialogs.Shown() == DialogType::None; }));
  // Two calls, two numbers. The attempt that got through used the number of those that were cut.
  EXPECT_EQ(std::set(numbers.begin(), numbers.end()).size(), 2u);
}

TEST_F(OperationTest, AServerThatStumblesHasHalfAMinute) {
  const std::string key = GameConstants::Setting("SIGNING_KEY");
  struct Case {
    int stumbles;
    std::string end;
  };
  // With 6 stumbles the seventh request is answered. With 60 the operation has to give up before
  // the sixty-first.
  for (const Case& one : {Case{6, "answered"}, Case{60, "failed"}}) {
    SignIn();
    int calls = 0;
    Http::SetLocalHandler([&](const HttpRequest&) {
      return HttpAnswer{.status = ++calls > one.stumbles ? 200 : 500,
                        .body = WebToken::Sign(R"({"status":"_SUCCESS"})", key)};
    });
    std::string end;
    CM_GetDailyGifts([&] { end = "answered"; }, [&](const std::string&) { end = "failed"; });
    // In game time, and longer than the half minute, so that giving up falls within the wait.
    EXPECT_TRUE(Until([&] { return !end.empty(); }, 40));
    EXPECT_EQ(end, one.end);
  }
}

}  // namespace
}  // namespace casmora
