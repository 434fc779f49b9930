#pragma once
#include "data/PowerUp.h"
#include "data/SkillColor.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/UIImage.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/CrateContent.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// A crate or a present that opens with what the player has won: a booster or a colour. A crate waits for his
// tap, a present opens by itself. One more tap shows the prize at once, the last one closes.
class LootboxUIScript : public MenuUIScript, public HudPopup<CrateContent> {
 public:
  void Setup(const CrateContent& content) override;
  // The crate of the first lesson. It stays open until the lesson goes on by itself.
  void SetupTutorial(std::function<void()> advanceTutorial);

  void AdvanceStage();       // a tap anywhere
  void OnAddButtonTapped();  // to the colour's skill
  void HideFanfare(bool skipExtraAction);

  Ref<CMAnimUIObjectScript> box;
  Ref<UIImage> boxBase, boxLid;
  Ref<Object> boosterItem, colorItem;
  Ref<UIImage> boosterImage, boosterGlow, colorImage, materialImage, sponsorIcon;
  Ref<CMTextUIHelper> nameText, infoText, hintText;
  Ref<Object> nameRibbon, confetti, addButton, continueButton;
  Ref<CanvasGroup> rays;

 protected:
  void OnCreate() override;

 private:
  enum class Stage { Closed, Opening, Open };

  void ShowPrize(const PowerUp& powerUp);
  void ShowPrize(const SkillColor& color);
  void ShowSponsor(const SkillColor& color);
  void Open();
  void FinishOpening();
  Task LandName();
  bool ComesInCrate() const { return content_.animation == CrateContent::AnimationType::Lootbox; }

  CrateContent content_;
  std::function<void()> advanceTutorial_;
  Stage stage_ = Stage::Closed;
  double nextTap_ = 0;
};

Color GetBoosterGlowColor(const std::string& rarity);  // behind its picture

}  // namespace casmora
