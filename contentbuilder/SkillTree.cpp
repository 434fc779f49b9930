/*
 * Lays the skills out as a tree for the game's documents, and gathers the set of documents that
 * this tree belongs to. AddSkillTree walks the categories, then staging with its styles, and hands
 * each skill to Tree, which makes a node for each level, chained to the level before. Tree moves
 * on by one column for each category and skill, so the order of the calls is the order from left
 * to right. MakeDocuments has the parts of the builder fill one set of documents and returns it.
 */
#include <fmt/format.h>

#include <algorithm>

#include "contentbuilder/Documents.h"
#include "contentbuilder/Tables.h"

namespace content {

namespace {

constexpr int successorLevel = 3;  // opens the next skill

struct Node {
  std::string skill, name, category;
  int tier = 1, levels = 0;
  std::vector<std::string> predecessors;  // abilities of which one is enough
};

const std::vector<std::pair<std::string, std::string>> categories = {{"PAM", "Painting"},
                                                                     {"TIL", "Flooring"},
                                                                     {"CAR", "Carpentry"},
                                                                     {"ELE", "Electrical"},
                                                                     {"SPE", "Specialty"}};

// The skill's id with the level in three digits: Ability("PAM01", 3) gives "PAM01003". Level 0 is
// the root of a skill.
std::string Ability(const std::string& skill, int level) {
  return fmt::format("{}{:03}", skill, level);
}

class Tree {
 public:
  void AddCategory(const std::string& id, const std::string& name) {
    column_ += 1;
    Add(name, id, "", id, 0, 1, {}, {});
  }

  // The successors are skills that it opens.
  void AddSkill(const Node& node, const std::vector<std::string>& successors = {}) {
    column_ += 1;
    // A skill whose root has the id of its category, as staging has, gets no root of its own; the
    // category's node serves, and level 1 hangs from it.
    const std::string root = Ability(node.skill, 0);
    if (root != node.category)
      Add(node.name, root, node.predecessors.empty() ? node.category : node.predecessors[0], node.category, 0,
          node.tier, node.predecessors, {});
    for (int level = 1; level <= node.levels; ++level) {
      const std::string before = Ability(node.skill, level - 1);
      // Stays empty except at level 3, which unlocks level 1 of each successor. An empty successor
      // stands for none, since AddSkillTree passes the field on as it is.
      std::vector<std::string> unlocks;
      for (const std::string& successor : successors)
        if (level == successorLevel && !successor.empty()) unlocks.push_back(Ability(successor, 1));
      Add(node.name, Ability(node.skill, level), before, node.category, level, node.tier, {before}, unlocks);
    }
  }

  Json list = Json::array();

 private:
  void Add(const std::string& name, const std::string& id, const std::string& parent,
           const std::string& category, int level, int tier, const std::vector<std::string>& needs,
           const std::vector<std::string>& unlocks) {
    // prereqsOptional counts the prerequisites that may be missing: two of three, so that one
    // suffices. With none it is 0, as an unsigned 0 - 1 would wrap round to a huge number. Column
    // 2 at level 3 stands at x 300, y -350.
    const Json node = {{"abilityName", name},
                       {"id", id},
                       {"position", {{"x", 150 * column_}, {"y", -50 - 100 * level}}},
                       {"parentID", parent},
                       {"categoryID", category},
                       {"level", level},
                       {"tier", tier},
                       {"prereqTier", tier},
                       {"prereqsOptional", needs.empty() ? 0 : needs.size() - 1},
                       {"prereqs", needs},
                       {"unlocks", unlocks}};
    // Each node goes in as text, not as an object, so a reader has to parse it a second time.
    list.push_back(node.dump());
  }

  int column_ = -1;
};

// The abilities that open this skill.
std::vector<std::string> Predecessors(const std::vector<Skill>& skills, const std::string& skill) {
  std::vector<std::string> found;
  for (const Skill& other : skills)
    if (other.successor == skill) found.push_back(Ability(other.id, successorLevel));
  return found;
}

}  // namespace

void AddSkillTree(const Lists& lists, Documents& documents) {
  Tree tree;
  for (const auto& [start, name] : categories) {
    const std::string category = start + "00000";
    tree.AddCategory(category, name);
    for (const Skill& skill : lists.skills)
      if (skill.id.starts_with(start))
        tree.AddSkill({skill.id, skill.name, category, skill.tier, static_cast<int>(skill.levels.size()),
                       Predecessors(lists.skills, skill.id)},
                      {skill.successor});
  }
  const std::string staging = Ability(stagingSkill, 0);
  tree.AddCategory(staging, "Staging");
  std::vector<std::string> later;  // styles that furnishing opens, in whatever style
  for (const Style& style : lists.styles)
    if (!style.successor.empty()) later.push_back(style.successor);
  // `later` must be complete by now: it gives staging its unlocks and, below, tells which styles
  // need staging's level 3.
  tree.AddSkill({stagingSkill, "Staging", staging, 1, stagingLevels, {}}, later);
  for (const Style& style : lists.styles) {
    std::vector<std::string> predecessors;
    if (std::ranges::find(later, style.skill) != later.end())
      predecessors = {Ability(stagingSkill, successorLevel)};
    tree.AddSkill({style.skill, style.name, staging, style.tier, stagingLevels, predecessors});
  }
  documents["spreadsheets/techTree.json"] = {{"jsonList", tree.list}};
}

Documents MakeDocuments(const Lists& lists) {
  Documents documents;
  AddTemplates(lists, documents);
  AddCities(lists, documents);
  AddLessonHouses(lists, documents);
  AddTables(lists, documents);
  AddSkillTree(lists, documents);
  return documents;
}

}  // namespace content
