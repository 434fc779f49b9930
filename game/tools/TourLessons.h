#pragma once
#include <optional>
#include <string>

namespace casmora {

// A tour follows a lesson like an obedient player, up to a step or to the end. Tells what is missing.
std::string FollowLesson(const std::string& lesson, std::optional<int> step);

}  // namespace casmora
