/*
 * Opens a window or an offscreen context and has every frame drawn into a picture of its own,
 * which is then brought to the window. BeginFrame and Present hang at the two ends of the Draw
 * step. Normally Present blits the picture and swaps; when drawing ahead it sets a fence instead,
 * and the frame is shown by a later Finish, either called from outside or by the next Present. All
 * of this works on the one `screen`, and the graphics session tells whether it is open.
 */
#include "engine/render/Graphics.h"

#include <SDL.h>
#include <epoxy/egl.h>
#include <epoxy/gl.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/render/Texture.h"
#include "engine/render/gl/Session.h"
#include "engine/scene/Frame.h"

namespace engine {
namespace {

constexpr int kLeastWidth = 640, kLeastHeight = 360;  // of a window in which texts can be read
constexpr double kPatience = 10;                      // seconds for a frame

struct Screen {
  int width = 1280, height = 720;
  SDL_Window* window = nullptr;
  SDL_GLContext windowContext = nullptr;
  EGLDisplay display = EGL_NO_DISPLAY;
  EGLContext context = EGL_NO_CONTEXT;
  TexturePtr picture;  // all is drawn here first, so that a frame can be read back however it is shown
  // Without a graphics card the next frame is worked out while the last one is still drawn. Two pictures take
  // turns for that: reading one doesn't wait for the other.
  bool drawsAhead = false;
  TexturePtr coming, other;
  GLsync drawn = nullptr;  // once `coming` is
};

Screen screen;
Graphics::Quality quality;

void OpenWindow(const Graphics::Options& options) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw std::runtime_error(SDL_GetError());
  // SDL would rather draw where nobody can see it than fail.
  if (std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen" && !SDL_getenv("SDL_VIDEODRIVER")) {
    throw std::runtime_error("there is no display to open a window on");
  }
  SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the tap that brings the window to the front counts
  // Attributes must be set before the window is created, or they don't count for it.
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  // The window only receives finished colours, so it needs no depth.
  SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);
  Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
  if (options.fullscreen) flags |= SDL_WINDOW_FULLSCREEN_DESKTOP;
  screen.window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                   options.width, options.height, flags);
  if (!screen.window) throw std::runtime_error(SDL_GetError());
  SDL_SetWindowMinimumSize(screen.window, kLeastWidth, kLeastHeight);
  screen.windowContext = SDL_GL_CreateContext(screen.window);
  if (!screen.windowContext) throw std::runtime_error(SDL_GetError());
  SDL_GL_SetSwapInterval(1);
}

// Mesa draws in software here, without a display or a graphics card.
void OpenOffscreen() {
  screen.display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
  if (screen.display == EGL_NO_DISPLAY || !eglInitialize(screen.display, nullptr, nullptr)) {
    throw std::runtime_error("no offscreen drawing: EGL finds no surfaceless display (is Mesa installed?)");
  }
  eglBindAPI(EGL_OPENGL_ES_API);
  // The surface type is 0 because EGL otherwise asks for configurations that can draw to windows,
  // which a surfaceless display may not have.
  const EGLint wanted[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES3_BIT, EGL_SURFACE_TYPE, 0, EGL_NONE};
  EGLConfig config = nullptr;
  EGLint found = 0;
  eglChooseConfig(screen.display, wanted, &config, 1, &found);
  const EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_CONTEXT_MINOR_VERSION, 0, EGL_NONE};
  screen.context = eglCreateContext(screen.display, found > 0 ? config : nullptr, EGL_NO_CONTEXT, version);
  // Current without any surface: all drawing goes to framebuffers of textures.
  if (screen.context == EGL_NO_CONTEXT ||
      !eglMakeCurrent(screen.display, EGL_NO_SURFACE, EGL_NO_SURFACE, screen.context)) {
    throw std::runtime_error("no offscreen drawing: OpenGL ES 3 is missing");
  }
}

