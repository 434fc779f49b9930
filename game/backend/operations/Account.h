// Signing in, linked accounts, money, and what the makers want to know.
#pragma once
#include "backend/CloudStorageUserAccountInfo.h"
#include "backend/operations/Operation.h"
#include "core/ErrorCode.h"

namespace casmora::CloudStorageDataManager {

inline bool serverLoggedIn = false;
inline void Init() {
  serverLoggedIn = false;
}  // at every start of the game

// ---- The first calls of every start, in this order
void LoginWithIOSDevice(Success success = {}, Error error = {});  // does the server know this player?
void GetAccountInformation(std::function<void(const CloudStorageUserAccountInfo&)> success = {},
                           Error error = {});
inline constexpr Operation GetGameText{
    Plain({"", Code::E1, Panel::Disconnect, Send::Now, CMServerCallType::CasmoraInit}), LowerText("language"),
    Flag("forceGet")};
inline constexpr Operation ConfirmAccountToken{
    Plain({"", Code::E99, Panel::Disconnect, Send::InTurn, CMServerCallType::AccountToken}),
    Text("accountToken")};

// All that the server keeps of the player: his saved sections as JSON texts, and his balances.
struct CloudStorageCombinedUserData {
  std::map<std::string, std::string> UserData;  // by name, with a capital letter
  int64_t Capital = 0, Sweat = 0, Hearts = 0;
};
void GetCombinedUserDataInfo(std::function<void(const CloudStorageCombinedUserData&)> success,
                             Error error = {});

// ---- Accounts elsewhere. After a link the player goes on as whom that account belongs to.
void LinkFacebook(Success success = {}, Error error = {});
void LoginWithFacebook(Success success = {}, Error error = {});  // signs in first
void LinkApple(Success success = {}, Error error = {});
void UnlinkAmazon(Success success = {}, Error error = {});

// ---- Money. The answer holds the balances "ch", "sw" and "ht".
void AddUserVirtualCurrency(const std::string& currency, int64_t amount, Success success = {},
                            Error error = {});
void SubtractUserVirtualCurrency(const std::string& currency, int64_t amount, Success success = {},
                                 Error error = {});
void GetUserVirtualCurrency(Success success, Error error = {});
// Something bought for real money: the answer holds what the player gets for it.
void ReceiptValidation(const JSONObject& receipt, const std::string& productId, const std::string& offerId,
                       const std::string& source, Success success, Error error = {});

void CM_SendAnalyticsEvent(const std::string& endPoint,
                           const std::vector<std::pair<std::string, std::string>>& fields,
                           Success answered = {}, Error error = {});

}  // namespace casmora::CloudStorageDataManager
