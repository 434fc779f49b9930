// The usual clicks of buttons.
#pragma once
#include "hub/UISoundType.h"

namespace casmora {

inline void PlaySound_Select() {
  PlayUISound(UISoundType::SELECT_ALT);
}
inline void PlaySound_Click() {
  PlayUISound(UISoundType::CLICK_EXTRA_02);
}
inline void PlaySound_Close() {
  PlayUISound(UISoundType::CLOSE_BACK);
}

}  // namespace casmora
