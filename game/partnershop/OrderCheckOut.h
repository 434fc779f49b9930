#pragma once
#include <string>

#include "core/Engine.h"
#include "engine/net/Http.h"

namespace casmora {

// Where the partner's own web service is, and who we are there. From the settings, which name them
// PARTNER_...; empty in an installation that has none.
struct ApiConfig {
  std::string WMClientId, WMClientSecret;
  std::string WMPrivateCert, WMPrivateKeyVer;  // signs what is asked of the catalogue
  std::string ApiBase, AccessTokenUrl, OrderUrlBase;
  std::string ProductIds;

  static ApiConfig& Configs();
};

// Asks the partner without our server in between. The answer comes as he gave it, refusals too. What can't be
// sent safely isn't sent, and the answer says why.
namespace OrderCheckOut {

void GetProducts(Http::Then then);
void PrepareOrder(const JSONObject& order, Http::Then then);  // an ItemShippingDataClass
void PlaceOrder(const JSONObject& payment, Http::Then then);  // a PaymentDataClass

}  // namespace OrderCheckOut

}  // namespace casmora
