// Older questions about the account, which support and tools still ask. The answers have lower-case members.
#pragma once
#include <functional>
#include <string>

#include "backend/operations/Operation.h"
#include "core/Engine.h"

namespace casmora {

// Describes the answer to a question about an account and declares the calls that ask it, link
// Facebook or unlink it. Each struct hands its members to a visitor through List, paired with the
// lower-case names used outside the program, and the nested structs go to the visitor as members
// in their turn. Code that reads or writes such a record needs no knowledge of its fields this
// way.
struct CMUserAccountInfo {
  struct LoginInfo {
    std::string origination, created, lastLogin, firstLogin;
    bool isBanned = false;

    template <typename Members>
    void List(Members& members) {
      // The quoted names are the contract: a C++ member can be renamed freely, while a changed
      // string no longer matches the data.
      members("origination", origination);
      members("created", created);
      members("lastlogin", lastLogin);
      members("firstlogin", firstLogin);
      members("isbanned", isBanned);
    }
  };
  struct FacebookInfo {
    std::string facebookId;

    template <typename Members>
    void List(Members& members) {
      members("facebookid", facebookId);
    }
  };
  struct DeviceInfo {
    std::string iosDeviceId, androidDeviceId;

    template <typename Members>
    void List(Members& members) {
      members("iosdeviceid", iosDeviceId);
      members("androiddeviceid", androidDeviceId);
    }
  };
  struct Location {
    std::string city, country;

    template <typename Members>
    void List(Members& members) {
      members("city", city);
      members("country", country);
    }
  };
  struct AccountInfo {
    std::string created;
    LoginInfo loginInfo;
    FacebookInfo facebookInfo;
    DeviceInfo deviceInfo;
    Location locationInfo;

    template <typename Members>
    void List(Members& members) {
      members("created", created);
      members("logininfo", loginInfo);
      members("facebookinfo", facebookInfo);
      members("deviceinfo", deviceInfo);
      // The outside name is "location", without the "info" that the member and its neighbours
      // carry.
      members("location", locationInfo);
    }
  };

  std::string playerId;
  AccountInfo accountInfo;

  template <typename Members>
  void List(Members& members) {
    members("playerid", playerId);
    members("accountinfo", accountInfo);
  }
};

namespace CMServerCalls {

// The success callback has no default here, since the answer is the point of the call.
void GetUserAccountInfo(std::function<void(const CMUserAccountInfo&)> success, CM_ErrorCallback error = {});
void UnlinkFacebookAccount(CM_SuccessCallbackJSON success = {}, CM_ErrorCallback error = {});
// An account that is linked already is for the caller to explain: the player sees no dialog then.
void LinkFacebookAccount(CM_SuccessCallbackJSON success = {}, CM_ErrorCallback error = {});

}  // namespace CMServerCalls
}  // namespace casmora
