/*
 * Holds the account's saved state and maps it to JSON in both directions. ReadRecord and
 * WriteRecord share one List template, and Members::reads picks the branch where the two differ.
 * On reading, ReadParts fills what plain name-to-member calls can't; on writing, List puts out
 * some of those members itself and leaves out houseRushNextPlayTime, ravurerRushAccelerated and
 * loginBonus. Keys do not always match member names, so a key must stay as it is when a member is
 * renamed.
 */
#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "core/Engine.h"
#include "data/Announcement.h"

namespace casmora {

struct CustomerSupportGiftReward {
  std::string type;
  int amount = 0;

  template <typename Members>
  void List(Members& members) {
    members("type", type);
    members("amount", amount);
  }
};

// What customer support granted and the player has not collected yet.
struct CustomerSupportGift {
  std::string message;
  std::vector<CustomerSupportGiftReward> rewards;

  template <typename Members>
  void List(Members& members) {
    members("message", message);
    // Unreadable rewards are skipped one by one, with a log line under the given record name, so
    // one bad entry does not cost the player the message and the other rewards. The key is the
    // singular "reward".
    members.Readable("reward", rewards, "customerSupportGiftReward");
  }
};

// The player's progress across the whole account.
struct Profile {
  bool doneTutorial = false;
  bool houseRushTutorialDone = false;
  bool dedicatedTutorialDone = false;
  // Starts as true, and List reads it with WhenPresent, so a profile without the key keeps true; a
  // plain member call would turn it to false.
  bool houseProgressionRoadTutorial = true;
  bool houseProgressionRoadLegacyTutorial = true;
  bool biddingWarTutorial = false;
  // Stays 0 when the profile lacks the key, since ReadParts checks for it first.
  int stagingMixMatchTutorial = 0;
  bool stagingMixMatchLevelUpTutorial = false;
  bool stagingRoomSwapTutorial = false;
  uint64_t lastLogin = 0;
  uint64_t timePlayed = 0;
  std::string lastAppVersion;
  std::string lastServerUpdate;
  uint64_t lastCollectionSurplus = 0;  // elbow grease that the cap cut off
  uint64_t lastCollectionTime = 0;
  uint64_t lastOpenHouseRefresh = 0;
  uint64_t largestCapital = 0;
  uint64_t lifeTimeEarnings = 0;
  int numHousesFlipped = 0;
  int highestHouseValue = 0;
  int64_t overallProfit = 0;
  uint64_t houseRushNextPlayTime = 0;
  uint64_t lifeTimeSoft = 0;
  int openHousesVisited = 0;
  std::vector<std::string> landmarksVisited;
  std::vector<std::string> stylesBought;
  int houseLvl = 0;
  int numTotalAdsWatched = 0;
  int numOfBiddingWarViews = 0;
  bool ravurerRushAvailable = false;
  bool ravurerRushAccelerated = false;
  uint64_t ravurerRushDeadline = 0;  // 0: available now
  uint64_t ravurerRushSavings = 0;
  std::vector<Vector2> availableHouses;
  std::vector<Vector4> visitedSeeds;
  std::vector<Vector2> visitedHouses;
  std::vector<int> unlockedVideos;
  std::vector<Announcement> announcements;
  CustomerSupportGift customerSupportGift;
  std::map<std::string, bool> featureUnlocks;             // by GameConstants::Feature
  std::map<std::string, bool> houseRoadAnimationUnlocks;  // by city
  std::string uniqueSessionId;
  std::vector<std::string> achievements;
  JSONObject loginBonus;  // for the login-bonus manager

  static std::optional<Profile> Parse(const std::string& json);

  template <typename Members>
  void List(Members& members) {
    members("doneTutorial", doneTutorial);
    members("houseRushTutorialDone", houseRushTutorialDone);
    members("dedicatedTutorial", dedicatedTutorialDone);
    members("lastLogin", lastLogin);
    // AsText matters on writing, where the number goes out as a string; reading treats it like any
    // other member.
    members.AsText("timePlayed", timePlayed);
    members("lastAppVersion", lastAppVersion);
    members("lastServerUpdate", lastServerUpdate);
    members("houseLvl", houseLvl);
    members("lastCollectionSurplus", lastCollectionSurplus);
    members("lastCollectionTime", lastCollectionTime);
    members("lastOpenHouseRefresh", lastOpenHouseRefresh);
    members("availableHouses", availableHouses);
    members("largestCapital", largestCapital);
    members("lifeTimeEarnings", lifeTimeEarnings);
    members("numHousesFlipped", numHousesFlipped);
    members("highestHouseValue", highestHouseValue);
    members("overallProfit", overallProfit);
    members("lifetimeSoft", lifeTimeSoft);
    members("landmarksVisited", landmarksVisited);
    members("visited", openHousesVisited);
    members("styles", stylesBought);
    members("numTotalAdsWatched", numTotalAdsWatched);
    members("visitedSeeds", visitedSeeds);
    members("visitedHouses", visitedHouses);
    members("videoUnlocks", unlockedVideos);
    // A writer must not take this branch: it has an object too, but one that is only partly
    // filled, and ReadParts would overwrite the record from it.
    if constexpr (Members::reads) {
      ReadParts(members.object);
    } else {
      members("announcements", announcements);
    }
    members("uniqueSessionId", uniqueSessionId);
    // Reading is done in ReadParts, where a failure costs only the gift.
    if constexpr (!Members::reads) members("customerSupport", customerSupportGift);
    members("achievements", achievements);
    members("featureUnlocks", featureUnlocks);
    members("houseRoadAnimation", houseRoadAnimationUnlocks);
    members.WhenPresent("houseProgressionRoadTutorial", houseProgressionRoadTutorial);
    members.WhenPresent("houseProgressionRoadLegacyTutorial", houseProgressionRoadLegacyTutorial);
    members.WhenPresent("biddingWarTutorial", biddingWarTutorial);
    members("numBiddingWarViews", numOfBiddingWarViews);
    members("ravurerRushDeadline", ravurerRushDeadline);
    members("ravurerRushSavings", ravurerRushSavings);
    members("ravurerRushAvailable", ravurerRushAvailable);
    if constexpr (Members::reads) {
      // Needs both values above to be read already. Deadline 0 with a stored false gives true;
      // deadline 500 with a stored false stays false, and a stored true is kept either way.
      // WriteRecord casts away const, so this change belongs to reading alone.
      ravurerRushAvailable |= ravurerRushDeadline == 0;
    } else {
      members("stagingMixMatchTutorial", stagingMixMatchTutorial);
    }
    members.WhenPresent("stagingMixMatchLevelUpTutorial", stagingMixMatchLevelUpTutorial);
    members.WhenPresent("stagingRoomSwapTutorial", stagingRoomSwapTutorial);
  }

 private:
  void ReadParts(const JSONObject& object);
};

}  // namespace casmora
