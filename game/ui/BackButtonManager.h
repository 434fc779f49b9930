#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "core/Singleton.h"

namespace casmora {

// Gives the back key one meaning at a time: that of the screen that was opened last. With no screen open it
// toggles the view of a house, and offers to quit in a neighbourhood.
class BackButtonManager : public Singleton<BackButtonManager> {
 public:
  using Callback = std::function<void()>;

  // In place of an earlier one. It ends with its owner.
  void AddBackButton(const std::string& buttonName, Callback buttonAction, Component* owner = nullptr);
  void QueueBackButton(const std::string& buttonName);
  void DequeueBackButton(const std::string& buttonName);  // only when it is on top
  void Back();

  void ConfirmQuit();
  void QuitGame();
  void ToggleBackButtonEnabled(bool enabled) { backButtonEnabled = enabled; }

  std::vector<std::string> CurrentBackButtonQueue;  // names of the open screens, the newest last
  bool backButtonEnabled = true;
  Ref<Object> QuitConfirmationDialogTemplate;

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  struct BackAction {
    Callback call;
    Ref<Component> owner;
    bool owned = false;

    bool IsGone() const { return owned && !owner; }
    bool IsHidden() const { return owned && !(owner && owner->IsActiveAndEnabled()); }
  };
  void DropClosedScreens();  // some were closed below others
  void ClearAfter(const std::string& buttonName);

  std::map<std::string, BackAction> BackButtonDictionary_;
  Ref<Object> quitDialogObject_;
};

}  // namespace casmora
