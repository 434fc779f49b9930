#pragma once
#include <string>

#include "engine/platform/WebView.h"
#include "engine/ui/ScrollView.h"
#include "ui/CMTextUIHelper.h"
#include "ui/MenuUIScript.h"
#include "ui/Rows.h"

namespace casmora {

// A page with texts, such as the privacy policy. Pages on the web open in the browser, those that come with
// the game in a panel of their own.
class WebPageUIScript : public MenuUIScript {
 public:
  static void Open(const std::string& address);

  Ref<ScrollView> list;
  Ref<CMTextUIHelper> titleText;
  Rows<CMTextUIHelper> paragraphs;
  Ref<Object> loadingIcon;

 private:
  void Load(const std::string& address);
  void ShowParts();

  WebView webView_;
};

}  // namespace casmora
