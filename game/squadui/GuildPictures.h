/*
 * Declares a picture picker with the shared choosing logic in a base class, and two screens that
 * open it with guild insignias or with world flags. The base Setup is protected, so callers go
 * through the typed Setup of a derived screen.
 */
#pragma once
#include <functional>
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "hub/Pictures.h"
#include "squads/GuildData.h"
#include "squadui/GuildScreen.h"
#include "ui/CMRichTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/widgets/AvatarSelectButtonUIScript.h"

namespace casmora {

// One of many pictures is chosen by its name.
class GuildPictures : public GuildScreen {
 public:
  using ConfirmCallback = std::function<void(const std::string& picture)>;

  void OnConfirmButtonTapped();  // bound in the template

  Ref<UIImage> chosenImage;
  Ref<Button> confirmButton;
  Rows<AvatarSelectButtonUIScript> pictures;

 protected:
  void Setup(const Pictures::Sprites& all, const std::string& chosen, ConfirmCallback confirm, Callback back);

 private:
  void Show(const std::string& name);

  // Not owned, and null until Setup has run; Show dereferences it without a test.
  const Pictures::Sprites* all_ = nullptr;
  // Can be empty or a name that the set lacks.
  std::string chosen_;
  // May be empty, in which case confirming just plays the sound.
  ConfirmCallback confirm_;
};

class GuildInsigniaUIScript : public GuildPictures {
 public:
  using GuildInsigniaConfirmCallback = ConfirmCallback;
  void Setup(const GuildData& guildData, GuildInsigniaConfirmCallback confirm, Callback back = {});

  Ref<CMRichTextUIHelper> guildInsigniaNameText;  // whose it will be
};

class GuildRegionUIScript : public GuildPictures {
 public:
  using GuildRegionConfirmCallback = ConfirmCallback;
  void Setup(const std::string& previousRegion, GuildRegionConfirmCallback confirm, Callback back = {});
};

}  // namespace casmora
