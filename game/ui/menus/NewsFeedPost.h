#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/UIImage.h"
#include "liveops/NewsFeed.h"
#include "ui/CMTextUIHelper.h"

namespace casmora {

class NewsMenuUIScript;

// A post of the news: its summary in the list, or the whole of it.
class NewsFeedPost : public Component {
 public:
  void Setup(NewsMenuUIScript& menu, const NewsPost& post, bool isThumbnail);
  void Select(bool selected) { highlight->SetActive(selected); }
  void RemoveNewBanner() { newBanner->SetActive(false); }
  void OnLinkClicked();  // bound in the template

  Ref<CMTextUIHelper> headerText, bodyText, labelText, dateText, linkText;
  Ref<UIImage> labelBackground, picture;
  Ref<Object> loadingIcon;
  Ref<Button> button;
  Ref<Object> highlight, newBanner, linkButton;

 private:
  void ShowLabel(const std::string& label);
  void ShowPicture(const std::string& address);
  Task GetTexture(std::string address);

  Ref<NewsMenuUIScript> menu_;
  std::string linkURL_;
  TaskHandle loading_;
};

}  // namespace casmora
