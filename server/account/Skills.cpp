/*
 * Keeps a player's skills, their experience and the colours that come with them, in the
 * "skillTree" and "stagingProps" sections of his account. Train counts experience down to the next
 * level and opens colours through OpenColors; single colours come in through FindColors, which
 * finds the right set, and AddColor, which writes into it. Both ways end in Own, which also equips
 * a colour while slots are free. NewSkillRow is the model of a full row, for new skills as well as
 * for older rows that CompleteSkills brings up to date.
 */
#include "server/account/Skills.h"

#include <algorithm>
#include <limits>

namespace server {
namespace {

// Everybody has the last color of a palette in its season.
constexpr int kWinterColor = 7;

// Colours 0 and 1 take two of the four slots. The winter colour stands apart from "color", so it
// doesn't count as owned for good and FindWinterColor can still offer it.
JSONObject NewColors() {
  return {{"color", std::vector<int>{0, 1}},
          {"newColors", std::vector<int>()},
          {"equipped", std::vector<JSONObject>{{{"color", 0}, {"changeForFree", true}},
                                               {{"color", 1}, {"changeForFree", true}}}},
          {"unlockedSlots", 4},
          {"seasonalColors", JSONObject{{"winter", std::vector<int>{kWinterColor}}}}};
}

// True for each style and for the staging skill itself, as both lead to the same experience.
bool IsStaging(const Content& content, const std::string& skill) {
  return SkillTrainedBy(content, skill) == kStagingSkill;
}

// Skills of the second tier start further up in the table of experience.
int FirstRow(const Content& content, const std::string& skill) {
  return !IsStaging(content, skill) && content.skills.Object(skill).Get<int>("tier") >= 2 ? 3 : 0;
}

std::vector<JSONObject> ExperienceTable(const Content& content, const std::string& skill) {
  // Tiers 1 and 2 share a table, in which FirstRow sets them three rows apart. Tier 3 has its own
  // table but starts at the same offset.
  bool isHard = content.skills.Object(skill).Get<int>("tier") == 3;
  const char* name = IsStaging(content, skill) ? "Staging" : isHard ? "Tier3" : "Tier1And2";
  return content.title.Object("Levelexp").Objects(name);
}

// Returns false and changes nothing if the colour is already there. In a fresh row the next two
// new colours fill slots three and four; one after that is owned but not equipped.
bool Own(const JSONObject& colors, int color) {
  if (!AddOnce(colors, "color", color)) return false;
  std::vector<JSONObject> equipped = colors.Objects("equipped");
  bool isEquipped =
      std::ranges::any_of(equipped, [color](const JSONObject& e) { return e.Get<int>("color") == color; });
  if (!isEquipped && static_cast<int>(equipped.size()) < colors.Get<int>("unlockedSlots")) {
    Append(colors, "equipped", JSONObject{{"color", color}, {"changeForFree", true}});
  }
  return true;
}

void OpenColors(const Call& call, const std::string& skill, int level) {
  JSONObject table = call.content.title.Object("SkillProgressionColorUnlock");
  const char* kind = IsStaging(call.content, skill) ? "staging" : "construction";
  // A table for this very skill goes before the general one for its kind.
  JSONObject unlocks = table.Object(table.Has(skill) ? skill : kind);
  std::string key = std::to_string(level);
  if (!unlocks.Has(key)) return;
  std::vector<JSONObject> levels = call.account.Section("skillTree").Object(skill).Objects("levelInfo");
  for (const JSONObject& unlock : unlocks.Object(key).Objects("colors")) {
    bool isForAll = unlock.Get<bool>("isMultiLevel");
    // The tier is asked only for unlocks of a single level; those for all levels pass in any tier.
    if (!isForAll && unlock.Get<bool>("tier2Plus") && call.content.skills.Object(skill).Get<int>("tier") < 2)
      continue;
    for (size_t i = 0; i < levels.size(); ++i) {
      // Unlocks count levels from 1 and the list from 0, so level 2 means levels[1].
      if (isForAll || static_cast<int>(i) + 1 == unlock.Get<int>("level"))
        Own(levels[i], unlock.Get<int>("colorIndex"));
    }
  }
}

}  // namespace

bool HasSkill(const Account& account, const std::string& skill) {
  return account.Section("skillTree").Has(skill);
}

int SkillLevel(const Account& account, const std::string& skill) {
  if (!HasSkill(account, skill)) return 0;
  return account.Section("skillTree").Object(skill).Object("globalInfo").Get<int>("currentLevel");
}

std::string SkillTrainedBy(const Content& content, const std::string& skill) {
  // A skill with rooms is a furniture style; any other trains itself.
  bool isStyle = !content.skills.Object(skill).Get<std::vector<std::string>>("rooms").empty();
  return isStyle ? std::string(kStagingSkill) : skill;
}

JSONObject NewSkillRow(const Content& content, const std::string& skill) {
  JSONObject kind = content.skills.Object(skill);
  // The row that leads to level 2: row 1 in the first tier, row 4 from the second on. If the table
  // is too short, at() throws.
  const auto row = static_cast<size_t>(FirstRow(content, skill)) + 1;
  std::vector<JSONObject> experience = ExperienceTable(content, skill);

  std::vector<JSONObject> levels;
  // Each level needs an object of its own, or a colour gained in one would appear in all.
  for (int level = 0; level < kind.Get<int>("levels"); ++level) levels.push_back(NewColors());
  JSONObject rooms;
  for (const std::string& room : kind.Get<std::vector<std::string>>("rooms")) rooms.Set(room, NewColors());
  return {{"globalInfo", JSONObject{{"currentLevel", 1},
                                    {"expToNextLevel", experience.at(row).Get<int64_t>("exp")},
                                    {"unlocked", true}}},
          {"levelInfo", levels},
          {"roomInfo", rooms}};
}

bool GainSkill(const Call& call, const std::string& skill) {
  if (HasSkill(call.account, skill) || !call.content.skills.Has(skill)) return false;
  call.account.Section("skillTree").Set(skill, NewSkillRow(call.content, skill));
  return true;
}

void GainFurniture(const Account& account, const std::string& prop) {
  JSONObject props = account.Section("stagingProps");
  if (!props.Has(prop)) props.Set(prop, NewColors());
}

void Train(const Call& call, const std::string& skill, int64_t experience) {
  constexpr int64_t kMaxed = std::numeric_limits<int32_t>::max();
  constexpr size_t kRowsOfMax = 2;  // at the end of each table
  if (!HasSkill(call.account, skill)) return;
  const std::vector<JSONObject> table = ExperienceTable(call.content, skill);
  JSONObject info = call.account.Section("skillTree").Object(skill).Object("globalInfo");
  auto missing = info.Get<int64_t>("expToNextLevel");
  // kMaxed marks a skill that is fully learned; it must stay as it is and not be counted down.
  if (missing < kMaxed) missing -= experience;
  // One job can bring several levels, and what is left over counts for the next. With 100 missing,
  // 150 gained and 200 in the next row, -50 becomes 150 one level higher.
  while (missing < 1) {
    const int level = info.Get<int>("currentLevel") + 1;
    const auto row = static_cast<size_t>(level + FirstRow(call.content, skill));
    // Keeps table[row] within range: of ten rows, row 8 is the last one used.
    if (row + kRowsOfMax > table.size()) break;
    // Opened even for the step past the last level. With three levels, step 4 still gives its
    // colours, then the level stays at 3 and kMaxed ends the loop.
    OpenColors(call, skill, level);
    bool isThere = level <= call.content.skills.Object(skill).Get<int>("levels");
    missing = isThere ? missing + table[row].Get<int64_t>("exp") : kMaxed;
    if (isThere) info.Set("currentLevel", level);
  }
  info.Set("expToNextLevel", missing);
}

bool IsWithinReach(const Call& call, const std::string& skill) {
  return call.account.HasFeature("tier2Skills") &&
         std::ranges::any_of(call.account.Section("skillTree").Names(), [&](const std::string& known) {
           // For a style the level of the staging skill decides, since a style gathers no
           // experience itself.
           return call.content.skills.Object(known).Text("opens") == skill &&
                  SkillLevel(call.account, SkillTrainedBy(call.content, known)) >= kLevelThatOpensSkills;
         });
}

void CompleteSkills(const Content& content, const Account& account) {
  JSONObject rows = account.Section("skillTree");
  for (const std::string& skill : rows.Names()) {
    // Rows of skills that the content no longer has are kept untouched.
    if (!content.skills.Has(skill)) continue;
    JSONObject row = rows.Object(skill), present = NewSkillRow(content, skill);
    std::vector<JSONObject> levels = row.Objects("levelInfo"), all = present.Objects("levelInfo");
    for (size_t i = 0; i < all.size(); ++i) {
      if (i < levels.size()) {
        Complete(levels[i], all[i]);
      } else {
        levels.push_back(all[i]);
      }
    }
    // The vector is a copy, so levels appended to it reach the row only by this. Levels beyond
    // those in the content are kept.
    row.Set("levelInfo", levels);
    Complete(row, present);
  }
}

// A prop's own colours go before everything else, and a room before a level. Only the last way, a
// prop without a row in a skill he has, creates something.
std::optional<JSONObject> FindColors(const Call& call, const Colors& which) {
  const Account& account = call.account;
  JSONObject props = account.Section("stagingProps");
  if (!which.prop.empty() && props.Has(which.prop)) return props.Object(which.prop);
  if (!HasSkill(account, which.skill)) return std::nullopt;

  JSONObject row = account.Section("skillTree").Object(which.skill);
  if (!which.room.empty()) {
    if (!row.Object("roomInfo").Has(which.room)) return std::nullopt;
    return row.Object("roomInfo").Object(which.room);
  }
  std::vector<JSONObject> levels = row.Objects("levelInfo");
  if (which.level < 0 || which.level >= static_cast<int>(levels.size())) return std::nullopt;
  JSONObject colors = levels[static_cast<size_t>(which.level)];
  if (which.prop.empty()) return colors;
  const PriceBook& pieces = call.content.priceBook;
  // With an empty price book the piece's skill can't be looked up, and the check is left out.
  if (!pieces.IsEmpty() && !HasSkill(account, pieces.SkillOfPiece(which.prop))) return std::nullopt;
  // Cloned, or prop and level would share one set and a colour for one would change both.
  colors = colors.Clone();
  props.Set(which.prop, colors);
  return colors;
}

void AddColor(const JSONObject& colors, int color) {
  // Only a colour that he didn't have is marked as new.
  if (Own(colors, color)) AddOnce(colors, "newColors", color);
}

std::optional<JSONObject> FindWinterColor(const Call& call) {
  std::vector<JSONObject> missing;
  for (const auto& [skill, row] : call.account.Section("skillTree").Members()) {
    // Styles and staging are left out, so the colour goes to a level of a construction skill.
    if (SkillTrainedBy(call.content, skill) != skill || skill == kStagingSkill) continue;
    int level = 0;
    for (const JSONObject& colors : row.As<JSONObject>().Objects("levelInfo")) {
      // Raised before use, as the answer counts levels from 1.
      ++level;
      if (!Contains(colors, "color", kWinterColor))
        missing.push_back(
            {{"skill", skill}, {"level", level}, {"colorIndex", kWinterColor}, {"isMultiLevel", false}});
    }
  }
  return missing.empty() ? std::nullopt : std::optional(call.random.Pick(missing));
}

// The answer is filled through its shared members, so the caller sees the row although it is
// passed by value.
void AddUpdated(const Account& account, const Colors& which, JSONObject answer) {
  bool isProp = !which.prop.empty();
  const std::string& id = isProp ? which.prop : which.skill;
  JSONObject rows = account.Section(isProp ? "stagingProps" : "skillTree");
  answer.Object(isProp ? "updatedStagingProps" : "updatedSkills").Set(id, rows.Object(id));
}

}  // namespace server
