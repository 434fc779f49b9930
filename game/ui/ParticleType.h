#pragma once

namespace casmora {

enum class ParticleType { HEARTS, SWEAT, CAPITAL, STAR };  // that fly to their counter

}  // namespace casmora
