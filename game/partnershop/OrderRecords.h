// What game, backend and partner say to each other about an order. Members are named as they travel.
#pragma once
#include <optional>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

// ---- Preparing an order: who gets what, and where

struct CustomerInfo {
  std::string firstName, lastName, email, phone;

  template <typename Members>
  void List(Members& members) {
    members("firstName", firstName);
    members("lastName", lastName);
    members("email", email);
    members("phone", phone);
  }
};

struct ShippingItem {
  std::string itemId, offerId;
  int sellerId = 0, qty = 0;

  template <typename Members>
  void List(Members& members) {
    members("itemId", itemId);
    members("offerId", offerId);
    members("sellerId", sellerId);
    members("qty", qty);
  }
};

struct ShippingAddress {
  std::string firstName, lastName, street1, street2, city, stateOrProvinceCode, zip, countryCode, phone;

  template <typename Members>
  void List(Members& members) {
    members("firstName", firstName);
    members("lastName", lastName);
    members("street1", street1);
    members("street2", street2);
    members("city", city);
    members("stateOrProvinceCode", stateOrProvinceCode);
    members("zip", zip);
    members("countryCode", countryCode);
    members("phone", phone);
  }
};

struct ItemShippingInfo {
  std::string addressValidationMode, fulfillmentType, fulfillmentOption, shipMethod;
  ShippingAddress address;

  template <typename Members>
  void List(Members& members) {
    members("addressValidationMode", addressValidationMode);
    members("fulfillmentType", fulfillmentType);
    members("fulfillmentOption", fulfillmentOption);
    members("shipMethod", shipMethod);
    members("address", address);
  }
};

struct ItemShippingDataClass {
  CustomerInfo customerInfo;
  std::vector<ShippingItem> items;
  ItemShippingInfo shippingInfo;
  bool authenticated = false;  // the linked account knows address and card

  template <typename Members>
  void List(Members& members) {
    members("customerInfo", customerInfo);
    members("items", items);
    members("shippingInfo", shippingInfo);
    members("authenticated", authenticated);
  }
};

// ---- The prepared order

struct PrepareTotals {
  float subTotal = 0, shippingTotal = 0, taxTotal = 0, coloradoTax = 0, feesTotal = 0, grandTotal = 0;

  template <typename Members>
  void List(Members& members) {
    members("subTotal", subTotal);
    members("shippingTotal", shippingTotal);
    members("taxTotal", taxTotal);
    members("coloradoTax", coloradoTax);
    members("feesTotal", feesTotal);
    members("grandTotal", grandTotal);
  }
};

struct PrepareAddress {  // as the partner has checked it
  std::string firstName, lastName, street1, street2, city, stateOrProvinceCode, zip, phone;
  std::string email;  // the partner doesn't send it back

  template <typename Members>
  void List(Members& members) {
    members("firstName", firstName);
    members("lastName", lastName);
    members("street1", street1);
    members("street2", street2);
    members("city", city);
    members("stateOrProvinceCode", stateOrProvinceCode);
    members("zip", zip);
    members("phone", phone);
    members("email", email);
  }
};

struct PrepareShippingInfo {
  PrepareAddress address;

  template <typename Members>
  void List(Members& members) {
    members("address", address);
  }
};

struct OrderPrepareDataClass {  // a guest's
  std::string token;
  PrepareTotals totals;
  PrepareShippingInfo shippingInfo;

  template <typename Members>
  void List(Members& members) {
    members("token", token);
    members("totals", totals);
    members("shippingInfo", shippingInfo);
  }
};

struct PrepareCreditCard {
  std::string id, paymentType, lastFour;

  template <typename Members>
  void List(Members& members) {
    members("id", id);
    members("paymentType", paymentType);
    members("lastFour", lastFour);
  }
};

struct AuthenticatedOrderPrepareDataClass {  // of a linked account
  std::string token, purchaseContractId, tenderPlanId;
  PrepareTotals totals;
  std::string addressLineOne, emailAddress;
  PrepareCreditCard creditCard;

  template <typename Members>
  void List(Members& members) {
    members("token", token);
    members("purchaseContractId", purchaseContractId);
    members("tenderPlanId", tenderPlanId);
    members("totals", totals);
    members("addressLineOne", addressLineOne);
    members("emailAddress", emailAddress);
    members("creditCard", creditCard);
  }
};

// ---- Paying

struct CardInfo {
  std::string type;
  std::string cardNumber;  // sealed for the partner, never the number itself
  std::string expiryMonth, expiryYear, firstName, lastName;
  bool voltageFlag = false;

  template <typename Members>
  void List(Members& members) {
    members("type", type);
    members("cardNumber", cardNumber);
    members("expiryMonth", expiryMonth);
    members("expiryYear", expiryYear);
    members("firstName", firstName);
    members("lastName", lastName);
    members("voltageFlag", voltageFlag);
  }
};

struct PaymentBillAddr {
  std::string street1, city, stateOrProvinceCode, zip, countryCode;

  template <typename Members>
  void List(Members& members) {
    members("street1", street1);
    members("city", city);
    members("stateOrProvinceCode", stateOrProvinceCode);
    members("zip", zip);
    members("countryCode", countryCode);
  }
};

struct PaymentInfo {
  CardInfo cardInfo;
  std::string email, phone;
  PaymentBillAddr billingAddress;

  template <typename Members>
  void List(Members& members) {
    members("cardInfo", cardInfo);
    members("email", email);
    members("phone", phone);
    members("billingAddress", billingAddress);
  }
};

struct PaymentDataClass {  // a guest's
  std::string token;
  PaymentInfo paymentInfo;

  template <typename Members>
  void List(Members& members) {
    members("token", token);
    members("paymentInfo", paymentInfo);
  }
};

struct AuthenticatedPaymentInfo {
  std::string paymentType, paymentId;

  template <typename Members>
  void List(Members& members) {
    members("paymentType", paymentType);
    members("paymentId", paymentId);
  }
};

struct AuthenticatedPaymentDataClass {  // with the linked account's card
  std::string token, contractId, tenderPlanId, emailAddress;
  bool authenticated = false;
  std::vector<AuthenticatedPaymentInfo> payments;

  template <typename Members>
  void List(Members& members) {
    members("token", token);
    members("contractId", contractId);
    members("tenderPlanId", tenderPlanId);
    members("emailAddress", emailAddress);
    members("authenticated", authenticated);
    members("payments", payments);
  }
};

struct OrderConfirmDataClass {
  std::string orderId;

  template <typename Members>
  void List(Members& members) {
    members("orderId", orderId);
  }
};

// The order that the checkout is at, from step to step. It goes when the checkout closes.
struct Store {
  static inline std::optional<OrderPrepareDataClass> OrderPrepare;
  static inline std::optional<AuthenticatedOrderPrepareDataClass> AuthenticatedOrderPrepare;
  static inline std::optional<OrderConfirmDataClass> OrderConfirm;

  static void Clear() {
    OrderPrepare.reset();
    AuthenticatedOrderPrepare.reset();
    OrderConfirm.reset();
  }
};

}  // namespace casmora
