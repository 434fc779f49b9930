#pragma once
#include <string>

namespace casmora {

// Where this build's content comes from: the content server, or a second storage once the server has failed.
class AssetBundleInfo {
 public:
  static const std::string& AssetBundleURL() { return assetBundleURL_; }
  static void SetAssetBundleURL(bool fallback);

 private:
  static inline std::string assetBundleURL_;
};

}  // namespace casmora
