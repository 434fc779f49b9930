#pragma once
#include "core/Engine.h"
#include "engine/platform/WebView.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

namespace casmora {

class CMAnimUIObjectScript;
class CMTextUIHelper;

// Shows the privacy policy until the player has accepted its present version. Whoever rejects it is led back.
class GDPRManager : public Component {
 public:
  static constexpr int POLICY_VERSION = 2;

  static bool IsLatestPrivacyPolicyAccepted();
  static bool WasAnyPrivacyPolicyAccepted();
  static void AcceptLatestPrivacyPolicy();

  void SetupPrivacyPolicy();
  void OnHyperlinkTapped();  // the terms of service

  // Bound in the template
  void Accept();
  void Reject();
  void Return();
  void ShowPolicy();  // again, after the terms
  void LoadAgain();

  Ref<Object> vignette;
  Ref<CMAnimUIObjectScript> gdprAnimUIObject;
  Ref<CMTextUIHelper> headerText;
  Ref<ScrollView> webViewObj;
  Ref<CMTextUIHelper> pageText;
  Ref<Object> tryAgainButton;
  Ref<Toggle> termsOfServiceToggle;
  Ref<Text> termsOfServiceToggleText;  // with a link
  Ref<Button> yesButton, noButton;
  Ref<Object> returnPanel;
  Ref<Object> backToPolicy;  // a button, while the terms are in its place
  Ref<CMAnimUIObjectScript> returnAnimUIObject;

 protected:
  void OnStart() override;
  void OnUpdate() override;

 private:
  Task SetupWhenReady();
  void Show(bool show);
  void LeaveTerms();
  void LoadPage(const std::string& address);
  void ShowPage();
  void OnNoPage(int code, const std::string& message);
  void UpdateYesButton();

  WebView webView_;
  bool isPageShown_ = false;
};

}  // namespace casmora
