#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "engine/json/JSONObject.h"
#include "engine/scene/Object.h"
#include "ui/hud/HudPopup.h"

namespace casmora {

class UIDialog;

// Menus that the HUD opens. Each is a template of its own, "UI/Menu/OptionsMenu" and so on, which is made
// when it is first needed.
enum class HudMenu {
  Options,
  TechTree,
  FreeGifts,
  Checklist,
  Mission,
  VotingSubmitted,
  Guild,
  Event,
  PrimeRewards,
  News,
  LoginBonus,
  Inventory,
  ProgressionRoad,
};

// Opens the menus and pop-ups over the HUD.
namespace Hud {

bool Exists(HudMenu menu);
bool TemplateExists(std::string_view path);
engine::Object* Get(HudMenu menu);  // null when the game has no such menu
void Toggle(HudMenu menu, bool show, std::function<void()> animAction = {});
void Flip(HudMenu menu);
bool IsOpen(HudMenu menu);
void Cancel();  // closes all that a change of the scene would leave behind

void ToggleChecklist(bool show, std::function<void()> onComplete = {}, bool autoSetupCurrentCity = true);
void ToggleStore(int position, const std::string& defaultItemId = "");  // −1 closes it
bool StoreUIOpen();

// Any other template, made once; null when there is none. Those of HudMenuScript lie below the player's
// balances, which stay bright, all others above.
engine::Object* GetPopup(const std::string& path);
template <typename T>
T* GetPopup(const std::string& path) {
  engine::Object* popup = GetPopup(path);
  return popup ? popup->Get<T>() : nullptr;
}
bool ShowPopup(const std::string& path);
bool AnnouncePopup(const std::string& path);  // with a fanfare
bool IsShown(const std::string& path);
engine::Object* PopupRoot();  // for what comes and goes

template <typename Content>
void Fill(engine::Object& popup, const Content& content) {
  if (auto* shows = popup.Get<HudPopup<Content>>()) shows->Setup(content);
}
// A menu at a certain place of it.
template <typename Content>
void Open(HudMenu menu, const Content& content) {
  if (!IsOpen(menu)) Toggle(menu, true);
  if (IsOpen(menu)) Fill(*Get(menu), content);
}
// The pop-up for a thing, which may wait with it; false when the game has none.
template <typename Content>
bool Prepare(const Content& content) {
  engine::Object* popup = GetPopup(kPopupFor<Content>);
  if (popup) Fill(*popup, content);
  return popup != nullptr;
}
template <typename Content>
bool Show(const Content& content) {
  return ShowPopup(kPopupFor<Content>) && Prepare(content);
}
template <typename Content>
bool Present(const Content& content) {  // with a fanfare
  return AnnouncePopup(kPopupFor<Content>) && Prepare(content);
}
template <typename Content>
bool IsShowing() {
  return IsShown(kPopupFor<Content>);
}

// ---- Pop-ups that several features open
// Its product, when the partner sells one; the location is the screen from which the player came.
void ShowPropDetails(const PropProperties& prop, const std::string& location);
UIDialog* ShowGiftPropPopup(const GiftPropOffer& offer);  // decor for nothing
void ShowPrimeDropPopup(const GiftPropOffer& offer);      // decor for members of a partner's programme
void ShowMissionWorkerReminder(bool optIn, bool voting, bool persistentDailyMission);
void ShowSeasonalColorPopup(const engine::JSONObject& seasonalColor, bool guildEvent);

}  // namespace Hud
}  // namespace casmora
