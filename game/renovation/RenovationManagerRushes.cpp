// Ways to end a job early.
#include "backend/operations/Purchaser.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "data/Profile.h"
#include "data/Template.h"
#include "hub/Balances.h"
#include "hub/Catalogue.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "liveops/NotificationManager.h"
#include "partnershop/RavurerManager.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationInfo.h"
#include "renovation/RenovationManager.h"
#include "selling/Prices.h"
#include "ui/Dialogs.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

constexpr uint64_t kDone = 1;  // a deadline that is always over
constexpr uint64_t kRushed = 2;

// The template's layout tells which ability the job belongs to. When the layout doesn't load or
// has no entry for the job, the result is empty and the callers pass that on as it is.
std::string AbilityFor(const HouseDataInstance& house, const IRenovation& job) {
  auto layout = Catalogue::Load(house.houseTemplate);
  auto info = layout ? GameUtility::RetrieveCollectionInfo(job, *layout) : std::nullopt;
  return info ? info->abilityID : "";
}

// What is finished already stays as it is.
void Hasten(RenovationInProgress& job, uint64_t milliseconds) {
  // Deadlines are unsigned, so no more than the deadline itself is taken away: 5000 less 8000
  // becomes 0 instead of wrapping round to a huge number, and kDone then raises it to 1.
  if (job.deadline > GameClock::Now())
    job.deadline = std::max(job.deadline - std::min(job.deadline, milliseconds), kDone);
}

// The server's word. What has been finished meanwhile stays so.
void TakeDeadline(RenovationInProgress& job, const JSONObject& answer) {
  // An instant advert sets kDone before its request goes out, so the answer to it changes nothing
  // here either.
  if (answer.Has("deadLines") && job.deadline != kDone) job.deadline = answer.Get<uint64_t>("deadLines");
}

void Finish(RenovationInProgress& job) {
  job.deadline = kDone;
  job.hadEvent = kRushed;
}

}  // namespace

// False for a slot without a job, a finished job or too few hearts. Otherwise the hearts are spent
// and the job is ended here at once, and the server's answer replaces both figures afterwards.
bool RenovationManager::RushRenovation(int slot, bool fromChecklist) {
  JobPtr job = FindJob(slot);
  if (!job || IsFinished(slot)) return false;
  const int price = HeartsToFinish(*job);
  if (Balances::Hearts() < price) {
    if (fromChecklist) Hud::ToggleChecklist(false);
    // With a price of 12 and 5 hearts the dialog speaks of the missing 7.
    Dialogs::ShowDialogAbout(DialogType::Blood, price - Balances::Hearts());
    return false;
  }
  HousePtr house = Place::PresentHouse();
  house->totalRenoHearts += price;
  Balances::Spend(Currency::Hearts, price);
  Finish(*job);
  const std::string ability = AbilityFor(*house, *job);
  CloudStorageDataManager::CM_RushRenovation(*job, AddressOf(*house, slot, *job),
                                             GameUtility::LevelOf(ability), GameUtility::SkillOf(ability),
                                             price, [job](const JSONObject& answer) {
                                               if (!answer.Has("userVirtualCurrency"))
                                                 return;  // else he has fewer hearts than he thought
                                               // Taken directly, because Finish has already set
                                               // kDone and TakeDeadline would drop the new value.
                                               job->deadline = answer.Get<uint64_t>("deadLines");
                                               job->hadEvent = answer.Get<uint64_t>("hadEvents");
                                               Balances::Take(answer.Object("userVirtualCurrency"));
                                             });
  TellOfRush(slot, Rush::Hearts);
  return true;
}

void RenovationManager::AdRushRenovation(int slot, int houseLvl) {
  JobPtr job = FindJob(slot);
  if (!job) return;
  // Has to be read before the deadline changes; after an instant Finish the job would look ended
  // and TellOfRush would be skipped.
  const bool hasEnded = IsFinished(slot);  // during the advert, which counts all the same
  if (The<TitleTables>().instantAds && houseLvl == 0) {
    Finish(*job);
  } else {
    auto saved = static_cast<float>(TimeSavedByAdvert(houseLvl));
    // A job with Multiplier 2 is brought forward by half: 600000 ms saved become 300000.
    Hasten(*job, static_cast<uint64_t>(saved / job->Multiplier()));
  }
  HousePtr house = Place::PresentHouse();
  CloudStorageDataManager::CM_RushRenovationWithAd(
      *job, AddressOf(*house, slot, *job), GameUtility::SkillOf(AbilityFor(*house, *job)),
      [job](const JSONObject& answer) { TakeDeadline(*job, answer); });
  if (!hasEnded) TellOfRush(slot, Rush::Advert);
}

// A houseLvl beyond the table takes its last row, so 7 in a table of five rows reads row 4. A city
// without an entry gives 0, and Hasten then shortens nothing.
uint64_t RenovationManager::TimeSavedByAdvert(int houseLvl) const {
  const auto& levels = The<ProfileManager>().tableProgression;
  float handicap = levels.at(std::min(static_cast<size_t>(houseLvl), levels.size() - 1)).renovationHandicap;
  auto saved = tableAdRushRenovation.find(Place::CityID() + 1);
  if (saved == tableAdRushRenovation.end()) return 0;
  return static_cast<uint64_t>(RoundHalfEven(handicap * static_cast<float>(saved->second)));
}

void RenovationManager::RavurerRushRenovation(int slot) {
  JobPtr job = FindJob(slot);
  if (!job || IsFinished(slot)) return log::Error("Invalid renovation index for Ravurer Rush Renovation");
  // Kept because Finish overwrites the deadline, while the savings and the request need the old
  // one.
  const uint64_t before = job->deadline;
  Finish(*job);
  Profile& profile = PlayerProfile();
  profile.ravurerRushDeadline = GameClock::Now() + The<RavurerManager>().ravurerRushCoolDownTime;
  profile.ravurerRushAvailable = false;
  // Only the time that was still left counts: a deadline of 9000 at clock 4000 adds 5000.
  profile.ravurerRushSavings += before - GameClock::Now();
  HousePtr house = Place::PresentHouse();
  CloudStorageDataManager::CM_RushRenovationWithRavurer(
      *job, AddressOf(*house, slot, *job), GameUtility::SkillOf(AbilityFor(*house, *job)), before,
      [job](const JSONObject& answer) {
        if (answer.Has("deadLines")) job->deadline = answer.Get<uint64_t>("deadLines");
        Profile& known = PlayerProfile();
        if (auto end = answer.Get<uint64_t>("ravurerRushDeadline")) known.ravurerRushDeadline = end;
        if (auto savings = answer.Get<uint64_t>("ravurerRushSavings")) known.ravurerRushSavings = savings;
        known.ravurerRushAccelerated = answer.Get<bool>("ravurerRushAccelerated");
        if (auto* notifications = NotificationManager::Instance())
          notifications->ScheduleNextRavurerRushNotification();
      });
  TellOfRush(slot, Rush::Partner);
}

// The common end of the three rushes. The event comes last, so its listeners find the checklist
// already set up anew.
void RenovationManager::TellOfRush(int slot, Rush rush) {
  UpdateScheduleRenovationNotfication();
  checklist.Setup(Place::PresentHouse());
  jobRushed.Raise(slot, rush);
}

}  // namespace casmora
