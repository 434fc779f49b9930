#pragma once
#include "data/HouseData.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// A house with three stars is in blitz mode: its jobs are quick and cheap. This tells what the player saves.
class BlitzActivationUI : public MenuUIScript {
 public:
  // Once for each house that he owns, as soon as the player is in it and the screen is free.
  static void Offer(const HousePtr& house);

  Ref<CMTextUIHelper> ElbowGreaseCostModifierText, TimeCostModifierText, HeartsCostText;
  Ref<Object> Group1, Group2, Group3;  // what they stand on

 protected:
  void OnShow() override;
};

// Shows its content in such a house: a reminder beside the choice of what to renovate, or what is due now.
class BlitzPersistent : public Component {
 public:
  Ref<Object> Content;

 protected:
  void OnCreate() override;
  void OnEnable() override { Setup(); }

 private:
  void Setup();
};

}  // namespace casmora
