/*
 * Serves the news in pages: GetPosts cuts the requested range out of the posts, and InLanguage
 * gives each its text and link for the player's language.
 */
#include <algorithm>

#include "engine/base/Strings.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

// A post in the words of one language. Links to pages of our own lead to those in the same language.
JSONObject InLanguage(const Call& call, const JSONObject& source, std::string_view language) {
  JSONObject post = source.Clone(), words = source.Object("text");
  post.Set("text", words.Object(words.Has(language) ? language : "english"));
  std::string link = source.Text("linkUrl");
  // A link with a colon counts as a full address and stays as it is.
  if (!link.empty() && link.find(':') == std::string::npos)
    post.Set("linkUrl", fmt::format("{}files/{}/{}", call.settings.address, language, link));
  return post;
}

JSONObject GetPosts(Call& call) {
  const std::vector<JSONObject>& news = call.content.news;
  std::string language = engine::ToLower(call.content.Texts(call.request.Text("language")).Text("language"));
  // With 10 posts, offset 8 and limit 5 give the posts 8 and 9, and offset 50 gives an empty page.
  size_t from = std::min<size_t>(call.request.Get<uint32_t>("offset"), news.size());
  size_t end = from + std::min<size_t>(call.request.Get<uint32_t>("limit"), news.size() - from);
  std::vector<JSONObject> posts;
  for (size_t i = from; i < end; ++i) posts.push_back(InLanguage(call, news[i], language));
  // Counted from the offset on, not over the whole list: 2 in the first example.
  return Success({{"posts", posts}, {"availableCount", news.size() - from}});
}

constexpr Operation kRows[] = {{"newsFeed/getNewsFeedPosts", Panel::Error, GetPosts}};

}  // namespace

const Area kNewsFeed(kRows);

}  // namespace server
