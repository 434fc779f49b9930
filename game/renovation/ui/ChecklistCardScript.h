#pragma once
#include "engine/ui/CanvasGroup.h"
#include "renovation/RenovationChecklist.h"
#include "ui/CMTextUIHelper.h"
#include "ui/widgets/ImageColorHelper.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

// One thing of the checklist: the room, the trade, and how far the work is. A tap leads there.
class ChecklistCardScript : public Component {
 public:
  void Setup(const ChecklistCard& card);
  void OnCardTapped();
  const ChecklistCard& Card() const { return card_; }

  Ref<CanvasGroup> canvasGroup;
  Ref<CMTextUIHelper> roomText, jobText, statusText, rushAmount;
  Ref<UIImage> icon, wall, floor;  // it lies in its room
  Ref<UIImage> piece;              // that one knows the room by
  Ref<ImageColorHelper> cardBackground;
  Ref<Object> statusPanel, rushIcon, skirting, completeIcon, completeVFX;
  Ref<UINotification> notification;

 protected:
  void OnUpdate() override;

 private:
  JobPtr FindJob() const;
  void PaintRoom();
  void SetupAvatar();
  void ShowReady(bool ready);

  ChecklistCard card_;
};

}  // namespace casmora
