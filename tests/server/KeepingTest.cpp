// What players have, they keep: through updates, accidents and each other's faults.
#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/stat.h>
#include <csignal>
#include <fstream>
#include <thread>

#include "engine/storage/Files.h"
#include "server/account/Houses.h"
#include "server/core/Answers.h"
#include "server/core/DataFolder.h"
#include "server/core/Days.h"
#include "tests/server/Program.h"

namespace server {
namespace {

namespace Files = engine::Files;

// Ann and her house, in a folder that backends open one after the other.
struct Keeping : testing::Test {
  // The old backend must be gone before the next one opens, because a folder takes one at a time.
  // Ann stays the same object with the same id, so after a second Open() she is a returning player
  // whose transport leads to the new backend.
  Player& Open(std::filesystem::path content = {}) {
    home.reset();
    home = std::make_unique<Home>(false, folder.path / "backend", std::move(content));
    ann.transport = In(*home->backend);
    return ann;
  }
  // Logs in anew each time, so the answer comes from what the backend holds now and not from an
  // earlier login.
  JSONObject UserData() { return ann.Login().Object("player").Object("userData"); }
  bool HasHouse() {
    std::vector<JSONObject> houses = UserData().Object("houseData").Objects("houses");
    return !houses.empty() && houses[0].Text("template") == "House01";
  }

