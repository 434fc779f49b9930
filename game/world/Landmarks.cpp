#include "world/Landmarks.h"

#include "core/GameConstants.h"
#include "engine/assets/Assets.h"
#include "hub/PlayerProgress.h"
#include "ui/ButtonSounds.h"
#include "ui/hud/Menus.h"

namespace casmora::Landmarks {
namespace {

using Feature = GameConstants::Feature;

struct Entry {
  HudMenu menu;
  std::optional<Feature> feature;
  const char* icon;
};

const Entry& Of(LandmarkType landmark) {
  static const Entry entries[kCount] = {
      {HudMenu::TechTree, Feature::renovationStation, "UI/Sprites/Store Icons/icon_tears02"},
      {HudMenu::FreeGifts, Feature::dailyGifts, "UI/Sprites/Store Icons/icon_heart"},
      {HudMenu::VotingSubmitted, Feature::pollingPlace, "UI/Sprites/Voting/icon_key"},
      {HudMenu::Guild, std::nullopt, "UI/Sprites/HUD/squads"},
  };
  return entries[static_cast<size_t>(landmark)];
}

}  // namespace

HudMenu MenuOf(LandmarkType landmark) {
  return Of(landmark).menu;
}

SpritePtr IconOf(LandmarkType landmark) {
  return Assets::Resources().FindSprite(Of(landmark).icon);
}

bool IsLandmarkUnlocked(LandmarkType landmark) {
  const auto& feature = Of(landmark).feature;
  return Hud::Exists(MenuOf(landmark)) && (!feature || PlayerProgress::IsFeatureUnlocked(*feature));
}

void GoToLandmark(LandmarkType landmark) {
  PlaySound_Select();
  Hud::Cancel();
  if (SceneScreen* scene = SceneScreen::S()) {
    scene->Cancel();
    scene->FlyToLandmark(landmark);
  }
  Hud::Toggle(MenuOf(landmark), true);
}

}  // namespace casmora::Landmarks
