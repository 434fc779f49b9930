/*
 * Moves the camera between the fixed views of the shop and fits its field of view to the screen.
 * Flights and fades run as tasks over many frames, and FlyTo refuses a call while either is
 * running. Only SetCameraPosition changes location_, so during a flight CurrentLocation still
 * names the place that was left.
 */
#include "partnerui/RavurerLandmarkInteriorCameraScript.h"

#include <numbers>

#include "engine/base/Curve.h"
#include "engine/render/Camera.h"

namespace casmora {

using Eye = RavurerLandmarkInteriorCameraScript;
using Location = RavurerInteriorLocation;

DESCRIBE(RavurerLandmarkInteriorCameraScript) {
  Field("LobbyViewTransform", &Eye::LobbyViewTransform);
  Field("DecorViewTransform", &Eye::DecorViewTransform);
  Field("OwnedPropsViewTransform", &Eye::OwnedPropsViewTransform);
  Field("FuturePropsViewTransform", &Eye::FuturePropsViewTransform);
  Field("PhygitalPropsViewTransform", &Eye::PhygitalPropsViewTransform);
  Field("TintCanvas", &Eye::TintCanvas);
  Field("baseViewAngle2", &Eye::baseViewAngle2);
}

namespace {

// Between the featured piece and another place. The way back is the same.
struct Flight {
  float seconds, bulge;  // sideways, as a share of the way
};

Flight FlightTo(Location end) {
  switch (end) {
    case Location::LOBBY:
      return {1.2f, 0.1f};
    case Location::OWNED_PROPS:
      return {1, -0.1f};
    case Location::PHYGITAL_PROPS:
      return {2.6f, 0};
    default:
      return {0.5f, 0};
  }
}

}  // namespace

float Eye::FieldOfView(float wide, float narrow, float aspect) {
  constexpr float kWide = 2.165f, kNarrow = 1.33f;
  return wide + (aspect - kWide) * (narrow - wide) / (kNarrow - kWide);
}

void Eye::OnCreate() {
  // Kept before OnUpdate first overwrites the camera's value. Starting from the adjusted angle
  // instead would change it further in every frame.
  wideView_ = Get<Camera>()->fieldOfView;
}

void Eye::OnUpdate() {
  auto& camera = *Get<Camera>();
  camera.fieldOfView = FieldOfView(wideView_, baseViewAngle2, camera.Aspect());
}

const Transform& Eye::ViewFrom(Location location) const {
  switch (location) {
    case Location::DECOR:
      return *DecorViewTransform;
    case Location::OWNED_PROPS:
      return *OwnedPropsViewTransform;
    case Location::FUTURE_PROPS:
      return *FuturePropsViewTransform;
    case Location::PHYGITAL_PROPS:
      return *PhygitalPropsViewTransform;
    default:
      return *LobbyViewTransform;
  }
}

void Eye::SetCameraPosition(Location location) {
  // NONE has no view of its own, so it becomes the lobby and location_ never goes back to NONE.
  location_ = location == Location::NONE ? Location::LOBBY : location;
  const Transform& view = ViewFrom(location_);
  GetTransform()->SetPosition(view.Position());
  GetTransform()->SetRotation(view.Rotation());
}

void Eye::FlyTo(Location destination, Callback arrived) {
  // A refused call is dropped, not queued, and its arrived callback never runs.
  if (!IsBusy()) flight_ = StartTask(Fly(destination, std::move(arrived)));
}

Task Eye::Fly(Location destination, Callback arrived) {
  // A flight to DECOR takes the values of the place it leaves, so lobby to DECOR lasts 1.2 seconds
  // just as DECOR to lobby does.
  const Flight flight = FlightTo(destination == Location::DECOR ? location_ : destination);
  const auto from = GetTransform()->WorldPlace(), to = ViewFrom(destination).WorldPlace();
  // The bulge grows with the distance: a way of 5 units with a share of 0.1 swings out by 0.5
  // along the world's x.
  const float bulge = (to.position - from.position).Length() * flight.bulge;
  for (float time = Clock::Delta(); time <= flight.seconds; time += Clock::Delta()) {
    const float way = Ease(Easing::InOut, time / flight.seconds);
    // The sine is 0 at both ends and 1 in the middle, so the detour doesn't shift the start or the
    // landing.
    const Vector3 aside(std::sin(way * std::numbers::pi_v<float>) * bulge, 0, 0);
    GetTransform()->SetPosition(Lerp(from.position, to.position, way) + aside);
    GetTransform()->SetRotation(Lerp(from.rotation, to.rotation, way));
    co_await NextFrame();
  }
  // The loop ends short of the exact view, so the camera is set onto it here. This comes before
  // arrived, so that the callback finds the new CurrentLocation.
  SetCameraPosition(destination);
  arrived();
}

void Eye::FadeInAndOutWithActionInBackground(Callback action) {
  if (!fade_.IsRunning()) fade_ = StartTask(Fade(std::move(action)));
}

Task Eye::Fade(Callback action) {
  constexpr float kSeconds = 0.33f;
  TintCanvas->SetActive(true);
  for (float time = 0; time < kSeconds; time += Clock::Delta()) {
    TintCanvas->SetColor({0, 0, 0, time / kSeconds});
    co_await NextFrame();
  }
  // The last step of the loop may be a little below full black. The action has to run behind a
  // full cover, or the player would see the change.
  TintCanvas->SetColor({0, 0, 0, 1});
  action();
  for (float time = 0; time < kSeconds; time += Clock::Delta()) {
    TintCanvas->SetColor({0, 0, 0, 1 - time / kSeconds});
    co_await NextFrame();
  }
  TintCanvas->SetActive(false);
}

}  // namespace casmora
