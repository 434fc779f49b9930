#include "partnerui/PropClaimPanel.h"

#include "core/GameConstants.h"
#include "core/GameTextManager.h"
#include "core/The.h"
#include "engine/assets/Assets.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "progression/RewardDescription.h"

namespace casmora {

DESCRIBE(PropClaimPanel) {
  Field("descriptionText", &PropClaimPanel::descriptionText);
  Field("whereText", &PropClaimPanel::whereText);
  Field("propIcon", &PropClaimPanel::propIcon);
  Field("whereIcon", &PropClaimPanel::whereIcon);
}

void PropClaimPanel::Show(const std::string& propId) {
  struct Words {
    const char *body, *where, *icon;
  };
  constexpr Words kInterior = {"prop_claim_interior_body", "prop_claim_interior_body2",
                               "UI/Sprites/Misc/icon_staging"};
  constexpr Words kExterior = {"prop_successful_claim_body", "prop_claim_exterior_body2",
                               "UI/Sprites/Misc/icon_props"};
  const bool isInterior = The<AssetManager>().GetMetaDataPropByPropId(ToLower(propId)) != nullptr;
  const Words& words = isInterior ? kInterior : kExterior;
  descriptionText->SetText(GameText(words.body));
  whereText->SetText(GameText(words.where));
  propIcon->SetSprite(GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", propId}}}));
  whereIcon->SetSprite(Assets::FindSprite(words.icon));
  AudioManager::Play(AudioManager::UISoundType::FANFARE_GENERIC_01);
}

}  // namespace casmora
