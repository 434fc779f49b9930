/*
 * Adds to the lesson table the acts of the first house and ties its steps to the run of lessons.
 * Init starts the first step at once; IncreaseStep asks TutorialMainManager before a step and has
 * it check the progress afterwards. Collect, Fly and Celebrate start something, put up the pane
 * and wait for its end, which ends the step.
 */
#include "tutorial/firstrun/FirstRunMilestone.h"

#include "house/camera/HouseFlights.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "tutorial/firstrun/TutorialMainManager.h"
#include "tutorial/firstrun/TutorialTimeHover.h"
#include "ui/MenuUIScript.h"

namespace casmora {

DESCRIBE(FirstRunMilestone) {}

Object& FirstRunMilestone::Screen() {
  return *TutorialMainManager::S()->screen;
}

void FirstRunMilestone::Init() {
  TutorialMilestone::Init();
  IncreaseStep();
}

void FirstRunMilestone::IncreaseStep() {
  TutorialMainManager& lessons = *TutorialMainManager::S();
  if (!lessons.MayGoOn()) return;
  TutorialMilestone::IncreaseStep();
  // Comes after the acts have run, as the lesson may just have reached its last step. When an act
  // goes on by itself, the inner call gets here first.
  lessons.CheckProgress();
}

TutorialUIScript& FirstRunMilestone::Overlay() const {
  return *TutorialMainManager::S()->overlay;
}

TutorialMilestone::Act FirstRunMilestone::Report(const char* event) {
  return [event] { Analytics::SendFactsEvent("dedicated_tutorial", event); };
}

TutorialMilestone::Act FirstRunMilestone::PlaySong(Song song) {
  return [song] { AudioManager::S()->PlaySong(song); };
}

TutorialMilestone::Act FirstRunMilestone::Introduce(Bar bar) {
  return [bar] { Hud().Introduce(bar); };
}

TutorialMilestone::Act FirstRunMilestone::Do(Deed deed) {
  return [deed] { Hud().Do(deed); };
}

TutorialMilestone::Act FirstRunMilestone::Collect() {
  return [this] {
    auto* timer = Part<TutorialTimeHover>();
    timer->Collect();
    // Block and WaitUntil only build acts; the second pair of brackets runs them now, within this
    // step.
    Block()();
    WaitUntil([=] { return !timer->IsCollecting(); })();
  };
}

TutorialMilestone::Act FirstRunMilestone::BeDone(Work work) {
  return [work] {
    // On the usual way the table has paid already, so Do has to bear a second call. The star is
    // given just when the work wasn't finished.
    Pay(work)();
    if (House().IsFinished(work)) return;
    House().Finish(work, false);
    Hud().EarnStar({});
  };
}

TutorialMilestone::Act FirstRunMilestone::Open(const char* part) {
  return [part] {
    // The part must exist, for the result is used unchecked. It is looked up when the act runs.
    Object& object = *Screen().FindDescendant(part);
    auto* menu = object.Get<MenuUIScript>();
    PlayUISound(menu ? Sound::WINDOW_POPUP_MEDIUM : Sound::WINDOW_POPUP_SMALL);
    if (menu) return menu->ShowHide(true);
    object.SetActive(true);
    if (auto* motion = object.Get<CMAnimUIObjectScript>()) motion->PlayObjectAppearAnim();
  };
}

TutorialMilestone::Act FirstRunMilestone::Close(const char* part) {
  return [part] {
    Object& object = *Screen().FindDescendant(part);
    auto* menu = object.Get<MenuUIScript>();
    menu ? menu->ShowHide(false) : object.SetActive(false);
  };
}

TutorialMilestone::Act FirstRunMilestone::Price(const char* label, int amount) {
  // Unchecked as well, so what holds the label is opened first.
  return [=] { World::FindObject(label)->Get<CMTextUIHelper>()->SetText(FormatNumber(amount, "#,###")); };
}

TutorialMilestone::Act FirstRunMilestone::Fly(std::function<void()> depart) {
  return [this, depart = std::move(depart)] {
    // First the flight, then the wait: before departure nothing flies and the condition would hold
    // already.
    depart();
    Block()();
    WaitUntil([] { return !HouseFlights::IsFlying(); })();
  };
}

TutorialMilestone::Act FirstRunMilestone::GoTo(UIState view) {
  const Sound sound = view == UIState::Room_Inner ? Sound::TASK_EXPAND : Sound::TASK_MINIMIZE;
  return Fly([=] {
    PlayUISound(sound);
    House().Flights().GoTo(view);
  });
}

TutorialMilestone::Act FirstRunMilestone::Enter(Work work) {
  return Fly([work] {
    PlayUISound(Sound::TASK_EXPAND);
    House().Flights().EnterRoom(House().RoomOf(work));
  });
}

TutorialMilestone::Act FirstRunMilestone::Celebrate(HouseFanfare fanfare) {
  return Celebrate([fanfare](HouseFanfares& fanfares) { fanfares.Show(fanfare); });
}

TutorialMilestone::Act FirstRunMilestone::Celebrate(std::function<void(HouseFanfares&)> show) {
  return [this, show = std::move(show)] {
    auto* fanfares = Part<HouseFanfares>();
    // This has to make the fanfares active, or the wait has nothing to wait for.
    show(*fanfares);
    Block()();
    WaitUntil([=] { return !fanfares->IsActiveAndEnabled(); })();
  };
}

}  // namespace casmora
