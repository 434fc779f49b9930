/*
 * Shows one piece or one set of furniture as a button, with its state, price and colours. Setup
 * lays it out and remembers name and colour, so it has to come before the other methods.
 * ShowPicture shows a tried colour without remembering it, which lets HideColors go back to the
 * one from Setup.
 */
#include "houseui/staging/StagingItemButton.h"

#include "core/Engine.h"
#include "data/SkillColor.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Catalogue.h"
#include "hub/PlayerRecords.h"

namespace casmora {

DESCRIBE(StagingItemButton) {
  Field("front", &StagingItemButton::front);
  Field("button", &StagingItemButton::button);
  Field("iconImage", &StagingItemButton::iconImage);
  Field("categoryText", &StagingItemButton::categoryText);
  Field("titleText", &StagingItemButton::titleText);
  Field("costText", &StagingItemButton::costText);
  Field("setLine", &StagingItemButton::setLine);
  Field("newColorText", &StagingItemButton::newColorText);
  Field("setArrow", &StagingItemButton::setArrow);
  Field("openArrow", &StagingItemButton::openArrow);
  Field("preSelected", &StagingItemButton::preSelected);
  Field("inProgress", &StagingItemButton::inProgress);
  Field("completed", &StagingItemButton::completed);
  Field("missing", &StagingItemButton::missing);
  Field("sponsorshipBanner", &StagingItemButton::sponsorshipBanner);
  Field("colors", &StagingItemButton::colors);
}

namespace {

constexpr float kMissing = 0.45f, kCapped = 0.25f;  // how much is seen of a piece that isn't there

// A piece that the catalogue doesn't know counts as having none.
bool HasNewColors(const std::string& piece) {
  const MetaDataPropRow* row = Catalogue::GetMetaDataProp(piece);
  return row && NewSkillColors().ContainsPartialSkillString(row->propID);
}

}  // namespace

void StagingItemButton::Setup(const Content& content) {
  const bool isThere = content.status != Status::None;
  categoryText->SetActive(!content.category.empty());
  categoryText->SetText(content.category);
  titleText->SetText(content.title);
  // A set is shown in full even with no status; a piece that isn't there is fainter when capped,
  // 0.25, than when merely missing, 0.45.
  iconImage->SetAlpha(isThere || content.isSet ? 1 : content.isCapped ? kCapped : kMissing);
  std::string cost = FormatNumber(content.cost, "N0");
  // 100 and 250 give a range, 100 - 250; a highest cost of 100 or less gives just 100.
  if (content.highestCost > content.cost) cost += " - " + FormatNumber(content.highestCost, "N0");
  costText->SetText(cost);
  setLine->SetActive(content.isPartOfSet);
  setArrow->SetActive(content.isSet && !content.isOpen);
  openArrow->SetActive(content.isSet && content.isOpen);
  // A set has arrows instead of these marks. Of the four here at most one is on, and a capped
  // piece that isn't there has none.
  preSelected->SetActive(!content.isSet && content.status == Status::PreSelected);
  inProgress->SetActive(!content.isSet && content.status == Status::InProgress);
  completed->SetActive(!content.isSet && content.status == Status::Completed);
  missing->SetActive(!content.isSet && !isThere && !content.isCapped);
  newColorText->SetActive(!content.isSet && HasNewColors(content.itemName));
  sponsorshipBanner->SetActive(sponsorshipBanner->Setup(content.itemName, true));
  // Both are stored before HideColors, which draws the picture from them.
  itemName_ = content.itemName;
  color_ = content.color;
  HideColors();
}

void StagingItemButton::ShowColors(const SwatchSlots& place, int colorCount, SwatchStrip::Chosen chosen,
                                   int present) {
  colors->SetActive(true);
  colors->colorTypeSample->Setup(place, colorCount, std::move(chosen), present);
}

void StagingItemButton::ShowPicture(int color) {
  iconImage->SetSprite(StagingPieces::PictureOf(itemName_, color));
}

void StagingItemButton::HideColors() {
  colors->SetActive(false);
  ShowPicture(color_);
}

}  // namespace casmora
