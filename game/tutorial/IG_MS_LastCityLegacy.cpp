/*
 * Tells whether the last city's lesson is due: its unlock is saved and the house level equals the
 * highest city.
 */
#include "tutorial/IG_MS_LastCityLegacy.h"

#include "core/LocalPrefsUtil.h"
#include "core/The.h"
#include "hub/ManagerScript.h"

namespace casmora {

bool IG_MS_LastCityLegacy::IsMilestoneReady() {
  return LocalPrefsUtil::GetBool(LocalPrefsType::STATE_UNLOCKED_UNKNOWN_CITY) &&
         The<ManagerScript>().HouseLvl() == ManagerScript::HIGHEST_AVAILABLE_CITY_ID;
}

}  // namespace casmora
