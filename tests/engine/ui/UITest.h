/*
 * Gives each test an empty world, a 1920 by 1080 screen and a canvas, with helpers that make boxes
 * and play pointer input. The input helpers run a frame after each event, so its effects can be
 * checked as soon as they return.
 */
#pragma once
#include <gtest/gtest.h>

#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/UIImage.h"

namespace engine {

// A screen with one canvas, on which one unit is one pixel.
class UITest : public testing::Test {
 protected:
  UITest() {
    // World, screen and pointer outlast a test, so they are reset here before the next one,
    // including a finger that was left down. The canvas is made in the constructor so that derived
    // fixtures can build on it in theirs.
    World::Clear();
    Graphics::Resize(1920, 1080);
    PointerInput::Cancel();
    PointerInput::Move({-1, -1});
    Frames(1);
    canvas = Object::Create("Canvas")->Add<Canvas>();
  }

  // An object at a place of its parent, counted from the lower left corner.
  static RectTransform* Box(const char* name, const Component* parent, const Rect& place) {
    auto* box = Object::Create(name, parent->Owner())->Add<RectTransform>();
    box->SetAnchors({0, 0}, {0, 0});
    box->SetPivot({0, 0});
    box->SetAnchoredPosition(place.Min());
    box->SetSizeDelta(place.Size());
    return box;
  }
  template <typename T>
  static T* Widget(const char* name, const Component* parent, const Rect& place) {
    Object* object = Box(name, parent, place)->Owner();
    // Goes on before T, so the image is already there when T is added.
    object->Add<UIImage>();
    return object->Add<T>();
  }

  // At the default step 50 frames are one second.
  static void Frames(int count, float seconds = 0.02f) {
    for (int i = 0; i < count; ++i) RunFrame(seconds);
  }
  static void Press(Vector2 pixel) {
    PointerInput::Press(pixel);
    Frames(1);
  }
  static void Move(Vector2 pixel) {
    PointerInput::Move(pixel);
    Frames(1);
  }
  static void Release(Vector2 pixel) {
    PointerInput::Release(pixel);
    Frames(1);
  }
  static void Tap(Vector2 pixel) {
    Press(pixel);
    Release(pixel);
  }

  Canvas* canvas;
};

}  // namespace engine
