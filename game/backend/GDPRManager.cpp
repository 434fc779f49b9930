/*
 * Asks the player to accept the privacy policy and remembers the accepted version on the device.
 * OnStart does nothing once the latest version is accepted; otherwise SetupPrivacyPolicy opens the
 * panel, through the HUD's queue where there is a HUD, or after texts and sign-in are ready where
 * there is none. ShowPolicy and the terms link load their pages through LoadPage, and the yes
 * button depends on the loaded page and the toggle together. Accept saves the version and closes
 * the panel, while Reject swaps it for another one, from which Return leads back.
 */
#include "backend/GDPRManager.h"

#include "backend/SignedIn.h"
#include "core/GameConstants.h"
#include "core/GameText.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "core/WhileAlive.h"
#include "engine/input/Keys.h"
#include "engine/platform/Outside.h"
#include "engine/ui/EventTrigger.h"
#include "liveops/AnalyticsManager.h"
#include "ui/BackKey.h"
#include "ui/CMAnimUIObjectScript.h"
#include "ui/CMTextUIHelper.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

constexpr const char* kBackKey = "GDPRManager_ShowPolicy";

int AcceptedVersion() {
  return LocalPrefsUtil::GetInt(LocalPrefsType::PRIVACY_POLICY);
}

// While it is set, the HUD starts nothing else.
void KeepHudBusy(bool busy) {
  Hud::SetDoingAction(busy);
}

}  // namespace

DESCRIBE(GDPRManager) {
  Field("vignette", &GDPRManager::vignette);
  Field("gdprAnimUIObject", &GDPRManager::gdprAnimUIObject);
  Field("headerText", &GDPRManager::headerText);
  Field("webViewObj", &GDPRManager::webViewObj);
  Field("pageText", &GDPRManager::pageText);
  Field("tryAgainButton", &GDPRManager::tryAgainButton);
  Field("termsOfServiceToggle", &GDPRManager::termsOfServiceToggle);
  Field("termsOfServiceToggleText", &GDPRManager::termsOfServiceToggleText);
  Field("yesButton", &GDPRManager::yesButton);
  Field("noButton", &GDPRManager::noButton);
  Field("returnPanel", &GDPRManager::returnPanel);
  Field("backToPolicy", &GDPRManager::backToPolicy);
  Field("returnAnimUIObject", &GDPRManager::returnAnimUIObject);
  Action("Accept", &GDPRManager::Accept);
  Action("Reject", &GDPRManager::Reject);
  Action("Return", &GDPRManager::Return);
  Action("ShowPolicy", &GDPRManager::ShowPolicy);
  Action("LoadAgain", &GDPRManager::LoadAgain);
}

bool GDPRManager::IsLatestPrivacyPolicyAccepted() {
  // With POLICY_VERSION at 3, for example, a saved 2 asks the player again;
  // WasAnyPrivacyPolicyAccepted is true then, which changes the header.
  return AcceptedVersion() >= POLICY_VERSION;
}

bool GDPRManager::WasAnyPrivacyPolicyAccepted() {
  return AcceptedVersion() > 0;
}

void GDPRManager::AcceptLatestPrivacyPolicy() {
  log::Info("Accepting Privacy Policy version {}", POLICY_VERSION);
  LocalPrefsUtil::SetInt(LocalPrefsType::PRIVACY_POLICY, POLICY_VERSION);
}

void GDPRManager::OnStart() {
  if (IsLatestPrivacyPolicyAccepted()) return;
  log::Info("Latest Privacy Policy was not accepted. Last accepted version: {}", AcceptedVersion());
  termsOfServiceToggle->onChange.Add([this](bool) { UpdateYesButton(); }, this);
  auto tapText = [this](const PointerEvent& event) {
    // A negative result is taken for a tap beside the links; a tap on any link leads to the terms.
    if (termsOfServiceToggleText->LinkAt(event.Position()) >= 0) OnHyperlinkTapped();
  };
  termsOfServiceToggleText->Get<EventTrigger>()->onClick.Add(tapText, this);
  if (!Hud::Exists()) {
    StartTask(SetupWhenReady());
    return;
  }
  Hud::EnqueueAction([self = Ref(this)] {
    // The manager may be gone or the policy accepted by the time the queue gets here; the HUD then
    // has to be freed at once. Otherwise Show(false) frees it later.
    if (self && !IsLatestPrivacyPolicyAccepted()) return self->SetupPrivacyPolicy();
    KeepHudBusy(false);
  });
}

// In the first house the back key does nothing else.
void GDPRManager::OnUpdate() {
  if (Keys::WentDown(Key::Back) && backToPolicy->IsActiveSelf() && !Hud::Exists()) ShowPolicy();
}

Task GDPRManager::SetupWhenReady() {
  co_await NextFrame();
  // ShowPolicy needs the texts for its header and for the policy's address.
  co_await Until([] {
    return GameTextManager::Instance() && GameTextManager::Instance()->TextLoaded() && IsSignedIn();
  });
  constexpr float kTitle = 1;  // is seen alone for a moment
  co_await Seconds(kTitle);
  SetupPrivacyPolicy();
  gdprAnimUIObject->PlayObjectAppearAnim();
}

