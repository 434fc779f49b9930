// What signing in at the retailer's page needs and gives.
#pragma once
#include <functional>
#include <string>

namespace casmora {

struct ConfigSettings {
  std::string URL;  // of the page
  std::string APIKEY, APIURL;
};

struct APIResponse {
  bool hasPrimeBenefits = false;
};

enum class BrowserResultType { Success, HttpError, UserCancel, Timeout, UnknownError };

struct BrowserResult {
  BrowserResultType ResultType = BrowserResultType::Success;
  std::string Response;  // the address with which the page came back, or an error
};

// Opens the address and answers when the player has come back from it.
using IBrowser = std::function<void(const std::string& address, std::function<void(BrowserResult)> back)>;

}  // namespace casmora
