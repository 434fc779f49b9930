#pragma once
#include "engine/ui/RawImage.h"
#include "tools/PickList.h"
#include "tools/house/StagingIcons.h"

namespace casmora {

// Icons of staging pieces, looked at before they are written: the panel "Icons".
class StagingIconToolUIScript : public Component {
 public:
  // A staging set, or a single piece.
  static void Show(SnapshotCamera& camera, const Object& object);

  void SaveCurrentTexture();
  void SaveAll();

  Ref<PickList> IconListDropDown;
  Ref<RawImage> PreviewImage;

 private:
  void OnIconSelected(size_t index);
  void Save(const StagingIcons::Pieces& pieces);

  Ref<SnapshotCamera> camera_;
  const Object* parent_ = nullptr;  // stays while the panel is open
  StagingIcons::Pieces pieces_;
  size_t selected_ = 0;
};

}  // namespace casmora
