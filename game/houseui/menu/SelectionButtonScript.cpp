/*
 * Fills the card of one renovation choice, with either its open or its locked half showing.
 * Setup() comes first: it keeps a copy of the choice, from which the lock text, the colours and
 * the mark for new colours are made later. ShowColors() and HideColors() then swap the price with
 * the colour panel. ShowPotentialValue() passes a look on to that panel together with what is at
 * the place now.
 */
#include "houseui/menu/SelectionButtonScript.h"

#include "core/DebugMode.h"
#include "core/Engine.h"
#include "core/GameText.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "data/HouseData.h"
#include "data/SkillColor.h"
#include "engine/ui/LayoutElement.h"
#include "houseui/ShownHouse.h"
#include "hub/PlayerRecords.h"
#include "renovation/RenovationInfo.h"
#include "renovation/SkillProgress.h"
#include "tools/DebugUtils.h"

namespace casmora {
namespace {

// Developers also read which buyers like it most.
std::string NameOf(const RenovationChoice& choice) {
  // Outside debug mode the plain name is all there is. Staging is described by style, other work
  // by budget and family size.
  if (!DebugUtils::IsDebugActive()) return choice.Name();
  const auto buyers = DebugUtils::GetRenovationCharacteristics(choice.row, choice.abilityID);
  return choice.Name() + (GameUtility::IsStaging(choice.abilityID)
                              ? fmt::format("\nStyle: {}", buyers.style)
                              : fmt::format("\nBudget: {}, Family: {}", buyers.budget, buyers.size));
}

}  // namespace

DESCRIBE(SelectionButtonScript) {
  Field("button", &SelectionButtonScript::button);
  Field("open", &SelectionButtonScript::open);
  Field("sample", &SelectionButtonScript::sample);
  Field("nameText", &SelectionButtonScript::nameText);
  Field("price", &SelectionButtonScript::price);
  Field("priceText", &SelectionButtonScript::priceText);
  Field("materialTypeNewColor", &SelectionButtonScript::materialTypeNewColor);
  Field("locked", &SelectionButtonScript::locked);
  Field("lockedSample", &SelectionButtonScript::lockedSample);
  Field("lockedName", &SelectionButtonScript::lockedName);
  Field("lockedTypeText", &SelectionButtonScript::lockedTypeText);
  Field("lockedAmountNeeded", &SelectionButtonScript::lockedAmountNeeded);
  Field("sponsorshipBanner", &SelectionButtonScript::sponsorshipBanner);
  Field("colors", &SelectionButtonScript::colors);
}

// The choice needs a type, which is dereferenced for the picture.
void SelectionButtonScript::Setup(const RenovationChoice& choice) {
  // Stored before anything else, as LockButton() and HideColors() below read the copy and not the
  // argument.
  choice_ = choice;
  const bool isLocked = choice.lock != RenovationChoice::Lock::None;
  (isLocked ? lockedName : nameText)->SetText(NameOf(choice));
  priceText->SetText(FormatNumber(choice.cost, "N0"));
  // Without a picture the sample keeps what it showed before.
  if (SpritePtr picture =
          GameUtility::GetSkillMaterialSprite(*choice.type, &choice.row, static_cast<int>(choice.material)))
    GameUtility::ShowMaterial(isLocked ? *lockedSample : *sample, picture);
  // Setup() of the banner runs first, and its answer decides whether the banner is seen.
  sponsorshipBanner->SetActive(sponsorshipBanner->Setup(choice.abilityID, true));
  open->SetActive(!isLocked);
  locked->SetActive(isLocked);
  constexpr float kLocked = 168, kOpen = 340;  // heights
  button->Get<LayoutElement>()->SetPreferredHeight(isLocked ? kLocked : kOpen);
  if (isLocked) LockButton();
  // A card that is filled again starts with its colours closed and its price visible; this also
  // sets the mark for new colours.
  HideColors();
}

// It says what opens it.
void SelectionButtonScript::LockButton() {
  // Called for locked choices only, so what is neither Level nor Busy is a missing skill. The
  // progress bar and the text take turns: a missing level shows experience gained out of the total
  // needed, the other two a sentence.
  const bool needsLevel = choice_.lock == RenovationChoice::Lock::Level;
  lockedAmountNeeded->SetActive(needsLevel);
  lockedTypeText->SetActive(!needsLevel);
  if (needsLevel) {
    auto needed = GetRequiredExp(choice_.abilityID);
    lockedAmountNeeded->SetProgress(static_cast<float>(needed.Gained()), static_cast<float>(needed.total),
                                    "N0");
  } else if (choice_.lock == RenovationChoice::Lock::Busy) {
    lockedTypeText->SetText(GameText("renovationBusy_label"));
  } else {
    lockedTypeText->SetText(GameUtility::HowToUnlock(GameUtility::SkillOf(choice_.abilityID)));
  }
}

// The ability id is split into skill and level for the strip. The callback is moved on to it, so
// it is used up here.
void SelectionButtonScript::ShowColors(SwatchStrip::Chosen chosen, int present) {
  colors->SetActive(true);
  price->SetActive(false);  // the button below it tells it
  colors->colorTypeSample->Setup({.skillId = GameUtility::SkillOf(choice_.abilityID),
                                  .skillLevel = GameUtility::LevelOf(choice_.abilityID)},
                                 choice_.ColorCount(), std::move(chosen), present);
}

// Those that the player has looked at are no longer new.
void SelectionButtonScript::HideColors() {
  colors->SetActive(false);
  price->SetActive(true);
  // Asked again whenever the colours close, so the mark goes once the ability has left the list of
  // new colours. A locked choice doesn't get the mark, even if it has new colours.
  materialTypeNewColor->SetActive(choice_.lock == RenovationChoice::Lock::None &&
                                  NewSkillColors().ContainsPartialSkillString(choice_.abilityID));
}

void SelectionButtonScript::ShowPotentialValue(const IRenovation& look) {
  const HousePtr house = ShownHouse();
  const auto& records = house->renovations;
  // The record has to be renovated; one that merely exists for the place isn't a look to compare
  // with.
  auto before = std::ranges::find_if(
      records, [&](const RenovationPtr& one) { return one->IsAt(look) && one->renovated; });
  // Null tells the panel that nothing renovated is there yet.
  colors->ShowPotentialValue(look, before == records.end() ? nullptr : before->get());
}

}  // namespace casmora
