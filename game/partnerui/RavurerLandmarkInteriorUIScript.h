#pragma once
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "engine/input/Gestures.h"
#include "partnershop/RavurerInteriorLocation.h"
#include "partnerui/RavurerLandmarkInteriorCameraScript.h"
#include "partnerui/RavurerLandmarkInteriorCarouselUI.h"

namespace casmora {

class RavurerInteriorOverlayCanvasUIScript;

// The partner's shop from inside: who stands where, which pieces are on display, and what a tap on them does.
class RavurerLandmarkInteriorUIScript : public Singleton<RavurerLandmarkInteriorUIScript> {
 public:
  using Location = RavurerInteriorLocation;
  using Box = RavurerLandmarkInteriorDisplayBoxUI;

  static inline Location defaultEntryLocation = Location::NONE;  // of the next visit

  void GoTo(Location location);
  void BackToNeighborhood();
  void SetupCarousels();
  void OpenDetails(const Box& box);  // the checkout, for what the partner sells
  static void ShowBalances(bool show);

  Location CurrentLocation() const { return location_; }
  RavurerLandmarkInteriorCarouselUI* CarouselAt(Location location) const;  // null where there is none
  Box* CurrentDisplayedBox() const;                                        // in front of the player, or null

  Ref<RavurerLandmarkInteriorCameraScript> MainCamera;
  Ref<RavurerLandmarkInteriorCarouselUI> OwnedProps, FutureProps, PhygitalProps;
  Ref<Box> FeaturedProp;
  Ref<Object> OpenBook, CloseBook;  // one can sign in, or has
  Ref<RavurerInteriorOverlayCanvasUIScript> overlay;

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void OnDestroy() override;

 private:
  void Arrive();
  void ShowBook();
  void OnSignedIn();
  void ShowDisplayed();
  void SetupAgain();
  std::vector<std::string> OwnedPieces() const;
  std::string TrackingName() const;

  bool MayTouch() const;
  void SimpleTap(const Gesture& gesture);
  void Drag(const Gesture& gesture);
  void SwipeEnd(const Gesture& gesture);

  Location location_ = Location::NONE;  // where the player arrived last
  std::vector<std::string> owned_;
  std::string reported_;  // the piece that was looked at last
  double touchStart_ = 0;
};

}  // namespace casmora
