/*
 * Checks how a guild record is read from JSON, and what joining, talking in and leaving a guild
 * does to the rest of the game. The first test works on a plain GuildData; the second runs in the
 * city fixture, whose two listeners count arrivals and departures. There the order matters: Join
 * fills the state that the later steps look at, and LeaveGuild comes last because it empties it.
 * News arrives over time, so most checks wait with Until.
 */
#include "squads/GuildManager.h"

#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "liveops/PowerUpManager.h"
#include "squads/ChatManager.h"
#include "squads/PlayerStatusManager.h"
#include "tests/game/world/City.h"

namespace casmora {
namespace {

TEST(GuildData, IsReadAsTheServerMeansIt) {
  auto guild = GuildData::Read(JSONObject::Parse(R"({
    "settings": {"guildId": "g1", "recruitmentType": "inviteOnly", "capital": "1200"},
    "members": {"ANN": {"playerCode": "OTHER", "role": "owner"}, "BOB": {"role": "Owner"}},
    "eventGroups": {"e1": {"groupId": "e1"}, "e2": {"groupId": "e2", "eventStatus": "_TERMINATED"}},
    "seasonInfo": {"currentSeason": {"divisionId": "major2", "endTime": 7}}})"));
  ASSERT_TRUE(guild);
  EXPECT_EQ(guild->recruitmentType, GuildData::RecruitmentType::inviteOnly);
  EXPECT_EQ(guild->capital, 1200);
  // These settings hold no level, so reading gives 0, while a GuildData made in code starts at 1.
  EXPECT_EQ(guild->level, 0);
  EXPECT_EQ(GuildData().level, 1);
  EXPECT_EQ(guild->members["ANN"].playerCode, "ANN") << "the key counts";
  EXPECT_EQ(guild->members["BOB"].role, GuildMemberData::RoleType::member) << "spelt otherwise";
  // A group without an eventStatus still counts as running; e2 is over by its status alone.
  EXPECT_TRUE(guild->eventGroups["e1"].IsNotExpired());
  EXPECT_FALSE(guild->eventGroups["e2"].IsNotExpired());
  EXPECT_EQ(guild->currentSeasonEndTime, 7U);
  EXPECT_EQ(guild->demotionTime, 0U);

  // One setting is changed at a time. CLOSED in capitals is understood, unlike the role above,
  // where another spelling falls back to member. What is not a setting, such as members, is
  // refused with false.
  EXPECT_TRUE(guild->ChangeSetting("capital", 5));
  EXPECT_TRUE(guild->ChangeSetting("recruitmentType", "CLOSED"));
  EXPECT_FALSE(guild->ChangeSetting("members", JSONObject()));
  EXPECT_EQ(guild->capital, 5);
  EXPECT_EQ(guild->recruitmentType, GuildData::RecruitmentType::closed);
  EXPECT_EQ(guild->guildId, "g1");
  // A capital that is no number fails the whole read; it does not turn into 0.
  EXPECT_FALSE(GuildData::Read({{"settings", JSONObject{{"capital", "much"}}}}));
}

// Alone at home, with the people who come with the game.
class GuildManagerTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    Clock::SetUtc(Clock::UtcMilliseconds());  // minutes go by for the others too
    // Both listeners are in place before Join, so that no arrival is missed by the count.
    Squads().GuildMemberEventSystem.StartListening(Squad::GuildEvents::MemberAdded, this,
                                                   &GuildManagerTest::OnMemberAdded);
    Squads().GuildEventSystem.StartListening(Squad::GuildEvents::LeavingGuild, this,
                                             &GuildManagerTest::OnLeaving);
  }

  void Join() {
    bool isDone = false;
    Squads().GetGuilds([&] { isDone = true; });
    ASSERT_TRUE(Until([&] { return isDone; }));
    ASSERT_FALSE(Squads().searchGuildResult.empty());
    Squads().JoinGuild(Squads().searchGuildResult[0].guildId);
    // Each member is announced by an event of its own. Asking for more than 0 keeps a guild that
    // is still empty, with no events yet, from passing as joined.
    ASSERT_TRUE(
        Until([&] { return membersAdded_ > 0 && membersAdded_ == Squads().currentGuild.members.size(); }));
  }
  GuildManager& Squads() { return The<GuildManager>(); }
  size_t Count(const std::string& message) {
    return static_cast<size_t>(
        std::ranges::count(Squads().guildChatMessages, message, &GuildChatMessage::message));
  }

  void OnMemberAdded(const GuildMemberData&) { ++membersAdded_; }
  void OnLeaving() { ++timesLeft_; }
  size_t membersAdded_ = 0, timesLeft_ = 0;
};

TEST_F(GuildManagerTest, PlayersLiveInTheirSquad) {
  Join();
  EXPECT_TRUE(Squads().isInGuild);
  EXPECT_EQ(Squads().Player()->playerCode, PlayerCode());
  EXPECT_EQ(LocalPrefsUtil::GetString(LocalPrefsType::GUILD_ID), Squads().currentGuild.guildId);
  EXPECT_LT(PowerUpManager::S()->GetActiveMultiplier("offerPowerUps"), 1) << "a bonus, in place of none";
  EXPECT_TRUE(Until([&] { return The<PlayerStatusManager>().players.size() == membersAdded_; }));

  Squads().SendChatMessage("Anybody here?");
  EXPECT_TRUE(Until([&] { return Count("Anybody here?") == 1; }));
  // Taken after the player's own message has arrived, so that only what others say later can raise
  // it.
  const int unread = Squads().guildChatUnreadMessageCount;
  EXPECT_TRUE(Until([&] { return Squads().guildChatUnreadMessageCount > unread; }, 60)) << "they answer";

  const size_t known = Squads().guildChatMessages.size();
  RealtimeDBManager::GoOffline();
  // A condition that is never true turns Until into a plain wait.
  Until([] { return false; }, 1);
  RealtimeDBManager::GoOnline();
  Until([] { return false; }, 3);
  // One new message is allowed, since the others may go on talking during the break.
  EXPECT_LE(Squads().guildChatMessages.size(), known + 1);
  EXPECT_EQ(Count("Anybody here?"), 1U) << "nothing comes twice after a break";

  Squads().JoinEventGroup("");
  EXPECT_TRUE(Until([] { return !The<ChatManager>().GetCurrentChannelId().empty(); }, 30))
      << "a partner has time";

  // Set by hand, so that leaving has something to clear.
  Squads().isNewSeason = true;
  Squads().LeaveGuild();
  EXPECT_TRUE(Until([&] { return !Squads().isInGuild; }));
  // Gives a late notice of the player's own removal time to arrive before the departures are
  // counted.
  Until([] { return false; }, 2);
  EXPECT_EQ(timesLeft_, 1U) << "his own removal is no news to him";
  EXPECT_TRUE(The<PlayerStatusManager>().players.empty());
  EXPECT_TRUE(Squads().guildChatMessages.empty());
  EXPECT_FALSE(Squads().isNewSeason) << "nor is its season news any more";
  EXPECT_EQ(PowerUpManager::S()->GetActiveMultiplier("offerPowerUps"), 1);
}

}  // namespace
}  // namespace casmora
