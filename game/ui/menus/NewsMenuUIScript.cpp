#include "ui/menus/NewsMenuUIScript.h"

#include "engine/platform/Outside.h"
#include "hub/AssetManager.h"
#include "hub/AudioManager.h"
#include "hub/ManagerScript.h"
#include "liveops/AnalyticsManager.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(NewsMenuUIScript) {
  Field("summaries", &NewsMenuUIScript::summaries);
  Field("wholePost", &NewsMenuUIScript::wholePost);
  Field("summary", &NewsMenuUIScript::summary);
  Field("displayedFeed", &NewsMenuUIScript::displayedFeed);
  Field("loadingIcon", &NewsMenuUIScript::loadingIcon);
  Field("loadMoreIcon", &NewsMenuUIScript::loadMoreIcon);
  Field("toTopButton", &NewsMenuUIScript::toTopButton);
  Action("ScrollToTop", &NewsMenuUIScript::ScrollToTop);
}

namespace {

constexpr int kRowsWithoutButton = 15;  // so far the way back up is short

NewsFeed& Feed() {
  return *ManagerScript::S()->newsFeed;
}

}  // namespace

void NewsMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  summaries->onChange.Add([this](Vector2) { OnDragScroll(); }, this);
  Outside::Listen(
      News::LowMemory,
      [this](const JSONObject&) {
        if (!Owner()->IsActiveInHierarchy()) cachedImages.clear();
      },
      this);
}

void NewsMenuUIScript::ShowHide(bool show, Callback animAction) {
  HudMenuScript::ShowHide(show, std::move(animAction));
  if (!show) return;
  AudioManager::Play(AudioManager::UISoundType::WINDOW_POPUP_MEDIUM);
  for (const auto& row : std::exchange(thumbnails_, {})) Destroy(row->Owner());
  displayedFeed->SetActive(false);
  toTopButton->SetActive(false);
  loadMoreIcon->SetActive(false);
  loadingIcon->SetActive(true);
  StartTask(LoadFirstPage());
  AnalyticsManager::SendFactsEvent("news_feed_menu_tap");
}

Task NewsMenuUIScript::LoadFirstPage() {
  Wait free = Until([] { return !Feed().IsLoading(); });
  co_await free;
  Feed().GetNewsFeedPosts(0, [self = Ref(this)] {
    if (!self) return;
    self->ShowPage();
    self->loadingIcon->SetActive(false);
    if (self->thumbnails_.empty()) return;
    self->displayedFeed->SetActive(true);
    self->SelectFeedToShow(0, true);
    self->summaries->SetVerticalPosition(1);
    Feed().MarkSeen();
  });
}

void NewsMenuUIScript::ShowPage() {
  const std::vector<NewsPost>& posts = Feed().postsList;
  for (size_t i = thumbnails_.size(); i < posts.size(); ++i) {
    Object* row = Instantiate(*summary->Owner(), summaries->content->Owner());
    row->SetActive(true);
    auto* thumbnail = row->Get<NewsFeedPost>();
    thumbnail->Setup(*this, posts[i], true);
    thumbnail->button->onClick.Add([this, i] { SelectFeedToShow(i, false); });
    thumbnails_.push_back(thumbnail);
  }
  loadMoreIcon->SetActive(false);
}

// The first one that is shown by itself keeps its banner until the player has chosen another.
void NewsMenuUIScript::SelectFeedToShow(size_t index, bool byDefault) {
  if (!byDefault && index == selectedFeed_) return;
  const NewsPost& post = Feed().postsList[index];
  if (!byDefault) {
    thumbnails_[selectedFeed_]->RemoveNewBanner();
    thumbnails_[index]->RemoveNewBanner();
    AnalyticsManager::SendFactsEvent("news_feed_post_tap", post.id);
  }
  NewsFeed::MarkViewed(post.id);
  selectedFeed_ = index;
  for (size_t i = 0; i < thumbnails_.size(); ++i) thumbnails_[i]->Select(i == index);
  displayedFeed->Setup(*this, post, false);
  wholePost->SetVerticalPosition(1);
}

void NewsMenuUIScript::OnDragScroll() {
  float position = summaries->VerticalPosition(), count = static_cast<float>(thumbnails_.size());
  toTopButton->SetActive(count > kRowsWithoutButton && position <= (count - kRowsWithoutButton) / count);
  if (position > 0 || !Feed().HasMore() || Feed().IsLoading()) return;
  loadMoreIcon->SetActive(true);
  Feed().GetNewsFeedPosts(static_cast<int>(thumbnails_.size()), [self = Ref(this)] {
    if (self) self->ShowPage();
  });
}

void NewsMenuUIScript::ScrollToTop() {
  StartTask(AnimationUtils::LerpScrollNormalized(summaries, summaries->VerticalPosition(), 1, 1));
}

SpritePtr NewsMenuUIScript::FindPicture(const std::string& address) const {
  if (address.find(':') == std::string::npos)
    return ManagerScript::S()->assetManager->GetLargeImages(address);
  auto cached = cachedImages.find(address);
  return cached == cachedImages.end() ? nullptr : cached->second;
}

}  // namespace casmora
