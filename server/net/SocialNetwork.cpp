/*
 * Asks the friends' network over HTTP which player a token stands for. One blocking request
 * carries the token as bearer, Append gathers the reply, and the "id" in its JSON is the result. A
 * refused token, a failed call and an unreadable reply all end in an empty string.
 */
#include "server/net/SocialNetwork.h"

#include <curl/curl.h>

#include <algorithm>
#include <memory>

#include "engine/base/Log.h"
#include "engine/json/JSONObject.h"

namespace server {
namespace {

constexpr long kPatience = 5;  // seconds
constexpr size_t kLongestAnswer = 64 << 10;

size_t Append(const char* part, size_t, size_t size, std::string* answer) {
  // Any count but the one given makes curl fail, so a reply above 65536 bytes counts as none.
  if (answer->size() + size > kLongestAnswer) return 0;  // ends the call
  answer->append(part, size);
  return size;
}

}  // namespace

std::string AskWhoHas(const std::string& token, const std::string& address) {
  const bool isToken = std::ranges::all_of(token, [](char c) { return c > ' ' && c <= '~'; });
  if (!isToken) return "";  // a line break would begin another header
  const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> call(curl_easy_init(), curl_easy_cleanup);
  std::string answer;
  curl_easy_setopt(call.get(), CURLOPT_URL, address.c_str());
  curl_easy_setopt(call.get(), CURLOPT_PROTOCOLS_STR, "http,https");
  curl_easy_setopt(call.get(), CURLOPT_HTTPAUTH, CURLAUTH_BEARER);
  curl_easy_setopt(call.get(), CURLOPT_XOAUTH2_BEARER, token.c_str());
  curl_easy_setopt(call.get(), CURLOPT_TIMEOUT, kPatience);
  // Timeouts by signal don't go with several threads.
  curl_easy_setopt(call.get(), CURLOPT_NOSIGNAL, 1L);
  // Otherwise the body of an error reply, 400 or above, would be parsed as an answer.
  curl_easy_setopt(call.get(), CURLOPT_FAILONERROR, 1L);
  curl_easy_setopt(call.get(), CURLOPT_WRITEFUNCTION, Append);
  curl_easy_setopt(call.get(), CURLOPT_WRITEDATA, &answer);
  const bool isAnswered = curl_easy_perform(call.get()) == CURLE_OK;
  const auto player = isAnswered ? engine::JSONObject::TryParse(answer) : std::nullopt;
  if (!player) engine::log::Warning("the friends' network doesn't tell whose token this is");
  return player ? player->Text("id") : "";
}

}  // namespace server
