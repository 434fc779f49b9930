/*
 * Gives interface tests a canvas filled from the built content and a manager for the back key. The
 * world is cleared before the resources are taken away, so objects go while their files are still
 * set.
 */
#pragma once
#include "engine/assets/Archive.h"
#include "engine/assets/Assets.h"
#include "engine/base/SourceFile.h"
#include "tests/engine/ui/UITest.h"
#include "ui/BackButtonManager.h"

namespace casmora {

// A screen with the real templates and pictures of the interface.
class KitTest : public UITest {
 protected:
  KitTest() {
    // Static, so the archive is opened once and shared by the tests of a run.
    static const auto resources = std::make_shared<Archive>(engine::SourceFile("build/content/Resources"));
    Assets::SetResources(resources);
    back = Object::Create("Back")->Add<BackButtonManager>();
  }
  ~KitTest() override {
    World::Clear();
    Assets::SetResources(Assets::NoFiles());
  }

  template <typename T>
  T* Show(std::string_view path) {
    Object* made = Instantiate(*Assets::FindTemplate(path), canvas->Owner());
    return made->Get<T>() ? made->Get<T>() : made->Add<T>();
  }
  // Part frames are cut off: a time below a sixtieth of a second runs none.
  static void Pass(float seconds) { Frames(static_cast<int>(seconds * 60), 1.0f / 60); }

  BackButtonManager* back;
};

}  // namespace casmora
