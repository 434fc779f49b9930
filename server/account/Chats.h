#pragma once
#include <optional>
#include <string>

#include "server/core/Call.h"

namespace server {

// A chat is a node of the realtime tree with its latest messages: "guilds/<id>/messages" or
// "directMessages/<name>/messages".
void Say(Call& call, const std::string& chat, JSONObject message);
std::optional<JSONObject> FindMessage(const Call& call, const std::string& chat, const std::string& id);
void TellMessage(Call& call, const std::string& chat, const std::string& id);  // it has changed
void ForgetChat(Call& call, const std::string& chat);

// All chats as the tree shows them, from their documents.
void ReadChats(Documents& documents, const JSONObject& tree);

}  // namespace server
