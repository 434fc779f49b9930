#pragma once
#include <functional>

#include "engine/ui/UIImage.h"
#include "renovation/SkillProgress.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

// Fills with what a job has taught, level by level.
class ExperienceBar : public Component {
 public:
  void Show(const SkillProgress& progress);
  // The player sees the first new level announced; he may go on then.
  Task Gain(SkillProgress progress, int64_t experience, std::function<void()> levelReached);
  void Skip() { isSkipping_ = true; }

  Ref<UIImage> expFilling;
  Ref<CMTextUIHelper> expText;

 private:
  Task Fill(SkillProgress progress, int64_t until);
  Task FadeText(float from, float to);

  bool isSkipping_ = false;
};

}  // namespace casmora
