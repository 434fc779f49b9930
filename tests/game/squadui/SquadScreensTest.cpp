/*
 * Checks that the chat and the roster hold still for the player while the guild changes under
 * them. The fixture puts a guild of three straight into GuildManager; Say and Remove then change
 * its record and fire the matching event, as the screens would hear it in play. After such a
 * change the tests wait a moment before they look at rows or dialogs, since the screens may need
 * some frames to follow.
 */
#include "backend/SignedIn.h"
#include "core/The.h"
#include "squads/GuildManager.h"
#include "squadui/GuildChatUIScript.h"
#include "squadui/GuildMembersUIScript.h"
#include "squadui/GuildMenuUIScript.h"
#include "tests/engine/ui/Finger.h"
#include "tests/game/world/City.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

using GuildEvents = Squad::GuildEvents;

// In a squad with Bob and Cid, whose record changes as the test says.
class SquadScreensTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    SkipGreetings();
    GuildData guild;
    guild.guildId = "g1";
    guild.guildName = "Elm Street";
    for (const std::string& code : {PlayerCode(), std::string("BOB"), std::string("CID")})
      guild.members[code] = {.playerCode = code, .username = code};
    // The player owns the guild, and the roster test manages Cid in that role.
    guild.members[PlayerCode()].role = GuildMemberData::RoleType::owner;
    Squads().SetupGuildData(guild);
  }

  void Open(SquadTab tab) {
    Hud::Open(HudMenu::Guild, tab);
    Until([] { return false; }, 1);
  }
  GuildMenuUIScript& Menu() { return *GuildMenuUIScript::S(); }
  GuildManager& Squads() { return The<GuildManager>(); }

  void Say(const std::string& words) {
    GuildChatMessage message;
    message.type = GuildChatMessage::MessageType::chat;
    message.sender = "BOB";
    message.message = words;
    // The number of messages so far serves as the id, which stays unique as long as none is taken
    // out.
    message.messageId = std::to_string(Squads().guildChatMessages.size());
    // Stored before the event goes out, so that whoever hears it finds the message in the list.
    Squads().guildChatMessages.push_back(message);
    Squads().GuildChatEventSystem.TriggerEvent(GuildEvents::ChatMessageAdded, message);
  }
  void Remove(const std::string& code) {
    // Takes the member out but keeps the data for the event. The code must belong to a member,
    // since an empty node has nothing to map.
    GuildMemberData member = Squads().currentGuild.members.extract(code).mapped();
    Squads().GuildMemberEventSystem.TriggerEvent(GuildEvents::MemberRemoved, member);
  }
};

TEST_F(SquadScreensTest, NewMessagesLeaveThePlaceOfWhoReads) {
  std::string words;
  // Each message is 14 letters longer than the last, until one passes 400 and the next starts over
  // with "Hi!". The rows thus differ in height, and the list can't place them by counting alone.
  for (int i = 0; i < 1000; ++i) Say(words = words.size() > 400 ? "Hi!" : words + " one more word");
  Open(SquadTab::CHAT);
  GuildChatUIScript& chat = *Menu().guildChatUI.Get();
  EXPECT_LT(chat.messages->ViewCount(), 25) << "only what is in sight exists";
  ASSERT_TRUE(chat.messages->ViewOf(999)) << "the newest is in sight";

  Say("Who looks at the newest one sees the next, too");
  Until([] { return false; }, 0.2f);
  EXPECT_TRUE(chat.messages->ViewOf(1000));

  // Leaves the newest message, so that the list no longer follows it.
  chat.guildChatScrollRect->SetVerticalPosition(0.5f);
  Until([] { return false; }, 0.2f);
  const int read = 500;
  chat.messages->ScrollTo(read);
  ASSERT_TRUE(chat.messages->ViewOf(read));
  // The height of message 500 on the screen is compared before and after. Its view is looked up
  // again, because the list may show the same message in another one.
  const float place = RectTransform::Of(chat.messages->ViewOf(read))->WorldCenter().y;
  Say("And who reads what was said before is left alone");
  Until([] { return false; }, 0.2f);
  ASSERT_TRUE(chat.messages->ViewOf(read));
  EXPECT_NEAR(RectTransform::Of(chat.messages->ViewOf(read))->WorldCenter().y, place, 0.5f);
}

TEST_F(SquadScreensTest, WhoIsChosenStaysChosenWhileRowsMove) {
  Open(SquadTab::ROSTER);
  Menu().guildMembersUI.SetActive(true);
  GuildMembersUIScript& screen = *Menu().guildMembersUI.Get();
  screen.Setup(GuildMembersUIScript::Mode::MANAGE);
  screen.SelectGuildMember(PlayerCode());
  EXPECT_FALSE(screen.removeButton->IsInteractable()) << "nobody removes himself";
  screen.SelectGuildMember("CID");
  // Bob's removal moves the rows after Cid was chosen. The choice must stay with Cid: he can still
  // be promoted, and as a plain member not demoted.
  Remove("BOB");
  EXPECT_TRUE(screen.promoteButton->IsInteractable());
  EXPECT_FALSE(screen.demoteButton->IsInteractable());

  screen.OnBanButtonTapped();
  Until([] { return false; }, 0.5f);
  EXPECT_EQ(World::FindAll<UIDialog>().size(), 1U);
  // With Cid gone, the question about banning him has to close by itself and the choice has to be
  // dropped, which disables the button.
  Remove("CID");
  EXPECT_TRUE(Until([] { return World::FindAll<UIDialog>().empty(); }, 3)) << "he is gone already";
  EXPECT_FALSE(screen.banButton->IsInteractable());
}

}  // namespace
}  // namespace casmora
