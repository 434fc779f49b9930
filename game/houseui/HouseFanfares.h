#pragma once
#include <optional>

#include "core/Engine.h"
#include "engine/ui/UIImage.h"
#include "house/NewOwners.h"
#include "houseui/SaleResult.h"
#include "selling/ui/CMAvatarMaker.h"
#include "ui/effects/UIParticleSystem.h"

namespace casmora {

enum class HouseFanfare {
  HouseBought,
  HouseListed,
  BiddingWarStarted,
  HouseSoldWithBiddingWar,
  HouseSoldWithoutBiddingWar,
};

// Celebrates what happens to the house. It goes by itself; buttons and HUD make room meanwhile.
class HouseFanfares : public Component {
 public:
  void Show(HouseFanfare fanfare);
  void ShowWar(const std::vector<OfferPtr>& offers);
  void ShowSale(const SoldHouse& sale);
  Event<HouseFanfare> ended;

  // Called by the clips. What follows comes when the card has gone.
  void GoOutside();
  void Finish();
  void Hide();

  Ref<CMTextUIHelper> titleText, bodyText;
  Ref<UIImage> roof, icon;
  std::vector<Ref<Object>> cheers;  // not after a loss
  std::vector<Ref<CMAvatarMaker>> bidders;
  std::vector<Ref<CMTextUIHelper>> prices;  // theirs
  Ref<SaleResult> sale;
  Ref<UIParticleSystem> coins;                  // from behind the sum
  Ref<RectTransform> sack;                      // of the player
  Ref<RectTransform> door;                      // to which the key flies
  float admires = 0, lights = 0, goesHome = 0;  // the house, its windows and its key; moved by the clips
  float opens = 0;                              // its front door
  Ref<RectTransform> hand;                      // of whoever buys it, which gets the key
  float joy = 0;                                // theirs
  float nears = 0;                              // the share of the way to the front door that one goes
  float returns = 0;                            // to how the house stood before, from wherever it is

 protected:
  void OnEnable() override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  static void LightWindows(bool areLit);
  static Object* FrontDoor();
  void GoNearer(float seconds);
  void OpenDoor(float share);
  static void ComeNear(const Vector3& place, float share);
  Vector2 OnScreen(const Vector3& point) const;  // from its middle
  void OnBackKey();
  void LeaveDusk(HouseFanfare fanfare);
  void End();

  float admired_ = 0;
  float neared_ = 0, goes_ = 0;  // goes_ runs ahead of it, so that both ends are gentle
  Ref<NewOwners> owners_;
  Ref<Object> doorLight_;
  std::optional<HouseFanfare> shown_;  // until it begins to leave
};

}  // namespace casmora
