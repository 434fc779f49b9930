/*
 * Fills the account from the login data and moves the player's lifetime counters. Setup copies the
 * plain facts and then adds up the purchases. Each counter method changes the player's profile
 * first and then has the achievements of that kind checked, because the check has to see the new
 * value.
 */
#include "hub/Account.h"

#include "backend/CloudStorageUserAccountInfo.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/Profile.h"
#include "hub/PlayerRecords.h"
#include "progression/AchievementManager.h"

namespace casmora {

DESCRIBE(Account) {}

PlayerFacts& ThisPlayer() {
  return The<Account>();
}
NewSkillColorData& NewSkillColors() {
  return The<Account>().newSkillColors;
}

namespace {

// Compared in milliseconds, as the clock counts them.
constexpr uint64_t kRecentDays = 28;

void CheckAchievements(std::initializer_list<const char*> types) {
  for (const char* type : types) The<AchievementManager>().CheckAchievements(type);
}

}  // namespace

void Account::Setup(const CloudStorageUserAccountInfo& login) {
  // The cast assigns the PlayerFacts part alone, so the account's other fields, such as the road
  // data, keep their values.
  static_cast<PlayerFacts&>(*this) = login;
  CountPurchases(login);
}

// Prices come in hundredths.
void Account::CountPurchases(const CloudStorageUserAccountInfo& login) {
  // Purchase dates are in seconds and are multiplied by 1000 to match the clock. A purchase whose
  // date can't be read still counts in the total, but not as recent. Prices of 499 and 999 give a
  // total of 14.98.
  uint64_t now = GameClock::Now();
  monetizer = !login.userInventory.empty();
  float total = 0, recent = 0;
  for (const JSONObject& purchase : login.userInventoryJson) {
    float price = purchase.Get<float>("unitPrice");
    total += price;
    auto seconds = ParseNumber<uint64_t>(purchase.Text("purchaseDate"));
    if (seconds && now - *seconds * 1000 < kRecentDays * GameConstants::DayMS) recent += price;
  }
  MonetizerTotal = total / 100;
  MonetizerLast28Days = recent / 100;
}

void Account::SetNumHousesFlipped(int count) {
  PlayerProfile().numHousesFlipped = count;
  CheckAchievements({"HSLD0", "HSLD1", "HSLD2", "HSLD3"});
}

void Account::AddLifeTimeEarnings(int64_t profit) {
  PlayerProfile().lifeTimeEarnings += static_cast<uint64_t>(profit);
  CheckAchievements({"NETW0"});
}

void Account::AddLifeTimeSoft(int64_t amount) {
  PlayerProfile().lifeTimeSoft += static_cast<uint64_t>(amount);
  CheckAchievements({"COLL0"});
}

void Account::VisitLandmark(const std::string& landmark) {
  PlayerProfile().landmarksVisited.push_back(landmark);
  CheckAchievements({"LANV0", "LANV1", "LANV2"});
}

void Account::VisitOpenHouse() {
  ++PlayerProfile().openHousesVisited;
  CheckAchievements({"OPNV0"});
}

}  // namespace casmora
