#pragma once
#include <memory>
#include <optional>

#include "engine/base/Math.h"
#include "engine/render/Quads.h"
#include "engine/scene/Component.h"

namespace engine {

class Camera;
class CanvasContent;
class Graphic;
class RectTransform;
struct Ray;

// Draws the UI below it. Switched off it is not drawn and takes no input, but all code below it goes on.
//
// The outermost canvas of a tree covers the screen, or hangs in front of a camera. Those inside of it are
// parts of it that can be switched off, or be drawn in an order of their own.
class Canvas : public Component {
 public:
  enum class Place {
    Screen,      // over everything; the world position of an element is its screen pixel
    CameraView,  // fills the view of its camera at a distance
    World,       // stays where its transform is, seen through its camera
  };

  Canvas();
  ~Canvas() override;

  int sortingOrder = 0;          // higher ones are drawn later and get the taps first
  bool overrideSorting = false;  // a canvas inside of another one has an order of its own among all canvases
  bool takesInput = true;

  Place GetPlace() const { return place_; }
  void SetPlace(Place place);
  // That of the outermost canvas: the main one unless another is set. Null on the screen.
  Camera* GetCamera() const;
  const Ref<Camera>& OwnCamera() const { return camera_; }
  void SetCamera(Ref<Camera> camera);
  float Distance() const { return distance_; }
  void SetDistance(float distance);

  // The screen's height always counts as that of the reference resolution; its width follows.
  Vector2 ReferenceResolution() const { return reference_; }
  void SetReferenceResolution(const Vector2& resolution);
  float ScaleFactor() const;  // pixels of one unit
  Rect GetRect() const;       // in units
  RectTransform* GetRectTransform() const;

  Canvas* Outermost() const;
  int EffectiveOrder() const;  // of itself or of the canvas that it is drawn with

  // Where a pixel lies on the canvas, seen through its camera; null when it lies nowhere.
  std::optional<Vector3> ScreenToWorld(Vector2 pixel) const;
  std::optional<Vector2> ScreenToLocal(Vector2 pixel) const;  // in the canvas' own space
  std::optional<Vector2> ScreenToLocal(Vector2 pixel, const RectTransform& element) const;
  Ray RayThrough(Vector2 pixel) const;

  // The front-most graphic at a pixel that takes input, of all canvases; null when there is none.
  static Graphic* GraphicAt(Vector2 pixel);

  // Both are part of each drawn frame: what is seen through a camera with that camera, the screen at the end.
  static void DrawWith(const Camera& camera, const Matrix& worldToClip);
  static void DrawAll();

  void MarkStructure();  // what is below it, or how it is drawn, has changed

  // What is drawn of it and of the canvases without an order of their own, in the outermost canvas' space.
  const std::vector<QuadBatch>& Batches() const;

 protected:
  void OnCreate() override { Fit(); }
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class RectTransform;
  friend struct CanvasHooks;

  static std::vector<Canvas*> Shown();  // those with an order, from back to front
  static void FitAll();
  bool IsOutermost() const { return Outermost() == this; }
  Canvas* Above() const;
  bool ComesBefore(const Canvas& other) const;
  void Fit();  // to the screen or the camera's view

  Place place_ = Place::Screen;
  Ref<Camera> camera_;
  float distance_ = 100;
  Vector2 reference_{1920, 1080};
  bool orderedBefore_ = false;
  std::unique_ptr<CanvasContent> content_;
};

}  // namespace engine
