#pragma once
#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "engine/assets/Bundles.h"

namespace casmora {

// Gets the content bundles: most during the start, some when the player has come far enough for them.
class AssetBundleLoader : public Component {
 public:
  // Scenes have no bundles of their own: they are there as soon as the bundle "scenes" is.
  enum class ContentType { Default, Scenes, Tier2, Europe, Asia };
  using Names = std::set<std::string>;

  static AssetBundleLoader* S();

  void Initialize(std::string downloadSource);
  void DownloadAssetBundles(ContentType type);  // does nothing while another download runs
  bool IsContentDownloaded(ContentType type) const { return downloadedContent_.contains(type); }
  bool IsContentEligibleForDownload(ContentType type) const;
  // For Default: what it leaves out.
  Names GetExclusiveAssetBundleNames(ContentType type) const;

  void UnloadAll();
  void Release(size_t slot);  // what was loaded from it stays with those who hold it

  // In the manifest's order; a slot is empty while its bundle is not there.
  const std::vector<BundlePtr>& AssetBundles() const { return assetBundles_; }
  const std::map<std::string, std::string>& HashValues() const { return hashValues_; }  // by bundle
  float DownloadProgress() const { return downloadProgress_; }

  bool loadStreamingAssets = false;  // from the folder beside the program instead of the network

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Task StartUp();
  Task Download(ContentType type);
  // Ends with a request that is done. A lost connection is waited for.
  Task Fetch(std::shared_ptr<BundleRequest>& request, std::string name, std::optional<Hash128> hash,
             float base, float share);
  Task Follow(const BundleRequest& request, float base, float share);  // shows its progress
  void AskForConnection();
  void MakeSlots(const BundleManifest& manifest);
  std::vector<size_t> SlotsOf(ContentType type) const;
  void Finish(ContentType type);
  // The first failure leads to the other address, the next one to a dialog.
  void Fail(ContentType type, const BundleRequest& request, GameConstants::ErrorCode code);
  Task BeginElsewhere(ContentType type);

  void DownloadMore();  // what the player has come far enough for
  template <typename Reward>
  void OnReward(const Reward& reward);

  std::string source_;
  std::vector<std::string> names_;  // of the bundles, by slot
  std::vector<BundlePtr> assetBundles_;
  std::map<std::string, std::string> hashValues_;
  std::set<ContentType> downloadedContent_;
  bool isInitialized_ = false, isDownloading_ = false, fallback_ = false;
  bool isAsking_ = false;  // the server, for a sign that there is a connection
  float downloadProgress_ = 0;
};

}  // namespace casmora
