#pragma once
#include <optional>

#include "core/Engine.h"
#include "houseui/menu/RenovationChoices.h"
#include "liveops/RenovationAnalytics.h"

namespace casmora {

// The renovation that the player is putting together. The house shows it until he starts the job or leaves.
class ConfirmStyleUIScript : public Component {
 public:
  void Setup(const RenovationChoice& choice);
  void UpdateColorIndex(int colorIndex);
  void UpdateOverwrites(
      const Overwrites& overwrites);  // the player has chosen single pieces of a staging set
  void ShowOnHouse();                 // again, after something else was tried
  void Accept();  // starts the job; when that isn't possible the player is told, and goes on choosing
  void Cancel();

  const std::optional<RenovationChoice>& PendingRenovation() const { return pendingRenovation_; }
  bool IsPendingRenovationModified() const { return isModified_; }  // piece by piece

 private:
  void UpdateAnalytics();

  std::optional<RenovationChoice> pendingRenovation_;
  bool isModified_ = false;
  RenovationAnalytics renovationAnalytics_;
};

}  // namespace casmora
