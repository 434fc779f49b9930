#pragma once
#include <string>
#include <vector>

#include "partnerui/CarouselMotion.h"
#include "partnerui/RavurerLandmarkInteriorDisplayBoxUI.h"

namespace engine {
class Camera;
}

namespace casmora {

// Walls or floors that go along with a row. They are as good as endless, because every part of them looks
// the same.
class RavurerLandmarkInteriorTileableBackgroundUI : public Component {
 public:
  float Pace = 4;  // from one part to the next
};

// A row of displays in the partner's shop. It is moved as a whole along its x, with what stands around it.
class RavurerLandmarkInteriorCarouselUI : public Component {
 public:
  void Setup(std::vector<std::string> props);
  void InitScrolling(const Camera& camera);  // the player stands before it now
  void Swipe(float pixels, float seconds);
  void TouchRelease(float pixels, float seconds);
  void ScrollTo(const RavurerLandmarkInteriorDisplayBoxUI& box);
  void TeleportToFront();
  bool IsAtFront() const { return motion_.Offset() >= 0; }
  int PropCount() const { return propCount_; }
  RavurerLandmarkInteriorDisplayBoxUI* FrontBox() const;  // null in an empty row
  void TurnLights(bool on);                               // only on what stands in front

  Event<> stopped;  // at another display, perhaps

  int maxItemCount = -1;                                                     // any number
  std::vector<Ref<RavurerLandmarkInteriorDisplayBoxUI>> propDisplayBoxList;  // at least two
  std::vector<Ref<Transform>> MovingBackgroundObjects;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void Place();

  CarouselMotion motion_;
  float spacing_ = 1, unitsPerPixel_ = 0;
  int propCount_ = 0;
  Vector3 start_;
  std::vector<Vector3> backgroundStarts_;
};

}  // namespace casmora
