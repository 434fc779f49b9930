/*
 * Drives the guild menu's forms and looks at what they hand back or allow: recruitment rules, the
 * join button, the member list and the way to the store. The fixture opens the Guild menu once,
 * and each form test then activates its own form, calls Setup with a GuildData made in the test
 * and reads the result. No guild is joined; the records serve only to fill the forms.
 */
#include "engine/ui/DropDown.h"
#include "hub/Balances.h"
#include "renovation/ReputationManager.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildPropertiesUIScript.h"
#include "squadui/GuildRecruitmentSettingsUIScript.h"
#include "tests/game/world/City.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

class SquadProfileTest : public CityTest {
 protected:
  void SetUp() override {
    CityTest::SetUp();
    SkipGreetings();
    // Menu() follows S() without a check, so the menu has to be open, with time to come up, before
    // a test uses it.
    Hud::Toggle(HudMenu::Guild, true);
    Until([] { return false; }, 1);
  }
  GuildMenuUIScript& Menu() { return *GuildMenuUIScript::S(); }
};

TEST_F(SquadProfileTest, RulesThatNobodyCouldChooseAreHandedBackOrRounded) {
  Menu().guildRecruitmentSettingsUI.SetActive(true);
  GuildRecruitmentSettingsUIScript& rules = *Menu().guildRecruitmentSettingsUI.Get();
  GuildData guild;
  guild.region = "atlantis";  // has no flag
  guild.houseLvlMinimum = 3;
  GuildData chosen;
  // Keeps what the form hands back. City and standing are both plain ints, so if they were swapped
  // it would still compile.
  auto confirm = [&](auto type, int city, int standing, const std::string& region, const std::string& words) {
    chosen.recruitmentType = type;
    chosen.houseLvlMinimum = city;
    chosen.tasteMakerRankMinimum = standing;
    chosen.region = region;
    chosen.guildDescription = words;
  };
  // 7 goes up to 10, 20 is a value the form can offer and stays, and 25 comes back as 0.
  for (auto [standing, offered] : {std::pair(0, 0), {7, 10}, {20, 20}, {25, 0}}) {
    guild.tasteMakerRankMinimum = standing;
    rules.Setup(guild, confirm);
    rules.descriptionInputField->SetText("Hi 🏠!");
    rules.OnConfirmButtonTapped();
    EXPECT_EQ(chosen.tasteMakerRankMinimum, offered) << standing;
  }
  // Nobody touched these two, so they must come through the form as they were, even a region
  // without a flag.
  EXPECT_EQ(chosen.houseLvlMinimum, 3);
  EXPECT_EQ(chosen.region, "atlantis");
  // The house sign becomes two blanks, next to the one typed before it: one for each of its two
  // UTF-16 units, not for its four bytes in UTF-8.
  EXPECT_EQ(chosen.guildDescription, "Hi   !") << "many devices have no letter for it";
}

TEST_F(SquadProfileTest, OnlyWhoHasTheWantedStandingJoins) {
  Menu().guildPropertiesUI.SetActive(true);
  GuildPropertiesUIScript& card = *Menu().guildPropertiesUI.Get();
  GuildData guild;
  guild.tasteMakerRankMinimum = 1;
  auto& reputation = The<ReputationManager>();
  // The lowest unreached target depends on the current reputation, so it is set to 0 first; the
  // target is then that of the first rank.
  reputation.SetCurrentReputation(0);
  const int64_t wanted = reputation.GetLowestUnreachedTargetPoint();
  for (const bool isReached : {false, true}) {
    // One point short and exactly enough. Setup runs again after each change, so that the button
    // is judged by the new reputation.
    reputation.SetCurrentReputation(isReached ? wanted : wanted - 1);
    card.Setup(guild);
    EXPECT_EQ(card.guildJoinButton->IsInteractable(), isReached);
  }
}

TEST_F(SquadProfileTest, ItsMembersAreThereToTheLastOne) {
  Menu().guildPropertiesUI.SetActive(true);
  GuildPropertiesUIScript& card = *Menu().guildPropertiesUI.Get();
  constexpr int kMembers = 40;
  GuildData guild;
  for (int i = 0; i < kMembers; ++i) {
    const std::string code = fmt::format("P{}", i);
    GuildMemberData& member = guild.members[code];
    member.playerCode = code;
    member.username = "Ann " + code;
    // Points fall from 40 to 1, which puts P39 last. Sorted by code as text, P9 would be last
    // instead.
    member.reputationPoints = kMembers - i;
  }
  card.Setup(guild);
  // The list is the parent of the sample row.
  auto* list = card.members.Sample()->Owner()->Parent()->Get<engine::RecyclingList>();
  list->ScrollTo(kMembers - 1);
  Until([] { return false; }, 1);
  // Row 39 is looked up only after scrolling there, as the list has views just for rows near the
  // visible part.
  ASSERT_TRUE(card.members[kMembers - 1]);
  EXPECT_EQ(card.members[kMembers - 1]->Member().username, "Ann P39");
}

TEST_F(SquadProfileTest, WhoLacksHeartsIsLedToTheStore) {
  Balances::Set(Currency::Hearts, 40);
  Menu().OnCreateButtonTapped();
  EXPECT_TRUE(Menu().IsLeaving());
  EXPECT_TRUE(Hud::StoreUIOpen());
  EXPECT_FALSE(Menu().guildCreateUI.IsActive());
}

}  // namespace
}  // namespace casmora
