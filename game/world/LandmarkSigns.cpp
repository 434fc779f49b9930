#include "world/LandmarkSigns.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameUtility.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "engine/physics/BoxCollider.h"
#include "hub/ElbowGreaseMarket.h"
#include "hub/PlayerProgress.h"
#include "showcase/VotingManager.h"
#include "ui/Rows.h"
#include "world/FreeGifts.h"
#include "world/Landmarks.h"
#include "world/NeighborhoodManagerScript.h"

namespace casmora {

DESCRIBE(LandmarkLabel) {
  Field("IconImage", &LandmarkLabel::IconImage);
  Field("SubText", &LandmarkLabel::SubText);
}

DESCRIBE(LandmarkSigns) {
  Field("HeartLandmarkLabel", &LandmarkSigns::HeartLandmarkLabel);
  Field("RenovationStationLandmarkLabel", &LandmarkSigns::RenovationStationLandmarkLabel);
  Field("VotingBuildingLandmarkLabel", &LandmarkSigns::VotingBuildingLandmarkLabel);
  Field("MiniGameSprite", &LandmarkSigns::MiniGameSprite);
  Field("TreeSprite", &LandmarkSigns::TreeSprite);
  Field("GiftSprite", &LandmarkSigns::GiftSprite);
  Field("TimerSprite", &LandmarkSigns::TimerSprite);
}

namespace {

using Feature = GameConstants::Feature;

// Over the roof, which the box of the building reaches up to. The market stands before the city's landmark,
// so its sign hangs over the end that is farther from that, and leaves its own roof free.
void Hang(IconUIScript& sign, const Object* building, LandmarkType landmark) {
  constexpr Vector3 kBesideLandmark{7, 2.4f, 0};
  const auto* box = building ? building->Get<BoxCollider>() : nullptr;
  const Vector3 beside = landmark == LandmarkType::renovationStation ? kBesideLandmark : Vector3();
  sign.SetObj(building, beside + Vector3{0, box ? box->WorldBounds().max.y : 0, 0});
}

// As a tap on the building does.
void Open(LandmarkType landmark) {
  auto* city = NeighborhoodManagerScript::S();
  if (The<OnScreen>().inMenu) return city->Cancel();
  if (landmark == LandmarkType::renovationStation) return city->GetSweat();
  if (Landmarks::IsLandmarkUnlocked(landmark)) Landmarks::GoToLandmark(landmark);
}

}  // namespace

void LandmarkLabel::SetSubText(const std::string& text) {
  if (SubText->GetText() != text) SubText->SetText(text);
}

void LandmarkSigns::Anchor() {
  const auto* city = NeighborhoodManagerScript::S();
  if (!city || !city->IsSetupComplete()) return;
  for (const auto& [sign, landmark] : {std::pair{HeartLandmarkLabel, LandmarkType::heartsLandmark},
                                       {RenovationStationLandmarkLabel, LandmarkType::renovationStation},
                                       {VotingBuildingLandmarkLabel, LandmarkType::votingLandmark}}) {
    Hang(*sign, city->Building(landmark), landmark);
    SetTap(*sign->GetInChildren<Button>(true), [landmark = landmark] { Open(landmark); });
  }
  anchored_ = true;
}

void LandmarkSigns::OnUpdate() {
  timer_ += Clock::Delta();
  if (timer_ < 1) return;
  timer_ = 0;
  if (!anchored_) Anchor();
  if (!anchored_) return;
  HeartLandmarkLabel->SetActive(PlayerProgress::IsFeatureUnlocked(Feature::dailyGifts));
  RenovationStationLandmarkLabel->SetActive(PlayerProgress::IsFeatureUnlocked(Feature::renovationStation));
  VotingBuildingLandmarkLabel->SetActive(PlayerProgress::IsFeatureUnlocked(Feature::pollingPlace));
  RenovationStationLandmarkLabel->SetSubText(FormatNumber(The<ElbowGreaseMarket>().Waiting(), "#,##0"));
  VotingBuildingLandmarkLabel->SetSubText(
      fmt::format("{}/{}", The<VotingManager>().currentKeyCount, The<VotingManager>().maxKeyCount));
  UpdateHearts();
}

void LandmarkSigns::UpdateHearts() {
  FreeGifts gifts = FreeGifts::Now();
  bool isReady = gifts.miniGame.isReady || gifts.trees.isReady || gifts.dailyGift.isReady;
  LandmarkLabel& label = *HeartLandmarkLabel;
  label.IconImage->SetSprite(gifts.miniGame.isReady ? MiniGameSprite
                             : gifts.trees.isReady  ? TreeSprite
                             : isReady              ? GiftSprite
                                                    : TimerSprite);
  label.SetSubText(isReady ? GameText("collect") : GameUtility::FormatTime(gifts.untilNextGift));
}

}  // namespace casmora
