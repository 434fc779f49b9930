#pragma once
#include <string>

#include "engine/app/Tour.h"

namespace casmora {

// The tour's step "career": somebody who reads and thinks plays on, for days or until he has reached a city.
// He has eyes and a finger; the clock jumps over his waiting. Each day is a row of the table that he prints.
// Tells what stopped him, or nothing.
std::string PlayCareer(const engine::Json& step);

}  // namespace casmora
