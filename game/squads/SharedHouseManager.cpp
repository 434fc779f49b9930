/*
 * Keeps the houses that the player shares with a partner in step with the realtime database.
 * Changes of the squad's event groups make it follow or forget a house. News of followed houses
 * gathers in latest_, and one task waits for the player to be idle before TakeHouses moves it into
 * sharedHouses. There a new state takes over what the player's own game knows better, and is
 * announced only if it still differs from the known one. Initialize has to run before group
 * changes are heard.
 */
#include "squads/SharedHouseManager.h"
#include "backend/CallPace.h"
#include "backend/RealtimeDBManager.h"
#include "backend/SignedIn.h"
#include "core/Engine.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/HousePtr.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "selling/OfferManager.h"
#include "selling/ui/OfferUIScript.h"
#include "squads/Squad.h"
#include "ui/hud/Menus.h"

namespace casmora {
namespace {

using GuildEvents = Squad::GuildEvents;

std::string PathOf(const std::string& houseUniqueId) {
  return "sharedHouses/" + houseUniqueId;
}

OfferUIScript* OffersScreen() {
  bool isShown = Hud::IsShowing<HouseOnSale>();
  return isShown ? Hud::GetPopup<OfferUIScript>(kPopupFor<HouseOnSale>) : nullptr;
}

// While the player watches the offers his own game makes them, and is ahead of the server.
bool IsOutdated(const HouseDataInstance& incoming) {
  const OfferUIScript* screen = OffersScreen();
  const HousePtr shown = screen ? screen->House() : nullptr;
  // Only a house on sale can be outdated, so the end of a sale still gets through to a player who
  // watches the offers.
  if (!shown || shown->houseUniqueId != incoming.houseUniqueId || !incoming.isSelling) return false;
  // An equal time counts as outdated too: with 500 on the screen, 500 and 400 are refused and 600
  // is taken, unless its bidding war stands at an earlier status.
  return shown->lastUpdateOfferTimestamp >= incoming.lastUpdateOfferTimestamp ||
         incoming.biddingWarCurrentStatus < shown->biddingWarCurrentStatus;
}

// The player's contractors find work beside those of his partner.
int SlotsNeeded(const HouseDataInstance& house) {
  auto isPartners = [](const JobPtr& job) { return job->deadline != 0 && !job->IsOwnedByPlayer(); };
  // With three workers of his own and two running jobs of his partner the house needs five slots.
  return PlayerProgress::GetTotalWorkersCount() +
         static_cast<int>(std::ranges::count_if(house.workers, isPartners));
}

// Known buyers stay who they are, so that the screen shows only the new ones arriving.
void KeepKnownOffers(const HouseDataInstance& known, HouseDataInstance& incoming) {
  for (OfferPtr& offer : incoming.offers) {
    auto same = std::ranges::find_if(known.offers, [&offer](const OfferPtr& one) {
      return one->familyID == offer->familyID && one->offerStartTime == offer->offerStartTime &&
             one->offerValue == offer->offerValue;
    });
    // Replaces the pointer instead of copying values, so whoever holds the known offer goes on
    // holding the one in the house.
    if (same != known.offers.end()) offer = *same;
  }
}

// The server doesn't know what the player has not seen done yet.
void KeepUnseenWork(const HouseDataInstance& known, HouseDataInstance& incoming) {
  for (const RenovationPtr& done : known.renovations) {
    // The mark passes only to work at the same place that the incoming state also has as
    // renovated.
    if (!done->recentlyRenovated) continue;
    for (const RenovationPtr& one : incoming.renovations)
      if (one->IsAt(*done)) one->recentlyRenovated = one->renovated;
  }
}

}  // namespace

void SharedHouseManager::Initialize() {
  // Sets the flag and tests its old value in one step, so a second call doesn't register the
  // listeners twice.
  if (std::exchange(isInitialized_, true)) return;
  auto& groups = PlayerSquad().GuildEventGroupEventSystem;
  for (GuildEvents event : {GuildEvents::EventGroupAdded, GuildEvents::EventGroupChanged})
    groups.StartListening(event, this, &SharedHouseManager::OnGuildEventGroupChanged);
  PlayerSquad().GuildEventSystem.StartListening(GuildEvents::LeavingGuild, this,
                                                &SharedHouseManager::ForgetAll);
}

void SharedHouseManager::OnDestroy() {
  ForgetAll();
}

bool SharedHouseManager::IsCurrentlyInSharedHouse() const {
  const HousePtr& visited = Place::VisitedHouse();
  return SceneLoader::ActiveScene() == "House" && visited && sharedHouses.contains(visited->houseUniqueId);
}

bool SharedHouseManager::IsUpToDate(const std::string& houseUniqueId) const {
  // Both are needed: the database may have delivered everything while the news still waits here
  // for the player to be idle.
  return RealtimeDBManager::IsUpToDate(PathOf(houseUniqueId)) && !taking_.IsRunning();
}

void SharedHouseManager::OnGuildEventGroupChanged(const GuildEventGroupData& group) {
  bool isPlayers = std::ranges::count(group.groupMembers, PlayerCode()) > 0;
  // Groups of other members, and groups that have no house yet, are of no concern here.
  if (!isPlayers || group.houseUniqueId.empty()) return;
  if (!group.IsNotExpired()) return Forget(group.houseUniqueId);
  Follow(group.houseUniqueId);
  LocalPrefsUtil::SetString(LocalPrefsType::STATE_GUILD_EVENT_HOUSE, group.houseUniqueId);
}

// ---- Following a house

void SharedHouseManager::Follow(const std::string& houseUniqueId) {
  if (!followed_.insert(houseUniqueId).second) return;
  RealtimeDBManager::AddValueChangedHandler(PathOf(houseUniqueId),
                                            [this](const JSONObject& house) { OnHouseDataChanged(house); });
}

void SharedHouseManager::Forget(const std::string& houseUniqueId) {
  if (followed_.erase(houseUniqueId) > 0) RealtimeDBManager::RemoveAllHandlers(PathOf(houseUniqueId));
  sharedHouses.erase(houseUniqueId);
}

void SharedHouseManager::ForgetAll() {
  // Goes through a copy, because Forget erases from followed_. That would break the loop, and the
  // id passed by reference would be gone before Forget has finished with it.
  for (const std::string& id : std::set(followed_)) Forget(id);
}

// What the player does himself stands in his own record at once. A state of the house that doesn't know of it
// yet would take it back for a moment.
void SharedHouseManager::OnHouseDataChanged(const JSONObject& houseData) {
  // Gathered by id, a later state replaces an earlier one. Three changes of one house during the
  // wait end up as one update.
  for (const std::string& id : houseData.Names()) latest_.Set(id, houseData.Get<JSONValue>(id));
  if (!taking_.IsRunning()) taking_ = StartTask(TakeWhenIdle());
}

Task SharedHouseManager::TakeWhenIdle() {
  constexpr double kUntilPublished = 0.25;
  co_await Until([] { return SecondsIdle() > kUntilPublished; });
  // Empties latest_ before the houses are taken, so that later news gathers afresh.
  TakeHouses(std::exchange(latest_, {}));
}

void SharedHouseManager::TakeHouses(const JSONObject& houseData) {
  for (const std::string& id : houseData.Names()) {
    if (!followed_.contains(id)) continue;  // its news come late
    // Something other than an object, such as null, means that the house is gone. It stays
    // followed, so it can come back.
    if (!houseData.IsObject(id)) {
      sharedHouses.erase(id);
      continue;
    }
    auto house = std::make_shared<HouseDataInstance>(ReadRecord<HouseDataInstance>(houseData.Object(id)));
    house->isSharedHouse = true;
    house->SyncNumberOfWorkers(SlotsNeeded(*house));
    // Leaves before sharedHouses is touched, so the known state stays until a newer one comes.
    if (IsOutdated(*house)) continue;
    // The first state of a house finds an empty entry, so known is null and there is nothing to
    // keep or compare.
    HousePtr known = std::exchange(sharedHouses[id], house);
    // The map already shares this object, so what is kept here shows there too. It must happen
    // before the comparison below, or marks that only this device has would count as a change.
    if (known) {
      KeepKnownOffers(*known, *house);
      KeepUnseenWork(*known, *house);
    }
    if (known && WriteRecord(*known) == WriteRecord(*house)) {  // his own work has come back to him
      // Puts the former object back, so that those who hold it still share it with the map, and no
      // event is sent.
      sharedHouses[id] = known;
      continue;
    }
    // Told only on the change from selling to not selling, so not for a house seen here for the
    // first time.
    if (known && known->isSelling && !house->isSelling) The<OfferManager>().TellOfEndedListing(*house);
    SharedHouseEventSystem.TriggerEvent(SharedHouseEvent::HouseUpdated, id);
    OfferUIScript* offers = OffersScreen();
    // The open screen holds its own pointer to the house and would go on showing the former state
    // without this.
    if (offers && offers->House() && offers->House()->houseUniqueId == id) offers->Setup({house});
  }
}

}  // namespace casmora
