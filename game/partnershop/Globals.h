// What the forms of the partner's shop share.
#pragma once
#include <array>
#include <string_view>

#include "engine/base/Math.h"

namespace casmora::Globals {

inline constexpr engine::Color DefaultColor{219 / 255.f, 219 / 255.f, 219 / 255.f, 1};  // of a field
inline constexpr engine::Color ErrorColor{255 / 255.f, 97 / 255.f, 97 / 255.f, 1};
inline constexpr engine::Color Transparent{0, 0, 0, 0};

// States, mail of the armed forces, territories
inline constexpr std::array<std::string_view, 60> StatesAbbrList = {
    "AL", "AK", "AZ", "AR", "CA", "CO", "CT", "DC", "DE", "FL", "GA", "HI", "ID", "IL", "IN",
    "IA", "KS", "KY", "LA", "ME", "MD", "MA", "MI", "MN", "MS", "MO", "MT", "NE", "NV", "NH",
    "NJ", "NM", "NY", "NC", "ND", "OH", "OK", "OR", "PA", "RI", "SC", "SD", "TN", "TX", "UT",
    "VT", "VA", "WA", "WV", "WI", "WY", "AA", "AP", "AE", "AS", "GU", "MP", "PW", "PR", "VI"};

// Fields of the forms, named as the records have them
inline constexpr const char* Input_First_Name = "firstName";
inline constexpr const char* Input_Last_Name = "lastName";
inline constexpr const char* Input_Addr = "street1";
inline constexpr const char* Input_City = "city";
inline constexpr const char* Input_State = "stateOrProvinceCode";
inline constexpr const char* Input_Zipcode = "zip";
inline constexpr const char* Input_Email = "email";
inline constexpr const char* Input_Phone = "phone";
inline constexpr const char* Input_Credit_Card_Number = "pan";
inline constexpr const char* Input_Credit_Card_Expiration_Date = "expiration";
inline constexpr const char* Input_Credit_Card_CVV = "cvv";
inline constexpr size_t NUM_CREDIT_CARD_DIGITS_DISPLAY = 4;

// The only way in which the partner sends things
inline constexpr const char* Shipping_Addr_Validation_Mode = "LENIENT";
inline constexpr const char* Shipping_Fulfillment_Type = "SHIPPING";
inline constexpr const char* Shipping_Fulfillment_Option = "S2H";
inline constexpr const char* Shipping_Method = "STANDARD";
inline constexpr const char* Shipping_Country_Code = "USA";

}  // namespace casmora::Globals
