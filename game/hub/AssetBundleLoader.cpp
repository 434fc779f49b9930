#include "hub/AssetBundleLoader.h"

#include <array>

#include "backend/CloudStorageDataManager.h"
#include "backend/LoginManager.h"
#include "core/DebugInfo.h"
#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/GlobalEventSystem.h"
#include "hub/AssetBundleInfo.h"
#include "hub/AssetManager.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"
#include "progression/RewardManager.h"
#include "ui/DialogManager.h"
#include "ui/ManagerUIScript.h"

namespace casmora {
namespace {

using ContentType = AssetBundleLoader::ContentType;
using GameConstants::ErrorCode;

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

}  // namespace

DESCRIBE(AssetBundleLoader) {
  Field("loadStreamingAssets", &AssetBundleLoader::loadStreamingAssets);
}

AssetBundleLoader* AssetBundleLoader::S() {
  return instance.Get();
}

void AssetBundleLoader::OnCreate() {
  if (instance) return Destroy(Owner());
  instance = this;
  World::KeepAcrossScenes(Owner());
}

void AssetBundleLoader::OnStart() {
  StartTask(StartUp());
}

void AssetBundleLoader::OnDestroy() {
  StopListening();
}

Task AssetBundleLoader::StartUp() {
  std::string address = "file://" + (GameConstants::ContentFolder() / "AssetBundles").string();
  if (!loadStreamingAssets) {
    log::Info("Waiting for GameText to load to download asset bundles...");
    co_await Until([] { return GameTextManager::Instance() && GameTextManager::Instance()->TextLoaded(); });
    AssetBundleInfo::SetAssetBundleURL(false);
    address = AssetBundleInfo::AssetBundleURL();
  }
  if (!GameUtility::InBuildTool()) {
    log::Info("Waiting for Login to download asset bundles...");
    co_await Until([] { return CloudStorageDataManager::serverLoggedIn; });
    // How many sold houses open more content comes with the title data.
    if (LoginManager::S()->HouseLvl() < 1 && !LoginManager::S()->IsInGuild()) {
      co_await Until([] { return LoginManager::S() && LoginManager::S()->LoginDone(); });
    }
  }
  log::Info("Downloading asset bundles from {}", address);
  Initialize(address);
  DownloadAssetBundles(ContentType::Default);
  ListenForProgress();
}

void AssetBundleLoader::ListenForProgress() {
  auto* bus = GlobalEventSystem::Instance();
  if (!bus) return;
  if (IsContentEligibleForDownload(ContentType::Tier2)) {
    bus->EventSystem.StartListening(Events::HouseSold, this, &AssetBundleLoader::OnProgress);
    bus->EventSystem.StartListening(Events::JoinGuild, this, &AssetBundleLoader::OnProgress);
  }
  RewardManager::RewardEventSystem().StartListening(RewardManager::RewardEvent::RewardCollected, this,
                                                    &AssetBundleLoader::OnReward);
}

void AssetBundleLoader::StopListening() {
  auto* bus = World::IsQuitting() ? nullptr : GlobalEventSystem::Instance();
  if (!bus) return;
  bus->EventSystem.StopListening(Events::HouseSold, this, &AssetBundleLoader::OnProgress);
  bus->EventSystem.StopListening(Events::JoinGuild, this, &AssetBundleLoader::OnProgress);
}

void AssetBundleLoader::DownloadWhenEligible(ContentType type) {
  if (IsContentEligibleForDownload(type)) DownloadAssetBundles(type);
}

void AssetBundleLoader::OnReward(const RewardManager::ReturnReward& reward) {
  if (reward.type != GameConstants::CITY) return;
  DownloadWhenEligible(ContentType::Asia);
  DownloadWhenEligible(ContentType::Europe);
}

void AssetBundleLoader::Initialize(std::string downloadSource) {
  source_ = WithSlash(std::move(downloadSource)) + GameUtility::GetPlatformKey() + "/";
  downloadedContent_.clear();
  isInitialized_ = true;
}

bool AssetBundleLoader::IsContentEligibleForDownload(ContentType type) const {
  if (GameUtility::InBuildTool()) return true;
  if (downloadedContent_.contains(type)) return false;
  const LoginManager& login = *LoginManager::S();
  switch (type) {
    case ContentType::Europe:
      return login.HouseLvl() >= ManagerScript::EUROPE_FIRST_CITY_ID - 1;
    case ContentType::Asia:
      return login.HouseLvl() >= ManagerScript::ASIA_FIRST_CITY_ID - 1;
    case ContentType::Tier2:
      return login.NumHousesFlipped() >= login.numHousesFlippedToDownloadAssetBundle || login.IsInGuild();
    default:
      return true;
  }
}

AssetBundleLoader::Names AssetBundleLoader::GetExclusiveAssetBundleNames(ContentType type) const {
  if (type != ContentType::Default) return kExclusiveAssetBundleNames.at(type);
  Names left;
  for (const auto& [gated, names] : kExclusiveAssetBundleNames) {
    if (!IsContentEligibleForDownload(gated)) left.insert(names.begin(), names.end());
  }
  return left;
}

void AssetBundleLoader::DownloadAssetBundles(ContentType type) {
  if (!isInitialized_ || isDownloading_ || failed_) return;
  if (type != ContentType::Default && ManagerUIScript::S())
    ManagerUIScript::S()->ToggleDownloadAssetBundleIndicator(true);
  isDownloading_ = true;
  StartTask(Download(type));
}

std::string AssetBundleLoader::BundleAddress(const std::string& name) const {
  return source_ + name;
}

bool AssetBundleLoader::IsWanted(ContentType type, const std::string& name) const {
  bool isExclusive = GetExclusiveAssetBundleNames(type).contains(name);
  return type == ContentType::Default ? !isExclusive : isExclusive;
}

Task AssetBundleLoader::Download(ContentType type) {
  auto request = BundleRequest::Get(BundleAddress(std::string(kManifest)));
  co_await request->Done();
  auto manifest = request->GetBundle() ? BundleManifest::From(*request->GetBundle()) : std::nullopt;
  if (!manifest) {
    FallBack(type, *request);
    co_return;
  }
  log::Info("Manifest downloaded");
  std::vector<std::string> names = manifest->Names();
  if (type == ContentType::Default) {
    UnloadAll();
    assetBundles_.assign(names.size(), nullptr);
    hashValues_.clear();
    for (const std::string& name : names) hashValues_[name] = manifest->HashOf(name)->ToText();
  }
  assetBundleCount_ =
      static_cast<int>(std::ranges::count_if(names, [&](const auto& n) { return IsWanted(type, n); }));
  for (size_t slot = 0; slot < names.size() && slot < assetBundles_.size(); ++slot) {
    if (!IsWanted(type, names[slot])) continue;
    co_await DownloadBundle(type, slot, names[slot], hashValues_[names[slot]]);
    if (!isDownloading_ || failed_) co_return;
  }
  Finish(type);
}

Task AssetBundleLoader::DownloadBundle(ContentType type, size_t slot, std::string name, std::string hash) {
  float base = downloadProgress_;
  auto request = BundleRequest::Get(BundleAddress(name), Hash128::Parse(hash));
  while (!request->IsDone()) {
    downloadProgress_ = base + std::max(0.0f, request->Progress()) / static_cast<float>(assetBundleCount_);
    co_await NextFrame();
  }
  if (!request->GetBundle()) {
    FallBack(type, *request);
    co_return;
  }
  downloadProgress_ = base + 1 / static_cast<float>(assetBundleCount_);
  assetBundles_[slot] = request->GetBundle();
  if (name == "scenes") downloadedContent_.insert(ContentType::Scenes);
  if (auto version = Hash128::Parse(hash)) BundleCache::DropOtherVersions(name, *version);
}

bool AssetBundleLoader::FallBack(ContentType type, const BundleRequest& request) {
  log::Warning("Download asset bundles error: {} at {} falling back {}", request.Error(), request.Address(),
               !fallback_);
  isDownloading_ = false;
  if (!fallback_) {
    fallback_ = true;
    AssetBundleInfo::SetAssetBundleURL(true);
    source_ = AssetBundleInfo::AssetBundleURL() + GameUtility::GetPlatformKey() + "/";
    DownloadAssetBundles(type);
    return true;
  }
  failed_ = true;
  bool isManifest = request.Address().ends_with(kManifest);
  if (auto* dialogs = DialogManager::S()) {
    dialogs->ShowDisconnectPopup(isManifest ? ErrorCode::E2 : ErrorCode::E3, "", "");
  }
  if (type == ContentType::Default) AnalyticsManager::RegisterSuccessfulLaunch(false);
  return false;
}

void AssetBundleLoader::Finish(ContentType type) {
  if (type == ContentType::Default) {
    for (const auto& [gated, names] : kExclusiveAssetBundleNames) {
      if (IsContentEligibleForDownload(gated)) downloadedContent_.insert(gated);
    }
  } else {
    downloadedContent_.insert(type);
  }
  downloadedContent_.insert(ContentType::Default);
  downloadProgress_ = 1;
  isDownloading_ = false;
  if (type == ContentType::Default) return AnalyticsManager::RegisterSuccessfulLaunch(true);

  StopListening();
  const Names& names = kExclusiveAssetBundleNames.at(type);
  for (size_t slot = 0; slot < assetBundles_.size(); ++slot) {
    const BundlePtr& bundle = assetBundles_[slot];
    if (bundle && names.contains(bundle->Name()) && ManagerScript::S()) {
      ManagerScript::S()->assetManager->ProcessAssetBundle(bundle, slot);
    }
  }
  if (ManagerUIScript::S()) ManagerUIScript::S()->ToggleDownloadAssetBundleIndicator(false);
}

void AssetBundleLoader::UnloadAll() {
  for (size_t slot = 0; slot < assetBundles_.size(); ++slot) Release(slot);
}

void AssetBundleLoader::Release(size_t slot) {
  if (slot >= assetBundles_.size() || !assetBundles_[slot]) return;
  assetBundles_[slot]->Unload();
  assetBundles_[slot] = nullptr;
}

}  // namespace casmora
