#include "store/TransactionManager.h"

#include <set>

#include "engine/platform/Outside.h"
#include "hub/ManagerScript.h"
#include "hub/TitleTables.h"

namespace casmora {

void TransactionManager::GetStoreItems() {
  log::Info("Getting store items...");
  const ManagerScript& hub = *ManagerScript::S();
  std::set<std::string> products;
  for (const auto& [id, hearts] : hub.tables->heartsPackages) products.insert(ToLower(id));
  for (const auto& [id, rewards] : hub.tables->bundlePackages) products.insert(ToLower(id));
  Outside::Ask(
      Service::StartPurchases, {{"products", std::vector<std::string>(products.begin(), products.end())}},
      [](const JSONObject& answer) {
        for (const JSONObject& product : answer.Objects("products")) {
          ManagerScript::S()->tables->productPriceTable[product.Text("id")] = product.Text("priceText");
        }
      },
      this);
}

}  // namespace casmora
