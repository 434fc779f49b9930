/*
 * Shows the news as a scrolling list of summaries next to the chosen post, loading the list page
 * by page from the shared NewsFeed. OnShow hides what an earlier visit left, waits for the feed,
 * then fills the rows and selects the first post; scrolling to the end appends the next page. Row
 * i always stands for postsList[i], and selection, banners and paging rely on that. Fetched
 * pictures stay in cachedImages between visits.
 */
#include "ui/menus/NewsMenuUIScript.h"

#include "core/Engine.h"
#include "core/The.h"
#include "engine/platform/Outside.h"
#include "hub/Pictures.h"
#include "hub/UISoundType.h"
#include "liveops/Analytics.h"
#include "ui/AnimationUtils.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(NewsMenuUIScript) {
  Field("summaries", &NewsMenuUIScript::summaries);
  Field("wholePost", &NewsMenuUIScript::wholePost);
  Field("summary", &NewsMenuUIScript::thumbnails);
  Field("displayedFeed", &NewsMenuUIScript::displayedFeed);
  Field("loadingIcon", &NewsMenuUIScript::loadingIcon);
  Field("loadMoreIcon", &NewsMenuUIScript::loadMoreIcon);
  Field("noNews", &NewsMenuUIScript::noNews);
  Field("toTopButton", &NewsMenuUIScript::toTopButton);
  Action("ScrollToTop", &NewsMenuUIScript::ScrollToTop);
}

namespace {

constexpr int kRowsWithoutButton = 15;  // so far the way back up is short

NewsFeed& Feed() {
  return The<NewsFeed>();
}

}  // namespace

void NewsMenuUIScript::OnCreate() {
  HudMenuScript::OnCreate();
  summaries->onChange.Add([this](Vector2) { OnDragScroll(); }, this);
  Outside::Listen(
      News::LowMemory,
      [this](const JSONObject&) {
        // Only a hidden menu gives up its pictures; an open one would have to fetch them again for
        // the posts on screen.
        if (!Owner()->IsActiveInHierarchy()) cachedImages.clear();
      },
      this);
}

void NewsMenuUIScript::OnShow() {
  for (const auto& object :
       {summaries->Owner(), displayedFeed->Owner(), toTopButton.Get(), loadMoreIcon.Get(), noNews.Get()})
    object->SetActive(false);
  loadingIcon->SetActive(true);
  StartTask(LoadFirstPage());
  Analytics::SendFactsEvent("news_feed_menu_tap");
}

Task NewsMenuUIScript::LoadFirstPage() {
  // The feed is shared, so a request from elsewhere or from an earlier visit may still be running.
  // The first page is asked for only when that has ended.
  Wait free = Until([] { return !Feed().IsLoading(); });
  co_await free;
  Feed().GetNewsFeedPosts(0, WhileAlive(this, [this](bool isTaken) {
                            if (!isTaken) return ShowHide(false);  // the player has been told why
                            bool hasNews = !Feed().postsList.empty();
                            loadingIcon->SetActive(false);
                            noNews->SetActive(!hasNews);
                            if (hasNews) ShowFirstPage();
                          }));
}

void NewsMenuUIScript::ShowFirstPage() {
  summaries->SetActive(true);
  // The rows must be filled before SelectFeedToShow, which highlights one of them.
  ShowPosts(0);
  displayedFeed->SetActive(true);
  SelectFeedToShow(0, true);
  // Position 1 is the top of the list and 0 its end.
  summaries->SetVerticalPosition(1);
  Feed().MarkSeen();
}

void NewsMenuUIScript::ShowPosts(size_t from) {
  // Fill gets the full number of posts, but rows before from are left alone, so a new page doesn't
  // reset their highlight or bring back their banners.
  thumbnails.Fill(Feed().postsList.size(), [this, from](NewsFeedPost& row, size_t i) {
    if (i < from) return;
    row.Setup(*this, Feed().postsList[i], true);
    row.Select(false);
    SetTap(*row.button, [this, i] {
      PlaySound_Select();
      SelectFeedToShow(i, false);
    });
  });
}

// The first one that is shown by itself keeps its banner until the player has chosen another.
void NewsMenuUIScript::SelectFeedToShow(size_t index, bool byDefault) {
  // The default selection has to pass even for an equal index, because selectedFeed_ starts at 0
  // and keeps its value from the last visit.
  if (!byDefault && index == selectedFeed_) return;
  const NewsPost& post = Feed().postsList[index];
  if (!byDefault) {
    // The post being left loses its banner too, since the one shown by default still has it.
    thumbnails[selectedFeed_]->RemoveNewBanner();
    thumbnails[index]->RemoveNewBanner();
    Analytics::SendFactsEvent("news_feed_post_tap", post.id);
  }
  NewsFeed::MarkViewed(post.id);
  selectedFeed_ = index;
  for (size_t i = 0; i < thumbnails.size(); ++i) thumbnails[i]->Select(i == index);
  displayedFeed->Setup(*this, post, false);
  wholePost->SetVerticalPosition(1);
}

void NewsMenuUIScript::OnDragScroll() {
  float position = summaries->VerticalPosition(), count = static_cast<float>(thumbnails.size());
  // With 20 rows the limit is (20 - 15) / 20 = 0.25, so the button appears in the lowest quarter
  // of the scroll range. With 15 rows or fewer it stays hidden, and the division is skipped for an
  // empty list.
  toTopButton->SetActive(count > kRowsWithoutButton && position <= (count - kRowsWithoutButton) / count);
  // Scrolling reports many changes at the end of the list; the check for loading keeps them from
  // starting a second request for the same page.
  if (position > 0 || !Feed().HasMore() || Feed().IsLoading()) return;
  loadMoreIcon->SetActive(true);
  // Noted before the request, because it serves twice: as the place where the next page starts and
  // as the first row to fill once it has come.
  size_t shown = thumbnails.size();
  Feed().GetNewsFeedPosts(static_cast<int>(shown), WhileAlive(this, [this, shown](bool isTaken) {
                            loadMoreIcon->SetActive(false);
                            if (isTaken) ShowPosts(shown);
                          }));
}

void NewsMenuUIScript::ScrollToTop() {
  StartTask(AnimationUtils::LerpScrollNormalized(summaries, summaries->VerticalPosition(), 1, 1));
}

SpritePtr NewsMenuUIScript::FindPicture(const std::string& address) const {
  // An address with a scheme has a colon, a bundled picture's name has none. For an address that
  // isn't cached the result is null, which makes the post fetch it.
  if (address.find(':') == std::string::npos) return Pictures::GetLargeImages(address);
  auto cached = cachedImages.find(address);
  return cached == cachedImages.end() ? nullptr : cached->second;
}

}  // namespace casmora
