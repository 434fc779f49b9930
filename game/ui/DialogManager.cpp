/*
 * Keeps a single manager alive across scenes and routes requests for dialogs to it. The free
 * functions of Dialogs forward to that instance and do nothing harmful without one. Guide panels
 * are made anew for each request, generic questions are reused where possible, and the panel for a
 * broken connection lives apart from both, driven each frame by the state of the connection.
 * Failed server calls arrive through a callback registered in OnCreate and end up in the same
 * methods. A final failure also stops the processing of server calls.
 */
#include "ui/DialogManager.h"

#include "backend/CMServerClient.h"
#include "backend/CallFailed.h"
#include "backend/Connection.h"
#include "core/ErrorCode.h"
#include "engine/scene/SceneLoader.h"
#include "hub/SceneChange.h"
#include "hub/SplashScreenScript.h"
#include "liveops/AnalyticsManager.h"

namespace casmora {

namespace {

// Set by the first manager in OnCreate. It is empty before that, so the functions of Dialogs test
// it on every call.
Ref<DialogManager> instance;

}  // namespace

// The dialogs that exist at present. The references turn empty when their object is destroyed, so
// each is tested before use.
struct DialogManager::Running {
  Ref<DialogUIScript> guidePanel;
  Ref<DialogUIScript> lostConnection;  // over the other, which is there again afterwards
  Ref<UIDialog> genericDialog;
  // The last frame time at which the connection was cut off, in unscaled seconds.
  double lastCutOff = 0;

