/*
 * Fills a panel about one piece according to how the player gets it. Show picks one set of text
 * keys and pictures, adds a city name where the source is a road, and fills or hides the widgets.
 * It also keeps in isHis_ whether the piece is a gift, and Header reads that, so the title fits
 * the piece only after Show has run.
 */
#include "partnerui/PropClaimPanel.h"

#include "core/Cities.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "engine/assets/Assets.h"
#include "hub/Catalogue.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "progression/RewardDescription.h"

namespace casmora {

DESCRIBE(PropClaimPanel) {
  Field("descriptionText", &PropClaimPanel::descriptionText);
  Field("whereText", &PropClaimPanel::whereText);
  Field("propIcon", &PropClaimPanel::propIcon);
  Field("whereIcon", &PropClaimPanel::whereIcon);
  Field("nextText", &PropClaimPanel::nextText);
  Field("nextIcon", &PropClaimPanel::nextIcon);
  Field("next", &PropClaimPanel::next);
  Field("confetti", &PropClaimPanel::confetti);
}

namespace {

// Some names in Show belong to large images and others to plain sprites, so the large ones are
// tried first and the sprites are the fallback.
SpritePtr FindPicture(const char* name) {
  const SpritePtr large = Pictures::GetLargeImages(name);
  return large ? large : Assets::FindSprite(name);
}

}  // namespace

void PropClaimPanel::Show(const std::string& propId, PropSource source) {
  struct Words {
    const char *body, *where, *whereIcon, *next, *nextIcon;
  };
  // kBonus gives three of the five members, so its next and nextIcon are null and the last block
  // is hidden.
  constexpr Words kInterior = {"prop_claim_interior_body", "prop_claim_interior_body2",
                               "UI/Sprites/Misc/icon_staging", "prop_claim_body3", "prop_claim_interior"},
                  kExterior = {"prop_successful_claim_body", "prop_claim_exterior_body2",
                               "UI/Sprites/Misc/icon_props", "prop_claim_body3", "prop_claim_exterior"},
                  kRoad = {"prop_obtainInGame_HPR_body", "prop_obtainInGame_HPR_body2",
                           "3st_houseProgressionRoad_1", "prop_obtainInGame_HPR_body3", "prop_claim_hpr"},
                  kBonus = {"prop_obtainInGame_loginBonus_body", "prop_obtainInGame_loginBonus_body2",
                            "prop_claim_loginBonus"};
  isHis_ = source == PropSource::FreeGift;
  const bool isInterior = Catalogue::GetMetaDataPropByPropId(ToLower(propId)) != nullptr;
  // The order matters: a bonus or a road wins over the kind of piece, so an interior piece on a
  // road gets kRoad. Gifts and native pieces share the last two sets.
  const Words& words = source == PropSource::LoginBonus ? kBonus
                       : source == PropSource::HPR      ? kRoad
                       : isInterior                     ? kInterior
                                                        : kExterior;
  // With -1 the city name stays empty, and at() is not reached with an index that it would throw
  // on.
  const int city = source == PropSource::HPR ? FindCityIndexHavingHPRProp(propId) : -1;
  const std::string cityName = city < 0 ? "" : GameText(Cities::cityNameIds.at(static_cast<size_t>(city)));
  descriptionText->SetText(GameText(words.body, cityName));
  propIcon->SetSprite(GetRewardIcon({.type = GameConstants::PROP, .details = {{"propId", propId}}}));
  whereText->SetText(GameText(words.where, cityName));
  whereIcon->SetSprite(FindPicture(words.whereIcon));
  next->SetActive(words.next != nullptr);
  // Where next is null, nextIcon is null too, so neither may be looked up.
  if (words.next) {
    nextText->SetText(GameText(words.next));
    nextIcon->SetSprite(FindPicture(words.nextIcon));
  }
  confetti->SetActive(isHis_);
  if (isHis_) PlayUISound(UISoundType::FANFARE_GENERIC_01);
}

const char* PropClaimPanel::Header() const {
  return isHis_ ? "success_header" : "prop_obtainInGame_subHeader";
}

}  // namespace casmora
