/*
 * Fetches the player's texts through GameTextSource, sorts them into one table per text type and
 * looks them up for GameTexts. OnCreate settles the language and starts the fetch; the answer then
 * passes through HandleAnswer, which deals with texts, language and addresses in turn. The static
 * lookups reach the tables through the file's `instance`, so they must also work before a manager
 * exists or its texts are loaded, and then use the fallback or StartText.
 */
#include "core/GameTextManager.h"

#include "core/DebugInfo.h"
#include "core/GameConstants.h"
#include "core/GameQueries.h"
#include "core/Languages.h"
#include "core/LocalPrefsUtil.h"
#include "core/StartText.h"
#include "engine/base/NumberMarks.h"
#include "engine/platform/Device.h"
#include "engine/scene/SceneLoader.h"
#include "engine/storage/Files.h"

namespace casmora {
namespace {

using Type = GameTexts::GameTextType;

Ref<GameTextManager> instance;

// Every other category fills the game table.
const std::map<std::string, Type, std::less<>> kTableOfCategory = {
    {"achievements", Type::achievement},
    {"missions", Type::missions},
    {"tutorial", Type::dialogue},
    {"inGameTutorial", Type::dialogue},
    {"facebookTutorial", Type::dialogue},
    {"showcaseTutorial", Type::dialogue},
    {"renovations", Type::renovation},
    {"sponsorship", Type::sponsorship},
    {"items", Type::items},
    {"hints", Type::hints},
};

// Makes lookups ignore case and surrounding blanks, as " Hearts " finds "hearts". The tables hold
// their ids in lower case to match.
std::string Key(std::string_view id) {
  return ToLower(Trim(id));
}

// The marks are texts themselves, so this has to run after the tables are filled. The defaults of
// NumberMarks go along as fallbacks.
void SpeakNumbers() {
  const NumberMarks english;
  engine::SetNumberMarks({.group = GameTexts::GetTextStatic("number_thousands", english.group),
                          .decimal = GameTexts::GetTextStatic("number_decimals", english.decimal),
                          .money = GameTexts::GetTextStatic("number_money", english.money),
                          .percent = GameTexts::GetTextStatic("number_percent", english.percent)});
}

}  // namespace

DESCRIBE(GameTextManager) {}

GameTextManager* GameTextManager::Instance() {
  return instance.Get();
}

void GameTextManager::OnCreate() {
  // A start from the splash screen begins anew, with fresh texts.
  if (instance && SceneLoader::ActiveScene() != "SplashScreen") return Destroy(Owner());
  // Only a start from the splash screen gets here with an old manager, which gives way to the new
  // one. In other scenes the newcomer has already removed itself.
  if (instance) Destroy(instance->Owner());
  instance = this;
  // Must come before FetchGameText, which asks for the texts of this language.
  language = GetPreferredLanguage();
  log::Info("{}", DebugInfo::ColorString(fmt::format("System language: {} : language setting = {}",
                                                     Device::Facts().language, ToLower(language)),
                                         DebugInfo::Orange));
  World::KeepAcrossScenes(Owner());
  FetchGameText(false);
}

// Changes `language` and `languageCode` only if a language is stored on the device. Otherwise both
// members stay as they are and the caller gets just the return value.
std::string GameTextManager::GetPreferredLanguage() {
  std::string preferred = Languages::Preferred();
  if (LocalPrefsUtil::GetString(LocalPrefsType::SETTINGS_LANGUAGE).empty()) return preferred;
  languageCode = ToLower(LocalPrefsUtil::GetString(LocalPrefsType::SETTINGS_LANGUAGE_CODE, "en"));
  return language = preferred;
}

// Stores `languageCode` as it stands, so whoever changes the language has to set the matching code
// first, as HandleAnswer does.
void GameTextManager::SetPreferredLanguage(std::string_view newLanguage) {
  language = ToLower(newLanguage);
  LocalPrefsUtil::SetString(LocalPrefsType::SETTINGS_LANGUAGE, language);
  LocalPrefsUtil::SetString(LocalPrefsType::SETTINGS_LANGUAGE_CODE, languageCode);
}

void GameTextManager::FetchGameText(bool forceGet) {
  StartTask(Fetch(forceGet));
}

// The language is read after the wait, so a change made before the login is done still counts. The
// answer may arrive when this manager has been replaced, hence the Ref that is tested before use.
Task GameTextManager::Fetch(bool forceGet) {
  co_await Until([] { return GameTextSource::Get().isReady(); });
  Ref<GameTextManager> self = this;
  GameTextSource::Get().request(ToLower(language), forceGet, [self](const JSONObject& answer) {
    if (self) self->HandleAnswer(answer);
  });
}

void GameTextManager::HandleAnswer(const JSONObject& answer) {
  TakeTexts(answer);
  if (answer.Has("language")) {
    // Set before SetPreferredLanguage, which writes the code to the device together with the
    // language.
    if (answer.Has("helpShiftLanguageCode")) languageCode = answer.Text("helpShiftLanguageCode");
    SetPreferredLanguage(answer.Text("language"));
  }
  TakeAddresses(answer);
}

// Either reads the kept texts of this version or hands over the new ones to be kept. Both ways
// lead on to ParseTextFromResponse, so the tables are not filled here.
void GameTextManager::TakeTexts(const JSONObject& answer) {
  versionNumber_ = answer.Text("versionNumber");
  if (!answer.Get<bool>("shouldUpdate")) return GameTextSource::Get().readKept(versionNumber_);
  GameTextSource::Get().keep(versionNumber_, answer.Object("gameText"));
}

void GameTextManager::TakeAddresses(const JSONObject& answer) {
  JSONObject builds = answer.Object("gameAssetBundles").Object("android");
  // The build is what follows the last dot: "1.4.250" gives "250". Without a dot, rfind returns
  // npos, adding 1 wraps to 0 and the whole version is taken.
  std::string build = Device::Facts().version.substr(Device::Facts().version.rfind('.') + 1);
  std::string key = builds.Has(build) ? build : "default";
  // An entry for this very build wins over "default"; if there is neither, the general
  // "assetBundles" address is used.
  if (builds.Has(key)) {
    assetURL = builds.Text(key);
    log::Info("{}", DebugInfo::ColorString("AssetBundle URL " + key + ": " + assetURL, DebugInfo::Gold));
  } else {
    assetURL = answer.Text("assetBundles");
    if (assetURL.empty()) log::Error("!!! AssetURL returned null from server!");
  }
  privacyPolicyURL = answer.Text("privacyPolicy");
  if (privacyPolicyURL.empty()) {
    privacyPolicyURL = PageURL("PRIVACY_POLICY_URL");
    log::Error("!!! PrivacyPolicyURL return null from server! Fallback to {}", privacyPolicyURL);
  }
}

std::string GameTextManager::PageURL(std::string_view setting) const {
  return Replace(GameConstants::Setting(setting), "{0}", ToLower(language));
}

// Replaces all tables and tips at once. An empty answer leaves the earlier texts in place and
// returns whether those were usable.
bool GameTextManager::ParseTextFromResponse(const JSONObject& gameText) {
  if (gameText.Count() == 0) {
    log::Error("Language chosen returned null from server!");
    return textLoaded_;
  }
  tables_ = {};
  loadingTips_.clear();
  for (const std::string& category : gameText.Names()) {
    auto known = kTableOfCategory.find(category);
    // The type's number is the index, so a new GameTextType also needs a larger `tables_`.
    Table& table = tables_[static_cast<size_t>(known == kTableOfCategory.end() ? Type::game : known->second)];
    JSONObject texts = gameText.Object(category);
    for (const std::string& id : texts.Names()) {
      if (category == "loadingTips") {
        // Tips are shown without being asked for by id, so only their texts are kept and
        // TextExists doesn't know them.
        loadingTips_.push_back(texts.Text(id));
      } else if (!table.emplace(ToLower(id), texts.Text(id)).second) {
        // The first text wins, as emplace doesn't overwrite. Ids can also clash between categories
        // that share a table, such as "tutorial" and "inGameTutorial".
        log::Warning("{}",
                     DebugInfo::ColorString("Duplicate id " + ToLower(id) + " found in category " + category,
                                            DebugInfo::Gold));
      }
    }
  }
  // "hearts" serves as the probe: without it in the game table the texts count as not loaded,
  // although the tables stay filled and lookups with a fallback still search them.
  textLoaded_ = TableGameText().contains("hearts");
  if (textLoaded_) SpeakNumbers();
  return textLoaded_;
}

bool GameTexts::TextExists(std::string_view id) {
  if (!instance) return false;
  return std::ranges::any_of(instance->tables_, [key = Key(id)](const GameTextManager::Table& table) {
    return table.contains(key);
  });
}

// Looks in the table of the type first, then in all tables in the order of GameTextType, so an id
// found in several of them is decided by that order.
std::string GameTexts::Find(std::string_view id, std::optional<std::string_view> fallback,
                            GameTextType type) {
  const std::string key = Key(id);
  auto otherwise = [&] { return fallback ? std::string(*fallback) : StartText(key); };
  // A key without a fallback doesn't touch the tables until the texts are loaded; one with a
  // fallback may search them earlier.
  if (!instance || (!fallback && !instance->textLoaded_)) return otherwise();
  const auto& tables = instance->tables_;
  const GameTextManager::Table& own = tables[static_cast<size_t>(type)];
  if (auto text = own.find(key); text != own.end()) return text->second;
  for (const GameTextManager::Table& table : tables) {
    if (auto text = table.find(key); text != table.end()) return text->second;
  }
  // Only lookups with a fallback get this far without loaded texts, the others having left above.
  if (!instance->textLoaded_) return StartText(key, fallback.value_or(""));  // there may be no connection
  log::Warning("Failed to find text id {} using fallback.", Trim(id));
  // Comes before the fallback, so that on a development server a gap shows even where a fallback
  // was given.
  if (GameQueries::Get().isDevelopmentServer()) return "(MISSING) " + std::string(Trim(id));
  return otherwise();
}

std::string GameTexts::Formatted(std::string text, std::string_view id,
                                 const std::vector<FormatValue>& args) {
  // A text without arguments is not parsed, so braces in it stay as they are.
  if (args.empty()) return text;
  try {
    return FormatText(text, args);
  } catch (const FormatError& error) {
    log::Error("Caught exception formatting string: {} with ID [{}]\n{}", text, id, error.what());
    // A text that doesn't fit its arguments is shown unfilled rather than letting the error reach
    // the caller.
    return text;
  }
}

}  // namespace casmora
