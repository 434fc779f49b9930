#pragma once
#include "data/HouseData.h"
#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "selling/ui/CMAvatarMaker.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/ImageColorHelper.h"

namespace casmora {

// Hangs over a city of the map and tells what the player's house there needs. A tap leads to it.
class HouseCardUIScript : public Component {
 public:
  enum class HouseCardState { NO_HOUSE, RENO_WAIT, RENO_READY, OFFER_WAIT, OFFER_READY };

  void Setup(int cityId);
  void Refresh();  // once a second
  HouseCardState State() const { return state_; }

  Ref<Button> houseButton;
  Ref<ImageColorHelper> backgroundColor;
  Ref<UIImage> houseIcon;
  Ref<CMAvatarMaker> familyAvatar;  // who has made the first offer
  Ref<CMTextUIHelper> stateText;
  Ref<Object> glowVFX;

 private:
  void ShowNoHouse();
  void ShowRenovations();
  void ShowOffers();
  void Show(HouseCardState state, const std::string& text);
  void OnTapped() const;

  HouseCardState state_ = HouseCardState::NO_HOUSE;
  HousePtr house_;
  int cityId_ = -1;
};

}  // namespace casmora
