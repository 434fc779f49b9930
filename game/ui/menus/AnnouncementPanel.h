#pragma once
#include <string>

#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Tells the player what is new. Some news bring a present, which he claims on a second page.
class AnnouncementPanel : public MenuUIScript, public HudPopup<Announcement::Type> {
 public:
  // The first one that waits in his profile comes up as soon as the screen is free; one in a session.
  static void QueueNext();

  void Setup(const Announcement::Type& type) override;
  void SetupUnknown(const std::string& key);  // news that are younger than this version
  void OnButtonTapped();                      // bound in the template

  Ref<CMTextUIHelper> header, body, buttonText;
  Ref<UIImage> picture;

 protected:
  void OnCreate() override;

 private:
  void ShowPresent();
  void Finish();

  Announcement::Type type_ = Announcement::Type::none;
  std::string key_;  // by which the server knows them
  bool showsPresent_ = false;
};

}  // namespace casmora
