#include "core/SkillIds.h"

#include <algorithm>

namespace casmora::GameUtility {
namespace {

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

int GetCollectionBranch(std::string_view skillId) {
  const Family* family = FamilyOf(skillId);
  return family ? family->branch : 0;
}

std::string_view GetCollectionBranchIDStringByName(std::string_view styleName) {
  const auto* found = std::ranges::find(kStagingFamilies, styleName, &Family::styleName);
  return styleName.empty() || found == std::end(kStagingFamilies) ? "SCL" : found->id;
}

}  // namespace casmora::GameUtility
