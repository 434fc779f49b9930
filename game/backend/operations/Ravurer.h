// Real products from the partner's shop.
#pragma once
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

inline constexpr Operation CM_RavurerGetProducts{
    {"ravurer/getProducts", Code::E176, Panel::None}, Flag("isSandbox"), Text("productIds")};
inline constexpr Operation CM_RavurerPrepareOrder{
    {"ravurer/prepareOrder", Code::E177, Panel::Error}, Flag("isSandbox"), Field<JSONObject>("shippingData")};
inline constexpr Operation CM_RavurerPlaceOrder{{"ravurer/placeOrder", Code::E178, Panel::Error},
                                                Flag("isSandbox"),
                                                Text("transactionId"),
                                                Field<JSONObject>("paymentData"),
                                                Text("propId"),
                                                Text("propType"),
                                                Text("propTag"),
                                                Field<std::vector<int>>("colors")};
inline constexpr Operation CM_RavurerUnlinkAccount{{"ravurer/unlinkAccount", Code::E182, Panel::Error}};

}  // namespace casmora::CloudStorageDataManager
