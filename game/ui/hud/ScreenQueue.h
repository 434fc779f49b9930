#pragma once
#include <cstdint>
#include <functional>
#include <string>

#include "engine/render/Texture.h"
#include "hub/UISoundType.h"

// One thing at a time: whatever wants to take over the screen waits here for its turn. A step begins when
// nothing else is on the screen. It is over when the menu that it has opened is closed, or when somebody says
// so with SetDoingAction(false).
namespace casmora::Hud {

using Action = std::function<void()>;

void EnqueueAction(Action action, bool dequeueWithActiveMenus = false);
void EnqueuePriorityAction(Action action, bool dequeueWithActiveMenus = false);
void EnqueueInstantAction(Action action);  // over as soon as it returns
size_t QueuedActionCount();
bool IsDoingAction();
void SetDoingAction(bool doing);

void ShowFanfare(engine::SpritePtr icon, const std::string& bodyText, const std::string& titleText,
                 bool showTavikAndOslen = false, UISoundType sound = UISoundType::FANFARE_GENERIC_01,
                 Action callback = {}, bool showGuildsButton = false);
// Ranks count from 0, with what earned them.
void ShowCapitalProgressionFanfare(int currentRank, int updatedRank, int64_t lastValue, int64_t updatedValue,
                                   const std::string& text);
void HideFanfare();
bool ShowingFanfare();
void SetShowingFanfare(bool showing);  // for the fanfares of scenes: the HUD makes room for them

}  // namespace casmora::Hud
