/*
 * Plays a city's fanfare at a tap and keeps a badge on the button until then. Whether it was seen
 * is stored in the preferences under the name of the enum value, so renaming that value would
 * bring the badge back.
 */
#include "world/CityFanfareButtonScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/storage/Preferences.h"
#include "hub/AssetManager.h"
#include "ui/hud/CityFanfare.h"
#include "ui/hud/Hud.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(CityFanfareButtonScript) {
  Field("cityFanfareName", &CityFanfareButtonScript::cityFanfareName);
  Field("localPrefsKey", &CityFanfareButtonScript::localPrefsKey);
  Field("notification", &CityFanfareButtonScript::notification);
  Action("OnButtonTapped", &CityFanfareButtonScript::OnButtonTapped);
}

void CityFanfareButtonScript::OnStart() {
  notification->ToggleNotificationIcon(Preferences::GetInt(EnumName(localPrefsKey)) < 1);
}

void CityFanfareButtonScript::OnButtonTapped() {
  const Object* fanfare = The<AssetManager>().GetCityFanfares(cityFanfareName);
  // Leaves before the flag is written, so a failed tap keeps the badge.
  if (!fanfare) return log::Error("Couldn't find city fanfare for {}", cityFanfareName);
  // It plays by itself, and this time it is no journey.
  Object* shown = Instantiate(*fanfare, OverworldManagerScript::S()->Owner());
  // Has to be cleared before the fanfare completes, or it would load a neighborhood.
  shown->Get<CityFanfare>()->loadNeighborhoodOnComplete = false;
  Preferences::SetInt(EnumName(localPrefsKey), 1);
  notification->ToggleNotificationIcon(false);
  Hud::MarkButton(Hud::Button::Cities, false);
}

}  // namespace casmora
