/*
 * Fits interface elements to the shape of the screen. UIButtonAdjustment shifts a button according
 * to the orientation, starting from the position that Initialize has stored; before that call its
 * updates do nothing. UIScaleAdjustment chooses one of three scales by the aspect ratio. TallRows
 * and WideColumns work out a grid's cell size again on each late update, so that its rows or
 * columns use the room there is.
 */
#include "ui/layout/UIAdjustments.h"

#include <array>

#include "core/GameConstants.h"
#include "engine/platform/Device.h"
#include "engine/render/Graphics.h"
#include "engine/ui/LayoutGroup.h"

namespace casmora {

DESCRIBE(UIButtonAdjustment) {
  Field("uITYPE", &UIButtonAdjustment::uITYPE);
  Field("adjustment", &UIButtonAdjustment::adjustment);
  Field("bottomAdjustment", &UIButtonAdjustment::bottomAdjustment);
}

DESCRIBE(UIScaleAdjustment) {
  Field("iPhoneXScale", &UIScaleAdjustment::iPhoneXScale);
  Field("iPadScale", &UIScaleAdjustment::iPadScale);
  Field("standardScale", &UIScaleAdjustment::standardScale);
  Field("testScale", &UIScaleAdjustment::testScale);
}

DESCRIBE(TallRows) {
  Field("tallest", &TallRows::tallest);
}

DESCRIBE(WideColumns) {}

namespace {

constexpr std::string_view deviceModelsWithNotch[] = {
    "iPhone10,3", "iPhone10,6", "iPhone11,8", "iPhone11,2", "iPhone11,6", "iPhone11,4", "iPhone12,1",
    "iPhone12,3", "iPhone12,5", "iPhone13,1", "iPhone13,2", "iPhone13,3", "iPhone13,4", "iPhone14,2",
    "iPhone14,3", "iPhone14,4", "iPhone14,5", "iPhone14,7", "iPhone14,8", "iPhone15,2", "iPhone15,3"};
constexpr int screenWidthsWithNotch[] = {2436, 1792, 2688, 2340, 2532, 2778, 2556, 2796};

template <typename List, typename Value>
bool Contains(const List& list, const Value& value) {
  return std::find(std::begin(list), std::end(list), value) != std::end(list);
}

// A listed model or a listed width is enough, so a device whose model is not in the list can still
// match by its width.
bool HasNotch() {
  return Contains(deviceModelsWithNotch, Device::Facts().model) ||
         Contains(screenWidthsWithNotch, Graphics::Width());
}

}  // namespace

void UIButtonAdjustment::Initialize() {
  if (initialized_) return;
  // Read before the first shift, since all later positions are counted from it. The guard above
  // keeps a second call from storing a place that is already shifted.
  startingPosition_ = RectTransform::Of(*this)->AnchoredPosition();
  AdjustUIElements();
  initialized_ = true;
}

void UIButtonAdjustment::AdjustUIElements(bool forceAdjust) {
  // Stored even if nothing is shifted, or OnUpdate would come back here on each update after a
  // turn of the device.
  currentOrientation_ = orientation;
  if (forceAdjust || HasNotch()) {
    switch (uITYPE) {
      case UITYPE::HUDLeft:
        return ToggleUIAdjustment(currentOrientation_ == Orientation::LandscapeLeft ||
                                  testFlip_ == TestFlip::Left);
      case UITYPE::HUDRight:
        return ToggleUIAdjustment(currentOrientation_ == Orientation::LandscapeRight ||
                                  testFlip_ == TestFlip::Right);
      case UITYPE::HUDBottom:
        // The bottom shift does not depend on the orientation, so it is applied once; exchange
        // returns false only the first time.
        if (!std::exchange(setup_, true)) ToggleUIAdjustment(true);
    }
  } else if (GameConstants::IsDebugBuild()) {
    log::Warning("Button adjustment skipped for Device Model: {}, Screen Width: {}", Device::Facts().model,
                 Graphics::Width());
  }
}

void UIButtonAdjustment::ToggleUIAdjustment(bool enable) {
  Vector2 shift = uITYPE == UITYPE::HUDLeft    ? Vector2{adjustment, 0}
                  : uITYPE == UITYPE::HUDRight ? Vector2{-adjustment, 0}
                                               : Vector2{0, bottomAdjustment};
  // Counted from the start each time, so shifts never add up. With a start of 50 and an adjustment
  // of 40, a left button stands at 90, a right one at 10, and both return to 50.
  RectTransform::Of(*this)->SetAnchoredPosition(startingPosition_ + (enable ? shift : Vector2()));
}

void UIButtonAdjustment::OnUpdate() {
  testFlip_ = globalTestFlip;
  bool flipped = testFlip_ != currentTestFlip_;
  if (!initialized_ || (!flipped && orientation == currentOrientation_)) return;
  // A changed test flip forces the adjustment, so it can be tried on a device without a notch; a
  // mere turn does not.
  AdjustUIElements(flipped);
  currentTestFlip_ = testFlip_;
}

void UIScaleAdjustment::OnCreate() {
  testScale = TestScale::None;
  UpdateScale();
}

void UIScaleAdjustment::OnUpdate() {
  if (testScale == TestScale::None) UpdateScale();
}

void UIScaleAdjustment::UpdateScale() {
  constexpr float kLong = 1.9f, kUsual = 1.55f;
  float aspect = Graphics::Size().x / Graphics::Size().y;
  // The widest class is tested first: 2400 by 1080 is 2.22 and takes iPhoneXScale, 1920 by 1080 is
  // 1.78 and takes standardScale, 1024 by 768 is 1.33 and takes iPadScale.
  currentNewScale_ = aspect >= kLong ? iPhoneXScale : aspect >= kUsual ? standardScale : iPadScale;
  SetScale();
}

void UIScaleAdjustment::SetScale() {
  if (GetTransform()->LocalScale().x != currentNewScale_) {
    GetTransform()->SetLocalScale(Vector3::One() * currentNewScale_);
  }
}

void TallRows::OnCreate() {
  // The cell height from the template is the lower limit, read before the late updates change it.
  lowest_ = Get<GridLayout>()->CellSize().y;
}

void TallRows::OnLateUpdate() {
  auto& grid = *Get<GridLayout>();
  // There is one gap fewer than rows, so one is taken off the padding and each row can count as
  // cell plus gap. With paddings of 10 and 10, a gap of 5 and cells of 50, three rows prefer 180,
  // and (180 − 15) / 55 gives 3.
  const float gap = grid.Spacing().y, around = grid.Padding().y + grid.Padding().w - gap;
  const float rows = (grid.GetLayoutSize(Axis::Vertical).preferred - around) / (grid.CellSize().y + gap);
  const float room = RectTransform::Of(Owner()->Parent())->Height() - around;
  // In a parent 300 high those three rows get 285 / 3 − 5 = 90 each, within the limits. Without
  // rows the size stays, which avoids a division by zero.
  if (rows > 0) grid.SetCellSize({grid.CellSize().x, std::clamp(room / rows - gap, lowest_, tallest)});
}

void WideColumns::OnLateUpdate() {
  auto& grid = *Get<GridLayout>();
  const float gap = grid.Spacing().x, around = grid.Padding().x + grid.Padding().z - gap;
  const float columns = (grid.GetLayoutSize(Axis::Horizontal).preferred - around) / (grid.CellSize().x + gap);
  // Takes the grid's own width, where TallRows takes its parent's height.
  const float room = RectTransform::Of(*this)->Width() - around;
  // No limits here: a width of 430 without padding, a gap of 10 and four columns give 440 / 4 − 10
  // = 100.
  if (columns > 0) grid.SetCellSize({room / columns - gap, grid.CellSize().y});
}

}  // namespace casmora
