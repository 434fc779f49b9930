/*
 * Opens the partner's sign-in page and decides for each address it leads to whether to load it
 * there, hand it to the browser or close the page. Open passes such an address to WayOf and turns
 * the answer into the page's next step, while the link itself is asked for through RavurerManager.
 */
#include "partnerui/RavurerWebView.h"

#include "core/GameTextManager.h"
#include "core/StringExtensions.h"
#include "core/The.h"
#include "partnershop/RavurerManager.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora::RavurerWebView {

Way WayOf(const std::string& address, const std::vector<std::string>& forBrowser) {
  const std::string lower = ToLower(address);
  auto isPart = [&lower](const std::string& part) {
    // An empty part would be found in every address and send every page to the browser.
    return !part.empty() && lower.find(ToLower(part)) != std::string::npos;
  };
  // This is asked first, so the end of the sign-in wins even over an entry of forBrowser that fits
  // the same address.
  if (isPart("ravurer/logincallback")) return Way::SignedIn;
  return std::ranges::any_of(forBrowser, isPart) ? Way::Browser : Way::Here;
}

// The address of a page proves nothing, so the link is asked for by the player's own device.
void Open() {
  The<RavurerManager>().ListenForSignIn();
  WebPageUIScript::Open(GameTextManager::Instance()->PageURL("PARTNER_LOGIN_URL"),
                        [](const std::string& address) {
                          RavurerManager& partner = The<RavurerManager>();
                          const Way way = WayOf(address, partner.ravurerExternalBrowserSubstrings);
                          if (way == Way::SignedIn) partner.SignIn({});
                          if (way == Way::Browser) RavurerManager::OpenPage(address);
                          return way == Way::SignedIn  ? WebPageUIScript::Next::Close
                                 : way == Way::Browser ? WebPageUIScript::Next::Stay
                                                       : WebPageUIScript::Next::Load;
                        });
}

}  // namespace casmora::RavurerWebView
