#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/net/Http.h"

namespace engine {

// A web page inside the game: texts and what can be tapped, for a panel to show. It reads simple pages and
// runs no scripts. Its functions are called in the network step and may load another page or stop.
class WebView {
 public:
  struct Part {
    std::string text;
    std::string address;  // where a tap leads; empty for plain text
    bool isHeading = false;
  };

  std::function<void(const std::string& address)> onStarted;  // before anything is asked for
  std::function<void(int status, const std::string& address)> onFinished;
  std::function<void(int code, const std::string& message)> onError;

  WebView() = default;
  WebView(const WebView&) = delete;
  WebView& operator=(const WebView&) = delete;
  ~WebView() { Stop(); }

  void Load(std::string address);
  void Stop();
  void Tap(size_t part);

  const std::string& Address() const { return address_; }
  const std::string& Title() const { return title_; }
  const std::vector<Part>& Parts() const { return parts_; }

 private:
  void Fetch();
  void Show(const HttpAnswer& answer);

  std::string address_, title_;
  std::vector<Part> parts_;
  HttpCall call_;
  std::shared_ptr<int> loading_;  // a later load or stop makes it another one
};

// "logincallback?id=1" on the page "https://a.b/c/login" is "https://a.b/c/logincallback?id=1".
std::string ResolveAddress(std::string_view page, std::string_view link);

}  // namespace engine
