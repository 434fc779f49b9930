#pragma once
#include <functional>
#include <string>

#include "core/Engine.h"

namespace casmora {

// What is asked: it decides the address, and what the client adds to the request.
enum class CMServerCallType {
  UserAccountInfo,
  UnlinkAmazon,
  UnlinkFacebook,
  LinkFacebook,
  LinkApple,
  Auth,
  Login,
  CasmoraInit,
  ReturnTitleData,
  VirtualCurrency,
  ValidatePurchase,
  ReturnUserData,
  ReturnCombinedUserInfo,
  ExecuteCloudscript,  // this one has a function name, as the next two and the last
  Analytics,
  SpecialEvents,
  AccountToken,
  Realtime,
};

struct ServerCallData {
  CMServerCallType type = CMServerCallType::ExecuteCloudscript;
  std::string functionName = {};
  JSONObject request = {};
  std::function<void(const JSONObject&)> resultCallBack = {};
  std::function<void(const std::string&)> errorCallback = {};
  bool timeout = false;   // sent again when no answer came in time
  bool isNeeded = false;  // without an answer the game begins anew
};

}  // namespace casmora
