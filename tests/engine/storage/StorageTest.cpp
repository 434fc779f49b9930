/*
 * Checks that preferences and files outlast a reload, a change of owner, broken content and a
 * process that dies while writing. Each test works in a temporary folder of its own. Preferences
 * reach the disk through Save or after some frames, and Reload reads them back, so that the checks
 * see what was stored.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>

#include "engine/base/Log.h"
#include "engine/scene/Frame.h"
#include "engine/storage/Files.h"
#include "engine/storage/PreferenceOwner.h"
#include "engine/storage/Preferences.h"
#include "tests/engine/storage/TemporaryFolder.h"

namespace engine {
namespace {

TEST(Preferences, KeepEveryKindOfValue) {
  TemporaryFolder folder;
  Preferences::SetInt("music", -1);
  Preferences::SetFloat("volume", 0.3f);
  Preferences::SetText("name", "Zoë \"the\" {builder}\n");
  // The largest 64-bit number: a double would round it, so it has to be stored as a whole number.
  Preferences::SetUnsigned("time", 18446744073709551615u);
  Preferences::SetInt("gone", 1);
  Preferences::Delete("gone");
  Preferences::Save();
  Preferences::Reload();
  EXPECT_EQ(Preferences::GetInt("music"), -1);
  EXPECT_EQ(Preferences::GetFloat("volume"), 0.3f);
  EXPECT_EQ(Preferences::GetText("name"), "Zoë \"the\" {builder}\n");
  EXPECT_EQ(Preferences::GetUnsigned("time"), 18446744073709551615u);
  EXPECT_FALSE(Preferences::Has("gone") || Preferences::Has("Music"));
  // A text asked for as a number gives the default.
  EXPECT_EQ(Preferences::GetUnsigned("name", 7), 7u);
  EXPECT_EQ(Preferences::GetText("language", "en"), "en");
}

TEST(Preferences, SomeWaitForTheirOwner) {
  TemporaryFolder folder;
  // Keys that begin with this belong to the current owner, all others to everybody. Another
  // owner's values are hidden, not lost: Ann finds hers again after Bob.
  constexpr std::string_view kOfPlayers[] = {"lesson"};
  Preferences::SetInt("music", 1);
  Preferences::SetInt("lessonA", 1);
  Preferences::SetOwner("Ann", kOfPlayers);
  EXPECT_EQ(Preferences::GetInt("lessonA"), 1);  // from before anybody asked whose it is
  Preferences::SetOwner("Bob", kOfPlayers);
  EXPECT_FALSE(Preferences::Has("lessonA"));
  EXPECT_EQ(Preferences::GetInt("music"), 1);
  Preferences::SetInt("lessonB", 1);
  Preferences::SetOwner("Ann", kOfPlayers);
  EXPECT_EQ(Preferences::GetInt("lessonA"), 1);
  EXPECT_FALSE(Preferences::Has("lessonB"));
}

TEST(Preferences, ReachTheDiskWithoutSave) {
  TemporaryFolder folder;
  Preferences::SetInt("coins", 5);
  // One and a half seconds in all, enough for the change to be written unasked.
  for (int i = 0; i < 3; ++i) RunFrame(0.5f);
  Preferences::Reload();
  EXPECT_EQ(Preferences::GetInt("coins"), 5);
}

TEST(Preferences, ABrokenFileIsNamedAndKeptAside) {
  TemporaryFolder folder;
  Files::Write(folder.path / "preferences.json", "{\"music\":1,\n\"sfx\":");
  std::string error;
  int listener = log::Listen([&error](const LogLine& line) { error += line.text; });
  Preferences::Reload();
  log::StopListening(listener);
  EXPECT_NE(error.find("preferences.json: parse error at line 2"), std::string::npos) << error;
  // Nothing is taken from a broken file, not even the 1 that could still be read.
  EXPECT_EQ(Preferences::GetInt("music", 3), 3);
  Preferences::SetInt("music", 2);
  Preferences::Save();
  EXPECT_TRUE(Files::Read(folder.path / "preferences.broken.json"));
}

TEST(Files, AKillInMidWriteKeepsTheOldContent) {
  TemporaryFolder folder;
  const Files::Path file = folder.path / "account";
  Files::Write(file, "old");
  // The child process dies in the middle of its write, so the test itself can go on and look at
  // the file.
  pid_t child = fork();
  if (child == 0) {
    const rlimit half{50000, 50000};  // the system ends the program at this byte
    setrlimit(RLIMIT_FSIZE, &half);
    // If the signal were ignored, the write would fail with an error and the process would live
    // on.
    signal(SIGXFSZ, SIG_DFL);
    Files::Write(file, std::string(100000, 'n'));
    _exit(0);
  }
  int status = 0;
  waitpid(child, &status, 0);
  ASSERT_TRUE(WIFSIGNALED(status));
  EXPECT_EQ(Files::Read(file), "old");
  // Whatever the broken write left behind must not hinder the next one.
  Files::Write(file, "new");
  EXPECT_EQ(Files::Read(file), "new");
}

TEST(Files, SayWhatIsMissing) {
  TemporaryFolder folder;
  EXPECT_FALSE(Files::Read(folder.path / "none"));
  // Deleting what isn't there is no error, but writing into a missing folder is.
  Files::Delete(folder.path / "none");
  try {
    Files::Write(folder.path / "none" / "file", "x");
    FAIL();
  } catch (const std::filesystem::filesystem_error& error) {
    EXPECT_EQ(error.code(), std::errc::no_such_file_or_directory);
  }
  Files::CreateFolder(folder.path / "a/b");
  for (const char* name : {"b.json", "a.json", "a.png", ".a.json"})
    Files::Write(folder.path / "a" / name, "");
  // Sorted by name, and without the hidden file, though its name ends in .json.
  EXPECT_EQ(Files::List(folder.path / "a", "*.json"),
            (std::vector<Files::Path>{folder.path / "a/a.json", folder.path / "a/b.json"}));
  // An empty file reads as empty text, unlike a missing one.
  EXPECT_EQ(Files::Read(folder.path / "a/a.json"), "");
}

}  // namespace
}  // namespace engine
