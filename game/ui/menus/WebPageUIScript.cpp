/*
 * Sends web addresses out of the game and shows the game's own pages in a popup. Show prepares the
 * popup and starts Load, the web view reports back through its callbacks, and ShowParts turns the
 * finished page into rows. A tapped link goes to OnLinkTapped, where the follower, if there is
 * one, decides whether the web view loads it and the round begins again.
 */
#include "ui/menus/WebPageUIScript.h"

#include "engine/base/Strings.h"
#include "engine/platform/Outside.h"
#include "engine/ui/Button.h"
#include "ui/hud/Menus.h"
#include "ui/menus/SupportLetterUIScript.h"

namespace casmora {

DESCRIBE(WebPageUIScript) {
  Field("list", &WebPageUIScript::list);
  Field("titleText", &WebPageUIScript::titleText);
  Field("paragraph", &WebPageUIScript::paragraphs);
  Field("loadingIcon", &WebPageUIScript::loadingIcon);
  Field("contact", &WebPageUIScript::contact);
  Field("linkButton", &WebPageUIScript::linkButton);
  Action("WriteToSupport", &WebPageUIScript::WriteToSupport);
}

void WebPageUIScript::Open(const std::string& address, Follow follow) {
  if (address.starts_with("https://") || address.starts_with("http://"))
    return Outside::Ask(Service::OpenAddress, {{"address", address}});
  // An address with neither a web nor a local prefix ends in the log, and no popup appears.
  if (!address.starts_with("local:/files/")) return log::Error("This is no page: {}", address);
  Show(address, std::move(follow)).contact->SetActive(false);
}

void WebPageUIScript::OpenHelp(const std::string& address, bool mayWriteAtOnce) {
  Object& contact = *Show(address, {}).contact;
  contact.SetActive(true);
  // The contact line is a row of the list, so its place among its siblings decides whether it
  // comes before the answers or after them.
  mayWriteAtOnce ? contact.SetAsFirstSibling() : contact.SetAsLastSibling();
}

WebPageUIScript& WebPageUIScript::Show(const std::string& address, Follow follow) {
  auto* page = Hud::GetPopup<WebPageUIScript>("UI/WebPage");
  page->Owner()->SetAsLastSibling();
  // Stored before Load, because ShowParts and OnLinkTapped read it. An empty follower replaces
  // that of an earlier opening.
  page->follow_ = std::move(follow);
  page->ShowHide(true);
  page->Load(address);
  return *page;
}

void WebPageUIScript::WriteToSupport() {
  ShowHide(false, [] { SupportLetterUIScript::Open(); });
}

void WebPageUIScript::Load(const std::string& address) {
  loadingIcon->SetActive(true);
  linkButton->SetActive(false);
  // Both callbacks are in place before the web view starts, so that no result can come too early
  // for them.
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
    // With a follower, a part that has an address becomes the button instead of a row. If several
    // have one, the last sets the label and the target.
    const bool isWayOn = follow_ && !part.address.empty();
    if (isWayOn) {
      linkButton->SetActive(true);
      linkButton->GetInChildren<CMTextUIHelper>()->SetText(CMTextUIHelper::PlainText(part.text));
      SetTap(*linkButton, [this, address = part.address] { OnLinkTapped(address); });
    }
    // The title already stands in titleText, so a part with the same text is hidden here.
    paragraph.SetActive(part.text != webView_.Title() && !isWayOn);
    paragraph.SetText(CMTextUIHelper::PlainText(part.text));
    paragraph.Get<Text>()->SetBold(part.isHeading);
    auto* button = paragraph.Get<Button>();
    button->SetEnabled(!part.address.empty());
    // The tap keeps its own copy of the address, since the reference to the part belongs to this
    // call.
    SetTap(*button, [this, address = part.address] { OnLinkTapped(address); });
  });
  list->SetVerticalPosition(1);
}

void WebPageUIScript::OnLinkTapped(const std::string& address) {
  // Without a follower every tapped link loads in the same panel. Stay matches neither line below,
  // so the page remains as it is.
  const Next next = follow_ ? follow_(address) : Next::Load;
  if (next == Next::Load) webView_.Load(address);
  if (next == Next::Close) ShowHide(false);
}

}  // namespace casmora
