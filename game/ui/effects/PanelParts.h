#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

class PanelWall;

// Beside a panel that pops up. It is built as a house is: the wall grows, the roof drops on, cards follow one
// by one, bars fill, and the golden button hops. When it leaves, the cards fold, the wall rolls up, and the
// roof flies off. The parts are moved only for the picture: whoever asks finds them in their places.
class PanelParts : public Component {
 public:
  static PanelParts& Of(Object& panel);  // made at its first use

  void Come();
  void Go();

 protected:
  void OnLateUpdate() override;
  void OnDisable() override { Rest(); }

 private:
  friend struct PanelPartsHooks;
  struct Lifted {
    Ref<RectTransform> part;
    Vector2 place;
  };
  struct Resized {
    Ref<Object> part;
    Vector3 scale;
  };
  struct Bar {
    Ref<UIImage> image;
    float amount;  // in truth
  };

  static void MoveAll();
  static void PutAllBack();

  void Begin();
  void Rest();
  void FindParts();
  void FindCards(const Object& ground, const RectTransform& walls, const RectTransform* window);
  void Move();
  void PutBack();
  void Lift(RectTransform* part, float height);
  void Resize(Object* part, float size);

  static inline std::vector<PanelParts*> moving_;

  float built_ = 0, left_ = 0;  // seconds of coming and of leaving
  bool isFound_ = false, isLeaving_ = false;
  Ref<PanelWall> wall_;
  Ref<RectTransform> golden_;
  std::vector<Ref<Object>> grounds_, cards_;
  std::vector<Bar> bars_;
  std::vector<Lifted> lifted_;
  std::vector<Resized> resized_;
};

}  // namespace casmora
