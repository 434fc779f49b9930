/*
 * Answers the game's requests: opens the signed body, runs the operation that the path names as
 * one piece of work in the queue, and signs the answer. Handle leads to Carry, which queues the
 * work; Answered runs it there and turns failures into refusals; Run picks the operation and
 * checks the caller. Operations change the shared documents, which are either kept as a whole or
 * forgotten. What other players should see travels beside the answer as changes, and goes to a
 * listener once one is set.
 */
#include "server/Backend.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/crypto/WebToken.h"
#include "server/Realtime.h"
#include "server/account/Accounts.h"
#include "server/account/Chats.h"
#include "server/account/Company.h"
#include "server/account/SharedHouses.h"
#include "server/account/Squads.h"
#include "server/core/Answers.h"
#include "server/core/DataFolder.h"
#include "server/core/GroupCommit.h"
#include "server/core/Insist.h"
#include "server/net/SocialNetwork.h"
#include "server/operations/Debug.h"
#include "server/operations/Operations.h"
#include "server/operations/Presence.h"

namespace server {
namespace {

// They are kept with the account, and looked up for each call.
bool HasLongNames(const JSONObject& request) {
  // A name of exactly 100 still passes, one of 101 makes OpenRequest turn the whole request down.
  constexpr size_t kLongest = 100;
  return std::ranges::any_of(
      std::initializer_list<std::string_view>{"playerId", "udid", "callId", "lastAppVersion"},
      [&request](std::string_view name) { return request.Text(name).size() > kLongest; });
}

// A path from outside, as the log may show it.
std::string_view Shown(std::string_view path) {
  return engine::FirstCharacters(path, 80);
}

// For the log: an event of the game's statistics or a player's report, without who sent it.
std::string Event(const Call& call) {
  if (!call.path.starts_with("analytics/") && !call.path.starts_with("reporting/")) return "nothing to do";
  // Copies of a JSONObject share their content, so without the clone the names would vanish from
  // the call itself.
  JSONObject event = call.request.Clone();
  for (const char* personal :
       {"playerId", "udid", "callId", "ip", "adId", "oldPlayerId", "newPlayerId", "receipt"})
    event.Remove(personal);
  return std::string(engine::FirstCharacters(event.ToText(), 500));
}

// What the game does by itself or only shows, and nothing worth a coin: when the disk is full it is answered
// all the same, so that players can look around.
bool IsHarmless(std::string_view path) {
  constexpr std::string_view kPaths[] = {"api/login",
                                         "api/accounttoken",
                                         "freeGifts/checkAndUpdateLoginBonus",
                                         "freeGifts/getDailyGifts",
                                         "friends/syncFriendsLeaderboard",
                                         "guild/checkAndUpdateGuildSeasonInfo",
                                         "guild/getAllLeaderboards",
                                         "guild/getGlobalLeaderboard",
                                         "guild/getGuilds",
                                         "guild/getPlayerStats",
                                         "hints/getHintList",
                                         "hintsSystem/updateHintState",
                                         "leaderboard/getAllGlobalLeaderboards",
                                         "missions/updateAllMissions",
                                         "newsFeed/getNewsFeedPosts",
                                         "offer/updateOfferAndLegacyOffers",
                                         "powerUps/checkActivePowerUps",
                                         "ravurer/getProducts",
                                         "reward/updateAchievements",
                                         "specialEvents/checkEvents",
                                         "specialEvents/getMiniEvents",
                                         "store/updateTimeOffers",
                                         "userData/checkUDID",
                                         "userData/getCurrentServerTime",
                                         "userData/getTitleData",
                                         "userData/refreshOpenHouses",
                                         "userData/resetWithRollOver",
                                         "userData/unpauseGame",
                                         "userData/updatePushRegistrationToken",
                                         "voting/getAllCitiesInProgressHouses",
                                         "voting/getGoldenHouse",
                                         "voting/getHousesPairs"};
  // For these paths Handle tries once more with mayStore off after storing has failed. An
  // operation listed here must therefore make sense even when its changes are dropped.
  return path.starts_with("realtime/") || std::ranges::count(kPaths, path) > 0;
}

// Who gets what, and where, stays with the player. To ask again costs nothing, nor does it who is online.
bool MayKeepAnswer(std::string_view path) {
  // An answer that isn't kept is worked out anew when the same callId comes again.
  return path != "ravurer/prepareOrder" && !path.starts_with("realtime/");
}

// What players see of each other, from its documents. Who they are follows when somebody looks.
JSONObject StoredTree(Documents& documents) {
  struct Source {
    std::string_view kind, before, after;
  };
  JSONObject tree;
  for (const Source& source :
       {Source{"squad", "guilds/", "/guildData"}, Source{"sharedHouse", "sharedHouses/", ""}}) {
    for (const std::string& id : documents.Ids(source.kind)) {
      std::vector<std::string> names =
          engine::Split(fmt::format("{}{}{}", source.before, id, source.after), "/");
      // Walks down to the parent of the last name. Squad "A1" gives "guilds/A1/guildData": the
      // loop steps into "guilds" and "A1", then the document is set there as "guildData". A shared
      // house has two names, so the loop takes one step.
      JSONObject node = tree;
      for (size_t i = 0; i + 1 < names.size(); ++i) node = node.Object(names[i]);
      // The tree gets a clone of its own, because the documents forget theirs right after, one at
      // a time.
      node.Set(names.back(), documents.Find(source.kind, id)->Clone());
      documents.Forget();
    }
  }
  ReadChats(documents, tree);
  return tree;
}

// AskPartner knows a refusal by its "status", so that field has to stay in the answer.
std::string Refusal(const Refused& refused) {
  JSONObject answer{
      {"status", refused.status}, {"errorType", refused.errorType}, {"message", refused.what()}};
  return answer.ToText();
}

// The extension is compared as it is written: "a.PNG" counts as plain bytes.
std::string_view ContentType(const std::filesystem::path& file) {
  std::string extension = file.extension().string();
  if (extension == ".html") return "text/html; charset=utf-8";
  if (extension == ".json") return "application/json";
  if (extension == ".png") return "image/png";
  return "application/octet-stream";
}

}  // namespace

// What all calls share. Members are built in the order of their declaration, not of the list in
// the constructor: each may use only those above it. The queue and the tree hold functions that
// point back here, so the object must stay where it was made.
struct Backend::Parts {
  explicit Parts(Settings given)
      : settings(std::move(given)),
        folder(settings.data),
        content(settings.content, settings.packed),
        database(folder.Open()),
        documents(*database, folder),
        answers(*database),
        queue(*database, documents, [this] { folder.Mend(*database); }),
        tree(ReadTree(), settings.clock,
             [this](const std::string& code, const std::string& path, JSONValue value) {
               WritePresence(code, path, std::move(value));
             }) {
    if (settings.seed) random.Seed(*settings.seed);
    PrepareStartValues(content);
    // Needs the queue, so it can't happen while answers itself is being built.
    queue.Run([this] { answers.Read(); });
    EndOldSessions();
    // The tree exists by now and takes the changes directly, as no listener can be set before the
    // constructor ends.
    if (settings.IsAtHome()) tree.Publish(ByItself(FoundSampleSquads));
  }

