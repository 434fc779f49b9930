#pragma once
#include <array>
#include <vector>

#include "data/Events.h"
#include "ui/hud/SceneScreen.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// The marks on the HUD's buttons that tell where something waits.
class HudBadges : public Component {
 public:
  using IconType = UINotification::IconType;

  // The missions button stands for two tabs and keeps its mark while one of them has something.
  void HideMissionNotification(bool hide, IconType iconType = IconType::Heart);
  void HideAchievementNotification(bool hide);
  bool MissionsWait() const { return missionsWait_; }
  bool AchievementsWait() const { return achievementsWait_; }

  // Landmarks have their marks wherever they are shown.
  struct LandmarkBadge {
    bool show = false;
    IconType iconType = IconType::Notification;
  };
  void ToggleLandmarkNotification(LandmarkType landmark, bool show,
                                  IconType iconType = IconType::Notification);
  const LandmarkBadge& Of(LandmarkType landmark) const {
    return landmarks_.at(static_cast<size_t>(landmark));
  }
  Event<LandmarkType> landmarkChanged;
  Event<> squadWrote;
  void UpdateVotingLandmark();

  void ToggleEventIcon(bool show, EventType eventType);  // on the events button
  void UpdatePartnerButton();                            // not every platform has the partner's programme

  Ref<UINotification> missionsNotification, eventsNotification, inventoryNotification, newCityNotification,
      storeNotification, amazonNotification, squadsNotification;
  Ref<Object> amazonButton;
  Ref<UIImage> eventsIcon;
  std::vector<SpritePtr> eventIcons;  // by type; the last one when there is no event

 protected:
  void OnStart() override;

 private:
  void OnGuildChatNotificationUpdate();
  void ShowMissions();
  static bool VotesWait();
  static bool ShowcaseWaits();

  bool missionsWait_ = false, achievementsWait_ = false;
  IconType missionsIcon_ = IconType::Heart;
  std::array<LandmarkBadge, static_cast<size_t>(LandmarkType::Count)> landmarks_;
};

// A button that leads to a screen. Without the screen there is no button.
class HudScreenButton : public Component {
 public:
  std::string screen;  // the template's path

 protected:
  void OnCreate() override;
};

}  // namespace casmora
