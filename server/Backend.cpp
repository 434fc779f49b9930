#include "server/Backend.h"

#include <algorithm>
#include <fstream>

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/crypto/WebToken.h"
#include "server/Realtime.h"
#include "server/account/Accounts.h"
#include "server/core/GroupCommit.h"
#include "server/operations/Debug.h"
#include "server/operations/Operations.h"
#include "server/operations/Presence.h"

namespace server {
namespace {

constexpr size_t kLargestBody = 1 << 20;  // a house with all that is in it takes a fiftieth

// A path from outside, as the log may show it.
std::string Shown(std::string_view path) {
  std::string shown(engine::FirstCharacters(path, 80));
  std::ranges::replace_if(
      shown, [](char c) { return static_cast<unsigned char>(c) < ' '; }, '?');
  return shown;
}

// For the log: an event of the game's statistics or a player's report, without who sent it.
std::string Event(const Call& call) {
  if (!call.path.starts_with("analytics/") && !call.path.starts_with("reporting/")) return "nothing to do";
  JSONObject event = call.request.Clone();
  event.Remove("playerId");
  event.Remove("udid");
  return std::string(engine::FirstCharacters(event.ToText(), 500));
}

// What players see of each other, from its documents.
JSONObject StoredTree(Documents& documents) {
  struct Source {
    std::string_view kind, before, after;
  };
  JSONObject tree;
  for (const Source& source : {Source{"presence", "players/", ""}, Source{"squad", "guilds/", "/guildData"},
                               Source{"sharedHouse", "sharedHouses/", ""}, Source{"message", "", ""}}) {
    for (const std::string& id : documents.Ids(source.kind)) {
      std::vector<std::string> names =
          engine::Split(fmt::format("{}{}{}", source.before, id, source.after), "/");
      JSONObject node = tree;
      for (size_t i = 0; i + 1 < names.size(); ++i) node = node.Object(names[i]);
      node.Set(names.back(), documents.Find(source.kind, id)->Clone());
      documents.Forget();
    }
  }
  return tree;
}

std::string_view ContentType(const std::filesystem::path& file) {
  std::string extension = file.extension().string();
  if (extension == ".html") return "text/html; charset=utf-8";
  if (extension == ".json") return "application/json";
  if (extension == ".png") return "image/png";
  return "application/octet-stream";
}

}  // namespace

struct Backend::Parts {
  explicit Parts(Settings given)
      : settings(std::move(given)),
        content(settings.content, settings.packed),
        documents(DatabaseFile(settings)),
        queue(documents),
        tree(StoredTree(documents), settings.clock,
             [this](const std::string& code, const std::string& path, JSONValue value) {
               WritePresence(code, path, std::move(value));
             }) {
    if (settings.seed) random.Seed(*settings.seed);
  }

  static std::filesystem::path DatabaseFile(const Settings& settings) {
    if (settings.data.empty()) return {};
    std::filesystem::create_directories(settings.data);
    return settings.data / "backend.db";
  }

  // The debug operations move the clock.
  int64_t Now() {
    std::optional<JSONObject> clock = documents.Find("meta", "clock");
    return settings.clock() + (clock ? clock->Get<int64_t>("offset") : 0);
  }

  void WritePresence(const std::string& code, const std::string& path, JSONValue value);
  Answer File(std::string_view path) const;
  std::optional<JSONObject> OpenRequest(const Request& request) const;
  JSONObject Run(Call& call);
  JSONObject Answered(Call& call, int& http);

