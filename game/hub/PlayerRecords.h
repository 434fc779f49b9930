// What is known of the player, for those who only read or change a record and need none of its keepers.
#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/base/Math.h"

namespace casmora {

class HouseData;
class NewSkillColorData;
struct PlayerFacts;
struct Profile;
struct SkillTreeLevelInfoItem;
struct SkillTreeRow;

Profile& PlayerProfile();
PlayerFacts& ThisPlayer();
std::map<std::string, SkillTreeRow>& PlayerSkills();
std::map<std::string, SkillTreeLevelInfoItem>& PlayerStagingProps();
HouseData& PlayerHouses();
bool IsInOwnHouse();  // the house that he visits is his
void SetInOwnHouse(bool isOwn);
std::vector<engine::Vector2>& SoldHouses();  // neighbourhood and house of each since the last level
NewSkillColorData& NewSkillColors();         // that he hasn't looked at yet

}  // namespace casmora
