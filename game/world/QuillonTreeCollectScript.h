#pragma once
#include "ui/hud/SoftCurrencyCollectIconScript.h"

namespace casmora {

// The money tree of the house that the player looks at. It can be picked once a day, in the newest city.
namespace MoneyTree {

bool IsReady();
// Pays at once; the server adds a surprise. False without a tree to pick.
bool Collect();

}  // namespace MoneyTree

// The tree itself, in the yard of a house.
class QuillonTreeCollectScript : public Component {
 public:
  void Collect();
  Task ShowCollect();  // it pulses for as long as it can be picked

 protected:
  void OnStart() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowEffects(bool glow, bool leaves);

  bool collected_ = false;
  Ref<SoftCurrencyCollectIconScript> icon_;
};

}  // namespace casmora