  Settings settings;
  Content content;
  Documents documents;
  Random random;
  JSONObject failures;
  GroupCommit queue;
  Realtime tree;
};

void Backend::Parts::WritePresence(const std::string& code, const std::string& path, JSONValue value) {
  std::vector<Change> changes;
  bool isStored = queue.Run([&] { changes.push_back(StorePresence(documents, code, path, value)); });
  if (isStored) tree.Publish(changes);
}

// Files of the content, and nothing beside its folders.
Answer Backend::Parts::File(std::string_view path) const {
  std::filesystem::path relative(std::string(path.substr(0, path.find('?'))));
  for (const std::filesystem::path& folder : {settings.packed, settings.content / "backend" / "files"}) {
    std::error_code error;
    std::filesystem::path root = std::filesystem::canonical(folder, error);
    if (error) continue;
    std::filesystem::path file = std::filesystem::canonical(root / relative, error);
    bool isInside = !error && std::ranges::mismatch(root, file).in1 == root.end();
    if (!isInside || !std::filesystem::is_regular_file(file, error)) continue;
    std::string bytes(std::filesystem::file_size(file), '\0');
    std::ifstream(file, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    return {200, std::string(ContentType(file)), std::move(bytes)};
  }
  engine::log::Info("files: there is no {}", Shown(path));
  return {404, "text/plain", "not found"};
}

// Nothing for a body that nobody with the key has signed. What it held stays out of the log.
std::optional<JSONObject> Backend::Parts::OpenRequest(const Request& request) const {
  if (request.body.size() > kLargestBody) return std::nullopt;
  std::optional<JSONObject> body = JSONObject::TryParse(request.body);
  if (!body) return std::nullopt;
  try {
    return JSONObject::TryParse(
        engine::WebToken::Open(body->Text("token"), settings.signingKey, settings.clock()));
  } catch (const engine::WebToken::Error&) {
    return std::nullopt;
  }
}

JSONObject Backend::Parts::Run(Call& call) {
  const Operation* operation = FindOperation(call.path);
  std::optional<Account> account = FindAccount(documents, call.request.Text("playerId"));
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
  if (operation->caller == Caller::Player) {
    Require(account.has_value(), "there is no such player");
    if (!isCaller) throw Refused("another device has logged in", "_FAILED", "udid");
    Settle(call);
  }
  return operation->run(call);
}

// A refusal, and any fault of ours, leaves everything as it was.
JSONObject Backend::Parts::Answered(Call& call, int& http) {
  Refused refusal("the request can't be carried out");
  try {
    return Run(call);
  } catch (const Refused& refused) {
    refusal = refused;
    const Operation* operation = FindOperation(call.path);
    bool isHard = operation && operation->panel == Panel::Disconnect;
    engine::log::Warning("{} refused{}: {}", Shown(call.path), isHard ? ", the game disconnects" : "",
                         refused.what());
  } catch (const engine::JSONError& error) {
    engine::log::Warning("{} refused: {}", Shown(call.path), error.what());
  } catch (const std::exception& error) {
    engine::log::Error("{} failed: {}", Shown(call.path), error.what());
  }
  documents.Forget();
  call.changes.clear();
  http = refusal.http;
  return {{"status", refusal.status}, {"errorType", refusal.errorType}, {"message", refusal.what()}};
}

Backend::Backend(Settings settings) : parts_(std::make_unique<Parts>(std::move(settings))) {}
Backend::~Backend() = default;

Result Backend::Handle(const Request& request) {
  constexpr std::string_view kFiles = "files/";
  std::string_view path = OperationPath(request.path);
  if (path.starts_with(kFiles)) return {parts_->File(path.substr(kFiles.size())), {}};

  std::optional<JSONObject> opened = parts_->OpenRequest(request);
  if (!opened) {
    engine::log::Warning("{}: the body is no valid token", Shown(path));
    return {{400, "text/plain", "no valid token"}, {}};
  }
  Result result;
  std::string answer;
  bool isStored = parts_->queue.Run([&] {
    Parts& p = *parts_;
    Call call{p.settings,        p.content,       p.documents, p.random,   p.tree,    p.Now(),
              std::string(path), request.headers, *opened,     p.failures, Account{}, {}};
    answer = p.Answered(call, result.answer.http).ToText();
    result.changes = std::move(call.changes);
  });
  if (!isStored) return {{503, "text/plain", "nothing can be stored"}, {}};
  result.answer.body = engine::WebToken::Sign(answer, parts_->settings.signingKey);
  return result;
}

Realtime& Backend::Tree() {
  return parts_->tree;
}

std::string Backend::GoOnline(const std::string& playerId, const std::string& udid) {
  std::string code;
  parts_->queue.Run([&] {
    std::optional<Account> account = FindAccount(parts_->documents, playerId);
    if (account && !udid.empty() && account->document.Text("udid") == udid) code = account->Code();
  });
  return code.empty() ? code : parts_->tree.Connect(code);
}

bool IgnoreCase::operator()(std::string_view a, std::string_view b) const {
  return std::ranges::lexicographical_compare(
      a, b, {}, [](char c) { return std::tolower(static_cast<unsigned char>(c)); },
      [](char c) { return std::tolower(static_cast<unsigned char>(c)); });
}

}  // namespace server
