/*
 * Shows one style for a room, lets the player recolour it as a whole or swap single pieces, and
 * keeps the result as a pending renovation. SetupStaging comes first: it finds the choice and
 * whether a job already runs, in which case the pieces are listed but can't be changed. Changes go
 * to confirmStyleUIScript, and ShowPieces then redraws the page from there. StagingAlternatives
 * takes over for a single piece and hands its overwrites back through the decided event. The
 * entries of rows_ and stagingButtons must match by index, since scrolling finds a button through
 * its row.
 */
#include "houseui/staging/StagingPage.h"

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameUtility.h"
#include "core/SkillIds.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "data/HouseData.h"
#include "engine/ui/Arrival.h"
#include "house/HouseHighlight.h"
#include "house/HouseScene.h"
#include "houseui/ShownHouse.h"
#include "houseui/ViewportShift.h"
#include "houseui/staging/StagingPieces.h"
#include "hub/PlayerProgress.h"
#include "hub/UISoundType.h"
#include "renovation/StagingOverwrites.h"
#include "selling/Prices.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "tutorial/ingame/IG_MS_StagingMixAndMatchLevelUp.h"
#include "ui/AnimationUtils.h"
#include "ui/Dialogs.h"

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
  Field("placedPieces", &StagingPage::placedPieces);
  Field("placedPiece", &StagingPage::placed);
  Field("neighborhoodInfo", &StagingPage::neighborhoodInfo);
  Field("pieces", &StagingPage::pieces);
  Field("stagingButton", &StagingPage::stagingButtons);
  Field("listEnd", &StagingPage::listEnd);
  Field("removeStagingButton", &StagingPage::removeStagingButton);
  Field("alternatives", &StagingPage::alternatives);
  Action("MixAndMatch", &StagingPage::MixAndMatch);
  Action("RemoveAllPieces", &StagingPage::RemoveAllPieces);
  Action("ScrollToTop", &StagingPage::ScrollToTop);
}

namespace {

using GameConstants::Feature;
using Sound = UISoundType;

HouseScene& Scene() {
  return *HouseScene::S();
}

// Pieces that are always changed together have one row.
bool IsFollower(const OriginalItemInfo& piece) {
  // Index 0 leads: of four grouped chairs with indices 0 to 3, the first gets the row and the
  // others follow. Pieces that aren't grouped keep a row each.
  return piece.itemIndex > 0 && GameUtility::IsItemGrouped(piece.itemName);
}

int PriceOf(const Object& piece) {
  return StagingItemPrice(piece.name);
}

}  // namespace

void StagingPage::OnCreate() {
  alternatives->decided.Add([this](const Overwrites& overwrites) { ReturnWith(overwrites); }, this);
}

// ---- A style

void StagingPage::SetupStaging(const IRenovation& place, int style) {
  place_ = place;
  style_ = style;
  openSet_.reset();
  const RenovationChoices choices(place_, *ShownHouse(), *Scene().currentTemplate);
  const auto choice = choices.Staging(style);
  // The room has no such choice, so the menu returns to its styles; everything below needs one.
  if (!choice) return left.Raise();
  runningSlot_ = choices.RunningSlot();
  // With a running job the pieces are listed at once; otherwise the list waits for MixAndMatch.
  isMixing_ = runningSlot_ >= 0;
  furniture_ = RoomFurniture(place_, runningSlot_ >= 0);
  mutualCostPanel->Setup(*choice);
  // This creates the pending renovation that ShownLook and ShowPieces read, so it comes before
  // them. With a running job the look comes from the worker instead.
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
  // The result refers into the pending renovation or the worker's job, so whoever keeps the look
  // must copy it, as WayBack does.
  if (runningSlot_ < 0) return confirmStyleUIScript->PendingRenovation()->look;
  return *ShownHouse()->workers.at(static_cast<size_t>(runningSlot_));
}

// The whole room in one of the colours that the player has for such rooms.
void StagingPage::ShowStyleColors() {
  styleColors->SetActive(runningSlot_ < 0);
  if (runningSlot_ >= 0) return;
  const RenovationChoice& choice = *confirmStyleUIScript->PendingRenovation();
  const SwatchSlots colors{.skillId = GameUtility::SkillOf(choice.abilityID), .roomType = ShownRoomKind()};
  styleColorStrip->Setup(
      colors, choice.ColorCount(),
      [this](int color) {
        // The present colour needs no update. Another one also needs ShowPieces, as the pictures
        // are painted in the colours of the shown look.
        if (color == ShownColor()) return;
        confirmStyleUIScript->UpdateColorIndex(color);
        ShowPieces();
      },
      ShownColor());
}

