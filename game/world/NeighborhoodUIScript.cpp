#include "world/NeighborhoodUIScript.h"

#include "core/Engine.h"
#include "core/The.h"

namespace casmora {

DESCRIBE(NeighborhoodUIScript) {
  Field("HUDProgressBar", &NeighborhoodUIScript::HUDProgressBar);
}

void NeighborhoodUIScript::OnStart() {
  if (GameRuns()) UpdateProgressionBar();
}

}  // namespace casmora
