// Objects that come and go by themselves.
#pragma once
#include "engine/ui/RectTransform.h"

namespace casmora {

using namespace engine;

class SelfDestruct : public Component {
 public:
  float selfDestructTime = 3;

 protected:
  void OnEnable() override;
  void OnDisable() override;
};

// Closes the explanations of missions when their list is scrolled.
class UICloserScript : public Component {
 public:
  Ref<RectTransform> contentRect;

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
