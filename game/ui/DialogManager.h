#pragma once
#include <memory>
#include <string>
#include <string_view>

#include "core/GameConstants.h"
#include "ui/DialogUIScript.h"
#include "ui/UIDialog.h"

namespace casmora {

struct CallFailure;

// Makes and shows the dialogs that everybody asks for with Dialogs.h. It keeps one of each kind and makes it
// when it is first needed.
class DialogManager : public Component {
 public:
  using Callback = MenuUIScript::Callback;

  DialogManager();
  ~DialogManager() override;

  static DialogManager* S();

  void ShowDialog(DialogUIScript::DialogType panelType, const std::string& skill = "",
                  GuidePanelAdditionalAction action = GuidePanelAdditionalAction::none,
                  int64_t currencyMissing = 0, Callback functionAction = {},
                  uint64_t biddingWarExpirationTime = 0, std::function<bool()> isOver = {});
  void ShowDialog(std::string_view panelType, const std::string& skill = "",
                  GuidePanelAdditionalAction action = GuidePanelAdditionalAction::none,
                  int64_t currencyMissing = 0);
  void HideDialog();
  bool IsDialogActive() const;

  // The dialog as it is shown, for further changes. Without a text the button says that one has got it.
  UIDialog* CreateGenericDialog(const std::string& titleText, const std::string& bodyText,
                                const std::string& buttonText = "", Callback buttonAction = {},
                                SpritePtr iconSprite = nullptr, bool destroyOnHide = true,
                                bool cancelButtonActive = true, const std::string& buttonTwoText = "",
                                Callback buttonTwoAction = {});

  // A call to the server has failed for good. Nothing more is sent until the game restarts.
  void ShowDisconnectPopup(GameConstants::ErrorCode errorCode, const std::string& description = "",
                           const std::string& errorType = "");

  Ref<Object> guidePanelTemplate, genericDialogTemplate;  // the usual ones unless a scene has others

 protected:
  void OnCreate() override;
  void OnUpdate() override;

 private:
  void ShowFailure(const CallFailure& failure);

  struct Running;
  std::unique_ptr<Running> running_;
};

}  // namespace casmora
