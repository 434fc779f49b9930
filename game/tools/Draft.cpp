/*
 * Keeps unsaved work in a numbered folder that is held by a lock. Keep picks the folder and loads
 * what was left there; after that each update either offers the leftover or, every two seconds,
 * stores the current work. Storing waits until the leftover is decided on, so new work can't
 * overwrite it.
 */
#include "tools/Draft.h"

#include "tools/FileManager.h"
#include "tools/ToolWindow.h"

namespace casmora {
namespace {

constexpr const char* kFile = "draft";
constexpr double kPause = 2;

}  // namespace

DESCRIBE(Draft) {}

void Draft::Keep(const std::string& name, Write write, Read read) {
  write_ = std::move(write);
  read_ = std::move(read);
  try {
    FindPlace(name);
  } catch (const std::exception& error) {
    log::Error("Unsaved work isn't kept: {}", error.what());
  }
}

// One that no other window uses, and where something was left, if there is such a place.
void Draft::FindPlace(const std::string& name) {
  const Files::Path all = Files::DataFolder() / "drafts" / name;
  // The first free folder is locked as a fallback, then the search goes on for one with a leftover
  // until a number doesn't exist. With 1 in use, 2 empty and 3 holding text, 2 is locked first and
  // then given up for 3.
  for (int number = 1; left_.empty(); ++number) {
    const Files::Path folder = all / std::to_string(number);
    if (lock_ && !std::filesystem::exists(folder)) return;
    Files::CreateFolder(folder);
    try {
      auto lock = std::make_unique<server::FolderLock>(folder);
      left_ = stored_ = FileManager::ReadJSON(folder, kFile);
      if (lock_ && left_.empty()) continue;
      lock_ = std::move(lock);
      folder_ = folder;
    } catch (const server::FolderInUse&) {
      continue;
    }
  }
}

void Draft::OnUpdate() {
  if (!left_.empty()) return Offer();
  if (Clock::UnscaledSeconds() < storesAt_) return;
  storesAt_ = Clock::UnscaledSeconds() + kPause;
  Store();
}

void Draft::Offer() {
  ToolWindow& window = *ToolWindow::S();
  if (window.question->IsActiveSelf()) return;
  window.Ask(
      "Go on with what wasn't saved last time?\n\"No\" throws it away.",
      [this, &window] {
        const auto failure = read_(left_);
        // left_ keeps its text here, so Store still leaves the file alone and the question comes
        // again.
        if (failure) return window.Say("It can't be read: " + *failure);
        left_.clear();
      },
      [this] { left_.clear(); });
}

void Draft::Store() {
  if (!lock_ || !left_.empty()) return;
  const std::string text = write_();
  if (text == stored_) return;
  stored_ = text;
  text.empty() ? FileManager::DeleteFile(folder_, kFile) : void(FileManager::WriteJSON(folder_, kFile, text));
}

}  // namespace casmora
