/*
 * Translates palette names into colours and applies them to the image on the same object.
 */
#include "ui/widgets/ImageColorHelper.h"

#include "core/DebugInfo.h"

namespace casmora {

DESCRIBE(ImageColorHelper) {
  Field("imageColor", &ImageColorHelper::imageColor);
}

namespace {

// By ImageColor.
constexpr const char* kPalette[] = {
    "#FFFFFF", "#E6E6E6", "#DBDBDB", "#CCCCCC", "#6FC8DE", "#CA595D", "#E3BB72", "#B1B1B1",
    "#D4D4D4", "#6FC8DE", nullptr,   "#FFFFFF", "#EDEDED", "#FFF693", "#50B8D7", "#FFCC28",
    "#8A8A8A", "#A17FD2", "#37B758", "#FF9316", "#93BAE5", "#AC8DD6", "#FF5E3D", "#92BB37",
};

// The enum value is the index into the table, so both must keep the same order: COLOR_CA595D is 5
// and finds "#CA595D". COLOR_Default has a null entry and, like a value beyond the table, gives no
// colour.
std::optional<Color> InPalette(ImageColorHelper::ImageColor color) {
  auto index = static_cast<size_t>(color);
  if (index >= std::size(kPalette) || !kPalette[index]) return std::nullopt;
  return Color::Parse(kPalette[index]);
}

}  // namespace

Color ImageColorHelper::GetColor(ImageColor color) {
  return InPalette(color).value_or(Color::White());
}

void ImageColorHelper::SetImageColor() {
  // Looked up on first use, so a call before OnCreate works too.
  if (!targetImage_) targetImage_ = Get<UIImage>();
  if (!targetImage_) {
    log::Warning(
        "{}", DebugInfo::ColorString("Missing image or unnecessary UIColorHelper on: " + Name(), {1, 0, 0}));
    return;
  }
  // Without a palette colour the last one applied stays, whereas GetColor answers white.
  myColor_ = InPalette(imageColor).value_or(myColor_);
  targetImage_->SetColor(myColor_);
}

void ImageColorHelper::SetImageColor(ImageColor color) {
  imageColor = color;
  SetImageColor();
}

}  // namespace casmora
