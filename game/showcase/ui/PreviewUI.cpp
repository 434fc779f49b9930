/*
 * Lays out a cell for each house view, with the picture taken there or, without one, just its name
 * and a button to go and take it. The caller hands in the pictures and the function that leads to
 * a view; a tap closes this menu first and then calls it.
 */
#include "showcase/ui/PreviewUI.h"

#include "core/Engine.h"
#include "core/The.h"
#include "showcase/Photoframer.h"
#include "ui/ButtonSounds.h"

namespace casmora {

DESCRIBE(PreviewSnapshot) {
  Field("SnapshotImage", &PreviewSnapshot::SnapshotImage);
  Field("PhotoFrame", &PreviewSnapshot::PhotoFrame);
  Field("DescriptionText", &PreviewSnapshot::DescriptionText);
  Field("SnapshotButton", &PreviewSnapshot::SnapshotButton);
  Field("RetakeButton", &PreviewSnapshot::RetakeButton);
}

DESCRIBE(PreviewUI) {
  Field("snapshot", &PreviewUI::snapshots);
}

void PreviewUI::SetupContent(const std::map<HouseCameraType, TexturePtr>& taken,
                             std::function<void(HouseCameraType)> go) {
  const SpritePtr frame = The<Photoframer>().GetCurrentPhotoFrameSprite();
  snapshots.Fill(kHouseViews, [&](PreviewSnapshot& cell, HouseCameraType view) {
    cell.Owner()->name = EnumName(view);
    const auto picture = taken.find(view);
    const bool isTaken = picture != taken.end();
    cell.SnapshotImage->SetActive(isTaken);
    if (isTaken) cell.SnapshotImage->SetTexture(picture->second);
    // The frame needs both a picture to surround and a sprite to draw, so a null sprite hides it.
    cell.PhotoFrame->SetActive(isTaken && frame);
    cell.PhotoFrame->SetSprite(frame);
    cell.DescriptionText->SetText(HouseViews::NameOf(view));
    cell.RetakeButton->SetActive(isTaken);
    for (const Ref<Button>& button : {cell.SnapshotButton, cell.RetakeButton}) {
      // The function and the view are captured by value, because the tap comes long after
      // SetupContent has returned.
      SetTap(*button, [this, go, view] {
        PlaySound_Select();
        ShowHide(false);
        go(view);
      });
    }
  });
}

}  // namespace casmora
