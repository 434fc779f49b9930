#include "world/NeighborhoodUIScript.h"

#include "hub/ManagerScript.h"

namespace casmora {

DESCRIBE(NeighborhoodUIScript) {
  Field("HUDProgressBar", &NeighborhoodUIScript::HUDProgressBar);
}

void NeighborhoodUIScript::OnStart() {
  if (ManagerScript::S()) UpdateProgressionBar();
}

}  // namespace casmora
