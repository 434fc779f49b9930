/*
 * Puts together the address that content is downloaded from and keeps it in one static string,
 * which stays empty until SetAssetBundleURL has run.
 */
#include "hub/AssetBundleInfo.h"

#include "core/DebugInfo.h"
#include "core/GameConstants.h"
#include "core/GameQueries.h"
#include "core/GameTextManager.h"
#include "core/GameUtility.h"

namespace casmora {

void AssetBundleInfo::SetAssetBundleURL(bool fallback) {
  if (fallback) {
    bool development = GameQueries::Get().isDevelopmentServer();
    assetBundleURL_ =
        GameConstants::Setting("CONTENT_FALLBACK_URL") +
        GameConstants::Setting(development ? "CONTENT_DEVELOPMENT_PATH" : "CONTENT_PRODUCTION_PATH");
  } else {
    assetBundleURL_ = GameConstants::Setting("CONTENT_URL");
  }
  // The build tool's folder replaces either choice above. Otherwise the texts add the last folder,
  // so they have to be there before this call.
  if (GameUtility::InBuildTool()) {
    assetBundleURL_ = "file://" + GameConstants::ContentFolder().string() + "/";
  } else if (GameTextManager* texts = GameTextManager::Instance()) {
    assetBundleURL_ += texts->assetURL + "/";
  }
  log::Info("{}", DebugInfo::ColorString("Final assetBundleURL: " + assetBundleURL_, DebugInfo::Greenish));
}

}  // namespace casmora
