#pragma once
#include <span>
#include <string_view>

#include "server/core/Call.h"

namespace server {

// What the player sees when an operation is refused. After Disconnect the game must be started again, so such
// an operation refuses only what no honest game sends.
enum class Panel { Disconnect, Error, None };

// Whether the call needs an account, from the device that logged in last. An owner works on his house: in
// that of two partners he has the squad's capital in his hand.
enum class Caller { Player, Owner, Anyone };

struct Operation {
  std::string_view path;  // without "cloudscript/"
  Panel panel;
  JSONObject (*run)(Call&);
  Caller caller = Caller::Player;
};

// Each area's file ends with its table, which an Area makes known.
struct Area {
  explicit Area(std::span<const Operation> operations);
};

// "/cloudscript/purchaser/buyHouse/?x" and "purchaser/buyHouse" mean the same.
std::string_view OperationPath(std::string_view path);
const Operation* FindOperation(std::string_view path);

}  // namespace server