int StagingPage::ShownColor() const {
  const int collection = confirmStyleUIScript->PendingRenovation()->look.collection;
  return GameUtility::ExtractCollectionMaterialColor(collection).color;
}

void StagingPage::UpdateStagingTitle() {
  const auto& pending = confirmStyleUIScript->PendingRenovation();
  // Without a pending renovation the title is simply the style's name.
  const bool isMixed =
      pending && GameUtility::IsThereMixedStagingStyleOverwrites(pending->look.overwrites, style_);
  menuTitle->SetText(isMixed ? GameText("staging_custom_header") : StagingPieces::NameOfStyle(style_));
}

// ---- Its pieces

void StagingPage::MixAndMatch() {
  PlayUISound(Sound::SIDEBAR_SWAP_CATEGORY);
  // Set before ShowPieces, which builds rows only while this is true. The list then stays open
  // until SetupStaging or a way back sets the flag anew.
  isMixing_ = true;
  ShowPieces();
  BlockDoubleTap();
  StartTask(ScrollToPieces());
  if (auto* lessons = InGameTutorialMainManager::S())
    lessons->RunInGameTutorialMilestone<IG_MS_StagingMixAndMatchLevelUp>(true);
}

// The first one comes to the top.
Task StagingPage::ScrollToPieces() {
  constexpr float ITEM_LIST_SCROLL_TIME = 0.4f;
  co_await NextFrame();  // until all have found their places
  const Ref<ScrollView> panel = stagingSelectionScrollPanel;
  const ScrollView& list = *panel;
  const RectTransform& all = *pieces->Get<RectTransform>();
  // The formula takes the position as that of the list's centre: with y = −700 and a height of
  // 1000, the list starts 200 below the top. If 1500 of content lies in a viewport of 900, then
  // 600 is hidden and the target is 1 − 200 / 600, about 0.67, where 1 is the top. Counting at
  // least the part above as hidden keeps the target from dropping below 0 when the content is too
  // short to scroll that far.
  const float above = -all.AnchoredPosition().y - all.Height() / 2,
              hidden = std::max(list.content->Height() - list.viewport->Height(), above);
  co_await AnimationUtils::LerpScrollNormalized(panel, list.VerticalPosition(), 1 - above / hidden,
                                                ITEM_LIST_SCROLL_TIME);
}

// Redraws everything that depends on the chosen look, and closes the alternatives as well, so the
// ways back to the list lead through here.
void StagingPage::ShowPieces() {
  const bool canChange = runningSlot_ < 0, canMix = PlayerProgress::IsFeatureUnlocked(Feature::moneyTrees);
  pieces->SetActive(true);
  alternatives->SetActive(false);
  Scene().highlight->HideHighlighted();
  UpdateStagingTitle();
  styleColors->SetActive(canChange);
  mixAndMatchCard->SetActive(!isMixing_);
  mixAndMatchCard->SetInteractable(canMix);
  mixAndMatchHint->SetActive(canMix);
  mixAndMatchLock->SetActive(!canMix);
  ShowPlaced();
  rows_ = isMixing_ ? FindRows() : std::vector<Row>();
  stagingButtons.Fill(rows_, [this, canChange](StagingItemButton& button, const Row& row) {
    button.Owner()->name = furniture_.OriginalOf(row.piece).itemName;
    button.Setup(Describe(row));
    // While a job runs no piece can be swapped, but a set can still be opened to see what is in
    // it.
    button.button->SetInteractable(canChange || row.isSet);
    SetTap(*button.button, [this, row] { Tap(row); });
  });
  listEnd->SetActive(isMixing_ && canChange);
  const auto count = furniture_.Count();
  const bool isAnyThere = count.active > 0;
  neighborhoodInfo->ShowItems(count.active, count.all);
  // With nothing standing in the room there is nothing to remove and, below, nothing to confirm.
  removeStagingButton->SetInteractable(isAnyThere);
  confirmRow->SetActive(true);
  // A new colour or piece changes the pending choice, so the row is set up again; −1 means that no
  // job is running.
  if (canChange) confirmRow->Setup(*confirmStyleUIScript->PendingRenovation(), -1);
  confirmRow->confirmRenoPanel->Get<Button>()->SetInteractable(isAnyThere);
}

