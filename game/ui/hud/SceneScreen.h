#pragma once
#include <functional>

namespace casmora {

enum class LandmarkType { renovationStation, heartsLandmark, votingLandmark, guildLandmark, Count, none };

// What a scene shows of its own below the HUD, and how the HUD asks it to make room. The components that run
// the neighbourhood and the house implement it.
class SceneScreen {
 public:
  static SceneScreen* S();     // null in all other scenes
  static void ReturnToIdle();  // Cancel, if there is one

  virtual ~SceneScreen() = default;

  virtual void HideUI(bool hide) = 0;           // its buttons, cards and signs
  virtual void Cancel() = 0;                    // closes its menus
  virtual bool HasOpenMenu() const = 0;         // hints wait then, and the HUD's left buttons are away
  virtual void CoverWithMap(bool covered) = 0;  // no gestures, no signs over houses

  virtual void MakeRoom() {}                              // cards that would lie over a menu of the HUD go
  virtual std::function<void()> WayBack() { return {}; }  // opens its menu again as it is now

  // Only in the neighbourhood
  virtual void FlyToNextOpenHouse() {}
  virtual void FlyToLandmark(LandmarkType) {}  // none: to a sight of the city

  // Only in a house
  virtual bool IsReady() const { return true; }        // it is built, and the camera rests
  virtual void GoToRoom(int /*room*/, int /*set*/) {}  // without a room to the front of the house
  virtual void ShowRenovationChoice(int /*type*/, bool /*isStaging*/) {}  // in the room where he arrives
  virtual void ShowOffers() {}
  virtual void ShowListing() {}                                     // puts the house on the market
  virtual void ShowRenovationRush(int /*slot*/) {}                  // how to end that contractor's job early
  virtual void RushByVideo(int slot) { ShowRenovationRush(slot); }  // plays the advert for it at once
};

}  // namespace casmora
