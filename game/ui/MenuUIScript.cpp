/*
 * Takes a menu through one path: ShowHide notes the direction and the callback, Show or Hide
 * starts the animation, and Complete passes the collected callbacks on at its end. Without an
 * animation object, Complete runs within the same call. All menus share openMenus_, which a menu
 * enters in Show and leaves only when its hiding is complete. The back key's entry is queued and
 * dequeued under ObjectId along the same path.
 */
#include "ui/MenuUIScript.h"

#include "core/Engine.h"
#include "core/OnScreen.h"
#include "core/The.h"
#include "ui/BackButtonManager.h"
#include "ui/ManagerUIScript.h"
#include "ui/effects/Veil.h"
#include "ui/hud/Hud.h"
#include "ui/hud/SceneScreen.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(MenuUIScript) {
  Field("menuAnimUIObject", &MenuUIScript::menuAnimUIObject).Optional();
  Field("useDefaultBackButton", &MenuUIScript::useDefaultBackButton);
  Field("onShow", &MenuUIScript::showActions);
  Field("onHide", &MenuUIScript::hideActions);
  Action("ShowHide", static_cast<void (MenuUIScript::*)(bool)>(&MenuUIScript::ShowHide));
  Action("ToggleShowHide", &MenuUIScript::ToggleShowHide);
}

namespace {

void ShowVeil(const Object& menu, bool show) {
  for (Veil* veil : menu.GetAllInChildren<Veil>(true)) veil->SetEnabled(show);
}

void SetInMenu(bool inMenu) {
  if (GameRuns()) The<OnScreen>().inMenu = inMenu;
}

void MakeRoomFor(const Object& menu) {
  const Object* hud = Hud::Root();
  SceneScreen* scene = hud && menu.IsBelow(*hud) ? SceneScreen::S() : nullptr;
  if (scene) scene->MakeRoom();
}

}  // namespace

void MenuUIScript::OnCreate() {
  if (!menuAnimUIObject) menuAnimUIObject = Get<CMAnimUIObjectScript>();
  if (useDefaultBackButton) AddBackButton([this] { ShowHide(false); }, true);
}

void MenuUIScript::ShowHide(bool show, Callback animAction) {
  // A call in the same direction adds its callback, the opposite one drops those waiting: show
  // with a, show with b, then hide with c before the animation ends runs only c.
  if (show != showing_) pending_.clear();
  showing_ = show;
  // Stored even when empty: Complete takes an empty list for a late animation and would skip the
  // listeners.
  pending_.push_back(std::move(animAction));
  show ? Show() : Hide();
  if (show) OnShow();
}

void MenuUIScript::ToggleShowHide() {
  // A menu that is still leaving is active, so a toggle then asks to hide it again, not to show
  // it.
  ShowHide(!Owner()->IsActiveSelf());
}

void MenuUIScript::Show() {
  MakeRoomFor(*Owner());
  BackButtonManager* back = BackButtonManager::S();
  if (backButtonEnabled && back) back->QueueBackButton(ObjectId());
  ShowVeil(*Owner(), true);
  SetActive(true);
  std::erase_if(openMenus_, [this](const Ref<MenuUIScript>& menu) { return !menu || menu == this; });
  openMenus_.push_back(this);
  if (menuAnimUIObject) {
    menuAnimUIObject->PlayObjectAppearAnim(WhileAlive(this, [this] { Complete(); }));
  } else {
    Complete();
  }
  SetInMenu(true);
}

void MenuUIScript::Hide() {
  BackButtonManager* back = BackButtonManager::S();
  if (backButtonEnabled && back) back->DequeueBackButton(ObjectId());
  if (menuAnimUIObject) {
    // The scene comes back while the menu still leaves, unless something may follow.
    if (!pending_.back()) ShowVeil(*Owner(), false);
    menuAnimUIObject->PlayObjectDisappearAnim(WhileAlive(this, [this] { Complete(); }));
  } else {
    Complete();
  }
  // This menu is left out because it stays active and listed until its animation ends.
  SetInMenu(OpenMenuExists(this));
}

void MenuUIScript::Complete() {
  // Emptied before the callbacks run, so one that calls ShowHide again starts with a fresh list.
  auto animActions = std::exchange(pending_, {});
  if (animActions.empty()) return;  // an animation that ends late, after the opposite one
  showing_ ? ShowCallback(animActions) : HideCallback(animActions);
}

void MenuUIScript::ShowCallback(const std::vector<Callback>& animActions) {
  showActions.Raise();
  for (const Callback& action : animActions) {
    if (action) action();
  }
}

void MenuUIScript::HideCallback(const std::vector<Callback>& animActions) {
  // The menu leaves the list and goes inactive before the listeners run, so they no longer find it
  // open. HideMenu comes last, when a callback may already have opened another menu.
  std::erase(openMenus_, Ref(this));
  SetActive(false);
  Hud::SetDoingAction(false);
  hideActions.Raise();
  for (const Callback& action : animActions) {
    if (action) action();
  }
  if (ManagerUIScript* hud = ManagerUIScript::S()) hud->HideMenu(true, true);
}

void MenuUIScript::AddBackButton(Callback buttonAction, bool queueImmediately) {
  backButtonEnabled = true;
  BackButtonManager* back = BackButtonManager::S();
  if (!back) return;
  // Until the menu leaves, the key stays its own: the action may only ask something.
  auto act = [this, back, action = std::move(buttonAction)] {
    // Has to precede the action: the default one hides the menu, and Hide then takes this entry
    // off again.
    back->QueueBackButton(ObjectId());
    action();
  };
  back->AddBackButton(ObjectId(), std::move(act), this);
  if (queueImmediately) back->QueueBackButton(ObjectId());
}

void MenuUIScript::BlockBackButton() {
  AddBackButton([] {}, true);
}

void MenuUIScript::AddOnce(Event<>& actions, const Operation& operation) {
  // An earlier entry is removed and added anew at the end. The event is compared too, so one
  // operation can listen to both show and hide.
  std::erase_if(operations_, [&](const Added& one) {
    bool same = one.actions == &actions && one.operation == operation;
    if (same) actions.Remove(one.id);
    return same;
  });
  operations_.push_back({&actions, operation, actions.Add(operation)});
}

bool MenuUIScript::OpenMenuExists(const MenuUIScript* except) {
  return std::ranges::any_of(openMenus_, [except](const Ref<MenuUIScript>& menu) {
    return menu && menu.Get() != except && menu->Owner()->IsActiveInHierarchy();
  });
}

std::string MenuUIScript::ObjectId() const {
  return Name() + std::to_string(Owner()->Id());
}

}  // namespace casmora
