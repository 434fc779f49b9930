#pragma once
#include "ui/MenuUIScript.h"

namespace casmora {

// Asks a happy player for a rating. Every new version of the game may ask again.
class AppRatingUIScript : public MenuUIScript {
 public:
  static void ResetPrompt();
  static bool IsWanted();  // the player has not said never

  static void ShowPrompt();     // in the HUD, when nothing else is on the screen
  static Task AndroidReview();  // the device asks; without that service the store's page opens

  // Bound in the template
  void RateNow();
  void ShowFeedbackPanel(bool isPositive);
  void DeclineWithReminder() { ShowHide(false); }
  void DeclineNoReminder();
  void Help();

  Ref<Object> promptPanel, negativePanel, positivePanel;

 private:
  static void NeverAgain();
  void ShowPanel(const Ref<Object>& panel);
};

}  // namespace casmora
