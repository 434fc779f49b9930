// Skill ids are a family of three letters and two digits: "PAM01", "SCL04".
#pragma once
#include <string>
#include <string_view>

namespace casmora::GameUtility {

bool IsStaging(std::string_view skillId);  // of a staging style, or the staging skill itself

// An ability is a level of a skill: "PAM01003".
std::string AbilityOf(std::string_view skillId, int level);
std::string SkillOf(std::string_view abilityId);
int LevelOf(std::string_view abilityId);                 // 0 without one
std::string SkillTrainedBy(std::string_view abilityId);  // staging of every style trains one skill, "STG00"

// The style that a staging collection shows, by its number from 1 on; empty for others.
std::string_view GetStagingSkill(int collection);

// The look of a staging style's family: "SAV" 1, "SCO" 2, "SNE" 3, "SEA" 4, anything else 0.
int GetCollectionBranch(std::string_view skillId);
std::string_view GetCollectionBranchIDStringByName(std::string_view styleName);

// The collection that a skill's level gives: for staging the style's number, for others mostly the level.
int GetSkillCollectionNum(std::string_view skillId, int level);
// "CAR01004". Some skills name their materials, and staging has one for each kind of room.
std::string GetSkillLevelMaterialName(std::string_view skillId, int level, std::string_view room);

}  // namespace casmora::GameUtility
