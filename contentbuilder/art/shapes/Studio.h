// Photographs finished objects with the game's own renderer, so that a thing looks the same on its card and
// in the room. Only for recipes that run on the main thread.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "contentbuilder/Files.h"
#include "contentbuilder/Recipe.h"
#include "contentbuilder/art/shapes/Shape.h"
#include "engine/base/Math.h"
#include "engine/render/Image.h"

namespace engine {
class Object;
}

namespace content {

struct Actor {
  std::string file;  // "furniture-staging/BDR_Bed_A_001.tpl"
  engine::Vector3 at;
  float turn = 0;
  std::map<std::string, std::string> materials = {};  // by object name, in the place of its first ones
  std::vector<std::string> hidden = {}, shown = {};   // objects to leave out, and to show though they are off
  bool isUnderSnow = false;                           // in the winter's colours
  engine::Vector3 scale = engine::Vector3::One();
};

struct Shot {
  std::vector<Actor> actors;
  std::vector<Shape> shapes = {};     // that no file has
  std::vector<Shape> underSnow = {};  // and those in the winter's colours
  int width = 128, height = 128;
  float yaw = -26, pitch = 22;  // where the camera stands: 0 in front, then to its left; above
  float fieldOfView = 20;       // 0: what is far away is as large as what is near
  float room = 1.04f;           // around what is shown
  engine::Color background = engine::Color::Clear();
  std::optional<engine::Bounds> view = {};  // what to show; all of it by default
  bool shadow = true;
  bool isIcon = false;  // clean and bright, as those made of clay beside it
  bool fills = false;   // the things reach to the edges, whatever the corners of their box are
};

class Studio {
 public:
  static engine::Image Take(const Made& made, const Shot& shot);
};

}  // namespace content
