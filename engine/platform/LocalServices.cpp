/*
 * Answers requests for notifications, adverts, purchases, accounts, web addresses, the clipboard
 * and event logging within this program. LocalForm looks a service up in kServices and hands back
 * a function from JSON request to JSON answer; what happens beyond the answer, such as a purchase
 * or a delivered notification, goes out through Outside::Report. Notifications, purchases and
 * accounts are ledgers in one JSON file, saved after each change so that they outlast the run.
 * StartNotifications and StartPurchases take up what an earlier run left there.
 */
#include "engine/platform/LocalServices.h"

#include <SDL.h>

#include <algorithm>
#include <fstream>

#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "engine/platform/Device.h"
#include "engine/storage/Files.h"
#include "engine/storage/JSONFile.h"

namespace engine {
namespace {

constexpr float kAdvertSeconds = 2;
// 60 days in milliseconds. The ll matters: 5184000000 does not fit in 32 bits.
constexpr int64_t kSignInLasts = 60ll * 24 * 60 * 60 * 1000;

// What the services themselves remember from one start of the game to the next.
JSONFile& Memory() {
  static JSONFile file("outside.json");
  return file;
}

void Remember(std::string_view name, const JSONValue& value) {
  Memory().Change().Set(name, value);
  Memory().Save();
}

// A list of records in the memory, each named by one of its members.
struct Ledger {
  std::string_view list, key;

  std::vector<JSONObject> All() const { return Memory().Read().Objects(list); }
  // Replaces the record of the same name, if there is one, and puts the new one last, so a name
  // occurs once.
  void Put(const JSONObject& record) const {
    std::vector<JSONObject> all = Without(record.Text(key));
    all.push_back(record.Clone());
    Remember(list, all);
  }
  void Remove(const std::string& name) const {
    // Writes the file only if a record really went.
    if (auto rest = Without(name); rest.size() != All().size()) Remember(list, rest);
  }

