#pragma once
#include <array>
#include <functional>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "engine/base/Numbers.h"

namespace casmora {

// Where the texts come from. The backend connection fills it in.
struct GameTextSource {
  std::function<bool()> isReady = [] { return false; };  // the login is done
  using Receive = std::function<void(const JSONObject& answer)>;
  std::function<void(const std::string& language, bool forceGet, Receive receive)> request;
  // Texts kept on the device, for when the server says that they are still the latest. Both hand them to
  // ParseTextFromResponse.
  std::function<void(const std::string& version)> readKept;
  std::function<void(const std::string& version, const JSONObject& gameText)> keep;

  static GameTextSource& Get() {
    static GameTextSource source;
    return source;
  }
};

// All texts that the player reads, in the player's language. They come from the server with its first answer.
class GameTextManager : public Component {
 public:
  enum class GameTextType { game, achievement, missions, dialogue, renovation, sponsorship, items, hints };
  using Table = std::map<std::string, std::string>;

  static GameTextManager* Instance();

  // For names that come with data, and for keys that mean something else in another table. A missing text is
  // looked for in the other tables, then the fallback stands in. Arguments fill "{0}", "{1}" ...
  template <typename... Args>
  static std::string GetTextStatic(std::string_view id, std::string_view fallback,
                                   GameTextType type = GameTextType::game, const Args&... args) {
    return Formatted(Find(id, fallback, type), id, {FormatValue(args)...});
  }
  // For keys in the code. Before the server has answered, the texts that were built with the game stand in.
  template <typename... Args>
  static std::string TextOf(std::string_view key, const Args&... args) {
    return Formatted(Find(key, std::nullopt, GameTextType::game), key, {FormatValue(args)...});
  }
  static bool TextExists(std::string_view id);

  // Remembered on the device; the game restarts to speak it.
  void SetPreferredLanguage(std::string_view newLanguage);
  // From the device when the player has not chosen one.
  std::string GetPreferredLanguage();

  void FetchGameText(bool forceGet);  // once the login is done
  bool ParseTextFromResponse(const JSONObject& gameText);

  // Of a page that a setting names, where "{0}" stands for the language.
  std::string PageURL(std::string_view setting) const;

  const Table& TableGameText() const { return tables_[0]; }
  const std::vector<std::string>& LoadingTips() const { return loadingTips_; }
  bool TextLoaded() const { return textLoaded_; }
  const std::string& VersionNumber() const { return versionNumber_; }

  std::vector<std::pair<std::string, std::string>> supportedLanguages;  // name, and its own name for itself
  std::string language = "english";
  std::string languageCode = "en";
  std::string assetURL;  // of the content for this build
  std::string privacyPolicyURL;
  std::string newsFeedURL;

 protected:
  void OnCreate() override;

 private:
  static std::string Find(std::string_view id, std::optional<std::string_view> fallback, GameTextType type);
  static std::string Formatted(std::string text, std::string_view id, const std::vector<FormatValue>& args);

  Task Fetch(bool forceGet);
  void HandleAnswer(const JSONObject& answer);
  void TakeTexts(const JSONObject& answer);
  void TakeAddresses(const JSONObject& answer);

  std::array<Table, 8> tables_;
  std::vector<std::string> loadingTips_;
  bool textLoaded_ = false;
  std::string versionNumber_ = "0.0.0";
};

// What the player reads: the text of a key in his language. `casmora-content check` knows the keys in the
// code.
template <typename... Args>
std::string GameText(std::string_view key, const Args&... args) {
  return GameTextManager::TextOf(key, args...);
}

}  // namespace casmora
