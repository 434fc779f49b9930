#pragma once
#include <functional>

#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "engine/scene/Object.h"

// The HUD, for those who change what it shows. Menus, trips and what waits for a free screen have headers of
// their own beside this one. Without a HUD, as in the first lessons, none of them does anything.
namespace casmora::Hud {

engine::Object* Root();  // its object
bool Exists();
bool IsProfileLoaded();
bool LoadingScene();

void HideUI(bool hide);
void HideHouseSelectionButton(bool hide);
void HideCheckListButton(bool hide, bool force);
void HideCurrency(bool hide);
void PutCurrencyToFront(bool disableStoreButton, bool disableWorkersButton);
// Takes all taps, for as long as nothing else may happen.
void ToggleBlocker(bool show, bool showLoadingIcon, bool showVignette,
                   std::function<void()> buttonAction = {});

void ToggleDisconnectIcon(bool show);
bool ShowsDisconnectIcon();
void ToggleDownloadAssetBundleIndicator(bool show);

void UpdateDisplayWorkers();
void PlayNoWorkers();
engine::SpritePtr RankIcon(int rank);
void EachSecond(std::function<void()> refresh, engine::Component* owner);  // for menus with times

enum class Button { Events, Inventory, Cities, Store, Partner };
void MarkButton(Button button, bool mark);  // something waits there
void HideAchievementNotification(bool hide);

}  // namespace casmora::Hud
