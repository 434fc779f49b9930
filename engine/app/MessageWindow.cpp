/*
 * Shows a message box, and prints title and text to the error stream if SDL can't show it.
 */
#include "engine/app/MessageWindow.h"

#include <SDL.h>

#include <cstdio>

namespace engine {

void ShowMessage(const std::string& title, const std::string& text) {
  if (SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), text.c_str(), nullptr) == 0) return;
  std::fprintf(stderr, "%s\n%s\n", title.c_str(), text.c_str());
}

}  // namespace engine
