#pragma once
#include <memory>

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
// The outermost canvas of a tree covers the screen, or hangs in front of a camera. Those inside of it are parts of
// it that can be switched off, or be drawn in an order of their own.
class Canvas : public Component {
 public:
  enum class Place {
    Screen,       // over everything; the world position of an element is its screen pixel
    CameraView,   // fills the view of its camera at a distance
    World,        // stays where its transform is, seen through its camera
  };

  Canvas();
  ~Canvas() override;

  int sortingOrder = 0;          // higher ones are drawn later and get the taps first
  bool overrideSorting = false;  // a canvas inside of another one has an order of its own among all canvases
  bool takesInput = true;

  Place GetPlace() const { return place_; }
  void SetPlace(Place place);
  void SetCamera(Camera* camera, float distance = 0);  // 0 keeps the present distance
  Camera* GetCamera() const;                           // of the outermost canvas; null on the screen

  // The screen's height always counts as that of the reference resolution; its width follows.
  Vector2 ReferenceResolution() const { return reference_; }
  void SetReferenceResolution(const Vector2& resolution);
  float ScaleFactor() const;  // pixels of one unit
  Rect GetRect() const;       // in units
  RectTransform* GetRectTransform() const;

  Canvas* Outermost() const;
  int EffectiveOrder() const;  // of itself or of the canvas that it is drawn with

  // Through the camera; null when there is no such point.
  std::optional<Vector3> ScreenToWorld(Vector2 pixel) const;
  std::optional<Vector2> ScreenToLocal(Vector2 pixel) const;  // in the canvas' own space
  Ray RayThrough(Vector2 pixel) const;

  // The front-most graphic at a pixel that takes input, of all canvases; null when there is none.
  static Graphic* GraphicAt(Vector2 pixel);

  // Both also happen in each drawn frame: first what hangs in front of a camera, with that camera, then the screen.
  static void DrawWith(const Camera& camera, const Matrix& worldToClip);
  static void DrawAll();

  // As they would be drawn now, for tests and tools. In the space of the outermost canvas.
  const std::vector<QuadBatch>& Batches() const;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  friend class RectTransform;
  friend class CanvasContent;

  bool IsOutermost() const;
  bool HasOwnContent() const { return overrideSorting || IsOutermost(); }
  void Fit() const;  // to the screen or the camera's view
  void MarkStructure() const;

  Place place_ = Place::Screen;
  Ref<Camera> camera_;
  float distance_ = 100;
  Vector2 reference_{1920, 1080};
  mutable float unitsToWorld_ = 1;
  std::unique_ptr<CanvasContent> content_;
};

}  // namespace engine
