// Session, sign-in, texts, and money that comes from outside the game.
#include <algorithm>

#include "engine/base/Strings.h"
#include "engine/crypto/Encoding.h"
#include "engine/crypto/Hash.h"
#include "server/account/Accounts.h"
#include "server/account/Claims.h"
#include "server/account/Moments.h"
#include "server/account/Rewards.h"
#include "server/account/Store.h"
#include "server/account/Wallet.h"
#include "server/operations/Operations.h"

namespace server {
namespace {

constexpr std::string_view kTestPlayer = "test";

// Throws instead of returning a result, so the handler goes on only with the right header.
void RequireHeader(const Call& call, std::string_view name, const std::string& secret) {
  auto header = call.headers.find(name);
  if (header == call.headers.end() || !engine::SameSecret(header->second, secret)) {
    throw Refused(fmt::format("the header {} is missing or wrong", name));
  }
}

// "test", or "test-Bob" where several play.
bool IsTestPlayer(const Call& call) {
  std::string id = call.request.Text("playerId");
  return call.settings.debug && (id == kTestPlayer || id.starts_with("test-"));
}

// A game names no player before it has been given one.
std::optional<Account> KnownPlayer(const Call& call) {
  const std::string id = call.request.Text("playerId");
  std::optional<Account> known = FindAccount(call.documents, id);
  // An id without an account is reported, except where that is expected: a game without a player
  // sends none, and a test player gets his account at the first login.
  if (!known && !id.empty() && !IsTestPlayer(call)) call.documents.Miss("account", id);
  return known;
}

// Success means that the game may go on to Login, which creates an account where none is named.
// Only an id that should have an account and has none gets the other status.
JSONObject AuthInit(Call& call) {
  RequireHeader(call, "apptoken", call.settings.signingKey);
  if (call.request.Text("playerId").empty() || IsTestPlayer(call) || KnownPlayer(call)) return Success();
  return {{"status", "NO_EXISTING_PLAYER"}};
}

// Without its token an account opens only on the device that used it last.
void CheckLogin(const Call& call, const Account& account) {
  if (call.settings.debug) return;
  // A token that is sent decides alone: a wrong one is refused even on the device that used the
  // account last.
  std::string token = call.request.Text("accountToken");
  bool isKnown = token.empty() ? call.request.Text("udid") == account.document.Text("udid")
                               : engine::SameSecret(token, account.document.Text("accountToken"));
  Require(isKnown, "this account belongs to somebody else");
}

// Those who linked their account before links were kept must find back to it too.
void KeepLink(const Call& call) {
  const std::string linkedTo =
      call.account.document.Object("accountInfo").Object("facebookInfo").Text("facebookId");
  if (linkedTo.empty()) return;
  JSONObject link = call.documents.FindOrAdd("link", linkedTo);
  // Only a link without an owner is filled in. One that already leads to another account stays as
  // it is.
  if (link.Text("playerId").empty()) link.Set("playerId", call.account.Id());
}

// A test player's name is the end of his id, and his face is always the same.
void Introduce(Account& player, const std::string& name) {
  constexpr size_t kFaces = 8;  // of women, and of men
  // One of 16 faces: 0 to 7 give female_1 to female_8, 8 to 15 give male_1 to male_8. So 11
  // becomes male_4.
  const size_t face = std::hash<std::string>()(name) % (2 * kFaces);
  player.document.Set("username", name);
  player.document.Object("accountInfo")
      .Set("avatarName", fmt::format("{}_{}", face < kFaces ? "female" : "male", face % kFaces + 1));
}

// A known player has to pass CheckLogin before his account becomes that of the call; for anybody
// else a new account is made. From there on both take the same steps, and the reply is told which
// of the two it was.
JSONObject Login(Call& call) {
  Require(!call.request.Text("udid").empty(), "a login names its device");
  std::optional<Account> known = KnownPlayer(call);
  if (known) {
    CheckLogin(call, *known);
    call.account = *known;
    if (IsTestPlayer(call)) Complete(known->document, call.content.testPlayer);
    BringUpToDate(call);
    KeepLink(call);
  } else {
    // Asked only for new players: those with an account can log in even when nothing more may be
    // stored.
    Require(call.mayStore, "there is no room for new players");
    if (!call.newcomers.Admit(call.network, call.now))  // the game asks again until he has his turn
      throw Refused("many new players come from one place", "_FAILED", "", 503);
    // Only a test player chooses his own id; for others CreateAccount gets an empty one.
    const std::string id = IsTestPlayer(call) ? call.request.Text("playerId") : "";
    CreateAccount(call, id);
    if (IsTestPlayer(call)) LayOver(call.account, call.content.testPlayer);
    // "test-Bob" is longer than the 4 letters of "test", so what follows the hyphen, "Bob", is the
    // name. Plain "test" keeps what the test player's content gave it.
    if (id.size() > kTestPlayer.size()) Introduce(call.account, id.substr(kTestPlayer.size() + 1));
  }
  // Not before CheckLogin, which compares the device with the one stored here: set earlier, any
  // device would match.
  call.account.document.Set("udid", call.request.Text("udid"));
  call.account.Private().Set("prices", call.content.prices);
  JSONObject profile = call.account.Profile();
  profile.Set("lastLogin", call.now);
  profile.Set("lastAppVersion", call.request.Text("lastAppVersion"));
  // 16 hex digits, new with each login.
  profile.Set("uniqueSessionId", engine::ToHex(engine::RandomBytes(8)));
  BringBackMoments(call);
  Settle(call);
  AdvanceLoginBonus(call);
  return LoginReply(call, !known);
}

// Only compares and changes nothing: the game learns whether the token it holds is still that of
// the account.
JSONObject AccountToken(Call& call) {
  Require(engine::SameSecret(call.request.Text("accountToken"), call.account.document.Text("accountToken")),
          "the account has another token");
  return Success();
}

JSONObject CasmoraInit(Call& call) {
  RequireHeader(call, "CloudToken", call.settings.initToken);
  JSONObject texts = call.content.Texts(call.request.Text("language"));
  // Anyone may call, so there may be no account to remember the language. Stored is the language
  // that the texts name, not the one asked for, so that it agrees with the address of the privacy
  // page.
  if (!call.account.Id().empty()) call.account.document.Set("language", texts.Text("language"));
  JSONObject answer = Success(
      {{"shouldUpdate", true},
       {"gameAssetBundles", JSONObject{{"android", JSONObject{{"default", "AssetBundles"}}}}},
       {"privacyPolicy", call.settings.address + "files/" + texts.Text("language") + "/privacy.html"}});
  // The texts come last: one with the name of a field above would take its place.
  for (const auto& [name, value] : texts.Members()) answer.Set(name, value);
  return answer;
}

// The balance moves only in debug mode, and only for a currency that the wallet already has. In
// any other case the request is no error: the reply just tells the balances as they are.
JSONObject VirtualCurrency(Call& call) {
  JSONObject wallet = call.account.document.Object("wallet");
  std::string action = call.request.Text("action"), type = engine::ToLower(call.request.Text("type"));
  if (call.settings.debug && wallet.Has(type) && (action == "add" || action == "sub")) {
    int64_t amount = call.Amount("amount");
    // Never below zero: 30 less 50 leaves 0.
    wallet.Set(type, std::max<int64_t>(0, wallet.Get<int64_t>(type) + (action == "add" ? amount : -amount)));
  }
  return Success({{"userVirtualCurrency", Balances(call.account)}});
}

// Gives the name as the content spells it, since the product may come in other case and the later
// lookups go by this name. Empty when there is none.
std::string FindPackage(const JSONObject& packages, const std::string& product) {
  for (const std::string& name : packages.Names()) {
    if (engine::EqualIgnoringCase(name, product)) return name;
  }
  return {};
}

// A purchase through the platform's store: each transaction pays once.
JSONObject VerifyPurchase(Call& call) {
  // All checks come before Redeem, so a refused receipt doesn't use up its transaction. Redeem in
  // turn comes before anything is given, so the same transaction sent again changes nothing and is
  // answered with 0 hearts.
  JSONObject hearts = call.content.title.Object("HeartsPackages");
  JSONObject bundles = call.content.title.Object("BundlesPackages");
  const JSONObject receipt = call.Record("receipt");
  std::string product = call.request.Text("productId"), transaction = receipt.Text("TransactionID");
  std::string package = FindPackage(hearts, product), bundle = FindPackage(bundles, product);
  Require(call.settings.debug || call.settings.hasTrialShop, "no shop has confirmed this receipt");
  Require(!transaction.empty(), "the receipt names no transaction");
  Require(engine::EqualIgnoringCase(receipt.Text("productId"), product), "the receipt is for something else");
  Require(!package.empty() || !bundle.empty(), "there is no such package");
  if (!Redeem(call, transaction)) return Success({{"heartsRewarded", 0}});

  std::string deal = call.request.Text("deal");
  if (!deal.empty()) Append(call.account.Section("store"), "purchasedLimitedTimeOffers", deal);
  // One of the two names is empty, so together they are the one that was found. This holds as long
  // as no product is both a package and a bundle.
  auto price = call.content.title.Object("ProductPrices").Get<int64_t>(package + bundle);
  Append(call.account.document, "userInventory",
         JSONObject{{"unitPrice", price}, {"purchaseDate", call.now / 1000}});

  if (!package.empty()) {
    auto amount = hearts.Get<int64_t>(package);
    Give(call.account, Currency::Hearts, amount);
    return Success({{"heartsRewarded", amount}});
  }
  // Each entry of the bundle is granted by itself, and the reply lists the results in the same
  // order.
  std::vector<JSONObject> rewards;
  for (const JSONObject& description : bundles.Objects(bundle)) rewards.push_back(Grant(call, description));
  return Success({{"returnRewards", rewards}});
}

// Tells the game which account to go on with. The token comes along because CheckLogin asks for it
// on a device that the account doesn't know.
JSONObject Identity(const Account& account) {
  return Success({{"playerId", account.Id()}, {"accountToken", account.document.Text("accountToken")}});
}

// The player stays who he is; his account only remembers that it is linked.
JSONObject Link(Call& call, const char* info, const char* id, const std::string& linkedTo) {
  // Nothing is written before this check. The new link replaces the former content of that info as
  // a whole.
  Require(!linkedTo.empty(), "nothing to link with");
  call.account.document.Object("accountInfo").Set(info, JSONObject{{id, linkedTo}});
  return Identity(call.account);
}

// By who the player is at the friends' network, which renews his token. Where others play too nobody's word
// is enough for that, and no token may look like somebody's name.
std::string LinkOf(const Call& call) {
  // With a friends' network an id is a must. At home, without one, the id counts if there is any.
  // In all other cases the link goes by the hash of the token, and changes with it.
  const bool isAsked = !call.settings.friendsNetwork.empty();
  const std::string id = isAsked || call.settings.IsAtHome() ? call.request.Text("facebookId") : "";
  Require(!isAsked || !id.empty(), "the friends' network doesn't tell who he is");
  // A bare hash has only hex digits, so the prefix keeps the two kinds of names apart: no token
  // can lead to a link that was made by id.
  return id.empty() ? engine::ToHex(engine::Sha256(call.request.Text("accessToken")))
                    : "player-" + engine::ToHex(engine::Sha256(id));
}

// Nobody comes back to a game that is linked no more, unless it never had a player with a name. So it opens,
// and the present game asks before. An older one doesn't: there the player keeps what got further.
bool OpensInstead(const Call& call, const Account& linked) {
  auto name = [](const Account& account) { return account.document.Text("username"); };
  auto sold = [](const Account& account) { return account.Profile().Get<int>("numHousesFlipped"); };
  if (linked.Id() == call.account.Id()) return false;
  // A nameless player always gives way. One with a name who sold 3 houses gives way to a linked
  // one with 5, but not to one with 3, unless the game asks before and the linked player has a
  // name.
  return name(call.account).empty() || sold(linked) > sold(call.account) ||
         (call.request.Get<bool>("asksBefore") && !name(linked).empty());
}

JSONObject LinkFacebook(Call& call) {
  const std::string token = call.request.Text("accessToken");
  Require(!token.empty(), "nothing to link with");
  // Links may still be stored under the hash of the token. They are looked up second, and move to
  // the present name below.
  const std::string linkedTo = LinkOf(call), former = engine::ToHex(engine::Sha256(token));  // by his token
  std::optional<JSONObject> link = call.documents.Find("link", linkedTo);
  if (!link) link = call.documents.Find("link", former);
  const std::optional<Account> linked = FindAccount(call.documents, link ? link->Text("playerId") : "");
  // Returns before anything is written: the present account and the link both stay as they were.
  if (linked && OpensInstead(call, *linked)) return Identity(*linked);
  // Has to come before Put: where the link goes by the token both names are the same, and the
  // other order would remove the new link.
  call.documents.Remove("link", former);
  // The link may have led to another account until now. That one keeps the id in its document,
  // which is why UnlinkFacebook looks at the owner.
  call.documents.Put("link", linkedTo, {{"playerId", call.account.Id()}});
  return Link(call, "facebookInfo", "facebookId", linkedTo);
}

// Only noted in the account: no "link" document is stored, so this never opens another account.
JSONObject LinkApple(Call& call) {
  return Link(call, "appleInfo", "appleId", call.request.Text("appleId"));
}

JSONObject UnlinkFacebook(Call& call) {
  JSONObject info = call.account.document.Object("accountInfo");
  const std::string linkedTo = info.Object("facebookInfo").Text("facebookId");
  const std::optional<JSONObject> link = call.documents.Find("link", linkedTo);
  // An account that has lost its link to another must not remove it there.
  if (link && link->Text("playerId") == call.account.Id()) call.documents.Remove("link", linkedTo);
  // Without the id KeepLink has nothing to restore at the next login.
  info.Set("facebookInfo", JSONObject());
  return Success();
}

// In the place of the retailer's page: whoever asks is a member.
JSONObject LinkAmazon(Call& call) {
  Require(IsDecorForMembers(call.content), "the programme is closed");
  call.account.document.Object("accountInfo")
      .Set("amazonInfo", JSONObject{{"hasAmazonLinked", true}, {"hasPrimeBenefits", true}});
  const JSONObject info{{"lastLogin", call.now}};
  // Kept in the presence document and also sent out as a change, so that those who listen learn of
  // it at once. The change gets a clone, apart from what the document holds.
  call.documents.FindOrAdd("presence", call.account.Code()).Set("amazonInfo", info);
  call.changes.push_back({fmt::format("players/{}/amazonInfo", call.account.Code()), info.Clone()});
  return Success();
}

JSONObject UnlinkAmazon(Call& call) {
  // The fields stay, set to false, instead of being removed.
  call.account.document.Object("accountInfo")
      .Set("amazonInfo", JSONObject{{"hasAmazonLinked", false}, {"hasPrimeBenefits", false}});
  return Success();
}

// Serves two paths, which therefore get the same reply.
JSONObject CombinedUserInfo(Call& call) {
  return Success({{"player", JSONObject{{"userData", call.account.document.Object("userData")},
                                        {"userVirtualCurrency", Balances(call.account)}}}});
}

// For support: its tools read lower-case names.
JSONObject UserAccountInfo(Call& call) {
  // Only reads. The first login is taken to be the creation of the account, and the origin and the
  // ban are fixed values.
  const JSONObject& account = call.account.document;
  JSONObject info = account.Object("accountInfo");
  JSONObject login = {{"origination", "android"},
                      {"created", account.Text("created")},
                      {"firstlogin", account.Text("created")},
                      {"lastlogin", call.account.Profile().Text("lastLogin")},
                      {"isbanned", false}};
  return Success({{"playerid", call.account.Id()},
                  {"accountinfo",
                   JSONObject{{"created", account.Text("created")},
                              {"logininfo", login},
                              {"facebookinfo",
                               JSONObject{{"facebookid", info.Object("facebookInfo").Text("facebookId")}}},
                              {"deviceinfo", JSONObject{{"androiddeviceid", account.Text("udid")}}},
                              {"location", info.Object("location")}}}});
}

// The three rows for Anyone are called before the player is known, so they check for themselves:
// AuthInit and CasmoraInit want a secret header, and Login has CheckLogin. A new row without a
// caller gets the default of Operation.
constexpr Operation kRows[] = {
    {"auth/init", Panel::Disconnect, AuthInit, Caller::Anyone},
    {"casmorainit", Panel::Disconnect, CasmoraInit, Caller::Anyone},
    {"api/login", Panel::Disconnect, Login, Caller::Anyone},
    {"api/accounttoken", Panel::Disconnect, AccountToken},
    {"api/virtualcurrency", Panel::Disconnect, VirtualCurrency},
    {"api/verifyiapaward", Panel::None, VerifyPurchase},
    {"api/returncombineduserinfo", Panel::Disconnect, CombinedUserInfo},
    {"api/returnuserdata", Panel::Disconnect, CombinedUserInfo},
    {"api/returnaccountinfo", Panel::Disconnect, UserAccountInfo},
    {"api/linkfacebookaccount", Panel::Disconnect, LinkFacebook},
    {"api/linkappleaccount", Panel::Disconnect, LinkApple},
    {"weblwa", Panel::None, LinkAmazon},
    {"api/unlinkfacebookaccount", Panel::Disconnect, UnlinkFacebook},
    {"api/unlinkamazonaccount", Panel::Disconnect, UnlinkAmazon},
};

}  // namespace

const Area kApi(kRows);

}  // namespace server
