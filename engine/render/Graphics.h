#pragma once
#include <functional>
#include <string>

#include "engine/base/Math.h"
#include "engine/render/Image.h"

struct SDL_Window;

namespace engine {

// The screen. Never opened, it still has a size, and everything but drawing works: textures are only their
// sizes.
namespace Graphics {

enum class Mode { Window, Offscreen };

struct Options {
  std::string title;
  int width = 1280, height = 720;
  bool fullscreen = false;
  bool hurried = false;  // offscreen too, as a window without a graphics card is
};

// Throws a std::runtime_error that says what the system lacks.
void Open(Mode mode, const Options& options = {});
void Close();
bool IsOpen();

int Width();
int Height();
Vector2 Size();
void Resize(int width, int height);  // of the window, of the offscreen picture, or of the imagined screen
SDL_Window* Window();                // null unless one is open

// What the device can afford.
struct Quality {
  bool shadows = true, smoothEdges = true;
};
void SetQuality(const Quality& quality);
const Quality& GetQuality();

// Shows the frame; it does so itself after everything is drawn. Without a graphics card it may still be drawn
// then, and comes up at the end of the next one, or as soon as `Finish` finds it done in this time.
void Present();
void Finish(double seconds);
Image Read();     // the frame as it is now; blank and of the right size when nothing is open
int DrawCalls();  // of the last frame

}  // namespace Graphics
}  // namespace engine
