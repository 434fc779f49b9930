#include <algorithm>

#include "server/operations/Operations.h"

namespace server {
namespace {

JSONObject GetPosts(Call& call) {
  const std::vector<JSONObject>& news = call.content.news;
  size_t from = std::min<size_t>(call.request.Get<uint32_t>("offset"), news.size());
  size_t count = std::min<size_t>(call.request.Get<uint32_t>("limit"), news.size() - from);
  auto first = news.begin() + static_cast<std::ptrdiff_t>(from);
  return Success({{"posts", std::vector(first, first + static_cast<std::ptrdiff_t>(count))},
                  {"availableCount", news.size() - from}});
}

constexpr Operation kRows[] = {{"newsFeed/getNewsFeedPosts", Panel::Error, GetPosts}};

}  // namespace

const Operations kNewsFeed = kRows;

}  // namespace server
