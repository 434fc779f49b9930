#pragma once
#include <string>
#include <vector>

#include "tools/SnapshotCamera.h"

namespace casmora {

// Pictures of the single pieces of a staging set, as the game's menus show them: files in the folder
// "StagingIconExports", by style.
struct StagingIcons {
  using Pieces = std::vector<const Object*>;
  static Pieces PiecesOf(const Object& set);  // a single piece is its own
  static Image Take(SnapshotCamera& camera, const Object& set, const Object& piece);
  static StagingIcons Export(SnapshotCamera& camera, const Object& set, const Pieces& pieces);

  int written = 0;
  std::vector<std::string> failed;  // with the reason
};

}  // namespace casmora
