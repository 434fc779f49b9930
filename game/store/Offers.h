#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

// A style that the store sells for hearts, for some time or always.
struct ShopOffer {
  enum class Type { none, staging, construction, stagingRoom, purchased };

  std::string currentOffer;  // the skill that it gives
  uint64_t expireTime = 0;
  float discount = 1;      // times the price
  bool available = false;  // to this player, now
  bool isPersistent = false;
  Type type = Type::none;
  std::string skill;     // names it when currentOffer is in no skill tree
  std::string roomType;  // of an offer for one kind of room

  template <typename Members>
  void List(Members& members) {
    members("currentOffer", currentOffer);
    members("expireTime", expireTime);
    members("discount", discount);
    members("available", available);
    members("isPersistent", isPersistent);
    members.ByName("type", type);
    members("skill", skill);
    members("roomType", roomType);
  }
};

// Hearts or a bundle for real money, until a certain time.
struct LimitedTimeOffer {
  enum class Type { None, Seasonal, CityUnlock, Starter };
  enum class Value { None, Bonus, Discount };  // against the base package

  std::string offerId;
  std::string packageId, basePackage;
  uint64_t endTime = 0;
  Type offerType = Type::None;
  Value valueType = Value::None;
  int purchaseLimit = 1;

  template <typename Members>
  void List(Members& members) {
    members("offerId", offerId);
    members("packageId", packageId);
    members("basePackage", basePackage);
    members("endTime", endTime);
    members.ByName("offerType", offerType);
    members.ByName("valueType", valueType);
    members.WhenPresent("purchaseLimit", purchaseLimit);
  }
};

// Decor that a player may take for free during some time.
struct GiftPropOffer {
  std::string offerId, propId;
  uint64_t startTime = 0, endTime = 0;
  bool enabled = true;

  template <typename Members>
  void List(Members& members) {
    members("offerId", offerId);
    members("propId", propId);
    members("startTime", startTime);
    members("endTime", endTime);
    members.WhenPresent("enabled", enabled);
  }
};

}  // namespace casmora
