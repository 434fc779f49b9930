#pragma once
#include <memory>

#include "core/GameConstants.h"
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/assets/FolderSet.h"
#include "engine/base/SourceFile.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "ui/DialogManager.h"
#include "ui/DialogUIScript.h"
#include "ui/Dialogs.h"

namespace casmora {

// A canvas, and the game's real interface to put on it.
class Screen {
 public:
  Screen() {
    static const auto pictures = std::make_shared<Archive>(GameConstants::ContentFolder() / "Resources");
    Assets::SetResources(pictures);
    Assets::Mount(templates_);
    canvas = Object::Create("Screen");
    canvas->Add<Canvas>();
  }
  ~Screen() {
    World::Clear();  // nothing may live on with templates that go
    Assets::Unmount(templates_);
    Assets::SetResources(Assets::NoFiles());
  }

  Ref<Object> canvas;

 private:
  std::shared_ptr<AssetSet> templates_ = std::make_shared<FolderSet>(engine::SourceFile("content/ui"));
};

// To see which dialog the player gets.
class DialogScreen : public Screen {
 public:
  DialogType Shown() const {
    auto* dialog = manager_->GetInChildren<DialogUIScript>();
    return dialog ? dialog->curPanelType : DialogType::None;
  }

 private:
  Ref<DialogManager> manager_ = canvas->Add<DialogManager>();
};

}  // namespace casmora
