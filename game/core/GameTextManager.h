#pragma once
#include <array>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "core/Engine.h"
#include "core/GameText.h"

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
class GameTextManager : public Component, public GameTexts {
 public:
  using Table = std::map<std::string, std::string>;

  static GameTextManager* Instance();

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
  friend GameTexts;

  Task Fetch(bool forceGet);
  void HandleAnswer(const JSONObject& answer);
  void TakeTexts(const JSONObject& answer);
  void TakeAddresses(const JSONObject& answer);

  std::array<Table, 8> tables_;
  std::vector<std::string> loadingTips_;
  bool textLoaded_ = false;
  std::string versionNumber_ = "0.0.0";
};

}  // namespace casmora
