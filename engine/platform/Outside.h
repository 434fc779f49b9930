// Everything that the game can only ask for: what a phone, its store and hosted services do. Each service
// takes a record and answers with one; an answer with "error" is a refusal. Here every service has a local
// form, so all of the game works on any machine, and tests read what was asked.
#pragma once
#include <deque>
#include <functional>
#include <string_view>

#include "engine/json/JSONObject.h"

namespace engine {

class Component;

enum class Service {
  // Notifications on the player's screen. Times are UTC milliseconds.
  StartNotifications,      // channels [{id, name, description}]
  ScheduleNotification,    // id, title, body, data, channel, icon, time, badge?; takes the place of its id
  CancelNotification,      // id
  PendingNotifications,    // -> notifications []
  OpenedNotification,      // -> the one that brought the player here, or no members
  NotificationPermission,  // -> status: NotRequested, RequestPending, Allowed, Denied, DeniedDontAskAgain
  RequestNotificationPermission,  // -> status

  // Rewarded adverts
  StartAdverts,   // consent, to adverts that know the player
  LoadAdvert,     // unit
  IsAdvertReady,  // -> ready
  ShowAdvert,     // then come AdvertOpened, AdvertEarned unless it was left early, AdvertClosed
  ShowAdvertDebugger,
  ShowSceneAdverts,  // running, language, playerId: adverts on the world map

  // The store for real money
  StartPurchases,   // products [{id, price: hundredths}] -> products [{id, price, priceText, currency}]; then
                    // come unconfirmed purchases
  CanPay,           // -> allowed
  BuyProduct,       // product, note; then comes Purchased or PurchaseFailed
  ConfirmPurchase,  // product

  // Accounts elsewhere: "social", "maker" (of the platform) and "games" (its games service)
  SignIn,          // account, permissions [], publish -> id, name, email, token, permissions, expires
  SignedIn,        // account -> as above, or no members
  RefreshSignIn,   // account -> as above
  SignOut,         // account
  AskSocial,       // path, method, fields: about friends and posts
  ReadSavedText,   // -> text kept in the player's games account
  WriteSavedText,  // text, description

  // Hosted services
  StartHostedServices,  // project -> status
  FetchRemoteValues,    // defaults {}, fresh
  RemoteValues,         // -> all of them
  DeferredLink,         // -> address that led to the installation
  AdvertisingId,        // -> id, tracking

  // What the makers want to know
  LogEvent,     // sink, event, and its own members
  SetUser,      // sink, id
  SetCrashKey,  // key, value

  // The support desk
  StartSupport,             // playerId
  SetSupportLanguage,       // code
  ShowSupportFAQ,           // the configuration
  ShowSupportConversation,  // the configuration
  EndSupport,

  // The device
  OpenAddress,  // address, in the browser
  Share,        // text, title, picture; here the text goes to the clipboard
  CopyText,     // text, to the clipboard
  PasteText,    // -> text
  RequestReview,
  LaunchReview,
};

// What comes by itself.
enum class News {
  NotificationDelivered,  // the notification, shown while the game runs
  AdvertOpened,
  AdvertEarned,  // amount, type
  AdvertClosed,
  AdvertFailed,    // error
  AdvertPaid,      // value (millionths), currency, network
  Purchased,       // product, note, receipt: text with Store, TransactionID and Payload
  PurchaseFailed,  // product, reason: UserCancelled, ProductUnavailable ...
  PushToken,       // token
  LinkOpened,      // address
  LowMemory,
};

namespace Outside {

using Serve = std::function<JSONObject(const JSONObject& request)>;
using Hear = std::function<void(const JSONObject&)>;

// The answer comes on the main thread, in the network step of a later frame. With an owner it ends with it.
void Ask(Service service, const JSONObject& request = {}, Hear answer = {}, Component* owner = nullptr);
JSONObject Read(Service service, const JSONObject& request = {});  // for what is known at once

int Listen(News news, Hear listener, Component* owner = nullptr);
void StopListening(int id);

// From the device to the game, likewise in a later frame. A token, a link and a purchase wait for whoever
// listens first.
void Report(News news, const JSONObject& details = {}, double afterSeconds = 0);
void CallSoon(std::function<void()> call, double afterSeconds = 0);

// Takes the place of the local form until the next Reset. For tests and for other platforms.
void Provide(Service service, Serve serve);
void Reset();  // also forgets requests, news and listeners

struct Request {
  Service service;
  JSONObject details;
};
const std::deque<Request>& Requests();  // the last thousand
std::vector<JSONObject> RequestsOf(Service service);

}  // namespace Outside

}  // namespace engine