// Where a window takes plain pixels, as X11's do.
bool CanDrawAhead() {
  if (!gl::IsHurried() || !epoxy_has_gl_extension("GL_ANGLE_pack_reverse_row_order")) return false;
  if (!screen.window) return true;
  // Must come before the window surface is asked for: SDL is to hand out plain memory and not put
  // a renderer of its own behind it.
  SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
  if (std::string_view(SDL_GetCurrentVideoDriver()) != "x11") return false;
  const SDL_Surface* surface = SDL_GetWindowSurface(screen.window);
  // Show copies four bytes a pixel, blue first, straight into the surface, so only formats laid
  // out like that will do.
  return surface && (surface->format->format == SDL_PIXELFORMAT_RGB888 ||
                     surface->format->format == SDL_PIXELFORMAT_ARGB8888);
}

// A frame from before a change of size fills what it can.
void Show(const Texture& frame) {
  if (!screen.window) return;
  SDL_Surface* surface = SDL_GetWindowSurface(screen.window);
  if (!surface) return;
  // Keeps the upper left part: a frame of 800 x 600 in a window of 1000 x 500 gives 800 x 500,
  // read from row 100 up, as GL counts rows from the bottom.
  const int width = std::min(frame.Width(), surface->w), height = std::min(frame.Height(), surface->h);
  glBindFramebuffer(GL_READ_FRAMEBUFFER, frame.Frame());
  // The surface begins with its top row, GL with the lowest.
  glPixelStorei(GL_PACK_REVERSE_ROW_ORDER_ANGLE, GL_TRUE);
  // The pitch is in bytes, the row length in pixels of four bytes.
  glPixelStorei(GL_PACK_ROW_LENGTH, surface->pitch / 4);
  glReadPixels(0, frame.Height() - height, width, height, GL_BGRA_EXT, GL_UNSIGNED_BYTE, surface->pixels);
  glPixelStorei(GL_PACK_ROW_LENGTH, 0);
  glPixelStorei(GL_PACK_REVERSE_ROW_ORDER_ANGLE, GL_FALSE);
  // Back to the picture being drawn, which may be another one than the frame shown.
  glBindFramebuffer(GL_READ_FRAMEBUFFER, screen.picture->Frame());
  SDL_UpdateWindowSurface(screen.window);
}

