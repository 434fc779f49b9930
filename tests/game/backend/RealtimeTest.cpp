/*
 * Checks how changes in the realtime data reach those who listen. The first tests use the player's
 * own online status and run on both backends; the last replaces the link to the server with a
 * hand-made one and decides event by event what arrives. Handlers are called while frames run, so
 * the tests step the game before they look at what was heard.
 */
#include "backend/RealtimeDBManager.h"

#include "backend/CMServerClient.h"
#include "backend/SignedIn.h"
#include "tests/game/backend/EitherBackend.h"

namespace casmora {
namespace {

// Keeps the path of the signed-in player's status and sees to it that listening ends with the
// test.
class RealtimeTest : public EitherBackend {
 protected:
  void SetUp() override {
    EitherBackend::SetUp();
    // A skip in the base class ends only its own `SetUp`, so this one has to stop by itself before
    // it signs in.
    if (IsSkipped()) return;
    SignIn();
    status_ = "players/" + PlayerCode() + "/onlineStatus";
  }
  void TearDown() override {
    // The handlers refer to variables of the test, so they go before the base class takes down the
    // rest.
    StopListening();
    EitherBackend::TearDown();
  }

  void StopListening() {
    RealtimeDBManager::RemoveAllValueChangedHandlers(status_);
    RealtimeDBManager::CheckAndUpdateOnlineStatus();
  }

  std::string status_;
  std::vector<std::string> heard_;
};

TEST_P(RealtimeTest, OthersSeeThePlayerWhileSomebodyListens) {
  bool isActive = false;
  auto hear = [&](const JSONObject& change) {
    isActive = change.Object("onlineStatus").Get<bool>("isActive");
  };
  RealtimeDBManager::AddValueChangedHandler(status_, hear);
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  EXPECT_TRUE(Until([&] { return isActive; }));

  StopListening();
  // Nobody listens any more, so the value has to be asked for. Each answer that still says active
  // asks again, and the first that doesn't ends the chain. It is a `std::function` because a
  // lambda can't name itself.
  std::function<void()> look = [&] {
    RealtimeDBManager::GetValueAsync(status_, [&](const JSONObject& status) {
      hear(status);
      if (isActive) look();
    });
  };
  look();
  EXPECT_TRUE(Until([&] { return !isActive; }));
}

// He would take his own deed for another player's.
TEST_P(RealtimeTest, WhoChangesSomethingHearsOfHisSuccessFirst) {
  bool isListening = false;
  RealtimeDBManager::AddValueChangedHandler(status_, [&](const JSONObject& change) {
    isListening = true;
    // 7 is the value written below, which tells this change from those that the status makes by
    // itself.
    if (change.Object("onlineStatus").Get<int>("lastOnline") == 7) heard_.push_back("change");
  });
  RealtimeDBManager::CheckAndUpdateOnlineStatus();
  // The write has to wait for the first news. Before that the handler might miss the change.
  ASSERT_TRUE(Until([&] { return isListening; }));
  CMServerClient::Instance()->MakeServerCall({CMServerCallType::Realtime,
                                              "write",
                                              {{"path", status_ + "/lastOnline"}, {"value", 7}},
                                              [&](const JSONObject&) { heard_.push_back("answer"); }});
  // Both must have come before their order can be judged.
  ASSERT_TRUE(Until([&] { return heard_.size() >= 2; }));
  EXPECT_EQ(heard_[0], "answer");
}

INSTANTIATE_TEST_SUITE_P(, RealtimeTest, kBothBackends, NameOfBackend);

using RealtimeBreakTest = Session;

// After a break the server tells all that is there once more.
TEST_F(RealtimeBreakTest, DoesNotRepeatWhatIsKnown) {
  SignIn();
  constexpr const char* kMembers = "guilds/g1/guildData/members";
  std::vector<std::string> heard;
  std::vector<RealtimeLink::Event> events;
  auto link = std::make_shared<RealtimeLink>();
  link->goOnline = [](const auto&, const auto&) { return "client"; };
  link->goOffline = [](const auto&) {};
  // Hands over the queued events and empties the queue, so each is delivered once.
  link->take = [&](const auto&) { return std::exchange(events, {}); };
  link->publishAnswered = [] {};
  RealtimeDBManager::Use(link);
  auto tell = [&](const char* kind, const char* key, const char* role) {
    events.push_back({fmt::format("{} {}", kind, kMembers), key, JSONObject{{"role", role}}});
  };
  auto hear = [&](const char* kind) {
    // `kind` is copied because the parameter is gone when the handler runs; `heard` is shared on
    // purpose.
    return [&, kind](const JSONObject& change) {
      std::string key = change.Names().front();
      heard.push_back(fmt::format("{} {} {}", kind, key, change.Object(key).Text("role")));
    };
  };
  // One frame delivers what was queued. The list is emptied with each look, so every expectation
  // sees just its own step.
  auto news = [&] {
    RunFrame(0.1f);
    return std::exchange(heard, {});
  };
  using Texts = std::vector<std::string>;

  RealtimeDBManager::AddChildAddedHandler(kMembers, hear("new"));
  RealtimeDBManager::AddChildChangedHandler(kMembers, hear("changed"));
  RealtimeDBManager::GoOnline();
  tell("Added", "Ann", "owner");
  tell("Added", "Bob", "member");
  EXPECT_EQ(news(), (Texts{"new Ann owner", "new Bob member"}));

  RealtimeDBManager::GoOffline();
  RealtimeDBManager::GoOnline();
  // The link reports all three as added. Ann is known and unchanged, so nothing is heard of her;
  // Bob is known with another role and counts as changed; only Eve is new.
  tell("Added", "Ann", "owner");
  tell("Added", "Bob", "inviter");
  tell("Added", "Eve", "member");
  EXPECT_EQ(news(), (Texts{"changed Bob inviter", "new Eve member"}));

  // The removal makes Bob unknown again. Without it the new role would be heard as a change.
  tell("Removed", "Bob", "inviter");
  tell("Added", "Bob", "member");
  EXPECT_EQ(news(), Texts{"new Bob member"}) << "he has come back";

  // The link has nothing to tell here: a late handler gets the known members from memory, and the
  // earlier handler hears nothing twice.
  RealtimeDBManager::AddChildAddedHandler(kMembers, hear("late"));
  EXPECT_TRUE(heard.empty()) << "not inside the call";
  EXPECT_EQ(news(), (Texts{"late Ann owner", "late Bob member", "late Eve member"}));

  // Drops the handlers along with the data, unlike `GoOffline`, after which they went on hearing.
  RealtimeDBManager::Forget();
  RealtimeDBManager::GoOnline();
  tell("Added", "Mia", "member");
  EXPECT_EQ(news(), Texts{}) << "whoever listened belonged to the last game";
}

}  // namespace
}  // namespace casmora
