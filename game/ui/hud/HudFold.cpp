/*
 * Folds the HUD's town part away while the player looks at a house, and unfolds it on a tap.
 * HudFold moves two shared values between 0 and 1 each frame, and the other two components turn
 * them into alpha and width. Whether it is unfolded is kept nowhere but in the active state of
 * "elsewhere", which Unfold sets and Fold clears.
 */
#include "ui/hud/HudFold.h"

#include "engine/scene/SceneLoader.h"
#include "engine/ui/Arrival.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "hub/PlayerRecords.h"
#include "showcase/Showcase.h"
#include "ui/BackKey.h"
#include "ui/effects/Cascade.h"
#include "ui/effects/Veil.h"
#include "ui/hud/Hud.h"
#include "ui/hud/Menus.h"
#include "ui/hud/Trips.h"
#include "ui/widgets/UINotification.h"

namespace casmora {

DESCRIBE(HudFold) {
  Field("rail", &HudFold::rail);
  Field("elsewhere", &HudFold::elsewhere);
  Field("mark", &HudFold::mark);
  Action("Unfold", &HudFold::Unfold);
  Action("Fold", &HudFold::Fold);
}

DESCRIBE(FoldsAway) {
  Field("need", &FoldsAway::need);
}

DESCRIBE(FoldsNarrower) {
  Field("width", &FoldsNarrower::width);
  Field("number", &FoldsNarrower::number).Optional();
}

namespace {

constexpr const char* kBackKey = "HudFold_Fold";
constexpr float kFolds = 0.2f;  // seconds
constexpr float kShrinks = 20;  // units a second

// Unscaled time keeps it moving while the game's time stands still. A frame of 0.05 s changes the
// value by 0.25, so four of them fold or unfold all.
void Move(float& openness, bool isOpen) {
  openness = std::clamp(openness + Clock::UnscaledDelta() / (isOpen ? kFolds : -kFolds), 0.0f, 1.0f);
}

}  // namespace

void HudFold::OnStart() {
  // The back key belongs to it only as long as it is there.
  BackKey::Add(
      kBackKey, [this] { Fold(); }, elsewhere->Get<Button>());
}

void HudFold::Unfold() {
  elsewhere->SetActive(true);
  rail->Get<Cascade>()->PopUp();
  Arrival::Of(*rail).Come();  // its first button comes where the player has tapped
  BackKey::Queue(kBackKey);
}

void HudFold::OnUpdate() {
  // The exchange stores the new state and yields the old one, so hasPanelCome is true only in the
  // frame in which a veil rises. A panel that was already up doesn't fold the rail again.
  const bool seesHouse = SceneLoader::ActiveScene() == "House" && !IsVotingOnHouses() && !Hud::IsMapOpen() &&
                         !Hud::StoreUIOpen(),
             wasVeiled = std::exchange(isVeiled_, Veil::IsUp()), hasPanelCome = isVeiled_ && !wasVeiled;
  // Folding outside a house too means that the next house starts folded; isOpen below still keeps
  // the town's HUD open there.
  if (!seesHouse || hasPanelCome || !elsewhere->IsActiveInHierarchy()) Fold();
  const bool isOpen = !seesHouse || elsewhere->IsActiveSelf();
  Move(openness_, isOpen);
  Move(workOpenness_, isOpen || isVeiled_ || IsInOwnHouse());
  mark->SetActive(
      std::ranges::any_of(rail->Parent()->GetAllInChildren<UINotification>(), &UINotification::IsShown));
}

void FoldsAway::OnCreate() {
  group_ = Get<CanvasGroup>();
  if (!group_) group_ = Owner()->Add<CanvasGroup>();
}

// After animators, which would bring it back.
void FoldsAway::OnLateUpdate() {
  // In the order of Need. At an openness of 0.25, Town gets 0.25 and House 0.75.
  const float shares[] = {HudFold::Openness(), HudFold::WorkOpenness(), 1 - HudFold::Openness()};
  group_->alpha = shares[static_cast<size_t>(need)];
  // Taps work only when fully shown, which the clamp reaches exactly. While it fades it still
  // blocks input.
  group_->interactable = group_->alpha == 1;
  group_->blocksInput = group_->alpha > 0;
}

void FoldsNarrower::OnCreate() {
  // The full width has to be read before OnUpdate first changes it.
  openWidth_ = RectTransform::Of(*this)->Width();
}

void FoldsNarrower::OnUpdate() {
  if (number) FollowNumber();
  // A width of 0 leaves no room for the number either. With a width of 60, an open width of 100
  // and a number of 30, it goes from 90 to 130.
  const float narrow = width > 0 ? width + numberWidth_ : 0,
              needed = Lerp(narrow, openWidth_ + numberWidth_, HudFold::Openness());
  const float share = Get<FoldsAway>() ? HudFold::WorkOpenness() : 1;
  RectTransform::Of(*this)->SetWidth(share * needed);
}

// Slowly when it gets shorter: the row would tremble with each digit of a number that counts.
void FoldsNarrower::FollowNumber() {
  if (number->GetText() != measured_) {
    measured_ = number->GetText();
    wanted_ = number->GetLayoutSize(Axis::Horizontal).preferred;
  }
  // Growth shows at once, while going from 50 to 40 takes half a second.
  numberWidth_ = std::max(wanted_, numberWidth_ - kShrinks * Clock::UnscaledDelta());
}

}  // namespace casmora
