#pragma once
#include <set>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "engine/text/FontStack.h"

namespace casmora {

// Finds fonts on the device for characters that the game's own fonts lack: players write in any script.
class FallbackFontManager : public Component {
 public:
  static FallbackFontManager* S() { return instance_.Get(); }

  void SetupTitleData(
      const JSONObject& fallbackFontTitleData);             // "FontData": which files to try, in which order
  void SetupAdditionalFontAssets(const std::string& text);  // makes every character of it displayable

  FontStackPtr primaryFontAsset = FontStack::Standard();

 protected:
  void OnCreate() override;

 private:
  std::u32string CheckMissingCharacters(const std::string& text);
  std::u32string CheckOSFonts(const std::vector<std::string>& fontPaths, std::u32string missing,
                              bool isFullSearch);

  static inline Ref<FallbackFontManager> instance_;
  std::vector<std::string> priorityFontPaths_, regularFontPaths_;
  bool isFullSearchEnabled_ = false, isTitleDataSetupDone_ = false;
  std::set<std::string> loadedFonts_;      // opened for the present text
  std::set<std::string> addedFontAssets_;  // in use
  std::set<char32_t> checkedCharacters_;
};

}  // namespace casmora
