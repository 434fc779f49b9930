#pragma once
#include <string>

namespace casmora {

// How the player gets a piece of the partner's without the real one.
enum class PropSource { Native, LoginBonus, FreeGift, HPR };  // HPR: on the road of a city's houses

PropSource SourceOf(const std::string& propId);
int FindCityIndexHavingHPRProp(const std::string& propId);  // -1 when it stands on no road

}  // namespace casmora
