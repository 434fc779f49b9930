// What lies behind a panel, or around a moment, that wants the player's whole attention.
#pragma once
#include "core/Engine.h"
#include "engine/ui/CanvasGroup.h"

namespace casmora {

// Beside the shade below such a panel. As long as one is in sight the scene is blurred, and the buttons and
// signs with a BehindVeil are gone.
class Veil : public Component {
 public:
  static bool IsUp() { return shown_ > 0; }
  static bool IsBlurring() { return blurring_ > 0; }
  static bool SparesBalances() { return sparing_ > 0; }

  bool blurs = true;
  bool sparesBalances = false;  // leaves most of the shading to ShadeBelowBalances, if it lies above them

 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  static inline int shown_ = 0, blurring_ = 0, sparing_ = 0;
  bool isSparing_ = false;
};

// A shade that several panels share comes and goes softly by itself.
class SharedShade : public Component {
 public:
  void Show(bool show);
  bool IsShown() const;

 protected:
  void OnEnable() override;
  void OnUpdate() override;
};

// Shades the town for pop-ups, which lie above the balances themselves.
class ShadeBelowBalances : public Component {
 protected:
  void OnUpdate() override;
};

// While the game celebrates something in the scene, all that is BehindVeil leaves softly, but can be tapped
// as ever. A touch of the screen brings it back at once.
namespace Stage {
void Clear(float seconds, const Object* needed = nullptr);  // what the moment needs stays
}

class BehindVeil : public Component {
 public:
  bool leavesForPanels = true;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  Ref<CanvasGroup> group_;
  float unveiled_ = 1, onStage_ = 1;
};

}  // namespace casmora