 private:
  std::vector<JSONObject> Without(const std::string& name) const {
    std::vector<JSONObject> all = All();
    std::erase_if(all, [&](const JSONObject& record) { return record.Text(key) == name; });
    return all;
  }
};

constexpr Ledger kNotifications{"notifications", "id"};
constexpr Ledger kPurchases{"purchases", "product"};
constexpr Ledger kAccounts{"accounts", "account"};

void ShowInTime(const JSONObject& notification) {
  auto show = [notification] {
    auto pending = kNotifications.All();
    // The whole record is compared, not just its id. When a notification is scheduled again for
    // another time, the old timer finds no equal record and does nothing, while the new one shows
    // it.
    if (std::ranges::find(pending, notification) == pending.end()) return;  // cancelled or put off
    kNotifications.Remove(notification.Text(kNotifications.key));
    Outside::Report(News::NotificationDelivered, notification);
  };
  // Milliseconds until the time become seconds: 2500 ahead gives 2.5.
  Outside::CallSoon(show,
                    static_cast<double>(notification.Get<int64_t>("time") - Clock::UtcMilliseconds()) / 1000);
}

JSONObject StartNotifications(const JSONObject&) {
  // All returns a list of its own, so removing records inside the loop does not disturb it.
  for (const JSONObject& notification : kNotifications.All()) {
    if (notification.Get<int64_t>("time") > Clock::UtcMilliseconds()) {
      ShowInTime(notification);
    } else {
      kNotifications.Remove(notification.Text(kNotifications.key));  // shown while the game was closed
    }
  }
  return {};
}

JSONObject ScheduleNotification(const JSONObject& request) {
  // Stored first, because the timer shows only what it still finds in the ledger.
  kNotifications.Put(request);
  ShowInTime(request.Clone());
  return {};
}

JSONObject PendingNotifications(const JSONObject&) {
  return {{"notifications", kNotifications.All()}};
}

JSONObject Permission(const JSONObject&) {
  std::string status = Memory().Read().Text("notificationPermission");
  return {{"status", status.empty() ? "NotRequested" : status}};
}

JSONObject Allow(const JSONObject& request) {
  // Nobody is asked: a request for permission is granted and remembered.
  Remember("notificationPermission", "Allowed");
  return Permission(request);
}

JSONObject ShowAdvert(const JSONObject&) {
  Outside::Report(News::AdvertOpened);
  // The reward and the closing share one delay, and the reward is reported first.
  Outside::Report(News::AdvertEarned, {{"amount", 1}, {"type", "reward"}}, kAdvertSeconds);
  Outside::Report(News::AdvertClosed, {}, kAdvertSeconds);
  return {};
}

JSONObject StartPurchases(const JSONObject& request) {
  std::vector<JSONObject> products;
  for (const JSONObject& product : request.Objects("products")) {
    // Prices come in hundredths: 499 becomes 4.99.
    double price = product.Get<double>("price") / 100;
    products.push_back({{"id", product.Text("id")},
                        {"price", price},
                        {"priceText", FormatNumber(price, "C2")},
                        {"currency", "USD"}});
  }
  // Purchases not confirmed before the last run ended are reported again, so that the game can
  // still deliver them.
  for (const JSONObject& purchase : kPurchases.All()) Outside::Report(News::Purchased, purchase);
  return {{"products", products}};
}

// One that is paid and not confirmed yet comes again; nobody pays twice for it.
JSONObject Buy(const JSONObject& request) {
  for (const JSONObject& purchase : kPurchases.All()) {
    if (purchase.Text(kPurchases.key) != request.Text("product")) continue;
    Outside::Report(News::Purchased, purchase);
    return {};
  }
  std::string transaction = ToHex(RandomBytes(12));
  JSONObject payload = {{"TransactionID", transaction}, {"productId", request.Text("product")}};
  // JSON within JSON: the payload goes into the receipt as text, and the receipt into the purchase
  // as text, so a reader has to parse twice.
  JSONObject receipt = {{"Store", "Local"}, {"TransactionID", transaction}, {"Payload", payload.ToText()}};
  JSONObject purchase = {
      {"product", request.Text("product")}, {"note", request.Text("note")}, {"receipt", receipt.ToText()}};
  // Stored before it is reported, so a purchase outlasts a run that ends before ConfirmPurchase
  // removes it.
  kPurchases.Put(purchase);
  Outside::Report(News::Purchased, purchase);
  return {};
}

JSONObject SignedIn(const JSONObject& request) {
  for (const JSONObject& account : kAccounts.All()) {
    if (account.Text("account") == request.Text("account")) return account;
  }
  // An empty object means not signed in; Refresh tests for that with Count.
  return {};
}

JSONObject SignIn(const JSONObject& request) {
  // Made from the account and the device's id, so signing in again from the same data folder gives
  // the same player.
  std::string id = request.Text("account") + "-" + Device::Id().substr(0, 12);
  auto permissions = SignedIn(request).Get<std::vector<std::string>>("permissions");
  for (std::string& wanted : request.Get<std::vector<std::string>>("permissions")) {
    // Permissions add up without doubles: one who has a and asks for a and b ends with a and b.
    if (std::ranges::find(permissions, wanted) == permissions.end()) permissions.push_back(std::move(wanted));
  }
  kAccounts.Put({{"account", request.Text("account")},
                 {"id", id},
                 {"name", "Player"},
                 {"email", ""},
                 {"token", id},
                 {"permissions", permissions},
                 {"expires", Clock::UtcMilliseconds() + kSignInLasts}});
  return SignedIn(request);
}

JSONObject Refresh(const JSONObject& request) {
  // Signing in again keeps the permissions granted so far and moves the expiry forward.
  return SignedIn(request).Count() == 0 ? JSONObject{{"error", "not signed in"}} : SignIn(request);
}

// Addresses come from servers, and the desktop would also open programs and files.
JSONObject OpenAddress(const JSONObject& request) {
  std::string address = request.Text("address");
  if (!address.starts_with("https://") && !address.starts_with("http://")) {
    return {{"error", "no web address: " + address}};
  }
  log::Info("browser: {}", address);
  const char* driver = SDL_GetCurrentVideoDriver();
  // Without a video driver, or with one that shows nothing, the address is only logged and the
  // answer is still a success.
  bool hasDesktop = driver && std::string_view(driver) != "offscreen" && std::string_view(driver) != "dummy";
  if (hasDesktop && SDL_OpenURL(address.c_str()) != 0) return {{"error", SDL_GetError()}};
  return {};
}

std::string& ClipboardWithoutWindow() {
  static std::string text;
  return text;
}

JSONObject CopyText(const JSONObject& request) {
  // Kept here in any case, so that PasteText has an answer when no video driver runs. Share uses
  // this function too.
  ClipboardWithoutWindow() = request.Text("text");
  if (SDL_GetCurrentVideoDriver()) SDL_SetClipboardText(ClipboardWithoutWindow().c_str());
  return {};
}

JSONObject PasteText(const JSONObject&) {
  if (!SDL_GetCurrentVideoDriver()) return {{"text", ClipboardWithoutWindow()}};
  // SDL hands over the memory of the text, which must be released with SDL_free.
  std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
  return {{"text", text ? text.get() : ""}};
}

// All events of this run, one a line. Those of the last runs stay.
std::ofstream OpenEventLog() {
  constexpr size_t kRuns = 10;
  const Files::Path folder = Files::DataFolder() / "events";
  Files::MakePrivate(folder);
  std::vector<Files::Path> earlier = Files::List(folder, "*.jsonl");  // they are named by their time
  // Leaves nine, so that the new file makes ten: of 12 earlier files, 0 to 2 go. The oldest must
  // come first in the list. Adding to i, rather than subtracting from the size, avoids wrapping
  // below zero when there are few files.
  for (size_t i = 0; i + kRuns <= earlier.size(); ++i) Files::Delete(earlier[i]);
  // Appends, so two runs that start within the same second share a file without wiping it.
  return std::ofstream(folder / FormatDate(UtcTime(Clock::UtcMilliseconds()), "yyyyMMdd-HHmmss'.jsonl'"),
                       std::ios::app);
}

JSONObject LogEvent(const JSONObject& request) {
  // Opened at the first event, so a run without events makes no file and deletes none.
  static std::ofstream events = OpenEventLog();
  JSONObject line{{"time", FormatDate(UtcTime(Clock::UtcMilliseconds()), "HH:mm:ss")}};
  for (const std::string& name : request.Names()) line.Set(name, request.Get<JSONValue>(name));
  // endl flushes each line, so that the events before a crash are not lost in the buffer.
  events << line.ToText() << std::endl;
  return {};
}

JSONObject& RemoteValues() {
  static JSONObject values;
  return values;
}

JSONObject ReadSavedText(const JSONObject&) {
  return {{"text", Memory().Read().Text("savedText")}};
}

JSONObject WriteSavedText(const JSONObject& request) {
  Remember("savedText", request.Text("text"));
  return {};
}

JSONObject FetchRemoteValues(const JSONObject& request) {
  // The defaults sent along become the values, and they last only for this run.
  RemoteValues() = request.Object("defaults").Clone();
  return {};
}

Outside::Serve Always(const JSONObject& answer) {
  return [answer](const JSONObject&) { return answer; };
}

Outside::Serve Forget(const Ledger& ledger) {
  // Holds the ledger by reference, so it may only be given one that lives as long as the program,
  // like the constants above. The record is named by the ledger's own key: "id", "product" or
  // "account".
  return [&ledger](const JSONObject& request) {
    ledger.Remove(request.Text(ledger.key));
    return JSONObject();
  };
}

const std::pair<Service, Outside::Serve> kServices[] = {
    {Service::StartNotifications, StartNotifications},
    {Service::ScheduleNotification, ScheduleNotification},
    {Service::CancelNotification, Forget(kNotifications)},
    {Service::PendingNotifications, PendingNotifications},
    {Service::NotificationPermission, Permission},
    {Service::RequestNotificationPermission, Allow},
    {Service::IsAdvertReady, Always({{"ready", true}})},
    {Service::ShowAdvert, ShowAdvert},
    {Service::StartPurchases, StartPurchases},
    {Service::CanPay, Always({{"allowed", true}})},
    {Service::BuyProduct, Buy},
    {Service::ConfirmPurchase, Forget(kPurchases)},
    {Service::SignIn, SignIn},
    {Service::SignedIn, SignedIn},
    {Service::RefreshSignIn, Refresh},
    {Service::SignOut, Forget(kAccounts)},
    {Service::ReadSavedText, ReadSavedText},
    {Service::WriteSavedText, WriteSavedText},
    {Service::StartHostedServices, Always({{"status", "Available"}})},
    {Service::FetchRemoteValues, FetchRemoteValues},
    {Service::RemoteValues, [](const JSONObject&) { return RemoteValues(); }},
    {Service::LogEvent, LogEvent},
    {Service::OpenAddress, OpenAddress},
    {Service::Share, CopyText},
    {Service::CopyText, CopyText},
    {Service::PasteText, PasteText},
};

}  // namespace

Outside::Serve LocalForm(Service service) {
  const auto* found = std::ranges::find(kServices, service, &std::pair<Service, Outside::Serve>::first);
  // A service missing from the table gives an empty function, which the caller must test before
  // calling.
  return found == std::end(kServices) ? nullptr : found->second;
}

}  // namespace engine
