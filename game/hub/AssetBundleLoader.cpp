/*
 * Downloads the content bundles into numbered slots that follow the manifest's order. StartUp
 * waits for texts and login, then starts the default download; sold houses, a joined guild and
 * city rewards later lead to DownloadMore. Download gets the manifest and then each bundle through
 * Fetch, which follows one request and takes up lost connections again. A failure goes to Fail,
 * which switches to the second address once and then shows a dialog; success goes to Finish. The
 * flag isDownloading_ stays set over all of this, so one download runs at a time.
 */
#include "hub/AssetBundleLoader.h"

#include <array>

#include "backend/LoginManager.h"
#include "backend/operations/Account.h"
#include "backend/operations/UserData.h"
#include "core/Cities.h"
#include "core/DebugInfo.h"
#include "core/ErrorCode.h"
#include "core/GameConstants.h"
#include "core/GameEvents.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "hub/AssetBundleInfo.h"
#include "hub/AssetManager.h"
#include "liveops/AnalyticsManager.h"
#include "progression/RewardManager.h"
#include "ui/Dialogs.h"
#include "ui/hud/Hud.h"

namespace casmora {
namespace {

using ContentType = AssetBundleLoader::ContentType;
using GameConstants::ErrorCode;

// Fetched under this name from whatever platform folder source_ points to, and without a hash.
constexpr std::string_view kManifest = "Android";

// Held back until the player has come far enough.
const std::map<ContentType, AssetBundleLoader::Names> kExclusiveAssetBundleNames = {
    {ContentType::Tier2,
     {"vanilla-furniture",
      "vanilla-furniture-exterior",
      "vanilla-neighborhood",
      "vanilla-shared-city",
      "vanilla-shared-exterior",
      "vanilla-texture-appliances",
      "vanilla-texture-boho",
      "vanilla-texture-capecod",
      "vanilla-texture-craftsman",
      "vanilla-texture-doors",
      "vanilla-texture-farmhouse",
      "vanilla-texture-frenchcountry",
      "vanilla-texture-industrial",
      "vanilla-texture-midcentury",
      "vanilla-texture-primitive",
      "vanilla-texture-roof",
      "vanilla-texture-scandinavian",
      "vanilla-texture-tuscan",
      "vanilla-texture-wallpaneling",
      "vanilla-texture-wallpaper",
      "vanilla-texture-yard",
      "vanilla-texture-zen"}},
    {ContentType::Europe, {"vanilla-neighborhood-europe"}},
    {ContentType::Asia, {}},
};

Ref<AssetBundleLoader> instance;

std::string WithSlash(std::string address) {
  return address.ends_with('/') ? address : address + "/";
}

std::string SizeText(int64_t bytes) {
  constexpr int64_t kMegabyte = 1'000'000;
  return bytes >= kMegabyte ? fmt::format("{}MB", bytes / kMegabyte) : fmt::format("{}KB", bytes / 1000);
}

bool AreTextsLoaded() {
  return GameTextManager::Instance() && GameTextManager::Instance()->TextLoaded();
}

}  // namespace

template <typename Reward>
void AssetBundleLoader::OnReward(const Reward& reward) {
  // A city is the one reward that can make more content due.
  if (reward.type == GameConstants::CITY) DownloadMore();
}

DESCRIBE(AssetBundleLoader) {
  Field("loadStreamingAssets", &AssetBundleLoader::loadStreamingAssets);
}

AssetBundleLoader* AssetBundleLoader::S() {
  return instance.Get();
}

void AssetBundleLoader::OnCreate() {
  // A later copy removes itself, so the first one keeps its slots and any running download across
  // scene changes.
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
}

void AssetBundleLoader::OnStart() {
  StartTask(StartUp());
}

Task AssetBundleLoader::StartUp() {
  std::string address = "file://" + (GameConstants::ContentFolder() / "AssetBundles").string();
  if (!loadStreamingAssets) {
    log::Info("Waiting for GameText to load to download asset bundles...");
    co_await Until(AreTextsLoaded);
    AssetBundleInfo::SetAssetBundleURL(false);
    address = AssetBundleInfo::AssetBundleURL();
  }
  if (!GameUtility::InBuildTool()) {
    log::Info("Waiting for Login to download asset bundles...");
    co_await Until([] { return CloudStorageDataManager::serverLoggedIn; });
    // How many sold houses open more content comes with the title data.
    if (LoginManager::S()->HouseLvl() < 1 && !LoginManager::S()->IsInGuild()) {
      // Only a player below house level 1 who is in no guild waits for this; others go on at once.
      co_await Until([] { return LoginManager::S() && LoginManager::S()->LoginDone(); });
    }
  }
  log::Info("Downloading asset bundles from {}", address);
  // This has to come before the download, which returns at once while isInitialized_ is false.
  Initialize(address);
  DownloadAssetBundles(ContentType::Default);

  auto& bus = GlobalEventSystem::Instance()->EventSystem;
  // While the default download runs, these events find isDownloading_ set and start nothing.
  bus.StartListening(Events::HouseSold, this, &AssetBundleLoader::DownloadMore);
  bus.StartListening(Events::JoinGuild, this, &AssetBundleLoader::DownloadMore);
  RewardManager::RewardEventSystem().StartListening(
      RewardManager::RewardEvent::RewardCollected, this,
      &AssetBundleLoader::OnReward<RewardManager::ReturnReward>);
}

// One at a time; the next one follows when it has ended.
void AssetBundleLoader::DownloadMore() {
  // If Tier2 and Europe are both due, Tier2 starts and the call for Europe returns at once. Finish
  // then marks Tier2 as downloaded and calls this again, which starts Europe.
  for (const auto& [type, names] : kExclusiveAssetBundleNames) {
    if (IsContentEligibleForDownload(type)) DownloadAssetBundles(type);
  }
}

void AssetBundleLoader::Initialize(std::string downloadSource) {
  // Fetch appends bundle names directly, so the source has to end with a slash.
  source_ = WithSlash(std::move(downloadSource)) + GameUtility::GetPlatformKey() + "/";
  downloadedContent_.clear();
  isInitialized_ = true;
}

bool AssetBundleLoader::IsContentEligibleForDownload(ContentType type) const {
  if (GameUtility::InBuildTool()) return true;
  // Content that is already there no longer counts as eligible. Outside the build tool this keeps
  // DownloadMore from fetching it again.
  if (downloadedContent_.contains(type)) return false;
  const LoginManager& login = *LoginManager::S();
  switch (type) {
    case ContentType::Europe:
      // The level before the first city is enough: with a first city of 21, level 20 would open
      // the content.
      return login.HouseLvl() >= Cities::EUROPE_FIRST_CITY_ID - 1;
    case ContentType::Asia:
      return login.HouseLvl() >= Cities::ASIA_FIRST_CITY_ID - 1;
    case ContentType::Tier2:
      return login.NumHousesFlipped() >= login.numHousesFlippedToDownloadAssetBundle || login.IsInGuild();
    default:
      return true;
  }
}

AssetBundleLoader::Names AssetBundleLoader::GetExclusiveAssetBundleNames(ContentType type) const {
  // Scenes has no entry in the table, and at() throws for it.
  if (type != ContentType::Default) return kExclusiveAssetBundleNames.at(type);
  Names left;
  for (const auto& [gated, names] : kExclusiveAssetBundleNames) {
    // The answer changes over time. Once a gated type is marked as downloaded it is no longer
    // eligible, so its names appear here too. Download therefore has to pick its slots before
    // Finish marks anything.
    if (!IsContentEligibleForDownload(gated)) left.insert(names.begin(), names.end());
  }
  return left;
}

void AssetBundleLoader::DownloadAssetBundles(ContentType type) {
  // A refused call is not queued; whoever wants the content has to ask again later, as Finish does
  // through DownloadMore.
  if (!isInitialized_ || isDownloading_) return;
  if (type != ContentType::Default) Hud::ToggleDownloadAssetBundleIndicator(true);
  isDownloading_ = true;
  downloadProgress_ = 0;
  StartTask(Download(type));
}

void AssetBundleLoader::MakeSlots(const BundleManifest& manifest) {
  // The old bundles have to be unloaded while their slots still exist, before the list is
  // replaced.
  UnloadAll();
  names_ = manifest.Names();
  assetBundles_.assign(names_.size(), nullptr);
  hashValues_.clear();
  for (const auto& [name, hash] : manifest.hashes) hashValues_[name] = hash.ToText();
}

std::vector<size_t> AssetBundleLoader::SlotsOf(ContentType type) const {
  Names exclusive = GetExclusiveAssetBundleNames(type);
  std::vector<size_t> slots;
  for (size_t slot = 0; slot < names_.size(); ++slot) {
    // Default takes the names outside the set, other types the names inside it. For Europe,
    // "vanilla-neighborhood-europe" is in the set, true differs from false, and the slot is taken.
    // For Default, while Europe is held back, true equals true and the slot is left out.
    if (exclusive.contains(names_[slot]) != (type == ContentType::Default)) slots.push_back(slot);
  }
  return slots;
}

Task AssetBundleLoader::Download(ContentType type) {
  std::shared_ptr<BundleRequest> request;
  // With a share of 0 the manifest doesn't move the progress.
  co_await Fetch(request, std::string(kManifest), {}, 0, 0);
  auto manifest = request->GetBundle() ? BundleManifest::From(*request->GetBundle()) : std::nullopt;
  if (!manifest) co_return Fail(type, *request, ErrorCode::E2);
  log::Info("Manifest downloaded");
  // Later downloads keep the slots of the default one, because AssetManager remembers bundles by
  // slot number. New slots would make those numbers point to other bundles.
  if (type == ContentType::Default) MakeSlots(*manifest);
  std::vector<size_t> slots = SlotsOf(type);
  int64_t total = 0;
  float done = 0;  // what had arrived before comes from the disk
  for (size_t slot : slots) {
    auto hash = manifest->HashOf(names_[slot]);
    if (!hash) continue;  // gone from the server since the game began
    // With 40 bundles each one is worth 0.025 of the bar, whatever its size.
    const float share = 1 / static_cast<float>(slots.size());
    co_await Fetch(request, names_[slot], hash, done, share);
    if (!request->GetBundle()) co_return Fail(type, *request, ErrorCode::E3);
    done += share;
    // The bar never runs backwards within a download. If the first address fails at 0.6, the
    // second pass counts from 0 again and the bar stands at 0.6 until that is passed.
    downloadProgress_ = std::max(downloadProgress_, done);
    assetBundles_[slot] = request->GetBundle();
    if (names_[slot] == "scenes") downloadedContent_.insert(ContentType::Scenes);
    // Older versions go only now that the new one has arrived, so a failed download doesn't cost
    // the player what he had.
    BundleCache::DropOtherVersions(names_[slot], *hash);
    log::Info("[AssetBundleLoader] Downloaded ({}): {}", names_[slot], SizeText(request->BytesReceived()));
    total += request->BytesReceived();
  }
  log::Info("[AssetBundleLoader] Final total downloaded: {}", SizeText(total));
  Finish(type);
}

Task AssetBundleLoader::Fetch(std::shared_ptr<BundleRequest>& request, std::string name,
                              std::optional<Hash128> hash, float base, float share) {
  constexpr int kMostTimes = 5;  // in a row that bring nothing, while the game's server answers
  int64_t arrived = 0;
  request = BundleRequest::Get(source_ + name, hash);
  // A run that brings new bytes sets the count back to 0, and five fruitless runs in a row after
  // it end the loop. If even the first run brings nothing, the sixth is the last.
  for (int timesLost = 0;; ++timesLost) {
    co_await Follow(*request, base, share);
    const bool isLost = request->GetResult() == BundleRequest::Result::ConnectionError;
    if (request->BytesReceived() > arrived) timesLost = 0;
    arrived = std::max(arrived, request->BytesReceived());
    // Success and errors other than a lost connection end here too, so the caller has to look at
    // GetBundle. At the first address even a lost connection isn't retried, since Fail still has
    // the other address to try.
    if (!isLost || !fallback_ || timesLost == kMostTimes) break;
    co_await UnscaledSeconds(1);
    AskForConnection();
    // AskForConnection clears the flag when its call ends; until then the request rests.
    co_await Until([this] { return !isAsking_; });
    request->GoOn();
  }
}

Task AssetBundleLoader::Follow(const BundleRequest& request, float base, float share) {
  constexpr double kLongSilence = 3;
  int64_t received = 0;
  double heard = Clock::UnscaledSeconds();
  while (!request.IsDone()) {
    // Of a bundle that comes anew a part had arrived before.
    downloadProgress_ = std::max(downloadProgress_, base + request.Progress() * share);
    // After three seconds without new bytes the server is asked, but the request itself goes on.
    // The time starts anew with each question, so they come at least three seconds apart.
    const bool isSilent = Clock::UnscaledSeconds() > heard + kLongSilence;
    if (isSilent) AskForConnection();
    if (isSilent || request.BytesReceived() != received) heard = Clock::UnscaledSeconds();
    received = request.BytesReceived();
    co_await NextFrame();
  }
}

// A call waits for the connection, shows the player that it is lost, and lets him try again.
void AssetBundleLoader::AskForConnection() {
  // Fetch and Follow can both ask; while one question is open, further ones do nothing.
  if (std::exchange(isAsking_, true)) return;
  auto end = WhileAlive(this, [this] { isAsking_ = false; });
  // Both callbacks clear the flag. If either left it set, Fetch would wait for ever.
  CloudStorageDataManager::GetCurrentServerTime(end, end);
}

void AssetBundleLoader::Fail(ContentType type, const BundleRequest& request, ErrorCode code) {
  log::Warning("Download asset bundles error: {} at {} falling back {}", request.Error(), request.Address(),
               !fallback_);
  // The flag is never set back, so later downloads stay with the second address as well.
  if (!fallback_) {
    fallback_ = true;
    StartTask(BeginElsewhere(type));
    return;
  }
  // The download counts as running from here on, so that none begins before the restart.
  Dialogs::ShowDisconnectPopup(code, "", "");
  // A failure of later content doesn't make the launch a failed one.
  if (type == ContentType::Default) AnalyticsManager::RegisterSuccessfulLaunch(false);
}

Task AssetBundleLoader::BeginElsewhere(ContentType type) {
  co_await Until(AreTextsLoaded);  // they bring a part of the address
  AssetBundleInfo::SetAssetBundleURL(true);
  // Initialize is not used here because it would forget which content has been downloaded.
  source_ = WithSlash(AssetBundleInfo::AssetBundleURL()) + GameUtility::GetPlatformKey() + "/";
  // DownloadAssetBundles would refuse, since isDownloading_ is still set from the failed attempt.
  StartTask(Download(type));
}

void AssetBundleLoader::Finish(ContentType type) {
  downloadProgress_ = 1;
  // Cleared before DownloadMore below, which could start nothing otherwise.
  isDownloading_ = false;
  if (type == ContentType::Default) {
    for (const auto& [gated, names] : kExclusiveAssetBundleNames) {
      // The default download left out only what was not due, so due content came with it and is
      // marked here.
      if (IsContentEligibleForDownload(gated)) downloadedContent_.insert(gated);
    }
    downloadedContent_.insert(ContentType::Default);
    return AnalyticsManager::RegisterSuccessfulLaunch(true);
  }
  downloadedContent_.insert(type);
  for (size_t slot : SlotsOf(type)) {
    // A slot whose bundle had gone from the server is still empty; ProcessAssetBundle passes over
    // it.
    if (GameRuns()) The<AssetManager>().ProcessAssetBundle(assetBundles_[slot], slot);
  }
  Hud::ToggleDownloadAssetBundleIndicator(false);
  DownloadMore();
}

void AssetBundleLoader::UnloadAll() {
  for (size_t slot = 0; slot < assetBundles_.size(); ++slot) Release(slot);
}

void AssetBundleLoader::Release(size_t slot) {
  // An unknown or already empty slot is ignored, so releasing twice does no harm.
  if (slot >= assetBundles_.size() || !assetBundles_[slot]) return;
  assetBundles_[slot]->Unload();
  assetBundles_[slot] = nullptr;
}

}  // namespace casmora
