/*
 * Fetches a page and turns its HTML into a title and a list of parts. Load queues Fetch, Fetch
 * asks for the address, and Show runs a PageReader over the body of the answer before it calls
 * onFinished. PageReader gathers text until a tag ends the part, which takes the link and heading
 * in force at that moment. loading_ stands for the present load, so that a call queued for an
 * earlier one does nothing.
 */
#include "engine/platform/WebView.h"

#include <algorithm>

#include "engine/base/Numbers.h"
#include "engine/base/Strings.h"
#include "engine/platform/Outside.h"

namespace engine {
namespace {

// "&amp;" comes last: "&amp;lt;" must become the text "&lt;" and not go on to "<".
constexpr std::pair<std::string_view, std::string_view> kEntities[] = {
    {"&lt;", "<"}, {"&gt;", ">"}, {"&quot;", "\""}, {"&#39;", "'"}, {"&nbsp;", " "}, {"&amp;", "&"}};

std::string PlainText(std::string_view text) {
  std::string plain(text);
  for (auto [entity, character] : kEntities) plain = Replace(plain, entity, character);
  std::vector<std::string> words = Split(Replace(Replace(plain, "\n", " "), "\t", " "), " ");
  std::erase(words, "");
  return Join(words, " ");
}

// The value of href="..." and the like.
std::string Attribute(std::string_view tag, std::string_view name) {
  // Searched in lower case but cut from the tag as it came, since the case of an address can
  // matter.
  size_t start = ToLower(tag).find(" " + std::string(name) + "=");
  if (start == std::string::npos) return {};
  std::string_view value = tag.substr(start + name.size() + 2);
  char quote = value.empty() ? ' ' : value[0];
  if (quote != '"' && quote != '\'') return PlainText(value.substr(0, value.find(' ')));
  value.remove_prefix(1);
  return PlainText(value.substr(0, value.find(quote)));
}

class PageReader {
 public:
  explicit PageReader(std::string_view page) : address_(page) {}

  std::string title;
  std::vector<WebView::Part> parts;

  void Read(std::string_view html) {
    while (!html.empty()) {
      size_t start = std::min(html.find('<'), html.size());
      text_ += html.substr(0, start);
      html.remove_prefix(start);
      if (html.empty()) break;
      // A tag that is never closed runs to the end of the page; the limit keeps end + 1 within it.
      size_t end = std::min(html.find('>'), html.size() - 1);
      Tag(html.substr(1, end - 1));
      html.remove_prefix(end + 1);
    }
    EndPart();
  }

 private:
  void Tag(std::string_view tag) {
    // The search starts at 1 to keep the slash of "/a", while "br/" still gives "br".
    std::string name = ToLower(tag.substr(0, tag.find_first_of(" \t\n/", 1)));
    constexpr std::string_view kWithinText[] = {"b",   "/b",     "i",       "/i",   "em",
                                                "/em", "strong", "/strong", "span", "/span"};
    if (std::ranges::find(kWithinText, name) != std::end(kWithinText)) return;
    // The text so far belongs to the old link and heading, so its part must end before they
    // change.
    EndPart();
    if (name == "a") link_ = Attribute(tag, "href");
    if (name == "/a") link_.clear();
    if (name == "form") form_ = Attribute(tag, "action");
    if (name == "button") link_ = form_;
    if (name == "/button") link_.clear();
    inTitle_ = name == "title";
    inHeading_ = name == "h1" || name == "h2" || name == "h3";
    if (name == "script" || name == "style") hidden_ = true;
    if (name == "/script" || name == "/style") hidden_ = false;
  }

  void EndPart() {
    // Hidden text is taken out as well, or a script would run on into the next part.
    std::string text = PlainText(std::exchange(text_, {}));
    if (text.empty() || hidden_) return;
    if (inTitle_) {
      title = text;
    } else {
      parts.push_back({text, link_.empty() ? "" : ResolveAddress(address_, link_), inHeading_});
    }
  }

  std::string_view address_;
  std::string text_, link_, form_;
  bool inTitle_ = false, inHeading_ = false, hidden_ = false;
};

}  // namespace

std::string ResolveAddress(std::string_view page, std::string_view link) {
  // A colon marks a full address when it comes before any slash, question mark or hash: "mailto:x"
  // is one, "a?b=c:d" isn't.
  size_t colon = link.find_first_of(":/?#");
  if (colon != std::string_view::npos && colon > 0 && link[colon] == ':') return std::string(link);
  page = page.substr(0, page.find_first_of("?#"));
  if (link.starts_with('?') || link.starts_with('#')) return std::string(page) + std::string(link);
  size_t scheme = page.find(':') + 1;
  size_t host = page.substr(scheme).starts_with("//") ? scheme + 2 : scheme;
  size_t path = std::min(page.find('/', host), page.size());
  if (link.starts_with("//")) return std::string(page.substr(0, scheme)) + std::string(link);
  if (link.starts_with('/')) return std::string(page.substr(0, path)) + std::string(link);
  // For the page in the header's example path is 11 and folder 14. A bare host has its last slash
  // in "//", so path wins there and a slash is added.
  size_t folder = std::max(page.rfind('/') + 1, path);
  std::string_view before = page.substr(0, std::min(folder, page.size()));
  return std::string(before) + (before.ends_with('/') ? "" : "/") + std::string(link);
}

void WebView::Load(std::string address) {
  Stop();
  address_ = std::move(address);
  loading_ = std::make_shared<int>();
  // The weak pointer expires on Stop, on another Load and when the view goes, so a late call
  // doesn't touch it.
  Outside::CallSoon([this, loading = std::weak_ptr(loading_)] {
    if (loading.lock()) Fetch();
  });
}

void WebView::Stop() {
  loading_.reset();
  call_.Cancel();
}

void WebView::Tap(size_t part) {
  if (part < parts_.size() && !parts_[part].address.empty()) Load(parts_[part].address);
}

void WebView::Fetch() {
  // Taken before onStarted, which may stop or load another page; then nothing is asked for here.
  std::weak_ptr loading = loading_;
  if (onStarted) onStarted(address_);
  if (loading.lock()) call_ = Http::Get(address_, [this](const HttpAnswer& answer) { Show(answer); });
}

void WebView::Show(const HttpAnswer& answer) {
  // Without a connection the title and parts of the last page stay. An answer such as 404 is read
  // like other pages.
  if (answer.outcome == HttpAnswer::Outcome::NoConnection) {
    if (onError) onError(0, answer.error);
    return;
  }
  PageReader reader(address_);
  reader.Read(answer.body);
  title_ = std::move(reader.title);
  parts_ = std::move(reader.parts);
  if (onFinished) onFinished(answer.status, address_);
}

}  // namespace engine
