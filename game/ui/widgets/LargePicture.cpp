/*
 * Fetches the named picture each time the object is enabled while the game runs, so a changed name
 * shows at the next enabling.
 */
#include "ui/widgets/LargePicture.h"

#include "core/The.h"
#include "engine/ui/UIImage.h"
#include "hub/Pictures.h"

namespace casmora {

DESCRIBE(LargePicture) {
  Field("picture", &LargePicture::picture);
}

void LargePicture::OnEnable() {
  if (GameRuns()) Get<UIImage>()->SetSprite(Pictures::GetLargeImages(picture));
}

}  // namespace casmora
