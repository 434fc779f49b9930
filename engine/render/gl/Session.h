// What the drawing code shares about its connection to OpenGL ES.
#pragma once
#include <memory>

namespace engine {
class Texture;
}

namespace engine::gl {

// Names of textures and buffers count only in the session that made them; 0 while nothing is open.
int Session();
void BeginSession(bool software, bool hurried);
void EndSession();

// A window without a graphics card: while the camera moves, frames count more than soft and smooth edges.
bool IsHurried();

bool IsSoftware();  // draws without a graphics card

int& Calls();  // draw calls of this frame

const std::shared_ptr<Texture>& ScreenPicture();

unsigned NewDepth(int width, int height);  // that can be read

}  // namespace engine::gl
