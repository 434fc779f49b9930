/*
 * Sets up the hub object that carries the game's managers across scenes, and takes them down with
 * it. OnCreate registers the hub's own parts, adds the other managers as components and installs
 * the answers to general queries; OnStart then launches the startup task. The pointers in
 * running::manager are the shared state, and they must be cleared when the hub ends. A second hub
 * gives way to the first.
 */
#include "start/ManagerScript.h"

#include "backend/RealtimeDBManager.h"
#include "core/GameClock.h"
#include "core/GamePhase.h"
#include "core/GameQueries.h"
#include "core/GameUtility.h"
#include "core/ServerTime.h"
#include "core/The.h"
#include "engine/platform/Device.h"
#include "engine/platform/Outside.h"
#include "engine/scene/SceneLoader.h"
#include "hub/Account.h"
#include "hub/AssetBundleLoader.h"
#include "hub/AssetManager.h"
#include "hub/ContentTables.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/FriendAvatars.h"
#include "hub/NetworkWatchdog.h"
#include "hub/PlayerProgress.h"
#include "hub/ShopTables.h"
#include "hub/TitleTables.h"
#include "hub/Wallet.h"
#include "hub/Whereabouts.h"
#include "liveops/AnalyticsManager.h"
#include "liveops/HintManager.h"
#include "liveops/NewsFeed.h"
#include "liveops/PowerUpManager.h"
#include "minigames/MiniGameDataStorage.h"
#include "minigames/MiniGamesManager.h"
#include "partnershop/RavurerManager.h"
#include "progression/AchievementManager.h"
#include "progression/GiftManager.h"
#include "progression/LoginBonusManager.h"
#include "progression/MissionManager.h"
#include "progression/PersistentDailyMissionManager.h"
#include "progression/ProgressionRoad.h"
#include "renovation/ProfileManager.h"
#include "renovation/RenovationManager.h"
#include "renovation/ReputationManager.h"
#include "selling/AppraiseManager.h"
#include "selling/CMAvatarGenerator.h"
#include "selling/OfferManager.h"
#include "showcase/EventManager.h"
#include "showcase/Photoframer.h"
#include "showcase/VotingManager.h"
#include "squads/ChatManager.h"
#include "squads/GuildManager.h"
#include "squads/PlayerStatusManager.h"
#include "squads/SharedHouseManager.h"
#include "start/ManagerScriptRunning.h"
#include "store/AdvertisementManager.h"
#include "store/AnchoredPropSystem.h"
#include "store/PrimeManager.h"
#include "store/StoreOfferManager.h"
#include "store/TransactionManager.h"
#include "world/HouseManager.h"
#include "world/QuillonTreeManager.h"

namespace casmora {
namespace {

// Both folds go through the types from left to right, so the order of a list is the order in which
// its managers are added. Using one list for AddTo and Forget keeps a new manager from being
// registered without being cleared.
template <typename... All>
struct ManagerList {
  static void AddTo(Object& hub) { ((running::manager<All> = hub.Add<All>()), ...); }
  static void Forget() { ((running::manager<All> = nullptr), ...); }
};

// They live and end with the hub, and wake in this order.
using Managers =
    ManagerList<Wallet, Whereabouts, Account, ElbowGreaseMarket, TitleTables, ShopTables, ContentTables,
                TransactionManager, AssetManager, ProfileManager, HouseManager, RenovationManager,
                MissionManager, PersistentDailyMissionManager, AchievementManager, AppraiseManager,
                OfferManager, GiftManager, LoginBonusManager, EventManager, VotingManager, ReputationManager,
                GuildManager, PlayerStatusManager, SharedHouseManager, ChatManager, PrimeManager,
                AnchoredPropSystem, StoreOfferManager, RavurerManager, MiniGamesManager, PowerUpManager,
                AdvertisementManager, HintManager, NewsFeed, FriendAvatars, NetworkWatchdog,
                QuillonTreeManager>;
using OwnManagers = ManagerList<ManagerScript, ServerTime, GamePhase, OnScreen, CMAvatarGenerator,
                                Photoframer, MiniGameDataStorage>;

}  // namespace

DESCRIBE(ManagerScript) {}

ManagerScript::ManagerScript() : running_(std::make_unique<Running>()) {}
// Defined here because unique_ptr needs the complete Running to delete it, and the header merely
// declares that type.
ManagerScript::~ManagerScript() = default;

void ManagerScript::OnCreate() {
  if (GameRuns()) {
    // The surviving hub gets a fresh time and is switched on before this one goes.
    The<ServerTime>().currentTime = static_cast<uint64_t>(Clock::UtcMilliseconds());
    The<ManagerScript>().SetActive(true);  // the first lessons have brought it along, asleep
    return Destroy(Owner());
  }
  running::game = true;
  // These seven are set by hand, as they are this object or parts of running_, not components.
  // OwnManagers must name the same ones, or a pointer would outlive running_.
  running::manager<ManagerScript> = this;
  running::manager<ServerTime> = &running_->time;
  running::manager<GamePhase> = &running_->phase;
  running::manager<OnScreen> = &running_->onScreen;
  running::manager<CMAvatarGenerator> = &running_->avatarGenerator;
  running::manager<Photoframer> = &running_->photoframer;
  running::manager<MiniGameDataStorage> = &running_->miniGameData;
  World::KeepAcrossScenes(Owner());
  running_->time.currentTime = static_cast<uint64_t>(Clock::UtcMilliseconds());
  // Comes after the hub's own parts are registered and the clock is set, so that managers find
  // them when they wake.
  Managers::AddTo(*Owner());
  AnswerQueries();
}

// The queries aren't taken back in OnDestroy, so each checks GameRuns() itself and answers 0 or
// false once the game has ended.
void ManagerScript::AnswerQueries() {
  GameQueries& queries = GameQueries::Get();
  queries.totalWorkersCount = [] { return GameRuns() ? PlayerProgress::GetTotalWorkersCount() : 0; };
  queries.currentTime = [] { return GameRuns() ? GameClock::Now() : 0; };
  queries.inGame = [] { return GameRuns() && !GameUtility::InBuildTool(); };
}

void ManagerScript::OnStart() {
  StartTask(StartUp());
}

void ManagerScript::OnApplicationQuit() {
  // Reported when he quits during the start, not later in play.
  if (The<GamePhase>().starting) AnalyticsManager::PlayerClosedApp();
}

void ManagerScript::OnDestroy() {
  if (running::manager<ManagerScript> != this) return;  // it was a second one, and the first plays on
  // Bundles and the database go while the managers are still registered; the game counts as
  // running until the last step.
  if (auto* loader = AssetBundleLoader::S()) loader->UnloadAll();
  RealtimeDBManager::Forget();
  // Clears the pointers without deleting anything, since the components belong to the hub object.
  Managers::Forget();
  OwnManagers::Forget();
  running::game = false;
}

}  // namespace casmora
