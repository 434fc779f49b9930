#pragma once
#include <functional>
#include <string>
#include <vector>

#include "core/EventSystem.h"
#include "core/WhileAlive.h"
#include "ui/CMAnimUIObjectScript.h"

namespace casmora {

// The base of every menu, panel and dialog over the HUD: shows and hides it with its animation, its place
// among the back key's actions, and its listeners. The HUD starts nothing new while a menu is open. A menu
// fills itself in OnShow.
class MenuUIScript : public Component {
 public:
  using Callback = std::function<void()>;

  // The callback runs when the menu is fully shown or hidden.
  virtual void ShowHide(bool show, Callback animAction);
  void ShowHide(bool show) { ShowHide(show, {}); }
  void ToggleShowHide();

  // What the back key does while this menu is on top.
  void AddBackButton(Callback buttonAction, bool queueImmediately = false);
  void BlockBackButton();

  // They run at every completed show or hide. An operation of an object is held once, however often it is
  // added.
  template <typename T, typename Owner>
  void AddShowListener(T* receiver, void (Owner::*operation)()) {
    AddOnce(showActions, {receiver, operation});
  }
  template <typename T, typename Owner>
  void AddHideListener(T* receiver, void (Owner::*operation)()) {
    AddOnce(hideActions, {receiver, operation});
  }
  void AddShowListener(Callback listener) { showActions.Add(std::move(listener)); }
  void AddHideListener(Callback listener) { hideActions.Add(std::move(listener)); }

  bool IsLeaving() const { return !showing_; }  // or gone already
  static bool OpenMenuExists(const MenuUIScript* except = nullptr);
  std::string ObjectId() const;  // its name among the back key's actions

  Ref<CMAnimUIObjectScript> menuAnimUIObject;  // moves while the menu comes and goes; the one beside it
  bool useDefaultBackButton = true;            // the back key hides it
  bool backButtonEnabled = false;
  Event<> showActions, hideActions;

 protected:
  void OnCreate() override;  // who overrides this calls it too
  virtual void OnShow() {}   // each time, when it begins to appear

 private:
  using Operation = CMEventSystem::Listener<>;
  void AddOnce(Event<>& actions, const Operation& operation);

  void Show();
  void Hide();
  void Complete();
  void ShowCallback(const std::vector<Callback>& animActions);
  void HideCallback(const std::vector<Callback>& animActions);

  static inline std::vector<Ref<MenuUIScript>> openMenus_;
  struct Added {
    const Event<>* actions;
    Operation operation;
    int id;
  };
  std::vector<Added> operations_;
  bool showing_ = false;
  std::vector<Callback> pending_;  // of the show or hide that is on its way; the opposite one drops them
};

}  // namespace casmora
