#pragma once
#include <vector>

#include "core/Engine.h"
#include "engine/input/Gestures.h"
#include "engine/physics/Body2D.h"
#include "engine/render/Camera.h"
#include "engine/ui/RecyclingList.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Everything that screens are made of, page by page: build/casmora --scene Gallery.
class Gallery : public Component {
 public:
  void Next() { Show(page_ + 1); }
  void Back() { Show(page_ - 1); }
  void Show(int page);

  Ref<Object> pages;
  Ref<CMTextUIHelper> title;
  Ref<RecyclingList> rows;  // ten thousand

 protected:
  void OnStart() override;

 private:
  int page_ = 0;
};

// A furnished room. Dragging turns it, the wheel comes nearer, a tap makes a piece of furniture glow.
class GalleryRoom : public Component {
 public:
  Ref<Camera> camera;
  std::string furniture;  // a template of the content
  Vector2 size{6, 6};

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  void Build();
  void Tap(Vector2 pixel);

  Ref<Object> room_, glowing_;
  std::vector<std::pair<Ref<Object>, Vector3>> walls_;  // with the way that they look
  float turn_ = 205, tilt_ = 38, distance_ = 13;
};

// Boxes that fall, push each other and come to rest.
class GalleryBodies : public Component {
 public:
  void Drop();

  Ref<Camera> camera;
  Ref<Object> world;  // where they are, with a ground
  Ref<Object> box;    // copied
  int count = 14;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  std::vector<Ref<Object>> boxes_;
};

}  // namespace casmora
