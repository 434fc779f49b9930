// Real products from the partner's shop.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

inline constexpr Operation CM_RavurerGetProducts{
    {"ravurer/getProducts", Code::E176, Panel::None}, Flag("isSandbox"), Text("productIds")};
inline constexpr Operation CM_RavurerPrepareOrder{
    {"ravurer/prepareOrder", Code::E177, Panel::Error}, Flag("isSandbox"), Field<JSONObject>("shippingData")};
inline constexpr Operation CM_RavurerLinkAccount{{"ravurer/login", Code::E182, Panel::Error}};
inline constexpr Operation CM_RavurerUnlinkAccount{{"ravurer/unlinkAccount", Code::E182, Panel::Error}};

// What is known of an order after the call: it stands, it was refused, or no answer came. The last may mean
// either, so the same order must go out again.
struct OrderAnswers {
  Success placed;
  Error refused, lost;
};
void CM_RavurerPlaceOrder(const JSONObject& order, OrderAnswers answers);

}  // namespace casmora::CloudStorageDataManager
