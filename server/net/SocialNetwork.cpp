#include "server/net/SocialNetwork.h"

#include <arpa/inet.h>
#include <fmt/format.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/json/JSONObject.h"

namespace server {
namespace {

constexpr size_t kLongestAnswer = 64 << 10;

struct Line {
  int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
  ~Line() { close(socket); }
};

// What it says to the request until it hangs up.
std::string Ask(uint16_t port, const std::string& request) {
  constexpr timeval kPatience{5, 0};
  const sockaddr_in place{AF_INET, htons(port), {htonl(INADDR_LOOPBACK)}, {}};
  const Line line;
  for (int way : {SO_RCVTIMEO, SO_SNDTIMEO})
    setsockopt(line.socket, SOL_SOCKET, way, &kPatience, sizeof kPatience);
  const bool isAsked =
      connect(line.socket, reinterpret_cast<const sockaddr*>(&place), sizeof place) == 0 &&
      send(line.socket, request.data(), request.size(), MSG_NOSIGNAL) == static_cast<ssize_t>(request.size());
  std::string answer;
  char part[4096];
  while (isAsked && answer.size() < kLongestAnswer) {
    const ssize_t size = recv(line.socket, part, sizeof part, 0);
    if (size <= 0) break;
    answer.append(part, static_cast<size_t>(size));
  }
  return answer;
}

}  // namespace

std::string AskWhoHas(const std::string& token, const std::string& address) {
  const size_t colon = address.find(':'), slash = address.find('/');
  const bool isToken =
      !token.empty() && std::ranges::all_of(token, [](char c) { return c > ' ' && c < 127; });
  if (!isToken || colon == address.npos || slash == address.npos || slash < colon) return {};
  const auto port = engine::ParseNumber<uint16_t>(address.substr(colon + 1, slash - colon - 1));
  const std::string answer =
      Ask(port.value_or(0), fmt::format("GET {} HTTP/1.0\r\nHost: {}\r\nAuthorization: Bearer {}\r\n\r\n",
                                        address.substr(slash), address.substr(0, slash), token));
  const size_t body = answer.find("\r\n\r\n");
  const bool isKnown = answer.starts_with("HTTP/1.") && answer.substr(8, 5) == " 200 " && body != answer.npos;
  const auto player = isKnown ? engine::JSONObject::TryParse(answer.substr(body)) : std::nullopt;
  if (!player) engine::log::Warning("the friends' network knows nobody with this token");
  return player ? player->Text("id") : "";
}

}  // namespace server
