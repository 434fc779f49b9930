#pragma once
#include "tutorial/InGameTutorialMilestone.h"

namespace casmora {

struct Profile;

// The account remembers it, so that it doesn't come again on another device.
class AccountLesson : public InGameTutorialMilestone {
 public:
  AccountLesson(bool Profile::*flag, const char* name) : flag_(flag), name_(name) {}

  void UpdateFinished() override;

 protected:
  bool IsKnown() const;
  Act Remember();

 private:
  bool Profile::*flag_;
  const char* name_;
};

}  // namespace casmora
