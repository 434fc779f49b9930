#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/MetaData.h"

namespace casmora {

// A family of materials: what a surface can be made of, at which skill level, in which colours.
struct MetaDataType : MetaDataBase {
  std::vector<std::string> materialTypes;
  std::vector<std::string> requiredIDs;
  std::vector<std::vector<std::string>> colorIDs;
  std::vector<int> levels;
  std::vector<std::vector<std::string>> materialIDs;

  // Colours must be ones that can be shown, or stand there already. Gives the reason when they are not.
  std::optional<std::string> WhyInvalid(const MetaDataType& existing) const;

  template <typename Members>
  void List(Members& members) {
    MetaDataBase::List(members);
    members.Commas("MaterialTypes", materialTypes);
    members.Commas("RequiredIDs", requiredIDs);
    members.Groups("ColorIDs", colorIDs);
    std::vector<std::vector<std::string>> entries;
    for (int level : levels) entries.push_back({std::to_string(level)});
    members.Groups("Levels", entries);
    levels.clear();
    for (const auto& entry : entries)
      levels.push_back(JSONValue(entry.at(0)).As<int>());  // the first of each counts
    members.Groups("MaterialIDs", materialIDs);
  }
};

}  // namespace casmora
