/*
 * Puts the first listed sprite on the image beside it at its start; an empty list leaves the image
 * alone.
 */
#include "ui/effects/IconPop.h"

#include "engine/assets/Assets.h"

namespace casmora {

DESCRIBE(IconPop) {
  Field("iconNo", &IconPop::iconNo);
  Field("iconSprite", &IconPop::iconSprite);
}

void IconPop::OnStart() {
  iconNo = 0;
  if (!iconSprite.empty()) Owner()->Get<UIImage>()->SetSprite(iconSprite.front());
}

}  // namespace casmora
