#pragma once
#include <optional>
#include <vector>

#include "engine/ui/RectTransform.h"
#include "progression/ui/MissionTabScript.h"

namespace casmora {

// What a goal has earned, before all others: its picture comes out of its row, becomes a medal, pays, and
// goes on to the day's gift.
class MissionTriumph : public Component {
 public:
  // Where its picture is on the screen, and where the medal goes to, if anywhere.
  void Show(const MissionTab& mission, const Vector3& from, std::optional<Vector3> to);

  // Bound in its clip
  void Strike() const;
  void Pay();  // its coins fly; the reward has been claimed by then
  void Finish() { SetActive(false); }
  void Skip();  // at a tap

  Ref<RectTransform> medal;
  Ref<UIImage> icon;
  Ref<CMTextUIHelper> goal;
  std::vector<Ref<Object>> rewards;
  float away = 1, goes = 0;  // share of the way to where it came from, and of that to the gift

 protected:
  void OnUpdate() override;
  void OnDisable() override;

 private:
  Vector2 PlaceOf(const Vector3& point) const;

  MissionTab mission_;
  bool hasPaid_ = true;
  Vector2 middle_, from_, to_;
};

}  // namespace casmora
