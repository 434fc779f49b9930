// Whatever happens to the game, its line or its clock: a job that was paid for is finished and collected
// once.
#include <random>
#include <set>

#include "core/Engine.h"
#include "core/GameConstants.h"
#include "core/The.h"
#include "data/SkillTreeRow.h"
#include "engine/assets/Archive.h"
#include "engine/crypto/WebToken.h"
#include "engine/net/Http.h"
#include "hub/Abilities.h"
#include "hub/Balances.h"
#include "hub/Place.h"
#include "hub/PlayerProgress.h"
#include "hub/PlayerRecords.h"
#include "renovation/RenovationManager.h"
#include "server/Backend.h"
#include "tests/game/renovation/OwnHouse.h"
#include "ui/DialogManager.h"
#include "ui/Dialogs.h"

namespace casmora {
namespace {

// Keeps a second set of books beside the game. Answer stands between game and server and enters
// each job that the server started or collected; Compare then holds the game's balances,
// experience and slots against them. As the entries are made before an answer can get lost, they
// tell what the server did even when the game never heard of it.
class JobBooksTest : public OwnHouseTest {
 protected:
  // Calls Session::SetUp instead of that of OwnHouseTest, because this server needs its own
  // content, clock and handler. The handler must be in place before Arrive, which already talks to
  // the server.
  void SetUp() override {
    Session::SetUp();
    backend_ = nullptr;
    server::Settings settings;
    settings.data = folder_ / "server";
    settings.content = ContentWithoutMissions(settings.content);
    settings.debug = true;
    // Fixed, like the seed of random_, so that a failing run can be repeated.
    settings.seed = 1;
    // The server's time is the device's plus an offset, which lets a test move either of them
    // alone.
    settings.clock = [this] { return Clock::UtcMilliseconds() + serverIsAheadBy_; };
    server_ = std::make_unique<server::Backend>(settings);
    Http::SetLocalHandler([this](const HttpRequest& request) { return Answer(request); });
    Assets::SetResources(std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources"));
    Arrive();
    BuyHouse();
    Ask(CloudStorageDataManager::CallDebugFunction, "setWorkers", JSONObject{{"count", 4}});
    Ask(CloudStorageDataManager::CallDebugFunction, "setBalances",
        JSONObject{{"ch", kCapital}, {"sw", kSweat}, {"ht", 10'000}});
    // Workers and balances were changed on the server only; the game learns of them by starting
    // again.
    Restart();
    // The books begin with the experience the player already has, so this must follow the restart.
    experience_ = Experience();
  }
  void TearDown() override {
    // The handler holds a pointer to this fixture and must go before the fixture does.
    Http::SetLocalHandler({});
    OwnHouseTest::TearDown();
  }

  // They would pay for the jobs at the end of each day.
  std::filesystem::path ContentWithoutMissions(const std::filesystem::path& source) const {
    const std::filesystem::path folder = folder_ / "content", tables = folder / "backend" / "title-data.json";
    std::filesystem::create_directories(folder);
    // A link will do for what is only read. The backend folder is copied, because its title data
    // is rewritten below and the source must stay as it is.
    std::filesystem::create_directory_symlink(source / "lists", folder / "lists");
    std::filesystem::copy(source / "backend", folder / "backend", std::filesystem::copy_options::recursive);
    JSONObject data = JSONObject::Parse(*Files::Read(tables));
    for (const char* table : {"persistentDailyMissions", "BonusMissions", "WeeklyMissions"})
      data.Set(table, JSONObject());
    Files::Write(tables, data.ToText());
    return folder;
  }

  // ---- The line, on which calls and answers about jobs get lost. It keeps books of its own.
  enum class Loss { Nothing, Request, Answer };

  HttpAnswer Answer(const HttpRequest& request) {
    std::string path = request.address.substr(std::string_view("local:/").size());
    bool isAboutJob = path.ends_with("/initiateRenovation") || path.ends_with("/newCollectRenovation");
    // A loss is used up by the first call about a job, so sending it again succeeds. Other calls
    // leave it waiting.
    Loss loss = isAboutJob ? std::exchange(loss_, Loss::Nothing) : Loss::Nothing;
    const HttpAnswer lost{.outcome = HttpAnswer::Outcome::NoConnection, .error = "lost"};
    // The server never sees this call, so nothing is entered either.
    if (loss == Loss::Request) return lost;
    HttpHeaders headers = request.headers;
    server::Answer answer = server_->Handle({path, {headers.begin(), headers.end()}, request.body}).answer;
    // Entered even if the answer is lost a few lines below, since the server has already acted on
    // it.
    if (isAboutJob)
      Enter(JSONObject::Parse(Open(JSONObject::Parse(request.body).Text("token"))), Open(answer.body));
    if (!answer.file.empty()) answer.body = *Files::Read(answer.file);
    return loss == Loss::Answer ? lost : HttpAnswer{.status = answer.http, .body = answer.body};
  }
  static std::string Open(const std::string& token) {
    return WebToken::Open(token, GameConstants::Setting("SIGNING_KEY"), 0);
  }
  void Enter(const JSONObject& request, const std::string& answer) {
    if (!calls_.insert(request.Text("callId")).second) return;  // sent again, because the answer was lost
    ASSERT_EQ(JSONObject::Parse(answer).Text("status"), "_SUCCESS") << answer;
    // A slot seen for the first time gets an empty entry, which means that it is free.
    Entry& slot = slots_[request.Get<int>("renovationIndex")];
    // Only a start carries a renovation; without one the call is a collection.
    if (request.Has("renovation")) {
      JSONObject job = request.Object("renovation");
      EXPECT_TRUE(slot.job.empty()) << "a paid job is gone";
      slot = {job.Text("originalDeadline"), job.Get<int>("exp")};
      paid_ += request.Get<int64_t>("capitalCost");
      sweat_ += request.Get<int64_t>("elbowGreaseCost");
    } else {
      EXPECT_FALSE(slot.job.empty()) << "collected twice";
      ++collected_;
      // Experience counts when the job is collected, not when it is paid.
      experience_ += slot.experience;
      slot = {};
    }
  }

  // ---- The game
  void Restart() {  // as when the power fails: what has not been sent yet is gone
    World::Clear();
    Arrive();
    // Named in full because the Enter above, which writes the books, hides the one of the base
    // class.
    OwnHouseTest::Enter();
  }
  // Any open dialog is taken for a lost line, and the test then starts the game again.
  bool IsOffline() { return DialogManager::S() && Dialogs::IsDialogActive(); }

  // Of all skills, as if each had begun at the first row of its table.
  int64_t Experience() {
    int64_t sum = 0;
    for (const auto& [skill, row] : PlayerSkills()) {
      const SkillTreeGlobalInfo& info = row.skillTreeGlobalInfo;
      const Ability& ability = Abilities().at(skill + "001");
      const auto& table = PlayerProgress::TableLevelExpOf(ability);
      for (int level = 1; level <= info.currentLevel; ++level)
        sum += table.at(static_cast<size_t>(level + SkillProgress::FirstRow(ability))).expNeeded;
      sum -= info.expToNextLevel;
    }
    return sum;
  }

  void Compare(const char* when) {
    SCOPED_TRACE(when);
    EXPECT_EQ(Balances::OwnCapital(), kCapital - paid_);
    EXPECT_EQ(Balances::Sweat(), kSweat - sweat_);
    EXPECT_EQ(House()->renosDone, collected_);
    EXPECT_EQ(Experience(), experience_);
    for (int slot = 0; slot < static_cast<int>(House()->workers.size()); ++slot) {
      const RenovationInProgress& job = *Job(slot);
      // A deadline of 0 marks a free slot and must meet an empty entry. A running job is known by
      // its original deadline, since rushing may change the other one.
      EXPECT_EQ(job.deadline == 0 ? "" : std::to_string(job.originalDeadline), slots_[slot].job) << slot;
    }
  }

  static void RunFrames(int count) {
    for (; count > 0; --count) RunFrame(1.0f / 60);
  }
  int Draw(int below) { return std::uniform_int_distribution(0, below - 1)(random_); }
  // Often starts nothing: the section may be empty, no look may be on offer, all workers may be
  // busy or the sweat too little.
  void StartSomeJob() {
    const auto& cards = Jobs().checklist.sections[Draw(RenovationChecklist::kSections)].cards;
    if (cards.empty()) return;
    auto choice = ChooseLook(cards[static_cast<size_t>(Draw(static_cast<int>(cards.size())))]);
    // Nobody counts what a job teaches beyond the last level.
    if (choice && !SkillProgress::Of(choice->ability).NextLevel().isMax &&
        PlayerProgress::GetAvailableWorkersCount() > 0 && Balances::Sweat() >= choice->softCost)
      started_ += Begin(*choice);
  }
  void PassTime(int64_t milliseconds) {  // for everybody
    serverIsAheadBy_ += milliseconds;
    Pass(static_cast<uint64_t>(milliseconds));
  }
  // Moves the device only. With by = 3,600,000 the device is an hour further and the offset an
  // hour smaller, so their sum, the server's time, stays the same.
  void SetDeviceClock(int64_t by) {
    Clock::SetUtc(Clock::UtcMilliseconds() + by);
    serverIsAheadBy_ -= by;
  }
  // Asks for every slot, whether free, unfinished or done. Only a finished job may be collected,
  // and Enter notices if one is collected twice.
  void CollectAll() {
    for (int slot = 0; slot < static_cast<int>(House()->workers.size()); ++slot)
      Jobs().CollectRenovation(slot);
  }

  struct Entry {
    std::string job;  // by the deadline that it began with
    int experience = 0;
  };
  // The balances that SetUp gives the player; Compare subtracts from them what the books have seen
  // spent.
  static constexpr int64_t kCapital = 1'000'000'000, kSweat = 10'000'000;
  std::mt19937 random_{7};
  Loss loss_ = Loss::Nothing;
  int64_t serverIsAheadBy_ = 0;
  std::unique_ptr<server::Backend> server_;
  std::set<std::string> calls_;
  std::map<int, Entry> slots_;
  int64_t paid_ = 0, sweat_ = 0, experience_ = 0;
  // The first is counted by the game, the second by the books.
  int started_ = 0, collected_ = 0;
};

TEST_F(JobBooksTest, BalanceAfterHundredsOfJobsAndFaults) {
  constexpr int kDay = 24 * 3'600'000;
  // Runs until 200 jobs are collected rather than for a set number of steps, as many steps start
  // nothing.
  for (int step = 0; collected_ < 200; ++step) {
    ASSERT_LT(step, 5000) << "only " << collected_ << " jobs";
    StartSomeJob();
    if (Draw(2) == 0) StartSomeJob();  // ends in the same moment as the first
    if (Draw(20) == 0) {
      // Half a second for open calls before a whole day goes by; the other steps pass less than 90
      // seconds.
      RunFrames(30);
      PassTime(kDay);
    } else {
      PassTime(Draw(90'000));
    }
    // Only arms the loss. It strikes the next call about a job, which may belong to a later step.
    if (Draw(20) == 0) loss_ = Draw(2) == 0 ? Loss::Request : Loss::Answer;
    // The slot is drawn blindly from the four, so it may be free or already finished.
    if (Draw(4) == 0) Jobs().RushRenovation(Draw(4));
    if (Draw(4) == 0) Jobs().AdRushRenovation(Draw(4), 0);
    CollectAll();
    if (Draw(15) == 0) CollectAll();  // an impatient finger
    // Between twelve hours back and just under twelve hours ahead.
    if (Draw(15) == 0) SetDeviceClock(Draw(kDay) - kDay / 2);
    if (Draw(25) == 0) Place::LeaveHouse();  // back to the street
    RunFrames(Draw(4));                      // some calls are still on their way when the power fails

    if (Draw(25) == 0 || IsOffline()) {
      Restart();
      Compare("after a restart");
    }
    RunFrames(10);
    // Stops at the first difference, since all later comparisons would only repeat it.
    if (HasFatalFailure() || HasNonfatalFailure()) return;
  }
  Until([] { return false; }, 2);
  // No restart before this one: the numbers the running game keeps must agree too, not just those
  // freshly loaded.
  Compare("when all is quiet");
  // A day is enough for the jobs still running, so every slot must be free in the end.
  PassTime(kDay);
  CollectAll();
  RunFrames(60);
  Restart();
  Compare("at the end");
  for (const auto& [slot, entry] : slots_) EXPECT_EQ(entry.job, "") << "never collected";
  // Not equal, because a start that a restart cut off before it was sent counts only in started_.
  EXPECT_GE(started_, collected_);
}

}  // namespace
}  // namespace casmora
