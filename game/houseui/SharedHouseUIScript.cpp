#include "houseui/SharedHouseUIScript.h"

#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/assets/Assets.h"
#include "houseui/GameUIScript.h"
#include "renovation/RenovationManager.h"
#include "showcase/VotingManager.h"
#include "squads/GuildManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"
#include "world/HouseManager.h"

namespace casmora {

DESCRIBE(SharedHouseUIScript) {
  Field("sharedHouseTimer", &SharedHouseUIScript::sharedHouseTimer);
  Field("timeText", &SharedHouseUIScript::timeText);
}

namespace {

constexpr uint64_t kSoon = 2 * GameConstants::DayMS;

GuildManager& Squad() {
  return The<GuildManager>();
}

// Nobody can go on here.
void SendBack(const char* title, const char* body) {
  DialogManager::S()->CreateGenericDialog(
      GameText(title), GameText(body), "", [] { GameUIScript::S()->controls->Back(); },
      Assets::FindSprite("UI/Sprites/Voting/emoji_sad"), true, false);
}

}  // namespace

void SharedHouseUIScript::OnStart() {
  sharedHouseTimer->SetActive(false);
  if (!GameRuns()) return;
  seasonEnd_ = Squad().currentGuild.currentSeasonEndTime;
  ManagerUIScript::S()->secondPassed.Add([this] { OnSecond(); }, this);
  Squad().GuildEventGroupEventSystem.StartListening(GuildManager::GuildEvents::EventGroupChanged, this,
                                                    &SharedHouseUIScript::OnGuildEventGroupChanged);
}

void SharedHouseUIScript::OnDestroy() {
  if (!GameRuns()) return;
  Squad().GuildEventGroupEventSystem.StopListening(GuildManager::GuildEvents::EventGroupChanged, this,
                                                   &SharedHouseUIScript::OnGuildEventGroupChanged);
}

void SharedHouseUIScript::OnSecond() {
  const HousePtr& house = GameUIScript::S()->currentSaveState;
  bool isShared = house && house->isSharedHouse && !The<VotingManager>().inSubmissionState;
  const uint64_t now = The<GameClock>().currentTime;
  const uint64_t left = Squad().isInGuild && seasonEnd_ > now ? seasonEnd_ - now : 0;
  sharedHouseTimer->SetActive(isShared && left < kSoon);
  timeText->SetText(GameUtility::FormatTime(left));
  if (isShared && left == 0) EndVisit();
}

// The season is over, or he has left the squad. Back may close something else first; the next second asks
// again.
void SharedHouseUIScript::EndVisit() {
  if (ManagerUIScript::S()->LoadingScene()) return;
  const std::string id = GameUIScript::S()->currentSaveState->houseUniqueId;
  GameUIScript::S()->controls->Back();
  Squad().SetupUnsoldHouseDialog(id);
}

// Who has accepted the offer celebrates already, and the house isn't his any more.
void SharedHouseUIScript::ShowPartnersSale(const HousePtr& house, int64_t profit) {
  if (!std::exchange(The<HouseManager>().owned, false)) return;
  GameUIScript& screen = *GameUIScript::S();
  screen.Cancel();
  if (house->offers.empty()) return screen.fanfares->Show(HouseFanfare::HouseSoldWithoutBiddingWar);
  OfferManager::Sale sale{house, house->offers.front(), The<RenovationManager>().checklist.Stars()};
  sale.profit = static_cast<int>(profit);
  sale.price = house->investment + sale.profit;
  screen.fanfares->ShowSale(sale);
}

void SharedHouseUIScript::OnGuildEventGroupChanged(const GuildEventGroupData& group) {
  using Status = GuildEventGroupData::Status;
  const HousePtr house = GameUIScript::S()->currentSaveState;
  if (!house || group.houseUniqueId != house->houseUniqueId) return;
  if (group.eventStatus == Status::_COMPLETED) {
    ShowPartnersSale(house, group.profit);
  } else if (group.eventStatus == Status::_TERMINATED) {
    const bool isSeasonOver = The<GameClock>().currentTime + GameConstants::MinuteMS > seasonEnd_;
    if (isSeasonOver) return EndVisit();  // nobody has left
    SendBack("guildEventHouseNotSold_header", "guildEventPartnerLeftHouseNotSold_body");
  } else if (group.groupMembers.size() <= 1) {
    SendBack("guildEventPartnerLeft_header", "guildEventPartnerLeft_body");
  }
}

}  // namespace casmora
