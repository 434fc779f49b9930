/*
 * Shows one news post, either as a summary row or in full, with isThumbnail choosing the texts,
 * the picture and the widgets that are touched. Pictures are looked up through the menu first. If
 * one isn't there, a task fetches it, puts it into the menu's cache and runs ShowPicture again,
 * which then finds it.
 */
#include "ui/menus/NewsFeedPost.h"

#include "core/GameText.h"
#include "hub/WebPicture.h"
#include "liveops/Analytics.h"
#include "ui/menus/NewsMenuUIScript.h"
#include "ui/menus/WebPageUIScript.h"

namespace casmora {

DESCRIBE(NewsFeedPost) {
  Field("headerText", &NewsFeedPost::headerText);
  // The optional fields are those that only one of the two forms uses: body and link for the whole
  // post; button, highlight and banner for the summary.
  Field("bodyText", &NewsFeedPost::bodyText).Optional();
  Field("labelText", &NewsFeedPost::labelText);
  Field("dateText", &NewsFeedPost::dateText);
  Field("linkText", &NewsFeedPost::linkText).Optional();
  Field("labelBackground", &NewsFeedPost::labelBackground);
  Field("picture", &NewsFeedPost::picture);
  Field("loadingIcon", &NewsFeedPost::loadingIcon);
  Field("button", &NewsFeedPost::button).Optional();
  Field("highlight", &NewsFeedPost::highlight).Optional();
  Field("newBanner", &NewsFeedPost::newBanner).Optional();
  Field("linkButton", &NewsFeedPost::linkButton).Optional();
  Action("OnLinkClicked", &NewsFeedPost::OnLinkClicked);
}

namespace {

using ColorType = CMTextUIHelper::ColorType;

struct Label {
  std::string_view word, textKey, color;
  ColorType words = ColorType::WhiteText_Outline;
};
constexpr std::array<Label, 5> kLabels = {
    {{"new_event", "newsFeedTextNewEvent", "#8A7FDB"},
     {"store_update", "newsFeedTextStoreUpdate", "#E8CF41", ColorType::DarkBrownText},
     {"content", "newsFeedTextContent", "#C4723B"},
     {"bug", "newsFeedTextBug", "#E84A5D"},
     {"patch_notes", "newsFeedTextPatchNotes", "#58C3D5"}}};
constexpr std::string_view kOtherColor = "#C4723B";

}  // namespace

void NewsFeedPost::Setup(NewsMenuUIScript& menu, const NewsPost& post, bool isThumbnail) {
  menu_ = &menu;
  linkURL_ = post.linkUrl;
  const NewsPost::Words& words = post.text;
  headerText->SetText(CMTextUIHelper::PlainText(isThumbnail ? words.thumbnailHeader : words.header));
  dateText->SetText(FormatDate(UtcTime(static_cast<int64_t>(post.date)), GameText("date_format")));
  ShowLabel(post.label);
  ShowPicture(isThumbnail ? post.thumbnailUrl : post.downloadUrl);
  // A summary ends here, because the body and link widgets below may be absent from its template.
  if (isThumbnail) return newBanner->SetActive(!NewsFeed::WasViewed(post.id));
  bodyText->SetText(CMTextUIHelper::PlainText(words.body));
  linkText->SetText(CMTextUIHelper::PlainText(words.linkName));
  linkButton->SetActive(!Trim(words.linkName).empty());
}

void NewsFeedPost::ShowLabel(const std::string& label) {
  // An unknown label isn't an error: it leaves the text empty and takes kOtherColor as background.
  auto known = std::ranges::find(kLabels, label, &Label::word);
  bool isKnown = known != kLabels.end();
  labelText->SetTextAndColor(isKnown ? GameText(known->textKey) : "",
                             isKnown ? known->words : ColorType::WhiteText);
  // The result of Parse is used unchecked, so every colour in kLabels and kOtherColor must stay a
  // valid colour string.
  labelBackground->SetColor(*Color::Parse(isKnown ? known->color : kOtherColor));
}

void NewsFeedPost::ShowPicture(const std::string& address) {
  // Stops the earlier load before anything else. Otherwise a row that now shows another post could
  // still receive the old post's picture.
  StopTask(loading_);
  SpritePtr known = menu_->FindPicture(address);
  picture->SetActive(known != nullptr);
  picture->SetSprite(known);
  // An empty address gives neither a picture nor a loading icon, and starts no task.
  loadingIcon->SetActive(!known && !address.empty());
  if (!known && !address.empty()) loading_ = StartTask(GetTexture(address));
}

// It gives up after the fifth time.
Task NewsFeedPost::GetTexture(std::string address) {
  // The first try is immediate, the later ones wait 1, 2, 4 and 8 seconds, so the pauses add up to
  // 15 seconds besides the fetching itself.
  for (float wait : {0.f, 1.f, 2.f, 4.f, 8.f}) {
    co_await UnscaledSeconds(wait);
    // Shared with the callback, because an answer can arrive after this task was stopped and must
    // still have somewhere to go. The optional tells whether an answer came; a null sprite inside
    // it means that the fetch failed.
    auto answer = std::make_shared<std::optional<SpritePtr>>();
    FetchPicture(address, [answer](SpritePtr fetched) { *answer = std::move(fetched); });
    Wait arrived = Until([answer] { return answer->has_value(); });
    co_await arrived;
    if (!**answer) continue;
    // Must be stored before ShowPicture runs, which would otherwise miss it and start another
    // fetch.
    menu_->cachedImages[address] = **answer;
    loading_ = {};  // showing it stops what still loads
    ShowPicture(address);
    co_return;
  }
}

void NewsFeedPost::OnLinkClicked() {
  if (Trim(linkURL_).empty()) return;
  WebPageUIScript::Open(linkURL_);
  Analytics::SendFactsEvent("news_feed_link_opened", linkURL_);
}

}  // namespace casmora
