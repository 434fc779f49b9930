/*
 * Picks the money tree of the house on view and shows its state. MoneyTree holds the rules and the
 * booking, the component the glow, the leaves, the rim and the icon. A pick is marked twice: the
 * seed in the profile turns its x negative, and isPickingTree bars another pick until the server
 * answers. The player's capital rises at once, and the server's answer then replaces it with its
 * own total.
 */
#include "world/QuillonTreeCollectScript.h"

#include "backend/operations/Reward.h"
#include "core/Engine.h"
#include "core/GameClock.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "liveops/NotificationManager.h"
#include "showcase/Showcase.h"
#include "ui/ParticleType.h"
#include "world/FreeGifts.h"
#include "world/HouseManager.h"
#include "world/LotAppearance.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(QuillonTreeCollectScript) {
  Action("Collect", &QuillonTreeCollectScript::Collect);
}

namespace {

constexpr Color kRim{0.6f, 0.6f, 0, 0};

// Sets the server's total over the amount that Collect added, instead of adding to it. The
// reminder for the next rollover is scheduled once no uncollected tree is left.
void TakeBalance(int64_t capital) {
  The<HouseManager>().isPickingTree = false;
  Balances::Set(Currency::Capital, capital);
  auto* notifications = NotificationManager::Instance();
  if (notifications && FreeGifts::Now().uncollectedTrees.empty()) {
    notifications->ScheduleLocalNotification(NotificationID::QuillonTree,
                                             GameClock::NextRollover() - GameClock::Now());
  }
}

}  // namespace

bool MoneyTree::IsReady() {
  bool isShared = Place::VisitedHouse() && Place::VisitedHouse()->isSharedHouse;
  return !The<HouseManager>().isPickingTree && !isShared && !IsVotingOnHouses() &&
         Place::CityID() == PlayerProgress::HouseLvlClamped() &&
         PlayerProgress::IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         !The<HouseManager>().VisitedHouseCollected(Place::NeighborhoodID(), Place::HouseID());
}

bool MoneyTree::Collect() {
  if (!IsReady()) return false;
  int neighborhood = Place::NeighborhoodID(), house = Place::HouseID();
  Vector4* seed = HouseManager::FindVisitedSeed(neighborhood, house);
  if (!seed) return true;  // nothing grows on it, but it may be shaken
  // The mark goes on before the call, since the seeds are sent along with it.
  seed->x = -seed->x;
  auto reward = The<TitleTables>().quillonTreeRewards.find(
      Cities::cityNameIds.at(static_cast<size_t>(Place::CityID())));
  if (reward != The<TitleTables>().quillonTreeRewards.end()) Balances::Add(Currency::Capital, reward->second);
  The<HouseManager>().isPickingTree = true;
  CloudStorageDataManager::CM_CollectRandomDrop(
      PlayerProfile().visitedSeeds, TakeBalance, [neighborhood, house](const std::string&) {
        // After a failure the seed is looked up again by its ids, as the pointer from before may
        // no longer hold, and its x turns positive so that the tree counts as unpicked.
        The<HouseManager>().isPickingTree = false;
        if (Vector4* same = HouseManager::FindVisitedSeed(neighborhood, house)) same->x = std::abs(same->x);
      });
  return true;
}

// The city's map shows houses from afar: no trees.
void QuillonTreeCollectScript::OnStart() {
  if (NeighborhoodManagerScript::S()) return Destroy(Owner());
  if (!GameRuns()) return;
  bool isReady = MoneyTree::IsReady();
  ShowEffects(isReady, false);
  Object* parent = World::FindObject("CollectionIconManager");
  const Object* icon = Assets::Resources().FindTemplate("UI/SoftCurrencyCollectionIcon");
  // icon_ stays empty on this way out, so Collect has to test it.
  if (!isReady || !parent || !icon) return;
  icon_ = Instantiate(*icon, parent)->Get<SoftCurrencyCollectIconScript>();
  for (auto* image : icon_->Owner()->GetAllInChildren<Graphic>(true)) image->SetEnabled(false);
  icon_->SetObj(GetTransform());
}

void QuillonTreeCollectScript::OnEnable() {
  // collected_ keeps the glow off when a picked tree is shown again.
  if (GameRuns()) ShowEffects(!collected_ && MoneyTree::IsReady(), false);
}

void QuillonTreeCollectScript::OnDisable() {
  ShowEffects(false, false);
}

void QuillonTreeCollectScript::ShowEffects(bool glow, bool leaves) {
  if (Object* effect = Child("Collectible_Tree/FX_Tree_BeamGlow_1")) effect->SetActive(glow);
  if (Object* effect = Child("Collectible_Tree/FX_Leaf_1")) effect->SetActive(leaves);
}

void QuillonTreeCollectScript::Collect() {
  if (collected_ || !MoneyTree::Collect()) return;
  collected_ = true;
  if (icon_) icon_->Collect(ParticleType::CAPITAL, true);
  ShowEffects(false, true);
  // With collected_ set, ShowCollect stops pulsing, so this leaves the rim at a steady colour
  // instead of somewhere in mid-pulse.
  SetRim(*Owner(), kRim);
}

Task QuillonTreeCollectScript::ShowCollect() {
  while (!collected_ && MoneyTree::IsReady()) {
    SetRim(*Owner(), Pulsing(kRim));
    co_await NextFrame();
  }
}

}  // namespace casmora
