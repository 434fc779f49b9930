#pragma once
#include <functional>
#include <vector>

#include "engine/render/Texture.h"
#include "engine/render/View.h"
#include "engine/scene/Component.h"

namespace engine {

// Looks along its object's forward axis. Enabled cameras draw every frame; a disabled one still projects, and
// draws on request.
class Camera : public Component {
 public:
  static Camera* Main();                  // the first enabled one that is marked main; may be null
  static std::vector<Camera*> Enabled();  // in drawing order

  float fieldOfView = 60;  // vertical, degrees
  bool orthographic = false;
  float orthographicSize = 5;  // half the height, in units
  float nearPlane = 0.3f, farPlane = 1000;
  Color background{0.749f, 0.890f, 0.949f, 1};  // alpha 0: the picture stays transparent where nothing is
  bool clears = true;                           // off: draws over what earlier cameras left
  Rect viewport{0, 0, 1, 1};  // of the screen or target; what hangs over its edge is cut and gives the aspect
  bool fillsSides = false;    // also draws what lies to the left and right of its viewport
  uint32_t layers = ~0u;      // one bit for each layer that it draws
  int order = 0;              // higher ones draw later
  bool isMain = false;
  bool antialiased = true;
  float blur = 0;      // 0..1: how soft the finished picture becomes, behind menus
  float vignette = 0;  // 0..1: how dark its corners become
  float creases = 0;   // 0..1: how dark it is where things meet
  float focus = 0;     // the distance at which all is sharp; 0: it is everywhere
  float sharp = 10;    // so far before and behind that, too
  TexturePtr target;   // null: the screen

  View GetView() const;
  View DrawnView() const;  // with its sides
  Rect PixelRect() const { return GetView().pixels; }
  float Aspect() const { return GetView().Aspect(); }

  // Screen points are pixels from the lower left corner; viewport points run 0..1 over the visible part.
  Seen WorldToScreen(const Vector3& point) const { return GetView().ToScreen(point); }
  Seen WorldToViewport(const Vector3& point) const { return GetView().ToViewport(point); }
  Vector3 ScreenToWorld(Vector2 point, float depth) const { return GetView().ToWorld(point, depth); }
  Ray ScreenToRay(Vector2 point) const { return GetView().RayThrough(point); }

  // Of any size, whatever its target, and always sharp; blank without graphics.
  Image TakePicture(int width, int height);

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  Vector2 CanvasSize() const;  // of the target or screen, in pixels
};

// Draws more into a camera's picture after the scene, in its view: a canvas that hangs in front of it.
class CameraPainter {
 public:
  CameraPainter(std::function<void(const Camera&, const Matrix& worldToClip)> paint);
};

}  // namespace engine
