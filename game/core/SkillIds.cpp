/*
 * Takes skill and ability ids apart, puts them together, and works out which collection and
 * material a skill's level shows. Two JSON lists built into the program are parsed on first use
 * and kept in function-local statics: the skills give collection numbers and material names, the
 * styles give the staging collections in order. Staging ids are known by their first three
 * letters.
 */
#include "core/SkillIds.h"

#include <algorithm>
#include <array>

#include "core/Engine.h"

namespace casmora::GameUtility {
namespace {

// The include supplies the initializer, so the file it names must hold a string literal with a
// JSON array.
constexpr const char* kSkillList =
#include CASMORA_SKILLS  // the lists, as the build has wrapped them
    ;
constexpr const char* kStyleList =
#include CASMORA_STYLES
    ;

constexpr size_t kSkillLength = 5, kLevelLength = 3;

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

// Looks at three letters, so a skill id and an ability id both work, and a shorter id finds
// nothing. Null when no family fits.
const Family* FamilyOf(std::string_view skillId) {
  const auto* found = std::ranges::find(kStagingFamilies, skillId.substr(0, 3), &Family::id);
  return found == std::end(kStagingFamilies) ? nullptr : found;
}

// What a level of a skill shows where no house tells: the first level's collection, and how many further on
// each next one lies.
struct Shown {
  int first = 1, step = 1;
  std::vector<std::string> materials;  // by level, where they have names
};

std::vector<JSONObject> Rows(const char* list) {
  // Doubled braces are plain ones to fmt: the array [...] becomes {"rows":[...]}, an object that
  // can be parsed.
  return JSONObject::Parse(fmt::format("{{\"rows\":{}}}", list)).Objects("rows");
}

std::map<std::string, Shown, std::less<>> ReadShown() {
  std::map<std::string, Shown, std::less<>> all;
  for (const JSONObject& skill : Rows(kSkillList)) {
    Shown& shown = all[skill.Text("id")];
    if (skill.Has("shown")) {
      const auto numbers = skill.Get<std::vector<int>>("shown");
      shown.first = numbers.at(0);
      shown.step = numbers.at(1);
    }
    const std::string material = skill.Text("material");
    const auto levels = skill.Get<std::vector<std::string>>("levels");
    // Levels A, B, C give "001A", "002B", "003C"; when the material is "last", all three get
    // "003C". An empty material adds no names.
    for (size_t i = 0; i < levels.size() && !material.empty(); ++i) {
      const size_t named = material == "last" ? levels.size() - 1 : i;
      shown.materials.push_back(fmt::format("{:03}{}", named + 1, levels[named]));
    }
  }
  return all;
}

const Shown& ShownBy(std::string_view skillId) {
  static const auto all = ReadShown();
  static const Shown usual;
  const auto found = all.find(skillId);
  return found == all.end() ? usual : found->second;
}

// By collection number, from 1.
const std::vector<std::string>& StagingSkills() {
  static const std::vector<std::string> all = [] {
    std::vector<std::string> skills;
    for (const JSONObject& style : Rows(kStyleList)) skills.push_back(style.Text("skill"));
    return skills;
  }();
  return all;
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

// "PAM01003" gives 3. An id shorter than eight characters, or without a number in that place,
// gives 0.
int LevelOf(std::string_view abilityId) {
  if (abilityId.size() < kSkillLength + kLevelLength) return 0;
  return ParseNumber<int>(abilityId.substr(kSkillLength, kLevelLength)).value_or(0);
}

std::string SkillTrainedBy(std::string_view abilityId) {
  return IsStaging(abilityId) ? "STG00" : SkillOf(abilityId);
}

std::string_view GetStagingSkill(int collection) {
  // For 0 or less this becomes a huge number, which fails the test below just as one past the end
  // does.
  const auto style = static_cast<size_t>(collection) - 1;
  return style < StagingSkills().size() ? std::string_view(StagingSkills()[style]) : "";
}

int GetCollectionBranch(std::string_view skillId) {
  const Family* family = FamilyOf(skillId);
  return family ? family->branch : 0;
}

std::string_view GetCollectionBranchIDStringByName(std::string_view styleName) {
  // The row of "STG" has an empty style name and would match an empty one, hence the extra test:
  // empty gives "SCL", as an unknown name does.
  const auto* found = std::ranges::find(kStagingFamilies, styleName, &Family::styleName);
  return styleName.empty() || found == std::end(kStagingFamilies) ? "SCL" : found->id;
}

// A staging style answers with its place in the list, whatever the level. Others count on from
// their first: with first 2 and step 3, level 3 gives 2 + 2 * 3 = 8.
int GetSkillCollectionNum(std::string_view skillId, int level) {
  const auto style = std::ranges::find(StagingSkills(), skillId);
  if (style != StagingSkills().end()) return static_cast<int>(style - StagingSkills().begin()) + 1;
  const Shown& shown = ShownBy(skillId);
  return shown.first + (level - 1) * shown.step;
}

// Tries three names in turn: the skill's own for that level, then for staging the one by room,
// else the plain ability id. Where "SCL04" names no materials, "kitchen" gives "SCL04009Level IX
// (Kitchen)" at any level.
std::string GetSkillLevelMaterialName(std::string_view skillId, int level, std::string_view room) {
  const std::string id(skillId);
  const std::vector<std::string>& materials = ShownBy(skillId).materials;
  if (level >= 1 && static_cast<size_t>(level) <= materials.size())
    return id + materials[static_cast<size_t>(level) - 1];
  const auto kind = std::ranges::find(kRoomWords, room, &std::pair<std::string_view, const char*>::first);
  if (IsStaging(skillId) && kind != kRoomWords.end())
    return fmt::format("{}009Level IX ({})", id, kind->second);
  return AbilityOf(skillId, level);
}

}  // namespace casmora::GameUtility
