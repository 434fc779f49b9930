#pragma once
#include <string>
#include <vector>

#include "tools/SnapshotCamera.h"

namespace casmora {

// Pictures of the single pieces of a staging set, as the game's menus show them: files in the folder
// "StagingIconExports", by style.
struct StagingIcons {
  int written = 0;
  std::vector<std::string> failed;  // with the reason

  static StagingIcons Export(SnapshotCamera& camera, const Object& set);
};

}  // namespace casmora
