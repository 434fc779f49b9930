#include "ui/menus/WebPageUIScript.h"

#include "engine/base/Strings.h"
#include "engine/platform/Outside.h"
#include "engine/ui/Button.h"
#include "ui/ManagerUIScript.h"
#include "ui/hud/HudMenus.h"

namespace casmora {

DESCRIBE(WebPageUIScript) {
  Field("list", &WebPageUIScript::list);
  Field("titleText", &WebPageUIScript::titleText);
  Field("paragraph", &WebPageUIScript::paragraphs);
  Field("loadingIcon", &WebPageUIScript::loadingIcon);
  Field("linkButton", &WebPageUIScript::linkButton);
}

void WebPageUIScript::Open(const std::string& address, Follow follow) {
  if (address.starts_with("http")) return Outside::Ask(Service::OpenAddress, {{"address", address}});
  auto* page = ManagerUIScript::S()->menus->GetPopup<WebPageUIScript>("UI/WebPage");
  page->Owner()->SetAsLastSibling();
  page->follow_ = std::move(follow);
  page->ShowHide(true);
  page->Load(address);
}

void WebPageUIScript::Load(const std::string& address) {
  loadingIcon->SetActive(true);
  linkButton->SetActive(false);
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
  paragraphs.Fill(webView_.Parts().size(), [this](CMTextUIHelper& paragraph, size_t i) {
    const WebView::Part& part = webView_.Parts()[i];
    const bool isWayOn = follow_ && !part.address.empty();
    if (isWayOn) {
      linkButton->SetActive(true);
      linkButton->GetInChildren<CMTextUIHelper>()->SetText(CMTextUIHelper::PlainText(part.text));
      SetTap(*linkButton, [this, address = part.address] { OnLinkTapped(address); });
    }
    paragraph.SetActive(part.text != webView_.Title() && !isWayOn);
    paragraph.SetText(CMTextUIHelper::PlainText(part.text));
    paragraph.Get<Text>()->SetBold(part.isHeading);
    auto* button = paragraph.Get<Button>();
    button->SetEnabled(!part.address.empty());
    SetTap(*button, [this, address = part.address] { OnLinkTapped(address); });
  });
  list->SetVerticalPosition(1);
}

void WebPageUIScript::OnLinkTapped(const std::string& address) {
  const Next next = follow_ ? follow_(address) : Next::Load;
  if (next == Next::Load) webView_.Load(address);
  if (next == Next::Close) ShowHide(false);
}

}  // namespace casmora
