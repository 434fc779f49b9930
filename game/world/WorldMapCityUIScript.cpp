/*
 * Switches one city on the map between its locked and its open look, and passes a tap on it to the
 * overworld manager. The optional parts are tested before use, so a city may come without them;
 * the button is needed, as OnCreate hooks the tap to it. Initialize locks the city, and
 * PrepareToUnlock or SetUnlocked lead on from there.
 */
#include "world/WorldMapCityUIScript.h"

#include "hub/PlayerRecords.h"
#include "world/OverworldManagerScript.h"

namespace casmora {

DESCRIBE(WorldMapCityUIScript) {
  Field("cityIndex", &WorldMapCityUIScript::cityIndex);
  Field("cityButton", &WorldMapCityUIScript::cityButton);
  Field("cityName", &WorldMapCityUIScript::cityName).Optional();
  Field("progress", &WorldMapCityUIScript::progress).Optional();
  Field("locked", &WorldMapCityUIScript::locked).Optional();
  Field("sign", &WorldMapCityUIScript::sign).Optional();
  Field("truckAnimation", &WorldMapCityUIScript::truckAnimation).Optional();
  Field("houseCardAnchor", &WorldMapCityUIScript::houseCardAnchor).Optional();
  Field("blimpAnchor", &WorldMapCityUIScript::blimpAnchor).Optional();
  Field("here", &WorldMapCityUIScript::here).Optional();
  Field("player", &WorldMapCityUIScript::player).Optional();
}

void WorldMapCityUIScript::OnCreate() {
  cityButton->onClick.Add([this] { OverworldManagerScript::S()->TapCity(cityIndex); }, this);
}

void WorldMapCityUIScript::Initialize() {
  SetUnlocked(false);
  if (truckAnimation) truckAnimation->SetActive(false);
}

void WorldMapCityUIScript::SetUnlocked(bool unlocked) {
  if (locked) locked->SetActive(!unlocked);
  if (cityName) {
    cityName->SetActive(unlocked);
    cityName->alpha = 1;
  }
  if (progress) progress->SetActive(unlocked);
  if (houseCardAnchor) houseCardAnchor->SetActive(unlocked);
}

void WorldMapCityUIScript::PrepareToUnlock() {
  SetUnlocked(false);
  if (cityName) {
    cityName->SetActive(true);
    // Active but transparent: SignIn already measures the name while the lock still shows.
    // SetUnlocked puts alpha back to 1.
    cityName->alpha = 0;
  }
}

void WorldMapCityUIScript::ShowPlayer(bool isHere) {
  if (here) here->SetActive(isHere);
  if (player && isHere) player->SetAvatar(ThisPlayer().avatarName);
}

Rect WorldMapCityUIScript::SignIn(const RectTransform& canvas) const {
  // A name that is switched off gives way to the sign, and a missing sign to the city's own
  // object.
  const Ref<CanvasGroup>& shown = cityName && cityName->Owner()->IsActiveSelf() ? cityName : sign;
  return RectTransform::Of(shown ? shown->Owner() : Owner())->RectIn(canvas);
}

}  // namespace casmora
