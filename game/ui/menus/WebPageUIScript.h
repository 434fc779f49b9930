#pragma once
#include <functional>
#include <string>

#include "engine/platform/WebView.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// A page with texts, such as the privacy policy. Pages on the web open in the browser, those that come with
// the game in a panel of their own; no other address is opened.
class WebPageUIScript : public MenuUIScript {
 public:
  // Whoever follows the player hears of each page before it is loaded.
  enum class Next { Load, Stay, Close };
  using Follow = std::function<Next(const std::string& address)>;
  static void Open(const std::string& address, Follow follow = {});
  // Answers to what many ask, and the way to those who know more: below them, or before.
  static void OpenHelp(const std::string& address, bool mayWriteAtOnce);

  void WriteToSupport();  // bound in the template

  Ref<ScrollView> list;
  Ref<CMTextUIHelper> titleText;
  Rows<CMTextUIHelper> paragraphs;
  Ref<Object> loadingIcon;
  Ref<Object> contact;     // a line of the list
  Ref<Button> linkButton;  // the way on, on a page that somebody follows

 private:
  static WebPageUIScript& Show(const std::string& address, Follow follow);
  void Load(const std::string& address);
  void ShowParts();
  void OnLinkTapped(const std::string& address);

  WebView webView_;
  Follow follow_;
};

}  // namespace casmora