void GDPRManager::SetupPrivacyPolicy() {
  returnPanel->SetActive(false);
  // Set without onChange; the button is brought up to date by LoadPage, which ShowPolicy calls.
  termsOfServiceToggle->SetOnSilently(false);
  Show(true);
  ShowPolicy();
}

void GDPRManager::ShowPolicy() {
  // ShowPolicy is also the way back from the terms, whose back key would otherwise stay queued.
  LeaveTerms();
  headerText->SetText(WasAnyPrivacyPolicyAccepted() ? GameText("rejectPrivacyPolicyHeader")
                                                    : GameText("privacyPolicyHeader"));
  LoadPage(GameTextManager::Instance()->privacyPolicyURL);
}

void GDPRManager::LeaveTerms() {
  backToPolicy->SetActive(false);
  BackKey::Dequeue(kBackKey);
}

void GDPRManager::LoadPage(const std::string& address) {
  log::Info("GDPR :: Loading Web View with URL {}", address);
  // Cleared first, so that the yes button is off while a page loads, whatever the toggle says.
  isPageShown_ = false;
  UpdateYesButton();
  tryAgainButton->SetActive(false);
  pageText->SetText(GameText("loading"));
  webView_.onFinished = [this](int status, const std::string&) {
    constexpr int kFound = 200;
    // A 200 without parts counts as a missing page, since there would be nothing to read.
    const bool isThere = status == kFound && !webView_.Parts().empty();
    isThere ? ShowPage() : OnNoPage(status, "there is no such page");
  };
  webView_.onError = [this](int code, const std::string& message) { OnNoPage(code, message); };
  webView_.Load(address);
}

void GDPRManager::LoadAgain() {
  // The address comes from the web view, so this repeats the policy or the terms, whichever was
  // asked for last.
  LoadPage(webView_.Address());
}

void GDPRManager::ShowPage() {
  std::string text;
  for (const WebView::Part& part : webView_.Parts()) {
    if (part.text != webView_.Title()) text += CMTextUIHelper::PlainText(part.text) + "\n\n";
  }
  pageText->SetText(text);
  webViewObj->SetVerticalPosition(1);
  isPageShown_ = true;
  UpdateYesButton();
}

void GDPRManager::OnNoPage(int code, const std::string& message) {
  log::Error("GDPR :: Error loading web page {} : {}", code, message);
  // isPageShown_ is still false from LoadPage, so the yes button stays off.
  pageText->SetText(GameText("pageNotLoaded_body"));
  tryAgainButton->SetActive(true);
}

// Nobody accepts what he couldn't read.
void GDPRManager::UpdateYesButton() {
  yesButton->SetInteractable(isPageShown_ && termsOfServiceToggle->IsOn());
}

void GDPRManager::Show(bool show) {
  // Hiding frees the HUD, but showing doesn't claim it.
  if (!show) KeepHudBusy(false);
  vignette->SetActive(show);
  gdprAnimUIObject->SetActive(show);
}

void GDPRManager::Accept() {
  // Saved before the animation, so the consent holds even if this object goes away before the
  // panel has disappeared.
  AcceptLatestPrivacyPolicy();
  LeaveTerms();
  gdprAnimUIObject->PlayObjectDisappearAnim(WhileAlive(this, [this] {
    Show(false);
    HudNews::OnArrival();  // the policy was no news
  }));
  AnalyticsManager::RegisterPrivacyPolicyAgree();
}

void GDPRManager::Reject() {
  ShowPolicy();  // for his return
  Show(false);
  // Has to follow Show(false), which has just freed the HUD.
  KeepHudBusy(true);
  returnPanel->SetActive(true);
  returnAnimUIObject->PlayObjectAppearAnim();
}

void GDPRManager::Return() {
  returnAnimUIObject->PlayObjectDisappearAnim(WhileAlive(this, [this] {
    // The toggle keeps its state on this way back, since the reset is in SetupPrivacyPolicy.
    returnPanel->SetActive(false);
    Show(true);
  }));
}

// Pages on the web open in the browser; those that come with the game take the policy's place for a while.
void GDPRManager::OnHyperlinkTapped() {
  std::string address = GameTextManager::Instance()->PageURL("TERMS_OF_SERVICE_URL");
  if (address.starts_with("http")) {
    Outside::Ask(Service::OpenAddress, {{"address", address}});
  } else {
    headerText->SetText(GameText("termsOfServiceHeader"));
    LoadPage(address);
    // OnUpdate goes by this object's state where there is no HUD, and LeaveTerms undoes both it
    // and the back key.
    backToPolicy->SetActive(true);
    BackKey::Add(
        kBackKey, [this] { ShowPolicy(); }, this);
    BackKey::Queue(kBackKey);
  }
  AnalyticsManager::RegisterPrivacyPolicyTapTermsOfService();
}

}  // namespace casmora
