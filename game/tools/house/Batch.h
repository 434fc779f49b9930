#pragma once
#include <set>
#include <string>
#include <vector>

#include "engine/ui/DropDown.h"
#include "tools/PickList.h"

namespace casmora {

// Gives the sets of many houses all choices that other houses have for their pieces: the panel "Rebuild".
class RebuildCollectionsUIScript : public Component {
 public:
  void ToggleAll();
  void Accept();

  Ref<PickList> templates;
  Ref<DropDown> setType, roomType;

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  void ShowNames();
  Task RebuildAllSelectedTemplateCollections();
  bool Rebuild(const std::string& name) const;

  std::vector<std::string> names_;
  std::set<int> chosen_;
};

}  // namespace casmora
