#include "core/SkillIds.h"

#include <algorithm>
#include <array>

#include "core/Engine.h"

namespace casmora::GameUtility {
namespace {

constexpr size_t kSkillLength = 5, kLevelLength = 3;

// By collection number, from 1.
constexpr std::array<std::string_view, 14> kStagingSkills = {"SCL01", "SCO01", "SCO03", "SCL03", "SCL04",
                                                             "SCO04", "SAV01", "SAV03", "SAV02", "SNE02",
                                                             "SNE03", "SNE01", "SEA01", "SEA02"};
constexpr std::array<const char*, 6> kDoors = {"Door Paint Over", "Steel Door",      "Fiber Glass Door",
                                               "Aluminum Door",   "Solid Wood Door", "Luxury Wood Door"};
constexpr std::array<std::pair<std::string_view, const char*>, 7> kRoomWords = {{{"hallway", "Hallway"},
                                                                                 {"livingRoom", "Living"},
                                                                                 {"bedroom", "Bed"},
                                                                                 {"laundryRoom", "Laundry"},
                                                                                 {"diningRoom", "Dining"},
                                                                                 {"kitchen", "Kitchen"},
                                                                                 {"bathroom", "Bath"}}};

struct Family {
  std::string_view id;
  int branch;
  std::string_view styleName;
};

constexpr Family kStagingFamilies[] = {
    {"STG", 0, ""},
    {"SCL", 0, "classic"},
    {"SAV", 1, "americanVintage"},
    {"SCO", 2, "contemporary"},
    {"SNE", 3, "european"},
    {"SEA", 4, "eastAsianEssential"},
};

const Family* FamilyOf(std::string_view skillId) {
  const auto* found = std::ranges::find(kStagingFamilies, skillId.substr(0, 3), &Family::id);
  return found == std::end(kStagingFamilies) ? nullptr : found;
}

}  // namespace

bool IsStaging(std::string_view skillId) {
  return FamilyOf(skillId) != nullptr;
}

std::string AbilityOf(std::string_view skillId, int level) {
  return fmt::format("{}{:03}", skillId, level);
}

std::string SkillOf(std::string_view abilityId) {
  return std::string(abilityId.substr(0, kSkillLength));
}

int LevelOf(std::string_view abilityId) {
  if (abilityId.size() < kSkillLength + kLevelLength) return 0;
  return ParseNumber<int>(abilityId.substr(kSkillLength, kLevelLength)).value_or(0);
}

std::string SkillTrainedBy(std::string_view abilityId) {
  return IsStaging(abilityId) ? "STG00" : SkillOf(abilityId);
}

std::string_view GetStagingSkill(int collection) {
  auto style = static_cast<size_t>(collection) - 1;
  return style < kStagingSkills.size() ? kStagingSkills[style] : "";
}

int GetCollectionBranch(std::string_view skillId) {
  const Family* family = FamilyOf(skillId);
  return family ? family->branch : 0;
}

std::string_view GetCollectionBranchIDStringByName(std::string_view styleName) {
  const auto* found = std::ranges::find(kStagingFamilies, styleName, &Family::styleName);
  return styleName.empty() || found == std::end(kStagingFamilies) ? "SCL" : found->id;
}

int GetSkillCollectionNum(std::string_view skillId, int level) {
  auto style = std::ranges::find(kStagingSkills, skillId);
  if (style != kStagingSkills.end()) return static_cast<int>(style - kStagingSkills.begin()) + 1;
  if (skillId == "CAR02") return 2 * level;
  if (skillId == "CAR03") return level - 1;
  if (skillId == "PAM02") return 0;
  if (skillId == "PAM04") return 1;
  if (skillId == "PAM06") return 2;
  return level;
}

std::string GetSkillLevelMaterialName(std::string_view skillId, int level, std::string_view room) {
  std::string id(skillId), number = fmt::format("{:03}", level);
  if (skillId == "CAR03" && level >= 1 && level <= static_cast<int>(kDoors.size())) {
    return id + number + kDoors[static_cast<size_t>(level - 1)];
  }
  auto kind = std::ranges::find(kRoomWords, room, &std::pair<std::string_view, const char*>::first);
  if (IsStaging(skillId) && kind != kRoomWords.end())
    return fmt::format("{}009Level IX ({})", id, kind->second);
  if (skillId == "SPE02") return id + "006Level VI";
  return id + number;
}

}  // namespace casmora::GameUtility