  void ShowConnection(DialogManager& owner);
};

// Constructor and destructor stand here because the header only declares Running, and unique_ptr
// needs the complete type to delete it.
DialogManager::DialogManager() : running_(std::make_unique<Running>()) {}
DialogManager::~DialogManager() = default;

DialogManager* DialogManager::S() {
  return instance.Get();
}

// Both are optional, since OnCreate looks up the usual templates when a scene names none.
DESCRIBE(DialogManager) {
  Field("guidePanelTemplate", &DialogManager::guidePanelTemplate).Optional();
  Field("genericDialogTemplate", &DialogManager::genericDialogTemplate).Optional();
}

void DialogManager::OnCreate() {
  // A further manager, say from a scene loaded later, removes itself before it registers anything.
  // Otherwise each failure would be shown twice.
  if (instance) return Destroy(this);
  instance = this;
  World::KeepAcrossScenes(Owner());
  if (!guidePanelTemplate) guidePanelTemplate = Assets::FindTemplate("UI/GuideDialog");
  if (!genericDialogTemplate) genericDialogTemplate = Assets::FindTemplate("UI/GenericDialog");
  // Registered with this as the owner, like the scene callback below, since both lambdas hold the
  // bare pointer.
  callFailed.Add([this](const CallFailure& failure) { ShowFailure(failure); }, this);
  SceneLoader::loaded.Add(
      [this](const std::string& scene) {
        // Only the return to the starting scene clears the dialogs, as the manager outlives the
        // scenes and they would otherwise stay. The connection panel is left alone, since
        // ShowConnection looks after it.
        if (scene != Loading::startingScene) return;
        if (running_->genericDialog) Destroy(running_->genericDialog->Owner());  // whoever has asked is gone
        if (running_->guidePanel) Destroy(running_->guidePanel->Owner());
      },
      this);
}

void DialogManager::ShowFailure(const CallFailure& failure) {
  using Panel = CallFailure::Panel;
  // A failure that asks for neither panel goes on as DialogType::None, which hides a guide panel
  // that is open.
  if (failure.panel == Panel::Disconnect)
    return ShowDisconnectPopup(failure.code, failure.description, failure.errorType);
  ShowDialog(failure.panel == Panel::Error ? DialogType::Error : DialogType::None, failure.text);
}

void DialogManager::OnUpdate() {
  // Only a visible panel needs its countdown and its end condition checked. The connection is
  // watched in every frame, whether or not a panel shows.
  if (running_->guidePanel && running_->guidePanel->IsActiveAndEnabled())
    running_->guidePanel->KeepUpToDate();
  running_->ShowConnection(*this);
}

// The player may try it at once, or begin anew. Else the panel goes away as soon as the server answers.
void DialogManager::Running::ShowConnection(DialogManager& owner) {
  constexpr double kSecondTap = 0.5;  // which shall not meet what lies below
  const bool isShown = lostConnection && !lostConnection->IsLeaving();
  const double now = Clock::UnscaledSeconds();
  // Renewed in each frame without a connection, so the delay counts from the last bad moment. If
  // that was at 10.0, the panel goes after 10.5, and another break at 10.3 moves this to 10.8.
  if (IsCutOff()) lastCutOff = now;
  if (isShown && now > lastCutOff + kSecondTap) lostConnection->HideDialog();
  // A panel that is already leaving does not count as shown. If the connection breaks again at
  // that moment, the old one is destroyed and a new one made.
  if (isShown || !IsCutOff()) return;
  if (lostConnection) Destroy(lostConnection->Owner());
  lostConnection = Instantiate(*owner.guidePanelTemplate, owner.Owner())->Get<DialogUIScript>();
  lostConnection->ShowDialog(DialogType::Disconnect, {});
  auto* button = lostConnection->guideLostConnectionPanel->Child("Buttons/Restart")->Get<Button>();
  // What the template has bound to this button is removed, so that a tap tries the connection
  // again through the listener below.
  button->onClick.bindings.clear();
  button->onClick.Add([button] {
    button->SetInteractable(false);  // either the panel goes away now, or he may tap once more
    button->CallLater(1, [button] { button->SetInteractable(true); });
    TryAgain();
  });
}

// None hides the guide panel and makes nothing. The connection panel and the generic dialog are
// not touched by this method.
void DialogManager::ShowDialog(DialogType panelType, const std::string& skill,
                               GuidePanelAdditionalAction action, int64_t currencyMissing,
                               Callback functionAction, uint64_t biddingWarExpirationTime,
                               std::function<bool()> isOver) {
  if (panelType == DialogType::None) {
    if (running_->guidePanel) running_->guidePanel->SetActive(false);
    return;
  }
  // A fresh one each time, so that nothing of an earlier situation shows.
  if (running_->guidePanel) Destroy(running_->guidePanel->Owner());
  running_->guidePanel = Instantiate(*guidePanelTemplate, Owner())->Get<DialogUIScript>();
  // The braces fill Request by position, so their order has to follow its members.
  running_->guidePanel->ShowDialog(panelType, {skill, action, currencyMissing, std::move(functionAction),
                                               biddingWarExpirationTime, std::move(isOver)});
}

// For callers that know the dialog only by name. An unknown name is logged and leaves the present
// dialog as it is.
void DialogManager::ShowDialog(std::string_view panelType, const std::string& skill,
                               GuidePanelAdditionalAction action, int64_t currencyMissing) {
  if (auto type = ParseEnum<DialogType>(panelType)) {
    ShowDialog(*type, skill, action, currencyMissing);
  } else {
    log::Error("There is no dialog \"{}\".", panelType);
  }
}

// The connection panel is left out on purpose of its own rule: ShowConnection would bring it back
// in the next frame while the connection is cut off.
void DialogManager::HideDialog() {
  if (running_->guidePanel) running_->guidePanel->HideDialog();
  if (running_->genericDialog) running_->genericDialog->ShowHide(false);
}

// Looks at the objects, not at IsLeaving, so a dialog counts until its object is inactive, even if
// it is already on its way out.
bool DialogManager::IsDialogActive() const {
  auto isActive = [](const auto& dialog) { return dialog && dialog->Owner()->IsActiveInHierarchy(); };
  return isActive(running_->guidePanel) || isActive(running_->lostConnection) ||
         isActive(running_->genericDialog);
}

UIDialog* DialogManager::CreateGenericDialog(const std::string& titleText, const std::string& bodyText,
                                             const std::string& buttonText, Callback buttonAction,
                                             SpritePtr iconSprite, bool destroyOnHide,
                                             bool cancelButtonActive, const std::string& buttonTwoText,
                                             Callback buttonTwoAction) {
  // One that leaves for good takes along who listens to it.
  Ref<UIDialog> last = running_->genericDialog;
  // An existing dialog is used again, even while it shows, and the new question then takes the
  // place of the old. Only one that is leaving and will be destroyed is passed over, for its
  // object would vanish under the new question.
  if (!last || (last->destroyOnHide && last->IsLeaving())) {
    running_->genericDialog = Instantiate(*genericDialogTemplate, Owner())->Get<UIDialog>();
  }
  UIDialog& dialog = *running_->genericDialog;
  // Cancels first, since the answer may ask the next question.
  auto answer = [&dialog](Callback action) {
    // Holds a reference to the dialog and its own copy of the action. After the cancel, an action
    // that asks again finds the dialog leaving, and gets a new one if this was to be destroyed.
    return [dialog = Ref(&dialog), action = std::move(action)] {
      if (dialog->IsLeaving()) return;  // a second tap
      dialog->CancelButton->Click();
      if (action) action();
    };
  };
  // Since the dialog may be a used one, everything is set again here, including what a caller left
  // at its default.
  dialog.SetDestroyOnHide(destroyOnHide);
  dialog.SetTitleText(titleText);
  dialog.SetMainText(bodyText);
  dialog.SetButtonText(buttonText.empty() ? GameText("gotItButton") : buttonText);
  dialog.SetCancelButtonActive(cancelButtonActive);
  dialog.EnableTapAnywhereToClose(false);
  dialog.SetIconSprite(std::move(iconSprite));
  dialog.SetButtonInteractable(true);
  dialog.SetButtonListener(answer(std::move(buttonAction)));
  // Either a text or an action is enough for the second button. With neither it is switched off,
  // which also clears away that of an earlier question.
  bool hasSecond = !buttonTwoText.empty() || buttonTwoAction;
  dialog.SetButtonTwoActive(hasSecond);
  if (hasSecond) {
    dialog.SetButtonTwoText(buttonTwoText);
    dialog.SetButtonTwoInteractable(true);
    dialog.SetButtonTwoListener(answer(std::move(buttonTwoAction)));
  }
  dialog.ShowHide(true);
  // The manager keeps the ownership. Whoever needs the dialog later should hold it in a Ref, as
  // AskToCancelRenovation does.
  return &dialog;
}

// The error type picks the dialog: "storage" and "unreadable" bring their own text and title and
// insist on a restart, "admin" and "udid" have situations of their own, and all others count as a
// lost connection. The steps after the choice apply to each of them.
void DialogManager::ShowDisconnectPopup(GameConstants::ErrorCode errorCode, const std::string& description,
                                        const std::string& errorType) {
  if (errorType == "storage") {
    // An address that begins with "local:" gets the text for saving on the device, any other the
    // text for the server.
    const bool isAtHome = CMServerClient::GetBaseUrl().starts_with("local:");
    const std::string text = GameText(isAtHome ? "cantsave_body" : "cantsave_server");
    // Text and title share one string, which FillError splits at the bar.
    ShowDialog(DialogType::Error, text + "|" + GameText("cantsave_header"),
               GuidePanelAdditionalAction::restart);
  } else if (errorType == "unreadable") {
    const std::string text = GameText("unreadable_body", GameConstants::ToDescription(errorCode));
    ShowDialog(DialogType::Error, text + "|" + GameText("unreadable_header"),
               GuidePanelAdditionalAction::restart);
  } else {
    DialogType type = errorType == "admin"  ? DialogType::AdminChange
                      : errorType == "udid" ? DialogType::MultipleDevices
                                            : DialogType::Disconnect;
    // For a lost connection the description of the code is appended to the text. The other two
    // types have a fixed text in the table, which takes precedence over it.
    ShowDialog(type, GameConstants::ToDescription(errorCode));
  }
  // The description goes only to the analytics here. The player sees the text chosen above.
  AnalyticsManager::RegisterErrorEvent(std::string(EnumName(errorCode)), description);
  if (auto* splash = SplashScreenScript::Instance()) splash->Stay();
  if (auto* client = CMServerClient::Instance()) client->ToggleProcessServerCalls(false);
}

// ---- For everybody

void Dialogs::ShowDialog(DialogType panelType, const std::string& skill, GuidePanelAdditionalAction action,
                         int64_t currencyMissing, Callback functionAction, uint64_t biddingWarExpirationTime,
                         std::function<bool()> isOver) {
  // Without a manager the request is dropped silently.
  if (instance)
    instance->ShowDialog(panelType, skill, action, currencyMissing, std::move(functionAction),
                         biddingWarExpirationTime, std::move(isOver));
}

bool Dialogs::IsDialogActive() {
  return instance && instance->IsDialogActive();
}

// Returns null without a manager, so the result has to be checked wherever that can happen.
UIDialog* Dialogs::CreateGenericDialog(const std::string& titleText, const std::string& bodyText,
                                       const std::string& buttonText, Callback buttonAction,
                                       SpritePtr iconSprite, bool destroyOnHide, bool cancelButtonActive,
                                       const std::string& buttonTwoText, Callback buttonTwoAction) {
  return instance ? instance->CreateGenericDialog(titleText, bodyText, buttonText, std::move(buttonAction),
                                                  std::move(iconSprite), destroyOnHide, cancelButtonActive,
                                                  buttonTwoText, std::move(buttonTwoAction))
                  : nullptr;
}

void Dialogs::ShowDisconnectPopup(GameConstants::ErrorCode errorCode, const std::string& description,
                                  const std::string& errorType) {
  if (instance) instance->ShowDisconnectPopup(errorCode, description, errorType);
}

}  // namespace casmora
