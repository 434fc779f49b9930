#pragma once
#include <map>
#include <string>

#include "core/Engine.h"

namespace casmora {

// The platform's store for real money. What is paid there counts only once the server has seen the receipt;
// until then it comes again, also after a restart.
class TransactionManager : public Component {
 public:
  enum class PurchaseSource { MARKET, POPUP, ENDCAP };  // the store, an offer's pop-up, the featured shelf

  void GetStoreItems();  // asks for the products' prices in the player's currency
  void PurchaseProduct(const std::string& productId, const std::string& offerId, PurchaseSource source);

  std::map<std::string, int> productTablePrice;  // in hundredths, by product
  Event<> ended;                                 // a purchase is over, whatever came of it

 private:
  void Listen();
  void ProcessPurchase(const JSONObject& purchase);
  void Grant(const JSONObject& purchase, const JSONObject& answer);
  void Refuse(const JSONObject& purchase);
  void ShowPurchaseError(const std::string& message);
  Task AskAgain();

  bool isListening_ = false;
  std::string started_;  // the product that the player is waiting for
  TaskHandle askingAgain_;
};

}  // namespace casmora
