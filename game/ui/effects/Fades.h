// Components that make pictures come, breathe and glow.
#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/render/Renderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// Fades all images of its object in.
class FadeUIScript : public Component {
 public:
  void Fade() { StartTask(Animate()); }

  float speed = 2;  // alpha a second

 protected:
  void OnStart() override;

 private:
  Task Animate();
  std::vector<Ref<UIImage>> images_;
};

// Breathes between two alphas.
class LoopFade : public Component {
 public:
  Ref<CanvasGroup> targetCanvasGroup;  // its own without another one
  float alphaMin = 0, alphaMax = 1;
  float duration = 1;

 protected:
  void OnUpdate() override;

 private:
  float timer_ = 0;
  bool increasing_ = true;
};

// Lets a mesh pulse.
class HighlightScript : public Component {
 public:
  Color baseColor{1, 0.92156863f, 0.015686275f, 1};

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  Ref<Renderer> renderer_;
};

}  // namespace casmora
