#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "core/Engine.h"

namespace casmora {

struct NewsPost {
  struct Words {
    std::string thumbnailHeader, header;  // the short title and the whole one
    std::string body;
    std::string linkName;  // of the link's button; blank: no button

    template <typename Members>
    void List(Members& members) {
      members("thumbnailHeader", thumbnailHeader);
      members("header", header);
      members("body", body);
      members("linkName", linkName);
    }
  };

  std::string id;
  Words text;
  std::string label;  // "new_event", "store_update", "content", "bug" or "patch_notes"
  std::string linkUrl;
  std::string thumbnailUrl, downloadUrl;  // its small picture and the large one
  uint64_t date = 0;

  template <typename Members>
  void List(Members& members) {
    members("id", id);
    members("text", text);
    members("label", label);
    members("linkUrl", linkUrl);
    members("thumbnailUrl", thumbnailUrl);
    members("downloadUrl", downloadUrl);
    members("date", date);
  }
};

// What the makers publish, page by page, and which posts the player has opened.
class NewsFeed : public Component {
 public:
  static constexpr int kPageSize = 10;

  // Opens the news menu when there is a post that came after those that the player has seen.
  void ShowWhenNew(uint64_t feedTimestamp);
  bool IsThereNewFeedSinceLastCheck(uint64_t feedTimestamp) const;

  // One page at a time: a call while another page is on its way does nothing. Offset 0 begins anew. Of a
  // failure the player is told.
  void GetNewsFeedPosts(int offset, std::function<void(bool isTaken)> ended);
  bool IsLoading() const { return isLoading_; }
  bool HasMore() const { return numOfUnloadedFeeds_ > 0; }

  void MarkSeen();  // the first page is on the screen; what it holds is no longer new
  static bool WasViewed(const std::string& postId);
  static void MarkViewed(const std::string& postId);

  std::vector<NewsPost> postsList;  // the latest first

 private:
  void TakePage(int offset, const JSONObject& page);

  bool isLoading_ = false;
  int numOfUnloadedFeeds_ = 0;
};

}  // namespace casmora
