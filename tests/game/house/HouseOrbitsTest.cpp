/*
 * Fits camera orbits to a small house and one of its rooms and compares the resulting camera
 * positions with known coordinates. FitHouse and FitRoom take the boxes and the screen's aspect
 * ratio first; Get then yields the orbit of a view, and At gives the point on it for a bearing.
 * Bearings are in degrees.
 */
#include "house/camera/HouseOrbits.h"

#include <gtest/gtest.h>

using namespace casmora;

namespace {

constexpr float kWide = 1280 / 720.0f;

HouseBoxes Cottage() {
  return {.house = {{0, 0, 0}, {16, 3, 12}},
          .walls = {{0, 0, 0}, {16, 3, 12}},
          .roof = {{-1, 3, -1}, {17, 6, 13}},
          .foundation = {{0, -0.5f, 0}, {16, 0, 12}}};
}

void ExpectNear(const Vector3& found, const Vector3& expected) {
  EXPECT_NEAR(found.x, expected.x, 0.01f);
  EXPECT_NEAR(found.y, expected.y, 0.01f);
  EXPECT_NEAR(found.z, expected.z, 0.01f);
}

}  // namespace

TEST(HouseOrbits, TheCameraStandsWhereHouseAndRoomFillTheScreen) {
  HouseOrbits orbits;
  orbits.FitHouse(Cottage(), kWide);
  orbits.FitRoom({{0, 0, 0}, {8, 0, 6}}, 0, kWide);
  struct {
    UIState view;
    Vector3 camera;
  } const cases[] = {{UIState::Exterior, {20.929f, 5.468f, 28.393f}},
                     {UIState::Interior, {29.751f, 12.679f, 22.314f}},
                     {UIState::Interior_TopDown, {38.320f, 35.626f, 28.740f}},
                     {UIState::Room, {20.539f, 9.024f, 15.404f}}};
  for (const auto& expected : cases) {
    CameraOrbit orbit = orbits.Get(expected.view, 0, 0);
    ExpectNear(orbit.At(orbit.corner), expected.camera);
  }
  // Bearing 90 lies on the +z side: x = 8 is the middle of the 16 wide house, and z = 57 is 45
  // beyond its front at z = 12.
  ExpectNear(orbits.Get(UIState::Exterior_Eye, 0, 0).At(90), {8, 3, 57});
}

TEST(HouseOrbits, UpperFloorsAreSeenFromHigherUp) {
  HouseBoxes boxes = Cottage();
  // Two storeys of 3 each, so the orbit of the upper floor must have its origin 3 higher.
  boxes.house.max.y = 6;
  HouseOrbits orbits;
  orbits.FitHouse(boxes, kWide);
  EXPECT_NEAR(orbits.Get(UIState::Interior, 1, 0).origin.y - orbits.Get(UIState::Interior, 0, 0).origin.y, 3,
              0.001f);
}

TEST(HouseOrbits, BearingsStayReadableWhereverTheCameraLooksDown) {
  for (float bearing : {0.0f, 40.0f, 90.0f, 200.0f, 359.0f}) {
    // A camera at bearing 90 has a yaw of 270 - 90 = 180 and so looks back along -z. Pitch must
    // not disturb the result.
    for (float pitch : {0.0f, 25.0f, 42.0f})
      EXPECT_NEAR(BearingOf(Quaternion::FromEuler({pitch, 270 - bearing, 0})), bearing, 0.01f);
  }
}
