#pragma once
#include <functional>
#include <string>

#include "engine/render/Image.h"

namespace engine {

// The window and its endless loop.
struct AppOptions {
  std::string title;
  int width = 1280, height = 720;
  bool fullscreen = false;
  Image icon{};
};

// Plays until the player closes the window. `begin` runs once when it is open.
void RunApp(const AppOptions& options, const std::function<void()>& begin);

void Quit();          // as if the player had closed the window
void BringToFront();  // the window, as far as the desktop lets it

// Frames a second that the window aims at: 60, or 30 to save a battery.
void SetTargetFrameRate(int framesPerSecond);

}  // namespace engine
