#include "tutorial/IG_MS_LastCityLegacy.h"

#include "core/Cities.h"
#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "hub/PlayerProgress.h"

namespace casmora {

bool IG_MS_LastCityLegacy::IsMilestoneReady() {
  return LocalPrefsUtil::GetBool(LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY) &&
         The<PlayerProgress>().HouseLvl() == Cities::HIGHEST_AVAILABLE_CITY_ID;
}

}  // namespace casmora
