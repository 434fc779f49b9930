#pragma once
#include <string>
#include <vector>

#include "core/Engine.h"
#include "partnershop/RavurerInteriorLocation.h"

namespace casmora {

class PropProperties;

// A plinth in the partner's shop with one piece on it. The piece turns while its lamp is on.
class RavurerLandmarkInteriorDisplayBoxUI : public Component {
 public:
  void AssignProp(const std::string& propId);  // hidden when there is none, or no model of it
  void TurnLight(bool on);
  const std::string& PropID() const { return propID_; }
  const PropProperties* Properties() const;  // of the piece
  Vector3 OverPiece() const;                 // where something may point at it

  Ref<Transform> PropParent;
  Ref<Object> light;
  std::vector<Ref<Object>> furnitureOnly, decorOnly;
  RavurerInteriorLocation PropType = RavurerInteriorLocation::DECOR;  // where it can be tapped

 protected:
  void OnUpdate() override;

 private:
  std::string propID_;
  Ref<Object> propItem_;
  float turn_ = 0;  // degrees
};

}  // namespace casmora
