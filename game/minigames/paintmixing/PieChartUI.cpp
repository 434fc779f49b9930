#include "minigames/paintmixing/PieChartUI.h"

#include "core/GetProfileCurrency.h"

namespace casmora {

DESCRIBE(PieChartFill) {
  Field("fillImage", &PieChartFill::fillImage);
  Field("fillText", &PieChartFill::fillText);
}

DESCRIBE(PieChartUI) {
  Field("pieChartFill", &PieChartUI::pieChartFill);
}

void PieChartFill::Set(const Color& color, float start, float share) {
  fillImage->SetColor(color);
  fillImage->SetFillAmount(share);
  fillImage->GetTransform()->SetLocalEuler({0, 0, -360 * start});
  fillText->SetActive(GetProfileCurrency::showPaintPercentages);
  fillText->GetTransform()->SetLocalEuler({0, 0, 360 * start});
  fillText->SetText(FormatValue(share).ToText("P0"));
}

void PieChartUI::Clear() {
  pieces_.clear();
  Fill(0);
}

void PieChartUI::AddColorPercentage(const Color& color) {
  pieces_.push_back({color, Filled(), 0});
  Fill(0);
}

void PieChartUI::Fill(float share) {
  if (!pieces_.empty()) pieces_.back().share = share;
  pieChartFill.Fill(pieces_, [](PieChartFill& fill, const Piece& piece) {
    fill.Set(piece.color, piece.start, piece.share);
  });
}

}  // namespace casmora
