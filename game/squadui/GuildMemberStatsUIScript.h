#pragma once
#include <string>

#include "squads/GuildData.h"
#include "squadui/GuildScreen.h"
#include "squadui/Listening.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// What one member has reached, as the server knows it now.
class GuildMemberStatsUIScript : public GuildScreen {
 public:
  void Setup(const GuildMemberData& member);

  Ref<AvatarSelectButtonUIScript> avatarImage;
  Ref<CMRichTextUIHelper> usernameText;
  Ref<CMTextUIHelper> roleText, statusText;
  Ref<Object> playerStatsParent, loadingIcon;
  Ref<CMTextUIHelper> cityText, standingText, cloutText, capitalText;
  Ref<UIImage> standingImage;
  Ref<Object> cloutRow, capitalRow;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowPlayerStats(const JSONObject& stats);
  void OnGuildMemberChanged(const GuildMemberData& member);

  Listening listening_;
  std::string playerCode_;
  int request_ = 0;  // the answer to an earlier one comes too late
};

}  // namespace casmora
