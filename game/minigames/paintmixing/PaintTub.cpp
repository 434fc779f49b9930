#include "minigames/paintmixing/PaintTub.h"

#include "core/Engine.h"

namespace casmora {

DESCRIBE(PaintTub) {
  Field("paint", &PaintTub::paint);
  Field("gauge", &PaintTub::gauge);
  Field("tinPaint", &PaintTub::tinPaint);
  Field("stream", &PaintTub::stream);
  Field("ripple", &PaintTub::ripple);
  Field("crown", &PaintTub::crown);
  Field("tub", &PaintTub::tub);
  Field("tin", &PaintTub::tin);
  Field("drops", &PaintTub::drops);
  Field("splash", &PaintTub::splash);
}

namespace {

// Heights in the picture of the tub, units: the surface of the paint when there is little, though one sees
// it, and when the tub is full, and the lip of the tin.
constexpr float kLow = 58, kHigh = 78, kLip = 230;
constexpr float kSignLow = 0.19f, kSignHigh = 0.42f;  // of the house on the tub, shares of the picture
constexpr float kBottomWidth = 0.975f;                // of that at its top
constexpr float kUntilWalls = 0.15f;                  // of the first paint, until it covers the bottom
constexpr float kFall = 7;                            // ways of the stream a second
constexpr float kTilt = 0.3f;                         // seconds until it flows

}  // namespace

void PaintTub::Clear() {
  colors_.clear();
  ShowColors();
  isPouring_ = false;
  streamFront_ = streamEnd_ = 1;
  tub->Play("Empty");
  tin->Play("Away");
}

void PaintTub::ShowColors() {
  auto show = [](UIImage& layer, const Color& color) { layer.SetColor(color); };
  paint.Fill(colors_, show);
  gauge.Fill(colors_, show);
}

void PaintTub::StartPour(const Color& color) {
  colors_.push_back(color);
  ShowColors();
  gauge[gauge.size() - 1]->Owner()->SetAsFirstSibling();  // what is poured later rises behind
  Fill(0, 0);
  tinPaint->SetColor(color);
  stream->SetColor(color);
  ripple->SetColor(Lerp(color, Color::White(), 0.45f));
  crown->SetColor(color);
  drops->startColors = {color};
  drops->Play();
  tin->Play("Pour");
  isPouring_ = true;
  streamFront_ = -kTilt * kFall;
  streamEnd_ = 0;
}

void PaintTub::Fill(float share, float spread) {
  surface_ = Lerp(kLow, kHigh, share);
  gauge[gauge.size() - 1]->SetFillAmount(Lerp(kSignLow, kSignHigh, share));
  const float width = Lerp(kBottomWidth, 1, share);
  if (paint.size() == 1) spread = std::min(1.0f, spread / kUntilWalls);
  for (size_t i = 0; i < paint.size(); ++i) {
    const float size = i + 1 < paint.size() ? width : width * std::sqrt(spread);
    RectTransform::Of(*paint[i])->SetAnchoredPosition({0, surface_});
    paint[i]->GetTransform()->SetLocalScale({size, size, 1});
  }
  const float ring = std::min(1.0f, 2 * std::sqrt(spread));  // never wider than the new paint
  RectTransform::Of(*ripple)->SetAnchoredPosition({0, surface_});
  ripple->GetTransform()->SetLocalScale({ring, ring, 1});
}

void PaintTub::StopPour() {
  isPouring_ = false;
  drops->Stop();
  tin->Play("Leave");
}

// The stream falls from the tin to the surface, and its end after it.
void PaintTub::OnUpdate() {
  const float fallen = kFall * Clock::Delta();
  streamFront_ = std::min(1.0f, streamFront_ + fallen);
  if (!isPouring_) streamEnd_ = std::min(1.0f, streamEnd_ + fallen);
  const float top = Lerp(kLip, surface_, streamEnd_), bottom = Lerp(kLip, surface_, streamFront_);
  stream->SetActive(top > bottom);
  const bool lands = top > bottom && streamFront_ == 1;
  ripple->SetActive(lands);
  crown->SetActive(lands);
  RectTransform& fall = *RectTransform::Of(*stream);
  fall.SetAnchoredPosition({0, top});
  fall.SetSizeDelta({46 + 3 * static_cast<float>(std::sin(Clock::Seconds() * 19)), top - bottom + 8});
  RectTransform::Of(*drops)->SetAnchoredPosition({0, surface_});
  RectTransform::Of(*crown)->SetAnchoredPosition({0, surface_});
  const auto wobble = 0.09f * static_cast<float>(std::sin(Clock::Seconds() * 13));
  crown->GetTransform()->SetLocalScale({1 + wobble, 1 - wobble, 1});
}

void PaintTub::Close() {
  tub->Play("Close");
}
void PaintTub::Shake() {
  tub->Play("Shake");
}

void PaintTub::Open(const Color& mixture) {
  colors_ = {mixture};
  ShowColors();
  Fill(1, 1);
  splash->startColors = {mixture};
  splash->Play();
  tub->Play("Open");
}

}  // namespace casmora
