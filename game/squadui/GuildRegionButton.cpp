/*
 * Holds a chosen region and shows its flag, or a text when there is none. A tap opens the menu's
 * region picker with the current region, and its answer comes back through UpdateGuildRegion.
 */
#include "squadui/GuildRegionButton.h"

#include "core/Engine.h"
#include "core/WhileAlive.h"
#include "squadui/GuildCard.h"
#include "squadui/GuildMenuUIScript.h"
#include "squadui/GuildPictures.h"

namespace casmora {

DESCRIBE(GuildRegionButton) {
  Field("regionButtonText", &GuildRegionButton::regionButtonText);
  Field("regionButtonImage", &GuildRegionButton::regionButtonImage);
  Action("OnRegionButtonTapped", &GuildRegionButton::OnRegionButtonTapped);
}

void GuildRegionButton::UpdateGuildRegion(const std::string& region) {
  // Kept even if no flag is found, so Region still returns what was set.
  selectedRegion_ = region;
  const SpritePtr flag = FlagOf(region);
  regionButtonText->SetActive(!flag);
  regionButtonImage->SetActive(flag != nullptr);
  regionButtonImage->SetSprite(flag);
}

void GuildRegionButton::OnRegionButtonTapped() {
  const auto& picker = GuildMenuUIScript::S()->guildRegionUI;
  picker.SetActive(true);
  // The picker belongs to the menu and may outlast this button, hence WhileAlive.
  picker->Setup(selectedRegion_, WhileAlive(this, [this](const std::string& region) {
                  UpdateGuildRegion(region);
                  GuildMenuUIScript::S()->guildRegionUI.SetActive(false);
                }));
}

}  // namespace casmora
