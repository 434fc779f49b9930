/*
 * Collects the characters of a text that the primary font lacks and looks for font files on the
 * device that have them, adding those files to the primary font as fallbacks. A text passes
 * through the priority paths, then the regular ones, then perhaps the system's files, and each
 * stage hands on only what is still missing. The paths come from the login's title data, read when
 * a text first needs them after login.
 */
#include "ui/FallbackFontManager.h"

#include "backend/LoginManager.h"
#include "core/GameUtility.h"
#include "engine/base/Strings.h"
#include "liveops/AnalyticsManager.h"

namespace casmora {

DESCRIBE(FallbackFontManager) {
  Field("primaryFontAsset", &FallbackFontManager::primaryFontAsset);
}

void FallbackFontManager::OnCreate() {
  // A second instance destroys its own object, so the first keeps its font lists across scenes.
  if (instance_) return Destroy(Owner());
  instance_ = this;
  World::KeepAcrossScenes(Owner());
}

void FallbackFontManager::SetupTitleData(const JSONObject& fallbackFontTitleData) {
  const std::string& platform = GameUtility::GetPlatformKey();
  // A list stays as it was if the data has no array for this platform.
  auto readPaths = [&](const char* key, std::vector<std::string>& paths) {
    JSONObject platforms = fallbackFontTitleData.Object(key);
    if (platforms.IsArray(platform)) paths = platforms.Get<std::vector<std::string>>(platform);
  };
  readPaths("priorityFontPaths", priorityFontPaths_);
  readPaths("regularFontPaths", regularFontPaths_);
  JSONObject fullSearch = fallbackFontTitleData.Object("fullSearchEnabled");
  if (fullSearch.Has(platform)) isFullSearchEnabled_ = fullSearch.Get<bool>(platform);
  isTitleDataSetupDone_ = true;
  checkedCharacters_.clear();  // what was missing before may be found now
}

void FallbackFontManager::SetupAdditionalFontAssets(const std::string& text) {
  if (text.empty()) return;
  const LoginManager* login = LoginManager::S();
  // Before login the search runs without title data. Afterwards it is read once, and the flag is
  // set even if "FontData" is absent or unparsable, so parsing isn't repeated for each text.
  if (!isTitleDataSetupDone_ && login && login->LoginDone()) {
    auto found = login->titleData.find("FontData");
    auto fontData = found == login->titleData.end() ? std::nullopt : JSONObject::TryParse(found->second);
    if (fontData) SetupTitleData(*fontData);
    isTitleDataSetupDone_ = true;
  }
  std::u32string missing = CheckMissingCharacters(text);
  missing = CheckOSFonts(priorityFontPaths_, missing, false);
  missing = CheckOSFonts(regularFontPaths_, missing, false);
  if (isFullSearchEnabled_ && !missing.empty()) CheckOSFonts(SystemFontFiles(), missing, true);
  loadedFonts_.clear();
}

// Emoji are pictures that need no font of the device.
std::u32string FallbackFontManager::CheckMissingCharacters(const std::string& text) {
  constexpr char32_t kLastPlainCharacter = 0xFFFF;
  std::u32string unknown;
  for (char32_t character : ToCharacters(text)) {
    // A character is looked up once until new title data clears the set: "aab" asks for "ab", and
    // the same text later asks for nothing.
    if (character <= kLastPlainCharacter && checkedCharacters_.insert(character).second) unknown += character;
  }
  return unknown.empty() ? unknown : primaryFontAsset->Missing(unknown);
}

std::u32string FallbackFontManager::CheckOSFonts(const std::vector<std::string>& fontPaths,
                                                 std::u32string missing, bool isFullSearch) {
  for (const std::string& path : fontPaths) {
    if (missing.empty()) break;
    log::Debug("Checking OS Font at path : {}", path);
    // A path that stands in both lists is opened once per text.
    if (!loadedFonts_.insert(path).second) continue;
    try {
      FontPtr font = Font::Open(path);
      // With three characters missing and two in this font, one goes on to the next path. A font
      // that has none of them isn't added.
      size_t found = std::erase_if(missing, [&font](char32_t character) { return font->Has(character); });
      if (found == 0 || !addedFontAssets_.insert(path).second) continue;
      primaryFontAsset->AddFallback(font);
      if (isFullSearch) AnalyticsManager::RegisterNewFallbackFont(path);
    } catch (const std::exception&) {
      log::Warning("Skipping font : {}", path);
    }
  }
  return missing;
}

}  // namespace casmora
