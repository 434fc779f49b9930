/*
 * Turns what the checkout forms hold into the records that go to the partner, and the partner's
 * refusal codes back into input names. The shipping request comes first. The order prepared from
 * it then supplies the token, email, phone and billing address of the payment, so the payment form
 * gives only the card and the name on it. Nothing is kept here between calls.
 */
#include "partnerui/CheckoutRequests.h"

#include <algorithm>

#include "engine/crypto/SealedToken.h"
#include "engine/crypto/Secret.h"
#include "partnershop/Globals.h"
#include "partnershop/Jwt.h"
#include "partnershop/ProductRecords.h"
#include "partnershop/Validators.h"
#include "partnerui/CheckoutForm.h"

namespace casmora {

// An input that the form lacks or the player left blank becomes empty text. That matters for the
// linked account, whose order is prepared from this form without validating it. Name and phone are
// read once and serve both the customer and the address.
ItemShippingDataClass ShippingRequest(const CheckoutForm& form, const SingleProductDataClass& product,
                                      int quantity) {
  auto typed = [&form](const char* input) { return form.Text(input); };
  const std::string first = typed(Globals::Input_First_Name), last = typed(Globals::Input_Last_Name),
                    phone = typed(Globals::Input_Phone);
  return {.customerInfo = {first, last, typed(Globals::Input_Email), phone},
          .items = {{.itemId = product.itemId, .offerId = product.offerId, .sellerId = 0, .qty = quantity}},
          .shippingInfo = {.addressValidationMode = Globals::Shipping_Addr_Validation_Mode,
                           .fulfillmentType = Globals::Shipping_Fulfillment_Type,
                           .fulfillmentOption = Globals::Shipping_Fulfillment_Option,
                           .shipMethod = Globals::Shipping_Method,
                           .address = {.firstName = first,
                                       .lastName = last,
                                       .street1 = typed(Globals::Input_Addr),
                                       .street2 = "",
                                       .city = typed(Globals::Input_City),
                                       .stateOrProvinceCode = typed(Globals::Input_State),
                                       .zip = typed(Globals::Input_Zipcode),
                                       .countryCode = Globals::Shipping_Country_Code,
                                       .phone = phone}},
          .authenticated = false};
}

// The search compares the first of each pair, so 40086 gives the city input. 40084 and 40094 both
// lead to the address line. Null for an unknown code lets the caller choose a dialog instead of a
// mark.
const char* FieldOfCode(std::string_view code) {
  constexpr std::pair<std::string_view, const char*> kFields[] = {
      {"40082", Globals::Input_First_Name}, {"40083", Globals::Input_Last_Name},
      {"40084", Globals::Input_Addr},       {"40094", Globals::Input_Addr},
      {"40086", Globals::Input_City},       {"40087", Globals::Input_State},
      {"40088", Globals::Input_Zipcode}};
  const auto* found = std::ranges::find(kFields, code, &std::pair<std::string_view, const char*>::first);
  return found == std::end(kFields) ? nullptr : found->second;
}

// The gaps go first, so that digits are counted and not spaces. The number must have at least as
// many digits as are shown: with fewer, the subtraction wraps round and substr throws.
std::string CardEnding(const CheckoutForm& form) {
  std::string number = InputFormatter::WithoutGaps(form.Text(Globals::Input_Credit_Card_Number));
  // Runs after the returned ending has been copied out, so it wipes the full number and not the
  // result.
  const WipeAtEnd wipe(number);
  return number.substr(number.size() - Globals::NUM_CREDIT_CARD_DIGITS_DISPLAY);
}

std::optional<PaymentDataClass> PaymentRequest(const CheckoutForm& form, const OrderPrepareDataClass& order,
                                               const JwtConfig& partner) {
  std::string number = InputFormatter::WithoutGaps(form.Text(Globals::Input_Credit_Card_Number));
  // Tied to the scope, so the number is wiped on each way out: an unreadable date, a sealing error
  // or success.
  WipeAtEnd wipe(number);
  const std::string typed = form.Text(Globals::Input_Credit_Card_Expiration_Date);
  const auto expiry = Validators::ReadExpiry(typed);
  if (!expiry) return std::nullopt;
  // The month is cut from the text as typed, which must begin with two digits: 04 keeps its zero.
  // The year comes from the parsed date instead.
  const std::string month = typed.substr(0, 2), year = std::to_string(expiry->year);
  const PrepareAddress& address = order.shippingInfo.address;
  // The card is sealed while the record is being built, so a failure gives up the whole record and
  // the caller gets nothing to send. Errors of another type pass through to the caller.
  try {
    return PaymentDataClass{
        .token = order.token,
        .paymentInfo = {.cardInfo = {.type = Validators::FindType(number),
                                     .cardNumber = Jwt::EncryptCard(number, month, year, partner),
                                     .expiryMonth = month,
                                     .expiryYear = year,
                                     .firstName = form.Text(Globals::Input_First_Name),
                                     .lastName = form.Text(Globals::Input_Last_Name)},
                        .email = address.email,
                        .phone = address.phone,
                        .billingAddress = {.street1 = address.street1,
                                           .city = address.city,
                                           .stateOrProvinceCode = address.stateOrProvinceCode,
                                           .zip = address.zip,
                                           .countryCode = Globals::Shipping_Country_Code}}};
  } catch (const SealedToken::Error& error) {
    log::Error("The card can't be sealed: {}", error.what());
    return std::nullopt;
  }
}

}  // namespace casmora
