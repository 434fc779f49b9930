#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/ProgressionTables.h"

namespace casmora {

// The skill tree as a document: abilities that need and unlock each other. An ability that this editor links
// stands in both lists, in the prerequisites of one and the unlocks of the other.
class TechTree {
 public:
  using Failure = std::optional<std::string>;  // why nothing has changed

  const std::vector<Ability>& Abilities() const { return abilities_; }
  const Ability* Find(const std::string& id) const;
  std::vector<std::string> UnlockedBy(const std::string& id) const;  // whichever of both lists says so

  Failure Load();
  Failure Save();
  bool HasChanged() const { return ToText() != saved_; }                // since then
  std::string Unsaved() const { return HasChanged() ? ToText() : ""; }  // the document
  Failure TakeUp(const std::string& text);

  std::string New();  // a category; returns its id
  Failure NewChild(const std::string& parent);
  void Delete(const std::string& id);  // with all that nothing else leads to
  Failure Link(const std::string& prerequisite, const std::string& id);
  void Unlink(const std::string& prerequisite, const std::string& id);
  Failure Rename(const std::string& id, const std::string& newId);
  struct Facts {
    std::string name;
    int tier = 0, prereqTier = 0, prereqsOptional = 0;
  };
  void SetFacts(const std::string& id, const Facts& facts);  // direct unlocks rise to its prerequisite tier
  void Move(const std::string& id, Vector2 position) { Get(id).position = position; }
  void Rebuild();  // each ability behind the one that unlocks it

 private:
  std::string ToText() const;
  Ability& Get(const std::string& id);  // throws when there is none
  bool LeadsTo(const std::string& from, const std::string& to) const;

  std::vector<Ability> abilities_;
  std::string saved_ = ToText();  // or loaded
};

}  // namespace casmora
