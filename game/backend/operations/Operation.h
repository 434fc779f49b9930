// One thing that the game asks of its server, declared in a line or two:
//
//   inline constexpr Operation CM_UpdateGuildName{
//       {"guild/updateGuildName", Code::E138, Panel::Error}, Text("guildId"), Text("guildName")};
//
// and asked like a function, with what to do when it has succeeded or failed:
//
//   CM_UpdateGuildName(guildId, "Elm Street", [] { ... }, [](const std::string& why) { ... });
#pragma once
#include <concepts>
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "backend/CallFailed.h"
#include "backend/ServerCall.h"

namespace casmora {

// What to do with an answer. Whoever only needs to know that it came takes no argument.
class CM_SuccessCallbackJSON {
 public:
  CM_SuccessCallbackJSON() = default;
  template <std::invocable<const JSONObject&> Call>
  CM_SuccessCallbackJSON(Call call) : call_(std::move(call)) {}
  template <std::invocable Call>
  requires(!std::invocable<Call, const JSONObject&>) CM_SuccessCallbackJSON(Call call) {
    if constexpr (std::same_as<Call, std::function<void()>>) {
      if (!call) return;
    }
    call_ = [call = std::move(call)](const JSONObject&) { call(); };
  }

  void operator()(const JSONObject& answer) const {
    if (call_) call_(answer);
  }

 private:
  std::function<void(const JSONObject&)> call_;
};
using CM_ErrorCallback = std::function<void(const std::string& message)>;

namespace CloudStorageDataManager {

using Success = CM_SuccessCallbackJSON;
using Error = CM_ErrorCallback;
using Code = GameConstants::ErrorCode;

using Panel = CallFailure::Panel;  // what the player sees of a failure

enum class Send {
  InTurn,
  Now,               // beside the queue
  AgainWhenNoAnswer  // for what the server does only once, however often it hears of it
};

struct Terms {
  const char* path;  // below the address of its type; needed only while asking
  Code code;         // named to the player
  Panel panel = Panel::Disconnect;
  Send send = Send::InTurn;
  CMServerCallType type = CMServerCallType::ExecuteCloudscript;
  Code lost = code;          // when the server can't be reached
  bool saysWhy = true;       // else the player reads only the code, whatever the reason
  const char* apology = "";  // the key of its text, instead of the usual one
  const char* needs = "";    // a member without which no answer is a success
};

// The player reads the code and nothing else.
constexpr Terms Plain(Terms terms) {
  terms.saysWhy = false;
  return terms;
}

constexpr Terms SpecialEvent(const char* name, Code code) {
  return {name, code, Panel::Disconnect, Send::InTurn, CMServerCallType::SpecialEvents};
}

// Statuses that mean something else than success or failure.
using OtherAnswers = std::map<std::string, Success>;

void Ask(const Terms& terms, const JSONObject& request, Success success = {}, Error error = {},
         const OtherAnswers& others = {});

// ---- Members of a request: the name, the type that callers give, and the form that the server wants.

template <typename T>
struct Field {
  using Type = T;
  constexpr explicit Field(const char* memberName) : name(memberName) {}
  void Write(JSONObject& request, const T& value) const { request.Set(name, value); }
  const char* name;
};
using Text = Field<std::string>;
using Number = Field<int>;
using Flag = Field<bool>;

struct NumberText : Number {
  using Number::Number;
  void Write(JSONObject& request, int value) const { request.Set(name, std::to_string(value)); }
};
struct FlagText : Flag {
  using Flag::Flag;
  static const char* Of(bool value) { return value ? "True" : "False"; }
  void Write(JSONObject& request, bool value) const { request.Set(name, Of(value)); }
};
struct LowerText : Text {
  using Text::Text;
  void Write(JSONObject& request, const std::string& value) const { request.Set(name, ToLower(value)); }
};
struct OptionalText : Text {  // left out when it is empty
  using Text::Text;
  void Write(JSONObject& request, const std::string& value) const {
    if (!value.empty()) request.Set(name, value);
  }
};
struct OptionalFlag : Flag {  // left out when it is off
  using Flag::Flag;
  void Write(JSONObject& request, bool value) const {
    if (value) request.Set(name, value);
  }
};
template <typename E>
struct NameOf : Field<E> {
  using Field<E>::Field;
  void Write(JSONObject& request, E value) const { request.Set(this->name, EnumName(value)); }
};

template <typename... Fields>
class Operation {
 public:
  constexpr explicit Operation(Terms terms, Fields... fields) : terms_(terms), fields_(fields...) {}

  void operator()(const typename Fields::Type&... values, Success success = {}, Error error = {},
                  const OtherAnswers& others = {}) const {
    JSONObject request;
    std::apply([&](const Fields&... field) { (field.Write(request, values), ...); }, fields_);
    Ask(terms_, request, std::move(success), std::move(error), others);
  }

 private:
  Terms terms_;
  std::tuple<Fields...> fields_;
};

}  // namespace CloudStorageDataManager
}  // namespace casmora
