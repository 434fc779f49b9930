#pragma once
#include "tutorial/TutorialMilestone.h"

namespace casmora {

// A lesson that comes up while the player plays. It is remembered under the name of its class once it is
// finished, and doesn't come again.
class InGameTutorialMilestone : public TutorialMilestone {
 public:
  virtual bool CheckMilestoneStart() = 0;  // it may begin now
  virtual void UpdateFinished() {}         // once, when the account has been read

  void Init() override;
  void IncreaseStep() override;
  bool IsFinished() const override;
  TutorialUIScript& Overlay() const override;
  void SetAsFinished();

  bool startsOnRequest = false;  // or else as soon as it may
  bool repeatable = false;
  bool comesBeforeNews = false;  // offers and announcements wait until it is over

 protected:
  static Act Report(const char* event);  // to the makers of the game
  static Act ReportUnlock(const char* event);
  static bool IsIn(std::string_view scene);
  static bool OwnsHouseHere();  // in this city
};

}  // namespace casmora
