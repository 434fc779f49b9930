// Objects that come and go by themselves.
#pragma once
#include "core/Engine.h"
#include "engine/scene/Event.h"
#include "engine/ui/RectTransform.h"

namespace casmora {

class SelfDestruct : public Component {
 public:
  float selfDestructTime = 3;

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

// Tells the rows of a list that it was scrolled.
class UICloserScript : public Component {
 public:
  Ref<RectTransform> contentRect;
  Event<> scrolled;  // the rows hide what they explain

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  float posY_ = 0;
};

// Shows itself on Sundays at noon.
class EasterEggScript : public Component {
 public:
  void Click();

 protected:
  void OnStart() override;
};

}  // namespace casmora
