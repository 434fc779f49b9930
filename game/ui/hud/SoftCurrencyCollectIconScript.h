#pragma once
#include <optional>

#include "core/Engine.h"
#include "engine/ui/RectTransform.h"
#include "ui/ParticleType.h"

namespace casmora {

// Currency that waits over a spot of the world. Collected, it bursts and flies to its counter.
class SoftCurrencyCollectIconScript : public Component {
 public:
  void SetObj(const Transform* anchor, const Vector3& offset = {});
  void SetObj(const Vector3& position, bool inScreenSpace);

  // The balance has changed before; this shows it. While elbow grease counts twice, it may burst twice.
  void Collect(ParticleType type, bool allowRepeat);
  void Reset();
  bool HideIcon() const { return hideIcon_; }
  static bool IsElbowGreaseEventActive();

  Ref<Object> elbowGreaseIcon, lockedIcon, iconVFX;
  Ref<RectTransform> iconBase;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  bool PlaceIcon();  // false when it is out of sight
  std::optional<Vector2> ScreenPoint() const;
  void Burst(ParticleType type) const;
  Task CollectSweat(bool allowRepeat);
  Task CollectHearts();

  bool hideIcon_ = false, isScreenSpace_ = false;
  Vector3 anchorPosition_, offset_;
};

}  // namespace casmora
