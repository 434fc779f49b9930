// The parts of the engine that game code meets everywhere.
#pragma once
#include "engine/base/Clock.h"
#include "engine/base/Enum.h"
#include "engine/base/Log.h"
#include "engine/base/Math.h"
#include "engine/base/Numbers.h"
#include "engine/json/JSONObject.h"
#include "engine/scene/Component.h"
#include "engine/scene/Describe.h"
#include "engine/scene/Event.h"
#include "engine/scene/Object.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace casmora {

using namespace engine;

}  // namespace casmora
