#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/ui/Button.h"
#include "engine/ui/DropDown.h"
#include "engine/ui/InputField.h"
#include "squads/GuildData.h"
#include "squadui/GuildRegionButton.h"
#include "squadui/GuildScreen.h"

namespace casmora {

// Whom a squad takes, where it is at home, and what it says of itself.
class GuildRecruitmentSettingsUIScript : public GuildScreen {
 public:
  using GuildSettingsConfirmCallback = std::function<void(
      GuildData::RecruitmentType recruitmentType, int houseLvlMinimum, int tasteMakerRankMinimum,
      const std::string& region, const std::string& guildDescription)>;

  void Setup(const GuildData& guildData, GuildSettingsConfirmCallback confirm, Callback back = {});
  void Tell(const GuildSettingsConfirmCallback& listener) const;  // what stands there now

  // Bound in the template
  void OnGuildDescriptionEdit();
  void OnConfirmButtonTapped();

  Ref<DropDown> recruitmentTypeDropdown, requiredCityDropdown, requiredStandingDropdown;
  Ref<InputField> descriptionInputField;
  Ref<GuildRegionButton> regionButton;
  Ref<Button> guildRecruitmentSettingsConfirmButton;
  std::vector<int> reputationThresholds{0, 5, 10, 15, 20};  // ranks that can be asked for, rising

 protected:
  void OnCreate() override;

 private:
  GuildSettingsConfirmCallback confirm_;
};

}  // namespace casmora
