#include "world/QuillonTreeCollectScript.h"

#include "backend/operations/Reward.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/Profile.h"
#include "engine/assets/Assets.h"
#include "hub/AssetManager.h"
#include "hub/Balances.h"
#include "hub/ManagerScript.h"
#include "hub/Place.h"
#include "hub/PlayerRecords.h"
#include "hub/TitleTables.h"
#include "liveops/NotificationManager.h"
#include "showcase/VotingManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/UIParticleManager.h"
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

bool collecting = false;  // the server has not answered yet

void TakeBalance(int64_t capital) {
  collecting = false;
  The<Balances>().Set(Currency::Capital, capital);
  auto* notifications = NotificationManager::Instance();
  if (notifications && FreeGifts::Now().uncollectedTrees.empty()) {
    notifications->ScheduleLocalNotification(
        NotificationID::QuillonTree,
        The<ManagerScript>().timeNextRollover - The<ManagerScript>().currentTime);
  }
}

}  // namespace

bool MoneyTree::IsReady() {
  bool isShared = The<Place>().VisitedHouse() && The<Place>().VisitedHouse()->isSharedHouse;
  return !collecting && !isShared && !The<VotingManager>().inVotingState &&
         The<Place>().CityID() == The<ManagerScript>().HouseLvlClamped() &&
         The<ManagerScript>().IsFeatureUnlocked(GameConstants::Feature::moneyTrees) &&
         !The<HouseManager>().VisitedHouseCollected(The<Place>().NeighborhoodID(), The<Place>().HouseID());
}

bool MoneyTree::Collect() {
  if (!IsReady()) return false;
  int neighborhood = The<Place>().NeighborhoodID(), house = The<Place>().HouseID();
  Vector4* seed = HouseManager::FindVisitedSeed(neighborhood, house);
  if (!seed) return true;  // nothing grows on it, but it may be shaken
  seed->x = -seed->x;
  auto reward = The<TitleTables>().quillonTreeRewards.find(
      ManagerScript::cityNameIds.at(static_cast<size_t>(The<Place>().CityID())));
  if (reward != The<TitleTables>().quillonTreeRewards.end())
    The<Balances>().Add(Currency::Capital, reward->second);
  collecting = true;
  CloudStorageDataManager::CM_CollectRandomDrop(
      PlayerProfile().visitedSeeds, TakeBalance, [neighborhood, house](const std::string&) {
        collecting = false;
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
  if (!isReady || !parent || !icon) return;
  icon_ = Instantiate(*icon, parent)->Get<SoftCurrencyCollectIconScript>();
  for (auto* image : icon_->Owner()->GetAllInChildren<Graphic>(true)) image->SetEnabled(false);
  icon_->SetObj(GetTransform());
}

void QuillonTreeCollectScript::OnEnable() {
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
  if (icon_) icon_->Collect(UIParticleManager::PARTICLE_TYPE::CAPITAL, true);
  ShowEffects(false, true);
  SetRim(*Owner(), kRim);
}

Task QuillonTreeCollectScript::ShowCollect() {
  while (!collected_ && MoneyTree::IsReady()) {
    SetRim(*Owner(), Pulsing(kRim));
    co_await NextFrame();
  }
}

}  // namespace casmora
