/*
 * Describes players in one form, whether they come from an account or from the content's list of
 * made-up people.
 */
#include "server/account/SamplePlayers.h"

namespace server {

JSONObject PlayerOf(const Account& account) {
  return {{"playerId", account.Id()},
          {"username", account.document.Text("username")},
          {"avatarName", account.document.Object("accountInfo").Text("avatarName")}};
}

size_t CountSamplePlayers(const Content& content) {
  return content.samplePlayers.Get<std::vector<JSONValue>>("people").size();
}

// Names of women end in a star.
JSONObject SamplePlayer(const Content& content, size_t number) {
  const auto people = content.samplePlayers.Get<std::vector<std::string>>("people");
  // The list must not be empty. With 20 people, number 23 is the one at index 3: "sample-3", with
  // avatar 4 of eight.
  number %= people.size();
  std::string name = people[number];
  const bool isWoman = name.ends_with('*');
  if (isWoman) name.pop_back();
  return {{"playerId", fmt::format("sample-{}", number)},
          {"username", name},
          {"avatarName", fmt::format("{}_{}", isWoman ? "female" : "male", number % 8 + 1)}};
}

}  // namespace server
