/*
 * Fills the list of achievements from the goals that AchievementManager holds.
 * AchievementListUIScript::Setup hands each goal to its row and writes the count of completed
 * ones; the row then sets its icon, texts, stars, bar and button from that goal alone. A row keeps
 * nothing of the goal but its id, with which a tap on the claim button goes back to the manager.
 */
#include "progression/ui/AchievementListUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/UISoundType.h"

namespace casmora {

DESCRIBE(AchievementButtonScript) {
  Field("icon", &AchievementButtonScript::icon);
  Field("stars", &AchievementButtonScript::stars);
  Field("achievementName", &AchievementButtonScript::achievementName);
  Field("description", &AchievementButtonScript::description);
  Field("rewardsAmt", &AchievementButtonScript::rewardsAmt);
  Field("progressBar", &AchievementButtonScript::progressBar);
  Field("completeBackdrop", &AchievementButtonScript::completeBackdrop);
  Field("claimButton", &AchievementButtonScript::claimButton);
}

DESCRIBE(AchievementListUIScript) {
  Field("numCompleted", &AchievementListUIScript::numCompleted);
  // Bound in the singular, so the string and the member differ: renaming one does not rename the
  // other.
  Field("achievement", &AchievementListUIScript::achievements);
}

namespace {

// By the first letters of its id.
SpritePtr IconOf(const Achievement& achievement) {
  static const std::map<std::string, const char*> kThings = {
      {"OPNV", "key"},   {"HSLD", "home_cottage"}, {"LANV", "landmark"}, {"COLL", "drops_bucket"},
      {"NETW", "chest"}, {"CITY", "city"},         {"QFXP", "ticket"},   {"PMXL", "palette"},
      {"CONL", "cards"}, {"CIRL", "plug"},         {"PUZL", "puzzle"},   {"CARL", "saw"}};
  // An id shorter than four letters is looked up whole, and what is not found gets the star.
  const auto thing = kThings.find(achievement.id.substr(0, 4));
  return Assets::FindSprite(
      fmt::format("UI/Sprites/Things/{}", thing == kThings.end() ? "star" : thing->second));
}

}  // namespace

void AchievementButtonScript::Setup(const AchievementManager::Goal& goal) {
  const Achievement& achievement = *goal.achievement;
  Owner()->name = achievement.id;
  icon->SetSprite(IconOf(achievement));
  achievementName->SetText(achievement.Name());
  description->SetText(achievement.Description());
  rewardsAmt->SetText(fmt::format("+{}", achievement.reward));
  // At least 1, so the bar has no empty range. Progress is cut to it: 7 of 5 shows as 5 of 5.
  auto target = static_cast<uint64_t>(std::max(1, achievement.amount));
  progressBar->SetProgress(static_cast<float>(std::min(goal.progress, target)), static_cast<float>(target));

  bool isDone = goal.isEarned && !goal.isUnclaimed;
  // The goal's own star is lit only once it is earned: a goal of 3 stars shows 2 before and 3
  // after.
  int earned = achievement.stars - (goal.isEarned ? 0 : 1);
  for (size_t i = 0; i < stars.size(); ++i) stars[i]->SetActive(static_cast<int>(i) < earned);
  progressBar->SetActive(!isDone);
  completeBackdrop->SetActive(isDone);
  claimButton->SetActive(goal.isUnclaimed);
  // The id is copied because the goal is only borrowed for this call. The button goes first, so a
  // second tap finds nothing to claim.
  SetTap(*claimButton, [this, id = achievement.id] {
    claimButton->SetActive(false);
    Balances::Fly(Currency::Hearts, claimButton->GetTransform()->Position().XY());
    PlayUISound(UISoundType::OFFER_ADDED);
    The<AchievementManager>().Claim(id);
  });
}

void AchievementListUIScript::Setup() {
  const AchievementManager& manager = The<AchievementManager>();
  achievements.Fill(manager.CurrentGoals(), [](AchievementButtonScript& row,
                                               const AchievementManager::Goal& goal) { row.Setup(goal); });
  numCompleted->SetText(std::to_string(manager.CountCompleted()));
}

}  // namespace casmora