  // The debug operations move the clock.
  int64_t Now() {
    // Reads a document, so it is called from work inside the queue. Without a "clock" document the
    // offset is 0. Tokens and copies of the data go by settings.clock() instead, and don't notice
    // when the game's clock is moved.
    std::optional<JSONObject> clock = documents.Find("meta", "clock");
    return settings.clock() + (clock ? clock->Get<int64_t>("offset") : 0);
  }

  Call Prepare(std::string path, const Request& request, JSONObject opened, bool mayStore);
  std::vector<Change> ByItself(void (*work)(Call&));
  void WritePresence(const std::string& code, const std::string& path, JSONValue value);
  void EndOldSessions();
  JSONObject ReadTree();
  Answer File(std::string_view path) const;
  std::optional<JSONObject> OpenRequest(const Request& request) const;
  JSONObject Run(Call& call);
  std::string Answered(Call& call, int& http);
  std::optional<Result> Carry(std::string_view path, const Request& request, const JSONObject& opened,
                              bool mayStore);
  Result AskPartner(std::string_view path, const Request& request);

  Settings settings;
  DataFolder folder;
  Content content;
  std::unique_ptr<Database> database;
  Documents documents;
  Answers answers;
  Random random;
  Newcomers newcomers;
  JSONObject failures;
  GroupCommit queue;
  // Stays below documents and queue, since ReadTree uses both to give it its first content.
  Realtime tree;
  // Empty until TellChanges. Until then Carry hands changes back in its result, and WritePresence
  // publishes them to the tree.
  std::function<void(std::vector<Change>)> tellChanges;
};

// Call it inside the queue's work, because Now() looks into the documents. The account stays empty
// here; Run fills it in once the device has proved to be the player's.
Call Backend::Parts::Prepare(std::string path, const Request& request, JSONObject opened, bool mayStore) {
  return {.settings = settings,
          .content = content,
          .documents = documents,
          .random = random,
          .tree = tree,
          .now = Now(),
          .path = std::move(path),
          .headers = request.headers,
          .network = request.network,
          .newcomers = newcomers,
          .mayStore = mayStore,
          .request = std::move(opened),
          .failures = failures,
          .account = {},
          .changes = {}};
}

// Work that nobody has asked for.
std::vector<Change> Backend::Parts::ByItself(void (*work)(Call&)) {
  std::vector<Change> changes;
  const Request nobodys;
  queue.Run([&] {
    Call call = Prepare("", nobodys, {}, true);
    work(call);
    // Handed back rather than told: whoever called ByItself has to pass them on.
    changes = std::move(call.changes);
  });
  return changes;
}

// Stores what the tree reports about a player, then tells it. Both functions refer to locals here,
// which relies on the queue being done with them when Run returns.
void Backend::Parts::WritePresence(const std::string& code, const std::string& path, JSONValue value) {
  std::vector<Change> changes;
  // Assigned, not appended, so that running it again still leaves a single change.
  auto store = [&] { changes = {StorePresence(documents, code, path, value)}; };
  auto tell = [&] { tellChanges ? tellChanges(std::move(changes)) : tree.Publish(changes); };
  Insist([&] { queue.Run(store, tell); });
}

// Whoever was online when a backend was killed is so no more.
void Backend::Parts::EndOldSessions() {
  queue.Run([&] {
    // The search is for exact text: it finds "isActive":true only when written without a space
    // after the colon. INDEXED BY makes the statement fail, rather than scan all documents, if
    // that index is gone.
    Database::Statement online(*database,
                               "SELECT id FROM documents INDEXED BY online "
                               "WHERE kind='presence' AND instr(body, '\"isActive\":true')");
    // Made once, so that all who are set offline here get the same time.
    JSONObject offline{{"isActive", false}, {"lastOnline", Now()}};
    for (const std::string& code : online()) StorePresence(documents, code, "", offline);
  });
}

// Runs while the tree is still being built, so nothing in here may touch the tree.
JSONObject Backend::Parts::ReadTree() {
  JSONObject read;
  queue.Run([&] { read = StoredTree(documents); });
  return read;
}

// Files of the content, and nothing beside its folders.
Answer Backend::Parts::File(std::string_view path) const {
  // "a.png?v=2" looks for "a.png"; without a question mark the whole path counts.
  std::filesystem::path relative(std::string(path.substr(0, path.find('?'))));
  // The packed folder comes first, so its file wins over one of the same name in the content.
  for (const std::filesystem::path& folder : {settings.packed, settings.content / "backend" / "files"}) {
    std::error_code error;
    std::filesystem::path root = std::filesystem::canonical(folder, error);
    if (error) continue;
    // Canonical paths have their links and ".." resolved, so the comparison sees where the file
    // really lies. An absolute path would replace the root in the join, and then fails the
    // comparison as well.
    std::filesystem::path file = std::filesystem::canonical(root / relative, error);
    // Compares whole names, not letters: for the root "/a/files" a file in "/a/files2" is outside.
    // A file that doesn't exist has already set the error.
    bool isInside = !error && std::ranges::mismatch(root, file).in1 == root.end();
    if (!isInside || !std::filesystem::is_regular_file(file, error)) continue;
    // Only the path of the file goes into the answer; the body stays empty.
    return {200, std::string(ContentType(file)), "", file};
  }
  engine::log::Info("files: there is no {}", Shown(path));
  return {404, "text/plain", "not found"};
}

// Nothing for a body that nobody with the key has signed, and for one that no game sends. What it held stays
// out of the log.
std::optional<JSONObject> Backend::Parts::OpenRequest(const Request& request) const {
  // Comes before parsing, so that an oversized body costs no work.
  if (request.body.size() > kLargestBody) return std::nullopt;
  std::optional<JSONObject> body = JSONObject::TryParse(request.body);
  if (!body) return std::nullopt;
  try {
    std::optional<JSONObject> opened =
        ParseFromOutside(engine::WebToken::Open(body->Text("token"), settings.signingKey, settings.clock()));
    if (opened && HasLongNames(*opened)) return std::nullopt;
    return opened;
  } catch (const engine::WebToken::Error&) {
    return std::nullopt;
  }
}

// Carries out one operation, or throws. Anything it changes is still open: Answered keeps or
// forgets it.
JSONObject Backend::Parts::Run(Call& call) {
  const Operation* operation = FindOperation(call.path);
  std::optional<Account> account = FindAccount(documents, call.request.Text("playerId"));
  // An empty udid never makes a caller, not even for an account that has none either. For an
  // operation open to anyone, a wrong device is no error; it merely runs without an account.
  bool isCaller = account && !call.request.Text("udid").empty() &&
                  call.request.Text("udid") == account->document.Text("udid");
  if (isCaller) call.account = *account;
  if (settings.debug) ThrowPlannedFailure(call);
  if (!operation) {
    // An answer without an account would empty the game's.
    Require(!call.path.starts_with("debug/"), "there is no such debug operation");
    engine::log::Info("{}: {}", Shown(call.path), Event(call));
    return Success();
  }
  if (operation->caller != Caller::Anyone) {
    // The order decides what the game hears: an unknown player first, then a player who is now on
    // another device.
    Require(account.has_value(), "there is no such player");
    if (!isCaller) throw Refused("another device has logged in", "_FAILED", "udid");
    // Brings the caller's account up before the operation looks at it, and only once the device is
    // known to be theirs.
    Settle(call);
  }
  bool isShared = operation->caller == Caller::Owner && call.request.Get<bool>("isSharedHouse");
  JSONObject answer = isShared ? RunInSharedHouse(call, *operation) : operation->run(call);
  KeepMemberUpToDate(call);
  return answer;
}

// A refusal, and any fault of ours, leaves everything as it was. Only a disk that takes nothing more concerns
// those who wait with the caller.
std::string Backend::Parts::Answered(Call& call, int& http) {
  // The answer for failures that bring no refusal of their own. A Refused replaces it below.
  Refused refusal("the request can't be carried out");
  bool isKept = false;
  try {
    std::string device = call.request.Text("udid"), number = call.request.Text("callId");
    bool isNumbered = !device.empty() && !number.empty();
    if (isNumbered) {
      // The same device and callId have been served before: the earlier answer goes out again and
      // nothing is done twice, as when the game repeats a purchase after losing the connection.
      if (std::optional<std::string> given = answers.Find(device, number)) return *given;
    }
    std::string answer = Run(call).ToText();
    // Without storing, the changes are dropped before Keep can see them, yet the answer made from
    // them still goes out.
    if (!call.mayStore) documents.Forget();
    bool isChange = documents.Keep();
    isKept = true;
    // Only answers to calls that changed something are kept. Repeating a mere look does no harm,
    // so it simply runs again.
    if (isChange && isNumbered && MayKeepAnswer(call.path)) answers.Keep(device, number, answer);
    return answer;
  } catch (const CantStore&) {
    // Handlers are tried in order. These three stand before the general one and leave Answered,
    // because they concern more than this call.
    throw;
  } catch (const Damaged&) {
    throw;
  } catch (const ShortOfMemory&) {
    throw;
  } catch (const Refused& refused) {
    refusal = refused;
    const Operation* operation = FindOperation(call.path);
    bool isHard = operation && operation->panel == Panel::Disconnect;
    engine::log::Warning("{} refused{}: {}", Shown(call.path), isHard ? ", the game disconnects" : "",
                         refused.what());
  } catch (const engine::JSONError& error) {
    engine::log::Warning("{} refused: {}", Shown(call.path), error.what());
  } catch (const std::exception& error) {
    if (isKept) throw;  // it can only be undone with the others
    constexpr int kAskAgain = 503;
    // Running out of memory may pass, so the game gets 503 instead of the refusal's usual code.
    if (dynamic_cast<const std::bad_alloc*>(&error)) refusal.http = kAskAgain;
    engine::log::Error("{} failed: {}", Shown(call.path), error.what());
  }
  // Only failures get here, all of them from before the documents were kept. Forgetting undoes the
  // call's work, and clearing the changes keeps others from hearing of something that didn't
  // happen.
  documents.Forget();
  call.changes.clear();
  http = refusal.http;
  return Refusal(refusal);
}

// Nothing when it could not be stored.
std::optional<Result> Backend::Parts::Carry(std::string_view path, const Request& request,
                                            const JSONObject& opened, bool mayStore) {
  Result result;
  // Read before the queue is entered, so that the work inside is shorter for those who wait. The
  // pointer has to live until queue.Run returns, as the work hands it to Expect.
  const auto account = documents.ReadAhead("account", opened.Text("playerId"));
  auto work = [&] {
    folder.KeepCopy(settings.clock());
    documents.Expect(account.get());
    // The operation may alter its request, so each run gets a clone. Handle also needs the
    // original for its second try.
    Call call = Prepare(std::string(path), request, opened.Clone(), mayStore);
    // Starts afresh, so that a second run carries nothing over from the first.
    result = {};
    result.answer.body = Answered(call, result.answer.http);
    // For trying out lost answers: the work is kept although the game sees an error. When it asks
    // again with the same callId, a kept answer is found.
    if (settings.debug && LosesAnswer(call)) result.answer.http = 500;
    // Changes that weren't stored must not be told. Those under "realtime/" go out all the same.
    if (mayStore || path.starts_with("realtime/")) result.changes = std::move(call.changes);
  };
  bool isStored = queue.Run(work, [&] {
    // With a listener the changes leave here and the result comes back without them, so nobody
    // tells them twice.
    if (tellChanges) tellChanges(std::exchange(result.changes, {}));
  });
  if (!isStored) return std::nullopt;
  return result;
}

// The partner's own web service takes and gives plain records.
Result Backend::Parts::AskPartner(std::string_view path, const Request& request) {
  constexpr std::string_view kIds = "?ids=";
  const size_t ids = request.path.find(kIds);
  // "?ids=a,b" gives the productIds "a,b"; without it they are empty. There is no udid among these
  // fields, so Run never sees a caller and only operations open to anyone go through.
  const JSONObject opened{
      {"productIds", ids == std::string::npos ? "" : request.path.substr(ids + kIds.size())},
      {"shippingData", request.body},
      {"paymentData", request.body}};
  Result result = Carry(path, request, opened, true).value_or(Result{{503, "text/plain", "{}"}, {}});
  // A refusal's text becomes a proper HTTP error: 200 turns into 400, other codes stay. The "{}"
  // of a failed store has no "status" and keeps its 503.
  const bool isRefusal = JSONObject::Parse(result.answer.body).Has("status");
  if (isRefusal && result.answer.http == 200) result.answer.http = 400;
  return result;
}

Backend::Backend(Settings settings) : parts_(std::make_unique<Parts>(std::move(settings))) {}
Backend::~Backend() = default;

Result Backend::Handle(const Request& request) {
  constexpr std::string_view kFiles = "files/";
  std::string_view path = OperationPath(request.path);
  // Files and, at home, the partner's calls branch off before the token is opened; their answers
  // aren't signed either.
  if (path.starts_with(kFiles)) return {parts_->File(path.substr(kFiles.size())), {}};

  if (path.starts_with("partner/") && parts_->settings.IsAtHome()) return parts_->AskPartner(path, request);
  std::optional<JSONObject> opened = parts_->OpenRequest(request);
  if (!opened) {
    engine::log::Warning("{}: the body is no valid token", Shown(path));
    return {{400, "text/plain", "no valid token"}, {}};
  }
  // Asks the network before the queue is entered, so other players' calls don't wait for it. The
  // reply replaces any facebookId that the request brought along.
  if (AsksOthers(request))
    opened->Set("facebookId", AskWhoHas(opened->Text("accessToken"), parts_->settings.friendsNetwork));
  std::optional<Result> result = parts_->Carry(path, request, *opened, true);
  // A second try without storing, for harmless paths only. All others get the storage refusal
  // below.
  if (!result && IsHarmless(path)) result = parts_->Carry(path, request, *opened, false);
  if (!result) {
    result.emplace();
    result->answer.body = Refusal(Refused("nothing can be stored", "_FAILED", "storage"));
  }
  // Refusals are signed like any other answer. Only the reply to an invalid token has gone out
  // plain.
  result->answer.body = engine::WebToken::Sign(result->answer.body, parts_->settings.signingKey);
  return *std::move(result);
}

bool Backend::AsksOthers(const Request& request) const {
  return !parts_->settings.friendsNetwork.empty() && OperationPath(request.path) == "api/linkfacebookaccount";
}

// From then on Handle's results come back without changes. The function is set without a lock, so
// it belongs before the first call.
void Backend::TellChanges(std::function<void(std::vector<Change>)> tell) {
  parts_->tellChanges = std::move(tell);
}

std::vector<Change> Backend::KeepCompany() {
  // The qualified name is needed: plain KeepCompany would mean this method. The changes don't
  // reach the listener from here; the caller passes them on.
  return parts_->ByItself(server::KeepCompany);
}

DataFolder& Backend::Folder() {
  return parts_->folder;
}

Realtime& Backend::Tree() {
  return parts_->tree;
}

// Connects a player's device to the tree and gives back what Connect returns. The result is empty
// for an unknown player, an empty udid, or a device other than the account's.
std::string Backend::GoOnline(const std::string& playerId, const std::string& udid,
                              std::function<void()> wake) {
  std::string code;
  const auto ahead = parts_->documents.ReadAhead("account", playerId);
  parts_->queue.Run([&] {
    parts_->documents.Expect(ahead.get());
    std::optional<Account> account = FindAccount(parts_->documents, playerId);
    if (account && !udid.empty() && account->document.Text("udid") == udid) code = account->Code();
  });
  // Happens after the queue's work, not within it, because the tree's presence writes go through
  // the same queue.
  return code.empty() ? code : parts_->tree.Connect(code, std::move(wake));
}

// Orders names by their lower-case letters, so "Content-Type" and "content-type" count as the same
// key. The cast matters: tolower is undefined for negative values, which a char beyond ASCII may
// have.
bool IgnoreCase::operator()(std::string_view a, std::string_view b) const {
  return std::ranges::lexicographical_compare(
      a, b, {}, [](char c) { return std::tolower(static_cast<unsigned char>(c)); },
      [](char c) { return std::tolower(static_cast<unsigned char>(c)); });
}

}  // namespace server
