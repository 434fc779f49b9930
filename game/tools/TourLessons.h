#pragma once
#include <optional>
#include <string>

#include "engine/app/ClumsyPlayer.h"

namespace casmora {

// A tour follows a lesson like an obedient player, or else a clumsy one, up to a step or to the end. Tells
// what is missing.
std::string FollowLesson(const std::string& lesson, std::optional<int> step, engine::ClumsyPlayer* clumsy);

// What the present lesson wants to be tapped; nothing while there is none, or while it only shows something.
std::optional<engine::Vector2> WhereLessonPoints();
std::string CurrentLesson();  // empty: none

}  // namespace casmora
