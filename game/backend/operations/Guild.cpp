/*
 * Sends a direct chat message as a single server call, signed with the sender's own code and name.
 */
#include "backend/operations/Guild.h"

#include "backend/SignedIn.h"
#include "core/ErrorCode.h"
#include "data/PlayerFacts.h"
#include "hub/PlayerRecords.h"

namespace casmora::CloudStorageDataManager {

// The caller describes only the channel, the text and the recipient; the player code and username
// are read from the device at the moment of sending.
void CM_SendDirectChatMessage(const std::string& channelId, const std::string& message,
                              const std::string& recipientGameTextLanguage,
                              const std::string& recipientPushRegistrationToken, Success success,
                              Error error) {
  Ask({"guild/sendDirectMessage", Code::E175, Panel::Error},
      {{"channelId", channelId},
       {"message", message},
       {"playerCode", PlayerCode()},
       {"username", ThisPlayer().userName},
       {"recipientGameTextLanguage", recipientGameTextLanguage},
       {"recipientPushRegistrationToken", recipientPushRegistrationToken}},
      std::move(success), std::move(error));
}

}  // namespace casmora::CloudStorageDataManager
