/*
 * Stores small values on the device under fixed text keys. A LocalPrefsType becomes a key by its
 * position in kKeys, and engine::Preferences then keeps the value as text, int or float. The other
 * two types are built on these: bool goes through int and uint64_t through text, so the setter and
 * getter of a type must change together.
 */
#include "core/LocalPrefsUtil.h"

#include <array>

#include "engine/base/Numbers.h"
#include "engine/storage/Preferences.h"

namespace casmora::LocalPrefsUtil {
namespace {

namespace Preferences = engine::Preferences;

// In the order of LocalPrefsType. Players have these on their devices: never change one.
const std::array<std::string, 45> kKeys = {
    "PlayerID",
    "PlayerCode",
    "FacebookID",
    "AppleID",
    "AccountToken",
    "GuildID",
    "AppleLoggedIn",
    "GoogleLoggedIn",
    "music",
    "sfx",
    "notifications",
    "SelectedLanguage",
    "SelectedLanguageCode",
    "TutorialDone",
    "InGameTutorialDone",
    "ConsultationTutorialDone",
    "GuildChatReadTime",
    "GuildLeagueSeasonEndTime",
    "GuildEventHouse",
    "EnteredNewCity",
    "UnlockedUnknownCity",
    "NewColors",
    "NewProps",
    "SeenLimitedTimeOffers",
    "PrimeLastPopupOffer",
    "PrimeLastPopupTime",
    "WinterSwatchNotificationSet",
    "FreeSwatchResetPopupTime",
    "BlitzSeen",
    "NotificationAnalyticsState",
    "TimeLastTutorialPaintMixing",
    "TimeLastTutorialCarpentry",
    "TimeLastTutorialConcentration",
    "TimeLastTutorialJigsaw",
    "TimeLastTutorialCircuit",
    "PendingPurchaseServer",
    "GDPR",
    "ServerType",
    "LocalServer",
    "UseStreamingAssets",
    "NewsFeed",
    "NewsFeedLastTimeStamp",
    "NotificationFilter",
    "PendingNotification",
    "PhygitalThreeStepTutorial",
};
// Compares the table's length with the last enumerator, so it must name whichever stands last. It
// can't notice two keys in swapped places, and keys left out of the list would become empty
// strings.
static_assert(kKeys.size() == static_cast<size_t>(LocalPrefsType::PHYGITAL_THREE_STEP_TUTORIAL_VIEWED) + 1);

}  // namespace

// A value outside the table makes at() throw std::out_of_range instead of reading past the end.
const std::string& GetKeyString(LocalPrefsType type) {
  return kKeys.at(static_cast<size_t>(type));
}
bool HasKey(LocalPrefsType type) {
  return Preferences::Has(GetKeyString(type));
}
void DeleteKey(LocalPrefsType type) {
  Preferences::Delete(GetKeyString(type));
}
void DeleteAll() {
  Preferences::DeleteAll();
}
void Save() {
  Preferences::Save();
}

void SetString(LocalPrefsType type, const std::string& value) {
  Preferences::SetText(GetKeyString(type), value);
}
void SetInt(LocalPrefsType type, int value) {
  Preferences::SetInt(GetKeyString(type), value);
}
void SetFloat(LocalPrefsType type, float value) {
  Preferences::SetFloat(GetKeyString(type), value);
}
// Kept as decimal text, since an int would cut off large values and a float would round them.
void SetULong(LocalPrefsType type, uint64_t value) {
  SetString(type, std::to_string(value));
}
void SetBool(LocalPrefsType type, bool value) {
  SetInt(type, value ? 1 : 0);
}

std::string GetString(LocalPrefsType type, const std::string& defaultValue) {
  return Preferences::GetText(GetKeyString(type), defaultValue);
}
int GetInt(LocalPrefsType type, int defaultValue) {
  return Preferences::GetInt(GetKeyString(type), defaultValue);
}
float GetFloat(LocalPrefsType type, float defaultValue) {
  return Preferences::GetFloat(GetKeyString(type), defaultValue);
}
// A text that doesn't parse as a number gives the default.
uint64_t GetULong(LocalPrefsType type, uint64_t defaultValue) {
  return engine::ParseNumber<uint64_t>(GetString(type)).value_or(defaultValue);
}
// Above zero is true, so a stored 0 or negative number is false. The default passes through the
// same test as 1 or 0.
bool GetBool(LocalPrefsType type, bool defaultValue) {
  return GetInt(type, defaultValue ? 1 : 0) > 0;
}

}  // namespace casmora::LocalPrefsUtil
