/*
 * Sets up the game's dialog manager on a canvas with the real pictures and templates, so that
 * tests can ask which dialog is open and what it says. Templates are mounted before the manager is
 * added and unmounted after the world is cleared.
 */
#pragma once
#include <memory>
#include <string>

#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/assets/FolderSet.h"
#include "engine/ui/Canvas.h"
#include "ui/DialogManager.h"

namespace casmora {

// The game's real dialogs, to see which one the player gets.
class Dialogs {
 public:
  Dialogs() {
    // Static, so the archive is opened once and shared by later instances.
    static const auto pictures = std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources");
    Assets::SetResources(pictures);
    Assets::Mount(templates_);
    Object* screen = Object::Create("Dialogs");
    screen->Add<Canvas>();
    manager_ = screen->Add<DialogManager>();
  }
  ~Dialogs() {
    World::Clear();  // nothing may live on with templates that go
    Assets::Unmount(templates_);
    Assets::SetResources(Assets::NoFiles());
  }

  DialogUIScript::DialogType Shown() const {
    auto* dialog = manager_->GetInChildren<DialogUIScript>();
    return dialog ? dialog->curPanelType : DialogUIScript::DialogType::None;
  }
  // Needs an open dialog; check first that Shown is not None.
  std::string Message() const {
    return manager_->GetInChildren<DialogUIScript>()->guidePanelErrorMessage->GetText();
  }

 private:
  std::shared_ptr<AssetSet> templates_ = std::make_shared<FolderSet>(CASMORA_SOURCE_DIR "/content/ui");
  Ref<DialogManager> manager_;
};

}  // namespace casmora