void StagingPage::ShowPlaced() {
  std::vector<RoomPiece> there;
  // The cards stand in for the list while it is closed. No set is open then, so a set appears as
  // its base piece alone.
  for (const Row& row : isMixing_ ? std::vector<Row>() : FindRows())
    if (furniture_.IsThere(row.piece)) there.push_back(row.piece);
  placedPieces->SetActive(!there.empty());
  placed.Fill(there, [this](Object& card, const RoomPiece& piece) {
    card.Child("Picture")->Get<UIImage>()->SetSprite(
        StagingPieces::PictureOf(furniture_.ObjectOf(piece)->name, furniture_.ColorOf(piece, ShownLook())));
  });
}

// A table with two single decor pieces gives one row while closed and four while open: the set,
// the table itself and both decor pieces. The set and its table hold an equal RoomPiece and differ
// only in their flags.
std::vector<StagingPage::Row> StagingPage::FindRows() const {
  std::vector<Row> rows;
  const RenovationMaterialRoot* root = furniture_.Root();
  for (size_t item = 0; root && item < root->stagingItems.size(); ++item) {
    const StagingItem& one = root->stagingItems[item];
    // An item without a base piece is skipped together with its decor.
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
  const Object& object = *furniture_.ObjectOf(row.piece);
  // Indices count from 0 and labels from 1: index 1 gives a title ending in 2, while the first
  // piece gets no number.
  const int number = furniture_.OriginalOf(row.piece).itemIndex + 1;
  StagingItemButton::Content content{.itemName = object.name,
                                     .title = StagingPieces::NameOf(object.name),
                                     .color = furniture_.ColorOf(row.piece, ShownLook()),
                                     .cost = PriceOf(object),
                                     .status = furniture_.StatusOf(row.piece),
                                     .isPartOfSet = row.isPartOfSet};
  if (number > 1) content.title += " " + std::to_string(number);
  // A full room caps only what isn't there yet; a piece that stands in it can still be swapped.
  content.isCapped = content.status == StagingItemButton::Status::None && furniture_.IsFull();
  if (!row.isSet) return content;
  content.title = StagingPieces::SetNameOf(object.name);
  content.isSet = true;
  content.isOpen = openSet_ == row.piece.item;
  // A set's price is a range: a base of 100 with decor of 20 and 30 goes from 100, the base alone,
  // to 150 for everything. Empty decor places add nothing.
  content.highestCost = content.cost;
  for (const Ref<Object>& decor : furniture_.Root()->stagingItems.at(row.piece.item).decorItems)
    if (decor) content.highestCost += PriceOf(*decor);
  return content;
}

// The row comes by value because ShowPieces replaces rows_ and sets the taps anew, while the piece
// is still needed for scrolling afterwards.
void StagingPage::Tap(Row row) {
  PlayUISound(Sound::SELECT_ALT);
  if (row.isSet) {
    // A tap on the open set closes it. Opening another closes the first, as there is one openSet_.
    openSet_ = openSet_ == row.piece.item ? std::nullopt : std::optional(row.piece.item);
    ShowPieces();
    return ScrollTo(row.piece);
  }
  if (!furniture_.IsThere(row.piece) && furniture_.IsFull()) {
    Dialogs::CreateGenericDialog(GameText("staging_maximumItemsReached_header"),
                                 GameText("staging_maximumItemsReached_body"));
    return;
  }
  // Nothing can stand on a table that isn't there.
  const RoomPiece base{row.piece.item};
  if (row.piece.decor >= 0 && !furniture_.IsThere(base)) return stagingButtons[RowOf(base)]->Jiggle();
  ShowAlternatives(row.piece);
}

// Of an open set the piece, not the set.
size_t StagingPage::RowOf(const RoomPiece& piece) const {
  // Searching from the end finds the base piece before the set's row, which compares equal and
  // stands above it. If those are rows 3 and 2, rend() − row is 4 and the result is 3. Without a
  // match the result is 0.
  auto row =
      std::ranges::find_if(rows_.rbegin(), rows_.rend(), [&](const Row& one) { return one.piece == piece; });
  return row == rows_.rend() ? 0 : static_cast<size_t>(rows_.rend() - row) - 1;
}

void StagingPage::ScrollTo(const RoomPiece& piece) {
  const size_t row = RowOf(piece);
  // RowOf returns 0 for an empty list too, so the index must be checked.
  if (row < stagingButtons.size())
    stagingSelectionScrollPanel->ScrollTo(*RectTransform::Of(*stagingButtons[row]));
}

void StagingPage::ScrollToTop() {
  stagingSelectionScrollPanel->SetVerticalPosition(1);
}

// ---- Changing them

void StagingPage::ShowAlternatives(const RoomPiece& piece) {
  menuTitle->SetText(StagingPieces::NameOf(furniture_.ObjectOf(piece)->name));
  styleColors->SetActive(false);
  confirmRow->SetActive(false);
  pieces->SetActive(false);
  alternatives->SetActive(true);
  alternatives->Show(furniture_, piece);
  BlockDoubleTap();
}

void StagingPage::ReturnWith(const Overwrites& overwrites) {
  // The overwrites go in first, since ShowPieces draws from them; the row to scroll to exists only
  // after that.
  confirmStyleUIScript->UpdateOverwrites(overwrites);
  ShowPieces();
  ScrollTo(alternatives->Piece());
  BlockDoubleTap();
}

// It isn't meant for what appears.
void StagingPage::BlockDoubleTap() {
  Arrival::Of(*stagingSelectionScrollPanel->Owner()).Come();
}

void StagingPage::RemoveAllPieces() {
  auto remove = [this] {
    // Checked when the player answers, not when the dialog opens, as things may have changed in
    // between.
    if (!confirmStyleUIScript->PendingRenovation() || !furniture_.Root()) return;
    Overwrites overwrites = confirmStyleUIScript->PendingRenovation()->look.overwrites;
    auto takeAway = [&](const Object*, const OriginalItemInfo& piece) {
      GameUtility::SetOverwriteItemByName(overwrites, piece.itemName, piece.itemIndex, "", 0);
    };
    // The changes gather in one copy and are handed over in a single update instead of one per
    // piece.
    furniture_.Root()->DoActionPerItem(takeAway, false, true);
    confirmStyleUIScript->UpdateOverwrites(overwrites);
    ShowPieces();
  };
  Dialogs::CreateGenericDialog(GameText("staging_removeAll_label"), GameText("staging_removeAll_body"),
                               GameText("yes"), WhileAlive(this, remove), nullptr, true, true,
                               GameText("no"));
}

// ---- The way back

void StagingPage::StepBack() {
  // Each call undoes one step: a piece being tried, then the alternatives, then an open set, and
  // at last the page itself. The list of pieces isn't a step of its own, so from there the way
  // leads out to the styles.
  if (alternatives->Owner()->IsActiveSelf()) {
    if (alternatives->StopTrying()) return;
    ShowPieces();
    return ScrollTo(alternatives->Piece());
  }
  if (openSet_) {
    openSet_.reset();
    return ShowPieces();
  }
  AskToLeave([this] { left.Raise(); });
}

void StagingPage::AskToLeave(std::function<void()> leave) {
  // Without modified pieces there is nothing to lose, so leave runs at once; otherwise it waits
  // for a yes.
  if (!confirmStyleUIScript->IsPendingRenovationModified()) return leave();
  Dialogs::CreateGenericDialog(GameText("staging_cancelWarning_header"),
                               GameText("staging_cancelWarning_body"), GameText("yes"),
                               WhileAlive(this, std::move(leave)), nullptr, true, true, GameText("no"));
}

std::function<void()> StagingPage::WayBack() {
  std::function<void()> toPiece;
  if (alternatives->Owner()->IsActiveSelf()) {
    toPiece = [this, piece = alternatives->Piece(), toTried = alternatives->WayBack()] {
      ShowAlternatives(piece);
      toTried();
    };
  }
  // The look is copied here, because the pending renovation that it refers to will be replaced
  // when SetupStaging runs again.
  return [this, place = place_, style = style_, look = ShownLook(), isMixing = isMixing_, openSet = openSet_,
          isModified = confirmStyleUIScript->IsPendingRenovationModified(), toPiece] {
    SetupStaging(place, style);
    // If a job runs by then, its own look is shown and the saved choices are dropped.
    if (runningSlot_ >= 0) return;
    confirmStyleUIScript->UpdateColorIndex(
        GameUtility::ExtractCollectionMaterialColor(look.collection).color);
    if (isModified) confirmStyleUIScript->UpdateOverwrites(look.overwrites);
    // Restored after SetupStaging, which resets both of these.
    isMixing_ = isMixing;
    openSet_ = openSet;
    // The strip was drawn with the colour of the fresh set-up, so it is drawn again with the
    // restored one.
    ShowStyleColors();
    ShowPieces();
    // Comes last, since ShowPieces would hide the alternatives that this opens.
    if (toPiece) toPiece();
  };
}

}  // namespace casmora
