/*
 * Fills a row of display boxes with pieces and slides it sideways. Setup assigns the pieces and
 * goes back to the front. CarouselMotion turns drags, releases and jumps into an offset, which
 * OnUpdate advances and Place applies to the row and its background. InitScrolling has to run
 * before swipes have an effect, because it finds how far a pixel moves the row.
 */
#include "partnerui/RavurerLandmarkInteriorCarouselUI.h"

#include <cmath>

#include "engine/render/Camera.h"

namespace casmora {

using Carousel = RavurerLandmarkInteriorCarouselUI;

DESCRIBE(RavurerLandmarkInteriorTileableBackgroundUI) {
  Field("Pace", &RavurerLandmarkInteriorTileableBackgroundUI::Pace);
}

DESCRIBE(RavurerLandmarkInteriorCarouselUI) {
  Field("maxItemCount", &Carousel::maxItemCount);
  Field("propDisplayBoxList", &Carousel::propDisplayBoxList);
  Field("MovingBackgroundObjects", &Carousel::MovingBackgroundObjects);
}

void Carousel::OnCreate() {
  auto placeOf = [this](size_t box) { return propDisplayBoxList.at(box)->GetTransform()->LocalPosition().x; };
  // The distance of the first two boxes is the measure for the whole row, including boxes added
  // later, so all must be evenly spaced.
  spacing_ = placeOf(1) - placeOf(0);
  start_ = GetTransform()->LocalPosition();
  for (const auto& object : MovingBackgroundObjects) backgroundStarts_.push_back(object->LocalPosition());
}

void Carousel::Setup(std::vector<std::string> props) {
  if (maxItemCount >= 0 && props.size() > static_cast<size_t>(maxItemCount))
    props.resize(static_cast<size_t>(maxItemCount));
  // The list grows but never shrinks. Each copy goes one spacing after the last: with boxes at 0
  // and 4, the third stands at 8.
  while (propDisplayBoxList.size() < props.size()) {
    const auto& last = propDisplayBoxList.back();
    Object* box = Instantiate(*last->Owner(), last->Owner()->Parent());
    box->GetTransform()->SetLocalPosition(last->GetTransform()->LocalPosition() + Vector3(spacing_, 0));
    propDisplayBoxList.emplace_back(box->Get<RavurerLandmarkInteriorDisplayBoxUI>());
  }
  // What has no model leaves no gap.
  size_t filled = 0;
  // A box whose PropID stays empty is used again for the next piece. If the second of three ids
  // has no model, the first and third fill boxes 0 and 1 and the count is 2.
  for (const std::string& prop : props) {
    auto& box = *propDisplayBoxList[filled];
    box.AssignProp(prop);
    if (!box.PropID().empty()) ++filled;
  }
  for (size_t i = filled; i < propDisplayBoxList.size(); ++i) propDisplayBoxList[i]->AssignProp("");
  propCount_ = static_cast<int>(filled);
  TeleportToFront();
}

void Carousel::InitScrolling(const Camera& camera) {
  motion_.Stop();
  auto seen = [&](size_t box) {
    return camera.WorldToScreen(propDisplayBoxList[box]->GetTransform()->Position()).point.x;
  };
  // This is measured as the camera sees the row now, so it has to stand at its place already. A
  // spacing of 4 units seen as 200 pixels gives 0.02 units per pixel, and 0 pixels makes swipes do
  // nothing.
  const float pixels = std::abs(seen(1) - seen(0));
  unitsPerPixel_ = pixels > 0 ? spacing_ / pixels : 0;
}

void Carousel::Swipe(float pixels, float seconds) {
  motion_.Drag(pixels * unitsPerPixel_, seconds);
}

void Carousel::TouchRelease(float pixels, float seconds) {
  motion_.Release(pixels * unitsPerPixel_, seconds);
}

void Carousel::ScrollTo(const RavurerLandmarkInteriorDisplayBoxUI& box) {
  // The box must belong to this row, since the place where the search ends is taken as its index.
  const auto found =
      std::ranges::find(propDisplayBoxList, &box, &Ref<RavurerLandmarkInteriorDisplayBoxUI>::Get);
  motion_.GoTo(static_cast<int>(found - propDisplayBoxList.begin()));
}

void Carousel::TeleportToFront() {
  // The motion is made anew because the number of pieces may have changed. OnUpdate places the row
  // only when the offset changes in a step, so Place is called here at once.
  motion_ = CarouselMotion(spacing_, propCount_);
  Place();
}

RavurerLandmarkInteriorDisplayBoxUI* Carousel::FrontBox() const {
  return propCount_ > 0 ? propDisplayBoxList[static_cast<size_t>(motion_.Front())].Get() : nullptr;
}

void Carousel::TurnLights(bool on) {
  for (const auto& box : propDisplayBoxList) box->TurnLight(on && box == FrontBox());
}

void Carousel::OnUpdate() {
  const float before = motion_.Offset();
  const bool hasStopped = motion_.Step(Clock::Delta());
  // The row is placed before stopped is raised, so that listeners find it where it came to rest.
  if (motion_.Offset() != before) Place();
  if (hasStopped) stopped.Raise();
}

void Carousel::Place() {
  const float offset = motion_.Offset();
  GetTransform()->SetLocalPosition(start_ + Vector3(offset, 0));
  for (size_t i = 0; i < MovingBackgroundObjects.size(); ++i) {
    const auto& object = MovingBackgroundObjects[i];
    const auto* tiles = object->Get<RavurerLandmarkInteriorTileableBackgroundUI>();
    // Tiled objects move by the remainder alone, less than one Pace, which looks the same as the
    // full way. With a Pace of 4 an offset of -9.5 becomes -1.5.
    object->SetLocalPosition(backgroundStarts_[i] +
                             Vector3(tiles ? std::fmod(offset, tiles->Pace) : offset, 0));
  }
}

}  // namespace casmora
