#include "engine/Precompiled.h"
