// What a checkout's forms say, as the partner wants to read it.
#pragma once
#include <optional>
#include <string_view>

#include "partnershop/OrderRecords.h"

namespace casmora {

class CheckoutForm;
struct JwtConfig;
struct SingleProductDataClass;

ItemShippingDataClass ShippingRequest(const CheckoutForm& form, const SingleProductDataClass& product,
                                      int quantity);
const char* FieldOfCode(std::string_view code);  // which of its fields the partner doesn't accept; or null

std::string CardEnding(const CheckoutForm& form);  // the digits of a valid number that may be shown

// Nothing when the card can't be sealed: then it goes nowhere.
std::optional<PaymentDataClass> PaymentRequest(const CheckoutForm& form, const OrderPrepareDataClass& order,
                                               const JwtConfig& partner);

}  // namespace casmora
