#pragma once
#include <map>
#include <string>

namespace casmora {

const std::map<std::string, int>& StorePrices();  // in hearts, by item, decor or skill

}  // namespace casmora
