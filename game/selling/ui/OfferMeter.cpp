#include "selling/ui/OfferMeter.h"

#include "ui/AnimationUtils.h"

namespace casmora {

DESCRIBE(OfferMeter) {
  Field("MetterFillBar", &OfferMeter::MetterFillBar);
  Field("mark", &OfferMeter::mark);
  Field("MeterInfoText", &OfferMeter::MeterInfoText);
  Field("MeterInfoProgressText", &OfferMeter::MeterInfoProgressText);
  Field("leftPanel_MetterInfo_PreWar", &OfferMeter::leftPanel_MetterInfo_PreWar);
  Field("leftPanel_MetterInfo_AtWar", &OfferMeter::leftPanel_MetterInfo_AtWar);
}

void OfferMeter::Show(int count, int needed, bool isWar) {
  constexpr float kSeconds = 0.25f;
  if (isWar) count = needed;
  count = std::min(count, needed);
  mark.Fill(static_cast<size_t>(needed), [&](Object& object, size_t fromTop) {
    const int number = needed - static_cast<int>(fromTop);
    const bool isReached = number <= count;
    object.Child("Number")->Get<CMTextUIHelper>()->SetTextAndColor(
        std::to_string(number),
        isReached ? CMTextUIHelper::ColorType::GreenText : CMTextUIHelper::ColorType::GreyText);
    object.Child("Flame")->Get<UIImage>()->SetColor(isReached ? Color::White()
                                                              : Color{1, 0.86f, 0.66f, 0.6f});
  });
  StopTask(fill_);
  fill_ =
      StartTask(AnimationUtils::LerpFill(MetterFillBar, MetterFillBar->FillAmount(),
                                         static_cast<float>(count) / static_cast<float>(needed), kSeconds));
  MeterInfoText->SetText(GameText("biddingWar_reminderText_description", needed));
  MeterInfoProgressText->SetText(fmt::format("{} / {}", count, needed));
  leftPanel_MetterInfo_PreWar->SetActive(count != needed);
  leftPanel_MetterInfo_AtWar->SetActive(count == needed);
}

}  // namespace casmora
