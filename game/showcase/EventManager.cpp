#include "showcase/EventManager.h"

#include "backend/CloudStorageDataManager.h"
#include "core/GlobalEventSystem.h"

namespace casmora {

void EventManager::CheckEvents(bool) {
  CloudStorageDataManager::CM_CheckEvents([self = Ref(this)](const JSONObject& answer) {
    if (!self) return;
    self->activeEvent =
        TryReadRecord<LadderEventInstance>(answer.Object("specialEvents"), "LadderEventInstance");
    if (answer.Get<bool>("newEvent")) Raise(Events::NewEvent);
    self->CheckMiniEvents();
  });
}

void EventManager::CheckMiniEvents() {
  CloudStorageDataManager::CM_GetMiniEvents([self = Ref(this)](const JSONObject& answer) {
    if (!self) return;
    self->activeMiniEvent = TryReadRecord<MiniEventInstance>(answer.Object("miniEvent"), "MiniEventInstance");
    if (answer.Get<bool>("newEvent")) Raise(Events::NewMiniEvent);
  });
}

}  // namespace casmora
