/*
 * Turns the three kinds of missions into the MissionTab that the menu draws, so the rows need not
 * know where a mission comes from. Each TabOf picks the icon, works out the status, lists the
 * rewards and binds the actions; the helpers before them do the parts. The actions hold copies of
 * ids or entries and ask the managers only when tapped, so a tab may outlive the data it was made
 * from. Only the MissionDaily kind comes without a claim, which the caller must add.
 */
#include "progression/ui/MissionTabs.h"

#include "core/GameClock.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/Pictures.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "progression/MissionPlaces.h"
#include "progression/PersistentDailyMissionManager.h"

namespace casmora {
namespace {

using ID = PersistentDailyMission::ID;
using RewardType = PersistentDailyMission::RewardType;

constexpr const char *kHearts = "UI/Sprites/Store Icons/icon_heart",
                     *kElbowGrease = "UI/Sprites/Store Icons/icon_tears02",
                     *kCapital = "UI/Sprites/Misc/icon_capital", *kClout = "UI/Sprites/Voting/icon_clout",
                     *kKey = "UI/Sprites/Voting/icon_key", *kDefault = "mission_default";

std::string HeartsText(int hearts) {
  // Divided by 1000.0 to keep the fraction: 999 stays "999", while 1500 becomes "1.5 k".
  return hearts > 999 ? FormatNumber(hearts / 1000.0, "N1") + " k" : std::to_string(hearts);
}

// Amounts of zero or less are left out, so a mission may have no reward at all. Capital comes
// first and takes the first place in the row.
void AddRewards(MissionTab& tab, int capital, int hearts) {
  if (capital > 0) {
    std::string amount = "+" + GameUtility::FormatNumber(static_cast<float>(capital));
    tab.rewards.push_back({Assets::FindSprite(kCapital), amount, Currency::Capital});
  }
  if (hearts > 0)
    tab.rewards.push_back({Assets::FindSprite(kHearts), "+" + HeartsText(hearts), Currency::Hearts});
}

// Collected wins over unclaimed. If neither is set, the mission is still in progress.
MissionStatus StatusOf(bool isCollected, bool isUnclaimed) {
  if (isCollected) return MissionStatus::COLLECTED;
  return isUnclaimed ? MissionStatus::COMPLETED : MissionStatus::IN_PROGRESS;
}

// Missions that ask for more and more stand beside each other.
SpritePtr CapitalIcon(const std::string& mission) {
  // The number after the first four letters: "CAPI0003" gives 3 and so the chest, 2 the money
  // tree. What cannot be read counts as 1, the purse. The id must have at least four letters, or
  // substr throws.
  const int milestone = ParseNumber<int>(std::string_view(mission).substr(4)).value_or(1);  // "CAPI0003"
  const char* thing = milestone < 2 ? "purse" : milestone < 3 ? "moneytree" : "chest";
  return Assets::FindSprite(std::string("UI/Sprites/Things/") + thing);
}

SpritePtr IconOf(const Mission& mission) {
  // Asked before the kinds, so a mission of a skill gets the skill's icon whatever its kind.
  if (mission.IsOfSkill()) return Pictures::GetTechTreeIcons(mission.Skill());
  if (mission.kind == Mission::Kind::Capital) return CapitalIcon(mission.row.id);
  if (mission.kind == Mission::Kind::Voting) return Assets::FindSprite(kClout);
  if (mission.kind == Mission::Kind::Showcase) return Assets::FindSprite(kKey);
  return Pictures::GetTechTreeIcons(kDefault);
}

SpritePtr IconOf(const MissionDaily& mission) {
  const std::string& id = mission.row.id;
  if (id.starts_with("CAP")) return Assets::FindSprite(kCapital);
  if (id.starts_with("FLP")) return Pictures::GetTechTreeIcons("house_default");
  if (id.starts_with("STY")) return Pictures::GetTechTreeIcons("house_" + mission.row.SkillName());
  // After "RTH" the rest of the id is itself the name of the icon.
  return Pictures::GetTechTreeIcons(id.starts_with("RTH") ? id.substr(3) : kDefault);
}

SpritePtr IconOf(ID id) {
  switch (id) {
    case ID::DLY00001:
      return Assets::FindSprite(kElbowGrease);
    case ID::DLY00002:
      return Assets::FindSprite("UI/Sprites/HUD/hammer");
    case ID::DLY00003:
      return Pictures::GetTechTreeIcons("house_default");
    case ID::DLY00004:
      return Assets::FindSprite(kClout);
    case ID::DLY00005:
      return Assets::FindSprite(kKey);
    case ID::DLY00006:
      return Assets::FindSprite("UI/Sprites/HUD/gift");
    case ID::DLY00007:
      return Assets::FindSprite("UI/Sprites/DailyMissionIcons/icon_minigame_2");
    case ID::DLY00008:
      return Assets::FindSprite("UI/Sprites/DailyMissionIcons/icon_landmark_4");
    case ID::DLY00009:
      return Assets::FindSprite("UI/Sprites/DailyMissionIcons/watchvideo");
    case ID::DLY00010:
      return Assets::FindSprite("UI/Sprites/DailyMissionIcons/houserushicon");
    case ID::DLY00011:
      return Assets::FindSprite("UI/Sprites/Store Icons/icon_ticket_1");
    default:
      return Pictures::GetTechTreeIcons(kDefault);
  }
}

MissionTab::Reward RewardOf(RewardType type, int amount) {
  struct Look {
    const char* icon;
    std::optional<Currency> currency;
  };
  // Indexed by RewardType, so the rows must keep the order of that enum, and a new type needs a
  // row here, or the lookup reads past the end. Clout has no currency, which keeps FlyRewards from
  // sending it to a counter.
  static const Look kLooks[] = {{kCapital, Currency::Capital},
                                {kHearts, Currency::Hearts},
                                {kElbowGrease, Currency::Sweat},
                                {kClout, {}}};
  const Look& look = kLooks[static_cast<size_t>(type)];
  return {Assets::FindSprite(look.icon), "+" + GameUtility::FormatNumber(static_cast<float>(amount)),
          look.currency};
}

std::string LockedText(ID id) {
  uint64_t now = GameClock::Now(), tomorrow = The<PersistentDailyMissionManager>().deadline;
  // The second test also guards the subtraction below: the times are unsigned, and a deadline
  // already past would give a huge wait. The menu asks for this text each second, so the clock is
  // read anew each time.
  if (!PersistentDailyMissionManager::IsLinkedFeatureUnlocked(id) || tomorrow <= now)
    return GameText("locked");
  return GameText("unlocksIn_header", GameUtility::FormatTime(tomorrow - now));
}

}  // namespace

MissionTab TabOf(const Mission& mission, bool isComplete) {
  bool isLesson = mission.kind == Mission::Kind::Tutorial;
  MissionTab tab{
      .id = mission.row.id,
      .icon = IconOf(mission),
      .description = mission.Description(),
      .fullDescription = mission.FullDescription(),
      .progress = isComplete ? 1 : 0,
      .status = isComplete ? MissionStatus::COMPLETED : MissionStatus::IN_PROGRESS,
      .goText = isLesson ? GameTexts::GetTextStatic(mission.row.id + "_button", GameText("learnMore_button"))
                         : GameText("mission_go_button"),
      .go = WayTo(mission)};
  AddRewards(tab, mission.row.capitalReward, mission.row.heartsReward);
  tab.claim = [entry = mission.Entry()] { The<MissionManager>().ClaimMission(entry); };
  // A mission that is not done and has no way to it cannot be played yet and is shown as locked. A
  // completed one stays claimable even without a way.
  if (!isComplete && !tab.go) {
    tab.status = MissionStatus::LOCKED;
    tab.lockedText = [] { return GameText("locked"); };
  }
  return tab;
}

MissionTab TabOf(const MissionDaily& mission) {
  const DailyMissionProgress& state = mission.state;
  // Here completed stays set while the reward still waits, so collected means completed and no
  // longer unclaimed: true and true gives COMPLETED, true and false gives COLLECTED. The target is
  // at least 1, which keeps the bar's range from being empty.
  MissionTab tab{.id = state.id,
                 .icon = IconOf(mission),
                 .description = mission.Description(),
                 .fullDescription = mission.FullDescription(),
                 .progress = state.progress,
                 .target = std::max(1, state.target),
                 .status = StatusOf(state.completed && !state.unclaimed, state.unclaimed),
                 .goText = GameText("mission_go_button"),
                 .go = WayTo(mission)};
  // The flag chooses the currency: false gives the capital, true the hearts, in the order
  // AddRewards takes them.
  AddRewards(tab, mission.CalculateReward(false), mission.CalculateReward(true));
  return tab;
}

MissionTab TabOf(ID id, const PersistentDailyMissionTitleData& titleData) {
  constexpr auto kMissions = GameTexts::GameTextType::missions;
  const PersistentDailyMissionManager& today = The<PersistentDailyMissionManager>();
  auto own = today.persistentDailyMissions.find(id);
  // A mission without an entry among today's is locked; there is no flag for it.
  bool isLocked = own == today.persistentDailyMissions.end();
  PersistentDailyMission state;
  // A locked mission has no state of its own, so its target comes from the title data for the
  // present city and its progress is that of a fresh state. For an open one the line below
  // replaces the whole state, target included.
  state.target = titleData.Quantity(Place::CityID());
  if (!isLocked) state = own->second;

  std::string name(EnumName(id));
  MissionTab tab{
      .id = name,
      .icon = IconOf(id),
      .description = GameTexts::GetTextStatic(name + "_description", "", kMissions, state.target),
      .fullDescription = GameTexts::GetTextStatic(name + "_full_description", "", kMissions, state.target),
      .progress = state.progress,
      .target = std::max(1, state.target),
      .status = isLocked ? MissionStatus::LOCKED : StatusOf(state.completed, state.unclaimed),
      .lockedText = [id] { return LockedText(id); },
      .goText = GameText("mission_go_button"),
      .go = WayTo(id),
      .claim = [id] { The<MissionManager>().DoClaimPersistentDailyMission(id); }};
  const auto& reward = titleData.reward;
  // An open mission pays the amount stored in its state, which a later change of streak or house
  // level does not alter here. A locked one has none yet, so what it would pay now is worked out.
  tab.rewards.push_back(RewardOf(
      reward.type, isLocked ? reward.Amount(today.streak, PlayerProgress::HouseLvl()) : state.rewardAmount));
  // No amount is taken from the state for the second reward, so it is worked out from streak and
  // house level even when the mission is open.
  if (const auto& second = titleData.secondaryReward)
    tab.rewards.push_back(RewardOf(second->type, second->Amount(today.streak, PlayerProgress::HouseLvl())));
  return tab;
}

}  // namespace casmora
