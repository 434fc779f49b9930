#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/DropDown.h"
#include "squads/GuildData.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"

namespace casmora {

// The player tells what is wrong with a squad.
class GuildReportUIScript : public MenuUIScript {
 public:
  static void Open(const GuildData& guildData);
  void ReportGuild();  // bound in the template

  Ref<CMTextUIHelper> reportText;
  Ref<DropDown> reportGuildReasonDropdown;
  Ref<Button> reportButton;

 private:
  std::string guildId_;
};

}  // namespace casmora
