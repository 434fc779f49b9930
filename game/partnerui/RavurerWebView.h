#pragma once
#include <string>
#include <vector>

namespace casmora::RavurerWebView {

// The partner's page where players sign in. At its end our server makes the link, and RavurerManager tells.
void Open();

// What becomes of a page that one of its links leads to.
enum class Way { Here, SignedIn, Browser };
Way WayOf(const std::string& address, const std::vector<std::string>& forBrowser);

}  // namespace casmora::RavurerWebView
