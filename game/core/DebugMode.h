#pragma once

namespace casmora::DebugUtils {

bool IsDebugActive();   // the developers' panel is open
bool ShowsAllColors();  // and furniture, also what the player doesn't own

}  // namespace casmora::DebugUtils
