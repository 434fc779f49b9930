/*
 * Draws one colour of a material as a button that is free, locked or hidden, according to the
 * SwatchSlots it is given and the season. Setup sets the whole look anew, so a button can be used
 * again for another colour. It sets no tap; the caller adds that.
 */
#include "renovation/ui/SwatchColorButtonScript.h"

#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(SwatchColorButtonScript) {
  Field("button", &SwatchColorButtonScript::button);
  Field("background", &SwatchColorButtonScript::background);
  Field("SeasonIcon", &SwatchColorButtonScript::SeasonIcon);
  Field("lockImage", &SwatchColorButtonScript::lockImage);
  Field("newText", &SwatchColorButtonScript::newText);
  Field("selection", &SwatchColorButtonScript::selection);
}

void SwatchColorButtonScript::Setup(const SwatchSlots& place, int colorIndex, const std::string& season) {
  colorIndex_ = colorIndex;
  SpritePtr seasonIcon =
      season.empty()
          ? nullptr
          : Assets::Resources().FindSprite("UI/Sprites/Misc/icon_swatch_season_" + ToLower(season));
  // A season stands in for ownership, so the lock and the grey below don't apply to it.
  const bool isFree = !season.empty() || place.Owns(colorIndex);
  // An equipped colour is hidden, unless it is a season's, which stays in view. Without an entry
  // from Find nothing is shown at all.
  SetActive(place.Find() && (!season.empty() || !place.IsEquipped(colorIndex)));
  button->SetInteractable(isFree);
  lockImage->SetActive(!isFree);
  newText->SetActive(isFree && place.IsNew(colorIndex));
  selection->SetActive(false);
  SeasonIcon->SetActive(seasonIcon != nullptr);
  SeasonIcon->SetSprite(seasonIcon);
  background->SetColor(isFree ? place.Shown(colorIndex) : Color{0.8f, 0.78f, 0.75f, 1});
}

}  // namespace casmora
