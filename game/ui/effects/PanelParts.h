#pragma once
#include <vector>

#include "core/Engine.h"

namespace casmora {

// Beside a panel that pops up: its roof drops onto the walls, and what is inside jumps up one after the
// other. All of it lies still before anything can be tapped. When the panel leaves, the roof presses it down.
// The parts are moved only for the picture: whoever asks finds them in their places.
class PanelParts : public Component {
 public:
  static PanelParts& Of(Object& panel);  // made at its first use

  void Come() { Begin(Way::In); }
  void Go() { Begin(Way::Out); }

 protected:
  void OnLateUpdate() override;
  void OnDisable() override { Begin(Way::None); }

 private:
  friend struct PanelPartsHooks;
  enum class Way { None, In, Out };
  struct Card {
    Ref<Object> object;
    Vector3 scale;  // in its place
  };

  static void MoveAll();
  static void PutAllBack();

  void Begin(Way way);
  void FindCards(const Object& ground, const Vector2& walls);
  void Move();
  void PutBack();
  void LiftRoof(float height);

  static inline std::vector<PanelParts*> moving_;

  Way way_ = Way::None;
  float age_ = 0;   // seconds
  float roof_ = 0;  // above its place
  std::vector<Card> cards_;
};

}  // namespace casmora
