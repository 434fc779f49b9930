#pragma once
#include <set>
#include <string>

#include "core/Singleton.h"

namespace casmora {

// Decor that the player puts up outside his houses.
class AnchoredPropSystem : public Singleton<AnchoredPropSystem> {
 public:
  void SetupOwnedProps(const JSONObject& items);
  void AddOwnedProp(const std::string& id) { ownedProps_.insert(ToLower(id)); }
  bool IsPropOwned(const std::string& id) const { return ownedProps_.contains(ToLower(id)); }

 private:
  std::set<std::string> ownedProps_;
};

}  // namespace casmora
