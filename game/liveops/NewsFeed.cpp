/*
 * Loads the published posts page by page and remembers on the device which of them are new or
 * opened. ShowWhenNew compares timestamps, loads the first page and queues the news menu; MarkSeen
 * then stores the date of the first post, which ends that newness. Opened posts are kept apart
 * from this, as a list of ids.
 */
#include "liveops/NewsFeed.h"

#include "backend/operations/NewsFeed.h"
#include "core/GameTextManager.h"
#include "core/LocalPrefsUtil.h"
#include "core/WhileAlive.h"
#include "data/Profile.h"
#include "data/Record.h"
#include "hub/PlayerRecords.h"
#include "ui/hud/Hud.h"
#include "ui/hud/HudNews.h"
#include "ui/hud/Menus.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {
namespace {

// The ids are stored as one text with commas between them, so an id must not contain a comma.
std::vector<std::string> ViewedPosts() {
  std::string ids = LocalPrefsUtil::GetString(LocalPrefsType::NEWS_FEED);
  return ids.empty() ? std::vector<std::string>() : Split(ids, ",");
}

}  // namespace

// A feed with the same timestamp as the stored one is not new.
bool NewsFeed::IsThereNewFeedSinceLastCheck(uint64_t feedTimestamp) const {
  return LocalPrefsUtil::GetULong(LocalPrefsType::NEWS_FEED_LAST_TIMESTAMP) < feedTimestamp;
}

// The news is tested again when its turn in the queue comes, as the player may have seen it
// meanwhile. In that case the menu stays closed and the action is marked as done.
void NewsFeed::ShowWhenNew(uint64_t feedTimestamp) {
  if (!Hud::Exists() || !IsThereNewFeedSinceLastCheck(feedTimestamp)) return;
  GetNewsFeedPosts(0, [this, feedTimestamp](bool isTaken) {
    bool isBeginner = !PlayerProfile().doneTutorial;
    if (!isTaken || isBeginner || postsList.empty()) return;
    HudNews::Enqueue([this, feedTimestamp] {
      IsThereNewFeedSinceLastCheck(feedTimestamp) ? Hud::Toggle(HudMenu::News, true)
                                                  : Hud::SetDoingAction(false);
    });
  });
}

// When it returns early, ended is not called at all, so a caller must not wait for it.
void NewsFeed::GetNewsFeedPosts(int offset, std::function<void(bool isTaken)> ended) {
  if (isLoading_ || !GameTextManager::Instance()) return;
  isLoading_ = true;
  CloudStorageDataManager::CM_GetNewsFeedPosts(GameTextManager::Instance()->language, offset, kPageSize,
                                               WhileAlive(this,
                                                          [this, offset, ended](const JSONObject& page) {
                                                            // Cleared before ended runs, so that ended may ask
                                                            // for the next page.
                                                            isLoading_ = false;
                                                            TakePage(offset, page);
                                                            ended(true);
                                                          }),
                                               WhileAlive(this, [this, ended] {
                                                 isLoading_ = false;
                                                 ended(false);
                                               }));
}

// Offset 0 replaces the list, and a later page is added to its end.
void NewsFeed::TakePage(int offset, const JSONObject& page) {
  if (offset == 0) postsList.clear();
  std::vector<JSONObject> posts = page.Objects("posts");
  for (const JSONObject& post : posts) postsList.push_back(ReadRecord<NewsPost>(post));
  numOfUnloadedFeeds_ = page.Get<int>("availableCount") - static_cast<int>(posts.size());
}

// An empty list leaves the stored time as it is.
void NewsFeed::MarkSeen() {
  if (!postsList.empty())
    LocalPrefsUtil::SetULong(LocalPrefsType::NEWS_FEED_LAST_TIMESTAMP, postsList[0].date);
}

bool NewsFeed::WasViewed(const std::string& postId) {
  return std::ranges::count(ViewedPosts(), postId) > 0;
}

// An id is stored once: "a,b" and the post "c" give "a,b,c", and opening "c" again changes
// nothing.
void NewsFeed::MarkViewed(const std::string& postId) {
  std::vector<std::string> ids = ViewedPosts();
  if (std::ranges::count(ids, postId) > 0) return;
  ids.push_back(postId);
  LocalPrefsUtil::SetString(LocalPrefsType::NEWS_FEED, Join(ids, ","));
}

}  // namespace casmora
