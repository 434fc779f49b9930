#include "houseui/staging/StagingPage.h"

#include "core/GameTextManager.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/WhileAlive.h"
#include "house/GameManagerScript.h"
#include "houseui/GameUIScript.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "renovation/StagingOverwrites.h"
#include "selling/AppraiseManager.h"
#include "ui/AnimationUtils.h"
#include "ui/DialogManager.h"

namespace casmora {

DESCRIBE(StagingPage) {
  Field("menuTitle", &StagingPage::menuTitle);
  Field("mutualCostPanel", &StagingPage::mutualCostPanel);
  Field("confirmStyleUIScript", &StagingPage::confirmStyleUIScript);
  Field("confirmRow", &StagingPage::confirmRow);
  Field("stagingSelectionScrollPanel", &StagingPage::stagingSelectionScrollPanel);
  Field("styleColors", &StagingPage::styleColors);
  Field("styleColorStrip", &StagingPage::styleColorStrip);
  Field("mixAndMatchCard", &StagingPage::mixAndMatchCard);
  Field("mixAndMatchHint", &StagingPage::mixAndMatchHint);
  Field("mixAndMatchLock", &StagingPage::mixAndMatchLock);
  Field("neighborhoodInfo", &StagingPage::neighborhoodInfo);
  Field("stagingButton", &StagingPage::stagingButtons);
  Field("listEnd", &StagingPage::listEnd);
  Field("removeStagingButton", &StagingPage::removeStagingButton);
  Field("removeStagingButtonText", &StagingPage::removeStagingButtonText);
  Action("MixAndMatch", &StagingPage::MixAndMatch);
  Action("PlacePiece", &StagingPage::PlacePiece);
  Action("RemovePieces", &StagingPage::RemovePieces);
  Action("ScrollToTop", &StagingPage::ScrollToTop);
}

namespace {

using GameConstants::Feature;
using Sound = AudioManager::UISoundType;

ManagerScript& Hub() {
  return *ManagerScript::S();
}
GameManagerScript& Scene() {
  return *GameManagerScript::S();
}

void TakeAway(Overwrites& overwrites, const OriginalItemInfo& piece) {
  GameUtility::SetOverwriteItemByName(overwrites, piece.itemName, piece.itemIndex, "", 0);
}

std::string KeyOf(const OriginalItemInfo& piece) {
  return fmt::format("{}|{}", piece.itemName, piece.itemIndex);
}

// Pieces that are always changed together have one row.
bool IsFollower(const OriginalItemInfo& piece) {
  return piece.itemIndex > 0 && GameUtility::IsItemGrouped(piece.itemName);
}

int PriceOf(const Object& piece) {
  return Hub().appraiseManager->GetStagingItemPrice(piece.name);
}

// "bedroom", or what the player has made of it.
std::string KindOfRoom(const IRenovation& place) {
  const MetaDataRoomRow* swapped =
      place.roomType.empty() ? nullptr : Hub().assetManager->GetMetaDataRoom(place.roomType);
  return swapped ? swapped->roomType
                 : Scene().currentTemplate->roomTypes.at(static_cast<size_t>(place.room) - 1).roomType;
}

}  // namespace

// ---- The pieces in the room

const RenovationMaterialRoot* StagingPage::Root() const {
  const Object* set = Scene().house.FindPiece(place_.room, place_.set);
  return set ? set->Get<RenovationMaterialRoot>() : nullptr;
}

Object* StagingPage::ObjectOf(const Piece& piece) const {
  const StagingItem& item = Root()->stagingItems.at(piece.item);
  return (piece.decor < 0 ? item.baseItem : item.decorItems.at(static_cast<size_t>(piece.decor))).Get();
}

const OriginalItemInfo& StagingPage::OriginalOf(const Piece& piece) const {
  const StagingItem& item = Root()->stagingItems.at(piece.item);
  return piece.decor < 0 ? item.originalBaseItemInfo
                         : item.originalDecorItemInfos.at(static_cast<size_t>(piece.decor));
}

StagingPage::Status StagingPage::StatusOf(const Piece& piece) const {
  const Object& object = *ObjectOf(piece);
  if (!object.IsActiveSelf()) return Status::None;
  if (runningSlot_ >= 0) return Status::InProgress;
  auto before = standing_.find(KeyOf(OriginalOf(piece)));
  const bool isOld = before != standing_.end() && EqualIgnoringCase(before->second, object.name);
  return isOld ? Status::Completed : Status::PreSelected;
}

bool StagingPage::IsFull() const {
  const auto count = Root()->GetNumberOfStagingItems();
  return count.active >= std::min(count.all, Hub().GetCurrentStagingItemCap());
}

// ---- A style

void StagingPage::SetupStaging(const IRenovation& place, int style) {
  place_ = place;
  style_ = style;
  openSet_.reset();
  const RenovationChoices choices(place_, *GameUIScript::S()->currentSaveState, *Scene().currentTemplate);
  const auto choice = choices.Staging(style);
  if (!choice) return left.Raise();
  runningSlot_ = choices.RunningSlot();
  isMixing_ = runningSlot_ >= 0;
  RememberFurniture();
  mutualCostPanel->Setup(*choice);
  if (runningSlot_ < 0) {
    confirmStyleUIScript->Setup(*choice);
    confirmStyleUIScript->ShowOnHouse();
  }
  confirmRow->Setup(*choice, runningSlot_);
  ShowStyleColors();
  ShowPieces();
  stagingSelectionScrollPanel->SetVerticalPosition(1);
}

const IRenovation& StagingPage::ShownLook() const {
  if (runningSlot_ < 0) return confirmStyleUIScript->PendingRenovation()->look;
  return *GameUIScript::S()->currentSaveState->workers.at(static_cast<size_t>(runningSlot_));
}

void StagingPage::GoOnWith(const IRenovation& look) {
  if (runningSlot_ >= 0) return;
  const int color = GameUtility::ExtractCollectionMaterialColor(look.collection).color;
  if (color != ShownColor()) confirmStyleUIScript->UpdateColorIndex(color);
  if (look.overwrites != confirmStyleUIScript->PendingRenovation()->look.overwrites)
    confirmStyleUIScript->UpdateOverwrites(look.overwrites);
  ShowStyleColors();
  ShowPieces();
}

void StagingPage::RememberFurniture() {
  standing_.clear();
  const RenovationMaterialRoot* root = Root();
  if (!root) return;
  root->DoActionPerItem([this](const Object* piece, const OriginalItemInfo& original) {
    if (piece->IsActiveSelf()) standing_[KeyOf(original)] = piece->name;
  });
}

// The whole room in one of the colours that the player has for such rooms.
void StagingPage::ShowStyleColors() {
  styleColors->SetActive(runningSlot_ < 0);
  if (runningSlot_ >= 0) return;
  const RenovationChoice& choice = *confirmStyleUIScript->PendingRenovation();
  const SwatchSlots colors{.skillId = GameUtility::SkillOf(choice.abilityID), .roomType = KindOfRoom(place_)};
  styleColorStrip->Setup(
      colors, choice.ColorCount(),
      [this](int color) {
        if (color != ShownColor()) confirmStyleUIScript->UpdateColorIndex(color);
      },
      ShownColor());
}

int StagingPage::ShownColor() const {
  const int collection = confirmStyleUIScript->PendingRenovation()->look.collection;
  return GameUtility::ExtractCollectionMaterialColor(collection).color;
}

void StagingPage::UpdateStagingTitle() {
  const auto& pending = confirmStyleUIScript->PendingRenovation();
  const bool isMixed =
      pending && GameUtility::IsThereMixedStagingStyleOverwrites(pending->look.overwrites, style_);
  menuTitle->SetText(isMixed ? GameTextManager::GetTextStatic("staging_custom_header", "CUSTOM")
                             : StagingPieces::NameOfStyle(style_));
}

// ---- Its pieces

void StagingPage::MixAndMatch() {
  AudioManager::Play(Sound::SIDEBAR_SWAP_CATEGORY);
  isMixing_ = true;
  ShowPieces();
  StartTask(ScrollToPieces());
}

// The first one comes to the top.
Task StagingPage::ScrollToPieces() {
  constexpr float ITEM_LIST_SCROLL_TIME = 0.4f;
  co_await NextFrame();  // until all have found their places
  if (stagingButtons.empty()) co_return;
  const Ref<ScrollView> panel = stagingSelectionScrollPanel;
  const ScrollView& list = *panel;
  const RectTransform& first = *RectTransform::Of(*stagingButtons[0]);
  const float above = -first.AnchoredPosition().y - first.Height() / 2,
              hidden = std::max(list.content->Height() - list.viewport->Height(), above);
  co_await AnimationUtils::LerpScrollNormalized(panel, list.VerticalPosition(), 1 - above / hidden,
                                                ITEM_LIST_SCROLL_TIME);
}

void StagingPage::ShowPieces() {
  const bool canChange = runningSlot_ < 0, canMix = Hub().IsFeatureUnlocked(Feature::moneyTrees);
  piece_.reset();
  tried_.reset();
  Scene().highlight->HideHighlighted();
  UpdateStagingTitle();
  styleColors->SetActive(canChange);
  mixAndMatchCard->SetActive(!isMixing_);
  mixAndMatchCard->SetInteractable(canMix);
  mixAndMatchHint->SetActive(canMix);
  mixAndMatchLock->SetActive(!canMix);
  rows_ = isMixing_ ? FindRows() : std::vector<Row>();
  stagingButtons.Fill(rows_, [this, canChange](StagingItemButton& button, const Row& row) {
    button.Owner()->name = OriginalOf(row.piece).itemName;
    button.Setup(Describe(row));
    button.button->SetInteractable(canChange || row.isSet);
    SetTap(*button.button, [this, row] { Tap(row); });
  });
  listEnd->SetActive(isMixing_ && canChange);
  listEnd->SetAsLastSibling();
  const auto count = Root() ? Root()->GetNumberOfStagingItems() : RenovationMaterialRoot::ItemCount();
  const bool isAnyThere = count.active > 0;
  neighborhoodInfo->ShowItems(count.active, std::min(count.all, Hub().GetCurrentStagingItemCap()));
  removeStagingButtonText->SetText(GameTextManager::GetTextStatic("staging_removeAll_label", "REMOVE ALL"));
  removeStagingButton->SetInteractable(isAnyThere);
  confirmRow->SetActive(true);
  if (canChange) confirmRow->Setup(*confirmStyleUIScript->PendingRenovation(), -1);
  confirmRow->confirmRenoPanel->Get<Button>()->SetInteractable(isAnyThere);
}

std::vector<StagingPage::Row> StagingPage::FindRows() const {
  std::vector<Row> rows;
  const RenovationMaterialRoot* root = Root();
  for (size_t item = 0; root && item < root->stagingItems.size(); ++item) {
    const StagingItem& one = root->stagingItems[item];
    if (!one.baseItem || IsFollower(one.originalBaseItemInfo)) continue;
    const bool isSet = !one.decorItems.empty();
    rows.push_back({{item}, isSet});
    if (!isSet || openSet_ != item) continue;
    rows.push_back({{item}, false, true});
    for (size_t decor = 0; decor < one.decorItems.size(); ++decor) {
      if (one.decorItems[decor] && !IsFollower(one.originalDecorItemInfos.at(decor)))
        rows.push_back({{item, static_cast<int>(decor)}, false, true});
    }
  }
  return rows;
}

StagingItemButton::Content StagingPage::Describe(const Row& row) const {
  const Object& object = *ObjectOf(row.piece);
  const int number = OriginalOf(row.piece).itemIndex + 1;
  StagingItemButton::Content content{.itemName = object.name,
                                     .title = StagingPieces::NameOf(object.name),
                                     .cost = PriceOf(object),
                                     .status = StatusOf(row.piece),
                                     .isPartOfSet = row.isPartOfSet};
  if (number > 1) content.title += " " + std::to_string(number);
  content.isCapped = content.status == Status::None && IsFull();
  if (!row.isSet) return content;
  content.title = StagingPieces::SetNameOf(object.name);
  content.isSet = true;
  content.isOpen = openSet_ == row.piece.item;
  content.highestCost = content.cost;
  for (const Ref<Object>& decor : Root()->stagingItems.at(row.piece.item).decorItems)
    if (decor) content.highestCost += PriceOf(*decor);
  return content;
}

void StagingPage::Tap(Row row) {
  AudioManager::Play(Sound::SELECT_ALT);
  if (row.isSet) {
    openSet_ = openSet_ == row.piece.item ? std::nullopt : std::optional(row.piece.item);
    ShowPieces();
    return ScrollTo(RowOf(row.piece));
  }
  const bool isThere = ObjectOf(row.piece)->IsActiveSelf();
  if (!isThere && IsFull()) {
    DialogManager::S()->CreateGenericDialog(
        GameTextManager::GetTextStatic("staging_maximumItemsReached_header", "OOPS!"),
        GameTextManager::GetTextStatic(
            "staging_maximumItemsReached_body",
            "Unable to add new item. You have reached the maximum number of items."));
    return;
  }
  // Nothing can stand on a table that isn't there.
  const Piece base{row.piece.item};
  if (row.piece.decor >= 0 && !ObjectOf(base)->IsActiveSelf()) return stagingButtons[RowOf(base)]->Jiggle();
  ShowAlternatives(row.piece);
}

// Of an open set the piece, not the set.
size_t StagingPage::RowOf(const Piece& piece) const {
  auto row =
      std::ranges::find_if(rows_.rbegin(), rows_.rend(), [&](const Row& one) { return one.piece == piece; });
  return row == rows_.rend() ? 0 : static_cast<size_t>(rows_.rend() - row) - 1;
}

void StagingPage::ScrollTo(size_t row) {
  if (row < stagingButtons.size())
    stagingSelectionScrollPanel->ScrollTo(*RectTransform::Of(*stagingButtons[row]));
}

void StagingPage::ScrollToTop() {
  stagingSelectionScrollPanel->SetVerticalPosition(1);
}

// ---- What could stand there instead

void StagingPage::ShowAlternatives(const Piece& piece) {
  const Object& object = *ObjectOf(piece);
  const bool isThere = object.IsActiveSelf();
  piece_ = piece;
  tried_.reset();
  alternatives_ = StagingPieces::FindAlternatives(OriginalOf(piece).itemName);
  menuTitle->SetText(StagingPieces::NameOf(object.name));
  styleColors->SetActive(false);
  confirmRow->SetActive(false);
  const std::string present = object.name;
  const bool hasOtherKinds = !alternatives_.empty() && StagingPieces::NameOf(alternatives_.front()) !=
                                                           StagingPieces::NameOf(alternatives_.back());
  std::string category;
  std::optional<size_t> presentRow;
  stagingButtons.Fill(alternatives_.size(), [&](StagingItemButton& button, size_t index) {
    const std::string& name = alternatives_[index];
    const bool isPresent = isThere && EqualIgnoringCase(name, present);
    if (isPresent) presentRow = index;
    const std::string kind = StagingPieces::NameOf(name);
    const bool isNewKind = std::exchange(category, kind) != kind;
    button.Owner()->name = name;
    button.Setup({.itemName = name,
                  .title = StagingPieces::StyleNameOf(name),
                  .category = hasOtherKinds && isNewKind ? kind : "",
                  .cost = Hub().appraiseManager->GetStagingItemPrice(name),
                  .status = isPresent ? StatusOf(piece) : Status::None});
    button.button->SetInteractable(true);
    SetTap(*button.button, [this, index] { ChooseAlternative(index); });
  });
  removeStagingButtonText->SetText(GameTextManager::GetTextStatic("staging_removeItem_label", "REMOVE ITEM"));
  removeStagingButton->SetInteractable(isThere);
  stagingSelectionScrollPanel->SetVerticalPosition(1);
  if (presentRow) ScrollTo(*presentRow);
  Scene().highlight->HighlightItem(*ObjectOf(piece));
}

void StagingPage::ChooseAlternative(size_t index) {
  if (tried_ == index) return;
  AudioManager::Play(Sound::SIDEBAR_SWAP_CATEGORY);
  if (tried_) stagingButtons[*tried_]->HideColors();
  tried_ = index;
  const std::string& name = alternatives_[index];
  const RenovationChoice& choice = *confirmStyleUIScript->PendingRenovation();
  const OriginalItemInfo& original = OriginalOf(*piece_);
  const auto chosen =
      GameUtility::GetOverwriteItem(choice.look.overwrites, original.itemName, original.itemIndex);
  const bool isPresent =
      ObjectOf(*piece_)->IsActiveSelf() && EqualIgnoringCase(ObjectOf(*piece_)->name, name);
  const MetaDataPropRow& row = *Hub().assetManager->GetMetaDataProp(name);
  stagingButtons[index]->ShowColors(
      {.skillId = GameUtility::SkillOf(choice.abilityID),
       .skillLevel = GameUtility::LevelOf(choice.abilityID),
       .itemId = row.propID},
      static_cast<int>(row.colorIDs.size()), [this](int tried) { Try(tried); },
      !isPresent ? -1
      : chosen   ? chosen->colorIndex
                 : ShownColor());
  ScrollTo(index);
}

// Only to look at.
void StagingPage::Try(int color) {
  triedColor_ = color;
  const IRenovation& pending = confirmStyleUIScript->PendingRenovation()->look;
  IRenovation look = pending;
  const OriginalItemInfo& original = OriginalOf(*piece_);
  GameUtility::SetOverwriteItemByName(look.overwrites, original.itemName, original.itemIndex,
                                      alternatives_[*tried_], color);
  Scene().looks->LoadCollections(look, true, false);
  stagingButtons[*tried_]->colors->ShowPotentialValue(look, &pending);
}

void StagingPage::PlacePiece() {
  if (!piece_ || !tried_) return;
  AudioManager::Play(Sound::TASK_COMPLETE);
  Overwrites overwrites = confirmStyleUIScript->PendingRenovation()->look.overwrites;
  const OriginalItemInfo& original = OriginalOf(*piece_);
  GameUtility::SetOverwriteItemByName(overwrites, original.itemName, original.itemIndex,
                                      alternatives_[*tried_], triedColor_);
  ReturnWith(overwrites);
}

void StagingPage::ReturnWith(const Overwrites& overwrites) {
  const Piece piece = piece_.value_or(Piece{0});
  confirmStyleUIScript->UpdateOverwrites(overwrites);
  ShowPieces();
  ScrollTo(RowOf(piece));
}

// With a piece goes what stands on it.
void StagingPage::RemovePieces() {
  if (!piece_) {
    DialogManager::S()->CreateGenericDialog(
        GameTextManager::GetTextStatic("staging_removeAll_label", "REMOVE ALL"),
        GameTextManager::GetTextStatic("staging_removeAll_body",
                                       "Are you sure you want to remove all items and customize?"),
        GameTextManager::GetTextStatic("yes", "YES"), WhileAlive(this, [this] { RemoveAll(); }), nullptr,
        true, true, GameTextManager::GetTextStatic("no", "NO"));
    return;
  }
  Overwrites overwrites = confirmStyleUIScript->PendingRenovation()->look.overwrites;
  const StagingItem& item = Root()->stagingItems.at(piece_->item);
  TakeAway(overwrites, OriginalOf(*piece_));
  if (piece_->decor < 0)
    for (const OriginalItemInfo& decor : item.originalDecorItemInfos) TakeAway(overwrites, decor);
  ReturnWith(overwrites);
}

void StagingPage::RemoveAll() {
  if (!confirmStyleUIScript->PendingRenovation() || !Root()) return;
  Overwrites overwrites = confirmStyleUIScript->PendingRenovation()->look.overwrites;
  Root()->DoActionPerItem(
      [&](const Object*, const OriginalItemInfo& original) { TakeAway(overwrites, original); }, false, true);
  ReturnWith(overwrites);
}

// ---- The way back

void StagingPage::StepBack() {
  if (tried_) {
    stagingButtons[*tried_]->HideColors();
    tried_.reset();
    confirmStyleUIScript->ShowOnHouse();
    return Scene().highlight->HighlightItem(*ObjectOf(*piece_));
  }
  if (piece_) {
    const size_t row = RowOf(*piece_);
    ShowPieces();
    return ScrollTo(row);
  }
  if (openSet_) {
    openSet_.reset();
    return ShowPieces();
  }
  if (!confirmStyleUIScript->IsPendingRenovationModified()) return left.Raise();
  DialogManager::S()->CreateGenericDialog(
      GameTextManager::GetTextStatic("staging_cancelWarning_header", "RESET ITEMS"),
      GameTextManager::GetTextStatic(
          "staging_cancelWarning_body",
          "Stepping back to the previous page will reset custom items. Do you want to continue?"),
      GameTextManager::GetTextStatic("yes", "YES"), WhileAlive(this, [this] { left.Raise(); }), nullptr, true,
      true, GameTextManager::GetTextStatic("no", "NO"));
}

}  // namespace casmora
