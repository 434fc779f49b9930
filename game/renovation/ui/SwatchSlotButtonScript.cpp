/*
 * Draws one slot for a colour and keeps it current while it is enabled. Everything shown follows
 * from the state that SwatchSlots gives for the slot, so Refresh can be called at any time and in
 * any order. It runs after Setup, on enabling, and on news from the profile or of new colours. A
 * tap either passes the slot on to the callback or first buys it.
 */
#include "renovation/ui/SwatchSlotButtonScript.h"

#include "core/Engine.h"
#include "core/GameEvents.h"
#include "core/GlobalEventSystem.h"
#include "core/The.h"
#include "core/WhileAlive.h"
#include "engine/ui/LayoutElement.h"
#include "hub/UISoundType.h"
#include "renovation/ProfileManager.h"

namespace casmora {

DESCRIBE(SwatchSlotButtonScript) {
  Field("contentParent", &SwatchSlotButtonScript::contentParent);
  Field("unlockParent", &SwatchSlotButtonScript::unlockParent);
  Field("plusParent", &SwatchSlotButtonScript::plusParent);
  Field("newText", &SwatchSlotButtonScript::newText);
  Field("selection", &SwatchSlotButtonScript::selection);
  Field("priceText", &SwatchSlotButtonScript::priceText);
  Field("sample", &SwatchSlotButtonScript::sample);
  Field("background", &SwatchSlotButtonScript::background);
  Field("button", &SwatchSlotButtonScript::button);
  Action("OnTapped", &SwatchSlotButtonScript::OnTapped);
}

namespace {

using Slot = SwatchSlots::Slot;
using ProfileEvent = ProfileManager::ProfileEvent;

constexpr Color kFillNow{0.12f, 0.69f, 0.63f, 1}, kFillLater{0.8f, 0.76f, 0.7f, 1},
    kFresh{0.76f, 0.94f, 0.9f, 1};

}  // namespace

void SwatchSlotButtonScript::Setup(const SwatchSlots& place, int slot, Tapped tapped) {
  place_ = place;
  slot_ = slot;
  Owner()->name = "slot" + std::to_string(slot);
  tapped_ = std::move(tapped);
  SetSelected(false);
  // Needed although OnEnable draws as well, because the button may have been enabled before it had
  // a slot, or had another one.
  Refresh();
}

// Listens only while enabled, and so misses changes in between; the Refresh at the end makes up
// for them.
void SwatchSlotButtonScript::OnEnable() {
  if (!GameRuns()) return;  // drawn by itself
  auto& changes = The<ProfileManager>().SkillTreeEventSystem;
  changes.StartListening(ProfileEvent::SkillUpdated, this, &SwatchSlotButtonScript::OnChanged);
  changes.StartListening(ProfileEvent::StagingPropUpdated, this, &SwatchSlotButtonScript::OnChanged);
  GlobalEventSystem::Instance()->EventSystem.StartListening(Events::NewSkillColorsUpdated, this,
                                                            &SwatchSlotButtonScript::Refresh);
  Refresh();
}

void SwatchSlotButtonScript::OnDisable() {
  // The same test as in OnEnable guards the profile, while the bus is tested by itself, as it may
  // be gone already.
  if (GameRuns()) {
    auto& changes = The<ProfileManager>().SkillTreeEventSystem;
    changes.StopListening(ProfileEvent::SkillUpdated, this, &SwatchSlotButtonScript::OnChanged);
    changes.StopListening(ProfileEvent::StagingPropUpdated, this, &SwatchSlotButtonScript::OnChanged);
  }
  if (auto* bus = GlobalEventSystem::Instance())
    bus->EventSystem.StopListening(Events::NewSkillColorsUpdated, this, &SwatchSlotButtonScript::Refresh);
}

void SwatchSlotButtonScript::OnChanged(const std::string& id) {
  // Changes to other skills and items are passed over. The item's id is compared in lower case,
  // the skill's as it stands.
  if (id == place_.skillId || id == ToLower(place_.itemId)) Refresh();
}

void SwatchSlotButtonScript::Refresh() {
  // A negative slot means that Setup has not run, so there is nothing to ask place_ about.
  if (slot_ < 0) return;
  const Slot state = place_.StateOf(slot_);
  contentParent->SetActive(state != Slot::Hidden);
  // Hiding the content alone would leave a gap in the row, so the layout has to pass over the slot
  // too.
  Get<LayoutElement>()->SetIgnoresLayout(state == Slot::Hidden);
  unlockParent->SetActive(state == Slot::ForSale);
  // Both empty states show a plus, but only the next one in turn has the strong colour and takes a
  // tap. So the slots are filled in order.
  plusParent->SetActive(state == Slot::NextEmpty || state == Slot::Empty);
  plusParent->SetColor(state == Slot::NextEmpty ? kFillNow : kFillLater);
  button->SetInteractable(state != Slot::Empty);
  newText->SetActive(state != Slot::Hidden && place_.IsNewsFor(slot_));
  priceText->SetText(std::to_string(place_.PriceOf(slot_)));
  sample->SetActive(state == Slot::Color || state == Slot::NextEmpty);
  // ColorIn is asked only when the slot holds a colour; otherwise there is no index to show.
  background->SetColor(state == Slot::Color ? place_.Shown(place_.ColorIn(slot_)) : kFresh);
}

void SwatchSlotButtonScript::OnTapped() {
  PlayUISound(UISoundType::SELECT_ALT);
  // A filled slot goes to the callback too, so its colour can be changed. Without a callback the
  // tap ends here.
  if (place_.StateOf(slot_) != Slot::ForSale) return tapped_ ? tapped_(slot_) : void();
  // The callback waits for the purchase to go through, and WhileAlive covers a button that is gone
  // by then.
  place_.Buy(slot_, WhileAlive(this, [this] {
               if (tapped_) tapped_(slot_);  // the new slot wants a colour
             }));
}

}  // namespace casmora
