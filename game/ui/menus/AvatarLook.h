#pragma once
#include <array>
#include <map>
#include <string>

#include "backend/CloudStorageUserAccountInfo.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// A face that is put together from pictures, one for each part. All are drawn on the same grid.
class AvatarLook : public Component {
 public:
  using Parts = std::map<AvatarPart, std::string>;  // names of pictures

  static SpritePtr PictureOf(const std::string& name);
  // Of one of the people in a code such as "1|Head_M_03,Body_M_01,Hair_M_05,Eyes_M_00|".
  static Parts PartsOf(const std::string& code, size_t person = 0);
  static std::string NameOf(const Parts& parts, AvatarPart part);  // a beard has the colour of some hair

  void Show(const Parts& parts);
  void SetPart(AvatarPart part, const std::string& name);  // empty: without it
  const Parts& GetParts() const { return parts_; }
  void ShowMood(const std::string& mood);  // such as "angry"; empty: its own eyes again

  Ref<UIImage> Head, Body, Hair, Eyes, Accessory, Glasses;

 private:
  UIImage& ImageOf(AvatarPart part) const;
  void Draw(AvatarPart part);

  Parts parts_;
};

}  // namespace casmora
