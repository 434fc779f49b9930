#include "ui/menus/WebPageUIScript.h"

#include "engine/base/Strings.h"
#include "engine/platform/Outside.h"
#include "engine/ui/Button.h"
#include "ui/ManagerUIScript.h"

namespace casmora {

DESCRIBE(WebPageUIScript) {
  Field("list", &WebPageUIScript::list);
  Field("titleText", &WebPageUIScript::titleText);
  Field("paragraph", &WebPageUIScript::paragraph);
  Field("loadingIcon", &WebPageUIScript::loadingIcon);
}

void WebPageUIScript::Open(const std::string& address) {
  if (address.starts_with("http")) return Outside::Ask(Service::OpenAddress, {{"address", address}});
  auto* page = ManagerUIScript::S()->menus->GetPopup<WebPageUIScript>("UI/WebPage");
  page->ShowHide(true);
  page->Load(address);
}

void WebPageUIScript::Load(const std::string& address) {
  loadingIcon->SetActive(true);
  webView_.onFinished = [this](int, const std::string&) { ShowParts(); };
  webView_.onError = [this](int code, const std::string& message) {
    log::Error("Error loading web page {} : {}", code, message);
    loadingIcon->SetActive(false);
  };
  webView_.Load(address);
}

void WebPageUIScript::ShowParts() {
  loadingIcon->SetActive(false);
  titleText->SetText(CMTextUIHelper::PlainText(ToUpper(webView_.Title())));
  for (Object* old : list->content->Owner()->Children()) {
    if (old != paragraph->Owner()) Destroy(old);
  }
  for (size_t i = 0; i < webView_.Parts().size(); ++i) {
    const WebView::Part& source = webView_.Parts()[i];
    if (source.text == webView_.Title()) continue;
    Object* part = Instantiate(*paragraph->Owner(), list->content->Owner());
    part->SetActive(true);
    part->Get<CMTextUIHelper>()->SetText(CMTextUIHelper::PlainText(source.text));
    part->Get<Text>()->SetBold(source.isHeading);
    auto* button = part->Get<Button>();
    button->SetEnabled(!source.address.empty());
    button->onClick.Add([this, i] { webView_.Tap(i); });
  }
  list->SetVerticalPosition(1);
}

}  // namespace casmora
