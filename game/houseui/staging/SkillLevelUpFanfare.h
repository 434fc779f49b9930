#pragma once
#include <deque>

#include "data/SkillColor.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UIImage.h"
#include "store/SponsorshipUIScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Congratulates the player on a new level, a new skill or a new colour: one card after the other, before
// anything else comes up.
class SkillLevelUpFanfare : public MenuUIScript, public HudPopup<SkillNews> {
 public:
  void Setup(const SkillNews& news) override;

  Ref<CMTextUIHelper> headerText, subheaderText;
  Ref<UIImage> skillImage;
  Ref<RectTransform> glow;          // behind it
  Ref<RectTransform> plaster;       // the old wall,
  Ref<RectTransform> materialCard;  // and what the level brings, as far as it covers it
  Ref<UIImage> oldWall, materialCardImage;
  Ref<UIImage> newWall, tin, paint;  // a new kind of paint comes in its tin
  Ref<Object> poppers, medal;
  Ref<Object> room, yard;           // what stands before a wall that is painted
  std::vector<Ref<Object>> guests;  // of room and yard
  Ref<CMTextUIHelper> reached;      // the level, on the medal
  Rows<UIImage> stagingPieces;      // as many as a room may have now
  Ref<Object> colorUnlockParent;
  Ref<UIImage> materialTypeImage, materialColorImage;
  Ref<SponsorshipBannerUIScript> sponsorshipBanner;
  Ref<Button> backgroundTap, continueButton;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowNext();
  bool Fill(const SkillNews& news);  // false when there is nothing to show
  void FillLevel(const SkillNews& news);
  void FillStagingLevel(int level);
  Task ShowNewPieces();
  void FillSkill(const std::string& abilityId);
  bool FillColor(const SkillColor& color);
  bool FillMaterial(const std::string& skill, int level);
  void FillTin(const std::vector<std::string>& colors);
  Task Celebrate();
  Task PaintMaterial();
  void ComeNear(float share);
  Task Settle();
  Task PresentTin(float share);
  Task EnableTaps();

  std::deque<SkillNews> queue_;
  bool isRunning_ = false;
  bool hasMaterial_ = false, isPaint_ = false;  // the card goes on to it
  size_t knownPieces_ = 0;                      // those before the new ones
  Vector2 floor_;  // where the tin stands, also when the player goes on while it hops
  Vector2 frame_;  // where the wall hangs in the card
  TaskHandle card_, celebration_, taps_;
};

}  // namespace casmora
