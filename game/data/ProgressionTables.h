// Rows of the tables behind skills, levels, achievements, roads and their rewards.
#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// A node of the skill tree: one level of a skill.
struct Ability {
  std::string abilityName;
  std::string id;  // skill and level, "CAR01003"
  Vector2 position;
  std::string parentID;
  std::string categoryID;
  int level = 0;
  int tier = 0;
  int prereqTier = 0;
  int prereqsOptional = 0;
  std::vector<std::string> prereqsID;
  std::vector<std::string> unlocksID;

  std::string AbilityNameKey() const;  // "Paint Walls" → "paintWalls"
  std::string AbilityName() const;     // for players, in their language

  template <typename Members>
  void List(Members& members) {
    members("abilityName", abilityName);
    members("id", id);
    members("position", position);
    members("parentID", parentID);
    members("categoryID", categoryID);
    members("level", level);
    members("tier", tier);
    members("prereqTier", prereqTier);
    members("prereqsOptional", prereqsOptional);
    members("prereqs", prereqsID);
    members("unlocks", unlocksID);
  }
};

// List leaves the id out, so it has to be set separately after reading; the name, description,
// type, category, tier and level are all worked out from it.
struct Achievement {
  std::string id;  // type, tier and level: "HSLD0001"
  int amount = 0;
  int stars = 0;
  int reward = 0;
  std::string nextAchievementId;

  std::string Name() const;
  std::string Description() const;
  std::string GetAchievementType() const;  // the letters
  std::string GetCategory() const;         // with the tier
  int GetTier() const;
  int GetLevel() const;

  template <typename Members>
  void List(Members& members) {
    members("reward", reward);
    members("stars", stars);
    members("achievement", amount);
    members("nextId", nextAchievementId);
  }
};

struct AchievementReward {
  std::string id;
  int reward = 0;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("R", reward);
  }
};

// A house level of the player.
struct ProgressionRow {
  int neighborhood = 0;  // the city's level
  int workers = 0;
  int cap = 0;  // elbow grease an hour
  int storageMax = 0;
  float collectionTime = 0;  // hours
  // The default 1 holds only until a row is read: a missing "timeMultiplier" makes it 0, because a
  // plain member call overwrites the default.
  float renovationHandicap = 1;
  int housesNeeded = 0;

  template <typename Members>
  void List(Members& members) {
    // The keys are the table's and differ from the member names; a misspelt key raises no error
    // here but reads as 0.
    members("city", neighborhood);
    members("workers", workers);
    members("baseSoftPerHouse", cap);
    members("maxCap", storageMax);
    members("timeCap", collectionTime);
    members("timeMultiplier", renovationHandicap);
    members("housesToFlip", housesNeeded);
  }
};

struct LevelExpRow {
  int64_t expNeeded = 0;
  int itemCap = 0;

  template <typename Members>
  void List(Members& members) {
    members("exp", expNeeded);
    members("itemCap", itemCap);
  }
};

// A reward as a table describes it; what was granted comes from the server.
struct RewardTitleData {
  std::string type;
  std::string subType;
  JSONObject details;
  int amount = 1;

  // Empty for each type but "prop". Lower case lets ids that differ only in letter case compare
  // equal.
  std::string PropId() const { return type == "prop" ? ToLower(details.Text("propId")) : ""; }

  template <typename Members>
  void List(Members& members) {
    members("type", type);
    members("subType", subType);
    members("details", details);
    // Comes after details has been read, as the amount is inside it: {"amount": 5} gives 5, and
    // without the key the default 1 stays. On writing, only details goes out, with the amount it
    // holds.
    if constexpr (Members::reads) {
      if (details.Has("amount")) amount = details.Get<int>("amount");
    }
  }
};

// A milestone of a road.
struct ProgressionRoadReward : RewardTitleData {
  int amountToUnlock = 0;
  std::vector<ProgressionRoadReward> extraRewards;
  // A pointer because a struct can't hold itself by value; null when there is no premium reward.
  std::shared_ptr<ProgressionRoadReward> premiumReward;

  template <typename Members>
  void List(Members& members) {
    // This List hides the one of the base, so type, subType, details and amount are handled only
    // through this call.
    RewardTitleData::List(members);
    members("amountToUnlock", amountToUnlock);
    members("extraRewards", extraRewards);
    if constexpr (Members::reads) {
      // An empty object counts as no premium reward. Without this return, {} would become a reward
      // with defaults, since a present key makes the reader build one. Keep premiumReward the last
      // member: whatever follows the return is skipped on reading.
      if (members.object.Object("premiumReward").Count() == 0) return;
    }
    members("premiumReward", premiumReward);
  }
};

// Also used under the name CityUnlockProgressionGeneralTierInfo, so a change to List affects both.
struct HouseProgressionRoadGeneralTierInfo {
  std::vector<ProgressionRoadReward> rewards;

  template <typename Members>
  void List(Members& members) {
    members("rewards", rewards);
  }
};

using CityUnlockProgressionGeneralTierInfo = HouseProgressionRoadGeneralTierInfo;

struct Dialog {
  std::string id;
  std::string characters;  // who is shown
  std::string speaker;
  std::string emoji;
  std::string copy;

  template <typename Members>
  void List(Members& members) {
    members("ID", id);
    members("Characters", characters);
    members("Speaker", speaker);
    members("Emoji", emoji);
    members("Copy", copy);
  }
};

// Which content belongs together.
struct HashCheck {
  std::string version;
  std::vector<std::string> bundleName;
  std::vector<std::string> bundleHash;
  std::map<std::string, std::string> bundleHashDictionary;

  template <typename Members>
  void List(Members& members) {
    members("version", version);
    members("names", bundleName);
    members("hash", bundleHash);
    // Name and hash belong together by position, so neither list may be reordered alone. The
    // shorter list sets the end: three names and two hashes give two entries. For a repeated name
    // the last hash wins.
    for (size_t i = 0; i < std::min(bundleName.size(), bundleHash.size()); ++i) {
      bundleHashDictionary[bundleName[i]] = bundleHash[i];
    }
  }
};

}  // namespace casmora
