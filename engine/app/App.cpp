/*
 * Opens the window, translates SDL events into calls on the engine and runs frames until quitting
 * is set. Each round empties the event queue first, so a frame sees all input that came before it,
 * then runs the frame, finishes the picture and sleeps until the next one is due. Mouse, fingers,
 * keys and typed text go through Hands, while window events go to graphics, sound and the world.
 * Quit merely sets a flag, so the frame under way still ends before the world is cleared and the
 * window closed.
 */
#include "engine/app/App.h"

#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <optional>
#include <thread>
#include <utility>

#include "engine/app/Hands.h"
#include "engine/audio/AudioOutput.h"
#include "engine/input/Gestures.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Frame.h"
#include "engine/scene/World.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Pointer.h"

namespace engine {
namespace {

bool quitting = false;
// RunApp divides a second by this in each round, so it must stay above zero; a change counts from
// the next reading.
int targetFrameRate = 60;

// Several SDL codes may lead to one Key. HandleKey drops codes that have no row here.
constexpr std::pair<SDL_Keycode, Key> kKeys[] = {
    {SDLK_ESCAPE, Key::Back},
    {SDLK_AC_BACK, Key::Back},
    {SDLK_RETURN, Key::Return},
    {SDLK_KP_ENTER, Key::KeypadEnter},
    {SDLK_TAB, Key::Tab},
    {SDLK_DELETE, Key::Delete},
    {SDLK_BACKSPACE, Key::Backspace},
    {SDLK_LCTRL, Key::Control},
    {SDLK_RCTRL, Key::Control},
    {SDLK_LSHIFT, Key::Shift},
    {SDLK_RSHIFT, Key::Shift},
    {SDLK_LEFT, Key::Left},
    {SDLK_RIGHT, Key::Right},
    {SDLK_UP, Key::Up},
    {SDLK_DOWN, Key::Down},
    {SDLK_HOME, Key::Home},
    {SDLK_END, Key::End},
    {SDLK_PLUS, Key::Plus},
    {SDLK_EQUALS, Key::Plus},  // the same key on many keyboards
    {SDLK_KP_PLUS, Key::KeypadPlus},
    {SDLK_MINUS, Key::Minus},
    {SDLK_KP_MINUS, Key::KeypadMinus},
    {SDLK_a, Key::A},
    {SDLK_c, Key::C},
    {SDLK_d, Key::D},
    {SDLK_e, Key::E},
    {SDLK_q, Key::Q},
    {SDLK_r, Key::R},
    {SDLK_s, Key::S},
    {SDLK_v, Key::V},
    {SDLK_w, Key::W},
    {SDLK_x, Key::X},
};

std::optional<Key> KnownKey(SDL_Keycode code) {
  const auto* found = std::ranges::find(kKeys, code, &std::pair<SDL_Keycode, Key>::first);
  return found == std::end(kKeys) ? std::nullopt : std::optional(found->second);
}

std::optional<MouseButton> KnownButton(Uint8 button) {
  switch (button) {
    case SDL_BUTTON_LEFT:
      return MouseButton::Left;
    case SDL_BUTTON_RIGHT:
      return MouseButton::Right;
    case SDL_BUTTON_MIDDLE:
      return MouseButton::Middle;
    default:
      return std::nullopt;
  }
}

// SDL counts window units from the upper left corner.
Vector2 Pixel(int x, int y) {
  // One instead of zero keeps the divisions defined if SDL leaves the values alone.
  int width = 1, height = 1;
  SDL_GetWindowSize(Graphics::Window(), &width, &height);
  // Window units may be larger than pixels. With a window of 640x360 and a picture of 1280x720,
  // the point (10, 0) becomes (20, 718), and the lowest row, 359, becomes 0.
  return {static_cast<float>(x) * static_cast<float>(Graphics::Width()) / static_cast<float>(width),
          static_cast<float>(height - 1 - y) * static_cast<float>(Graphics::Height()) /
              static_cast<float>(height)};
}

// Copy and cut need a focused field, so elsewhere the shortcuts leave the clipboard as it was. The
// text that SDL hands out has to be freed with SDL_free.
void HandleClipboard(SDL_Keycode key) {
  if (key == SDLK_v) {
    if (char* text = SDL_GetClipboardText()) {
      TextInput::Type(text);
      SDL_free(text);
    }
  } else if (key == SDLK_c && TextInput::Focused()) {
    SDL_SetClipboardText(TextInput::Copy().c_str());
  } else if (key == SDLK_x && TextInput::Focused()) {
    SDL_SetClipboardText(TextInput::Cut().c_str());
  }
}

void ToggleFullscreen() {
  SDL_Window* window = Graphics::Window();
  // The desktop flag includes the bit of plain full screen, so either kind counts as full.
  bool isFull = SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN_DESKTOP;
  SDL_SetWindowFullscreen(window, isFull ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void HandleKey(const SDL_KeyboardEvent& event) {
  const SDL_Keycode code = event.keysym.sym;
  const Uint16 modifiers = event.keysym.mod;
  bool down = event.type == SDL_KEYDOWN;
  // Returns for press and release alike, so this Return doesn't reach the game. Repeats are
  // skipped, or a held key would switch back and forth.
  if (code == SDLK_F11 || (code == SDLK_RETURN && (modifiers & KMOD_ALT))) {
    if (down && !event.repeat) ToggleFullscreen();
    return;
  }
  // The key goes on to the game afterwards, with the control flag set.
  if (down && (modifiers & KMOD_CTRL)) HandleClipboard(code);
  auto key = KnownKey(code);
  if (!key) return;
  down ? Hands::KeyDown(*key, modifiers & KMOD_SHIFT, modifiers & KMOD_CTRL) : Hands::KeyUp(*key);
}

void HandleWindow(const SDL_WindowEvent& event) {
  switch (event.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED: {
      int width = 0, height = 0;
      // The drawable size is in pixels, which on dense screens differs from the window's own
      // units.
      SDL_GL_GetDrawableSize(Graphics::Window(), &width, &height);
      Graphics::Resize(width, height);
      break;
    }
    case SDL_WINDOWEVENT_MINIMIZED:
      PointerInput::Cancel();
      AudioOutput::Get().Mute(true);
      World::NotifyPause(true);
      break;
    case SDL_WINDOWEVENT_RESTORED:
      AudioOutput::Get().Mute(false);
      World::NotifyPause(false);
      break;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
      World::NotifyFocus(true);
      break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
      // The release of a held key goes to whichever window has the focus by then, so without this
      // the key would stay down.
      Keys::ReleaseAll();
      World::NotifyFocus(false);
      break;
    default:
      break;
  }
}

Vector2 FingerPixel(const SDL_TouchFingerEvent& event) {
  // SDL gives fingers as fractions from the upper left: (0.25, 0.25) on 1280x720 becomes (320,
  // 540).
  return Graphics::Size() * Vector2{event.x, 1 - event.y};
}

// Screens number fingers as they like; the game knows the first and the second.
void HandleFinger(const SDL_TouchFingerEvent& event) {
  static std::optional<SDL_FingerID> touching[Fingers::kMost];
  auto* place = std::find(std::begin(touching), std::end(touching), event.fingerId);
  // Only a finger that comes down takes a free place; with none free it is ignored until it lands
  // again. If the first finger lifts while the second stays, the second keeps number 1 and the
  // next to land becomes 0.
  if (place == std::end(touching) && event.type == SDL_FINGERDOWN) {
    place = std::find(std::begin(touching), std::end(touching), std::nullopt);
  }
  if (place == std::end(touching)) return;
  int finger = static_cast<int>(place - touching);
  if (event.type == SDL_FINGERUP) {
    place->reset();
    Hands::Lift(finger);
  } else {
    *place = event.fingerId;
    Hands::Touch(finger, FingerPixel(event));
  }
}

void HandleEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
      quitting = true;
      break;
    case SDL_WINDOWEVENT:
      HandleWindow(event.window);
      break;
    case SDL_KEYDOWN:
    case SDL_KEYUP:
      HandleKey(event.key);
      break;
    case SDL_TEXTINPUT:
      Hands::Type(event.text.text);
      break;
    case SDL_MOUSEMOTION:
      // SDL also reports touches as mouse events. HandleFinger has dealt with them, so they are
      // skipped here and for the buttons, or a touch would count twice.
      if (event.motion.which != SDL_TOUCH_MOUSEID) Hands::Move(Pixel(event.motion.x, event.motion.y));
      break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: {
      auto button = KnownButton(event.button.button);
      if (!button || event.button.which == SDL_TOUCH_MOUSEID) break;
      Vector2 pixel = Pixel(event.button.x, event.button.y);
      event.type == SDL_MOUSEBUTTONDOWN ? Hands::Press(*button, pixel) : Hands::Release(*button, pixel);
      break;
    }
    case SDL_MOUSEWHEEL:
      // The wheel turns at the place where the pointer was last fed.
      Hands::Wheel(Keys::Pointer(), event.wheel.preciseY);
      break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
      HandleFinger(event.tfinger);
      break;
    default:
      break;
  }
}

void ShowIcon(Image icon) {
  if (icon.pixels.empty()) return;
  // The surface borrows the pixels, four bytes each, without copying them. SDL copies them for the
  // window, so the surface can be freed at once.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon.pixels.data(), icon.width, icon.height, 32,
                                                            icon.width * 4, SDL_PIXELFORMAT_RGBA32);
  SDL_SetWindowIcon(Graphics::Window(), surface);
  SDL_FreeSurface(surface);
}

}  // namespace

