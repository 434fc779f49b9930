#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "data/Record.h"

namespace casmora {

// What one member gets with a message.
struct GuildChatMessageReward {
  std::string playerCode;  // its key in the message
  std::string currencyType;
  int64_t amount = 0;
  bool collected = false;

  template <typename Members>
  void List(Members& members) {
    members("currencyType", currencyType);
    members("amount", amount);
    members("collected", collected);
  }
};

// A message of the squad's chat or of two partners.
struct GuildChatMessage {
  enum class MessageType { none, chat, system, reward, eventGroup };

  uint64_t timestamp = 0;
  std::string messageId;  // its key in the chat
  std::string message;
  std::string sender;    // a player code; empty for the game itself
  std::string receiver;  // the member of whom a system message speaks
  std::string action;    // what has happened: a system message reads "guildSystemMessage_" + action
  std::string groupId;   // who looks for a partner, or has found one
  std::vector<std::string> extraArgs;  // for a system message's text
  MessageType type = MessageType::none;
  std::map<std::string, GuildChatMessageReward> rewards;  // by player code

  template <typename Members>
  void List(Members& members) {
    members("timestamp", timestamp);
    members("message", message);
    members("sender", sender);
    members("receiver", receiver);
    members("action", action);
    members("groupId", groupId);
    members("extraArgs", extraArgs);
    members.ByName("type", type);
    members("rewards", rewards);
    if constexpr (Members::reads) {
      for (auto& [code, reward] : rewards) reward.playerCode = code;
    }
  }
};

}  // namespace casmora
