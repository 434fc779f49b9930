/*
 * Runs CarryOut on four small recipes and checks which of them are made again after a source, a
 * piece of code or a row has changed. The fixture keeps rows, code and the cache folder from one
 * run to the next, while Work sets up the recipes anew each time. Every recipe notes its file in
 * made_ when it really runs, and names_ lists all files that came out, made or kept. Tests change
 * an input, call Work and compare the two.
 */
#include "contentbuilder/Workshop.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <atomic>

#include "contentbuilder/Files.h"

namespace content {

namespace fs = std::filesystem;

namespace {

// A picture of a chair, which names its cloth, which is woven from a source file.
class WorkshopTest : public testing::Test {
 protected:
  WorkshopTest() { WriteFile(folder_ / "wool.txt", "white"); }
  // Takes the cache along, so the next test in this process, which uses the same folder, starts
  // with nothing made.
  ~WorkshopTest() override { fs::remove_all(folder_); }

  WorkReport Work() {
    // A name that ends in a slash stands for everything under it, so a new row "rooms/cellar"
    // concerns the chair. The picture uses only the chair, in other letter case, but the chair's
    // text names the wool, and so the picture depends on the cloth as well.
    Recipes recipes = {
        {.name = "cloth",
         .sources = {folder_ / "wool.txt"},
         .code = {"weavers/"},
         .rows = {"colors/wool"},
         .make = Counted("shared-art/wool.mat")},
        {.name = "chair",
         .code = {"joiners/"},
         .rows = {"rooms/"},
         .make = Counted("furniture/chair.tpl", R"({"material": "wool"})")},
        {.name = "lamp", .code = {"joiners/"}, .rows = {}, .make = Counted("furniture/lamp.tpl", "{}")},
        {.name = "picture",
         .code = {"joiners/"},
         .rows = {},
         .uses = {"furniture/Chair.tpl"},
         .make = Counted("images/chair.png")}};
    // Leaves only what the coming run makes.
    made_.clear();
    Made files;
    WorkReport report = CarryOut(recipes, rows_, code_, files, folder_ / "cache");
    names_ = files.Names();
    return report;
  }

  std::function<MadeFiles(const Made&)> Counted(const std::string& file, const std::string& text = "") {
    // The lock keeps made_ whole should recipes run on several threads. Their order is then open,
    // which is why tests compare made_ in any order.
    return [=, this](const Made&) {
      std::lock_guard lock(mutex_);
      made_.push_back(file);
      // Without a text of its own the file takes its content from the source and the code, such as
      // {"wool": "white1"}, so a change in either gives a different result.
      return MadeFiles{{file, text.empty() ? R"({"wool": ")" + ReadFile(folder_ / "wool.txt") +
                                                 code_["weavers/Loom.cpp"] + "\"}"
                                           : text}};
    };
  }

  // The process number keeps test runs at the same time out of each other's folders.
  const fs::path folder_ = fs::temp_directory_path() / ("casmora-workshop-" + std::to_string(getpid()));
  Code code_{{"joiners/Saw.cpp", "1"}, {"weavers/Loom.cpp", "1"}};
  Rows rows_{{"colors/silk", "red"}, {"colors/wool", "white"}, {"rooms/attic", "low"}};
  std::mutex mutex_;
  std::vector<std::string> made_, names_;
};

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::StartsWith;
using testing::UnorderedElementsAre;

TEST_F(WorkshopTest, MakesOnlyWhatChanged) {
  const auto all =
      ElementsAre("furniture/chair.tpl", "furniture/lamp.tpl", "images/chair.png", "shared-art/wool.mat");
  Work();
  EXPECT_EQ(made_.size(), 4u);
  EXPECT_THAT(names_, all);

  Work();
  EXPECT_THAT(made_, ElementsAre());
  EXPECT_THAT(names_, all);

  // The chair is not made again, since its own inputs are the same; the picture is, because the
  // cloth it shows has changed.
  WriteFile(folder_ / "wool.txt", "sheepish");
  Work();
  EXPECT_THAT(made_, UnorderedElementsAre("shared-art/wool.mat", "images/chair.png"));

  code_["weavers/Loom.cpp"] = "2";
  Work();
  EXPECT_THAT(made_, UnorderedElementsAre("shared-art/wool.mat", "images/chair.png"));
  EXPECT_THAT(names_, all);
}

TEST_F(WorkshopTest, KnowsWhoReadsWhichRow) {
  Work();
  // No recipe asks for this row.
  rows_["colors/silk"] = "blue";
  Work();
  EXPECT_THAT(made_, ElementsAre());
  // Cloth and chair are made again but come out with the same content as before, so the picture is
  // left alone.
  rows_["colors/wool"] = "grey";
  rows_["rooms/cellar"] = "damp";
  Work();
  EXPECT_THAT(made_, UnorderedElementsAre("shared-art/wool.mat", "furniture/chair.tpl"));
  // Brings back the inputs of the first run, whose results must have outlived the later ones.
  rows_.erase("rooms/cellar");
  rows_["colors/wool"] = "white";
  Work();
  EXPECT_THAT(made_, ElementsAre()) << "the old results are still there";
}

TEST_F(WorkshopTest, TellsWhatFailed) {
  fs::remove(folder_ / "wool.txt");
  // A failure is reported with the recipe's name in front rather than thrown out of CarryOut.
  EXPECT_THAT(Work().failures, Contains(AllOf(StartsWith("cloth: "), HasSubstr("wool.txt"))));

  // A failure must not be remembered: once the source is back, the same recipe succeeds.
  WriteFile(folder_ / "wool.txt", "white");
  EXPECT_THAT(Work().failures, ElementsAre());
}

}  // namespace
}  // namespace content
