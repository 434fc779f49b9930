/*
 * Lists what could replace one piece of a room's furniture and lets the player try it in the house
 * before deciding. Show fills the list and forgets an earlier try; a tap leads to Choose, which
 * opens the colours, and a colour leads to Try, which shows a changed copy of the pending look.
 * The pending look itself stays as it was, so StopTrying can return to it, while PlacePiece and
 * RemovePiece only raise decided with new overwrites. What is being tried is kept as an index into
 * names_.
 */
#include "houseui/staging/StagingAlternatives.h"

#include "core/Engine.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "house/RenovationLooks.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/Catalogue.h"
#include "hub/UISoundType.h"
#include "renovation/StagingOverwrites.h"
#include "selling/Prices.h"

namespace casmora {

DESCRIBE(StagingAlternatives) {
  Field("list", &StagingAlternatives::list);
  Field("confirmStyleUIScript", &StagingAlternatives::confirmStyleUIScript);
  Field("alternativeButton", &StagingAlternatives::alternativeButtons);
  Field("removeItemButton", &StagingAlternatives::removeItemButton);
  Action("PlacePiece", &StagingAlternatives::PlacePiece);
  Action("RemovePiece", &StagingAlternatives::RemovePiece);
}

namespace {

using Sound = UISoundType;

HouseScene& Scene() {
  return *HouseScene::S();
}

}  // namespace

void StagingAlternatives::Show(const RoomFurniture& furniture, const RoomPiece& piece) {
  // Only a pointer is kept, so the furniture has to outlive its use here. It and piece_ are set
  // first because PresentColor reads both while the buttons are filled.
  furniture_ = &furniture;
  piece_ = piece;
  tried_.reset();
  names_ = StagingPieces::FindAlternatives(furniture.OriginalOf(piece).itemName);
  const std::string present = furniture.IsThere(piece) ? furniture.ObjectOf(piece)->name : "";
  // Comparing the two ends is enough as long as the names are grouped by kind.
  const bool hasOtherKinds =
      !names_.empty() && StagingPieces::NameOf(names_.front()) != StagingPieces::NameOf(names_.back());
  std::string category;
  alternativeButtons.Fill(names_.size(), [&](StagingItemButton& button, size_t index) {
    const std::string& name = names_[index];
    const std::string kind = StagingPieces::NameOf(name);
    // category holds the kind of the button before, so a heading comes where the kind changes:
    // sofa, sofa, chair gives headings at 0 and 2. A list of one kind has none.
    const bool isNewKind = std::exchange(category, kind) != kind;
    button.Owner()->name = name;
    button.Setup({.itemName = name,
                  .title = StagingPieces::StyleNameOf(name),
                  .color = PresentColor(name),
                  .category = hasOtherKinds && isNewKind ? kind : "",
                  .cost = StagingItemPrice(name),
                  .status = EqualIgnoringCase(name, present) ? furniture.StatusOf(piece)
                                                             : StagingItemButton::Status::None});
    SetTap(*button.button, [this, index] { Choose(index); });
  });
  removeItemButton->SetInteractable(!present.empty());
  // Back to the top first, since an empty place has no present piece to scroll to.
  list->SetVerticalPosition(1);
  for (size_t row = 0; row < names_.size(); ++row)
    if (EqualIgnoringCase(names_[row], present)) list->ScrollTo(*RectTransform::Of(*alternativeButtons[row]));
  Scene().highlight->HighlightItem(*furniture.ObjectOf(piece));
}

void StagingAlternatives::OnDisable() {
  if (removeItemButton) removeItemButton->SetActive(false);
}

// ---- Trying one

void StagingAlternatives::Choose(size_t index, int color) {
  if (tried_ == index) return;
  PlayUISound(Sound::SIDEBAR_SWAP_CATEGORY);
  if (tried_) alternativeButtons[*tried_]->HideColors();
  // Set before the colours open, since Try finds the name and the button through it.
  tried_ = index;
  const RenovationChoice& choice = *confirmStyleUIScript->PendingRenovation();
  const MetaDataPropRow& row = *Catalogue::GetMetaDataProp(names_[index]);
  StagingItemButton& button = *alternativeButtons[index];
  button.colors->colorTypeSample->unfolded = [place = button.colors->Child("placeButton")](bool isOpen) {
    place->SetActive(!isOpen);
  };
  // A colour below 0 means that none was asked for. The present one is passed then, which is −1
  // again for a piece that doesn't stand there.
  button.ShowColors(
      {.skillId = GameUtility::SkillOf(choice.abilityID),
       .skillLevel = GameUtility::LevelOf(choice.abilityID),
       .itemId = row.propID},
      static_cast<int>(row.colorIDs.size()), [this](int tried) { Try(tried); },
      color < 0 ? PresentColor(names_[index]) : color);
  list->ScrollTo(*RectTransform::Of(button));
}

// −1 when another piece stands there.
int StagingAlternatives::PresentColor(const std::string& name) const {
  if (!furniture_->IsThere(piece_) || !EqualIgnoringCase(furniture_->ObjectOf(piece_)->name, name)) return -1;
  return furniture_->ColorOf(piece_, confirmStyleUIScript->PendingRenovation()->look);
}

Overwrites StagingAlternatives::With(const std::string& name, int color) const {
  // A copy, so the pending look isn't touched. The change goes under the original piece's name and
  // index, whatever stands in its place by now.
  Overwrites pieces = confirmStyleUIScript->PendingRenovation()->look.overwrites;
  const OriginalItemInfo& original = furniture_->OriginalOf(piece_);
  GameUtility::SetOverwriteItemByName(pieces, original.itemName, original.itemIndex, name, color);
  return pieces;
}

void StagingAlternatives::Try(int color) {
  triedColor_ = color;
  const IRenovation& pending = confirmStyleUIScript->PendingRenovation()->look;
  // Copied as well, because ShowPotentialValue needs the tried look and the pending one side by
  // side.
  IRenovation look = pending;
  look.overwrites = With(names_[*tried_], color);
  Scene().looks->LoadCollections(look, true, false);
  StagingItemButton& button = *alternativeButtons[*tried_];
  button.ShowPicture(color);
  button.colors->ShowPotentialValue(look, &pending);
}

bool StagingAlternatives::StopTrying() {
  if (!tried_) return false;
  alternativeButtons[*tried_]->HideColors();
  tried_.reset();
  confirmStyleUIScript->ShowOnHouse();
  Scene().highlight->HighlightItem(*furniture_->ObjectOf(piece_));
  return true;
}

std::function<void()> StagingAlternatives::WayBack() {
  if (!tried_) return [] {};
  // Keeps the name and not the index, because Show may have filled names_ anew before the call. A
  // name that is no longer listed is passed over. The function holds a plain pointer to this
  // component, which must still exist then.
  return [this, name = names_[*tried_], color = triedColor_] {
    const auto again = std::ranges::find(names_, name);
    if (again != names_.end()) Choose(static_cast<size_t>(again - names_.begin()), color);
  };
}

// ---- Deciding

void StagingAlternatives::PlacePiece() {
  if (!tried_) return;
  PlayUISound(Sound::TASK_COMPLETE);
  // Passes on the whole set of the room's overwrites, not just the change. tried_ isn't reset
  // here.
  decided.Raise(With(names_[*tried_], triedColor_));
}

// With a piece goes what stands on it.
void StagingAlternatives::RemovePiece() {
  Overwrites pieces = With("", 0);
  // A decor below 0 means that the piece isn't decor itself. Its original decor is then emptied
  // too, each by its own name and index; a piece of decor goes alone.
  if (piece_.decor < 0) {
    for (const OriginalItemInfo& decor :
         furniture_->Root()->stagingItems.at(piece_.item).originalDecorItemInfos)
      GameUtility::SetOverwriteItemByName(pieces, decor.itemName, decor.itemIndex, "", 0);
  }
  decided.Raise(pieces);
}

}  // namespace casmora
