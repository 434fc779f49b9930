#pragma once
#include <vector>

#include "showcase/EventManager.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

// Tells that an event has begun, and how long it lasts.
class EventStartedPanelUIScript : public MenuUIScript, public HudPopup<EventType> {
 public:
  void Setup(const EventType& type) override;
  void ClosePanel();  // bound in the template

  Ref<Object> profitIcon, cloutIcon, greaseIcon;
  Ref<CMTextUIHelper> headerText, durationText;
  std::vector<Ref<CMTextUIHelper>> bodyTexts;

 protected:
  void OnUpdate() override;

 private:
  EventType eventType_ = EventType::profitLadderEvent;
};

}  // namespace casmora
