#pragma once
#include <cstdint>
#include <filesystem>
#include <map>
#include <string>

#include "core/Engine.h"

namespace casmora {

enum class ServerType {
  DEVELOPMENT,
  DEVELOPMENT2,
  PRODUCTION,
  PRODUCTION2,
  PRODUCTION3,
  PRODUCTION4,
  PRODUCTION_S1,
  LOCAL
};

// Values that many areas share.
namespace GameConstants {

enum class ErrorCode;  // core/ErrorCode.h

// Names are the keys of the player's feature unlocks.
enum class Feature {
  dailyGifts,
  houseRush,
  moneyTrees,
  specialEvents,
  tier2Skills,
  renovationStation,
  multipleHouses,
  firstBooster,
  pollingPlace,
  guildCreation,
};

// What a watched advert rewards.
enum class RewardType { NONE, RENOVATION, OFFER, MINIGAME, HOUSERUSH };

// Words of the server's currency and reward records.
inline constexpr const char* CAPITAL = "capital";
inline constexpr const char* ELBOWGREASE = "elbowgrease";
inline constexpr const char* HEARTS = "hearts";
inline constexpr const char* SWEAT = "sweat";
inline constexpr const char* CURRENCY = "currency";
inline constexpr const char* FEATURE = "feature";
inline constexpr const char* LOOTBOX = "lootbox";
inline constexpr const char* BOOSTER = "booster";
inline constexpr const char* COLOR = "color";
inline constexpr const char* TOKEN = "token";
inline constexpr const char* TICKET = "ticket";
inline constexpr const char* CITY = "city";
inline constexpr const char* SKILL = "skill";
inline constexpr const char* ROOM = "room";
inline constexpr const char* WORKER = "worker";
inline constexpr const char* PROP = "prop";
inline constexpr const char* LOOTBOX_ALL = "allLootbox";
inline constexpr const char* LOOTBOX_COLOR = "colorLootbox";
inline constexpr const char* NO_COMING_SEASON = "noComingSeason";

inline constexpr const char* PINCH_OF_HEARTS = "Pinch_of_Hearts";
inline constexpr const char* HANDFUL_OF_HEARTS = "Handful_of_Hearts";
inline constexpr const char* BOTTLE_OF_HEARTS = "Bottle_of_Hearts";
inline constexpr const char* BASKET_OF_HEARTS = "Basket_of_Hearts";
inline constexpr const char* CRATE_OF_HEARTS = "Crate_of_Hearts";
inline constexpr const char* TRUCKLOAD_OF_HEARTS = "Truckload_of_Hearts";
inline constexpr const char* STOCKING_OF_HEARTS = "Stocking_of_Hearts";

inline constexpr uint64_t DayMS = 86400000, HourMS = 3600000, MinuteMS = 60000;
inline constexpr int HourS = 3600;

// A failed image download is tried again after 1, 2, 4 and 8 seconds.
inline constexpr float IMAGE_DOWNLOAD_RETRY_RATE = 1, IMAGE_DOWNLOAD_RETRY_MAX_TIME = 4;

// Every address ends in "/".
extern std::map<ServerType, std::string> ServerUrlMap;
void SetLocalServer(const std::string& localUrl);

// Addresses, keys and ids that differ between installations: from the environment or the file "settings.json"
// in the data folder, with development values as defaults.
std::string Setting(std::string_view name);

// What the content builder made: bundles, resources, texts.
std::filesystem::path ContentFolder();

bool IsDebugBuild();

// "(Code 58)" for players, the whole description in a debug build.
std::string ToDescription(ErrorCode code);

}  // namespace GameConstants
}  // namespace casmora
