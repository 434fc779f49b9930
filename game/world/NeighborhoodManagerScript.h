#pragma once
#include <array>
#include <string>
#include <vector>

#include "core/Singleton.h"
#include "data/City.h"
#include "data/HouseData.h"
#include "engine/ui/Canvas.h"
#include "ui/MenuUIScript.h"
#include "ui/ParticleType.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/SoftCurrencyCollectIconScript.h"
#include "world/ForSaleSign.h"
#include "world/NeighborhoodCamera.h"
#include "world/OpenHouseUIScript.h"

namespace casmora {

class CityWelcome;
class SponsorshipUIScript;

// Runs the scene of a city: builds its map, shows which houses are for sale, and answers what the player
// taps.
class NeighborhoodManagerScript : public Singleton<NeighborhoodManagerScript>, public SceneScreen {
 public:
  using Singleton::S;

  // What the next arrival shows: earnings fly to their counter.
  static void QueuePostMiniGameUpdate() { postMiniGameUpdateRequired_ = true; }
  static void QueuePostSaleUpdate(bool capitalRestored);
  static bool PostSaleUpdateRequired() { return postSaleUpdateRequired_; }
  static inline Event<> arrived;  // the city is there and its pop-ups may be queued

  // ---- Houses
  bool RefreshAvailableHouses();  // true when new ones were drawn
  void RefreshAvailableHousesDelayed();
  // Lets the houses for sale, or the player's own one, glow for as long as it runs.
  Task ShowAvailableHouses();
  Task ShowOwnedHouses();
  void DoGoto();  // into the house whose card is open
  bool ListSelectedHouse();
  void GotoDebug(const std::string& houseTemplate);

  // ---- Taps and landmarks
  void Click(const Vector3& pos);  // pixels
  void ShowHouse();                // its card
  void OnSignTapped(int sign);     // bound in the scene
  void OnOwnedIconTapped();        // bound in the scene
  void SetupLandmarkUI(const std::string& landmarkName);
  void HideLandmarkUI(bool hide);
  void FlyToHouseLot(int lotIndex);
  void FlyToNextOpenHouse() override;
  void FlyToLandmark(LandmarkType landmark) override;
  void OnFreeGiftsButtonTapped();

  // ---- Elbow grease grows on the market
  bool IsSoftCurrencyCollectable() const;
  void GetSweat();
  void ForceGetSweat();
  void RefreshSoftCurrencyCollectors();
  Vector3 SoftCurrencyIconAnchor() const { return collectionIcon->iconBase->Position(); }

  // ---- The scene on the screen
  void HideUI(bool hide) override;
  void Cancel() override;  // closes cards and panels
  void HideHouseUI();
  bool HasOpenMenu() const override;
  void MakeRoom() override;
  void CoverWithMap(bool covered) override;
  void GotoOwned();
  void ShowLandmarkVFX(LandmarkType landmark, bool show);  // something waits there

  bool IsSetupComplete() const { return isSetupComplete_; }
  Object* MapRoot() const { return map_.Get(); }
  Object* Building(LandmarkType landmark) const;  // null when the map has none
  const std::vector<Vector3>& OpenHousePositions() const { return openHousePositions_; }
  IconUIScript* ShownOpenHouse() const;  // the sign of the one to which the camera has flown last

  Ref<NeighborhoodCamera> orbitCamera;
  Ref<Component> touch;              // the gestures
  Ref<Canvas> neighborhoodUICanvas;  // cards and panels
  Ref<Canvas> signsCanvas;           // what hangs over the city
  Ref<Object> veil;                  // below an open card
  Ref<OpenHouseUIScript> openHouseUI;
  Ref<MenuUIScript> openHouseMenu, ownedHouseUI;  // the first is the same card
  Ref<UIImage> ownedHousePhoto;
  Ref<Object> ownedHouseStars;
  Ref<SponsorshipUIScript> landmarkUI;
  Ref<MenuUIScript> capitalRestoredUI;
  Ref<CityWelcome> welcome;
  Ref<SoftCurrencyCollectIconScript> collectionIcon;
  Ref<IconUIScript> ownedHouseIcon, votingTimerIcon;
  std::vector<Ref<ForSaleSign>> openHouseSigns;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnUpdate() override;

 private:
  static constexpr const char* kCancel = "NeighborhoodManagerScript_Cancel";  // the back key's meaning

  // The city
  bool SetupNeighborhood();
  void FindLandmarks();
  void OnSecond();
  void QueueArrival();
  void QueueEarnings();
  void Welcome();
  void BringSigns();
  void UpdateHUDPostMiniGame();
  void CountEarnings();  // of the last sale, once
  void UpdateHUDPostSale();
  void ShowEarnings(LandmarkType from, ParticleType type);
  void QueueGiftProp();
  void QueueSeasonEndDialog();
  void ShowNextCity();
  void AskForRating();
  static void UpdateNewCityBadge();
  void UpdateCanvases();
  void UpdateVeil();

  // Its houses
  int NeighborhoodOf(int house) const;
  void KeepSeed(int house, const std::vector<Vector4>& earlier);
  void ShowForSale(int house, Object& lot, size_t sign);
  std::vector<Vector3> PlacesForSale() const;
  void CallToNextHouse();
  static void ShineOn(const IconUIScript* sign);
  void ShowTrees();  // on the signs of houses where one can be picked
  void ShowOwned(Object& lot);
  Vector2 OwnPlace() const;
  Object* Lot(int house) const;    // null when the map has fewer
  HousePtr PreparedHouse() const;  // for a player's first purchase, if the content has one
  HousePtr UnownedHouse(int house);
  void EnterHouse(int house);

  // Taps
  void TapSpecialStructure(const Object& building);
  void TapLandmark(const std::string& name);
  void CountLandmark();
  void OfferReminder();
  void OpenCard(int house);
  void OpenOwnCard();
  void TapLot(int house);
  void UpdateHouses();

  static inline bool postMiniGameUpdateRequired_ = false, postSaleUpdateRequired_ = false;
  static inline bool capitalRestored_ = false;  // the sale has filled up the player's capital
  bool earningsCounted_ = false;
  static inline bool seasonEndPopupShown_ = false, giftPropPopupShown_ = false;

  City currentCity_;
  std::vector<int> neighborhoodIDs_;
  Ref<Object> map_;
  std::array<Ref<Object>, static_cast<size_t>(LandmarkType::Count)> landmarks_;
  std::vector<int> houseIDs_;  // the open houses
  std::vector<Vector3> openHousePositions_;
  int showOpenHouseIndex_ = -1;
  Ref<Object> currentClickedObj_;
  std::string visitedLandmark_;
  std::vector<Ref<Object>> openHouseVFX_;
  float timer_ = 0;
  bool isSetupComplete_ = false;
  bool isHidden_ = false, isCovered_ = false;
};

}  // namespace casmora
