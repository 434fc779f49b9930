// Plays the sum of a first house with the tables as they are: a changed price shows here at once.
#include <fmt/format.h>
#include <gtest/gtest.h>

#include <cmath>

#include "contentbuilder/Catalogue.h"
#include "engine/base/SourceFile.h"

namespace content {
namespace {

enum Size { Small, Medium, Large };

struct Job {
  const char* skill;
  int level;
  Size size;
};

class BalanceTest : public testing::Test {
 protected:
  int Price(const Job& job) const {
    const Skill& skill = lists_.SkillWithId(job.skill);
    const int base = catalogue_.Price(skill.capability, skill.MaterialType(job.level)).value();
    const Json& factors = documents_.at("spreadsheets/AppraiseCapitalMultipliers.json");
    const double factor = factors[skill.capitalClass == 1 ? "SizeGeneral" : "SizeSqFootage"][job.size];
    return static_cast<int>(std::ceil(factor * base / 100)) * 100;
  }

  // What a buyer with this purse and family adds to the offer for it.
  double Return(const Job& job, int purse, int family) const {
    const Skill& skill = lists_.SkillWithId(job.skill);
    double budget = 0, size = 0;
    for (const Json& row : catalogue_.Rows("AppraiseBudgetMultipliers"))
      if (row["RC"] == fmt::format("Tier{}", skill.tier) && row["L"] == job.level)
        budget = row[fmt::format("J{}", purse)];
    size = catalogue_.Rows("AppraiseFamilySizeMultipliers")[job.size][fmt::format("F{}", family)];
    return Price(job) * (0.84 * budget + 0.16 * size);
  }

  // One bedroom in the buyer's taste, with as many items as a new player can place.
  int StagingPrice() const { return stagedItems * lists_.prices.stagingItem; }
  static constexpr int stagedItems = 4;
  static constexpr double stagingScore = 1.2 + 0.08 * stagedItems;

  // Offer less purchase and work. Each job closes a problem area first, then an improvement.
  int Profit(const std::vector<Job>& jobs, int purse) const {
    constexpr int purchase = 60'000, problemAreas = 4, improvements = 3, family = 1;
    const int done = static_cast<int>(jobs.size());
    double offer = purchase, cost = purchase;
    for (const Job& job : jobs) {
      offer += Return(job, purse, family);
      cost += Price(job);
    }
    if (!jobs.empty()) {
      offer += StagingPrice() * stagingScore;
      cost += StagingPrice();
    }
    offer *= 1 - 0.05 * std::max(0, problemAreas - done);
    offer *= 1 - 0.01 * std::clamp(problemAreas + improvements - done, 0, improvements);
    return static_cast<int>(offer - cost);
  }

  const Lists lists_ = Lists::Load(engine::SourceFile("content/lists"));
  const Documents documents_ = MakeDocuments(lists_);
  const Catalogue catalogue_{documents_};
};

TEST_F(BalanceTest, FirstHouseEarns) {
  constexpr int poor = 0, rich = 4;
  const std::vector<Job> work = {{"PAM01", 1, Small},  {"PAM02", 1, Medium}, {"TIL01", 1, Medium},
                                 {"CAR01", 1, Medium}, {"ELE01", 1, Medium}, {"SPE01", 1, Small},
                                 {"PAM02", 1, Small}};
  std::vector<Job> tooGood = work;
  for (Job& job : tooGood) job.level = 4;

  int cost = StagingPrice();
  for (const Job& job : work) cost += Price(job);
  EXPECT_GE(cost, 9'000);
  EXPECT_LE(cost, 16'000);

  const int profit = Profit(work, poor);
  EXPECT_GE(profit, 5'000);
  EXPECT_LE(profit, 12'000);
  EXPECT_LT(Profit(work, rich), profit / 2) << "plain work for rich buyers";
  EXPECT_LT(Profit({}, poor), -10'000) << "an untouched house";

  auto share = [&](const std::vector<Job>& jobs) {
    int spent = 0;
    for (const Job& job : jobs) spent += Price(job);
    return static_cast<double>(Profit(jobs, poor)) / spent;
  };
  EXPECT_LT(share(tooGood), share(work) * 0.7) << "work that is too good for its buyers";
}

}  // namespace
}  // namespace content