  // Declared before home and therefore destroyed after it: the backend closes its files before
  // their folder goes.
  Folder folder;
  std::unique_ptr<Home> home;
  Player ann;
};

TEST_F(Keeping, OneBackendAtATimeWorksInAFolder) {
  Open().Login();
  auto isHeard = [this] {
    try {
      Home(false, folder.path / "backend");
      // This is not a FolderInUse, so it passes the handler below and fails the test when a second
      // backend does open.
      throw std::runtime_error("two backends write to the same accounts");
    } catch (const FolderInUse& error) {
      return error.hears;
    }
  };
  EXPECT_TRUE(isHeard());
  EXPECT_FALSE(isHeard()) << "nobody has answered the first call";
  // Asking takes the call away: the second question gets false, and the next attempt from outside
  // is heard again.
  EXPECT_TRUE(home->backend->Folder().WasCalled());
  EXPECT_FALSE(home->backend->Folder().WasCalled());
  EXPECT_TRUE(isHeard());
  if (Program::IsBuilt()) {
    EXPECT_THROW(Program(folder.path / "backend"), std::runtime_error);
  }
  // The refused attempts have left the first backend able to write.
  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("status"), "_SUCCESS");
  EXPECT_TRUE(Open().id == ann.id && HasHouse());
}

TEST_F(Keeping, OtherUsersOfTheMachineCannotLookIn) {
  std::filesystem::path data = folder.path / "backend";
  // The folder and a file in it exist beforehand with wider rights, so the backend must narrow
  // what it finds and not just create its own files with care.
  std::filesystem::create_directories(data);
  chmod(data.c_str(), 0755);
  std::ofstream(data / "settings.json") << "{}";
  Open().Login();
  struct stat facts {};
  stat(data.c_str(), &facts);
  EXPECT_EQ(facts.st_mode & 0777, 0700u);
  // The backend is still open here, so the files it works with are looked at too.
  for (const Files::Path& file : Files::List(data)) {
    stat(file.c_str(), &facts);
    EXPECT_EQ(facts.st_mode & 0777, 0600u) << file;
  }
}

// All that a new player has and this one lacks.
void FindMissing(const JSONObject& his, const JSONObject& fresh, const std::string& place,
                 std::vector<std::string>& missing) {
  // Goes through the members of the fresh player, so whatever else the older one has does not
  // matter. Values are not compared, just their presence.
  for (const auto& [name, value] : fresh.Members()) {
    if (!his.Has(name)) {
      missing.push_back(place + name);
    } else if (value.GetKind() == JSONValue::Kind::Object && his.IsObject(name)) {
      // The place grows on the way down: from "" to "profile/", so that a lack there is reported
      // as "profile/houseRush". A section missing as a whole is reported once, without its
      // contents.
      FindMissing(his.Object(name), value.As<JSONObject>(), place + name + "/", missing);
    }
  }
}

TEST_F(Keeping, PlayersGetWhatNewOnesStartWith) {
  // The game as it was before some areas were built.
  std::filesystem::path content = folder.path / "content", backend = content / "backend";
  std::filesystem::create_directories(content);
  // The tables are changed in a copy, since the other tests read the same content folder.
  std::filesystem::copy(Settings().content / "backend", backend, std::filesystem::copy_options::recursive);
  JSONObject start = JSONObject::Parse(*Files::Read(backend / "new-player.json")),
             skills = JSONObject::Parse(*Files::Read(backend / "skills.json"));
  for (const char* section : {"miniGameData", "tastemakerFrame"}) start.Object("userData").Remove(section);
  start.Object("userData").Object("profile").Remove("houseRush");
  // Ann's account is made without this skill and with three levels of the other one; both have to
  // be filled in later.
  skills.Object("PAM02").Set("start", false);
  skills.Object("PAM01").Set("levels", 3);
  Files::Write(backend / "new-player.json", start.ToText());
  Files::Write(backend / "skills.json", skills.ToText());

  Open(content).Login();
  ann.Call("purchaser/buyHouse", SomeHouse());
  ann.Call("accountInfo/setPlayerUsername", {{"username", "Ann"}});
  // Makes sure that the account really lacks the section, or the comparison below would prove
  // nothing.
  EXPECT_FALSE(UserData().Has("miniGameData"));

  // The same account now meets the content without those cuts.
  Open();
  JSONObject data = UserData(), fresh = home->NewPlayer("dev-2").login.Object("player").Object("userData");
  std::vector<std::string> missing;
  FindMissing(data, fresh, "", missing);
  EXPECT_EQ(missing, std::vector<std::string>());
  // Three levels became five: lists within a skill grow too, which FindMissing would not notice as
  // it looks into objects alone.
  EXPECT_EQ(data.Object("skillTree").Object("PAM01").Objects("levelInfo").size(), 5u);
  EXPECT_EQ(ann.login.Text("username"), "Ann");
  // 85,000 at the start less 54,000 for the house; filling the gaps neither pays her again nor
  // resets her.
  EXPECT_EQ(ann.Balance("ch"), 31'000);
  EXPECT_TRUE(HasHouse());
}

// Work has become dearer while somebody played.
TEST_F(Keeping, AGameThatHasBegunGoesOnWithItsPrices) {
  Open().Login();
  ann.Call("purchaser/buyHouse", SomeHouse());
  std::filesystem::path content = folder.path / "content", tables = content / "backend" / "title-data.json";
  std::filesystem::create_directories(content);
  std::filesystem::copy(Settings().content / "backend", content / "backend",
                        std::filesystem::copy_options::recursive);
  JSONObject title = JSONObject::Parse(*Files::Read(tables));
  // Changes one entry of the tables and leaves the others, so a different outcome below can come
  // from nothing else.
  title.Object("ProblemAreasScaling").Objects("Problemareasscaling")[0].Set("P", "3,3");
  Files::Write(tables, title.ToText());
  // No login follows, so for Ann the game she began before the restart goes on.
  Open(content);
  // Each slot asks with a time of its own, but both name the same price of 1600.
  auto begin = [this](int slot) {
    return ann.Call("purchaser/initiateRenovation", SomeJob(home->now + 30'000 + slot, 1600, slot))
        .Text("status");
  };
  EXPECT_EQ(begin(0), "_SUCCESS");
  // That leaves 29,400: the job was charged at the price she knew.
  EXPECT_EQ(ann.Balance("ch"), 85'000 - 54'000 - 1600);
  ann.Login();
  EXPECT_EQ(begin(1), "_FAILED") << "it has the new tables now";
}

// Opening for reading as well as writing keeps the rest of the file; writing alone would empty it
// first. The file must exist, and its length stays the same as long as the text ends within it.
void Overwrite(const Files::Path& file, size_t place, std::string_view with) {
  std::fstream stream(file, std::ios::in | std::ios::out | std::ios::binary);
  stream.seekp(static_cast<std::streamoff>(place));
  stream << with;
}

// Puts an x in place of the first letter of the body and leaves the stored hash alone. SQLite
// finds nothing wrong with such a file; just the comparison of body and hash can show the damage.
// Callers close the backend first.
void Falsify(const Files::Path& file, const Player& player) {
  Database database(file);
  Database::Statement(database, "UPDATE documents SET body='x' || substr(body, 2) WHERE id=?")(player.id);
}

TEST_F(Keeping, ADamagedDatabaseGoesOnFromItsCopies) {
  const Files::Path file = folder.path / "backend" / "backend.db";
  struct Accident {
    const char* name;
    std::function<void()> happen;
  };
  // Pages have 4096 bytes, so the broken page is the start of the second one, and a file cut at
  // 9000 ends within the third, which begins at 8192. The lambdas run later, in the order of the
  // list, each on what the round before has mended.
  const Accident accidents[] = {
      {"a changed letter", [&] { Falsify(file, ann); }},
      {"a broken page", [&] { Overwrite(file, 4096, std::string(600, '\xff')); }},
      {"a broken start", [&] { Overwrite(file, 0, "no database at all"); }},
      {"a start beyond repair", [&] { Overwrite(file, 0, std::string(4096, 'x')); }},
      {"cut off", [&] { std::filesystem::resize_file(file, 9000); }},
      {"emptied", [&] { std::filesystem::resize_file(file, 0); }},
      {"removed", [&] { std::filesystem::remove(file); }},
  };
  Open().Login();
  ann.Call("purchaser/buyHouse", SomeHouse());
  for (const Accident& accident : accidents) {
    SCOPED_TRACE(accident.name);
    Open().Login();  // makes a copy
    // Nothing is wrong at this point, also after an earlier accident: what was mended then has to
    // stay mended.
    EXPECT_FALSE(home->backend->Folder().WasMended());
    home->now += 5 * kDay;  // its days follow each other
    ann.Login();
    // The file is harmed while no backend has it open, so the next Open() is the one to find out.
    home.reset();
    accident.happen();
    Open();
    EXPECT_TRUE(HasHouse());
  }
  // Tells of the last accident, the removal: a missing file counts as mended, and not as a fresh
  // start, when there are copies.
  EXPECT_TRUE(home->backend->Folder().WasMended());
  EXPECT_FALSE(home->backend->Folder().WasMended()->isEmpty);

  home.reset();  // and the power fails when the next one has just been mended
  for (const Files::Path& copy : Files::List(folder.path / "backend", "copy-*")) Files::Delete(copy);
  // With the copies deleted, the house is in backend.new alone, so the opening must take that file
  // up instead of beginning anew.
  std::filesystem::rename(file, folder.path / "backend" / "backend.new");
  Open();
  EXPECT_TRUE(HasHouse());

  // Now every source goes: the copies, the damaged files put aside, and each byte of the database
  // itself. An empty start is the one way left, and it has to be reported as such.
  home.reset();
  for (const char* other : {"copy-*", "damaged-*"}) {
    for (const Files::Path& found : Files::List(folder.path / "backend", other)) Files::Delete(found);
  }
  Overwrite(file, 0, std::string(std::filesystem::file_size(file), 'x'));
  Open();
  EXPECT_TRUE(home->backend->Folder().WasMended()->isEmpty);
  // What could not be read is still kept under another name.
  EXPECT_TRUE(std::filesystem::exists(home->backend->Folder().WasMended()->damaged));
  EXPECT_TRUE(ann.Login().Get<bool>("isNewPlayer"));
}

TEST_F(Keeping, CopiesGoOnAfterAnAccident) {
  const Files::Path file = folder.path / "backend" / "backend.db", older = folder.path / "older.db";
  auto end = [&] {
    Open().Login();  // makes a copy
    home.reset();
  };
  // Both accidents take the database back behind its copies: one removes it, the other puts an
  // earlier state in its place.
  const std::function<void()> accidents[] = {
      [&] { std::filesystem::remove(file); },
      [&] { std::filesystem::copy_file(older, file, std::filesystem::copy_options::overwrite_existing); }};
  for (const auto& happen : accidents) {
    Open().Login();
    end();
    std::filesystem::copy_file(file, older, std::filesystem::copy_options::overwrite_existing);
    Open();
    // Twenty changes which the copy gets and the older file lacks. After the second accident new
    // changes are counted from a lower number than the copy has reached, so a copy that asked just
    // for what is newer than itself would miss the purchase below.
    for (int i = 0; i < 20; ++i) ann.Call("userData/skillVideos", {{"skillVideo", i}});
    end();
    happen();
    Open().Call("purchaser/buyHouse", SomeHouse());
    end();
    // Now the house can come from a copy alone, which shows that copying went on after the
    // accident.
    std::filesystem::remove(file);
    Open();
    EXPECT_TRUE(HasHouse());
    home.reset();
    std::filesystem::remove_all(file.parent_path());
    // The next round needs a new account, as the folder with the old one is gone.
    ann = {};
  }
}

// No accident of these takes the last that has his house, neither the next one nor what the server does by
// itself.
TEST_F(Keeping, WhatOnlyOneFileHasStaysUntilAnotherHasIt) {
  const Files::Path data = folder.path / "backend", file = data / "backend.db", older = folder.path / "older";
  // Keeps the folder as it is before the purchase, with the backend closed so that the files are
  // complete.
  auto keep = [&] {
    home.reset();
    std::filesystem::remove_all(older);
    std::filesystem::copy(data, older);
  };
  // Replaces the matching files by those from before the purchase. With "copy-*.db" the house is
  // left in the database alone, with "backend.db" in the copies alone. Newer files are deleted
  // first, because copy_file refuses to replace one and those without an older namesake must go
  // too.
  auto putBack = [&](const char* files) {
    home.reset();
    for (const Files::Path& newer : Files::List(data, files)) Files::Delete(newer);
    for (const Files::Path& old : Files::List(older, files))
      std::filesystem::copy_file(old, data / old.filename());
  };
  auto breakPageOf = [&](const char* name) {
    home.reset();
    // The schema knows where a table or index begins. Pages count from 1, so page 3 starts at (3 -
    // 1) * 4096 = 8192.
    const std::string sql = fmt::format("SELECT rootpage FROM sqlite_master WHERE name='{}'", name);
    // The connection is a temporary and closes at the end of this statement, before the page is
    // overwritten.
    const int page = std::stoi(Database::Statement(*std::make_unique<Database>(file), sql)().at(0));
    Overwrite(file, static_cast<size_t>(page - 1) * 4096, std::string(4096, '\xff'));
  };
  // Keeps the length of the file but no byte of its content, so whatever survives has to be in
  // another file.
  auto destroy = [&] {
    home.reset();
    Overwrite(file, 0, std::string(std::filesystem::file_size(file), 'x'));
  };
  struct Accident {
    const char* name;
    std::function<void()> happen;
  };
  const Accident accidents[] = {
      {"the copies begin anew, and his account is damaged",
       [&] {
         // Brings the house into a copy; once the account is falsified, that copy has the last
         // good one.
         Open().Login();
         home.reset();
         Falsify(file, ann);
         Open();
         // The clock goes back, and a new player gives the server something to store, so its own
         // work on the copies has a chance to do away with the good one.
         home->now -= 5 * kDay;
         home->NewPlayer("dev-2");
         destroy();
       }},
      {"the first copy is damaged, and so is his account",
       [&] {
         Open().Login();
         home.reset();
         Falsify(file, ann);
         // Now the copy has a broken page and the database a false account: the new player must
         // not lead to the loss of what either of them still has.
         Overwrite(Files::List(data, "copy-*.db").at(0), 4096, std::string(100, '\xff'));
         Open();
         home->NewPlayer("dev-2");
         destroy();
       }},
      {"the last changes are gone",
       [&] {
         Open().Login();
         putBack("backend.db");
       }},
      {"a second one follows before there is a copy",
       [&] {
         putBack("copy-*.db");
         breakPageOf("sqlite_autoindex_documents_1");
         // The opening mends the broken index, and the mended file is destroyed at once. The house
         // must by then be in some other file, though the copies put back above lack it.
         Open();
         destroy();
       }},
      {"his account is damaged, and so is the start of the latest copy",
       [&] {
         putBack("copy-*.db");
         // The older copy can be read but has no house. The newer one has it, yet lost its first
         // page, and the database has a false account and a broken start. Taking the first
         // readable file would lose the house.
         std::filesystem::copy_file(older / "backend.db", data / "copy-2023-11-16.db");
         std::filesystem::copy_file(file, data / "copy-2023-11-17.db");
         Overwrite(data / "copy-2023-11-17.db", 0, std::string(4096, 'x'));
         Falsify(file, ann);
         Overwrite(file, 0, "no database at all");
       }},
      {"the power fails, and only the log is left",
       [&] {
         // Copied while the backend is still open, because SQLite writes the log into the database
         // and deletes it when the last connection closes. putBack() does close it.
         std::filesystem::copy_file(data / "backend.db-wal", older / "log");
         putBack("copy-*.db");
         std::filesystem::resize_file(file, 0);
         std::filesystem::rename(older / "log", data / "backend.db-wal");
       }},
      {"the answers are damaged", [&] { breakPageOf("given"); }},
      {"no way leads to the documents",
       [&] {
         // The copies from before the purchase do not help, and the root page of the table is
         // gone, so its other pages must be found without it.
         putBack("copy-*.db");
         breakPageOf("documents");
       }},
      {"the first page is gone",
       [&] {
         putBack("copy-*.db");
         Overwrite(file, 0, std::string(4096, 'x'));
       }},
  };
  for (const Accident& accident : accidents) {
    SCOPED_TRACE(accident.name);
    ann = {};
    Open().Login();
    // Must come before the purchase: the accidents rely on the kept files having the account but
    // no house.
    keep();
    Open().Call("purchaser/buyHouse", SomeHouse());
    accident.happen();
    Open();
    EXPECT_TRUE(HasHouse());
    home.reset();
    std::filesystem::remove_all(data);
  }
}

// It turns out to be damaged while players are there, who read beside it.
TEST_F(Keeping, TheLastMinutesOutliveAnAccidentOfARunningServer) {
  DataFolder data(folder.path / "backend");
  std::unique_ptr<Database> database = data.Open();
  // The hash fits the body, so these documents count as undamaged.
  auto write = [&database](const std::string& id) {
    Database::Statement(*database,
                        "INSERT INTO documents(kind, id, body, hash) "
                        "VALUES('', ?1, zeroblob(400), content_hash(zeroblob(400)))")(id);
  };
  // A hundred bodies of 400 bytes make 40,000, far more than a page holds, so the root page broken
  // later is not where the documents themselves are.
  for (int i = 0; i < 100; ++i) write(std::to_string(i));
  const std::string page =
      Database::Statement(*database, "SELECT rootpage FROM sqlite_master WHERE name='documents'")().at(0);
  // Closing brings the hundred documents into the file itself; what is written after the reopening
  // is at first in the log.
  database.reset();
  database = data.Open();
  Database beside(data.File(), Database::Kind::Beside);
  beside.LastChange();
  write("latest");
  // The file changes beneath two open connections, neither of which is told.
  Overwrite(data.File(), (std::stoul(page) - 1) * 4096, std::string(4096, '\xff'));
  data.Mend(*database);
  // The hundred documents and the latest one: nothing was lost from the file or from the log.
  EXPECT_EQ(database->LastChange(), 101);
}

TEST_F(Keeping, TheLogOfALargeDatabaseIsEnoughForTheLastMinutes) {
  DataFolder data(folder.path / "backend");
  const Files::Path file = data.File(), log = file.string() + "-wal", kept = folder.path / "log";
  std::unique_ptr<Database> database = data.Open();
  // Seventy million bytes in one document, which closing moves from the log into the file.
  Database::Statement(*database, "INSERT INTO documents VALUES(1, '', 'large', zeroblob(70000000), '')")();
  database.reset();
  database = data.Open();
  Database::Statement(*database, "INSERT INTO documents(number, kind, id) VALUES(2, '', 'latest')")();
  // Must happen before the connection closes, since closing takes the log away.
  std::filesystem::copy_file(log, kept);
  database.reset();
  std::filesystem::rename(kept, log);
  // The large document is gone for good with the file. Number 2 can come from the small log alone.
  std::filesystem::resize_file(file, 0);
  EXPECT_EQ(data.Open()->LastChange(), 2);
}

// It may have come back since, and be damaged.
TEST_F(Keeping, WhatWasRemovedHasNoCopy) {
  DataFolder data(folder.path / "backend");
  std::unique_ptr<Database> database = data.Open();
  // Such a row has a number, kind and id, but no body is given: it says that there was a document.
  Database::Statement(*database, "INSERT INTO documents(number, kind, id) VALUES(1, 'link', 'a')")();
  database.reset();
  std::filesystem::rename(data.File(), folder.path / "backend" / "copy-2023-11-16.db");
  database = data.Open();
  EXPECT_EQ(database->LastChange(), 1);
  database.reset();
  std::filesystem::rename(data.File(), folder.path / "backend" / "copy-2023-11-17.db");
  // Both copies have the row by now, and still neither of them offers the document.
  EXPECT_FALSE(data.FindCopy("link", "a"));
}

// Only the player himself loses what is newer than his copy, and learns so.
TEST_F(Keeping, NobodyPaysForTheDamageOfAnother) {
  Open().Login();
  Player bob = home->NewPlayer("dev-2");
  home.reset();
  const Files::Path data = folder.path / "backend", copy = folder.path / "copy.db";
  // This copy is from the time when both have accounts and neither has a house.
  std::filesystem::copy_file(data / "backend.db", copy);
  Open();
  // Open() gives a new transport to Ann alone; Bob's still leads to the backend that was closed.
  bob.transport = ann.transport;
  for (const Player& player : {ann, bob}) player.Call("purchaser/buyHouse", SomeHouse());
  home.reset();
  for (const Files::Path& newer : Files::List(data, "copy-*")) Files::Delete(newer);
  // The one copy left is older than both purchases, so whoever is restored from it loses his
  // house.
  std::filesystem::rename(copy, data / "copy-2023-11-15.db");
  Falsify(data / "backend.db", bob);
  Open();
  bob.transport = ann.transport;
  auto houses = [](Player& player) {
    JSONObject data = player.Login().Object("player").Object("userData");
    return IsOwned(data.Object("houseData").Objects("houses")[0]);
  };
  // Reads the answer of the last login and makes no call, so houses() has to come first for each
  // player.
  auto message = [](const Player& player) {
    JSONObject profile = player.login.Object("player").Object("userData").Object("profile");
    return profile.Object("customerSupport").Text("message");
  };
  EXPECT_TRUE(houses(ann));
  EXPECT_EQ(message(ann), "");
  // Bob falls back to the copy: the house is gone, but he is no new player and is told about it.
  // Ann, whose account was whole, keeps hers.
  EXPECT_FALSE(houses(bob));
  EXPECT_FALSE(bob.login.Get<bool>("isNewPlayer"));
  EXPECT_NE(message(bob), "");
  bob.Call("userData/customerSupportGift");
  bob.Login();
  EXPECT_EQ(message(bob), "") << "once";
}

// The answer was lost on its way, maybe because the server ended just then.
TEST_F(Keeping, ACallThatComesAgainHappensOnce) {
  auto login = [&](const char* device) {
    // Opens a new backend for each call, so an answer can be repeated only if it outlived the one
    // that gave it.
    return Open().Call("api/login", {{"callId", "1"}, {"udid", device}}).Object("player").Text("playerId");
  };
  std::string id = login("dev-1");
  EXPECT_EQ(login("dev-1"), id);
  // The same callId from another device is another call and must not get the first one's answer.
  EXPECT_NE(login("dev-2"), id);

  ann.id = id;
  auto buy = [&](const char* call) {
    JSONObject request = SomeHouse();
    request.Set("callId", call);
    return Open().Call("purchaser/buyHouse", request);
  };
  JSONObject bought = buy("2");
  EXPECT_EQ(bought.Text("status"), "_SUCCESS");
  // The whole text is compared: the repeated call gets the stored answer, not a newly made one.
  EXPECT_EQ(buy("2").ToText(), bought.ToText());
  EXPECT_EQ(buy("3").Text("houseUniqueId"), bought.Text("houseUniqueId")) << "also as a call of its own";
  // Three requests, one payment: 85,000 - 54,000.
  EXPECT_EQ(ann.Balance("ch"), 31'000);
}

// A copy takes a while, and the server may be ended meanwhile.
TEST_F(Keeping, ACopyGoesOnWhereItWasStopped) {
  const Files::Path file = folder.path / "all.db";
  Database all(file), copy(folder.path / "copy.db");
  // Writes one document for each number from the first to the last, in a single statement. The
  // bounds are bound as text, hence the casts; an id that exists already is replaced.
  auto write = [&all](const char* body, int from, int until) {
    Database::Statement(
        all,
        "WITH RECURSIVE n(i) AS (SELECT CAST(?2 AS INTEGER) UNION ALL SELECT i + 1 FROM n WHERE "
        "i < CAST(?3 AS INTEGER)) INSERT OR REPLACE INTO documents(kind, id, body, hash) "
        "SELECT 'account', i, ?1, content_hash(?1) FROM n")(body, std::to_string(from),
                                                            std::to_string(until));
  };
  write("old", 1, 1000);
  std::stop_source ended;
  // The stop is requested beforehand, so the copying ends unfinished and says so by returning
  // false.
  ended.request_stop();
  EXPECT_FALSE(copy.TakeChanges(file, 0, ended.get_token()));
  write("new", 1, 10);
  // Goes on after the last change that has arrived. Ten documents were rewritten in between, so
  // the copy must end with 10 new and 990 old ones, a thousand in all, none twice.
  EXPECT_TRUE(copy.TakeChanges(file, copy.LastChange(), {}));
  EXPECT_EQ(Database::Statement(copy, "SELECT body || count(*) FROM documents GROUP BY body")(),
            (std::vector<std::string>{"new10", "old990"}));
}

// Others read the file meanwhile, as the copies do.
TEST_F(Keeping, ALogThatHasGrownGetsShortAgain) {
  constexpr size_t kShort = 40 << 20;
  const Files::Path file = folder.path / "all.db", log = folder.path / "all.db-wal";
  Database all(file), beside(file, Database::Kind::Beside);
  // Replaces the same document each time, so the content stays at a million bytes while each write
  // adds about as much to the log.
  auto write = [&all] {
    all.Begin();
    Database::Statement(
        all, "INSERT OR REPLACE INTO documents(kind, id, body) VALUES('', '', zeroblob(1000000))")();
    all.Commit();
  };
  write();
  // The writes happen within the callback, while the query is still open. SQLite cannot start the
  // log over as long as a reader needs it, so it passes 40 MiB after some forty writes.
  Database::Statement(beside, "SELECT number FROM documents").ForEach([&](const std::string&) {
    while (std::filesystem::file_size(log) <= kShort) write();
  });
  // The reader is done. It may take some writes until the log is cut, so 300 is a limit and not
  // the expected number.
  for (int i = 0; i < 300 && std::filesystem::file_size(log) > kShort; ++i) write();
  EXPECT_LE(std::filesystem::file_size(log), kShort);
}

// Somebody sits in a tunnel while all the others play on.
TEST_F(Keeping, ALostAnswerIsKeptForAWhile) {
  Database database("");
  Answers answers(database);
  answers.Keep("dev-1", "1", "yours");
  // 40,000 other devices, from dev-2 to dev-40001, get seven or eight answers each. A plain limit
  // on the latest answers would have pushed out the one for dev-1.
  for (int i = 0; i < 300'000; ++i)
    answers.Keep(fmt::format("dev-{}", 2 + i % 40'000), std::to_string(i), "his");
  EXPECT_EQ(answers.Find("dev-1", "1"), "yours");
}

// The call comes again when it could not be stored, and once more when its answer was lost.
TEST_F(Keeping, AnAnswerThatWasNotStoredIsForgotten) {
  Database database("");
  Answers answers(database);
  answers.Keep("dev-1", "1", "in vain");
  // Nothing tells the answers about this; they have to notice by themselves that what they kept is
  // no longer in the database.
  database.RollBack();
  answers.Keep("dev-2", "1", "his");
  EXPECT_FALSE(answers.Find("dev-1", "1"));
  answers.Keep("dev-1", "1", "yours");
  EXPECT_EQ(answers.Find("dev-1", "1"), "yours");
}

// Many calls share one write to the disk.
TEST_F(Keeping, WhatCannotBeStoredFailsAlone) {
  constexpr int kCalls = 20;
  Open().Login();
  Player eve = home->NewPlayer("dev-2");
  // Brackets 190 deep can still be parsed here but are refused by the server with 400, while the
  // large text is valid and fails by filling the account.
  std::string nested = std::string(190, '[') + std::string(190, ']'), large(40'000, 'x');
  // Runs beside Ann's calls, so that good and bad ones can meet in the same write.
  std::jthread harm([&] {
    for (int i = 0; i < kCalls; ++i) {
      EXPECT_EQ(eve.Send("accountInfo/updateLocation", {{"a", JSONValue::Parse(nested)}}).http, 400);
      // An account has room for some fifty of them.
      for (int part = 0; part < 3; ++part) {
        // Gives the keys 0 to 59, each used once, so the account grows by 40,000 letters with
        // every part that is stored.
        std::string key = std::to_string(3 * i + part);
        JSONObject parts{{"avatarImageCustomize", JSONObject{{key, large}}}};
        std::string status = eve.Call("accountInfo/setAvatarPartsUnlocked", parts).Text("status");
        int count = 3 * i + part;
        // Where exactly the room ends depends on what else is in the account, so parts 45 to 55
        // may go either way: up to 44 must succeed, from 56 on must fail.
        if (count < 45 || count > 55) {
          EXPECT_EQ(status, count < 50 ? "_SUCCESS" : "_FAILED");
        }
      }
    }
  });
  for (int i = 0; i < kCalls; ++i) {
    ASSERT_EQ(ann.Call("userData/skillVideos", {{"skillVideo", i}}).Text("status"), "_SUCCESS");
  }
  harm.join();
  // Each of Ann's twenty videos has arrived, so no failure of Eve's took one along.
  EXPECT_EQ(UserData().Object("profile").Get<std::vector<int>>("videoUnlocks").size(), kCalls);
}

// No file of this process can grow further while it lives.
struct FullDisk {
  explicit FullDisk(rlim_t room = 0) {
    // Exceeding the limit sends a signal that ends the process by default. It is ignored before
    // the limit is set, so that a write fails with an error instead.
    handler = std::signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &before);
    // Just the soft limit changes. The hard one stays, as otherwise an ordinary process could not
    // raise the limit again in the destructor.
    rlimit none{room, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &none);
  }
  ~FullDisk() {
    // The limit goes first, so no write can meet the old handler while files are still limited.
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, handler);
  }
  rlimit before{};
  void (*handler)(int);
};

TEST_F(Keeping, AFullDiskIsCalledByItsName) {
  Open().Login();
  {
    FullDisk disk;
    JSONObject refused = ann.Call("purchaser/buyHouse", SomeHouse());
    EXPECT_EQ(refused.Text("status"), "_FAILED");
    EXPECT_EQ(refused.Text("errorType"), "storage");
    // A backend must also be able to start when nothing can be written, and let those in who have
    // an account.
    Open();
    EXPECT_TRUE(home->backend->Folder().IsFull());
    EXPECT_EQ(ann.Login().Text("status"), "_SUCCESS") << "he can look around";
    EXPECT_EQ(ann.Balance("ch"), 85'000);
    EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("errorType"), "storage");
    Player bob{ann.transport, "dev-2"};
    EXPECT_EQ(bob.Login().Text("status"), "_FAILED") << "there is no room for him";
    if (Program::IsBuilt()) {
      // A child process inherits the limit, so the program cannot set up a new folder either.
      EXPECT_THROW(Program(folder.path / "other"), std::runtime_error);
    }
  }
  EXPECT_EQ(ann.Balance("ch"), 85'000);
  // The same backend stores again as soon as there is room; it was not reopened.
  EXPECT_EQ(ann.Call("purchaser/buyHouse", SomeHouse()).Text("status"), "_SUCCESS");
  Database beside(folder.path / "backend" / "backend.db", Database::Kind::Beside);
  EXPECT_NO_THROW(beside.LastChange()) << "copies are made again";
}

TEST_F(Keeping, OnAFullDiskOthersKeepNobodyOut) {
  Open().Login();
  std::vector<Player> others;
  // They join before the disk is full, since newcomers are refused afterwards.
  for (int i = 0; i < 4; ++i) others.push_back(home->NewPlayer(fmt::format("dev-{}", 2 + i)));
  FullDisk disk;
  // Declared last and so destroyed first: each jthread is asked to stop and joined while the
  // players it refers to still exist.
  std::vector<std::jthread> crowd;
  for (Player& other : others) {
    crowd.emplace_back([&other](const std::stop_token& stop) {
      while (!stop.stop_requested()) other.Call("purchaser/buyHouse", SomeHouse());
    });
  }
  for (int i = 0; i < 20; ++i) {
    EXPECT_EQ(ann.Login().Text("status"), "_SUCCESS");
    for (const char* path : {"auth/init", "casmorainit", "hintsSystem/updateHintState"})
      EXPECT_EQ(ann.Call(path).Text("status"), "_SUCCESS") << path << ": the game asks by itself";
  }
}

TEST_F(Keeping, ADamagedDatabaseWaitsForRoom) {
  Open().Login();
  ann.Call("purchaser/buyHouse", SomeHouse());
  // More accounts make the file larger, so that the limits below are fractions of something that
  // takes several writes to rebuild.
  for (int i = 0; i < 20; ++i) home->NewPlayer(fmt::format("dev-{}", 2 + i));
  home.reset();
  const Files::Path file = folder.path / "backend" / "backend.db";
  Overwrite(file, 4096, std::string(600, '\xff'));
  for (const rlim_t part : {8, 4, 2}) {
    // Room for an eighth, a quarter and half of the file: mending breaks off at different points,
    // and each time what it was made from must remain. The limit ends with the round.
    FullDisk disk(std::filesystem::file_size(file) / part);
    EXPECT_THROW(Open(), CantStore);
  }
  Open();
  EXPECT_TRUE(HasHouse());
}

// Others would see him there for ever.
TEST_F(Keeping, NobodyStaysOnlineWhenTheServerIsKilled) {
  if (!Program::IsBuilt()) GTEST_SKIP() << "casmora-server is not part of this build";
  auto program = std::make_unique<Program>(folder.path);
  // A process of its own is needed here, as a backend within the test could not be killed without
  // its destructors running.
  ann.transport = Over(program->address);
  ann.Login();
  std::string path = "players/" + ann.login.Object("player").Text("playerCode") + "/onlineStatus";
  auto isActive = [&] {
    return ann.Call("realtime/read", {{"path", path}}).Object("value").Get<bool>("isActive");
  };
  ann.Call("realtime/write", {{"path", path + "/isActive"}, {"value", true}});
  bool isSeen = isActive();  // what he was when he logged in may still come after that
  // Waits two seconds at most: 100 looks, 20 milliseconds apart.
  for (int look = 0; look < 100 && !isSeen; ++look) {
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    isSeen = isActive();
  }
  EXPECT_TRUE(isSeen);
  program->Kill();
  // The new program starts before the old object is destroyed, which works because the killed
  // process no longer holds the folder. Its address may differ, so Ann gets a new transport.
  program = std::make_unique<Program>(folder.path);
  ann.transport = Over(program->address);
  EXPECT_FALSE(isActive());
}

}  // namespace
}  // namespace server
