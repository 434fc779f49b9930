/*
 * Names the values kept on the device and gives typed access to them. The enumerators are
 * positions in the key table of the .cpp, so their order matters and their names don't reach the
 * device. Read a value with the type it was set with, because a uint64_t lies there as text and a
 * bool as an int.
 */
#pragma once
#include <cstdint>
#include <string>

namespace casmora {

// clang-format off
enum class LocalPrefsType {
  PLAYER_ID, PLAYER_CODE, FACEBOOK_ID, APPLE_ID, ACCOUNT_TOKEN, GUILD_ID,
  LOGGED_IN_APPLE, LOGGED_IN_GOOGLE,
  SETTINGS_MUSIC, SETTINGS_SFX, SETTINGS_NOTIFICATIONS, SETTINGS_LANGUAGE, SETTINGS_LANGUAGE_CODE,
  TUTORIAL_DEDICATED, TUTORIAL_INGAME, TUTORIAL_FACEBOOK,
  STATE_GUILD_CHAT_READ_TIME, STATE_GUILD_LEAGUE_SEASON_END_TIME, STATE_GUILD_EVENT_HOUSE,
  STATE_ENTERED_NEW_CITY, STATE_UNLOCKED_UNKNOWN_CITY, STATE_NEW_COLORS, STATE_NEW_PROPS, STATE_SEEN_LTO,
  STATE_PRIME_LAST_POPUP_OFFER, STATE_PRIME_LAST_POPUP_TIME, STATE_WINTER_SWATCH_NOTIFICATION_SET,
  STATE_FREE_SWATCH_RESET_POPUP_TIME, STATE_BLITZ_SEEN, STATE_NOTIFICATION_ANALYTICS,
  TIME_LAST_TUTORIAL_PAINT_MIXING, TIME_LAST_TUTORIAL_CARPENTRY, TIME_LAST_TUTORIAL_CONCENTRATION,
  TIME_LAST_TUTORIAL_JIGSAW, TIME_LAST_TUTORIAL_CIRCUIT,
  PENDING_PURCHASE_SERVER, PRIVACY_POLICY, SERVER_TYPE, LOCAL_SERVER, USE_STREAMING_ASSETS,
  // NOTIFICATION_ANALYTICS is kept under "PendingNotification", while STATE_NOTIFICATION_ANALYTICS
  // has "NotificationAnalyticsState".
  NEWS_FEED, NEWS_FEED_LAST_TIMESTAMP, NOTIFICATION_FILTER, NOTIFICATION_ANALYTICS,
  // The length check of the key table names this one. A new enumerator goes after it, with its key
  // at the table's end and the check moved on to it.
  PHYGITAL_THREE_STEP_TUTORIAL_VIEWED,
};
// clang-format on

// What the game remembers on the device, by a fixed list of keys.
namespace LocalPrefsUtil {

const std::string& GetKeyString(LocalPrefsType type);
bool HasKey(LocalPrefsType type);
void DeleteKey(LocalPrefsType type);
void DeleteAll();
void Save();

void SetString(LocalPrefsType type, const std::string& value);
void SetInt(LocalPrefsType type, int value);
void SetFloat(LocalPrefsType type, float value);
void SetULong(LocalPrefsType type, uint64_t value);
void SetBool(LocalPrefsType type, bool value);

std::string GetString(LocalPrefsType type, const std::string& defaultValue = "");
int GetInt(LocalPrefsType type, int defaultValue = 0);
float GetFloat(LocalPrefsType type, float defaultValue = 0);
uint64_t GetULong(LocalPrefsType type, uint64_t defaultValue = 0);
bool GetBool(LocalPrefsType type, bool defaultValue = false);

}  // namespace LocalPrefsUtil
}  // namespace casmora
