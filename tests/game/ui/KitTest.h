#pragma once
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/assets/FolderSet.h"
#include "tests/engine/ui/UITest.h"
#include "ui/BackButtonManager.h"

namespace casmora {

// A screen with the real templates and pictures of the interface.
class KitTest : public UITest {
 protected:
  KitTest() {
    static const auto pictures = std::make_shared<Archive>(CASMORA_SOURCE_DIR "/build/content/Resources");
    static const auto templates = std::make_shared<FolderSet>(CASMORA_SOURCE_DIR "/content/ui");
    Assets::SetResources(pictures);
    Assets::Mount(templates);
    mounted_ = templates;
    back = Object::Create("Back")->Add<BackButtonManager>();
  }
  ~KitTest() override {
    World::Clear();
    Assets::Unmount(mounted_);
    Assets::SetResources(Assets::NoFiles());
  }

  template <typename T>
  T* Show(std::string_view path) {
    Object* made = Instantiate(*Assets::FindTemplate(path), canvas->Owner());
    return made->Get<T>() ? made->Get<T>() : made->Add<T>();
  }
  static void Pass(float seconds) { Frames(static_cast<int>(seconds * 60), 1.0f / 60); }

  BackButtonManager* back;

 private:
  std::shared_ptr<AssetSet> mounted_;
};

}  // namespace casmora
