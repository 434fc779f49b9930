#pragma once

namespace engine {

// Drivers finish a shader when it first draws, and once more for each new way of drawing. Without a graphics
// card that takes longer than several frames. This does it for what menus need first, a soft scene and masks,
// once for each opening of the screen. It spoils the screen's picture: call it before a frame is drawn.
void RehearseMenus();

}  // namespace engine
