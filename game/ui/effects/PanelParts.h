#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// Beside a panel that pops up whole: the roof drops on, cards pop up in their places one after the other,
// bars fill, and the golden button hops. The parts are moved only for the picture: whoever asks finds them in
// their places.
class PanelParts : public Component {
 public:
  static PanelParts& Of(Object& panel);  // made at its first use

  void Come();

 protected:
  void OnLateUpdate() override;
  void OnDisable() override { Rest(); }

 private:
  friend struct PanelPartsHooks;
  struct Lifted {
    Ref<RectTransform> part;
    Vector2 place;
    Vector3 scale;
  };
  struct Bar {
    Ref<UIImage> image;
    float amount;  // in truth
  };

  static void MoveAll();
  static void PutAllBack();

  void Rest();
  void FindParts();
  void FindCards(const Object& ground, const RectTransform& walls, const RectTransform* window);
  void Move();
  void PutBack();
  void Lift(RectTransform* part, float height);
  void Grow(RectTransform* part, float share);

  static inline std::vector<PanelParts*> moving_;

  float built_ = 0;  // seconds
  bool isFound_ = false;
  Ref<RectTransform> golden_;
  std::vector<Ref<RectTransform>> cards_;
  std::vector<Bar> bars_;
  std::vector<Lifted> lifted_;
};

}  // namespace casmora
