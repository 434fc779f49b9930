#pragma once
#include "engine/ui/CanvasGroup.h"
#include "renovation/SkillProgress.h"
#include "ui/CMTextUIHelper.h"
#include "ui/Rows.h"
#include "ui/widgets/UINotification.h"
#include "ui/widgets/UIProgressBar.h"

namespace casmora {

// A skill in the tree: its level, or what opens it.
class TechTreeIconScript : public Component {
 public:
  void Setup(const std::string& skill);
  const std::string& SkillID() const { return skillID_; }
  bool IsForSale() const;

  Ref<UIImage> icon;
  Ref<CanvasGroup> ground;  // its colour
  Ref<CMTextUIHelper> skillName, tooltipText, level;
  Ref<UIProgressBar> progressBar;
  Ref<Object> locked, Store, news;  // a golden frame
  Ref<Button> button;
  Ref<UINotification> notification;

 protected:
  void OnEnable() override;
  void OnDisable() override;

 private:
  void ShowProgress(const SkillProgress& progress);
  void UpdateSwatchSlotsNotification();
  void OnSkillUpdated(const std::string& skill);

  std::string skillID_;
};

}  // namespace casmora
