#include "backend/CloudStorageDataManager.h"
#include "backend/RealtimeDBManager.h"
#include "core/GameConstants.h"
#include "engine/crypto/WebToken.h"
#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class SignInTest : public Session {
 protected:
  static std::string PlayerId() { return LoginManager::S()->PlayerID(); }
};

TEST_F(SignInTest, NewPlayerIsTheSameAfterRestartAndReinstallation) {
  SignIn();
  std::string id = PlayerId();
  EXPECT_TRUE(LoginManager::S()->accountInfo.isNewPlayer);
  EXPECT_TRUE(LoginManager::S()->titleData.contains("ProgressionTable"));

  World::Clear();
  SignIn();
  EXPECT_EQ(PlayerId(), id);
  EXPECT_FALSE(LoginManager::S()->accountInfo.isNewPlayer);

  World::Clear();
  Preferences::DeleteAll();
  SignIn();
  EXPECT_EQ(PlayerId(), id) << "the games account knows who the player is";
}

TEST_F(SignInTest, CallsArriveInOrderAndRefusalsTellTheirReason) {
  SignIn();
  std::vector<std::string> heard;
  CloudStorageDataManager::CallDebugFunction("failNext",
                                             {{"path", "newsFeed/getNewsFeedPosts"}, {"status", "_FAILED"}},
                                             [&] { heard.push_back("prepared"); });
  CloudStorageDataManager::CM_GetNewsFeedPosts(
      "English", 0, 10, [&] { heard.push_back("posts"); },
      [&](const std::string&) { heard.push_back("refused"); });
  CloudStorageDataManager::GetCurrentServerTime(
      [&](uint64_t time) { heard.push_back(time > 0 ? "time" : "no time"); });
  ASSERT_TRUE(Until([&] { return heard.size() == 3; }));
  EXPECT_EQ(heard, (std::vector<std::string>{"prepared", "refused", "time"}));
}

TEST_F(SignInTest, LostAnswerIsAskedForAgainOnlyWhenAllowed) {
  SignIn();
  CMServerClient& client = *CMServerClient::Instance();
  client.networkRetries = 1;
  for (bool isRepeated : {true, false}) {
    int answers = 0, failures = 0;
    CloudStorageDataManager::CallDebugFunction(
        "failNext", {{"path", "userData/getCurrentServerTime"}, {"http", 503}}, [] {});
    client.MakeServerCall({CMServerCallType::ExecuteCloudscript,
                           "userData/getCurrentServerTime",
                           {},
                           [&](const JSONObject&) { ++answers; },
                           [&](const std::string&) { ++failures; },
                           isRepeated});
    ASSERT_TRUE(Until([&] { return answers + failures > 0; }));
    EXPECT_EQ(answers, isRepeated ? 1 : 0);
  }
}

TEST_F(SignInTest, WhatPlayersWriteArrivesAsTyped) {
  SignIn();
  std::string written = "a \"quoted\" {brace} \\ and 🏠", arrived;
  Http::SetLocalHandler([&](const HttpRequest& request) {
    std::string token = JSONObject::Parse(request.body).Text("token");
    std::string text = WebToken::Open(token, GameConstants::Setting("SIGNING_KEY"), 0);
    arrived = JSONObject::Parse(text).Text("message");
    return HttpAnswer{
        .status = 200,
        .body = WebToken::Sign(R"({"status":"_SUCCESS"})", GameConstants::Setting("SIGNING_KEY"))};
  });
  CloudStorageDataManager::CM_SendChatMessageToGuild(written, "g1");
  EXPECT_TRUE(Until([&] { return !arrived.empty(); }));
  EXPECT_EQ(arrived, written);
}

TEST_F(SignInTest, OthersSeeThePlayerWhileSomebodyListens) {
  SignIn();
  std::string path = "players/" + LoginManager::S()->PlayerCode() + "/onlineStatus";
  std::optional<bool> isActive;
  RealtimeDBManager::AddValueChangedHandler(path, [&](const JSONObject& change) {
    isActive = change.Object("onlineStatus").Get<bool>("isActive");
  });
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  EXPECT_TRUE(Until([&] { return isActive == true; }));

  RealtimeDBManager::RemoveAllValueChangedHandlers(path);
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  RealtimeDBManager::GetValueAsync(
      path, [&](const JSONObject& value) { isActive = value.Object("onlineStatus").Get<bool>("isActive"); });
  EXPECT_TRUE(Until([&] { return isActive == false; }));
}

}  // namespace
}  // namespace casmora
