/*
 * Decides what a press of the back key does. Screens register an action under a name and put that
 * name on a queue when they open; a press takes the newest name off and calls its action. The
 * queue holds names only, so an action can be replaced while its screen is open. A press first
 * drops the names of screens that are gone or hidden, and the scene decides what happens if
 * nothing is left. The BackKey functions at the end are the way in for other code.
 */
#include "ui/BackButtonManager.h"

#include "core/DebugInfo.h"
#include "core/GameText.h"
#include "engine/app/App.h"
#include "engine/assets/Assets.h"
#include "engine/input/Keys.h"
#include "engine/scene/SceneLoader.h"
#include "hub/LoadingSceneScript.h"
#include "tutorial/InGameTutorialMainManager.h"
#include "ui/BackKey.h"
#include "ui/UIDialog.h"
#include "ui/hud/Hud.h"

namespace casmora {

DESCRIBE(BackButtonManager) {
  Field("backButtonEnabled", &BackButtonManager::backButtonEnabled);
  // May be left empty: ConfirmQuit then looks the template up itself.
  Field("QuitConfirmationDialogTemplate", &BackButtonManager::QuitConfirmationDialogTemplate).Optional();
}

namespace {

constexpr Color kGold{1, 0.84f, 0, 1}, kGreen{0, 1, 0, 1}, kRed{1, 0, 0, 1};

void Note(const std::string& line, const Color& color) {
  log::Debug("{}", DebugInfo::ColorString(line, color));
}

// Whatever has been opened over these two is closed with them.
bool ClosesAll(const std::string& buttonName) {
  return buttonName == "OfferUIScript_CloseAllOffers" || buttonName == "GameUIScript_ShowHouseSoldUI";
}

// The key must not close what a lesson points at. The first house is one from end to end.
bool IsInLesson() {
  return InGameTutorialMainManager::IsInLesson() || SceneLoader::ActiveScene() == Loading::tutorialScene;
}

}  // namespace

void BackButtonManager::OnCreate() {
  // A second manager removes its own object before it is kept across scenes, so the first one and
  // its queue stay in charge.
  if (S() != this) return Destroy(Owner());
  World::KeepAcrossScenes(Owner());
}

void BackButtonManager::AddBackButton(const std::string& buttonName, Callback buttonAction,
                                      Component* owner) {
  auto& entry = BackButtonDictionary_[buttonName];
  // A fresh entry has no owner and is not gone, so this concerns only a name whose former owner
  // was destroyed. Without it the old place in the queue would count as open for the new owner.
  if (entry.IsGone()) std::erase(CurrentBackButtonQueue, buttonName);  // the game before has left it open
  entry = {std::move(buttonAction), owner, owner != nullptr};
}

void BackButtonManager::QueueBackButton(const std::string& buttonName) {
  Note("BackButtonManager push: " + buttonName, kGold);
  auto& queue = CurrentBackButtonQueue;
  // Queuing the top name again changes nothing, so one closing is enough. With A, B open, A may
  // still be queued again and gives A, B, A.
  if (queue.empty() || queue.back() != buttonName) queue.push_back(buttonName);
}

void BackButtonManager::DequeueBackButton(const std::string& buttonName) {
  auto& queue = CurrentBackButtonQueue;
  // A screen that closes below others keeps its name here; DropClosedScreens takes it out at the
  // next press once its owner is hidden or gone.
  if (queue.empty() || queue.back() != buttonName) return;
  Note("BackButtonDictionary remove: " + buttonName, kGreen);
  queue.pop_back();
  ClearAfter(buttonName);
}

void BackButtonManager::OnUpdate() {
  if (quitDialogObject_ && IsInLesson())  // it would lie below the hosts
    std::exchange(quitDialogObject_, nullptr)->Get<UIDialog>()->ShowHide(false);
  // The queue is tidied only on a press that counts, not every frame. Presses during a lesson or
  // while disabled are lost, not saved up.
  if (!Keys::WentDown(Key::Back) || IsInLesson() || !backButtonEnabled) return;
  DropClosedScreens();
  if (!CurrentBackButtonQueue.empty()) return Back();
  if (SceneLoader::ActiveScene() == "House") {
    // Queued just to be run at once, so the toggle takes the same path as a screen's action.
    QueueBackButton("GameUIScript_ToggleViewPanel");
    Back();
  } else if (SceneLoader::ActiveScene() == "Neighborhood") {
    Note("QuitGame game called!", kRed);
    // The reference is empty again once the dialog is destroyed, so a press while it is open makes
    // no second one.
    if (!quitDialogObject_) ConfirmQuit();
  }
}

// Also those that somebody was on his way to and never reached.
void BackButtonManager::DropClosedScreens() {
  // Only a destroyed owner costs the action itself. A hidden one loses its place in the queue but
  // keeps its action for the next opening. Actions without an owner count as neither gone nor
  // hidden.
  std::erase_if(BackButtonDictionary_, [](const auto& entry) { return entry.second.IsGone(); });
  std::erase_if(CurrentBackButtonQueue, [this](const std::string& name) {
    auto found = BackButtonDictionary_.find(name);
    return found == BackButtonDictionary_.end() || found->second.IsHidden();
  });
}

void BackButtonManager::Back() {
  if (CurrentBackButtonQueue.empty()) return;
  std::string buttonName = CurrentBackButtonQueue.back();
  Note("BackButtonDictionary pop: " + buttonName, kGreen);
  auto found = BackButtonDictionary_.find(buttonName);
  // The name stays on the queue here; DropClosedScreens removes it at the next press, because it
  // has no entry.
  if (found == BackButtonDictionary_.end()) {
    log::Error("Back Button Manager missing: {}", buttonName);
    return;
  }
  Note("CurrentBackButtonQueue Invoke: " + buttonName, kGreen);
  // Taken off before the call, so the action finds the queue without its own screen and may queue
  // another one.
  CurrentBackButtonQueue.pop_back();
  // A copy, because the action may register a new one under the same name and so replace the
  // function that is running.
  Callback action = found->second.call;
  if (action) action();
  // Comes after the action, so names that the action itself queued are cleared too.
  ClearAfter(buttonName);
}

void BackButtonManager::ClearAfter(const std::string& buttonName) {
  if (!ClosesAll(buttonName)) return;
  Note("CurrentBackButtonQueue Clear: " + buttonName, kGreen);
  CurrentBackButtonQueue.clear();
}

void BackButtonManager::ConfirmQuit() {
  if (!QuitConfirmationDialogTemplate) QuitConfirmationDialogTemplate = Assets::FindTemplate("UI/QuitDialog");
  quitDialogObject_ = Instantiate(*QuitConfirmationDialogTemplate, Hud::Root());
  auto* dialog = quitDialogObject_->Get<UIDialog>();
  // Hiding must destroy the dialog, or quitDialogObject_ would stay set and block the next
  // question.
  dialog->SetDestroyOnHide(true);
  dialog->AddButtonListener([this, dialog = Ref(dialog)] {
    dialog->CancelButton->Click();
    QuitGame();
  });
  dialog->SetTitleText(GameText("quitGameHeader"));
  dialog->SetMainText(GameText("quitGameBody"));
  dialog->SetButtonText(GameText("yes"));
  dialog->SetButtonTwoText(GameText("no"));
  dialog->ShowHide(true);
  Hud::SetDoingAction(true);  // news would lie below it
}

void BackButtonManager::QuitGame() {
  Note("BackButtonDictionary Quit", kGreen);
  engine::Quit();
}

// ---- For everybody

void BackKey::Add(const std::string& name, std::function<void()> action, Component* owner) {
  // Without a manager these functions do nothing, and an action added then is not kept for later.
  if (auto* back = BackButtonManager::S()) back->AddBackButton(name, std::move(action), owner);
}
void BackKey::Queue(const std::string& name) {
  if (auto* back = BackButtonManager::S()) back->QueueBackButton(name);
}
void BackKey::Dequeue(const std::string& name) {
  if (auto* back = BackButtonManager::S()) back->DequeueBackButton(name);
}
void BackKey::Remove(const std::string& name) {
  // Takes out every occurrence but leaves the action registered. Unlike Dequeue, it never clears
  // the rest of the queue.
  if (auto* back = BackButtonManager::S()) std::erase(back->CurrentBackButtonQueue, name);
}
void BackKey::Clear() {
  if (auto* back = BackButtonManager::S()) back->CurrentBackButtonQueue.clear();
}
void BackKey::Enable(bool enabled) {
  if (auto* back = BackButtonManager::S()) back->backButtonEnabled = enabled;
}

}  // namespace casmora
