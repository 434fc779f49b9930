#pragma once
#include <memory>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// One colour: of a skill's level, or of a staging item. Also names a whole skill or one of its rooms.
struct SkillColor {
  std::string skillName;
  int level = -1;
  int colorIndex = -1;
  std::string itemId;
  std::string room;
  bool isMultiLevel = false;
  bool tier2Plus = false;

  static SkillColor OfLevel(std::string skillName, int level, int colorIndex, bool isMultiLevel = false);
  static SkillColor OfItem(std::string itemId, int colorIndex);

  bool IsColor() const { return (level >= 0 || !itemId.empty()) && colorIndex >= 0; }
  bool IsItem() const { return !itemId.empty(); }
  bool IsRoom() const { return !room.empty(); }
  bool IsStaging() const;
  std::string ToString() const;  // "PAM01004012", or the item's id and "012"

  template <typename Members>
  void List(Members& members) {
    members("skillName", skillName);
    members("level", level);
    members("colorIndex", colorIndex);
    members("itemId", itemId);
    members("room", room);
    members("isMultiLevel", isMultiLevel);
    members("tier2Plus", tier2Plus);
  }
};

// An entry is itself, not what it holds: two equal ones are two.
using SkillColorPtr = std::shared_ptr<SkillColor>;

struct SkillTreeRow;
struct SkillTreeLevelInfoItem;

// Colours that the player has not looked at yet. Kept on the device.
class NewSkillColorData {
 public:
  // What the player owns now: an entry whose colour is gone is dropped.
  struct Owned {
    const std::map<std::string, SkillTreeRow>& skillTree;
    const std::map<std::string, SkillTreeLevelInfoItem>& stagingProps;
  };
  static NewSkillColorData Parse(const std::string& json, const Owned& owned);
  static NewSkillColorData ReadFromLocalPrefs(const Owned& owned);
  void WriteToLocalPrefs() const;

  void AddNewSkillColor(const SkillColorPtr& color);
  void RemoveNewSkillColor(const SkillColorPtr& color);

  const std::vector<SkillColorPtr>& NewSkillColors() const { return newSkillColors_; }
  SkillColorPtr FindNewSkillColor(const std::string& skillName, int level, int colorIndex) const;
  SkillColorPtr FindNewSkillColor(const std::string& skillName, const std::string& room) const;
  SkillColorPtr FindNewSkillColor(const std::string& itemId, int colorIndex) const;
  std::vector<SkillColorPtr> FindAllNewSkillColors(const std::string& skillName, int level) const;
  bool ContainsPartialSkillString(const std::string& skillString) const;

  template <typename Members>
  void List(Members& members) {
    members("newSkillColors", newSkillColors_);
  }

 private:
  template <typename Fits>
  SkillColorPtr First(Fits fits) const;

  std::vector<SkillColorPtr> newSkillColors_;
};

}  // namespace casmora
