#include "tools/city/TechTree.h"

#include <set>

#include "data/Lists.h"
#include "tools/DesignerFiles.h"

namespace casmora {
namespace {

constexpr const char* kFile = "techTree";
constexpr size_t kSkill = 5, kAbility = 8;  // letters of an id, without and with the level
constexpr float kBelow = 100;

bool Contains(const std::vector<std::string>& ids, const std::string& id) {
  return std::ranges::find(ids, id) != ids.end();
}

void Replace(std::vector<std::string>& ids, const std::string& id, const std::string& by) {
  std::ranges::replace(ids, id, by);
}

}  // namespace

const Ability* TechTree::Find(const std::string& id) const {
  const auto found = std::ranges::find(abilities_, id, &Ability::id);
  return found == abilities_.end() ? nullptr : &*found;
}

Ability& TechTree::Get(const std::string& id) {
  const auto found = std::ranges::find(abilities_, id, &Ability::id);
  if (found == abilities_.end()) throw std::invalid_argument("there is no ability " + id);
  return *found;
}

std::vector<std::string> TechTree::UnlockedBy(const std::string& id) const {
  const Ability* from = Find(id);
  std::vector<std::string> ids;
  for (const Ability& one : abilities_)
    if (Contains(one.prereqsID, id) || (from && Contains(from->unlocksID, one.id))) ids.push_back(one.id);
  return ids;
}

bool TechTree::LeadsTo(const std::string& from, const std::string& to) const {
  std::set<std::string> seen;
  std::vector<std::string> open = {from};
  while (!open.empty()) {
    const std::string id = open.back();
    open.pop_back();
    if (id == to) return true;
    if (!seen.insert(id).second) continue;
    for (const std::string& next : UnlockedBy(id)) open.push_back(next);
  }
  return false;
}

// ---- The document, whose entries are texts

TechTree::Failure TechTree::Load() {
  if (auto failure = TakeUp(DesignerFiles::Read(DesignerFiles::kTechTree, kFile))) return failure;
  saved_ = ToText();
  return std::nullopt;
}

TechTree::Failure TechTree::TakeUp(const std::string& text) {
  std::vector<Ability> read;
  const auto document = JSONObject::TryParse(text);
  if (!document || !document->IsArray("jsonList")) return "the skill tree can't be read";
  for (const std::string& text : ReadRecord<ListJson>(*document).list) {
    const auto object = JSONObject::TryParse(text);
    const auto ability = object ? TryReadRecord<Ability>(*object) : std::nullopt;
    if (!ability) return "the skill tree has an entry that can't be read: " + text.substr(0, 80);
    read.push_back(*ability);
  }
  abilities_ = std::move(read);
  return std::nullopt;
}

TechTree::Failure TechTree::Save() {
  std::set<std::string> ids;
  for (const Ability& one : abilities_)
    if (!ids.insert(one.id).second) return "two abilities have the id " + one.id;
  const std::string text = ToText();
  if (auto failure = DesignerFiles::Write(DesignerFiles::kTechTree, kFile, text)) return failure;
  saved_ = text;
  return std::nullopt;
}

std::string TechTree::ToText() const {
  ListJson document;
  for (const Ability& one : abilities_) document.list.push_back(WriteRecord(one).ToText());
  return WriteRecord(document).ToText();
}

// ---- Abilities

std::string TechTree::New() {
  auto number = 1 + std::ranges::count_if(abilities_, [](const Ability& one) { return one.level == 0; });
  while (Find(std::to_string(number))) ++number;
  Ability category{.abilityName = "New Category", .id = std::to_string(number), .position = {50, -50}};
  category.categoryID = category.id;
  abilities_.push_back(category);
  return category.id;
}

TechTree::Failure TechTree::NewChild(const std::string& parentId) {
  Ability& parent = Get(parentId);
  const auto number = ParseNumber<int>(parentId.substr(std::min(kSkill, parentId.size())));
  if (parentId.size() != kAbility || !number) return "Give it an id like PAM01000 first";
  int level = *number + 1;
  auto idOf = [&] { return fmt::format("{}{:03}", parentId.substr(0, kSkill), level); };
  while (Find(idOf())) ++level;
  const std::string id = idOf();
  if (id.size() != kAbility) return "This skill has no further level";
  Ability child{.abilityName = "New Ability",
                .id = id,
                .position = parent.position - Vector2{0, kBelow},
                .parentID = parentId,
                .categoryID = parent.categoryID,
                .level = parent.level + 1,
                .tier = parent.tier,
                .prereqTier = parent.prereqTier};
  auto isThere = [&](const Ability& one) { return one.position == child.position; };
  while (std::ranges::any_of(abilities_, isThere)) child.position.y -= kBelow;  // none hides another
  child.prereqsID = {parentId};
  parent.unlocksID.push_back(id);
  abilities_.push_back(std::move(child));
  return std::nullopt;
}

void TechTree::Delete(const std::string& id) {
  const std::string category = Get(id).categoryID;
  std::vector<std::string> open = {id};
  while (!open.empty()) {
    const std::string next = open.back();
    open.pop_back();
    if (!Find(next)) continue;
    const std::vector<std::string> unlocked = UnlockedBy(next);
    std::erase_if(abilities_, [&](const Ability& one) { return one.id == next; });
    for (Ability& one : abilities_) {
      std::erase(one.prereqsID, next);
      std::erase(one.unlocksID, next);
    }
    for (const std::string& below : unlocked) {
      if (!Find(below)) continue;
      Ability& one = Get(below);
      if (one.prereqsID.empty() && one.categoryID == category) {
        open.push_back(below);
      } else if (one.parentID == next) {
        const auto other = std::ranges::find_if(one.prereqsID, [&](const std::string& need) {
          const Ability* found = Find(need);
          return found && found->categoryID == one.categoryID;
        });
        one.parentID = other == one.prereqsID.end() ? "" : *other;
      }
    }
  }
}

TechTree::Failure TechTree::Link(const std::string& prerequisite, const std::string& id) {
  if (LeadsTo(id, prerequisite)) return fmt::format("{} already leads to {}", id, prerequisite);
  Ability &from = Get(prerequisite), &to = Get(id);
  if (!Contains(to.prereqsID, prerequisite)) to.prereqsID.push_back(prerequisite);
  if (!Contains(from.unlocksID, id)) from.unlocksID.push_back(id);
  return std::nullopt;
}

void TechTree::Unlink(const std::string& prerequisite, const std::string& id) {
  std::erase(Get(id).prereqsID, prerequisite);
  std::erase(Get(prerequisite).unlocksID, id);
}

TechTree::Failure TechTree::Rename(const std::string& id, const std::string& newId) {
  if (Trim(newId).empty()) return "ID can't be blank!";
  if (Find(newId)) return "Duplicate ID found!";
  Get(id).id = newId;
  for (Ability& one : abilities_) {
    Replace(one.prereqsID, id, newId);
    Replace(one.unlocksID, id, newId);
    if (one.parentID == id) one.parentID = newId;
    if (one.categoryID == id) one.categoryID = newId;
  }
  return std::nullopt;
}

void TechTree::SetFacts(const std::string& id, const Facts& facts) {
  Ability& one = Get(id);
  one.abilityName = facts.name;
  one.tier = facts.tier;
  one.prereqsOptional = facts.prereqsOptional;
  if (one.prereqTier == facts.prereqTier) return;
  one.prereqTier = facts.prereqTier;
  for (const std::string& unlocked : UnlockedBy(id))
    Get(unlocked).prereqTier = std::max(Get(unlocked).prereqTier, facts.prereqTier);
}

void TechTree::Rebuild() {
  std::vector<Ability> sorted;
  std::set<std::string> seen;
  for (const Ability& first : abilities_) {
    std::vector<std::string> open = {first.id};
    while (!open.empty()) {
      const std::string id = open.back();
      open.pop_back();
      if (!Find(id) || !seen.insert(id).second) continue;
      sorted.push_back(*Find(id));
      const std::vector<std::string>& unlocks = sorted.back().unlocksID;
      open.insert(open.end(), unlocks.rbegin(), unlocks.rend());
    }
  }
  abilities_ = std::move(sorted);
}

}  // namespace casmora
