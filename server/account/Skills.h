#pragma once
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>

#include "server/core/Call.h"

namespace server {

constexpr std::string_view kStagingSkill = "STG00";  // the experience of all staging
constexpr int kLevelThatOpensSkills = 3;

bool HasSkill(const Account& account, const std::string& skill);
int SkillLevel(const Account& account, const std::string& skill);  // 0 without the skill
// Work in any furniture style trains the one staging skill.
std::string SkillTrainedBy(const Content& content, const std::string& skill);

// A row as a player gets it with the skill: two colours for each of its levels and rooms.
JSONObject NewSkillRow(const Content& content, const std::string& skill);
// Gives the skill, unless the player has it or there is none of that name; true when it is new.
bool GainSkill(const Call& call, const std::string& skill);
// A piece of a style that he may not have, with two colours.
void GainFurniture(const Account& account, const std::string& prop);
// What work teaches, in the same steps as the game counts it: levels, and colours with them.
void Train(const Call& call, const std::string& skill, int64_t experience);
bool IsWithinReach(const Call& call, const std::string& skill);  // one that the player has opens it
// Levels, rooms and members that have been added since the player got his skills.
void CompleteSkills(const Content& content, const Account& account);

// The colours of one level of a skill, or of a staging prop. {"color", "newColors", "equipped",
// "unlockedSlots"}
struct Colors {
  std::string skill, prop, room;
  int level = 0;  // from 0
};
// Nothing when the player has no such thing. A prop of a style that he has gets colours of its own the first
// time.
std::optional<JSONObject> FindColors(const Call& call, const Colors& which);
void AddColor(const JSONObject& colors, int color);
// One that the player has in winter only, to keep; nothing when he keeps all. {"skill", "level",
// "colorIndex", "isMultiLevel"}
std::optional<JSONObject> FindWinterColor(const Call& call);
// The rows that an operation changed: "updatedSkills" or "updatedStagingProps".
void AddUpdated(const Account& account, const Colors& which, JSONObject answer);

}  // namespace server
