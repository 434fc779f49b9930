/*
 * Shows the progress towards a bidding war as flames, a bar that glides to its new length, and a
 * text. With 2 of 4 offers, two flames are lit and the bar goes to 0.5. The number needed must be
 * above zero, since the bar's length is divided by it.
 */
#include "selling/ui/OfferMeter.h"

#include "core/GameText.h"
#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(OfferMeter) {
  Field("MetterFillBar", &OfferMeter::MetterFillBar);
  Field("mark", &OfferMeter::mark);
  Field("MeterInfoText", &OfferMeter::MeterInfoText);
  Field("MeterInfoProgressText", &OfferMeter::MeterInfoProgressText);
}

void OfferMeter::Show(int count, int needed, bool isWar) {
  constexpr float kSeconds = 0.25f;
  // Buyers drop out during a war, yet the meter stays full.
  if (isWar) count = needed;
  count = std::min(count, needed);
  mark.Fill(static_cast<size_t>(needed), [&](Object& object, size_t place) {
    const bool isReached = static_cast<int>(place) < count;
    object.Child("Flame")->Get<UIImage>()->SetColor(isReached ? Color::White()
                                                              : Color{1, 0.86f, 0.66f, 0.6f});
  });
  // An older fill would pull at the same bar; the new one starts from wherever that one has come.
  StopTask(fill_);
  fill_ =
      StartTask(AnimationUtils::LerpFill(MetterFillBar, MetterFillBar->FillAmount(),
                                         static_cast<float>(count) / static_cast<float>(needed), kSeconds));
  MeterInfoProgressText->SetText(fmt::format("{} / {}", count, needed));
  MeterInfoText->SetText(count == needed ? GameText("biddingWar_header")
                                         : GameText("biddingWar_reminderText_description", needed));
}

}  // namespace casmora
