#include "core/GameConstants.h"

#include <cstdlib>

#include "engine/base/SourceFile.h"
#include "engine/platform/Device.h"
#include "engine/storage/Files.h"

namespace casmora::GameConstants {
namespace {

// By name, with the value of an installation that has set nothing.
const std::map<std::string, std::string, std::less<>> kSettings = {
    {"SIGNING_KEY", "0123456789ABCDEF"},        // signs every request and answer
    {"INIT_TOKEN", "casmoraInitToken01"},       // lets a game ask for its texts
    {"DEBUG_TOKEN", "debugToken"},              // lets a debug build change an account
    {"CONTENT_URL", "local:/files/"},           // content bundles, below it the path of this version
    {"CONTENT_FALLBACK_URL", "local:/files/"},  // tried when the first one fails
    {"ANNOUNCEMENTS_URL", "local:/files/announcements/"},  // pictures of news that came after this version
    {"CONTENT_DEVELOPMENT_PATH", ""},
    {"CONTENT_PRODUCTION_PATH", ""},
    {"PRIVACY_POLICY_URL", "local:/files/{0}/privacy.html"},
    {"HELP_URL", "local:/files/{0}/help.html"},
    {"TERMS_OF_SERVICE_URL", "local:/files/{0}/terms.html"},
    {"COMMUNITY_URL", ""},    // our page on the social network, if there is one
    {"SUPPORT_ADDRESS", ""},  // for letters of players
    {"PARTNER_PRIVACY_URL", "https://www.ravurer.example/privacy"},
    {"PARTNER_NOTICE_URL", "https://www.ravurer.example/notice"},
    {"PARTNER_LOGIN_URL", "local:/files/{0}/ravurer.html"},
    {"PARTNER_PAGES", "https://www.ravurer.example/"},  // no others open from his shop
    {"PARTNER_SIGN_IN_URL", "local:/weblwa"},
    // His own web service, for a checkout without our server. Addresses but the token's end with "/".
    {"PARTNER_CATALOGUE_URL", ""},
    {"PARTNER_ORDER_URL", ""},
    {"PARTNER_TOKEN_URL", ""},
    {"PARTNER_CLIENT_ID", ""},
    {"PARTNER_CLIENT_SECRET", ""},
    {"PARTNER_SIGNING_KEY", ""},  // PKCS #8 in Base64
    {"PARTNER_SIGNING_KEY_VERSION", ""},
    {"PARTNER_PRODUCTS", ""},   // their ids, with commas between them
    {"ADMIN_CONSOLE_URL", ""},  // where those who help players look them up
    {"REWARDED_ADVERT_UNIT", "rewarded"},
    {"APP_STORE_URL", "local:/files/store.html"},  // where players get new versions
};

constexpr const char* kInProcess = "local:/";  // the backend that comes with the game

JSONObject& SettingsFile() {
  static JSONObject settings = [] {
    auto text = Files::Read(Files::DataFolder() / "settings.json");
    auto read = text ? JSONObject::TryParse(*text) : JSONObject();
    if (!read) log::Error("settings.json in {} is no JSON object", Files::DataFolder().string());
    return read.value_or(JSONObject());
  }();
  return settings;
}

}  // namespace

std::map<ServerType, std::string> ServerUrlMap = {
    {ServerType::DEVELOPMENT, kInProcess},   {ServerType::DEVELOPMENT2, kInProcess},
    {ServerType::PRODUCTION, kInProcess},    {ServerType::PRODUCTION2, kInProcess},
    {ServerType::PRODUCTION3, kInProcess},   {ServerType::PRODUCTION4, kInProcess},
    {ServerType::PRODUCTION_S1, kInProcess}, {ServerType::LOCAL, "http://127.0.0.1:8082/"},
};

void SetLocalServer(const std::string& localUrl) {
  ServerUrlMap[ServerType::LOCAL] = localUrl;
}

std::string Setting(std::string_view name) {
  if (const char* value = std::getenv(("CASMORA_" + std::string(name)).c_str())) return value;
  if (SettingsFile().Has(name)) return SettingsFile().Text(name);
  auto known = kSettings.find(name);
  if (known == kSettings.end()) throw std::logic_error("no setting " + std::string(name));
  return known->second;
}

std::filesystem::path ContentFolder() {
  if (const char* folder = std::getenv("CASMORA_CONTENT")) return folder;
  return engine::SourceFile("build/content");
}

bool IsDebugBuild() {
  return Device::Facts().isDebugBuild;
}

}  // namespace casmora::GameConstants
