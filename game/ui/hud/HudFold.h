// At a house one wants to see the house. What the HUD has for the town folds away there into one button.
#pragma once
#include "core/Engine.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"

namespace casmora {

// On the HUD. A tap on that button brings everything back, until the player taps elsewhere, goes back or
// opens something.
class HudFold : public Component {
 public:
  void Unfold();
  void Fold() { elsewhere->SetActive(false); }

  static float Openness() { return openness_; }          // from 0, folded, to 1
  static float WorkOpenness() { return workOpenness_; }  // 1 also in a house of one's own, and beside panels

  Ref<Object> rail;
  Ref<Object> elsewhere;  // takes the tap that folds it again; there only as long as it is unfolded
  Ref<Object> mark;       // on the button: something waits in the rail

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  bool isVeiled_ = false;  // by a panel
  static inline float openness_ = 1, workOpenness_ = 1;
};

// Beside what isn't always there.
class FoldsAway : public Component {
 public:
  enum class Need { Town, Work, House };  // House: only while the HUD is folded

  Need need = Need::Town;

 protected:
  void OnCreate() override;
  void OnLateUpdate() override;

 private:
  Ref<CanvasGroup> group_;
};

// Beside what takes less room in its row then, and none once it has folded away.
class FoldsNarrower : public Component {
 public:
  float width = 0;   // at a house of one's own
  Ref<Text> number;  // takes the room that it needs, and the widths are what stands beside it

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void FollowNumber();

  float openWidth_ = 0, numberWidth_ = 0, wanted_ = 0;
  std::string measured_;
};

}  // namespace casmora