// Copes with a half-opened state, as Open needs after a failure: each handle is tested and then
// cleared. The context goes before its window.
void CloseContext() {
  if (screen.windowContext) SDL_GL_DeleteContext(std::exchange(screen.windowContext, nullptr));
  if (screen.window) SDL_DestroyWindow(std::exchange(screen.window, nullptr));
  if (screen.context != EGL_NO_CONTEXT) {
    eglMakeCurrent(screen.display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    eglDestroyContext(screen.display, std::exchange(screen.context, EGL_NO_CONTEXT));
  }
}

void FollowWindow() {
  if (!screen.window) return;
  SDL_GL_GetDrawableSize(screen.window, &screen.width, &screen.height);
}

void BeginFrame() {
  if (!Graphics::IsOpen()) return;
  gl::Calls() = 0;
  FollowWindow();
  // The last frame has not been shown yet, so it must not be drawn over. With A still waiting,
  // drawing goes on in B, and A becomes the spare for the frame after. If Finish has already shown
  // A, nothing waits and A is used again.
  if (screen.picture == screen.coming) std::swap(screen.picture, screen.other);
  // Also makes the second picture, the first time the turn comes to it.
  if (!screen.picture || screen.picture->Width() != screen.width ||
      screen.picture->Height() != screen.height) {
    screen.picture = std::make_shared<Texture>(screen.width, screen.height);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, screen.picture->Frame());
  glViewport(0, 0, screen.width, screen.height);
  glClearColor(0, 0, 0, 1);
  // All of it: software drawing is slow to clear the stencil beside a depth that stays.
  glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// The low and high numbers put these two around whatever else hooks into the Draw step.
const FrameHook beginHook(FrameStep::Draw, BeginFrame, -1000);
const FrameHook presentHook(FrameStep::Draw, Graphics::Present, 1000);

}  // namespace

void Graphics::Open(Mode mode, const Options& options) {
  Close();
  try {
    mode == Mode::Window ? OpenWindow(options) : OpenOffscreen();
  } catch (...) {
    // Close would do nothing here, since the session has not begun and IsOpen is still false.
    CloseContext();
    throw;
  }
  std::string renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
  const bool isSoftware = renderer.find("llvmpipe") != std::string::npos;
  // Hurried drawing is for software only: in a window, or offscreen if the options ask for it.
  gl::BeginSession(isSoftware, isSoftware && (mode == Mode::Window || options.hurried));
  screen.width = options.width;
  screen.height = options.height;
  // The window may have got another size than asked for, in fullscreen or on a dense display.
  // Offscreen the size from the options stays.
  FollowWindow();
  screen.picture = std::make_shared<Texture>(screen.width, screen.height);
  glBindFramebuffer(GL_FRAMEBUFFER, screen.picture->Frame());
  // Only after the session has begun, as it asks whether that is hurried.
  screen.drawsAhead = CanDrawAhead();
  log::Debug("drawing with {}", renderer);
}

void Graphics::Close() {
  if (!IsOpen()) return;
  glDeleteSync(std::exchange(screen.drawn, nullptr));
  // Pictures are released while their context is still current; the session and the context end
  // after them.
  screen.picture = screen.coming = screen.other = nullptr;
  gl::EndSession();
  CloseContext();
}

bool Graphics::IsOpen() {
  return gl::Session() != 0;
}
int Graphics::Width() {
  return screen.width;
}
int Graphics::Height() {
  return screen.height;
}
Vector2 Graphics::Size() {
  return {static_cast<float>(screen.width), static_cast<float>(screen.height)};
}
SDL_Window* Graphics::Window() {
  return screen.window;
}
int Graphics::DrawCalls() {
  return gl::Calls();
}

void Graphics::Resize(int width, int height) {
  // At least one pixel each way, as a minimized window may report 0.
  screen.width = std::max(width, 1);
  screen.height = std::max(height, 1);
  if (screen.window) {
    // Told of a change that the window made itself, there is nothing to do.
    int shownWidth = 0, shownHeight = 0;
    SDL_GL_GetDrawableSize(screen.window, &shownWidth, &shownHeight);
    if (shownWidth != width || shownHeight != height) SDL_SetWindowSize(screen.window, width, height);
    // The system may grant another size than the one asked for, so the real one is read back.
    FollowWindow();
  }
  if (!IsOpen()) return;
  screen.picture = std::make_shared<Texture>(screen.width, screen.height);
  glBindFramebuffer(GL_FRAMEBUFFER, screen.picture->Frame());
}

void Graphics::SetQuality(const Quality& wanted) {
  quality = wanted;
}

const Graphics::Quality& Graphics::GetQuality() {
  return quality;
}

void Graphics::Present() {
  if (screen.drawsAhead) {
    // Kept apart from screen.drawn, because Finish still has to wait for the fence of the frame
    // before. With A waiting and B just drawn, A is waited for and shown, then B takes its place.
    const GLsync drawn = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
    glFlush();
    // A frame that isn't done within this time is dropped: the lines below put the new one in its
    // place.
    Finish(kPatience);
    glDeleteSync(std::exchange(screen.drawn, drawn));
    screen.coming = screen.picture;
    return;
  }
  if (!screen.window) return;
  int width = screen.picture->Width(), height = screen.picture->Height();
  glBindFramebuffer(GL_READ_FRAMEBUFFER, screen.picture->Frame());
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
  SDL_GL_SwapWindow(screen.window);
  // The blit left the window bound for drawing; later drawing belongs in the picture again.
  glBindFramebuffer(GL_FRAMEBUFFER, screen.picture->Frame());
}

// Shows the waiting frame if it is done within the time; with 0 it only looks. On a timeout the
// frame goes on waiting, so this can be called again. Without a window nothing is shown, but the
// frame still counts as finished.
void Graphics::Finish(double seconds) {
  const auto most = static_cast<GLuint64>(std::max(seconds, 0.0) * 1e9);
  if (!screen.coming || glClientWaitSync(screen.drawn, 0, most) == GL_TIMEOUT_EXPIRED) return;
  Show(*screen.coming);
  screen.coming = nullptr;
}

// The picture drawn last, which may not be on the window yet; when closed, an image of the same
// size that nothing was drawn into.
Image Graphics::Read() {
  return IsOpen() ? screen.picture->Read() : Image(screen.width, screen.height);
}

const TexturePtr& gl::ScreenPicture() {
  return screen.picture;
}

}  // namespace engine
