/*
 * Shows a city's name, holding the back key and the fanfare flag until it is disabled.
 */
#include "world/CityWelcome.h"

#include "ui/BackKey.h"
#include "ui/hud/ScreenQueue.h"

namespace casmora {

DESCRIBE(CityWelcome) {
  Field("cityName", &CityWelcome::cityName);
  Action("Hide", &CityWelcome::Hide);
}

namespace {

constexpr const char* kBackKey = "CityWelcome_Hide";

}  // namespace

void CityWelcome::Show(const std::string& name) {
  cityName->SetText(name);
  SetActive(true);
  Hud::SetShowingFanfare(true);
  BackKey::Add(
      kBackKey, [this] { Hide(); }, this);
  BackKey::Queue(kBackKey);
}

// Hide only deactivates; both are released here, before ended is raised, so its listeners find
// them free.
void CityWelcome::OnDisable() {
  BackKey::Remove(kBackKey);
  Hud::SetShowingFanfare(false);
  ended.Raise();
}

}  // namespace casmora
