#pragma once
#include <functional>
#include <string>
#include <vector>

namespace casmora {

// Decor that the player has received and not looked at yet. It stays on the device.
class NewPropData {
 public:
  // Without what he no longer has.
  static NewPropData ReadFromLocalPrefs(const std::function<bool(const std::string&)>& isOwned);

  void AddNewProp(const std::string& propId);
  void RemoveNewProp(const std::string& propId);
  bool ContainsNewProp(const std::string& propId) const;
  int GetNumNewProps() const { return static_cast<int>(newProps_.size()); }

  template <typename Members>
  void List(Members& members) {
    members("newProps", newProps_);
  }

 private:
  void WriteToLocalPrefs() const;

  std::vector<std::string> newProps_;
};

}  // namespace casmora
