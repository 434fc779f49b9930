// Players who meet on the same server.
#pragma once
#include <string>
#include <vector>

#include "server/Realtime.h"
#include "tests/server/Player.h"

namespace server {

using Texts = std::vector<std::string>;

// Somebody who meets others on the same server, and hears at once what they do.
struct Member : Player {
  std::string Do(const std::string& operation, JSONObject members = {}) const {
    return Call("guild/" + operation, std::move(members)).Text("status");
  }
  // Logs in each time, so Settings, Role and HasGuild see the guild as it is now and not as it was
  // at the last login.
  JSONObject Guild() {
    return Login().Object("player").Object("userData").Object("guildInfo").Object("guildData");
  }
  JSONObject Settings() { return Guild().Object("settings"); }
  std::string Role() { return Guild().Object("members").Object(code).Text("role"); }
  bool HasGuild() { return !Settings().Text("guildId").empty(); }

  // The key of this member in the guild's member list, which is not the id; Come fills it from the
  // login.
  std::string code;
};

// A Home whose server can restart under its players. Members hold a pointer to it, so it must
// outlive them and stay in place.
struct Meeting : Home {
  explicit Meeting(std::filesystem::path data = {}) : Home(true) {
    settings.data = std::move(data);
    settings.address = "http://127.0.0.1/";  // at home there is company
    // Home has built its backend already, before these two settings were made.
    Restart();
  }
  void Restart() {
    // Frees the old backend before the new one is built on the same data; plain assignment would
    // have both alive at once.
    backend.reset();
    backend = std::make_unique<Backend>(settings);
  }

  Member Come(const std::string& name) {
    // The lambda looks up backend at each request, so a member stays usable after Restart. Changes
    // are published before the answer returns, so others can hear them as soon as the call is
    // over.
    Member member{{[this](const Request& request) {
                     Result result = backend->Handle(request);
                     backend->Tree().Publish(result.changes);
                     return result.answer;
                   },
                   "device of " + name}};
    member.Login();
    member.code = member.login.Object("player").Text("playerCode");
    member.Call("accountInfo/setPlayerUsername", {{"username", name}});
    Debug(member, "setBalances", {{"ch", 500'000}, {"ht", 5000}, {"sw", 0}});
    return member;
  }
  void Debug(const Player& player, const std::string& name, JSONObject members) const {
    members.Set("token", settings.debugToken);
    player.Call("debug/" + name, members);
  }

  JSONObject Foundation(const std::string& name = "Elm Street") const {
    return {{"guildName", name}, {"guildInsigniaName", "keys_1"}, {"recruitmentType", "open"}};
  }
  // The first one founds it.
  std::string Found(std::vector<Member*> members) {
    // Needs at least one member. No step lets the others in, as Foundation asks for an open guild.
    members[0]->Call("guild/createGuild", Foundation());
    std::string id = members[0]->Settings().Text("guildId");
    for (size_t i = 1; i < members.size(); ++i) members[i]->Do("joinGuild", {{"guildId", id}});
    return id;
  }

  // What has come since the last look: "listener key value".
  Texts Heard(const std::string& client) const {
    Texts heard;
    for (const Realtime::Event& event : backend->Tree().Take(client))
      heard.push_back(fmt::format("{} {} {}", event.listener, event.key, *event.text));
    return heard;
  }
  std::string Online(const Member& member) const { return backend->GoOnline(member.id, member.udid); }
};

}  // namespace server
