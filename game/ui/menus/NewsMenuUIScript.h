#pragma once
#include <map>
#include <string>
#include <vector>

#include "engine/ui/ScrollView.h"
#include "ui/hud/HudMenuScript.h"
#include "ui/menus/NewsFeedPost.h"

namespace casmora {

// What the makers have to tell: summaries on one side, the chosen post on the other.
class NewsMenuUIScript : public HudMenuScript {
 public:
  NewsMenuUIScript() : HudMenuScript(FLAG_UI_NEWS) {}

  using HudMenuScript::ShowHide;
  void ShowHide(bool show, Callback animAction) override;

  // Bound in the template
  void OnDragScroll();
  void ScrollToTop();

  // Pictures lie at an address or come with the game; then they have a name only.
  SpritePtr FindPicture(const std::string& address) const;
  std::map<std::string, SpritePtr> cachedImages;  // by address

  Ref<ScrollView> summaries, wholePost;
  Ref<NewsFeedPost> summary;        // copied for each
  Ref<NewsFeedPost> displayedFeed;  // the chosen one
  Ref<Object> loadingIcon, loadMoreIcon, toTopButton;

 protected:
  void OnCreate() override;

 private:
  Task LoadFirstPage();
  void ShowPage();
  void SelectFeedToShow(size_t index, bool byDefault);

  std::vector<Ref<NewsFeedPost>> thumbnails_;
  size_t selectedFeed_ = 0;
};

}  // namespace casmora
