#include "backend/RealtimeDBManager.h"

#include "tests/game/backend/Session.h"

namespace casmora {
namespace {

class RealtimeTest : public Session {
 protected:
  void SetUp() override {
    Session::SetUp();
    SignIn();
    status_ = "players/" + LoginManager::S()->PlayerCode() + "/onlineStatus";
  }
  void TearDown() override {
    StopListening();
    Session::TearDown();
  }

  void StopListening() {
    for (const std::string& path : {status_, Messages()}) {
      RealtimeDBManager::RemoveAllValueChangedHandlers(path);
      RealtimeDBManager::RemoveAllChildAddedHandlers(path);
    }
    RealtimeDBManager::CheckAndUpdateOnlineStatus();
  }

  std::string Messages() const { return "guilds/" + guild_ + "/messages"; }
  std::string status_, guild_;
};

TEST_F(RealtimeTest, OthersSeeThePlayerWhileSomebodyListens) {
  std::optional<bool> isActive;
  auto hear = [&](const JSONObject& change) {
    isActive = change.Object("onlineStatus").Get<bool>("isActive");
  };
  RealtimeDBManager::AddValueChangedHandler(status_, hear);
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  EXPECT_TRUE(Until([&] { return isActive == true; }));

  StopListening();
  RealtimeDBManager::GetValueAsync(status_, hear);
  EXPECT_TRUE(Until([&] { return isActive == false; }));
}

// A chat that goes on after a break must not double, and who writes hears of his success first.
TEST_F(RealtimeTest, EveryMessageComesOnce) {
  using namespace CloudStorageDataManager;
  Ask(CallDebugFunction, "giveHearts", JSONObject());
  auto founded = Ask(CM_CreateGuild, "Elm Street", "base_1", "", "open", "", 0, 0);
  ASSERT_TRUE(founded) << refusal.value_or("");
  guild_ = founded->Object("guildData").Object("settings").Text("guildId");

  std::vector<std::string> heard;
  auto hear = [&](const JSONObject& message) {
    heard.push_back(message.Object(message.Names().front()).Text("message"));
  };
  auto say = [&](const char* text) {
    CM_SendChatMessageToGuild(text, guild_, [&] { heard.push_back("sent"); });
  };
  RealtimeDBManager::AddChildAddedHandler(Messages(), hear);
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  Until([] { return false; }, 0.5f);
  heard.clear();  // what the server says to a new squad
  say("one");
  EXPECT_TRUE(Until([&] { return heard.size() == 2; }));

  RealtimeDBManager::GoOffline();
  say("two");
  Until([&] { return heard.size() == 3; });
  RealtimeDBManager::GoOnline();
  Until([] { return false; }, 0.5f);
  EXPECT_EQ(heard, (std::vector<std::string>{"sent", "one", "sent", "two"}));

  std::vector<std::string> before;
  RealtimeDBManager::AddChildAddedHandler(Messages(), [&](const JSONObject& message) {
    before.push_back(message.Object(message.Names().front()).Text("message"));
  });
  EXPECT_TRUE(before.empty()) << "not inside the call";
  EXPECT_TRUE(Until([&] { return before.size() >= 2; }));
  EXPECT_EQ(before.back(), "two");
}

}  // namespace
}  // namespace casmora
