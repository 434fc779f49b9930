/*
 * Describes a player's progress in one skill as nested records: the row holds general facts, a
 * list by level and a map by room, and the last two share one type. Each List passes its members
 * by reference, with their stored names, to a visitor that can fill them or write them out.
 */
#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

struct SkillTreeEquippedItem {
  int color = -1;
  bool changeForFree = false;

  template <typename Members>
  void List(Members& members) {
    members("color", color);
    members("changeForFree", changeForFree);
  }
};

// The colours of one skill level, one room of a staging style, or one staging prop.
struct SkillTreeLevelInfoItem {
  std::vector<int> color;  // owned
  std::vector<int> newColors;
  std::vector<SkillTreeEquippedItem> equipped;  // by slot
  int unlockedSlots = 0;
  NamedList<std::vector<int>> seasonalColors;

  template <typename Members>
  void List(Members& members) {
    members("color", color);
    members("newColors", newColors);
    members("equipped", equipped);
    members("unlockedSlots", unlockedSlots);
    members("seasonalColors", seasonalColors);
  }
};

struct SkillTreeGlobalInfo {
  int currentLevel = 1;
  int64_t expToNextLevel = -1;
  bool unlocked = true;

  template <typename Members>
  void List(Members& members) {
    members("currentLevel", currentLevel);
    members("expToNextLevel", expToNextLevel);
    members("unlocked", unlocked);
  }
};

// One skill of the player.
struct SkillTreeRow {
  SkillTreeGlobalInfo skillTreeGlobalInfo;
  // Level n is at index n - 1; an owned colour of level 3 is looked for in entry 2.
  std::vector<SkillTreeLevelInfoItem> skillTreeLevelInfo;  // level 1 first
  std::map<std::string, SkillTreeLevelInfoItem> skillTreeRoomInfo;

  template <typename Members>
  void List(Members& members) {
    // These stored names differ from those of the members, so a member can be renamed without
    // touching saved data, but not the text.
    members("globalInfo", skillTreeGlobalInfo);
    members("levelInfo", skillTreeLevelInfo);
    members("roomInfo", skillTreeRoomInfo);
  }
};

}  // namespace casmora