void RunApp(const AppOptions& options, const std::function<void()>& begin) {
  Graphics::Open(Graphics::Mode::Window, {options.title, options.width, options.height, options.fullscreen});
  ShowIcon(options.icon);
  // SDL sends typed text as events only while text input is on.
  SDL_StartTextInput();
  Fingers::SetOverUI(PointerInput::IsOverUI);
  begin();
  World::NotifyFocus(true);

  using Time = std::chrono::steady_clock;
  using Seconds = std::chrono::duration<double>;
  constexpr Seconds kLongestFrame(0.25);  // after a hang or a sleep the game goes on from where it was
  Time::time_point last = Time::now(), due = last;
  while (!quitting) {
    SDL_Event event;
    while (SDL_PollEvent(&event)) HandleEvent(event);
    const Time::time_point now = Time::now();
    // After a hang of three seconds the game moves on by a quarter of a second.
    const Seconds passed = std::min<Seconds>(now - last, kLongestFrame);
    last = now;
    bool isSeen = (SDL_GetWindowFlags(Graphics::Window()) & SDL_WINDOW_MINIMIZED) == 0;
    RunFrame(static_cast<float>(passed.count()), isSeen);
    // A quick frame makes up for a slow one before it.
    const auto wanted = std::chrono::duration_cast<Time::duration>(Seconds(1.0 / targetFrameRate));
    // At 60 frames a second, with the last one due at 100 ms and this one done at 120, the new due
    // time is 116.7: no sleep, and the next is due at 133.3. Done at 600 instead, it is 583.3, so
    // no more than one frame of delay is ever made up.
    due = std::max(due + wanted, Time::now() - wanted);
    Graphics::Finish(Seconds(due - Time::now()).count());
    std::this_thread::sleep_until(due);
  }
  // Objects hear of the end while they still exist, and are cleared while the window is still
  // open.
  World::NotifyQuit();
  World::Clear();
  Graphics::Close();
}

void Quit() {
  quitting = true;
}

void BringToFront() {
  SDL_Window* window = Graphics::Window();
  if (!window) return;
  if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED) SDL_RestoreWindow(window);
  SDL_RaiseWindow(window);
}

void SetTargetFrameRate(int framesPerSecond) {
  targetFrameRate = framesPerSecond;
}

}  // namespace engine
