// Surfaces drawn by rule: boards, shingles, tiles, plaster, marble, cloth. They are nearly white, since
// materials colour them, and repeat without a seam. One repeat covers kTextureSpan units.
#pragma once
#include <string>

#include "engine/render/Image.h"
#include "engine/scene/Describe.h"

namespace content {

struct Surface {
  std::string pattern =
      "plain";  // plain, tiles, panels, stones, marble, speckle, cloth, weave, timber, stripes, damask, steel
  int size = 256;  // pixels

  // Tiles are also boards, bricks and shingles: so many a repeat, every other row moved by a share of a tile.
  int columns = 1, rows = 1;
  float shift = 0;
  float gap = 0.01f;      // share of the repeat
  float gapLight = 0.6f;  // brightness between them
  float edge = 0;         // how rounded: dark below, light above
  float overlap = 0;      // shadow that the row above throws on a shingle
  float lip = 0;          // how much lighter the lower ends of shingles are
  float scallop = 0;      // how round the lower ends of shingles are, in shares of a row
  float vary = 0;         // difference from tile to tile
  float grain = 0;        // of wood, along the rows
  bool upright = false;   // the whole pattern turned by a quarter
  float checker = 0;      // every other tile is so much darker
  float dots = 0;         // small diamonds where four tiles meet, in shares of a tile

  // For walls of rooms, where one repeat reaches from the floor to the ceiling.
  float dado = 0;   // the pattern ends at that height, below a rail
  float shade = 0;  // darkness along floor and ceiling

  float rough = 0.02f;  // fine noise
  float cloud = 0.03f;  // soft large noise
  float worn = 0;       // stains, holes and moss of the run-down look
  unsigned seed = 1;
};

Surface ReadSurface(const engine::Json& recipe);  // fields by their names
engine::Image DrawSurface(const Surface& surface);

}  // namespace content
