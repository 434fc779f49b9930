#pragma once
#include <string>

#include "data/HouseData.h"
#include "engine/animation/Animator.h"
#include "engine/render/Particles.h"
#include "store/PropProperties.h"

namespace casmora {

// A place outside a house where the player may put a piece of his decor.
class AnchorProperties : public Component {
 public:
  void SpawnCurrentHouseProps(const HouseDataInstance& house);  // what its record has here
  PropProperties* ChildProp() const;                            // null: the place is free

  // While the player chooses, the new piece hovers over the free places and the one that he has tapped.
  // Without an id all is as before.
  void HighlightProp(const std::string& propId);
  void SelectAnchor(bool selected);
  void PlayEffect();

  std::string ID;  // in the records of houses
  Ref<Object> PropParent, Area;
  Ref<Animator> Preview;
  Ref<ParticleSystem> SpawnVFX;

 private:
  void ShowPreview(bool show);
};

// Decor around the house in which the player is; room 0 is the outside.
namespace PropAnchors {

std::vector<AnchorProperties*> In(int room);
void Highlight(int room, const std::string& propId);
void Load(const HouseDataInstance& house);

}  // namespace PropAnchors

}  // namespace casmora
