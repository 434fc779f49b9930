#pragma once
#include <map>
#include <string>

#include "engine/ui/ScrollView.h"
#include "ui/Rows.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/menus/NewsFeedPost.h"

namespace casmora {

// What the makers have to tell: summaries on one side, the chosen post on the other.
class NewsMenuUIScript : public HudMenuScript {
 public:
  NewsMenuUIScript() : HudMenuScript(FLAG_UI_NEWS) {}

  // Bound in the template
  void OnDragScroll();
  void ScrollToTop();

  // Pictures lie at an address or come with the game; then they have a name only.
  SpritePtr FindPicture(const std::string& address) const;
  std::map<std::string, SpritePtr> cachedImages;  // by address

  Ref<ScrollView> summaries, wholePost;
  Rows<NewsFeedPost> thumbnails;    // one for each post
  Ref<NewsFeedPost> displayedFeed;  // the chosen one
  Ref<Object> loadingIcon, loadMoreIcon, noNews, toTopButton;

 protected:
  void OnCreate() override;
  void OnShow() override;

 private:
  Task LoadFirstPage();
  void ShowFirstPage();
  void ShowPosts(size_t from);
  void SelectFeedToShow(size_t index, bool byDefault);

  size_t selectedFeed_ = 0;
};

}  // namespace casmora
