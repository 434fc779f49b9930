#pragma once
#include "core/Engine.h"
#include "engine/ui/UIImage.h"

namespace casmora {

// Gives the image beside it a colour of the game's palette.
class ImageColorHelper : public Component {
 public:
  // Some colours have changed since they got their names.
  // clang-format off
  enum class ImageColor {
    COLOR_F5F5F5, COLOR_E6E6E6, COLOR_DBDBDB, COLOR_CCCCCC, COLOR_81A6B9, COLOR_CA595D, COLOR_E3BB72, COLOR_B1B1B1,
    COLOR_D4D4D4, COLOR_6FC8DE, COLOR_Default, COLOR_FFFFFF, COLOR_EDEDED, COLOR_COLLECT, COLOR_PRIMARY, COLOR_GOLD,
    COLOR_DARK_GREY, COLOR_PURPLE, COLOR_SECONDARY, GOLD_PROGRESS, CITY_PROGRESS_BACKGROUND, HOUSE_PROGRESS_BACKGROUND,
    COLOR_ORANGE, CURRENCY_CLOUT,
  };
  // clang-format on

  static Color GetColor(ImageColor color);  // white for COLOR_Default

  void SetImageColor();
  void SetImageColor(ImageColor color);
  ImageColor CurrentImageColor() const { return imageColor; }

  ImageColor imageColor = ImageColor::COLOR_F5F5F5;

 protected:
  void OnCreate() override { SetImageColor(); }

 private:
  Ref<UIImage> targetImage_;
  Color myColor_;
};

}  // namespace casmora
