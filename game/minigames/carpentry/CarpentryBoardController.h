#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// A board: it comes on a crane, falls, is cut, and stays or tumbles away. Its place is its middle, in units
// of the building site.
class CarpentryBoardController : public Component {
 public:
  static constexpr float kHeight = 64;  // of its front, by which boards lie on each other

  enum class CraneLight { Green, Yellow, Red };

  void Place(Vector2 at, float width, const std::string& material);
  void SetCenter(float x);
  float Center() const;
  float Width() const;
  const std::string& Material() const { return material_; }

  void ShowCrane();
  void SetCraneLight(CraneLight light);
  void MoveCraneAway(float direction);

  Task Fall(float height);  // until it lies there
  void CutTo(float center, float width);
  void DropBoard(float push);  // past everything, and out of the game
  void ShowPerfectLanding();
  void Blink();  // and is gone

  Ref<UIImage> wood;  // its front, top and left end
  Ref<Object> perfectVFX;
  Ref<RectTransform> shade;  // on the board below
  Ref<Object> crane;
  Ref<RectTransform> craneBar, leftClaw, rightClaw;
  Ref<UIImage> craneLamp;

 protected:
  void OnUpdate() override;

 private:
  Task FlyAway(Ref<RectTransform> leaving, float direction);
  Task ShowOutline();
  Task DoBlink();

  std::string material_;
  Vector2 velocity_;
  float spin_ = 0;
  bool isFalling_ = false;
};

}  // namespace casmora
