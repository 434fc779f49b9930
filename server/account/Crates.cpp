/*
 * Turns an opened crate into a reward and records it in the account. OpenCrate gathers the colours
 * that the player lacks, lets Draw choose between booster and colour, gives what was chosen and
 * describes it for the answer.
 */
#include "server/account/Crates.h"

#include <algorithm>

#include "server/account/PowerUps.h"
#include "server/account/Skills.h"

namespace server {
namespace {

constexpr int kColors = 7;  // an eighth belongs to the seasons

// A colour, by its index, and the room or level of a skill that lacks it.
struct Missing {
  Colors where;
  int color;
};

// Those that the player can use at once: of all rooms, and of the levels that he has reached.
std::vector<Missing> MissingColors(const Account& account) {
  std::vector<Missing> missing;
  auto add = [&missing](const Colors& where, const JSONObject& colors) {
    for (int color = 0; color < kColors; ++color) {
      if (!Contains(colors, "color", color)) missing.push_back({where, color});
    }
  };
  JSONObject skills = account.Section("skillTree");
  for (const std::string& skill : skills.Names()) {
    JSONObject rooms = skills.Object(skill).Object("roomInfo");
    for (const std::string& room : rooms.Names()) add({.skill = skill, .room = room}, rooms.Object(room));
    // Skills with rooms keep their colours there, so their levels are not looked at; nor are those
    // of staging.
    if (rooms.Count() > 0 || skill == kStagingSkill) continue;
    std::vector<JSONObject> levels = skills.Object(skill).Objects("levelInfo");
    // Cuts off the levels not reached yet: at level 2 of 5, the entries 0 and 1 remain.
    levels.resize(std::min(levels.size(), static_cast<size_t>(SkillLevel(account, skill))));
    for (size_t level = 0; level < levels.size(); ++level)
      add({.skill = skill, .level = static_cast<int>(level)}, levels[level]);
  }
  return missing;
}

}  // namespace

std::string Draw(const Call& call, const JSONObject& shares) {
  // Takes the shares off a random number until it falls below 0. With 0.6 and 0.4, a draw of 0.75
  // leaves 0.15 after the first and so picks the second. If rounding leaves a rest, the last name
  // wins; without shares the result is empty.
  double rest = call.random.Share();
  std::string last;
  for (const auto& [name, share] : shares.Members()) {
    last = name;
    rest -= share.As<double>();
    if (rest < 0) break;
  }
  return last;
}

JSONObject OpenCrate(const Call& call, const std::string& crate) {
  std::vector<Missing> missing = MissingColors(call.account);
  // When no colour is missing there is no draw, and the booster is certain. Otherwise any name but
  // "booster" means a colour.
  if (missing.empty() || Draw(call, call.content.rewards.Object("crates").Object(crate)) == "booster") {
    JSONObject powerUp = GainPowerUp(call);
    return {{"rewardType", "booster"},
            {"rewardSubType", powerUp.Text("powerUpId")},
            {"items", Items(call.account)},
            {"newPowerUp", powerUp},
            {"lootboxType", crate}};
  }
  const auto& [where, color] = call.random.Pick(missing);
  AddColor(*FindColors(call, where), color);
  // Levels are counted from 0 in the account's list and from 1 in the reward, so entry 0 is told
  // as level 1.
  JSONObject reward{{"rewardType", "color"},    {"rewardSubType", ""},   {"skillName", where.skill},
                    {"level", where.level + 1}, {"colorIndex", color},   {"itemId", ""},
                    {"room", where.room},       {"isMultiLevel", false}, {"tier2Plus", false},
                    {"lootboxType", crate}};
  AddUpdated(call.account, where, reward);
  return reward;
}

}  // namespace server
